/*
 * Prices what is held on each market from the game as it stands, and changes nothing. Most totals
 * add up one book of holdings. While a month is traded by hand, session_price and the count held
 * in the session stand in for a coin's own price and count. Table chips are the odd one out: their
 * worth also depends on what the losing rivals can pay, which table_limit decides.
 */
#include "simulation/worth/holdings_value.h"

#include "simulation/state/business_state.h"
#include "simulation/state/find.h"
#include "simulation/worth/rival_worth.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

// A step past the end stays on the last price: with 30 prices, step 35 reads index 29.
double session_price(const Game& game) {
    if (!game.session || game.session->path.empty()) return 0;
    const int last = static_cast<int>(game.session->path.size()) - 1;
    return game.session->path[static_cast<size_t>(std::clamp(game.session->step, 0, last))];
}

double coin_value(const Game& game, const Coin& coin) {
    // The session's count replaces coin.held and is not added to it, or the same coins would count
    // twice.
    const bool open = game.session && game.session->coin == coin.id;
    return open ? game.session->held * session_price(game) : coin.held * coin.price;
}

double crypto_value(const Game& game) {
    double value = 0;
    for (const Coin& coin : game.coins) value += coin_value(game, coin);
    return value;
}

double penny_value(const Game& game) {
    double value = 0;
    for (const PennyStock& stock : game.pennies) value += stock.held * stock.price;
    return value;
}

const ForexPair* fx_by_id(const Game& game, std::string_view pair) {
    const auto found = std::ranges::find(game.forex, pair, &ForexPair::id);
    return found == game.forex.end() ? nullptr : &*found;
}

double fx_notional(const ForexPosition& position) { return position.margin * position.lev; }

double fx_equity(const Game& game, const ForexPosition& position) {
    const ForexPair* pair = fx_by_id(game, position.cur);
    // Without a rate there is no move to measure, so the margin alone counts and position.book is
    // left out.
    if (!pair) return position.margin;
    const double move = pair->rate / std::max(position.entry, LOWEST_RATE) - 1;
    // Margin 100 at lev 10 and side 1, entered at 1.00 and now at 1.05, gives 100 + 1000 * 0.05 =
    // 150 plus book. A loss beyond the margin stops at 0.
    return std::max(0.0, position.margin + fx_notional(position) * position.side * move + position.book);
}

double forex_value(const Game& game) {
    double value = 0;
    for (const ForexPosition& position : game.fx_book) value += fx_equity(game, position);
    return value;
}

double venture_at_cost(const Game& game) {
    double cost = 0;
    for (const VentureStake& stake : game.venture_book) cost += stake.invested;
    return cost;
}

double bonds_value(const Game& game) {
    double value = 0;
    for (const Bond& bond : game.bonds) value += bond.face;
    return value;
}

double prediction_value(const Game& game) {
    double value = 0;
    for (const Prediction& question : game.predictions)
        if (std::abs(question.held) >= LEAST_SHARES)
            value += std::abs(question.held) * std::clamp(price_of_side(question, question.held > 0), 0.0, 1.0);
    return value;
}

double chips_value(const Game& game) {
    if (!game.table) return 0;
    const RingTable& table = *game.table;
    const double won = table.seats[0].stack - table.buyin;
    double unpaid = 0;
    for (const TableSeat& seat : table.seats) {
        // What stands in seat.total is not lost yet. A buy-in of 1000 with 500 in the stack and
        // 200 in total has lost 300.
        const double lost = table.buyin - seat.stack - seat.total;
        if (&seat == &table.seats[0] || lost <= 0) continue;
        unpaid += std::max(
            0.0, lost - (is_rival(game, seat.rival) ? table_limit(game.rivals[static_cast<size_t>(seat.rival)]) : 0.0));
    }
    // Bought in for 1000 and now at 2500, the founder has won 1500. If a rival lost 1000 but can
    // pay only 400, 600 stays unpaid and 1900 goes home.
    return table.buyin + won - std::min(unpaid, std::max(0.0, won)); // only a winner misses it
}

} // namespace quorvane
