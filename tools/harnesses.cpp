#include "tools/harnesses.h"

#include "tools/art_gaps.h"

#include <array>

namespace quorvane {

namespace {
constexpr std::array TABLE = {
    Harness{"--artgaps", ArtGaps::run},
};
} // namespace

const std::span<const Harness> HARNESSES = TABLE;

} // namespace quorvane
