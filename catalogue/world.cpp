/*
 * Holds the geography of the game: the maps that cities are drawn on, the countries with their
 * price of entry, and the cities with their demand, wealth and rent. The tables refer to each
 * other by text: a city names its country by id, and CITY_BIOME links a city's name to a map's id.
 * Those strings must match exactly, since the compiler does not compare them. home_cities() picks
 * the cities of the starting country out of CITIES and hands them on as positions in that table.
 */
#include "catalogue/world.h"

#include <algorithm>
#include <vector>

namespace quorvane::Db {

// id, columns, rows, lot, u, v, origin
constexpr CityMapSpec CITY_MAP_ROWS[] = {
    {"farmland", 8, 8, 0.63, {0.023125, 0.0185}, {-0.023125, 0.0185}, {0.5, 0.3705}},
    {"island", 8, 8, 0.63, {0.023125, 0.0185}, {-0.023125, 0.0185}, {0.5, 0.3705}},
    {"alpine", 8, 8, 0.63, {0.023125, 0.0185}, {-0.023125, 0.0185}, {0.5, 0.3705}},
    {"desert", 8, 8, 0.63, {0.023125, 0.0185}, {-0.023125, 0.0185}, {0.5, 0.3705}},
    {"forest", 8, 8, 0.63, {0.023125, 0.0185}, {-0.023125, 0.0185}, {0.5, 0.3705}},
};
// The rows differ only in their id, so a plot has the same place on whichever map a city uses.
// Changing the grid of one map alone would end that.
constinit const Table<CityMapSpec> CITY_MAPS{CITY_MAP_ROWS};

// These are exactly the cities whose country is "usa" in CITY_ROWS. The cities abroad have no row,
// so a lookup by city name has to allow for finding none.
constexpr CityBiome CITY_BIOME_ROWS[] = {
    {"Los Angeles", "island"}, {"San Francisco", "island"}, {"Baltimore", "island"}, {"Boston", "forest"},
    {"Phoenix", "desert"},     {"Austin", "farmland"},      {"Detroit", "farmland"}, {"Cleveland", "forest"},
    {"Charlotte", "farmland"}, {"New York", "alpine"},
};
// Several cities may share a map, as Austin, Detroit and Charlotte share farmland, so a map id
// does not identify a city.
constinit const Table<CityBiome> CITY_BIOME{CITY_BIOME_ROWS};

// id, name, short name, share of the goal that entry costs, description
constexpr CountrySpec COUNTRY_ROWS[] = {
    {"usa", "United States", "USA", 0, "Home. Every category sells somewhere, and nothing is a bargain everywhere."},
    {"de", "Germany", "GER", 0.1,
     "Engineering wages and cheap ground. The best place in the world to run a factory, and an ordinary one to run a "
     "boutique."},
    {"uk", "United Kingdom", "UK", 0.14,
     "A smaller market that costs nearly as much to stand in. Services and retail over industry."},
    {"jp", "Japan", "JPN", 0.18,
     "The dearest ground outside California and buyers who replace things before they break. Go deep, not wide."},
    {"cn", "China", "CHN", 0.22,
     "Quantities no other market can absorb, at margins counted in cents. Scale pays; a hypercar does not."},
};
// Entry is priced as a share of the run's goal, so it grows with the goal: for a goal of
// 1,000,000,000, Germany costs 100,000,000 and China 220,000,000. The home country has 0 and costs
// nothing to enter.
constinit const Table<CountrySpec> COUNTRIES{COUNTRY_ROWS};

// name, country, demand, wealth, rent, portrait
constexpr CitySpec CITY_ROWS[] = {
    {"Charlotte", "usa", 1, 1.05, 1,
     "Bank towers, wide lawns and average everything. A kind place to make the first few mistakes."},
    {"Detroit", "usa", 1.05, 0.8, 0.7, "Cheap land and an industrial base. Shoppers here count every dollar."},
    {"Baltimore", "usa", 0.95, 0.8, 0.75,
     "A harbor, brick terraces and rents from another decade. It buys what it needs, and remembers what that cost "
     "last week."},
    {"Phoenix", "usa", 1.15, 0.95, 0.85,
     "New suburbs arrive faster than the shade. Plenty of customers, plenty of land, and nobody walks anywhere."},
    {"Cleveland", "usa", 1.2, 0.85, 0.8,
     "More shoppers than the rents suggest, none of them in a hurry to be impressed. Volume does the work here."},
    {"Austin", "usa", 0.95, 1.25, 1.2,
     "Software money in good boots. People will pay double for a thing, provided it comes with a story."},
    {"Boston", "usa", 0.9, 1.35, 1.28,
     "Surgeons, professors and their tenants. A smaller crowd that reads the label and then buys the better one."},
    {"Los Angeles", "usa", 1.1, 1.15, 1.25,
     "Everybody is about to be somebody and shops accordingly. Looks sell; parking is extra."},
    {"New York", "usa", 1.15, 1.3, 1.4,
     "Millions of people with no cupboard space and no patience. Everything moves quickly here, the rent most of all."},
    {"San Francisco", "usa", 0.85, 1.6, 1.55,
     "Few shoppers, deep pockets. A loaf barely covers the floor it stands on; a drone pays for the building."},
    {"Duisburg", "de", 1.1, 0.85, 0.72,
     "Steel, barges and the cheapest ground in Germany. Make things here and sell the fancy ones somewhere else."},
    {"Leipzig", "de", 1.05, 0.9, 0.78,
     "Old trade halls with young tenants. Wages are modest, rents are gentle, and a fair price fills the room."},
    {"Stuttgart", "de", 1, 1.2, 1.05,
     "Half the city builds cars and the other half is married to someone who does. Good engineering meets good money."},
    {"Hamburg", "de", 1.2, 1.1, 1,
     "Every container in the country passes through, and a surprising number are opened on the spot. Busy, solvent, "
     "fairly priced."},
    {"Frankfurt", "de", 0.95, 1.3, 1.2,
     "Towers full of people who put a price on things for a living. They pay for quality and send back the rest."},
    {"Sunderland", "uk", 0.88, 0.75, 0.65,
     "The lowest rents in Britain, and shoppers who know what a pound is for. Sell necessities and mean it."},
    {"Birmingham", "uk", 1.05, 0.88, 0.95,
     "A city of a thousand trades, all of them looking for a discount. Crowded pavements, careful purses."},
    {"Manchester", "uk", 1, 0.95, 1.02,
     "Cotton built it and football keeps it awake. An even-tempered market that asks for nothing but value and a "
     "hood."},
    {"Edinburgh", "uk", 0.85, 1.3, 1.18,
     "A small city with large savings. It buys rarely, buys well, and keeps the receipt."},
    {"London", "uk", 1.05, 1.45, 1.6,
     "The dearest ground on the map, with half the world's money queuing to stand on it. Bring something expensive."},
    {"Tokyo", "jp", 1.1, 1.45, 1.5,
     "Immaculate, enormous and unable to be seen with last year's model. Electronics sell here almost out of "
     "politeness."},
    {"Yokohama", "jp", 1, 1.3, 1.35,
     "Tokyo's money with a sea view and somewhere to park. Families here replace the car before the tires."},
    {"Osaka", "jp", 1.15, 1.15, 1.25,
     "A merchant city where haggling is a form of affection. It eats well, spends freely and checks the change."},
    {"Nagoya", "jp", 1.05, 1.2, 1.15,
     "The town that cars paid for. Practical, prosperous and quite unmoved by packaging."},
    {"Sapporo", "jp", 0.95, 0.95, 0.8,
     "Snow for half the year and rents to match the temperature. Jackets do well, as does anything that improves an "
     "evening in."},
    {"Chongqing", "cn", 1.35, 0.75, 0.65,
     "The largest crowd on the list, with a coin in every hand. Ship by the lorryload and price by the cent."},
    {"Zhengzhou", "cn", 1.3, 0.8, 0.7,
     "Much of what the world plugs in was screwed together near here, by people still saving up for one. Staples "
     "first."},
    {"Guangzhou", "cn", 1.3, 0.95, 0.9,
     "It has sold everything to everyone for two thousand years. Arrive with volume or with a very good reason."},
    {"Chengdu", "cn", 1.25, 1.05, 0.95,
     "Teahouses full at noon, shops full at midnight. People earn enough here and see no point in hiding it."},
    {"Shanghai", "cn", 1.2, 1.25, 1.3,
     "Big-city crowds on big-city incomes, and landlords who have heard about both. The place in China where dear "
     "things sell."},
};
// The order matters, because home_cities() returns positions in this table: a row inserted or
// moved shifts the numbers of those after it. Demand, wealth and rent are factors around 1, with
// Charlotte close to the middle at 1, 1.05 and 1. Wealth runs from 0.75 in Sunderland and
// Chongqing to 1.6 in San Francisco, and it is the base that the pull of a wellness room is
// applied to.
constinit const Table<CitySpec> CITIES{CITY_ROWS};

// Stops the build if a map does not have 64 plots. Only the product is tested, so 4 by 16 would
// pass as well as 8 by 8. It reads the constexpr rows because a constinit table cannot be used in
// a constant expression.
static_assert(std::ranges::all_of(CITY_MAP_ROWS, [](const auto& map) { return map.cols * map.rows == 64; }));

// The positions come in ascending order, 0 to 9 with the present rows. The span is a view of a
// list kept inside the function, so the caller must not free it.
std::span<const int> home_cities() {
    // The lambda runs once, on the first call, and the language makes other threads wait until it
    // is done. The vector is const and never grows afterwards, so spans handed out earlier stay
    // valid.
    static const std::vector<int> cities = [] {
        std::vector<int> home;
        // Testing the country instead of taking the first ten rows keeps the result right if the
        // cities are reordered. The id "usa" must match the one in COUNTRY_ROWS; if no city had
        // it, the list would be empty.
        for (size_t i = 0; i < CITIES.size(); ++i)
            if (CITIES.at(i).country == "usa") home.push_back(static_cast<int>(i));
        return home;
    }();
    // The vector turns into a span here, which is sound only because it is static; a view of an
    // ordinary local would dangle.
    return cities;
}

} // namespace quorvane::Db
