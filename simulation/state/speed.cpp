/*
 * Keeps the speed at 0 or 1 (3 becomes 1), zeroes `_accum`, and only then tells listeners.
 */
#include "simulation/state/speed.h"

#include <algorithm>

namespace quorvane {

int max_speed() { return 2; }

void set_speed(Game& game, int speed) {
    game.speed = std::clamp(speed, 0, max_speed() - 1);
    game._accum = 0;
    game.state_changed.emit();
}

} // namespace quorvane
