/*
 * Keeps a company's goods as one pooled entry per product, with a running average of cost and
 * quality, and fills gaps from the market. Deposits blend into the average, withdrawals take goods
 * out at it, and purchases go straight to the taker without passing through stock. The other
 * functions only read prices, stock and spending power to tell what is possible or why a shelf is
 * empty.
 */
#include "simulation/business/goods.h"

#include "simulation/business/effects.h"
#include "simulation/state/money.h"
#include "simulation/world/economy.h"

#include <algorithm>

namespace quorvane {

namespace {

// Guards the casts to size_t: a negative index would otherwise become a huge one.
bool known(const Company& co, int product) { return product >= 0 && product < static_cast<int>(co.stock.size()); }

} // namespace

double buying_price(const Game& game, int product) {
    return std::max(game.market_price[static_cast<size_t>(product)] * Db::BUY_PREMIUM, 0.01);
}

double expected_price(const Game& game, int product) {
    return game.market_price[static_cast<size_t>(product)] * Db::RETAIL_MARKUP;
}

// A share of the price, not a sum: a price of 10 with labour of 2 and inputs worth 4.5 gives 0.35.
// It is negative where making costs more than the product fetches.
double making_margin(const Game& game, int product) {
    const auto price = [&game](int of) { return game.market_price[static_cast<size_t>(of)]; };
    double cost = Db::labour_cost(game.products, product);
    for (const Db::Product::Input& input : Db::inputs_of(game.products, product))
        cost += input.quantity * price(input.product);
    return (price(product) - cost) / std::max(price(product), 0.01);
}

void _deposit(Company& co, int product, double quantity, double total_cost, double quality) {
    // The negated test also turns away a quantity that is not a number, which would spoil the
    // averages for good.
    if (!known(co, product) || !(quantity > 0)) return;
    StockEntry& entry = co.stock[static_cast<size_t>(product)];
    const double sum = entry.qty + quantity;
    // total_cost is for the whole batch, but quality is per unit. 10 units at 2 joined by 30 for
    // 120 in total average 3.5. The old quantity is needed in both lines, so it is updated last.
    entry.cost = (entry.cost * entry.qty + total_cost) / sum;
    entry.quality = (entry.quality * entry.qty + quality * quantity) / sum;
    entry.qty = sum;
}

Withdrawal _withdraw(Game& game, Company& co, int product, double quantity, bool allow_buy) {
    if (!known(co, product) || !(quantity > 0)) return {};
    const auto i = static_cast<size_t>(product);
    StockEntry& entry = co.stock[i];
    Withdrawal got;
    got.qty = std::min(quantity, std::max(0.0, entry.qty));
    got.cost = got.qty * entry.cost;
    double quality = got.qty * entry.quality;
    entry.qty -= got.qty;

    const double shortfall = quantity - got.qty;
    if (allow_buy && shortfall > 0.001 && co.auto_buy[i]) {
        const CompanyEffects& effects = effects_of(game, co);
        // With a BUY_PREMIUM of 1.2, a buyer effect of 0.5 and a discount of 0.05, the premium
        // falls from 0.2 to 0.05. It can't go below the market price.
        const double premium = std::max(0.0, (Db::BUY_PREMIUM - 1) * (1 - effects.buyer) - effects.market_discount);
        const double price = game.market_price[i] * (1 + premium);
        // Buys what the money allows, so the caller may get less than it asked for and must check
        // qty.
        const double bought = std::min(shortfall, spending_power(co) / price);
        if (bought > 0) {
            pay(co, bought * price, For::GOODS);
            got.qty += bought;
            got.cost += bought * price;
            quality += bought * Db::MARKET_QUALITY;
            _note_market(game, product, bought * (1 - effects.ai_buying));
        }
    }
    if (got.qty > 0) got.quality = quality / got.qty;
    return got;
}

double _sourceable(const Game& game, const Company& co, int product) {
    if (!known(co, product)) return 0;
    const auto i = static_cast<size_t>(product);
    // Reckons with the general buying price, without the company's own discounts.
    return co.stock[i].qty + (co.auto_buy[i] ? spending_power(co) / buying_price(game, product) : 0);
}

bool out_of_money(const Game& game, const Company& co, int product) {
    if (!known(co, product)) return false;
    return co.auto_buy[static_cast<size_t>(product)] && spending_power(co) < buying_price(game, product);
}

bool still_short(const Company& co, const UnitSlot& shelf) {
    const int product = shelf.product.product();
    // ran_short alone may be out of date, so the stock is checked as it is now.
    return shelf.ran_short && known(co, product) && co.stock[static_cast<size_t>(product)].qty < 1;
}

bool sold_below_cost(const Game& game, const UnitSlot& shelf) {
    const int product = shelf.product.product();
    return product >= 0 && shelf.price < buying_price(game, product);
}

void _note_use(Company& co, int product, double quantity) {
    if (!known(co, product) || !(quantity > 0)) return;
    co.used[static_cast<size_t>(product)] += quantity;
}

} // namespace quorvane
