// Who gets the pointer and the keys.
#include "scene/scene.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <array>

using namespace quorvane;

namespace {

using Words = std::vector<std::string>;

// A stage of 400 by 800 and an empty log, both new for each test. Hands send events to the stage,
// the controls' functions write words into the log, and the tests compare the log as a whole, so
// the order counts as well.
class PointerAndKeys : public testing::Test {
  protected:
    Stage stage{{400, 800}};
    Words log;

    // One finger or the mouse.
    struct Hand {
        bool touch;
        int finger = 0;
        // The last place sent. It gives the movement of the next event and the place of a release;
        // a new hand starts at (0, 0).
        Vec2 at{};

        void send(PointerEvent::Kind kind, Vec2 to) {
            // The name needs its namespace here: inside the fixture, stage means the member, which
            // a nested struct cannot reach without an object. The movement is taken before the
            // place is renewed, so going from 725 to 700 tells -25.
            quorvane::stage().handle(PointerEvent{.kind = kind,
                                                  .touch = touch,
                                                  .button = touch ? PointerEvent::None : PointerEvent::Left,
                                                  .finger = finger,
                                                  .position = to,
                                                  .movement = to - at});
            at = to;
        }
        void press(Vec2 to) { send(PointerEvent::Press, to); }
        void move(Vec2 to) { send(PointerEvent::Move, to); }
        void release() { send(PointerEvent::Release, at); }
        void tap(Vec2 to) {
            press(to);
            release();
        }
    };
    Hand mouse{false};
    Hand finger{true};
    Hand second{true, 1};

    // A page of ten buttons, 100 high, in a scroll area.
    ScrollArea* scrolled_buttons() {
        // With the four blanks below, the content is 1400 high in a view of 800, so the offset can
        // go up to 600. Button i lies from 100 * i on, so a tap at y = 250 means button 2. The
        // layout is done here, so that a test can press at once.
        auto* area = stage.root().add<ScrollArea>();
        auto* column = area->add<Column>(0);
        for (int i = 0; i < 10; ++i)
            column->add<Button>("Buy", [this, i] { log.push_back("button " + std::to_string(i)); })
                ->set_min_height(100);
        for (int i = 0; i < 4; ++i) column->add<Control>()->set_min_height(100);
        stage.layout();
        return area;
    }
    // Draws nothing and logs what it is told as word, kind and x in its own coordinates. The kinds
    // appear as numbers: 0 is a press, 1 a release, 2 a move.
    Drawing* watcher(Control& parent, const std::string& word, PointerFilter filter, Rect place = {0, 0, 100, 100}) {
        auto* control = parent.add<Drawing>([](Canvas&, Vec2) {},
                                            [this, word](PointerEvent& event) {
                                                log.push_back(word + " " + std::to_string(event.kind) + " " +
                                                              std::to_string(static_cast<int>(event.position.x)));
                                            });
        // With right and bottom at 0, all four sides are counted from the parent's top left
        // corner, so the place keeps its size whatever the parent's is.
        control->set_filter(filter)->set_free({.right = 0,
                                               .bottom = 0,
                                               .left_by = place.x,
                                               .top_by = place.y,
                                               .right_by = place.right(),
                                               .bottom_by = place.bottom()});
        return control;
    }
    void type(std::string text, bool unfinished = false) { stage.handle(TextEvent{std::move(text), unfinished}); }
    void key(Key key, bool shift = false, bool command = false) {
        stage.handle(KeyEvent{.key = key, .shift = shift, .command = command});
    }
};

} // namespace

TEST_F(PointerAndKeys, presses_go_from_the_front_up_the_ancestors_that_let_them_pass) {
    Control& root = stage.root();
    watcher(root, "behind", PointerFilter::Stop);
    auto* page = watcher(root, "page", PointerFilter::Stop);
    auto* card = watcher(*page, "card", PointerFilter::Ignore);
    watcher(*card, "button", PointerFilter::Pass, {40, 0, 20, 20});
    stage.layout();
    // The button starts at 40, so x = 50 is 10 to it and 50 to the page. The card between them
    // ignores pointers and logs nothing, and the page stops the event before it gets to what lies
    // behind.
    mouse.tap({50, 10});
    EXPECT_EQ(log, (Words{"button 0 10", "page 0 50", "button 1 10", "page 1 50"})) << "each in its own coordinates";
    log.clear();
    // Now nothing in front wants the event: x = 5 misses the button, and both page and card ignore
    // it, so it falls through to the control behind.
    page->set_filter(PointerFilter::Ignore);
    mouse.tap({5, 5});
    EXPECT_EQ(log, (Words{"behind 0 5", "behind 1 5"}));
}

