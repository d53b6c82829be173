// Bets on what the world will look like in a few months.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// Buys the yes side for a `side` above 0, else the no side; an opposite position is sold first.
bool bet_prediction(Game& game, int id, int side, double spend);
// Sells the whole position; returns what it brought.
double close_prediction(Game& game, int id);
void _tick_predictions(Game& game);

// What a share of yes should cost.
double _prediction_fair(const Game& game, const Prediction& question);

} // namespace quorvane
