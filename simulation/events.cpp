/*
 * No card is eligible here, the ticks do nothing and resolving a card gives an empty outcome. Only
 * _event_spec reads the catalogue, looking a card up by its id.
 */
#include "simulation/events.h"

namespace quorvane {

void _tick_events(Game&) {}
void _tick_event_tail(Game&, Company&) {}
EventOutcome resolve_event(Game&, int) { return {}; }
const Db::EventSpec& _event_spec(std::string_view id) { return Db::EVENTS[id]; }
bool _event_eligible(const Game&, const Db::EventSpec&) { return false; }
bool _owns_type(const Game&, std::initializer_list<std::string_view>) { return false; }
double _event_scale(Game&, const Db::EventSpec&) { return 0; }
std::string _event_target(Game&, const Db::EventSpec&) { return {}; }
double event_base(const Game&) { return 0; }

} // namespace quorvane
