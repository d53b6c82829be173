/*
 * Holds the difficulty presets and turns a chosen one into rules that a run can own. A preset sets
 * only some of the optional fields; they are copied as they are, and the accessors supply a value
 * for an absent one each time it is read. The accessors defined here are those whose fallbacks or
 * limits are constants that rules.h does not define.
 */
#include "catalogue/rules.h"

#include "catalogue/economy.h"
#include "catalogue/events.h"
#include "catalogue/world.h"

#include <algorithm>

namespace quorvane::Db {

// Designated initializers must follow the order of RuleFields, and a field left out stays absent.
// No preset sets founding, so it comes out at 60 percent of the capital: 21,000,000 of the
// 35,000,000 in "standard".
constexpr DifficultySpec DIFFICULTY_ROWS[] = {
    // clang-format off
    {"humble", "Humble Beginnings",
     "One corner shop and a dream. No clock, gentle rivals, and a very long road up.",
     {.unlock_wins = 0, .capital = 4'500'000, .goal = 2'600'000'000, .goal_followers = 80'000'000, .deadline_years = 0,
      .rivals = 8, .cities = 4, .rival_size = 0.85, .rival_growth = 0.8, .upkeep_mult = 0.95, .interest = 0.075,
      .price_vol = 0.014, .econ_vol = 0.01, .demand_mult = 1.05, .event_mult = 0.8}},
    {"forgiving", "Forgiving",
     "Room to make mistakes. Gentle competition, cheap credit, no clock at all.",
     {.unlock_wins = 1, .capital = 30'000'000, .goal = 2'200'000'000, .goal_followers = 55'000'000,
      .deadline_years = 0, .rivals = 6, .cities = 4, .rival_size = 0.75, .rival_growth = 0.6, .upkeep_mult = 0.85,
      .interest = 0.06, .price_vol = 0.012, .econ_vol = 0.008, .demand_mult = 1.15, .event_mult = 0.6}},
    {"standard", "Standard",
     "The intended game. Fifty years to build something that outlasts you.",
     {.unlock_wins = 1, .capital = 35'000'000, .goal = 17'500'000'000, .goal_followers = 150'000'000,
      .deadline_years = 50, .rivals = 10, .cities = 6, .rival_size = 1, .rival_growth = 1, .upkeep_mult = 1,
      .interest = 0.085, .price_vol = 0.018, .econ_vol = 0.012, .demand_mult = 1.1, .event_mult = 1}},
    {"volatile", "Volatile",
     "Swinging prices, deeper slumps, fourteen rivals that fight back. Forty years.",
     {.unlock_wins = 4, .capital = 46'000'000, .goal = 9'300'000'000, .goal_followers = 70'000'000,
      .deadline_years = 40, .rivals = 14, .cities = 6, .rival_size = 0.95, .rival_growth = 1.3, .upkeep_mult = 1.05,
      .interest = 0.1, .price_vol = 0.024, .econ_vol = 0.016, .demand_mult = 1.08, .event_mult = 1.5}},
    {"brutal", "Brutal",
     "Twenty entrenched competitors across six cities, and thirty years to beat them.",
     {.unlock_wins = 5, .capital = 52'000'000, .goal = 5'600'000'000, .goal_followers = 90'000'000,
      .deadline_years = 30, .rivals = 20, .cities = 6, .rival_size = 1.05, .rival_growth = 1.3, .upkeep_mult = 1,
      .interest = 0.1, .price_vol = 0.03, .econ_vol = 0.02, .demand_mult = 1.07, .event_mult = 1.8}},
    // clang-format on
};
// The row order is the order on offer, and "standard" must stay among the ids because preset_rules
// falls back to it.
constinit const Table<DifficultySpec> DIFFICULTIES{DIFFICULTY_ROWS};

// Only an absent field takes the constant; an explicit 0 stays 0.
double RunRules::interest() const { return fields.interest.value_or(ANNUAL_INTEREST); }
int RunRules::event_grace() const { return fields.event_grace.value_or(EVENT_GRACE); }
// Unlike goal(), this reads an absent goal as 0 before the limits apply. The cap keeps a
// scenario's unreachable goal from inflating entry prices. std::clamp requires the floor to be no
// higher than the cap.
double RunRules::goal_for_entry_prices() const {
    return std::clamp(fields.goal.value_or(0), COUNTRY_ENTRY_GOAL_FLOOR, COUNTRY_ENTRY_GOAL_CAP);
}

RunRules preset_rules(std::string_view difficulty) {
    // The reference is only read while the copies below are made.
    const DifficultySpec& preset = DIFFICULTIES.row_or(difficulty, "standard");
    RunRules rules;
    rules.name = preset.name;
    rules.desc = preset.desc;
    // Absent fields stay absent here, so a save can tell them from values that were set.
    rules.fields = preset.fields;
    return rules;
}

} // namespace quorvane::Db
