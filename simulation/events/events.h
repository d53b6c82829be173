// Random events: the monthly draw of a card, the card that waits for the player's answer, and what the answer changed.
#pragma once

#include "catalogue/events.h"
#include "simulation/state/game.h"

#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

void _tick_events(Game& game);
// What a past event still costs: a dearer insurance, a royalty.
void _tick_event_tail(Game& game, Company& co);

struct Funds {
    double company = 0; // cash less debt
    double personal = 0;
};
Funds funds_of(const Game& game);

// What an answer changed, each as now less before, and the news that it made.
struct EventOutcome {
    std::vector<std::string> lines;
    double cash = 0;
    double personal = 0;
    double worth = 0;
    double stock = 0;
    double crypto = 0;
    double holdings = 0;
    double brand = 0;
    double prices = 0;            // on the company's shelves, together
    bool lasting = true;          // the months to come will feel it
    std::optional<Funds> at_dice; // what was left as dice decided the rest
};
// Applies the pending event with the answer at position `choice`; empty when nothing is pending.
EventOutcome resolve_event(Game& game, int choice);

// What the pending event puts at risk; 0 for one that threatens no sum.
double sum_at_risk(const Game& game);
// What an answer to the pending event takes for certain, before dice may decide the rest.
Funds known_cost(const Game& game, int choice);

// An empty row for an unknown id.
const Db::EventSpec& event_spec(std::string_view id);
bool _event_eligible(const Game& game, const Db::EventSpec& spec);
// Whether any company of the group has a business of one of these types.
bool _owns_type(const Game& game, std::initializer_list<std::string_view> kinds);
double _event_scale(Game& game, const Db::EventSpec& spec);
// The card as it is drawn, aimed at something of the player's.
PendingEvent _event_card(Game& game, const Db::EventSpec& spec, double scale);
// The sum that company charges are a share of.
double event_base(const Game& game);

} // namespace quorvane
