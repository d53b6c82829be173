// What a frame looks like, as triangles in device pixels: made by `Canvas`, shown by the window's renderer or turned into
// a picture by `rasterise`.
#pragma once

#include "base/geometry.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace quorvane {

class PictureSource;
class Texture;

// A colour multiplied by its opacity, so that soft edges and scaled pictures mix without dark rims.
struct Ink {
    std::uint8_t r = 0;
    std::uint8_t g = 0;
    std::uint8_t b = 0;
    std::uint8_t a = 0;

    constexpr bool operator==(const Ink&) const = default;
};

struct Vertex {
    float x, y;
    Ink ink;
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
    std::vector<std::shared_ptr<PictureSource>> pictures; // whose textures are in use, until the list starts anew

    // Keeps its memory, so that drawing again allocates nothing.
    void start(int w, int h) {
        width = w;
        height = h;
        vertices.clear();
        indices.clear();
        batches.clear();
        pictures.clear();
    }

    // Adds to the last batch.
    int vertex(Vec2 at, Ink ink, Vec2 uv) {
        vertices.push_back({float(at.x), float(at.y), ink, float(uv.x), float(uv.y)});
        return int(vertices.size()) - 1;
    }
    void triangle(int a, int b, int c) {
        indices.insert(indices.end(), {a, b, c});
        batches.back().count += 3;
    }
    void quad(int a, int b, int c, int d) {
        indices.insert(indices.end(), {a, b, c, a, c, d});
        batches.back().count += 6;
    }
};

} // namespace quorvane
