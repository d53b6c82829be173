// What stands in every city, counted over all owners once a month on first use: it decides how venues crowd each other
// and what draws guests to hotels.
#pragma once

#include "simulation/game.h"

namespace quorvane {

const TradeCounts& trade_counts(const Game& game);

// Where a unit stands. One that an edited save left without a plot trades in the first city.
inline const Plot& plot_of(const Game& game, const Unit& unit) {
    static const Plot nowhere;
    return unit.plot < 0 ? nowhere : game.plots[static_cast<size_t>(unit.plot)];
}
inline const City& city_of(const Game& game, const Unit& unit) {
    return game.cities[static_cast<size_t>(plot_of(game, unit).city)];
}

} // namespace quorvane
