/*
 * Answers questions about the closed months in a company's history, which runs from oldest to
 * newest. Both recent_months and statement rest on months_counted for their range. Without
 * companies the answers are empty or zero.
 */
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

// The cap keeps last() within the history: 12 months asked of 5 closed ones give 5.
size_t months_counted(size_t closed, int months) {
    return months <= 0 ? closed : std::min(closed, static_cast<size_t>(months));
}

std::span<const MonthBook> recent_months(const Company& co, int months) {
    return std::span(co.history).last(months_counted(co.history.size(), months));
}

std::span<const MonthBook> recent_months(const Game& game, int months) {
    return game.companies.empty() ? std::span<const MonthBook>() : recent_months(game.player(), months);
}

Statement statement(const Game& game, int months) {
    Statement sum;
    for (const MonthBook& month : recent_months(game, months)) {
        ++sum.months;
        for (const BookLine& line : BOOK_LINES) sum.*line.amount += month.*line.amount;
        // Optional, hence summed apart from BOOK_LINES; a month without a value counts as 0.
        sum.debt_charged = sum.debt_charged.value_or(0) + month.debt_charged.value_or(0);
    }
    return sum;
}

const MonthBook& last_month(const Game& game) {
    static const MonthBook none;
    return game.companies.empty() || game.player().history.empty() ? none : game.player().history.back();
}

// With 6 closed months and 12 asked for, the oldest one is the base. Dividing by the absolute
// value keeps the sign right below zero: from -100 to -50 is +0.5. A base under one dollar gives
// 0.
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
