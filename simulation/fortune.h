// How the player's group stands among the rich and among its fans.
#pragma once

#include "simulation/game.h"

#include <vector>

namespace quorvane {

// Every product on the shelves of the player's company, once.
std::vector<int> _shelf_products(const Game& game);

} // namespace quorvane
