/*
 * Carries out the player's orders on slots, units and the company's goods. The commands share one
 * shape: find the target, return without a change if the target or the value will not do, write
 * the new state, and emit state_changed last, so that listeners see the finished result. Slot
 * commands go through slot_at, and product commands look the id up in game.products and act on
 * game.player(). A new line in a slot also resets the slot through start_line and makes the cached
 * trade counts stale.
 */
#include "simulation/business/shelves.h"

#include "base/clamp.h"
#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/effects.h"
#include "simulation/business/goods.h"
#include "simulation/business/services.h"
#include "simulation/business/unlocks.h"
#include "simulation/state/find.h"
#include "simulation/state/money.h"
#include "simulation/world/economy.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr int LONGEST_UNIT_NAME = 30;

double to_cents(double price) { return std::round(price * 100) / 100; }

// Null for an unknown unit or a slot number out of range, so callers test one pointer for both. It
// points into the unit's own slots and must not be kept past a change in their number.
UnitSlot* slot_at(Game& game, int unit_id, int slot) {
    Unit* unit = get_unit(game, unit_id);
    if (!unit || slot < 0 || slot >= static_cast<int>(unit->slots.size())) return nullptr;
    return &unit->slots[static_cast<size_t>(slot)];
}

// What a new line of work finds on its desk, by the kind of building.
void start_line(const Game& game, const Unit& unit, UnitSlot& slot) {
    clear_month(slot);
    slot.ran_short = false;
    slot.fresh = true;
    slot.progress = 0;
    slot.adopt = 0;
    slot.audience = 0;
    slot.skill = 0;
    slot.aum = 0;
    // Negative when the slot holds something that is not a product, hence the test before a price
    // is looked up.
    const int product = slot.product.product();
    if (unit.type.retail() && product >= 0) slot.price = to_cents(expected_price(game, product));
    // A budget already above zero carries over to the new line; only a slot without one gets a
    // starting figure.
    if (slot.product.empty() || slot.budget > 0) return;
    // A lab starts at half the reference cost of the research, to the nearest 10,000: a reference
    // of 1,230,000 gives 615,000, then 61.5 rounds to 62, so 620,000. Other buildings take the
    // budget of a blank slot of their type.
    slot.budget = unit.type.kind() == Db::Kind::LAB
                      ? std::round(Db::research_reference(game.products, product) * 0.5 / 10'000) * 10'000
                      : _blank_slot(unit.type).budget;
}

} // namespace

void assign_slot(Game& game, int unit_id, int slot, std::string_view id) {
    UnitSlot* chosen = slot_at(game, unit_id, slot);
    if (!chosen || !product_ready(game, game.products.find(id))) return;
    Unit& unit = *get_unit(game, unit_id);
    Line line;
    line.set(game.products, id);
    // Where a unit may hold a line only once, choosing one that stands in another slot swaps the
    // two: with A and B in place, putting B in the first slot leaves B and A. An empty line is
    // exempt, as several slots may be empty.
    if (_books_are_unique(unit) && !line.empty())
        for (UnitSlot& other : unit.slots)
            if (&other != chosen && other.product == line.id()) {
                other.product = chosen->product;
                break;
            }
    // Comes after the swap, which still needs the old line of this slot, and before start_line,
    // which reads the new one.
    chosen->product = std::move(line);
    start_line(game, unit, *chosen);
    // No month in play equals -1, so the next call of trade_counts counts afresh instead of
    // returning figures from before the change.
    game._trade_counts.month = -1;
    game.state_changed.emit();
}

void set_price(Game& game, int unit_id, int slot, double price) {
    UnitSlot* chosen = slot_at(game, unit_id, slot);
    if (!chosen || !std::isfinite(price)) return;
    // Zero and negative prices end up as one cent, so a price set here is always positive.
    chosen->price = std::max(0.01, to_cents(price));
    game.state_changed.emit();
}

void set_lab_budget(Game& game, int unit_id, int slot, double amount) {
    UnitSlot* chosen = slot_at(game, unit_id, slot);
    if (!chosen || !std::isfinite(amount)) return;
    chosen->budget = std::max(0.0, amount);
    game.state_changed.emit();
}

