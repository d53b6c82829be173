#include "simulation/business/setbacks.h"

#include "base/text.h"
#include "catalogue/setbacks.h"
#include "simulation/business/shelves.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"

#include <algorithm>

namespace quorvane {

namespace {

// What the news tells of a setback: nothing burns in an empty warehouse, and no shop means no goods to recall.
const Db::SetbackSpec& as_told(const Game& game, const Company& co, const Db::SetbackSpec& setback) {
    const auto stored = [](const StockEntry& entry) { return entry.qty > 0; };
    const bool missed = setback.id == "fire"
                            ? std::ranges::none_of(co.stock, stored)
                            : (setback.id == "recall" || setback.id == "fine") && shelf_products(game).empty();
    return missed ? Db::SETBACKS["strike"] : setback;
}

} // namespace

void _tick_setbacks(Game& game, Company& co) {
    if (!co.is_player) return;
    const double year = statement(game, 12).revenue;
    if (year <= 0) return;
    // A founder of standing is sued less, and settles for less.
    const double shield = felt_effect(game, Db::Perk::STANDING);
    for (const Db::SetbackSpec& setback : Db::SETBACKS) {
        if (game._rng.uniform() > setback.chance * (1 - 0.6 * shield)) continue;
        const double luck = game._rng.uniform(0.7, 1.4);
        const double cost = year * Db::SETBACK_SEVERITY * setback.scale * (1 - shield) * luck;
        pay(co, cost, For::CLAIMS);
        const Db::SetbackSpec& told = as_told(game, co, setback);
        push_news(game, fill("%s: %s Cost %s.", told.name, told.text, fmt_money(cost)), "crisis");
        for (double& brand : co.brand) brand *= setback.brand_left;
        for (StockEntry& entry : co.stock) entry.qty *= setback.stock_left;
        return;
    }
}

} // namespace quorvane
