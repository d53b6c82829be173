#include "shell/app_life.h"

#include "base/text.h"
#include "scene/device.h"
#include "scene/program.h"
#include "shell/interrupts.h"
#include "shell/main_scene.h"
#include "shell/switches.h"
#include "simulation/saves/save.h"

#include <utility>

namespace quorvane {

AppLife::AppLife(Main& shell, const Interrupts& interrupts) : shell_(shell), interrupts_(interrupts) {
    Control& pages = *shell.content;
    const auto saves_itself = [&game = shell.game] { return game.configured && !game.no_autosave; };
    pages.listen(app_events().paused, [this, saves_itself] {
        if (saves_itself()) save();
    });
    pages.listen(app_events().close_requested, [this, saves_itself](bool& stays) {
        if (saves_itself() && !save()) stays = holds_back("Close the window again");
    });
    pages.listen(app_events().back, [this] { go_back(); });
    pages.listen(stage().input.cancelled, [this] { step_back(); });
}

bool AppLife::save() {
    // What is being typed belongs to the run.
    stage().input.drop_focus();
    stage().time.run_later();
    return save_game(shell_.game);
}

bool AppLife::step_back() {
    if (interrupts_.shows_unread()) return true; // it was meant for the page below
    return (!shell_.stack.empty() && shell_.stack.back()->step_back()) || shell_.pop_screen();
}

void AppLife::go_back() {
    if (step_back()) {
        told_in_.reset();
        return;
    }
    if (shell_.game.configured && !save() && holds_back("Go back again")) return;
    quit(find_switch(shell_.arguments) ? 2 : 0); // a developer waits for a verdict
}

// The first time that the run cannot be saved, the player is told instead of leaving.
bool AppLife::holds_back(std::string_view way_out) {
    const Game& game = shell_.game;
    if (std::exchange(told_in_, game.months_elapsed) == game.months_elapsed) return false;
    // Takes the place of what saving said itself.
    shell_.toast(game.active_slot < 0
                     ? fill("This run has no save slot. Pick one under Save game, or %s to leave without saving.",
                            lower(way_out))
                     : fill("The run could not be saved. %s to leave without saving.", way_out));
    return true;
}

} // namespace quorvane
