// A draw list as the painter takes it: its triangles, and the upright shapes among them that are painted faster whole.
#pragma once

#include "scene/draw_list.h"

#include <vector>

namespace quorvane {

struct Piece {
    enum Kind : std::uint8_t {
        Triangle,
        Slab,   // in one colour, between a level top and a level bottom
        Sprite, // an upright rectangle of a texture, in one ink
    };

    PixelRect area; // the pixels that it may touch, within its clip
    int first;      // index
    int batch;
    Kind kind;
};

// Four corners of a slab or sprite, clockwise or not; of a triangle the first three.
struct Corners {
    const Vertex &a, &b, &c, &d;
};
inline Corners corners(const DrawList& list, const Piece& piece) {
    const int* index = list.indices.data() + piece.first;
    const auto vertex = [&](int i) -> const Vertex& { return list.vertices[std::size_t(index[i])]; };
    return {vertex(0), vertex(1), vertex(2), vertex(piece.kind == Piece::Triangle ? 2 : 5)};
}

// So much of the picture's height is painted at a time, while it lies near the processor.
struct Strip {
    static constexpr int HEIGHT = 64;

    PixelRect area;
    std::vector<Piece> pieces; // all that can be seen here, in the order of drawing
    bool covered = false;      // by the first of them
};
void sort_pieces(const DrawList& list, std::vector<Strip>& strips);

// The first row or column whose pixels' centres lie beyond an edge.
inline int pixel_after(double edge) {
    const double before = edge - 0.5;
    const int whole = int(before);
    return whole + (before > whole);
}

} // namespace quorvane
