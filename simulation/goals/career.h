// The wins of all runs, kept in a file of their own, what they open, and how each kind of win is told.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

inline constexpr int DIFFICULTY_TAB_WINS = 3; // wins until the setup offers difficulties and scenarios

// Each reads the file afresh; a page that asks for many unlocks reads once and compares.
int career_wins();
std::vector<std::string> career_scenarios_won();
bool difficulty_unlocked(std::string_view key);
bool difficulties_unlocked();

void _career_record_win(const Game& game);

std::string win_title(const Game& game);
std::string win_blurb(const Game& game);

} // namespace quorvane
