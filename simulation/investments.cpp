/*
 * Neutral answers for bonds and dividends: each rate, mark, bid and value is 0, and buying,
 * selling, settling and the ticks leave the game as it was.
 */
#include "simulation/investments.h"

namespace quorvane {

double treasury_rate_mo(const Game&) { return 0; }
double corp_bond_rate_mo(const Game&, const Rival&) { return 0; }
double bond_mark(const Game&, const Bond&) { return 0; }
double bond_bid(const Game&, int) { return 0; }
double bonds_value(const Game&) { return 0; }
void buy_bond(Game&, std::string_view, double) {}
void sell_bond(Game&, int) {}
void _book_bond_loss(Game&, double) {}
void _settle_issuer_bonds(Game&, std::string_view, bool) {}
void _tick_investments(Game&) {}
void _tick_sub_dividends(Game&) {}

} // namespace quorvane
