// Packaged pictures that are mostly shown small have a small version in the folder "small" beside them. It is what the
// game would make of the large one, pixel for pixel, but read in a tenth of the time.
#pragma once

#include "image/image.h"

#include <string>
#include <string_view>

namespace quorvane {

inline Image small_version(const Image& large, int halvings) {
    Image small = large;
    for (int i = 0; i < halvings; ++i) small = halved(small);
    return small;
}

// "cars_iso/small/car_ev.webp" for "cars_iso/car_ev.webp", whatever the ending
inline std::string small_path(std::string_view path) {
    const std::size_t name = path.rfind('/') + 1;
    return std::string(path.substr(0, name)) + "small/" + std::string(path.substr(name, path.rfind('.') - name)) +
           ".webp";
}

} // namespace quorvane
