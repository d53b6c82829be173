// The founder as a creator: the channel, its pieces, and the others on the chart.
#pragma once

#include "simulation/state/channel.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace quorvane {

struct CreatorState {
    std::optional<Channel> self_creator;
    std::vector<RivalCreator> creators;
    std::vector<ContentPiece> contents;
    std::map<std::string, bool> known_fits;
    int last_collab = -999;
    int viral_total = 0;
};
template <class Fields> void fields(Fields& f, CreatorState& s) {
    MaybeEmpty<Channel> channel{s.self_creator};
    f("self_creator", channel);
    f("contents", s.contents);
    f("known_fits", s.known_fits);
    f("last_collab", s.last_collab);
    f("creators", s.creators);
    f("viral_total", s.viral_total);
}

} // namespace quorvane
