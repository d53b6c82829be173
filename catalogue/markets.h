// The instruments of the founder's trading desk: penny stocks, coins, the founder's own coin launches and currencies.
#pragma once

#include <array>

#include "base/table.h"

namespace quorvane::Db {

struct PennyStock {
    std::string_view id;
    std::string_view name;
    std::string_view sym;
    double price = 0;
    double fail = 0; // chance each month of being struck off
    std::string_view desc;
};

extern const Table<PennyStock> PENNY_STOCKS;
// Names for the listings that replace struck-off ones.
extern const std::span<const std::string_view> PENNY_RELIST;

// Deviation and mean of a listing's monthly move in log price.
inline constexpr double PENNY_VOL = 0.3;
inline constexpr double PENNY_DRIFT = -0.012;
// Share lost on each trade.
inline constexpr double PENNY_SPREAD = 0.06;
// Months that a struck-off listing stays on the board.
inline constexpr int PENNY_DELIST_MONTHS = 6;

struct CryptoCoin {
    std::string_view id;
    std::string_view name;
    std::string_view sym;
    double price = 0;
    double vol = 0;   // deviation of the monthly shock to the log price
    double rug = 0;   // chance each month of a rug pull
    double drift = 0; // monthly growth of the fair value, in log terms
    std::string_view desc;
};

extern const Table<CryptoCoin> CRYPTOS;

// Least share of the log gap to its fair value that a coin closes each month.
inline constexpr double CRYPTO_REVERSION = 0.08;
inline constexpr double CRYPTO_FEE = 0.015;
// Months from a rug pull to the new coin that takes the place.
inline constexpr int CRYPTO_RELIST_MONTHS = 6;
inline constexpr double CRYPTO_SESSION_FEE = 0.0;
inline constexpr double STOCK_SESSION_VOL = 0.055;

struct LaunchTier {
    std::string_view key;
    std::string_view name;
    double cost = 0;
    std::string_view blurb;
};
constexpr std::string_view row_id(const LaunchTier& tier) { return tier.key; }

// The cheapest first.
extern const Table<LaunchTier> LAUNCH_TIERS;
inline const LaunchTier& launch_tier(std::string_view key) { return LAUNCH_TIERS.row_or(key, "garage"); }

// A tier's size m is its cost in units. Investors come with the chance P_BASE * m^P_EXP, at most P_CAP.
inline constexpr double LAUNCH_UNIT = 2'000'000;
inline constexpr double LAUNCH_P_BASE = 0.06;
inline constexpr double LAUNCH_P_EXP = 0.42;
inline constexpr double LAUNCH_P_CAP = 0.38;
// They bring the cost times PAY_BASE / m^PAY_EXP, times a luck factor between the two spreads.
inline constexpr double LAUNCH_PAY_BASE = 12.0;
inline constexpr double LAUNCH_PAY_EXP = 0.4;
inline constexpr double LAUNCH_SPREAD_LO = 0.55;
inline constexpr double LAUNCH_SPREAD_HI = 1.75;
// Months between two launches.
inline constexpr int LAUNCH_COOLDOWN = 12;
// The character of a coin that a successful launch lists.
inline constexpr double LAUNCH_HIT_VOL = 0.72;
inline constexpr double LAUNCH_HIT_RUG = 0.012;
inline constexpr double LAUNCH_HIT_DRIFT = 0.004;

// Art keys of the emblems that a launched coin can carry.
extern const std::span<const std::string_view> COIN_MARKS;

// A currency against the dollar.
struct ForexPair {
    std::string_view id;
    std::string_view code;
    std::string_view name;
    double rate = 0;  // dollars per unit at a new game
    double yield = 0; // annual interest that holding the currency pays
    double vol = 0;   // deviation of the rate's monthly relative change
    std::string_view desc;
};

extern const Table<ForexPair> FOREX_PAIRS;

// Annual yield of the dollar; a pair's carry is its own yield less this one.
inline constexpr double FOREX_USD_YIELD = 0.045;
// Share of the carry by which a pair's fair rate moves against the holder.
inline constexpr double FOREX_PARITY = 0.6;
inline constexpr double FOREX_REVERSION = 0.06;
// Cost of opening and again of closing, as a share of the money at work.
inline constexpr double FOREX_SPREAD = 0.0008;
inline constexpr std::array<int, 3> FOREX_LEVERAGE = {1, 5, 20};
inline constexpr double FOREX_MIN_MARGIN = 500.0;
// Monthly charge per borrowed dollar.
inline constexpr double FOREX_FINANCE = 0.0037;
// A position is closed out once its equity has fallen to this share of its margin.
inline constexpr double FOREX_MAINTENANCE = 0.25;

} // namespace quorvane::Db
