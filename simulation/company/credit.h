// What a company may borrow, what it pays for it, and what it may spend within a month.
#pragma once

#include "simulation/business/production.h"
#include "simulation/state/game.h"

#include <optional>

namespace quorvane {

inline constexpr double CREDIT_RATIO = 0.6;           // the share of its assets that a company may owe
inline constexpr double OPERATING_CREDIT_SHARE = 0.5; // the share of its credit room that a month may spend

double co_credit_room(const Game& game, const Company& co);
double credit_limit(const Game& game);
// What a company may spend in a month that begins now.
double month_budget(const Game& game, const Company& co);
// The part of it that its lines leave, which are paid before anything is sold; nothing where none costs money. Those
// that an event keeps shut count as open: what is spent now would be missing then.
std::optional<double> left_by_lines(const Game& game, const Company& co);
// What has to be saved, or borrowed instead, before a new building finds money for its first half month of goods; 0
// where it finds it anyway. In whole thousands. `left` is what the lines leave of the coming month's money.
struct MissingMoney {
    double to_save = 0, to_borrow = 0;
};
MissingMoney missing_to_build(const Company& co, std::string_view building_type, double price, double left);
// Whether it may not pay for a line that has yet to work.
bool may_lack_money(const Game& game, const Company& co, const Unit& unit, const UnitSlot& slot, const FullWork& cost);

void take_loan(Game& game, double amount);
void repay_loan(Game& game, double amount);
double _interest_rate(const Game& game, const Company& co); // a year
double effective_interest_rate(const Game& game);
// What a month takes for a debt: in interest, and to pay it back on schedule.
double monthly_interest(const Game& game, const Company& co, double owed);
double monthly_principal(double owed);

} // namespace quorvane
