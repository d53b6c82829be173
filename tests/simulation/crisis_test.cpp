#include "catalogue/luxuries.h"
#include "catalogue/setbacks.h"
#include "scene.h"
#include "simulation/business/production.h"
#include "simulation/business/setbacks.h"
#include "simulation/business/shelves.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rescue.h"
#include "simulation/company/ruin.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/company/worse_month.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/events/events.h"
#include "simulation/run/alerts.h"
#include "simulation/run/month.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"

namespace quorvane {
namespace {

TEST(Crisis, BeginsBelowMinusOneDollar) {
    Game game = founded();
    for (const auto& [cash, crisis] : {std::pair{-1.0, false}, {-1.01, true}}) {
        game.player().cash = cash;
        EXPECT_EQ(cash_crisis(game), crisis) << cash;
    }
    game.finished = true;
    EXPECT_FALSE(cash_crisis(game));
}

TEST(Crisis, ABankruptCompanyStillOwesWhatEndedIt) {
    Game game = founded();
    game.player().cash = -1e9;
    game.personal_cash = 5e6;
    _tick_finance(game, game.player());
    EXPECT_EQ(game.verdict, "insolvent");
    EXPECT_LT(game.cash() - game.debt(), -9e8);
    EXPECT_LT(net_worth(game), 0);
}

TEST(Rescue, TheWarehouseBringsWhatAHurryPays) {
    Game game = founded();
    const auto wheat = static_cast<size_t>(game.products.find("wheat"));
    game.market_price[wheat] = 100;
    game.player().stock[wheat] = {1000, 70, 45};
    EXPECT_NEAR(inventory_distress_value(game), 78'200, 0.01);

    const double cash = game.cash();
    EXPECT_NEAR(dump_inventory(game), 78'200, 0.01);
    EXPECT_NEAR(game.cash() - cash, 78'200, 0.01);
    EXPECT_NEAR(game.player().rec.trading, 8'200, 0.01);
    EXPECT_NEAR(game.player().rec.net, 8'200, 0.01);
    EXPECT_EQ(game.player().stock[wheat].qty, 0);

    const size_t told = game.headlines.size();
    EXPECT_EQ(dump_inventory(game), 0);
    EXPECT_EQ(game.headlines.size(), told);
}

TEST(Rescue, APossessionIsSoldForTheCompanyNotForThePocket) {
    Game game = founded();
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

TEST(Rescue, LeavesTheCheapestSiteAndNeverCountsADebtOfThePocket) {
    Game game = founded();
    game.personal_cash = -5'000'000;
    EXPECT_EQ(_rescue_capacity(game), 0);
    for (const double book : {10'000'000.0, 4'000'000.0, 2'000'000.0}) built(game, "shop").book = book;
    EXPECT_NEAR(_rescue_capacity(game), 7'700'000, 0.01);
}

TEST(Setbacks, CostAShareOfTheYearAndStrikeOnceAMonth) {
    Game game = founded();
    Company& co = game.player();
    const uint64_t untouched = game._rng.state();
    _tick_setbacks(game, co);
    EXPECT_EQ(game._rng.state(), untouched) << "a company without revenue draws nothing";

    co.history.emplace_back().revenue = 10'000'000;
    const auto wheat = static_cast<size_t>(game.products.find("wheat"));
    std::set<std::string_view> struck;
    for (int month = 0; month < 3000; ++month) {
        const double cash = co.cash;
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
        const double cost = cash - co.cash;
        EXPECT_GE(cost, 10'000'000 * 0.06 * row->scale * 0.7 - 0.01);
        EXPECT_LE(cost, 10'000'000 * 0.06 * row->scale * 1.4 + 0.01);
        EXPECT_DOUBLE_EQ(co.stock[wheat].qty, row->id == "fire" ? 85 : 100);
        EXPECT_DOUBLE_EQ(co.brand[wheat], row->id == "scandal" ? 41 : 50);
    }
    EXPECT_EQ(struck.size(), Db::SETBACKS.size());
}

std::vector<std::string> texts(const Game& game, int level) {
    std::vector<std::string> found;
    for (const Alert& alert : alerts(game))
        if (alert.level == level) found.push_back(alert.text);
    return found;
}

TEST(Alerts, TellWhatMattersMostFirst) {
    Game game = founded();
    game.player().cash = 9'000'000;
    EXPECT_EQ(texts(game, 2), std::vector<std::string>{"Tap a plot on the map to build your first business."});

    Unit& store = built(game, "store");
    const std::string upkeep = " a month.";
    ASSERT_EQ(texts(game, 0).size(), 1u);
    EXPECT_TRUE(texts(game, 0)[0].starts_with(store.name + " has ")) << "every slot idle is urgent";
    const auto menu = assignable_for(game, store);
    for (size_t slot = 1; slot < store.slots.size(); ++slot)
        assign_slot(game, store.id, static_cast<int>(slot), menu[slot]);
    EXPECT_TRUE(texts(game, 0).empty());
    ASSERT_EQ(texts(game, 1).size(), 1u);
    EXPECT_NE(texts(game, 1)[0].find("has 1 idle slot but"), std::string::npos);

    store.slots[1].ran_short = true;
    EXPECT_EQ(alerts(game)[0].unit, store.id);
    EXPECT_EQ(texts(game, 0)[0],
              store.name + " ran out of " + std::string(game.products[store.slots[1].product.product()].name) + ".");

    game.player().debt = 1e12;
    EXPECT_EQ(alerts(game)[0].text, "Insolvent: liabilities exceed everything you own.");
}

TEST(Alerts, ALineLacksInputsOnlyOnceItHasRun) {
    Game game = founded();
    Unit& factory = built(game, "factory", "bread");
    EXPECT_TRUE(texts(game, 1).empty()) << "chosen this month";

    std::ranges::fill(game.player().auto_buy, 0);
    _tick_production(game, game.player());
    ASSERT_EQ(texts(game, 1).size(), 1u);
    EXPECT_EQ(texts(game, 1)[0], factory.name + " is only 0% busy making Bread. It can't get enough inputs.");
}

TEST(Alerts, OneOfABusinessIsEnough) {
    Game game = founded();
    const int factory = built(game, "factory", "bread").id;
    const int store = built(game, "store", "bread").id;
    for (UnitSlot& shelf : get_unit(game, store)->slots) shelf.ran_short = true;
    std::ranges::fill(game.player().auto_buy, 0);
    _tick_production(game, game.player());
    const std::vector<Alert> all = alerts(game);
    for (const int unit : {factory, store}) EXPECT_EQ(std::ranges::count(all, unit, &Alert::unit), 1);
}

TEST(Statement, TellsWhatMadeAMonthWorseThanUsual) {
    Game game = founded();
    MonthBook usual;
    usual.revenue = 10e6;
    usual.cogs = 4e6;
    usual.upkeep = 2e6;
    game.economy = 0.9;
    struct Case {
        double revenue, cogs, claims, interest;
        const char* reason;
    };
    constexpr Case CASES[] = {
        {10e6, 4e6, 0, 0, ""},
        {9.9e6, 4e6, 0, 0, ""},
        {10e6, 4e6, 5e6, 1e6, "Events and claims took $5,000,000 more than usual."},
        {4e6, 1.6e6, 0, 0, "Customers brought $6,000,000 less than usual. The economy is down 10%."},
        {11e6, 9e6, 0, 0, "Goods, bad loans and insured losses took $5,000,000 more than usual."},
        {10e6, 4e6, 0, 2e6, "Interest took $2,000,000 more than usual."},
    };
    for (const Case& month : CASES) {
        game.player().history.assign(5, usual);
        MonthBook& last = game.player().history.back();
        last.revenue = month.revenue;
        last.cogs = month.cogs;
        last.upkeep += last.claims = month.claims;
        last.interest = month.interest;
        for (MonthBook& book : game.player().history) book.net = book.revenue - book.cogs - book.upkeep - book.interest;
        EXPECT_EQ(why_profit_fell(game), month.reason);
    }
}

// A chain of stores in its usual trade.
Game chain() {
    Game game = founded();
    game.player().cash = 1e9;
    for (int i = 0; i < 4; ++i) {
        Unit& store = built(game, "store", "bread");
        assign_slot(game, store.id, 1, "shoes");
        assign_slot(game, store.id, 2, "soda");
    }
    std::ranges::fill(game.player().brand, 80);
    for (int month = 0; month < 5; ++month) advance_month(game);
    return game;
}

TEST(Statement, NamesWhatKeptCustomersAway) {
    struct Case {
        const char* said;
        void (*strike)(Game&);
    };
    const Case CASES[] = {
        {"Your prices are 80% lower.", [](Game& game) { _scale_shelf_prices(game.player(), 0.2); }},
        {"Your brands fell from", [](Game& game) { std::ranges::fill(game.player().brand, 5); }},
        {"More of them went to rivals.",
         [](Game& game) {
             for (Rival& rival : game.rivals) {
                 rival.size = 5;
                 rival.brand = 97;
             }
         }},
        {"More of your shelves were empty or shut.",
         [](Game& game) {
             for (Unit& unit : game.player().units)
                 if (unit.id % 2 == 0) unit.idle_until = game.months_elapsed + 2;
         }},
    };
    const Game usual = chain();
    for (const Case& bad : CASES) {
        Game game = usual;
        bad.strike(game);
        advance_month(game);
        const std::string reason = why_profit_fell(game);
        EXPECT_NE(reason.find(bad.said), std::string::npos) << bad.said << " / " << reason;
    }
}

TEST(Statement, NamesTheEventThatCostTheMost) {
    Game game = chain();
    game.pending_event = PendingEvent{.id = "fine", .scale = 0.3, .till = game.cash()};
    resolve_event(game, 0);
    advance_month(game);
    const std::string reason = why_profit_fell(game);
    EXPECT_NE(reason.find("The largest: " + std::string(event_spec("fine").title)), std::string::npos) << reason;
}

TEST(Alerts, NameWhatHarmsTheFounderBesideTheShops) {
    struct Case {
        const char* said;
        void (*strike)(Game&);
    };
    const Case CASES[] = {
        {"Identity Theft: it cost you",
         [](Game& game) {
             game.personal_cash = 1e9;
             game.pending_event = PendingEvent{.id = "identity_theft", .scale = 0.3};
             resolve_event(game, 1);
             advance_month(game);
         }},
        {", your subsidiary, lost $3,000,000 in three months.",
         [](Game& game) {
             found_subsidiary(game, 1e7, "Food");
             game.companies.back().history.assign(6, MonthBook{.net = -1e6});
         }},
        {"Your brands have faded from 70 to 50 within a year.",
         [](Game& game) {
             std::vector<MonthBook>& books = game.player().history;
             books.assign(12, MonthBook{.shops = ShopTrade{.takings = 1e6, .brand = 70}});
             books.back().shops->brand = 50;
         }},
    };
    const Game usual = chain();
    for (const Case& harm : CASES) {
        Game game = usual;
        const auto told = [&] {
            return std::ranges::any_of(alerts(game), [&](const Alert& alert) {
                return alert.level < 2 && alert.text.find(harm.said) != std::string::npos;
            });
        };
        EXPECT_FALSE(told()) << harm.said;
        harm.strike(game);
        EXPECT_TRUE(told()) << harm.said;
    }
}

TEST(Statement, TellsWhereCashWentInAProfitableMonth) {
    Game game = founded();
    EXPECT_FALSE(cash_change(game));
    MonthBook month;
    month.cash = 10e6;
    game.player().history = {month, month};
    MonthBook& last = game.player().history.back();
    last.net = 4e6;
    last.depreciation = last.tax = last.principal = last.wages = 1e6;
    game.player().cash = 3e6;
    EXPECT_DOUBLE_EQ(cash_change(game)->total, -7e6);
    EXPECT_DOUBLE_EQ(cash_change(game)->unearned, -12e6) << "it made 5 and has 7 less";
    EXPECT_EQ(largest_cost(game).name, "goods, buildings and payouts");
    EXPECT_DOUBLE_EQ(cash_change(game, 0)->total, 3e6) << "since the founding";
}

TEST(Statement, SumsTheMonthsThereAre) {
    Game game = founded();
    EXPECT_EQ(statement(game, 12).months, 0);
    for (int month = 1; month <= 5; ++month) {
        MonthBook& book = game.player().history.emplace_back();
        book.revenue = month;
        book.net_worth = month * 100;
    }
    EXPECT_EQ(statement(game, 12).months, 5);
    EXPECT_EQ(statement(game, -1).revenue, 15);
    EXPECT_EQ(statement(game).revenue, 5);
    EXPECT_DOUBLE_EQ(growth(game), 4);
    EXPECT_DOUBLE_EQ(growth(game, 1), 0.25);
}

} // namespace
} // namespace quorvane
