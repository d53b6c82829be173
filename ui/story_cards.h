// How the founder's story looks wherever it is told: the colour of each kind of news, and the billboard of a great day.
#pragma once

#include "scene/control.h"
#include "simulation/records.h"

#include <string_view>

namespace quorvane {

struct Game;

Colour kind_tint(std::string_view kind);
Control* cover_card(const Game& game, const Cover& cover);

} // namespace quorvane
