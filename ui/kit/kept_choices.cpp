/*
 * Holds one set of page choices for the whole program and blanks it when the run serial differs.
 */
#include "ui/kit/kept_choices.h"

#include "simulation/state/game.h"

namespace quorvane {

KeptChoices& kept_choices(const Game& game) {
    static KeptChoices choices;
    static int run = -1;
    if (run != game.run_serial) {
        run = game.run_serial;
        choices = {};
    }
    return choices;
}

} // namespace quorvane
