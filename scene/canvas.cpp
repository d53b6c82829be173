/*
 * Turns shapes and text in UI units into coloured, textured triangles in a draw list. Each call
 * tints its colour, maps its points to device pixels, asks open() for a batch and then appends
 * vertices and indices, so open() has to come before the geometry it serves. Transform, clip and
 * tint live in state_; move, turn, clip and tint change it and hand back a Scope that restores the
 * former state. While the canvas is upright, rectangles and letters take a path on whole pixels
 * that cuts them to the clip by arithmetic; once turned, they go through the full transform.
 */
#include "scene/canvas.h"

#include "scene/glyph_atlas.h"
#include "scene/reading_order.h"
#include "scene/round_box.h"
#include "scene/shapes.h"
#include "scene/text.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace quorvane {
namespace {

constexpr double TURN = 2 * std::numbers::pi;

// Every test is one that must hold, so NaN, which fails all comparisons, is refused along with
// infinity. A size of zero passes.
bool sound(const Rect& r) {
    return std::abs(r.x) < FARTHEST && std::abs(r.y) < FARTHEST && r.w < FARTHEST && r.h < FARTHEST && r.w >= 0 &&
           r.h >= 0;
}

Rect real(const PixelRect& r) { return {double(r.x), double(r.y), double(r.w), double(r.h)}; }

bool holds(const PixelRect& outer, const Rect& inner) {
    return inner.x >= outer.x && inner.y >= outer.y && inner.right() <= outer.x + outer.w &&
           inner.bottom() <= outer.y + outer.h;
}

// Where textures are white.
constexpr Rect SPOT{GlyphAtlas::WHITE.x, GlyphAtlas::WHITE.y, 0, 0};

// Corners in device pixels; kept between calls, so that drawing allocates nothing.
std::vector<Vec2>& corner_buffer() {
    // All callers share this one vector and each call empties it, so a caller must be done with
    // its points before anything it calls asks for the buffer again.
    static std::vector<Vec2> kept;
    kept.clear();
    return kept;
}

} // namespace

Canvas::Canvas(DrawList& list, double scale) : list_(list), scale_(scale) {
    state_.transform = {scale, 0, 0, scale, 0, 0};
    state_.clip = {0, 0, list.width, list.height};
    GlyphAtlas::get().start(scale);
}

// State

Canvas::Scope Canvas::move(Vec2 by) {
    const State before = state_;
    // The offset goes through the whole transform, so inside a turned scope it runs along the
    // turned axes. The matrix itself stays, and with it upright.
    const Vec2 origin = state_.transform(by);
    state_.transform.x0 = origin.x;
    state_.transform.y0 = origin.y;
    return Scope(*this, before);
}

Canvas::Scope Canvas::turn(Vec2 pivot, double angle, Vec2 scale) {
    const State before = state_;
    // Turning by nothing keeps the canvas upright, and so keeps the sharp path on whole pixels.
    // Pure scaling does not, since bounds() takes an upright canvas to be at scale_.
    if (angle == 0 && scale == Vec2{1, 1}) return Scope(*this, before);
    const double c = std::cos(angle), s = std::sin(angle);
    const Transform& t = before.transform;
    const Vec2 centre = t(pivot);
    Transform& out = state_.transform;
    out.xx = (t.xx * c + t.xy * s) * scale.x;
    out.xy = (t.xy * c - t.xx * s) * scale.y;
    out.yx = (t.yx * c + t.yy * s) * scale.x;
    out.yy = (t.yy * c - t.yx * s) * scale.y;
    // The origin is chosen so that the pivot lands where it did before: putting the pivot into the
    // new transform gives centre again.
    out.x0 = centre.x - out.xx * pivot.x - out.xy * pivot.y;
    out.y0 = centre.y - out.yx * pivot.x - out.yy * pivot.y;
    state_.upright = false;
    return Scope(*this, before);
}

Canvas::Scope Canvas::clip(const Rect& area) {
    const State before = state_;
    const Rect device = bounds(area);
    if (sound(device)) {
        const Rect cut = real(before.clip).common(device);
        // The edges are rounded, not the width, so clips that share an edge leave no gap. From
        // 10.4 to 20.6 becomes 10 to 21, a width of 11. An area that is not sound gives an empty
        // clip, which hides everything.
        const int left = int(std::lround(cut.x)), top = int(std::lround(cut.y));
        state_.clip = {left, top, int(std::lround(cut.right())) - left, int(std::lround(cut.bottom())) - top};
    } else
        state_.clip = {};
    return Scope(*this, before);
}

