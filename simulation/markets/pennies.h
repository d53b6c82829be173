// The penny stocks, listed today and struck off tomorrow.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

void _spawn_pennies(Game& game);
void _tick_pennies(Game& game);
// A fresh listing in the place of a failed one.
void _relist_penny(Game& game, size_t index);

// Null where there is none.
const PennyStock* penny_by_id(const Game& game, std::string_view id);

void buy_penny(Game& game, std::string_view id, double spend);
void sell_penny(Game& game, std::string_view id, double fraction);

} // namespace quorvane
