// The pages that the game itself calls for.
#include "scene.h"

#include "scene/device.h"
#include "shell/toast.h"
#include "simulation/company/ruin.h"
#include "simulation/events/events.h"
#include "simulation/goals/goals.h"
#include "simulation/run/clock.h"
#include "simulation/state/event_state.h"
#include "simulation/state/news.h"
#include "simulation/state/speed.h"

#include <map>

using namespace quorvane;

namespace {

// Sets up what can interrupt a player and checks which pages the shell then stacks over the tab,
// in which order and for how long. Bills, audits and events are state in the game that stays until
// it is cleared, so their pages can return; honours and the yearly recap are signals. Emitting
// shows nothing yet, as the pages come with a later frame. A test therefore changes the game,
// emits, runs frames and compares the names read from the stack. Speed is followed too, because
// such pages can stop the clock and give it back.
class Interrupt : public ShellTest {
  protected:
    // The pages above the tab, from below.
    std::string pages() const {
        static const std::map<PageKind, std::string> KINDS = {{PageKind::Setup, "setup"},   {PageKind::Event, "event"},
                                                              {PageKind::Tax, "tax"},       {PageKind::Audit, "audit"},
                                                              {PageKind::Crisis, "crisis"}, {PageKind::End, "end"}};
        std::string all;
        // Starts at 1 because the bottom entry is the tab itself; a setup page at the bottom
        // therefore reads as no pages at all.
        for (size_t i = 1; i < shell->stack.size(); ++i) {
            const Page& page = *shell->stack[i];
            all += (i > 1 ? " " : "") + (KINDS.contains(page.kind) ? KINDS.at(page.kind) : page.name());
        }
        return all;
    }
    void change(int times = 1) {
        // All signals fall before the first frame, so change(5) tests that five of them bring a
        // single page.
        for (; times > 0; --times) game.state_changed.emit();
        frames();
    }
    void overdraw() {
        game.player().cash = -1e9;
        game.player().debt = 0;
    }
};

constexpr const char* GRAVE = "fire";
constexpr const char* MINOR = "charity_gala";

} // namespace

TEST_F(Interrupt, a_bill_comes_once_and_again_until_it_is_answered) {
    set_speed(game, 1);
    game.tax_due.emplace();
    change(5);
    EXPECT_EQ(pages(), "tax");
    EXPECT_EQ(game.speed, 0) << "the next month would settle it";
    shell->pop_screen();
    frames(10);
    EXPECT_EQ(pages(), "");
    change();
    EXPECT_EQ(pages(), "tax");
    shell->pop_screen();
    game.tax_due.reset();
    change();
    EXPECT_EQ(pages(), "");
}

TEST_F(Interrupt, what_waits_behind_an_event_comes_as_soon_as_its_page_goes) {
    game.pending_event = PendingEvent{.id = GRAVE};
    game.tax_due.emplace();
    game.pending_audit.emplace();
    change();
    EXPECT_EQ(pages(), "event");
    game.pending_event.reset();
    // The event is cleared before its page goes. No state_changed follows, so the frames after the
    // pop must find the waiting bill and audit by themselves.
    shell->pop_screen();
    frames();
    EXPECT_EQ(pages(), "tax audit");
}

TEST_F(Interrupt, an_audit_lies_above_the_bill_of_its_month) {
    set_speed(game, 1);
    frames();
    game.pending_audit.emplace();
    game.state_changed.emit(); // the month tells of the one before it sends the other
    game.tax_due.emplace();
    change();
    // The audit was announced first, yet the bill lies below it: the order is fixed and does not
    // follow the signals.
    EXPECT_EQ(pages(), "tax audit");
    game.pending_audit.reset();
    game.tax_due.reset();
    shell->pop_screen();
    shell->pop_screen();
    frames();
    EXPECT_EQ(game.speed, 1) << "and both let the clock go on";
}

TEST_F(Interrupt, what_lay_below_another_page_is_not_lost_when_the_player_goes_elsewhere) {
    set_speed(game, 1);
    game.pending_event = PendingEvent{.id = GRAVE};
    game.event_raised.emit(GRAVE);
    game.year_closed.emit({});
    frames();
    EXPECT_EQ(pages(), "event recap");
    // These frames count for the recap on top only. The event below has not been seen, so leaving
    // brings it back without any change of state.
    frames(90);
    shell->show_tab("city");
    frames();
    EXPECT_EQ(pages(), "event");
    shell->show_tab("city");
    frames();
    EXPECT_EQ(pages(), "event") << "it came under the finger";
    frames(90);
    shell->show_tab("city");
    frames();
    EXPECT_EQ(pages(), "") << "it was read, and waits";
}

