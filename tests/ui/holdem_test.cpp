// The founder's evenings at the card tables, played by the buttons of their pages.
#include "base/clamp.h"
#include "business.h"
#include "simulation/casino/holdem.h"
#include "simulation/casino/open_hands.h"
#include "simulation/rivals/rivals.h"
#include "simulation/saves/save.h"
#include "simulation/state/format.h"
#include "ui/casino/heads_up_screen.h"
#include "ui/casino/table_screen.h"

#include <map>
#include <set>

namespace quorvane {
namespace {

// Plays both card games through the buttons on their pages. The hands are not fixed, so the tests
// look for things that hold whatever is dealt: sums that stay the same, or an outcome that turns
// up within a limited number of hands.
class HoldemTest : public BusinessTest {
  protected:
    // Blinds, buy-in and seats are static and outlive a page, so what one test chose would reach
    // the next. With blinds and buy-in at 0 the page finds its own first values.
    void SetUp() override {
        BusinessTest::SetUp();
        game.personal_cash = 1e9;
        TableScreen::small_blind = TableScreen::buyin = 0;
        TableScreen::seats = 5;
    }
    // What the rivals have won from the tables, with losses below zero. Added to the founder's
    // purse and the rake it accounts for all the money.
    double with_rivals() {
        double sum = 0;
        for (const Rival& rival : game.rivals) sum += rival.house_pnl;
        return sum;
    }
    // Presses the first of these buttons that can be pressed.
    bool press_any(std::initializer_list<std::string_view> starts) {
        return std::ranges::any_of(starts, [this](std::string_view start) { return press_first(start); });
    }
    // The references by position must be moved before the rival is erased, while the old positions
    // still mean something. The page on top is then drawn from the new list.
    void drop_rival(int index) {
        _reindex_rival_refs(game, index);
        game.rivals.erase(game.rivals.begin() + index);
        shell.stack.back()->refresh();
        frames();
    }
};

TEST_F(HoldemTest, a_whole_evening_at_the_ring_table_settles_to_the_dollar) {
    auto* page = show<TableScreen>();
    press("Sit down");
    ASSERT_TRUE(game.table);
    double rake = 0;
    int raises = 0;
    // A turn of the loop is about a second of play, and the bound ends a table that never closes.
    for (int second = 0; second < 3'000 && game.table; ++second) {
        if (table_your_turn(game)) {
            // Raises at the first chance and later on every seventh second, so that hands with
            // raises and plain calls both occur.
            if ((raises == 0 || second % 7 == 0) && press_any({"Raise", "Bet"})) {
                press("½ pot");
                std::string named;
                for (const Button* shown : all_of<Button>(*page))
                    if (shown->text().starts_with("To $")) named = shown->text();
                const double all_in = game.table->seats[0].bet + game.table->seats[0].stack;
                // Half the pot on top of the bet to match: with a bet of 200 and a pot of 600 that
                // is 500. The lowest legal raise and the founder's last chip bound it. It must be
                // worked out before the press, which changes bet and pot.
                const double half =
                    clamp_upper(game.table->cur_bet + table_pot(game) / 2, table_min_raise_to(game), all_in);
                // If the raise ends the hand, the bet of the seat no longer tells what was raised,
                // so it is compared while the hand goes on.
                if (press_any({"To $"}) && game.table->phase == "hand") { // or nobody had chips left to answer
                    ++raises;
                    EXPECT_EQ("To " + fmt_money(game.table->seats[0].bet), named);
                    EXPECT_EQ("To " + fmt_money(half), named);
                }
            } else {
                press_any({"Call", "Check"});
            }
        }
        // Read in each turn, because the table is gone once the founder leaves it and the last
        // value is needed for the sum below.
        rake = game.table->rake;
        // The winner may be named after a true showdown, and not until the board has been opened
        // to the last card.
        const bool shown_down = game.table->phase == "showdown" && game.table->result.showdown && !page->revealing();
        EXPECT_EQ(says("the pot with "), shown_down);
        // Dealing again comes first, so the evening runs until the table offers no further hand.
        press_any({"Deal the next hand", "Cash out", "Stand up"});
        frames(60);
    }
    EXPECT_GT(raises, 0);
    EXPECT_NE(shell.stack.back(), page);
    // The purse started at 1,000,000,000. Chips may change hands, but purse, rivals and rake must
    // still add up to it.
    EXPECT_NEAR(game.personal_cash + with_rivals() + rake, 1e9, 1);
    ASSERT_FALSE(shell.called.empty());
    EXPECT_TRUE(shell.called.back().ends_with("at the table."));

    show<TableScreen>();
    EXPECT_TRUE(says("The table deals again in 1 month."));
    EXPECT_FALSE(button("Sit down"));
}

TEST_F(HoldemTest, rivals_move_one_by_one_also_after_a_save_emptied_the_table) {
    show<TableScreen>();
    press("Sit down");
    // Saving must leave the pace of the game as it was; the text itself is not needed.
    save_text(game);
    forfeit_table(game);
    // Without this the table would stay closed for a month after the forfeit.
    game.table_cooldown.clear();
    shell.stack.back()->refresh();
    press("Sit down");
    ASSERT_TRUE(game.table);
    const auto moved = [&] { return game.table->steps; };
    EXPECT_EQ(moved(), 0);
    // Long enough for one rival to move and too short for a second one, so a table that plays them
    // all at once is found out.
    frames(44); // 0.7 seconds
    EXPECT_EQ(moved(), 1);
    EXPECT_FALSE(table_your_turn(game));
}

TEST_F(HoldemTest, leaving_the_table_by_any_road_brings_the_chips_home) {
    show<TableScreen>();
    press("Sit down");
    const double buyin = game.table->buyin;
    EXPECT_EQ(buyin, TableScreen::buyin);
    EXPECT_DOUBLE_EQ(game.personal_cash, 1e9 - buyin);
    // Changing the tab goes past the table's own buttons, and must settle it all the same.
    shell.show_tab("founder");
    EXPECT_FALSE(game.table);
    EXPECT_FALSE(game.table_paced);
    // A blind may already be lost when the founder leaves, so a tenth of the buy-in is allowed
    // for.
    EXPECT_NEAR(game.personal_cash, 1e9, buyin / 10);
}

TEST_F(HoldemTest, higher_blinds_can_be_paid_and_go_again_with_what_they_asked_for) {
    game.personal_cash = 4e6;
    show<TableScreen>();
    // Presses the first button with this text, because the buy-in below has a plus and a minus of
    // its own.
    const auto step_blinds = [&](std::string_view way) {
        Button* step = nullptr;
        for (Button* any : all_of<Button>(*shell.content))
            if (!step && any->text() == way) step = any; // the blinds stand first
        ASSERT_TRUE(step);
        step->press();
        frames();
    };
    // A big blind of $4,000 goes 100 times into the buy-in. One step up it is $6,000, and 66.7 is
    // cut to 66.
    EXPECT_TRUE(says("$400,000  (100 bb)"));
    step_blinds("+");
    EXPECT_TRUE(says("$400,000  (66 bb)"));
    // Twenty presses are more than there are steps, so the last ones also show that the end holds.
    for (int times = 0; times < 20; ++times) step_blinds("+");
    EXPECT_TRUE(says("$100,000 / $200,000"));
    // The table asks for at least twenty big blinds. At $200,000 each that is $4,000,000, the
    // whole purse, so the seat can just be paid.
    EXPECT_TRUE(says("$4,000,000  (20 bb)"));
    EXPECT_FALSE(button("Sit down")->disabled());
    for (int times = 0; times < 20; ++times) step_blinds("−");
    // Back at the lowest blinds the buy-in is $400,000 again: the raise was forced by the blinds
    // and did not replace what was chosen.
    EXPECT_TRUE(says("$400,000  (200 bb)"));
    for (int times = 0; times < 20; ++times) step_blinds("+");
    press("Sit down");
    ASSERT_TRUE(game.table);
    EXPECT_EQ(game.table->buyin, 4e6) << "as it was shown";
}

TEST_F(HoldemTest, a_heads_up_hand_is_played_to_its_end_and_once_a_month) {
    auto* page = show<HeadsUpScreen>(2);
    press("Sit down");
    // The ante of 1,000,000 is paid on sitting down.
    EXPECT_DOUBLE_EQ(game.personal_cash, 999e6);
    for (int moves = 0; game.heads_up->outcome.empty(); ++moves) {
        // Stops a hand that does not come to an end.
        ASSERT_LE(moves, 8);
        ASSERT_TRUE(press_any({"Call", "Check"}));
    }
    // `won` is the result of the whole hand, with the founder's own stake already taken off, so it
    // can be added to the purse he began with.
    EXPECT_NEAR(game.personal_cash, 1e9 + game.heads_up->won, 1e-3);
    // Gives the last cards time to open, as Done stays closed until then.
    frames(400);
    press("Done");
    EXPECT_NE(shell.stack.back(), page);
    show<HeadsUpScreen>(2);
    EXPECT_TRUE(says("Come back in 1 month."));
    EXPECT_TRUE(button("Not dealing")->disabled());
}

TEST_F(HoldemTest, a_double_click_pays_for_one_street) {
    stage.set_size({2276, 1280}); // where the moves stay in their place
    std::map<std::string_view, int> clicked;
    for (int hand = 0; hand < 30; ++hand) {
        game.table_cooldown.clear();
        show<HeadsUpScreen>(2);
        press("Sit down");
        // The pause keeps the press on Sit down apart from the double click that follows.
        frames(60);
        while (game.heads_up->outcome.empty()) {
            // A copy, since the click changes the hand in the game and both states are compared.
            const HeadsUpHand before = *game.heads_up;
            // Calls when something is owed. Otherwise hands with an odd number bet and those with
            // an even number check, so that all three moves are tried.
            const char* move = before.to_call > 0 ? "Call" : hand % 2 ? "Bet" : "Check";
            Button* shown = nullptr;
            for (Button* any : all_of<Button>(*shell.stack.back()))
                if (any->text().starts_with(move) && !any->disabled()) shown = any;
            if (!shown) break; // one bet a street
            double_click(*shown);
            ++clicked[move];
            const auto moves = [](const HeadsUpHand& of) {
                return std::ranges::count_if(of.log, [](const std::string& line) { return line.starts_with("You "); });
            };
            // The log has one line for each move of the founder. If the second click got through,
            // perhaps on a button for the next street, there would be two.
            EXPECT_EQ(moves(*game.heads_up), moves(before) + 1) << move << " on " << before.street;
            frames(60);
        }
        // Clears away a hand that was left in the middle, so the next one can be dealt.
        forfeit_heads_up(game);
    }
    // Shows that none of the moves was merely skipped.
    for (const char* move : {"Call", "Bet", "Check"}) EXPECT_GT(clicked[move], 5) << move;
}

// Between the last call and the last card, a hand that is won reads like one that is lost.
TEST_F(HoldemTest, a_heads_up_showdown_tells_nothing_before_its_last_card) {
    std::set<std::string_view> seen;
    // Plays on until a hand was won and another was lost, as both must read alike while the cards
    // open.
    for (int hand = 0; hand < 60 && seen.size() < 2; ++hand) {
        game.personal_cash = 3e6; // the flop's bet is all in
        game.table_cooldown.clear();
        // Takes back what earlier hands won or cost, so that the rival sits down the same each
        // time.
        game.rivals[2].house_pnl = 0;
        auto* page = show<HeadsUpScreen>(2);
        page->ante = 1e6;
        page->refresh();
        press("Sit down");
        while (game.heads_up->outcome.empty()) ASSERT_TRUE(press_any({"Call", "All in", "Bet", "Check"}));
        if (game.heads_up->revealed && game.heads_up->outcome != "split") {
            // What the purse must read during the wait: the stake is gone and no pay has come.
            // With all 3,000,000 staked it is $0, for a winner too.
            const std::string purse = fmt_money(3e6 - game.heads_up->staked);
            int waited = 0;
            for (; page->revealing(); frames(6), ++waited) {
                ASSERT_LT(waited, 100);
                // The game has paid already, so the page takes the unseen pay off again. Were it
                // left in, the purse in the corner would give the winner away.
                EXPECT_EQ(fmt_money(game.personal_cash - page->unseen_pay().to_founder), purse);
                EXPECT_TRUE(says(purse));
                for (const char* told : {"take it", " beats ", "+$", "-$"}) EXPECT_FALSE(says(told)) << told;
                EXPECT_TRUE(button("Done")->disabled());
            }
            // A hand that was never held back would pass the loop without a single test.
            EXPECT_GT(waited, 0);
            EXPECT_TRUE(says(" beats "));
            seen.insert(game.heads_up->outcome);
        }
        if (page->revealing()) frames(600); // a pot that was split
        press("Done");
    }
    EXPECT_EQ(seen, (std::set<std::string_view>{"won", "lost"}));
}

TEST_F(HoldemTest, a_showdown_is_told_once_though_the_game_saves_or_the_founder_turns_away) {
    const auto told = [this] { return says("take it.") || says("Split pot."); };
    for (const bool turns_away : {false, true}) {
        game.personal_cash = 3e6;
        game.table_cooldown.clear();
        auto* page = show<HeadsUpScreen>(2);
        // The ante takes the whole purse. No move is left to make, so the cards open as soon as he
        // sits down.
        page->ante = 3e6;
        page->refresh();
        press("Sit down");
        ASSERT_TRUE(page->revealing());
        // Settles the tables in the middle of the reveal. The hand is over for the game, but the
        // page still has it to tell.
        leave_all_tables(game);
        page->refresh();
        if (turns_away) {
            shell.pop_screen();
            // A page opened anew does not play the cards again: it tells the result at once.
            show<HeadsUpScreen>(2);
        } else {
            EXPECT_FALSE(told());
            frames(600);
        }
        EXPECT_TRUE(told());
        shell.pop_screen();
        show<HeadsUpScreen>(2);
        // Once told, the result must be gone at the next visit, whichever way it was seen.
        EXPECT_FALSE(told());
    }
}

TEST_F(HoldemTest, an_all_in_at_the_ring_table_opens_the_board_before_it_tells_who_wins) {
    auto* page = show<TableScreen>();
    press("Sit down");
    // Goes all in whenever it can, hand after hand, until a rival pays to see it; if all fold
    // there is no showdown.
    for (int turn = 0; turn < 1'000 && !game.table->result.showdown; ++turn) {
        if (press_any({"Raise", "Bet"})) {
            press("All in");
            ASSERT_TRUE(press_any({"To $"}));
        } else {
            press_any({"Call", "Deal the next hand"}); // until somebody wants to see it
        }
        frames(10);
    }
    ASSERT_TRUE(game.table->result.showdown);
    ASSERT_TRUE(page->revealing());
    std::vector<std::string_view> streets;
    for (; page->revealing(); frames(10))
        for (const char* street : {"Pre-flop", "The flop", "The turn", "The river"})
            if (says(street) && (streets.empty() || streets.back() != street)) {
                streets.push_back(street);
                for (const char* told : {"Wins", "the pot", "Deal", "Cash out", "Stand up"})
                    EXPECT_FALSE(says(told)) << street;
            }
    EXPECT_EQ(streets, (std::vector<std::string_view>{"Pre-flop", "The flop", "The turn", "The river"}));
    EXPECT_TRUE(says("Wins") && says("the pot with "));
}

TEST_F(HoldemTest, the_ring_table_says_who_won_which_pot_and_why) {
    struct Seat {
        int value; // of the hand, below 0 for one that was folded
        std::string_view cards;
    };
    struct Case {
        std::array<Seat, 3> seats;
        std::vector<int> winners; // of the main pot first
        std::string_view told;
    };
    // Seat 0 is the founder's and the two rivals follow in their order, so the expected texts can
    // name them by first name and initial.
    game.player_name = "Ada Lovelace";
    game.rivals[0].ceo = "Bo Berg";
    game.rivals[1].ceo = "Cy Cole";
    // In the last case Bo has the best hand but takes the main pot alone; Cy's 7 beats the 5 of
    // Ada for the side pot. The article goes with a pair or a flush, not with two pair.
    const std::vector<Case> cases = {
        {{{{9, "Pair of Aces"}, {5, "Ace high"}, {-1, ""}}}, {0}, "Ada L. takes the pot with a Pair of Aces"},
        {{{{9, "Flush"}, {9, "Flush"}, {5, "Ace high"}}}, {0, 1}, "Ada L., Bo B. split the pot with a Flush"},
        {{{{5, "Ace high"}, {9, "Two pair"}, {7, "Pair of Aces"}}},
         {1, 2},
         "Bo B. takes the pot with Two pair; Cy C. takes a side pot with a Pair of Aces"},
    };
    for (const Case& played : cases) {
        game.table_cooldown.clear();
        ASSERT_TRUE(table_start(game, 1e6, 1000, 2));
        RingTable& table = *game.table;
        // The result is written by hand over a table that was just opened, since no played hand
        // could be relied on to end this way.
        table.phase = "showdown";
        table.result = {.winners = played.winners, .paid = {1, 1}, .pot = 2, .showdown = true};
        for (size_t at = 0; at < played.seats.size(); ++at) {
            const Seat& seat = played.seats[at];
            // A folded seat is no longer live and gets no hand to show.
            table.seats[at].live = seat.value >= 0;
            if (seat.value >= 0)
                table.seats[at].shown = BestHand{.value = seat.value, .five = {}, .name = std::string(seat.cards)};
        }
        show<TableScreen>();
        EXPECT_TRUE(says(played.told)) << played.told;
        // Drops the table without settling it, so that the next case can start its own.
        game.table.reset();
    }
}

TEST_F(HoldemTest, who_has_lost_every_chip_sees_the_table_close) {
    show<TableScreen>();
    press("Sit down");
    game.table->phase = "showdown";
    // The state is changed behind the page, so it has to be drawn again before its buttons fit.
    game.table->seats[0].stack = 0;
    redraw();
    press("Deal the next hand");
    EXPECT_TRUE(says("The founders have gone back to work"));
    EXPECT_TRUE(button("Stand up"));
    game.table->phase = "showdown";
    // After the last hand of the evening no further one is dealt, and the button to leave takes
    // that place.
    game.table->hand_no = TABLE_HANDS;
    redraw();
    EXPECT_TRUE(button("Cash out"));
}

TEST_F(HoldemTest, the_first_blind_leaves_something_to_play_with) {
    // In all three cases at least five sixths of the purse stay: from 600,000 an ante of 100,000
    // leaves 500,000 for the bets.
    for (const auto& [purse, blind] : {std::pair{600e3, 100e3}, std::pair{3.4e6, 300e3}, std::pair{1e9, 1e6}}) {
        game.personal_cash = purse;
        EXPECT_EQ(show<HeadsUpScreen>(2)->ante, blind);
    }
}

TEST_F(HoldemTest, a_hand_left_open_waits_for_its_own_rival) {
    // A copy, as the rivals change places below and the name is what finds this one again.
    const std::string name = game.rivals[2].name;
    show<HeadsUpScreen>(2);
    press("Sit down");
    shell.pop_screen(); // the device's way back settles nothing
    show<HeadsUpScreen>(3);
    // Leaving the page of another rival must not give up a hand that is not his.
    press("‹ Leave");
    ASSERT_TRUE(game.heads_up);

    show<HeadsUpScreen>(2);
    // The rival moves from position 2 to 1, so a page that kept the number would now show somebody
    // else.
    drop_rival(0); // all later rivals move up
    EXPECT_TRUE(says(name));
    EXPECT_TRUE(says("THE FLOP") || says("BEFORE THE FLOP"));
    press("‹ Leave");
    EXPECT_FALSE(game.heads_up);
    // The hand is given up: the ante of 1,000,000 goes to the rival it was played against, under
    // his new position.
    EXPECT_DOUBLE_EQ(rival_by_name(game, name)->house_pnl, 1e6);
    EXPECT_DOUBLE_EQ(game.personal_cash, 999e6);

    show<HeadsUpScreen>(rival_position(game, name));
    // This time the rival of the open page goes himself, and the page has to say so instead of
    // showing the next one.
    drop_rival(rival_position(game, name));
    EXPECT_TRUE(says("They are no longer trading."));
}

} // namespace
} // namespace quorvane