TEST_F(PointerAndKeys, who_took_the_press_gets_moves_and_release_outside) {
    watcher(stage.root(), "floor", PointerFilter::Stop);
    stage.layout();
    finger.press({50, 50});
    finger.move({300, 50});
    finger.release();
    EXPECT_EQ(log, (Words{"floor 0 50", "floor 2 300", "floor 1 300"}));

    log.clear();
    finger.press({50, 50});
    // This press lies outside the floor, which is 100 wide, and still goes to it, because the
    // first finger is holding it.
    second.press({300, 300});
    second.move({310, 300});
    EXPECT_EQ(log, (Words{"floor 0 50", "floor 0 300", "floor 2 310"})) << "a pinch may end outside";
}

TEST_F(PointerAndKeys, clipped_parts_do_not_hit_and_parts_that_stick_out_do) {
    for (const bool clips : {false, true}) {
        auto* small = watcher(stage.root(), "small", PointerFilter::Ignore, {0, 0, 50, 50});
        small->set_clips(clips);
        // The inner control reaches from 30 to 130, its parent only to 50. The press at 100 is
        // therefore on the inner one but outside the parent, where clipping decides.
        watcher(*small, "inner", PointerFilter::Stop, {30, 0, 100, 50});
        stage.layout();
        mouse.press({100, 10});
        EXPECT_EQ(log.size(), clips ? 0u : 1u);
        // The release is logged too when the press was taken, so the log is emptied after it and
        // not before.
        mouse.release();
        log.clear();
        small->remove();
    }
}

TEST_F(PointerAndKeys, a_button_fires_once_when_released_inside) {
    scrolled_buttons();
    mouse.tap({50, 150});
    mouse.press({50, 250});
    // Fifteen downwards is too little to start a scroll, and the long way sideways does not count
    // as one. The pointer ends at y = 240, still on button 2, so the release fires.
    mouse.move({50, 265});
    mouse.move({390, 240});
    mouse.release();
    EXPECT_EQ(log, (Words{"button 1", "button 2"}));
    mouse.press({50, 290});
    // From 290 to 305 is no further than before, but it crosses from button 2 to button 3, so
    // neither of them fires.
    mouse.move({50, 305});
    mouse.release();
    // This hand has finger number 1. It presses nothing here even though no other finger is down.
    second.tap({50, 50});
    stage.handle(PointerEvent{.kind = PointerEvent::Press, .button = PointerEvent::Right, .position = {50, 50}});
    stage.handle(PointerEvent{.kind = PointerEvent::Release, .button = PointerEvent::Right, .position = {50, 50}});
    EXPECT_EQ(log.size(), 2u) << "not outside, and not for further fingers or buttons";
}

TEST_F(PointerAndKeys, three_fingers_press_nothing_in_whatever_order_they_are_lifted) {
    auto* area = scrolled_buttons();
    std::array hands = {Hand{true, 0}, Hand{true, 1}, Hand{true, 2}, Hand{true, 3}};
    // Has to start sorted, as next_permutation stops after the last order; from here it runs
    // through all 24.
    std::array order = {0, 1, 2, 3};
    // Follows the last event that the shell was told. With four fingers down it must not be a
    // press, or the shell would take the pointer as held.
    bool held = false; // as far as the shell knows
    stage.input.pointers.connect_forever([&](const PointerEvent& event) { held = event.kind == PointerEvent::Press; });
    do {
        for (Hand& hand : hands) hand.press({50 + 80.0 * hand.finger, 150});
        EXPECT_FALSE(held) << "nobody waits for a finger whose release may never be told";
        // Lifting one finger and putting it back must not begin a new tap while the others are
        // still down.
        hands[2].release();
        hands[2].press({50, 150});
        for (const int finger : order) hands[size_t(finger)].release();
        EXPECT_TRUE(log.empty());
        finger.tap({50, 250});
        // Taking the words out also empties the log for the next order.
        EXPECT_EQ(std::exchange(log, {}), Words{"button 2"}) << "and the next tap counts at once";
    } while (std::ranges::next_permutation(order).found);
    for (Hand& hand : hands) hand.press({50 + 80.0 * hand.finger, 150});
    // A single finger moving 130 upwards would scroll, as the next test shows.
    hands[0].move({50, 20});
    EXPECT_EQ(area->offset(), 0) << "nor do they scroll";
    for (Hand& hand : hands) hand.release();

    // The second finger presses button 3 and gets nothing for it. The mouse fires button 4 in
    // between, and the first finger still gets its button 1 on release.
    finger.press({50, 150});
    second.press({300, 350});
    mouse.tap({300, 450});
    second.release();
    finger.release();
    EXPECT_EQ(log, (Words{"button 4", "button 1"})) << "two fingers, and a mouse beside them, are no gesture";
}

