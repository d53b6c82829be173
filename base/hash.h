// The one stable hash of a text: the same number on every machine and in every build, because dice thrown by hash are
// part of a saved run.
#pragma once

#include <cstdint>
#include <string_view>

namespace quorvane {

constexpr uint32_t stable_hash(std::string_view text) {
    uint32_t h = 2166136261u;
    for (const char c : text) {
        h ^= static_cast<uint8_t>(c);
        h *= 16777619u;
    }
    // Texts of neighbouring months differ in one early character; without this last mix their low bits would march in
    // step.
    h ^= h >> 16;
    h *= 0x85ebca6bu;
    h ^= h >> 13;
    h *= 0xc2b2ae35u;
    h ^= h >> 16;
    return h;
}

} // namespace quorvane
