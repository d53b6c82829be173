/*
 * Pins the random generator and the text hash to exact values, and checks that both spread evenly.
 * The seeds and texts are fixed, so a failure means changed code and not bad luck.
 */
#include "base/hash.h"
#include "base/rng.h"

#include <gtest/gtest.h>

#include <vector>

using namespace quorvane;

// These numbers stand in every saved run; a build that changes one of them breaks them all.
TEST(Rng, draws_the_same_sequence_for_ever) {
    Rng rng(2026);
    // Every draw moves the state on, so the order of these lines is part of what is checked.
    EXPECT_EQ(rng.bits(), 1853190739u);
    EXPECT_EQ(rng.bits(), 129206714u);
    EXPECT_DOUBLE_EQ(rng.uniform(), 0.16074369108599185);
    EXPECT_EQ(rng.whole(1, 1000000), 264493);
    EXPECT_DOUBLE_EQ(rng.normal(), -1.2841354302373365);
    EXPECT_EQ(rng.state(), 10441929925539886497u);
}

TEST(Rng, goes_on_where_a_save_left_it) {
    Rng rng(7);
    rng.uniform();
    Rng loaded(rng.seed());
    // The seed alone would start the sequence afresh; the state carries the place reached in it.
    loaded.set_state(rng.state());
    EXPECT_EQ(loaded.seed(), 7u);
    EXPECT_EQ(loaded.normal(), rng.normal());
    EXPECT_EQ(loaded.state(), rng.state());
}

TEST(Rng, whole_numbers_reach_both_ends_evenly) {
    Rng rng(1);
    std::vector<int> seen(6);
    // Adding 2 maps -2 to 3 onto 0 to 5, and at() throws on anything outside.
    for (int i = 0; i < 60000; ++i) ++seen.at(rng.whole(-2, 3) + 2);
    for (const int count : seen) EXPECT_NEAR(count, 10000, 400);
    EXPECT_EQ(rng.whole(4, 4), 4);
}

TEST(StableHash, is_frozen_and_mixes_all_its_bits) {
    EXPECT_EQ(stable_hash(""), 2872998923u);
    EXPECT_EQ(stable_hash("audit:12:2026"), 2468521993u);
    EXPECT_EQ(stable_hash("£ und Ωmega"), 2910810641u);
    // Texts of neighbouring months: their lowest two bits must look thrown, not counted.
    std::vector<int> quarters(4);
    std::vector<int> steps(4);
    uint32_t before = 0;
    for (int month = 0; month < 4000; ++month) {
        const uint32_t h = stable_hash("coin:" + std::to_string(month) + ":a long common tail:123456");
        ++quarters[h & 3];
        // A hash that merely counted up would put every step in one bin; the subtraction may wrap,
        // which unsigned numbers allow.
        ++steps[(h - before) & 3];
        before = h;
    }
    for (const int count : quarters) EXPECT_NEAR(count, 1000, 120);
    for (const int count : steps) EXPECT_NEAR(count, 1000, 120);
}
