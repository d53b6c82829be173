/*
 * Moves exchange rates month by month and runs the founder's leveraged positions on them. A tick
 * moves the rates, then adds carry and interest to the positions, then closes those whose equity
 * has sunk to the maintenance margin. Opening takes the margin out of personal cash, and closing
 * pays back what the equity leaves after the fee. In between, costs and income gather in the
 * position's book, apart from the cash. The rates draw from a generator of their own, which
 * _spawn_forex seeds, so that has to run before the first tick.
 */
#include "simulation/markets/forex.h"

#include "base/clamp.h"
#include "base/text.h"
#include "catalogue/markets.h"
#include "simulation/founder/tax.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"
#include "simulation/worth/holdings_value.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// A rate cannot fall below this share of its anchor: an anchor of 1.20 holds the rate at 0.06 or
// more.
constexpr double LOWEST_AGAINST_ANCHOR = 0.05;
constexpr size_t MONTHS_OF_RATES = 120;

std::string code_of(const Game& game, const ForexPosition& position) {
    const ForexPair* pair = fx_by_id(game, position.cur);
    return pair ? pair->code : "FX";
}

std::string_view side_name(int side) { return side > 0 ? "long" : "short"; }

void move_rate(Game& game, ForexPair& pair) {
    pair.last = pair.rate;
    const double drift = -fx_carry(pair) / 12 * Db::FOREX_PARITY;
    pair.anchor = std::max(pair.anchor * (1 + drift), LOWEST_RATE);
    const double pull = (pair.anchor / std::max(pair.rate, LOWEST_RATE) - 1) * Db::FOREX_REVERSION;
    const double shock = game._fx_rng.normal(0, pair.vol);
    pair.rate = std::max(pair.rate * (1 + pull + drift + shock), pair.anchor * LOWEST_AGAINST_ANCHOR);
    pair.hist.push_back(pair.rate);
    if (pair.hist.size() > MONTHS_OF_RATES) pair.hist.erase(pair.hist.begin());
}

// A month of carry, less the interest on what was borrowed.
void accrue(const Game& game, ForexPosition& position) {
    const ForexPair* pair = fx_by_id(game, position.cur);
    if (!pair) return;
    // The side gives the sign: at a carry of 0.06 a long position gains 0.005 of its notional in a
    // month and a short one pays as much.
    position.book += fx_notional(position) * position.side * fx_carry(*pair) / 12;
    // Interest falls on the borrowed part alone: a margin of 1000 at leverage 5 pays on 4000, at
    // leverage 1 on nothing. FOREX_FINANCE is a monthly rate here, as it is not divided by 12.
    position.book -= position.margin * (position.lev - 1) * Db::FOREX_FINANCE;
}

bool is_called(const Game& game, const ForexPosition& position) {
    return fx_by_id(game, position.cur) && fx_equity(game, position) <= position.margin * Db::FOREX_MAINTENANCE;
}

void call_margin(Game& game, const ForexPosition& position) {
    const double left = fx_equity(game, position);
    const std::string code = code_of(game, position);
    game.personal_cash += left;
    push_news(game,
              fill("Margin call: your %sx %s position was closed out. %s came back.", std::to_string(position.lev),
                   code, fmt_money(left)),
              "finance");
    log_event(game, "loss", fill("Margin call on %s.", code));
}

} // namespace

void _spawn_forex(Game& game) {
    // Mixing FOREX_DICE into the seed gives the rates a sequence of their own that still follows
    // from the game's seed.
    game._fx_rng.set_seed(game._rng.seed() ^ FOREX_DICE);
    game.forex.clear();
    game.fx_book.clear();
    game._next_fx = 1;
    for (const Db::ForexPair& row : Db::FOREX_PAIRS) {
        ForexPair pair;
        pair.id = row.id;
        pair.code = row.code;
        pair.name = row.name;
        pair.desc = row.desc;
        pair.yield = row.yield;
        pair.vol = row.vol;
        pair.rate = pair.anchor = pair.last = row.rate;
        game.forex.push_back(std::move(pair));
    }
}

