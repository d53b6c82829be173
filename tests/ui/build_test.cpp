/*
 * Plays through the page on which a plot gets its building and reads its buttons and labels as a
 * player would. Most tests set cash, rules or cities directly in the game, then open or refresh
 * the page and look for the words that must or must not appear. Where the page names a sum or a
 * number of businesses, the simulation's own functions supply the value, so page and rules cannot
 * drift apart unnoticed. After a change to a filter or to the game, the page needs a refresh or a
 * signal, and mostly some frames, before it is read.
 */
#include "scene.h"

#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/production.h"
#include "simulation/business/shelves.h"
#include "simulation/business/works.h"
#include "simulation/company/credit.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "ui/business/build_screen.h"
#include "ui/kit/kept_choices.h"

#include <algorithm>

using namespace quorvane;

namespace {

struct BuildTest : PageTest {
    int plot = 0;

    void SetUp() override {
        PageTest::SetUp();
        // Rich enough that cash stands in the way only where a test lowers it.
        game.player().cash = 1e9;
        plot = free_plots(game).front();
    }
    // What is chosen on one page is kept for the next, so it is cleared here; otherwise a filter
    // from one test could hide buildings in another.
    void TearDown() override { kept_choices(game) = {}; }
    BuildScreen* build_page() {
        auto* page = show<BuildScreen>(plot);
        return page;
    }
    // Compares the whole text of a button, unlike a search for words, so a longer label that
    // contains the text is not counted.
    int count(std::string_view text) {
        return static_cast<int>(
            std::ranges::count_if(all_of<Button>(*shell.content), [&](Button* b) { return b->text() == text; }));
    }
};

} // namespace

TEST_F(BuildTest, buildings_are_shown_fifteen_at_a_time) {
    // Enough for the dearest building, since a button that cannot be paid for has another text and
    // would be missing from the count.
    game.player().cash = 1e13;
    BuildScreen* page = build_page();
    int hidden = static_cast<int>(Db::BUILDINGS.size()) - 15;
    // With 50 buildings, 35 are hidden at first: the loop presses at 35 and at 20 and leaves 5 for
    // the last button. With 45 it presses once at 30, and exactly 15 remain, which the last button
    // shows.
    for (; hidden > 15; hidden -= 15) press(fill("Show 15 more  ·  %d still to see", hidden));
    press(fill("Show the last %d", hidden));
    EXPECT_EQ(count("Build here"), std::ssize(Db::BUILDINGS));
    page->refresh();
    EXPECT_EQ(count("Build here"), std::ssize(Db::BUILDINGS)) << "a month's end hides nothing";
    press("Affordable now");
    EXPECT_EQ(count("Build here"), 15) << "another list begins at its top";
}

TEST_F(BuildTest, the_next_plot_lists_what_was_chosen_on_the_last) {
    plot = cheapest_plot(game);
    build_page();
    press("All types  ·  by cost  ▼");
    press("Retail");
    press("Affordable now");
    // Low enough to make the filter matter, and changed before the page is opened again, so the
    // list must combine the kept choices with the new cash.
    game.player().cash = 2e6;
    build_page();
    EXPECT_TRUE(button("Retail  ·  by cost  ▼"));
    EXPECT_GT(count("Build here"), 0);
    EXPECT_EQ(count("Not enough cash"), 0) << "only what can be paid for";
    // With nothing to pay for, the kept filter would leave the list empty. The page then shows
    // what is too dear instead.
    game.player().cash = 0;
    build_page();
    EXPECT_GT(count("Not enough cash"), 0) << "an empty page tells nothing";
}

TEST_F(BuildTest, buttons_follow_the_cash_without_a_rebuild) {
    build_page();
    EXPECT_GT(count("Build here"), 0);
    game.player().cash = 0;
    // The signal alone must bring the buttons up to date; refresh() is not called, because the
    // test would then prove nothing about it.
    game.state_changed.emit();
    frames();
    EXPECT_EQ(count("Build here"), 0);
    EXPECT_EQ(count("Not enough cash"), 15);
}

TEST_F(BuildTest, an_overdraft_is_not_green) {
    game.player().cash = -2e6;
    build_page();
    const auto labels = all_of<Label>(*shell.content);
    const auto cash = std::ranges::find(labels, "-$2,000,000", &Label::text);
    ASSERT_NE(cash, labels.end());
    EXPECT_EQ((*cash)->colour(), Ui::readable(Ui::BAD));
}

TEST_F(BuildTest, the_longest_reason_does_not_widen_the_page) {
    // The rule puts the same long sentence on each of the fifteen buttons, and the page must still
    // fit 720 with its padding on both sides.
    game.rules.fields.no_building = true;
    BuildScreen* page = build_page();
    EXPECT_EQ(count("This run builds nothing. The markets are the whole game."), 15);
    EXPECT_LE(page->body->min_width(), 720 - 2 * Screen::EDGE_PAD);
}

