// The player's company buys and sells shares of its rivals.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

// Who owns an exchange trades without a spread.
bool pays_spread(const Company& co);
// What a share costs in an order.
double order_price(const Company& co, const Rival& rival);
bool controls(const Rival& rival);            // whether the player's company does
double shares_to_control(const Rival& rival); // that are missing for a safe majority
double monthly_dividend(const Rival& rival);  // to the player's company
double rival_shares_bid(const Game& game);    // for all that the player's company holds
void buy_rival_shares(Game& game, std::string_view name, double count);
void sell_rival_shares(Game& game, std::string_view name, double count);

} // namespace quorvane
