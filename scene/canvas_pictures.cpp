// How a canvas draws pictures: in rectangles, over polygons, and repeated over a surface.
#include "scene/canvas.h"
#include "scene/picture_source.h"
#include "scene/shapes.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

// Besides fetching a texture, this puts the picture's source into the list's own collection. Just
// the last entry is compared, so drawing A, A, B adds two entries and A, B, A adds three.
Texture* Canvas::texture(const Picture& picture, double scale) {
    // The caller may let go of the picture before the list is shown.
    if (list_.pictures.empty() || list_.pictures.back() != picture.source_) list_.pictures.push_back(picture.source_);
    return picture.source_->texture(scale);
}

void Canvas::picture(const Picture& picture, const Rect& area, const PictureLook& look) {
    const Ink paint = ink(look.tint);
    // The sizes are tested through a negation so that NaN is turned away together with zero and
    // negative values.
    if (!picture || paint.a == 0 || !(area.w > 0 && area.h > 0) || !sees(area)) return;
    if (!state_.upright) {
        // Fractions of the picture for the four corners, in the same order as the corners.
        // Mirroring swaps 0 and 1 in x and leaves y alone.
        static constexpr Vec2 PLAIN[] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}}, MIRRORED[] = {{1, 0}, {0, 0}, {0, 1}, {1, 1}};
        textured(area.corners(), picture, look.mirrored ? MIRRORED : PLAIN, paint);
        return;
    }
    // The size is rounded by itself, so that a moving picture does not breathe.
    const Rect device = bounds(area);
    // A width of 20.3 becomes 20 wherever the picture stands. Rounding both edges instead would
    // give 20 at x = 10.0 but 21 at x = 10.4. The lower limit of 1 keeps a very thin picture from
    // rounding away to nothing.
    const Rect target{std::round(device.x), std::round(device.y), std::max(std::round(device.w), 1.0),
                      std::max(std::round(device.h), 1.0)};
    // The larger ratio decides, so the texture is fine enough along both axes: a 100 by 100
    // picture shown at 200 by 50 asks for scale 2.
    Texture* texture = this->texture(picture, std::max(target.w / picture.width(), target.h / picture.height()));
    if (!texture) return;
    Rect source = picture.source_->part(picture.region_);
    // A negative width reads the source from its right edge leftwards: x = 10, w = 20 turns into x
    // = 30, w = -20.
    if (look.mirrored) source = {source.right(), source.y, -source.w, source.h};
    sprite(target, source, paint, texture);
}

void Canvas::picture_within(const Picture& picture, const Rect& area, const PictureLook& look) {
    if (!picture) return;
    // The smaller ratio lets the whole picture fit with its proportions kept. A 200 by 100 picture
    // in a 100 by 100 area gets scale 0.5, is 100 by 50 large and starts 25 below the top.
    const double scale = std::min(area.w / picture.width(), area.h / picture.height());
    const Vec2 size = Vec2{double(picture.width()), double(picture.height())} * scale;
    const Vec2 corner = area.centre() - size / 2;
    this->picture(picture, {corner.x, corner.y, size.x, size.y}, look);
}

void Canvas::tiled(const Picture& picture, const Rect& area, Vec2 tile, Vec2 origin, Colour tint) {
    if (!(tile.x > 0 && tile.y > 0)) return;
    const auto corners = area.corners();
    Vec2 places[4];
    // Places count tiles from the origin: with tiles 40 wide and the origin at 0, an edge at 100
    // lies at 2.5, which gives two and a half repeats.
    for (int i = 0; i < 4; ++i) places[i] = {(corners[i].x - origin.x) / tile.x, (corners[i].y - origin.y) / tile.y};
    polygon(corners, picture, places, tint);
}

void Canvas::polygon(std::span<const Vec2> corners, const Picture& picture, std::span<const Vec2> places, Colour tint) {
    const Ink paint = ink(tint);
    // Surplus places are ignored, but with fewer places than corners nothing is drawn, since
    // textured() reads one for each corner.
    if (picture && paint.a > 0 && places.size() >= corners.size()) textured(corners, picture, places, paint);
}

namespace {

// A position on the device with its place in the picture. Both are cut by the same fraction, so
// the picture does not slide over the surface.
struct Corner {
    Vec2 at;
    Vec2 place;
};

// Keeps of a convex piece what lies on one side of a line of the picture.
template <class Side> void cut(std::vector<Corner>& piece, Side side) {
    static std::vector<Corner> kept;
    kept.clear();
    for (size_t i = 0; i < piece.size(); ++i) {
        const Corner &a = piece[i], &b = piece[(i + 1) % piece.size()];
        const double da = side(a.place), db = side(b.place);
        if (da >= 0) kept.push_back(a);
        // The signs are strict: a corner exactly on the line has already been kept above and must
        // not be added a second time as a crossing.
        if ((da > 0 && db < 0) || (da < 0 && db > 0)) {
            // With da = 0.25 and db = -0.75 the crossing lies at t = 0.25, a quarter of the way
            // from a to b.
            const double t = da / (da - db);
            kept.push_back({a.at + (b.at - a.at) * t, a.place + (b.place - a.place) * t});
        }
    }
    piece.swap(kept);
}

} // namespace

