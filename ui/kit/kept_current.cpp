/*
 * Fills a part of a page at once, then empties and refills it at each month's tick.
 */
#include "ui/kit/kept_current.h"

#include "simulation/state/game.h"

#include <utility>

namespace quorvane {

void keep_current(Game& game, Column* part, std::function<void(Column*)> fill) {
    // The first fill must come before the listener takes the function over by move.
    fill(part);
    part->listen(game.month_ticked, [part, fill = std::move(fill)] {
        stage().input.page_changes();
        part->clear();
        fill(part);
    });
}

} // namespace quorvane
