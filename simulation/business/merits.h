// How well a business does: its level by what it sells in a year, its stars by how well it is used.
#pragma once

#include "simulation/state/unit.h"

namespace quorvane {

int unit_level(const Unit& unit);
double unit_level_progress(const Unit& unit); // from 0 to 1, on the way to the next level
int unit_stars(const Unit& unit);

} // namespace quorvane
