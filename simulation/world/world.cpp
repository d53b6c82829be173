/*
 * Answers what is open, what opening costs and what a place costs to build on and keep. Look-ups
 * go through city_at, and a city out of range gets a fallback instead of an error. Trading in a
 * city takes two things, its own open flag and an open country; open_country and open_city each
 * check everything, then pay, set their flag and announce the change. The count of reachable
 * cities is kept in the game, and -1 marks it as due for a new count.
 */
#include "simulation/world/world.h"

#include "base/hash.h"
#include "base/log.h"
#include "base/text.h"
#include "catalogue/buildings.h"
#include "catalogue/world.h"
#include "simulation/state/find.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace quorvane {

namespace {

// Null when out of range. The pointer looks into game.cities, so it must not be kept while cities
// are added.
const City* city_at(const Game& game, int city) {
    if (city < 0 || city >= static_cast<int>(game.cities.size())) return nullptr;
    return &game.cities[static_cast<size_t>(city)];
}

// To the nearest million: 2,400,000 becomes 2,000,000, and anything under 500,000 becomes 0.
double to_millions(double amount) { return std::round(amount / 1'000'000) * 1'000'000; }

} // namespace

// Counts every city in an open country, whether or not it has a licence. Whatever changes the
// cities or the open countries must set the kept count back to -1, or the old one stays in use.
int reachable_cities(const Game& game) {
    if (game._reachable_cities < 0) {
        const auto open = std::count_if(game.cities.begin(), game.cities.end(),
                                        [&](const City& city) { return country_open(game, city.country); });
        game._reachable_cities = std::max(1, static_cast<int>(open));
    }
    return game._reachable_cities;
}

bool city_open(const Game& game, int city) {
    const City* found = city_at(game, city);
    return found && found->open && country_open(game, found->country);
}

const Db::CountrySpec& country_spec(std::string_view id) { return Db::COUNTRIES[id]; }

bool country_open(const Game& game, std::string_view id) {
    const auto found = game.countries_open.find(std::string(id));
    // An entry in the game decides, even one that says closed; without an entry only the home
    // country is open.
    return found == game.countries_open.end() ? id == "usa" : found->second;
}

std::string_view city_country(const Game& game, int city) {
    const City* found = city_at(game, city);
    return found ? std::string_view(found->country) : "usa";
}

double country_entry_cost(const Game& game, std::string_view id) {
    const double share = country_spec(id).entry_share;
    // A goal of 1,000,000,000 and a share of 0.05 give 50,000,000; a share of 0 or less makes
    // entry free.
    return share > 0 ? to_millions(game.rules.goal_for_entry_prices() * share) : 0;
}

bool open_country(Game& game, std::string_view id) {
    // A country that is already open is refused as well, so it can't be paid for twice. All checks
    // come before the payment, so a refusal leaves the game as it was.
    if (game.companies.empty() || game.rules.no_building() || country_open(game, id)) return false;
    if (std::ranges::find(game.cities, id, &City::country) == game.cities.end()) {
        log_warning(fill("refused to open %s: no cities in it", id));
        return false;
    }
    const double price = country_entry_cost(game, id);
    if (game.cash() < price) return false;

    pay(game.player(), price, For::GOODS);
    game.countries_open[std::string(id)] = true;
    game._reachable_cities = -1;
    game.world_grew_month = game.months_elapsed;
    const std::string_view known = country_spec(id).name;
    // Falls back to the id where the catalogue has no name for the country.
    const std::string_view name = known.empty() ? id : known;
    log_event(game, "expand", fill("%s opened for trade.", name));
    push_news(game, fill("%s is open: every city in it can now be licensed.", name), "build");
    game.state_changed.emit();
    return true;
}

double city_licence_cost(const Game& game, int city) {
    const City* found = city_at(game, city);
    if (!found || city == 0) return 0;
    int bought = 0;
    // Counts open cities from that index on, so those before it never raise the price. The loop
    // ends at the first index for which city_at gives null.
    for (int i = std::max(0, game.rules.cities_for_licences()); const City* other = city_at(game, i); ++i)
        if (other->open) ++bought;
    const int top = static_cast<int>(Db::CITY_LICENCES.size()) - 1;
    const double price = Db::CITY_LICENCES[static_cast<size_t>(std::min(bought, top))];
    // Past the end of the table, each further city adds 15%. With 5 prices and 6 cities bought,
    // top is 4 and the last price is multiplied by 1.15 twice, about 1.32.
    const double climb = std::pow(1.15, std::max(0, bought - top));
    return to_millions(price * climb * found->demand * found->wealth * found->rent);
}

bool open_city(Game& game, int city) {
    const City* found = city_at(game, city);
    if (!found || game.companies.empty() || game.rules.no_building()) return false;
    if (found->open || !country_open(game, found->country)) return false;
    // Fixed before the flag is set, since the opened city may itself count as bought and raise the
    // price.
    const double price = city_licence_cost(game, city);
    if (game.cash() < price) return false;

    pay(game.player(), price, For::CAPITAL);
    game.cities[static_cast<size_t>(city)].open = true;
    game._reachable_cities = -1;
    push_news(game, fill("You have opened %s. The first plot is yours to pick.",
                         found->name.empty() ? "a new city" : found->name.c_str()));
    game.state_changed.emit();
    return true;
}

