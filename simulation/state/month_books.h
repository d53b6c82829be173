// The books that a company keeps of each month, and what several months together say.
#pragma once

#include "simulation/state/game.h"

#include <span>

namespace quorvane {

inline constexpr size_t MONTHS_KEPT = 600;
MonthBook _blank_rec(const Game& game);
// All that customers paid, be it in a shop or for raw goods on the open market.
inline double takings(const MonthBook& rec) { return rec.revenue + rec.goods_sold; }

// The player's books over several months, summed as if they were one.
struct Statement : MonthBook {
    int months = 0;
};
// How many of the closed months a question about the last so many is about: all of them for 0 or less.
size_t months_counted(size_t closed, int months);
Statement statement(const Game& game, int months = 1);
// Their books, oldest first; of any company, or of the player's.
std::span<const MonthBook> recent_months(const Company& co, int months);
std::span<const MonthBook> recent_months(const Game& game, int months);
// The newest closed month; an empty record before the first.
const MonthBook& last_month(const Game& game);
// How far the net worth has grown over some months, as a share of what it was.
double growth(const Game& game, int months = 12);

} // namespace quorvane
