/*
 * Builds ready-styled controls: each builder makes scene nodes, gives them size, font and colours
 * from the palette, and returns a pointer for the caller to place. Small builders feed larger
 * ones, as label does stat_row and button does solid_button, while colour_button and tint_button
 * paint the looks for the button states. Colours are worked out at building time, so a control
 * made under one theme keeps them until it is built anew. The game is read here but not changed;
 * that is left to the callbacks passed in.
 */
#include "ui/kit/kit.h"

#include "base/clamp.h"
#include "base/text.h"
#include "simulation/state/format.h"

#include <algorithm>
#include <cmath>

namespace quorvane::Ui {

// --- Containers and space ---

Column* vbox(double spacing) { return make<Column>(spacing)->wide(); }
Row* hbox(double spacing) { return make<Row>(spacing)->wide(); }
Grid* grid(int columns, double spacing) { return make<Grid>(columns, spacing)->wide(); }
ScrollArea* scroll() { return make<ScrollArea>()->wide()->tall(); }
Margin* margin(double left, double top, double right, double bottom) {
    return make<Margin>(left, top, right, bottom)->wide();
}
Control* spacer() { return make<Control>()->wide(); }
Control* gap(double height) { return make<Control>()->set_min_height(height); }
Control* separator() { return make<Fill>(LINE)->wide()->set_min_height(1); }

// Returns the inner column, not the panel around it, so that callers can add content directly. The
// panel is the column's parent, and card_root relies on that.
Column* card(Colour fill) { return make<Panel>(_pad(card_box(fill), 18, 16))->wide()->add<Column>(9); }
// The cast is unchecked: pass a column that came from card(), whose parent is known to be a Panel.
Panel* card_root(Column* card) { return static_cast<Panel*>(card->parent()); }

// --- Text ---

Label* label(std::string text, double size, Colour colour, TextAlign align) {
    // Compares the colour as it was asked for, because readable() may return another shade that no
    // longer equals the palette's constant.
    const bool bold = colour == GOOD || colour == ACCENT || colour == BAD;
    return make<Label>(std::move(text), size, readable(colour), bold ? Face::Bold : Face::Regular, align);
}

Label* title(std::string text, double size, Colour colour, TextAlign align) {
    return make<Label>(std::move(text), size, readable(colour), Face::Bold, align)->set_mode(Label::Clipped)->wide();
}

Label* wrap_label(std::string text, double size, Colour colour) {
    // Whole sentences want more than the faintest ink.
    return label(std::move(text), size, colour == FAINT ? MUTED : colour)->set_mode(Label::Wrapped)->wide();
}

Label* wrap_title(std::string text, double size, Colour colour) {
    // Replaces the clipped mode that title has just set; the rest of the title's style stays.
    return title(std::move(text), size, colour)->set_mode(Label::Wrapped);
}

Label* heading(std::string_view text) { return make<Label>(upper(text), FONT_XS, TEXT, Face::Bold); }

Label* hero_amount(double amount, Colour colour) {
    constexpr int LONG_AMOUNT = 16; // characters
    std::string text = fmt_money_full(amount);
    // Sixteen characters still get the hero size; the seventeenth brings the smaller one. The
    // length must be taken before the text is moved into the title.
    const double size = length(text) > LONG_AMOUNT ? FONT_XL : FONT_HERO;
    return title(std::move(text), size, colour);
}

Row* stat_row(std::string key, std::string value, Colour value_colour, double size) {
    Row* row = hbox(8);
    Label* name = row->add(label(std::move(key), size, MUTED))->set_mode(Label::Ended)->wide();
    Label* shown = row->add<Label>(std::move(value), size, readable(value_colour), Face::Bold, TextAlign::Right);
    // What players name may be longer than a phone is wide. It takes all the room there is, and further lines.
    constexpr double WIDEST = 460;
    // Up to this width the name stretches and the value keeps its own width. Beyond it the roles
    // swap: the value stretches and wraps, and the name gives up its share with wide(0).
    if (shown->min_width() > WIDEST) {
        shown->set_mode(Label::Wrapped)->wide();
        name->set_mode(Label::Line)->wide(0);
    }
    return row;
}

Column* big_stat(std::string_view caption, std::string value, Colour colour) {
    Column* column = vbox(2);
    column->add(heading(caption));
    column->add(title(std::move(value), FONT_XL, colour));
    return column;
}

// The result has five stars whatever the count: 3 gives "★★★☆☆", a negative count five empty ones,
// and 7 five full ones.
std::string star_text(int count) {
    std::string text;
    for (int star = 0; star < 5; ++star) text += star < count ? "★" : "☆";
    return text;
}
Label* stars(int count, double size) { return make<Label>(star_text(count), size, GOLD); }

// Amounts from -0.5 to 0.5, both ends included, stay neutral, so a few cents show neither as a
// gain nor as a loss.
Colour money_color(double amount) { return amount > 0.5 ? GOOD : amount < -0.5 ? BAD : MUTED; }
Colour cash_color(double amount) { return amount < 0 ? BAD : ACCENT; }

// --- Pills ---

Panel* pill(std::string text, Colour colour) {
    const bool dark = is_dark();
    const Colour fill = dark ? colour.with_alpha(0.16f) : colour.lighter(0.84f);
    const Colour border = dark ? colour.with_alpha(0.45f) : colour.lighter(0.55f);
    Panel* pill = make<Panel>(_pad(_box(fill, 999, border, 1), 12, 5))->fit_x(Fit::Centre)->fit_y(Fit::Centre);
    // In the dark theme the fill is translucent, so the contrast is judged against what it gives
    // on a card: the same 16 per cent of the colour mixed into PANEL. The two shares must be
    // changed together.
    const Colour ground = dark ? PANEL.mixed(colour, 0.16f) : fill;
    pill->add<Label>(std::move(text), FONT_XS, readable(dark ? colour.lighter(0.3f) : colour.darker(0.12f), ground),
                     Face::Bold);
    return pill;
}

Panel* level_pill(int level) { return pill(fill("Lv. %d", level), LINK); }

Panel* change_pill(std::string_view pattern, double value, double base) {
    // Dividing by the size of the base keeps the sign true to the direction even below zero: from
    // -200 to -100 is 100 / 200, a rise of 50 per cent. The arrow carries the sign, so the number
    // is shown without one.
    const double change = (value - base) / std::abs(base) * 100;
    return pill(fill(pattern, change >= 0 ? "▲ " : "▼ ", std::abs(change)), change >= 0 ? GOOD : BAD);
}

Panel* purse_pill(bool company) { return company ? pill("COMPANY", PURSE_COMPANY) : pill("YOU", PURSE_PERSONAL); }

// The amount is read once, while the row is built; a page that stays open must rebuild the row to
// show later changes.
Row* purse_bar(const Game& game, bool company) {
    Row* row = hbox(8);
    row->add(purse_pill(company));
    row->add(spacer());
    row->add(label("available", FONT_XS, FAINT));
    row->add(label(fmt_money_full(company ? game.cash() : game.personal_cash), FONT_S,
                   company ? PURSE_COMPANY : PURSE_PERSONAL, TextAlign::Right));
    return row;
}

// --- Buttons ---

namespace {

constexpr Colour WHITE{1, 1, 1};

void colour_button(Button* button, Colour fill, Colour border, Colour pressed_border) {
    ButtonLook& look = button->change_look();
    // A shade darker, where that lets white letters be read.
    if (contrast(WHITE, fill) >= 3) fill = readable(fill, WHITE);
    // Taken after the fill may have been darkened, since the ink has to suit the final colour.
    // Fills on which white has a contrast below 3 keep their shade and rely on the ink chosen
    // here.
    const Colour ink = ink_on(fill);
    look[ButtonLook::Normal] = {_button_box(fill, border), ink};
    look[ButtonLook::Hover] = look[ButtonLook::Normal];
    // The fill moves away from the ink, darker under white letters and lighter under others, so
    // pressing does not make the text harder to read.
    look[ButtonLook::Pressed] = {_pressed_box(ink == WHITE ? fill.darker(0.18f) : fill.lighter(0.18f), pressed_border),
                                 ink};
}

// A wash of the colour, on the cards of every theme.
void tint_button(Button* button, Colour tint) {
    const bool dark = is_dark();
    // Makes one state's look. The strength is the tint's share in the fill: 0.12 in a light theme
    // means lighter(0.88). The border does not depend on it, and the box function is passed in
    // because a pressed button uses another shape.
    const auto part = [&](float strength, StyleBox (*box)(Colour, Colour)) {
        const Colour fill = dark ? PANEL.mixed(tint, strength) : tint.lighter(1 - strength);
        return ButtonLook::Part{box(fill, dark ? PANEL.mixed(tint, 0.5f) : tint.lighter(0.4f)),
                                readable(dark ? tint.lighter(0.3f) : tint.darker(0.25f), fill)};
    };
    ButtonLook& look = button->change_look();
    // The wash grows stronger from normal through hover to pressed, which is what tells the states
    // apart.
    look[ButtonLook::Normal] = part(dark ? 0.18f : 0.12f, _button_box);
    look[ButtonLook::Hover] = part(dark ? 0.28f : 0.2f, _button_box);
    look[ButtonLook::Pressed] = part(0.38f, _pressed_box);
}

} // namespace

Button* button(std::string text, Callback pressed, double least_width) {
    return make<Button>(std::move(text), std::move(pressed))->set_min_size(least_width, TAP);
}

Button* small_button(std::string text, Callback pressed, double least_width) {
    // Overrides the height that button() has set and leaves the least width alone.
    return button(std::move(text), std::move(pressed), least_width)->set_min_height(TAP_S)->set_size_of_text(FONT_S);
}

Button* primary_button(std::string text, Callback pressed) {
    Button* made = button(std::move(text), std::move(pressed));
    colour_button(made, LINK, LINK, LINK);
    return made;
}

Button* solid_button(std::string text, Colour colour, Callback pressed, bool small) {
    // The choice between the two builders yields a function pointer, and default arguments do not
    // work through one; hence the explicit 0 for the least width.
    Button* made = (small ? small_button : button)(std::move(text), std::move(pressed), 0);
    colour_button(made, colour, colour.darker(0.12f), colour);
    return made;
}

Button* buy_button(std::string text, Callback pressed, bool small) {
    return solid_button(std::move(text), GOOD.darker(0.08f), std::move(pressed), small);
}
Button* sell_button(std::string text, Callback pressed, bool small) {
    return solid_button(std::move(text), BAD.darker(0.05f), std::move(pressed), small);
}
Button* nav_button(std::string text, Callback pressed, bool small) {
    Button* made = (small ? small_button : button)(std::move(text), std::move(pressed), 0);
    tint_button(made, LINK);
    return made;
}
Button* back_button(Callback pressed) { return small_button("‹ Back", std::move(pressed)); }

Button* tinted_button(std::string text, Colour tint, Callback pressed) {
    Button* made = button(std::move(text), std::move(pressed));
    tint_button(made, tint);
    return made;
}

Button* danger_button(std::string text, Callback pressed) {
    return tinted_button(std::move(text), BAD, std::move(pressed));
}

Button* confirm_button(std::string text, Callback pressed) {
    return danger_button(std::move(text), std::move(pressed))->set_deliberate();
}

Button* toggle(std::string text, bool on, Callback pressed, Colour tint) {
    // Zero alpha, as in the default TRANSPARENT, stands for no tint given.
    if (tint.a == 0) tint = ACCENT;
    const Colour fill = is_dark() ? tint.with_alpha(on ? 0.3f : 0.14f) : tint.lighter(on ? 0.78f : 0.92f);
    Button* made = small_button((on ? "■  " : "□  ") + text, std::move(pressed))->set_size_of_text(FONT_XS)->wide();
    // As in pill, a translucent fill is first mixed into PANEL, by its own alpha, to get the
    // opaque ground that readable() needs.
    const Colour ground = is_dark() ? PANEL.mixed(tint, fill.a) : fill;
    made->change_look()[ButtonLook::Normal] = {_button_box(fill, tint),
                                               readable(on ? tint : tint.darker(0.18f), ground)};
    return made;
}

Button* chip(std::string text, bool on, Callback pressed, Picture icon, bool tint_icon) {
    Button* made = make<Button>(std::move(text), std::move(pressed))->set_min_height(TAP_S)->wide();
    made->set_size_of_text(FONT_XS)->set_text_clipped(true);
    const Colour fill = on ? LINK : PANEL_HI;
    // The last value tints the icon: WARN on an unlit chip whose caller allows tinting, otherwise
    // WHITE.
    const ButtonLook::Part part{_pad(_box(fill, 999, on ? LINK : LINE, 1), 14, 12),
                                on ? ink_on(fill) : readable(MUTED, fill), tint_icon && !on ? WARN : WHITE};
    ButtonLook& look = made->change_look();
    // All states share one look, so the hover colour below has to be set after this loop or it
    // would be overwritten.
    for (ButtonLook::Part& state : look.parts) state = part;
    if (!on) look[ButtonLook::Hover].text = TEXT;
    if (icon) made->set_icon(std::move(icon), 34);
    return made;
}

void frame_chosen(Column* card, bool chosen, Colour colour) {
    if (!chosen) return;
    // Works on a copy of the card's style and sets it back, so fill, padding and corners survive
    // and just the border changes.
    StyleBox box = card_root(card)->style();
    box.border = 3;
    box.border_colour = colour;
    card_root(card)->set_style(box);
}

// Picture and button share the callback, so a tap on either one picks. As with card(), the column
// comes back, and card_root leads to what joins the page.
Column* picture_choice(PictureView* picture, bool chosen, const Callback& pick) {
    Column* choice = card();
    frame_chosen(choice, chosen);
    if (picture) choice->add(picture)->on_tap(pick)->fit_x(Fit::Centre);
    choice->add(small_button(chosen ? "✓ Yours" : "Pick", pick))->set_size_of_text(FONT_XS)->set_text_clipped(true);
    return choice;
}

// --- Values ---

namespace {

// Neither part may vanish from the layout.
void share_out(Control* filled, Control* rest, double value) {
    // Values below zero and NaN become 0, and values above 1 become 1. A value of 0.3 gives widths
    // of 0.3 and 0.7; at 0 the filled part keeps a sliver of 0.001 but is made invisible.
    const double share = value > 0 ? std::min(value, 1.0) : 0;
    filled->wide(std::max(share, 0.001))->set_opacity(share > 0 ? 1 : 0);
    rest->wide(std::max(1 - share, 0.001));
}

} // namespace

Panel* meter(double value, Colour colour, double height) {
    // Half the height in whole numbers: 10 gives 5, and 9 gives 4.
    const double radius = static_cast<int>(height) / 2;
    Panel* track = make<Panel>(_box(BG, radius))->set_min_height(height)->wide();
    // The row holds exactly two children, the filled part first. set_meter finds them by position,
    // so nothing else may join this row.
    Row* row = track->add<Row>(0);
    Control* filled = row->add<Panel>(_box(colour, radius));
    share_out(filled, row->add<Control>(), value);
    return track;
}

// Moves an existing bar without a rebuild. The weak pointer may outlive its meter; then nothing
// happens.
void set_meter(const Weak<Panel>& meter, double value) {
    Control* row = meter ? meter->child(0) : nullptr;
    if (row && row->child_count() == 2) share_out(row->child(0), row->child(1), value);
}

Row* stepper(double value, double step, std::function<void(double)> changed, const StepperOptions& options) {
    // The number each button reports is fixed when the row is built. With value 5, step 2 and a
    // range of 0 to 6, "−" tells 3 and "+" tells 6, and a second press without a rebuild tells the
    // same again. Callbacks hold copies, since the options may be a temporary that is gone by
    // then.
    const auto stepped = [=, min = options.min, max = options.max](double by) {
        return [changed, next = clamp_upper(value + by, min, max)] { changed(next); };
    };
    Row* row = hbox(8);
    // At a limit the button is disabled, because a step there would lead nowhere.
    row->add(small_button("−", stepped(-step), 84))->set_disabled(value <= options.min);
    row->add<Panel>(_pad(_box(BG, RADIUS_S, LINE, 1), 8, 12))
        ->wide()
        ->add(
            label(options.formatter ? options.formatter(value) : number_text(value), FONT_S, TEXT, TextAlign::Centre));
    row->add(small_button("+", stepped(step), 84))->set_disabled(value >= options.max);
    return row;
}

} // namespace quorvane::Ui
