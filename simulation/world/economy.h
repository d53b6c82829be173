// The national economy and the world's commodity prices, which move every month and give way to large trades.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

void _tick_economy(Game& game);
double economy_band(const Game& game); // how far from 1 the economy strays at most
void _tick_prices(Game& game);

// How many units it takes to move a product's market.
double market_depth(const Game& game, int product);
// Notes units bought from the market, or sold into it when below 0.
void _note_market(Game& game, int product, double quantity);
void market_pressure_add(Game& game, int product, double amount);
double market_pressure(const Game& game, int product);

// What a product's market looks like to a trader.
enum class Supply : unsigned char { Steady, Tight, Glut };
Supply market_supply(const Game& game, int product);
// How far the price has moved from the catalogue's, as a share of it.
double price_drift(const Game& game, int product);

} // namespace quorvane
