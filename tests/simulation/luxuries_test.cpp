// What the founder owns for pleasure: its price, its place, and what it does for the company.
#include "catalogue/cars.h"
#include "catalogue/economy.h"
#include "scene.h"
#include "simulation/business/showroom.h"
#include "simulation/company/rescue.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"

#include <algorithm>
#include <cmath>
#include <set>

namespace quorvane {
namespace {

// The founder's own pocket, which is apart from the company's cash. The default pays for nearly
// anything; tests that count dollars pass a sum of their own.
Game rich(double cash = 1e12) {
    Game game = founded();
    game.personal_cash = cash;
    return game;
}

// The first cars of the catalogue that are still on sale. The list is shorter than asked when too
// few are, and its callers index it without a check.
std::vector<std::string> cars(size_t count) {
    std::vector<std::string> ids;
    for (const Db::LuxurySpec& car : Db::CARS)
        if (!car.retired && ids.size() < count) ids.emplace_back(car.id);
    return ids;
}

// Looks at the newest headline only, so it has to be asked right after the deed that wrote it.
bool ends(const Game& game, std::string_view with) { return game.headlines.front().ends_with(with); }

TEST(Luxuries, are_bought_once_and_sold_for_what_they_hold) {
    for (const bool hurried : {false, true}) {
        Game game = rich(20'000'000);
        buy_luxury(game, "penthouse");
        // Buying it again changes nothing: 20,000,000 less one price of 14,000,000 leaves
        // 6,000,000.
        buy_luxury(game, "penthouse");
        ASSERT_EQ(game.luxuries.size(), 1);
        EXPECT_DOUBLE_EQ(game.personal_cash, 6'000'000);
        EXPECT_DOUBLE_EQ(luxury_value(game), 14'000'000);
        // An ordinary sale brings 92% of the value, 12,880,000 of 14,000,000; a hurried one brings
        // 80% of that.
        const double proceeds = hurried ? 10'304'000 : 12'880'000;
        EXPECT_DOUBLE_EQ(sell_luxury(game, game.luxuries.front().id, hurried), proceeds);
        EXPECT_DOUBLE_EQ(game.personal_cash, 6'000'000 + proceeds);
        EXPECT_TRUE(ends(game, hurried ? " in a hurry." : "$12,880,000.")) << game.headlines.front();
        EXPECT_DOUBLE_EQ(game._lux_proceeds, proceeds);
        EXPECT_DOUBLE_EQ(sell_luxury(game, "penthouse"), 0);
    }
}

TEST(Luxuries, grow_with_their_trend_and_the_economy) {
    for (const double economy : {1.0, 1.1}) {
        Game game = rich();
        // A piece without volatility, so that its new value can be worked out exactly.
        const Db::LuxurySpec& spec = *std::ranges::find(Db::LUXURIES, 0.0, &Db::LuxurySpec::vol);
        buy_luxury(game, spec.id);
        game.economy = economy;
        // The state of the dice before the tick: a piece that does not waver must draw no number,
        // or every later roll of the game would shift.
        const uint64_t dice = game._rng.state();
        _tick_luxuries(game);
        EXPECT_EQ(game._rng.state(), dice);
        // An economy of 1.1 adds 0.1 * 0.02 = 0.002 to the exponent, and one of 1.0 adds nothing.
        EXPECT_NEAR(game.luxuries.front().value, spec.cost * std::exp(spec.appreciates + (economy - 1) * 0.02), 0.01);
    }
}

TEST(Luxuries, a_forced_sale_passes_over_what_brings_nothing) {
    Game game = rich();
    std::string experience;
    for (const Db::LuxurySpec& row : Db::LUXURIES)
        if (row.hold == 0 && !row.retired) experience = row.id;
    buy_luxury(game, experience);
    buy_luxury(game, "penthouse");
    // Emptied after the purchases, so that what is in the pocket at the end comes from the sale
    // alone.
    game.personal_cash = 0;
    EXPECT_DOUBLE_EQ(_sell_collection(game, 1'000'000), 1'000'000);
    EXPECT_TRUE(owns_luxury(game, experience));
    EXPECT_FALSE(owns_luxury(game, "penthouse"));
    // The penthouse goes at the hurried price of 10,304,000. The million that was asked for is
    // taken out, and the rest stays with the founder.
    EXPECT_DOUBLE_EQ(game.personal_cash, 9'304'000);
}

TEST(Staff, leaves_when_the_pocket_is_empty_the_dearest_first) {
    Game game = rich(100'000);
    for (const char* role : {"driver", "chef", "pilots", "gardener", "chef"}) hire_staff(game, role);
    EXPECT_DOUBLE_EQ(staff_cost(game), 165'000);
    // 100,000 cannot pay 165,000. Without the pilots, who cost 90,000, the others cost 75,000,
    // which leaves 25,000.
    _tick_staff(game);
    EXPECT_EQ(staff_name(game, "pilots"), "");
    EXPECT_DOUBLE_EQ(game.personal_cash, 25'000);

    game.personal_cash = -1;
    // With the pocket below zero everybody leaves, and nobody is paid on the way out.
    _tick_staff(game);
    EXPECT_TRUE(game.staff.empty());
    EXPECT_DOUBLE_EQ(game.personal_cash, -1);
}

TEST(Estates, stand_on_free_plots_and_move) {
    Game game = rich();
    buy_luxury(game, "penthouse");
    buy_luxury(game, "townhouse");
    const int shop = get_unit(game, built(game, "shop").id)->plot;
    const int free = free_plot(game, shop);
    // The search starts past `free`, which is still empty and would otherwise be found again.
    const int next = free_plot(game, free + 1);

    EXPECT_FALSE(place_luxury(game, "penthouse", shop));
    EXPECT_FALSE(place_luxury(game, "penthouse", -1));
    EXPECT_FALSE(place_luxury(game, "beachhouse", free)); // not owned
    EXPECT_TRUE(place_luxury(game, "penthouse", free));
    EXPECT_FALSE(place_luxury(game, "penthouse", free));
    EXPECT_FALSE(place_luxury(game, "townhouse", free));
    EXPECT_EQ(home_city(game, "penthouse"), game.cities.front().name);
    // The name is read from the plot itself. Moving has to clear the old plot and fill the new
    // one, so that a home never stands in two places.
    EXPECT_TRUE(place_luxury(game, *game.plots.at(static_cast<size_t>(free)).estate, next));
    EXPECT_EQ(estate_plot(game, "penthouse"), next);
    EXPECT_TRUE(game.plots.at(static_cast<size_t>(free)).is_free());
    sell_luxury(game, "penthouse");
    EXPECT_EQ(estate_plot(game, "penthouse"), -1);
}

TEST(Estates, are_yours_without_their_article) {
    Game game = rich(1e13);
    buy_luxury(game, "home_hanging");
    // The catalogue's name must begin with the article, or the headlines below would prove nothing
    // about dropping it.
    ASSERT_TRUE(luxury_spec("home_hanging").name.starts_with("The "));
    const int plot = free_plot(game);
    EXPECT_TRUE(place_luxury(game, "home_hanging", plot));
    EXPECT_TRUE(ends(game, "  Your Hanging Terraces now stands at " + plot_label(game, plot) + "."))
        << game.headlines.front();
    EXPECT_GT(sell_luxury_into_company(game, "home_hanging"), 0);
    EXPECT_NE(game.headlines.front().find("Your Hanging Terraces went for "), std::string::npos);
}

TEST(Luxuries, promise_no_more_brand_than_counts) {
    Game game = rich(1e15);
    for (const Db::LuxurySpec* piece : luxury_catalogue()) buy_luxury(game, piece->id);
    // The plain sum has to pass 100 first, or the cap on what is felt would go untested.
    EXPECT_GT(luxury_effect(game, Db::Perk::BRAND), 100);
    EXPECT_DOUBLE_EQ(felt_effect(game, Db::Perk::BRAND), 100);
}

TEST(Garages, take_cars_until_they_are_full_and_only_parked_cars_count) {
    Game game = rich();
    const std::vector<std::string> ids = cars(6);
    buy_luxury(game, ids[0]);
    EXPECT_TRUE(ends(game, " It is on the driveway."));
    buy_luxury(game, ids[1]);
    buy_luxury(game, ids[2]);
    EXPECT_TRUE(ends(game, " No bay was free, so it has gone into storage."));
    buy_luxury(game, ids[3]);
    // The driveway holds two cars, so the third and fourth are in storage.
    EXPECT_EQ(stored_cars(game).size(), 2);

    buy_luxury(game, "beachhouse");
    EXPECT_TRUE(ends(game, " 2 cars moved in from storage."));
    // Takes the last of the three bays at the beach house, after the two cars from storage. The
    // next car finds none.
    buy_luxury(game, ids[4]);
    EXPECT_TRUE(game.headlines.front().ends_with("It is parked at Beach House.")) << game.headlines.front();
    buy_luxury(game, ids[5]);
    EXPECT_FALSE(park_car(game, ids[5], "beachhouse")); // three bays, all taken
    EXPECT_FALSE(park_car(game, ids[4], "beachhouse")); // stands there
    EXPECT_FALSE(park_car(game, ids[4], "penthouse"));  // not owned
    EXPECT_FALSE(store_car(game, ids[5]));

    const auto perks = [&] {
        double sum = 0;
        for (const Db::Perk perk : {Db::Perk::STANDING, Db::Perk::DEALS, Db::Perk::UPKEEP, Db::Perk::CREDIT})
            sum += luxury_effect(game, perk);
        // Brand counts in points up to 100 and the other perks in fractions, so it is scaled down
        // to keep it from drowning them.
        return sum + luxury_effect(game, Db::Perk::BRAND) / 100;
    };
    const double all = perks();
    EXPECT_TRUE(store_car(game, ids[0]));
    EXPECT_LT(perks(), all);
    // An empty home means the driveway, where storing this car has just freed a bay.
    EXPECT_TRUE(park_car(game, ids[0], ""));
    EXPECT_DOUBLE_EQ(perks(), all);

    sell_luxury(game, "beachhouse");
    // The three cars of the house join the one that was already in storage.
    EXPECT_EQ(stored_cars(game).size(), 4);
    buy_luxury(game, "beachhouse"); // the cars that stood there come back first
    EXPECT_EQ(stored_cars(game).size(), 1);
    EXPECT_EQ(stored_cars(game).front().id, ids[5]);
}

TEST(Furniture, stands_in_one_home_and_outlives_it) {
    Game game = rich();
    for (const char* id : {"penthouse", "townhouse", "furn_piano"}) buy_luxury(game, id);
    EXPECT_EQ(furniture_unplaced(game).size(), 1);
    place_furniture(game, "penthouse", "furn_piano");
    // Placing the piano in a second home takes it out of the first, so it is never counted twice.
    place_furniture(game, "townhouse", "furn_piano");
    EXPECT_TRUE(game.home_decor["penthouse"].empty());
    EXPECT_TRUE(furniture_unplaced(game).empty());
    sell_luxury(game, "townhouse");
    EXPECT_EQ(furniture_unplaced(game).size(), 1);
    EXPECT_EQ(mansion_shell("penthouse"), "shell_night");
}

TEST(Showroom, shows_a_new_lot_of_the_dealers_lines_each_month) {
    Game game = founded();
    const int dealer = built(game, "dealer").id;
    EXPECT_TRUE(showroom_stock(game, dealer).empty());
    EXPECT_TRUE(showroom_stock(game, -5).empty());

    struct Case {
        const char* first;
        const char* second;
        size_t cars;
    };
    // Four cars for each different line on the shelves: two lines show eight, but the same line
    // twice still shows four.
    for (const Case& c :
         {Case{"exotic", "", 4}, Case{"exotic", "car_luxury", 8}, Case{"van", "", 4}, Case{"exotic", "exotic", 4}}) {
        Unit& unit = *get_unit(game, dealer);
        unit.slots[0].product.set(game.products, c.first);
        unit.slots[1].product.set(game.products, c.second);
        const auto stock = showroom_stock(game, dealer);
        EXPECT_EQ(stock.size(), c.cars) << c.first << c.second;
        EXPECT_EQ(std::set(stock.begin(), stock.end()).size(), c.cars);
        EXPECT_EQ(showroom_stock(game, dealer), stock);
        // The lot hangs on the month: asking twice within one gives the same cars, and the next
        // month brings others.
        ++game.months_elapsed;
        EXPECT_NE(showroom_stock(game, dealer), stock);
    }
    EXPECT_EQ(showroom_models("van").size(), 5); // the pickup and the four off-roaders

    // Divided by the retail markup, so that the price in the shop comes to 64,400.
    game.market_price[static_cast<size_t>(game.products.find("car_luxury"))] = 64'400 / Db::RETAIL_MARKUP;
    // A sorted set, so its first and last entries are the cheapest and the dearest car.
    std::set<double> prices;
    for (const Db::LuxurySpec& car : Db::CARS) prices.insert(showroom_price(game, dealer, car.id));
    EXPECT_EQ(*prices.begin(), 45'000);
    EXPECT_EQ(*prices.rbegin(), 257'500);

    set_showroom_spot(game, dealer, 1, 5.0, -3.0);
    // Positions outside the floor are pulled back to its edge: 5.0 becomes 0.9 and -3.0 becomes
    // 0.24.
    EXPECT_EQ(showroom_spot(game, dealer, 1).x, 0.9);
    EXPECT_EQ(showroom_spot(game, dealer, 1).y, 0.24);
    EXPECT_EQ(showroom_spot(game, dealer, 1).k, 0.8);
    // The first spot was never set and keeps its default place.
    EXPECT_EQ(showroom_spot(game, dealer, 0).x, 0.31);
}

} // namespace
} // namespace quorvane
