// Flags of the five countries, painted in code once for each theme; grey and with a lock where the player may not trade
// yet.
#pragma once

#include "scene/pictures.h"

#include <string_view>

namespace quorvane::Flags {

inline constexpr int FLAG_W = 66;
inline constexpr int FLAG_H = 44;

const Picture& icon(std::string_view country, bool locked);
void reset_cache();

} // namespace quorvane::Flags
