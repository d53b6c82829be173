// Runs in a known state, to look at pages with.
#pragma once

#include "simulation/state/game.h"

#include <string_view>
#include <vector>

namespace quorvane {

// "empty": founded today. "typical": two years on, with nine businesses. "overfull": hundreds of businesses
// and products, long names, and amounts in the trillions. "crisis": typical, but overdrawn. "creator": a channel
// founded today. The id of a scenario: that scenario, founded today.
void found_known_game(Game& game, std::string_view state);

// The player's first business of a type; where there is none, one opens in the first open city that has room, and works
// for three months. -1 where nothing can be built.
int business_of(Game& game, std::string_view type);

// Pieces of a channel: one that runs well, one in the making, and one that nobody watched until now.
std::vector<ContentPiece> known_pieces(int now);

} // namespace quorvane
