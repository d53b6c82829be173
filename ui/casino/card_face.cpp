/*
 * Draws playing cards from plain shapes and text, and builds the panels that the card tables lay
 * down. A face writes its rank in two corners and leaves the suit to a Pip, whose shapes are given
 * in shares of one radius and so scale with the card. Faces and backs share one shadow, and given
 * the same measures they cover each other. The last two functions hide a control at once and bring
 * it in by a tween.
 */
#include "ui/casino/card_face.h"

#include "catalogue/buildings.h"
#include "scene/drawing.h"
#include "scene/tween.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace quorvane {

using namespace Ui;

namespace {

// Draws suits around a centre; places are shares of the pip's radius.
struct Pip {
    Canvas& canvas;
    Vec2 centre;
    double radius;
    Colour ink;

    Vec2 at(Vec2 place) const { return centre + place * radius; }
    void disc(Vec2 place, double size) const { canvas.disc(at(place), size * radius, ink); }
    // The corners come by value, so they can be scaled in place. The count is named at each call,
    // as it cannot be deduced from a braced list.
    template <size_t N> void shape(std::array<Vec2, N> corners) const {
        for (Vec2& corner : corners) corner = at(corner);
        canvas.polygon(corners, ink);
    }
    void stem() const { shape<4>({{{-0.32, 1.02}, {-0.08, 0.38}, {0.08, 0.38}, {0.32, 1.02}}}); }

    // A heart, or a spade's leaf when turned over.
    void heart(double up) const {
        for (const double side : {-0.45, 0.45}) disc({side, -0.3 * up}, 0.48);
        // Each lobe ends at 0.45 + 0.48 = 0.93, where the corners of the triangle's base lie. y
        // grows downwards: with up at 1 the tip is below the lobes, with -1 above them.
        shape<3>({{{-0.93, -0.3 * up}, {0.93, -0.3 * up}, {0, up}}});
    }
    void suit(std::string_view letter) const {
        if (letter == "D") return shape<4>({{{0, -1}, {0.7, 0}, {0, 1}, {-0.7, 0}}});
        if (letter == "H") return heart(1);
        if (letter == "S") {
            heart(-1);
        } else {
            // Whatever letter is left becomes a club. Only spade and club reach the stem.
            disc({0, -0.46}, 0.42);
            for (const double side : {-0.52, 0.52}) disc({side, 0.24}, 0.42);
        }
        stem();
    }
};

} // namespace

void CardFace::draw(Canvas& canvas) {
    constexpr Colour BLACK_INK("#15181d");
    const std::string_view suit = poker_card_suit(card);
    const Colour ink = suit == "H" || suit == "D" ? CHIP_RED : BLACK_INK;
    // A card 108 high gets 0.19 * 108 = 20.52, so 20; from 158 on the limit of 30 holds.
    const double size = std::floor(std::clamp(0.19 * height(), 13.0, 30.0));
    const Vec2 centre = this->size() / 2;
    const auto corner = [&] {
        canvas.text({7, size + 4}, poker_card_rank(card), size, ink, {.face = Face::Bold, .width = width() - 14});
    };
    corner();
    {
        // Lasts until the end of this block, so that the suit below is drawn upright again.
        const auto turned = canvas.turn(centre, std::numbers::pi);
        corner();
    }
    const double radius = std::min(0.62 * width(), 0.52 * height()) / 2;
    Pip{canvas, {centre.x, 0.56 * height()}, radius, ink}.suit(suit);
}

StyleBox card_style(double gold) {
    constexpr Colour PAPER("#f7f8fa");
    StyleBox box = gold > 0 ? _box(PAPER, RADIUS_S, CHIP_GOLD, gold) : _box(PAPER, RADIUS_S, PAPER.darker(0.22f), 1);
    box.shadow = {.colour = {0, 0, 0, 0.28f}, .size = 5, .y = 3};
    return box;
}

Panel* card_panel(std::string card, double width, double height, double gold) {
    Panel* panel = make<Panel>(card_style(gold))->set_min_size(width, height);
    panel->add<CardFace>()->card = std::move(card);
    return panel;
}

Panel* card_back(double width, double height) {
    const Colour tint = Db::BUILDINGS["casino"].tint;
    StyleBox box = _box(tint.darker(0.5f), RADIUS_S, tint, 2);
    box.shadow = card_style().shadow;
    Panel* panel = make<Panel>(box)->set_min_size(width, height);
    // A lattice within a frame, so that a face-down card does not read as a hole in the felt.
    panel->add<Drawing>([line = tint.lighter(0.2f).with_alpha(0.55f)](Canvas& canvas, Vec2 size) {
        constexpr double EDGE = 8;
        constexpr double MESH = 14;
        const Rect inner{EDGE, EDGE, size.x - 2 * EDGE, size.y - 2 * EDGE};
        canvas.outline(inner, line, 1.5);
        const auto cut = canvas.clip(inner);
        // Each stroke goes as far across as it goes down, so the first must begin a whole height
        // left of the frame to cover its left part. In a frame 60 by 92 at x = 8 they begin from
        // -84 up to below 68, and the clip cuts what sticks out.
        for (double x = inner.x - inner.h; x < inner.right(); x += MESH) {
            canvas.line({x, inner.y}, {x + inner.h, inner.bottom()}, line);
            canvas.line({x, inner.bottom()}, {x + inner.h, inner.y}, line);
        }
    });
    return panel;
}

Panel* card_place(double width, double height) {
    return make<Panel>(_box(FELT.darker(0.3f), RADIUS_S, FELT_LINE, 2))->set_min_size(width, height);
}

void deal_in(Control* card, int order, double beat, double lead) {
    // Even and odd cards start with opposite tilts. The card is hidden here, before the tween, or
    // it would lie in full view while it waits its turn.
    card->set_opacity(0)->set_scale({0.7, 0.7})->set_turn(order % 2 == 0 ? 0.13 : -0.13);
    tween(card)
        .wait(lead + beat * order)
        .opacity(1, 0.14)
        .together()
        .scale({1, 1}, 0.22, Curve::Overshoot)
        .together()
        .turn(0, 0.22, Curve::Overshoot);
}

void show_after(Control* control, double seconds) {
    control->set_opacity(0);
    tween(control).wait(seconds).opacity(1, 0.18);
}

} // namespace quorvane
