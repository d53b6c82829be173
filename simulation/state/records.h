// What a run remembers and owes: news and story, honours, yearbooks, taxes, backed ventures and bets on the future.
#pragma once

#include "base/fields.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace quorvane {

// An entry of the news feed or of the timeline.
struct StoryEntry {
    int m = 0; // months since the run began
    // Stored beside `m` and not worked out from it, so whoever makes an entry must set all three
    // to the same moment.
    int year = 0;
    int month = 0;
    std::string kind;
    std::string text;
};
// One list serves saving and loading alike, since members are passed by reference to be read out
// or filled. The quoted keys are what a save holds: a member can be renamed freely, but a changed
// key no longer matches older saves.
template <class Fields> void fields(Fields& f, StoryEntry& e) {
    f("m", e.m);
    f("year", e.year);
    f("month", e.month);
    f("kind", e.kind);
    f("text", e.text);
}

struct TaxBill {
    double corp = 0;
    double personal = 0;
    double profit = 0;
    double drawn = 0;
    double gains = 0;
    int year = 0;
    int month = 0;
};
template <class Fields> void fields(Fields& f, TaxBill& t) {
    f("corp", t.corp);
    f("personal", t.personal);
    f("profit", t.profit);
    f("drawn", t.drawn);
    f("gains", t.gains);
    f("year", t.year);
    f("month", t.month);
}

// Held by value both in `Yearbook::tax` and in `TaxState::_last_tax`, so a later change to one
// copy does not reach the other.
struct TaxSettlement {
    int year = 0;
    std::string choice;
    double assessed = 0;
    double corp = 0;
    double personal = 0;
    double paid = 0;
    double carried = 0;
    double heat = 0;
};
template <class Fields> void fields(Fields& f, TaxSettlement& t) {
    f("year", t.year);
    f("choice", t.choice);
    f("assessed", t.assessed);
    f("corp", t.corp);
    f("personal", t.personal);
    f("paid", t.paid);
    f("carried", t.carried);
    f("heat", t.heat);
}

// Tax kept back from a past bill and not audited yet.
struct OpenTax {
    // Each entry carries its own year, so sums kept back from several years can stand side by side
    // in `TaxState::_tax_open`.
    double amount = 0;
    int year = 0;
};
template <class Fields> void fields(Fields& f, OpenTax& t) {
    f("amount", t.amount);
    f("year", t.year);
}

// All zeros does not mean that there is no audit; `TaxState::pending_audit` says that by being
// absent.
struct Audit {
    double bill = 0;
    double owed = 0;
    int years = 0;
    double from_company = 0;
    double from_pocket = 0;
};
template <class Fields> void fields(Fields& f, Audit& a) {
    f("bill", a.bill);
    f("owed", a.owed);
    f("years", a.years);
    f("from_company", a.from_company);
    f("from_pocket", a.from_pocket);
}

struct VentureRound {
    int id = 0;
    std::string name;
    std::string sector;
    std::string stage;
    double ticket = 0;
    int opened = 0;
    int closes = 0;
};
template <class Fields> void fields(Fields& f, VentureRound& r) {
    f("id", r.id);
    f("name", r.name);
    f("sector", r.sector);
    f("stage", r.stage);
    f("ticket", r.ticket);
    f("opened", r.opened);
    f("closes", r.closes);
}

// Shares id, name and stage with a round but has no sector, so that cannot be told from a stake
// alone.
struct VentureStake {
    int id = 0;
    std::string name;
    std::string stage;
    double invested = 0;
    double multiple = 0;
    int exits = 0;
};
template <class Fields> void fields(Fields& f, VentureStake& s) {
    f("id", s.id);
    f("name", s.name);
    f("stage", s.stage);
    f("invested", s.invested);
    f("multiple", s.multiple);
    f("exits", s.exits);
}

// `Prediction::held` is signed, so compare its magnitude with this: -0.5 is a position, while
// 0.00005 on either side is none.
inline constexpr double LEAST_SHARES = 0.0001; // a smaller position is none
struct Prediction {
    int id = 0;
    std::string kind;
    std::string subject;
    std::string question;
    int opened = 0;
    int ends = 0;
    // `take_units` sells nothing unless `held` is above 0, so a position on no has to be handed to
    // it as a positive count and the sign put back afterwards.
    double held = 0; // above 0 for yes, below 0 for no
    double cost = 0;
    double ref = 0;
    double price = 0.5;
    // Has three states: unset, true and false. Testing it like a bool only tells whether it is
    // set; the answer itself needs a dereference.
    std::optional<bool> truth; // world questions only
};
// The stored price is that of yes, and the two sides add up to 1: at 0.7, yes costs 0.7 and no
// costs 0.3. A new question starts even at 0.5.
inline double price_of_side(const Prediction& question, bool yes) { return yes ? question.price : 1 - question.price; }
template <class Fields> void fields(Fields& f, Prediction& p) {
    f("id", p.id);
    f("kind", p.kind);
    f("subject", p.subject);
    f("question", p.question);
    f("opened", p.opened);
    f("ends", p.ends);
    f("held", p.held);
    f("cost", p.cost);
    f("ref", p.ref);
    f("price", p.price);
    f("truth", p.truth);
}

struct Magnate {
    std::string name;
    std::string company;
    double worth = 0;
    double drift = 0;
};
template <class Fields> void fields(Fields& f, Magnate& m) {
    f("name", m.name);
    f("company", m.company);
    f("worth", m.worth);
    f("drift", m.drift);
}

// A magazine cover.
struct Cover {
    int m = 0;
    int year = 0;
    std::string headline;
    std::string trophy;
    int design = 0; // 0 to 3
    std::string company;
};
template <class Fields> void fields(Fields& f, Cover& c) {
    f("m", c.m);
    f("year", c.year);
    f("headline", c.headline);
    f("trophy", c.trophy);
    // The key differs from the member because `template` is a reserved word in C++ and cannot name
    // a field.
    f("template", c.design);
    f("company", c.company);
}

// A closed year as its recap tells it.
struct Yearbook {
    int year = 0;
    double revenue = 0;
    double net = 0;
    double worth = 0;
    double worth_delta = 0;
    int rank = 0;
    int fortune = 0;
    int sites = 0;
    int built = 0;
    int lux_bought = 0;
    double lux_spent = 0;
    int lux_sold = 0;
    double lux_proceeds = 0;
    int lux_items = 0;
    double lux_value = 0;
    double lux_basis = 0;
    // Check that it is set before reading it. It goes to `f` as a plain optional, without the
    // `MaybeEmpty` wrapper that `TaxState` puts around its own, so don't count on {} standing for
    // an absent one here.
    std::optional<TaxSettlement> tax;
};
template <class Fields> void fields(Fields& f, Yearbook& y) {
    f("year", y.year);
    f("revenue", y.revenue);
    f("net", y.net);
    f("worth", y.worth);
    f("worth_delta", y.worth_delta);
    f("rank", y.rank);
    f("fortune", y.fortune);
    f("sites", y.sites);
    f("built", y.built);
    f("lux_bought", y.lux_bought);
    f("lux_spent", y.lux_spent);
    f("lux_sold", y.lux_sold);
    f("lux_proceeds", y.lux_proceeds);
    f("lux_items", y.lux_items);
    f("lux_value", y.lux_value);
    f("lux_basis", y.lux_basis);
    f("tax", y.tax);
}

} // namespace quorvane
