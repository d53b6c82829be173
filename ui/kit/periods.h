// The times over which the company's pages and a business's own page show their figures.
#pragma once

#include <array>
#include <string_view>

namespace quorvane {

struct Period {
    std::string_view key;
    std::string_view label;
    int months = 1; // 0 is the whole life of the books
};

inline constexpr std::array<Period, 4> PERIODS = {{
    {"month", "Last month", 1},
    {"quarter", "Last quarter", 3},
    {"year", "Last year", 12},
    {"all", "All time", 0},
}};

constexpr int period_months(std::string_view key) {
    for (const Period& period : PERIODS)
        if (period.key == key) return period.months;
    return 1;
}

} // namespace quorvane
