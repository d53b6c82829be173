// The player's controls over slots and goods.
#include "catalogue/design.h"
#include "catalogue/economy.h"
#include "scene.h"

#include "simulation/business/inventions.h"
#include "simulation/business/shelves.h"

namespace quorvane {
namespace {

// A price asked below a cent is raised to 0.01, so -4 becomes one cent. Giving the slot another
// line then starts it afresh at the market price times RETAIL_MARKUP, whatever was asked for the
// old line.
TEST(Slots, a_new_line_starts_at_the_market_price) {
    Game game = founded();
    Unit& store = built(game, "store", "bread");
    const double market = game.market_price[static_cast<size_t>(game.products.find("bread"))];
    EXPECT_NEAR(store.slots[0].price, market * Db::RETAIL_MARKUP, 0.005);
    set_price(game, store.id, 0, -4);
    EXPECT_EQ(store.slots[0].price, 0.01);

    // What the shelf took with its last line is no news of the new one.
    store.slots[0].revenue = 45'000;
    store.slots[0].ran_short = true;
    assign_slot(game, store.id, 0, "cheese");
    EXPECT_EQ(store.slots[0].revenue, 0);
    EXPECT_FALSE(store.slots[0].ran_short);
    const double cheese = game.market_price[static_cast<size_t>(game.products.find("cheese"))];
    EXPECT_NEAR(store.slots[0].price, cheese * Db::RETAIL_MARKUP, 0.005) << "nor is its price";

    Unit& lab = built(game, "lab");
    // With the budget at nothing first, the check below can pass only if assign_slot sets a new
    // one: half of the line's research reference, to within 5,000.
    set_lab_budget(game, lab.id, 0, 0);
    assign_slot(game, lab.id, 0, "car");
    const double reference = Db::research_reference(game.products, game.products.find("car"));
    EXPECT_NEAR(lab.slots[0].budget, reference / 2, 5'000);
}

TEST(Slots, a_fund_runs_each_line_once) {
    Game game = founded();
    for (const char* type : {"fund", "apartments"}) {
        Unit& unit = built(game, type);
        const auto menu = assignable_for(game, unit);
        ASSERT_GE(menu.size(), 2U);
        assign_slot(game, unit.id, 0, menu[0]);
        assign_slot(game, unit.id, 1, menu[1]);
        // The slots hold A and B here, and slot 0 asks for B. A fund trades them and ends with B
        // and A, while apartments may run one line twice and end with B and B.
        assign_slot(game, unit.id, 0, unit.slots[1].product.id()); // the id of the very slot that gives the line away
        EXPECT_EQ(unit.slots[0].product.id(), menu[1]);
        EXPECT_EQ(unit.slots[1].product.id(), unit.type == "fund" ? menu[0] : menu[1]);
    }
}

TEST(Slots, the_goods_that_earn_most_are_among_those_that_a_slot_can_sell_or_make) {
    Game game = founded();
    game.player().cash = 1e9;
    // best_goods answers with an index, negative when nothing suits the slot; that becomes an
    // empty id here, as for the lab below.
    const auto named = [&game](const Unit& unit, int slot) {
        const int product = best_goods(game, unit, slot);
        return product < 0 ? "" : std::string(game.products[product].id);
    };
    // Returns a reference so that a price can be scaled in place; plain auto would hand back a
    // copy. Changes last, so each step below builds on the earlier ones unless they are put back.
    const auto price = [&game](std::string_view id) -> double& {
        return game.market_price[static_cast<size_t>(game.products.find(id))];
    };
    price("timber") *= 1.1;
    EXPECT_EQ(named(built(game, "smallholding"), 0), "timber");
    price("vaccine") *= 2;
    price("vitamins") *= 1.4;
    EXPECT_EQ(named(built(game, "workshop"), 0), "vitamins") << "the vaccine waits for technology";
    // exchange writes twenty times the price and hands back the old one, which is kept to restore
    // it later. units.back() is still the workshop, the last unit built so far.
    const double usual = std::exchange(price("flour"), price("flour") * 20);
    EXPECT_EQ(named(game.player().units.back(), 0), "flour");
    price("wheat") *= 20;
    EXPECT_EQ(named(game.player().units.back(), 0), "vitamins") << "what flour is made of costs more";
    price("wheat") /= 20;
    price("flour") = usual;
    EXPECT_EQ(named(built(game, "lab"), 0), "");

    price("bread") *= 4;
    price("cheese") *= 3;
    const int id = built(game, "store").id;
    const auto on_shelf = [&](int slot) { return named(*get_unit(game, id), slot); };
    EXPECT_EQ(on_shelf(1), "bread");
    // A slot's own line does not count against it, so slot 0 is still told bread, while slot 1
    // must look for the next best.
    assign_slot(game, id, 0, "bread");
    EXPECT_EQ(on_shelf(0), "bread");
    EXPECT_EQ(on_shelf(1), "cheese") << "two shelves of a shop share the same shoppers";

    const std::string design = invent_product(game, "", "bread", {});
    price(design) *= 5;
    EXPECT_EQ(on_shelf(1), "cheese") << "it is still in development";
    // Moving the month count on is enough to end the development. The design still needs a source
    // before a shelf can sell it, and buying it automatically provides one.
    game.months_elapsed += Db::INVENT_MONTHS;
    EXPECT_EQ(on_shelf(1), "cheese") << "nobody makes it, and nobody buys it";
    toggle_auto_buy(game, design);
    EXPECT_EQ(on_shelf(1), design);
}

TEST(Slots, names_of_lines) {
    const Game game = founded();
    struct Case {
        const char* id;
        const char* type;
        const char* label;
    };
    // An id without a known name falls back on something readable: "coo" stays as it is and film
    // 99 gives a dark screen. The percent sign in the last case must come through as plain text.
    for (const auto& [id, type, label] :
         {Case{"", "", "Empty"}, Case{"strip:rooms", "", "Room Keys"},
          Case{"fusion:baseload", "", "Baseload Contracts"}, Case{"hotel_group:resort", "", "Resorts"},
          Case{"coo", "hq", "coo"}, Case{"film:99", "", "Dark screen"},
          Case{"acct:100% Ltd", "", "Client  ·  100% Ltd"}})
        EXPECT_EQ(slot_label(game, id, type), label);
}

// Only whole units are bought: cash for 10.7 of them turns an order of 50 into 10 and leaves the
// price of 0.7. An order to sell more than the stock sells just the stock.
TEST(Orders, buy_what_cash_allows_and_sell_what_is_there) {
    Game game = founded();
    Company& co = game.player();
    const auto bread = static_cast<size_t>(game.products.find("bread"));
    const double price = game.market_price[bread] * Db::BUY_PREMIUM;
    co.cash = price * 10.7;
    buy_now(game, "bread", 50);
    EXPECT_EQ(co.stock[bread].qty, 10);
    EXPECT_NEAR(co.cash, price * 0.7, 1e-6);
    sell_now(game, "bread", 1e18);
    EXPECT_EQ(co.stock[bread].qty, 0);
    // The same ten units were bought at a premium and sold again at once, so the trading record
    // ends with a loss.
    EXPECT_LT(co.rec.trading, 0);
}

} // namespace
} // namespace quorvane
