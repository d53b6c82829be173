// Pictures to draw. A `Picture` is a light value that may be copied freely: finding one reads no more than its size,
// its pixels come when it is first drawn, at the size it is drawn, and go when they were long unused.
#pragma once

#include "base/geometry.h"

#include <cstddef>
#include <memory>
#include <optional>
#include <string_view>

namespace quorvane {

class Image;
class PictureSource;

class Picture {
  public:
    Picture() = default;
    // Shows pixels that code made or a player chose.
    explicit Picture(Image image);

    // Size in pixels, 0 without a picture.
    int width() const { return region_.w; }
    int height() const { return region_.h; }
    explicit operator bool() const { return source_ != nullptr; }

    // Has another thread decode it: it will soon be drawn at about its own size.
    void prepare() const;

    // A part of this picture, cut to what there is of it; nothing when that is empty.
    Picture region(PixelRect part) const;

    // From where to where something is painted in the row at this height, all as shares of the picture. Nothing while
    // no size of it is decoded.
    struct Painted {
        double from = 0;
        double to = 1;
        bool empty() const { return from >= to; }
    };
    std::optional<Painted> painted(double height) const;

    bool operator==(const Picture&) const = default;

  private:
    friend class Canvas;
    friend Picture packaged_picture(std::string_view folder, std::string_view key);

    std::shared_ptr<PictureSource> source_;
    PixelRect region_;
};

// assets/<folder>/<key>.webp, else .png, else no picture. Found and missed files are remembered.
Picture packaged_picture(std::string_view folder, std::string_view key);

// The memory that drawn pictures may hold; the longest undrawn make room for others.
void set_picture_budget(std::size_t bytes);

} // namespace quorvane
