// The creator route: the player's channel, its pieces, and the creators it is measured against.
#pragma once

#include "base/fields.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace quorvane {

struct Channel {
    std::string niche = "lifestyle";
    std::string platform = "vlogging";
    double followers = 0;
    double growth = 0.075;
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
    Json plan{Json::Object()}; // how the production was scored; empty without a plan
    std::string state = "live";
    std::vector<double> hist;
    double fans = 0;
    int viral = -1;
    int seq = 0;
    std::optional<std::string> collab;
};
template <class Fields> void fields(Fields& f, ContentPiece& c) {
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
    f("plan", c.plan);
    f("state", c.state);
    f("hist", c.hist);
    f("fans", c.fans);
    f("viral", c.viral);
    f("seq", c.seq);
    f("collab", c.collab);
}

} // namespace quorvane
