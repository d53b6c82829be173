// Rivals that sell the player's inventions under licence: a fee at the signing, and a royalty each month after it.
// No page offers it.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

double licence_offer(const Game& game, const Invention& invention, const Rival& rival);
bool can_licence(const Game& game, const Invention& invention, std::string_view rival);
bool licence_invention(Game& game, std::string_view product, std::string_view rival);

double invention_royalties(const Game& game, const Invention& invention); // a month
void _tick_royalties(Game& game);

} // namespace quorvane
