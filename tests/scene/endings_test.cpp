// What the program runs in ends first.
#include "scene/device.h"
#include "scene/window.h"

#include <gtest/gtest.h>

#include <csignal>
#include <cstdio>
#include <unistd.h>

using namespace quorvane;

namespace {

// How often the game is asked to close when its terminal goes. In a process of its own, which may die of it.
void expect_closings(bool stays, int closings) {
    EXPECT_EXIT(
        {
            std::signal(SIGHUP, stays ? SIG_IGN : SIG_DFL);
            Window window({.display = Display::Offscreen});
            int asked = 0;
            const Connection closing = app_events().close_requested.connect([&](bool& held_back) {
                ++asked;
                held_back = true;
            });
            for (int visit = 0; visit < 2; ++visit) {
                std::raise(SIGHUP);
                std::raise(SIGHUP); // the shell tells it, too
                window.pump([](const InputEvent&) {});
            }
            std::_Exit(asked);
        },
        testing::ExitedWithCode(closings), "");
}

} // namespace

TEST(Endings, a_closed_terminal_asks_the_game_to_close_unless_it_shall_stay) {
    expect_closings(false, 2);
    expect_closings(true, 0);
}

TEST(Endings, a_message_that_nobody_reads_any_more_does_not_end_the_game) {
    EXPECT_EXIT(
        {
            std::signal(SIGPIPE, SIG_DFL);
            Window window({.display = Display::Offscreen});
            int ends[2];
            if (pipe(ends) != 0) std::_Exit(1);
            close(ends[0]);
            std::_Exit(write(ends[1], "x", 1) == -1 ? 0 : 1);
        },
        testing::ExitedWithCode(0), "");
}
