#include "simulation/run/clock.h"

#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/speed.h"

#include <algorithm>

namespace quorvane {

namespace {
constexpr int MOST_MONTHS_A_FRAME = 4;
} // namespace

void start_up(Game& game) {
    load_slot_labels(game);
    _migrate_legacy_save(game);
    new_game(game);
}

void run_clock(Game& game, double delta) {
    if (game.speed <= 0 || game.finished || !(delta > 0)) return;
    game._accum += delta;
    const double period = SPEED_SECS[static_cast<size_t>(std::clamp(game.speed, 0, max_speed() - 1))];
    int months = 0;
    while (game._accum >= period && months < MOST_MONTHS_A_FRAME && game.speed > 0 && !game.finished) {
        game._accum -= period;
        advance_month(game);
        ++months;
    }
    if (months == MOST_MONTHS_A_FRAME) game._accum = 0;
}

} // namespace quorvane
