// What a frame looks like, as triangles in device pixels: made by `Canvas`, shown by the window's renderer or turned into
// a picture by `rasterise`. Colours are premultiplied by their opacity.
#pragma once

#include "base/geometry.h"

#include <cstdint>
#include <vector>

namespace quorvane {

class Texture;

struct Vertex {
    float x, y;
    std::uint8_t r, g, b, a;
    float u, v; // 0 to 1 over the texture
};

// Triangles that share a texture and a clip.
struct Batch {
    Texture* texture;
    PixelRect clip;
    int first; // index
    int count;
};

struct DrawList {
    int width = 0; // device pixels
    int height = 0;
    std::vector<Vertex> vertices;
    std::vector<int> indices;
    std::vector<Batch> batches;

    // Keeps its memory, so that drawing again allocates nothing.
    void start(int w, int h) {
        width = w;
        height = h;
        vertices.clear();
        indices.clear();
        batches.clear();
    }
};

} // namespace quorvane
