// One hand of hold'em against a rival founder: the founder's money is real, and what crosses the table goes on or off
// the rival's books.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

inline constexpr int HOLDEM_MAX_RAISES = 1; // a street, before an answer

// Null when refused. It replaces an earlier hand unsettled: forfeit that one first.
const HeadsUpHand* start_holdem(Game& game, int rival, double ante);
// "fold", "call" or "bet"; anything else checks. Plays on until the founder's next move, and returns the hand.
const HeadsUpHand* holdem_act(Game& game, std::string_view action, double amount = 0);
// Clears the hand; one still open leaves the founder's chips to the rival.
void forfeit_heads_up(Game& game);

} // namespace quorvane
