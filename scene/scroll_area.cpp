/*
 * Places its children in one view, shifts them all by a single offset, and turns the wheel, drags
 * and a lifted finger into changes of that offset. Each change goes through `move_content`, which
 * moves the children and emits `scrolled`. Updates run only while coasting: `coast` switches them
 * on, and a press, an effective wheel turn, `set_offset` or the end of the way switches them off.
 */
#include "scene/scroll_area.h"

#include "base/clamp.h"
#include "scene/stage.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
constexpr double DEAD_ZONE = 26;   // a shaky tap stays a tap
constexpr double NOTCH = 96;       // of the wheel
constexpr double COASTING = 1.0;   // seconds from the lifted finger to rest
constexpr double SPEED_SPAN = 0.1; // seconds of the drag that decide its speed

// Without a stage no time passes, so nothing coasts.
double now() { return Stage::current() ? Stage::current()->time.seconds() : 0; }
} // namespace

ScrollArea::ScrollArea(Axis axis) : axis_(axis) {
    is_layer_ = false;
    one_finger_ = true;
    set_clips(true);
    set_filter(PointerFilter::Pass);
}

double ScrollArea::measure_height(double) const {
    double highest = 0;
    if (axis_ == Sideways)
        for (const Control* child = first_child(); child; child = child->next())
            if (child->visible()) highest = std::max(highest, child->min_height(child->min_width()));
    return highest;
}

// Visible children all start at the same place and do not follow one another. Along the axis, one
// gets the length it needs, or at least the whole view if it has a share. The offset is cut last,
// since `farthest` depends on the new sizes.
void ScrollArea::arrange() {
    for (Control* child = first_child(); child; child = child->next()) {
        if (!child->visible()) continue;
        Rect area{0, 0, std::max(width(), child->min_width()), height()};
        if (axis_ == Down) {
            const double needed = height_in(*child, area.w);
            area.h = share_y(*child) > 0 ? std::max(height(), needed) : needed;
        } else if (share_x(*child) <= 0) {
            area.w = child->min_width();
        }
        place(*child, area);
    }
    move_content(std::clamp(offset_, 0, farthest()));
}

// The shadows of cards that fill the width are not cut beside them, nor before the first card and after the last;
// content that is too wide is.
Rect ScrollArea::clip_area() const {
    constexpr double SHADOWS = 40;
    const Rect view{0, 0, width(), height()};
    for (const Control* child = first_child(); child; child = child->next())
        if (axis_ == Down ? child->width() > width() : child->height() > height()) return view;
    const double before = offset_ <= 0 ? SHADOWS : 0, after = offset_ >= farthest() ? SHADOWS : 0;
    return axis_ == Down ? Rect{-SHADOWS, -before, view.w + 2 * SHADOWS, view.h + before + after}
                         : Rect{-before, -SHADOWS, view.w + before + after, view.h + 2 * SHADOWS};
}

// The longest visible child decides, rounded up so that its last fraction can be reached: 300.4 in
// a view of 100 gives 201.
int ScrollArea::farthest() const {
    double length = 0;
    for (const Control* child = first_child(); child; child = child->next())
        if (child->visible()) length = std::max(length, along(child->size()));
    return std::max(0, static_cast<int>(std::ceil(length - along(size()))));
}

// Also runs when the offset stays the same, as a layout has just put the children at zero; only
// the signal depends on a change.
void ScrollArea::move_content(int offset) {
    const bool moved = std::exchange(offset_, offset) != offset;
    for (Control* child = first_child(); child; child = child->next()) {
        Rect area = child->rect();
        (axis_ == Down ? area.y : area.x) = -offset;
        move(*child, area.position());
    }
    redraw();
    if (moved) scrolled.emit(offset);
}

ScrollArea* ScrollArea::set_offset(int offset) {
    set_updates(Updates::Off);
    held_ = dragging_ = false;
    if (offset == offset_) return this;
    move_content(offset);
    // An offset out of range is kept until the next layout, which may have longer content by then.
    if (offset < 0 || offset > farthest()) relayout();
    return this;
}

void ScrollArea::pointer(PointerEvent& event) {
    if (event.kind == PointerEvent::Wheel) {
        const int to = clamp_lower(offset_ - static_cast<int>(std::lround(event.wheel * NOTCH)), 0, farthest());
        // At the end of the way the event stays unused, and coasting is not stopped.
        if (to == offset_) return;
        set_updates(Updates::Off);
        move_content(to);
        event.used = true;
        return;
    }
    if (!is_main_pointer(event)) return;
    const double place = along(event.position);
    if (event.kind == PointerEvent::Press) {
        set_updates(Updates::Off);
        held_ = true;
        dragging_ = false;
        grip_ = place;
        samples_.clear();
    } else if (event.kind == PointerEvent::Move && held_) {
        if (!dragging_) {
            if (std::abs(place - grip_) <= DEAD_ZONE) return;
            dragging_ = true;
            // Takes the dead zone out, so the content does not jump. Pressed at 300 with offset 50
            // and moved to 270, the grip becomes 300 - 26 + 50 = 324 and the offset 54.
            grip_ += std::copysign(DEAD_ZONE, place - grip_) + offset_;
            if (in_tree()) stage().input.take_press(event, this);
        }
        samples_.push_back({now(), place});
        move_content(clamp_lower(static_cast<int>(std::lround(grip_ - place)), 0, farthest()));
        event.used = true;
    } else if (event.kind == PointerEvent::Release) {
        held_ = false;
        // Only a touch coasts; content dragged otherwise stays where it was let go.
        if (std::exchange(dragging_, false) && event.touch) coast();
    }
}

void ScrollArea::coast() {
    // A finger that rested before lifting leaves fewer than two recent samples, so nothing coasts.
    // The time test below also keeps the division from zero.
    std::erase_if(samples_, [end = now()](const Sample& sample) { return end - sample.time > SPEED_SPAN; });
    if (samples_.size() < 2 || samples_.back().time <= samples_.front().time) return;
    speed_ = (samples_.front().place - samples_.back().place) / (samples_.back().time - samples_.front().time);
    coasted_ = 0;
    coast_from_ = offset_;
    set_updates(Updates::WhileVisible);
}

void ScrollArea::update(double seconds) {
    coasted_ = std::min(COASTING, coasted_ + seconds);
    const double left = 1 - coasted_ / COASTING;
    // The speed falls with the square of the time left, and this is its integral: 500 units a
    // second coast about 167 in all. Counting from `coast_from_` keeps rounding errors from adding
    // up.
    const double way = speed_ * COASTING * (1 - left * left * left) / 3;
    const int to = clamp_lower(static_cast<int>(std::lround(coast_from_ + way)), 0, farthest());
    if (to != offset_) move_content(to);
    if (coasted_ >= COASTING || to == 0 || to == farthest()) set_updates(Updates::Off);
}

} // namespace quorvane
