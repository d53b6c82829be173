// A unit is one business on a plot: its lines of work, called slots, and its books.
#pragma once

#include "base/rare.h"
#include "base/recent.h"
#include "simulation/state/line.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace quorvane {

inline constexpr size_t UNIT_HISTORY = 24; // closed months that a unit and an invention remember

// What a unit earned and spent over some time.
struct UnitBook {
    double revenue = 0;
    double cogs = 0;
    double wages = 0;
    double upkeep = 0;
    double rnd = 0;
    double depreciation = 0;
    double net = 0;
    bool imputed = false; // the revenue is the market value of goods made, not money received
};
template <class Fields> void fields(Fields& f, UnitBook& book) {
    f("revenue", book.revenue);
    f("cogs", book.cogs);
    f("wages", book.wages);
    f("upkeep", book.upkeep);
    f("rnd", book.rnd);
    f("depreciation", book.depreciation);
    f("net", book.net);
    f("imputed", book.imputed);
}

// Somebody for an executive post, as the shortlist offers and the post keeps them.
struct Candidate {
    std::string id;
    std::string role;
    std::string name;
    std::string face;
    std::string trait;
    std::string trait_name;
    std::string desc;
    double skill = 1;
    double ask = 1;
    int years = 0;
};
template <class Fields> void fields(Fields& f, Candidate& c) {
    f("id", c.id);
    f("role", c.role);
    f("name", c.name);
    f("face", c.face);
    f("trait", c.trait);
    f("trait_name", c.trait_name);
    f("desc", c.desc);
    f("skill", c.skill);
    f("ask", c.ask);
    f("years", c.years);
}

// One struct serves the slots of every building; a type uses the fields that its trade needs.
struct UnitSlot {
    Line product;
    double sold = 0;
    double made = 0;
    double util = 0;
    double revenue = 0;
    double price = 0;          // shelves
    bool ran_short = false;    // shelves: sold out this month
    bool fresh = false;        // goods: chosen since the last month, so it has done nothing yet
    double budget = 0;         // labs and wellness
    double progress = 0;       // AI labs and software
    double load = 0.5;         // social feeds: how full of advertising
    double audience = 0;       // social feeds and television
    double skill = 0;          // wellness
    double adopt = 0;          // software
    double aum = 0;            // funds: assets under management
    std::optional<double> occ; // occupancy; absent falls back to `util`
    Rare<Candidate> hire;      // head office: who holds the post
};
template <class Fields> void fields(Fields& f, UnitSlot& slot) {
    f("product", slot.product);
    f("sold", slot.sold);
    f("made", slot.made);
    f("util", slot.util);
    f("revenue", slot.revenue);
    f("price", slot.price);
    f("short", slot.ran_short);
    f("fresh", slot.fresh);
    f("budget", slot.budget);
    f("progress", slot.progress);
    f("load", slot.load);
    f("audience", slot.audience);
    f("skill", slot.skill);
    f("adopt", slot.adopt);
    f("aum", slot.aum);
    f("occ", slot.occ);
    f("hire", slot.hire);
}

struct Unit {
    int id = 0;
    int co = 0;
    BuildingType type;
    int plot = -1;
    std::string name;
    double book = 0;
    std::vector<UnitSlot> slots;
    // What this month's sales brought, of a service less what serving cost: a bank's may be below 0. Goods that are
    // only made bring nothing here; the books below hold their worth.
    double revenue = 0;
    UnitBook fin;                       // this month
    UnitBook fin12;                     // the trailing year
    Recent<UnitBook, UNIT_HISTORY> log; // closed months, oldest first
    std::optional<UnitBook> life;       // since the opening; absent before the first close
    std::map<std::string, double> aura; // traffic given to nearby plots, by plot index
    int idle_until = 0;
    // Banks and insurers.
    double capital = 0;
    double deposits = 0;
    double loans = 0;
    std::string rate = "market";
    bool frozen = false; // a bank whose capital holds back its lending
    double float_held = 0;
    // Restaurants.
    double rep = 35;
    // When the player was last told that the unit stands idle or lacks a desk.
    int _no_desk_said = -99;
    int _idle_said = -99;
};
template <class Fields> void fields(Fields& f, Unit& unit) {
    f("id", unit.id);
    f("co", unit.co);
    f("type", unit.type);
    f("plot", unit.plot);
    f("name", unit.name);
    f("book", unit.book);
    f("slots", unit.slots);
    f("revenue", unit.revenue);
    f("fin", unit.fin);
    f("fin12", unit.fin12);
    f("log", unit.log);
    f("life", unit.life);
    f("aura", unit.aura);
    f("idle_until", unit.idle_until);
    f("capital", unit.capital);
    f("deposits", unit.deposits);
    f("loans", unit.loans);
    f("rate", unit.rate);
    f("frozen", unit.frozen);
    f("float", unit.float_held);
    f("rep", unit.rep);
    f("_no_desk_said", unit._no_desk_said);
    f("_idle_said", unit._idle_said);
}

} // namespace quorvane