void set_ad_load(Game& game, int unit_id, int slot, double value) {
    UnitSlot* chosen = slot_at(game, unit_id, slot);
    // Only NaN is refused, since the clamp below turns an infinite value into 0 or 1. The unit can
    // be used without a null test because slot_at has already found it.
    if (!chosen || get_unit(game, unit_id)->type.kind() != Db::Kind::SOCIAL || std::isnan(value)) return;
    chosen->load = std::clamp(value, 0.0, 1.0);
    game.state_changed.emit();
}

void rename_unit(Game& game, int unit_id, std::string_view new_name) {
    const std::string name(trimmed(new_name));
    // A name of nothing but blanks leaves the old one in place.
    if (!owns_unit(game, unit_id) || name.empty()) return;
    Unit& unit = *get_unit(game, unit_id);
    if (unit.name == name) return;
    unit.name = left(name, LONGEST_UNIT_NAME);
    game.state_changed.emit();
}

void set_ad_budget(Game& game, std::string_view product, double amount) {
    const int at = game.products.find(product);
    if (at < 0 || game.companies.empty() || !std::isfinite(amount)) return;
    game.player().ad_budget[static_cast<size_t>(at)] = std::max(0.0, amount);
    // Set together with the amount, even when that is 0, so a budget of zero chosen by the player
    // can be told from one never touched.
    game.player().ad_manual[static_cast<size_t>(at)] = true;
    game.state_changed.emit();
}

void toggle_auto_buy(Game& game, std::string_view product) {
    const int at = game.products.find(product);
    if (at < 0 || game.companies.empty()) return;
    char& on = game.player().auto_buy[static_cast<size_t>(at)];
    on = !on;
    game.state_changed.emit();
}

void toggle_auto_sell(Game& game, std::string_view product) {
    const int at = game.products.find(product);
    if (at < 0 || game.companies.empty()) return;
    char& on = game.player().auto_sell[static_cast<size_t>(at)];
    on = !on;
    game.state_changed.emit();
}

void buy_now(Game& game, std::string_view product, double quantity) {
    const int at = game.products.find(product);
    if (at < 0 || game.companies.empty()) return;
    Company& co = game.player();
    const double price = buying_price(game, at);
    // The limit is the number of whole units that the cash covers: 1,000 in cash at a price of 300
    // allows 3.
    const double bought = spendable(quantity, std::floor(co.cash / price));
    if (bought <= 0) return;
    pay(co, bought * price, For::GOODS);
    // The goods enter the stock at the same total that was just paid, which keeps the cost in the
    // books equal to the cash spent.
    _deposit(co, at, bought, bought * price, Db::MARKET_QUALITY);
    // The market is told of less than was bought when the company has the ai_buying effect: 100
    // units at an effect of 0.2 count as 80.
    _note_market(game, at, bought * (1 - effects_of(game, co).ai_buying));
    game.state_changed.emit();
}

void sell_now(Game& game, std::string_view product, double quantity) {
    const int at = game.products.find(product);
    if (at < 0 || game.companies.empty()) return;
    Company& co = game.player();
    // What comes out may differ from what was asked, so the proceeds and the market note below use
    // sold.qty and not quantity.
    const Withdrawal sold = _withdraw(game, co, at, quantity, false);
    if (sold.qty <= 0) return;
    const double proceeds = sold.qty * game.market_price[static_cast<size_t>(at)] * Db::SELL_DISCOUNT;
    sell_goods(co, proceeds, sold.cost);
    _note_market(game, at, -sold.qty);
    game.state_changed.emit();
}

std::vector<int> shelf_products(const Game& game) {
    std::vector<int> shelved;
    if (game.companies.empty()) return shelved;
    // One flag for each product keeps the result free of repeats, in the order in which units and
    // their slots first show them.
    std::vector<char> seen(static_cast<size_t>(game.products.size()));
    for (const Unit& unit : game.player().units) {
        if (!unit.type.retail()) continue;
        for (const UnitSlot& slot : unit.slots) {
            const int product = slot.product.product();
            // The test for NO_PRODUCT has to come first, because the product number is then used
            // as an index.
            if (product == Db::NO_PRODUCT || seen[static_cast<size_t>(product)]) continue;
            seen[static_cast<size_t>(product)] = true;
            shelved.push_back(product);
        }
    }
    return shelved;
}

} // namespace quorvane
