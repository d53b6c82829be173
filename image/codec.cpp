// Chooses the decoder by a file's first bytes, and holds the PNG and WebP formats.
#include "image/codec.h"
#include "image/jpeg.h"

#include <algorithm>
#include <new>

#include <png.h>
#include <webp/decode.h>
#include <webp/encode.h>

namespace quorvane {
namespace {

// No picture file is shorter.
constexpr std::size_t SHORTEST = 12;

const std::uint8_t* data(std::string_view bytes) { return reinterpret_cast<const std::uint8_t*>(bytes.data()); }

// Any other start is tried as WebP, whose bare streams have no mark of their own.
ImageFormat format_of(std::string_view bytes) {
    if (bytes.starts_with("\x89P")) return ImageFormat::png;
    if (bytes.starts_with("\xFF\xD8")) return ImageFormat::jpeg;
    return ImageFormat::webp;
}

std::optional<ImageSize> png_size(std::string_view bytes) {
    if (bytes.size() < 24 || !bytes.starts_with("\x89PNG\r\n\x1A\n") || bytes.substr(12, 4) != "IHDR") return {};
    const auto number = [&](std::size_t at) {
        std::uint32_t value = 0;
        for (std::size_t i = 0; i < 4; ++i) value = value << 8 | data(bytes)[at + i];
        return static_cast<int>(std::min<std::uint32_t>(value, INT32_MAX));
    };
    return ImageSize{number(16), number(20)};
}

std::optional<ImageSize> webp_size(std::string_view bytes) {
    ImageSize size;
    if (!WebPGetInfo(data(bytes), bytes.size(), &size.width, &size.height)) return {};
    return size;
}

std::optional<ImageSize> size_as(std::string_view bytes, ImageFormat format) {
    if (bytes.size() < SHORTEST) return {};
    const auto size = format == ImageFormat::png    ? png_size(bytes)
                      : format == ImageFormat::jpeg ? jpeg_size(bytes)
                                                    : webp_size(bytes);
    if (!size || size->width < 1 || size->height < 1) return {};
    if (static_cast<long long>(size->width) * size->height > MAX_PIXELS) return {};
    return size;
}

bool decode_png(std::string_view bytes, Image& out) {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_memory(&png, bytes.data(), bytes.size())) return false;
    png.format = PNG_FORMAT_RGBA;
    png.flags |= PNG_IMAGE_FLAG_16BIT_sRGB;
    const bool same_size = static_cast<int>(png.width) == out.width() && static_cast<int>(png.height) == out.height();
    const bool done = same_size && png_image_finish_read(&png, nullptr, out.pixels().data(), 0, nullptr);
    png_image_free(&png);
    return done;
}

bool decode_webp(std::string_view bytes, Image& out) {
    return WebPDecodeRGBAInto(data(bytes), bytes.size(), reinterpret_cast<std::uint8_t*>(out.pixels().data()),
                              out.pixels().size_bytes(), out.width() * 4) != nullptr;
}

// Packed as small as the format can: pictures are written once and loaded by every player.
std::string packed_webp(const Image& image, WebPConfig config) {
    config.method = 4; // 6 takes fifteen times as long for a hundredth of the size
    // Keeps saturated edges sharp, which the format else blurs with its neighbours' colours.
    config.use_sharp_yuv = 1;
    WebPPicture picture;
    if (image.empty() || !WebPPictureInit(&picture)) return {};
    picture.use_argb = 1;
    picture.width = image.width();
    picture.height = image.height();
    WebPMemoryWriter writer;
    WebPMemoryWriterInit(&writer);
    picture.writer = WebPMemoryWrite;
    picture.custom_ptr = &writer;
    const auto* pixels = reinterpret_cast<const std::uint8_t*>(image.pixels().data());
    std::string out;
    if (WebPPictureImportRGBA(&picture, pixels, image.width() * 4) && WebPEncode(&config, &picture))
        out.assign(reinterpret_cast<const char*>(writer.mem), writer.size);
    WebPPictureFree(&picture);
    WebPMemoryWriterClear(&writer);
    return out;
}

std::optional<Image> decoded(std::string_view bytes, ImageFormat format, int enough) {
    const auto size = size_as(bytes, format);
    if (!size) return {};
    try {
        if (format == ImageFormat::jpeg) return decode_jpeg(bytes, enough);
        Image out(size->width, size->height);
        if (format == ImageFormat::png ? decode_png(bytes, out) : decode_webp(bytes, out)) return out;
    } catch (const std::bad_alloc&) {
        // A phone may not have room for a picture that is within the limit.
    }
    return {};
}

} // namespace

std::optional<ImageSize> image_size(std::string_view bytes) { return size_as(bytes, format_of(bytes)); }

std::optional<Image> decode_image(std::string_view bytes, int enough) {
    return decoded(bytes, format_of(bytes), enough);
}

std::optional<Image> decode_image(std::string_view bytes, ImageFormat format) { return decoded(bytes, format, 0); }

std::string encode_png(const Image& image) {
    if (image.empty()) return {};
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = static_cast<png_uint_32>(image.width());
    png.height = static_cast<png_uint_32>(image.height());
    png.format = PNG_FORMAT_RGBA;
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(png);
    std::string out(size, '\0');
    if (!png_image_write_to_memory(&png, out.data(), &size, 0, image.pixels().data(), 0, nullptr)) return {};
    out.resize(size);
    return out;
}

std::string encode_webp(const Image& image, double quality) {
    WebPConfig config;
    if (!WebPConfigPreset(&config, WEBP_PRESET_DEFAULT, static_cast<float>(quality * 100))) return {};
    return packed_webp(image, config);
}

std::string encode_webp_lossless(const Image& image) {
    WebPConfig config;
    if (!WebPConfigInit(&config)) return {};
    config.lossless = 1;
    config.exact = 1; // also the colours of what is not seen
    return packed_webp(image, config);
}

} // namespace quorvane
