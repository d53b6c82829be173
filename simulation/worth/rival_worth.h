// What a rival firm is worth: by its size, its stores and its earnings.
#pragma once

#include "simulation/state/game.h"

#include <vector>

namespace quorvane {

// A rival's stores, by whether the country around them is open for trade.
struct Premises {
    int open = 0;
    int dormant = 0;
};
std::vector<Premises> premises_of_all(const Game& game); // by rival
double worth_per_share(const Rival& rival, const Premises& stores, double ttm);
// What the firm's tables took from the founder since its shares were last priced. Whoever trades them knows of it.
double takings_per_share(const Rival& rival);
// What a share is worth with them.
double share_value(const Rival& rival);
// What the player's company holds of a rival, bought or sold this minute in a month traded by hand included.
double held_shares_value(const Game& game, const Rival& rival);
// The most that a rival can lose at the tables: the part of its firm's worth that the player does not own by now. What
// is still being revealed counts as not yet paid.
double table_limit(const Rival& rival, double unseen = 0);

// What a rival's stores in countries that are still closed are worth.
double _rival_dormant_book(const Game& game, const Rival& rival, int index);
// A firm's trailing earnings fade by this part each month, and what the month brought comes on top.
inline constexpr double TRAILING_FADES = 0.08;
double next_trailing(const Rival& rival);
// The share price that its books and trailing earnings justify, before any market shock.
double rival_fair_price(const Game& game, const Rival& rival, int index, double ttm);

} // namespace quorvane
