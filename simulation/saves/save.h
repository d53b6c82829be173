// A run on disk: one JSON object that holds the whole state of the game.
#pragma once

#include "simulation/state/game.h"

#include <string>

namespace quorvane {

// Closes whatever cannot be saved, such as an open trading session, and writes the run into a slot: its own when none
// is named. The slot holds a whole save at every moment, also when this fails.
bool save_game(Game& game, int slot = -1);

// The run as the text of its save.
std::string save_text(const Game& game);

} // namespace quorvane
