/*
 * Gathers frame time in _accum and spends it in whole months, while clock_rest() tells how long
 * until the next one is due.
 */
#include "simulation/run/clock.h"

#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/claims.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/speed.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
constexpr int MOST_MONTHS_A_FRAME = 4;

double month_length(const Game& game) {
    return SPEED_SECS[static_cast<size_t>(std::clamp(game.speed, 0, max_speed() - 1))];
}
} // namespace

void start_up(Game& game) {
    clear_leftovers(data_folder());
    load_slot_labels(game);
    _migrate_legacy_save(game);
    new_game(game);
    claim_slot(-1); // the run behind the menu is never saved
}

void run_clock(Game& game, double delta) {
    hear_of_saves(game);
    // Written as a negation so that a NaN is turned away too; once added, it would stay in _accum.
    if (game.speed <= 0 || game.held || game.finished || !(delta > 0)) return;
    game._accum += delta;
    const double period = month_length(game);
    int months = 0;
    while (game._accum >= period && months < MOST_MONTHS_A_FRAME && game.speed > 0 && !game.finished) {
        game._accum -= period;
        advance_month(game);
        ++months;
    }
    // Drops the backlog of a long frame: at one second a month, a frame of six seconds plays four
    // months and forgets the other two.
    if (months == MOST_MONTHS_A_FRAME) game._accum = 0;
}

double clock_rest(const Game& game) {
    constexpr double WRITING = 0.05; // about as long as a disk takes
    const double month = game.speed > 0 && !game.held && !game.finished ? month_length(game) - game._accum : INFINITY;
    return writes_aside() ? std::min(month, WRITING) : month;
}

} // namespace quorvane
