/*
 * Builds the cards that tell the founder's story: a tint for each kind of news, a line of worth
 * with its change, and the billboard of a great day. cover_card prefers the billboard picture and
 * lays the sign over it; without that picture it falls back to drawn_billboard, which hangs the
 * sign between lamps and legs drawn from plain shapes. Both ways go through add_sign and
 * year_label, so a change of wording there shows in both.
 */
#include "ui/kit/story_cards.h"

#include "base/text.h"
#include "simulation/founder/photo.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/kit.h"

namespace quorvane {

// Gives the palette's colour of this moment, so a card keeps the tint of the theme it was built
// in. A kind that is not listed gets MUTED.
Colour kind_tint(std::string_view kind) {
    if (kind == "founding" || kind == "milestone") return Ui::GOLD;
    if (kind == "build") return Ui::LINK;
    if (kind == "deal") return Ui::PLUM;
    if (kind == "finance") return Ui::ACCENT;
    if (kind == "research") return Ui::WARN;
    if (kind == "crisis") return Ui::BAD;
    if (kind == "year") return Ui::TEXT;
    return Ui::MUTED;
}

std::string worth_and_change(const Yearbook& year) {
    // A change of exactly zero gets the plus as well; for a loss no sign is added here.
    return fill("%s  (%s%s)", fmt_money(year.worth), year.worth_delta >= 0 ? "+" : "",
                fmt_money_short(year.worth_delta));
}

namespace {

constexpr Colour NIGHT("#16233a");

void draw_lamps(Canvas& canvas, Vec2 size) {
    constexpr Colour BRASS("#f0c75e");
    for (int lamp = 0; lamp < 3; ++lamp) {
        // Each lamp hangs in the middle of its third: on a width of 600 they stand at 100, 300 and
        // 500.
        const Vec2 top{size.x * (lamp + 0.5) / 3, 4};
        const auto shape = [&](Vec2 a, Vec2 b, Vec2 c, Vec2 d, Colour colour) {
            canvas.polygon(std::array{top + a, top + b, top + c, top + d}, colour);
        };
        // Measured from the lamp's top, because shape adds top to every corner.
        const double floor = size.y - 2 - top.y;
        // The beam goes first, so that arm, shade and bulb are painted over it.
        shape({-5, 18}, {5, 18}, {22, floor}, {-22, floor}, {1, 0.9f, 0.55f, 0.16f});
        canvas.line(top, top + Vec2{0, 9}, BRASS.darker(0.35f), 2);
        shape({-9, 9}, {9, 9}, {6, 17}, {-6, 17}, BRASS.darker(0.25f));
        canvas.disc(top + Vec2{0, 17}, 3.4, {1, 0.97f, 0.85f});
    }
}

void draw_legs(Canvas& canvas, Vec2 size) {
    constexpr Colour STEEL("#4a5a75");
    const double left = 0.34 * size.x;
    const double right = 0.66 * size.x;
    // The braces come before the posts, which then cover their ends.
    canvas.line({left, 4}, {right, size.y - 4}, STEEL.darker(0.15f), 1.5);
    canvas.line({right, 4}, {left, size.y - 4}, STEEL.darker(0.15f), 1.5);
    for (const double x : {left, right}) canvas.line({x, 0}, {x, size.y}, STEEL, 3);
}

// Whose day it was, and what the city reads about it
void add_sign(const Game& game, const Cover& cover, Column* sign, double face, double caption, Colour faint) {
    sign->add(IconView::avatar(avatar_id(game), face, std::string(left(game.player_name, 1))))->fit_x(Fit::Centre);
    sign->add(Ui::wrap_label(cover.headline, Ui::FONT_L, NIGHT))->set_align(TextAlign::Centre);
    // A cover that names no company shows the name the company bears now.
    const std::string& company = cover.company.empty() ? game.company_name() : cover.company;
    sign->add(Ui::wrap_label(fill("%s  ·  %s", game.player_name, company), caption, faint))
        ->set_align(TextAlign::Centre);
}

Label* year_label(const Cover& cover) {
    return Ui::label(std::to_string(cover.year), Ui::FONT_XS, Colour("#8fa6c4"), TextAlign::Centre);
}

Control* drawn_billboard(const Game& game, const Cover& cover) {
    // Night, paper and the inks on them are fixed colours, so the sign stays legible in dark
    // themes; the outer rim alone follows the palette.
    StyleBox night = Ui::_pad(Ui::_box(NIGHT, 14, Ui::GOLD, 6), 24, 22);
    night.shadow = {.colour = {0, 0, 0, 0.3f}, .size = 12};
    StyleBox paper = Ui::_pad(Ui::_box({1, 0.98f, 0.92f}, 10, Colour("#f0c75e"), 3), 22, 18);
    paper.shadow = {.colour = {1, 0.9f, 0.5f, 0.6f}, .size = 30};

    Panel* card = make<Panel>(night)->wide();
    Column* column = card->add(Ui::vbox());
    column->add<Drawing>(draw_lamps)->set_min_height(34);
    add_sign(game, cover, column->add<Panel>(paper)->add(Ui::vbox()), 150, Ui::FONT_S, Colour("#8a6d1f"));
    column->add<Drawing>(draw_legs)->set_min_height(26);
    column->add(year_label(cover));
    return card;
}

} // namespace

Control* cover_card(const Game& game, const Cover& cover) {
    const Picture billboard = IconView::art_for("branding", "billboard");
    if (!billboard) return drawn_billboard(game, cover);
    Column* column = Ui::vbox(6);
    Control* layers = column->add<Control>();
    layers->add<PictureView>(billboard)->show_at_least(1)->wide();
    Column* sign = layers->add(Ui::vbox())->pack(Pack::Centre);
    // These fractions are fitted to this one picture; another billboard needs its own.
    sign->set_free({.left = 0.1463, .top = 0.188, .right = 0.8524, .bottom = 0.6861});
    add_sign(game, cover, sign, 132, Ui::FONT_XS, Colour("#41597d"));
    column->add(year_label(cover));
    return column;
}

} // namespace quorvane
