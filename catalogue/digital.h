// The lines of digital and media businesses: models, feeds, accounts, software, shows, films, and the fans they bring.
#pragma once

#include "base/table.h"
#include "catalogue/figure.h"

namespace quorvane::Db {

struct AiModel {
    std::string_view id;
    std::string_view name;
    double burn = 0;         // dollars a month while it trains
    int train = 0;           // months of full spending until it is trained; rounding makes it one more for some
    double licence = 0;      // income a month at a reach of 1
    std::string_view effect; // "buying", "attract" or "research": what it does for its company
    double power = 0;        // how strongly
    std::string_view desc;
};

extern const Table<AiModel> AI_MODELS;
extern const std::span<const std::string_view> AI_MODEL_ORDER;

// Upkeep of a trained model as a share of its burn.
inline constexpr double AI_MAINTENANCE_SHARE = 0.25;
// Licensing reach without rivals, and what each rival firm adds.
inline constexpr double AI_LICENCE_BASE = 0.55;
inline constexpr double AI_LICENCE_PER_RIVAL = 0.045;

struct SocialFeed {
    std::string_view id;
    std::string_view name;
    double reach = 0;    // multiplies the audience ceiling
    double arpu = 0;     // dollars a month per user at full ad load
    double goodwill = 0; // multiplies the brand points the feed spreads
    std::string_view desc;
};

extern const Table<SocialFeed> SOCIAL_FEEDS;
extern const std::span<const std::string_view> SOCIAL_FEED_ORDER;

inline constexpr double SOCIAL_CAP_PER_SLOT = 900'000;
// A ceiling is divided by the number of slots on the same feed, raised to this power.
inline constexpr double FEED_CROWDING_POWER = 0.5;
// Share of the gap to the ceiling gained a month without ads, and share of the audience lost at full ad load.
inline constexpr double SOCIAL_GROWTH = 0.09;
inline constexpr double SOCIAL_CHURN = 0.05;
// Brand points a month for every product on the company's shelves, at goodwill 1.
inline constexpr double SOCIAL_BRAND_GAIN = 3.2;

// An agency earns a share of its clients' advertising, and builds the brand of whatever it holds an account for.
inline constexpr double AGENCY_COMMISSION = 0.3;
inline constexpr double AGENCY_FEE_CAP = 260'000;
inline constexpr double AGENCY_HOUSE_DISCOUNT = 0.35;
inline constexpr double AGENCY_BRAND_LIFT = 0.45;
inline constexpr double AGENCY_RIVAL_MULT_CAP = 4.0;

struct SoftwareProduct {
    std::string_view id;
    std::string_view name;
    int dev_months = 0; // paid development before it ships
    double burn = 0;    // dollars a month until then
    double arr = 0;     // invoiced a month at full adoption
    std::string_view desc;
};

extern const Table<SoftwareProduct> SOFTWARE_PRODUCTS;
extern const std::span<const std::string_view> SOFTWARE_ORDER;

// Share of the gap to full adoption won each month.
inline constexpr double SOFTWARE_ADOPT_RATE = 0.05;

struct TvShow {
    std::string_view id;
    std::string_view name;
    double arr = 0;  // ad revenue a month at full audience
    double ramp = 0; // share of the gap to full audience won each month
    double bill = 0; // share of `arr` paid every month, whoever watches
    std::string_view desc;
};

extern const Table<TvShow> TV_SHOWS;
extern const std::span<const std::string_view> TV_SHOW_ORDER;

// Box office a month of a new film of appeal 1 at traffic 1, and how it fades with each month of age.
inline constexpr double CINEMA_DRAW = 240'000;
inline constexpr double CINEMA_DECAY = 0.58;
inline constexpr int CINEMA_RUN_MONTHS = 8;
// The distributor's share, up to an age of one month and after.
inline constexpr double CINEMA_CUT_NEW = 0.6;
inline constexpr double CINEMA_CUT_OLD = 0.4;
// Concessions sell this share of the box office, and the cinema keeps the margin of them.
inline constexpr double CINEMA_CONCESSIONS = 0.3;
inline constexpr double CINEMA_CONCESSION_MARGIN = 0.85;

// By product category: the fans that a product brings at a brand of 100 and the whole market.
extern const Table<Figure> CAT_REACH;

} // namespace quorvane::Db