TEST_F(Interrupt, nothing_is_told_by_a_page_and_a_notice) {
    const auto& notice = only<Toast>();
    push_news(game, "2026 results: net $1");
    game.year_closed.emit({});
    frames();
    EXPECT_FALSE(notice.visible());
    shell->pop_screen();

    push_news(game, "A rival has closed.");
    game.pending_event = PendingEvent{.id = MINOR};
    change();
    EXPECT_TRUE(notice.visible()) << "that is news of its own";
    shell->drop_toast();
    resolve_event(game, 0);
    frames();
    EXPECT_FALSE(notice.visible()) << "the page shows what came of the answer";
    shell->pop_screen();
    push_news(game, "The port is closed");
    EXPECT_TRUE(notice.visible());
}

TEST_F(Interrupt, going_back_from_an_event_leaves_it_until_something_changes) {
    game.pending_event = PendingEvent{.id = GRAVE};
    game.event_raised.emit(GRAVE);
    change();
    EXPECT_EQ(pages(), "event");
    EXPECT_EQ(shell->stack.back()->name(), GRAVE);
    shell->pop_screen();
    frames();
    EXPECT_EQ(pages(), "");
    change();
    EXPECT_EQ(pages(), "event");
    shell->show_tab("city");
    // An id the game does not know brings no page, though the event is still pending.
    game.pending_event->id = "an event of another build";
    change();
    EXPECT_EQ(pages(), "");
}

// The thumb is over Repay when the event arrives, and the same spot then belongs to an answer.
// Taps, the Escape key and the back signal must all be ignored until the page has stood long
// enough to be read.
TEST_F(Interrupt, nothing_answers_a_page_that_came_by_itself_before_it_can_be_read) {
    int repaid = 0, answered = 0, turned = 0;
    Page& money = *shell->stack.back();
    // Inserted next to the control bar and not into a page, so the event page does not cover it
    // and it works on at once.
    Button* tab = shell->_controlbar->parent()->insert(0, make<Button>("Another page", [&] { ++turned; }));
    Button* repay = money.add<Button>("Repay", [&] {
        ++repaid;
        game.state_changed.emit(); // brings the event back that was put aside
    });
    frames(60);
    const Vec2 thumb = repay->global_rect().centre();
    const Vec2 beside = tab->global_rect().centre();
    game.pending_event = PendingEvent{.id = GRAVE};
    tap(thumb);
    frames();
    ASSERT_EQ(pages(), "event");
    shell->stack.back()->add<Button>("Do this", [&] { ++answered; });
    frames(1, 0.3);
    game.state_changed.emit(); // the page is drawn anew
    frames(1, 0.05);
    tap(beside);
    EXPECT_EQ(turned, 1) << "it stood there before";
    frames(1, 0.55);
    // By now the page has stood for 0.3 + 0.05 + 0.55 = 0.9 seconds beyond the frames that brought
    // it, which is too short. Another 0.6 makes 1.5, and the same tap counts.
    tap(thumb);
    stage.handle(KeyEvent{.key = Key::Escape});
    ASSERT_EQ(pages(), "event") << "the key was meant for the page below";
    app_events().back.emit();
    EXPECT_EQ(pages(), "event");
    frames(1, 0.6);
    EXPECT_EQ(answered, 0);
    tap(thumb);
    EXPECT_EQ(answered, 1);
    EXPECT_EQ(repaid, 1);
    stage.handle(KeyEvent{.key = Key::Escape});
    EXPECT_EQ(pages(), "");
}

TEST_F(Interrupt, whoever_taps_away_answers_no_page_that_came_by_itself_until_the_hand_has_rested) {
    const std::pair<const char*, std::function<void()>> pages_that_come[] = {
        {"event", [&] { game.event_raised.emit((game.pending_event = PendingEvent{.id = GRAVE})->id); }},
        {"tax", [&] { game.tax_due.emplace(); }},
        {"crisis", [&] { overdraw(); }},
        {"recap", [&] { game.year_closed.emit({}); }},
        {"landlord", [&] { game.trophy_earned.emit("landlord"); }},
    };
    for (const auto& [page, come] : pages_that_come)
        for (const double gap : {0.1, 0.2, 0.3, 0.45}) {
            // Cleared before open(), which runs frames and would otherwise bring the last round's
            // page at once. The cash undoes overdraw().
            game.pending_event.reset();
            game.tax_due.reset();
            game.player().cash = 1e6;
            open();
            int answered = 0;
            int counted = 0;
            Button* below = shell->stack.back()->add<Button>("Count", [&] { ++counted; });
            frames(1, 2);
            const Vec2 thumb = below->global_rect().centre();
            tap(thumb);
            frames(1, gap);
            come();
            game.state_changed.emit();
            // No frame has run since come(), so this tap still meets Count on the page below;
            // hence the 2 at the end.
            tap(thumb);
            frames();
            ASSERT_EQ(pages(), page);
            shell->stack.back()->add<Button>("Do this", [&] { ++answered; });
            for (double time = 0; time < 4; time += gap) {
                frames(1, gap);
                tap(thumb);
            }
            EXPECT_EQ(answered, 0) << page << ", tapped each " << gap;
            EXPECT_EQ(counted, 2);
            frames(1, 0.5);
            tap(thumb);
            EXPECT_EQ(answered, 1) << page << ", tapped each " << gap;
        }
}

