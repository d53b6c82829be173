// Buying out a rival that the player controls: talks with its chief executive, the merger, and its stores' new owner.
#pragma once

#include "simulation/state/game.h"

#include <array>
#include <string_view>
#include <vector>

namespace quorvane {

// The reserve price as a share of the fair value: the least that the dice make of it, before temper and friends.
inline constexpr double RESERVE_MIN = 1.05;

double fair_value(const Rival& rival);
double merger_cost(const Game& game, const Rival& rival);
bool can_merge_rival(const Game& game, const Rival& rival);
void merge_rival(Game& game, std::string_view name); // without talks; no page offers it

bool can_negotiate(const Game& game, const Rival* rival);
// The month count until which a rival refuses talks, or -1.
int talks_blocked_until(const Game& game, std::string_view name);
// Each returns the open talks, or null.
const Talks* begin_talks(Game& game, std::string_view name);
const Talks* make_offer(Game& game, double amount);
// Whether the talks ended with a price; it may be 0 when nothing was left to buy.
bool talks_accepted(const Talks& talks);
void walk_away(Game& game);
bool close_deal(Game& game);

// What a takeover would bring: stores in cities where the player may trade. The others go back to open land.
struct StoresGained {
    int all = 0; // that the rival has
    int count = 0;
    double worth = 0; // what building them would cost
};
StoresGained stores_gained(const Game& game, const Rival& rival);

void _absorb_rival(Game& game, std::string_view name, double cost);

} // namespace quorvane
