// Which products may be made and sold at present.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// Whether the player's laboratories know how; the whole group learns from them.
bool product_unlocked(const Game& game, int product);
// False while an invention is still in development.
bool product_ready(const Game& game, int product);

} // namespace quorvane
