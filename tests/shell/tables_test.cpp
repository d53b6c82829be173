// An evening at the tables, with the bars around the page: nothing that can be read tells an outcome before it is
// shown.
#include "scene.h"

#include "simulation/business/building.h"
#include "simulation/casino/heads_up.h"
#include "simulation/casino/holdem.h"
#include "simulation/casino/open_hands.h"
#include "simulation/casino/ring_table.h"
#include "simulation/run/clock.h"
#include "simulation/state/find.h"
#include "simulation/state/news.h"
#include "simulation/state/speed.h"
#include "ui/casino/casino_screen.h"
#include "ui/casino/hustle_screen.h"
#include "ui/kit/pages.h"
#include "ui/kit/theme.h"
#include "ui/map/map_screen.h"

#include <algorithm>
#include <array>
#include <cmath>

using namespace quorvane;

namespace {

// One play of a game: net is what the deciding tap did to the purse, and read is what stood on the
// stage while the outcome was still hidden.
struct Evening {
    double net = 0;
    std::vector<std::string> read; // frame by frame, from the tap to the reveal
};

// The texts are beginnings of button labels, as press looks for them. An empty deals means that
// the deciding tap follows the stake directly.
struct TableGame {
    std::string_view tile;
    std::string_view deals; // what is tapped before the tap that decides
    std::string_view decides;
    int still = 1; // so many frames pass before the first reel or card shows its face
};
constexpr TableGame GAMES[] = {{"Slots", "", "Spin", 24},      {"Roulette", "", "Spin the wheel"},
                               {"Blackjack", "Deal", "Stand"}, {"Baccarat", "", "Deal"},
                               {"Poker", "Deal", "Draw"},      {"Racing", "", "They're off!"}};

// Runs every test once for each window size. The helpers work on page, which a test must set
// before it calls press, since press follows it unchecked.
class Tables : public ShellTest, public testing::WithParamInterface<Vec2> { // the window
  protected:
    CasinoScreen* page = nullptr;
    int casino = -1; // the company's own

    // Gives the company a casino of its own beside the rival's, fills as many of its slots as
    // there are floors to offer, and stops the clock, so that months pass only where a test asks
    // for them.
    void SetUp() override {
        ShellTest::SetUp();
        stage.set_size(GetParam());
        game.player().cash = 1e12;
        int plot = 0;
        while (!game.plots[static_cast<size_t>(plot)].is_free()) ++plot;
        casino = build(game, "casino", plot);
        Unit& unit = *get_unit(game, casino);
        const std::string_view floors[] = {"slots", "tables", "highroller"};
        for (size_t slot = 0; slot < std::min<size_t>(unit.slots.size(), 3); ++slot)
            unit.slots[slot].product.set(game.products, floors[slot]);
        game.personal_cash = 10e6;
        set_speed(game, 0);
    }

    // Presses the first button that is visible, enabled and begins with the text, then returns at
    // once, because the press may change the very page whose buttons were listed. A missing button
    // is reported as false for the caller to judge.
    bool press(std::string_view start) {
        for (Button* found : all_of<Button>(*page))
            if (found->visible_in_tree() && !found->disabled() && found->text().starts_with(start)) {
                found->press();
                return true;
            }
        return false;
    }

    // Until a hand lies open: a natural ends at once.
    void play_blackjack() {
        // The two numbers choose the house: -1 and 0 for a guest at a rival's, the unit's id and
        // -1 for the company's own casino.
        page = make<CasinoScreen>(*shell, -1, 0);
        shell->push_screen(page);
        frames();
        press("Blackjack");
        do {
            // A failed ASSERT leaves only this helper. Callers wrap it in ASSERT_NO_FATAL_FAILURE
            // so that they stop as well.
            ASSERT_TRUE(press("Deal"));
            frames(60 * 4);
        } while (!page->at_play());
    }

    // Every text that a player can see, and how high it stands.
    std::string stage_texts() {
        std::string all;
        for (Control* control : all_controls(stage.root())) {
            const std::string text = read(*control).text;
            bool seen = !text.empty() && control->visible_in_tree();
            // Walks up through the parents, for a control inside a fully transparent one cannot be
            // read either.
            for (const Control* part = control; part && seen; part = part->parent()) seen = part->opacity() > 0;
            // The height is part of the text, so a line that merely moves by a pixel for a win
            // would also give the outcome away.
            if (seen) all += text + " @" + std::to_string(std::lround(control->global_rect().y)) + "\n";
        }
        return all;
    }

