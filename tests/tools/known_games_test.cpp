#include "tools/known_games.h"

#include <gtest/gtest.h>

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
        EXPECT_EQ(game.mode == "influencer", state == std::string_view("creator"));
    }
}
