#include "simulation/state/month_books.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

MonthBook _blank_rec(const Game& game) {
    MonthBook rec;
    rec.year = game.year;
    rec.month = game.month;
    return rec;
}

double _rec_net(const MonthBook& rec) {
    return rec.revenue - rec.cogs - rec.upkeep - rec.salaries - rec.marketing - rec.rnd - rec.interest -
           rec.depreciation - rec.bond_loss + rec.trading + rec.investments;
}

void _rebook(Company& co) { co.rec.net = _rec_net(co.rec); }

std::span<const MonthBook> recent_months(const Company& co, int months) {
    const std::span<const MonthBook> history = co.history;
    return months <= 0 ? history : history.last(std::min(history.size(), static_cast<size_t>(months)));
}

std::span<const MonthBook> recent_months(const Game& game, int months) {
    return game.companies.empty() ? std::span<const MonthBook>() : recent_months(game.player(), months);
}

Statement statement(const Game& game, int months) {
    Statement sum;
    for (const MonthBook& month : recent_months(game, months)) {
        ++sum.months;
        sum.revenue += month.revenue;
        sum.cogs += month.cogs;
        sum.upkeep += month.upkeep;
        sum.wages += month.wages;
        sum.salaries += month.salaries;
        sum.marketing += month.marketing;
        sum.rnd += month.rnd;
        sum.interest += month.interest;
        sum.trading += month.trading;
        sum.depreciation += month.depreciation;
        sum.investments += month.investments;
        sum.principal += month.principal;
        sum.bond_loss += month.bond_loss;
        sum.share_sales += month.share_sales;
        sum.goods_sold += month.goods_sold;
        sum.tax += month.tax;
        sum.debt_charged += month.debt_charged.value_or(0);
        sum.net += month.net;
    }
    return sum;
}

const MonthBook& last_month(const Game& game) {
    static const MonthBook none;
    return game.companies.empty() || game.player().history.empty() ? none : game.player().history.back();
}

double growth(const Game& game, int months) {
    if (game.companies.empty() || game.player().history.size() < 2) return 0;
    const std::vector<MonthBook>& history = game.player().history;
    const size_t newest = history.size() - 1;
    const size_t back = std::min(newest, static_cast<size_t>(std::max(months, 0)));
    const double now = history[newest].net_worth.value_or(0);
    const double then = history[newest - back].net_worth.value_or(0);
    return std::abs(then) < 1 ? 0 : (now - then) / std::abs(then);
}

} // namespace quorvane
