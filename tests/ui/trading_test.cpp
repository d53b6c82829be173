// The founder's trading desk by its buttons: a month traded by hand, and a coin from its name to the board.
#include "base/text.h"
#include "business.h"
#include "catalogue/markets.h"
#include "simulation/markets/coins.h"
#include "simulation/run/month.h"
#include "simulation/state/dice.h"
#include "simulation/state/format.h"
#include "ui/founder/coin_launch_screen.h"
#include "ui/founder/trading_screen.h"

namespace quorvane {
namespace {

class TradingTest : public BusinessTest {
  protected:
    void SetUp() override {
        BusinessTest::SetUp();
        // A round sum, so that the share spent by a percent button can be read straight from what
        // is left.
        game.personal_cash = 100e6;
    }
    Coin& solaris() { return *coin_by_id(game, "solaris"); }
    // Reads the coin's own holding and price. A session keeps its holding to itself until it ends,
    // so this gives the true total once the session is closed.
    double worth() { return game.personal_cash + solaris().held * solaris().price; }
};

TEST_F(TradingTest, a_month_is_traded_to_its_close_and_accounted_for) {
    auto* page = show<TradingScreen>("solaris");
    EXPECT_TRUE(says("0% of the month"));
    frames(26 * 60);
    EXPECT_TRUE(says("% of the month"));
    // Sixty frames move the month on by a little over two steps, so 26 times as many pass step 55.
    ASSERT_GT(game.session->step, 55);
    press("50%");
    EXPECT_NEAR(game.personal_cash, 50e6, 1);
    // Redraws in the middle of the month; the count of charts below shows that the old chart does
    // not stay behind beside the new one.
    page->refresh();
    frames(5 * 60);
    ASSERT_EQ(all_of<PriceChart>(*page).size(), 1u);
    // Taken before closing, because the session and its path are gone afterwards. The last point
    // of the path is the price at which the month ends, even when the founder closes out early.
    const double close = game.session->path.back();
    press("Close out");
    EXPECT_FALSE(game.session);
    EXPECT_TRUE(says("MONTH CLOSED"));
    EXPECT_DOUBLE_EQ(solaris().price, close);
    const double gain = worth() - 100e6;
    // The plus sign is added here for a gain; a loss is left to the sign that fmt_money writes.
    EXPECT_TRUE(says((gain > 0 ? "+" : "") + fmt_money(gain))) << gain;
    press("Done");

    show<TradingScreen>("solaris");
    EXPECT_TRUE(says("Not this month"));
}

TEST_F(TradingTest, a_month_runs_out_by_itself_and_a_watched_one_matches) {
    show<TradingScreen>("solaris");
    frames(52 * 60);
    EXPECT_TRUE(says("You matched it"));
    EXPECT_TRUE(says("Paid in spread"));
    EXPECT_FALSE(says("The spread is why")) << "nobody pays one while a month is traded";
    EXPECT_TRUE(can_trade(game, "solaris"));
}

TEST_F(TradingTest, the_report_of_a_token_names_the_tax_that_no_loss_lowers) {
    game._taxable_gains = 7e6; // of other sales
    auto* page = show<TradingScreen>("solaris");
    EXPECT_TRUE(says("40% of each gain is due in April, and no loss lowers that."));
    press_first("100%"); // buys; the second one sells
    page->refresh();
    // Raises the price at the current step, at which the next sale is made, and then sinks the
    // last one. Half of the 100 million stake sells for 75 million, a gain of 25 million, while
    // the other half ends in a loss.
    game.session->path[static_cast<size_t>(game.session->step)] *= 1.5;
    game.session->path.back() *= 0.1;
    press_last("50%");
    const double gain = game._taxable_gains - 7e6;
    EXPECT_NEAR(gain, 25e6, 1);
    press("Close out");
    EXPECT_TRUE(says("The market beat you"));
    EXPECT_TRUE(says("Tax on your gains, due in April"));
    // 40% of 25 million is 10 million. Neither the later loss nor the 7 million of other gains
    // changes the figure in this report.
    EXPECT_TRUE(says(fmt_money(0.4 * gain)));

    show<TradingScreen>(game.rivals[0].name, "stock");
    EXPECT_TRUE(says("Every move is pure profit or loss."));
    press("Close out");
    EXPECT_FALSE(says("Tax on your gains")) << "the company's";
}

TEST_F(TradingTest, leaving_keeps_the_trades) {
    auto* page = show<TradingScreen>("solaris");
    press("25%");
    page->refresh();
    const double bought = game.session->held;
    EXPECT_TRUE(press_last("50%")); // sells; the first one buys
    const double held = game.session->held;
    EXPECT_DOUBLE_EQ(held, bought / 2);
    // Leaving the page ends the session and hands its holding over to the coin.
    shell.pop_screen();
    EXPECT_FALSE(game.session);
    EXPECT_DOUBLE_EQ(solaris().held, held);
}

TEST_F(TradingTest, nobody_is_offered_shares_of_a_firm_that_is_theirs_whole) {
    game.player().cash = 1e12;
    Rival& rival = game.rivals[0];
    // With half the firm held already and far more cash than the rest costs, buying "100%" has to
    // stop at the last share. The session's holding includes the shares owned before, so it ends
    // at exactly rival.shares.
    rival.held = rival.shares / 2;
    auto* page = show<TradingScreen>(rival.name, "stock");
    for (const char* part : {"10%", "100%"}) EXPECT_FALSE(button(part)->disabled());
    press_first("100%"); // buys; the second one sells
    EXPECT_EQ(game.session->held, rival.shares);
    page->refresh();
    for (const char* part : {"10%", "100%"}) EXPECT_TRUE(button(part)->disabled());
}

TEST_F(TradingTest, a_page_touches_no_session_but_its_own) {
    auto* first = show<TradingScreen>("solaris");
    press("25%");
    show<TradingScreen>(game.rivals[0].name, "stock");
    ASSERT_TRUE(game.session);
    EXPECT_EQ(game.session->stock, game.rivals[0].name);
    EXPECT_TRUE(says("one month on the exchange, traded by hand"));
    frames(60);
    // The first page is still on the stack below. If it moved the session as well, 60 frames would
    // give 4 steps.
    EXPECT_EQ(game.session->step, 2) << "only one page moves it";
    advance_month(game);
    shell.stack.back()->refresh();
    EXPECT_TRUE(says("This trade is closed"));
    shell.pop_screen();
    EXPECT_EQ(shell.stack.back(), first);
    EXPECT_TRUE(says("This trade is closed"));
}

TEST_F(TradingTest, a_coin_goes_from_its_name_to_the_board_or_nowhere) {
    for (const bool hit : {false, true}) {
        // Puts the last launch far in the past, so that the launch of the first pass does not
        // stand in the way of the second.
        game.last_launch = -9999;
        game.personal_cash = 1e9;
        const size_t coins = game.coins.size();
        auto* page = show<CoinLaunchScreen>();
        EXPECT_EQ(all_of<TextField>(*page)[0]->max_length(), 18);
        page->coin_name = "Tide";
        press("Next  ·  Pick its mark");
        // The third button on the page is the one for the second mark, COIN_MARKS[1].
        all_of<Button>(*page)[2]->press();
        frames();
        EXPECT_EQ(page->mark, Db::COIN_MARKS[1]);
        press("Next  ·  How hard to push it");
        press("Choose this");
        EXPECT_EQ(page->tier_key, "paid");
        press("Next  ·  Read it back");
        press("‹ Back");
        press("Next  ·  Read it back");
        EXPECT_TRUE(says("STEP 4 OF 4"));
        // The launch is decided by a hash of the month number, so the month is moved on until the
        // roll falls on the wanted side of the chance. This makes both outcomes repeatable without
        // touching the dice.
        while ((_hash01(game, fill("launch:%d", game.months_elapsed)) < launch_chance("paid")) != hit)
            ++game.months_elapsed;
        press("Spend $12,000,000 and list it");
        EXPECT_TRUE(says(hit ? "They came." : "Nobody came."));
        EXPECT_NEAR(game.personal_cash, 1e9 - 12e6 + page->result->raise, 1e-3);
        // A bool adds as 0 or 1: a launch that fails lists no coin.
        EXPECT_EQ(game.coins.size(), coins + hit);
        press("Back to the exchange");
        EXPECT_NE(shell.stack.back(), page);
    }
    EXPECT_EQ(game.coins.back().sym, "TIDE");
    EXPECT_EQ(game.coins.back().art, Db::COIN_MARKS[1]);
}

TEST_F(TradingTest, a_poor_founder_reads_the_tiers_and_goes_no_further) {
    game.personal_cash = 1e6;
    auto* page = show<CoinLaunchScreen>();
    // Goes straight to the tiers, past the name and the mark, which have no part in this test.
    page->step = CoinLaunchScreen::STEP_PUSH;
    page->refresh();
    EXPECT_TRUE(says("You cannot afford this."));
    EXPECT_FALSE(button("Choose this"));
    EXPECT_FALSE(button("Next  ·  Read it back"));
}

} // namespace
} // namespace quorvane
