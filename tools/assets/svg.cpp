/*
 * Turns SVG text into an Image: librsvg parses it, Cairo renders it into a surface of the scaled
 * size, and each pixel is then converted to colours that are no longer multiplied by alpha. A
 * failure on the way gives nothing, and the owning pointers release what was made so far.
 */
#include "tools/assets/svg.h"

#include "image/codec.h"

#include <cmath>
#include <cstring>
#include <memory>

#include <librsvg/rsvg.h>

namespace quorvane {
namespace {

// Makes a C release function the deleter of a unique_ptr, which does not call it for null.
template <auto release> struct Release {
    template <class T> void operator()(T* thing) const { release(thing); }
};

// Cairo keeps colours multiplied by their alpha, in one number a pixel.
Pixel from_cairo(std::uint32_t argb) {
    const int alpha = static_cast<int>(argb >> 24);
    // Leaves before the division by alpha below.
    if (alpha == 0) return {};
    const auto channel = [&](int shift) {
        // Half of alpha is added to round to the nearest: 64 stored at alpha 128 gives (16320 +
        // 64) / 128 = 128.
        return static_cast<std::uint8_t>(((argb >> shift & 255) * 255 + alpha / 2) / alpha);
    };
    return {channel(16), channel(8), channel(0), static_cast<std::uint8_t>(alpha)};
}

} // namespace

bool is_svg(std::string_view bytes) { return bytes.starts_with("<svg") || bytes.starts_with("<?xm"); }

std::optional<Image> draw_svg(std::string_view text, double scale) {
    const std::unique_ptr<RsvgHandle, Release<g_object_unref>> drawing(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(text.data()), text.size(), nullptr));
    if (!drawing) return {};
    double width = 0, height = 0;
    if (!rsvg_handle_get_intrinsic_size_in_pixels(drawing.get(), &width, &height)) {
        // Without a size of its own it is as large as its view box.
        gboolean has_box = FALSE;
        RsvgRectangle box{};
        rsvg_handle_get_intrinsic_dimensions(drawing.get(), nullptr, nullptr, nullptr, nullptr, &has_box, &box);
        if (!has_box) return {};
        width = box.width;
        height = box.height;
    }
    width = std::ceil(width * scale);
    height = std::ceil(height * scale);
    // Phrased as a negation so that NaN fails as well. The limit comes before the casts to int and
    // the allocation.
    if (!(width >= 1 && height >= 1 && width * height <= static_cast<double>(MAX_PIXELS))) return {};

    const std::unique_ptr<cairo_surface_t, Release<cairo_surface_destroy>> surface(
        cairo_image_surface_create(CAIRO_FORMAT_ARGB32, static_cast<int>(width), static_cast<int>(height)));
    const std::unique_ptr<cairo_t, Release<cairo_destroy>> context(cairo_create(surface.get()));
    const RsvgRectangle whole{0, 0, width, height};
    if (!rsvg_handle_render_document(drawing.get(), context.get(), &whole, nullptr)) return {};
    // Cairo may still hold drawing back, so the pixels may be read directly only after a flush.
    cairo_surface_flush(surface.get());
    if (cairo_surface_status(surface.get()) != CAIRO_STATUS_SUCCESS) return {};

    Image out(static_cast<int>(width), static_cast<int>(height));
    const unsigned char* rows = cairo_image_surface_get_data(surface.get());
    const int stride = cairo_image_surface_get_stride(surface.get());
    for (int y = 0; y < out.height(); ++y) {
        for (int x = 0; x < out.width(); ++x) {
            std::uint32_t argb = 0;
            // Rows are stride bytes apart, which can be more than four for each pixel. The copy
            // avoids reading through a cast pointer.
            std::memcpy(&argb, rows + static_cast<std::ptrdiff_t>(y) * stride + x * 4, sizeof argb);
            out.at(x, y) = from_cairo(argb);
        }
    }
    return out;
}

} // namespace quorvane
