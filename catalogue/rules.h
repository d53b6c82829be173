// The rules that a run is played under, and the five presets to pick from. A run owns its copy and saves the fields
// that are set; what an absent field means is said once, by the accessor of its name.
#pragma once

#include "base/table.h"

#include <optional>
#include <string>

namespace quorvane::Db {

inline constexpr double MIN_FOUNDING = 5'000'000;     // the least that a company begins with, or half the capital
inline constexpr double START_PERSONAL = 25'000'000;  // the founder's money where the rules name none
inline constexpr double GOAL_NET_WORTH = 250'000'000; // the same for the worth that wins

struct RuleFields {
    std::optional<int> unlock_wins; // career wins before a preset may be picked, once the setup offers any
    std::optional<double> capital;  // the founder's starting money
    std::optional<double> goal;     // personal net worth that wins
    std::optional<double> goal_followers;
    std::optional<int> deadline_years; // 0 is none
    std::optional<int> rivals;
    std::optional<int> cities; // home cities open at the start
    std::optional<double> rival_size;
    std::optional<double> rival_growth;
    std::optional<double> upkeep_mult;
    std::optional<double> interest; // a year
    std::optional<double> price_vol;
    std::optional<double> econ_vol;
    std::optional<double> demand_mult;
    std::optional<double> event_mult; // how often events come
    std::optional<int> event_grace;   // months without events at the start
    std::optional<double> founding;   // the part of the capital that goes into the company
    // Scenarios only.
    std::optional<double> econ_bias; // the economy's steady lean, a month
    std::optional<bool> survive;     // won by still trading at the deadline
    std::optional<bool> no_building;

    bool operator==(const RuleFields&) const = default;
};

struct RunRules {
    std::string name;
    std::string desc;
    std::string scenario_win; // the objective: "six_trades", "three_takeovers", "collection", "landlord" or none
    std::string scenario_id;  // set only in a scenario run
    std::string win_line;
    RuleFields fields;

    double capital() const { return fields.capital.value_or(START_PERSONAL); }
    double goal() const { return fields.goal.value_or(GOAL_NET_WORTH); }
    double goal_followers() const { return fields.goal_followers.value_or(100'000'000); }
    int deadline_years() const { return fields.deadline_years.value_or(0); }
    int rivals() const { return fields.rivals.value_or(3); }
    int cities() const { return fields.cities.value_or(1); }
    double rival_size() const { return fields.rival_size.value_or(1); }
    double rival_growth() const { return fields.rival_growth.value_or(1); }
    double upkeep_mult() const { return fields.upkeep_mult.value_or(1); }
    double interest() const;
    double price_vol() const { return fields.price_vol.value_or(0.018); }
    double econ_vol() const { return fields.econ_vol.value_or(0.012); }
    double demand_mult() const { return fields.demand_mult.value_or(1); }
    double event_mult() const { return fields.event_mult.value_or(1); }
    int event_grace() const;
    double founding() const { return fields.founding.value_or(capital() * 0.6); }
    double econ_bias() const { return fields.econ_bias.value_or(0); }
    bool survive() const { return fields.survive.value_or(false); }
    bool no_building() const { return fields.no_building.value_or(false); }

    // Three readers take an absent field for something else.
    int cities_for_licences() const { return fields.cities.value_or(4); }
    double goal_for_entry_prices() const;
    int years_to_survive() const { return fields.deadline_years.value_or(10); }

    // A run always has rules: a save without any takes its preset's.
    bool empty() const { return *this == RunRules{}; }
    bool operator==(const RunRules&) const = default;
};

struct DifficultySpec {
    std::string_view id;
    std::string_view name;
    std::string_view desc;
    RuleFields fields;
};
// In the order in which they are offered.
extern const Table<DifficultySpec> DIFFICULTIES;

// A preset's rules for a new run to own; "standard" for an unknown id.
RunRules preset_rules(std::string_view difficulty);

} // namespace quorvane::Db
