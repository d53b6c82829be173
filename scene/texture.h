// Pixels that triangles are filled from, with premultiplied colours. The renderer keeps its own copy beside them and
// says when it needs them again.
#pragma once

#include "image/image.h"

#include <memory>

namespace quorvane {

class Texture {
  public:
    Texture() = default;
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;
    virtual ~Texture() = default;

    // Made again if they were dropped. Empty when that fails.
    virtual const Image& pixels() = 0;
    // What of them is drawn from, all or less.
    virtual PixelRect used() { return pixels().bounds(); }
    // The renderer has its copy.
    virtual void uploaded() {}

    // The renderer's side
    std::shared_ptr<void> copy;
    unsigned copy_age = 0; // copies of an earlier age were lost
    PixelRect changed;     // what of the pixels the copy still lacks
};

} // namespace quorvane
