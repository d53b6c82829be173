// The order of a frame, and how long controls live.
#include "scene/inspect.h"
#include "scene/run.h"
#include "scene/scene.h"
#include "scene/window.h"

#include <gtest/gtest.h>

using namespace quorvane;

namespace {

using Words = std::vector<std::string>;

// Notes what happens to it.
struct Witness : Control {
    Witness(Words& log, std::string word) : log(log), word(std::move(word)) { set_updates(Updates::Always); }
    ~Witness() override { log.push_back(word + " destroyed"); }
    void entered() override { log.push_back(word + " entered"); }
    void left() override { log.push_back(word + " left"); }
    void resized() override { log.push_back(word + " resized"); }
    void update(double) override { log.push_back(word + " updated"); }

    // Held by reference, so the log has to outlive its witnesses, whose destructors still write to
    // it.
    Words& log;
    std::string word;
};

PointerEvent mouse(PointerEvent::Kind kind, Vec2 at) {
    return {.kind = kind, .button = PointerEvent::Left, .position = at};
}

// Goes to the current stage through the free function stage(), so a Stage must exist before the
// click. Press handlers run inside these calls, without waiting for a frame.
void click(Vec2 at) {
    stage().handle(mouse(PointerEvent::Press, at));
    stage().handle(mouse(PointerEvent::Release, at));
}

} // namespace

TEST(Frame, runs_in_its_order) {
    Words log;
    Stage stage({100, 100});
    stage.services.connect_forever([&](double) { log.push_back("game"); });
    stage.services.connect_forever([&](double) { log.push_back("ads"); });
    stage.resized.connect_forever([&] { log.push_back("size"); });
    auto* shell = stage.root().add<Witness>(log, "shell");
    auto* page = shell->add<Witness>(log, "page");
    shell->add<Witness>(log, "bar");
    stage.frame(0);
    log.clear();

    // The jobs are asked for in another order than they run in, so the log shows the order of the
    // frame itself: "drawn" is asked for first and noted last.
    stage.set_size({200, 100});
    stage.time.after_drawing([&] { log.push_back("drawn"); });
    stage.time.next_frame([&] { log.push_back("waited"); });
    page->after(0.1, [&] { log.push_back("timer"); });
    tween(page).call([&] { log.push_back("tween"); });
    page->later([&, page] {
        log.push_back("later");
        // Removal takes the page out at once, but it is destroyed only after the later jobs are
        // done, including the one added from within this job. Layout comes after that, so the page
        // notes no resize.
        page->remove();
        stage.time.later([&] { log.push_back("later still"); });
    });
    stage.frame(0.2);
    stage.time.run_after_drawing();
    EXPECT_EQ(log,
              (Words{"size", "waited", "game", "ads", "shell updated", "page updated", "bar updated", "tween", "timer",
                     "later", "page left", "later still", "page destroyed", "shell resized", "bar resized", "drawn"}));
}

TEST(Frame, draws_no_card_that_is_scrolled_out_of_view) {
    Stage stage({100, 100});
    auto* column = stage.root().add<ScrollArea>()->add<Column>(0);
    std::vector<int> drawn;
    // Card i spans 100 * i to 100 * (i + 1) in a view 100 high. Card 0 fills it, card 1 starts at
    // its lower edge and is still drawn, and cards from 2 on are left out. The alternating opacity
    // covers opaque and translucent cards alike.
    for (int i = 0; i < 20; ++i)
        column->add<Drawing>([&, i](Canvas&, Vec2) { drawn.push_back(i); })
            ->set_min_height(100)
            ->set_opacity(i % 2 ? 0.5 : 1);
    stage.layout();
    picture_of(stage);
    EXPECT_EQ(drawn, (std::vector{0, 1})) << "the second's shadow could be seen";
}

