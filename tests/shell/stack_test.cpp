// The page stack, and the bars around it.
#include "scene.h"

#include "base/files.h"
#include "base/log.h"
#include "scene/device.h"
#include "scene/program.h"
#include "shell/toast.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/speed.h"
#include "ui/kit/pages.h"
#include "ui/kit/theme.h"

using namespace quorvane;

using Stack = ShellTest;

TEST_F(Stack, keeps_the_root_and_refreshes_what_comes_back) {
    // The shell starts with one page, and pop_screen answers false rather than take the last one
    // away.
    EXPECT_FALSE(shell->pop_screen());
    ASSERT_EQ(shell->stack.size(), 1u);

    Witness* below = push();
    Witness* above = push();
    EXPECT_FALSE(below->visible());
    EXPECT_EQ(above->refreshed, 1) << "a pushed page builds itself";
    EXPECT_TRUE(shell->pop_screen());
    EXPECT_TRUE(below->visible());
    // One refresh came with its own push, the second when the page above it was popped.
    EXPECT_EQ(below->refreshed, 2);
    frames();
    EXPECT_EQ(below->refreshed, 2) << "a page that was just refreshed is spared the redraw that waits";
}

TEST_F(Stack, a_tab_drops_all_pages_also_when_it_is_shown_already) {
    const Page* first = shell->stack.front();
    push();
    push();
    shell->show_tab("city");
    ASSERT_EQ(shell->stack.size(), 1u);
    // The tab's page is made anew although "city" was shown before. The old pointer is only
    // compared and never followed, since its page may be gone.
    EXPECT_NE(shell->stack.front(), first);
    // A name that belongs to no tab is taken as it stands, by the shell and by the bar alike, so
    // the two cannot disagree.
    shell->show_tab("nowhere");
    EXPECT_EQ(shell->current_tab, "nowhere");
    EXPECT_EQ(only<NavBar>().active(), "nowhere");
}

TEST_F(Stack, escape_goes_back) {
    push();
    stage.handle(KeyEvent{.key = Key::Escape});
    EXPECT_EQ(shell->stack.size(), 1u);
    // Now only the root is left: Escape must neither empty the stack nor end the program.
    stage.handle(KeyEvent{.key = Key::Escape});
    EXPECT_EQ(shell->stack.size(), 1u);
    EXPECT_FALSE(quitting());
}

TEST_F(Stack, escape_goes_back_within_a_page_before_it_leaves_it) {
    struct Steps : Page {
        using Page::Page;
        // The first Escape finds left at 1, answers true and is used up within the page. The
        // second finds 0 and answers false, so the shell pops the page.
        bool step_back() override { return left-- > 0; }
        int left = 1;
    };
    shell->push_screen(make<Steps>(*shell));
    stage.handle(KeyEvent{.key = Key::Escape});
    EXPECT_EQ(shell->stack.size(), 2u);
    stage.handle(KeyEvent{.key = Key::Escape});
    EXPECT_EQ(shell->stack.size(), 1u);
}

TEST_F(Stack, no_month_passes_behind_the_setup_page) {
    set_speed(game, 1);
    shell->show_setup();
    EXPECT_EQ(game.speed, 0);
    // The setup page takes the place of the whole stack instead of lying on top of it, so nothing
    // is left below to go back to.
    ASSERT_EQ(shell->stack.size(), 1u);
    EXPECT_EQ(shell->stack.front()->kind, PageKind::Setup);
    // The terms are joined by "or" inside EXPECT_FALSE, so one bar that is still visible is enough
    // to fail.
    EXPECT_FALSE(shell->_topbar->visible() || shell->_controlbar->visible() || only<NavBar>().visible());
    shell->start_playing();
    EXPECT_TRUE(shell->_topbar->visible() && shell->_controlbar->visible() && only<NavBar>().visible());
}

