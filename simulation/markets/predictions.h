// Bets on what the world will look like in a few months.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// Whether a question is closed: the firm or the coin is gone, or the player has seen how the coin's last month goes.
bool answer_is_known(const Game& game, const Prediction& question);
// Buys the yes side for a `side` above 0, else the no side; an opposite position is sold first.
bool bet_prediction(Game& game, int id, int side, double spend);
// Sells the whole position; returns what it brought.
double close_prediction(Game& game, int id);
// Who buys a firm decides the question whether it goes on trading: such bets are called off, and the stakes come back.
void _call_off_bets(Game& game, std::string_view firm);
void _tick_predictions(Game& game);

// What a share of yes should cost.
double _prediction_fair(const Game& game, const Prediction& question);

} // namespace quorvane
