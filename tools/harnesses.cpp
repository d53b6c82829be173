#include "tools/harnesses.h"

#include "tools/art_gaps.h"
#include "tools/smoke/smoke.h"

#include <array>

namespace quorvane {

namespace {
constexpr std::array TABLE = {
    Harness{"--artgaps", ArtGaps::run},
    Harness{"--smoke", SmokeTest::run},
};
} // namespace

const std::span<const Harness> HARNESSES = TABLE;

} // namespace quorvane
