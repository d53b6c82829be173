// Dice thrown by hash: the same question in the same run always falls the same way, and no generator moves.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

// From 0 up to 0.99999, in steps of 0.00001.
double _hash01(const Game& game, std::string_view salt);
// Normal, with mean 0 and deviation 1.
double _hash_normal(const Game& game, std::string_view salt);

// The month's roll for a numbered question or round of a market, from 0 up to 0.9999.
double month_roll(const Game& game, std::string_view market, std::string_view salt, int id);
// One of `count` positions by such a roll.
size_t month_pick(const Game& game, std::string_view market, std::string_view salt, int id, size_t count);

} // namespace quorvane
