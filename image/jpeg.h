// The JPEG decoder. A photo comes out upright: cameras store it as it was held and add how to turn it.
#pragma once

#include "image/codec.h"

namespace quorvane {

// The size of the upright picture.
std::optional<ImageSize> jpeg_size(std::string_view bytes);
std::optional<Image> decode_jpeg(std::string_view bytes);

} // namespace quorvane