TEST_F(PointerAndKeys, a_drag_from_a_button_scrolls_the_page) {
    auto* area = scrolled_buttons();
    for (Hand* pointer : {&mouse, &finger}) {
        area->set_offset(0);
        pointer->press({50, 750});
        pointer->move({50, 725});
        EXPECT_EQ(area->offset(), 0) << "a shaky tap stays a tap";
        pointer->move({50, 700});
        // From 750 to 624 are 126, and the offset is 100: the first 26 go into telling a drag from
        // a tap. That is why the move of 25 above did nothing.
        pointer->move({50, 624});
        EXPECT_EQ(area->offset(), 100);
        // The content of 1400 less the view of 800 leaves 600 as the furthest offset.
        pointer->move({50, -2000});
        EXPECT_EQ(area->offset(), 600) << "not beyond the content";
        pointer->release();
    }
    EXPECT_TRUE(log.empty()) << "the press ended with the scroll";
}

// The events go straight to the area, as there is no stage to hand them out. Their movement is
// left unset, so the drag must come from the positions: 300 - 174 = 126, less the 26 of a tap, is
// 100.
TEST(Pointer, drags_a_scroll_area_that_stands_on_no_stage) {
    Keep<ScrollArea> area(make<ScrollArea>());
    area->add<Control>()->set_min_height(1000);
    area->set_size(400, 400);
    PointerEvent event{.kind = PointerEvent::Press, .touch = true, .position = {10, 300}};
    area->pointer(event);
    event.kind = PointerEvent::Move;
    event.position.y = 174;
    area->pointer(event);
    event.kind = PointerEvent::Release;
    area->pointer(event);
    EXPECT_EQ(area->offset(), 100);
}

TEST_F(PointerAndKeys, the_wheel_moves_and_a_lifted_finger_coasts) {
    auto* area = scrolled_buttons();
    PointerEvent wheel{.kind = PointerEvent::Wheel, .position = {50, 50}, .wheel = -2};
    // One step of the wheel is 96, and a negative one goes down the page. The nine steps back
    // would lead to 192 - 864 and are cut at 0.
    stage.handle(wheel);
    EXPECT_EQ(area->offset(), 192);
    wheel.wheel = 9;
    stage.handle(wheel);
    EXPECT_EQ(area->offset(), 0);

    finger.press({50, 700});
    // Fifteen in each frame of a sixtieth make 900 a second. The frames between the moves matter,
    // because a speed needs time as well as distance.
    for (int i = 1; i <= 5; ++i) {
        finger.move({50, 700.0 - 15 * i});
        stage.frame(1 / 60.0);
    }
    finger.release();
    const int lifted = area->offset();
    int coasted = 0;
    for (int i = 0; i < 60; ++i) {
        stage.frame(1 / 60.0);
        // Half a second after the lift. By then the page must have gone more than 50 further;
        // afterwards it may go on or stand still, but not turn back.
        if (i == 29) coasted = area->offset();
    }
    EXPECT_GT(coasted, lifted + 50);
    EXPECT_GE(area->offset(), coasted);
    const int rest = area->offset();
    stage.frame(1);
    EXPECT_EQ(area->offset(), rest) << "at rest within a second";
}

TEST_F(PointerAndKeys, the_shell_sees_all_and_a_drag_may_see_the_window) {
    // Asks for the window's pointers when it is pressed and gives them up with the release.
    // Between the two it hears the events wherever they happen, in the window's coordinates.
    struct Floor : Control {
        void pointer(PointerEvent&) override { set_sees_window_pointers(true); }
        void window_pointer(PointerEvent& event) override {
            seen.push_back(event.position);
            event.used = true;
            if (event.kind == PointerEvent::Release) set_sees_window_pointers(false);
        }
        std::vector<Vec2> seen;
    };
    int shell = 0;
    stage.input.pointers.connect_forever([&](const PointerEvent&) { ++shell; });
    auto* row = stage.root().add<Row>(0);
    row->add<Control>()->set_min_width(100);
    auto* floor = row->add<Floor>();
    floor->set_filter(PointerFilter::Stop)->wide();
    stage.layout();
    finger.press({150, 50});
    finger.move({20, 60});
    finger.release();
    finger.tap({150, 50});
    // The press comes through pointer() and is not in the list. The floor starts at x = 100, so
    // 150 is a place in the window, and 20 lies outside the floor. The shell counts all five
    // events, also those marked as used.
    EXPECT_EQ(floor->seen, (std::vector<Vec2>{{20, 60}, {20, 60}, {150, 50}}));
    EXPECT_EQ(shell, 5);
}