// The seconds spent below the recap count for nothing. Once the recap goes, the event is first
// seen: 0.7 seconds are too short, and 0.4 more make 1.1, which is enough. The refused key does
// not start the count again.
TEST_F(Interrupt, a_page_that_came_below_another_is_read_only_once_it_is_seen) {
    game.pending_event = PendingEvent{.id = GRAVE};
    game.event_raised.emit(GRAVE);
    game.year_closed.emit({});
    frames(1, 2);
    frames(1, 2);
    ASSERT_EQ(pages(), "event recap");
    const auto go_back_after = [&](double seconds) {
        frames(1, seconds);
        stage.handle(KeyEvent{.key = Key::Escape});
        return pages();
    };
    EXPECT_EQ(go_back_after(0), "event");
    EXPECT_EQ(go_back_after(0.7), "event");
    EXPECT_EQ(go_back_after(0.4), "");
}

TEST_F(Interrupt, only_a_minor_event_lets_the_clock_run) {
    for (const char* id : {MINOR, GRAVE}) {
        set_speed(game, 1);
        game.pending_event = PendingEvent{.id = id};
        change();
        EXPECT_EQ(pages(), "event");
        // Compares addresses, not text, which holds because the loop copies the very pointers
        // MINOR and GRAVE.
        EXPECT_EQ(game.speed, id == MINOR ? 1 : 0) << id;
        shell->show_tab("city");
    }
}

TEST_F(Interrupt, no_month_passes_behind_a_page_that_came_by_itself) {
    // Runs the simulation's clock directly, without stage frames, so the answer depends on the
    // state the game was left in.
    const auto month_passes = [&] {
        const int before = game.months_elapsed;
        run_clock(game, 9);
        return game.months_elapsed > before;
    };
    game.rules.fields.event_mult = 0; // an event stops the clock
    set_speed(game, 1);
    frames();
    game.trophy_earned.emit("first_million");
    game.year_closed.emit({});
    frames();
    // The recap came last and lies on top. Closing it is not enough, since the honour below still
    // holds the clock.
    for (const char* left : {"first_million recap", "first_million"}) {
        EXPECT_EQ(pages(), left);
        EXPECT_FALSE(month_passes()) << left;
        shell->pop_screen();
        frames();
    }
    EXPECT_TRUE(month_passes());

    // What stops the clock until it is answered.
    game.tax_due.emplace();
    // This stop comes while a bill is due and does not count as the player's wish, so the old
    // speed returns once the bill is settled. The pause further down is a press of the button and
    // must outlast the page.
    set_speed(game, 0);
    frames();
    shell->pop_screen();
    frames();
    EXPECT_FALSE(month_passes()) << "the bill still waits";
    change();
    game.tax_due.reset();
    shell->pop_screen();
    frames();
    EXPECT_TRUE(month_passes()) << "at its old speed";

    game.trophy_earned.emit("landlord");
    frames();
    // Buttons are taken by position, 1 for pause here and 2 for play in another test, so a button
    // put before them shifts both.
    std::vector<Button*> speeds = all_of<Button>(*shell->_controlbar);
    speeds[1]->press(); // pause
    shell->pop_screen();
    frames();
    EXPECT_FALSE(month_passes()) << "the player has stopped it meanwhile";
}

TEST_F(Interrupt, a_crisis_is_offered_once_to_each_run) {
    overdraw();
    change();
    EXPECT_EQ(pages(), "crisis");
    shell->pop_screen();
    // Unlike a bill, a crisis that was put aside does not return with the next change; the cash
    // must recover first.
    change();
    EXPECT_EQ(pages(), "");

    game.player().cash = 1e6;
    change();
    overdraw();
    change();
    EXPECT_EQ(pages(), "crisis") << "a new crisis";

    shell->start_playing();
    frames();
    EXPECT_EQ(pages(), "") << "back from the setup page to the same run";
    // The money is as bad as before. Only the new serial makes this another run, to which the
    // crisis is offered again.
    ++game.run_serial;
    shell->start_playing();
    frames();
    EXPECT_EQ(pages(), "crisis") << "a loaded run has a crisis of its own";
}

