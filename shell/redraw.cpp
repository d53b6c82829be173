// When the visible page is rebuilt. A rebuild takes a frame's worth of work and replaces what lies under the player's
// finger, so while the clock runs it comes about every second month, or with a tap; the bars follow every change.

#include "shell/control_bar.h"
#include "shell/main_scene.h"
#include "shell/nav_bar.h"
#include "shell/toast.h"
#include "shell/top_bar.h"
#include "simulation/state/game.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
constexpr double HOLD_MONTHS = 1.9;
constexpr double TAP_RADIUS = 24;
constexpr double DRAG_HOLD = 1; // second
} // namespace

void Main::update(double seconds) {
    // The bars may have come, gone or moved since the notice began.
    if (toast_->visible()) seat_toast();
    if (redraw_block_ > 0) {
        redraw_block_ -= seconds;
        if (dirty_) _update_chrome();
    }
    if (!stack.empty() && stack.back()->unseen_money() != shown_unseen_) _update_chrome();
    if (!dirty_ || redraw_block_ > 0) return;
    _redraw_now();
    if (game.speed > 0) redraw_block_ = SPEED_SECS[static_cast<size_t>(game.speed)] * HOLD_MONTHS;
}

double Main::rest() const {
    if (generation_ != shown_generation_) return 0;
    const bool held = pointer_down_ || stage().input.text_field_focused(); // what ends that is an event
    return dirty_ && !held ? redraw_block_ : LONGEST_REST;
}

void Main::_redraw_now() {
    if (stage().input.text_field_focused() || pointer_down_) {
        _update_chrome();
        return;
    }
    dirty_ = false;
    _update_chrome();
    if (stack.empty() || !stack.back()->built) return;
    stage().input.page_changes();
    stack.back()->refresh();
}

void Main::consumed_redraw() {
    dirty_ = false;
    _update_chrome();
}

void Main::follow_pointer(const PointerEvent& event) {
    if (!event.touch && event.button != PointerEvent::Left) return;
    if (event.kind == PointerEvent::Press) {
        pointer_down_ = true;
        pressed_at_ = event.position;
    } else if (event.kind == PointerEvent::Release) {
        pointer_down_ = false;
        const Vec2 way = event.position - pressed_at_;
        const bool tap = std::hypot(way.x, way.y) < TAP_RADIUS;
        redraw_block_ = tap ? 0 : std::max(redraw_block_, DRAG_HOLD);
    }
}

void Main::_update_chrome(bool force) {
    const bool pocket = _pocket_page();
    const double unseen = stack.empty() ? 0 : stack.back()->unseen_money();
    if (!force && generation_ == shown_generation_ && current_tab == shown_tab_ && pocket == shown_pocket_ &&
        unseen == shown_unseen_)
        return;
    shown_unseen_ = unseen;
    shown_generation_ = generation_;
    shown_tab_ = current_tab;
    shown_pocket_ = pocket;
    top_bar_->update_amounts(game, current_tab, pocket, unseen);
    control_bar_->update_from(game);
    nav_->set_active(current_tab);
}

} // namespace quorvane
