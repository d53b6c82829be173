/*
 * Reports no channel income, lets its month pass unchanged, and tells whether a sponsor's deal
 * still runs.
 */
#include "simulation/founder/creator.h"

namespace quorvane {

double creator_income(const Game&) { return 0; }

// A deal until month 12 runs in month 11, no longer in month 12.
bool _sponsor_running(const Game& game) {
    return game.self_creator && game.self_creator->deal_until > game.months_elapsed;
}

void _tick_self_creator(Game&) {}

} // namespace quorvane
