/*
 * Draws two-tone icons out of bars, discs, rings, lines and polygons. Each drawing function gets a
 * pen bound to the target rectangle and places its parts in fractions of that rectangle, with y
 * running downwards, so the same numbers serve any size. Parts drawn later cover earlier ones,
 * which makes the order of the calls part of the picture. A table pairs ids with the functions;
 * draw_icon builds the pen and the tones, looks up the id and hands over. No state is kept between
 * calls.
 */
#include "ui/kit/glyphs.h"

#include "ui/kit/shape_pen.h"

namespace quorvane::Icons {

namespace {

// The shade of windows
Colour rect_bg(Colour colour) { return colour.darker(0.62f); }

// The two colours of one icon, settled by draw_icon before any drawing starts. Further shades,
// such as windows or smoke, are derived from main, so they follow whatever colour the caller asks
// for.
struct Tones {
    Colour main;
    Colour accent;
};

void city(const ShapePen& pen, const Tones& t) {
    pen.bar(0.1, 0.46, 0.34, 0.88, t.accent);
    pen.bar(0.38, 0.2, 0.62, 0.88, t.main);
    pen.bar(0.66, 0.38, 0.9, 0.88, t.accent);
    // Windows lie on the middle tower, which spans 0.38 to 0.62: columns start at 0.44 and 0.54,
    // rows at 0.3, 0.44 and 0.58. They must come after the tower, or it would cover them.
    for (int row = 0; row < 3; ++row)
        for (const double x : {0.44, 0.54}) pen.bar(x, 0.3 + 0.14 * row, x + 0.06, 0.36 + 0.14 * row, rect_bg(t.main));
}

void ops(const ShapePen& pen, const Tones& t) {
    for (const double y : {0.2, 0.46, 0.72}) {
        pen.bar(0.1, y, 0.26, y + 0.16, t.accent);
        pen.bar(0.34, y + 0.03, 0.9, y + 0.13, t.main);
    }
}

void market(const ShapePen& pen, const Tones& t) {
    pen.bar(0.12, 0.28, 0.74, 0.38, t.main);
    pen.shape({{0.72, 0.2}, {0.94, 0.33}, {0.72, 0.46}}, t.main);
    pen.bar(0.26, 0.62, 0.88, 0.72, t.accent);
    pen.shape({{0.28, 0.54}, {0.06, 0.67}, {0.28, 0.8}}, t.accent);
}

void money(const ShapePen& pen, const Tones& t) {
    pen.disc({0.5, 0.5}, 0.36, t.main);
    pen.ring({0.5, 0.5}, 0.36 * 0.74, 0.045, t.accent);
    pen.bar(0.47, 0.26, 0.53, 0.74, t.accent);
}

void stocks(const ShapePen& pen, const Tones& t) {
    pen.line({{0.1, 0.12}, {0.1, 0.88}, {0.9, 0.88}}, 0.7 * 0.075, t.accent);
    pen.line({{0.2, 0.7}, {0.4, 0.52}, {0.56, 0.62}, {0.84, 0.24}}, 0.075, t.main);
    pen.shape({{0.72, 0.2}, {0.92, 0.16}, {0.88, 0.38}}, t.main);
}

void flask(const ShapePen& pen, const Tones& t) {
    pen.shape({{0.42, 0.12}, {0.58, 0.12}, {0.58, 0.4}, {0.82, 0.86}, {0.18, 0.86}, {0.42, 0.4}}, t.main);
    // The liquid shares the flask's lower corners, and its upper corners lie on the slanting
    // walls: at y 0.62 the left wall has reached about x 0.31. Moving the outline means moving
    // these points too.
    pen.shape({{0.31, 0.62}, {0.69, 0.62}, {0.82, 0.86}, {0.18, 0.86}}, t.accent);
    pen.disc({0.44, 0.72}, 0.045, t.main.lighter(0.4f));
    pen.disc({0.58, 0.76}, 0.032, t.main.lighter(0.4f));
}

void store(const ShapePen& pen, const Tones& t) {
    pen.bar(0.16, 0.38, 0.84, 0.78, t.main);
    // Four stripes of 0.18 run from 0.14 to 0.86, so the awning juts out 0.02 beyond the wall on
    // both sides.
    for (int stripe = 0; stripe < 4; ++stripe)
        pen.bar(0.14 + 0.18 * stripe, 0.38, 0.32 + 0.18 * stripe, 0.5, stripe % 2 ? t.main.lighter(0.28f) : t.accent);
    pen.bar(0.43, 0.58, 0.57, 0.78, t.accent);
}

void factory(const ShapePen& pen, const Tones& t) {
    // A third of the hall's width: three teeth of 0.2533 cover 0.12 to 0.88.
    constexpr double TOOTH = 0.2533;
    pen.bar(0.12, 0.48, 0.88, 0.8, t.main);
    for (int tooth = 0; tooth < 3; ++tooth) {
        const double x = 0.12 + TOOTH * tooth;
        pen.shape({{x, 0.48}, {x + TOOTH, 0.48}, {x + TOOTH, 0.34}}, t.accent);
    }
    pen.bar(0.66, 0.18, 0.76, 0.44, t.accent);
    pen.disc({0.71, 0.13}, 0.05, t.main.lighter(0.15f));
    pen.disc({0.78, 0.06}, 0.035, t.main.lighter(0.3f));
}

void farm(const ShapePen& pen, const Tones& t) {
    pen.bar(0.14, 0.38, 0.32, 0.8, t.main);
    pen.disc({0.23, 0.38}, 0.09, t.main);
    for (int furrow = 0; furrow < 4; ++furrow)
        pen.line({{0.4, 0.5 + 0.085 * furrow}, {0.88, 0.5 + 0.085 * furrow}}, 0.05, t.accent);
}

void mine(const ShapePen& pen, const Tones& t) {
    pen.line({{0.26, 0.8}, {0.44, 0.2}}, 0.04, t.main);
    pen.line({{0.74, 0.8}, {0.56, 0.2}}, 0.04, t.main);
    for (const double height : {0.28, 0.5, 0.72}) {
        // Here height is a share of the way up the legs, which rise 0.6 and lean inwards by 0.18.
        // At 0.5 the rung lies at y 0.5 and runs from x 0.35 to 0.65, ending on both legs.
        const double y = 0.8 - 0.6 * height;
        pen.line({{0.26 + 0.18 * height, y}, {0.74 - 0.18 * height, y}}, 0.032, t.accent);
    }
    pen.bar(0.2, 0.8, 0.8, 0.88, t.accent);
}

void warning(const ShapePen& pen, const Tones& t) {
    pen.shape({{0.5, 0.1}, {0.94, 0.86}, {0.06, 0.86}}, t.main);
    pen.bar(0.46, 0.36, 0.54, 0.62, t.accent);
    pen.disc({0.5, 0.72}, 0.045, t.accent);
}

void build(const ShapePen& pen, const Tones& t) {
    pen.bar(0.06, 0.2, 0.56, 0.92, t.main);
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 2; ++column) {
            const double x = 0.16 + 0.22 * column;
            const double y = 0.3 + 0.2 * row;
            pen.bar(x, y, x + 0.11, y + 0.11, t.accent);
        }
    // The two bars cross at (0.78, 0.4) and form a plus with arms of equal length.
    pen.bar(0.63, 0.355, 0.93, 0.445, t.main);
    pen.bar(0.735, 0.25, 0.825, 0.55, t.main);
}

void founder(const ShapePen& pen, const Tones& t) {
    pen.shape({{0.1, 0.92}, {0.16, 0.7}, {0.34, 0.58}, {0.66, 0.58}, {0.84, 0.7}, {0.9, 0.92}}, t.main);
    pen.shape({{0.42, 0.58}, {0.58, 0.58}, {0.5, 0.84}}, t.accent);
    pen.disc({0.5, 0.32}, 0.21, t.main);
}

struct Glyph {
    std::string_view id;
    void (*draw)(const ShapePen&, const Tones&);
};
// An id without an entry here gets the empty frame from draw_icon, so the ids in NAV must all be
// listed. "rnd" and "lab" share one drawing.
constexpr Glyph GLYPHS[] = {
    {"city", city}, {"ops", ops},         {"market", market}, {"money", money},     {"stocks", stocks},
    {"rnd", flask}, {"lab", flask},       {"store", store},   {"factory", factory}, {"farm", farm},
    {"mine", mine}, {"warning", warning}, {"build", build},   {"founder", founder},
};

} // namespace

void draw_icon(Canvas& canvas, std::string_view id, const Rect& area, Colour colour, Colour accent) {
    const ShapePen pen(canvas, area, 1.5);
    // An accent with zero alpha, as the default has, counts as not given and is replaced by a
    // darker main colour.
    for (const Glyph& glyph : GLYPHS)
        if (glyph.id == id) return glyph.draw(pen, {colour, accent.a == 0 ? colour.darker(0.35f) : accent});
    canvas.outline(area, colour, 2);
}

} // namespace quorvane::Icons
