#include "shell/app_life.h"

#include "scene/device.h"
#include "shell/main_scene.h"
#include "simulation/save.h"

namespace quorvane {

AppLife::AppLife(Main& shell) : shell_(shell) {
    Control& pages = *shell.content;
    pages.listen(app_events().paused, [this] { save_in_passing(); });
    pages.listen(app_events().close_requested, [this] { save_in_passing(); });
    pages.listen(app_events().back, [this] { go_back(); });
    pages.listen(stage().input.cancelled, [&shell] { shell.pop_screen(); });
}

void AppLife::save_in_passing() {
    Game& game = shell_.game;
    if (game.configured && !game.no_autosave) save_game(game);
}

void AppLife::go_back() {
    if (shell_.pop_screen()) {
        save_failed_ = false;
        return;
    }
    Game& game = shell_.game;
    if (game.configured && !save_game(game) && !save_failed_) {
        save_failed_ = true;
        // Without a slot, saving has said so itself.
        if (game.active_slot >= 0) shell_.toast("The run could not be saved. Go back again to leave without saving.");
        return;
    }
    quit(0);
}

} // namespace quorvane
