// A picture in memory, RGBA with 8 bits a channel and straight alpha, and what can be done to its pixels.
#pragma once

#include "base/colour.h"
#include "base/geometry.h"

#include <cstdint>
#include <cstdlib>
#include <new>
#include <span>
#include <vector>

namespace quorvane {

struct Pixel {
    std::uint8_t r = 0;
    std::uint8_t g = 0;
    std::uint8_t b = 0;
    std::uint8_t a = 0;

    constexpr Pixel() = default;
    constexpr Pixel(std::uint8_t red, std::uint8_t green, std::uint8_t blue, std::uint8_t alpha = 255)
        : r(red), g(green), b(blue), a(alpha) {}
    constexpr explicit Pixel(Colour c) : r(byte(c.r)), g(byte(c.g)), b(byte(c.b)), a(byte(c.a)) {}

    constexpr Colour colour() const { return {r / 255.0f, g / 255.0f, b / 255.0f, a / 255.0f}; }
    constexpr bool operator==(const Pixel&) const = default;

  private:
    static constexpr std::uint8_t byte(float v) {
        return v >= 1 ? 255 : v > 0 ? static_cast<std::uint8_t>(v * 255 + 0.5f) : 0;
    }
};

// Memory that the system hands out as zeros. A large block takes room only where it is written.
template <class T> struct ZeroedMemory {
    using value_type = T;

    T* allocate(std::size_t count) {
        if (void* memory = std::calloc(count, sizeof(T))) return static_cast<T*>(memory);
        throw std::bad_alloc();
    }
    void deallocate(T* memory, std::size_t) { std::free(memory); }
    void construct(T*) {}
    void construct(T* place, const T& value) { *place = value; }
    bool operator==(const ZeroedMemory&) const = default;
};

class Image {
  public:
    Image() = default;
    // Transparent unless filled. A side below 1 makes an empty picture.
    Image(int width, int height, Pixel fill = {});

    int width() const { return width_; }
    int height() const { return height_; }
    bool empty() const { return pixels_.empty(); }
    PixelRect bounds() const { return {0, 0, width_, height_}; }

    // The point must lie inside the picture.
    Pixel& at(int x, int y) { return pixels_[index(x, y)]; }
    const Pixel& at(int x, int y) const { return pixels_[index(x, y)]; }
    std::span<Pixel> row(int y) { return {pixels_.data() + index(0, y), static_cast<std::size_t>(width_)}; }
    std::span<const Pixel> row(int y) const { return {pixels_.data() + index(0, y), static_cast<std::size_t>(width_)}; }
    // All rows from the top, without gaps.
    std::span<Pixel> pixels() { return pixels_; }
    std::span<const Pixel> pixels() const { return pixels_; }

    // The region, cut to the picture.
    Image cropped(PixelRect region) const;
    Image mirrored() const;

    // Writes `top` over this picture with its left upper corner at (x, y); what lies outside is left out.
    void paste(const Image& top, int x, int y);
    // As above, mixed by the alpha of `top`.
    void blend(const Image& top, int x, int y);

    // The smallest rectangle around all pixels whose alpha is above `threshold`; 0 wide and high if there are none.
    PixelRect alpha_bounds(std::uint8_t threshold = 0) const;

    bool operator==(const Image&) const = default;

  private:
    std::size_t index(int x, int y) const { return static_cast<std::size_t>(y) * width_ + x; }

    int width_ = 0;
    int height_ = 0;
    std::vector<Pixel, ZeroedMemory<Pixel>> pixels_;
};

enum class Filter {
    bilinear, // soft and quick
    lanczos,  // sharpest for photos and packaged art
};

// Resampled to exactly this size, the aspect not kept; sides below 1 count as 1.
Image resized(const Image& image, int width, int height, Filter filter = Filter::lanczos);
// Half as wide and high, rounded down and at least 1: the next smaller texture of a picture.
Image halved(const Image& image);
// No wider than `width`, the aspect kept; a narrower picture stays as it is.
Image fitted(const Image& image, int width);

} // namespace quorvane
