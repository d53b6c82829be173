#include "simulation/events/event_case.h"
#include "simulation/events/events.h"
#include "simulation/state/news.h"

namespace quorvane {

void _apply_event(Game& game, std::string_view id, int choice, double scale, std::string_view target) {
    if (game.companies.empty()) return;
    const Db::EventSpec& spec = _event_spec(id);
    EventCase event{game, spec.id.empty() ? "Event" : spec.title, choice, scale, target};
    if (const Db::EventEntry* entry = Db::event_entry(id, choice)) {
        for (const Db::EventEffect& effect : entry->effects)
            _apply_effect_spec(game, effect, scale, target, event.title);
        push_news(game, entry->line.empty() ? event.title : entry->line, "event");
        return;
    }
    for (const Table<BuiltInEvent>* events : {&COMPANY_EVENTS, &RIVALRY_EVENTS, &FOUNDER_EVENTS}) {
        const BuiltInEvent& built_in = (*events)[id];
        if (!built_in.happen) continue;
        if (built_in.grudge > 0) event.foe = _pick_foe(game);
        built_in.happen(event);
        if (built_in.grudge > 0) _add_grudge(game, event.foe, built_in.grudge);
    }
    game.state_changed.emit();
}

} // namespace quorvane
