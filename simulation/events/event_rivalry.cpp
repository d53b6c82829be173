/*
 * Carries out the clashes with a rival. _apply_event sets the foe before it calls a handler and
 * adds the grudge afterwards, so the handlers only read the foe, weaken it or name it in a
 * message. Giving way mostly costs stock or brand, while fighting back costs a share of the till.
 * The foe can be null, and each handler has to work without one.
 */
#include "catalogue/firms.h"
#include "catalogue/people.h"
#include "simulation/events/event_case.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"

namespace quorvane {

namespace {

// Stands in for a missing foe; undercut passes a capitalised form because there the name opens a
// sentence.
std::string_view rival_name(const EventCase& e, std::string_view unnamed = "a competitor") {
    return e.foe ? std::string_view(e.foe->name) : unnamed;
}
std::string_view rival_ceo(const EventCase& e) {
    return e.foe ? std::string_view(e.foe->ceo) : "their chief executive";
}

void undercut(const EventCase& e) {
    if (e.choice == 1) {
        // At scale 0.2 holding the price leaves 86% of the stock figure; answering instead costs a
        // tenth of the till and multiplies the brand by 1.28.
        _scale_stock(e.game, 1 - 0.7 * e.scale);
        e.tell("%s: you held your price. %s took the shoppers who only read the label.", rival_name(e, "A competitor"));
        return;
    }
    e.charge(0.5 * e.till() * e.scale);
    _scale_brand(e.game, 1 + 1.4 * e.scale);
    push_news(e.game, e.said("%s: you answered %s with the brand rather than the price.", rival_name(e)), "build");
}

void supplier(const EventCase& e) {
    if (e.choice == 0) {
        e.charge(0.6 * e.till() * e.scale);
        e.tell("%s: %s owns your supplier now, and you are paying their price.", rival_name(e));
        return;
    }
    _scale_stock(e.game, 1 - e.scale);
    e.tell("%s: you moved to another supplier. One bad quarter and then it is behind you.");
}

// The post that a rival goes after: the first one taken in the newest head office.
struct Poached {
    // Stays empty when no head office has a post taken, which poach reads as nobody to lose.
    std::string role;
    // Can be empty although the role is set, when the post has no hire on record; the messages
    // then name the post alone.
    std::string name;
};
Poached poached(const Company& co) {
    Poached found;
    // The loop does not stop at a find, so a later head office in the list replaces an earlier
    // one. A head office with no post taken leaves the earlier find standing.
    for (const Unit& unit : co.units) {
        if (unit.type.kind() != Db::Kind::HEAD_OFFICE) continue;
        const auto slot = std::ranges::find_if(unit.slots, [](const UnitSlot& s) { return !s.product.empty(); });
        if (slot != unit.slots.end()) found = {slot->product.id(), slot->hire ? slot->hire->name : std::string()};
    }
    return found;
}

void vacate(Company& co, std::string_view role) {
    // Clears the role in every head office, not just the one where poached found it. Product and
    // hire go together, as a slot counts as free by its empty product.
    for (Unit& unit : co.units) {
        if (unit.type.kind() != Db::Kind::HEAD_OFFICE) continue;
        for (UnitSlot& slot : unit.slots) {
            if (slot.product.id() != role) continue;
            slot.product.clear();
            slot.hire.reset();
        }
    }
}

void poach(const EventCase& e) {
    const Poached executive = poached(e.co());
    if (executive.role.empty()) {
        e.tell("%s: they went looking and found nobody worth taking.");
        return;
    }
    if (e.choice == 0) {
        e.charge(0.35 * e.till() * e.scale);
        e.tell("%s: you matched what %s offered%s. They stayed, and everybody else heard.", rival_name(e),
               executive.name.empty() ? std::string() : " to keep " + executive.name);
        return;
    }
    // The role and name were copied into executive, so they can still be used in the message once
    // the slots are cleared.
    vacate(e.co(), executive.role);
    const Db::ExecutiveSpec& spec = Db::EXECUTIVES[executive.role];
    const std::string post(spec.id.empty() ? "executive" : spec.name);
    const std::string who = executive.name.empty() ? "your " + post : fill("%s, your %s,", executive.name, lower(post));
    e.tell("%s: %s has gone to %s.", who, rival_name(e));
}

// Nobody raises the prices again but the player, who is told so.
void cut_prices(const EventCase& e, double share) {
    const double before = _shelf_prices(e.co());
    _scale_shelf_prices(e.co(), 1 - share);
    // The fall is measured from the sums before and after, so the message tells what really
    // happened to the prices. The floor of 0.01 avoids dividing by zero when nothing is on the
    // shelves.
    const double fall = (before - _shelf_prices(e.co())) / std::max(before, 0.01);
    // A fall under half a percent rounds to zero and is not reported.
    if (const double percent = std::round(fall * 100); percent > 0)
        e.tell("%s: every price in your shops is %.0f%% lower until you raise it.", percent);
}

void pricewar(const EventCase& e) {
    if (e.choice != 0) {
        _scale_stock(e.game, 1 - e.scale);
        e.tell("%s: you left the aisle to %s and kept your price.", rival_name(e));
        return;
    }
    // The prices drop whether the war is won or lost: by 26% at scale 0.2.
    cut_prices(e, 1.3 * e.scale);
    const double mine = std::max(statement(e.game, 12).revenue, 1.0);
    // Twelve months of revenue are held against the rival's size in money, and a tie is lost.
    // Without a foe a size of 1 is assumed.
    if (mine <= (e.foe ? e.foe->size : 1) * Db::RIVAL_VALUE_PER_SIZE) {
        e.charge(e.till() * e.scale);
        e.tell("%s: %s can lose money for longer than you can.", rival_name(e));
        return;
    }
    // A size of 2 at scale 0.2 shrinks to 1.6. The floor of 0.2 stops the shrinking, and the outer
    // min keeps that floor from enlarging a rival already below it: 0.15 stays 0.15.
    if (e.foe) e.foe->size = std::min(e.foe->size, std::max(0.2, e.foe->size * (1 - e.scale)));
    push_news(e.game, e.said("%s: you outlasted %s. They have pulled back.", rival_name(e)), "build");
}

void next_door(const EventCase& e) {
    if (e.choice != 0) {
        _scale_stock(e.game, 1 - 0.8 * e.scale);
        e.tell("%s: some of the trade crossed the road to %s and stayed there.", rival_name(e));
        return;
    }
    e.charge(0.7 * e.till() * e.scale);
    _scale_brand(e.game, 1 + 0.8 * e.scale);
    push_news(e.game, e.said("%s: you refitted and took the corner back from %s.", rival_name(e)), "build");
}

void patent(const EventCase& e) {
    if (e.choice == 0) {
        e.charge(0.5 * e.till() * e.scale);
        e.tell("%s: you are licensing it back from %s.", rival_name(e));
        return;
    }
    e.charge(0.8 * e.till() * e.scale);
    // Contesting costs more than licensing and also takes 3 points from every field of research,
    // stopping at zero.
    for (double& tech : e.co().tech) tech = std::max(0.0, tech - 3);
    e.tell("%s: the lawyers are on it and the lab is not.");
}

void attack(const EventCase& e) {
    if (e.choice != 0) {
        _scale_brand(e.game, 1 - 0.2 * e.scale);
        e.tell("%s: %s said their piece and you said nothing. It ran for a week.", rival_ceo(e));
        return;
    }
    // Answering back costs twice the brand that silence does: at scale 0.5 a factor of 0.8 against
    // 0.9, in return for halving the foe's brand.
    _scale_brand(e.game, 1 - 0.4 * e.scale);
    if (e.foe) e.foe->brand = std::max(0.0, e.foe->brand * (1 - e.scale));
    e.tell("%s: you and %s went at it in public. Neither of you came out of it well.", rival_ceo(e));
}

// The last figure is the weight of the grudge. It must be above zero for _apply_event to pick a
// foe at all.
constexpr BuiltInEvent RIVALRY_EVENT_ROWS[] = {
    {"rival_undercut", undercut, 1}, {"rival_supplier", supplier, 1},   {"rival_poach", poach, 1},
    {"rival_pricewar", pricewar, 1}, {"rival_next_door", next_door, 1}, {"rival_patent", patent, 1},
    {"rival_attack", attack, 2},
};

} // namespace

constinit const Table<BuiltInEvent> RIVALRY_EVENTS{RIVALRY_EVENT_ROWS};

} // namespace quorvane
