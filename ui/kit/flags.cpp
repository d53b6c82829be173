/*
 * Paints small flags in code and keeps them as pictures, one for each pair of country and locked
 * state. On a first request icon has paint_flag choose the country's painter, then dull the flag
 * and add a badge if it is locked, and round the corners last. The painters lay down flat areas
 * with fill, on whole pixels, and soft-edged shapes with paint, which asks a function how much of
 * each pixel is covered. Later shapes cover earlier ones, so the order of the calls is part of
 * each design.
 */
#include "ui/kit/flags.h"

#include "image/image.h"
#include "ui/kit/glyphs.h"
#include "ui/kit/theme.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <numbers>
#include <string>

namespace quorvane::Flags {

namespace {

// The size as doubles, so that shares such as H / 13 keep their fractions.
constexpr double W = FLAG_W;
constexpr double H = FLAG_H;
constexpr Colour WHITE{1, 1, 1};

double smoothstep(double from, double to, double x) {
    const double t = std::clamp((x - from) / (to - from), 0.0, 1.0);
    return t * t * (3 - 2 * t);
}
// How much of a pixel lies inside an edge at a signed distance, negative inside
double covered(double distance) { return std::clamp(0.5 - distance, 0.0, 1.0); }
// Eases over one pixel around the edge: for a radius of 5 it gives 1 at a distance of 4.5, 0.5 at
// 5 and 0 at 5.5.
double in_circle(double radius, double distance) { return 1 - smoothstep(radius - 0.5, radius + 0.5, distance); }

void blend(Image& image, int x, int y, Colour colour, double coverage) {
    // Coverage functions may go below 0 outside their shape, as the one for the stripes in
    // paint_usa does.
    if (coverage <= 0) return;
    const auto share = static_cast<float>(coverage);
    const Colour below = image.at(x, y).colour();
    // Full coverage replaces the pixel. On a transparent one the colour is taken as it is, with
    // the coverage as its alpha, so that the unseen colour beneath does not tint it.
    image.at(x, y) = Pixel(share >= 1          ? colour
                           : below.a <= 0.001f ? colour.with_alpha(share)
                                               : below.mixed(colour, share));
}

// Blends a colour by the coverage at each pixel's centre.
template <class Coverage> void paint(Image& image, Colour colour, Coverage coverage) {
    for (int y = 0; y < image.height(); ++y)
        for (int x = 0; x < image.width(); ++x) blend(image, x, y, colour, coverage(Vec2{x + 0.5, y + 0.5}));
}

void fill(Image& image, double x0, double y0, double x1, double y1, Colour colour) {
    // Edges are rounded to whole pixels, and the right and lower ones are exclusive. Two areas
    // that share an edge round it alike and meet without a gap or an overlap. The limits are the
    // flag's size, so the image must be at least that large.
    const int left = std::max(0, static_cast<int>(std::lround(x0)));
    const int right = std::min(FLAG_W, static_cast<int>(std::lround(x1)));
    for (int y = std::max(0, static_cast<int>(std::lround(y0))); y < std::min<long>(FLAG_H, std::lround(y1)); ++y)
        for (int x = left; x < right; ++x) image.at(x, y) = Pixel(colour);
}

double distance(Vec2 a, Vec2 b) { return std::hypot(a.x - b.x, a.y - b.y); }

// --- The flags ---

void paint_usa(Image& image) {
    constexpr Colour RED{0.702f, 0.098f, 0.259f};
    constexpr Colour BLUE{0.039f, 0.192f, 0.380f};
    constexpr double STRIPE = H / 13;
    fill(image, 0, 0, W, H, WHITE);
    // Every second stripe is red, seven in all. Coverage is the overlap of the pixel's height with
    // the stripe: a pixel from 4 to 5 under a stripe that starts at 4.2 and ends below 5 gets 0.8.
    for (int stripe = 0; stripe < 13; stripe += 2)
        paint(image, RED,
              [top = stripe * STRIPE](Vec2 p) { return std::min(p.y + 0.5, top + STRIPE) - std::max(p.y - 0.5, top); });
    constexpr double CANTON_W = 0.4 * W;
    constexpr double CANTON_H = 7 * STRIPE;
    // Coverage across times coverage down, so a corner pixel half covered both ways gets 0.25.
    paint(image, BLUE, [](Vec2 p) {
        return std::clamp(CANTON_W - p.x + 0.5, 0.0, 1.0) * std::clamp(CANTON_H - p.y + 0.5, 0.0, 1.0);
    });
    constexpr double ACROSS = CANTON_W / 6;
    constexpr double DOWN = CANTON_H / 4;
    // The stars are dots at this size, and a radius of at least half a pixel keeps them from
    // vanishing.
    const double radius = std::max(0.5, 0.2 * std::min(ACROSS, DOWN));
    for (int row = 0; row < 4; ++row)
        for (int star = 0; star < 6 - row % 2; ++star) {
            // Rows hold six and five stars in turn. The shorter ones start half a step further in,
            // which centres them between the stars above.
            const Vec2 centre{(star + (row % 2 ? 1.0 : 0.5)) * ACROSS, (row + 0.5) * DOWN};
            paint(image, WHITE, [&](Vec2 p) {
                return p.x < CANTON_W && p.y < CANTON_H ? in_circle(radius, distance(p, centre)) : 0;
            });
        }
}

void paint_de(Image& image) {
    fill(image, 0, 0, W, H / 3, {0, 0, 0});
    fill(image, 0, H / 3, W, 2 * H / 3, {221 / 255.0f, 0, 0});
    fill(image, 0, 2 * H / 3, W, H, {1, 206 / 255.0f, 0});
}

void paint_uk(Image& image) {
    constexpr Colour RED{0.784f, 0.063f, 0.180f};
    const double unit = std::max(H / 15, 1.0);
    fill(image, 0, 0, W, H, {0.004f, 0.129f, 0.412f});
    // Distance below a diagonal; the second one falls to the left.
    const auto below = [](Vec2 p, bool second) {
        const double x = second ? W - p.x : p.x;
        // Dividing by the length of the diagonal gives a true distance in pixels, as `covered`
        // expects.
        return (p.y * W - x * H) / std::hypot(W, H);
    };
    // Half the width of the white band, at least one pixel more than the red needs. With a unit of
    // 1 that is 2 instead of 1.5.
    for (const bool second : {false, true})
        paint(image, WHITE,
              [&](Vec2 p) { return covered(std::abs(below(p, second)) - std::max(1.5 * unit, unit + 1)); });
    // The red lies below the middle of the white on the left, and above it on the right.
    for (const bool second : {false, true})
        paint(image, RED, [&](Vec2 p) {
            const double side = p.x < W / 2 ? below(p, second) : -below(p, second);
            // Negative only where `side` lies between 0 and `unit`, so the red fills a band on one
            // side of the diagonal.
            return covered(std::max(-side, side - unit));
        });
    // The upright cross goes over the diagonals, white first and red on it. With a unit of 1 the
    // half widths are 2 for red and 3 for white, and white always stays at least one pixel wider.
    const double red = std::max(1.0, std::round(1.5 * unit));
    const double white = std::max(red + 1, std::round(2.5 * unit));
    for (const auto& [half, colour] : {std::pair{white, WHITE}, std::pair{red, RED}}) {
        fill(image, W / 2 - half, 0, W / 2 + half, H, colour);
        fill(image, 0, H / 2 - half, W, H / 2 + half, colour);
    }
}

void paint_jp(Image& image) {
    fill(image, 0, 0, W, H, WHITE);
    paint(image, {188 / 255.0f, 0, 45 / 255.0f},
          [](Vec2 p) { return in_circle(0.3 * H, distance(p, {W / 2, H / 2})); });
}

// Signed distance to a five-pointed star; `turn` is where its first point aims.
double star_distance(Vec2 p, Vec2 centre, double radius, double turn) {
    std::array<Vec2, 10> corners;
    for (int i = 0; i < 10; ++i) {
        // Points and notches take turns. At this ratio the notches lie on the straight lines
        // between the points, as in a regular star.
        const double reach = i % 2 ? radius * 0.381966 : radius;
        const double angle = turn + i * std::numbers::pi / 5;
        corners[i] = centre + Vec2{std::cos(angle), std::sin(angle)} * reach;
    }
    double nearest = 1e9;
    bool inside = false;
    for (int i = 0; i < 10; ++i) {
        const Vec2 a = corners[i];
        const Vec2 b = corners[(i + 1) % 10];
        const Vec2 edge = b - a;
        // How far along the edge the nearest spot lies, held between its two ends.
        const double t =
            std::clamp(((p.x - a.x) * edge.x + (p.y - a.y) * edge.y) / (edge.x * edge.x + edge.y * edge.y), 0.0, 1.0);
        nearest = std::min(nearest, distance(p, a + edge * t));
        // Counts the edges crossed on the way to the right: an odd number means inside. The first
        // test also rules out level edges, for which the division would be by zero.
        if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + edge.x * (p.y - a.y) / edge.y) inside = !inside;
    }
    return inside ? -nearest : nearest;
}

void paint_cn(Image& image) {
    constexpr Colour YELLOW{1, 0.871f, 0};
    constexpr Vec2 GRID{W / 30, H / 20};
    const double unit = std::min(GRID.x, GRID.y);
    const Vec2 large{5 * GRID.x, 5 * GRID.y};
    fill(image, 0, 0, W, H, {0.933f, 0.110f, 0.145f});
    paint(image, YELLOW, [&](Vec2 p) { return covered(star_distance(p, large, 3 * unit, -std::numbers::pi / 2)); });
    for (const Vec2 place : {Vec2{10, 2}, Vec2{12, 4}, Vec2{12, 7}, Vec2{10, 9}}) {
        const Vec2 centre{place.x * GRID.x, place.y * GRID.y};
        // Each small star aims one point at the centre of the large one.
        const double turn = std::atan2(large.y - centre.y, large.x - centre.x);
        const double radius = std::min(1.12 * unit, unit + 0.25);
        paint(image, YELLOW, [&](Vec2 p) {
            // Skips the costly part. Samples lie at most 0.53 from the pixel's centre, so nothing
            // this far out could be hit.
            if (distance(p, centre) > radius + 1) return 0.0;
            int hits = 0;
            // The small stars are only a few pixels across, so coverage is counted on a grid of 4
            // by 4 samples: 8 hits give 0.5. Samples up to 0.15 outside the star count too, which
            // makes it slightly fuller.
            for (int sample = 0; sample < 16; ++sample) {
                const Vec2 at = p + Vec2{(sample % 4 - 1.5) / 4, (sample / 4 - 1.5) / 4};
                hits += star_distance(at, centre, radius, turn) < 0.15;
            }
            return hits / 16.0;
        });
    }
}

// --- What all of them get ---

void lock(Image& image) {
    for (Pixel& pixel : image.pixels()) {
        if (pixel.a == 0) continue;
        const Colour c = pixel.colour();
        const float grey = 0.299f * c.r + 0.587f * c.g + 0.114f * c.b;
        // Keeps 55% of the colour, takes the rest from its grey and then darkens it to 90%. Pure
        // red has a grey of 0.299 and ends at about 0.62 red with 0.12 green and blue.
        const Colour dull = Colour(grey, grey, grey, c.a).mixed(c, 0.55f);
        pixel = Pixel(Colour(dull.r * 0.9f, dull.g * 0.9f, dull.b * 0.9f, c.a));
    }
    const double radius = 0.235 * H;
    // The badge sits in the upper right corner, 2 pixels from both edges.
    const Vec2 centre{W - radius - 2, radius + 2};
    paint(image, {0.05f, 0.07f, 0.11f}, [&](Vec2 p) { return 0.93 * in_circle(radius, distance(p, centre)); });

    const int side = std::max(4, static_cast<int>(std::lround(1.5 * radius)));
    const int left = static_cast<int>(std::lround(centre.x - side / 2.0));
    const int top = static_cast<int>(std::lround(centre.y - side / 2.0));
    const Image& glyph = Ui::lock_image();
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x) {
            // Picks the nearest pixel of the glyph. Multiplying before dividing keeps the
            // fraction, and as x stays below `side` the index stays below the glyph's width. Only
            // the alpha is used, as the coverage of the warning colour.
            const Pixel ink = glyph.at(x * glyph.width() / side, y * glyph.height() / side);
            blend(image, left + x, top + y, Ui::WARN, ink.a / 255.0);
        }
}

