/*
 * Answers as if no company had executives: no headquarters, no effect, an empty shortlist,
 * salaries of 0. Appointing and dismissing return false, the ticks and the salary setter change
 * nothing, and the search for a best output gives -1.
 */
#include "simulation/executives.h"

namespace quorvane {

bool has_hq(const Company&) { return false; }
double exec_effect(const Company&, std::string_view) { return 0; }
std::vector<Candidate> exec_shortlist(const Game&, std::string_view) { return {}; }
double exec_salary(const Company&, std::string_view) { return 0; }
double candidate_salary(const Company&, const Candidate&) { return 0; }
bool appoint(Game&, int, int, const Candidate&) { return false; }
bool dismiss_exec(Game&, int, int) { return false; }
double salary_cap(const Game&) { return 0; }
void set_salary(Game&, double) {}
void _tick_management(Game&, Company&) {}
void _tick_payroll(Game&, Company&) {}
int _best_output(const Game&, const Company&, std::string_view) { return -1; }

} // namespace quorvane