    // Same purse, same cards on the table; only what comes is drawn anew. Tells what the last tap won or lost.
    double tap_through(const TableGame& table, bool own, uint64_t luck) {
        // A fixed state before the deal gives the same open cards every time. Only after the cards
        // have been shown are both generators set to luck, which then decides alone.
        game._rng.set_state(5);
        shell->show_tab("city");
        page = make<CasinoScreen>(*shell, own ? casino : -1, own ? -1 : 0);
        shell->push_screen(page);
        frames();
        EXPECT_TRUE(press(table.tile));
        EXPECT_TRUE(press("All in"));
        if (!table.deals.empty()) {
            EXPECT_TRUE(press(table.deals));
        }
        frames(400);
        game._rng.set_state(luck);
        game._slot_rng.set_state(luck);
        if (game.bj) {
            shuffle_decks(game._rng, game.bj->shoe);
            // The dealer's last card is still face down, so it can be exchanged without changing
            // anything that was seen.
            game.bj->dealer.back() = game.bj->shoe.front();
        }
        if (game.poker) {
            // Shuffles only the cards that have not been dealt: each place from dealt on swaps
            // with itself or a later one, up to index 51. The hand on the table stays as it is.
            Deck& deck = game.poker->deck;
            for (size_t at = deck.dealt; at < deck.cards.size(); ++at)
                std::swap(deck.cards[at], deck.cards[static_cast<size_t>(game._rng.whole(static_cast<int>(at), 51))]);
        }
        const double before = game.personal_cash;
        EXPECT_TRUE(press(table.decides)) << table.tile;
        // The purse is settled within the tap, long before the page shows it, so the result is
        // known here while the outcome is still hidden.
        return game.personal_cash - before;
    }
    Evening play(const TableGame& table, bool own, uint64_t luck) {
        Evening evening{.net = tap_through(table, own, luck)};
        // Reads after each frame and stops at the first one in which the outcome is no longer
        // hidden, so the reveal itself is not recorded.
        for (frames(1); page->outcome_hidden(); frames(1)) evening.read.push_back(stage_texts());
        return evening;
    }
};

} // namespace

TEST_P(Tables, a_win_and_a_loss_read_the_same_until_the_outcome_is_shown) {
    // Copies only the Run part of the game. Assigning it back through the cast below restores the
    // run and leaves the rest of the Game object in place.
    const quorvane::Run start = game;
    for (const bool own : {false, true})
        for (const TableGame& table : GAMES) {
            Evening won;
            Evening lost;
            // Tries one luck after another until it has seen a win and a loss. A draw leaves net
            // at 0 and is kept as neither. The limit of 500 turns a game that never yields both
            // into a failure instead of an endless loop.
            for (uint64_t luck = 1; won.read.empty() || lost.read.empty(); ++luck) {
                ASSERT_LT(luck, 500u);
                // Comes before the run is put back, so that no casino page is left standing on a
                // state that changes under it.
                shell->show_tab("city");
                static_cast<quorvane::Run&>(game) = start;
                Evening evening = play(table, own, luck * 7919);
                if (evening.net > 0 && won.read.empty()) won = std::move(evening);
                if (evening.net < 0 && lost.read.empty()) lost = std::move(evening);
            }
            // The two may take different times to reveal, so only the frames that both have are
            // compared. The check that follows makes sure that there are enough of them to mean
            // something.
            const size_t frames_read = std::min(won.read.size(), lost.read.size());
            EXPECT_GT(frames_read, 20u) << table.tile;
            for (size_t frame = 0; frame < frames_read; ++frame)
                ASSERT_EQ(won.read[frame], lost.read[frame])
                    << table.tile << (own ? ", own" : "") << ", frame " << frame;
            // The counter-check: once the outcome is shown the texts must differ, or equal frames
            // would prove nothing.
            const std::string at_rest = stage_texts();
            EXPECT_NE(at_rest, won.read.front()) << table.tile;
        }
}

