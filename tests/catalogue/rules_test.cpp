/*
 * Checks what RunRules gives back for fields that nobody set, that an unknown preset name falls
 * back on the standard one, and that a scenario's objective reaches its rules.
 */
#include "catalogue/rules.h"
#include "catalogue/scenarios.h"

#include <gtest/gtest.h>

namespace quorvane::Db {
namespace {

TEST(RunRules, an_absent_field_means_what_its_reader_takes_it_for) {
    RunRules rules;
    EXPECT_TRUE(rules.empty());
    EXPECT_EQ(rules.cities(), 1);
    EXPECT_EQ(rules.cities_for_licences(), 4);
    EXPECT_EQ(rules.goal(), 250'000'000);
    // With nothing set, this reader falls back on a figure eight times that of goal().
    EXPECT_EQ(rules.goal_for_entry_prices(), 2'000'000'000);
    EXPECT_EQ(rules.deadline_years(), 0);
    EXPECT_EQ(rules.years_to_survive(), 10);
    rules.fields.capital = 10'000'000;
    // Founding follows from the capital when that alone is set: 10,000,000 gives 6,000,000.
    EXPECT_EQ(rules.founding(), 6'000'000);
    EXPECT_FALSE(rules.empty());
}

TEST(RunRules, an_unknown_preset_is_the_standard_one) {
    EXPECT_EQ(preset_rules("custom"), preset_rules("standard"));
    EXPECT_EQ(preset_rules("brutal").rivals(), 20);
}

TEST(RunRules, a_scenario_brings_its_objective) {
    // The scenarios are looked up by id here and by position with at(0) further down.
    const RunRules survival = scenario_rules(SCENARIOS["recession_survival"]);
    EXPECT_TRUE(survival.survive());
    EXPECT_LT(survival.econ_bias(), 0);
    EXPECT_EQ(survival.win_line, "Still be trading, solvent, in ten years. That is the whole job.");

    const RunRules first = scenario_rules(SCENARIOS.at(0));
    EXPECT_EQ(first.scenario_id, "from_nothing");
    EXPECT_EQ(first.founding(), 200'000);
    EXPECT_EQ(scenario_rules(SCENARIOS["retail_king"]).scenario_win, "six_trades");
}

} // namespace
} // namespace quorvane::Db
