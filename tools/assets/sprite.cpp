/*
 * Measures where the opaque pixels of a picture lie and sets its object on the common square
 * canvas. The measures start from the alpha bounds at the one THRESHOLD, so the checks for touched
 * edges, the facing and the framing agree on what belongs to the object. The framing cuts to these
 * bounds first, so empty margins in the source change neither size nor place.
 */
#include "tools/assets/sprite.h"
#include "tools/assets/desk.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

PixelRect _alpha_bounds(const Image& image) { return image.alpha_bounds(THRESHOLD); }

bool _band_opaque(const Image& image, PixelRect band) { return _alpha_bounds(image.cropped(band)).w > 0; }

bool _touches_edge(const Image& image) { return !_edges_touched(image).empty(); }

std::string _edges_touched(const Image& image) {
    const int w = image.width();
    const int h = image.height();
    struct Side {
        const char* name;
        PixelRect band;
    };
    // The bands overlap in the corners, so an opaque pixel there names two sides.
    const Side sides[] = {{"top", {0, 0, w, EDGE_BAND}},
                          {"bottom", {0, h - EDGE_BAND, w, EDGE_BAND}},
                          {"left", {0, 0, EDGE_BAND, h}},
                          {"right", {w - EDGE_BAND, 0, EDGE_BAND, h}}};
    std::string touched;
    for (const Side& side : sides) {
        if (!_band_opaque(image, side.band)) continue;
        if (!touched.empty()) touched += ", ";
        touched += side.name;
    }
    return touched;
}

void say_clipped(Desk& desk, const Image& image, std::string_view name) {
    const std::string sides = _edges_touched(image);
    if (!sides.empty()) desk.say("CLIPPED at source (%s): %s", sides, name);
}

bool _faces_right(const Image& image) {
    const PixelRect bounds = _alpha_bounds(image);
    if (bounds.w <= 1) return false;
    // For x 10 and width 5 the middle is 12: columns 10 and 11 count as left, 12 to 14 as right.
    const int middle = bounds.x + bounds.w / 2;
    int balance = 0;
    for (int y = bounds.y; y < bounds.y + bounds.h; ++y)
        for (int x = bounds.x; x < bounds.x + bounds.w; ++x)
            if (image.at(x, y).a > THRESHOLD) balance += x < middle ? -1 : 1;
    return balance > 0;
}

std::optional<Framed> framed(const Image& image, Frame frame) {
    const PixelRect bounds = _alpha_bounds(image);
    if (bounds.w == 0) return {};
    // The tighter side decides, which keeps the proportions: 1000 by 500 in BUILDING_FRAME gives
    // min(0.4864, 0.983), so 486 by 243, pasted at x 13 and y 249.
    const double scale = std::min(frame.width * SIZE / bounds.w, frame.height * SIZE / bounds.h);
    const auto scaled = [scale](int side) { return std::max(1, static_cast<int>(std::round(side * scale))); };
    Framed out{Image(SIZE, SIZE), scaled(bounds.w), scaled(bounds.h)};
    const Image object = resized(image.cropped(bounds), out.width, out.height);
    out.canvas.paste(object, (SIZE - out.width) / 2, std::max(0, BASELINE - out.height));
    return out;
}

} // namespace quorvane
