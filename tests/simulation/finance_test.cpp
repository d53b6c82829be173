// Credit, interest, the monthly close, shares and bonds, to the dollar.
#include "scene.h"
#include "simulation/business/goods.h"
#include "simulation/company/credit.h"
#include "simulation/company/executives.h"
#include "simulation/company/month_end.h"
#include "simulation/company/shares.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/run/month.h"
#include "simulation/state/founding.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"

#include <cmath>

namespace quorvane {
namespace {

TEST(Credit, borrows_and_repays_within_the_limits) {
    Game game = founded();
    Company& co = game.player();
    co.cash = 10'000'000;
    const double limit = credit_limit(game);
    // Without debt the limit is 0.6 of the cash, here 6 million. The request for 1e12 below is cut
    // to that and not refused.
    EXPECT_DOUBLE_EQ(limit, 0.6 * 10'000'000);

    take_loan(game, 1e12);
    EXPECT_DOUBLE_EQ(co.debt, limit);
    EXPECT_DOUBLE_EQ(co.cash, 10'000'000 + limit);
    EXPECT_EQ(co.borrowed_month, 0);

    // An overdrawn company has nothing to repay with, so the debt must stay as it is.
    co.cash = -5;
    repay_loan(game, 1'000);
    EXPECT_DOUBLE_EQ(co.debt, limit);
    co.cash = 20'000'000;
    // The repayment stops at the debt of 6 million, which leaves 14 million of the 20.
    repay_loan(game, 1e12);
    EXPECT_DOUBLE_EQ(co.debt, 0);
    EXPECT_DOUBLE_EQ(co.cash, 20'000'000 - limit);
}

TEST(Credit, interest_never_falls_below_the_floor) {
    Game game = founded();
    game.rules.fields.interest = 0.085;
    EXPECT_DOUBLE_EQ(effective_interest_rate(game), 0.085);
    built(game, "natbank");
    EXPECT_DOUBLE_EQ(effective_interest_rate(game), 0.085 * 0.6);
    appoint(game, built(game, "hq").id, 0, {.role = "cfo", .skill = 1.26});
    // The bank alone brings the rate to 0.051. The finance chief lowers it only to 0.0490875,
    // which works out at 1.05 times a year of the Treasury coupon in the bond test below (12 x
    // 0.00389583 = 0.04675).
    EXPECT_NEAR(effective_interest_rate(game), 0.0490875, 1e-12);
}

// A company with nothing but cash, debt and an overdraft, at an interest of 12 per cent a year.
Game indebted(double cash, double debt, double overdraft) {
    Game game = founded();
    game.rules.fields.interest = 0.12;
    Company& co = game.player();
    co.cash = cash;
    co.debt = debt;
    co.overdraft = overdraft;
    return game;
}

TEST(FinanceClose, charges_interest_and_repays_on_schedule) {
    Game game = indebted(1'000'000, 600'000, 0);
    Company& co = game.player();
    _tick_finance(game, co);
    // A month is 1 per cent of 600,000. The principal is a sixtieth of the debt; it leaves the
    // till but is no expense, so net shows the interest alone.
    EXPECT_DOUBLE_EQ(co.rec.interest, 6'000);
    EXPECT_DOUBLE_EQ(co.rec.principal, 10'000);
    EXPECT_DOUBLE_EQ(co.cash, 1'000'000 - 16'000);
    EXPECT_DOUBLE_EQ(co.debt, 590'000);
    EXPECT_DOUBLE_EQ(co.rec.net, -6'000);
    EXPECT_FALSE(co.rec.missed_payment.has_value());
    // Net worth 394,000, and eight times what the year has earned so far.
    EXPECT_DOUBLE_EQ(co.share_price, std::max(0.05, (394'000 - 8 * 6'000) / 10'000'000.0));
}

TEST(FinanceClose, repays_what_the_pages_foretold) {
    Game game = indebted(0, 600'000, 0);
    built(game, "hq", "coo");
    for (const char* studied : {"corn", "wheat"}) built(game, "lab", studied);
    set_ad_budget(game, "corn", 50'000);
    game.salary = 40'000;
    game.rules.fields.event_mult = 0; // no page foretells what a card costs
    // Set after the building, so that what the buildings cost is not mixed into the month's
    // spending.
    game.player().cash = 10'000'000;
    // The forecast must be taken before the month runs, from the same state that the month starts
    // with.
    const MonthlyOut out = monthly_out(game);
    advance_month(game);
    const MonthBook& book = last_month(game);
    EXPECT_DOUBLE_EQ(out.repayment, book.principal);
    EXPECT_NEAR(10'000'000 - game.cash(), out.total(), 0.01);
    // Turns the booked result back into cash. Repaid principal leaves the till without touching
    // net, and depreciation lowers net without leaving the till.
    EXPECT_NEAR(10'000'000 - game.cash(), book.principal - book.depreciation - book.net, 0.01);
}

TEST(FinanceClose, borrows_for_a_shortfall_that_the_assets_cover) {
    Game game = indebted(-1'000'000, 0, 0);
    Company& co = game.player();
    const int product = game.products.find("bread");
    // The quantity is chosen so that the bread is worth 10 million at the market price, ample
    // cover for the missing million.
    _deposit(co, product, 10'000'000 / game.market_price[static_cast<size_t>(product)], 1, 45);
    _tick_finance(game, co);
    EXPECT_EQ(co.cash, 0);
    EXPECT_EQ(co.overdraft, 0);
    // The loan costs 2 per cent on top: 1,000,000 x 1.02.
    EXPECT_DOUBLE_EQ(co.debt, 1'020'000);
}

TEST(FinanceClose, a_subsidiary_carries_what_nobody_lends) {
    Game game = indebted(5'000'000, 0, 0);
    Company sub = _make_company(game, "Sub", -1'000, false);
    sub.overdraft = 2'000;
    game.companies.push_back(sub);
    // Bound only after the push_back, which may move the companies in memory.
    Company& co = game.companies[1];
    _tick_finance(game, co);
    // Interest runs on the overdraft of 2,000 and not on the missing 1,000, with the same 2 per
    // cent on top: 20.40 for the month. It goes unpaid, so the new overdraft is 1,020.40.
    const double interest = 2'000 * 1.02 * 0.01;
    EXPECT_DOUBLE_EQ(co.rec.interest, interest);
    EXPECT_DOUBLE_EQ(co.cash, -1'000 - interest);
    EXPECT_DOUBLE_EQ(co.overdraft, 1'000 + interest);
    EXPECT_FALSE(game.finished);
}

TEST(Shares, money_moves_between_pocket_and_company) {
    Game game = founded();
    Company& co = game.player();
    game.personal_cash = 1'000'000;
    co.cash = 4'000'000;
    co.share_price = 0.5;
    // Only the million in the pocket can go in. At 0.50 a share it buys 2 million new ones, on top
    // of the founder's 10 million.
    invest_personal(game, 5'000'000);
    EXPECT_EQ(game.personal_cash, 0);
    EXPECT_DOUBLE_EQ(co.cash, 5'000'000);
    EXPECT_DOUBLE_EQ(co.owner_shares, 12'000'000);

    // With 20 million shares out, the founder's 12 million are 60 per cent, and so is the part of
    // the dividend that arrives and is taxable.
    co.shares_out = 20'000'000;
    pay_dividend(game, 1'000'000);
    EXPECT_DOUBLE_EQ(game.personal_cash, 600'000);
    EXPECT_DOUBLE_EQ(game._taxable_personal, 600'000);
    EXPECT_DOUBLE_EQ(co.cash, 4'000'000);

    // Read before the issue, which changes it. The 5 million new shares are a fifth of the 25
    // million then out, and 3 per cent goes in fees; the fraction of a share is dropped.
    const double value = company_valuation(game);
    issue_shares(game, 5'000'000.9);
    EXPECT_DOUBLE_EQ(co.shares_out, 25'000'000);
    EXPECT_DOUBLE_EQ(co.cash, 4'000'000 + value * 0.2 * 0.97);

    co.cash = 1'030'000;
    co.share_price = 1;
    // Buying costs 3 per cent extra, so 1,030,000 pays for just 1 million shares at a price of 1.
    buy_back_shares(game, 1e9);
    EXPECT_DOUBLE_EQ(co.shares_out, 24'000'000);
    EXPECT_NEAR(co.cash, 0, 1e-6);
}

TEST(Shares, an_investment_is_worth_to_the_founder_what_was_said) {
    for (const double cash : {-9e6, -1e6, 4e6, 400e6})
        for (const double sold : {0.0, 3e6, 12e6}) {
            Game game = founded();
            game.player().cash = cash;
            game.player().history = {MonthBook{.net = 2e6, .share = 7}};
            game.player().shares_out += sold;
            game.personal_cash = 10e6;
            // Asked before the money moves. The cases run from an overdrawn company to a rich one,
            // with and without shares in other hands.
            const double worth = worth_of_investing(game, 5e6);
            const double before = founder_equity(game);
            invest_personal(game, 5e6);
            EXPECT_NEAR(founder_equity(game) - before, worth, 0.01) << cash << " " << sold;
            if (cash > 0 && sold > 0) {
                EXPECT_LT(worth, 5e6) << "the others gain by it";
            }
        }
}

TEST(Shares, a_stake_in_a_rival_books_its_gain) {
    Game game = founded();
    Company& co = game.player();
    co.cash = 1e9;
    Rival& rival = game.rivals[0];
    rival.price = 10;
    buy_rival_shares(game, rival.name, 1e12);
    EXPECT_DOUBLE_EQ(rival.held, rival.shares);
    // Buying adds 3 per cent to the price of 10, and selling at 20 takes 3 per cent off. Each
    // share sold thus gains 19.4 - 10.3 = 9.1, and half of the cost stays on the books for the
    // half still held.
    EXPECT_DOUBLE_EQ(rival.cost, rival.shares * 10.3);
    EXPECT_DOUBLE_EQ(co.cash, 1e9 - rival.cost);

    rival.price = 20;
    const double half = rival.shares / 2;
    sell_rival_shares(game, rival.name, half);
    EXPECT_DOUBLE_EQ(co.rec.trading, half * (19.4 - 10.3));
    EXPECT_DOUBLE_EQ(co.rec.share_sales, co.rec.trading);
    EXPECT_DOUBLE_EQ(co.rec.net, co.rec.trading);
    EXPECT_DOUBLE_EQ(rival.cost, half * 10.3);
    sell_rival_shares(game, rival.name, half);
    EXPECT_EQ(rival.cost, 0);
}

TEST(Bonds, pay_coupons_and_sell_below_face) {
    Game game = founded();
    Company& co = game.player();
    co.cash = 20'000'000;
    game.rules.fields.interest = 0.085;
    Rival& rival = game.rivals[0];
    rival.size = 1.2;
    rival.earnings = 1'000'000;
    buy_bond(game, "Treasury", 5'000'000);
    buy_bond(game, rival.name, 5'000'000);
    // An unknown issuer sells nothing, so two bonds are held.
    buy_bond(game, "Nobody", 5'000'000);
    ASSERT_EQ(game.bonds.size(), 2u);
    EXPECT_NEAR(game.bonds[0].rate, 0.00389583, 1e-8);
    EXPECT_NEAR(game.bonds[1].rate, 0.00389583 + 0.002, 1e-8);

    rival.held = rival.shares * 0.3;
    _tick_investments(game);
    // Two coupons on 5 million each, and 120,000 from the stake: 30 per cent of the earnings is
    // 300,000, of which 40 per cent is paid out.
    EXPECT_NEAR(co.rec.investments, 5'000'000 * (2 * 0.0038958333 + 0.002) + 120'000, 0.01);

    rival.size = 0.18;
    // A rival shrunk this far finds buyers at 0.4 of face, less 3 per cent. The Treasury bond
    // below loses only the 3 per cent.
    EXPECT_DOUBLE_EQ(bond_bid(game, 1), 5'000'000 * 0.4 * 0.97);
    co.cash = 0;
    sell_bond(game, 0);
    EXPECT_DOUBLE_EQ(co.cash, 4'850'000);
    EXPECT_DOUBLE_EQ(co.rec.bond_loss, 150'000);
    // Settling pays 0.4 of face without the 3 per cent: 2 million comes in and 3 million is added
    // to the loss.
    _settle_issuer_bonds(game, rival.name, true);
    EXPECT_DOUBLE_EQ(co.cash, 6'850'000);
    EXPECT_DOUBLE_EQ(co.rec.bond_loss, 3'150'000);
    EXPECT_TRUE(game.bonds.empty());
}

TEST(Bonds, come_in_lots_that_a_fortune_needs_few_of) {
    Game game = founded();
    for (const auto& [cash, large] :
         {std::pair{-1e9, 25e6}, {1.99e9, 25e6}, {2e9, 100e6}, {3.9e9, 100e6}, {4e9, 200e6}, {50e9, 2.5e9}}) {
        game.player().cash = cash;
        EXPECT_EQ(bond_lots(game)[0], 5e6);
        EXPECT_DOUBLE_EQ(bond_lots(game)[1], large) << cash;
        if (cash > 0) buy_bond(game, "Treasury", large);
        // The purchase must not shrink the lot. After buying 100 million out of 2 billion, cash
        // alone would fall below the step and give 25 million again, so bonds held have to count
        // as well.
        EXPECT_DOUBLE_EQ(bond_lots(game)[1], large) << "the next tap buys as much";
        game.bonds.clear();
    }
    game.player().cash = 160e6;
    game.player().stock[0] = {.qty = 1e9, .cost = 50};
    EXPECT_EQ(bond_lots(game)[1], 25e6) << "goods buy no bonds";
}

} // namespace
} // namespace quorvane
