/*
 * Checks the menu window: which buttons it offers in which state of the game, and what they ask of
 * the shell. The shell in these tests notes its calls as texts in a list, so a test reads there
 * what a press has led to. The menu is shown on top of a plain page, which is what remains when it
 * closes. One test also holds back a write in the background, to see that opening the menu does
 * not wait for it.
 */
#include "ui/run/menu_screen.h"

#include "base/files.h"
#include "scene.h"
#include "scene/device.h"
#include "simulation/saves/save_slots.h"
#include "ui/kit/sfx.h"

#include <atomic>
#include <chrono>
#include <future>

namespace quorvane {
namespace {

class MenuTest : public PageTest {
  protected:
    // The plain page goes in after the base class has set up the shell, and it gives the menu
    // something to return to.
    void SetUp() override {
        PageTest::SetUp();
        shell.push_screen(make<Page>(shell)); // the tab below
    }
};

TEST_F(MenuTest, opens_while_a_save_is_still_written) {
    show<MenuScreen>();
    EXPECT_TRUE(button("Load game")->disabled());
    shell.pop_screen();
    // Both are captured by reference and must outlive the job in the background; has_save() below
    // waits for it before they go.
    std::promise<void> opened;
    std::atomic<bool> written = false;
    write_aside([&] {
        // The limit turns a hang into a failure: if the menu waited for the write, the five
        // seconds would run out, and written would be true at the check.
        opened.get_future().wait_for(std::chrono::seconds(5)); // a slow disk
        return written = true;
    });
    show<MenuScreen>();
    EXPECT_FALSE(written) << "the window waited for the disk";
    // A write that is still under way already counts as something to load.
    EXPECT_FALSE(button("Load game")->disabled());
    opened.set_value();
    has_save(); // waits
    press("Load game");
    EXPECT_TRUE(says("Saved runs"));
}

TEST_F(MenuTest, starting_over_takes_two_taps) {
    show<MenuScreen>();
    press("New game...");
    EXPECT_TRUE(shell.called.empty());
    EXPECT_TRUE(says("This run is kept in slot 1"));
    press("Confirm: start over");
    EXPECT_EQ(shell.called, std::vector<std::string>{"show_setup"});
}

TEST_F(MenuTest, a_run_without_a_slot_is_discarded_by_another) {
    // -1 stands for a run that has no slot; slot 0 is the one shown as slot 1.
    game.active_slot = -1;
    show<MenuScreen>();
    press("New game...");
    EXPECT_TRUE(says("This discards the current run. There is no undo."));
}

TEST_F(MenuTest, switches_and_themes_answer_to_a_tap) {
    show<MenuScreen>();
    // The setting may stand either way at the start, and the second press puts it back as it was.
    const bool music = Sfx::music_on();
    press(music ? "■  Music" : "□  Music");
    EXPECT_EQ(Sfx::music_on(), !music);
    press(music ? "□  Music" : "■  Music");
    EXPECT_EQ(Sfx::music_on(), music);
    press("Deep Forest");
    // The two presses on the music switch have asked nothing of the shell.
    EXPECT_EQ(shell.called.size(), 1u);
    EXPECT_TRUE(shell.called[0].starts_with("theme: "));
}

TEST_F(MenuTest, only_a_device_that_tells_its_mode_is_said_to_be_followed) {
    show<MenuScreen>();
    // Compares two answers, so it holds on devices of both kinds.
    EXPECT_EQ(says("System default follows your device."), dark_mode().has_value());
}

TEST_F(MenuTest, the_guided_opening_starts_again_on_the_page_below) {
    show<MenuScreen>();
    press("Replay the guided opening");
    EXPECT_EQ(shell.called, std::vector<std::string>{"replay_tutorial"});
    // The menu has closed itself, and the page from SetUp is left.
    EXPECT_EQ(shell.stack.size(), 1u);

    game.rules.fields.no_building = true;
    show<MenuScreen>();
    EXPECT_FALSE(button("Replay the guided opening"));
    // Lifted again, so that the next refusal comes from the mode alone.
    game.rules.fields.no_building.reset();
    game.mode = "influencer";
    show<MenuScreen>();
    EXPECT_FALSE(button("Replay the guided opening"));
}

TEST_F(MenuTest, only_a_build_with_ads_speaks_of_them) {
    show<MenuScreen>();
    EXPECT_EQ(says("This game shows ads"), MenuScreen::PRIVACY_URL.starts_with("https://"));
    EXPECT_EQ(says("PRIVACY"), !MenuScreen::PRIVACY_URL.empty());
}

} // namespace
} // namespace quorvane
