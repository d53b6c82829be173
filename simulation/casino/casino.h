// How a bet is settled between the founder's pocket and the house: the founder's company that owns the casino, or the
// rival whose guest the founder is.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// A rival of the list comes before the unit; where neither names a house, only the pocket changes.
void _settle_bet(Game& game, int unit_id, double stake, double payout, int rival = -1);
// What a rival took from the founder, or lost when below 0.
void _pay_rival(Game& game, int rival, double amount);

} // namespace quorvane
