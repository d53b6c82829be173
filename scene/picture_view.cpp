/*
 * Draws a picture whole or cut to cover its place, and runs a handler when it is tapped. The focus
 * matters only to drawing, while the least part enters measure_height() and so asks for a new
 * layout.
 */
#include "scene/picture_view.h"

#include "scene/canvas.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

PictureView* PictureView::set_focus(double height) {
    focus_ = std::clamp(height, 0.0, 1.0);
    redraw();
    return this;
}

PictureView* PictureView::show_at_least(double part) {
    least_part_ = part;
    content_changed();
    return this;
}

PictureView* PictureView::keep_height(double share) {
    // measure_height() multiplies by height over width again, so the picture's shape cancels out:
    // a share of 0.5 gives 150 at a width of 300.
    return show_at_least(share * picture_.width() / std::max(picture_.height(), 1));
}

PictureView* PictureView::on_tap(std::function<void()> handler) {
    tapped_ = std::move(handler);
    // A filter other than Ignore stays as it was set.
    if (filter() == PointerFilter::Ignore) set_filter(PointerFilter::Pass);
    return this;
}

double PictureView::measure_height(double width) const {
    const double own = picture_ ? least_part_ * width * picture_.height() / std::max(1, picture_.width()) : 0;
    return std::max(own, Control::measure_height(width));
}

void PictureView::draw(Canvas& canvas) {
    if (!picture_ || size().x <= 0 || size().y <= 0) return;
    const PictureLook look;
    const Rect area{0, 0, width(), height()};
    if (mode_ == Contained) {
        canvas.picture_within(picture_, area, look);
        return;
    }
    // The larger scale leaves no gap: a 400 by 200 picture in a place of 100 by 100 gets 0.5, so
    // 200 by 200 pixels show and 100 are cut on each side.
    const double scale = std::max(width() / picture_.width(), height() / picture_.height());
    const int w = std::clamp(static_cast<int>(std::lround(width() / scale)), 1, picture_.width());
    const int h = std::clamp(static_cast<int>(std::lround(height() / scale)), 1, picture_.height());
    const int top = static_cast<int>((picture_.height() - h) * focus_);
    const PixelRect part{(picture_.width() - w) / 2, top, w, h};
    canvas.picture(picture_.region(part), area, look);
}

void PictureView::pointer(PointerEvent& event) {
    if (!tapped_ || !tap_.follow(event, size())) return;
    const auto handler = tapped_; // a copy: it may replace itself
    handler();
}

} // namespace quorvane
