/*
 * Moves money between the founder's pocket, the company's cash and shares, and stakes in rivals.
 * Each operation first cuts the request to what can be paid or held, returns without a trace if
 * nothing is left, and otherwise changes both sides together, tells the news and emits
 * state_changed. New shares are priced from company_valuation, while personal investment and
 * buybacks use the company's share_price. Rival stakes carry their total cost along with the count
 * held, so that a sale can work out its gain.
 */
#include "simulation/equity.h"

#include "base/clamp.h"
#include "base/text.h"
#include "simulation/books.h"
#include "simulation/coins.h"
#include "simulation/credit.h"
#include "simulation/forex.h"
#include "simulation/format.h"
#include "simulation/luxuries.h"
#include "simulation/news.h"
#include "simulation/pennies.h"
#include "simulation/predictions.h"
#include "simulation/trading.h"
#include "simulation/utilities.h"
#include "simulation/valuation.h"
#include "simulation/ventures.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double MOST_SHARES = 1e15; // in one issue: above it a count is no longer exact

// How many whole shares a purse pays for.
double affordable(double purse, double price) { return std::floor(std::max(0.0, purse) / std::max(price, 0.01)); }

std::string percent_owned(double share) { return fill("%.1f%%", share * 100); }

} // namespace

// The company counts by the founder's part alone: with 60% of a company worth 500,000, it adds
// 300,000 to the pocket and the private holdings. Ventures enter at cost.
double personal_worth(const Game& game) {
    return game.personal_cash + crypto_value(game) + penny_value(game) + luxury_value(game) + forex_value(game) +
           prediction_value(game) + venture_at_cost(game) + ownership(game) * net_worth(game);
}

void invest_personal(Game& game, double amount) {
    const double paid = spendable(amount, game.personal_cash);
    if (paid <= 0 || game.companies.empty()) return;
    Company& co = game.player();
    // New shares are created for the money, fractions included, so both counts below must rise by
    // the same number: 1,000 at a price of 4 makes 250. The floor keeps the division finite when
    // the price is 0.
    const double shares = paid / std::max(co.share_price, 0.01);
    co.shares_out += shares;
    co.owner_shares += shares;
    game.personal_cash -= paid;
    co.cash += paid;
    push_news(game, fill("You invested %s of your own money. You now own %s.", fmt_money(paid),
                         percent_owned(ownership(game))));
    game.state_changed.emit();
}

double max_dividend(const Game& game) { return std::max(0.0, game.cash()); }

void pay_dividend(Game& game, double total) {
    const double paid = spendable(total, max_dividend(game));
    if (paid <= 0) return;
    // The whole dividend leaves the company, but only the founder's part arrives: 10,000 at 60%
    // ownership brings 6,000, which also counts as taxable income.
    const double mine = paid * ownership(game);
    game.player().cash -= paid;
    game.personal_cash += mine;
    game._taxable_personal += mine;
    push_news(game, fill("Paid a %s dividend; %s of it reached you.", fmt_money(paid), fmt_money(mine)));
    game.state_changed.emit();
}

// Net worth plus a multiple of the net result over twelve months. Losses pull it down, but never
// below 0.
double company_valuation(const Game& game) {
    return std::max(0.0, net_worth(game) + EARNINGS_MULTIPLE * statement(game, 12).net);
}

double fair_share_price(const Game& game) {
    return game.companies.empty() ? 0 : company_valuation(game) / std::max(game.player().shares_out, 1.0);
}

// The new shares are valued as part of the enlarged count: 100,000 on top of 900,000 are a tenth
// of the valuation, before SHARE_DISCOUNT.
double share_issue_value(const Game& game, double count) {
    if (game.companies.empty()) return 0;
    return company_valuation(game) * count / std::max(game.player().shares_out + count, 1.0) * SHARE_DISCOUNT;
}

// With 20 million shares out, a fiftieth is 400,000, or four blocks. Small companies still trade
// one whole block.
double share_lot(const Game& game) {
    constexpr double BLOCK = 100'000;
    return std::max(BLOCK, std::round(game.player().shares_out * 0.02 / BLOCK) * BLOCK);
}