void Canvas::textured(std::span<const Vec2> corners, const Picture& picture, std::span<const Vec2> places, Ink ink) {
    constexpr double MOST_REPEATS = 4096;
    if (corners.size() < 3) return;
    static std::vector<Vec2> device; // kept between calls, as all lists here
    device.clear();
    Vec2 low{FARTHEST, FARTHEST}, high{-FARTHEST, -FARTHEST};
    double drawn = 0, taken = 0;
    for (size_t i = 0; i < corners.size(); ++i) {
        device.push_back(state_.transform(corners[i]));
        // NaN and huge places end the call here, before they can reach the loops over whole
        // repeats.
        if (!(std::abs(places[i].x) < FARTHEST && std::abs(places[i].y) < FARTHEST)) return;
        low = {std::min(low.x, places[i].x), std::min(low.y, places[i].y)};
        high = {std::max(high.x, places[i].x), std::max(high.y, places[i].y)};
    }
    for (size_t i = 0; i < corners.size(); ++i) {
        const size_t next = (i + 1) % corners.size();
        // These sums are twice the signed areas, on the device and in the picture. The factor of
        // two cancels out in their quotient.
        drawn += device[i].x * device[next].y - device[i].y * device[next].x;
        taken += places[i].x * places[next].y - places[i].y * places[next].x;
    }
    // Places that enclose no area give no scale, and the division below would fail.
    if (!(std::abs(taken) > 0)) return;
    // The scale is the root of device area per picture pixel. A 200 by 200 square showing a 100 by
    // 100 picture once gives 2; showing it twice each way, it gives 1.
    Texture* texture =
        this->texture(picture, std::sqrt(std::abs(drawn / taken) / (double(picture.width()) * picture.height())));
    if (!texture || !open(device, 1, texture)) return;
    const Rect part = picture.source_->part(picture.region_);
    // Clamping keeps rounding errors from reaching beyond the picture's own part of the texture.
    const auto in_texture = [&](Vec2 p) {
        return Vec2{part.x + std::clamp(p.x, 0.0, 1.0) * part.w, part.y + std::clamp(p.y, 0.0, 1.0) * part.h};
    };

    // Without the slack, a place such as 1.0000001 would send a plain picture through the cutting
    // below.
    constexpr double SLACK = 1e-6;
    if (low.x >= -SLACK && low.y >= -SLACK && high.x <= 1 + SLACK && high.y <= 1 + SLACK) {
        static std::vector<Vec2> inner;
        inner.clear();
        for (const Vec2 p : places.first(corners.size())) inner.push_back(in_texture(p));
        fill_polygon(list_, device, std::span(&ink, 1), inner);
        return;
    }

    // Renderers do not repeat a texture: the surface is cut into one piece for each repeat.
    if ((high.x - low.x) * (high.y - low.y) > MOST_REPEATS) return;
    static std::vector<int> triangles;
    static std::vector<Corner> row, piece;
    triangles.clear();
    // cut() needs convex pieces, which a polygon need not be but a triangle is.
    triangulate(device, triangles);
    for (size_t t = 0; t + 2 < triangles.size(); t += 3)
        for (double y = std::floor(low.y); y < high.y; ++y) {
            row.clear();
            for (size_t i = t; i < t + 3; ++i)
                row.push_back({device[size_t(triangles[i])], places[size_t(triangles[i])]});
            cut(row, [&](Vec2 p) { return p.y - y; });
            cut(row, [&](Vec2 p) { return y + 1 - p.y; });
            if (row.size() < 3) continue;
            for (double x = std::floor(low.x); x < high.x; ++x) {
                // The strip is copied because the next column cuts it anew.
                piece = row;
                cut(piece, [&](Vec2 p) { return p.x - x; });
                cut(piece, [&](Vec2 p) { return x + 1 - p.x; });
                if (piece.size() < 3) continue;
                const int first = int(list_.vertices.size());
                // Taking off the whole repeat brings the place back to 0 to 1. A right edge at 3
                // in the repeat from 2 becomes 1, where a plain fraction would wrap it to 0.
                for (const Corner& c : piece) list_.vertex(c.at, ink, in_texture(c.place - Vec2{x, y}));
                for (int i = 1; i + 1 < int(piece.size()); ++i) list_.triangle(first, first + i, first + i + 1);
            }
        }
}

} // namespace quorvane