TEST_P(Tables, nothing_looks_different_before_the_first_card_falls) {
    const quorvane::Run start = game;
    std::vector<TableGame> games(std::begin(GAMES), std::end(GAMES));
    // Hit decides as well as Stand, and its new card must not show too early either.
    games.push_back({"Blackjack", "Deal", "Hit"});
    for (const TableGame& table : games) {
        std::optional<Image> seen;
        for (uint64_t luck = 1; luck <= 12; ++luck) {
            shell->show_tab("city");
            static_cast<quorvane::Run&>(game) = start;
            tap_through(table, false, luck * 7919);
            // Slots wait 24 frames and the others one, which is just before the first face turns
            // up.
            frames(table.still);
            const Image now = picture_of(stage, 0.4);
            // Compares whole pictures, and so also catches colours and symbols that the texts do
            // not tell. Each picture has to equal the one before, which makes all twelve the same.
            ASSERT_TRUE(!seen || *seen == now) << table.decides << " at " << table.tile << ", luck " << luck;
            seen = now;
        }
    }
}

TEST_P(Tables, what_comes_by_itself_waits_for_the_reels) {
    page = make<CasinoScreen>(*shell, -1, 0);
    shell->push_screen(page);
    frames();
    ASSERT_TRUE(press("Spin"));
    push_news(game, "A notice");
    game.tax_due.emplace();
    // Notice and bill arrive while the reels turn. Both must wait, yet the clock is held from now
    // on.
    game.state_changed.emit();
    frames(30);
    EXPECT_EQ(shell->stack.back(), page);
    EXPECT_TRUE(game.held) << "no month passes while a bill waits";
    EXPECT_EQ(texts(stage.root()).find("A notice"), std::string::npos);
    // Goes on frame by frame until something covers the page, for six seconds at most.
    for (int frame = 0; frame < 60 * 6 && shell->stack.back() == page; ++frame) frames(1);
    frames();
    EXPECT_EQ(shell->stack.back()->kind, PageKind::Tax);
    EXPECT_NE(texts(stage.root()).find("A notice"), std::string::npos);
}

TEST_P(Tables, no_month_and_no_bill_comes_between_a_stake_and_the_end_of_its_hand) {
    const quorvane::Run start = game;
    for (const auto& [tile, end] : {std::pair{"Blackjack", "Stand"}, std::pair{"Poker", "Draw"}}) {
        shell->show_tab("city");
        static_cast<quorvane::Run&>(game) = start;
        page = make<CasinoScreen>(*shell, -1, 0);
        shell->push_screen(page);
        frames();
        press(tile);
        press("All in");
        do {
            ASSERT_TRUE(press("Deal"));
            // Four seconds, so that the cards are shown before at_play is asked.
            frames(60 * 4);
        } while (!page->at_play()); // a natural ends at once
        const int month = game.months_elapsed;
        const double purse = game.personal_cash;
        set_speed(game, 3);
        game.tax_due.emplace().personal = 1e6;
        game.state_changed.emit();
        frames(60 * 4);
        // Twenty seconds at speed 3 are enough for a month to pass, as the end of this test shows,
        // so an unchanged month is owed to the open hand.
        run_clock(game, 20);
        EXPECT_EQ(shell->stack.back(), page);
        EXPECT_EQ(game.months_elapsed, month);
        EXPECT_EQ(game.personal_cash, purse);
        ASSERT_TRUE(press(end));
        frames(60 * 8);
        EXPECT_EQ(shell->stack.back()->kind, PageKind::Tax);
        // The whole purse was staked and may be lost, and the bill comes on top, but the founder
        // must not fall below zero.
        EXPECT_GE(game.personal_cash, 0);
    }
    // With no bill and no hand left, the same speed and the same seconds must move the calendar
    // again.
    game.tax_due.reset();
    shell->show_tab("city");
    frames();
    set_speed(game, 3);
    run_clock(game, 20);
    EXPECT_GT(game.months_elapsed, start.months_elapsed) << "time goes on";
}

TEST_P(Tables, a_hand_dealt_in_the_very_frame_in_which_a_month_ends_comes_first) {
    // Ties the clock to the stage, so that time runs within each frame as it does in the program.
    // The other tests call run_clock by hand.
    const Connection clock = stage.services.connect([this](double seconds) { run_clock(game, seconds); });
    page = make<CasinoScreen>(*shell, -1, 0);
    shell->push_screen(page);
    frames();
    press("Blackjack");
    press("All in");
    int month = 0;
    do { // a natural ends at once
        frames(60 * 4);
        set_speed(game, 1);
        // Leaves the month a thousandth of a second short, so the next frame of a sixtieth would
        // end it. The hand is dealt in between and must win.
        game._accum = SPEED_SECS[1] - 0.001;
        // Read again in each round, because months may pass while a hand that ended at once is
        // cleared away.
        month = game.months_elapsed;
        ASSERT_TRUE(press("Deal"));
    } while (!page->at_play());
    frames(60);
    EXPECT_EQ(game.months_elapsed, month);
    ASSERT_TRUE(press("Stand"));
    frames(60 * 16);
    EXPECT_GT(game.months_elapsed, month);
}

