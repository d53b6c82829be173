// What becomes of hands that the founder has open when something else ends them.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// Before a save: nothing on a table is kept in it. Tells what stayed there.
void leave_all_tables(Game& game);
// Before the player's company takes a rival over: settles as leaving does.
void leave_tables_of(Game& game, int rival);
// Before a rival collapses: whoever played against it takes the stake back.
void call_off_tables_of(Game& game, int rival);

} // namespace quorvane
