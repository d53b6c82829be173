// Clamps for bounds that may cross, named by the bound that wins then.
#pragma once

#include <algorithm>
#include <limits>

namespace quorvane {

// Steppers: raised to the lower bound, then cut to the upper.
template <class T> constexpr T clamp_upper(T value, T low, T high) { return std::min(std::max(value, low), high); }

// Zooms: cut to the upper bound, then raised to the lower.
template <class T> constexpr T clamp_lower(T value, T low, T high) { return std::max(low, std::min(value, high)); }

// What of `ask` a purse can pay: never below 0, also when the purse itself is, and 0 for what is no finite number.
constexpr double spendable(double ask, double purse) {
    if (!(ask > 0) || ask > std::numeric_limits<double>::max() || !(purse > 0)) return 0;
    return std::min(ask, purse);
}

} // namespace quorvane
