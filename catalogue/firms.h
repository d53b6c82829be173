// What firms are worth, what they pay their owners, and how rivals earn and grow.
#pragma once

namespace quorvane::Db {

inline constexpr double START_SHARES = 10'000'000;
inline constexpr double CONTROL = 0.5;      // the part of a firm's shares from which on its holder decides
inline constexpr double PAYOUT_RATIO = 0.4; // of a month's profit, as dividends

// A share's price is its part of what the firm has and of this many times the last year's profit.
inline constexpr double EARNINGS_MULTIPLE = 8.0;
inline constexpr double LOWEST_SHARE_PRICE = 0.05;
// On buying and selling at the market.
inline constexpr double SHARE_PREMIUM = 1.03;
inline constexpr double SHARE_DISCOUNT = 0.97;

// A rival's size is 1 for a firm of the usual kind.
inline constexpr double RIVAL_VALUE_PER_SIZE = 30'000'000;
inline constexpr double RIVAL_OVERHEAD_PER_SIZE = 100'000; // a month
inline constexpr double RIVAL_MARGIN = 0.18;               // of its revenue
// What a rival's vigour above the pivot adds in a month, for each whole point of it: to its size, and to its quality.
inline constexpr double RIVAL_DRIVE_PIVOT = 0.82;
inline constexpr double RIVAL_SIZE_DRIFT = 0.0035;
inline constexpr double RIVAL_DRIVE = 0.26;

} // namespace quorvane::Db
