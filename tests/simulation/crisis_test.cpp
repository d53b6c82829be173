#include "catalogue/economy.h"
#include "catalogue/luxuries.h"
#include "catalogue/setbacks.h"
#include "scene.h"
#include "simulation/business/production.h"
#include "simulation/business/setbacks.h"
#include "simulation/business/shelves.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rescue.h"
#include "simulation/company/ruin.h"
#include "simulation/run/alerts.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"

namespace quorvane {
namespace {

TEST(Crisis, begins_below_minus_one_dollar) {
    Game game = founded();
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
    EXPECT_LT(game.cash() - game.debt(), -9e8);
    EXPECT_LT(net_worth(game), 0);
}

TEST(Rescue, the_warehouse_brings_what_a_hurry_pays) {
    Game game = founded();
    const auto wheat = static_cast<size_t>(game.products.find("wheat"));
    game.market_price[wheat] = 100;
    game.player().stock[wheat] = {1000, 70, 45};
    const double hurried = 85'000 * Db::SELL_DISCOUNT;
    EXPECT_NEAR(inventory_distress_value(game), hurried, 0.01);

    const double cash = game.cash();
    EXPECT_NEAR(dump_inventory(game), hurried, 0.01);
    EXPECT_NEAR(game.cash() - cash, hurried, 0.01);
    EXPECT_NEAR(game.player().rec.trading, hurried - 70'000, 0.01);
    EXPECT_NEAR(game.player().rec.net, hurried - 70'000, 0.01);
    EXPECT_EQ(game.player().stock[wheat].qty, 0);

    const size_t told = game.headlines.size();
    EXPECT_EQ(dump_inventory(game), 0);
    EXPECT_EQ(game.headlines.size(), told);
}

TEST(Rescue, a_possession_is_sold_for_the_company_not_for_the_pocket) {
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

TEST(Rescue, leaves_the_cheapest_site_and_never_counts_a_debt_of_the_pocket) {
    Game game = founded();
    game.personal_cash = 5'000'000;
    EXPECT_EQ(_rescue_capacity(game), 5'000'000);
    game.personal_cash = -5'000'000;
    EXPECT_EQ(_rescue_capacity(game), 0);
    for (const double book : {10'000'000.0, 4'000'000.0, 2'000'000.0}) built(game, "shop").book = book;
    EXPECT_NEAR(_rescue_capacity(game), 7'700'000, 0.01);
}

TEST(Setbacks, cost_a_share_of_the_year_and_strike_once_a_month) {
    Game game = founded();
    Company& co = game.player();
    const uint64_t untouched = game._rng.state();
    _tick_setbacks(game, co);
    EXPECT_EQ(game._rng.state(), untouched) << "a company without revenue draws nothing";

    co.history.emplace_back().revenue = 10'000'000;
    built(game, "shop", "bread");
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
        EXPECT_EQ(game.feed[0].kind, "crisis");
        const double cost = cash - co.cash;
        EXPECT_GE(cost, 10'000'000 * 0.06 * row->scale * 0.7 - 0.01);
        EXPECT_LE(cost, 10'000'000 * 0.06 * row->scale * 1.4 + 0.01);
        EXPECT_DOUBLE_EQ(co.stock[wheat].qty, row->id == "fire" ? 85 : 100);
        EXPECT_DOUBLE_EQ(co.brand[wheat], row->id == "scandal" ? 41 : 50);
    }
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

std::vector<std::string> texts(const Game& game, int level) {
    std::vector<std::string> found;
    for (const Alert& alert : alerts(game))
        if (alert.level == level) found.push_back(alert.text);
    return found;
}

TEST(Alerts, tell_what_matters_most_first) {
    Game game = founded();
    game.player().cash = 9'000'000;
    EXPECT_EQ(texts(game, 2), std::vector<std::string>{"Tap a plot on the map to build your first business."});

    Unit& store = built(game, "store");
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

TEST(Alerts, a_debt_is_told_with_the_interest_that_the_month_books) {
    Game game = founded();
    Company& co = game.player();
    co.cash = 10e6;
    co.debt = 6e6;
    const std::vector<std::string> told = texts(game, 1);
    _tick_finance(game, co);
    EXPECT_EQ(told, std::vector<std::string>{"Debt is $6,000,000, and interest takes " + fmt_money(co.rec.interest) +
                                             " a month."});
}

TEST(Alerts, a_line_lacks_inputs_only_once_it_has_run) {
    Game game = founded();
    Unit& factory = built(game, "factory", "bread");
    EXPECT_TRUE(texts(game, 1).empty()) << "chosen this month";

    std::ranges::fill(game.player().auto_buy, 0);
    _tick_production(game, game.player());
    ASSERT_EQ(texts(game, 1).size(), factory.slots.size());
    EXPECT_EQ(texts(game, 1)[0], factory.name + " is only 0% busy making Bread. It can't get enough inputs.");
}

TEST(Alerts, name_each_slot_that_lacks_something_in_the_worst_business_first) {
    Game game = founded();
    const int fine = built(game, "store", "bread").id;
    const int bad = built(game, "store", "bread").id;
    game.player().history.push_back({.net = -1'234});
    for (const auto& [id, net] : {std::pair{fine, 5.0}, {bad, -5.0}}) {
        Unit& store = *get_unit(game, id);
        store.fin.net = net;
        for (int slot = 0; slot < 2; ++slot) store.slots[static_cast<size_t>(slot)].ran_short = true;
        assign_slot(game, id, 2, "");
    }
    std::vector<std::pair<int, int>> told; // level and business
    for (const Alert& alert : alerts(game))
        if (alert.level < 2) told.emplace_back(alert.level, alert.unit);
    const std::vector<std::pair<int, int>> expected = {{0, bad}, {0, bad}, {0, fine}, {0, fine},
                                                       {1, -1},  {1, bad}, {1, fine}};
    EXPECT_EQ(told, expected);
    EXPECT_EQ(texts(game, 1)[0], "Lost $1,234 last month.");

    get_unit(game, bad)->idle_until = game.months_elapsed + 1;
    const std::string name = get_unit(game, bad)->name;
    EXPECT_EQ(texts(game, 0).size(), 2u) << "shut shelves run out of nothing";
    EXPECT_EQ(texts(game, 1)[1], name + " is shut. It opens again in 1 month.");
    const std::vector<Alert> now = alerts(game);
    EXPECT_EQ(std::ranges::count(now, bad, &Alert::unit), 2) << "it is shut, and a slot is empty";
}

TEST(Alerts, cash_is_idle_above_eight_million_in_every_run) {
    for (const double founding : {6e6, 500e6}) {
        Game game = founded();
        built(game, "shop");
        game.rules.fields.capital = founding;
        for (const auto& [cash, idle] : {std::pair{8'000'000.0, 0u}, {8'000'001.0, 1u}}) {
            game.player().cash = cash;
            EXPECT_EQ(texts(game, 2).size(), idle) << cash;
        }
    }
}

TEST(Alerts, advise_only_campaigns_that_pay) {
    Game game = founded();
    game.player().cash = 0;
    for (const int city : {0, 0, 0, 0, 1, 2, 3}) {
        const int store = built(game, "store", "", city).id;
        for (int slot = 0; slot < 4; ++slot)
            assign_slot(game, store, slot, std::array{"bread", "soda", "tshirt", "shoes"}[static_cast<size_t>(slot)]);
    }
    std::vector<UnitSlot>& shelves = game.player().units[0].slots;
    for (UnitSlot& shelf : shelves) shelf.revenue = 999'999;
    game.player().history.push_back({.net = 400'000});
    EXPECT_TRUE(texts(game, 2).empty()) << "they sell too little";
    for (UnitSlot& shelf : shelves) shelf.revenue = 1'000'000;
    game.player().history.back().net = 399'999;
    EXPECT_TRUE(texts(game, 2).empty()) << "the profit does not pay for them";
    game.player().history.back().net = 400'000;
    ASSERT_EQ(texts(game, 2).size(), 1u);
    EXPECT_TRUE(texts(game, 2)[0].starts_with("4 products you sell are unknown brands ("));
    EXPECT_TRUE(texts(game, 2)[0].ends_with("...). Advertising would win share."));

    const std::vector<Unit>& stores = game.player().units;
    for (const size_t store : {1, 2}) assign_slot(game, stores[store].id, 0, "");
    for (const int slot : {1, 2}) assign_slot(game, stores.back().id, slot, "");
    ASSERT_EQ(texts(game, 2).size(), 1u);
    EXPECT_EQ(texts(game, 2)[0], "Shoes is an unknown brand. Advertising would win share.")
        << "the only one on six shelves and in four cities";
}

TEST(Alerts, an_idle_desk_is_one_that_earned_before_not_a_post_that_was_never_filled) {
    Game game = founded();
    for (const char* type : {"hq", "lab"}) built(game, type);
    const std::string client = game.rivals.back().name;
    const Unit& agency = built(game, "agency", "acct:" + client);
    EXPECT_TRUE(texts(game, 0).empty());
    game.rivals.pop_back();
    ASSERT_EQ(texts(game, 0).size(), 1u);
    EXPECT_TRUE(texts(game, 0)[0].starts_with(agency.name + " has ")) << client << " is gone";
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
    EXPECT_EQ(statement(game).revenue, 5);
    EXPECT_DOUBLE_EQ(growth(game), 4);
    EXPECT_DOUBLE_EQ(growth(game, 1), 0.25);
}

} // namespace
} // namespace quorvane
