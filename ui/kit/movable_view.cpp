/*
 * Turns wheel, mouse and touch input into zooming, dragging and taps on places. A press remembers
 * its spot and place, moves may turn it into a drag, and the release decides whether it was a tap.
 * While two or more fingers are down, pinch takes over and the single-pointer path is skipped.
 */
#include "ui/kit/movable_view.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace quorvane {

namespace {

constexpr double WHEEL_ZOOM = 1.12; // a notch

double distance(Vec2 a, Vec2 b) { return std::hypot(a.x - b.x, a.y - b.y); }

} // namespace

MovableView::MovableView() {
    set_filter(PointerFilter::Stop);
    set_clips(true);
}

void MovableView::pointer(PointerEvent& event) {
    if (event.touch) follow_touch(event);
    if (touches_.size() >= 2) {
        pinch();
        return;
    }
    switch (event.kind) {
    case PointerEvent::Wheel:
        zoom_to(zoom_now() * std::pow(WHEEL_ZOOM, event.wheel), event.position);
        break;
    case PointerEvent::Move:
        if (!pressing_ && !dragging_) return;
        // Once past the slop the drag stays on, even if the pointer returns to where it started.
        if (distance(event.position, press_) > TAP_SLOP) dragging_ = true;
        if (dragging_) drag_by(event.movement);
        break;
    case PointerEvent::Press:
        if (!event.touch && event.button != PointerEvent::Left) return;
        press_ = event.position;
        dragging_ = false;
        pressed_place_ = event.unread ? -1 : place_at(event.position);
        // A press on empty ground starts a drag only if drags_anywhere() allows it.
        pressing_ = pressed_place_ != -1 || drags_anywhere();
        redraw();
        break;
    case PointerEvent::Release:
        if (event.touch || event.button == PointerEvent::Left) end_press(event.position);
        break;
    }
}

void MovableView::follow_touch(const PointerEvent& event) {
    const auto touch = std::ranges::find(touches_, event.finger, &Touch::finger);
    if (event.kind == PointerEvent::Release) {
        if (touch != touches_.end()) touches_.erase(touch);
        // Any lifted finger ends the measure, so the next pinch starts from a fresh distance and
        // zoom.
        pinch_from_ = 0;
    } else if (touch != touches_.end()) {
        touch->position = event.position;
    } else if (event.kind == PointerEvent::Press) {
        touches_.push_back({event.finger, event.position});
    }
}

void MovableView::pinch() {
    // Marks the gesture as a drag, so lifting the first finger does not count as a tap.
    dragging_ = true;
    const double apart = distance(touches_[0].position, touches_[1].position);
    const Vec2 middle = (touches_[0].position + touches_[1].position) / 2;
    if (pinch_from_ == 0) {
        pinch_from_ = std::max(apart, 1.0); // two fingers on one spot would zoom without measure
        pinch_zoom_ = zoom_now();
    } else if (apart > 1) {
        drag_by(middle - pinch_at_);
        // Zoom is reckoned from the start of the pinch, not from the last event, so errors do not
        // add up: fingers going from 100 to 150 apart give 1.5 times the first zoom.
        zoom_to(pinch_zoom_ * apart / pinch_from_, middle);
    }
    pinch_at_ = middle;
}

void MovableView::end_press(Vec2 position) {
    const int place = std::exchange(pressed_place_, -1);
    // A tap needs the same place under press and release, with no drag between.
    const bool tapped = !dragging_ && place != -1 && place == place_at(position);
    pressing_ = dragging_ = false;
    redraw();
    // Comes last, when the press is already reset, so the handler meets a view at rest.
    if (tapped) place_tapped(place);
}

// Drops the gesture without a tap, for no release can be counted on to tidy up.
void MovableView::pointer_lost() {
    touches_.clear();
    pinch_from_ = 0;
    pressed_place_ = -1;
    pressing_ = dragging_ = false;
    redraw();
}

} // namespace quorvane