TEST(Frame, draws_only_what_changed) {
    Window window({.display = Display::Offscreen, .developer = true});
    Stage stage(window.size());
    int drawn = 0;
    auto* sign = stage.root().add<Drawing>([&](Canvas&, Vec2) { ++drawn; });
    int waited = 0;
    run_frame(window, stage);
    EXPECT_EQ(drawn, 1);
    stage.time.after_drawing([&] { ++waited; });
    run_frame(window, stage);
    EXPECT_EQ(drawn, 1) << "a still page costs no drawing";
    EXPECT_EQ(waited, 1) << "and still the frame ends";
    sign->redraw();
    run_frame(window, stage);
    EXPECT_EQ(drawn, 2);
    sign->hide();
    // Hiding changes the picture too. This frame uses that up, so a redraw found below could come
    // only from the hidden sign.
    run_frame(window, stage);
    sign->redraw();
    EXPECT_FALSE(stage.redraw_asked()) << "nobody sees it";

    window.set_size(1153, 1280);
    run_frame(window, stage);
    run_frame(window, stage);
    EXPECT_EQ(stage.root().size(), (Vec2{1153, 1280}));
    // Six frames have run by now, 0.1 seconds at a sixtieth each, and 5.9 leaves room for
    // rounding.
    EXPECT_GT(stage.time.seconds(), 5.9 / 60) << "without pacing each frame counts as a sixtieth of a second";
}

TEST(Tree, children_can_be_put_anywhere) {
    Stage stage;
    Control& root = stage.root();
    const auto order = [&] {
        std::string names;
        for (Control* child : root.children()) names += child->name();
        return names;
    };
    for (const char* name : {"a", "b", "c"}) root.add<Control>()->set_name(name);
    root.insert(1, make<Control>()->set_name("d"));
    EXPECT_EQ(order(), "adbc");
    root.child("c")->move_to(0);
    EXPECT_EQ(order(), "cadb");
    // -1 stands for the last place.
    root.child("a")->move_to(-1);
    EXPECT_EQ(order(), "cdba");
    root.child("d")->replace_with(make<Control>()->set_name("e"));
    EXPECT_EQ(order(), "ceba");
    root.child("b")->remove();
    EXPECT_EQ(order(), "cea");
    EXPECT_EQ(root.child_count(), 3);
    EXPECT_EQ(root.child(2)->index(), 2);
    EXPECT_EQ(root.child("b"), nullptr);
    EXPECT_EQ(root.child(3), nullptr);
    // The replacement is already a child here. It gives up its old place 0 for that of "e", so
    // three children become two and "c" does not appear twice.
    root.child("e")->replace_with(root.child("c"));
    EXPECT_EQ(order(), "ca");
}

TEST(Lifetime, a_removed_page_is_out_at_once_and_destroyed_with_the_frame) {
    Words log;
    Stage stage({100, 100});
    Signal<> state_changed;
    auto* page = stage.root().add<Witness>(log, "page");
    page->listen(state_changed, [&] { log.push_back("heard"); });
    page->after(0, [&] { log.push_back("timer"); });
    page->next_frame([&] { log.push_back("next frame"); });
    tween(page).wait(0).call([&] { log.push_back("tween"); });
    auto* button = page->add<Button>("Back");
    button->on_press([&, page] {
        page->remove();
        // The page has just left the tree, so its listener must not hear this, although the page
        // is not destroyed yet.
        state_changed.emit();
        log.push_back("pressed");
    });
    button->on_press([&] { log.push_back("a second handler after the removal"); });
    const Weak<Button> weak = button;

    click({50, 50});
    EXPECT_EQ(log, (Words{"page entered", "page left", "pressed"}));
    EXPECT_TRUE(weak) << "the handler that removed its button still runs in it";
    // A whole second is long enough for the timer, the tween and the next_frame job set up above,
    // so their absence from the log shows that the removal cancelled them.
    stage.frame(1);
    EXPECT_EQ(log.back(), "page destroyed");
    EXPECT_EQ(log.size(), 4u) << "no update, timer, tween or signal reached it";
    EXPECT_FALSE(weak);
}

TEST(Lifetime, what_has_no_parent_goes_unless_it_is_kept) {
    Stage stage;
    const int before = live_controls();
    // The weak reference points to the column, while its margin has neither a parent nor a Keep.
    // The frame destroys the margin and the column with it.
    Weak<Column> card = make<Margin>()->add<Column>(9);
    Keep<Control> kept(make<Control>());
    Weak<Control> added = stage.root().add<Control>();
    stage.frame(0.016);
    EXPECT_FALSE(card) << "a card that was made but never added";
    EXPECT_TRUE(kept);
    EXPECT_TRUE(added);
    EXPECT_EQ(live_controls(), before + 2);
    const Weak<Control> released = kept.get();
    kept = {};
    stage.frame(0.016);
    EXPECT_FALSE(released);
}

