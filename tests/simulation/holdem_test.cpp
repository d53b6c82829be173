// Hold'em against rival founders: every chip is somewhere, every hand ends, and every pot is paid to the cent.
#include "scene.h"
#include "simulation/casino/heads_up.h"
#include "simulation/casino/holdem.h"
#include "simulation/casino/ring_hand.h"
#include "simulation/casino/ring_table.h"
#include "simulation/rivals/rivals.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/saves/save.h"
#include "simulation/state/temper.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <cmath>
#include <set>

namespace quorvane {
namespace {

// ---- Heads-up

TEST(HeadsUp, moves_exactly_what_the_founder_wins_or_loses) {
    Game game = founded();
    std::set<std::string_view> outcomes;
    int folds = 0;
    int hands = 0;
    // The remainders of the hand number mix the cases: by 3 for the size of the pocket, by 2 for
    // betting or checking, by 5 for folding to a bet. Over 4'000 hands each mix meets many deals.
    for (; hands < 4'000; ++hands) {
        // A rival plays one hand a month, so the wait is wiped before each deal.
        game.table_cooldown.clear();
        const int rival = hands % static_cast<int>(game.rivals.size());
        Rival& firm = game.rivals[static_cast<size_t>(rival)];
        // The small pocket is chosen to run dry. After the ante 1'200'000 is left, a first bet of
        // 0.6 of the pot takes 600'000, and a raise or a later bet can empty it.
        const double pocket = game.personal_cash = hands % 3 ? 1e9 : 1'700'000;
        firm.house_pnl = 0;
        const HeadsUpHand* hand = start_holdem(game, rival, 500'000);
        ASSERT_TRUE(hand);
        ASSERT_EQ(hand->pot, 1e6);
        ASSERT_EQ(game.personal_cash, pocket - 5e5);
        ASSERT_FALSE(start_holdem(game, rival, 500'000)) << "one hand a month";
        ASSERT_EQ(table_wait(game, firm.name), 1);
        int moves = 0;
        for (; hand->outcome.empty(); ++moves) {
            // A bound on the loop, so that a hand that never ends fails the test instead of
            // hanging it.
            ASSERT_LT(moves, 8);
            if (hand->to_call > 0)
                holdem_act(game, hands % 5 == 4 ? "fold" : "call");
            else if (hands % 2 && hand->raises == 0)
                holdem_act(game, "bet", hand->pot * 0.6);
            else
                holdem_act(game, "check");
            // A bet with an empty pocket changes nothing.
            if (hand->outcome.empty() && hand->to_call <= 0 && game.personal_cash <= 0) holdem_act(game, "check");
        }
        outcomes.insert(hand->outcome);
        // Counts the rivals' folds in the hands where the founder bets, which are the odd ones.
        // They must fold sometimes, but in fewer than 1'500 of those 2'000 hands, or betting
        // blindly would pay too well.
        folds += hands % 2 && hand->outcome == "won_fold";
        ASSERT_NEAR(game.personal_cash - pocket, hand->won, 0.005) << hand->outcome;
        ASSERT_NEAR(firm.house_pnl, hand->outcome == "split" ? 0 : -hand->won, 0.005) << hand->outcome;
        // A split pot returns each stake less 6 percent. With 500'000 staked, won is -30'000, and
        // the firm's takings stay at 0.
        ASSERT_TRUE(hand->outcome != "split" || std::abs(hand->won + 0.06 * hand->staked) < 0.005);
        ASSERT_TRUE(!hand->revealed || hand->board.size() == 5);
        // Whatever the other side could not match has gone back before the showdown, so the two
        // stakes are equal and the pot is twice the founder's.
        ASSERT_TRUE(!hand->revealed || std::abs(hand->pot - 2 * hand->staked) < 0.005)
            << "nobody wins what they did not match";
        const double before = game.personal_cash;
        holdem_act(game, "bet", 1e6);
        forfeit_heads_up(game);
        ASSERT_EQ(game.personal_cash, before) << "a finished hand moves no more money";
    }
    // All five endings must have come up, otherwise the checks above would have skipped a case
    // without notice.
    EXPECT_EQ(outcomes, (std::set<std::string_view>{"folded", "won_fold", "won", "lost", "split"}));
    EXPECT_GT(folds, 0);
    EXPECT_LT(folds, hands / 2 * 3 / 4);
}

TEST(HeadsUp, nobody_pays_twice) {
    Game game = founded();
    game.personal_cash = 1e9;
    HeadsUpHand* hand = nullptr;
    // Deals until the rival bets into a check, so that the hand is open and something is owed. The
    // pocket is read after the loop, so the hands thrown away on the way do not matter.
    do {
        game.table_cooldown.clear();
        start_holdem(game, 0, 1e6);
        hand = &*game.heads_up;
        holdem_act(game, "check");
    } while (!hand->outcome.empty() || hand->to_call <= 0);
    const double pocket = game.personal_cash;
    const double owed = hand->to_call;
    // None of these is an answer to a bet: the debt and the pocket stay as they were until a fold
    // or a call.
    for (const char* action : {"bet", "check", "dance"}) holdem_act(game, action, 5);
    EXPECT_EQ(hand->to_call, owed);
    EXPECT_EQ(game.personal_cash, pocket);
    holdem_act(game, "fold");
    // The ante and no more, for the bet that was never called is not the founder's loss.
    EXPECT_EQ(hand->won, -1e6);
}

TEST(HeadsUp, refuses_and_forfeits) {
    Game game = founded();
    game.personal_cash = 100;
    for (const int rival : {-1, 99}) EXPECT_FALSE(start_holdem(game, rival, 50));
    for (const double ante : {0.0, -5.0, std::nan(""), HUGE_VAL}) EXPECT_FALSE(start_holdem(game, 0, ante));
    // Both numbers below zero, where a simple comparison of ante and pocket could let the deal
    // through.
    game.personal_cash = -100;
    EXPECT_FALSE(start_holdem(game, 0, -50));
    // A refused deal must not use up the month with that founder.
    EXPECT_TRUE(game.table_cooldown.empty());

    game.personal_cash = 200;
    ASSERT_TRUE(start_holdem(game, 2, 100));
    for (const double bet : {0.0, -5.0, std::nan(""), HUGE_VAL}) holdem_act(game, "bet", bet);
    // The single line is from the deal, so the four refused bets have left no trace.
    EXPECT_EQ(game.heads_up->log.size(), 1u);
    EXPECT_EQ(game.personal_cash, 100);
    game.table_cooldown.clear();
    game.heads_up.reset();
    ASSERT_TRUE(start_holdem(game, 2, 500));
    EXPECT_EQ(game.heads_up->ante, 100) << "as much as there is";
    game.personal_cash = 200;
    game.table_cooldown.clear();
    ASSERT_TRUE(start_holdem(game, 2, 100));
    game.rivals[2].house_pnl = 0;
    // Tells the open hand that firm 0 has left the list, which moves the rival from index 2 to 1.
    // The list itself is unchanged here, so the forfeited ante of 100 turns up at index 1.
    _reindex_rival_refs(game, 0);
    EXPECT_EQ(game.heads_up->rival, 1);
    forfeit_heads_up(game);
    EXPECT_EQ(game.rivals[1].house_pnl, 100);
    EXPECT_FALSE(game.heads_up);
    // With no hand open, a second forfeit pays nothing again.
    forfeit_heads_up(game);
    EXPECT_EQ(game.rivals[1].house_pnl, 100);
}

TEST(HeadsUp, all_in_is_shown_down_and_an_empty_purse_folds) {
    Game game = founded();
    std::set<std::string_view> outcomes;
    int won = 0;
    constexpr int HANDS = 600;
    for (int hands = 0; hands < HANDS; ++hands) {
        game.table_cooldown.clear();
        game.personal_cash = 600'000;
        // In each third hand the ante takes the whole pocket, so the hand has to play itself out
        // without a move. Otherwise half is left for one bet or call.
        const HeadsUpHand* hand = start_holdem(game, 0, hands % 3 ? 300'000 : 600'000);
        while (hand->outcome.empty()) {
            ASSERT_GT(game.personal_cash, 0) << "nobody bets against a purse that is all in";
            // A bet of 1e9 stands for everything in the pocket, since no more than that can be
            // staked.
            holdem_act(game, hand->to_call > 0 ? "call" : "bet", 1e9);
        }
        outcomes.insert(hand->outcome);
        won += hand->won > 0;
        ASSERT_TRUE(hand->revealed || hand->outcome == "won_fold") << hand->outcome;
    }
    EXPECT_FALSE(outcomes.contains("folded"));
    // More than 200 of 600. Being all in must not be treated as a fold, which would bring far
    // fewer wins.
    EXPECT_GT(won, HANDS / 3);

    HeadsUpHand* hand = nullptr;
    do {
        game.table_cooldown.clear();
        game.personal_cash = 1e9;
        start_holdem(game, 0, 1e6);
        hand = &*game.heads_up;
        holdem_act(game, "check");
    } while (!hand->outcome.empty() || hand->to_call <= 0);
    // An empty pocket cannot call. The call leaves the hand open with the debt standing, and
    // folding is the way out.
    game.personal_cash = 0; // spent elsewhere
    holdem_act(game, "call");
    EXPECT_TRUE(hand->outcome.empty() && hand->to_call > 0);
    holdem_act(game, "fold");
    EXPECT_EQ(hand->outcome, "folded");
}

TEST(HeadsUp, a_founder_keeps_one_temper) {
    Game game = founded();
    game.personal_cash = 1e9;
    std::set<std::string_view> tempers;
    for (size_t i = 0; i < game.rivals.size(); ++i) {
        const std::string_view temper = ceo_style(game, game.rivals[i].name).key;
        tempers.insert(temper);
        // The style at the table has to be the one that ceo_style() gives for the firm, not one
        // drawn anew for each hand.
        EXPECT_EQ(start_holdem(game, static_cast<int>(i), 1)->style, temper);
        EXPECT_TRUE(POKER_STYLES.has(temper));
    }
    EXPECT_GT(tempers.size(), 1u);
}

// ---- The ring table

double chips_on(const RingTable& table) {
    // Chips are in a stack, in the seat's bets of this hand, or in the rake gathered so far. Their
    // sum stays the same through a visit.
    double chips = table.rake;
    for (const TableSeat& seat : table.seats) chips += seat.stack + seat.total;
    return chips;
}

// A random move that the founder may make, or one that changes nothing.
void move_at_random(Game& game, Rng& dice) {
    static constexpr std::string_view ACTIONS[] = {"check", "check", "call", "call", "call", "raise", "fold", "allin"};
    const std::string_view action = ACTIONS[static_cast<size_t>(dice.whole(0, 7))];
    const double least = table_min_raise_to(game);
    // From nothing up to three times the least raise, so raises that are too small are tried as
    // well.
    table_act(game, action, dice.uniform(0, 3) * least);
    // A check is refused while something is owed. The call keeps such a hand moving.
    if (table_your_turn(game) && action == "check") table_act(game, "call");
}

TEST(RingTable, loses_and_creates_no_chip) {
    Game game = founded();
    Rng dice(90210);
    int hands = 0;
    int walked_out = 0;
    while (hands < 100'000) {
        game.table_cooldown.clear();
        // The odd cents show up rounding in the buy-in and when the chips are cashed.
        game.personal_cash = 1e9 + 0.37;
        for (Rival& rival : game.rivals) rival.house_pnl = 0;
        const double sb = std::array{5'000.0, 25'000.0, 33.35, 1.0}[static_cast<size_t>(dice.whole(0, 3))];
        const double pocket = game.personal_cash;
        ASSERT_TRUE(table_start(game, sb * dice.uniform(10, 300), sb, dice.whole(1, 5)));
        // Each seat buys in for the same sum, so this is all there is for the whole visit.
        const double chips = game.table->buyin * static_cast<double>(game.table->seats.size());
        ASSERT_NEAR(game.personal_cash, pocket - game.table->buyin, 1e-6);
        // A paced table waits for table_step_rival() before each rival's move; otherwise the
        // rivals play on within the founder's own calls. Both must keep the chips together.
        game.table_paced = dice.uniform() < 0.3;
        table_deal(game);
        // Often fewer moves than a visit needs, so that the founder also leaves in the middle of a
        // hand. walked_out proves that this happened.
        const int leave_after = dice.whole(1, 120); // moves
        for (int moves = 0; moves < leave_after && game.table->phase != "closed"; ++moves) {
            ASSERT_NEAR(chips_on(*game.table), chips, 1e-9 * chips) << game.table->log.back();
            for (const TableSeat& seat : game.table->seats) ASSERT_GE(seat.stack, 0) << seat.name;
            if (game.table->phase == "showdown")
                table_deal(game);
            else if (table_your_turn(game))
                move_at_random(game, dice);
            else
                ASSERT_TRUE(table_step_rival(game)) << "nobody's turn";
        }
        walked_out += game.table->phase == "hand";
        const auto visit = table_leave(game);
        hands += visit->hands;
        // What one wins another loses or the house keeps. If the founder is down 100 and the rake
        // took 10, the rivals' firms must be up 90.
        double sum = visit->net + visit->rake;
        for (const Rival& rival : game.rivals) sum += rival.house_pnl;
        ASSERT_NEAR(sum, 0, 1e-9 * chips);
        ASSERT_NEAR(game.personal_cash, pocket + visit->net, 1e-6);
        ASSERT_EQ(table_wait_months(game), 1);
        ASSERT_FALSE(table_start(game, 1e6, 5'000, 3));
    }
    EXPECT_GT(walked_out, 0);
}

TEST(RingTable, plays_the_same_watched_or_not) {
    std::vector<std::vector<double>> ends;
    for (const bool paced : {false, true}) {
        Game game = founded();
        game.personal_cash = 1e9;
        ASSERT_TRUE(table_start(game, 1e6, 5'000, 5));
        game.table_paced = paced;
        // The same seed for both runs, so the founder chooses alike and a difference can come from
        // the pacing alone. The stacks are compared exactly, as both runs should do the same sums.
        Rng dice(3);
        for (table_deal(game); game.table->phase != "closed";) {
            if (game.table->phase == "showdown")
                table_deal(game);
            else if (table_your_turn(game))
                table_act(game, dice.uniform() < 0.8 ? "call" : "fold");
            else
                table_step_rival(game);
        }
        ends.emplace_back();
        for (const TableSeat& seat : game.table->seats) ends.back().push_back(seat.stack);
    }
    EXPECT_EQ(ends[0], ends[1]);
}

struct SeatCase {
    const char* hole;
    // What the seat has put into the pot. The stacks start empty, so the one below is purely what
    // the showdown pays out.
    double total;
    bool live;
    double stack; // afterwards
};

TEST(RingTable, pays_every_pot_to_the_cent) {
    struct Case {
        const char* what;
        std::vector<SeatCase> seats;
        double rake;
        std::vector<int> winners; // nobody wins their own chips back
    };
    // The rake is 6 percent of each contested layer. With side pots, 100 from three seats makes
    // 300, less 18, so 282 for the aces; the next 200 from two seats makes 400, less 24, so 376
    // for the kings; the queens' last 200 goes back unraked. Where the aces fold after paying 500,
    // 200 goes back, three times 160 less 28.8 gives 451.2, and the 280 above it has one live
    // seat, so it is added without rake: 731.2.
    const Case cases[] = {
        {"one pot", {{"AS AH", 100, true, 188}, {"KS KH", 100, true, 0}}, 12, {0}},
        {"a split pot", {{"AS 3H", 100, true, 141}, {"AD 3C", 100, true, 141}, {"KS KH", 100, false, 0}}, 18, {0, 1}},
        {"side pots, the last of them uncalled",
         {{"AS AH", 100, true, 282}, {"KS KH", 300, true, 376}, {"QS QH", 500, true, 200}},
         18 + 24,
         {0, 1}},
        {"a folded seat's chips are in the pots that they reach",
         {{"AS AH", 100, true, 376}, {"KS KH", 300, true, 470}, {"QS QH", 300, true, 0}, {"2S 3H", 200, false, 0}},
         24 + 30,
         {0, 1}},
        {"what no seat left in the hand has matched goes back",
         {{"AS AH", 500, false, 200}, {"KS KH", 300, true, 731.2}, {"QS QH", 160, true, 0}},
         28.8,
         {1}},
        {"rounding makes no pot of its own", {{"AS AH", 100, true, 188}, {"KS KH", 100.000001, true, 0}}, 12, {0}},
        {"fractions of a cent keep nobody from the pot",
         {{"AS AH", 100, true, 282.01}, {"KS KH", 100.0055, true, 0}, {"QS QH", 100.0105, true, 0}},
         18,
         {0}},
    };
    for (const Case& c : cases) {
        RingTable table;
        table.phase = "hand";
        // A board that gives no straight or flush to these hands, so the pocket pairs decide: aces
        // before kings before queens.
        table.board = to_cards("2D 7C 9S JD 4H");
        for (const SeatCase& s : c.seats) {
            TableSeat& seat = table.seats.emplace_back();
            std::ranges::copy(to_cards(s.hole), seat.hole.begin());
            seat.total = s.total;
            seat.live = s.live;
        }
        // Read before the showdown pays it out. The result has to name the full pot, with the
        // chips that go back.
        const double pot = _table_pot(table);
        _table_showdown(table);
        EXPECT_EQ(table.result.pot, pot) << c.what;
        for (size_t i = 0; i < c.seats.size(); ++i)
            EXPECT_NEAR(table.seats[i].stack, c.seats[i].stack, 0.005) << c.what << ", seat " << i;
        EXPECT_NEAR(table.rake, c.rake, 0.005) << c.what;
        EXPECT_EQ(table.result.winners, c.winners) << c.what;
        EXPECT_EQ(table.phase, "showdown");
    }
}

TEST(RingTable, tells_the_whole_pot_also_when_everyone_else_folds) {
    RingTable table;
    table.phase = "hand";
    table.seats.resize(3);
    table.seats[0] = {.live = true, .total = 1e6};
    table.seats[1].total = 45e3;
    _table_settle_uncontested(table);
    EXPECT_EQ(table.result.pot, 1'045'000);
    // The bet of a million was met by 45'000, so 45'000 from each side was in play. The rake is
    // 5'400, and the winner ends with 1'039'600.
    EXPECT_EQ(table.rake, 0.06 * 90e3) << "nothing of what nobody called";
    EXPECT_EQ(table.seats[0].stack, 1'045'000 - table.rake);
}

TEST(RingTable, sells_whole_dollars_of_chips) {
    struct Case {
        double pocket;
        double asked;
        double sb;
        double buyin; // 0 when refused
    };
    // The least buy-in is 40 small blinds: an asked 1 becomes 200'000 at 5'000, and a pocket of
    // 199'999 is turned away. In the last case 200.7 holds 200 whole dollars, short of 40 times
    // 5.01, which is 200.4.
    for (const Case& c : {Case{1'000'000.7, 1'000'000.7, 5'000, 1'000'000},
                          {1'000'000.4, 5e9, 5'000, 1'000'000},
                          {1e6, 300'000.5, 5'000, 300'001},
                          {1e6, 1, 5'000, 200'000},
                          {199'999, 1e6, 5'000, 0},
                          {-1e6, -5, 5'000, 0},
                          {-1e6, 1e6, -5'000, 0},
                          {1e6, 1e6, 0, 0},
                          {1e6, 1e6, std::nan(""), 0},
                          {1e6, 1e6, HUGE_VAL, 0},
                          {200.7, 500, 5.01, 0}}) {
        Game game = founded();
        game.personal_cash = c.pocket;
        // Asks for far more rivals than fit; the table has six seats with the founder's.
        const RingTable* table = table_start(game, c.asked, c.sb, 99);
        ASSERT_EQ(table != nullptr, c.buyin > 0) << c.asked << " of " << c.pocket;
        EXPECT_EQ(game.personal_cash, c.pocket - c.buyin);
        if (!table) continue;
        EXPECT_EQ(table->buyin, c.buyin);
        EXPECT_EQ(table->seats.size(), 6u);
    }
}

TEST(RingTable, the_button_acts_first_between_two) {
    Game game = founded();
    game.personal_cash = 1e9;
    ASSERT_TRUE(table_start(game, 1e6, 5'000, 1));
    // Set before the deal, so that no rival moves before the test has looked at the table.
    game.table_paced = true;
    table_deal(game);
    const RingTable& table = *game.table;
    // Between two, the button posts the small blind and speaks first before the flop, then last on
    // later streets. That is why seat 1 is to act at the end.
    EXPECT_EQ(table.button, 0);
    EXPECT_EQ(table.seats[0].last, "Small blind");
    EXPECT_TRUE(table_your_turn(game));
    EXPECT_EQ(table_to_call(game), 5'000);
    EXPECT_EQ(table_min_raise_to(game), 20'000);
    table_act(game, "check"); // something is owed
    EXPECT_TRUE(table_your_turn(game));
    // The other may answer with a raise, until the flop.
    while (table.street == "preflop")
        if (!table_step_rival(game)) table_act(game, "call");
    EXPECT_EQ(table.to_act, 1);
}

// Three seats before the flop, each with as much in front of it; the founder is to act.
RingTable three_seats(std::initializer_list<double> stacks) {
    RingTable table;
    table.phase = "hand";
    table.sb = 5;
    table.bb = table.min_raise = 10;
    for (const double stack : stacks) {
        TableSeat& seat = table.seats.emplace_back();
        seat.stack = stack;
        seat.live = true;
    }
    // No blinds are posted here. A test that needs them calls _table_post() itself.
    table.to_act = 0;
    return table;
}

TEST(RingTable, a_short_all_in_opens_no_new_round) {
    RingTable table = three_seats({1'000, 1'000, 130});
    // Seat 0 raises by 100. Seat 1 goes to the same 100, which is a call. Seat 2 wants 500 but has
    // 130, and 30 more is less than a full raise, so min_raise and raises stay while cur_bet
    // becomes 130.
    for (const auto& [seat, total] : {std::pair{0, 100.0}, {1, 100.0}, {2, 500.0}}) {
        _table_raise_to(table, seat, total);
        _table_after_action(table);
    }
    EXPECT_EQ(table.cur_bet, 130);
    EXPECT_EQ(table.min_raise, 100);
    EXPECT_EQ(table.raises, 1);
    EXPECT_EQ(table.seats[2].last, "All in");
    EXPECT_EQ(table.to_act, 0) << "30 are still owed";
    _table_call(table, 0);
    _table_after_action(table);
    EXPECT_EQ(table.to_act, 1);
    _table_call(table, 1);
    _table_after_action(table);
    // Once both have paid their 30 the street ends; the short all-in gave nobody another turn
    // beyond that.
    EXPECT_EQ(table.street, "flop");
}

TEST(RingTable, a_walk_rakes_only_what_was_called) {
    RingTable table = three_seats({1'000, 1'000, 1'000});
    _table_post(table, 1, 5, "Small blind");
    _table_post(table, 2, 10, "Big blind");
    for (const int seat : {0, 1}) {
        _table_fold(table, seat);
        _table_after_action(table);
    }
    EXPECT_EQ(table.phase, "showdown");
    // The big blind's upper 5 was never called, so 6 percent is taken of 10. The stack is 1'000
    // less 10, plus 15, less 0.6.
    EXPECT_DOUBLE_EQ(table.rake, 0.6);
    EXPECT_DOUBLE_EQ(table.seats[2].stack, 1'004.4);
}

TEST(RingTable, closes_after_twelve_hands_and_when_the_founder_is_broke) {
    for (const bool broke : {false, true}) {
        Game game = founded();
        game.personal_cash = 1e9;
        ASSERT_TRUE(table_start(game, 1e8, 5'000, 5));
        for (table_deal(game); game.table->phase != "closed"; table_deal(game)) {
            while (table_your_turn(game)) table_act(game, "fold");
            // Emptied during the third hand, after the founder has folded. The next table_deal()
            // then closes the table without counting a fourth.
            if (broke && game.table->hand_no == 3) game.table->seats[0].stack = 0;
        }
        EXPECT_EQ(game.table->hand_no, broke ? 3 : TABLE_HANDS);
    }
}

TEST(RingTable, chips_are_worth_what_standing_up_brings) {
    Game game = founded();
    game.personal_cash = 1e12;
    const double worth = personal_worth(game);
    ASSERT_TRUE(table_start(game, 5e11, 1e6, 5));
    EXPECT_NEAR(personal_worth(game), worth, 1);
    // Their firms cannot pay all that their founders play with.
    RingTable& table = *game.table;
    // All six buy-ins, 3e12 together, are put in front of the founder. The rivals owe more than
    // their firms are worth, so the gain shown has to stay far below the 2.5e12 won.
    for (TableSeat& seat : table.seats) seat.stack = &seat == &table.seats[0] ? 3e12 : 0;
    const double shown = personal_worth(game);
    EXPECT_GT(shown, worth);
    EXPECT_LT(shown, worth + 1e11);
    table_leave(game);
    // Standing up pays just what the worth had shown, so leaving the table is no gain by itself.
    EXPECT_NEAR(game.personal_cash, 1e12 + shown - worth, 1);
}

TEST(RingTable, seats_nobody_who_has_nothing_to_lose) {
    Game game = founded();
    game.personal_cash = 1e9;
    // The company holds all of this firm's shares, so winning from it would be taking one's own
    // money.
    game.rivals[0].held = game.rivals[0].shares;
    ASSERT_TRUE(table_start(game, 1e8, 1e4, 5));
    for (const TableSeat& seat : game.table->seats) EXPECT_NE(seat.rival, 0);
    // Drops the table without cashing the chips, which is why the 1e8 is still missing at the end.
    game.table.reset();
    for (Rival& rival : game.rivals) rival.held = rival.shares;
    EXPECT_FALSE(table_start(game, 1e8, 1e4, 5));
    EXPECT_EQ(game.personal_cash, 9e8) << "of the first table";
}

TEST(RingTable, a_save_stands_the_founder_up) {
    Game game = founded();
    game.personal_cash = 1e7;
    game.table_cooldown.clear();
    ASSERT_TRUE(start_holdem(game, 3, 1e6));
    ASSERT_TRUE(table_start(game, 1e6, 5'000, 2));
    table_deal(game);
    game.active_slot = -1;
    // The tables are settled before the slot is looked at, so even a failed save ends both games.
    EXPECT_FALSE(save_game(game)); // there is no slot, but the tables are settled
    EXPECT_FALSE(game.heads_up || game.table);
    // The heads-up ante is forfeited whole, while the ring table's chips come back less at most
    // one big blind of 10'000.
    EXPECT_GE(game.personal_cash, 1e7 - 1e6 - 10'000) << "a fold costs the blinds at most";
    EXPECT_EQ(game.rivals[3].house_pnl, 1e6);
    EXPECT_EQ(table_wait_months(game), 1);
}

} // namespace
} // namespace quorvane
