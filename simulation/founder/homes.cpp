/*
 * Assigns cars to parking places and furniture to homes through two maps: `car_homes` leads from a
 * car to its place, `home_decor` from a home to its pieces. Nothing here counts bays in store;
 * they are worked out from the map and the collection at each question. An entry for a car may
 * outlive the ownership of its home, so readers check that the place still exists. A purchase
 * enters through `_arrival`, once the new piece is in the collection.
 */
#include "simulation/founder/homes.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/cars.h"
#include "catalogue/homes.h"
#include "simulation/founder/luxuries.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr std::string_view DRIVEWAY = "";

bool is_home(std::string_view id) { return Db::placeable_on_map(id); }

// A home exists as a place only while it is owned. Cars parked at a home that was sold therefore
// count as stored, although their entries remain.
bool place_exists(const Game& game, std::string_view place) {
    return place == DRIVEWAY || (is_home(place) && owns_luxury(game, place));
}

// Compares the entry alone. Whether the place still exists is for the caller to check.
bool parked_at(const Game& game, std::string_view car, std::string_view place) {
    const auto entry = game.car_homes.find(std::string(car));
    return entry != game.car_homes.end() && entry->second == place;
}

// A home that is not owned has 0 cars and 0 bays, and as 0 < 0 is false, nothing can be parked
// there.
bool has_free_bay(const Game& game, std::string_view place) {
    return static_cast<int>(cars_in_home(game, place).size()) < home_bays(game, place);
}

// Returns copies in the order of the collection, so the caller may change the parking while it
// walks the result.
template <class Wanted> std::vector<LuxuryEntry> owned_that(const Game& game, Wanted wanted) {
    std::vector<LuxuryEntry> found;
    std::ranges::copy_if(game.luxuries, std::back_inserter(found), wanted);
    return found;
}

} // namespace

int home_bays(const Game& game, std::string_view home) {
    if (home == DRIVEWAY) return Db::DRIVEWAY_BAYS;
    return place_exists(game, home) ? Db::HOME_BAYS[home].bays : 0;
}

std::vector<GaragePlace> garage_places(const Game& game) {
    std::vector<GaragePlace> places = {{std::string(DRIVEWAY), "The driveway", "", Db::DRIVEWAY_BAYS}};
    for (const LuxuryEntry& luxury : game.luxuries)
        if (is_home(luxury.id))
            places.push_back({luxury.id, std::string(luxury_spec(luxury.id).name), home_city(game, luxury.id),
                              home_bays(game, luxury.id)});
    return places;
}

// Adds up the bays of every place, taken or free.
int garage_bays(const Game& game) {
    int bays = 0;
    for (const GaragePlace& place : garage_places(game)) bays += place.bays;
    return bays;
}

// Empty when the home stands on no plot, or when the plot's city index is out of range.
std::string home_city(const Game& game, std::string_view home) {
    const int plot = estate_plot(game, home);
    if (plot < 0) return {};
    const int city = game.plots[static_cast<size_t>(plot)].city;
    return city >= 0 && static_cast<size_t>(city) < game.cities.size() ? game.cities[static_cast<size_t>(city)].name
                                                                       : std::string();
}

std::vector<LuxuryEntry> cars_owned(const Game& game) {
    return owned_that(game, [](const LuxuryEntry& luxury) { return Db::is_car(luxury.id); });
}

std::vector<LuxuryEntry> cars_in_home(const Game& game, std::string_view home) {
    if (!place_exists(game, home)) return {};
    return owned_that(
        game, [&](const LuxuryEntry& luxury) { return Db::is_car(luxury.id) && parked_at(game, luxury.id, home); });
}

// Takes in cars without an entry as well as those whose entry names a home no longer owned.
std::vector<LuxuryEntry> stored_cars(const Game& game) {
    return owned_that(game,
                      [&](const LuxuryEntry& luxury) { return Db::is_car(luxury.id) && !is_garaged(game, luxury.id); });
}

bool is_garaged(const Game& game, std::string_view car) {
    const auto entry = game.car_homes.find(std::string(car));
    return entry != game.car_homes.end() && place_exists(game, entry->second);
}

