// A run on disk: one JSON object that holds the whole state of the game.
#pragma once

#include "simulation/state/game.h"

#include <string>

namespace quorvane {

// Closes whatever cannot be saved, such as an open trading session, and writes the run into a slot: its own when none
// is named. The slot holds a whole save at every moment, also when this fails.
bool save_game(Game& game, int slot = -1);

// Before another run takes the place of the one being played: saves it as closing the window does. False when it would
// be lost.
bool keep_run(Game& game);

// The same for a game that goes on meanwhile: only the text of the save is made at once. A failure is told by
// `hear_of_saves`, which every frame calls.
void save_game_aside(Game& game);
void hear_of_saves(Game& game);

// The run as the text of its save.
std::string save_text(const Game& game);

} // namespace quorvane
