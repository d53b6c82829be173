/*
 * Moves the national economy and the market prices on by one step per tick. Trades made between
 * ticks gather in _market_flow; _tick_prices weighs them against market_depth, turns them into a
 * lasting pressure and empties the flow. Pressure and the economy set the level that each price
 * drifts towards. Both ticks draw from the run's generator, so adding, dropping or reordering
 * draws changes all later chance in a run.
 */
#include "simulation/world/economy.h"

#include "catalogue/economy.h"
#include "simulation/world/world.h"

#include <algorithm>

namespace quorvane {

void _tick_economy(Game& game) {
    const double vol = game.rules.econ_vol();
    const double draw = game._rng.uniform(-vol, vol);
    // The drift carries over from tick to tick, which gives the economy longer swings instead of
    // mere noise. With a volatility of 0.02 it stays within 0.05 either way.
    game._econ_drift = std::clamp(game._econ_drift + draw + game.rules.econ_bias(), -2.5 * vol, 2.5 * vol);
    const double band = economy_band(game);
    const double pull = (game.economy - 1) * Db::ECON_REVERSION;
    // The pull grows with the distance from 1 and is taken from the value before this step. At a
    // volatility of 0.02 the band is 0.22, so the economy stays from 0.78 to 1.22.
    game.economy = std::clamp(game.economy + game._econ_drift - pull, 1 - band, 1 + band);
}

double economy_band(const Game& game) { return 0.14 + 4 * game.rules.econ_vol(); }

void _tick_prices(Game& game) {
    const double vol = game.rules.price_vol();
    for (const int product : game.products.all_ids()) {
        const auto i = static_cast<size_t>(product);
        const double base = Db::base_price(game.products, product);
        double& pressure = game._market_pressure[i];
        double& price = game.market_price[i];

        const double flow = game._market_flow[i] / market_depth(game, product);
        // Emptied once read, so each trade enters the pressure a single time.
        game._market_flow[i] = 0;
        // Moves part of the way to the latest flow, so without new trades the pressure fades
        // towards 0.
        pressure = std::clamp(pressure + (flow - pressure) * Db::PRESSURE_DECAY, Db::PRESSURE_MIN, Db::PRESSURE_MAX);
        const double anchor = base * game.economy * (1 + Db::PRESSURE_GAIN * pressure);
        const double draw = game._rng.uniform(-vol, vol);
        // Closes 14% of the gap to the anchor and adds noise in proportion to the price: at 100
        // with an anchor of 120 and a draw of 0.01, it becomes 100 + 2.8 + 1 = 103.8.
        price += (anchor - price) * 0.14 + price * draw;
        // Only a shortage lifts the ceiling: 1.45 times the base at a pressure of 0 or below, 2
        // times at a pressure of 1.
        price = std::clamp(price, 0.7 * base, base * (1.45 + 0.55 * std::max(0.0, pressure)));
    }
}

double market_depth(const Game& game, int product) {
    // At least 1, since _tick_prices divides by it.
    return std::max(1.0, Db::reference_volume(game.products, product) * Db::MARKET_DEPTH * reachable_cities(game));
}

void _note_market(Game& game, int product, double quantity) {
    if (product >= 0 && product < game.products.size()) game._market_flow[static_cast<size_t>(product)] += quantity;
}

// Takes effect at once, unlike _note_market, whose units wait for the next _tick_prices.
void market_pressure_add(Game& game, int product, double amount) {
    if (product < 0 || product >= game.products.size()) return;
    double& pressure = game._market_pressure[static_cast<size_t>(product)];
    pressure = std::clamp(pressure + amount, Db::PRESSURE_MIN, Db::PRESSURE_MAX);
}

double market_pressure(const Game& game, int product) {
    if (product < 0 || product >= game.products.size()) return 0;
    return game._market_pressure[static_cast<size_t>(product)];
}

Supply market_supply(const Game& game, int product) {
    constexpr double NOTICEABLE = 0.08;
    const double pressure = market_pressure(game, product);
    // Exactly 0.08 either way is still Steady, and so is an unknown product, whose pressure reads
    // as 0.
    return pressure > NOTICEABLE ? Supply::Tight : pressure < -NOTICEABLE ? Supply::Glut : Supply::Steady;
}

double price_drift(const Game& game, int product) {
    return game.market_price[product] / std::max(game.products[product].base, 0.01) - 1;
}

} // namespace quorvane
