// What a company may borrow, what it pays for it, and what it may spend within a month.
#pragma once

#include "simulation/game.h"

namespace quorvane {

inline constexpr double CREDIT_RATIO = 0.6;           // the share of its assets that a company may owe
inline constexpr double OPERATING_CREDIT_SHARE = 0.5; // the share of its credit room that a month may spend

double co_credit_room(const Game& game, const Company& co);
double credit_limit(const Game& game);

double spending_power(const Company& co);
double spending_power(const Game& game); // of the player's company
// Lowers what the month may still spend; the cash is the caller's to take.
void _spend(Company& co, double amount);

void take_loan(Game& game, double amount);
void repay_loan(Game& game, double amount);
double _interest_rate(const Game& game, const Company& co); // a year
double effective_interest_rate(const Game& game);

// The founder's share of the player's company.
double ownership(const Game& game);

} // namespace quorvane