TEST(Lifetime, moving_is_no_removal) {
    Words log;
    Stage stage;
    auto* bottom = stage.root().add<Control>();
    auto* rail = stage.root().add<Control>();
    auto* bar = bottom->add<Witness>(log, "bar");
    bar->after(0.5, [&] { log.push_back("timer"); });
    // Adding a control that already has a parent moves it. It does not leave and enter again, and
    // its timer goes on. replace_with below does the same within one parent.
    rail->add(bar);
    rail->add<Control>()->replace_with(bar);
    EXPECT_EQ(log, Words{"bar entered"});
    EXPECT_EQ(bar->parent(), rail);
    EXPECT_EQ(bottom->child_count(), 0);
    stage.frame(1);
    EXPECT_EQ(log, (Words{"bar entered", "bar updated", "timer"}));
}

TEST(Lifetime, handlers_may_change_the_tree_they_are_called_from) {
    struct Eager : Control {
        void entered() override {
            for (int i = 0; i < 3; ++i) add<Control>()->set_name("own");
            // Takes the sibling out before its own turn to enter, so the walk that enters the tree
            // must cope with children that change under it. That sibling notes neither entering
            // nor leaving.
            if (Control* next = this->next()) next->remove();
        }
    };
    struct Clearing : Control {
        Clearing() { set_updates(Updates::Always); }
        // Removes the control being updated and the siblings behind it while the frame is still
        // going through them.
        void update(double) override { parent()->clear(); }
    };
    Stage stage;
    auto* page = make<Control>();
    auto* eager = page->add<Eager>();
    // Declared after the stage and so destroyed before it. The witnesses have to be gone by the
    // end of the test, which the frame below sees to.
    Words log;
    page->add<Witness>(log, "dropped before it entered");
    stage.root().add(page);
    EXPECT_EQ(eager->child_count(), 3);
    EXPECT_TRUE(eager->child(2)->in_tree());
    EXPECT_TRUE(log.empty());

    page->add<Clearing>();
    page->add<Witness>(log, "last");
    log.clear();
    stage.frame(0.016);
    EXPECT_EQ(log.front(), "last left") << "and it saw no update";
    // The three are the leaving of "last", its destruction, and that of the witness removed
    // earlier, which had been waiting for a frame.
    EXPECT_EQ(log.size(), 3u);
}

TEST(Lifetime, hidden_controls_go_on_running) {
    struct Counter : Control {
        explicit Counter(Updates updates) { set_updates(updates); }
        void update(double) override { ++updates; }
        int updates = 0;
    };
    Stage stage;
    auto* page = stage.root().add<Control>();
    auto* trading = page->add<Counter>(Updates::Always);
    auto* map = page->add<Counter>(Updates::WhileVisible);
    int timers = 0;
    trading->after(0.01, [&] { ++timers; });
    page->hide();
    stage.frame(0.016);
    EXPECT_EQ(trading->updates, 1);
    EXPECT_EQ(map->updates, 0);
    EXPECT_EQ(timers, 1);
    page->show();
    stage.frame(0.016);
    // One and not two: the update missed while the page was hidden is not made up for.
    EXPECT_EQ(map->updates, 1);
}

TEST(Inspect, reads_a_page_back) {
    Stage stage({400, 400});
    auto* page = stage.root().set_name("root")->add<Column>(0);
    page->set_name("Main");
    page->add<Label>("Cash")->set_mode(Label::Ended);
    auto* buy = page->add<Button>("Buy", [] {});
    buy->set_text_clipped(true)->set_disabled(true);
    int pressed = 0;
    buy->on_press([&] { ++pressed; });
    EXPECT_EQ(all_controls(stage.root()), (std::vector<Control*>{&stage.root(), page, page->child(0), buy}));
    EXPECT_EQ(all_of<Button>(stage.root()), std::vector<Button*>{buy});
    EXPECT_EQ(path(*buy), "root/Main/Button1");
    EXPECT_FALSE(read(*page->child(0)).clips_text);
    const Reading reading = read(*buy);
    EXPECT_EQ(reading.kind, Kind::Button);
    EXPECT_EQ(reading.text, "Buy");
    EXPECT_TRUE(reading.disabled && reading.clips_text);
    // One handler came with the constructor and the other with on_press, which adds and does not
    // replace.
    EXPECT_EQ(reading.press_handlers, 2);
    buy->press();
    EXPECT_EQ(pressed, 1) << "a harness presses disabled buttons too";
}
