// The books that a company keeps of each month, and what several months together say.
#pragma once

#include "simulation/state/game.h"

#include <span>

namespace quorvane {

inline constexpr size_t MONTHS_KEPT = 600;
MonthBook _blank_rec(const Game& game);
double _rec_net(const MonthBook& rec);
// All that customers paid, be it in a shop or for raw goods on the open market.
inline double takings(const MonthBook& rec) { return rec.revenue + rec.goods_sold; }
// After each booking between two months.
void _rebook(Company& co);

// The player's books over several months, summed.
struct Statement {
    int months = 0;
    double revenue = 0;
    double cogs = 0;
    double upkeep = 0;
    double wages = 0;
    double salaries = 0;
    double marketing = 0;
    double rnd = 0;
    double interest = 0;
    double trading = 0;
    double depreciation = 0;
    double investments = 0;
    double principal = 0;
    double bond_loss = 0;
    double share_sales = 0;
    double goods_sold = 0;
    double tax = 0;
    double debt_charged = 0;
    double net = 0;
};
// The last months; all of them for 0 or less.
Statement statement(const Game& game, int months = 1);
// Their books, oldest first; of any company, or of the player's.
std::span<const MonthBook> recent_months(const Company& co, int months);
std::span<const MonthBook> recent_months(const Game& game, int months);
// The newest closed month; an empty record before the first.
const MonthBook& last_month(const Game& game);
// How far the net worth has grown over some months, as a share of what it was.
double growth(const Game& game, int months = 12);

} // namespace quorvane
