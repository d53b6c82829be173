// How a drawn object sits on its canvas, and the one frame that makes all sprites of the city map stand alike.
#pragma once

#include "image/image.h"

#include <optional>
#include <string>
#include <string_view>

namespace quorvane {

class Desk;

inline constexpr int THRESHOLD = 10; // a pixel is opaque when its alpha byte is above this
inline constexpr int EDGE_BAND = 8;  // pixels along each side that the drawing should leave free
inline constexpr int SIZE = 512;     // the side of a sprite's canvas
inline constexpr int BASELINE = 492; // the first row below the object

// The shares of the canvas that an object may fill.
struct Frame {
    double width;
    double height;
};
inline constexpr Frame BUILDING_FRAME{0.95, 0.96};
inline constexpr Frame CAR_FRAME{0.92, 0.70};

PixelRect _alpha_bounds(const Image& image);
// Whether any pixel of the rectangle, cut to the picture, is opaque.
bool _band_opaque(const Image& image, PixelRect band);
bool _touches_edge(const Image& image);
// The sides that the object touches, as in "top, left".
std::string _edges_touched(const Image& image);
// Names a picture that touches its edges, which is installed all the same.
void say_clipped(Desk& desk, const Image& image, std::string_view name);
// Whether most of the object lies in the right half of its bounds.
bool _faces_right(const Image& image);

struct Framed {
    Image canvas;
    int width = 0; // of the object on the canvas
    int height = 0;
};
// Nothing when no pixel is opaque.
std::optional<Framed> framed(const Image& image, Frame frame);

} // namespace quorvane