TEST_F(PointerAndKeys, hover_is_for_the_mouse) {
    auto* area = scrolled_buttons();
    struct Probe : Button {
        void hovered(bool on) override { is = on; }
        bool is = false;
    };
    // child(0) is the column of buttons. The probe becomes its first child and so lies under y =
    // 50 once the layout has moved the others down.
    auto* probe = area->child(0)->insert(0, make<Probe>());
    probe->set_min_height(100);
    stage.layout();
    mouse.move({50, 50});
    EXPECT_TRUE(probe->is);
    finger.press({50, 50});
    EXPECT_FALSE(probe->is);
}

TEST_F(PointerAndKeys, fields_take_the_focus_by_mouse_press_and_finger_tap) {
    auto* area = stage.root().add<ScrollArea>();
    auto* field = area->add<Column>(0)->add<TextField>();
    // Twice as high as the view, so the area can scroll and each press lands on the field.
    field->set_min_height(1600);
    stage.layout();
    finger.press({50, 500});
    finger.move({50, 400});
    finger.release();
    EXPECT_FALSE(stage.input.text_field_focused()) << "a drag across it scrolls";
    // A finger gives the focus on release, since until then the touch may still become a scroll.
    // The mouse, further down, gives it on the press.
    finger.press({50, 500});
    EXPECT_FALSE(field->has_focus());
    finger.release();
    EXPECT_TRUE(field->has_focus());
    key(Key::Escape);
    EXPECT_FALSE(field->has_focus());
    mouse.press({50, 500});
    EXPECT_TRUE(field->has_focus());
    mouse.release();
    field->hide();
    EXPECT_FALSE(stage.input.text_field_focused());
}

TEST_F(PointerAndKeys, the_second_half_of_a_double_tap_never_acts_on_what_the_first_half_brought) {
    auto* column = stage.root().add<Column>(0);
    double price = 1;
    std::vector<std::string> owned = {"Villa", "Yacht"};
    // A std::function and not auto, because the buttons' handlers call it again by its name. They
    // hold it by reference, so it has to live as long as the page.
    std::function<void()> rebuild = [&] {
        column->clear();
        for (const std::string& piece : owned) {
            auto* row = column->add<Row>(0);
            row->set_min_height(100);
            // The name is copied into the handler: owned is changed by the sale, and a reference
            // into it would then point at another name or at none. rebuild() comes last, as it
            // clears the very button whose handler is running.
            row->add<Button>("Sell", [&, piece] {
                log.push_back("sold " + piece);
                std::erase(owned, piece);
                rebuild();
            });
            row->add<Label>(piece);
        }
        auto* row = column->add<Row>(0);
        row->set_min_height(100);
        row->add<Button>("+", [&] {
            log.push_back("dearer");
            ++price;
            rebuild();
        });
        row->add<Label>("Price $" + std::to_string(price));
        stage.layout();
    };
    rebuild();
    // The taps are 0.1 seconds apart. The 60 frames after them make nearly a second, so that the
    // next pair is not taken for a continuation of this one.
    const auto double_tap = [&](Vec2 at) {
        for (int half = 0; half < 2; ++half) {
            finger.tap(at);
            stage.frame(0.1);
        }
        for (int frame = 0; frame < 60; ++frame) stage.frame(0.016);
    };
    // Two rows of owned pieces stand above, so y = 250 is the plus button. After a rebuild a like
    // button stands at the same place, and the second tap counts.
    double_tap({10, 250});
    EXPECT_EQ(log, (Words{"dearer", "dearer"})) << "stepping stays quick";
    log.clear();
    double_tap({10, 50});
    EXPECT_EQ(log, (Words{"sold Villa"})) << "the yacht has only just moved there";
    // Once the yacht is sold, the plus button moves up under the finger. The second half must not
    // press it, so no "dearer" appears.
    double_tap({10, 50});
    EXPECT_EQ(log, (Words{"sold Villa", "sold Yacht"}));
}

