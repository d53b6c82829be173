// Keeps the picture of a window without a graphics chip: paints only what changed since the last frame.
#pragma once

#include "image/image.h"
#include "scene/pieces.h"

#include <span>

namespace quorvane {

class Painter {
  public:
    // Brings the picture up to date, and tells where it changed. Valid until the next call.
    std::span<const PixelRect> paint(const DrawList& list);
    Image& picture() { return picture_; }

  private:
    static constexpr int TILE = 64; // pixels wide; as high as a strip

    // Of a strip: for each tile a sum of what it is drawn from, and which runs of tiles have another one than before
    struct Row {
        std::vector<std::uint64_t> sums, next;
        std::vector<PixelRect> changed;
    };
    void compare(const DrawList& list, const Strip& strip, Row& row) const;

    Image picture_;
    std::vector<Strip> strips_;
    std::vector<Row> rows_;
    std::vector<PixelRect> changed_;
};

} // namespace quorvane
