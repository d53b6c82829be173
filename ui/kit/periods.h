// The times over which the figures of businesses and brands are shown.
#pragma once

#include <array>
#include <string_view>

namespace quorvane {

struct Period {
    std::string_view key;
    std::string_view label;
    std::string_view mark; // behind a figure's name
    int months = 1;        // 0 is the whole life of the books
};

inline constexpr std::array<Period, 4> PERIODS = {{
    {"month", "Last month", "MO", 1},
    {"quarter", "Last quarter", "QTR", 3},
    {"year", "Last year", "YR", 12},
    {"all", "All time", "ALL TIME", 0},
}};

constexpr const Period& period_of(std::string_view key) {
    for (const Period& period : PERIODS)
        if (period.key == key) return period;
    return PERIODS.front();
}
constexpr int period_months(std::string_view key) { return period_of(key).months; }

} // namespace quorvane
