// How a control is measured and placed. Minimum widths go up the tree, widths down, heights for these widths up, and
// places down; measured values are kept until something below them changes.
#include "scene/control_extras.h"
#include "scene/stage.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
// Sums of text widths may miss a whole number by a rounding error.
float whole_units(double length) { return static_cast<float>(std::ceil(length - 1e-4)); }

// Without spare room the offset is 0 even for Centre and End, so a child larger than its place
// sticks out at the end. With 30 to spare, Centre gives 15 and End 30.
double offset_in(Fit fit, double spare) {
    if (spare <= 0 || fit == Fit::Fill || fit == Fit::Begin) return 0;
    return fit == Fit::Centre ? spare / 2 : spare;
}
} // namespace

Control* Control::set_min_size(double width, double height) {
    // Compared as floats, as they are stored; a double such as 0.1 would otherwise never equal its
    // stored value and would ask for a layout on each call.
    if (own_min_width_ == static_cast<float>(width) && own_min_height_ == static_cast<float>(height)) return this;
    own_min_width_ = static_cast<float>(width);
    own_min_height_ = static_cast<float>(height);
    relayout();
    return this;
}

Control* Control::wide(double share) {
    // A stored 0 means no expansion, so the floor of 0.001 keeps a tiny positive share from
    // rounding to that. Zero and negative shares become 0.
    share_x_ = share > 0 ? std::max(0.001f, static_cast<float>(share)) : 0;
    // A share changes nothing in the control's own measures, only how its parent divides the room.
    if (parent_) parent_->relayout();
    return this;
}

Control* Control::tall(double share) {
    share_y_ = share > 0 ? std::max(0.001f, static_cast<float>(share)) : 0;
    if (parent_) parent_->relayout();
    return this;
}

Control* Control::fit_x(Fit fit) {
    fit_x_ = fit;
    if (parent_) parent_->relayout();
    return this;
}

Control* Control::fit_y(Fit fit) {
    fit_y_ = fit;
    if (parent_) parent_->relayout();
    return this;
}

Control* Control::set_free(const FreePlace& place) {
    extras().free = place;
    if (parent_) parent_->relayout();
    return this;
}

Control* Control::set_clips(bool clips, bool passes_minimum) {
    clips_ = clips;
    passes_minimum_ = passes_minimum;
    relayout();
    return this;
}

void Control::set_rect(const Rect& rect) {
    lay(rect);
    // lay() marks only the direct parent. No layout of the ancestors is under way here to carry
    // the mark further, so this loop does, up to the first control that clips.
    for (Control* control = parent_; control && control->sticks_out_ && !control->clips_; control = control->parent_)
        if (control->parent_) control->parent_->sticks_out_ = true;
    redraw();
}

Vec2 Control::place_in(const Control* ancestor) const {
    Vec2 place;
    // With null, or a control that is not an ancestor, the sum runs up to the root.
    for (const Control* control = this; control && control != ancestor; control = control->parent_)
        place += control->rect_.position();
    return place;
}

Rect Control::global_rect() const {
    const Vec2 place = place_in(nullptr);
    return {place.x, place.y, rect_.w, rect_.h};
}

double Control::min_width() const {
    if (min_width_ < 0)
        min_width_ = whole_units(std::max<double>(own_min_width_, passes_minimum_ ? measure_width() : 0));
    return min_width_;
}

double Control::min_height(double width) const {
    if (min_height_ < 0 || measured_at_ != width) {
        // Content is never measured narrower than the minimum width: asked for 50 with a minimum
        // of 80, it gives the height at 80. The result is still filed under 50, the width asked
        // for.
        const double content = passes_minimum_ ? measure_height(std::max(width, min_width())) : 0;
        min_height_ = whole_units(std::max<double>(own_min_height_, content));
        measured_at_ = width;
    }
    return min_height_;
}

// A control without any valid measure has no ancestor that relies on one, so the way up can end there. So it can at a
// hidden one: what goes on behind the top page costs the visible ones nothing.
void Control::relayout() {
    for (Control* control = this; control; control = control->parent_) {
        if (!control->arranged_ && control->min_width_ < 0 && control->min_height_ < 0) break;
        control->arranged_ = false;
        control->min_width_ = control->min_height_ = -1;
        // Tested after the marks, so the hidden control itself is out of date and only its
        // ancestors are spared.
        if (!control->visible_) break;
    }
}

