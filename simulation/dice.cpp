/*
 * Repeatable draws: a hash of the salt and the game's signed seed picks one of 100,000 steps from
 * 0 to 0.99999, without advancing the game's generator.
 */
#include "simulation/dice.h"

#include "base/hash.h"
#include "base/text.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace quorvane {

double _hash01(const Game& game, std::string_view salt) {
    return stable_hash(fill("%s:%d", salt, game._rng.signed_seed())) % 100'000 / 100'000.0;
}

double _hash_normal(const Game& game, std::string_view salt) {
    // A draw of 0 would make the logarithm infinite.
    const double u1 = std::max(_hash01(game, std::string(salt) + ":a"), 1e-9);
    const double u2 = _hash01(game, std::string(salt) + ":b");
    return std::sqrt(-2 * std::log(u1)) * std::cos(2 * std::numbers::pi * u2);
}

} // namespace quorvane
