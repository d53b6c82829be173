// What a company could stop paying for today, where that is why it loses money.
#pragma once

#include "simulation/state/game.h"

#include <optional>
#include <string>

namespace quorvane {

struct AvoidableCost {
    std::string text; // "Advertising is set to take $2,500,000 a month"
    int unit = -1;    // the business where it ends; -1 for the campaigns
};
// The largest of them, if it is more than half of what a losing month of the last three lost.
std::optional<AvoidableCost> avoidable_cost(const Game& game);

} // namespace quorvane
