/*
 * Turns the purpose of a sum into places in the books and keeps cash, budget and books in step.
 * earn and pay move the cash and then go through book, which asks lines_of where to add and works
 * out the month's net afresh. Income and cost are both passed as positive amounts; result_of gives
 * them their sign.
 */
#include "simulation/state/money.h"

#include <algorithm>

namespace quorvane {

namespace {

// Where a purpose stands in the books of the company and of the business.
struct Lines {
    double MonthBook::* company = nullptr;
    double UnitBook::* business = nullptr;
    bool from_budget = false;
    double MonthBook::* memo = nullptr; // tells this part of the company's line once more
};

// A purpose without a company line leaves the company's books untouched; the flag for the budget
// matters to pay alone.
Lines lines_of(For what) {
    switch (what) {
    case For::SALES:
        return {&MonthBook::revenue, &UnitBook::revenue};
    case For::SOLD:
        return {&MonthBook::cogs, &UnitBook::cogs};
    case For::UPKEEP:
        return {&MonthBook::upkeep, &UnitBook::upkeep};
    case For::CLAIMS:
        return {.company = &MonthBook::upkeep, .memo = &MonthBook::claims};
    // The company counts training as upkeep, while the business sees it among its wages.
    case For::TRAINING:
        return {&MonthBook::upkeep, &UnitBook::wages, true, &MonthBook::training};
    case For::WAGES:
        return {&MonthBook::wages, &UnitBook::wages, true};
    case For::SALARIES:
        return {&MonthBook::salaries};
    case For::MARKETING:
        return {&MonthBook::marketing};
    case For::RESEARCH:
        return {&MonthBook::rnd, &UnitBook::rnd};
    case For::INTEREST:
        return {&MonthBook::interest};
    case For::INVESTMENTS:
        return {&MonthBook::investments};
    case For::TRADING:
        return {&MonthBook::trading};
    case For::WEAR:
        return {&MonthBook::depreciation, &UnitBook::depreciation};
    case For::BAD_BONDS:
        return {&MonthBook::bond_loss};
    case For::TAX:
        return {&MonthBook::tax};
    case For::PRINCIPAL:
        return {&MonthBook::principal};
    case For::GOODS:
        return {.from_budget = true};
    // With no lines at all, only the cash moves.
    case For::CAPITAL:
        return {};
    }
    return {};
}

// Wages are left out because they reach the result through the goods' cost. Tax and principal stay
// out too, and the memo lines would count the same money twice.
double result_of(const MonthBook& month) {
    return month.revenue - month.cogs - month.upkeep - month.salaries - month.marketing - month.rnd - month.interest -
           month.depreciation - month.bond_loss + month.trading + month.investments;
}

// Goods bought for 100 and sold for 120 bring 120 in cash but a trading result of 20; a loss is
// booked as a negative amount.
void sell(Company& co, double proceeds, double cost) {
    co.cash += proceeds;
    book(co, proceeds - cost, For::TRADING);
}

} // namespace

void book(Company& co, double amount, For what, Unit* business) {
    const Lines lines = lines_of(what);
    if (lines.business && business) business->fin.*lines.business += amount;
    if (!lines.company) return;
    co.rec.*lines.company += amount;
    if (lines.memo) co.rec.*lines.memo += amount;
    co.rec.net = result_of(co.rec);
}

void earn(Company& co, double amount, For what, Unit* business) {
    co.cash += amount;
    book(co, amount, what, business);
}

// The budget never drops below 0: paying 100 in wages from a budget of 30 leaves 0, while the cash
// falls by the full 100. A negative amount adds to the cash but does not refill the budget.
void pay(Company& co, double amount, For what, Unit* business) {
    co.cash -= amount;
    if (lines_of(what).from_budget) co.budget = std::max(0.0, co.budget - std::max(0.0, amount));
    book(co, amount, what, business);
}

void sell_goods(Company& co, double proceeds, double cost) {
    sell(co, proceeds, cost);
    co.rec.goods_sold += proceeds;
}

// Records the gain alone, whereas goods_sold takes the full proceeds.
void sell_shares(Company& co, double proceeds, double cost) {
    sell(co, proceeds, cost);
    co.rec.share_sales += proceeds - cost;
}

double spending_power(const Company& co) { return std::max(0.0, co.budget); }

double spending_power(const Game& game) { return game.companies.empty() ? 0 : spending_power(game.player()); }

} // namespace quorvane
