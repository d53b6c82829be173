// The wins of all runs, kept in a file of their own, what they open, and how each kind of win is told.
#pragma once

#include "catalogue/rules.h"
#include "catalogue/scenarios.h"
#include "simulation/state/game.h"

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

inline constexpr int DIFFICULTY_TAB_WINS = 3; // wins until the setup offers difficulties beside the scenarios

// What was won so far, and what that opens.
struct Career {
    int wins = 0;
    std::vector<std::string> scenarios; // won at least once

    bool difficulties_unlocked() const { return wins >= DIFFICULTY_TAB_WINS; }
    bool difficulty_unlocked(const Db::DifficultySpec& difficulty) const {
        return wins >= difficulty.fields.unlock_wins.value_or(0);
    }
    bool opens(const Db::ScenarioSpec& scenario) const { return wins >= scenario.unlock_wins; }
    bool has_won(std::string_view scenario) const { return std::ranges::find(scenarios, scenario) != scenarios.end(); }
};
Career career(); // as the file tells it now

void _career_record_win(const Game& game);

std::string win_title(const Game& game);
std::string win_blurb(const Game& game);

} // namespace quorvane
