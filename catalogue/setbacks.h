// The mishaps that may cost the company a share of its revenue in any month, without a card or a choice.
#pragma once

#include "base/table.h"

#include <string_view>

namespace quorvane::Db {

struct SetbackSpec {
    std::string_view id;
    std::string_view name;
    double chance = 0; // a month
    double scale = 0;
    std::string_view text;
    double brand_left = 1; // of every brand
    double stock_left = 1; // of all goods
};
// Tried in this order; at most one strikes in a month.
extern const Table<SetbackSpec> SETBACKS;

// The cost as a share of twelve months' revenue, before the setback's own scale.
inline constexpr double SETBACK_SEVERITY = 0.06;

} // namespace quorvane::Db
