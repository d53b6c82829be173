// What a company and the markets begin with.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

// Every product of the run at its base price, in a market at rest; or the newest product alone.
void _open_markets(Game& game);
void _open_market(Game& game, int product);

Company _make_company(Game& game, std::string_view name, double capital, bool is_player);
// Makes room for the next product in a company's lists. Of an invention it knows little.
void _add_product(const Game& game, Company& co, int product);

} // namespace quorvane
