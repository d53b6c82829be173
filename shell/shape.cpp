// What stands where, by the window's width and a phone's cut-outs.

#include "scene/device.h"
#include "shell/ad_banner.h"
#include "shell/control_bar.h"
#include "shell/main_scene.h"
#include "shell/nav_bar.h"
#include "shell/safe_area.h"
#include "shell/top_bar.h"
#include "ui/kit/screen.h"

namespace quorvane {

void Main::_apply_shell_shape() {
    const double canvas = stage().size().x;
    const bool wide = canvas >= WIDE_MIN;
    const bool roomy = canvas >= SIDE_MIN;
    if (wide == wide_ && roomy == roomy_ && shaped_) {
        seat_page();
        return;
    }
    wide_ = wide;
    roomy_ = roomy;
    shaped_ = true;

    nav_->set_vertical(wide);
    if (wide)
        body_->parent()->insert(0, nav_); // which holds nothing else
    else
        column_->insert(control_bar_->index() + 1, nav_);
    top_bar_->set_wide(wide);
    control_bar_->set_wide(wide);
    _refresh_side();
}

void Main::_refresh_side() {
    side_column_->clear();
    side_->set_visible(roomy_ && !stack.empty() && stack.back()->build_side(side_column_));
    seat_page();
}

// A page has its side panel right beside it, and where there is more room than its columns take, both stand in the
// middle.
void Main::seat_page() {
    const double room = stage().size().x - NavBar::RAIL_W - side_->min_width() - 3 * body_->spacing();
    const double columns = room < Screen::TWO_COLUMNS ? Screen::MAX_BODY_W : Cards::WIDEST_TWO;
    const double page = columns + 4 * Screen::EDGE_PAD;
    const bool together = side_->visible() && room > page;
    before_page_->set_visible(together);
    behind_side_->set_visible(together);
    content->wide(together ? 0 : 1)->set_min_width(together ? page : 0);
}

void Main::_apply_safe_area() {
    if (!is_mobile()) return;
    const Vec2 canvas = stage().size();
    const Vec2 window = canvas * pixels_per_unit;
    const Insets insets = safe_insets(window, canvas, safe_area({0, 0, window.x, window.y}), screen_cutouts());
    safe_->set_margins(insets.left, insets.top, insets.right, insets.bottom);
    status_shade_->set_free({.bottom = 0, .bottom_by = insets.top});
}

} // namespace quorvane
