/*
 * Moves goods in and out of a company's stock and finds companies and units by id. Stock is kept
 * as a quantity with average unit cost and quality: `_deposit` blends new goods in, and
 * `_withdraw` takes them out and may buy what is lacking on the market. Unit lookups all go
 * through `find_unit`, which remembers places in `game._unit_places`. Products index `stock`,
 * `auto_buy`, `used` and `market_price` alike.
 */
#include "simulation/stock.h"

#include "simulation/credit.h"
#include "simulation/economy.h"
#include "simulation/effects.h"

#include <algorithm>

namespace quorvane {

namespace {

bool known(const Company& co, int product) { return product >= 0 && product < static_cast<int>(co.stock.size()); }

MonthState::UnitPlace find_unit(const Game& game, int id) {
    // A remembered place is only a hint, as units may have shifted since; both bounds and the id
    // must still fit before it is used.
    const auto holds = [&](MonthState::UnitPlace place) {
        if (place.company < 0 || place.company >= static_cast<int>(game.companies.size())) return false;
        const auto& units = game.companies[static_cast<size_t>(place.company)].units;
        return place.position < static_cast<int>(units.size()) && units[static_cast<size_t>(place.position)].id == id;
    };
    if (const auto found = game._unit_places.find(id); found != game._unit_places.end() && holds(found->second))
        return found->second;
    // The counters are raised before use, so the search relies on `company` starting at -1;
    // callers read that same value as not found.
    MonthState::UnitPlace place;
    for (const Company& co : game.companies) {
        ++place.company;
        place.position = -1;
        for (const Unit& unit : co.units) {
            ++place.position;
            if (unit.id != id) continue;
            game._unit_places[id] = place;
            return place;
        }
    }
    return {};
}

} // namespace

// `total_cost` is for the whole lot, while `quality` is for a unit. With 10 units at 2 in stock,
// 30 more for 120 make 40 units at (20 + 120) / 40 = 3.5.
void _deposit(Company& co, int product, double quantity, double total_cost, double quality) {
    if (!known(co, product) || !(quantity > 0)) return;
    StockEntry& entry = co.stock[static_cast<size_t>(product)];
    const double sum = entry.qty + quantity;
    entry.cost = (entry.cost * entry.qty + total_cost) / sum;
    entry.quality = (entry.quality * entry.qty + quality * quantity) / sum;
    // Comes last, because both averages above need the old quantity.
    entry.qty = sum;
}

// May return less than was asked, so callers must go by `qty` of the result. Asked for 10 with 6
// in stock at 2 and 4 bought at 3, it returns 10 at a total cost of 24.
Withdrawal _withdraw(Game& game, Company& co, int product, double quantity, bool allow_buy) {
    if (!known(co, product) || !(quantity > 0)) return {};
    const auto i = static_cast<size_t>(product);
    StockEntry& entry = co.stock[i];
    Withdrawal got;
    got.qty = std::min(quantity, std::max(0.0, entry.qty));
    got.cost = got.qty * entry.cost;
    // A sum over units until the end, where dividing by the quantity makes it an average.
    double quality = got.qty * entry.quality;
    entry.qty -= got.qty;

    const double shortfall = quantity - got.qty;
    if (allow_buy && shortfall > 0.001 && co.auto_buy[i]) {
        const CompanyEffects& effects = effects_of(game, co);
        // The company's effects can shrink the premium, but the floor at 0 keeps the price from
        // falling below the market's.
        const double premium = std::max(0.0, (Db::BUY_PREMIUM - 1) * (1 - effects.buyer) - effects.market_discount);
        const double price = game.market_price[i] * (1 + premium);
        // Capped by what the company can pay; with no spending power nothing is bought and only
        // the stock is returned.
        const double bought = std::min(shortfall, spending_power(co) / price);
        if (bought > 0) {
            co.cash -= bought * price;
            _spend(co, bought * price);
            got.qty += bought;
            got.cost += bought * price;
            quality += bought * Db::MARKET_QUALITY;
            // The market hears of fewer units than were bought when `ai_buying` is above 0: at
            // 0.25, 100 units count as 75.
            _note_market(game, product, bought * (1 - effects.ai_buying));
        }
    }
    if (got.qty > 0) got.quality = quality / got.qty;
    return got;
}

double _sourceable(const Game& game, const Company& co, int product) {
    if (!known(co, product)) return 0;
    const auto i = static_cast<size_t>(product);
    // The full premium, without the company's effects, so `_withdraw` may pay another price. The
    // floor of 0.01 keeps the division below from meeting a price of 0.
    const double price = std::max(game.market_price[i] * Db::BUY_PREMIUM, 0.01);
    return co.stock[i].qty + (co.auto_buy[i] ? spending_power(co) / price : 0);
}

void _note_use(Company& co, int product, double quantity) {
    if (!known(co, product) || !(quantity > 0)) return;
    co.used[static_cast<size_t>(product)] += quantity;
}

const Company* company_by_id(const Game& game, int id) {
    for (const Company& co : game.companies)
        if (co.id == id) return &co;
    return nullptr;
}

const Company* company_of_unit(const Game& game, int unit_id) {
    const int at = find_unit(game, unit_id).company;
    return at < 0 ? nullptr : &game.companies[static_cast<size_t>(at)];
}

// The pointer leads into the company's list of units; look the unit up again by id after that list
// changes.
const Unit* get_unit(const Game& game, int unit_id) {
    const MonthState::UnitPlace place = find_unit(game, unit_id);
    if (place.company < 0) return nullptr;
    return &game.companies[static_cast<size_t>(place.company)].units[static_cast<size_t>(place.position)];
}

// `as_const` selects the const overload; without it the function would call itself without end.
// The cast only undoes that added const.
Company* company_by_id(Game& game, int id) { return const_cast<Company*>(company_by_id(std::as_const(game), id)); }
Company* company_of_unit(Game& game, int unit_id) {
    return const_cast<Company*>(company_of_unit(std::as_const(game), unit_id));
}
Unit* get_unit(Game& game, int unit_id) { return const_cast<Unit*>(get_unit(std::as_const(game), unit_id)); }

// The company at position 0 counts as the owner; an unknown id yields -1 and so false.
bool owns_unit(const Game& game, int unit_id) { return find_unit(game, unit_id).company == 0; }

int _count_of_type(const Company& co, std::string_view building_type) {
    return static_cast<int>(
        std::count_if(co.units.begin(), co.units.end(), [&](const Unit& unit) { return unit.type == building_type; }));
}

} // namespace quorvane