void Control::content_changed() {
    // The old measures are kept for comparison, since measuring anew overwrites them. A negative
    // one was relied on by nobody and counts as unchanged.
    const float width = min_width_;
    const float height = min_height_;
    min_width_ = min_height_ = -1;
    const bool same_width = width < 0 || min_width() == width;
    // A height that was measured for another width says nothing about the present one.
    if (same_width && (height < 0 || (measured_at_ == rect_.w && min_height(measured_at_) == height))) {
        redraw();
        return;
    }
    relayout(); // finds the new measure, and so goes on to the ancestors
}

double Control::width_in(const Control& child, double room) {
    return child.fit_x_ == Fit::Fill ? std::max(room, child.min_width()) : child.min_width();
}

void Control::place(Control& child, const Rect& room) {
    // Width comes first because the minimum height depends on it. In a room of 200 by 100, a child
    // with minimum 60 by 20, centred both ways, lands at 70, 40.
    const double width = width_in(child, room.w);
    const double minimum = child.min_height(width);
    const double height = child.fit_y_ == Fit::Fill ? std::max(room.h, minimum) : minimum;
    child.lay({room.x + offset_in(child.fit_x_, room.w - width), room.y + offset_in(child.fit_y_, room.h - height),
               width, height});
}

void Control::lay(const Rect& rect) {
    const bool sized = rect.w != rect_.w || rect.h != rect_.h;
    const bool told_later = sized && in_tree_ && Stage::current()->laying_out();
    // During a layout the control is only listed, to be told afterwards. It is listed before
    // arrange() runs, so it precedes its children.
    if (told_later) Stage::current()->resized_controls().push_back(this);
    rect_ = rect;
    // Children stand in this control's coordinates, so a mere move leaves an arranged subtree
    // untouched.
    if (sized || !arranged_) {
        arranged_ = true;
        // Must be cleared before arrange(), in which the children's own lay() sets it again.
        sticks_out_ = false;
        arrange();
    }
    constexpr double SLACK = 0.01;
    // Clipping holds back what the subtree sticks out, but not the control's own rectangle. The
    // slack forgives rounding errors.
    if (parent_ && ((sticks_out_ && !clips_) || rect.x < -SLACK || rect.y < -SLACK ||
                    rect.right() > parent_->rect_.w + SLACK || rect.bottom() > parent_->rect_.h + SLACK))
        parent_->sticks_out_ = true;
    if (sized && !told_later) tell_resized();
}

void Control::tell_resized() {
    // The class's own override runs before listeners from outside.
    resized();
    if (extras_ && extras_->hooks) extras_->hooks->resized.emit();
}

void Control::lay_free(const FreePlace& free) {
    // Widens a span that is too short, moving one edge only. With both edges at 200 and a minimum
    // of 100, ToEnd gives 200 to 300 and ToBegin 100 to 200.
    const auto grown = [](double& from, double& to, double minimum, FreePlace::Grow grow) {
        const double missing = minimum - (to - from);
        if (missing <= 0) return;
        if (grow == FreePlace::ToEnd)
            to += missing;
        else
            from -= missing;
    };
    // Needs a parent. Fractions refer to its whole rectangle; insets don't count.
    const Rect& around = parent_->rect_;
    double left = around.w * free.left + free.left_by;
    double right = around.w * free.right + free.right_by;
    grown(left, right, min_width(), free.grow_x);
    double top = around.h * free.top + free.top_by;
    double bottom = around.h * free.bottom + free.bottom_by;
    // The height is measured for the width after growing, so the horizontal edges must be settled
    // first.
    grown(top, bottom, min_height(right - left), free.grow_y);
    lay({left, top, right - left, bottom - top});
}

// --- The layer, which every control is unless its class says otherwise ---

double Control::measure_width() const {
    double widest = 0;
    // Hidden and freely placed children don't hold the layer open.
    for (const Control* child = first_; child; child = child->next_)
        if (child->visible_ && !(child->extras_ && child->extras_->free)) widest = std::max(widest, child->min_width());
    return widest + insets().across();
}

double Control::measure_height(double width) const {
    const Insets edge = insets();
    double highest = 0;
    for (const Control* child = first_; child; child = child->next_)
        if (child->visible_ && !(child->extras_ && child->extras_->free))
            highest = std::max(highest, height_in(*child, width - edge.across()));
    return highest + edge.down();
}

void Control::arrange() {
    if (!first_) return;
    const Insets edge = insets();
    const Rect inner{edge.left, edge.top, rect_.w - edge.across(), rect_.h - edge.down()};
    for (Control* child = first_; child; child = child->next_) {
        // A hidden child keeps its last rectangle.
        if (!child->visible_) continue;
        if (child->extras_ && child->extras_->free)
            child->lay_free(*child->extras_->free);
        else
            place(*child, inner);
    }
}

} // namespace quorvane
