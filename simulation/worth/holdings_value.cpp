#include "simulation/worth/holdings_value.h"

#include "simulation/state/business_state.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

double crypto_value(const Game& game) {
    double value = 0;
    for (const Coin& coin : game.coins) value += coin.held * coin.price;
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
    if (!pair) return position.margin;
    const double move = pair->rate / std::max(position.entry, LOWEST_RATE) - 1;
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

} // namespace quorvane