// The assignment replaces any earlier entry, so a car can move from one place to another without
// being stored first. A refusal leaves it where it was.
bool park_car(Game& game, std::string_view car, std::string_view home) {
    if (!Db::is_car(car) || !owns_luxury(game, car) || !place_exists(game, home)) return false;
    if (parked_at(game, car, home) || !has_free_bay(game, home)) return false;
    game.car_homes[std::string(car)] = home;
    game.state_changed.emit();
    return true;
}

bool store_car(Game& game, std::string_view car) {
    if (game.car_homes.erase(std::string(car)) == 0) return false;
    game.state_changed.emit();
    return true;
}

// Does not check ownership and does not announce the change; `buy_luxury` does both around it.
// When every place is full, the map stays as it was.
void autopark(Game& game, std::string_view car) {
    if (!Db::is_car(car)) return;
    for (const GaragePlace& place : garage_places(game))
        if (has_free_bay(game, place.id)) {
            game.car_homes[std::string(car)] = place.id;
            return;
        }
}

namespace {

std::string move_cars_in(Game& game, std::string_view home) {
    int moved = 0;
    // `stored_cars` hands out a copy, so parking within the loop is sound. The free bays are
    // counted anew for each car: with 3 cars stored and 2 bays free, 2 move in and the third
    // stays.
    for (const LuxuryEntry& car : stored_cars(game)) {
        if (!has_free_bay(game, home)) break;
        game.car_homes[car.id] = home;
        ++moved;
    }
    if (moved == 0) return {};
    return fill(" %s moved in from storage.", counted(moved, "car"));
}

std::string park_new_car(Game& game, std::string_view car) {
    autopark(game, car);
    // `autopark` reports no result, so success is read back from the map. Past this check the car
    // has an entry, and the `at` below finds it.
    if (!is_garaged(game, car)) return " No bay was free, so it has gone into storage.";
    const std::string& place = game.car_homes.at(std::string(car));
    if (place == DRIVEWAY) return " It is on the driveway.";
    return fill(" It is parked at %s.", luxury_spec(place).name);
}

} // namespace

// The piece must already be in the collection: a home not yet owned has no bays, and no stored car
// would move in.
std::string _arrival(Game& game, std::string_view id) {
    if (is_home(id)) return move_cars_in(game, id);
    return Db::is_car(id) ? park_new_car(game, id) : std::string();
}

std::vector<std::string> furniture_unplaced(const Game& game) {
    std::vector<std::string> waiting;
    for (const LuxuryEntry& luxury : game.luxuries) {
        if (Db::luxury_cat(luxury.id) != "Furniture") continue;
        // One entry in any home is enough to count as placed.
        const bool placed = std::ranges::any_of(game.home_decor, [&](const auto& home) {
            return std::ranges::find(home.second, luxury.id, &DecorEntry::id) != home.second.end();
        });
        if (!placed) waiting.push_back(luxury.id);
    }
    return waiting;
}

void place_furniture(Game& game, std::string_view home, std::string_view piece) {
    if (!is_home(home) || !owns_luxury(game, home)) return;
    if (Db::luxury_cat(piece) != "Furniture" || !owns_luxury(game, piece)) return;
    DecorEntry entry;
    entry.id = piece;
    // Taking the piece out of every home first keeps it in one place at a time. `entry.id` already
    // holds a copy, so erasing the old entry cannot spoil the id.
    store_furniture(game, entry.id);
    game.home_decor[std::string(home)].push_back(std::move(entry));
    game.state_changed.emit();
}

// Announces nothing; callers emit the change once they are done.
void store_furniture(Game& game, std::string_view piece) {
    const std::string id(piece); // the caller's may be the entry's own
    for (auto& [home, pieces] : game.home_decor)
        std::erase_if(pieces, [&](const DecorEntry& entry) { return entry.id == id; });
}

std::string_view mansion_shell(std::string_view home) {
    if (Db::MANSION_SHELLS.has(home)) return Db::MANSION_SHELLS[home].shell;
    // A home without a row of its own gets a set by its hash, so the same id leads to the same
    // rooms as long as the set keeps its size and order.
    return Db::MANSION_SHELL_SET[stable_hash(home) % Db::MANSION_SHELL_SET.size()];
}

} // namespace quorvane
