// What a month does to the rivals: earnings, share price, growth and conduct; the fall of the weak and new entrants.
#pragma once

#include "simulation/game.h"

namespace quorvane {

inline constexpr double RIVAL_FAIL_SIZE = 0.18; // at this size an established rival collapses
inline constexpr size_t PRICE_HISTORY = 60;

// Remembers a month-end price; for whatever has a `price` and a `hist`.
template <class Listed> void _push_price(Listed& what) {
    what.hist.push_back(what.price);
    if (what.hist.size() > PRICE_HISTORY) what.hist.erase(what.hist.begin());
}

// What a rival's stores in countries that are still closed are worth.
double _rival_dormant_book(const Game& game, const Rival& rival, int index);
// The share price that its books and trailing earnings justify, before any market shock.
double rival_fair_price(const Game& game, const Rival& rival, int index, double ttm);

void _seed_rival_valuations(Game& game);
void _tick_rivals(Game& game);
void _tick_rival_lifecycle(Game& game);

} // namespace quorvane
