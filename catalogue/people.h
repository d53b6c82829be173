// The executives of a head office, what a candidate may be like, and the faces that people are drawn with.
#pragma once

#include "base/table.h"

#include <span>
#include <string_view>

namespace quorvane::Db {

struct ExecutiveSpec {
    std::string_view id;
    std::string_view name;
    std::string_view short_name;
    double salary = 0; // a month, before the company's size
    double effect = 0; // at skill 1
    std::string_view manages;
    std::string_view desc; // contains the effect as a percentage, which a seated post replaces by its own
};
extern const Table<ExecutiveSpec> EXECUTIVES;
// In the order in which posts are offered.
extern const std::span<const std::string_view> EXECUTIVE_ORDER;

// The chief financial officer keeps a reserve, the larger of these two, and pays down debt with a share of the rest.
inline constexpr double CFO_RESERVE_MONTHS = 6;   // of upkeep
inline constexpr double CFO_RESERVE_SHARE = 0.25; // of the cash
inline constexpr double CFO_PAYDOWN = 0.34;

struct ExecTrait {
    std::string_view key;
    std::string_view name;
    double skill = 1; // factor on the role's effect
    double ask = 1;   // factor on the role's pay
    std::string_view desc;
};
constexpr std::string_view row_id(const ExecTrait& trait) { return trait.key; }
// A candidate's trait is picked by position.
extern const Table<ExecTrait> EXEC_TRAITS;

inline constexpr int EXEC_SHORTLIST = 3;
inline constexpr int EXEC_SHORTLIST_MONTHS = 6; // a shortlist stays the same this long

// The founder's salary: at most this share of the average monthly revenue, but never capped below the floor.
inline constexpr double SALARY_CAP_SHARE = 0.04;
inline constexpr double SALARY_FLOOR = 25'000;

struct AvatarSpec {
    std::string_view id; // begins with the letter of the sex
    std::string_view sex;
};
// In the order in which faces are shown and picked.
extern const Table<AvatarSpec> AVATARS;

} // namespace quorvane::Db
