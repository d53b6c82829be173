/*
 * Lays a bar, an upper card, a stretch and a lower card over a view and works out what they leave
 * open. add_cards builds them once; fit_cards then sets the margins anew on each resize. The open
 * areas rest on those margins and on minimum heights, so add_cards has to come first.
 */
#include "ui/collection/view_page.h"

#include "ui/kit/screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
constexpr double EDGE = 14;
constexpr double AT_THE_SIDE = 560; // the cards' width in a wide window
} // namespace

void ViewPage::add_cards() {
    set_clips(true, false); // its cards must not hold a narrowed window open
    frame_ = add<Margin>(EDGE);
    over = frame_->add(Ui::vbox(8));
    bar = over->add(Ui::hbox(8));
    bar->add(Ui::back_button([this] { shell.pop_screen(); }));
    head = Ui::card();
    over->add(Ui::card_root(head))->set_filter(PointerFilter::Stop);
    // Takes up the spare height, which pushes the lower card to the bottom.
    over->add<Control>()->tall();
    foot = Ui::card();
    over->add(Ui::card_root(foot))->set_filter(PointerFilter::Stop);
    fit_cards();
}

void ViewPage::fit_cards() {
    // A resize that comes before add_cards finds no frame to fit.
    if (!frame_) return;
    const double side = std::max(EDGE, std::floor((width() - Screen::MAX_BODY_W) / 2));
    const double left = wide_view() ? EDGE : side;
    const double right = wide_view() ? width() - EDGE - AT_THE_SIDE : side;
    const Insets& now = frame_->margins();
    if (now.left != static_cast<float>(left) || now.right != static_cast<float>(right))
        frame_->set_margins(left, EDGE, right, EDGE);
}

bool ViewPage::wide_view() const { return width() >= Screen::TWO_COLUMNS; }

Rect ViewPage::open_beside() const {
    if (!wide_view()) return open_area();
    const double left = EDGE + AT_THE_SIDE + EDGE;
    return {left, EDGE, width() - left - EDGE, height() - 2 * EDGE};
}

Rect ViewPage::open_area() const {
    const double wide = width() - frame_->margins().across();
    const double below = Ui::card_root(foot)->min_height(wide);
    // The column's minimum height counts the lower card too, so that card is taken off again,
    // leaving where the upper one ends.
    const double top = EDGE + over->min_height(wide) - below;
    return {0, top, width(), std::max(height() - top - below - EDGE, 0.0)};
}

void ViewPage::see_through(bool on) {
    for (Column* card : {head, foot}) tween(Ui::card_root(card)).opacity(on ? 0.3 : 1, 0.15);
}

Button* ViewPage::add_tool(std::string text, std::function<void()> pressed) {
    return bar->add(Ui::small_button(std::move(text), std::move(pressed), 64));
}

} // namespace quorvane
