// What event cards do, as data: the effects of an answer and the news line that reports them.
#pragma once

#include "base/short_list.h"
#include "base/table.h"

#include <string_view>

namespace quorvane::Db {

enum class EffectKind {
    COMPANY_CASH,
    PERSONAL_CASH,
    BRAND,
    TECH,
    SHUT_SITE,
    SHUT_TYPE,
    HOLDINGS_SHOCK,
    CRYPTO_SHOCK,
    HEAT,
    GRUDGE,
};

struct EventEffect {
    EffectKind kind = EffectKind::COMPANY_CASH;
    double amount = 0;     // a fraction for cash and shocks, points for brand and tech, a multiple for a grudge
    int months = 1;        // of a closure
    std::string_view type; // the building type that SHUT_TYPE closes
};

struct EventEntry {
    int choice = 0;
    ShortList<EventEffect, 4> effects;
    std::string_view line;
};

struct EventEffects {
    std::string_view id;
    ShortList<EventEntry, 3> entries;
};
extern const Table<EventEffects> EVENT_EFFECTS;

// The entry for an answer, or null when the card's outcome is built into the game. A card without choices is applied
// with the answer -1 and reads entry 0.
const EventEntry* event_entry(std::string_view id, int choice);

} // namespace quorvane::Db