double city_economy(const Game& game, int city) {
    const City* found = city_at(game, city);
    if (!found) return 1;
    const uint32_t hash = stable_hash(fill("%s%d", found->name, game._rng.signed_seed()));
    // The hash gives each city its own start in the cycle and a length of 26 to 53 months. Nothing
    // is stored: the same name, seed and month give the same value, within 5% of 1.
    const double phase = hash % 997 / 997.0 * 2 * std::numbers::pi;
    const double cycle = 26 + hash / 997 % 28;
    return 1 + 0.05 * std::sin(2 * std::numbers::pi * game.months_elapsed / cycle + phase);
}

std::string_view city_economy_label(const Game& game, int city) {
    const double economy = city_economy(game, city);
    // The outer limits must be tested before the inner ones, or a Boom would read as Growing. From
    // 0.988 to 1.012 is Steady.
    if (economy > 1.035) return "Boom";
    if (economy > 1.012) return "Growing";
    if (economy < 0.965) return "Downturn";
    if (economy < 0.988) return "Cooling";
    return "Steady";
}

double plot_rent(const Game& game, int plot) {
    // A plot out of range counts as one in city 0 and so gets that city's rent; the 1 is left for
    // a game without cities.
    const City* city = city_at(game, city_of_plot(game, plot));
    return city ? city->rent : 1;
}

double build_cost(const Game& game, std::string_view building_type, int plot, const Company* who) {
    if (!who && !game.companies.empty()) who = &game.player();
    const double saved = who ? owning_gives(*who, Db::Gift::BUILD_COST) : 0;
    const int same = who ? own_count(*who, building_type) : 0;
    double licence = 1;
    // With a growth factor, every type compounds by the number already owned: 1.1 with 3 of them
    // gives 1.331. Without one, only licenced types rise, by a fixed step for each one owned and
    // up to a cap.
    if (game.cost_growth > 0)
        licence = std::pow(game.cost_growth, same);
    else if (Db::BUILDINGS[building_type].licenced)
        licence = std::min(1 + Db::EXPANSION_PREMIUM * same, Db::EXPANSION_CAP);
    return Db::BUILDINGS[building_type].cost * plot_rent(game, plot) * licence * (1 - saved);
}

double upkeep_at(const Game& game, const Db::BuildingSpec& building, int plot) {
    return building.upkeep * plot_rent(game, plot) * game.rules.upkeep_mult();
}

double unit_upkeep(const Game& game, const Unit& unit) { return upkeep_at(game, unit.type.spec(), unit.plot); }

int city_cols(const Game& game, int city) {
    const City* found = city_at(game, city);
    return found ? found->cols : Db::GRID_W;
}

int city_rows(const Game& game, int city) {
    const City* found = city_at(game, city);
    return found ? found->rows : Db::GRID_H;
}

std::string_view city_map(const Game& game, int city) {
    const City* found = city_at(game, city);
    return found ? std::string_view(found->map) : std::string_view{};
}

// A unit without a plot has a negative number here and falls to city 0.
int city_of_plot(const Game& game, int plot) {
    return plot >= 0 && plot < static_cast<int>(game.plots.size()) ? game.plots[static_cast<size_t>(plot)].city : 0;
}

int city_plot_range(const Game& game, int city) {
    const City* found = city_at(game, city);
    return found ? found->first_plot : 0;
}

namespace {

// The end is not included. Both limits must lie within the game's plots, as they are not checked
// here.
std::vector<int> free_between(const Game& game, int first, int end) {
    std::vector<int> free;
    for (int plot = first; plot < end; ++plot)
        if (game.plots[static_cast<size_t>(plot)].is_free()) free.push_back(plot);
    return free;
}

} // namespace

std::vector<int> free_plots(const Game& game) { return free_between(game, 0, static_cast<int>(game.plots.size())); }

std::vector<int> free_plots(const Game& game, const City& city) {
    // Works because lay_out appends a city's plots in one unbroken run from first_plot.
    return free_between(game, city.first_plot, city.first_plot + city.plot_count());
}

std::vector<int> open_plots(const Game& game) {
    std::vector<int> open = free_plots(game);
    std::erase_if(open, [&](int plot) { return !city_open(game, city_of_plot(game, plot)); });
    return open;
}

int cheapest_plot(const Game& game) {
    const std::vector<int> open = open_plots(game);
    // Among equal rents the lowest plot number wins.
    const auto least = std::ranges::min_element(open, {}, [&game](int plot) { return plot_rent(game, plot); });
    return least == open.end() ? -1 : *least;
}

int cheapest_closed_city(const Game& game) {
    int cheapest = -1;
    for (int city = 0; city < std::ssize(game.cities); ++city) {
        // Skips cities that already trade and those whose country is closed, which leaves the ones
        // that open_city could open for money.
        if (city_open(game, city) || !country_open(game, city_country(game, city))) continue;
        // Strictly less, so of two equal prices, which rounding to millions makes likely, the
        // lower index stays.
        if (cheapest < 0 || city_licence_cost(game, city) < city_licence_cost(game, cheapest)) cheapest = city;
    }
    return cheapest;
}

// The size is compared as a signed number, so an at_least of 0 or less is always met.
bool has_free_plots(const Game& game, int at_least) { return std::ssize(free_plots(game)) >= at_least; }

} // namespace quorvane
