// What is left over goes to the market, and advertising keeps the brands alive.
#pragma once

#include "simulation/state/game.h"

#include <vector>

namespace quorvane {

void _tick_surplus(Game& game, Company& co);
void _tick_marketing(Game& game, Company& co);

// What an agency's house account would save on the product's campaign each month, beside the marketing chief and a desk
// that serves the product already; `held`: by the very desk that is asked about.
double house_account_worth(const Game& game, int product, bool held);
double charged_advertising(const Game& game, const Company& co); // a month; a full brand is not charged

// A month; in between budgets are set step by step.
inline constexpr double SMALLEST_CAMPAIGN = 100'000;
inline constexpr double CAMPAIGN_STEP = 50'000;
inline constexpr double LARGEST_CAMPAIGN = 5'000'000;
// A product that sells less in a month, or stands on fewer shelves or in fewer cities, seldom brings in what its
// campaign costs: in a few cities most of those who want it buy it from the player already.
inline constexpr double SALES_WORTH_ADVERTISING = 1'000'000;
inline constexpr int SHELVES_WORTH_ADVERTISING = 6;
inline constexpr int CITIES_WORTH_ADVERTISING = 4;
// The monthly budget that brings in most beyond its cost, to the step; 0 where the product sells too little for any.
double best_campaign(const Game& game, int product);
// What the player's shops sell well though hardly anybody knows it and no campaign tells of it. None while last month's
// profit would not pay the smallest campaign for each: whoever advertised them then would be ruined by it.
std::vector<int> unknown_brands(const Game& game);

double rival_ad_spend(const Rival& rival); // a month

} // namespace quorvane
