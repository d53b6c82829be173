// The plain maps of the catalogue: one number for each id, 0 for an id that is not in the map.
#pragma once

#include <string_view>

namespace quorvane::Db {

struct Figure {
    std::string_view id;
    double value = 0;
};

} // namespace quorvane::Db
