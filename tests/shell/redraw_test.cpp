// When the visible page is rebuilt, and what stands where by the window's width.
#include "scene.h"

#include "shell/safe_area.h"
#include "shell/toast.h"
#include "simulation/state/format.h"
#include "simulation/state/speed.h"

using namespace quorvane;

using Redraw = ShellTest;

// Counts how often the visible page is rebuilt and checks where bars, side panel and notices
// stand. A state_changed signal asks for a rebuild, and frames carry it out. Scrolling, a running
// animation, a finger on the glass and a focused text field hold the rebuild back without losing
// it: once they end, it comes with no further signal. The tests set up such a cause, emit, run
// frames and compare the page's counter with its value before.
TEST_F(Redraw, a_paused_game_shows_every_change_once) {
    Witness* page = push();
    game.state_changed.emit();
    game.state_changed.emit();
    frames(3);
    EXPECT_EQ(page->refreshed, 2);
    game.state_changed.emit();
    frames(3);
    EXPECT_EQ(page->refreshed, 3);
}

TEST_F(Redraw, each_month_brings_the_page_and_its_side_panel_up_to_date) {
    stage.set_size({1400, 1280});
    Witness* page = push();
    page->beside = "May";
    set_speed(game, 1);
    frames();
    const int before = page->refreshed;
    for (int month = 1; month <= 3; ++month) {
        page->beside = "June";
        game.month = 1 + month;
        game.state_changed.emit();
        frames();
        EXPECT_EQ(page->refreshed, before + month);
        EXPECT_NE(texts(stage.root()).find("June"), std::string::npos);
        EXPECT_NE(texts(*shell->_controlbar).find(date_string(game)), std::string::npos);
    }
}

TEST_F(Redraw, a_page_that_scrolls_or_plays_an_animation_is_left_alone) {
    Witness* page = push();
    frames();
    const int before = page->refreshed;
    drag({300, 600}, {300, 624});
    game.state_changed.emit();
    // Three frames of 0.3 make 0.9 seconds, and the page still counts as moving. With 0.2 more,
    // 1.1 seconds have gone by and the one signal from before is drawn.
    frames(3, 0.3);
    EXPECT_EQ(page->refreshed, before);
    frames(1, 0.2);
    EXPECT_EQ(page->refreshed, before + 1);

    tween(page->add<Label>("You win")).opacity(0, 2);
    game.state_changed.emit();
    // The fade lasts two seconds: 1.5 are too few, and the four frames below carry it past its
    // end.
    frames(3, 0.5);
    EXPECT_EQ(page->refreshed, before + 1);
    frames(4, 0.5);
    EXPECT_EQ(page->refreshed, before + 2);
}

TEST_F(Redraw, nothing_moves_under_a_finger_or_while_the_player_types) {
    Witness* page = push();
    auto* field = page->add<TextField>("")->fit_y(Fit::Begin);
    frames();
    const int before = page->refreshed;
    stage.handle(PointerEvent{.kind = PointerEvent::Press, .touch = true, .position = {300, 900}});
    EXPECT_TRUE(shell->pointer_down());
    game.state_changed.emit();
    frames();
    EXPECT_EQ(page->refreshed, before);
    // No new signal follows; letting go is enough to release the waiting rebuild.
    stage.handle(PointerEvent{.kind = PointerEvent::Release, .touch = true, .position = {300, 900}});
    frames();
    EXPECT_EQ(page->refreshed, before + 1);

    stage.input.set_focus(field);
    game.state_changed.emit();
    frames();
    EXPECT_EQ(page->refreshed, before + 1);
    stage.input.drop_focus();
    frames();
    EXPECT_EQ(page->refreshed, before + 2);
}

TEST_F(Redraw, a_finger_that_rests_over_the_end_of_a_month_buys_nothing_at_the_old_price) {
    int bought = 0;
    Witness* page = push();
    page->add<Button>("Buy for $100", [&] { ++bought; })->fit_y(Fit::Begin);
    frames();
    const Vec2 at = all_of<Button>(*page).front()->global_rect().centre();
    // Returns the purchases of this one press and sets the counter back to 0. The month moves on
    // between press and release without any signal, so the changed month count alone must void the
    // press.
    const auto hold = [&](int months) {
        stage.handle(PointerEvent{.kind = PointerEvent::Press, .touch = true, .position = at});
        frames(2, 0.5);
        game.months_elapsed += months;
        stage.handle(PointerEvent{.kind = PointerEvent::Release, .touch = true, .position = at});
        return std::exchange(bought, 0);
    };
    EXPECT_EQ(hold(0), 1);
    EXPECT_EQ(hold(1), 0);
    EXPECT_EQ(hold(0), 1);
}

// --- Shape ---

TEST_F(Redraw, the_width_decides_between_shelf_rail_and_side_panel) {
    struct Case {
        double width;
        bool rail, side;
        double page;
    };
    Witness* page = push();
    page->beside = "Prices today";
    // The rail takes 124 of the width (900 - 124 = 776) and the side panel 350 more (1208 - 124 -
    // 350 = 734). 899 and 1207 stand one below each limit. The closing 720 checks that the wide
    // shape is undone again.
    for (const Case& c : {Case{720, false, false, 720}, Case{899, false, false, 899}, Case{900, true, false, 776},
                          Case{1207, true, false, 1083}, Case{1208, true, true, 734}, Case{2048, true, true, 1574},
                          Case{720, false, false, 720}}) {
        stage.set_size({c.width, 1280});
        frames();
        EXPECT_EQ(only<NavBar>().vertical(), c.rail) << c.width;
        EXPECT_EQ(texts(stage.root()).find("Prices today") != std::string::npos, c.side) << c.width;
        EXPECT_EQ(page->width(), c.page) << c.width;
        // The rail ends where the control bar begins, while the shelf reaches down to the window's
        // edge at 1280.
        EXPECT_EQ(only<NavBar>().global_rect().bottom(), c.rail ? shell->_controlbar->global_rect().y : 1280);
    }
    stage.set_size({1208, 1280});
    frames();
    push();
    EXPECT_EQ(texts(stage.root()).find("Prices today"), std::string::npos) << "the page on top has nothing to show";
}

