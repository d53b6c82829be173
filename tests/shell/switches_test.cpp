// The developer switches.
#include "scene.h"

#include "scene/device.h"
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
    // The order of the table decides, not that of the command line: --play comes first here and
    // still loses.
    EXPECT_EQ(found({"--play", "--smoke"}), "--smoke");
    EXPECT_EQ(found({"--tutorial"}), "--tutorial");
    EXPECT_EQ(found({"--smoke=1", "smoke", "--unknown"}), "none");
    EXPECT_TRUE(under_harness(std::array<std::string, 2>{"--windowed", "--play"}));
    EXPECT_FALSE(under_harness(std::array<std::string, 2>{"--windowed", "--world"}));
    std::set<std::string_view> flags;
    // A flag listed twice would leave its second entry out of reach, as the first match wins.
    for (const Switch& entry : SWITCHES) EXPECT_TRUE(flags.insert(entry.flag).second) << entry.flag;
}

using SwitchesInShell = ShellTest;

TEST_F(SwitchesInShell, a_harness_plays_a_real_run_and_a_missing_one_fails) {
    // Static, so that the lambda can write to it without a capture.
    static std::string ran;
    const Harness harnesses[] = {{"--migrate", [](Main& main) { ran = main.current_tab; }}};
    game.configured = false;
    // No switch was given yet, so nothing starts. The shell is then opened again with one.
    EXPECT_FALSE(start_harness(*shell, harnesses));
    open({"--migrate"});
    EXPECT_TRUE(start_harness(*shell, harnesses));
    EXPECT_EQ(ran, "city");
    EXPECT_TRUE(game.configured);
    EXPECT_FALSE(quitting()) << "a harness may go on over many frames";
    // With an empty table the switch has nothing to run. That must end with code 1 and a message,
    // which is matched against the child's error output.
    EXPECT_EXIT(
        {
            start_harness(*shell, {});
            std::_Exit(quitting() ? exit_code() : 4);
        },
        testing::ExitedWithCode(1), "no harness for --migrate");
    // Closing the window under a harness sets code 2, and the quit(0) after it must not turn that
    // into a success.
    EXPECT_EXIT(
        {
            bool stays = false;
            app_events().close_requested.emit(stays);
            quit(0); // as the window does
            std::_Exit(quitting() ? exit_code() : 4);
        },
        testing::ExitedWithCode(2), "Interrupted")
        << "what follows on a good verdict must not follow";
}

TEST(HarnessData, a_harness_reaches_no_save_of_the_player) {
    const OwnData players;
    replace_file(data_file("save_0.json"), "{}");
    const auto files_under = [&](const std::string& flag) {
        const HarnessData data(std::vector<std::string>{flag});
        EXPECT_EQ(data_folder() == players.path, flag == "--windowed");
        // Counted before the write below, so it tells what the harness found on arrival.
        const size_t found = list_files(data_folder()).size();
        replace_file(data_file("save_0.json"), flag == "--windowed" ? "{}" : "what the harness wrote");
        return found;
    };
    EXPECT_EQ(files_under("--windowed"), 1u);
    EXPECT_EQ(files_under("--smoke"), 0u);
    EXPECT_FALSE(std::filesystem::exists(data_folder())) << "the folder goes with the harness";
    // The folder in use was the harness's own and is gone, so the player's has to be set again
    // before the next round.
    set_data_folder(players.path);
    EXPECT_EQ(files_under("--load"), 1u) << "it looks at a copy";
    // The harness wrote other words under the same name, and the player's file still holds the old
    // ones.
    EXPECT_EQ(read_file(players.path / "save_0.json"), "{}");
}
