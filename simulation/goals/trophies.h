// The milestones of a run, each earned once, and the magazine covers that some of them bring.
#pragma once

#include "base/table.h"
#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

struct TrophySpec {
    std::string_view id;
    std::string_view title;
    std::string_view desc;
    bool (*earned)(const Game& game) = nullptr; // whether its condition holds now
};
// In the order of the shelf.
const Table<TrophySpec>& trophy_specs();

void _check_trophies(Game& game);
// Marks what a run begins with as earned, without a word.
void _seed_trophies(Game& game);
void _issue_cover(Game& game, std::string_view trophy, std::string_view headline);

} // namespace quorvane
