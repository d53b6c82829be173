/*
 * Builds one row with the menu button, the date, the speed segments and the economy, and fills it
 * from the game. The constructor creates the controls once; after that update_from rewrites their
 * texts and colours, while set_wide only reorders them. A press goes out through the callbacks,
 * and the lit segment changes when update_from next reads the game's speed.
 */
#include "shell/control_bar.h"

#include "base/text.h"
#include "shell/chrome.h"
#include "simulation/state/format.h"
#include "simulation/state/speed.h"
#include "ui/kit/glyphs.h"
#include "ui/kit/kit.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

namespace {

constexpr Colour WHITE{1, 1, 1};

void fill_button(Button* button, const StyleBox& box, const StyleBox& active, Colour ink) {
    ButtonLook& look = button->change_look();
    // Every part gets the plain box first, so hover and press, set after it, differ in their box
    // but keep the same ink.
    for (ButtonLook::Part& part : look.parts) part = {box, ink, ink};
    look[ButtonLook::Hover].box = look[ButtonLook::Pressed].box = active;
}

} // namespace

ControlBar::ControlBar(std::function<void()> open_menu, const std::function<void(int)>& pick_speed) {
    row_ = add<Row>(8)->pack(Pack::Centre);
    menu_ = row_->add(Ui::small_button("", std::move(open_menu), 62))->set_icon(Ui::menu_icon(), 24);
    space_ = row_->add(Ui::spacer());
    date_ = row_->add<Label>("", Ui::FONT_S, WHITE, Face::Regular, TextAlign::Centre)->fit_y(Fit::Centre);

    constexpr std::array<std::string_view, 4> ICONS = {"pause", "play", "play2", "play3"};
    speeds_ = row_->add<Panel>(Ui::_pad(Ui::_box(WHITE.with_alpha(0.1f), 999), 3, 3))->fit_y(Fit::Centre);
    Row* track = speeds_->add<Row>(2);
    // Hidden speeds get a segment too, so that an index in segments_ is the speed itself. Speeds
    // beyond the last icon share it: index 4 would show "play3".
    for (size_t i = 0; i < SPEED_NAMES.size(); ++i) {
        Button* segment = track->add<Button>("", [pick_speed, i] { pick_speed(static_cast<int>(i)); });
        segment->set_icon(Ui::speed_icon(ICONS[std::min(i, ICONS.size() - 1)]), 22)->set_min_size(58, 44);
        segment->set_visible(static_cast<int>(i) < max_speed());
        segments_.push_back(segment);
    }

    second_space_ = row_->add(Ui::spacer());
    economy_ = row_->add<Label>("", Ui::FONT_XS, Chrome::FAINT, Face::Regular, TextAlign::Right)->fit_y(Fit::Centre);
    economy_->set_min_width(130);
    restyle();
}

// Leaves the speed segments alone: they take new colours at the next show_speed.
void ControlBar::restyle() {
    set_style(Chrome::bar({16, 6, 16, 6}, -3));
    const StyleBox idle = Ui::_pad(Ui::_box(WHITE.with_alpha(0.1f), 999), 12, 8);
    fill_button(menu_, idle, Ui::_pad(Ui::_box(Ui::ACCENT_HI, 999), 12, 8), WHITE);
}

void ControlBar::set_wide(bool wide) {
    // The spacers take up the free room: wide, the economy stands between them; narrow, the date
    // and speeds do, and the economy ends the row.
    const std::vector<Control*> order =
        wide ? std::vector<Control*>{menu_, space_, economy_, second_space_, date_, speeds_}
             : std::vector<Control*>{menu_, space_, date_, speeds_, second_space_, economy_};
    for (int i = 0; i < static_cast<int>(order.size()); ++i) order[static_cast<size_t>(i)]->move_to(i);
    economy_->set_align(wide ? TextAlign::Centre : TextAlign::Right);
}

void ControlBar::update_from(const Game& game) {
    date_->set_text(date_string(game));
    show_economy(game.economy);
    show_speed(game.speed);
}

void ControlBar::show_economy(double economy) {
    // An economy of 1.07 gives 7 points and reads "▲7% boom"; 0.97 reads "▼3%" with no word.
    // Within half a point of 1 it counts as flat. The arrow carries the sign, hence the absolute
    // value.
    const double points = (economy - 1) * 100;
    const bool up = points > 0.5;
    const bool down = points < -0.5;
    const std::string_view trend = economy > 1.05 ? " boom" : economy < 0.95 ? " slump" : "";
    economy_->set_text(fill("%s%.0f%%%s", up ? "▲" : down ? "▼" : "·", std::abs(points), trend));
    economy_->set_colour(up || down ? Chrome::sign(up) : Chrome::FAINT);
}

void ControlBar::show_speed(int speed) {
    for (int i = 0; i < static_cast<int>(segments_.size()); ++i) {
        const bool on = i == speed;
        const StyleBox box = Ui::_pad(Ui::_box(on ? Ui::ACCENT_HI : TRANSPARENT, 999), 10, 6);
        fill_button(segments_[static_cast<size_t>(i)], box, box, on ? WHITE : Chrome::PALE);
    }
}

} // namespace quorvane
