// What a frame looks like, as triangles in device pixels: made by `Canvas`, shown by the window's renderer or turned
// into a picture by `rasterise`.
#pragma once

#include "base/geometry.h"

#include <algorithm>
#include <cstdint>
#include <memory>
#include <vector>

namespace quorvane {

class PictureSource;
class Texture;

// A colour multiplied by its opacity, so that soft edges and scaled pictures mix without dark rims.
struct Ink {
    std::uint8_t r, g, b, a;

    constexpr bool operator==(const Ink&) const = default;
};

struct Vertex {
    float x, y;
    Ink ink;
    float u, v; // 0 to 1 over the texture
};

// A list that keeps its memory when it starts anew, and leaves new entries as they are: every frame fills it again.
template <class T> class Pile {
  public:
    // Room for `count` more entries, which the caller writes.
    T* add(std::size_t count) {
        if (size_ + count > room_) grow(count);
        T* added = entries_.get() + size_;
        size_ += count;
        return added;
    }
    void clear() { size_ = 0; }
    std::size_t size() const { return size_; }
    T* data() { return entries_.get(); }
    const T* data() const { return entries_.get(); }
    const T* begin() const { return entries_.get(); }
    const T* end() const { return entries_.get() + size_; }
    const T& operator[](std::size_t at) const { return entries_[at]; }

  private:
    void grow(std::size_t count) {
        room_ = std::max(size_ + count, std::max<std::size_t>(2 * room_, 1024));
        std::unique_ptr<T[]> larger(new T[room_]);
        std::copy_n(entries_.get(), size_, larger.get());
        entries_ = std::move(larger);
    }

    std::unique_ptr<T[]> entries_;
    std::size_t size_ = 0;
    std::size_t room_ = 0;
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
    Pile<Vertex> vertices;
    Pile<int> indices;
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

    int vertex(Vec2 at, Ink ink, Vec2 uv) {
        *vertices.add(1) = {float(at.x), float(at.y), ink, float(uv.x), float(uv.y)};
        return int(vertices.size()) - 1;
    }
    // Into the last batch.
    void triangle(int a, int b, int c) {
        int* added = indices.add(3);
        added[0] = a;
        added[1] = b;
        added[2] = c;
        batches.back().count += 3;
    }
    void quad(int a, int b, int c, int d) {
        triangle(a, b, c);
        triangle(a, c, d);
    }
};

} // namespace quorvane
