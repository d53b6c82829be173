#include "simulation/state/money.h"

#include <algorithm>
#include <array>

namespace quorvane {

namespace {

struct Lines {
    double MonthBook::*company = nullptr;
    double UnitBook::*business = nullptr;
    bool from_budget = false;
};

// By `For`.
constexpr std::array<Lines, 15> LINES = {{
    {&MonthBook::revenue, &UnitBook::revenue},
    {&MonthBook::cogs, &UnitBook::cogs},
    {&MonthBook::upkeep, &UnitBook::upkeep},
    {&MonthBook::upkeep, &UnitBook::wages, true},
    {&MonthBook::wages, &UnitBook::wages, true},
    {&MonthBook::salaries},
    {&MonthBook::marketing},
    {&MonthBook::rnd, &UnitBook::rnd},
    {&MonthBook::interest},
    {&MonthBook::investments},
    {&MonthBook::trading},
    {&MonthBook::tax},
    {&MonthBook::principal},
    {nullptr, nullptr, true},
    {},
}};
static_assert(LINES.size() == static_cast<size_t>(For::CAPITAL) + 1, "Each purpose needs its lines in the books.");

void book(Company& co, double amount, const Lines& lines, Unit* business) {
    if (lines.company) co.rec.*lines.company += amount;
    if (lines.business && business) business->fin.*lines.business += amount;
}

} // namespace

void earn(Company& co, double amount, For what, Unit* business) {
    co.cash += amount;
    book(co, amount, LINES[static_cast<size_t>(what)], business);
}

void pay(Company& co, double amount, For what, Unit* business) {
    const Lines& lines = LINES[static_cast<size_t>(what)];
    co.cash -= amount;
    if (lines.from_budget) co.budget = std::max(0.0, co.budget - std::max(0.0, amount));
    book(co, amount, lines, business);
}

void sell(Company& co, double proceeds, double cost) {
    co.cash += proceeds;
    co.rec.trading += proceeds - cost;
}

void sell_goods(Company& co, double proceeds, double cost) {
    sell(co, proceeds, cost);
    co.rec.goods_sold += proceeds;
}

double spending_power(const Company& co) { return std::max(0.0, co.budget); }

double spending_power(const Game& game) { return game.companies.empty() ? 0 : spending_power(game.player()); }

} // namespace quorvane