TEST_P(Tables, a_bill_waits_for_the_hand_that_lies_open_below_the_menu) {
    ASSERT_NO_FATAL_FAILURE(play_blackjack());
    // The page on top knows nothing of the hand, so the shell has to look further down the stack
    // before it lets the bill through.
    const Page* menu = push();
    game.tax_due.emplace().personal = 1e6;
    game.state_changed.emit();
    frames(60 * 4);
    EXPECT_EQ(shell->stack.back(), menu);
    shell->pop_screen();
    ASSERT_TRUE(press("Stand"));
    frames(60 * 8);
    EXPECT_EQ(shell->stack.back()->kind, PageKind::Tax);
}

TEST_P(Tables, a_new_theme_leaves_the_hand_on_the_table) {
    auto* map = make<MapScreen>(*shell); // from where one walks in
    shell->push_screen(map);
    ASSERT_NO_FATAL_FAILURE(play_blackjack());
    const double purse = game.personal_cash;
    const double bet = game.bj->bet;
    // The colours of all labels on the casino page, compared later to show that the new theme
    // reached it.
    const auto inks = [this] {
        std::vector<Colour> all;
        for (const Label* label : all_of<Label>(*page)) all.push_back(label->colour());
        return all;
    };
    const std::vector<Colour> before = inks();
    Page* menu = make_menu_screen(*shell);
    shell->push_screen(menu);
    frames();
    for (const char* theme : {"modern_light", "modern_dark"}) {
        // Listed anew for each theme, since the menu may have made its buttons again after the
        // last press.
        const auto chips = all_of<Button>(*menu);
        (*std::ranges::find(chips, Ui::theme_label(theme), &Button::text))->press();
        frames();
        // With a hand open below, the stack must survive the change: the same menu stays on top,
        // and the pages under it, down to the map, are only given new colours.
        ASSERT_EQ(shell->stack.back(), menu) << "for another look";
        EXPECT_EQ(map->plot_card->style().fill, Ui::card_box().fill) << "also far below";
    }
    shell->pop_screen();
    frames();
    ASSERT_EQ(shell->stack.back(), page);
    ASSERT_TRUE(page->at_play());
    EXPECT_EQ(game.bj->bet, bet);
    EXPECT_EQ(game.personal_cash, purse);
    EXPECT_FALSE(inks() == before);
    EXPECT_TRUE(press("Stand"));
    // The choice of theme outlasts the shell, so it is put back for the tests that follow.
    shell->apply_ui_theme("system");
}

// The way out is all that stands between the stake and its loss.
TEST_P(Tables, nothing_that_comes_by_itself_covers_a_climb) {
    auto* ride = make<HustleScreen>(*shell);
    shell->push_screen(ride);
    frames(60); // the page was read
    // Hides the press of the fixture, which searches the casino page and not this one.
    const auto press = [ride](std::string_view start) {
        const auto buttons = all_of<Button>(*ride);
        (*std::ranges::find_if(buttons, [&](const Button* each) { return each->text().starts_with(start); }))->press();
    };
    set_speed(game, 1);
    press("STAKE IT");
    ASSERT_TRUE(ride->running);
    // Set once the ride has begun, and high enough that it does not end by itself during the three
    // seconds below.
    game.crash_bust = 50;
    const int month = game.months_elapsed;
    game.tax_due.emplace().personal = 1e6;
    push_news(game, "A notice");
    game.state_changed.emit();
    for (int frame = 0; frame < 60 * 3; ++frame) {
        frames(1);
        // Every frame counts as a whole second for the run, 180 in all, so months would pass if
        // the ride did not hold them.
        run_clock(game, 1);
    }
    EXPECT_EQ(shell->stack.back(), ride);
    EXPECT_EQ(game.months_elapsed, month);
    EXPECT_EQ(texts(stage.root()).find("A notice"), std::string::npos);
    ASSERT_TRUE(ride->running);
    press("CASH OUT");
    frames();
    EXPECT_EQ(shell->stack.back()->kind, PageKind::Tax);
}

