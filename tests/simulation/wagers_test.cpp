// What the founder stakes on the future: ventures, predictions, the risky investment and the lottery.
#include "catalogue/ventures.h"
#include "scene.h"
#include "simulation/casino/hustle.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/trading.h"
#include "simulation/markets/ventures.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/rich_list.h"

#include <cmath>

namespace quorvane {
namespace {

TEST(Ventures, are_backed_locked_and_paid_out) {
    Game game = founded();
    _tick_vc(game);
    ASSERT_EQ(game.vc_rounds.size(), 4u);
    // A copy, because backing the round removes it from vc_rounds while its ticket and stage are
    // needed to the end.
    const VentureRound round = game.vc_rounds[1];
    // Backing costs the ticket and 2% on top. One dollar less is refused, and the exact sum is
    // enough. The stake is then valued at the ticket alone, without the 2%.
    game.personal_cash = round.ticket * 1.02 - 1;
    EXPECT_FALSE(back_venture(game, round.id));
    EXPECT_FALSE(back_venture(game, 99));
    game.personal_cash = round.ticket * 1.02;
    ASSERT_TRUE(back_venture(game, round.id));
    EXPECT_NEAR(game.personal_cash, 0, 0.01);
    EXPECT_EQ(game.vc_rounds.size(), 3u);
    EXPECT_EQ(venture_at_cost(game), round.ticket);

    VentureStake& stake = game.venture_book[0];
    const auto& years = Db::VENTURE_STAGES[round.stage].years;
    // The game is still in month 0, so the exit month is also the length of the lock: the years of
    // the stage times twelve.
    EXPECT_GE(stake.exits, years[0] * 12);
    EXPECT_LE(stake.exits, years[1] * 12);
    // The multiple is fixed by hand to make the payout certain: three tickets come back, and two
    // of them count as gain.
    stake.multiple = 3;
    game.months_elapsed = stake.exits;
    game.personal_cash = 0;
    _tick_vc(game);
    EXPECT_DOUBLE_EQ(game.personal_cash, round.ticket * 3);
    EXPECT_DOUBLE_EQ(game._taxable_gains, round.ticket * 2);
    EXPECT_TRUE(game.venture_book.empty());
    // No old offer may outlast the jump in time; what is open now was opened this month.
    for (const VentureRound& open : game.vc_rounds) EXPECT_EQ(open.opened, game.months_elapsed);
}

// A question that ends in month 3 and whose stored answer is yes, with 1,000 in the pocket to bet
// on it.
Game with_question(double price) {
    Game game = founded();
    Prediction question;
    question.id = 1;
    question.kind = "world";
    question.question = "Will it rain?";
    question.ends = 3;
    question.price = price;
    question.truth = true;
    game.predictions = {question};
    game.personal_cash = 1'000;
    return game;
}

TEST(Predictions, the_other_side_is_sold_before_any_is_bought) {
    Game game = with_question(0.5);
    // Buying costs 4% on top: 52 is 50 for shares and 2 in fees, and 50 buys 100 shares at 0.5.
    ASSERT_TRUE(bet_prediction(game, 1, 1, 52));
    Prediction& question = game.predictions[0];
    EXPECT_NEAR(question.held, 100, 1e-9);
    EXPECT_NEAR(prediction_value(game), 50, 1e-9);
    // 150 shares of no: 100 close the position, 50 are bought.
    ASSERT_TRUE(bet_prediction(game, 1, -1, 78));
    // A negative holding means shares of no. Selling the 100 yes shares brings 50 less 4%, which
    // is 48, and 50 no shares cost 25 plus 4%, which is 26. Closing them brings 25 less 4%, which
    // is 24.
    EXPECT_NEAR(question.held, -50, 1e-9);
    EXPECT_NEAR(question.cost, 26, 1e-9);
    EXPECT_NEAR(game.personal_cash, 1'000 - 52 + 48 - 26, 1e-9);
    EXPECT_NEAR(close_prediction(game, 1), 24, 1e-9);
    EXPECT_EQ(close_prediction(game, 1), 0);
}

TEST(Predictions, nobody_bets_on_a_price_that_they_have_seen) {
    Game game = with_question(0.5);
    Prediction& question = game.predictions[0];
    question.kind = "coin_up";
    question.subject = game.coins[0].id;
    // The question ends a month after the one that the session shows, so watching the coin does
    // not give the answer away.
    question.ends = game.months_elapsed + 1;
    ASSERT_TRUE(bet_prediction(game, 1, 1, 100));
    begin_session(game, game.coins[1].id);
    begin_session(game, game.coins[0].id);
    EXPECT_TRUE(bet_prediction(game, 1, 1, 100)) << "a month remains that nobody has seen";

    question.ends = game.months_elapsed;
    EXPECT_FALSE(bet_prediction(game, 1, -1, 100)) << "while it is watched";
    session_buy(game, 100);
    end_session(game);
    // The bet must stay refused even without the stored paths, so the game has to remember by
    // other means that this coin was watched.
    game.month_paths.clear();
    const double held = question.held;
    EXPECT_FALSE(bet_prediction(game, 1, 1, 100)) << "once it is settled";
    // Selling is refused as well. Zero is also the answer when nothing is held, so the holding is
    // compared to show that it was left untouched.
    EXPECT_EQ(close_prediction(game, 1), 0);
    EXPECT_EQ(question.held, held);
    question.subject = game.coins[2].id;
    EXPECT_TRUE(bet_prediction(game, 1, 1, 100)) << "nobody has looked at that one";

    // The end is well ahead again, so that only the coin's collapse can be the reason for
    // refusing.
    question.ends += 6;
    game.coins[2].rugged = true;
    EXPECT_FALSE(bet_prediction(game, 1, -1, 100)) << "it never comes back";
    question.kind = "rival_gone";
    question.subject = game.rivals[0].name;
    EXPECT_TRUE(bet_prediction(game, 1, 1, 100));
    game.rivals.erase(game.rivals.begin());
    EXPECT_FALSE(bet_prediction(game, 1, 1, 100)) << "it has collapsed";
}

TEST(Predictions, an_empty_pocket_bets_nothing) {
    Game game = with_question(0.5);
    game.personal_cash = -500;
    // Not-a-number fails every ordered comparison, so a test for spend <= 0 alone would let it
    // through. The negative and zero amounts must leave the pocket's debt as it is.
    for (const double spend : {100.0, -100.0, 0.0, std::nan("")}) EXPECT_FALSE(bet_prediction(game, 1, 1, spend));
    EXPECT_EQ(game.personal_cash, -500);
    EXPECT_EQ(game.predictions[0].held, 0);
}

TEST(Predictions, pay_a_dollar_for_each_share_of_the_right_side) {
    struct Case {
        const char* kind;
        double economy;
        bool yes;
    };
    // The stored answer is yes in all of these, yet boom and slump go by the economy: at 1 both
    // are lost. 1.05 and 0.95 themselves already count as yes.
    for (const Case& c : {Case{"world", 1, true}, Case{"boom", 1.05, true}, Case{"boom", 1, false},
                          Case{"slump", 0.95, true}, Case{"slump", 1, false}})
        for (const int side : {1, -1}) {
            Game game = with_question(0.5);
            game.predictions[0].kind = c.kind;
            bet_prediction(game, 1, side, 52);
            game.economy = c.economy;
            game.months_elapsed = 3;
            _tick_predictions(game);
            // 52 buys 100 shares of either side at 0.5, so the pocket ends at 1,048 when the side
            // was right and at 948 when it was wrong.
            EXPECT_NEAR(game.personal_cash, 1'000 - 52 + (c.yes == (side > 0) ? 100 : 0), 1e-9) << c.kind << c.economy;
        }
}

TEST(Predictions, a_bet_on_the_top_of_the_rich_list_counts_among_the_founders_riches) {
    Game game = with_question(0.5);
    game.predictions[0].kind = "top_list";
    game._magnates = {{"Ida Voss", "Voss Steel", 8e11, 0}};
    // The bet leaves about 5e11 in cash, below the rival's 8e11, and only the value of the shares
    // keeps the founder first. If settling ignored them, the question would be lost by its own
    // stake. Won, it pays about 9.6e11.
    game.personal_cash = 1e12;
    bet_prediction(game, 1, 1, 5e11);
    ASSERT_EQ(rich_rank(game), 1);
    game.months_elapsed = 3;
    _tick_predictions(game);
    EXPECT_GT(game.personal_cash, 1.4e12);
}

TEST(Predictions, the_board_stays_full_and_its_prices_honest) {
    Game game = founded();
    std::set<std::string> kinds;
    size_t asked = 0;
    for (int month = 0; month < 240; ++month) {
        _tick_predictions(game);
        ++game.months_elapsed;
        // An open question is counted again in each month that it stands, so the sum over 240
        // months tells whether the board holds more than four on average.
        asked += game.predictions.size();
        for (const Prediction& question : game.predictions) {
            EXPECT_GE(question.price, 0.06);
            EXPECT_LE(question.price, 0.94);
            // A percent sign left in the text would be a placeholder that was never filled in.
            EXPECT_EQ(question.question.find('%'), std::string::npos) << question.question;
            kinds.insert(question.kind);
        }
    }
    EXPECT_GT(asked, 240 * 4u);
    for (const char* kind : {"boom", "slump", "top_list", "rival_gone", "world"}) EXPECT_TRUE(kinds.contains(kind));
}

TEST(RiskyInvestment, is_fair_but_for_its_edge) {
    Game game = founded();
    int past_two = 0;
    constexpr int ROUNDS = 20'000;
    for (int round = 0; round < ROUNDS; ++round) {
        game.personal_cash = 1'000'000;
        // Puts the last round far in the past, so that the wait of a quarter does not block the
        // next one.
        game.hustle_month = -99;
        ASSERT_TRUE(crash_start(game, 1e12));
        // However much is asked for, a pocket of 1,000,000 stakes no more than 200,000.
        ASSERT_EQ(game.crash_stake, 200'000);
        past_two += game.crash_bust >= 2;
        crash_bust_now(game);
    }
    // A fair game would reach 2 in half of the rounds, and the edge lowers that to 0.485. Over
    // 20,000 rounds the chance error is about 0.0035, so the tolerance is some four times that.
    EXPECT_NEAR(static_cast<double>(past_two) / ROUNDS, 0.97 / 2, 0.015);

    EXPECT_FALSE(crash_start(game, 1'000)) << "once a quarter";
    game.months_elapsed += 3;
    game.personal_cash = -1;
    EXPECT_FALSE(crash_start(game, 1'000));
    game.personal_cash = 1'000;
    ASSERT_TRUE(crash_start(game, 1'000));
    crash_cashout(game, 1.5);
    // The first call ends the round, so the second pays nothing. The whole 1,000 was staked here,
    // and 1.5 times that is the 1,500 in the pocket.
    crash_cashout(game, 1.5);
    EXPECT_EQ(game.personal_cash, 1'500);
}

TEST(Lottery, sells_one_to_twenty_tickets_once_a_month) {
    Game game = founded();
    game.personal_cash = 40'000;
    EXPECT_FALSE(lottery_play(game, 1));
    game.personal_cash = 10'000'000;
    // An order for 25 tickets is cut to 20, and one for none, further down, is raised to 1. At
    // 50,000 each, the 40,000 above could not buy even one.
    const auto draw = lottery_play(game, 25);
    ASSERT_TRUE(draw);
    EXPECT_EQ(draw->tickets, 20);
    EXPECT_EQ(draw->cost, 20 * 50'000);
    EXPECT_EQ(game.personal_cash, 10'000'000 - draw->cost + draw->won);
    EXPECT_EQ(draw->best.empty(), draw->won == 0);
    EXPECT_FALSE(lottery_play(game, 1));
    ++game.months_elapsed;
    EXPECT_EQ(lottery_play(game, 0)->tickets, 1);

    double won = 0;
    for (int draws = 0; draws < 1'000; ++draws) {
        // Exactly the price of 20 tickets, refilled for each draw so that earlier luck cannot
        // change how many are bought.
        game.personal_cash = 1e6;
        ++game.months_elapsed;
        const double prizes = lottery_play(game, 20)->won;
        // A jackpot is left out of the mean, as a single one would outweigh the small prizes. The
        // 1,000 draws hold 20,000 tickets, which is the divisor below.
        if (prizes < LOTTERY_JACKPOT) won += prizes;
    }
    EXPECT_NEAR(won / 20'000, 17'750, 2'000) << "each ticket wins for itself";
}

} // namespace
} // namespace quorvane
