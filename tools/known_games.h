// Runs in a known state, to look at pages with.
#pragma once

#include "simulation/game.h"

#include <string_view>

namespace quorvane {

// "empty": founded today. "typical": two years on, with a business of most kinds. "overfull": hundreds of businesses,
// long names, and amounts in the trillions. "crisis": typical, but overdrawn. "creator": a channel founded today.
void found_known_game(Game& game, std::string_view state);

} // namespace quorvane
