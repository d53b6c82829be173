// A plain bot plays every difficulty: is the game still as hard as it shall be? It must clear "forgiving" and should
// fall short of the goal from "standard" on.
#pragma once

#include "simulation/state/game.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace quorvane {

class Main;

class BalanceProbe {
  public:
    static void run(Main& shell);

    struct Result {
        std::string name;
        double worth = 0;
        double goal = 0;
        int years = 0;
        int sites = 0;
        std::string verdict;
        int alt_at = 0; // the month that won an alternative ending, from 1; 0 for none
        std::string alt_key;
        std::vector<std::pair<std::string, int>> alt_peak; // the longest hold of each alternative goal
        double peak_share = 0;
        int peak_led = 0;
        int best_rank = 9999;
        std::string spread; // the lowest and highest worth of all seeds
    };
    static bool plays(std::string_view key); // a difficulty or a scenario
    // One run of a difficulty or a scenario. It leaves the game as the run ended.
    static Result _play(Game& game, std::string_view key, int64_t seed = 4242);

    // What a run tells of itself on the way.
    static inline bool telemetry = false;
    static inline bool trace = false;
};

} // namespace quorvane
