// The founder's tax year: gains gathered through the year, the bill each April, its answer, and the audit that may
// follow.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

// Every sale of a holding of the founder's; a loss offsets no gain.
void _book_gain(Game& game, double proceeds, double basis, std::string_view what);
void _tick_tax(Game& game);
// Answers the open bill with the choice at a position of `TAX_CHOICES`; `unanswered` when the player did not.
void settle_tax(Game& game, int choice, bool unanswered = false);
void _audit_check(Game& game);

// What an audit could still ask for.
struct TaxExposure {
    double owed = 0;
    double penalty = 0;
    double heat = 0;
};
TaxExposure tax_exposure(const Game& game);

} // namespace quorvane
