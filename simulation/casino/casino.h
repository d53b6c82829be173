// How a bet is settled between the founder's pocket and the house: the founder's company that owns the casino, or the
// rival whose guest the founder is.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// The most that the founder can win from a house: of a rival what its firm is worth by now, but for the part that is
// the player's, and of the player's own casino the cash of the company that has it. What is still being revealed counts
// as not yet paid.
double house_limit(const Game& game, int rival, int unit_id = -1, double unseen = 0);
// A rival of the list comes before the unit; where neither names a house, only the pocket changes. Returns what was
// paid out, which the house's limit may have cut.
double _settle_bet(Game& game, int unit_id, double stake, double payout, int rival = -1);
// What a rival took from the founder, or lost when below 0. Returns what of a loss the rival could not pay.
double _pay_rival(Game& game, int rival, double amount);

} // namespace quorvane
