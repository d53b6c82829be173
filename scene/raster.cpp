/*
 * Paints a draw list into an image on the processor. `rasterise` has the pieces sorted into
 * strips, `paint_strips` hands these out, to several threads where it can, and `paint` chooses a
 * painter for each piece. The painters work out which pixels of a row they own, then fill, copy or
 * blend that span. Strips share no rows, so threads can write to one target without locks; within
 * a strip the order of drawing must be kept, as later pieces blend with what lies below. The
 * target is not cleared first.
 */
#include "scene/raster.h"

#include "scene/crew.h"
#include "scene/rows.h"
#include "scene/texture.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>

namespace quorvane {
namespace {

// The channels of a pixel with room between them, so that one multiplication serves all four.
using Lanes = std::uint64_t;
// `BYTES` keeps the low eight of each lane's sixteen bits. `HALF` adds 128 to each lane, so that
// the shift by eight rounds instead of cutting off.
constexpr Lanes BYTES = 0x00FF00FF00FF00FF, HALF = 0x0080008000800080;

// The bytes 0x44332211 become 0x0044002200330011: the copy moved up by 24 bits brings the second
// and fourth byte into free lanes. `pixel` folds them back the same way.
Lanes lanes(const Pixel& p) {
    const auto bits = std::bit_cast<std::uint32_t>(p);
    return (bits | Lanes(bits) << 24) & BYTES;
}
Pixel pixel(Lanes l) { return std::bit_cast<Pixel>(std::uint32_t(l | l >> 24)); }

// Between two colours, by how many of 256 parts the second has.
Lanes mixed(Lanes a, Lanes b, unsigned part) { return (a * (256 - part) + b * part + HALF) >> 8 & BYTES; }

// Premultiplied: the lower pixel keeps 255 minus the upper one's opacity, in parts of 255. Adding
// a product's own high byte before the shift divides by 255 with rounding: 200 under an opacity of
// 128 gives 200 * 127 + 128 = 25528, plus 99 is 25627, and the shift leaves 100. The sum fits a
// byte only while no channel of `over` exceeds its opacity; a larger one would spill into a
// neighbouring channel.
void blend(Pixel& under, const Pixel& over) {
    const Lanes rest = lanes(under) * (255u - over.a) + HALF;
    under = pixel(lanes(over) + ((rest + (rest >> 8 & BYTES)) >> 8 & BYTES));
}

// All channels are rounded alike, so a colour that did not exceed its opacity does not do so
// afterwards.
Pixel times(const Pixel& p, Ink ink) {
    const auto part = [](unsigned a, unsigned b) { return std::uint8_t((a * b + 127) / 255); };
    return {part(p.r, ink.r), part(p.g, ink.g), part(p.b, ink.b), part(p.a, ink.a)};
}

// A texture at any place in its pixels, mixed from the four nearest; what lies beyond the edge repeats it.
Pixel sample(const Image& image, double x, double y) {
    // A place in 256ths of a pixel, counted from the first pixel's centre. Adding 256 before the
    // conversion and taking it off after makes it round down below zero too: 0.25 becomes -64,
    // which is column -1 with 192 parts of column 0. The clamp comes first, so that far-off places
    // still fit an int.
    const auto fine = [](double v, int side) { return int(std::clamp<double>(v - 0.5, -1, side) * 256 + 256) - 256; };
    const int u = fine(x, image.width()), v = fine(y, image.height());
    const auto column = [&](int i) { return std::clamp(i, 0, image.width() - 1); };
    const auto mixed_row = [&](int row) {
        // Needs an image with at least one pixel; `paint` skips empty ones.
        const Pixel* line = &image.at(0, std::clamp(row, 0, image.height() - 1));
        return mixed(lanes(line[column(u >> 8)]), lanes(line[column((u >> 8) + 1)]), unsigned(u & 255));
    };
    return pixel(mixed(mixed_row(v >> 8), mixed_row((v >> 8) + 1), unsigned(v & 255)));
}

// Values that change evenly over a triangle: an ink's channels, or a place in the texture.
class Slope {
  public:
    // Solves for the plane through the three corner values. With corners at (0, 0), (10, 0) and
    // (0, 10), `area` is 100, and a value that is 0 at a and 50 at b rises by 5 a column. A
    // triangle without area gets no slope and keeps the value of a.
    Slope(const Corners& at, Floats a, Floats b, Floats c) : x_(at.a.x), y_(at.a.y), start_(a) {
        const double bx = double(at.b.x) - at.a.x, by = double(at.b.y) - at.a.y;
        const double cx = double(at.c.x) - at.a.x, cy = double(at.c.y) - at.a.y;
        const double area = bx * cy - by * cx, part = area == 0 ? 0 : 1 / area;
        // From here on b and c are differences from a.
        b -= a, c -= a;
        across_ = b * float(cy * part) - c * float(by * part);
        down_ = c * float(bx * part) - b * float(cx * part);
    }
    // At the middle of a pixel
    Floats at(int x, int y) const { return start_ + across_ * (x + 0.5f - x_) + down_ * (y + 0.5f - y_); }
    Floats across() const { return across_; }
    // Even along a row; it may still change from one row to the next.
    bool level() const { return across_[0] == 0 && across_[1] == 0 && across_[2] == 0 && across_[3] == 0; }

