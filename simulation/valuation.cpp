/*
 * Works out worth and running costs from the present state of the game, and sums up the books of
 * closed months. Company figures build on each other, from stock through assets to net worth, and
 * the player's figures add what is held of others. The founder's total then joins market holdings
 * to a share of the business, with bonds and investments taken out of the latter so that they
 * count once. Before a company exists, the player's figures are 0 or empty.
 */
#include "simulation/valuation.h"

#include "simulation/coins.h"
#include "simulation/credit.h"
#include "simulation/forex.h"
#include "simulation/investments.h"
#include "simulation/pennies.h"
#include "simulation/predictions.h"
#include "simulation/subsidiaries.h"
#include "simulation/utilities.h"
#include "simulation/ventures.h"
#include "simulation/world.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

// The place in the stock list is the product's id, so the same index finds its price; average cost
// plays no part here.
double co_inventory_value(const Game& game, const Company& co) {
    double value = 0;
    for (size_t i = 0; i < co.stock.size(); ++i) value += co.stock[i].qty * game.market_price[i];
    return value;
}

double co_assets(const Game& game, const Company& co) {
    double assets = co.cash + co_inventory_value(game, co);
    for (const Unit& unit : co.units) assets += unit.book + unit.capital; // only banks have capital
    // Bonds belong to the player's company alone. Rival shares and subsidiaries are left out here,
    // and assets_value adds them.
    if (co.is_player) assets += bonds_value(game);
    return assets;
}

double co_net_worth(const Game& game, const Company& co) { return co_assets(game, co) - co.debt; }

double inventory_value(const Game& game) {
    return game.companies.empty() ? 0 : co_inventory_value(game, game.player());
}

// A subsidiary counts by the share owned: 0.8 of one worth 500,000 adds 400,000. One with more
// debt than assets lowers the sum.
double investments_value(const Game& game) {
    double value = 0;
    for (const Rival& rival : game.rivals) value += rival.held * rival.price;
    for (const Company& sub : subsidiaries(game)) value += sub_ownership(sub) * co_net_worth(game, sub);
    return value;
}

double assets_value(const Game& game) {
    // The condition covers the whole sum, so without a company the investments count as 0 too.
    return game.companies.empty() ? 0 : co_assets(game, game.player()) + investments_value(game);
}

double net_worth(const Game& game) { return assets_value(game) - game.debt(); }

double exchange_value(const Game& game) {
    return investments_value(game) + bonds_value(game) + crypto_value(game) + penny_value(game) + forex_value(game) +
           prediction_value(game) + venture_at_cost(game);
}

double stake_value(const Game& game) {
    // Bonds and investments are already in exchange_value, so they come out before the founder's
    // share is taken. With a net worth of 100, bonds of 10, investments of 20 and ownership of
    // 0.6, the stake is 0.6 * 70 = 42.
    return ownership(game) * (net_worth(game) - bonds_value(game) - investments_value(game));
}

// A business that owes more than it has counts as 0 here, so it does not eat into what is held on
// the markets.
double holdings_total(const Game& game) { return exchange_value(game) + std::max(0.0, stake_value(game)); }

std::span<const MonthBook> recent_months(const Company& co, int months) {
    const std::span<const MonthBook> history = co.history;
    // Asking for 12 months of a history of 5 gives those 5. The span looks into the company's own
    // history, so it must not be kept while months are added or removed.
    return months <= 0 ? history : history.last(std::min(history.size(), static_cast<size_t>(months)));
}

std::span<const MonthBook> recent_months(const Game& game, int months) {
    return game.companies.empty() ? std::span<const MonthBook>() : recent_months(game.player(), months);
}

Statement statement(const Game& game, int months) {
    Statement sum;
    for (const MonthBook& month : recent_months(game, months)) {
        // Counts the months found, which may be fewer than were asked for; an average must divide
        // by this.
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
        sum.tax += month.tax;
        // A month without a record of this adds 0.
        sum.debt_charged += month.debt_charged.value_or(0);
        sum.net += month.net;
    }
    return sum;
}

const MonthBook& last_month(const Game& game) {
    // Static, so that the reference handed out outlives the call.
    static const MonthBook none;
    return game.companies.empty() || game.player().history.empty() ? none : game.player().history.back();
}

// Closing loses 45% of the book value but returns a bank's capital in full: a book of 100,000 with
// capital of 20,000 brings 75,000.
double salvage_value(const Unit& unit) { return unit.book * 0.55 + unit.capital; }

double monthly_upkeep(const Game& game) {
    if (game.companies.empty()) return 0;
    double upkeep = 0;
    for (const Unit& unit : game.player().units) upkeep += unit_upkeep(game, unit);
    // The discount is the factor that is left to pay, not the part saved: 1 means full upkeep, 0.9
    // means a tenth off.
    return upkeep * _upkeep_discount(game, game.player());
}

double monthly_bill(const Game& game) {
    if (game.companies.empty()) return 0;
    double advertising = 0;
    for (const double budget : game.player().ad_budget) advertising += budget;
    // The yearly rate is spread over 12 months: a debt of 120,000 at 0.06 costs 600. A debt below
    // 0 counts as none, so it can't lower the bill.
    return monthly_upkeep(game) + advertising + std::max(game.debt(), 0.0) * effective_interest_rate(game) / 12;
}

double growth(const Game& game, int months) {
    if (game.companies.empty() || game.player().history.size() < 2) return 0;
    const std::vector<MonthBook>& history = game.player().history;
    const size_t newest = history.size() - 1;
    // Reaches back no further than the oldest month: with 5 on record and 12 asked for, it
    // compares the newest with the one 4 earlier. Negative months become 0 before the cast, which
    // would otherwise turn them into a huge number.
    const size_t back = std::min(newest, static_cast<size_t>(std::max(months, 0)));
    const double now = history[newest].net_worth.value_or(0);
    const double then = history[newest - back].net_worth.value_or(0);
    // Dividing by the size of the old worth keeps the sign right when it was negative: from -200
    // to -100 gives 0.5, a gain. A start within 1 of zero gives 0 instead of a huge ratio.
    return std::abs(then) < 1 ? 0 : (now - then) / std::abs(then);
}

} // namespace quorvane