Canvas::Scope Canvas::tint(Colour colour) {
    const State before = state_;
    state_.tint = state_.tint * colour;
    return Scope(*this, before);
}

bool Canvas::sees(const Rect& area) const {
    return state_.tint.a > 0 && state_.clip.w > 0 && state_.clip.h > 0 && bounds(area).overlaps(real(state_.clip));
}

// Colours are multiplied by their opacity here. For (1, 0.5, 0) at opacity 0.5, alpha is 127.5 and
// the result is 128, 64, 0 with 128 for opacity.
Ink Canvas::ink(Colour colour) const {
    const Colour c = colour * state_.tint;
    const float alpha = std::clamp(c.a, 0.0f, 1.0f) * 255;
    const auto part = [alpha](float v) { return std::uint8_t(std::clamp(v, 0.0f, 1.0f) * alpha + 0.5f); };
    return {part(c.r), part(c.g), part(c.b), std::uint8_t(alpha + 0.5f)};
}

Rect Canvas::bounds(const Rect& area) const {
    const Transform& t = state_.transform;
    const Vec2 a = t(area.position());
    if (state_.upright) return {a.x, a.y, area.w * scale_, area.h * scale_};
    // The two sides as device vectors; each negative part pulls the corner left or up. An area of
    // 40 by 10 at scale 1, turned a quarter clockwise, has across (0, 40) and down (-10, 0), so
    // its box begins 10 left of the corner and is 10 by 40.
    const Vec2 across{t.xx * area.w, t.yx * area.w}, down{t.xy * area.h, t.yy * area.h};
    const double left = a.x + std::min(across.x, 0.0) + std::min(down.x, 0.0);
    const double top = a.y + std::min(across.y, 0.0) + std::min(down.y, 0.0);
    return {left, top, std::abs(across.x) + std::abs(down.x), std::abs(across.y) + std::abs(down.y)};
}

// In device pixels as if the canvas stood upright; `round_shape` turns what is made there.
Rect Canvas::flat(const Rect& area) const {
    return state_.upright ? bounds(area) : Rect{area.x * scale_, area.y * scale_, area.w * scale_, area.h * scale_};
}

template <class Make> void Canvas::round_shape(const Rect& area, Make make) {
    if (state_.upright) {
        if (open(area)) make();
        return;
    }
    // The area comes in the pixels of flat(), so it is divided by the scale before bounds()
    // applies the transform. The extra unit leaves room for the smooth edge.
    if (!open(bounds({area.x / scale_, area.y / scale_, area.w / scale_, area.h / scale_}).grown(1))) return;
    const std::size_t first = list_.vertices.size();
    make();
    // Only what make() appended is turned, so it must add vertices at the end and leave earlier
    // ones alone.
    for (std::size_t i = first; i < list_.vertices.size(); ++i) {
        Vertex& v = list_.vertices.data()[i];
        const Vec2 turned = state_.transform(Vec2{double(v.x), double(v.y)} / scale_);
        v.x = float(turned.x);
        v.y = float(turned.y);
    }
}

// On whole device pixels, and at least one of them thick.
Rect Canvas::snapped(const Rect& area) const {
    const Rect device = bounds(area);
    const double left = std::round(device.x), top = std::round(device.y);
    // Both edges are rounded, so neighbours that share one meet without a gap. An area from 10.6
    // to 10.9 would round to nothing, and the 1 keeps it visible.
    return {left, top, std::max(std::round(device.right()) - left, 1.0),
            std::max(std::round(device.bottom()) - top, 1.0)};
}

// A shape that lies wholly within its clip needs none, and so joins the batch before it.
bool Canvas::open(const Rect& bounds, Texture* texture) {
    if (!sound(bounds)) return false;
    const PixelRect& clip = state_.clip;
    if (clip.w <= 0 || clip.h <= 0 || !bounds.grown(1).overlaps(real(clip))) return false;
    Batch* last = list_.batches.empty() ? nullptr : &list_.batches.back();
    // Plain shapes need only a white spot. The last batch's texture is passed along, and if it
    // comes back the shape can join that batch.
    if (!texture) texture = GlyphAtlas::get().white_page(last ? last->texture : nullptr);
    const bool whole = holds(clip, bounds);
    // The last batch serves if the texture matches and its clip either equals this one or cuts
    // nothing off a shape that this one leaves whole too. Otherwise a batch begins where the
    // indices now end.
    if (last && last->texture == texture && (last->clip == clip || (whole && holds(last->clip, bounds)))) return true;
    list_.batches.push_back(
        {texture, whole ? PixelRect{0, 0, list_.width, list_.height} : clip, int(list_.indices.size()), 0});
    return true;
}

