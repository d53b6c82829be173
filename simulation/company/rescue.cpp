/*
 * Works out what the player could raise in an emergency and carries out two of those sales: the
 * warehouse and single luxuries. The estimates and the sale of goods share one fire-sale price, so
 * what is promised matches what is paid at the same market price. The total capacity decides at
 * the month's close whether an overdraft ends the run.
 */
#include "simulation/company/rescue.h"

#include "base/text.h"
#include "catalogue/economy.h"
#include "catalogue/firms.h"
#include "simulation/business/goods.h"
#include "simulation/company/month_end.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/world/economy.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/valuation.h"

#include <algorithm>

namespace quorvane {

namespace {
constexpr double FIRE_SALE = 0.85; // of what a surplus brings
}

// The 0.85 comes on top of the usual discount: goods that would bring 100 as a surplus bring 85
// here.
double fire_sale_price(const Game& game, int product) {
    return game.market_price[static_cast<size_t>(product)] * Db::SELL_DISCOUNT * FIRE_SALE;
}

double inventory_distress_value(const Game& game) {
    if (game.companies.empty()) return 0;
    double value = 0;
    for (const int product : game.products.all_ids())
        value += std::max(0.0, game.player().stock[static_cast<size_t>(product)].qty) * fire_sale_price(game, product);
    return value;
}

double collection_distress_value(const Game& game) {
    double value = 0;
    for (const LuxuryEntry& piece : game.luxuries) value += hurried_value(piece);
    return value;
}

double dump_inventory(Game& game) {
    if (game.companies.empty()) return 0;
    Company& co = game.player();
    double raised = 0;
    for (const int product : game.products.all_ids()) {
        const double held = co.stock[static_cast<size_t>(product)].qty;
        if (held <= 0) continue;
        const Withdrawal goods = _withdraw(game, co, product, held, false);
        // Paid by the quantity that _withdraw hands back, not by the one asked for, and worked out
        // before the market hears of the sale.
        const double proceeds = goods.qty * fire_sale_price(game, product);
        sell_goods(co, proceeds, goods.cost);
        _note_market(game, product, -goods.qty);
        raised += proceeds;
    }
    if (raised <= 0) return 0;
    push_news(game, fill("Warehouse cleared in a hurry: %s raised.", fmt_money(raised)));
    game.state_changed.emit();
    return raised;
}

double sell_luxury_into_company(Game& game, std::string_view id) {
    if (game.companies.empty()) return 0;
    const std::string name(luxury_spec(id).name.empty() ? "possession" : luxury_spec(id).name);
    const double pocket = game.personal_cash;
    const double raised = sell_luxury(game, id, true);
    if (raised <= 0) return 0;
    // The founder's cash goes back to what it was before the sale, so that the proceeds count
    // once, as the company's capital.
    game.personal_cash = pocket;
    earn(game.player(), raised, For::CAPITAL);
    push_news(game, fill("Your %s went for %s to keep the company alive.", without_article(name), fmt_money(raised)));
    game.state_changed.emit();
    return raised;
}

bool helps(const Game& game, double sum) {
    constexpr double REAL_MONEY = 1e6;
    const double bill = monthly_bill(game);
    const double hole = -game.cash();
    // With both a hole and a bill, the smaller is enough: a hole of 500,000 and a bill of 80,000
    // need 80,000. If only one is above zero, the larger of the two picks that one.
    const double needed = bill > 0 && hole > 0 ? std::min(hole, bill) : std::max(hole, bill);
    // More than a million is worth offering in any case, and less than 1 never is.
    return sum > REAL_MONEY || (sum >= 1 && sum >= needed);
}

double _rescue_capacity(const Game& game) {
    if (game.companies.empty()) return 0;
    double capacity =
        inventory_distress_value(game) + collection_distress_value(game) + std::max(game.personal_cash, 0.0);
    // The cheapest site stays: a company needs one.
    double cheapest = 0;
    bool first = true;
    for (const Unit& unit : game.player().units) {
        const double salvage = salvage_value(unit);
        capacity += salvage;
        // The first unit sets the minimum; starting from zero would keep it at zero. Sites worth
        // 300, 200 and 500 add 1000 - 200 = 800.
        cheapest = first ? salvage : std::min(cheapest, salvage);
        first = false;
    }
    // Ventures are taken out of the exchange holdings before the discount, so they add nothing to
    // the capacity.
    return capacity - cheapest + (exchange_value(game) - venture_at_cost(game)) * Db::SHARE_DISCOUNT;
}

} // namespace quorvane
