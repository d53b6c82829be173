#include "shell/toast.h"

#include "ui/kit/kit.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <utility>
#include <vector>

namespace quorvane {

namespace {
constexpr double SECONDS = 3.5;
constexpr double EDGE = 20;
constexpr double WIDEST = 1000;
constexpr double FOOT = 150;  // until it is seated
constexpr double STILL = 0.4; // seconds after which a page has come to rest
} // namespace

Toast::Toast() : Margin(EDGE, 0, EDGE, FOOT) {
    set_name("Toast");
    hide();
    set_updates(Updates::WhileVisible);
    panel_ = add<Column>()->pack(Pack::End)->add<Panel>(Ui::_pad(Ui::_box(Ui::TEXT, 10), 18, 12));
    text_ = panel_->add(Ui::wrap_label("", Ui::FONT_S, Ui::BG))->set_align(TextAlign::Centre);
}

void Toast::seat(double left, double foot, const Control& pages, double seconds) {
    const double side = std::floor(std::max(width() - left - EDGE - WIDEST, 0.0) / 2); // in the middle of wide windows
    const Asked asked{left + side, foot, panel_->height()};
    const bool anew = asked != asked_ || settling_ > 0;
    asked_ = asked;
    watch(pages);
    const double free = free_foot(foot, pages, !anew);
    rested_ = free == wanted_ ? rested_ + seconds : 0;
    wanted_ = free;
    const Insets place{static_cast<float>(left + side), 0, static_cast<float>(EDGE + side), static_cast<float>(free)};
    if (place != margins() && (anew || rebuilt_ > 0 || rested_ > STILL))
        set_margins(place.left, place.top, place.right, place.bottom);
}

// Scrolling keeps the buttons; a page that shows something else makes new ones, and the notice makes way at once.
void Toast::watch(const Control& pages) {
    const auto first = [](const auto& self, const Control& control) -> const Control* {
        if (!control.visible()) return nullptr;
        if (dynamic_cast<const Button*>(&control)) return &control;
        for (const Control* child = control.first_child(); child; child = child->next())
            if (const Control* button = self(self, *child)) return button;
        return nullptr;
    };
    if (const Control* button = first(first, pages); std::exchange(first_button_, button) != button) rebuilt_ = 3;
}

// The first place from `foot` upwards where it lies over no button, or the present one if it `stays` while it can. A
// page that is full of buttons leaves it at the foot.
double Toast::free_foot(double foot, const Control& pages, bool stays) const {
    constexpr double GAP = 8;
    const Rect page = pages.global_rect(), notice = panel_->global_rect();
    std::vector<Rect> buttons;
    const auto collect = [&](const auto& self, const Control& control) -> void {
        if (!control.visible()) return;
        const auto* button = dynamic_cast<const Button*>(&control);
        const Rect area = control.global_rect();
        if (button && !button->disabled() && area.overlaps(page) && area.x < notice.right() && area.right() > notice.x)
            buttons.push_back(area);
        for (const Control* child = control.first_child(); child; child = child->next()) self(self, *child);
    };
    collect(collect, pages);
    const double end = global_rect().bottom();
    double bottom = end - margins().bottom;
    const auto covered = [&](const Rect& button) { return button.y < bottom && button.bottom() > bottom - notice.h; };
    if (stays && std::ranges::none_of(buttons, covered)) return margins().bottom;

    std::ranges::sort(buttons, std::greater{}, &Rect::bottom);
    bottom = end - foot;
    for (const Rect& button : buttons)
        if (covered(button)) bottom = button.y - GAP;
    return bottom - notice.h > page.y ? std::floor(end - bottom) : foot;
}

void Toast::show_text(std::string_view text, double reading) {
    if (reading_ > 0 && reading == 0) return;
    reading_ = reading;
    text_->set_text(std::string(text));
    settling_ = 3;
    show();
    left_for_ = SECONDS;
}

void Toast::drop() {
    if (reading_ <= 0) hide();
}

void Toast::update(double seconds) {
    settling_ = std::max(settling_ - 1, 0);
    rebuilt_ = std::max(rebuilt_ - 1, 0);
    reading_ -= seconds;
    left_for_ -= seconds;
    if (left_for_ <= 0) hide();
}

double Toast::rest() const {
    if (settling_ > 0 || rebuilt_ > 0) return 0;
    return wanted_ == margins().bottom ? left_for_ : std::min(left_for_, STILL / 4);
}

} // namespace quorvane