TEST_P(Tables, a_bill_that_was_put_aside_waits_for_the_end_of_a_hand_against_founders) {
    const auto look = [this](Page* table, const std::function<void()>& sit_down, const std::function<void()>& fold) {
        // The bill is there before the page opens, and no signal announces it. It may show itself
        // only when the hand is over.
        game.tax_due.emplace().personal = 1e6;
        shell->push_screen(table);
        frames();
        sit_down();
        frames(30);
        EXPECT_EQ(shell->stack.back(), table) << "it may take what a call needs";
        fold();
        frames(60 * 60); // the others may raise each other
        EXPECT_EQ(shell->stack.back()->kind, PageKind::Tax);
        game.tax_due.reset();
        shell->show_tab("city");
        frames();
    };
    look(
        make_heads_up_screen(*shell, 0), [this] { ASSERT_TRUE(start_holdem(game, 0, 50e3)); },
        [this] { holdem_act(game, "fold"); });
    look(
        make_table_screen(*shell),
        [this] {
            ASSERT_TRUE(table_start(game, 1e6, 5e3, 3));
            table_deal(game);
            // Waits ten seconds at most for the others to act, because the fold is to come in the
            // founder's own turn.
            for (int frame = 0; frame < 60 * 10 && !table_your_turn(game); ++frame) frames(1);
            ASSERT_TRUE(table_your_turn(game));
        },
        [this] { table_act(game, "fold"); });
}

TEST_P(Tables, time_goes_on_after_a_bill_was_answered_at_the_ring_table) {
    set_speed(game, 1);
    frames();
    ASSERT_TRUE(table_start(game, 1e6, 5e3, 3));
    shell->push_screen(make_table_screen(*shell));
    frames();
    // Nobody has dealt yet, so unlike in an open hand the bill may come at once.
    game.tax_due.emplace();
    game.state_changed.emit();
    frames();
    ASSERT_EQ(shell->stack.back()->kind, PageKind::Tax);
    game.tax_due.reset();
    shell->pop_screen();
    frames();
    EXPECT_TRUE(game.held) << "the founder still sits there";
    leave_all_tables(game);
    shell->pop_screen();
    frames();
    EXPECT_FALSE(game.held);
    // Holding stops the months without touching the speed, so play goes on at the pace chosen
    // before.
    EXPECT_EQ(game.speed, 1);
}

TEST_P(Tables, no_button_goes_from_under_a_finger_while_the_reels_turn) {
    page = make<CasinoScreen>(*shell, -1, 0);
    shell->push_screen(page);
    frames();
    ASSERT_TRUE(press("Spin"));
    frames();
    page->refresh(); // a month ends
    // A weak pointer turns empty when its control is gone, which tells whether the page has
    // rebuilt its buttons.
    const Weak<Control> held = all_of<Button>(*page->body).back();
    // The finger rests in a corner and not on the button: any touch has to put off the rebuilding
    // until it is lifted.
    PointerEvent finger{.kind = PointerEvent::Press, .button = PointerEvent::Left, .position = {1, 1}};
    stage.handle(finger);
    frames(60 * 9);
    EXPECT_TRUE(held);
    finger.kind = PointerEvent::Release;
    stage.handle(finger);
    frames(60 * 2);
    EXPECT_FALSE(held || page->outcome_hidden());
}

