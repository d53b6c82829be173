// Everything that the company and its founder hold on a market: what each holding cost and what it is worth today.
#pragma once

#include "base/colour.h"

#include <string>
#include <vector>

namespace quorvane {

struct Game;

struct Holding {
    std::string name;
    double cost = 0; // 0 or less when it is not known
    double value = 0;
    Colour colour;
    bool first = false; // before all others, whatever its value
};

// In the order in which lists show them.
std::vector<Holding> company_holdings(const Game& game);
std::vector<Holding> founder_holdings(const Game& game);

} // namespace quorvane
