// The JPEG decoder. A photo comes out upright: cameras store it as it was held and add how to turn it.
#pragma once

#include "image/codec.h"

namespace quorvane {

// The size of the upright picture.
std::optional<ImageSize> jpeg_size(std::string_view bytes);
// Above 0, `enough` lets the picture come out at a half, a quarter or an eighth, as long as its shorter side keeps so
// many.
std::optional<Image> decode_jpeg(std::string_view bytes, int enough = 0);

} // namespace quorvane
