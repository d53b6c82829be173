// Blackjack against a dealer who stands on every 17. A natural pays 3 to 2; there is nothing but hit and stand.
#pragma once

#include "simulation/state/game.h"

#include <span>

namespace quorvane {

// Aces count 11, or 1 where that would bust.
int bj_total(std::span<const Card> hand);

// Each returns the hand; null when there is none. The stake stays in the pocket until the hand settles.
const BlackjackHand* bj_start(Game& game, int unit_id, double bet, int rival = -1);
const BlackjackHand* bj_hit(Game& game);
const BlackjackHand* bj_stand(Game& game);
// Clears the hand; one still open loses its stake.
void forfeit_bj(Game& game);

} // namespace quorvane
