// What the founder owns besides the company: possessions, markets, inventions.
#pragma once

#include "base/fields.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace quorvane {

struct LuxuryEntry {
    std::string id;
    double paid = 0;
    double value = 0;
    double peak = 0;
    int bought = 0;
};
template <class Fields> void fields(Fields& f, LuxuryEntry& l) {
    f("id", l.id);
    f("paid", l.paid);
    f("value", l.value);
    f("peak", l.peak);
    f("bought", l.bought);
}

struct StaffMember {
    std::string name;
};
template <class Fields> void fields(Fields& f, StaffMember& s) { f("name", s.name); }

// Where a thing stands on a free floor, as fractions of the floor.
struct Pose {
    double x = 0;
    double y = 0;
};
template <class Fields> void fields(Fields& f, Pose& p) {
    f("x", p.x);
    f("y", p.y);
}

// A piece of furniture in a home.
struct DecorEntry {
    std::string id;
    double x = 0.5;
    double y = 0.55;
    bool flip = false;
    std::optional<double> k; // size
    std::optional<double> r; // turn in radians
};
template <class Fields> void fields(Fields& f, DecorEntry& d) {
    f("id", d.id);
    f("x", d.x);
    f("y", d.y);
    f("flip", d.flip);
    f("k", d.k);
    f("r", d.r);
}

// The course of an asset's price over the present month. It is drawn when the player first looks, and no look draws it
// anew.
struct MonthPath {
    std::vector<double> path;
    int step = 0; // how far it was watched
};
template <class Fields> void fields(Fields& f, MonthPath& month) {
    f("path", month.path);
    f("step", month.step);
}

struct Coin {
    std::string id;
    std::string name;
    std::string sym;
    double price = 0;
    double vol = 0;
    double rug = 0;
    double drift = 0;
    std::string desc;
    double held = 0;
    double cost = 0;
    bool rugged = false;
    int rug_month = 0;
    double high = 0;
    double last = 0;
    double anchor = 0;
    std::vector<double> hist;
    std::string art;   // own coins: the key of their mark
    bool mine = false; // launched by the founder
};
template <class Fields> void fields(Fields& f, Coin& c) {
    f("id", c.id);
    f("name", c.name);
    f("sym", c.sym);
    f("price", c.price);
    f("vol", c.vol);
    f("rug", c.rug);
    f("drift", c.drift);
    f("desc", c.desc);
    f("held", c.held);
    f("cost", c.cost);
    f("rugged", c.rugged);
    f("rug_month", c.rug_month);
    f("high", c.high);
    f("last", c.last);
    f("anchor", c.anchor);
    f("hist", c.hist);
    f("art", c.art);
    f("mine", c.mine);
}

struct CoinLaunch {
    std::string name;
    std::string sym;
    std::string tier;
    double spend = 0;
    bool hit = false;
    double raise = 0;
    int month = 0;
};
template <class Fields> void fields(Fields& f, CoinLaunch& l) {
    f("name", l.name);
    f("sym", l.sym);
    f("tier", l.tier);
    f("spend", l.spend);
    f("hit", l.hit);
    f("raise", l.raise);
    f("month", l.month);
}

struct PennyStock {
    std::string id;
    std::string name;
    std::string sym;
    double price = 0;
    double fail = 0;
    std::string desc;
    double held = 0;
    double cost = 0;
    bool dead = false;
    int dead_month = 0;
    double last = 0;
    std::vector<double> hist;
};
template <class Fields> void fields(Fields& f, PennyStock& s) {
    f("id", s.id);
    f("name", s.name);
    f("sym", s.sym);
    f("price", s.price);
    f("fail", s.fail);
    f("desc", s.desc);
    f("held", s.held);
    f("cost", s.cost);
    f("dead", s.dead);
    f("dead_month", s.dead_month);
    f("last", s.last);
    f("hist", s.hist);
}

inline constexpr double LOWEST_RATE = 0.000001;
struct ForexPair {
    std::string id;
    std::string code;
    std::string name;
    double rate = 1;
    double yield = 0;
    double vol = 0;
    std::string desc;
    double anchor = 1;
    double last = 1;
    std::vector<double> hist;
};
template <class Fields> void fields(Fields& f, ForexPair& p) {
    f("id", p.id);
    f("code", p.code);
    f("name", p.name);
    f("rate", p.rate);
    f("yield", p.yield);
    f("vol", p.vol);
    f("desc", p.desc);
    f("anchor", p.anchor);
    f("last", p.last);
    f("hist", p.hist);
}

struct ForexPosition {
    int id = 0;
    std::string cur;
    int side = 1; // +1 long, -1 short
    double margin = 0;
    int lev = 1;
    double entry = 1;
    int opened = 0;
    double book = 0;
};
template <class Fields> void fields(Fields& f, ForexPosition& p) {
    f("id", p.id);
    f("cur", p.cur);
    f("side", p.side);
    f("margin", p.margin);
    f("lev", p.lev);
    f("entry", p.entry);
    f("opened", p.opened);
    f("book", p.book);
}

// How a product was designed: taps of attention on each pick of each stage.
struct DesignPlan {
    std::string budget = "proper";
    std::string ink = "blue";
    std::map<std::string, std::map<std::string, int>> plan;
};
template <class Fields> void fields(Fields& f, DesignPlan& p) {
    f("budget", p.budget);
    f("ink", p.ink);
    f("plan", p.plan);
}

// A product of the founder's own. The run's product index keeps a copy of what it needs; none of that ever changes.
struct Invention {
    std::string id;
    std::string name;
    std::string cat;
    std::string src = "factory";
    double base = 1;
    std::map<std::string, double> inputs;
    double demand = 0;
    bool own = true;
    double craft = 1;
    DesignPlan picks;
    int ready = 0; // the month count at which development ends
    std::string base_pid;
    std::string ink = "blue";
    double paint = 0.85;
    double pivot = 0.42;
    std::vector<std::string> licences; // names of the rivals who may make it
    std::optional<std::string> art;
};
template <class Fields> void fields(Fields& f, Invention& v) {
    f("id", v.id);
    f("name", v.name);
    f("cat", v.cat);
    f("src", v.src);
    f("base", v.base);
    f("inputs", v.inputs);
    f("demand", v.demand);
    f("own", v.own);
    f("craft", v.craft);
    f("picks", v.picks);
    f("ready", v.ready);
    f("base_pid", v.base_pid);
    f("ink", v.ink);
    f("paint", v.paint);
    f("pivot", v.pivot);
    f("licences", v.licences);
    f("art", v.art);
}

// One month, or the lifetime, of an invented product.
struct ProductMonth {
    double units = 0;
    double revenue = 0;
    double made = 0;
};
template <class Fields> void fields(Fields& f, ProductMonth& m) {
    f("units", m.units);
    f("revenue", m.revenue);
    f("made", m.made);
}

inline constexpr size_t PRICE_HISTORY = 60;

// Remembers a month-end price; for whatever has a `price` and a `hist`.
template <class Listed> void _push_price(Listed& what) {
    what.hist.push_back(what.price);
    if (what.hist.size() > PRICE_HISTORY) what.hist.erase(what.hist.begin());
}

} // namespace quorvane
