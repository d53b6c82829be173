// Threads that share out a frame: every part is done once, and done when the call returns. What else can go wrong among
// them shows itself under the thread sanitizer.
#include "scene/crew.h"

#include <gtest/gtest.h>

#include <array>
#include <chrono>
#include <thread>

using namespace quorvane;

TEST(Crew, does_every_part_once_before_the_frame_goes_on) {
    constexpr int PARTS = 12;
    std::array<int, PARTS> times{};
    for (int frame = 1; frame <= 300; ++frame) {
        share_out(PARTS, [&](int part) {
            std::this_thread::sleep_for(std::chrono::microseconds(part));
            ++times[static_cast<size_t>(part)];
        });
        for (const int done : times) ASSERT_EQ(done, frame);
    }
}