TEST_F(BuildTest, categories_keep_their_headings_when_nothing_is_affordable) {
    game.player().cash = 0;
    build_page();
    press("All types  ·  by cost  ▼");
    press("Category");
    // By category an affordable list without entries keeps its headings and does not fall back to
    // buildings that are too dear, as the list by cost does.
    press("Affordable now");
    EXPECT_TRUE(says("STARTER"));
    EXPECT_EQ(count("Not enough cash"), 0);
    press("Cost");
    EXPECT_FALSE(says("STARTER"));
}

TEST_F(BuildTest, a_heading_comes_with_its_buildings) {
    build_page();
    press("All types  ·  by cost  ▼");
    press("Category");
    EXPECT_TRUE(says("FOOD & LEISURE"));
    // A heading is held back until the first of its buildings is shown, so the end of the first
    // fifteen must not leave one standing alone.
    EXPECT_FALSE(says("HEALTH & LEARNING")) << "its buildings are on the next page";
    press(fill("Show 15 more  ·  %d still to see", Db::BUILDINGS.size() - 15));
    EXPECT_TRUE(says("HEALTH & LEARNING"));
}

TEST_F(BuildTest, a_cheaper_city_needs_a_plot_to_build_on) {
    ASSERT_GT(game.cities.size(), 2u);
    // Puts the cities on an equal footing and closes them, so that the three opened next are the
    // whole choice and their rents decide.
    for (City& city : game.cities) city.open = false, city.rent = 1;
    for (const int city : {0, 1, 2}) game.cities[city].open = true;
    game.cities[1].rent = 0.5;
    game.cities[2].rent = 0.8;
    BuildScreen* page = build_page();
    EXPECT_TRUE(says("Cheaper in " + game.cities[1].name));
    // The plots of a city run from its first_plot up to that of the next one. An estate on each of
    // them leaves no room there, so the advice must pass on from rent 0.5 to rent 0.8.
    for (int at = game.cities[1].first_plot; at < game.cities[2].first_plot; ++at) game.plots[at].estate = "townhouse";
    page->refresh();
    EXPECT_TRUE(says("Cheaper in " + game.cities[2].name));
}

TEST_F(BuildTest, a_bank_tells_what_its_capital_takes) {
    build_page()->cat_filter = "Finance";
    shell.stack.back()->refresh();
    frames();
    EXPECT_TRUE(says("Up to $8,000,000 more goes in as its capital"));
    // Both are read before build(), which takes the price and the capital from the cash. With 1e9
    // there is enough for the full 8 million.
    const double cash = game.cash(), price = build_cost(game, "bank", plot);
    build(game, "bank", plot);
    EXPECT_NEAR(cash - game.cash(), price + 8e6, 1);
}

TEST_F(BuildTest, whoever_buys_with_the_lines_money_is_told) {
    constexpr std::string_view WARNING = "! Goods and wages here would lack money next month. Save up $";
    Company& co = game.player();
    // Opens the page with the given cash and no credit, and tells whether the warning appears. It
    // leaves cash, debt and category as they were set, which the steps at the end rely on.
    const auto told = [&](double cash, std::string_view category) {
        co.cash = cash;
        co.debt = 1e12; // nobody lends more
        build_page()->cat_filter = category;
        shell.stack.back()->refresh();
        frames();
        return says(WARNING);
    };
    EXPECT_FALSE(told(4e6, "Retail")) << "there are no lines";
    // The farm takes the plot, so another free one is needed before the page can be opened again.
    // Its corn is the line whose money the warning is about.
    const int farm = build(game, "farm", plot);
    plot = free_plots(game).front();
    assign_slot(game, farm, 0, "corn");
    // With price and lines together the shop can be bought and the old lines kept going, but
    // nothing is left for the goods and wages of the shop itself.
    const double price = build_cost(game, "shop", plot), lines = full_work(game, co).before;
    EXPECT_TRUE(told(price + lines, "Starter"));
    EXPECT_FALSE(told(price - 1, "Starter")) << "nobody can buy one";
    EXPECT_FALSE(told(price + lines, "Property")) << "they buy no goods";
    EXPECT_FALSE(told(1e12, "Retail"));

    // Called for its effect: the last question was about Retail with plenty of cash, and the page
    // must be back at Starter with little.
    told(price + lines, "Starter");
    co.debt = 0;
    shell.stack.back()->refresh();
    frames();
    EXPECT_FALSE(says(WARNING));
    EXPECT_FALSE(says("or borrow")) << "its credit pays for it";
    co.cash = price;
    // What can still be borrowed is the limit less the debt, here the lines' money plus 380,000.
    // The cash covers the price alone, so the warning appears, but it now offers a loan as a way
    // out.
    co.debt = credit_limit(game) - lines - 3.8e5; // the bank lends what the lines and half a month's goods take
    shell.stack.back()->refresh();
    frames();
    EXPECT_TRUE(says("Save up or borrow $")) << "and it suffices";
}

