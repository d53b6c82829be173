/*
 * Trades whole shares of rival firms for the player's company, outside a trading session. An order
 * pays a premium over the share's value and a sale takes a discount, unless the company owns what
 * waives the spread. The holding and its cost are kept on the rival itself, and control, dividends
 * and resale value follow from that stake.
 */
#include "simulation/markets/rival_shares.h"

#include "base/clamp.h"
#include "base/text.h"
#include "catalogue/firms.h"
#include "simulation/company/shares.h"
#include "simulation/markets/trading.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/state/position.h"
#include "simulation/worth/rival_worth.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// What a sale leaves of the shares' value
double sale_share(const Company& co) { return pays_spread(co) ? Db::SHARE_DISCOUNT : 1; }

} // namespace

bool pays_spread(const Company& co) { return owning_gives(co, Db::Gift::SHARE_SPREAD) == 0; }

double order_price(const Company& co, const Rival& rival) {
    return share_value(rival) * (pays_spread(co) ? Db::SHARE_PREMIUM : 1);
}

bool controls(const Rival& rival) { return rival_stake(rival) >= Db::CONTROL; }

// Aims one point above the threshold. With a threshold of 0.5, 1000 shares and 200 held, 310 are
// missing.
double shares_to_control(const Rival& rival) { return std::max(0.0, (Db::CONTROL + 0.01) * rival.shares - rival.held); }

// A rival that makes a loss pays nothing, rather than charging its holders.
double monthly_dividend(const Rival& rival) {
    return rival_stake(rival) * std::max(0.0, rival.earnings) * Db::PAYOUT_RATIO;
}

double rival_shares_bid(const Game& game) {
    return game.companies.empty() ? 0 : rival_shares_value(game) * sale_share(game.player());
}

void buy_rival_shares(Game& game, std::string_view name, double count) {
    Rival* rival = rival_by_name(game, name);
    // An open session works on its own copy of the holding and cost and writes it back when it
    // settles, so an order in the same firm would be overwritten.
    if (!rival || game.companies.empty() || in_session(game, rival->name)) return;
    Company& co = game.player();
    const double price = order_price(co, *rival);
    // Limited by the shares that others own and by what the cash can pay; the wanted count is
    // rounded down first.
    const double bought =
        spendable(std::floor(count), std::min(rival->shares - rival->held, affordable(co.cash, price)));
    if (bought <= 0) return;
    // Read before the holding grows, so the news comes with the order that crosses the threshold
    // and not with later ones.
    const bool controlled = controls(*rival);
    pay(co, bought * price, For::CAPITAL);
    rival->cost += bought * price;
    rival->held += bought;
    if (!controlled && controls(*rival))
        push_news(game,
                  fill("You now control %s with %s of its shares.", rival->name, percent_owned(rival_stake(*rival))));
    game.state_changed.emit();
}

void sell_rival_shares(Game& game, std::string_view name, double count) {
    Rival* rival = rival_by_name(game, name);
    if (!rival || game.companies.empty() || in_session(game, rival->name)) return;
    const SoldPart sold = take_units(*rival, spendable(std::floor(count), rival->held));
    if (sold.units <= 0) return;
    Company& co = game.player();
    const double proceeds = sold.units * share_value(*rival) * sale_share(co);
    // Measured against the cost of the shares sold: proceeds of 1000 on a basis of 800 are a gain
    // of 200. Differences of up to 1 are booked but make no news.
    const double gain = proceeds - sold.basis;
    sell_shares(co, proceeds, sold.basis);
    if (std::abs(gain) > 1)
        push_news(game,
                  fill("Sold %s of %s: %s %s on the position.", fmt_money(proceeds), rival->name,
                       gain >= 0 ? "a gain of" : "a loss of", fmt_money(std::abs(gain))),
                  "finance");
    game.state_changed.emit();
}

} // namespace quorvane
