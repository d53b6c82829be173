// Looks as data: a box with corners, border, shadow and inner margins, the texts' faces, and the states of a control.
#pragma once

#include "base/colour.h"
#include "base/geometry.h"

namespace quorvane {

constexpr Colour TRANSPARENT{0, 0, 0, 0};

enum class Face : unsigned char { Regular, Bold };
enum class TextAlign : unsigned char { Left, Centre, Right };

// Widths at the four edges of a rectangle.
struct Insets {
    float left = 0;
    float top = 0;
    float right = 0;
    float bottom = 0;

    constexpr float across() const { return left + right; }
    constexpr float down() const { return top + bottom; }
    constexpr bool operator==(const Insets&) const = default;
};

// The box moved by the offset and grown by `size` on every side, fading evenly from the box's edge to nothing.
struct Shadow {
    Colour colour = TRANSPARENT;
    float size = 0;
    float x = 0;
    float y = 0;

    constexpr bool operator==(const Shadow&) const = default;
};

// An empty style box draws nothing.
struct StyleBox {
    Colour fill = TRANSPARENT;
    float radius = 0; // cut to half the shorter side, so 999 makes a capsule
    float border = 0; // width
    Colour border_colour = TRANSPARENT;
    Shadow shadow;
    Insets margin; // pushes the content inwards

    constexpr bool operator==(const StyleBox&) const = default;
};

} // namespace quorvane
