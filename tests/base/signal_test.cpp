/*
 * Listeners connect and disconnect from within a running emit, and clamps meet crossed bounds and
 * values that are not finite.
 */
#include "base/clamp.h"
#include "base/signal.h"

#include <gtest/gtest.h>

#include <cmath>
#include <string>

using namespace quorvane;

TEST(Signal, listeners_come_and_go_safely_during_a_call) {
    Signal<int> signal;
    std::string heard;
    Connection second;
    Connection late;
    Connection first = signal.connect([&](int n) {
        heard += "a" + std::to_string(n);
        second.disconnect();
        // A listener added during a call waits for the next one, so d1 is never heard.
        late = signal.connect([&](int m) { heard += "d" + std::to_string(m); });
    });
    second = signal.connect([&](int) { heard += "b"; });
    Connection third = signal.connect([&](int n) { heard += "c" + std::to_string(n); });
    signal.emit(1);
    EXPECT_EQ(heard, "a1c1");
    // Otherwise the second emit would connect yet another listener and replace late.
    first.disconnect();
    signal.emit(2);
    EXPECT_EQ(heard, "a1c1c2d2");
}

TEST(Clamp, the_named_bound_wins_when_bounds_cross) {
    // The low bound 10 lies above the high bound 2, so the function's name decides which one
    // holds.
    EXPECT_EQ(clamp_upper(5, 10, 2), 2);
    EXPECT_EQ(clamp_lower(5, 10, 2), 10);
    EXPECT_EQ(spendable(50, -20), 0);
    EXPECT_EQ(spendable(std::nan(""), 20), 0);
    EXPECT_EQ(spendable(HUGE_VAL, 20), 0);
    EXPECT_EQ(spendable(50, 20), 20);
}