  private:
    float x_, y_;
    Floats start_, across_, down_;
};

Pixel pixel_of(Ink ink) { return {ink.r, ink.g, ink.b, ink.a}; }
Floats floats(Ink ink) { return Floats{float(ink.r), float(ink.g), float(ink.b), float(ink.a)}; }
// No channel may outgrow the opacity that it was multiplied with.
Ink ink_of(Floats v) {
    // The opacity is limited first, as it is the bound for the others: a red of 130 with an
    // opacity of 128 becomes 128.
    const float most = std::clamp(v[3], 0.0f, 255.0f);
    const auto part = [&](int i) { return std::uint8_t(std::clamp(v[i], 0.0f, most) + 0.5f); };
    return {part(0), part(1), part(2), part(3)};
}

// Where the line between two corners crosses the middle of a row. Neighbours find the same place on the edge they
// share, so no pixel is left out or painted twice.
class Edge {
  public:
    Edge(const Vertex& one, const Vertex& other) {
        // Both ways of naming the corners must lead to the same arithmetic, or rounding could part
        // two neighbours. On level edges x decides.
        const bool falls = one.y != other.y ? one.y < other.y : one.x < other.x;
        const Vertex &upper = falls ? one : other, &lower = falls ? other : one;
        x_ = upper.x;
        y_ = upper.y;
        // A level edge divides by zero here. It is never asked for a place, since the rows painted
        // have their centres between the top and bottom of the piece.
        slope_ = (double(lower.x) - upper.x) / (double(lower.y) - upper.y);
    }
    double at(double centre) const { return x_ + (centre - y_) * slope_; }

