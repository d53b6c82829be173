// How the founder's story looks wherever it is told: the colour of each kind of news, and the billboard of a great day.
#pragma once

#include "scene/control.h"
#include "simulation/state/records.h"

#include <string>
#include <string_view>

namespace quorvane {

struct Game;

Colour kind_tint(std::string_view kind);
std::string worth_and_change(const Yearbook& year); // $1,250,000  (+$250K)
Control* cover_card(const Game& game, const Cover& cover);

} // namespace quorvane
