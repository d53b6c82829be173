// When the visible page is rebuilt: as soon as the game has changed, so that it never contradicts the bars above it. It
// waits while a finger is down, text is being typed, the player scrolls or the page plays an animation.

#include "shell/control_bar.h"
#include "shell/interrupts.h"
#include "shell/main_scene.h"
#include "shell/nav_bar.h"
#include "shell/toast.h"
#include "shell/top_bar.h"
#include "simulation/state/game.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
constexpr double TAP_RADIUS = 24;
constexpr double DRAG_HOLD = 1;    // second
constexpr double LONG_PRESS = 0.5; // seconds
} // namespace

void Main::update(double seconds) {
    // The bars may have come, gone or moved since the notice began.
    if (toast_->visible()) seat_toast(seconds);
    if (redraw_block_ > 0) {
        redraw_block_ -= seconds;
        if (dirty_) _update_chrome();
    }
    if (unseen_pay() != shown_unseen_) _update_chrome();
    if (!dirty_ || redraw_block_ > 0) return;
    _redraw_now();
}

bool Main::page_is_busy() const {
    return pointer_down_ || stage().input.text_field_focused() || (!stack.empty() && stack.back()->animated());
}

double Main::rest() const {
    if (generation_ != shown_generation_) return 0;
    return dirty_ && !page_is_busy() ? redraw_block_ : LONGEST_REST; // what ends that brings a frame of its own
}

void Main::_redraw_now() {
    if (page_is_busy()) {
        _update_chrome();
        return;
    }
    dirty_ = false;
    _update_chrome();
    if (stack.empty() || !stack.back()->built) return;
    stage().input.page_changes();
    stack.back()->refresh();
    _refresh_side();
}

void Main::consumed_redraw() {
    dirty_ = false;
    _update_chrome();
    _refresh_side();
}

void Main::follow_pointer(const PointerEvent& event) {
    if (!event.touch && event.button != PointerEvent::Left) return;
    if (event.kind == PointerEvent::Press) {
        pointer_down_ = true;
        pressed_at_ = event.position;
        pressed_since_ = stage().time.seconds();
        pressed_month_ = game.months_elapsed;
    } else if (event.kind == PointerEvent::Release) {
        pointer_down_ = false;
        const Vec2 way = event.position - pressed_at_;
        const bool tap = std::hypot(way.x, way.y) < TAP_RADIUS;
        redraw_block_ = tap ? 0 : std::max(redraw_block_, DRAG_HOLD);
        // A finger rested on the page while a month ended: what it is on may cost more by now than it says.
        const bool rested = tap && stage().time.seconds() - pressed_since_ > LONG_PRESS;
        if (rested && game.months_elapsed != pressed_month_) stage().input.take_press(event, nullptr);
    }
}

UnseenPay Main::unseen_pay() const {
    UnseenPay sum;
    for (const Page* page : stack) {
        const UnseenPay part = page->unseen_pay();
        sum.to_founder += part.to_founder;
        sum.from_company += part.from_company;
        sum.in_chips += part.in_chips;
    }
    return sum;
}

void Main::_update_chrome(bool force) {
    const bool pocket = _pocket_page();
    const UnseenPay unseen = unseen_pay();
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
