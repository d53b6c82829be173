// What has changed since a save was written: possessions, trades, products and maps that came or went. A loaded run is
// brought up to date here before anybody plays it.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

// `save` is the file that the run was read from. What the player should hear at once, but not find in the restored
// news, joins `toasts`.
void _repair_loaded_run(Game& game, const Json& save, std::vector<std::string>& toasts);

// Today's id of a service line that was renamed since the save was written.
std::string_view line_id_today(std::string_view was);

} // namespace quorvane
