/*
 * Checks what the city tab tells the founder: the greeting, the first steps, the list of problems
 * and tips, the state of the company and the ways to win. The other tabs come in where they must
 * agree with it or where a warning leads. Tests write a situation straight into the game, show a
 * tab built from it and search its texts. Since a tab is built from the state at that moment, a
 * change to the game is followed by a new show before anything is read.
 */
#include "ui/company/city_tab.h"

#include "catalogue/scenarios.h"
#include "scene.h"
#include "simulation/business/shelves.h"
#include "simulation/goals/goals.h"
#include "simulation/run/alerts.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "ui/company/finance_tab.h"
#include "ui/company/market_tab.h"
#include "ui/founder/founder_tab.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <functional>
#include <set>

namespace quorvane {
namespace {

class CityTabTest : public PageTest {};

// Both sides of each change are tried: morning runs from 4 to 11, afternoon from 12 to 17, and
// evening from 18 through midnight to 3.
TEST_F(CityTabTest, greets_by_the_hour) {
    const std::pair<int, std::string_view> cases[] = {
        {0, "Good evening"},    {3, "Good evening"},    {4, "Good morning"},  {11, "Good morning"},
        {12, "Good afternoon"}, {17, "Good afternoon"}, {18, "Good evening"}, {23, "Good evening"}};
    for (const auto& [hour, greeting] : cases) EXPECT_EQ(CityTab::greeting(hour), greeting) << hour;
}

TEST_F(CityTabTest, greets_by_the_first_name_or_by_the_whole_one_where_that_is_a_letter) {
    for (const auto& [name, greeted] :
         {std::pair{"Ada Stone", ", Ada|"}, {"A. Mogul", ", A. Mogul|"}, {"Cher", ", Cher|"}}) {
        game.player_name = name;
        std::string all;
        // The bar after each text marks its end, so ", Ada|" is not found in ", Ada Stone|".
        for (const Control* control : all_controls(*show<CityTab>())) all += read(*control).text + "|";
        EXPECT_NE(all.find(greeted), std::string::npos) << name;
    }
}

TEST_F(CityTabTest, a_new_founder_is_shown_where_to_begin) {
    show<CityTab>();
    EXPECT_TRUE(says("Build your first business"));
    EXPECT_FALSE(says("Stock every shelf"));
    EXPECT_FALSE(says("Stay profitable"));
    EXPECT_TRUE(says("SUGGESTIONS"));
    press("Take the guided opening");
    // The shell of the tests notes the name of what was asked for.
    EXPECT_EQ(shell.called, std::vector<std::string>{"start_tutorial"});
    press("Open the map");
    EXPECT_EQ(shell.stack.size(), 2u);
}

TEST_F(CityTabTest, a_run_that_builds_nothing_is_not_told_to_build) {
    game.rules.fields.no_building = true;
    show<CityTab>();
    EXPECT_FALSE(says("first business"));
    EXPECT_FALSE(button("Take the guided opening"));
    EXPECT_FALSE(button("Open the map"));
    EXPECT_FALSE(says("to build"));
}

TEST_F(CityTabTest, problems_come_before_tips_and_the_rest_is_counted) {
    int i = 0;
    // Six shops with two empty shelves each give the 0/12 below and a problem apiece. Four are
    // listed, Shop 0 to Shop 3, and the other two are counted.
    for (const char* type : {"store", "mall", "pharmacy", "dealer", "supermarket", "shop"}) {
        Unit unit{.id = 100 + i, .type = type, .name = "Shop " + std::to_string(i)};
        unit.slots.resize(2);
        game.player().units.push_back(unit);
        ++i;
    }
    show<CityTab>();
    EXPECT_TRUE(says("NEEDS ATTENTION"));
    EXPECT_TRUE(says("+2 more"));
    EXPECT_TRUE(says("Shop 3 has"));
    EXPECT_FALSE(says("Shop 4 has"));
    EXPECT_FALSE(says("is sitting idle")) << "a tip, while problems fill the list";
    EXPECT_TRUE(says("Stock every shelf  ·  0/12"));
    press("+2 more  ›");
    EXPECT_TRUE(says("MY BUSINESSES  ·  6"));
}

// Each shop has four kinds of goods that ran out, bread on two shelves. With the month's loss that
// makes 4 + 4 + 1 = 9 problems, of which four are listed and five counted. The second line about
// Worst comes only after Better and the loss have had theirs.
TEST_F(CityTabTest, no_shop_fills_the_list_of_problems) {
    const auto shop = [this](int id, const char* name, double net) {
        Unit unit{.id = id, .type = "store", .name = name};
        unit.fin.net = net;
        for (const char* goods : {"bread", "bread", "soda", "shoes", "tshirt"}) {
            unit.slots.emplace_back().product.set(game.products, goods);
            unit.slots.back().ran_short = true;
            unit.slots.back().price = 1e9;
        }
        game.player().units.push_back(unit);
    };
    game.player().budget = 1e9;
    // The net result decides which shop is named first.
    shop(100, "Worst", -9);
    shop(101, "Better", 9);
    game.player().history.push_back({.net = -1'000});
    show<CityTab>();
    std::vector<std::string> told;
    // Picks out just the two kinds of problem made above, in the order they stand on the page.
    for (const Label* label : all_of<Label>(*shell.stack.back()))
        if (label->text().find(" ran out of ") != std::string::npos || label->text().starts_with("Lost "))
            told.push_back(label->text());
    EXPECT_EQ(told, (std::vector<std::string>{"Worst ran out of Bread.", "Better ran out of Bread.",
                                              "Lost $1,000 last month.", "Worst ran out of Soft Drink."}));
    EXPECT_TRUE(says("+5 more")) << "Bread is told once";
}

TEST_F(CityTabTest, what_needs_attention_is_in_sight_on_a_phone) {
    // True when the tip begins higher than the map's button and not in a column to its right. It
    // is false as well when the tip is not shown at all.
    const auto above_the_map = [this](double width) {
        stage.set_size({width, 1280});
        Page* page = show<CityTab>();
        const auto labels = all_of<Label>(*page);
        const auto tip = std::ranges::find_if(
            labels, [](const Label* label) { return label->text().starts_with("Tap a plot on the map"); });
        if (tip == labels.end()) return false;
        const Rect told = (*tip)->global_rect(), map = button("Open city map")->global_rect();
        return told.y < map.y && told.x < map.right();
    };
    EXPECT_TRUE(above_the_map(720));
    EXPECT_FALSE(above_the_map(2048)) << "beside it, as ever";
}

TEST_F(CityTabTest, a_warning_leads_to_where_it_is_put_right) {
    Company& co = game.player();
    // Shows the tab anew, looks for the warning and follows its button. The frames let the page it
    // leads to be built before the caller reads it.
    const auto follow = [this](std::string_view warning, std::string_view press_it) {
        show<CityTab>();
        EXPECT_TRUE(says(warning));
        EXPECT_TRUE(press_first(press_it));
        frames();
    };
    co.history = {{.net = -1e6}};
    set_ad_budget(game, "bread", 2.5e6);
    follow("Lost $1,000,000 last month. Advertising is set to take $2,500,000 a month.", "Open");
    EXPECT_TRUE(says("WHAT YOU ARE ADVERTISING"));
    // Each cause is taken away again before the next is set up, so that its warning does not stand
    // in the way of the next one.
    set_ad_budget(game, "bread", 0);

    Unit& lab = co.units.emplace_back(Unit{.id = 100, .type = "lab", .plot = 0, .name = "Think Tank"});
    lab.slots.emplace_back().product.set(game.products, "bread");
    lab.slots[0].budget = 2e6;
    follow("Research is set to take $2,000,000 a month.", "Manage");
    EXPECT_TRUE(says("Monthly research budget"));
    co.units[0].slots[0].budget = 0;

    co.debt = 1e12;
    follow("Close what loses money", "Open");
    EXPECT_TRUE(says("MY BUSINESSES"));
    co.debt = 0;

    Unit& store = co.units.emplace_back(Unit{.id = 101, .type = "store", .plot = 0, .name = "Corner"});
    for (int slot = 0; slot < 5; ++slot) {
        store.slots.emplace_back().product.set(game.products, "bread");
        store.slots.back().price = 1e9;
        store.slots.back().ran_short = true;
    }
    // The advice to put in one's own money needs a founder who has some.
    game.personal_cash = 5e6;
    follow("There is no money to fill 5 shelves. Put in your own.", "Open");
    EXPECT_TRUE(says("Invest in company"));
}

TEST_F(CityTabTest, every_alert_leads_somewhere) {
    // Adds a shop with five shelves of one kind of goods to the given run, and returns it for
    // further changes.
    const auto shop = [](Game& run, std::string_view goods = "bread") -> Unit& {
        Unit& store = run.player().units.emplace_back(Unit{.id = 100, .type = "store", .plot = 0, .name = "Corner"});
        for (int slot = 0; slot < 5; ++slot) store.slots.emplace_back().product.set(run.products, goods);
        return store;
    };
    // Each entry brings a run into a state that should raise alerts of a certain kind; the first
    // leaves it as it begins.
    const std::function<void(Game&)> COMPANIES[] = {
        [](Game&) {},
        [](Game& run) { run.player().debt = 1e12; },
        [&](Game& run) { shop(run), run.player().debt = 1e12; },
        [&](Game& run) { shop(run), run.player().debt = run.cash() * 0.9; },
        [&](Game& run) { shop(run), run.player().history = {{.net = -1}}; },
        [&](Game& run) { shop(run), set_ad_budget(run, "soda", 1e3); },
        [&](Game& run) {
            for (UnitSlot& shelf : shop(run).slots) shelf.ran_short = true, shelf.price = 1e9;
            run.personal_cash = 5e6;
        },
        [](Game& run) { // a loan pays for the next step
            Company& co = run.player();
            for (int field = 0; field < 10; ++field)
                co.units.push_back({.id = 100 + field, .type = "smallholding", .plot = 0, .name = "Field"});
            co.history.resize(3, {.net = 1e3});
            // The cash covers exactly one workshop on the cheapest plot.
            co.cash = build_cost(run, "workshop", cheapest_plot(run));
        },
        [&](Game& run) { // no land is left
            shop(run);
            run.player().cash = 40e6;
            for (City& city : run.cities) run.countries_open[city.country] = city.open = true;
            // Zero is the position of the first rival, so this takes every plot. All cities are
            // opened first, so that none is left to expand into.
            for (Plot& plot : run.plots) plot.rival = 0;
        },
    };
    std::set<std::string> keys;
    for (const auto& prepare : COMPANIES) {
        // A copy for each entry, so that no state carries over into the next.
        Game run = game;
        prepare(run);
        for (const Alert& alert : alerts(run)) {
            keys.insert(alert.tab);
            EXPECT_TRUE(CityTab::door_of(shell, alert)) << alert.text;
        }
    }
    // Without this the test would also pass if the runs raised no alerts and the loop had nothing
    // to check.
    EXPECT_GE(keys.size(), 6u) << "Some alerts did not show.";
    EXPECT_FALSE(CityTab::door_of(shell, {.tab = "nowhere"}));
    EXPECT_FALSE(CityTab::door_of(shell, {.tab = "city"})) << "where the button stands";
}

TEST_F(CityTabTest, no_merger_is_suggested_since_none_pays) {
    game.player().cash = 1e13;
    // Holding 60% of the shares is control, and there is cash in plenty, so neither is the reason
    // for the silence.
    game.rivals[0].held = game.rivals[0].shares * 0.6;
    show<CityTab>();
    EXPECT_FALSE(says("You control " + game.rivals[0].name));
}

TEST_F(CityTabTest, no_tab_calls_an_insolvent_company_healthy_or_shows_its_worth_in_green) {
    game.player().debt = 900e6;
    // Money in the till is what makes the case: debts of 900 million outweigh it, though cash
    // alone would look fine.
    ASSERT_GT(game.cash(), 0);
    for (const std::string_view key : {"city", "ops", "market", "founder", "finance", "stocks"}) {
        Page* tab = make_tab(shell, key);
        shell.push_screen(tab);
        frames();
        // Not every tab has a side column, and only one that has can say "tight".
        if (tab->build_side(tab->add<Column>(8))) {
            EXPECT_TRUE(says("tight")) << key;
        }
        EXPECT_FALSE(says("healthy")) << key;
        for (const Label* label : all_of<Label>(*tab))
            if (label->text().starts_with("-$")) {
                // A sum below zero must not have the colour of good news.
                EXPECT_NE(label->colour(), Ui::readable(Ui::GOOD)) << key << ' ' << label->text();
            }
    }
}

TEST_F(CityTabTest, an_empty_till_that_the_bank_fills_up_is_not_called_healthy) {
    // An empty till is tight only together with a loss. A profit, or a million in the till, is
    // enough for "healthy".
    const struct {
        double cash, net;
        bool tight;
    } CASES[] = {{0, -1e5, true}, {0, 1e5, false}, {1e6, -1e5, false}};
    for (const auto& [cash, net, tight] : CASES) {
        game.player().cash = cash;
        game.player().units.resize(1);
        // A business worth 50 million keeps the company solvent, so that only the till and the
        // month's result decide.
        game.player().units[0].book = 50e6;
        game.player().history = {MonthBook{.net = net}};
        auto* tab = show<CityTab>();
        tab->build_side(tab->add<Column>(8));
        EXPECT_EQ(says("tight"), tight) << cash << " " << net;
        EXPECT_EQ(says("healthy"), !tight) << cash << " " << net;
    }
}

TEST_F(CityTabTest, a_creators_goal_is_fans_on_every_tab) {
    game.mode = "influencer";
    game.self_creator = Channel{.niche = "gaming", .followers = follower_goal(game) / 4};
    for (Page* tab : std::initializer_list<Page*>{show<CityTab>(), show<MarketTab>(), show<FounderTab>()}) {
        tab->build_side(tab->add<Column>(8));
        std::string side;
        // The last child is the side column that was just added. Reading it alone keeps out what
        // the rest of the tab says.
        for (const Control* control : all_controls(*tab->child(tab->child_count() - 1)))
            side += read(*control).text + "|";
        EXPECT_NE(side.find("|" + fmt_count(follower_goal(game)) + " fans|"), std::string::npos) << side;
        EXPECT_EQ(side.find(fmt_money_short(goal_amount(game))), std::string::npos) << side;
        // The word and the share go together: a tab may leave both out, but not show one without
        // the other. A quarter of the followers needed makes 25.0%.
        EXPECT_EQ(side.find("Progress|") == std::string::npos, side.find("|25.0%|") == std::string::npos) << side;
    }
    show<FinanceTab>();
    EXPECT_TRUE(says("fans  (25.0%)"));
    EXPECT_FALSE(says("counts toward the goal"));
}

TEST_F(CityTabTest, only_what_wins_the_run_is_named_as_a_way_to_win) {
    for (const Db::ScenarioSpec& scenario : Db::SCENARIOS) {
        game.rules = Db::scenario_rules(scenario);
        show<CityTab>();
        EXPECT_FALSE(says("OTHER WAYS TO WIN")) << scenario.id;
        // The objective is shown exactly when the scenario has one to win by.
        EXPECT_EQ(says("THE OBJECTIVE"), scenario_armed(game)) << scenario.id;
    }
    game.rules = Db::preset_rules("standard");
    game.personal_cash = 1e13; // on top of the rich list
    // Two months are held and four are still wanted, so six in all.
    game.alt_hold["richest"] = 2;
    game.year = deadline_year(game) - 1;
    // From month 9 the four months end with the year, just before the deadline. From month 10 the
    // fourth would fall into the deadline's year, and the promise must not be made.
    for (const auto& [month, in_time] : {std::pair{9, true}, {10, false}}) {
        game.month = month;
        show<CityTab>();
        EXPECT_TRUE(says("OTHER WAYS TO WIN"));
        EXPECT_EQ(says("Holding. 4 more months at this and the run is yours."), in_time) << month;
    }
    // Zero years mean no deadline, so the promise is back although the month is still 10.
    game.rules.fields.deadline_years = 0;
    show<CityTab>();
    EXPECT_TRUE(says("Holding. 4 more months"));
}

TEST_F(CityTabTest, a_run_that_was_decided_has_no_goal_to_reach) {
    for (const char* mode : {"business", "influencer"}) {
        game.mode = mode;
        game.goal_announced = false;
        show<CityTab>();
        EXPECT_TRUE(says("Time remaining")) << mode;
        continue_playing(game);
        show<CityTab>();
        EXPECT_TRUE(says("this goal wins nothing more")) << mode;
        // Undone together with goal_announced, so that the second mode starts from a run not yet
        // decided.
        game.deadline_off = false;
    }
    game.mode = "business";
    show<FinanceTab>();
    EXPECT_FALSE(says("counts toward the goal"));
}

TEST_F(CityTabTest, net_worth_counts_toward_a_goal_in_money_alone) {
    // An empty objective leaves the goal in money, the only one that net worth counts toward.
    for (const std::string objective : {"", "six_trades"}) {
        game.rules.scenario_win = objective;
        show<FinanceTab>();
        EXPECT_EQ(says("counts toward the goal"), objective.empty());
    }
}

} // namespace
} // namespace quorvane
