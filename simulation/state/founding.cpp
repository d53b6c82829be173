/*
 * Markets and companies keep parallel lists with one entry per product, filled in the order of the
 * product ids. A position in one list therefore means the same product in the others, and they
 * must grow together.
 */
#include "simulation/state/founding.h"

#include "catalogue/economy.h"
#include "catalogue/firms.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"

namespace quorvane {

void _open_markets(Game& game) {
    // Opening a market only appends, so entries left from before would push the new ones out of
    // place.
    for (auto* list : {&game.market_price, &game.share_of_market, &game._market_flow, &game._market_pressure})
        list->clear();
    for (const int product : game.products.all_ids()) _open_market(game, product);
}

void _open_market(Game& game, int product) {
    game.market_price.push_back(Db::base_price(game.products, product));
    game.share_of_market.push_back(0);
    game._market_flow.push_back(0);
    game._market_pressure.push_back(0);
}

Company _make_company(Game& game, std::string_view name, double capital, bool is_player) {
    Company co;
    // The player always gets id 0 and uses up no number from the counter.
    co.id = is_player ? 0 : game._next_co_id++;
    co.name = name;
    co.is_player = is_player;
    earn(co, capital, For::CAPITAL);
    co.shares_out = Db::START_SHARES;
    co.owner_shares = Db::START_SHARES;
    // All starting shares are the owner's, and together they are worth exactly the capital.
    co.share_price = capital / Db::START_SHARES;
    co.rec = _blank_rec(game);
    for (const int product : game.products.all_ids()) _add_product(game, co, product);
    return co;
}

// Each list must get exactly one entry per call.
void _add_product(const Game& game, Company& co, int product) {
    const bool invented = game.products[product].own;
    co.stock.push_back({0, Db::base_price(game.products, product), Db::MARKET_QUALITY});
    co.tech.push_back(Db::STARTING_TECH * (invented ? 0.6 : 1));
    co.brand.push_back(invented ? 1 : 5);
    co.ad_budget.push_back(0);
    co.ad_manual.push_back(false);
    co.auto_buy.push_back(true);
    co.auto_sell.push_back(true);
    co.used.push_back(0);
}

} // namespace quorvane
