/*
 * Cuts a draw list into pieces and files them by strip, so that each strip can be painted apart
 * from the others. `sort_pieces` walks the batches in drawing order, joins two triangles where
 * they form a slab or a sprite, and drops what cannot be seen; `sort_in` then copies the piece
 * into the strips that it touches. Clips are cut to the canvas beforehand, which keeps the strip
 * numbers in range.
 */
#include "scene/pieces.h"

#include <algorithm>

namespace quorvane {
namespace {

bool same_spot(const Vertex& a, const Vertex& b) { return a.u == b.u && a.v == b.v; }

Piece::Kind kind_of_quad(const Vertex& a, const Vertex& b, const Vertex& c, const Vertex& d) {
    if (!(a.ink == b.ink && b.ink == c.ink && c.ink == d.ink)) return Piece::Triangle;
    // The corners run round the shape, so its level sides are either a–b and d–c, or a–d and b–c.
    const bool across = a.y == b.y && c.y == d.y, down = a.y == d.y && b.y == c.y;
    if (same_spot(a, b) && same_spot(b, c) && same_spot(c, d)) return across || down ? Piece::Slab : Piece::Triangle;
    // Along x only u may change, and along y only v; a picture turned by a quarter stays two
    // triangles.
    const bool upright = across && a.x == d.x && b.x == c.x && a.v == b.v && c.v == d.v && a.u == d.u && b.u == c.u;
    return upright ? Piece::Sprite : Piece::Triangle;
}

// Pixels count by their centres, and the far end is exclusive: from 10.2 to 12.5 lie columns 10
// and 11. Off the clip, a side comes out zero or negative, which `sort_pieces` tests for.
PixelRect touched(float left, float top, float right, float bottom, const PixelRect& clip) {
    const int x = std::max(pixel_after(double(left)), clip.x), y = std::max(pixel_after(double(top)), clip.y);
    return {x, y, std::min(pixel_after(double(right)), clip.x + clip.w) - x,
            std::min(pixel_after(double(bottom)), clip.y + clip.h) - y};
}

bool holds(const PixelRect& outer, const PixelRect& inner) { return outer.common(inner) == inner; }

// Into each strip that it touches; what it hides there is forgotten.
void sort_in(const DrawList& list, const Piece& piece, std::vector<Strip>& strips) {
    const Corners at = corners(list, piece);
    const bool hides = piece.kind == Piece::Slab && at.a.ink.a == 255 && (at.a.x == at.d.x || at.a.x == at.b.x) &&
                       (at.b.x == at.c.x || at.d.x == at.c.x);
    // Without the minus one, a piece that ends with row 63 would reach into the next strip.
    const int last = (piece.area.y + piece.area.h - 1) / Strip::HEIGHT;
    for (int i = piece.area.y / Strip::HEIGHT; i <= last; ++i) {
        Strip& strip = strips[std::size_t(i)];
        if (hides && holds(piece.area, strip.area)) {
            strip.pieces.clear();
            // The slab stays the first piece, so this holds whatever is drawn over it later.
            strip.covered = true;
        }
        strip.pieces.push_back(piece);
        strip.pieces.back().area = piece.area.common(strip.area);
    }
}

} // namespace

void sort_pieces(const DrawList& list, std::vector<Strip>& strips) {
    const PixelRect canvas{0, 0, list.width, list.height};
    // Rounded up: 130 rows need 3 strips, the last with 2 rows.
    strips.resize(std::size_t((list.height + Strip::HEIGHT - 1) / Strip::HEIGHT));
    for (int i = 0; i < int(strips.size()); ++i) {
        Strip& strip = strips[std::size_t(i)];
        strip.area = PixelRect{0, i * Strip::HEIGHT, list.width, Strip::HEIGHT}.common(canvas);
        strip.pieces.clear();
        strip.covered = false;
    }
    for (int batch = 0; batch < int(list.batches.size()); ++batch) {
        const auto& [texture, whole_clip, first, count] = list.batches[std::size_t(batch)];
        const PixelRect clip = whole_clip.common(canvas);
        for (int i = first; i < first + count; i += 3) {
            const int* index = list.indices.data() + i;
            const Vertex* vertices = list.vertices.data();
            const Vertex &a = vertices[index[0]], &b = vertices[index[1]], &c = vertices[index[2]];
            const auto [left, right] = std::minmax({a.x, b.x, c.x});
            const auto [top, bottom] = std::minmax({a.y, b.y, c.y});
            Piece piece{touched(left, top, right, bottom, clip), i, batch, Piece::Triangle};
            // The second half of a quad shares the line from its first corner to its third.
            if (i + 3 < first + count && index[3] == index[0] && index[4] == index[2]) {
                const Vertex& d = vertices[index[5]];
                piece.kind = kind_of_quad(a, b, c, d);
                if (piece.kind != Piece::Triangle) {
                    // Top and bottom can leave d out, for it is level with a or c.
                    piece.area = touched(std::min(left, d.x), top, std::max(right, d.x), bottom, clip);
                    // The second half is part of this piece now and would otherwise be painted
                    // twice.
                    i += 3;
                }
            }
            const bool seen = piece.area.w > 0 && piece.area.h > 0 && (a.ink.a | b.ink.a | c.ink.a) != 0;
            if (seen) sort_in(list, piece, strips);
        }
    }
}

} // namespace quorvane