bool Canvas::open(std::span<const Vec2> points, double margin, Texture* texture) {
    double left = FARTHEST, top = FARTHEST, right = -FARTHEST, bottom = -FARTHEST;
    for (const Vec2 p : points) {
        // Negated so that NaN is refused too: std::min and std::max could let it slip by. With no
        // points the box stays inside out, and sound() refuses its negative width.
        if (!(std::abs(p.x) < FARTHEST && std::abs(p.y) < FARTHEST)) return false;
        left = std::min(left, p.x);
        right = std::max(right, p.x);
        top = std::min(top, p.y);
        bottom = std::max(bottom, p.y);
    }
    return open(Rect{left, top, right - left, bottom - top}.grown(margin), texture);
}

// An upright rectangle, cut to the clip here so that it never breaks a batch. `source` is in texture coordinates.
void Canvas::sprite(Rect target, Rect source, Ink ink, Texture* texture) {
    if (!sound(target) || target.empty()) return;
    const Rect seen = target.common(real(state_.clip));
    if (seen.empty()) return;
    // The source shrinks in step with the target. If 10 of 20 pixels are seen, all on the left, a
    // source from 0.5 with width 0.2 keeps its start and gets width 0.1.
    if (seen != target) {
        const double across = source.w / target.w, down = source.h / target.h;
        source = {source.x + (seen.x - target.x) * across, source.y + (seen.y - target.y) * down, seen.w * across,
                  seen.h * down};
        // A mirrored picture ends at 0. By a rounding error below it, renderers would refuse the whole batch.
        source.w = std::max(source.w, -source.x);
    }
    if (!open(seen, texture)) return;
    const int first = list_.vertex(seen.position(), ink, source.position());
    list_.vertex({seen.right(), seen.y}, ink, {source.right(), source.y});
    list_.vertex({seen.right(), seen.bottom()}, ink, {source.right(), source.bottom()});
    list_.vertex({seen.x, seen.bottom()}, ink, {source.x, source.bottom()});
    list_.quad(first, first + 1, first + 2, first + 3);
}

// Rectangles

void Canvas::fill(const Rect& area, Colour colour) {
    const Ink paint = ink(colour);
    if (paint.a == 0 || !(area.w > 0 && area.h > 0)) return;
    // The polygon gets the plain colour, not paint, since it applies the tint itself and would
    // otherwise apply it twice.
    if (state_.upright)
        sprite(snapped(area), SPOT, paint, nullptr);
    else
        polygon(area.corners(), colour);
}

void Canvas::outline(const Rect& area, Colour colour, double width) {
    box(area, {.border = float(width), .border_colour = colour});
}

void Canvas::box(const Rect& area, const StyleBox& style) {
    if (!(area.w > 0 && area.h > 0)) return;
    // How far the shadow can stick out on any side, so that a box outside the clip is still drawn
    // when its shadow reaches in.
    const double reach = std::max(style.shadow.size, 0.0f) + std::abs(style.shadow.x) + std::abs(style.shadow.y) + 1;
    if (!sees(area.grown(reach))) return;
    rounded(area, style);
}

