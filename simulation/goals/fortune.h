// The founder among the rich and the company among the largest: the tycoons of the wider world, both lists, levels and
// stars, and the close of each year.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <vector>

namespace quorvane {

inline constexpr int MAGNATE_COUNT = 30;
inline constexpr double MAGNATE_GOAL_SHARE = 2.0; // the largest fortune, as a multiple of the run's goal

void _spawn_magnates(Game& game);
void _tick_magnates(Game& game);

struct FortuneEntry {
    std::string name;
    double revenue = 0; // of a year
    double net = 0;
    std::string kind; // "you", "sub", "rival" or "world"
};
// The largest revenue first.
std::vector<FortuneEntry> fortune_list(const Game& game);
int _fortune_rank(const Game& game); // the player's company's place, from 1

int founder_level(const Game& game);
int unit_level(const Unit& unit);
double unit_level_progress(const Unit& unit); // from 0 to 1, on the way to the next level
int unit_stars(const Unit& unit);

void _close_year(Game& game);

} // namespace quorvane
