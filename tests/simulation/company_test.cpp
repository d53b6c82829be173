// What a company builds, makes, sells and advertises, and the markets that answer.
#include "scene.h"
#include "simulation/business/goods.h"
#include "simulation/business/marketing.h"
#include "simulation/business/production.h"
#include "simulation/business/retail.h"
#include "simulation/business/setbacks.h"
#include "simulation/business/shelves.h"
#include "simulation/business/works.h"
#include "simulation/company/credit.h"
#include "simulation/company/month_end.h"
#include "simulation/events/events.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/run/month.h"
#include "simulation/saves/load.h"
#include "simulation/world/economy.h"

#include <map>
#include <set>

namespace quorvane {
namespace {

// Plays single steps of a month, and sometimes whole months, on small companies, and checks cash,
// stock and records against worked figures or against forecasts taken just before the step. Tests
// start from founded() and place businesses with built(). Where rich() follows, cash and budget
// become one known sum, so spending can be read straight from the cash. A forecast has to be read
// before the tick it foretells, since the tick changes the money and stock it rests on. id() gives
// the index for the per-product arrays and casts without a check, so pass it only names the
// catalogue holds.
size_t id(const Game& game, std::string_view product) { return static_cast<size_t>(game.products.find(product)); }

// A company that may spend whatever it holds.
Company& rich(Game& game, double cash = 1e9) {
    Company& co = game.player();
    co.cash = cash;
    // Cash alone would not do: with a budget of zero _withdraw buys nothing, however much the
    // company holds.
    co.budget = cash;
    return co;
}

TEST(Stock, keeps_average_cost_and_quality) {
    Game game = founded();
    Company& co = rich(game);
    const int bread = game.products.find("bread");
    _deposit(co, bread, 100, 2'000, 80);
    // The second figure is the cost of the whole lot, not of a piece. So 2,000 + 1,000 over 200
    // pieces averages 15 each, and the quality is (100 × 80 + 100 × 40) / 200 = 60.
    _deposit(co, bread, 100, 1'000, 40);
    EXPECT_DOUBLE_EQ(co.stock[id(game, "bread")].qty, 200);
    EXPECT_DOUBLE_EQ(co.stock[id(game, "bread")].cost, 15);
    EXPECT_DOUBLE_EQ(co.stock[id(game, "bread")].quality, 60);
}

TEST(Stock, buys_only_what_the_month_may_spend) {
    Game game = founded();
    Company& co = rich(game);
    const int bread = game.products.find("bread");
    const double price = game.market_price[id(game, "bread")] * Db::BUY_PREMIUM;
    _deposit(co, bread, 30, 30, 85);

    // Stock goes first and the market fills the gap. Of the 50 wanted, 30 leave the shelf at the
    // 30 they cost and 20 are bought at the premium price, so cost and quality are both weighted
    // 30 to 20.
    const Withdrawal mixed = _withdraw(game, co, bread, 50, true);
    EXPECT_DOUBLE_EQ(mixed.qty, 50);
    EXPECT_NEAR(mixed.cost, 30 + 20 * price, 1e-6);
    EXPECT_NEAR(mixed.quality, (30 * 85 + 20 * Db::MARKET_QUALITY) / 50, 1e-9);
    EXPECT_NEAR(co.cash, 1e9 - 20 * price, 1e-3);
    // The flow counts only the 20 pieces bought on the market, not the 30 that came from stock;
    // _tick_prices later turns this flow into pressure on the price.
    EXPECT_DOUBLE_EQ(game._market_flow[id(game, "bread")], 20);

    // The stock is empty after the first withdrawal, so each call from here on depends on buying
    // alone.
    co.budget = 0;
    EXPECT_EQ(_withdraw(game, co, bread, 50, true).qty, 0);
    // The budget is given back so that the switched-off auto_buy is the only thing left that can
    // stop the purchase.
    co.budget = 1e9;
    co.auto_buy[id(game, "bread")] = false;
    EXPECT_EQ(_withdraw(game, co, bread, 50, true).qty, 0);
}

TEST(Production, raw_goods_never_wait_for_the_budget) {
    Game game = founded();
    Unit& farm = built(game, "farm", "corn");
    Company& co = game.player();
    co.cash = 0;
    co.budget = 0;
    _tick_production(game, co);
    EXPECT_NEAR(farm.slots[0].util, 1, 1e-3) << "goods are made by the piece";
    // Work on raw goods goes on and is charged although cash and budget are zero, so a company can
    // end this step below zero.
    EXPECT_LT(co.cash, 0);
    // The farm's slots all grow corn and yield alike, so the first slot's output times their
    // number must be the whole stock.
    EXPECT_DOUBLE_EQ(co.stock[id(game, "corn")].qty, farm.slots[0].made * static_cast<double>(farm.slots.size()));
}

TEST(Production, a_tight_budget_is_shared_among_the_inputs) {
    Game game = founded();
    // A product with several inputs, none of them in stock.
    int product = -1;
    // The loop does not stop at the first match, so the last fitting product wins. If there is
    // none, product stays at -1 and the ASSERT ends the test before it is used as an index.
    for (const int p : game.products.by_source("factory"))
        if (Db::inputs_of(game.products, p).size() >= 2) product = p;
    ASSERT_GE(product, 0);
    Unit& factory = built(game, "factory");
    factory.slots[0].product.set(game.products, game.products[product].id);

    double unit_cost = 0;
    for (const auto& input : Db::inputs_of(game.products, product))
        unit_cost += input.quantity * game.market_price[static_cast<size_t>(input.product)] * Db::BUY_PREMIUM;
    // Money for ten and a half sets of inputs. Ten whole pieces must come out of it, and the odd
    // half must not pile up one input that lacks its partners: less than one piece of each may be
    // left over.
    Company& co = rich(game, unit_cost * 10.5);
    _tick_production(game, co);
    EXPECT_EQ(factory.slots[0].made, 10);
    for (const auto& input : Db::inputs_of(game.products, product))
        EXPECT_LT(co.stock[static_cast<size_t>(input.product)].qty, 1) << "bought for nothing";
}

TEST(Production, a_line_at_full_work_takes_what_its_page_foretells) {
    const Game start = founded();
    for (const int product : start.products.by_source("factory")) {
        const std::string_view name = start.products[product].id;
        // Each product gets a fresh copy of the start, so that stock, cash and market flow left by
        // one line can't colour the forecast of the next.
        Game game = start;
        Unit& factory = built(game, "factory");
        factory.slots[1].product.set(game.products, name);
        Company& co = rich(game);
        const double foretold = full_work(game, co, &factory.slots[1]).line;
        _tick_production(game, co);
        // The forecast is in exact sums while goods are made in whole pieces, hence the tolerance
        // of 1. Subtracting from 1e9 works because rich() set the cash after the factory was
        // built.
        EXPECT_NEAR(1e9 - co.cash, foretold, 1) << name;
        EXPECT_NEAR(wages_of_lines(game, co), co.rec.wages, 1e-3) << name;
        // An empty product name clears the line, and wages_of_lines looks at the lines as they are
        // set now, not at what the past month paid.
        assign_slot(game, factory.id, 1, "");
        EXPECT_EQ(wages_of_lines(game, co), 0) << "the next month pays nobody for " << name;
    }
}

TEST(Production, lines_together_take_what_the_last_ones_page_foretells) {
    Game game = founded();
    built(game, "farm", "wheat");
    Unit& factory = built(game, "factory", "flour"); // from the farm's wheat
    assign_slot(game, factory.id, 1, "paper");       // without timber it stands still
    assign_slot(game, factory.id, 2, "bread");       // from the first line's flour
    Company& co = rich(game);
    co.auto_buy[id(game, "timber")] = false;
    const FullWork last = full_work(game, co, &factory.slots[2]);
    // Asked about one line, full_work splits the sum into what the lines ahead take and what this
    // one takes. Asked about none, it puts them all into before, so the last line's two parts must
    // equal that total.
    EXPECT_NEAR(last.before + last.line, full_work(game, co).before, 1e-6);
    // The company now holds exactly the foretold sum. Ending near zero with the last line at full
    // work shows the forecast neither too high nor too low; the last line is the one that would go
    // short first.
    rich(game, last.before + last.line);
    _tick_production(game, co);
    EXPECT_NEAR(co.cash, 0, 1);
    EXPECT_NEAR(factory.slots[2].util, 1, 1e-3);
}

TEST(Production, what_the_lines_leave_is_all_that_a_new_business_gets) {
    struct Case {
        std::string_view type, line;
    };
    for (const auto& [type, line] : {Case{"shop", "soda"}, Case{"workshop", "fabric"}, Case{"cafe", "espresso"}}) {
        for (const bool enough : {false, true}) {
            SCOPED_TRACE(std::string(type) + (enough ? ", enough" : ", too little"));
            Game game = founded();
            built(game, "farm", "corn");
            Company& co = game.player();
            const double price = build_cost(game, type, free_plot(game)), lines = full_work(game, co).before;
            co.debt = 1e12; // nobody lends more
            // Once the price is paid, twice the lines' cost leaves one such sum over for the new
            // shelf. With nine tenths of it the lines want more than there is, so the shelf gets
            // no goods and earns nothing.
            co.cash = price + lines * (enough ? 2 : 0.9);
            EXPECT_EQ(price < left_by_lines(game, co).value(), enough);
            EXPECT_TRUE(buys_goods(game, type));
            const int id = build(game, type, free_plot(game));
            assign_slot(game, id, 0, line);
            game.no_autosave = true;
            advance_month(game);
            // The unit is looked up again by its id after the month, instead of through a
            // reference taken before it.
            EXPECT_EQ(get_unit(game, id)->fin.revenue > 0, enough);
        }
    }
    const Game game = founded();
    // The result is empty, not zero, when the company has no line to pay; calling value() on it
    // needs a paid line first.
    EXPECT_FALSE(left_by_lines(game, game.player())) << "no line is paid";
    for (const char* type : {"farm", "mine", "lab", "bank"}) EXPECT_FALSE(buys_goods(game, type)) << type;
}

TEST(Production, lines_that_an_event_keeps_shut_want_their_money_again) {
    Game game = founded();
    const int farm = built(game, "farm", "wheat").id;
    assign_slot(game, farm, 1, "");
    const int factory = built(game, "factory", "flour").id; // from the farm's wheat
    const Company& co = rich(game);
    const double open = left_by_lines(game, co).value(), paid_first = full_work(game, co).before;
    // A shut line needs no money this month, so full_work drops it, yet left_by_lines still sets
    // its cost aside because the line will ask for it once it reopens.
    get_unit(game, factory)->idle_until = game.months_elapsed + 2;
    EXPECT_DOUBLE_EQ(left_by_lines(game, co).value(), open);
    EXPECT_LT(full_work(game, co).before, paid_first) << "until then shelves come first";

    get_unit(game, factory)->idle_until = 0;
    // Now the supplier is shut and the factory open. The forecast has to notice that no wheat
    // comes from the farm and count it at the market's price.
    get_unit(game, farm)->idle_until = game.months_elapsed + 2;
    const double foretold = month_budget(game, co) - left_by_lines(game, co).value(), cash = co.cash;
    _tick_production(game, game.player());
    EXPECT_NEAR(cash - co.cash, foretold, 1) << "the wheat had to be bought";
}

TEST(Production, a_maker_counts_as_sold_what_no_shelf_or_line_of_its_company_took) {
    Game game = founded();
    game.rules.fields.event_mult = 0;
    for (const char* crop : {"wheat", "cotton", "milk", "milk", "timber"}) built(game, "farm", crop);
    built(game, "workshop", "flour");
    built(game, "factory", "fabric");
    built(game, "factory", "cheese"); // of milk, as the next
    built(game, "cafe", "espresso");
    built(game, "store", "cheese");
    rich(game);
    for (int month = 0; month < 3; ++month) advance_month(game);
    // The use is copied before the save is loaded back, so the shares below come from the month as
    // it was played, while the books are worked out from the loaded game and have to agree.
    const std::vector<double> used = game.player().used;
    ASSERT_TRUE(load_text(game, save_text(game)));

    std::map<int, double> made;
    for (const Unit& unit : game.player().units)
        for (const UnitSlot& slot : unit.slots)
            if (unit.type.producing()) made[slot.product.product()] += slot.made;
    std::set<std::string_view> shared;
    for (const auto& [unit, book] : business_results(game, 1)) {
        const UnitBook plain = unit_window(*unit, 1);
        const int product = unit->slots[0].product.product();
        // The share of the output that the company itself took. If 100 pieces were made and 60
        // used, 0.4 counts as sold. Use can exceed output when goods are bought in or come from
        // stock, which the max below cuts off at zero.
        const double taken = unit->type.producing() ? used[static_cast<size_t>(product)] / made[product] : 1;
        if (taken > 0 && taken < 1) shared.insert(game.products[product].id);
        EXPECT_NEAR(book.net, profit_if_sold(plain, std::max(0.0, 1 - taken)), 0.01) << unit->name;
        EXPECT_EQ(business_book(game, *unit, 1).net, book.net);
    }
    // Guards the test itself: only a share strictly between none and all tells the rule apart from
    // simply counting everything or nothing as sold.
    EXPECT_EQ(shared, std::set<std::string_view>({"cheese", "cotton", "milk", "wheat"})) << "the others tell little";
}

TEST(Production, what_is_missing_for_a_new_business_is_enough_saved_or_borrowed) {
    Game game = founded();
    built(game, "farm", "corn");
    Company& co = rich(game, 1.5e6);
    // Worked out anew at each call, because both the cash and what the lines leave change when
    // money is saved or borrowed.
    const auto missing = [&](double price) {
        return missing_to_build(co, "workshop", price, left_by_lines(game, co).value());
    };
    for (const double price : {0.99 * co.cash, 1.5 * co.cash}) { // the month's money is short, and the till
        const Company before = co;
        const MissingMoney sums = missing(price);
        EXPECT_GT(sums.to_borrow, 0);
        EXPECT_GE(sums.to_borrow, sums.to_save);
        co.cash += sums.to_save;
        EXPECT_EQ(missing(price).to_save, 0);
        // Saving and borrowing are two separate remedies, so the company is put back before the
        // second is tried. co refers to the player inside the game, which is why take_loan shows
        // in it.
        co = before;
        take_loan(game, sums.to_borrow);
        EXPECT_EQ(missing(price).to_borrow, 0);
        co = before;
    }
}

TEST(Production, a_new_line_is_told_when_the_month_may_not_pay_for_it) {
    for (const double share : {0.5, 0.8, 1.2, 2.0}) {
        Game game = founded();
        built(game, "farm", "corn");
        Unit& factory = built(game, "factory");
        assign_slot(game, factory.id, 0, "fabric");
        Company& co = game.player();
        const FullWork cost = full_work(game, co, &factory.slots[0]);
        co.debt = 1e12;
        // The cash is a share of what the lines ahead and this one need together: at 0.5 and 0.8
        // the line goes short, at 1.2 and 2.0 it doesn't.
        co.cash = (cost.before + cost.line) * share;
        const auto lacks = [&](const Unit& unit) {
            return may_lack_money(game, co, unit, unit.slots[0], full_work(game, co, &unit.slots[0]));
        };
        const bool told = lacks(factory);
        EXPECT_EQ(told, share < 1) << share;
        EXPECT_FALSE(lacks(co.units[0])) << "raw goods never wait";
        advance_month(game);
        // Holds the warning against the month as it was played: a line that was warned of must
        // fall below full work, and one that wasn't must reach it.
        EXPECT_EQ(get_unit(game, factory.id)->slots[0].util < 0.99, told) << share;
        EXPECT_FALSE(lacks(factory)) << "its page now tells what happened";
    }
}

TEST(Research, learns_nothing_beyond_the_top) {
    Game game = founded();
    Unit& lab = built(game, "lab", "corn");
    double& tech = rich(game).tech[id(game, "corn")];
    tech = 40;
    _tick_research(game, game.player());
    EXPECT_GT(lab.slots[0].util, 0);
    // Each bench adds as many points as its util, so two benches on one product simply add up.
    EXPECT_NEAR(tech, 40 + lab.slots[0].util + lab.slots[1].util, 1e-9);
    // Only a tenth of a point is left to learn. The first bench takes it and shows a util of 0.1;
    // the second finds nothing and stays at 0, so the sum can't pass 100.
    tech = 99.9;
    std::string told;
    const Connection hears = game.news.connect([&](const std::string& text) { told += text; });
    _tick_research(game, game.player());
    EXPECT_NEAR(lab.slots[0].util, 0.1, 1e-9);
    EXPECT_EQ(lab.slots[1].util, 0);
    EXPECT_EQ(tech, 100);
    EXPECT_EQ(told, lab.name + " has nothing left to learn about Corn.") << "once for both benches";

    const double cash = game.cash();
    _tick_research(game, game.player());
    EXPECT_TRUE(told.ends_with("Corn.")) << "nor is it told again";
    EXPECT_EQ(game.cash(), cash) << "there is nothing left to learn";
    EXPECT_EQ(monthly_out(game).research, 0);
}

TEST(Building, only_what_lifts_a_citys_demand_is_announced_so) {
    for (const std::string_view before : {"shop", "airport", "themepark"}) {
        Game game = founded();
        rich(game, 1e10);
        built(game, before);
        // The first building's own news must go, or a theme park's announcement would be taken for
        // the airport's.
        game.feed.clear();
        built(game, "airport");
        const bool told = std::ranges::any_of(game.feed, [](const StoryEntry& news) {
            return news.text.ends_with("Demand across the city is climbing.");
        });
        // After a shop the airport is the first to lift demand. Where an airport or a theme park
        // already stands, another airport adds nothing to announce.
        EXPECT_EQ(told, before == "shop") << before;
    }
}

TEST(Research, tells_once_what_may_be_made_whoever_learnt_it) {
    for (const auto& [by_model, at_bench] : {std::pair{true, false}, {false, true}, {true, true}}) {
        SCOPED_TRACE(by_model ? at_bench ? "by a model, with a bench at work on it" : "by a model" : "at a bench");
        Game game = founded();
        if (by_model) {
            UnitSlot& model = built(game, "ai_lab").slots[0];
            assign_slot(game, game.player().units[0].id, 0, "foundation");
            model.progress = 1;
        }
        if (at_bench) built(game, "lab", "laptop");
        Company& co = rich(game);
        // Just a thousandth short of the unlock, so research crosses the line within the three
        // ticks below; the later ones show that the news isn't repeated.
        co.tech[id(game, "laptop")] = game.products[game.products.find("laptop")].unlock - 0.001;
        for (int month = 0; month < 3; ++month) _tick_research(game, co);
        const std::string told = "R&D BREAKTHROUGH: Laptop is ready for production.";
        const std::string next = at_bench ? " Put it on sale, and give its lab the next." : "";
        // The whole text is matched, so an entry with the wrong ending would count as missing: the
        // advice about the lab belongs there only if a bench works on the product.
        EXPECT_EQ(std::ranges::count(game.feed, told + next, &StoryEntry::text), 1);
        EXPECT_EQ(game.timeline.back().text, "Unlocked Laptop.");
    }
}

TEST(Retail, shares_the_city_and_marks_the_shelf_that_runs_short) {
    Game game = founded();
    built(game, "store");
    built(game, "store");
    Company& co = rich(game);
    for (Unit& unit : co.units) assign_slot(game, unit.id, 0, "bread");
    const size_t bread = id(game, "bread");
    co.auto_buy[bread] = false;
    _deposit(co, static_cast<int>(bread), 100, 100, 60);
    _tick_retail(game);
    // Shelves are served in the order of the units. With nothing bought in, the first takes all
    // 100 loaves; the second sells none and is marked as short, not as unwanted.
    EXPECT_EQ(co.units[0].slots[0].sold, 100);
    EXPECT_FALSE(co.units[0].slots[0].sold == 0);
    EXPECT_TRUE(co.units[1].slots[0].ran_short);
    EXPECT_EQ(co.units[1].slots[0].sold, 0);
    EXPECT_NEAR(co.rec.revenue, 100 * co.units[0].slots[0].price, 1e-6);
    EXPECT_NEAR(co.rec.cogs, 100, 1e-6);
    EXPECT_GT(game.share_of_market[bread], 0);
    EXPECT_EQ(game.share_of_market[id(game, "car")], 0);
}

TEST(Retail, a_dearer_shelf_sells_less) {
    Game game = founded();
    built(game, "store", "bread");
    UnitSlot& shelf = rich(game).units[0].slots[0];
    // Kept apart because the loop overwrites the shelf's price; without it the factors would
    // multiply each other.
    const double usual = shelf.price;
    double before = 1e9;
    for (const double price : {1.0, 1.3, 1.7, 2.2}) {
        shelf.price = price * usual;
        _tick_retail(game);
        EXPECT_LT(shelf.sold, before) << "at " << price << " of the usual price";
        EXPECT_NEAR(shelf.revenue, shelf.sold * shelf.price, 1e-6) << "each pays what the shelf asks";
        before = shelf.sold;
    }
}

TEST(Marketing, a_brand_at_its_ceiling_is_not_charged) {
    Game game = founded();
    Company& co = rich(game);
    const size_t bread = id(game, "bread");
    co.brand[bread] = 50;
    _tick_marketing(game, co);
    // A month without advertising costs a brand of 50 a loss of 1.5.
    EXPECT_DOUBLE_EQ(co.brand[bread], 48.5);

    set_ad_budget(game, "bread", 50'000);
    double spent = 0;
    // At 50,000 a month, 200 months take 10 million, a hundredth of what rich() gave, so money
    // never cuts the campaign short. spent keeps the last month, when the brand has long settled.
    for (int month = 0; month < 200; ++month) {
        const double before = co.cash;
        _tick_marketing(game, co);
        spent = before - co.cash;
    }
    EXPECT_EQ(spent, 50'000) << "the brand holds its level against the monthly loss";
    co.brand[bread] = 100;
    const double cash = co.cash;
    _tick_marketing(game, co);
    EXPECT_EQ(co.cash, cash);
}

TEST(Helpers, who_is_paid_to_lower_a_cost_lowers_it) {
    const auto upkeep = [](Game& game) { return charged_upkeep(game, game.player().units[0]); };
    const auto goods = [](Game& game) {
        return _withdraw(game, game.player(), game.products.find("bread"), 100, true).cost;
    };
    // Sales are negated so that more of them reads as a lower cost and fits the one comparison at
    // the end.
    const auto unsold = [](Game& game) {
        _tick_retail(game);
        return -game.player().units[0].slots[0].sold;
    };
    const struct {
        std::string_view who; // a business, or a possession of the founder's
        std::string_view line;
        double (*cost)(Game&);
    } cases[] = {
        {"ranch", "", upkeep},
        {"power", "", upkeep},
        {"hq", "coo", upkeep},
        {"hq", "buyer", goods},
        {"warehouse", "", goods},
        {"construction", "", [](Game& game) { return build_cost(game, "store", free_plot(game)); }},
        {"townhouse", "", [](Game& game) { return effective_interest_rate(game); }},
        {"vineyard", "", [](Game& game) { return merger_cost(game, game.rivals[0]); }},
        {"vineyard", "", [](Game& game) { return begin_talks(game, game.rivals[0].name)->reserve; }},
        {"manor", "", [](Game& game) { return _event_scale(game, event_spec("flood")); }},
        {"manor", "",
         [](Game& game) {
             // A setback comes by chance, so seeds are tried until one brings a claim. Both games
             // walk through the same seeds from 0, which keeps the comparison repeatable.
             for (uint64_t seed = 0; seed < 1'000 && game.player().rec.claims == 0; ++seed) {
                 game._rng.set_seed(seed);
                 _tick_setbacks(game, game.player());
             }
             return game.player().rec.claims;
         }},
        // What a campaign and a shelf fail to reach.
        {"agency", "house:bread",
         [](Game& game) {
             _tick_marketing(game, game.player());
             return 100 - game.player().brand[id(game, "bread")];
         }},
        {"airport", "", unsold},
        {"home_keep", "", unsold},
    };
    Game alone = founded();
    const int city = 1; // what helps a city alone helps its own
    built(alone, "store", "bread", city);
    set_ad_budget(alone, "bread", 50'000);
    alone.player().history.assign(12, {.revenue = 1e7});
    alone.rivals[0].held = 0.6 * alone.rivals[0].shares;
    rich(alone);
    for (const auto& c : cases) {
        Game before = alone;
        Game after = alone;
        // One name column serves both kinds: what the catalogue of buildings doesn't know is taken
        // to be a possession. A misspelt building would thus end up among the luxuries.
        if (Db::BUILDINGS.has(c.who))
            built(after, c.who, c.line, city);
        else
            after.luxuries.push_back({.id = std::string(c.who)});
        // Evens out the money again, so that the price of the helper can't make its game differ
        // from the one without it.
        rich(after);
        EXPECT_LT(c.cost(after), c.cost(before)) << c.who << ' ' << c.line;
    }
    const double usual = upkeep(alone);
    alone.rules.fields.upkeep_mult = alone.rules.upkeep_mult() / 2;
    EXPECT_DOUBLE_EQ(upkeep(alone), usual / 2) << "the rules of the run";
}

TEST(Surplus, sells_what_the_month_did_not_use) {
    Game game = founded();
    Company& co = rich(game);
    const int bread = game.products.find("bread");
    _deposit(co, bread, 150, 150, 50);
    // Stock up to the month's use is kept. Of 150 pieces with 100 used, 50 are sold at a discount,
    // and since each cost 1, the trading result is the proceeds less 50.
    _note_use(co, bread, 100);
    _tick_surplus(game, co);
    const double proceeds = 50 * game.market_price[id(game, "bread")] * Db::SELL_DISCOUNT;
    EXPECT_DOUBLE_EQ(co.stock[id(game, "bread")].qty, 100);
    EXPECT_NEAR(co.cash, 1e9 + proceeds, 1e-3);
    EXPECT_NEAR(co.rec.trading, proceeds - 50, 1e-6);
}

TEST(Economy, prices_stay_within_their_band_and_recover_from_trades) {
    Game game = founded();
    const size_t bread = id(game, "bread");
    double highest = 0;
    for (int month = 0; month < 600; ++month) {
        // For 300 months demand is far beyond what the market can bear, then for 300 there is
        // none. The first half must reach the highest pressure, the second must let it die away to
        // zero.
        game._market_flow[bread] += month < 300 ? 1e12 : 0;
        _tick_economy(game);
        _tick_prices(game);
        EXPECT_GT(game.economy, 0.81);
        EXPECT_LT(game.economy, 1.19);
        const double base = Db::base_price(game.products, static_cast<int>(bread));
        ASSERT_GE(game.market_price[bread], 0.7 * base);
        ASSERT_LE(game.market_price[bread], 2 * base);
        highest = std::max(highest, market_pressure(game, static_cast<int>(bread)));
    }
    EXPECT_DOUBLE_EQ(highest, Db::PRESSURE_MAX);
    EXPECT_NEAR(market_pressure(game, static_cast<int>(bread)), 0, 1e-9);
}

} // namespace
} // namespace quorvane
