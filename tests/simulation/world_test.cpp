// The map of a run, what opens on it and what stands on it.
#include "catalogue/firms.h"
#include "scene.h"
#include "simulation/business/building.h"
#include "simulation/run/clock.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "simulation/state/speed.h"
#include "simulation/world/world.h"

#include <cmath>

namespace quorvane {
namespace {

// The seed decides the plots' traffic and the cities' demand, while the cities' names stay the
// same from seed to seed. The sizes are compared first because the loop reads both maps by one
// index.
TEST(World, a_seed_gives_one_map) {
    const Game one = founded("standard", 11);
    const Game two = founded("standard", 11);
    const Game other = founded("standard", 12);
    ASSERT_EQ(one.plots.size(), two.plots.size());
    for (size_t i = 0; i < one.plots.size(); ++i) ASSERT_EQ(one.plots[i].traffic, two.plots[i].traffic);
    EXPECT_NE(one.cities[0].demand, other.cities[0].demand);
    EXPECT_EQ(one.cities[0].name, other.cities[0].name);

    int open = 0;
    for (size_t i = 0; i < one.cities.size(); ++i) open += city_open(one, static_cast<int>(i));
    EXPECT_EQ(open, one.rules.cities());
}

TEST(World, licences_climb_and_closed_countries_refuse) {
    Game game = founded();
    game.player().cash = 1e15;
    // The cities below this index are open from the start, so it is also the first one that can be
    // bought. The last city lies in a country that is still closed.
    const int first = game.rules.cities();
    const int abroad = static_cast<int>(game.cities.size()) - 1;
    // Refused in turn for a closed country, for an index one past the end and for a city that is
    // already open. Cash is ample, so it cannot be the reason.
    EXPECT_FALSE(open_city(game, abroad));
    EXPECT_FALSE(open_city(game, static_cast<int>(game.cities.size())));
    EXPECT_FALSE(open_city(game, 0));

    const double appeal = game.cities[static_cast<size_t>(first)].demand *
                          game.cities[static_cast<size_t>(first)].wealth * game.cities[static_cast<size_t>(first)].rent;
    // The base price of the first licence is scaled by demand, wealth and rent, and may differ
    // from that product by up to 500,000.
    EXPECT_NEAR(city_licence_cost(game, first), Db::CITY_LICENCES[0] * appeal, 500'000);
    const double till = game.cash();
    const double price = city_licence_cost(game, first);
    EXPECT_TRUE(open_city(game, first));
    EXPECT_TRUE(city_open(game, first));
    EXPECT_FALSE(open_city(game, first));
    EXPECT_EQ(game.cash(), till - price) << "a licence is paid once";
    City& next = game.cities[static_cast<size_t>(first) + 1];
    // With all three factors at 1 nothing but the base price is left, which shows that one bought
    // licence has moved the next one up a step.
    next.demand = next.wealth = next.rent = 1;
    EXPECT_EQ(city_licence_cost(game, first + 1), Db::CITY_LICENCES[1]);

    const int before = reachable_cities(game);
    const std::string country(city_country(game, abroad));
    EXPECT_TRUE(open_country(game, country));
    EXPECT_FALSE(open_country(game, country));
    // Entering the country does not open its cities. It only brings them within reach, and each
    // still needs its own licence.
    EXPECT_GT(reachable_cities(game), before);
    EXPECT_TRUE(open_city(game, abroad));
}

TEST(World, a_country_costs_its_share_of_a_goal_within_bounds) {
    Game game = founded();
    const auto price = [&](double goal) {
        game.rules.fields.goal = goal;
        return country_entry_cost(game, "de");
    };
    // A tenth of the goal, held between 200,000,000 and 2,500,000,000. A goal of 1e9 would give
    // 100,000,000 and is raised to the lower bound, and 1e12 would give 100,000,000,000 and is cut
    // to the upper one.
    EXPECT_EQ(price(17'500'000'000), 1'750'000'000);
    EXPECT_EQ(price(1'000'000'000), 200'000'000);
    EXPECT_EQ(price(1e12), 2'500'000'000);
}

// Each step removes the earlier obstacles, so the answer names the one that is being tested. Cash
// stays ample until the last step, where it is the only thing missing.
TEST(Building, refuses_in_order) {
    Game game = founded();
    game.player().cash = 1e12;
    const int plot = built(game, "hq").plot;
    EXPECT_EQ(build_block(game, "store", -1), "Not a plot");
    EXPECT_EQ(build_block(game, "store", plot), "Something stands here already");
    const int closed = city_plot_range(game, static_cast<int>(game.cities.size()) - 1);
    // Clears the plot of any rival, or the answer could be that something stands there already.
    game.plots[static_cast<size_t>(closed)].rival = -1;
    EXPECT_EQ(build_block(game, "store", closed), "You cannot trade in this city yet");
    const int free = free_plot(game, plot);
    EXPECT_EQ(build_block(game, "hq", free), "You already have a head office");
    game.player().cash = 0;
    EXPECT_EQ(build_block(game, "store", free), "Not enough cash");
}

TEST(Building, closing_pays_salvage_and_takes_the_footfall_back) {
    Game game = founded();
    const auto before = game.plots;
    // A copy, since the unit is gone after demolish while its id, plot and book value are still
    // needed.
    const Unit cafe = built(game, "cafe");
    EXPECT_FALSE(cafe.aura.empty());
    const double cash = game.cash();
    demolish(game, cafe.id);
    // Closing pays 55% of the book value.
    EXPECT_NEAR(game.cash(), cash + cafe.book * 0.55, 1e-6);
    int changed = 0;
    for (size_t i = 0; i < before.size(); ++i) changed += std::abs(game.plots[i].traffic - before[i].traffic) > 0.051;
    EXPECT_EQ(changed, 0);
    EXPECT_TRUE(game.plots[static_cast<size_t>(cafe.plot)].is_free());
    EXPECT_EQ(get_unit(game, cafe.id), nullptr);
}

// Two cafes may raise the footfall of the same plots. Closing the second has to bring back the
// state with one cafe, not the bare map.
TEST(Building, a_closed_venue_takes_only_its_own_footfall) {
    Game game = founded();
    for (Plot& plot : game.plots) plot.set_traffic(1);
    built(game, "cafe");
    const auto with_one = game.plots;
    demolish(game, built(game, "cafe").id);
    for (size_t i = 0; i < with_one.size(); ++i) EXPECT_DOUBLE_EQ(game.plots[i].traffic, with_one[i].traffic) << i;
}

TEST(Building, books_remember_two_years_and_the_whole_life) {
    Unit unit;
    for (int month = 0; month < 30; ++month) {
        unit.fin = {};
        unit.fin.revenue = 1000;
        _fin_close(unit);
    }
    EXPECT_EQ(unit.log.size(), UNIT_HISTORY);
    // The log keeps only the last UNIT_HISTORY months, yet a window of 0 covers all 30 and gives
    // 30,000. The total for the whole life therefore cannot be summed from the log. A window of 12
    // gives 12,000.
    EXPECT_EQ(unit_window(unit, 0).revenue, 30'000);
    EXPECT_EQ(unit_window(unit, 12).revenue, 12'000);
}

TEST(Clock, runs_whole_months_and_never_more_than_four_a_frame) {
    Game game = founded();
    game.rules.fields.event_mult = 0; // an event stops the clock
    // The clock is stopped at first, and time that passes meanwhile brings no month.
    run_clock(game, 100);
    EXPECT_EQ(game.months_elapsed, 0);
    set_speed(game, 5);
    EXPECT_EQ(game.speed, 1);
    // A month takes 8 seconds at speed 1, which is also what a request for 5 is cut to. 20 seconds
    // make two months and leave 4 over.
    run_clock(game, 20);
    EXPECT_EQ(game.months_elapsed, 2);
    EXPECT_DOUBLE_EQ(game._accum, 4);
    set_speed(game, 1);
    // 40 seconds and the 4 left over would make five months. Only four run, and the remaining time
    // is dropped, so a long frame does not leave a backlog.
    run_clock(game, 40);
    EXPECT_EQ(game.months_elapsed, 6);
    EXPECT_EQ(game._accum, 0);
}

TEST(NewGame, splits_the_capital) {
    struct Case {
        double capital;
        double founding;
        double stake;
    };
    for (const auto& [capital, founding, stake] :
         {Case{4'500'000, -1, 2'700'000}, Case{35'000'000, 99e9, 35'000'000}}) {
        Game game;
        Db::RunRules rules = Db::preset_rules("standard");
        rules.fields.capital = capital;
        rules.fields.founding.reset();
        new_game(game, 3, founding, "Acme", rules);
        EXPECT_DOUBLE_EQ(game.cash(), stake);
        EXPECT_DOUBLE_EQ(game.personal_cash, capital - stake);
        EXPECT_EQ(game.company_name(), "Acme");
    }
    Game game = founded();
    take_funding(game, 1'000'000, 0.25, "Seed");
    // New shares are issued so that the investor holds a quarter of the enlarged total: 750 shares
    // would become 1,000. The request for 90% is refused and leaves the count as it was.
    EXPECT_NEAR(game.player().shares_out, Db::START_SHARES / 0.75, 0.01);
    take_funding(game, 1'000'000, 0.9, "Greed");
    EXPECT_NEAR(game.player().shares_out, Db::START_SHARES / 0.75, 0.01);
}

} // namespace
} // namespace quorvane
