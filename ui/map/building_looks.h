// How buildings stand on the city map: the height of their blocks, and how their pictures fit their plots.
#pragma once

#include "base/table.h"

#include <array>
#include <string_view>

namespace quorvane {

// In units of a block's footprint, for buildings without a picture.
struct BlockHeight {
    std::string_view id;
    double units = 0; // 0 leaves it to whoever draws
};
extern const Table<BlockHeight> HEIGHTS;

// A picture's width on its plot, against the others.
struct SpriteScale {
    std::string_view id;
    double factor = 1;
};
extern const Table<SpriteScale> MODERN_SCALE;

// How much of half a cell's height a picture is raised by.
struct SpriteLift {
    std::string_view id;
    double by = 0;
};
extern const Table<SpriteLift> MODERN_LIFT;

// What stands on plots that nobody trades on: homes, and the green between them.
extern const std::array<std::string_view, 21> LOCAL_TYPES;

} // namespace quorvane
