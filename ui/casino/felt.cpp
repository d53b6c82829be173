/*
 * Builds the cards, captions and buttons that the casino pages share, out of the fixed colours in
 * the header. The functions that make a widget hand it back for the caller to place, and nothing
 * is kept between calls. Both buttons are made first and then given their own box and ink, state
 * by state, through change_look().
 */
#include "ui/casino/felt.h"

namespace quorvane {

using namespace Ui;

Column* felt_card() {
    Column* card = Ui::card();
    card_root(card)->set_style(_pad(_box(FELT.darker(0.55f), 20, FELT_LINE, 2), 18, 16));
    return card;
}

// A net of exactly zero is neither gain nor loss and gets the faint caption colour.
Colour felt_money(double net) { return net > 0 ? FELT_MONEY : net < 0 ? FELT_LOSS : FELT_FAINT; }

Label* felt_caption(std::string text, TextAlign align) {
    return make<Label>(std::move(text), FONT_XS, FELT_FAINT, Face::Regular, align)->set_mode(Label::Ended)->wide();
}

Button* _gold_button(std::string text, Callback pressed) {
    constexpr Colour INK{0.13f, 0.09f, 0.02f};
    Button* made = button(std::move(text), std::move(pressed))->set_face(Face::Bold);
    ButtonLook& look = made->change_look();
    look[ButtonLook::Normal] = {_button_box(CHIP_GOLD, CHIP_GOLD.lighter(0.35f)), INK};
    look[ButtonLook::Hover] = {_button_box(CHIP_GOLD.lighter(0.12f), CHIP_GOLD.lighter(0.5f)), INK};
    look[ButtonLook::Pressed] = {_pressed_box(CHIP_GOLD.darker(0.18f), CHIP_GOLD), INK};
    return made;
}

Button* _felt_chip(std::string text, bool lit, Callback pressed) {
    constexpr Colour PALE("#cfe3d6");
    Button* made = make<Button>(std::move(text), std::move(pressed))->set_min_height(TAP_S)->wide();
    made->set_size_of_text(FONT_XS)->set_text_clipped(true);
    // The radius of 999 is far more than half the chip's height, which makes its ends round.
    const auto part = [](Colour fill, Colour border, Colour ink) {
        return ButtonLook::Part{_pad(_box(fill, 999, border, 2), 10, 8), ink};
    };
    const Colour fill = lit ? FELT_LINE : FELT.darker(0.3f);
    const Colour border = lit ? FELT_MONEY : FELT_LINE;
    const Colour ink = lit ? FELT_MONEY : PALE;
    ButtonLook& look = made->change_look();
    look[ButtonLook::Normal] = part(fill, border, ink);
    look[ButtonLook::Hover] = part(fill.lighter(0.08f), border, ink);
    // The border turns bright here even on an unlit chip, so a press shows before the choice is
    // made.
    look[ButtonLook::Pressed] = part(fill.darker(0.25f), FELT_MONEY, ink);
    look[ButtonLook::Disabled] = part(FELT.darker(0.62f), FELT.darker(0.35f), FELT_FAINT.darker(0.5f));
    return made;
}

} // namespace quorvane
