/*
 * Carries out one answered card: effects listed as data for the id and answer come first, and only
 * without them are the built-in handlers searched.
 */
#include "simulation/events/event_case.h"
#include "simulation/events/events.h"
#include "simulation/state/news.h"

namespace quorvane {

std::optional<Funds> _apply_event(Game& game, const PendingEvent& card, int choice) {
    if (game.companies.empty()) return {};
    const Db::EventSpec& spec = event_spec(card.id);
    EventCase event(game, card, spec.id.empty() ? "Event" : spec.title, choice);
    // These two cards act on a site, so without one they end in a message alone.
    if (!event.site && (card.id == "inspection" || card.id == "contamination")) {
        event.tell("%s: %s is closed for good, and the matter with it.", event.target);
        return {};
    }
    if (const Db::EventEntry* entry = Db::event_entry(card.id, choice)) {
        for (const Db::EventEffect& effect : entry->effects) event._apply_effect_spec(effect);
        push_news(game, entry->line.empty() ? event.title : entry->line, "event");
        return {};
    }
    for (const Table<BuiltInEvent>* events : {&COMPANY_EVENTS, &RIVALRY_EVENTS, &FOUNDER_EVENTS}) {
        const BuiltInEvent& built_in = (*events)[card.id];
        if (!built_in.happen) continue;
        // The foe is set before the handler runs, which may name or weaken it, and the grudge
        // afterwards goes to that same rival.
        if (built_in.grudge > 0) event.foe = _pick_foe(game);
        built_in.happen(event);
        if (built_in.grudge > 0) _add_grudge(game, event.foe, built_in.grudge);
    }
    game.state_changed.emit();
    return event.at_dice;
}

} // namespace quorvane
