// What is left over goes to the market, and advertising keeps the brands alive.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

void _tick_surplus(Game& game, Company& co);
void _tick_marketing(Game& game, Company& co);

double charged_advertising(const Game& game, const Company& co); // a month; a full brand is not charged

double rival_ad_spend(const Rival& rival); // a month

} // namespace quorvane