TEST_F(BuildTest, what_seldom_pays_is_told_before_it_is_paid) {
    // Counts the labels that contain the warning, so a test can tell one building with it from
    // two.
    const auto told = [&](std::string_view category, std::string_view warning) {
        build_page()->cat_filter = category;
        shell.stack.back()->refresh();
        frames();
        const auto labels = all_of<Label>(*shell.stack.back());
        return std::ranges::count_if(
            labels, [&](const Label* each) { return each->text().find(warning) != std::string_view::npos; });
    };
    EXPECT_EQ(told("Finance", "Few earn back what they cost within ten years."), 2) << "banks and insurers";
    EXPECT_GT(told("Corporate", " with slumps"), 0);
    game.rules.fields.econ_bias = 0.004;
    EXPECT_EQ(told("Corporate", " with slumps"), 0) << "an endless boom has none";
    EXPECT_GT(told("Corporate", "Pays for itself in"), 0);
    game.rules.fields.econ_bias = 0;
    constexpr std::string_view FREIGHT = "Costs more than it collects until you run ";
    EXPECT_EQ(told("Logistics & Transport", FREIGHT), 1);
    const int needed = businesses_to_pay(game, "logistics", plot);
    EXPECT_EQ(told("Logistics & Transport", fill("%s%d businesses.", FREIGHT, needed)), 1);
    // Checks the promised number against the simulation: with one business fewer the freight must
    // fall short of its upkeep, and with the promised number it must cover it.
    for (const int businesses : {needed - 1, needed}) {
        Game run = game;
        run.economy = 1;
        Unit& freight = *get_unit(run, build(run, "logistics", plot));
        // A copy on purpose. Resizing the units of the run's own company could move them in
        // memory, and freight refers to one of them.
        Company co = run.player();
        co.units.resize(businesses);
        _tick_utility(run, co, freight);
        EXPECT_EQ(freight.revenue >= charged_upkeep(run, freight), businesses == needed) << businesses;
    }
    // The building on offer counts as a business too. If 6 were needed, 4 farms and the freight
    // make 5 and the warning stays; the fifth farm makes it 6 and the warning goes.
    game.player().units.assign(needed - 2, {.id = 1000, .type = "farm"});
    EXPECT_EQ(told("Logistics & Transport", FREIGHT), 1);
    game.player().units.push_back(game.player().units.front());
    EXPECT_EQ(told("Logistics & Transport", FREIGHT), 0) << "it is the last of them";
}

TEST_F(BuildTest, only_what_loses_nothing_by_it_is_sent_to_the_cheapest_city) {
    constexpr int there = 1;
    for (City& city : game.cities) city.rent = 1;
    game.cities[there].rent = 0.5;
    game.cities[there].open = true;
    // Looks for the advice with its exact sum. The rents are 1 here and 0.5 there, so the building
    // costs half as much.
    const auto sent = [&](std::string_view type) {
        BuildScreen* page = build_page();
        page->cat_filter = Db::BUILDINGS[type].cat;
        page->refresh();
        frames();
        return says(fill("Cheaper in %s: %s", game.cities[there].name, fmt_money(build_cost(game, type, plot) / 2)));
    };
    for (const char* type : {"farm", "workshop", "store", "office"}) EXPECT_TRUE(sent(type)) << type;
    for (const char* type : {"university", "fund", "apartments", "housing", "casino", "spa"}) {
        game.player().cash = 1e9;
        EXPECT_FALSE(sent(type)) << type;
        // With seven tenths of the price the building is out of reach here but not there, where it
        // costs five tenths. The advice is then right even for the types that are otherwise not
        // sent away.
        game.player().cash = build_cost(game, type, plot) * 0.7;
        EXPECT_TRUE(sent(type)) << type << " can only be paid for there";
    }
}

TEST_F(BuildTest, a_run_in_a_steady_slump_does_not_promise_a_normal_year) {
    for (const double width : {720.0, 2048.0}) {
        stage.set_size({width, 1280});
        for (const double lean : {0.0, -0.004}) {
            // Set in each round, also to 0, because the second width would otherwise begin with
            // the slump of the first.
            game.rules.fields.econ_bias = lean;
            BuildScreen* page = build_page();
            page->cat_filter = "Corporate";
            page->refresh();
            EXPECT_EQ(says("in its slump nearly all such buildings lose money."), lean < 0) << width;
        }
    }
}

TEST_F(BuildTest, a_new_business_takes_the_place_of_the_page) {
    // Gives the build page another one beneath it, so that there is something to show once it has
    // gone.
    show<Screen>();
    build_page();
    press("Build here");
    EXPECT_GT(game.plots[plot].unit, 0);
    EXPECT_FALSE(says("Available cash"));
}
