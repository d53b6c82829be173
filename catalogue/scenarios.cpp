/*
 * Describes the scenarios as rows of data and turns a chosen one into the same RunRules that a
 * difficulty preset produces, so a run is played alike from either source. A scenario is won in
 * one of three ways: by a reachable goal, by a named objective, or by surviving to the deadline.
 * Where worth must not decide, the goal is set beyond reach instead of being left out, because an
 * absent goal would read as GOAL_NET_WORTH. The caller picks the row; the conversion does no
 * look-up of its own.
 */
#include "catalogue/scenarios.h"

namespace quorvane::Db {

// A goal that no run reaches: these scenarios end by their objective or by surviving.
constexpr double OUT_OF_REACH = 999'000'000'000'000;

// id, name, wins that open it, description, win line, objective, rules
constexpr ScenarioSpec SCENARIO_ROWS[] = {
    // clang-format off
    {"from_nothing", "From Nothing", 0,
     "A quarter of a million dollars, a corner shop tier, and no clock. Everyone else started with more.",
     "Reach $100M net worth.", "",
     {.capital = 250'000, .goal = 100'000'000, .goal_followers = 5'000'000, .deadline_years = 0, .rivals = 6,
      .cities = 4, .rival_size = 0.7, .rival_growth = 0.7, .upkeep_mult = 0.9, .interest = 0.08, .price_vol = 0.014,
      .econ_vol = 0.01, .demand_mult = 1.08, .event_mult = 0.8, .founding = 200'000}},
    {"retail_king", "Retail King", 1,
     "Six trades, twelve rivals, thirty years. Selling a great deal of one thing makes a shop; this one asks for a "
     "crown.",
     "Lead all six retail trades at once, and hold it for six months.", "six_trades",
     {.capital = 40'000'000, .goal = OUT_OF_REACH, .goal_followers = 150'000'000, .deadline_years = 30,
      .rivals = 12, .cities = 6, .rival_size = 1, .rival_growth = 1.1, .upkeep_mult = 1, .interest = 0.085,
      .price_vol = 0.018, .econ_vol = 0.012, .demand_mult = 1.1, .event_mult = 1}},
    {"boomtown", "Boomtown", 2,
     "The economy has forgotten how to fall, and everybody has noticed. Fifteen fat years, shared with twelve hungry "
     "neighbors.",
     "Reach $5B in fifteen years, against rivals feeding on the same boom.", "",
     {.capital = 45'000'000, .goal = 5'000'000'000, .goal_followers = 80'000'000, .deadline_years = 15, .rivals = 12,
      .cities = 6, .rival_size = 0.9, .rival_growth = 1.5, .upkeep_mult = 1.05, .interest = 0.09, .price_vol = 0.02,
      .econ_vol = 0.012, .demand_mult = 1.12, .event_mult = 1, .econ_bias = 0.004}},
    {"recession_survival", "Recession Survival", 3,
     "Ten years of weather, all of it bad. Credit is dear, customers are scarce, and the prize is still being here.",
     "Still be trading, solvent, in ten years. That is the whole job.", "",
     {.capital = 18'000'000, .goal = OUT_OF_REACH, .goal_followers = 150'000'000, .deadline_years = 10,
      .rivals = 12, .cities = 5, .rival_size = 1.1, .rival_growth = 0.9, .upkeep_mult = 1.1, .interest = 0.12,
      .price_vol = 0.024, .econ_vol = 0.016, .demand_mult = 0.98, .event_mult = 1.4, .econ_bias = -0.004,
      .survive = true}},
    {"market_wizard", "Crypto Crash", 4,
     "A hundred million dollars, a screen, and no shovel. Others build. You only decide what it is worth.",
     "Turn $100M into $1B in ten years without building a thing.", "",
     {.capital = 100'000'000, .goal = 1'000'000'000, .goal_followers = 50'000'000, .deadline_years = 10, .rivals = 10,
      .cities = 5, .rival_size = 1, .rival_growth = 1, .upkeep_mult = 1, .interest = 0.09, .price_vol = 0.026,
      .econ_vol = 0.016, .demand_mult = 1, .event_mult = 1, .no_building = true}},
    {"hostile_takeover", "Hostile Takeover", 5,
     "Twelve companies share this market, and three of them would look better under your name. Bring cash and good "
     "manners.",
     "Absorb three rival companies. Buyouts and mergers both count.", "three_takeovers",
     {.capital = 60'000'000, .goal = OUT_OF_REACH, .goal_followers = 150'000'000, .deadline_years = 25,
      .rivals = 12, .cities = 6, .rival_size = 0.85, .rival_growth = 1, .upkeep_mult = 1, .interest = 0.085,
      .price_vol = 0.018, .econ_vol = 0.012, .demand_mult = 1.1, .event_mult = 1}},
    {"billionaire_40", "Billionaire Before 40", 6,
     "You are twenty-six, with five million dollars and a birthday problem. Fourteen cakes from now, it had better be "
     "a billion.",
     "A billion dollars of personal worth inside fourteen years.", "",
     {.capital = 5'000'000, .goal = 1'000'000'000, .goal_followers = 40'000'000, .deadline_years = 14, .rivals = 10,
      .cities = 5, .rival_size = 0.95, .rival_growth = 1, .upkeep_mult = 1, .interest = 0.09, .price_vol = 0.018,
      .econ_vol = 0.012, .demand_mult = 1.1, .event_mult = 1.1}},
    {"luxury_mogul", "Luxury Mogul", 7,
     "The company exists to pay for the watches. Build it large, spend it beautifully, and try not to sell the boat "
     "in a bad month.",
     "Hold a collection worth $500M for six straight months.", "collection",
     {.capital = 35'000'000, .goal = OUT_OF_REACH, .goal_followers = 150'000'000, .deadline_years = 30,
      .rivals = 10, .cities = 6, .rival_size = 1, .rival_growth = 1, .upkeep_mult = 1, .interest = 0.085,
      .price_vol = 0.018, .econ_vol = 0.012, .demand_mult = 1.1, .event_mult = 1}},
    {"real_estate_baron", "Real Estate Baron", 8,
     "Let others make things. You will own the rooms they make them in, and the rooms they go home to.",
     "Own twenty property buildings at once -- apartments, offices, housing, hotels -- and hold the empire together "
     "for six months.", "landlord",
     {.capital = 50'000'000, .goal = OUT_OF_REACH, .goal_followers = 150'000'000, .deadline_years = 30,
      .rivals = 10, .cities = 6, .rival_size = 1, .rival_growth = 1, .upkeep_mult = 0.95, .interest = 0.08,
      .price_vol = 0.018, .econ_vol = 0.012, .demand_mult = 1.08, .event_mult = 1}},
    {"hundred_b", "The $100B Club", 9,
     "Sixteen rivals, no clock, and a number with eleven zeros. Nobody has ever needed it, which was never the point.",
     "One hundred billion dollars of personal worth.", "",
     {.capital = 35'000'000, .goal = 100'000'000'000, .goal_followers = 500'000'000, .deadline_years = 0, .rivals = 16,
      .cities = 6, .rival_size = 1.05, .rival_growth = 1.2, .upkeep_mult = 1, .interest = 0.09, .price_vol = 0.022,
      .econ_vol = 0.014, .demand_mult = 1.08, .event_mult = 1.3}},
    // clang-format on
};
// The rows stand in the order of the wins that open them, from 0 to 9. Look scenarios up by id and
// not by the name on display: the row "market_wizard" is shown as "Crypto Crash".
constinit const Table<ScenarioSpec> SCENARIOS{SCENARIO_ROWS};

// Takes a row that has already been found, so unlike preset_rules it has no fallback for an
// unknown id. The result holds its own strings and fields, and changing it leaves the table as it
// was.
RunRules scenario_rules(const ScenarioSpec& scenario) {
    // Starts with empty texts and absent fields, so whatever is not assigned below keeps the
    // meaning that its accessor gives it.
    RunRules rules;
    rules.name = scenario.name;
    // A fixed label takes the place of the scenario's own description, which is not carried into
    // the run; code that wants that text has to go back to the table with scenario_id.
    rules.desc = "Scenario.";
    // Empty for the six scenarios without a named objective. Those end by their goal, or in
    // "recession_survival" by the survive field, so an empty text here does not mean that the run
    // cannot be won.
    rules.scenario_win = scenario.scenario_win;
    // This is what marks the run as a scenario: preset_rules leaves it empty.
    rules.scenario_id = scenario.id;
    // Text for the player only. The numbers in it, such as "$5B in fifteen years" for "boomtown",
    // repeat the row's goal and deadline_years, so a change to one needs the same change in the
    // other.
    rules.win_line = scenario.win_line;
    // Copies set and absent fields alike. "from_nothing" sets founding, so 200,000 of its 250,000
    // goes into the company, where the usual 60 percent would give 150,000. "retail_king" leaves
    // it absent and gets 24,000,000 of 40,000,000. No row sets unlock_wins, as the wins needed are
    // a column of the scenario itself, nor event_grace, which therefore reads as EVENT_GRACE.
    rules.fields = scenario.fields;
    return rules;
}

} // namespace quorvane::Db