TEST_F(Interrupt, nothing_comes_over_the_setup_page_but_all_of_it_with_play) {
    shell->show_setup();
    game.pending_event = PendingEvent{.id = GRAVE};
    game.tax_due.emplace();
    change();
    // Counted directly, since pages() skips the bottom entry and could not tell the setup page
    // from a tab.
    EXPECT_EQ(shell->stack.size(), 1u);
    shell->start_playing();
    frames();
    EXPECT_EQ(pages(), "event");
    game.configured = false;
    shell->show_tab("city");
    change();
    EXPECT_EQ(pages(), "");
}

TEST_F(Interrupt, a_milestone_is_told_by_its_page_alone) {
    push_news(game, "MILESTONE: First Million", "milestone");
    frames();
    EXPECT_FALSE(only<Toast>().visible());
    push_news(game, "A new city opens");
    frames();
    EXPECT_TRUE(only<Toast>().visible());
}

TEST_F(Interrupt, honours_and_the_years_recap_pile_up) {
    game.trophy_earned.emit("first_million");
    game.trophy_earned.emit("landlord");
    game.year_closed.emit({});
    EXPECT_EQ(pages(), "") << "the month goes on below";
    frames();
    EXPECT_EQ(pages(), "first_million landlord recap");
}

TEST_F(Interrupt, a_finished_run_keeps_its_last_page_in_reach) {
    game.finished = true;
    game.tax_due.emplace();
    game.run_finished.emit();
    change();
    EXPECT_EQ(pages(), "end");
    // With the end page open, play adds no second one; with it closed, play brings it back and the
    // speed stays 0.
    const auto play = [&] {
        std::vector<Button*> buttons = all_of<Button>(*shell->_controlbar);
        buttons[2]->press();
        frames();
    };
    play();
    EXPECT_EQ(pages(), "end");
    shell->pop_screen();
    play();
    EXPECT_EQ(pages(), "end");
    EXPECT_EQ(game.speed, 0);

    shell->show_setup();
    shell->return_to_run();
    frames();
    EXPECT_EQ(pages(), "end") << "also back from the title page";
}

TEST_F(Interrupt, whoever_plays_on_after_the_end_begins_at_rest) {
    // This speed must not come back after the end, although other pages return the old speed when
    // they go.
    set_speed(game, 1);
    frames();
    end_run(game, "won", "All is reached.", "milestone");
    frames();
    ASSERT_EQ(pages(), "end");
    continue_playing(game);
    shell->pop_screen();
    frames();
    EXPECT_EQ(game.speed, 0);
}

TEST_F(Interrupt, a_run_that_cannot_be_saved_says_so_beside_any_page) {
    // SetUp turns autosave off, so it is turned on here, and the slot of -1 leaves the run nowhere
    // to be saved.
    game.no_autosave = false;
    game.active_slot = -1;
    for (const char* id : {"", GRAVE}) {
        if (*id) game.pending_event = PendingEvent{.id = id};
        change();
        EXPECT_EQ(pages(), *id ? "event" : "");
        shell->drop_toast();
        bool stays = false;
        app_events().close_requested.emit(stays);
        EXPECT_TRUE(stays);
        EXPECT_EQ(texts(only<Toast>()),
                  "This run has no save slot. Pick one under Save game, or close the window again "
                  "to leave without saving.");
    }
}

TEST_F(Interrupt, a_harness_is_left_alone_but_for_the_end) {
    for (const char* flag : {"--play", "--smoke"}) {
        open({flag});
        game.pending_event = PendingEvent{.id = GRAVE};
        game.tax_due.emplace();
        game.trophy_earned.emit("landlord");
        game.year_closed.emit({});
        change();
        game.run_finished.emit();
        frames();
        // A string_view compares the text, as two equal literals need not share an address.
        EXPECT_EQ(pages(), flag == std::string_view("--play") ? "end" : "");
    }
}

// --- The guided opening ---

TEST_F(Interrupt, the_tutorial_belongs_to_a_fresh_run) {
    const auto runs = [&] { return shell->tutorial_overlay() != nullptr; };
    shell->start_playing();
    EXPECT_TRUE(runs());
    EXPECT_EQ(texts(*shell->content).find("Take the guided opening"), std::string::npos) << "it has begun";
    shell->start_tutorial(true);
    EXPECT_EQ(texts(*shell->tutorial_overlay()), "replay") << "in place of the first";
    shell->show_setup();
    EXPECT_FALSE(runs());

    // Each of the next three cases spoils one condition and leaves the others good: the tutorial
    // seen, a month gone by, and the --tutorial argument. One alone keeps the overlay away.
    game.tutorial_seen = true;
    shell->start_playing();
    EXPECT_FALSE(runs());
    game.tutorial_seen = false;
    game.months_elapsed = 1;
    shell->start_playing();
    EXPECT_FALSE(runs());
    game.months_elapsed = 0;
    open({"--tutorial"});
    shell->start_playing();
    EXPECT_FALSE(runs());
}