void Canvas::rounded(const Rect& area, const StyleBox& style) {
    // Upright boxes stand on whole pixels.
    const Rect box = state_.upright ? snapped(area) : flat(area);
    // Half the shorter side caps both radius and border: at scale 1 a box of 100 by 20 with radius
    // 40 gets 10. A border that is asked for is at least one pixel before that cap.
    const double shorter = std::min(box.w, box.h) / 2;
    const double radius = std::clamp(style.radius * scale_, 0.0, shorter);
    const double border = style.border > 0 ? std::min(std::max(std::round(style.border * scale_), 1.0), shorter) : 0;
    const Ink fill = ink(style.fill), edge = ink(style.border_colour), shade = ink(style.shadow.colour);

    if (shade.a > 0) {
        const double size = std::max(style.shadow.size * scale_, 1.0);
        const Vec2 by{std::round(style.shadow.x * scale_), std::round(style.shadow.y * scale_)};
        const Rect under = box.moved(by);
        // An opaque fill hides the shadow's middle, so only its rim is needed, deep enough for
        // offset and border: an offset of (0, 4) and a border of 1 give 7. A fill that lets light
        // through shows all of it, hence FARTHEST.
        const double covered = fill.a == 255 ? std::abs(by.x) + std::abs(by.y) + border + 2 : FARTHEST;
        round_shape(under.grown(size), [&] { fill_shadow(list_, under, radius, size, shade, covered); });
    }
    // Tested after the shadow, which may be the only part of the box that is seen.
    if (fill.a == 0 && (border == 0 || edge.a == 0)) return;
    if (state_.upright && radius == 0) {
        // No slopes: plain rectangles do.
        if (border > 0 && edge.a > 0) {
            // Top and bottom take the full width and the sides fit between them, so no corner is
            // painted twice, which would show with a translucent border.
            sprite({box.x, box.y, box.w, border}, SPOT, edge, nullptr);
            sprite({box.x, box.bottom() - border, box.w, border}, SPOT, edge, nullptr);
            sprite({box.x, box.y + border, border, box.h - 2 * border}, SPOT, edge, nullptr);
            sprite({box.right() - border, box.y + border, border, box.h - 2 * border}, SPOT, edge, nullptr);
        }
        if (fill.a > 0) sprite(box.grown(-border), SPOT, fill, nullptr);
        return;
    }
    round_shape(box, [&] { fill_round_box(list_, {box, radius, border, fill, edge}); });
}

// Lines

void Canvas::line(Vec2 from, Vec2 to, Colour colour, double width) {
    const Vec2 a = state_.transform(from), b = state_.transform(to);
    const bool across = a.y == b.y, down = a.x == b.x;
    // Only level or plumb lines come here. A slanted line is neither, a single point is both, and
    // they go to the polyline.
    if (state_.upright && across != down) {
        const double thick = std::max(std::round(width * scale_), 1.0);
        const Vec2 low{std::min(a.x, b.x), std::min(a.y, b.y)}, high{std::max(a.x, b.x), std::max(a.y, b.y)};
        // The bar is centred on the line across its thickness, then moved to whole pixels: a level
        // line at y 10.5, one pixel thick, fills the row from 10 to 11.
        const double left = std::round(across ? low.x : low.x - thick / 2);
        const double top = std::round(down ? low.y : low.y - thick / 2);
        const Rect bar{left, top, across ? std::round(high.x) - left : thick, down ? std::round(high.y) - top : thick};
        sprite(bar, SPOT, ink(colour), nullptr);
        return;
    }
    const Vec2 points[] = {from, to};
    polyline(points, colour, width);
}

void Canvas::polyline(std::span<const Vec2> points, Colour colour, double width, bool closed) {
    const Ink paint = ink(colour);
    if (paint.a == 0) return;
    std::vector<Vec2>& device = corner_buffer();
    for (const Vec2 p : points) device.push_back(state_.transform(p));
    const double thick = width * scale_;
    // The margin goes past half the thickness to leave room for joints that stick out at sharp
    // turns.
    if (open(device, thick * 1.5 + 2)) stroke(list_, device, closed, thick, paint, GlyphAtlas::WHITE);
}

// Polygons

void Canvas::polygon(std::span<const Vec2> corners, Colour colour) { polygon(corners, std::span(&colour, 1)); }

void Canvas::polygon(std::span<const Vec2> corners, std::span<const Colour> colours) {
    static std::vector<Ink> inks;
    inks.clear();
    for (const Colour colour : colours) inks.push_back(ink(colour));
    // One colour serves all corners; otherwise there must be at least one for each. Too few and
    // the shape is left out.
    if (inks.empty() || (inks.size() > 1 && inks.size() < corners.size())) return;
    std::vector<Vec2>& device = corner_buffer();
    for (const Vec2 p : corners) device.push_back(state_.transform(p));
    if (open(device, 1)) fill_polygon(list_, device, inks, std::span(&GlyphAtlas::WHITE, 1));
}

