/*
 * Founds prepared games by name and holds them to two promises. Each must have the units, the
 * state and the mode that its name leads one to expect, and a game that was saved and loaded must
 * earn exactly what the one that never stopped earns. The second test drives both copies side by
 * side for two years.
 */
#include "tools/known_games.h"

#include "../own_folder.h"
#include "catalogue/scenarios.h"
#include "simulation/business/shelves.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/worth/valuation.h"
#include "tools/probes/frame.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace quorvane;

TEST(KnownGames, hold_what_their_names_say) {
    const struct {
        const char* state;
        size_t least_units;
    } CASES[] = {{"empty", 0}, {"typical", 8}, {"overfull", 500}, {"crisis", 8}, {"creator", 0}};
    for (const auto& [state, least_units] : CASES) {
        Game game;
        found_known_game(game, state);
        EXPECT_TRUE(game.configured && !game.finished) << state;
        EXPECT_GE(game.player().units.size(), least_units) << state;
        EXPECT_EQ(game.mode == "influencer", game.self_creator.has_value()) << state;
        // The literal becomes a string_view so that characters are compared; state is a bare
        // pointer, and two pointers to equal text may differ.
        EXPECT_EQ(game.mode == "influencer", state == std::string_view("creator"));
    }
}

// Whatever a save forgets shows itself here, as soon as it is worth a dollar.
TEST(KnownGames, go_on_from_a_save_as_if_nobody_had_left) {
    std::vector<std::string> states = {"empty", "typical", "overfull", "crisis", "creator"};
    for (const Db::ScenarioSpec& scenario : Db::SCENARIOS) states.emplace_back(scenario.id);
    const OwnData data;
    for (const std::string& state : states) {
        Game left, returned;
        found_known_game(left, state);
        left.no_autosave = returned.no_autosave = true;
        for (const std::string_view advertised : {"bread", "wheat", "tshirt"}) set_ad_budget(left, advertised, 50'000);
        ASSERT_TRUE(save_game(left, 0)) << state;
        ASSERT_TRUE(load_game(returned, 0)) << state;
        for (int month = 0; month < 24; ++month) {
            for (Game* game : {&left, &returned}) play_months(*game, 1);
            // Compared exactly and after each month, so a failure names the month in which the two
            // part, not a sum two years later.
            ASSERT_EQ(left.cash(), returned.cash()) << state << ", month " << month;
            ASSERT_EQ(personal_worth(left), personal_worth(returned)) << state << ", month " << month;
        }
    }
}
