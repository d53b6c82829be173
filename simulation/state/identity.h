// Who plays which run, by which rules.
#pragma once

#include "base/fields.h"
#include "catalogue/rules.h"

#include <string>

namespace quorvane {

namespace Db {
// Passes the members by reference, so one list serves whatever visitor is handed in. The keys lie
// flat, although the values from "unlock_wins" on live one level deeper, in rules.fields. It
// stands in Db beside RunRules so that an unqualified call finds it by argument-dependent lookup.
template <class Fields> void fields(Fields& f, RunRules& rules) {
    f("name", rules.name);
    f("desc", rules.desc);
    f("scenario_win", rules.scenario_win);
    f("scenario_id", rules.scenario_id);
    f("win_line", rules.win_line);
    f("unlock_wins", rules.fields.unlock_wins);
    f("capital", rules.fields.capital);
    f("goal", rules.fields.goal);
    f("goal_followers", rules.fields.goal_followers);
    f("deadline_years", rules.fields.deadline_years);
    f("rivals", rules.fields.rivals);
    f("cities", rules.fields.cities);
    f("rival_size", rules.fields.rival_size);
    f("rival_growth", rules.fields.rival_growth);
    f("upkeep_mult", rules.fields.upkeep_mult);
    f("interest", rules.fields.interest);
    f("price_vol", rules.fields.price_vol);
    f("econ_vol", rules.fields.econ_vol);
    f("demand_mult", rules.fields.demand_mult);
    f("event_mult", rules.fields.event_mult);
    f("event_grace", rules.fields.event_grace);
    f("founding", rules.fields.founding);
    f("econ_bias", rules.fields.econ_bias);
    f("survive", rules.fields.survive);
    f("no_building", rules.fields.no_building);
}
} // namespace Db

// The rules are held by value, so a run owns its set and a change to it stays within the run.
struct RunIdentity {
    bool configured = false;
    std::string run_id;
    Db::RunRules rules;
    std::string difficulty = "standard";
    std::string mode = "business"; // or "influencer"
    std::string player_name = "A. Mogul";
    std::string avatar = "m1";
    std::string company_logo = "co00";
    bool tutorial_seen = false;
    double last_played = 0;
};
// Keys are independent of member names: company_logo goes under "logo", so renaming a member
// leaves its key alone. The rules go in whole, as one nested value under "rules".
template <class Fields> void fields(Fields& f, RunIdentity& s) {
    f("last_played", s.last_played);
    f("configured", s.configured);
    f("run_id", s.run_id);
    f("rules", s.rules);
    f("difficulty", s.difficulty);
    f("mode", s.mode);
    f("player_name", s.player_name);
    f("avatar", s.avatar);
    f("logo", s.company_logo);
    f("tutorial_seen", s.tutorial_seen);
}

} // namespace quorvane
