/*
 * Draws a small pictogram for a product from simple shapes in two inks. `draw` has `pictogram`
 * look the product up in one table and, failing that, its category in another. The entry found
 * names a drawing function and a shade; the shade decides how the caller's tint becomes the two
 * inks, and the function paints with them. Points are fractions from 0 to 1 with y growing
 * downward. Later shapes cover earlier ones, so the order of calls within a drawing matters.
 */
#include "ui/kit/product_icons.h"

#include "ui/kit/shape_pen.h"
#include "ui/kit/theme.h"

#include <cmath>
#include <numbers>

namespace quorvane::ProductIcons {

namespace {

constexpr double PI = std::numbers::pi;

// The drawing functions know only these two roles, never a colour of their own, so one shape
// serves several products in different shades.
struct Inks {
    Colour main;
    Colour detail;
};

void loaf(const ShapePen& pen, const Inks& ink) {
    pen.shape({{0.17, 0.8},
               {0.17, 0.48},
               {0.2, 0.36},
               {0.29, 0.28},
               {0.42, 0.24},
               {0.58, 0.24},
               {0.71, 0.28},
               {0.8, 0.36},
               {0.83, 0.48},
               {0.83, 0.8}},
              ink.main);
    // Each cut leans to the right: the first goes from (0.3, 0.48) up to (0.38, 0.33).
    for (const double x : {0.3, 0.46, 0.62}) pen.line({{x, 0.48}, {x + 0.08, 0.33}}, 0.045, ink.detail);
}

void wedge(const ShapePen& pen, const Inks& ink) {
    pen.shape({{0.1, 0.56}, {0.86, 0.24}, {0.9, 0.78}, {0.1, 0.78}}, ink.main);
    pen.disc({0.44, 0.63}, 0.07, ink.detail);
    pen.disc({0.7, 0.5}, 0.055, ink.detail);
}

void bar(const ShapePen& pen, const Inks& ink) {
    pen.bar(0.22, 0.29, 0.78, 0.71, ink.main);
    // The lines at 0.43 and 0.57 cut the height from 0.29 to 0.71 into three equal parts of 0.14.
    // With the upright one they make six pieces.
    for (const double y : {0.43, 0.57}) pen.line({{0.22, y}, {0.78, y}}, 0.03, ink.detail);
    pen.line({{0.5, 0.29}, {0.5, 0.71}}, 0.03, ink.detail);
}

void bottle(const ShapePen& pen, const Inks& ink) {
    pen.shape(
        {{0.43, 0.22}, {0.57, 0.22}, {0.57, 0.32}, {0.7, 0.46}, {0.7, 0.88}, {0.3, 0.88}, {0.3, 0.46}, {0.43, 0.32}},
        ink.main);
    pen.bar(0.41, 0.12, 0.59, 0.21, ink.detail);
    // The label is as wide as the body, 0.3 to 0.7, and starts below the shoulders, which end at
    // 0.46.
    pen.bar(0.3, 0.56, 0.7, 0.72, ink.detail);
}

void cup(const ShapePen& pen, const Inks& ink) {
    // The handle comes first, so that the body covers what reaches inside its edge. The angles
    // from -PI / 2 to PI / 2 leave only the right half of the ring.
    pen.arc({0.7, 0.5}, 0.13, -PI / 2, PI / 2, 0.06, ink.detail);
    pen.shape({{0.2, 0.3}, {0.74, 0.3}, {0.66, 0.8}, {0.28, 0.8}}, ink.main);
    pen.bar(0.18, 0.24, 0.76, 0.33, ink.detail);
}

void sack(const ShapePen& pen, const Inks& ink) {
    pen.shape({{0.36, 0.3}, {0.64, 0.3}, {0.78, 0.6}, {0.8, 0.86}, {0.2, 0.86}, {0.22, 0.6}}, ink.main);
    pen.shape({{0.34, 0.12}, {0.66, 0.12}, {0.57, 0.24}, {0.66, 0.32}, {0.34, 0.32}, {0.43, 0.24}}, ink.detail);
}

void shirt(const ShapePen& pen, const Inks& ink) {
    pen.shape({{0.36, 0.18},
               {0.5, 0.26},
               {0.64, 0.18},
               {0.92, 0.34},
               {0.82, 0.52},
               {0.71, 0.46},
               {0.71, 0.86},
               {0.29, 0.86},
               {0.29, 0.46},
               {0.18, 0.52},
               {0.08, 0.34}},
              ink.main);
    // Follows the notch of the collar, 0.01 to 0.02 lower than the outline's own points.
    pen.line({{0.37, 0.19}, {0.5, 0.28}, {0.63, 0.19}}, 0.05, ink.detail);
}

void trousers(const ShapePen& pen, const Inks& ink) {
    // The point (0.5, 0.44) is the crotch: the outline climbs to it between the two legs.
    pen.shape({{0.28, 0.14}, {0.72, 0.14}, {0.78, 0.88}, {0.57, 0.88}, {0.5, 0.44}, {0.43, 0.88}, {0.22, 0.88}},
              ink.main);
    pen.bar(0.27, 0.12, 0.73, 0.22, ink.detail);
}

void shoe(const ShapePen& pen, const Inks& ink) {
    pen.shape({{0.12, 0.32}, {0.4, 0.32}, {0.5, 0.46}, {0.74, 0.56}, {0.92, 0.7}, {0.12, 0.7}}, ink.main);
    pen.shape({{0.12, 0.7}, {0.92, 0.7}, {0.88, 0.78}, {0.12, 0.78}}, ink.detail);
}

void roll(const ShapePen& pen, const Inks& ink) {
    pen.bar(0.24, 0.28, 0.76, 0.76, ink.main);
    pen.oval({0.5, 0.76}, 0.26, 0.11, ink.main);
    // The ovals are as wide as the bar, with 0.26 as half of its 0.52, and so round it into a
    // cylinder. The upper one is lighter, or it would merge with the side, and must come after the
    // bar that reaches under it.
    pen.oval({0.5, 0.28}, 0.26, 0.11, ink.main.lighter(0.18f));
    pen.oval({0.5, 0.28}, 0.1, 0.042, ink.detail);
}

void jug(const ShapePen& pen, const Inks& ink) {
    pen.shape({{0.34, 0.28}, {0.66, 0.28}, {0.74, 0.88}, {0.26, 0.88}}, ink.main);
    pen.bar(0.41, 0.14, 0.59, 0.27, ink.detail);
    pen.shape({{0.3, 0.52}, {0.7, 0.52}, {0.72, 0.7}, {0.28, 0.7}}, ink.detail);
}

void chair(const ShapePen& pen, const Inks& ink) {
    pen.bar(0.22, 0.12, 0.32, 0.52, ink.detail);
    pen.bar(0.24, 0.6, 0.33, 0.88, ink.detail);
    pen.bar(0.69, 0.6, 0.78, 0.88, ink.detail);
    // The seat comes last and hides where the back and the legs run into it.
    pen.bar(0.2, 0.5, 0.8, 0.62, ink.main);
}

void screen(const ShapePen& pen, const Inks& ink, double width) {
    // What is narrower stands taller, as phones do.
    const double height = width < 0.5 ? 0.66 : 0.5;
    // For the phone, a width of 0.42 gives a height of 0.66: the case runs from x = 0.29 to 0.71
    // and from y = 0.14 to 0.8. The stand is placed by the height too, so it stays at the lower
    // edge in either format.
    const double left = 0.5 - width / 2;
    pen.bar(0.44, 0.14 + height, 0.56, 0.22 + height, ink.detail);
    pen.bar(0.34, 0.21 + height, 0.66, 0.26 + height, ink.detail);
    pen.bar(left, 0.14, left + width, 0.14 + height, ink.main);
    pen.bar(left + 0.04, 0.18, left + width - 0.04, 0.1 + height, ink.detail);
}
void tv(const ShapePen& pen, const Inks& ink) { screen(pen, ink, 0.72); }
void device(const ShapePen& pen, const Inks& ink) { screen(pen, ink, 0.6); }
void phone(const ShapePen& pen, const Inks& ink) { screen(pen, ink, 0.42); }

void laptop(const ShapePen& pen, const Inks& ink) {
    pen.bar(0.2, 0.22, 0.8, 0.64, ink.main);
    pen.bar(0.25, 0.27, 0.75, 0.59, ink.detail);
    pen.shape({{0.2, 0.66}, {0.8, 0.66}, {0.92, 0.78}, {0.08, 0.78}}, ink.main);
}

void chip(const ShapePen& pen, const Inks& ink) {
    for (const double at : {0.37, 0.5, 0.63}) {
        // The lines run right through, and the body painted over them leaves 0.12 showing at each
        // end. Three lines each way thus make twelve pins.
        pen.line({{at, 0.18}, {at, 0.82}}, 0.05, ink.detail);
        pen.line({{0.18, at}, {0.82, at}}, 0.05, ink.detail);
    }
    pen.bar(0.3, 0.3, 0.7, 0.7, ink.main);
    pen.bar(0.42, 0.42, 0.58, 0.58, ink.detail);
}

void car(const ShapePen& pen, const Inks& ink) {
    pen.shape(
        {{0.06, 0.54}, {0.24, 0.5}, {0.34, 0.32}, {0.66, 0.32}, {0.78, 0.5}, {0.94, 0.55}, {0.94, 0.7}, {0.06, 0.7}},
        ink.main);
    pen.shape({{0.31, 0.5}, {0.38, 0.37}, {0.62, 0.37}, {0.7, 0.5}}, ink.detail);
    // The wheels are centred 0.01 below the body's lower edge, so about half of each stands out
    // beneath it.
    pen.disc({0.27, 0.71}, 0.09, ink.detail);
    pen.disc({0.73, 0.71}, 0.09, ink.detail);
}

void gear(const ShapePen& pen, const Inks& ink) {
    for (int tooth = 0; tooth < 6; ++tooth) {
        const double angle = tooth * PI / 3;
        // Six teeth stand 60 degrees apart. Each reaches 0.3 + 0.09 = 0.39 from the centre, so
        // 0.11 of it shows beyond the wheel of radius 0.28 that is painted next.
        pen.disc({0.5 + 0.3 * std::cos(angle), 0.5 + 0.3 * std::sin(angle)}, 0.09, ink.main);
    }
    pen.disc({0.5, 0.5}, 0.28, ink.main);
    pen.disc({0.5, 0.5}, 0.11, ink.detail);
}

void drop(const ShapePen& pen, const Inks& ink) {
    pen.disc({0.5, 0.6}, 0.26, ink.main);
    // The base of the tip fits the disc: at y = 0.48, which is 0.12 above its centre, a disc of
    // radius 0.26 is about 0.23 wide to either side, and so reaches from 0.27 to 0.73 as the
    // triangle does. Moving one means moving the other.
    pen.shape({{0.5, 0.1}, {0.73, 0.48}, {0.27, 0.48}}, ink.main);
    pen.disc({0.41, 0.64}, 0.06, ink.detail);
}

void ingot(const ShapePen& pen, const Inks& ink) {
    pen.shape({{0.2, 0.52}, {0.8, 0.52}, {0.92, 0.8}, {0.08, 0.8}}, ink.main);
    pen.shape({{0.32, 0.26}, {0.68, 0.26}, {0.78, 0.5}, {0.22, 0.5}}, ink.detail);
}

void log(const ShapePen& pen, const Inks& ink) {
    pen.bar(0.26, 0.34, 0.84, 0.68, ink.main);
    // Both discs have half the bar's height as their radius and share its middle line, y = 0.51,
    // so they round its ends. The left one is in the other ink and shows the cut face.
    pen.disc({0.84, 0.51}, 0.17, ink.main);
    pen.disc({0.26, 0.51}, 0.17, ink.detail);
    pen.disc({0.26, 0.51}, 0.1, ink.main);
}

void animal(const ShapePen& pen, const Inks& ink) {
    for (const double x : {0.2, 0.31, 0.54, 0.65}) pen.bar(x, 0.6, x + 0.07, 0.86, ink.detail);
    // Covers the tops of the legs, which begin at 0.6 while the body ends at 0.66.
    pen.bar(0.16, 0.38, 0.74, 0.66, ink.main);
    pen.shape({{0.66, 0.44}, {0.7, 0.22}, {0.82, 0.2}, {0.94, 0.36}, {0.88, 0.44}, {0.74, 0.52}}, ink.main);
    pen.disc({0.36, 0.5}, 0.075, ink.detail);
}

void beaker(const ShapePen& pen, const Inks& ink) {
    pen.shape({{0.4, 0.12}, {0.6, 0.12}, {0.6, 0.4}, {0.84, 0.86}, {0.16, 0.86}, {0.4, 0.4}}, ink.main);
    // The filling slopes with the glass and keeps about 0.025 inside its walls.
    pen.shape({{0.31, 0.62}, {0.69, 0.62}, {0.79, 0.81}, {0.21, 0.81}}, ink.detail);
}

void plant(const ShapePen& pen, const Inks& ink) {
    pen.line({{0.5, 0.9}, {0.5, 0.24}}, 0.055, ink.detail);
    // `side` mirrors a leaf about the stem at x = 0.5. At y = 0.4 the leaf's far corner lies at
    // 0.78 on the right and at 0.22 on the left.
    for (const double y : {0.76, 0.58, 0.4})
        for (const double side : {-1.0, 1.0})
            pen.shape(
                {{0.5, y}, {0.5 + side * 0.1, y - 0.17}, {0.5 + side * 0.28, y - 0.2}, {0.5 + side * 0.2, y - 0.04}},
                ink.main);
    pen.shape({{0.5, 0.08}, {0.58, 0.2}, {0.5, 0.32}, {0.42, 0.2}}, ink.main);
}

void box(const ShapePen& pen, const Inks& ink) {
    pen.bar(0.18, 0.3, 0.82, 0.82, ink.main);
    // The lid juts out by 0.04 on both sides and overlaps the box by as much.
    pen.bar(0.14, 0.2, 0.86, 0.34, ink.detail);
}

using Draw = void (*)(const ShapePen&, const Inks&);
// How the tint is shared out between the inks. It mostly tells apart products with the same shape,
// such as soda and milk or a T-shirt and a jacket.
enum Shade : unsigned char { Plain, Light, Inverted };

struct Pictogram {
    std::string_view key;
    Draw draw;
    Shade shade = Plain;
};

// Keys must match exactly, capitals included. A product without a row here gets the shape of its
// category.
constexpr Pictogram BY_PRODUCT[] = {
    {"bread", loaf},
    {"cheese", wedge},
    {"chocolate", bar},
    {"soda", bottle},
    {"milk", bottle, Light},
    {"coffee", cup},
    {"flour", sack},
    {"tshirt", shirt},
    {"jeans", trousers},
    {"shoes", shoe},
    {"jacket", shirt, Inverted},
    {"fabric", roll},
    {"leather", roll},
    {"paper", roll, Light},
    {"paper_towel", roll, Light},
    {"detergent", jug},
    {"furniture", chair},
    {"tv", tv},
    {"phone", phone},
    {"laptop", laptop},
    {"chips", chip},
    {"car", car},
    {"engine", gear},
    {"crude_oil", drop},
    {"iron_ore", ingot},
    {"steel", ingot},
    {"timber", log},
    {"livestock", animal},
    {"chemicals", beaker},
    {"plastic", beaker},
    {"wheat", plant},
    {"corn", plant},
    {"cotton", plant},
    {"cocoa", plant},
    {"coffee_beans", plant},
};

constexpr Pictogram BY_CATEGORY[] = {
    {"Agriculture", plant}, {"Mining", ingot},  {"Materials", roll},     {"Food", bottle},
    {"Apparel", shirt},     {"Household", jug}, {"Electronics", device}, {"Auto", car},
};

// A match by product wins over one by category: "milk" in "Food" gives the light bottle, an
// unlisted product in "Food" the plain one, and a product with neither match the box.
const Pictogram& pictogram(std::string_view product, std::string_view category) {
    // Static, because the function returns a reference to it.
    static constexpr Pictogram OTHER{"", box};
    for (const Pictogram& candidate : BY_PRODUCT)
        if (candidate.key == product) return candidate;
    for (const Pictogram& candidate : BY_CATEGORY)
        if (candidate.key == category) return candidate;
    return OTHER;
}

struct Tint {
    std::string_view category;
    Colour colour;
};
// Has the same eight categories as `BY_CATEGORY`. One that is added there but not here is drawn in
// the muted colour, if the caller takes its tint from `tint_for`.
constexpr Tint TINTS[] = {
    {"Agriculture", Colour("#7cb342")}, {"Mining", Colour("#8d99ae")},  {"Materials", Colour("#c8813a")},
    {"Food", Colour("#e8a33d")},        {"Apparel", Colour("#c2557f")}, {"Household", Colour("#4db6ac")},
    {"Electronics", Colour("#4ea8ff")}, {"Auto", Colour("#e0655f")},
};

} // namespace

Colour tint_for(std::string_view category) {
    for (const Tint& tint : TINTS)
        if (tint.category == category) return tint.colour;
    return Ui::MUTED;
}

// The tint is the caller's choice and is not looked up here, so it need not be the one that
// belongs to the category.
void draw(Canvas& canvas, std::string_view product, std::string_view category, const Rect& area, Colour tint) {
    const Pictogram& chosen = pictogram(product, category);
    const Colour detail = tint.darker(0.38f);
    // `detail` is darkened from the tint itself in each case, so a light shape has stronger
    // contrast than a plain one. Inverted swaps the two: a jacket is a dark shirt with its collar
    // in the tint.
    const Inks inks = chosen.shade == Inverted ? Inks{detail, tint}
                      : chosen.shade == Light  ? Inks{tint.lighter(0.3f), detail}
                                               : Inks{tint, detail};
    chosen.draw(ShapePen(canvas, area, 1), inks);
}

} // namespace quorvane::ProductIcons