void issue_shares(Game& game, double count) {
    const double issued = std::floor(count);
    // The comparisons are negated so that a count that is not a number is refused too.
    if (!(issued > 0) || !(issued <= MOST_SHARES) || game.companies.empty()) return;
    Company& co = game.player();
    // Must come before shares_out grows, because share_issue_value adds the new shares itself.
    const double proceeds = share_issue_value(game, issued);
    co.shares_out += issued;
    co.cash += proceeds;
    push_news(game, fill("Issued %s shares, raising %s. You now own %s.", fmt_int(issued), fmt_money(proceeds),
                         percent_owned(ownership(game))));
    game.state_changed.emit();
}

// The founder's own shares cannot be bought back, so the limit is the smaller of what others hold
// and what the cash pays for at the premium.
double max_buyback(const Game& game) {
    if (game.companies.empty()) return 0;
    const Company& co = game.player();
    return std::min(co.shares_out - co.owner_shares, affordable(co.cash, co.share_price * SHARE_PREMIUM));
}

void buy_back_shares(Game& game, double count) {
    const double bought = spendable(std::floor(count), max_buyback(game));
    if (bought <= 0) return;
    Company& co = game.player();
    co.cash -= bought * co.share_price * SHARE_PREMIUM;
    // The shares are cancelled while owner_shares stays, so the founder's part grows.
    co.shares_out -= bought;
    push_news(game, fill("Bought back %s shares. You now own %s.", fmt_int(bought), percent_owned(ownership(game))));
    game.state_changed.emit();
}

Rival* rival_by_name(Game& game, std::string_view name) {
    const auto found = std::ranges::find(game.rivals, name, &Rival::name);
    return found == game.rivals.end() ? nullptr : &*found;
}

const Rival* rival_by_name(const Game& game, std::string_view name) {
    const auto found = std::ranges::find(game.rivals, name, &Rival::name);
    return found == game.rivals.end() ? nullptr : &*found;
}

double rival_stake(const Rival& rival) { return std::clamp(rival.held / std::max(rival.shares, 1.0), 0.0, 1.0); }

int rival_logo_index(const Rival& rival) { return rival.logo; }

double rival_market_cap(const Rival& rival) { return rival.price * rival.shares; }

void buy_rival_shares(Game& game, std::string_view name, double count) {
    Rival* rival = rival_by_name(game, name);
    if (!rival || game.companies.empty() || in_session(game, rival->name)) return;
    Company& co = game.player();
    // Owning an exchange waives the premium on purchases; sales are discounted either way.
    const double price = rival->price * (own_count(co, "exchange") > 0 ? 1 : SHARE_PREMIUM);
    const double bought =
        spendable(std::floor(count), std::min(rival->shares - rival->held, affordable(co.cash, price)));
    if (bought <= 0) return;
    const double stake_before = rival_stake(*rival);
    co.cash -= bought * price;
    rival->cost += bought * price;
    rival->held += bought;
    const double stake = rival_stake(*rival);
    // Told only when this purchase crosses the threshold, not on later ones.
    if (stake_before < CONTROL && stake >= CONTROL)
        push_news(game, fill("You now control %s with %s of its shares.", rival->name, percent_owned(stake)));
    game.state_changed.emit();
}

void sell_rival_shares(Game& game, std::string_view name, double count) {
    Rival* rival = rival_by_name(game, name);
    if (!rival || game.companies.empty() || in_session(game, rival->name)) return;
    const double sold = spendable(std::floor(count), rival->held);
    if (sold <= 0) return;
    const double proceeds = sold * rival->price * SHARE_DISCOUNT;
    // Average cost: selling 40 of 100 shares that cost 1,000 has a basis of 400 and leaves 600.
    // Proceeds of 500 would then be a gain of 100.
    const double basis = rival->cost * sold / rival->held;
    const double gain = proceeds - basis;
    // Uses the old count, so held must be reduced after it.
    rival->cost *= 1 - sold / rival->held;
    rival->held -= sold;
    Company& co = game.player();
    co.cash += proceeds;
    co.rec.trading += gain;
    co.rec.share_sales += gain;
    _rebook(co);
    if (std::abs(gain) > 1)
        push_news(game,
                  fill("Sold %s of %s: %s %s on the position.", fmt_money(proceeds), rival->name,
                       gain >= 0 ? "a gain of" : "a loss of", fmt_money(std::abs(gain))),
                  "finance");
    game.state_changed.emit();
}

} // namespace quorvane
