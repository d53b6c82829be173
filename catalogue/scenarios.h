// The shelf of set-piece runs, each with rules of its own and mostly an objective other than being rich.
#pragma once

#include "base/table.h"
#include "catalogue/rules.h"

namespace quorvane::Db {

struct ScenarioSpec {
    std::string_view id;
    std::string_view name;
    int unlock_wins = 0; // career wins before the tile opens
    std::string_view desc;
    std::string_view win_line;
    std::string_view scenario_win; // see RunRules
    RuleFields fields;
};
// In shelf order; the first is the one that everybody starts with.
extern const Table<ScenarioSpec> SCENARIOS;

// A scenario's rules for a new run to own, with its id, name and win line.
RunRules scenario_rules(const ScenarioSpec& scenario);

} // namespace quorvane::Db
