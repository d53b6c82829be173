// The creator route: the player's channel, its pieces, and the creators it is measured against.
#pragma once

#include "catalogue/creator.h"
#include "simulation/state/run_record.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace quorvane {

struct Channel {
    std::string niche = "lifestyle";
    std::string platform = "vlogging";
    double followers = 0;
    double growth = Db::SELF_CREATOR_GROWTH;
    std::string cadence = "steady";
    std::string lean = "balanced";
    double goodwill = 70;
    int last_drop = -99;
    int deal_until = 0;
    int deal_tier = 0;
    std::string deal_brand = "the sponsor";
    std::vector<std::string> kit;
    std::map<std::string, int> notes; // planned productions made, by format
};
template <class Fields> void fields(Fields& f, Channel& c) {
    f("niche", c.niche);
    f("platform", c.platform);
    f("followers", c.followers);
    f("growth", c.growth);
    f("cadence", c.cadence);
    f("lean", c.lean);
    f("goodwill", c.goodwill);
    f("last_drop", c.last_drop);
    f("deal_until", c.deal_until);
    f("deal_tier", c.deal_tier);
    f("deal_brand", c.deal_brand);
    f("kit", c.kit);
    f("notes", c.notes);
}

struct RivalCreator {
    std::string name;
    std::string niche;
    double followers = 0;
    double growth = 0;
};
template <class Fields> void fields(Fields& f, RivalCreator& c) {
    f("name", c.name);
    f("niche", c.niche);
    f("followers", c.followers);
    f("growth", c.growth);
}

// How a piece was made: what the work went into, against what its format wants.
struct PlanScore {
    double craft = 0;
    double pull = 0;
    double share = 0; // of reach in all the work
    double want = 0;  // the share that suits the format
    double balance = 0;
    double effort = 0;
    double quality = 0;
    int reception = 5; // 1 to 10
    std::string best;  // the decisions that helped most and least
    std::string worst;
    int spent = 0; // decisions made, of those that the budget allows
    int capacity = 0;
};
template <class Fields> void fields(Fields& f, PlanScore& s) {
    f("craft", s.craft);
    f("pull", s.pull);
    f("share", s.share);
    f("want", s.want);
    f("balance", s.balance);
    f("effort", s.effort);
    f("quality", s.quality);
    f("reception", s.reception);
    f("best", s.best);
    f("worst", s.worst);
    f("spent", s.spent);
    f("capacity", s.capacity);
}

struct ContentPiece {
    std::string format;
    int made = 0;
    double views = 0;
    double opening = 0;
    double total = 0;
    double earned = 0;
    double spent = 0;
    double luck = 1;
    std::string budget;
    std::string topic;
    int ready = 0;
    std::optional<PlanScore> plan; // none for a piece made without one
    std::string state = "live";
    std::vector<double> hist;
    double fans = 0;
    int viral = -1;
    int seq = 0;
    std::optional<std::string> collab;
};
inline bool in_making(const ContentPiece& piece) { return piece.state == "making"; }
template <class Fields> void fields(Fields& f, ContentPiece& c) {
    MaybeEmpty<PlanScore> plan{c.plan};
    f("format", c.format);
    f("made", c.made);
    f("views", c.views);
    f("opening", c.opening);
    f("total", c.total);
    f("earned", c.earned);
    f("spent", c.spent);
    f("luck", c.luck);
    f("budget", c.budget);
    f("topic", c.topic);
    f("ready", c.ready);
    f("plan", plan);
    f("state", c.state);
    f("hist", c.hist);
    f("fans", c.fans);
    f("viral", c.viral);
    f("seq", c.seq);
    f("collab", c.collab);
}

} // namespace quorvane
