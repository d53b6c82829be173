// The race book: six runners at odds that keep the house its share.
#pragma once

#include "simulation/state/game.h"

#include <span>

namespace quorvane {

// Which of the horses still running takes the next place: each has its share of their strength in the luck from 0 to 1.
size_t _race_place(std::span<const double> strengths, double luck);

// A new card, which replaces the one before.
const RaceCard& race_card(Game& game, int unit_id);
// Runs the card's race once, the founder's money on one of its six horses; null when refused.
const RaceCard* race_run(Game& game, double bet, int pick, int rival = -1);

} // namespace quorvane