void Canvas::area(std::span<const Vec2> curve, std::span<const Colour> colours, double base, Colour base_colour) {
    if (curve.size() < 2 || colours.size() < curve.size()) return;
    std::vector<Vec2>& device = corner_buffer();
    for (const Vec2 p : curve) {
        device.push_back(state_.transform(p));
        // Points go in pairs, the curve's at 2i and the one below it on the base at 2i + 1, which
        // the loop further down relies on.
        device.push_back(state_.transform({p.x, base}));
    }
    if (!open(device, 1)) return;
    const Ink floor = ink(base_colour);
    const Vec2 white = GlyphAtlas::WHITE;
    // One strip for each segment; where the curve crosses the base it is two triangles that meet there.
    for (size_t i = 0; i + 1 < curve.size(); ++i) {
        const double before = curve[i].y - base, after = curve[i + 1].y - base;
        const int a = list_.vertex(device[2 * i], ink(colours[i]), white);
        const int b = list_.vertex(device[2 * i + 2], ink(colours[i + 1]), white);
        const int c = list_.vertex(device[2 * i + 3], floor, white);
        const int d = list_.vertex(device[2 * i + 1], floor, white);
        if (before * after >= 0) {
            list_.quad(a, b, c, d);
            continue;
        }
        // Where the segment meets the base, as a share of its length: from -30 to 10 gives -30 /
        // -40 = 0.75. The signs differ here, so the divisor is not zero.
        const double part = before / (before - after);
        const int crossing =
            list_.vertex(device[2 * i + 1] + (device[2 * i + 3] - device[2 * i + 1]) * part, floor, white);
        list_.triangle(a, crossing, d);
        list_.triangle(b, c, crossing);
    }
}

// Round shapes

void Canvas::disc(Vec2 centre, double radius, Colour colour) {
    const Ink paint = ink(colour);
    const Rect area = flat(Rect{centre.x, centre.y, 0, 0}.grown(radius));
    if (paint.a > 0 && radius > 0) round_shape(area, [&] { fill_round_box(list_, {area, area.w / 2, 0, paint}); });
}

void Canvas::ring(Vec2 centre, double radius, Colour colour, double width) {
    const Ink paint = ink(colour);
    const double thick = std::max(width * scale_, 1.0);
    // Grown by half the thickness, as the border is drawn inwards from the edge. Radius 20 and
    // width 4 at scale 1 give a box 44 wide whose border runs from 22 in to 18. A line too thick
    // for a hole is held to the outer radius and fills the disc.
    const Rect area = flat(Rect{centre.x, centre.y, 0, 0}.grown(radius)).grown(thick / 2);
    if (paint.a > 0 && radius > 0)
        round_shape(area, [&] { fill_round_box(list_, {area, area.w / 2, std::min(thick, area.w / 2), {}, paint}); });
}

void Canvas::arc(Vec2 centre, double radius, double start, double end, Colour colour, double width) {
    const Ink paint = ink(colour);
    // The negated tests also catch NaN, and the upper limit keeps an absurd angle from asking for
    // endless points.
    if (paint.a == 0 || !(radius > 0) || !(std::abs(end - start) > 0) || !(std::abs(end - start) < 1e6) ||
        !sees(Rect{centre.x, centre.y, 0, 0}.grown(radius + width)))
        return;
    // A full turn is drawn as a ring, which has no two ends that would have to meet.
    if (std::abs(end - start) >= TURN - 1e-6) {
        ring(centre, radius, colour, width);
        return;
    }
    std::vector<Vec2>& device = corner_buffer();
    arc_points({}, radius * scale_, start, end, device);
    // The points were made around zero at device size; they go back to units, to the centre and
    // through the transform, so a turned or stretched canvas bends the arc as well.
    for (Vec2& p : device) p = state_.transform(centre + p / scale_);
    const double thick = width * scale_;
    if (open(device, thick + 2)) stroke(list_, device, false, thick, paint, GlyphAtlas::WHITE);
}

// Text

