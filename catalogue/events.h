// The deck of random event cards, and how often they come and how hard they hit.
#pragma once

#include "base/short_list.h"
#include "base/table.h"

#include <string_view>

namespace quorvane::Db {

// Whose money the card says is at stake; the outcome decides who pays.
enum class Purse { NEITHER, COMPANY, PERSONAL, BOTH };
enum class Nature { NEGATIVE, POSITIVE };
// What the player must have for the card to be drawn, and so what it hits.
enum class Needs {
    NOTHING,
    SITES,
    STOCK,
    RETAIL,
    CRYPTO,
    HOLDINGS,
    CASH,
    PAYROLL, // cash, and people who could take it
    REVENUE,
    EXECUTIVE, // revenue, and somebody to hire away
    LUXURY,
    CASINO,
    KITCHEN,
    DOCKS,
    WEALTHY,
    POCKET,
    CHANNEL,
};

// Of the cards that need one: winter is November to March, summer May to September. All cities lie in the north.
enum class Season { ANY, WINTER, SUMMER };

struct EventChoice {
    std::string_view label;
    std::string_view hint;
};

// `cat` and `severity` are texts because the cooldowns of a saved run are kept under them.
struct EventSpec {
    std::string_view id;
    Purse purse = Purse::NEITHER;
    std::string_view cat;
    Nature nature = Nature::NEGATIVE;
    std::string_view severity = "minor";
    double weight = 0;
    Needs needs = Needs::NOTHING;
    bool scales = false; // comes more often to a company with many businesses
    std::string_view title;
    std::string_view body;
    ShortList<EventChoice, 3> choices; // none: the card simply happens
    Season season = Season::ANY;       // in which it is drawn
};
// The monthly draw walks the deck in this order.
extern const Table<EventSpec> EVENTS;

inline constexpr double EVENT_CHANCE = 0.16; // a month
inline constexpr int EVENT_GRACE = 0;        // months before the first card

// The band from which a card's scale is drawn, by severity.
struct EventSeverity {
    std::string_view id;
    double low = 0.01;
    double high = 0.05;
};
extern const Table<EventSeverity> EVENT_SEVERITY;

// Months for which a card's category and its severity then rest, by severity.
struct EventCooldown {
    std::string_view id;
    int months = 3;
};
extern const Table<EventCooldown> EVENT_COOLDOWN;

// Categories of one group rest together; a category without an entry has no group.
struct EventGroup {
    std::string_view id;
    std::string_view group;
};
extern const Table<EventGroup> EVENT_GROUP;
inline constexpr int EVENT_GROUP_WAIT = 6;
inline constexpr int EVENT_REPEAT = 96; // months for which a drawn card counts as used

// The largest share of the founder's cash that one personal charge may take, a divorce aside.
inline constexpr double EVENT_MAX_BITE = 0.35;

// A rival's grudge: gained in a clash, at most, and what a full one adds to its drive.
inline constexpr double GRUDGE_PER_CLASH = 0.34;
inline constexpr double GRUDGE_MAX = 1.0;
inline constexpr double GRUDGE_BITE = 0.09;

} // namespace quorvane::Db
