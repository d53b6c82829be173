// The head office: executives, their pay and what they run for the company, and the founder's salary.
#pragma once

#include "simulation/state/game.h"

#include <string_view>
#include <vector>

namespace quorvane {

// Who may be hired for a post at present.
std::vector<Candidate> exec_shortlist(const Game& game, std::string_view role);
double exec_salary(const Company& co, std::string_view role); // a month
double executive_pay(const Company& co);                      // of all who hold a post, a month
double candidate_salary(const Company& co, const Candidate& candidate);
bool appoint(Game& game, int unit_id, int slot, const Candidate& candidate);
bool dismiss_exec(Game& game, int unit_id, int slot);

// The founder's own salary.
double salary_cap(const Game& game);
void set_salary(Game& game, double amount);

void _tick_management(Game& game, Company& co);
void _tick_payroll(Game& game, Company& co);
// The most valuable product that a kind of producer can make, or NO_PRODUCT.
int _best_output(const Game& game, const Company& co, std::string_view building_type);

} // namespace quorvane