TEST_F(Stack, the_theme_reaches_the_page_and_the_choice_is_kept) {
    const Page* before = shell->stack.front();
    push();
    shell->apply_ui_theme("modern_dark");
    EXPECT_TRUE(Ui::is_dark());
    EXPECT_EQ(Ui::theme_choice(), "modern_dark");
    // A new theme is applied by building the tab afresh: the pushed page is dropped and the root
    // is another object than before.
    ASSERT_EQ(shell->stack.size(), 1u);
    EXPECT_NE(shell->stack.front(), before);
    shell->apply_ui_theme("system");
    // What is kept is the choice "system" itself, not the name of the theme that it leads to.
    EXPECT_EQ(Ui::theme_choice(), "system");
}

TEST_F(Stack, the_back_button_leaves_only_with_a_saved_run_or_the_players_consent) {
    game.active_slot = -1; // nowhere to save to
    push();
    app_events().back.emit();
    // The first request only pops the pushed page. The second comes at the root, where the run
    // would be lost, and so brings the notice instead of leaving.
    EXPECT_EQ(shell->stack.size(), 1u);
    app_events().back.emit();
    EXPECT_FALSE(quitting());
    EXPECT_TRUE(texts(only<Toast>()).ends_with("or go back again to leave without saving."));
    // At 60 frames a second this is about 1.7 seconds, long enough for the notice to count as
    // read.
    frames(100);
    // EXPECT_EXIT runs the block in a process of its own, so the quitting there does not reach
    // this test. Code 3 stands for a shell that wants to quit and 4 for one that does not; _Exit
    // ends the child at once, without destructors.
    EXPECT_EXIT(
        {
            app_events().back.emit();
            std::_Exit(quitting() ? 3 : 4);
        },
        testing::ExitedWithCode(3), "");
}

TEST_F(Stack, a_window_closes_only_with_a_saved_run_or_the_players_consent) {
    // The listeners answer through the bool that is passed along: true keeps the window open, and
    // false, if nobody objects, lets it close.
    const auto stays = [] {
        bool open = false;
        app_events().close_requested.emit(open);
        return open;
    };
    EXPECT_FALSE(stays()) << "this run is not saved by itself";
    game.no_autosave = false;
    // From here on every write fails, so the save on closing fails too, although the run has a
    // slot.
    refuse_file_steps([](FileStep step) { return step == FileStep::write; });
    EXPECT_TRUE(stays());
    EXPECT_EQ(texts(only<Toast>()), "The run could not be saved. Close the window again to leave without saving.");
    frames(100);
    EXPECT_FALSE(stays());
    frames(60);
    // Consent belongs to one run. Another serial makes it a different run, and the notice has to
    // be given again before the window may close.
    ++game.run_serial;
    EXPECT_TRUE(stays()) << "nobody has said so of this run";
    frames(60);
    // With writes allowed again the save succeeds, so the window closes at the first request, and
    // the file is there to prove it.
    refuse_file_steps(nullptr);
    EXPECT_FALSE(stays());
    EXPECT_TRUE(has_save(game.active_slot));
}

