#include "simulation/credit.h"

namespace quorvane {

double co_credit_room(const Game&, const Company&) { return 0; }
double credit_limit(const Game&) { return 0; }
double spending_power(const Company&) { return 0; }
double spending_power(const Game&) { return 0; }
void _spend(Company&, double) {}
void take_loan(Game&, double) {}
void repay_loan(Game&, double) {}
double _interest_rate(const Game&, const Company&) { return 0; }
double effective_interest_rate(const Game&) { return 0; }
double ownership(const Game&) { return 0; }
bool under_harness(std::span<const std::string>) { return false; }

} // namespace quorvane
