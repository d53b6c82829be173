// Picture files: PNG, JPEG and WebP to pixels, and pixels to PNG and WebP. What a file holds is told by its first
// bytes, never by its name. Broken files, and pictures of more than 100 megapixels, are read as nothing.
#pragma once

#include "image/image.h"

#include <optional>
#include <string>
#include <string_view>

namespace quorvane {

inline constexpr long long MAX_PIXELS = 100'000'000;

enum class ImageFormat { png, jpeg, webp };

struct ImageSize {
    int width = 0;
    int height = 0;

    constexpr bool operator==(const ImageSize&) const = default;
};

// The size from the header alone. The first 64 bytes of a PNG or WebP file are enough; a JPEG file may hold a
// preview picture before its size.
std::optional<ImageSize> image_size(std::string_view bytes);

// A picture that can be read smaller, which is far quicker, may come out so: its shorter side keeps `enough` pixels.
std::optional<Image> decode_image(std::string_view bytes, int enough = 0);
// As this format only.
std::optional<Image> decode_image(std::string_view bytes, ImageFormat format);

// Empty when the picture is empty or larger than the format allows.
std::string encode_png(const Image& image);
// Lossy, with a quality from 0 to 1.
std::string encode_webp(const Image& image, double quality = 0.85);
std::string encode_webp_lossless(const Image& image);

} // namespace quorvane
