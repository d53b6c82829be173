/*
 * Plays one month in a fixed order: economy and prices, then research and production for all
 * companies, one shared retail step, and surplus and marketing after it. The date moves on only
 * then, so the steps before it still see the old month.
 */
#include "simulation/month.h"

#include "simulation/building.h"
#include "simulation/economy.h"
#include "simulation/marketing.h"
#include "simulation/production.h"
#include "simulation/retail.h"

namespace quorvane {

void _advance_date(Game& game) {
    ++game.months_elapsed;
    if (++game.month <= 12) return;
    game.month = 1;
    ++game.year;
}

void advance_month(Game& game) {
    _tick_economy(game);
    _tick_prices(game);
    for (Company& co : game.companies) {
        _tick_research(game, co);
        _tick_production(game, co);
    }
    _tick_retail(game);
    for (Company& co : game.companies) {
        _tick_surplus(game, co);
        _tick_marketing(game, co);
    }
    _close_products(game);
    _advance_date(game);
    game.month_ticked.emit();
    game.state_changed.emit();
}

} // namespace quorvane
