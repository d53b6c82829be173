// What the game and its money are called.
#pragma once

#include <string_view>

namespace quorvane::Db {

inline constexpr std::string_view GAME_TITLE = "QUORVANE";
// Stands after the minus sign and before the digits.
inline constexpr std::string_view CURRENCY = "$";

} // namespace quorvane::Db
