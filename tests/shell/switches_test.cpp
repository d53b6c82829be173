// The developer switches.
#include "scene.h"

#include "scene/program.h"
#include "shell/switches.h"

#include <array>
#include <set>

using namespace quorvane;

TEST(Switches, the_first_of_the_table_wins_and_only_whole_words_count) {
    const auto found = [](const std::vector<std::string>& arguments) {
        const Switch* match = find_switch(arguments);
        return match ? match->flag : "none";
    };
    EXPECT_EQ(found({"--play", "--smoke"}), "--smoke");
    EXPECT_EQ(found({"--tutorial"}), "--tutorial");
    EXPECT_EQ(found({"--smoke=1", "smoke", "--unknown"}), "none");
    EXPECT_TRUE(under_harness(std::array<std::string, 2>{"--windowed", "--play"}));
    EXPECT_FALSE(under_harness(std::array<std::string, 2>{"--windowed", "--world"}));
    std::set<std::string_view> flags;
    for (const Switch& entry : SWITCHES) EXPECT_TRUE(flags.insert(entry.flag).second) << entry.flag;
}

using SwitchesInShell = ShellTest;

TEST_F(SwitchesInShell, a_harness_plays_a_real_run_and_a_missing_one_fails) {
    static std::string ran;
    const Harness harnesses[] = {{"--migrate", [](Main& main) { ran = main.current_tab; }}};
    game.configured = false;
    EXPECT_FALSE(start_harness(*shell, harnesses));
    open({"--migrate"});
    EXPECT_TRUE(start_harness(*shell, harnesses));
    EXPECT_EQ(ran, "city");
    EXPECT_TRUE(game.configured);
    EXPECT_FALSE(quitting()) << "a harness may go on over many frames";
    EXPECT_EXIT(
        {
            start_harness(*shell, {});
            std::_Exit(quitting() ? exit_code() : 4);
        },
        testing::ExitedWithCode(1), "no harness for --migrate");
}
