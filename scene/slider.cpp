/*
 * Maps a value to the knob's place on a track that stops one knob radius short of either side, and
 * maps the pointer back over the same span. Values set by code and by dragging both pass through
 * `rounded`, but only dragging sends signals.
 */
#include "scene/slider.h"

#include "base/clamp.h"
#include "scene/canvas.h"
#include "scene/input.h"
#include "scene/theme.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
constexpr double KNOB = 16; // radius
constexpr float TRACK = 8;  // height
} // namespace

Slider::Slider(double low, double high, double step, double value)
    : low_(low), high_(high), step_(step), value_(rounded(value)), track_(Theme::current().field.placeholder),
      knob_(Theme::current().field.caret) {
    set_min_size(4 * KNOB, 2 * KNOB + 8);
    // A drag across it moves the knob, not the page.
    set_filter(PointerFilter::Stop);
    one_finger_ = true;
}

double Slider::rounded(double value) const {
    // Steps count from `low_`: from 1 in steps of 4, 6 becomes 5. The clamp comes last because
    // rounding can pass a bound: from 0 to 10 in steps of 4, 10 becomes 12 and then 10 again.
    if (step_ > 0) value = low_ + std::round((value - low_) / step_) * step_;
    return clamp_lower(value, low_, high_);
}

Slider* Slider::set_value(double value) {
    value_ = rounded(value);
    redraw();
    return this;
}

void Slider::draw(Canvas& canvas) {
    const double middle = height() / 2;
    // Equal bounds would divide by zero, so the knob then rests at the left.
    const double part = high_ > low_ ? (value_ - low_) / (high_ - low_) : 0;
    const double x = KNOB + (width() - 2 * KNOB) * part;
    StyleBox line{.fill = track_, .radius = TRACK / 2};
    canvas.box({KNOB, middle - TRACK / 2, width() - 2 * KNOB, TRACK}, line);
    line.fill = knob_;
    canvas.box({KNOB, middle - TRACK / 2, x - KNOB, TRACK}, line);
    canvas.disc({x, middle}, KNOB, knob_);
}

void Slider::pointer(PointerEvent& event) {
    if (!is_main_pointer(event) || event.kind == PointerEvent::Wheel) return;
    if (event.kind == PointerEvent::Press) held_ = true;
    if (!held_) return;
    event.used = true;
    // At least 1, so that a control no wider than its knob does not divide by zero.
    const double part = (event.position.x - KNOB) / std::max(1.0, width() - 2 * KNOB);
    const double value = rounded(low_ + (high_ - low_) * clamp_lower(part, 0.0, 1.0));
    const bool ends = event.kind == PointerEvent::Release;
    if (ends) held_ = false;
    if (value != value_) {
        value_ = value;
        redraw();
        // A listener may destroy the slider or take it off the tree; then `released` is not sent.
        // One that was never in a tree still sends it.
        const Weak<Slider> self = this;
        const bool stood = in_tree();
        changed.emit(value_);
        if (!self || (stood && !in_tree())) return;
    }
    if (ends) released.emit(value_);
}

} // namespace quorvane
