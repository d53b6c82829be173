// Businesses that work with other people's money: banks, insurers and investment firms.
#pragma once

#include "simulation/business/loss_news.h"
#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

void _tick_bank(Game& game, Company& co, Unit& unit, LossNews& losses);
void _tick_insurance(Game& game, Company& co, Unit& unit, LossNews& losses);
void _tick_fund(Game& game, Company& co, Unit& unit);

// Whether a line that an insurer has not opened takes more than its claims: in a deep slump none does.
bool insurance_pays(const Game& game, const Unit& insurer);
// What a bank pays its savers each month.
double savers_interest(const Unit& bank);
// At which rate it pays them, from the next month on.
void set_bank_rate(Game& game, int unit_id, std::string_view rate);
// Moves company cash into a bank, as far as there is any.
void inject_bank_capital(Game& game, int unit_id, double amount);

} // namespace quorvane
