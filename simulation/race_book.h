// The race book: six runners at odds that keep the house its share.
#pragma once

#include "simulation/game.h"

namespace quorvane {

// A new card, which replaces the one before.
const RaceCard& race_card(Game& game, int unit_id);
// Runs the card's race once, the founder's money on one of its six horses; null when refused.
const RaceCard* race_run(Game& game, double bet, int pick, int rival = -1);

} // namespace quorvane