// Round corners and a thin dark rim
void trim(Image& image) {
    constexpr double CORNER = 0.16 * H;
    constexpr Colour RIM{0.05f, 0.08f, 0.13f};
    for (int y = 0; y < FLAG_H; ++y)
        for (int x = 0; x < FLAG_W; ++x) {
            const double dx = std::abs(x + 0.5 - W / 2) - (W / 2 - CORNER);
            const double dy = std::abs(y + 0.5 - H / 2) - (H / 2 - CORNER);
            // Signed distance to the rounded outline, negative inside: measured from the corner
            // circle's centre in the corners, and from the nearer side elsewhere.
            const double d = dx > 0 && dy > 0 ? std::hypot(dx, dy) - CORNER : std::max(dx, dy) - CORNER;
            // The rim is strongest, at 0.55, 0.6 of a pixel inside the outline and fades out 0.9
            // to either side of that.
            const double rim = std::clamp(1 - std::abs(d + 0.6) / 0.9, 0.0, 1.0) * 0.55;
            const Colour colour = image.at(x, y).colour();
            image.at(x, y) =
                Pixel(colour.mixed(RIM, static_cast<float>(rim)).with_alpha(colour.a * static_cast<float>(covered(d))));
        }
}

Image paint_flag(std::string_view country, bool locked) {
    Image image(FLAG_W, FLAG_H);
    if (country == "usa")
        paint_usa(image);
    else if (country == "de")
        paint_de(image);
    else if (country == "uk")
        paint_uk(image);
    else if (country == "jp")
        paint_jp(image);
    else if (country == "cn")
        paint_cn(image);
    else
        fill(image, 0, 0, W, H, Colour("#8fa0b6"));
    // The badge has to come before the trim, so that the rim and the round corners apply to it as
    // well.
    if (locked) lock(image);
    trim(image);
    return image;
}

// A map keeps its entries in place as others are added, which lets icon hand out references.
std::map<std::pair<std::string, bool>, Picture> painted;

} // namespace

const Picture& icon(std::string_view country, bool locked) {
    const auto [place, added] = painted.try_emplace({std::string(country), locked});
    // Painted only when the entry is new. An unknown country gets a plain flag and an entry under
    // its own name.
    if (added) place->second = Picture(paint_flag(country, locked));
    return place->second;
}

// Ends every reference that icon has returned, so callers must ask for them again afterwards.
void reset_cache() { painted.clear(); }

} // namespace quorvane::Flags
