// How whole a loaded world is, and the saves that probes play on from.
#pragma once

#include "simulation/state/game.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

std::vector<std::string> countries_without_cities(const Game& game);
int rival_stores_in(const Game& game, std::string_view country);

// The text of "save_<n>.json" in the folder named after --saves, as copied off a phone. Without that folder or file
// the first is a save of a known game, and there are no others.
std::optional<std::string> device_save(int number);

} // namespace quorvane
