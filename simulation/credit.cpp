/*
 * Sets how much a company may owe and at what rate, and moves loans in and out of the player's
 * company. The credit room is worked out from assets and debt on each call, so a loan or a
 * repayment shows in the next limit. The month's budget is a separate allowance, which loans do
 * not touch. The functions that take only the game check for an empty company list before they ask
 * for the player.
 */
#include "simulation/credit.h"

#include "base/clamp.h"
#include "catalogue/ventures.h"
#include "simulation/executives.h"
#include "simulation/luxuries.h"
#include "simulation/utilities.h"
#include "simulation/valuation.h"

#include <algorithm>

namespace quorvane {

double co_credit_room(const Game& game, const Company& co) {
    double assets = co_assets(game, co);
    if (co.is_player) assets += investments_value(game);
    // With assets of 1,000,000 and a debt of 400,000 the room is 200,000; a debt above the ratio
    // gives 0.
    return std::max(0.0, assets * CREDIT_RATIO - co.debt);
}

double credit_limit(const Game& game) { return game.companies.empty() ? 0 : co_credit_room(game, game.player()); }

double spending_power(const Company& co) { return std::max(0.0, co.budget); }

double spending_power(const Game& game) { return game.companies.empty() ? 0 : spending_power(game.player()); }

// A negative amount counts as 0, so it cannot raise the budget.
void _spend(Company& co, double amount) { co.budget = std::max(0.0, co.budget - std::max(0.0, amount)); }

void take_loan(Game& game, double amount) {
    const double loan = spendable(amount, credit_limit(game));
    if (loan <= 0) return;
    Company& co = game.player();
    co.debt += loan;
    co.cash += loan;
    co.borrowed_month = game.months_elapsed;
    game.state_changed.emit();
}

void repay_loan(Game& game, double amount) {
    // Limited by both debt and cash: owing 500 with 300 in hand allows 300.
    const double paid = spendable(amount, std::min(game.debt(), game.cash()));
    if (paid <= 0) return;
    Company& co = game.player();
    co.debt -= paid;
    co.cash -= paid;
    game.state_changed.emit();
}

double _interest_rate(const Game& game, const Company& co) {
    const double base = game.rules.interest();
    double rate = base;
    // Reductions multiply: a perk of 0.1, the bank and an officer's 0.1 leave 0.9 * 0.6 * 0.9 =
    // 0.486 of the base, before the floor.
    if (co.is_player) rate *= 1 - std::clamp(luxury_effect(game, Db::Perk::CREDIT), 0.0, 0.2);
    if (own_count(co, "natbank") > 0) rate *= 0.6;
    rate *= 1 - exec_effect(co, "cfo");
    // Nobody borrows more cheaply than the Treasury.
    return std::max(rate, base * Db::TREASURY_SPREAD * 1.05);
}

double effective_interest_rate(const Game& game) {
    return game.companies.empty() ? game.rules.interest() : _interest_rate(game, game.player());
}

double ownership(const Game& game) {
    if (game.companies.empty()) return 0;
    const Company& co = game.player();
    return std::clamp(co.owner_shares / std::max(co.shares_out, 1.0), 0.0, 1.0);
}

} // namespace quorvane
