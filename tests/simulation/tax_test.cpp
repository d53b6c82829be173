/*
 * Follows the founder's tax from the yearly assessment to a possible audit. _tick_tax turns the
 * company's booked profits, the personal income and the gains into tax_due; settle_tax then pays a
 * part of it and moves the rest to _tax_open, which raises tax_heat; _audit_check collects from
 * there. The helpers enter this path at two points: assessed runs the assessment, and with_bill
 * starts with a bill at hand. Since the assessment depends on the date, tests that call it
 * directly set month and months_elapsed first.
 */
#include "simulation/founder/tax.h"

#include "scene.h"
#include "simulation/company/shares.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/pennies.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/trading.h"
#include "simulation/run/month.h"

namespace quorvane {
namespace {

// Both purses hold 1e9, far more than the bills used here, so a test that wants a short purse has
// to lower it afterwards. What was paid can be read as 2e9 less what both still hold.
Game with_bill(double corp, double personal) {
    Game game = founded();
    game.player().cash = 1e9;
    game.personal_cash = 1e9;
    game.tax_due = TaxBill{.corp = corp, .personal = personal, .year = 2026, .month = 4};
    return game;
}

// Runs a company whose books show this net each month up to the first assessment.
Game assessed(double net) {
    // The three booked months match months_elapsed, and month 4 is when the assessment falls due.
    // The clock is set running so that a test can see it stopped.
    Game game = founded();
    for (int month = 0; month < 3; ++month) game.player().history.emplace_back().net = net;
    game.month = 4;
    game.months_elapsed = 3;
    game.speed = 1;
    game._taxable_personal = 1'000'000;
    _book_gain(game, 500'000, 100'000, "a coin");
    // One of these two sales gains 400,000 and the other loses as much. If losses were set against
    // gains, nothing would be left to tax.
    _book_gain(game, 100'000, 500'000, "a coin");
    _tick_tax(game);
    return game;
}

TEST(Tax, april_brings_the_bill_and_stops_the_clock) {
    const Game game = assessed(1'000'000);
    ASSERT_TRUE(game.tax_due);
    // Three months of 1,000,000 at 21% make 630,000. The personal part is 320,000 on income and
    // 160,000 on gains, together 480,000. A company with losses owes nothing rather than a
    // negative sum.
    EXPECT_DOUBLE_EQ(game.tax_due->corp, 3'000'000 * 0.21);
    EXPECT_DOUBLE_EQ(game.tax_due->personal, 1'000'000 * 0.32 + 400'000 * 0.4) << "losses offset no gains";
    EXPECT_EQ(game.speed, 0);
    EXPECT_EQ(game._taxable_personal, 0);
    EXPECT_EQ(game._taxable_gains, 0);
    EXPECT_DOUBLE_EQ(assessed(-1'000'000).tax_due->corp, 0);
}

// Whatever the market charges, the taxable gain must equal the change in personal cash from just
// before the purchase to just after the sale. Each row therefore sells its whole holding, or the
// cost of what is kept would upset the comparison.
TEST(Tax, a_gain_is_what_the_pocket_gained) {
    constexpr double SPENT = 1e6;
    // Lambdas without captures turn into plain function pointers, and SPENT can be used in them
    // because it is a compile-time constant.
    const struct {
        const char* what;
        void (*buy)(Game&, size_t which);
        void (*sell)(Game&, size_t which);
    } markets[] = {
        {"coins", [](Game& g, size_t i) { buy_coin(g, g.coins[i].id, SPENT); },
         [](Game& g, size_t i) { sell_coin(g, g.coins[i].id, 1); }},
        {"a coin bought while its month was watched",
         [](Game& g, size_t i) {
             // One half is bought before the session and one half within it, so the cost of the
             // sale has to include both.
             buy_coin(g, g.coins[i].id, SPENT);
             begin_session(g, g.coins[i].id);
             session_buy(g, SPENT);
             end_session(g);
         },
         [](Game& g, size_t i) { sell_coin(g, g.coins[i].id, 1); }},
        {"a coin sold while its month was watched", [](Game& g, size_t i) { buy_coin(g, g.coins[i].id, SPENT); },
         [](Game& g, size_t i) {
             begin_session(g, g.coins[i].id);
             session_sell(g, 1);
             end_session(g);
         }},
        {"penny stocks", [](Game& g, size_t i) { buy_penny(g, g.pennies[i].id, SPENT); },
         [](Game& g, size_t i) { sell_penny(g, g.pennies[i].id, 1); }},
        {"currencies", [](Game& g, size_t i) { open_forex(g, g.forex[i].id, 1, SPENT, 5); },
         [](Game& g, size_t i) { close_forex(g, g.fx_book[i].id); }},
        {"bets that are sold", [](Game& g, size_t i) { bet_prediction(g, g.predictions[i].id, 1, SPENT); },
         [](Game& g, size_t i) { close_prediction(g, g.predictions[i].id); }},
        {"bets that are won", [](Game& g, size_t i) { bet_prediction(g, g.predictions[i].id, 1, SPENT); },
         [](Game& g, size_t i) {
             g.months_elapsed = g.predictions[i].ends;
             _tick_predictions(g);
         }},
    };
    for (const auto& market : markets) {
        Game game = founded();
        game.personal_cash = 1e9;
        // The first question ends in month 12 and the second in month 3. Moving the clock to the
        // end of the second settles that bet and leaves the first one open.
        for (const int months : {12, 3}) {
            Prediction& question = game.predictions.emplace_back();
            question.id = question.ends = months;
            question.kind = "world";
            question.price = 0.4;
            question.truth = true;
        }
        // This holding gains value like the other but is never sold, so neither its cost nor its
        // rise may enter the taxable gain.
        market.buy(game, 0); // and keep it
        const double pocket = game.personal_cash;
        market.buy(game, 1);
        for (Coin& coin : game.coins) coin.price *= 9;
        for (PennyStock& stock : game.pennies) stock.price *= 9;
        for (ForexPair& pair : game.forex) pair.rate *= 2;
        for (Prediction& question : game.predictions) question.price = 0.9;
        market.sell(game, 1);
        // The sale has to make a profit for the next check to mean anything, as a loss would not
        // be booked as a negative gain.
        EXPECT_GT(game.personal_cash, pocket) << market.what;
        EXPECT_NEAR(game._taxable_gains, game.personal_cash - pocket, 0.01) << market.what;
    }
}

TEST(Tax, a_year_has_twelve_months) {
    Game game = founded();
    // With thirteen months on the books, index 0 lies just outside the last twelve and index 1 is
    // the oldest that counts. The other months are zero, so the profit is 1,000,000 and not
    // 51,000,000.
    game.player().history.resize(13);
    game.player().history[0].net = 50'000'000; // taxed a year ago
    game.player().history[1].net = 1'000'000;
    game.month = 4;
    game.months_elapsed = 15;
    _tick_tax(game);
    ASSERT_TRUE(game.tax_due);
    EXPECT_EQ(game.tax_due->profit, 1'000'000);
}

// The quote for 80,000 is 32% of it, 25,600. The bill must be the sum of the two quotes, though
// both dividends fall into one assessment.
TEST(Tax, april_asks_for_what_a_dividend_was_said_to_cost) {
    EXPECT_DOUBLE_EQ(tax_on_dividend(80'000).due, 25'600);
    Game game = founded();
    pay_dividend(game, 80'000);
    pay_dividend(game, 300'000);
    game.month = 4;
    game.months_elapsed = 3;
    _tick_tax(game);
    ASSERT_TRUE(game.tax_due);
    EXPECT_DOUBLE_EQ(game.tax_due->personal, tax_on_dividend(80'000).due + tax_on_dividend(300'000).due);
}

TEST(Tax, each_answer_pays_its_share_and_keeps_the_rest) {
    struct {
        // A choice outside the range, such as 99, is accepted and keeps back the most. In each row
        // the paid and the kept parts add up to the whole bill of 10,000,000.
        int choice;
        double paid, kept, heat;
    } const answers[] = {{0, 10'000'000, 0, 0}, {1, 7'200'000, 2'800'000, 0.18}, {99, 4'200'000, 5'800'000, 0.46}};
    for (const auto& answer : answers) {
        Game game = with_bill(6'000'000, 4'000'000);
        settle_tax(game, answer.choice);
        EXPECT_NEAR(2e9 - game.cash() - game.personal_cash, answer.paid, 0.01);
        EXPECT_NEAR(tax_exposure(game).owed, answer.kept, 0.01);
        EXPECT_EQ(game._tax_open.size(), answer.kept > 0 ? 1u : 0u);
        EXPECT_DOUBLE_EQ(game.tax_heat, answer.heat);
        EXPECT_FALSE(game.tax_due);
        EXPECT_NEAR(game._last_tax->carried, answer.kept, 0.01);
    }
}

// Choosing to pay in full is not enough: of 4,000,000 only the 1,000,000 at hand is taken, and the
// company's cash is left alone. The missing 3,000,000 stays owed and raises the heat by 0.1, where
// a full payment raises none.
TEST(Tax, an_empty_pocket_is_noticed) {
    Game game = with_bill(0, 4'000'000);
    game.personal_cash = 1'000'000;
    settle_tax(game, 0);
    EXPECT_EQ(game.personal_cash, 0);
    EXPECT_DOUBLE_EQ(tax_exposure(game).owed, 3'000'000);
    EXPECT_DOUBLE_EQ(game.tax_heat, 0.1);

    game = with_bill(0, 4'000'000);
    game.personal_cash = -500;
    settle_tax(game, 0);
    EXPECT_EQ(game.personal_cash, -500) << "a debt is not collected, nor paid out";
}

// The 3,000,000 kept back becomes a bill of 4,800,000, or 1.6 times as much. The purses hold
// 4,000,000 between them, so both are emptied, and the last 800,000 is dropped instead of becoming
// a debt.
TEST(Tax, an_audit_takes_what_both_purses_have_and_forgets_the_rest) {
    Game game = founded();
    game.tax_heat = 1;
    game._tax_open = {{2'800'000, 2026}, {200'000, 2027}};
    game.player().cash = 3'000'000;
    game.personal_cash = 1'000'000;
    _audit_check(game);
    ASSERT_TRUE(game.pending_audit);
    EXPECT_DOUBLE_EQ(game.pending_audit->bill, 4'800'000);
    EXPECT_EQ(game.pending_audit->years, 2);
    EXPECT_EQ(game.cash(), 0);
    EXPECT_EQ(game.player().rec.tax, 3'000'000) << "the company's books tell where its money went";
    EXPECT_EQ(game.personal_cash, 0);
    EXPECT_EQ(game.tax_heat, 0);
    EXPECT_TRUE(game._tax_open.empty());

    game.tax_heat = 0;
    game._tax_open = {{1, 2028}};
    // The first audit has to be cleared away, or its result would still be there to be mistaken
    // for a new one.
    game.pending_audit.reset();
    _audit_check(game);
    EXPECT_FALSE(game.pending_audit) << "nobody looks where there is no suspicion";
}

TEST(Tax, silence_means_paying_in_full_a_month_later) {
    Game game = founded();
    game.rules.fields.event_mult = 0;
    for (int month = 0; month < 3; ++month) {
        // Set anew before each month, so that there is income to assess when the third one ends.
        // The fourth advance finds the bill unanswered and settles it.
        game._taxable_personal = 1'000'000;
        advance_month(game);
    }
    ASSERT_TRUE(game.tax_due);
    advance_month(game);
    EXPECT_FALSE(game.tax_due);
    EXPECT_NE(game.headlines.front().find("Nobody answered the letter."), std::string::npos);
}

} // namespace
} // namespace quorvane
