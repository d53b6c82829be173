#include "ui/map/iso_map.h"

#include "ui/map/city_painter.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double WHEEL_ZOOM = 1.12; // a notch
constexpr double SECOND_TAP = 2;    // seconds within which a tap at the same place goes with the first

double distance(Vec2 a, Vec2 b) { return std::hypot(a.x - b.x, a.y - b.y); }

} // namespace

IsoMap::IsoMap(const Game& game) : CityView(game) {
    set_filter(PointerFilter::Stop);
    set_clips(true);
    set_updates(Updates::WhileVisible);
    set_sees_window_pointers(true);
}

void IsoMap::draw(Canvas& canvas) {
    if (!fitted_ && width() > 10) {
        fitted_ = true;
        fit(fit_margin);
    }
    const Rect covered = controls ? controls->global_rect().moved(Vec2() - global_rect().position()) : Rect();
    CityPainter(canvas, game_, *this, pressing_ && !dragging_ ? pressed_plot_ : -1, covered).draw(traffic_);
}

void IsoMap::update(double seconds) {
    if (traffic_.step(*this, seconds)) redraw();
}

// --- Pointer ---

void IsoMap::pointer(PointerEvent& event) {
    if (event.touch) follow_touch(event);
    if (touches_.size() >= 2) {
        pinch();
        return;
    }
    switch (event.kind) {
    case PointerEvent::Wheel:
        zoom_at(event.position, zoom * std::pow(WHEEL_ZOOM, event.wheel));
        break;
    case PointerEvent::Move:
        if (!pressing_ && !dragging_) return;
        if (distance(event.position, press_) > TAP_SLOP) dragging_ = true;
        if (dragging_) pan(event.movement);
        break;
    case PointerEvent::Press:
        if (!event.touch && event.button != PointerEvent::Left) return;
        press_ = event.position;
        pressing_ = true;
        dragging_ = false;
        pressed_plot_ = tile_at(event.position);
        redraw();
        break;
    case PointerEvent::Release:
        if (event.touch || event.button == PointerEvent::Left) end_press(event.position);
        break;
    }
}

void IsoMap::follow_touch(const PointerEvent& event) {
    const auto touch = std::ranges::find(touches_, event.finger, &Touch::finger);
    if (event.kind == PointerEvent::Release) {
        if (touch != touches_.end()) touches_.erase(touch);
        pinch_from_ = 0;
    } else if (touch != touches_.end()) {
        touch->position = event.position;
    } else if (event.kind == PointerEvent::Press) {
        touches_.push_back({event.finger, event.position});
    }
}

void IsoMap::pinch() {
    dragging_ = true;
    const double apart = distance(touches_[0].position, touches_[1].position);
    const Vec2 middle = (touches_[0].position + touches_[1].position) / 2;
    if (pinch_from_ == 0) {
        pinch_from_ = std::max(apart, 1.0); // two fingers on one spot would zoom without measure
        pinch_zoom_ = zoom;
    } else if (apart > 1) {
        pan(middle - pinch_at_);
        zoom_at(middle, pinch_zoom_ * apart / pinch_from_);
    }
    pinch_at_ = middle;
}

void IsoMap::end_press(Vec2 position) {
    const int plot = std::exchange(pressed_plot_, -1);
    const bool tapped = !dragging_ && plot != -1 && plot == tile_at(position);
    pressing_ = dragging_ = false;
    redraw();
    if (!tapped) return;
    selected = plot;
    plot_pressed.emit(plot);
}

void IsoMap::make_room(const Control& for_what) {
    const Rect under = for_what.global_rect().moved(Vec2() - global_rect().position());
    if (for_what.visible() && uncover_chosen(under)) moved_away_ = stage().time.seconds();
}

void IsoMap::window_pointer(PointerEvent& event) {
    if (event.kind == PointerEvent::Press)
        second_tap_ = stage().time.seconds() - moved_away_ < SECOND_TAP &&
                      distance(event.position - global_rect().position(), press_) <= TAP_SLOP;
    if (!second_tap_ || (event.kind != PointerEvent::Press && event.kind != PointerEvent::Release)) return;
    event.used = true;
    if (event.kind == PointerEvent::Press) return;
    second_tap_ = false;
    moved_away_ = -SECOND_TAP;
    plot_pressed.emit(selected);
}

void IsoMap::pointer_lost() {
    touches_.clear();
    pinch_from_ = 0;
    pressed_plot_ = -1;
    pressing_ = dragging_ = false;
    redraw();
}

} // namespace quorvane
