#include "shell/toast.h"

#include "ui/kit/kit.h"

namespace quorvane {

namespace {
constexpr double SECONDS = 3.5;
constexpr double EDGE = 20;
constexpr double FOOT = 150; // until it is seated
} // namespace

Toast::Toast() : Margin(EDGE, 0, EDGE, FOOT) {
    set_name("Toast");
    hide();
    set_updates(Updates::WhileVisible);
    panel_ = add<Column>()->pack(Pack::End)->add<Panel>(Ui::_pad(Ui::_box(Ui::TEXT, 10), 18, 12));
    text_ = panel_->add(Ui::wrap_label("", Ui::FONT_S, Ui::BG))->set_align(TextAlign::Centre);
}

void Toast::seat(double left, double bottom) {
    const Insets place{static_cast<float>(left), 0, EDGE, static_cast<float>(bottom)};
    if (margins() != place) set_margins(place.left, place.top, place.right, place.bottom);
}

void Toast::show_text(std::string_view text) {
    text_->set_text(std::string(text));
    show();
    left_for_ = SECONDS;
}

void Toast::update(double seconds) {
    left_for_ -= seconds;
    if (left_for_ <= 0) hide();
}

} // namespace quorvane
