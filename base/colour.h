// An sRGB colour with real components from 0 to 1. Colours mix as they stand, without linearising.
#pragma once

#include <string_view>

namespace quorvane {

// Keeps four plain floats; the methods that mix or scale return a new colour and leave the old one
// as it was. The hex constructor has digit() check each character before pair() reads the first
// one, so a bad text leaves the defaults, opaque black, untouched. Nothing here clamps: a factor
// outside 0 to 1 can carry mixed(), lighter() and darker() out of the range.
struct Colour {
    float r = 0;
    float g = 0;
    float b = 0;
    float a = 1;

    constexpr Colour() = default;
    constexpr Colour(float red, float green, float blue, float alpha = 1) : r(red), g(green), b(blue), a(alpha) {}
    // "#rrggbb" or "#rrggbbaa", the hash optional; anything else is black.
    constexpr explicit Colour(std::string_view hex) {
        if (!hex.empty() && hex.front() == '#') hex.remove_prefix(1);
        if (hex.size() != 6 && hex.size() != 8) return;
        for (const char c : hex)
            if (digit(c) < 0) return;
        r = pair(hex, 0);
        g = pair(hex, 2);
        b = pair(hex, 4);
        if (hex.size() == 8) a = pair(hex, 6);
    }

    constexpr Colour with_alpha(float alpha) const { return {r, g, b, alpha}; }
    constexpr Colour mixed(Colour o, float t) const {
        return {r + (o.r - r) * t, g + (o.g - g) * t, b + (o.b - b) * t, a + (o.a - a) * t};
    }
    constexpr Colour lighter(float t) const { return {r + (1 - r) * t, g + (1 - g) * t, b + (1 - b) * t, a}; }
    constexpr Colour darker(float t) const { return {r * (1 - t), g * (1 - t), b * (1 - t), a}; }
    constexpr Colour operator*(Colour o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    constexpr bool operator==(const Colour&) const = default;

  private:
    static constexpr int digit(char c) {
        if (c >= '0' && c <= '9') return c - '0';
        if (c >= 'a' && c <= 'f') return c - 'a' + 10;
        if (c >= 'A' && c <= 'F') return c - 'A' + 10;
        return -1;
    }
    static constexpr float pair(std::string_view hex, int at) {
        // Dividing by 255, not 256, lets "ff" reach exactly 1: 15 * 16 + 15 = 255. "80" gives 128
        // / 255, about 0.502.
        return static_cast<float>(digit(hex[at]) * 16 + digit(hex[at + 1])) / 255.0f;
    }
};

} // namespace quorvane
