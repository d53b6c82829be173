// The founder among the rich, or among the famous.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <vector>

namespace quorvane {

double following(const Game& game); // everybody who follows the founder

struct RichEntry {
    std::string name;
    std::string company;
    double worth = 0;
    bool is_player = false;
    bool tradable = false;
    int rival = -1; // position in `rivals` of a rival's founder
};
// The wealthiest first.
std::vector<RichEntry> rich_list(const Game& game);
// Knows an entry again from one year to the next.
std::string rich_key(const RichEntry& entry);
int rich_rank(const Game& game); // the founder's place, from 1

} // namespace quorvane
