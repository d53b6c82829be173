// What the player's company should be warned of.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <vector>

namespace quorvane {

struct Alert {
    int level = 0; // 0 is the most urgent
    std::string text;
    int unit = -1;   // the id of the unit concerned
    std::string tab; // that deals with it: "finance", "lab" or ""
};
// The most urgent first; among equals the company's own, then those of the business with the worst last month.
std::vector<Alert> alerts(const Game& game);

} // namespace quorvane