  private:
    double x_, y_, slope_;
};

// `to` is exclusive; a span with `from` at or beyond `to` is empty.
struct Span {
    int from, to;
};
// The sides may come in either order. If two shapes meet at 12.5, the left one ends before column
// 12 and the right one begins with it.
Span between(double one, double other, const PixelRect& clip) {
    return {std::max(pixel_after(std::min(one, other)), clip.x),
            std::min(pixel_after(std::max(one, other)), clip.x + clip.w)};
}

// Calls `paint(y, span)` for the rows of a triangle.
template <class Paint> void scan(const Corners& corners, const PixelRect& clip, Paint paint) {
    std::array<const Vertex*, 3> sorted{&corners.a, &corners.b, &corners.c};
    const auto order = [&](int i, int j) {
        if (sorted[j]->y < sorted[i]->y) std::swap(sorted[i], sorted[j]);
    };
    // Three exchanges sort the corners by height, topmost first.
    order(0, 1), order(1, 2), order(0, 1);
    const auto [top, middle, bottom] = sorted;
    // One side of the triangle is a single edge from top to bottom, the other bends at the middle
    // corner. Rows above that corner use `upper`, the rest `lower`.
    const Edge whole(*top, *bottom), upper(*top, *middle), lower(*middle, *bottom);
    for (int y = clip.y; y < clip.y + clip.h; ++y) {
        const double centre = y + 0.5;
        const Span span = between(whole.at(centre), (centre < middle->y ? upper : lower).at(centre), clip);
        if (span.from < span.to) paint(y, span);
    }
}

// --- The pieces ---

void paint_slab(const Corners& at, const PixelRect& area, Pixel colour, Image& target) {
    const bool level = at.a.y == at.b.y; // else the sides are a–b and d–c
    const Edge one(at.a, level ? at.d : at.b), other(level ? at.b : at.d, at.c);
    // With upright sides the area already has the exact columns, and the edges need not be worked
    // out for each row.
    const bool upright = level ? at.a.x == at.d.x && at.b.x == at.c.x : at.a.x == at.b.x && at.d.x == at.c.x;
    for (int y = area.y; y < area.y + area.h; ++y) {
        const Span span = upright ? Span{area.x, area.x + area.w} : between(one.at(y + 0.5), other.at(y + 0.5), area);
        if (span.from < span.to) fill_row(&target.at(span.from, y), span.to - span.from, colour);
    }
}

// Which of `count` pixels can be seen, the first centred at `x` in the texture's row and each `step` farther.
Span seen(const Outline& outline, double x, double step, int count, double y) {
    if (outline.rows.empty()) return {0, count};
    // Mixing draws on two rows of the texture, so both count: at a height of 3.2 these are rows 2
    // and 3. Beyond the edge the nearest row stands in, as in `sample`.
    const int line = int(std::floor(y - 0.5)), last = int(outline.rows.size()) - 1;
    const Outline::Row &one = outline.rows[std::size_t(std::clamp(line, 0, last))],
                       &other = outline.rows[std::size_t(std::clamp(line + 1, 0, last))];
    if (one.from >= one.to && other.from >= other.to) return {0, 0};
    // A pixel shows through half a pixel beyond its edge.
    const double from = (std::min(one.from, other.from) - 0.5 - x) / step;
    // Turns texture columns into pixel numbers. For columns 2 to 6, `x` at 0.5 and a step of 1,
    // the ends are 1 and 6, and the span returned is 1 to 7. A mirrored picture has a negative
    // step, which swaps the ends; hence the minimum and maximum below.
    const double to = (std::max(one.to, other.to) + 0.5 - x) / step;
    return {int(std::clamp<double>(std::min(from, to), 0, count)),
            int(std::clamp<double>(std::max(from, to) + 1, 0, count))};
}

void paint_sprite(const Corners& at, const PixelRect& area, Texture& from, Image& target) {
    const Image& texture = from.pixels();
    // Texture pixels for each pixel of the target, negative where the picture is mirrored. a and c
    // lie across from each other, so they give both directions.
    const double across = double(at.c.u - at.a.u) * texture.width() / (double(at.c.x) - at.a.x);
    const double down = double(at.c.v - at.a.v) * texture.height() / (double(at.c.y) - at.a.y);
    // Measured from the corner of the whole sprite, as the area may be only the part within a
    // strip or clip. At a step of 2, an area that begins 10 pixels right of a starts at 10.5 * 2 =
    // 21.
    const double u = double(at.a.u) * texture.width() + (area.x + 0.5 - at.a.x) * across;
    const double v = double(at.a.v) * texture.height() + (area.y + 0.5 - at.a.y) * down;

    // Letters and pictures at their own size need no mixing of neighbours.
    const auto near = [](double value, double to) { return std::abs(value - to) < 0.01; };
    const int column = int(std::floor(u)), line = int(std::floor(v));
    const bool inside = u >= 0 && v >= 0 && column + area.w <= texture.width() && line + area.h <= texture.height();
    // The steps are judged over the full width and height, for a tiny error in each would add up.
    // `inside` keeps the copy from reading beyond the texture, where it would have no edge to
    // repeat.
    if (inside && near(u - column, 0.5) && near(v - line, 0.5) && near((across - 1) * area.w, 0) &&
        near((down - 1) * area.h, 0)) {
        for (int y = 0; y < area.h; ++y)
            lay_row(&target.at(area.x, area.y + y), &texture.at(column, line + y), area.w, at.a.ink);
        return;
    }
    const Outline& outline = from.outline();
    // Opaque pixels in full white ink replace what lies below, so they are written straight into
    // the target with no row in between.
    const bool hides = outline.opaque && at.a.ink == Ink{255, 255, 255, 255};
    Stretch stretch(texture, u, across, area.w);
    std::vector<Pixel> row(std::size_t(hides ? 0 : area.w));
    for (int y = 0; y < area.h; ++y) {
        Pixel* to = &target.at(area.x, area.y + y);
        if (hides) {
            stretch.row(v + y * down, 0, area.w, to);
            continue;
        }
        const Span part = seen(outline, u, across, area.w, v + y * down);
        if (part.from >= part.to) continue;
        stretch.row(v + y * down, part.from, part.to, row.data());
        // The row in between begins with the first pixel seen, so only the target is moved on by
        // `part.from`.
        lay_row(to + part.from, row.data(), part.to - part.from, at.a.ink);
    }
}

void paint_triangle(const Corners& at, const PixelRect& area, const Image& texture, Image& target) {
    // One ink and one spot of the texture make a plain fill; one spot alone, a blend of inks;
    // anything else is sampled pixel by pixel.
    const bool flat = at.a.ink == at.b.ink && at.b.ink == at.c.ink;
    const bool spot = at.a.u == at.b.u && at.b.u == at.c.u && at.a.v == at.b.v && at.b.v == at.c.v;
    if (flat && spot) {
        scan(at, area, [&](int y, const Span& span) {
            fill_row(&target.at(span.from, y), span.to - span.from, pixel_of(at.a.ink));
        });
        return;
    }
    const Slope ink(at, floats(at.a.ink), floats(at.b.ink), floats(at.c.ink));
    if (spot) {
        // All plain shapes are filled from white.
        scan(at, area, [&](int y, const Span& span) {
            const Floats value = ink.at(span.from, y);
            // If the ink changes only from row to row, one colour serves the whole span.
            if (ink.level())
                fill_row(&target.at(span.from, y), span.to - span.from, pixel_of(ink_of(value)));
            else
                shade_row(&target.at(span.from, y), span.to - span.from, value, ink.across());
        });
        return;
    }
    const auto place = [&](const Vertex& v) {
        return Floats{v.u * float(texture.width()), v.v * float(texture.height())};
    };
    const Slope places(at, place(at.a), place(at.b), place(at.c));
    scan(at, area, [&](int y, const Span& span) {
        // Worked out once at the span's first pixel and then moved on by a step for each further
        // one.
        Floats value = ink.at(span.from, y), from = places.at(span.from, y);
        for (Pixel& under : target.row(y).subspan(std::size_t(span.from), std::size_t(span.to - span.from))) {
            const Pixel texel = sample(texture, double(from[0]), double(from[1]));
            if (texel.a) blend(under, times(texel, flat ? at.a.ink : ink_of(value)));
            // Transparent pixels must take this step too, or the rest of the row would be shifted.
            value += ink.across();
            from += places.across();
        }
    });
}

} // namespace

void paint(const DrawList& list, const Strip& strip, const PixelRect& area, Image& target) {
    int batch = -1;
    Texture* texture = nullptr;
    const Image* pixels = nullptr;
    for (const Piece& piece : strip.pieces) {
        // The area may be smaller than the strip, so that only a part of it is painted afresh.
        const PixelRect part = piece.area.common(area);
        if (part.w == 0 || part.h == 0) continue;
        // Pieces keep the order of the batches, so a texture is looked up once for each run of
        // pieces from the same batch.
        if (piece.batch != batch) {
            batch = piece.batch;
            texture = list.batches[std::size_t(batch)].texture;
            pixels = &texture->pixels();
        }
        if (pixels->empty()) continue;
        const Corners at = corners(list, piece);
        if (piece.kind == Piece::Slab)
            paint_slab(at, part, pixel_of(at.a.ink), target);
        else if (piece.kind == Piece::Sprite && pixels->width() > 1)
            paint_sprite(at, part, *texture, target);
        else
            paint_triangle(at, part, *pixels, target);
    }
}

void paint_strips(const DrawList& list, std::vector<Strip>& strips, bool pays,
                  const std::function<void(Strip&)>& paint_strip) {
    // Textures that do not fit into memory together are made again and again, which only one thread may do.
    std::vector<const Image*> textures;
    for (const Batch& batch : list.batches) textures.push_back(&batch.texture->pixels());
    // All pixels are asked for before any are checked: an image found empty by now rules out
    // sharing, and the strips are painted one after another. When shared, `paint_strip` runs for
    // several strips at once and must bear that.
    if (pays && std::ranges::none_of(textures, &Image::empty))
        share_out(int(strips.size()), [&](int i) { paint_strip(strips[std::size_t(i)]); });
    else
        std::ranges::for_each(strips, paint_strip);
}

void rasterise(const DrawList& list, Image& target) {
    std::vector<Strip> strips;
    sort_pieces(list, strips);
    // Each strip is painted over its full area, and together the strips make up the canvas.
    paint_strips(list, strips, true, [&](const Strip& strip) { paint(list, strip, strip.area, target); });
}

} // namespace quorvane