TEST_F(PointerAndKeys, a_tap_elsewhere_is_answered_before_focus_lost_is_told) {
    auto* column = stage.root().add<Column>(0);
    auto* field = column->add<TextField>();
    field->set_min_height(100);
    column->add<Button>("Buy", [&] { log.push_back(stage.input.text_field_focused() ? "too early" : "bought"); })
        ->set_min_height(100);
    field->changed.connect_forever([&](const std::string& text) { log.push_back("changed " + text); });
    // Clears the page on purpose. Were it told at the press already, the button would be gone
    // before the release, and nothing would be bought.
    field->focus_lost.connect_forever([&] {
        log.push_back("focus lost");
        column->clear();
    });
    stage.layout();
    finger.tap({50, 50});
    type("q");
    // An unfinished text, as an input method sends it. It has to be told as a change before the
    // button acts.
    type("u", true);
    finger.tap({50, 150});
    EXPECT_EQ(log, (Words{"changed q", "changed qu", "bought"}));
    stage.frame(0.016);
    EXPECT_EQ(log.back(), "focus lost");

    log.clear();
    auto* other = column->add<TextField>();
    other->focus_lost.connect_forever([&] { log.push_back("focus lost"); });
    other->take_focus();
    other->remove();
    EXPECT_FALSE(stage.input.text_field_focused());
    stage.frame(0.016);
    EXPECT_TRUE(log.empty()) << "a removed field tells nothing, or a page rebuilt for it would never end";
}

TEST_F(PointerAndKeys, escape_leaves_the_field_then_asks_the_controls_then_the_shell) {
    struct Sheet : Control {
        // While open, it closes and returns true, so the key is used up; after that it returns
        // false, and the shell gets the key.
        bool key(const KeyEvent&) override { return open && !(open = false); }
        bool open = true;
    };
    stage.input.cancelled.connect_forever([&] { log.push_back("shell"); });
    auto* field = stage.root().add<TextField>();
    auto* sheet = stage.root().add<Sheet>();
    field->take_focus();
    key(Key::Escape);
    EXPECT_FALSE(field->has_focus());
    EXPECT_TRUE(sheet->open && log.empty());
    key(Key::Escape);
    EXPECT_TRUE(!sheet->open && log.empty());
    key(Key::Escape);
    EXPECT_EQ(log, Words{"shell"});
}

TEST_F(PointerAndKeys, a_field_leaves_out_what_no_font_can_show) {
    auto* field = stage.root().add<TextField>();
    field->take_focus();
    // Out go the joined figures with their U+200D, the sign U+6797 and the selector U+FE0F. The
    // heart stays, and so does the accent U+0301, which is still a character of its own after the
    // e.
    type("Łódź \U0001F468\U0000200D\U0001F469\U0000200D\U0001F467\U00006797❤\U0000FE0Fe\u0301 & Co");
    EXPECT_EQ(field->text(), "Łódź ❤e\u0301 & Co");
}

TEST_F(PointerAndKeys, the_arrows_go_where_they_point_in_a_hebrew_name) {
    auto* field = stage.root().add<TextField>("שלום");
    field->take_focus();
    // The cursor starts at the end of the word, which in Hebrew is on the left. Right therefore
    // steps back over the last letter, and Backspace takes the one before it. The Left below
    // returns to the end, where the new words are added.
    key(Key::Right);
    key(Key::Backspace);
    EXPECT_EQ(field->text(), "שלם");
    key(Key::Left);
    type(" סלאם سلام");
    EXPECT_EQ(field->text(), "שלם סלאם سلام");
}

TEST_F(PointerAndKeys, a_field_is_edited_like_any_other) {
    auto* field = stage.root().add<TextField>("Zoë");
    field->submitted.connect_forever([&](const std::string& text) { log.push_back(text); });
    field->take_focus();
    key(Key::Backspace);
    EXPECT_EQ(field->text(), "Zo") << "a character, not a byte";
    type("é & Co");
    key(Key::Home);
    key(Key::Delete);
    type("X");
    EXPECT_EQ(field->text(), "Xoé & Co");
    key(Key::A, false, true);
    key(Key::X, false, true);
    EXPECT_EQ(field->text(), "");
    // The limit counts characters, not bytes: "Xoé &" has five characters but six bytes in UTF-8.
    field->set_max_length(5);
    key(Key::V, false, true);
    EXPECT_EQ(field->text(), "Xoé &") << "cut to the maximum length";
    key(Key::Left, true);
    EXPECT_EQ(field->selected(), "&");
    // The text replaces the selected "&", which leaves one free place. The line break takes it as
    // a space, the control character is dropped, and the 1 no longer fits.
    type("\n1\x01");
    EXPECT_EQ(field->text(), "Xoé  ") << "one line, no control characters, no more than fits";
    key(Key::Enter);
    EXPECT_EQ(log, Words{"Xoé  "});
    EXPECT_FALSE(field->has_focus());
    field->set_text("long enough to be scrolled sideways in a field of this width");
    EXPECT_EQ(log.size(), 1u);
}
