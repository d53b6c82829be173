// The four figures that sum up a city: its worth, its people, its economy and its mood.
#pragma once

namespace quorvane {

class Control;
struct Game;

// Adds one card; nothing for a city that there is not. Narrow places take the figures in two columns.
void build_city_band(Control* into, const Game& game, int city, int columns = 4);

} // namespace quorvane
