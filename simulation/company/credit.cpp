/*
 * Works out how much a company can borrow and spend, moves loans in and out, and sets the price of
 * debt. Credit room follows from assets and debt, the month's budget from cash and that room, and
 * the checks on new lines and buildings from the budget.
 */
#include "simulation/company/credit.h"

#include "base/clamp.h"
#include "catalogue/economy.h"
#include "catalogue/ventures.h"
#include "simulation/business/building.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/find.h"
#include "simulation/state/money.h"
#include "simulation/state/posts.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

// With assets of 10 million and a debt of 4 million, the room is 6 - 4 = 2 million. A company that
// owes more than its share has none, rather than a negative one.
double co_credit_room(const Game& game, const Company& co) {
    double assets = co_assets(game, co);
    if (co.is_player) assets += investments_value(game);
    return std::max(0.0, assets * CREDIT_RATIO - co.debt);
}

double credit_limit(const Game& game) { return game.companies.empty() ? 0 : co_credit_room(game, game.player()); }

double month_budget(const Game& game, const Company& co) {
    return std::max(0.0, co.cash) + co_credit_room(game, co) * OPERATING_CREDIT_SHARE;
}

std::optional<double> left_by_lines(const Game& game, const Company& co) {
    // A field that is shut asks for no wages, but its goods must be bought until it opens.
    const double lines = std::max(full_work(game, co).before, full_work(game, co, nullptr, true).before);
    return lines > 0 ? std::optional(month_budget(game, co) - lines) : std::nullopt;
}

// Two shortfalls count: the month's money must cover the price and the goods, while the till alone
// must cover the price.
MissingMoney missing_to_build(const Company& co, std::string_view building_type, double price, double left) {
    const double goods = Db::BUILDINGS[building_type].slots * BuildingType(building_type).slot_value() / 2;
    const double month_lacks = price + goods - left, till_lacks = price - co.cash;
    // Money of one's own is worth credit besides, and a loan takes some.
    const double by_saved = 1 + CREDIT_RATIO * OPERATING_CREDIT_SHARE;
    // A borrowed dollar adds one to cash, but its debt outweighs the credit it is worth by 0.4,
    // half of which the month loses: 0.8 remains, against 1.3 for a saved one. If the month lacks
    // 1,000,500 and the till less than either result, that means 770,000 to save or 1,251,000 to
    // borrow.
    const double by_borrowed = 1 - (1 - CREDIT_RATIO) * OPERATING_CREDIT_SHARE;
    const auto enough = [till_lacks](double sum) { return std::ceil(std::max({0.0, sum, till_lacks}) / 1000) * 1000; };
    return {enough(month_lacks / by_saved), enough(month_lacks / by_borrowed)};
}

bool may_lack_money(const Game& game, const Company& co, const Unit& unit, const UnitSlot& slot, const FullWork& cost) {
    const int product = slot.product.product();
    if (product < 0 || !unit.type.producing() || !slot.fresh || months_shut(game, unit) > 0) return false;
    if (Db::inputs_of(game.products, product).empty()) return false; // raw goods never wait for money
    // Lines ahead of this one are paid first, so it has to fit into what they leave.
    return cost.line > 0 && cost.before + cost.line > month_budget(game, co);
}

void take_loan(Game& game, double amount) {
    const double loan = spendable(amount, credit_limit(game));
    if (loan <= 0) return;
    Company& co = game.player();
    co.debt += loan;
    earn(co, loan, For::CAPITAL);
    // `pay_down_debt` skips the month noted here; otherwise the finance chief could hand a fresh
    // loan straight back.
    co.borrowed_month = game.months_elapsed;
    game.state_changed.emit();
}

void repay_loan(Game& game, double amount) {
    const double paid = spendable(amount, std::min(game.debt(), game.cash()));
    if (paid <= 0) return;
    Company& co = game.player();
    co.debt -= paid;
    pay(co, paid, For::CAPITAL);
    game.state_changed.emit();
}

double _interest_rate(const Game& game, const Company& co) {
    const double base = game.rules.interest();
    double rate = base;
    // The reductions multiply instead of adding up: 10% and 5% leave 0.9 * 0.95 = 0.855 of the
    // base rate. The luxuries' part, for the player only, stops at 20%.
    if (co.is_player) rate *= 1 - std::clamp(luxury_effect(game, Db::Perk::CREDIT), 0.0, 0.2);
    rate *= 1 - owning_gives(co, Db::Gift::INTEREST);
    rate *= 1 - exec_effect(co, "cfo");
    // Nobody borrows more cheaply than the Treasury.
    return std::max(rate, base * Db::TREASURY_SPREAD * 1.05);
}

double monthly_interest(const Game& game, const Company& co, double owed) {
    return owed * _interest_rate(game, co) / 12;
}

double monthly_principal(double owed) { return owed * Db::DEBT_AMORTISATION; }

double effective_interest_rate(const Game& game) {
    return game.companies.empty() ? game.rules.interest() : _interest_rate(game, game.player());
}

} // namespace quorvane