void _tick_forex(Game& game) {
    // The margin test needs this month's rate and this month's carry, so both loops come before
    // it.
    for (ForexPair& pair : game.forex) move_rate(game, pair);
    for (ForexPosition& position : game.fx_book) accrue(game, position);
    std::vector<ForexPosition> called;
    // The called positions are copied out and leave the book first, so while call_margin pays them
    // out none is both paid and still held.
    std::erase_if(game.fx_book, [&](const ForexPosition& position) {
        if (!is_called(game, position)) return false;
        called.push_back(position);
        return true;
    });
    for (const ForexPosition& position : called) call_margin(game, position);
}

double fx_carry(const ForexPair& pair) { return pair.yield - Db::FOREX_USD_YIELD; }

std::string fmt_rate(double rate) { return fill("%.4f", rate); }

double fx_closing_fee(const ForexPosition& position) { return fx_notional(position) * Db::FOREX_SPREAD; }

// The founder can lose the margin but owes nothing beyond it: a fee larger than the equity gives
// 0.
double fx_payout(const Game& game, const ForexPosition& position) {
    return std::max(0.0, fx_equity(game, position) - fx_closing_fee(position));
}

double fx_room(const Game& game, const ForexPosition& position) {
    const double spare = fx_equity(game, position) - position.margin * Db::FOREX_MAINTENANCE;
    const ForexPair* pair = fx_by_id(game, position.cur);
    // The notional is scaled by the move since entry to stand at today's rate. A notional of 5000
    // entered at 1.00 counts as 5500 at 1.10, and spare equity of 550 then leaves room for a move
    // of 0.1.
    const double moved = pair ? pair->rate / std::max(position.entry, LOWEST_RATE) : 1;
    return std::max(0.0, spare / std::max(fx_notional(position) * moved, 1.0));
}

double fx_opening_room(int leverage) { return (1 - Db::FOREX_MAINTENANCE) / std::max(leverage, 1); }

bool can_open_forex(const Game& game, std::string_view pair, double margin, int leverage) {
    return fx_by_id(game, pair) && std::ranges::find(Db::FOREX_LEVERAGE, leverage) != Db::FOREX_LEVERAGE.end() &&
           margin >= Db::FOREX_MIN_MARGIN && game.personal_cash >= margin;
}

bool open_forex(Game& game, std::string_view pair, int side, double margin, int leverage) {
    // The check below runs on what spendable returns and not on the margin asked for, so the
    // reduced sum has to reach the minimum margin too.
    const double paid = spendable(margin, game.personal_cash);
    if (!can_open_forex(game, pair, paid, leverage)) return false;
    const ForexPair& chosen = *fx_by_id(game, pair);
    game.personal_cash -= paid;
    ForexPosition position;
    position.id = game._next_fx++;
    position.cur = chosen.id;
    // Exactly 1 or -1, since accrue multiplies by it. A side of 0 goes long.
    position.side = side >= 0 ? 1 : -1;
    position.margin = paid;
    position.lev = leverage;
    position.entry = chosen.rate;
    position.opened = game.months_elapsed;
    // The opening spread is charged to the book on the full leveraged sum, not to cash: a margin
    // of 1000 at leverage 5 starts behind by the spread on 5000.
    position.book = -paid * leverage * Db::FOREX_SPREAD;
    game.fx_book.push_back(position);
    log_event(game, "deal",
              fill("Went %s %s at %s, %sx.", side_name(position.side), chosen.code, fmt_rate(chosen.rate),
                   std::to_string(leverage)));
    game.state_changed.emit();
    return true;
}

bool close_forex(Game& game, int position) {
    const auto found = std::ranges::find(game.fx_book, position, &ForexPosition::id);
    if (found == game.fx_book.end()) return false;
    // A copy, because the erase below ends the life of the element while its margin, side and pair
    // are still needed for the news.
    const ForexPosition closed = *found;
    const double payout = fx_payout(game, closed);
    game.personal_cash += payout;
    game.fx_book.erase(found);
    _book_gain(game, payout, closed.margin, "a currency position");
    const double gain = payout - closed.margin;
    push_news(game,
              fill("Closed %s %s: %s %s.", side_name(closed.side), code_of(game, closed), gain >= 0 ? "up" : "down",
                   fmt_money(std::abs(gain))),
              "finance");
    game.state_changed.emit();
    return true;
}

} // namespace quorvane
