// How near a run is to its end, and how it ended.
#pragma once

#include "base/fields.h"

#include <map>
#include <string>

namespace quorvane {

struct EndingState {
    bool finished = false;
    std::string verdict;
    bool goal_announced = false;
    bool deadline_off = false;
    std::map<std::string, int> alt_hold;
    std::string win_reason;
    int scenario_hold = 0;
};
template <class Fields> void fields(Fields& f, EndingState& s) {
    f("finished", s.finished);
    f("verdict", s.verdict);
    f("goal_announced", s.goal_announced);
    f("deadline_off", s.deadline_off);
    f("alt_hold", s.alt_hold);
    f("win_reason", s.win_reason);
    f("scenario_hold", s.scenario_hold);
}

} // namespace quorvane
