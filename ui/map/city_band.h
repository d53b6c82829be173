// The four figures that sum up a city: its worth, its people, its economy and its mood.
#pragma once

namespace quorvane {

class Control;
struct Game;

// Adds one card; nothing for a city that there is not.
void build_city_band(Control* into, const Game& game, int city);

} // namespace quorvane
