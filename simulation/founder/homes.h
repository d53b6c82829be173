// Where the founder's cars are parked and in which home each piece of furniture stands.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

// A parking place: "" is the driveway, every other id an owned home.
struct GaragePlace {
    std::string id;
    std::string name;
    std::string city; // "" for a home that stands on no plot
    int bays = 0;
};
// The driveway first, then the homes in the order of the collection.
std::vector<GaragePlace> garage_places(const Game& game);
int home_bays(const Game& game, std::string_view home); // 0 for a home that is not owned
int garage_bays(const Game& game);                      // of all places together
std::string home_city(const Game& game, std::string_view home);

std::vector<LuxuryEntry> cars_owned(const Game& game);
std::vector<LuxuryEntry> cars_in_home(const Game& game, std::string_view home);
std::vector<LuxuryEntry> stored_cars(const Game& game);
// Only a garaged car lends the company its perk.
bool is_garaged(const Game& game, std::string_view car);

bool park_car(Game& game, std::string_view car, std::string_view home);
bool store_car(Game& game, std::string_view car);
// Into the first free bay, if there is one.
void autopark(Game& game, std::string_view car);
// Parks a new car, or moves stored cars into a new home; returns what the news says of it.
std::string _arrival(Game& game, std::string_view id);

std::vector<std::string> furniture_unplaced(const Game& game);
// Both must be owned.
void place_furniture(Game& game, std::string_view home, std::string_view piece);
void store_furniture(Game& game, std::string_view piece);
// The picture set of a home's rooms.
std::string_view mansion_shell(std::string_view home);

} // namespace quorvane