void Canvas::text(Vec2 baseline, std::string_view text, double size, Colour colour, const TextLook& look) {
    const Ink paint = ink(colour);
    if (paint.a == 0 || text.empty() || !(size > 0) || !(size * scale_ < GlyphAtlas::SIDE)) return;
    const bool turns = may_turn(text);
    // The direction comes from the whole text when it is given, so a line that holds only a
    // foreign word is still read like its neighbours.
    const bool leftwards = turns && reads_leftwards(look.whole.empty() ? text : look.whole);
    if (look.width > 0) {
        const double spare = look.width - text_width(text, size);
        if (spare < -0.001) {
            // The clip lasts until the return below. The inner call gets no width, so it neither
            // cuts nor aligns again.
            const Scope cut = clip({baseline.x, baseline.y - 2 * size, look.width, 3 * size});
            // Text 130 wide in a width of 100 has a spare of -30: moved 30 to the left, it loses
            // its left end and keeps its beginning on the right.
            if (leftwards) baseline.x += spare; // its end is on the left
            this->text(baseline, text, size, colour, {.face = look.face, .whole = look.whole});
            return;
        }
        if (look.align != TextAlign::Left) baseline.x += look.align == TextAlign::Centre ? spare / 2 : spare;
    }
    // The width is left open to save measuring, so this finds text that is above, below or right
    // of the clip; text that ends left of it is dropped letter by letter.
    if (!sees({baseline.x - size, baseline.y - size, FARTHEST, 1.4 * size})) return;

    if (turns)
        letters(LineWalk(text, leftwards), baseline, size, paint, look.face);
    else
        letters(GlyphWalk(text), baseline, size, paint, look.face);
}

template <class Walk> void Canvas::letters(Walk walk, Vec2 baseline, double size, Ink paint, Face face) {
    // The size is passed in 64ths of a device pixel: 26 units at scale 1.5 are 39 pixels, so 2496.
    GlyphAtlas::Cut& glyphs = GlyphAtlas::get().cut(int(std::lround(size * scale_ * 64)), face == Face::Bold);
    // From font units to device pixels: at 20 pixels and 1000 units to the em, a walk.x() of 500
    // lies 10 pixels along.
    const double step = size * scale_ / Faces::get().per_em();
    if (!state_.upright) {
        // Turned or scaled letters are the upright ones, moved as a whole.
        while (walk.next()) {
            const GlyphAtlas::Glyph& glyph = glyphs.glyph(walk.character(), walk.sign(), 0);
            if (!glyph.page) continue;
            const Vec2 at{double(walk.x()) * step + glyph.left, double(glyph.top)};
            const Vec2 sides[] = {{0, 0},
                                  {double(glyph.width), 0},
                                  {double(glyph.width), double(glyph.height)},
                                  {0, double(glyph.height)}};
            Vec2 corners[4];
            for (int i = 0; i < 4; ++i) corners[i] = state_.transform(baseline + (at + sides[i]) / scale_);
            if (!open(corners, 0, glyph.page)) continue;
            const int first = int(list_.vertices.size());
            for (int i = 0; i < 4; ++i)
                list_.vertex(corners[i], paint, (Vec2{double(glyph.x), double(glyph.y)} + sides[i]) / GlyphAtlas::SIDE);
            list_.quad(first, first + 1, first + 2, first + 3);
        }
        return;
    }
    const Vec2 pen = state_.transform(baseline);
    if (!(std::abs(pen.x) < FARTHEST && std::abs(pen.y) < FARTHEST)) return;
    // The baseline is rounded once for the line, so all its letters stand on the same row of
    // pixels.
    const double line = std::round(pen.y);
    while (walk.next()) {
        // Places are rounded to quarter pixels: 10.3 becomes 41 quarters, which is pixel 10 and
        // the glyph cut for a shift of 1. The shift by 2 below takes SHIFTS to be 4, so the two
        // must change together.
        const auto quarters = std::int64_t(std::floor((pen.x + double(walk.x()) * step) * GlyphAtlas::SHIFTS + 0.5));
        const GlyphAtlas::Glyph& glyph =
            glyphs.glyph(walk.character(), walk.sign(), int(quarters & (GlyphAtlas::SHIFTS - 1)));
        if (!glyph.page) continue;
        const Rect target{double(quarters >> 2) + glyph.left, line + glyph.top, double(glyph.width),
                          double(glyph.height)};
        // Stopping here is right only while walks go from left to right, also for text that is
        // read leftwards.
        if (target.x >= state_.clip.x + state_.clip.w) break;
        sprite(target,
               {double(glyph.x) / GlyphAtlas::SIDE, double(glyph.y) / GlyphAtlas::SIDE,
                double(glyph.width) / GlyphAtlas::SIDE, double(glyph.height) / GlyphAtlas::SIDE},
               paint, glyph.page);
    }
}

} // namespace quorvane
