// What the player's company should be warned of.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <vector>

namespace quorvane {

struct Alert {
    int level = 0; // 0 is the most urgent
    std::string text;
    int unit = -1; // the id of the unit concerned
    // What deals with it otherwise: a tab's key, "bank" for where the company borrows, "businesses" for the list of
    // them, "purse" for the founder's, or "" for the map.
    std::string tab;
    double loan = 0; // what the bank shall have ready
};
// The most urgent first; among equals the company's own, then those of the business with the worst last month.
std::vector<Alert> alerts(const Game& game);

// Those of single businesses. With `poor`, nobody has money to put into the company, or something else would take it.
void _business_alerts(const Game& game, bool poor, std::vector<Alert>& list);

} // namespace quorvane
