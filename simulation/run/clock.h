// The month clock: turns frame time into whole months while the game is not paused.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// What the program does once: slot labels, saves of old, and a run to stand behind the menu.
void start_up(Game& game);
// Every frame, with the frame time in seconds, time spent suspended left out.
void run_clock(Game& game, double delta);
// For how many seconds the clock then has nothing to do.
double clock_rest(const Game& game);

} // namespace quorvane