TEST_F(Stack, only_who_has_read_that_the_run_is_lost_leaves_it) {
    game.no_autosave = false;
    game.active_slot = -1;
    struct Hand {
        const char* habit;
        std::vector<double> requests; // seconds since the first
        bool leaves;                  // with the last one, and with none before
    };
    // Two things count in these cases: how long the notice has stood, and whether a pause came
    // before the request. Every 0.7 seconds, 1.4 is still too early and 2.1 is enough. A held key
    // at 1.8 is refused because only 0.4 seconds have passed since its last repeat, but 2.4 comes
    // after 0.6 and leaves. After 31 seconds the consent has lapsed, so that request counts as a
    // first one again.
    for (const Hand& hand : {Hand{"a double click", {0, 0.2}, false},
                             {"a key that is held", {0, 0.6, 1, 1.4, 1.8}, false},
                             {"and pressed again", {0, 0.6, 1, 1.4, 1.8, 2.4}, true},
                             {"a double click, and the notice read", {0, 0.2, 3}, true},
                             {"a click every two seconds", {0, 2}, true},
                             {"every second", {0, 1, 2}, true},
                             {"every 0.7 seconds", {0, 0.7, 1.4, 2.1}, true},
                             {"much later", {0, 31}, false},
                             {"and once more", {0, 31, 33}, true}}) {
        ++game.run_serial; // nothing was said of this one
        double now = 0;
        for (const double at : hand.requests) {
            // One frame spans the whole gap between two requests: for {0, 0.6, 1} the frames last
            // 0, 0.6 and 0.4 seconds.
            frames(1, at - now);
            now = at;
            bool stays = false;
            app_events().close_requested.emit(stays);
            // Every request but the last must keep the window open, and the last one too where
            // leaves is false. Comparing doubles for equality is sound here, as both sides are the
            // same stored value.
            EXPECT_EQ(!stays, hand.leaves && at == hand.requests.back()) << hand.habit << ", " << at;
        }
        frames(1, 5);
    }
}

TEST_F(Stack, no_news_take_away_the_notice_that_the_run_is_lost_before_it_is_read) {
    game.no_autosave = false;
    game.active_slot = -1;
    bool stays = false;
    app_events().close_requested.emit(stays);
    const std::string notice = texts(only<Toast>());
    shell->toast("A rival has closed.");
    // Neither a newer toast nor a call to take the toast away may remove the notice while it is
    // unread. After the 100 frames below, news replace it as usual.
    shell->drop_toast();
    EXPECT_EQ(texts(only<Toast>()), notice);
    frames(100);
    shell->toast("A rival has closed.");
    EXPECT_EQ(texts(only<Toast>()), "A rival has closed.");
}

TEST_F(Stack, who_leaves_from_the_title_page_is_sent_to_no_menu) {
    game.no_autosave = false;
    game.active_slot = -1;
    shell->show_setup();
    bool stays = false;
    app_events().close_requested.emit(stays);
    // The whole text is compared, so a hint at a menu, which the title page does not offer, would
    // fail here.
    EXPECT_EQ(texts(only<Toast>()), "The run could not be saved. Close the window again to leave without saving.");
}

TEST_F(Stack, a_run_that_is_over_for_good_holds_nobody_on_the_title_page) {
    struct Dropped : Witness {
        explicit Dropped(Shell& shell) : Witness(shell, PageKind::Setup) {}
        bool dropped_run() const override { return true; }
    };
    game.no_autosave = false;
    const auto leaves = [] {
        bool stays = false;
        app_events().close_requested.emit(stays);
        return !stays;
    };
    // A run can be over in two ways. In the first round it is finished as insolvent, and an
    // ordinary setup page is enough. In the second the run itself looks alive, and only the page's
    // dropped_run tells that it was given up.
    for (const bool bankrupt : {true, false}) {
        game.finished = bankrupt;
        game.verdict = bankrupt ? "insolvent" : "";
        game.active_slot = -1;
        shell->show_tab("city");
        EXPECT_FALSE(leaves()) << "it can still be saved from here";
        // Forty seconds let the consent from the request above lapse, so that it cannot explain
        // the leaving further down.
        frames(1, 40);
        shell->show_setup();
        if (!bankrupt) {
            EXPECT_FALSE(leaves());
            // The plain setup page has just held the window open. It is cleared away so that
            // Dropped stands alone on the stack.
            shell->stack.clear();
            shell->push_screen(make<Dropped>(*shell));
        }
        // The notice must be old enough for drop_toast to remove it. Only then does the empty text
        // at the end show that closing brought no new one.
        frames(100);
        shell->drop_toast();
        EXPECT_TRUE(leaves());
        EXPECT_EQ(texts(only<Toast>()), "") << "without a word";
    }
}

