// From a save back to the running game: defaults for what it lacks, repairs for what has changed since, and a refusal
// of what is damaged.
#pragma once

#include "simulation/game.h"

#include <string_view>

namespace quorvane {

// Loads a slot, or the run's own when none is named. A refused save leaves the running game as it was.
bool load_game(Game& game, int slot = -1);

// The same from the text of a save.
bool load_text(Game& game, std::string_view text);

} // namespace quorvane
