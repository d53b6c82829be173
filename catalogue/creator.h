// The creator's channel: niches, platforms, posting habits, sponsors, merchandise, rival creators and collaborations.
#pragma once

#include <array>

#include "base/table.h"

namespace quorvane::Db {

struct CreatorNiche {
    std::string_view id;
    std::string_view name;
    double reach = 1; // multiplies the follower ceiling, the first followers and the opening views
    double arpu = 1;  // multiplies audience and ad income
    std::string_view desc;
};

extern const Table<CreatorNiche> CREATOR_NICHES;
extern const std::span<const std::string_view> NICHE_ORDER;

struct CreatorPlatform {
    std::string_view id;
    std::string_view name;
    double reach = 1;
    double goodwill = 1; // loyalty: the monthly churn is divided by it
    std::string_view desc;
};

extern const Table<CreatorPlatform> CREATOR_PLATFORMS;
extern const std::span<const std::string_view> PLATFORM_ORDER;

// Followers: the ceiling before reach, monthly growth and churn, and those of a new channel.
inline constexpr double SELF_CREATOR_CAP = 120'000'000;
inline constexpr double SELF_CREATOR_GROWTH = 0.075;
inline constexpr double SELF_CREATOR_CHURN = 0.02;
inline constexpr double CREATOR_START_FANS = 850.0;

// How often the creator posts.
struct CreatorCadence {
    std::string_view id;
    std::string_view name;
    double growth = 1;
    double churn = 1;
    double goodwill = 0; // the regard that the channel drifts toward
    double cost = 1;     // multiplies the running cost
    std::string_view desc;
};

extern const Table<CreatorCadence> CREATOR_CADENCE;
extern const std::span<const std::string_view> CADENCE_ORDER;
inline const CreatorCadence& creator_cadence(std::string_view id) { return CREATOR_CADENCE.row_or(id, "steady"); }

// What the channel is for.
struct CreatorLean {
    std::string_view id;
    std::string_view name;
    double arpu = 1;
    double goodwill = 0; // added to the regard that the cadence aims at
    std::string_view desc;
};

extern const Table<CreatorLean> CREATOR_LEAN;
extern const std::span<const std::string_view> LEAN_ORDER;
inline const CreatorLean& creator_lean(std::string_view id) { return CREATOR_LEAN.row_or(id, "balanced"); }

// Income per follower and running cost, both a month.
inline constexpr double CREATOR_ARPU = 0.03;
inline constexpr double CREATOR_BURN = 1'200;
// Share of the gap between regard and its target closed each month.
inline constexpr double GOODWILL_DRIFT = 0.2;
inline constexpr double CREATOR_START_CASH = 6'000;

// Sponsors call every so many months. By deal tier: the retainer as a share of the audience income, the regard it
// costs, and the months it runs. Signing pays a multiple of the retainer at once.
inline constexpr int SPONSOR_EVERY = 3;
inline constexpr std::array<double, 3> SPONSOR_RATE = {0.35, 0.55, 0.9};
inline constexpr std::array<double, 3> SPONSOR_COST = {5.0, 9.0, 16.0};
inline constexpr std::array<int, 3> SPONSOR_TERM = {6, 9, 12};
inline constexpr double SPONSOR_SIGNING = 2.5;
extern const std::span<const std::string_view> SPONSOR_BRANDS;

// Merchandise drops: takings as a share of a year's audience income, months until the next one is fresh again, the
// share that making it costs, and the regard lost.
inline constexpr double DROP_TAKE = 0.75;
inline constexpr int DROP_COOLDOWN = 6;
inline constexpr double DROP_COST = 0.35;
inline constexpr double DROP_GOODWILL = 4.0;

struct RivalCreator {
    std::string_view name; // a handle
    std::string_view niche;
    double start = 0;  // followers when the run begins
    double growth = 0; // a month
};
constexpr std::string_view row_id(const RivalCreator& rival) { return rival.name; }

extern const Table<RivalCreator> RIVAL_CREATORS;
inline constexpr double RIVAL_CREATOR_CAP = 30'000'000;
// The most that rivals of the same niche take off the opening views.
inline constexpr double CROWDING_MAX = 0.35;

// A creator takes the call up to this many times the channel's followers, for a fee per follower of theirs.
inline constexpr double COLLAB_OPEN_RATIO = 6.0;
inline constexpr double COLLAB_FEE_EACH = 0.85;
inline constexpr double COLLAB_SAME_NICHE = 1.35;
inline constexpr double COLLAB_LIFT_MAX = 2.4;
inline constexpr int COLLAB_COOLDOWN = 3;
// The partner's followers grow by this share with each collaboration.
inline constexpr double COLLAB_THEIR_CUT = 0.05;

} // namespace quorvane::Db
