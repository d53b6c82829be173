// The yearly tax bill, the three ways to answer it, and the audit that may follow.
#pragma once

#include <array>
#include <string_view>

namespace quorvane::Db {

inline constexpr int TAX_MONTH = 4;
inline constexpr double CORP_RATE = 0.21;
inline constexpr double PERSONAL_RATE = 0.32;
inline constexpr double GAINS_RATE = 0.4;
inline constexpr double AUDIT_PENALTY = 1.6; // an audit charges what was left unpaid times this
inline constexpr double HEAT_DECAY = 0.88;   // suspicion cools by this factor a year

struct TaxChoice {
    std::string_view name;
    double pay = 1;  // share of the bill
    double heat = 0; // change of suspicion, 0 to 1
    std::string_view desc;
    std::string_view after; // opens the news
};
// The position is the answer; the first is what silence means.
extern const std::array<TaxChoice, 3> TAX_CHOICES;

} // namespace quorvane::Db
