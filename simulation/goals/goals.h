// What wins a run, how far the player has come, and when the time is up.
#pragma once

#include "simulation/state/game.h"

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

inline constexpr int ALT_HOLD_MONTHS = 6; // in a row, for alternative goals and most objectives
inline constexpr int ALT_TRADES_NEEDED = 3;
inline constexpr double ALT_TRADE_SHARE = 0.3;
inline constexpr double ALT_SHARE_NEEDED = 0.75;
inline constexpr int CREATOR_VIRAL_NEEDED = 5;
inline constexpr double CREATOR_FITS_NEEDED = 0.6;

double goal_amount(const Game& game);
double follower_goal(const Game& game);
int deadline_year(const Game& game); // 0 without a deadline
int months_left(const Game& game);   // -1 without a deadline

// The retail trades in which the player's group sells most, and those of them that it rules.
int trades_led(const Game& game);
int trades_dominated(const Game& game);
// The largest share that the group holds of one product's demand, and which product that is; "" for none.
double top_product_share(const Game& game);
std::string_view top_product_id(const Game& game);

int viral_count(const Game& game);
int fits_total();
int fits_known(const Game& game);

// Another way to win: held for `ALT_HOLD_MONTHS`.
struct AltGoal {
    std::string key;
    std::string label;
    std::string desc;
    std::string text; // where the player stands
    bool met = false;
    int held = 0; // months in a row
};
std::vector<AltGoal> alt_goals(const Game& game);      // of the run's route
std::vector<AltGoal> _creator_goals(const Game& game); // of the creator's
std::string_view alt_won(const Game& game);            // the key of the first one won, or ""
void _tick_alt_goals(Game& game);

// A scenario's own objective.
struct ScenarioProgress {
    double have = 0;
    double need = 0;
    std::string text;
    int hold = 0;
    int hold_needed = 0;
    std::string line;
};
bool has_objective(const Db::RunRules& rules); // in place of a fortune to reach
bool scenario_armed(const Game& game);
bool worth_is_goal(const Game& game); // neither fans nor an objective, and the run is not decided yet
bool _scenario_met(const Game& game, std::string_view kind);
ScenarioProgress scenario_progress(const Game& game);

// The run's main measure, as the top of the pages shows it.
struct GoalMetric {
    double value = 0;
    double goal = 0;
    std::string label;
    std::string text;
    std::string goal_text;

    double progress() const { return value / std::max(goal, 1.0); } // beyond 1 when surpassed
};
GoalMetric goal_metric(const Game& game);
GoalMetric route_goal(const Game& game); // the fans or the fortune to reach, whatever a scenario asks for

bool won(const Game& game);
void _check_milestones(Game& game);
// Plays on after an ending, without a goal and without a deadline.
void continue_playing(Game& game);

} // namespace quorvane
