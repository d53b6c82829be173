// Dice that fall alike however often a month is loaded and played again.
#pragma once

#include "base/hash.h"
#include "base/text.h"
#include "simulation/game.h"

#include <string_view>

namespace quorvane {

// From 0 up to, but not including, 1.
inline double month_roll(const Game& game, std::string_view purpose, std::string_view salt, int id) {
    const std::string text = fill("%s:%s%d:%d:%d", purpose, salt, id, game.months_elapsed, game._rng.signed_seed());
    return stable_hash(text) % 10'000 / 10'000.0;
}

// One of `count` positions by such a roll.
inline size_t month_pick(const Game& game, std::string_view purpose, std::string_view salt, int id, size_t count) {
    return static_cast<size_t>(month_roll(game, purpose, salt, id) * static_cast<double>(count)) % count;
}

} // namespace quorvane
