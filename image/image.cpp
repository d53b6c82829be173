// Regions of a picture: cutting out, pasting, blending and measuring.
#include "image/image.h"

#include <algorithm>

namespace quorvane {
namespace {

Pixel over(Pixel top, Pixel under) {
    // Also sees to it that `all` below is above 0: two invisible pixels end here.
    if (top.a == 255 || under.a == 0) return top;
    if (top.a == 0) return under;
    // Weights in 255ths of a 255th, so that whole pixels come out exact.
    const int seen = top.a * 255;
    // What `top` leaves free shows the lower pixel. A top alpha of 128 over a full pixel gives
    // 32640 to 32385, so 200 over 100 comes out as 150.
    const int behind = under.a * (255 - top.a);
    const int all = seen + behind;
    const auto mix = [&](int a, int b) { return static_cast<std::uint8_t>((a * seen + b * behind + all / 2) / all); };
    return {mix(top.r, under.r), mix(top.g, under.g), mix(top.b, under.b),
            static_cast<std::uint8_t>((all + 127) / 255)};
}

// Calls write(target row, source row) for each row that `top` at (x, y) shares with `under`.
template <class Write> void each_shared_row(Image& under, const Image& top, int x, int y, Write write) {
    const PixelRect shared = under.bounds().common({x, y, top.width(), top.height()});
    if (shared.w == 0) return;
    // `shared` counts in the coordinates of `under`; taking off x and y gives those of `top`. With
    // x at -3, the source row starts at its fourth pixel.
    for (int row = shared.y; row < shared.y + shared.h; ++row)
        write(under.row(row).subspan(shared.x, shared.w), top.row(row - y).subspan(shared.x - x, shared.w));
}

} // namespace

Image::Image(int width, int height, Pixel fill) {
    // Leaves both sides at 0, so that they agree with the empty `pixels_`.
    if (width < 1 || height < 1) return;
    width_ = width;
    height_ = height;
    pixels_ = decltype(pixels_)(static_cast<std::size_t>(width) * height);
    // Fresh memory already reads as transparent. Filling it again would touch the whole block for
    // nothing.
    if (fill != Pixel()) std::ranges::fill(pixels_, fill);
}

Image Image::cropped(PixelRect region) const {
    const PixelRect inside = bounds().common(region);
    Image out(inside.w, inside.h);
    // Shifts the picture so that the region's corner falls on (0, 0); paste() drops the rest.
    out.paste(*this, -inside.x, -inside.y);
    return out;
}

Image Image::mirrored() const {
    Image out = *this;
    for (int y = 0; y < height_; ++y) std::ranges::reverse(out.row(y));
    return out;
}

// Alpha is copied too, so transparent pixels of `top` wipe out what was there.
void Image::paste(const Image& top, int x, int y) {
    each_shared_row(*this, top, x, y, [](auto target, auto source) { std::ranges::copy(source, target.begin()); });
}

void Image::blend(const Image& top, int x, int y) {
    each_shared_row(*this, top, x, y, [](auto target, auto source) {
        for (std::size_t i = 0; i < target.size(); ++i) target[i] = over(source[i], target[i]);
    });
}

PixelRect Image::alpha_bounds(std::uint8_t threshold) const {
    const auto seen = [threshold](Pixel p) { return p.a > threshold; };
    int left = width_, right = -1, top = height_, bottom = -1;
    for (int y = 0; y < height_; ++y) {
        const auto line = row(y);
        const auto first = std::ranges::find_if(line, seen);
        if (first == line.end()) continue;
        const auto last = std::find_if(line.rbegin(), line.rend(), seen);
        left = std::min(left, static_cast<int>(first - line.begin()));
        // A reverse iterator counts from the right: in a row of 10 with its last hit at 6, the
        // distance is 7.
        right = std::max(right, static_cast<int>(line.rend() - last) - 1);
        top = std::min(top, y);
        bottom = y;
    }
    if (right < 0) return {};
    // `right` and `bottom` are inclusive: 2 to 6 is 5 wide.
    return {left, top, right - left + 1, bottom - top + 1};
}

} // namespace quorvane
