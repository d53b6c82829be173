// The founder among the rich and the company among the largest: the tycoons of the wider world, both lists, what the
// founder has become, and the close of each year.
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
int fortune_rank(const Game& game); // the player's company's place, from 1

int founder_level(const Game& game);
// What the founder is like, each from 0 to 1.
struct FounderAttributes {
    double influence = 0;
    double reputation = 0;
    double charisma = 0;
    double intelligence = 0;
};
FounderAttributes founder_attributes(const Game& game);

void _close_year(Game& game);

} // namespace quorvane