// Somebody who taps at anything, turns away, comes back, and saves in between.
TEST_P(Tables, no_road_through_an_evening_makes_or_loses_a_dollar) {
    const quorvane::Run start = game;
    // Everybody's money, and what lies on the tables. Only the rake leaves it.
    const auto all_money = [this] {
        double sum = game.personal_cash + game.cash();
        for (const Rival& rival : game.rivals) sum += rival.house_pnl;
        // Once there is an outcome the stake has been paid out, and counting it again would make
        // money from nothing.
        if (game.heads_up && game.heads_up->outcome.empty()) sum += game.heads_up->staked;
        if (game.table) {
            sum += game.table->rake + game.table->buyin; // the rivals brought nothing but their word
            // Each seat counts only for what it holds above or below its buy-in, so what one wins
            // from another cancels out. Right after sitting down the seats add up to 0, and the
            // buy-in added above makes up for what left the purse.
            for (const TableSeat& seat : game.table->seats) sum += seat.stack + seat.total - game.table->buyin;
        }
        return sum;
    };
    const auto split = [this] { return game.heads_up && game.heads_up->outcome == "split"; };
    Rng whim;
    const auto one_in = [&whim](int count) { return whim.whole(1, count) == 1; };
    const auto press_any = [&](Page& on) {
        std::vector<Button*> plays, others;
        for (Button* found : all_of<Button>(on)) {
            if (!found->visible_in_tree() || found->disabled()) continue;
            const bool is_play = std::ranges::any_of(
                std::array{"Spin", "Deal", "They're", "Fresh", "Hit", "Stand", "Draw", "Sit", "Play heads-up", "Call",
                           "Bet", "Check", "Raise", "All in", "To $", "Done"},
                [found](const char* play) { return found->text().starts_with(play); });
            (is_play ? plays : others).push_back(found);
        }
        // Two times out of three a move in the game is chosen if there is one, so that hands are
        // played to their end and not just walked away from.
        const auto& from = plays.empty() || one_in(3) ? others : plays;
        if (from.empty()) return std::string();
        Button* chosen = from[static_cast<size_t>(whim.whole(0, static_cast<int>(from.size()) - 1))];
        // Copied before the press, which may take the button away.
        const std::string text = chosen->text();
        chosen->press();
        return text;
    };

    for (uint64_t evening = 1; evening <= 40; ++evening) {
        shell->show_tab("city");
        static_cast<quorvane::Run&>(game) = start;
        // All three generators start from the number of the evening, so a failure can be played
        // again from the number and the road in its message.
        for (Rng* dice : {&whim, &game._rng, &game._slot_rng}) dice->set_state(evening * 7919);
        std::string road;
        for (int step = 0; step < 250; ++step) {
            // Fills the purse before the money is counted, so the gift does not pass for a gain.
            if (game.personal_cash < 100e3) game.personal_cash = 10e6;
            if (one_in(10)) game.table_cooldown.clear();
            const double before = all_money();
            const bool was_split = split();
            // The most that may vanish if the table closes in this step: the rake so far and an
            // upper bound for what the rest of a hand can add.
            double most_rake = game.table ? game.table->rake + HOLDEM_RAKE * 6 * game.table->buyin : 0;
            Page* top = shell->stack.back();
            std::string did;
            if (one_in(20)) {
                stage.input.cancelled.emit();
                did = "Escape";
            } else if (one_in(60)) {
                leave_all_tables(game);
                game.state_changed.emit();
                did = "save";
            } else if (one_in(40)) {
                push();
                did = "another page";
            } else if (one_in(4)) {
                frames(whim.whole(1, 30));
                did = "a moment";
            } else if (one_in(10)) {
                frames(60 * 40);
                did = "rest";
                const bool at_play = std::ranges::any_of(shell->stack, &Page::at_play);
                // After forty seconds of rest everything has come to its end, so time may be held
                // only by a hand that waits for the player.
                EXPECT_EQ(game.held, at_play) << road;
                EXPECT_TRUE(at_play || !shell->stack.back()->revealing()) << road;
            } else if (top->kind == PageKind::Pocket) {
                did = press_any(*top);
            } else if (!shell->pop_screen()) {
                const bool own = one_in(2);
                shell->push_screen(make<CasinoScreen>(*shell, own ? casino : -1, own ? -1 : 0));
                did = own ? "own casino" : "guest";
            }
            road += did + "; ";
            // While the table exists its rake is part of the sum, so nothing may be missing. Only
            // a table that is gone has taken it along.
            if (game.table) most_rake = 0; // still counted
            // A pot that was split in this step costs its rake too. It shows as a negative won:
            // -500 lets the sum fall by 500.
            if (split() && !was_split) most_rake -= game.heads_up->won;
            const double change = all_money() - before;
            // A dollar either way leaves room for rounding. Beyond that no gain is allowed at all,
            // and no loss greater than the rake.
            ASSERT_LT(change, 1) << evening << ": " << road;
            ASSERT_GT(change, -1 - most_rake) << evening << ": " << road;
            ASSERT_GE(game.personal_cash, 0) << evening << ": " << road;
        }
    }
}

// One window is taller than wide and the other wider than tall, which also gives the two runs
// their names.
INSTANTIATE_TEST_SUITE_P(Windows, Tables, testing::Values(Vec2{720, 1280}, Vec2{2276, 1280}),
                         [](const auto& window) { return window.param.x < window.param.y ? "phone" : "desktop"; });
