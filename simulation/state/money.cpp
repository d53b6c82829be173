#include "simulation/state/money.h"

#include <algorithm>

namespace quorvane {

double spending_power(const Company& co) { return std::max(0.0, co.budget); }

double spending_power(const Game& game) { return game.companies.empty() ? 0 : spending_power(game.player()); }

void _spend(Company& co, double amount) { co.budget = std::max(0.0, co.budget - std::max(0.0, amount)); }

} // namespace quorvane
