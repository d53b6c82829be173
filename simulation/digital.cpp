/*
 * The ticks change nothing here, and the queries answer neutrally: no effect, no saving, no
 * clients.
 */
#include "simulation/digital.h"

namespace quorvane {

void _tick_software(Game&, Company&, Unit&) {}
void _tick_tv(Game&, Company&, Unit&) {}
void _tick_ai(Game&, Company&, Unit&) {}
void _tick_social(Game&, Company&, Unit&) {}
void _tick_agency(Game&, Company&, Unit&) {}
double ai_effect(const Company&, std::string_view) { return 0; }
// 1 is the upper bound: the feed's audience is left whole.
double feed_crowding(const Game&, std::string_view) { return 1; }
double agency_house_rate(const Game&, const Company&, int) { return 0; }
std::set<std::string, std::less<>> _agency_clients(const Game&) { return {}; }

} // namespace quorvane
