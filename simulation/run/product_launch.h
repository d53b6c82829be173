// Launching a product that the player does not sell yet: one budget for brand, quality and a low price, and three
// months that show whether it was well spent.
#pragma once

#include "simulation/state/game.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

double launch_budget(const Game& game, std::string_view product);
int _free_shelf_slots(const Game& game, int product); // shops that sell such goods and have an empty slot
bool can_launch(const Game& game, std::string_view product);
// And what was `chosen` before, while nothing but its money is missing.
std::vector<std::string_view> launchable(const Game& game, std::string_view chosen = {});
// Whether the company's lines, which are paid first, would leave no money for the goods that were launched.
bool launch_lacks_goods(const Game& game, std::string_view product);

// The shares are fractions of the budget and together 1.
LaunchForecast launch_forecast(const Game& game, std::string_view product, double brand_share, double tech_share,
                               double price_share);
// Opens `game.launch`; null when refused.
const ProductLaunch* begin_launch(Game& game, std::string_view product, double brand_share, double tech_share,
                                  double price_share);

struct LaunchReport {
    std::string pid;
    int months = 0;      // 3, unless one of them ended the run
    double forecast = 0; // revenue of as many months
    double actual = 0;
    double share = 0;
    double expected_share = 0;
    double budget = 0;
    int placed = 0;
};
// Runs the three months at once, or fewer when one of them ends the run. Nothing when no launch is open.
std::optional<LaunchReport> run_launch_quarter(Game& game);

} // namespace quorvane