TEST_F(Stack, a_name_being_typed_is_saved_when_the_window_closes_or_another_page_comes) {
    game.no_autosave = false;
    Unit& shop = game.player().units.emplace_back();
    shop.id = 900;
    shop.type = "shop";
    shop.plot = 0;
    shell->push_screen(make_unit_screen(*shell, shop.id));
    // Selecting the whole text makes the event replace it. No Enter follows and the focus stays in
    // the field, so the name is still being typed when the next thing happens.
    const auto type = [&](std::string_view name) {
        TextField* field = all_of<TextField>(*shell->stack.back()).front();
        field->take_focus();
        field->select(0, field->text().size());
        stage.handle(TextEvent{std::string(name), false});
    };
    type("Corner");
    push();
    frames();
    EXPECT_EQ(shop.name, "Corner");
    shell->pop_screen();
    type("Corner & Sons");
    bool open = false;
    app_events().close_requested.emit(open);
    // Looks into the file rather than at the unit, since the name must have reached the run before
    // the run was written.
    EXPECT_NE(read_file(slot_path(game.active_slot))->find("Corner & Sons"), std::string::npos);
}

TEST_F(Stack, a_very_wide_window_narrows_without_a_wrong_frame) {
    stage.set_size({4200, 1280});
    frames();
    shell->show_tab("ops");
    frames();
    // The capture starts after the wide frames, so only what the narrowing logs can fail the test.
    LogCapture log;
    stage.set_size({1280, 1280});
    frames();
    EXPECT_FALSE(log.contains("layout")) << "it took too many passes";
    EXPECT_LE(shell->stack.back()->width(), 1280);
}

// --- The bars ---

