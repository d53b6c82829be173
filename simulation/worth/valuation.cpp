/*
 * Adds up what companies and their founder own, less what they owe. Company figures rise from
 * co_assets through assets_value to net_worth; founder_equity turns that into the founder's part,
 * and personal_worth adds private holdings. Bonds and investments are already inside net_worth, so
 * each sum that adds them separately must first take them out of the company's part.
 */
#include "simulation/worth/valuation.h"

#include "catalogue/firms.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/find.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/rival_worth.h"

#include <algorithm>

namespace quorvane {

double co_inventory_value(const Game& game, const Company& co) {
    double value = 0;
    // Stock and market_price share one product index, so market_price must be at least as long as
    // stock.
    for (size_t i = 0; i < co.stock.size(); ++i) value += co.stock[i].qty * game.market_price[i];
    return value;
}

double co_assets(const Game& game, const Company& co) {
    double assets = co.cash + co_inventory_value(game, co);
    for (const Unit& unit : co.units) assets += unit.book + unit.capital; // only banks have capital
    // The game keeps a single book of bonds, so adding it for subsidiaries too would count it
    // again.
    if (co.is_player) assets += bonds_value(game);
    return assets;
}

double co_net_worth(const Game& game, const Company& co) { return co_assets(game, co) - co.debt; }

double inventory_value(const Game& game) {
    return game.companies.empty() ? 0 : co_inventory_value(game, game.player());
}

double rival_shares_value(const Game& game) {
    double value = 0;
    for (const Rival& rival : game.rivals) value += held_shares_value(game, rival);
    return value;
}

double investments_value(const Game& game) {
    double value = rival_shares_value(game);
    // A subsidiary in debt lowers the total: 0.8 of a net worth of -100 takes off 80.
    for (const Company& sub : subsidiaries(game)) value += sub_ownership(sub) * co_net_worth(game, sub);
    return value;
}

double assets_value(const Game& game) {
    return game.companies.empty() ? 0 : co_assets(game, game.player()) + investments_value(game);
}

double net_worth(const Game& game) { return assets_value(game) - game.debt(); }

double exchange_value(const Game& game) {
    return investments_value(game) + bonds_value(game) + crypto_value(game) + penny_value(game) + forex_value(game) +
           prediction_value(game) + venture_at_cost(game);
}

bool bankrupt(const Game& game) { return game.finished && game.verdict == "insolvent"; }

double stake_value(const Game& game) {
    if (bankrupt(game)) return 0;
    // Net worth 1000 with 200 in bonds and 300 in investments, owned at 0.6, gives 300.
    // holdings_total can then add the exchange without counting those twice.
    return ownership(game) * (net_worth(game) - bonds_value(game) - investments_value(game));
}

double founder_equity(const Game& game) { return founder_equity(game, net_worth(game), ownership(game)); }

double founder_equity(const Game& game, double worth, double owned) {
    if (bankrupt(game)) return 0;
    const bool voted_out = game.finished && game.verdict == "ousted"; // a shareholder like any other
    // Owned at 0.6, a worth of 500 counts as 300, but -500 counts in full as -500, or as 0 once
    // voted out.
    if (worth < 0) return voted_out ? 0 : worth;
    return owned * worth;
}

// Comparing with exactly 0 works because the bankrupt and voted-out cases return a plain 0.
bool rid_of_debts(const Game& game) { return founder_equity(game) == 0 && net_worth(game) < 0; }

double holdings_total(const Game& game) { return exchange_value(game) + std::max(0.0, stake_value(game)); }

double personal_worth(const Game& game) {
    // Company bonds, rival shares and subsidiaries are missing here on purpose of the sum: they
    // come in through founder_equity.
    return game.personal_cash + chips_value(game) + crypto_value(game) + penny_value(game) + luxury_value(game) +
           forex_value(game) + prediction_value(game) + venture_at_cost(game) + founder_equity(game);
}

double company_valuation(const Game& game) {
    // Losses do pull this down, unlike in the rich list; only the total stops at 0.
    return std::max(0.0, net_worth(game) + Db::EARNINGS_MULTIPLE * statement(game, 12).net);
}

double fair_share_price(const Game& game) {
    return game.companies.empty() ? 0 : company_valuation(game) / std::max(game.player().shares_out, 1.0);
}

// A book of 1000 with 200 of capital brings 550 + 200 = 750.
double salvage_value(const Unit& unit) { return unit.book * 0.55 + unit.capital; }

} // namespace quorvane
