// Pixels that triangles are filled from, with premultiplied colours. The renderer keeps its own copy beside them and
// says when it needs them again.
#pragma once

#include "image/image.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace quorvane {

// What of a picture can be seen at all.
struct Outline {
    struct Row {
        int from, to;
    };
    bool opaque = false;   // every pixel hides what is behind it
    std::vector<Row> rows; // none when all is to be taken as seen

    Outline() = default;
    explicit Outline(const Image& image);
};

class Texture {
  public:
    Texture() = default;
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;
    virtual ~Texture() = default;

    // Made again if they were dropped. Empty when that fails.
    virtual const Image& pixels() = 0;
    virtual const Outline& outline() {
        static const Outline unknown;
        return unknown;
    }
    // What of them is drawn from, all or less.
    virtual PixelRect used() { return pixels().bounds(); }
    // The renderer has its copy.
    virtual void uploaded() {}

    // No other texture has it, also after this one is gone.
    const std::uint64_t id = ++made_;

    // The renderer's side
    std::shared_ptr<void> copy;
    unsigned copy_age = 0; // copies of an earlier age were lost
    PixelRect changed;     // what of the pixels the copy still lacks

  private:
    static inline std::uint64_t made_ = 0;
};

} // namespace quorvane
