// What has happened to the player, and what waits for an answer.
#pragma once

#include "simulation/state/run_record.h"

#include <optional>
#include <string>
#include <vector>

namespace quorvane {

// An event that waits for the player's answer. What the purses held at the draw caps what it may cost.
struct PendingEvent {
    std::string id;
    double scale = 0;
    std::string target;
    double purse = -1;
    double till = -1;
    double room = -1;
    int site = -1;
};
template <class Fields> void fields(Fields& f, PendingEvent& e) {
    f("id", e.id);
    f("scale", e.scale);
    f("target", e.target);
    f("purse", e.purse);
    f("till", e.till);
    f("room", e.room);
    f("site", e.site);
}

struct EventState {
    std::optional<PendingEvent> pending_event;
    MonthMarks _event_cooldown;
    int insurance_until = 0;
    int royalty_until = 0;
};
template <class Fields> void fields(Fields& f, EventState& s) {
    MaybeEmpty<PendingEvent> pending{s.pending_event};
    f("pending_event", pending);
    f("event_cooldown", s._event_cooldown);
    f("insurance_until", s.insurance_until);
    f("royalty_until", s.royalty_until);
}

struct EventAnswer {
    // The news that an answer makes, while it is applied.
    std::optional<std::vector<std::string>> _event_log;
};

} // namespace quorvane
