// Bonds of the Treasury and of rivals, and what the company's holdings pay each month.
#pragma once

#include "simulation/state/business_state.h"
#include "simulation/state/game.h"

#include <array>
#include <string_view>

namespace quorvane {

double treasury_rate_mo(const Game& game);
double corp_bond_rate_mo(const Game& game, const Rival& issuer);
double bond_mark(const Game& game, const Bond& bond); // the share of its face that it is worth
double bond_bid(const Game& game, int bond);
double bonds_bid(const Game& game); // for all of them

std::array<double, 2> bond_lots(const Game& game); // the face amounts on offer
void buy_bond(Game& game, std::string_view issuer, double face);
void sell_bond(Game& game, int bond);
void _book_bond_loss(Game& game, double amount);
// Pays out every bond of an issuer that leaves: at par, or at the recovery rate when it failed.
void _settle_issuer_bonds(Game& game, std::string_view issuer, bool failed);

void _tick_investments(Game& game);

} // namespace quorvane
