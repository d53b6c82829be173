/*
 * A roll hashes the question's text together with the run's signed seed and keeps the remainder as
 * a fraction. Month rolls also mix in the market, the id and the month count. Nothing in the game
 * changes, so rolls may be asked in any order.
 */
#include "simulation/state/dice.h"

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
    // The floor keeps the logarithm finite when the hash gives 0, which limits the result to about
    // 6.4 either way. The two suffixes make separate draws from one salt.
    const double u1 = std::max(_hash01(game, std::string(salt) + ":a"), 1e-9);
    const double u2 = _hash01(game, std::string(salt) + ":b");
    return std::sqrt(-2 * std::log(u1)) * std::cos(2 * std::numbers::pi * u2);
}

double month_roll(const Game& game, std::string_view market, std::string_view salt, int id) {
    const std::string text = fill("%s:%s%d:%d:%d", market, salt, id, game.months_elapsed, game._rng.signed_seed());
    return stable_hash(text) % 10'000 / 10'000.0;
}

size_t month_pick(const Game& game, std::string_view market, std::string_view salt, int id, size_t count) {
    // `count` must not be zero, as the remainder divides by it. A roll of 0.75 among 4 gives
    // position 3.
    return static_cast<size_t>(month_roll(game, market, salt, id) * static_cast<double>(count)) % count;
}

} // namespace quorvane
