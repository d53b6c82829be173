// Video poker: five cards, one draw, and a pay table from jacks or better up.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// Each returns the hand; null when there is none. The stake stays in the pocket until the draw.
const DrawHand* poker_start(Game& game, int unit_id, double bet, int rival = -1);
void poker_toggle(Game& game, int index);
const DrawHand* poker_draw(Game& game);
// Clears the hand; one that has not drawn loses its stake.
void forfeit_poker(Game& game);

} // namespace quorvane
