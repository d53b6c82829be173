/*
 * Drives a company into trouble and checks the sums that follow: when a cash crisis starts, what
 * stock, possessions and sites bring in a hurry, what random setbacks cost, and how month books
 * add up. Each test founds a game, writes cash, stock or history straight into the player's
 * company, then calls one rule of the simulation. The calls change the game in place, so figures
 * are noted before a call and compared afterwards.
 */
#include "catalogue/economy.h"
#include "catalogue/luxuries.h"
#include "catalogue/setbacks.h"
#include "scene.h"
#include "simulation/business/setbacks.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rescue.h"
#include "simulation/company/ruin.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"

namespace quorvane {
namespace {

TEST(Crisis, begins_below_minus_one_dollar) {
    Game game = founded();
    // The bound itself is still no crisis: -1.0 passes and -1.01 does not. A finished run is in no
    // crisis however low the cash stands.
    for (const auto& [cash, crisis] : {std::pair{-1.0, false}, {-1.01, true}}) {
        game.player().cash = cash;
        EXPECT_EQ(cash_crisis(game), crisis) << cash;
    }
    game.finished = true;
    EXPECT_FALSE(cash_crisis(game));
}

TEST(Crisis, a_bankrupt_company_still_owes_what_ended_it) {
    Game game = founded();
    game.player().cash = -1e9;
    game.personal_cash = 5e6;
    _tick_finance(game, game.player());
    EXPECT_EQ(game.verdict, "insolvent");
    // What is owed may stand as negative cash or as a loan, so the difference of the two is
    // checked, not either one alone. The 5 million in the pocket cannot hide a hole of a billion.
    EXPECT_LT(game.cash() - game.debt(), -9e8);
    EXPECT_LT(net_worth(game), 0);
}

TEST(Rescue, the_warehouse_brings_what_a_hurry_pays) {
    Game game = founded();
    const auto wheat = static_cast<size_t>(game.products.find("wheat"));
    game.market_price[wheat] = 100;
    game.player().stock[wheat] = {1000, 70, 45};
    // 1000 units at a market price of 100 are worth 100'000; a hurried sale counts 85 percent of
    // that and then applies the discount.
    const double hurried = 85'000 * Db::SELL_DISCOUNT;
    EXPECT_NEAR(inventory_distress_value(game), hurried, 0.01);

    const double cash = game.cash();
    EXPECT_NEAR(dump_inventory(game), hurried, 0.01);
    EXPECT_NEAR(game.cash() - cash, hurried, 0.01);
    // The goods stood in the books at 1000 x 70 = 70'000, so the profit is the proceeds less that
    // sum, while cash rises by the full proceeds.
    EXPECT_NEAR(game.player().rec.trading, hurried - 70'000, 0.01);
    EXPECT_NEAR(game.player().rec.net, hurried - 70'000, 0.01);
    EXPECT_EQ(game.player().stock[wheat].qty, 0);

    const size_t told = game.headlines.size();
    // With the stock already gone, a second sale brings nothing and must not add a headline
    // either.
    EXPECT_EQ(dump_inventory(game), 0);
    EXPECT_EQ(game.headlines.size(), told);
}

TEST(Rescue, a_possession_is_sold_for_the_company_not_for_the_pocket) {
    Game game = founded();
    // The proceeds are scaled by hold, so a row with a hold of 0 would make every comparison below
    // a trivial 0 = 0.
    const auto kept = std::ranges::find_if(Db::LUXURIES, [](const auto& row) { return row.hold > 0; });
    ASSERT_NE(kept, Db::LUXURIES.end());
    game.luxuries.push_back({.id = std::string(kept->id), .paid = 1e7, .value = 1e7});
    const double pocket = game.personal_cash;
    const double cash = game.cash();
    const double worth = collection_distress_value(game);
    EXPECT_DOUBLE_EQ(worth, 1e7 * kept->hold * 0.8);
    EXPECT_DOUBLE_EQ(sell_luxury_into_company(game, kept->id), worth);
    EXPECT_EQ(game.personal_cash, pocket);
    EXPECT_DOUBLE_EQ(game.cash() - cash, worth);
    EXPECT_TRUE(game.luxuries.empty());
    EXPECT_EQ(sell_luxury_into_company(game, kept->id), 0);
}

TEST(Rescue, leaves_the_cheapest_site_and_never_counts_a_debt_of_the_pocket) {
    Game game = founded();
    game.personal_cash = 5'000'000;
    EXPECT_EQ(_rescue_capacity(game), 5'000'000);
    game.personal_cash = -5'000'000;
    EXPECT_EQ(_rescue_capacity(game), 0);
    // The cheapest site, at 2 million, is left out. The other two have a book value of 14 million,
    // of which 55 percent counts: 7.7 million. The pocket is still at minus 5 million and adds 0
    // instead of lowering the sum.
    for (const double book : {10'000'000.0, 4'000'000.0, 2'000'000.0}) built(game, "shop").book = book;
    EXPECT_NEAR(_rescue_capacity(game), 7'700'000, 0.01);
}

TEST(Setbacks, cost_a_share_of_the_year_and_strike_once_a_month) {
    Game game = founded();
    Company& co = game.player();
    // Comparing the generator's state shows that no random number was drawn, which a mere look at
    // the cash could not.
    const uint64_t untouched = game._rng.state();
    _tick_setbacks(game, co);
    EXPECT_EQ(game._rng.state(), untouched) << "a company without revenue draws nothing";

    co.history.emplace_back().revenue = 10'000'000;
    built(game, "shop", "bread");
    const auto wheat = static_cast<size_t>(game.products.find("wheat"));
    std::set<std::string_view> struck;
    for (int month = 0; month < 3000; ++month) {
        const double cash = co.cash;
        // Stock and brand are reset each month, so that the effect of a single setback can be read
        // off: a fire takes 100 to 85, a scandal takes 50 to 41. Otherwise the losses would pile
        // up over the months.
        co.stock[wheat].qty = 100;
        co.brand[wheat] = 50;
        const size_t told = game.feed.size();
        game.feed.clear();
        _tick_setbacks(game, co);
        ASSERT_LE(game.feed.size(), 1u) << told;
        if (game.feed.empty()) continue;
        const auto row = std::ranges::find_if(
            Db::SETBACKS, [&](const auto& setback) { return game.feed[0].text.starts_with(setback.name); });
        ASSERT_NE(row, Db::SETBACKS.end());
        struck.insert(row->id);
        EXPECT_EQ(game.feed[0].kind, "crisis");
        const double cost = cash - co.cash;
        // With 10 million of yearly revenue and a scale of 1, the cost lies between 420'000 and
        // 840'000; the cent on each side allows for rounding.
        EXPECT_GE(cost, 10'000'000 * 0.06 * row->scale * 0.7 - 0.01);
        EXPECT_LE(cost, 10'000'000 * 0.06 * row->scale * 1.4 + 0.01);
        EXPECT_DOUBLE_EQ(co.stock[wheat].qty, row->id == "fire" ? 85 : 100);
        EXPECT_DOUBLE_EQ(co.brand[wheat], row->id == "scandal" ? 41 : 50);
    }
    // 3000 months give every kind of setback the chance to strike at least once.
    EXPECT_EQ(struck.size(), Db::SETBACKS.size());

    // Where nothing lies in stock or on a shelf, nothing of it burns, is recalled or has a wrong price.
    co.units.clear();
    co.cash = 0;
    built(game, "hotel");
    co.stock.assign(co.stock.size(), {});
    std::set<std::string> told;
    for (int month = 0; month < 3000; ++month) {
        game.feed.clear();
        _tick_setbacks(game, co);
        if (!game.feed.empty()) told.insert(game.feed[0].text.substr(0, game.feed[0].text.find(':')));
    }
    EXPECT_EQ(told, (std::set<std::string>{"Industrial Action", "Lawsuit", "Press Scandal"}));
}

TEST(Statement, sums_the_months_there_are) {
    Game game = founded();
    EXPECT_EQ(statement(game, 12).months, 0);
    for (int month = 1; month <= 5; ++month) {
        MonthBook& book = game.player().history.emplace_back();
        book.revenue = month;
        book.net_worth = month * 100;
    }
    EXPECT_EQ(statement(game, 12).months, 5);
    EXPECT_EQ(statement(game, -1).revenue, 15);
    // The books hold revenues of 1 to 5. Without a number of months only the last one counts,
    // giving 5; -1 takes them all, giving 15.
    EXPECT_EQ(statement(game).revenue, 5);
    // Net worth goes from 100 to 500 over the whole history, a growth of 4; over the last month it
    // goes from 400 to 500, a growth of 0.25.
    EXPECT_DOUBLE_EQ(growth(game), 4);
    EXPECT_DOUBLE_EQ(growth(game, 1), 0.25);
}

} // namespace
} // namespace quorvane
