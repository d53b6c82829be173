// What a window without a graphics chip shows, when only the changed parts are painted.
#include "scene/painter.h"

#include "scene/canvas.h"
#include "scene/raster.h"

#include <gtest/gtest.h>

using namespace quorvane;

namespace {

// Draws a series of frames into a draw list and hands each to one Painter, which keeps its picture
// from frame to frame. The frames therefore depend on their order: each limit counts the pixels
// changed since the frame before. After each one the same list is rasterised into a black image,
// and both pictures must be equal, so painting too little fails as surely as painting too much.
constexpr int SIDE = 300;

Picture square(Colour colour) { return Picture(Image(40, 40, Pixel(colour))); }

// Overlapping rectangles count twice, so the sum is never less than the area they cover.
int area_of(std::span<const PixelRect> changed) {
    int area = 0;
    for (const PixelRect& part : changed) area += part.w * part.h;
    return area;
}

} // namespace

TEST(Painter, shows_each_frame_as_if_it_were_painted_anew) {
    const Colour paper(1, 1, 1), ink(0.1f, 0.2f, 0.5f);
    Picture photo = square(ink);
    const auto page = [&](Canvas& c) {
        c.fill({0, 0, SIDE, SIDE}, paper);
        c.box({20, 20, 200, 60}, {.fill = ink, .radius = 12, .shadow = {{0, 0, 0, 0.3f}, 8, 0, 3}});
    };
    struct Frame {
        const char* name;
        std::function<void(Canvas&)> draw;
        int most; // pixels that may be painted for it
    };
    const Frame frames[] = {
        {"the first", page, SIDE * SIDE},
        {"the same", page, 0},
        {"with a car", [&](Canvas& c) { page(c), c.disc({150, 150}, 5, ink); }, 64 * 64},
        {"the car drove on", [&](Canvas& c) { page(c), c.disc({152, 150}, 5, ink); }, 64 * 64},
        {"the car is gone", page, 64 * 64},
        {"with a photo", [&](Canvas& c) { page(c), c.picture(photo, {130, 130, 40, 40}); }, 64 * 64},
        {"another photo in its place",
         [&](Canvas& c) {
             // Letting go of the old photo first matters: a painter that told pictures apart by
             // address alone could take the red one for the blue one and leave the place
             // unpainted.
             photo = {}; // its memory may serve the next one
             photo = square({1, 0, 0});
             page(c), c.picture(photo, {130, 130, 40, 40});
         },
         64 * 64},
        {"nothing at all", [](Canvas&) {}, SIDE * SIDE},
    };
    Painter painter;
    DrawList list;
    for (const Frame& frame : frames) {
        list.start(SIDE, SIDE);
        Canvas canvas(list, 1);
        frame.draw(canvas);
        EXPECT_LE(area_of(painter.paint(list)), frame.most) << frame.name;
        Image anew(SIDE, SIDE, Pixel(0, 0, 0));
        rasterise(list, anew);
        EXPECT_EQ(painter.picture(), anew) << frame.name;
    }
}