TEST_F(Stack, the_top_bar_shows_what_matters_on_each_tab) {
    game.player().cash = 3'000'000;
    game.personal_cash = -2'000'000;
    // The last entry gives the profit of $1.00M, and 1,400 less 100 fans gives 1,300, shown as
    // +1K. FANS on the founder's tab reads 0 all the same, so it does not come from the history.
    game.player().history = {{.net = 0, .fans = 100}, {.net = 1'000'000, .fans = 1'400}};
    struct Case {
        std::string_view mode, tab, shows;
    };
    for (const Case& c : {
             Case{"business", "market", "COMPANY | $3.00M | YOU | -$2.00M"},
             Case{"business", "founder", "COMPANY | $3.00M | YOU | -$2.00M"},
             Case{"business", "city", "CASH | $3.00M | WORTH | $1.00M"},
             Case{"business", "ops", "CASH | $3.00M | PROFIT | +$1.00M"},
             Case{"influencer", "ops", "CASH | -$2.00M | NEW FANS | +1K"},
             Case{"influencer", "founder", "CASH | -$2.00M | FANS | 0"},
         }) {
        game.mode = c.mode;
        // The mode has to be set before the tab is shown, because the bar is read right after,
        // with no frame between.
        shell->show_tab(c.tab);
        EXPECT_EQ(texts(*shell->_topbar), c.shows) << c.mode << " " << c.tab;
    }
    game.mode = "business";
    game.player().history.clear();
    shell->show_tab("ops");
    EXPECT_TRUE(texts(*shell->_topbar).ends_with("PROFIT | $0")) << texts(*shell->_topbar);
}

TEST_F(Stack, a_pocket_page_brings_both_purses_and_takes_them_along) {
    EXPECT_TRUE(texts(*shell->_topbar).starts_with("CASH"));
    push(PageKind::Pocket);
    EXPECT_TRUE(texts(*shell->_topbar).starts_with("COMPANY"));
    shell->pop_screen();
    EXPECT_TRUE(texts(*shell->_topbar).starts_with("CASH"));
}

TEST_F(Stack, the_founders_own_ventures_leave_the_bars_as_they_are) {
    const std::string before = texts(*shell->_topbar);
    // All three pages are made before the first is pushed, and each is then laid on top of the one
    // before.
    for (Page* page : {make_hustle_screen(*shell), make_coin_launch_screen(*shell),
                       make_trading_screen(*shell, game.coins.front().id, "coin")}) {
        shell->push_screen(page);
        EXPECT_EQ(texts(*shell->_topbar), before);
    }
}

TEST_F(Stack, the_economy_is_named_only_beyond_five_percent) {
    struct Case {
        double economy;
        std::string_view shows;
    };
    // Five percent itself gets no word on either side. In doubles 1.05 - 1 comes out a hair above
    // 0.05, so comparing the bare difference would already call it a boom.
    for (const Case& c : {Case{1, "·0%"}, Case{1.05, "▲5%"}, Case{1.07, "▲7% boom"}, Case{0.97, "▼3%"},
                          Case{0.95, "▼5%"}, Case{0.9, "▼10% slump"}, Case{0.78, "▼22% slump"}}) {
        game.economy = c.economy;
        shell->show_tab("city");
        frames();
        EXPECT_TRUE(texts(*shell->_controlbar).ends_with(c.shows)) << texts(*shell->_controlbar);
        const Label& shown = *all_of<Label>(*shell->_controlbar).back();
        // The label must be as wide as its text needs at its size, so the longest wording may not
        // be cut short.
        EXPECT_GE(shown.width(), text_width(c.shows, shown.text_size())) << c.shows << " is cut";
    }
}

TEST_F(Stack, the_economy_and_the_purses_are_read_in_every_theme) {
    for (const Ui::ThemeName& theme : Ui::THEME_ORDER) {
        Ui::set_ui_theme(theme.id);
        // Level, rising and falling, as each may be written in a colour of its own.
        for (const double economy : {1.0, 1.04, 0.96}) {
            game.economy = economy;
            shell->show_tab("city");
            frames();
            const Label& shown = *all_of<Label>(*shell->_controlbar).back();
            EXPECT_GE(Ui::contrast(shown.colour(), Ui::CHROME), 4.5) << theme.id << " " << shown.text();
        }
        // The purses are measured against a lighter ground than the bar: its colour with 8 percent
        // of white mixed in.
        const Colour pill = Ui::CHROME.mixed(Colour(1, 1, 1), 0.08f);
        EXPECT_GE(Ui::contrast(all_of<Label>(*shell->_topbar).front()->colour(), pill), 4.5) << theme.id;
    }
    // The theme belongs to Ui and not to this shell, so it would stay on for whatever runs next in
    // the same process.
    Ui::set_ui_theme("modern_light");
}

TEST_F(Stack, only_pause_and_play_are_offered) {
    std::vector<Button*> buttons = all_of<Button>(*shell->_controlbar);
    // The bar also holds buttons that are hidden. Without them the order is menu, pause, play, on
    // which the indices below rely.
    std::erase_if(buttons, [](const Button* button) { return !button->visible_in_tree(); });
    ASSERT_EQ(buttons.size(), 3u) << "with the menu";
    buttons[2]->press();
    EXPECT_EQ(game.speed, 1);
    buttons[1]->press();
    EXPECT_EQ(game.speed, 0);
}

// --- Navigation ---

TEST_F(Stack, a_tab_answers_a_tap_that_stays_on_it) {
    const double y = only<NavBar>().global_rect().centre().y;
    // The middle of one of five equal slots on a stage 720 wide: index 1 lies at 1.5 * 144 = 216.
    const auto slot = [&](int index) { return Vec2{(index + 0.5) * 720 / 5, y}; };
    tap(slot(1));
    EXPECT_EQ(shell->current_tab, "ops");
    // A finger that comes down on one tab and lifts on another chooses neither, so "ops" stays.
    drag(slot(2), slot(3));
    drag(slot(3), slot(4));
    EXPECT_EQ(shell->current_tab, "ops");
    tap(slot(4));
    EXPECT_EQ(shell->current_tab, "founder");
    tap(slot(2));
    EXPECT_EQ(shell->current_tab, "city") << "the map lies over the city";
}
