#include "shell/app_life.h"

#include "base/clock.h"
#include "base/text.h"
#include "scene/device.h"
#include "scene/program.h"
#include "shell/interrupts.h"
#include "shell/main_scene.h"
#include "shell/switches.h"
#include "simulation/saves/save.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <utility>

namespace quorvane {

namespace {
constexpr double READING = 1.5; // seconds that a notice takes
} // namespace

AppLife::AppLife(Main& shell, const Interrupts& interrupts) : shell_(shell), interrupts_(interrupts) {
    Control& pages = *shell.content;
    const auto saves_itself = [this] { return has_run() && !shell_.game.no_autosave; };
    pages.listen(app_events().paused, [this, saves_itself] {
        if (saves_itself()) save();
    });
    pages.listen(app_events().close_requested, [this, saves_itself](bool& stays) {
        if (saves_itself() && !may_leave("Close the window again")) stays = true;
    });
    pages.listen(app_events().back, [this] { go_back(); });
    pages.listen(stage().input.cancelled, [this] { step_back(); });
}

// One that was dropped on the title page, or left there bankrupt and without a slot, is over.
bool AppLife::has_run() const {
    const Game& game = shell_.game;
    const bool lost = game.active_slot < 0 && shell_.shows({PageKind::Setup}) &&
                      (bankrupt(game) || shell_.stack.front()->dropped_run());
    return game.configured && !lost;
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
        notice_.reset();
        return;
    }
    if (has_run() && !may_leave("Go back again")) return;
    quit(find_switch(shell_.arguments) ? 2 : 0); // a developer waits for a verdict
}

// With a run that is saved, or by a player who has read that it cannot be.
bool AppLife::may_leave(std::string_view way_out) {
    constexpr double HASTE = 0.5;
    const Game& game = shell_.game;
    const double now = stage().time.seconds();
    // The second half of a double click, or a key that is held: nobody has decided anything since.
    const bool hasty = now - std::exchange(asked_at_, now) < HASTE;
    if (!hasty && (save() || was_told())) return true;
    const bool may_pick = game.active_slot < 0 && !shell_.shows({PageKind::Setup}); // which has no menu
    // Takes the place of what saving said itself.
    shell_.warn(may_pick ? fill("This run has no save slot. Pick one under Save game, or %s to leave without saving.",
                                lower(way_out))
                         : fill("The run could not be saved. %s to leave without saving.", way_out),
                READING);
    return false;
}

// Whether there was time to read the notice, and none to forget it. The stage's clock stands still while nothing can be
// read: in the background, while the machine sleeps, and while a slow disk holds the program up. The wall's goes on,
// but may be set back.
bool AppLife::was_told() {
    constexpr double FORGOTTEN = 30;
    const Notice now{shell_.game.run_serial, stage().time.seconds(), static_cast<double>(wall_seconds())};
    const bool remembered = notice_ && notice_->run == now.run &&
                            std::max(now.stage - notice_->stage, now.wall - notice_->wall) <= FORGOTTEN;
    if (!remembered) notice_ = now;
    return now.stage - notice_->stage >= READING;
}

} // namespace quorvane