TEST(SafeArea, keeps_clear_of_bars_and_cutouts) {
    struct Case {
        Rect safe;
        std::vector<Rect> cutouts;
        Insets insets;
    };
    // A window of 1080 × 2400 pixels, 1.5 of them for a unit.
    for (const Case& c : {
             // Areas are x, y, width and height in pixels; insets are left, top, right and bottom
             // in units. Here 90 / 1.5 = 60 above and (2400 - 90 - 2250) / 1.5 = 40 below. An area
             // wider than the window and an empty one give no insets. The huge cutout at the end
             // is capped at 15 percent of each side: 0.15 * 720 = 108 and 0.15 * 1600 = 240.
             Case{{0, 90, 1080, 2250}, {}, {0, 60, 0, 40}},
             Case{{0, 0, 2000, 2400}, {}, {}},
             Case{{0, 0, 0, 0}, {}, {}},
             Case{{0, 0, 1080, 2400}, {{490, 0, 100, 120}}, {0, 80, 0, 0}},
             Case{{0, 0, 1080, 2400}, {{0, 900, 60, 200}, {1050, 900, 30, 200}}, {40, 0, 20, 0}},
             Case{{0, 0, 1080, 2400}, {{0, 0, 1080, 900}}, {108, 240, 108, 0}},
         })
        EXPECT_EQ(safe_insets({1080, 2400}, {720, 1600}, c.safe, c.cutouts), c.insets);
    // A window without width gives no scale between pixels and units, so the answer is no insets.
    EXPECT_EQ(safe_insets({0, 2400}, {720, 1600}, {0, 90, 1080, 2250}, {}), Insets());
}

// --- Notices ---

TEST_F(Redraw, a_notice_stands_above_the_bars_until_its_time_is_over) {
    push(); // a page without buttons, which it would keep free
    auto& toast = only<Toast>();
    game.news.emit("A new city opens");
    frames(3, 1);
    game.news.emit("The port is closed");
    // The second notice gets its full time: it is still there after three seconds and gone after
    // the fourth, however long the first had stood.
    frames(3, 1);
    ASSERT_TRUE(toast.visible());
    EXPECT_EQ(texts(toast), "The port is closed");
    const Rect card = all_of<Panel>(toast).front()->global_rect();
    EXPECT_EQ(card.bottom(), shell->_controlbar->global_rect().y - 18);
    frames(1, 1);
    EXPECT_FALSE(toast.visible());

    auto* shopping = shell->content->add<Button>("Go shopping");
    shopping->set_free({.top = 1, .top_by = -60});
    game.news.emit("The port is open");
    frames(3);
    EXPECT_LT(all_of<Panel>(toast).front()->global_rect().bottom(), shopping->global_rect().y)
        << "the button stays free";
    shopping->remove();

    game.news.emit("The port is busy");
    frames(3);
    Page* cars = make<Page>(*shell);
    auto* sell = cars->add<Button>("Sell the car");
    sell->set_free({.top = 1, .top_by = -60});
    shell->push_screen(cars);
    frames(3);
    EXPECT_LT(all_of<Panel>(toast).front()->global_rect().bottom(), sell->global_rect().y)
        << "nor does it wait where another page has a button";
    shell->pop_screen();

    stage.set_size({1000, 1280});
    game.toast_gain.emit({.what = "Oak Mill", .proceeds = 5'000'000, .gain = 1'000'000, .tax = 400'000, .rate = 0.4});
    frames(3);
    EXPECT_EQ(texts(toast), "Sold Oak Mill for $5,000,000. $1,000,000 of that is gain, so $400,000 is owed at 40%.");
    // The rail's 124 and a margin of 20.
    EXPECT_EQ(all_of<Panel>(toast).front()->global_rect().x, 144) << "clear of the rail";

    // The notice is told while the setup page is up. The bars come only with play, and its place
    // must then be measured from them.
    shell->show_setup();
    game.news.emit("Mogul Industries is founded");
    shell->start_playing();
    frames(3);
    EXPECT_EQ(all_of<Panel>(toast).front()->global_rect().bottom(), shell->_controlbar->global_rect().y - 18)
        << "above the bars that came after it";
}

TEST_F(Redraw, a_notice_keeps_its_place_while_the_page_scrolls_below_it) {
    game.news.emit("The port is open");
    frames(4);
    const auto notice = [this] { return all_of<Panel>(only<Toast>()).front()->global_rect(); };
    const Rect before = notice();
    auto* passing = shell->content->add<Button>("Go shopping");
    // The button climbs through the notice in steps of 10, one for each frame, and the notice must
    // not dodge while it moves.
    for (double up = 0; up < 300; up += 10) {
        passing->set_free({.top = 1, .top_by = -up});
        frames(1);
        EXPECT_EQ(notice(), before) << up;
    }
    // Now the button stops with its top level with the notice's top. Once it has rested there, the
    // notice has to move above it.
    passing->set_free({.top = 1, .top_by = before.y - shell->content->global_rect().bottom()});
    frames(40);
    EXPECT_LT(notice().bottom(), passing->global_rect().y) << "the page rests, and the button stays free";
}
