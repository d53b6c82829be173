/*
 * Answers as for a group that has no subsidiaries: both spans are empty, so a loop over them, as
 * in investments_value, makes no turn, and founding, listing or merging one leaves the game as it
 * is.
 */
#include "simulation/subsidiaries.h"

namespace quorvane {

std::span<Company> subsidiaries(Game&) { return {}; }
std::span<const Company> subsidiaries(const Game&) { return {}; }
bool can_found_subsidiary(const Game&) { return false; }
void found_subsidiary(Game&, double, std::string_view, std::string_view) {}
double sub_ownership(const Company&) { return 0; }
void ipo_subsidiary(Game&, int, double) {}
double merge_cost_subsidiary(const Company&) { return 0; }
void merge_subsidiary(Game&, int) {}
void _tick_ceo(Game&, Company&) {}
int _ceo_pick(const Game&, const Company&, std::string_view, std::span<const int>) { return -1; }

} // namespace quorvane
