/*
 * Tests the picture operations at their edges: regions and pastes that reach outside, colours
 * hidden under zero alpha, and sizes that round down to nothing. Small pictures in plain colours
 * make the expected pixels easy to work out by hand.
 */
#include "image/image.h"

#include <gtest/gtest.h>

namespace quorvane {
namespace {

const Pixel RED{255, 0, 0};
const Pixel BLUE{0, 0, 255};

TEST(Image, regions_are_cut_to_the_picture) {
    Image image(4, 3, RED);
    image.at(3, 2) = BLUE;
    struct Case {
        PixelRect region;
        int width, height;
    };
    // The second region runs from -5 to 1 across and to 2 down, which leaves 1 by 2. The fourth
    // starts just past the right edge and is empty.
    for (const Case& c : {Case{{1, 1, 2, 2}, 2, 2}, Case{{-5, -5, 6, 7}, 1, 2}, Case{{3, 2, 2'000'000'000, 9}, 1, 1},
                          Case{{4, 0, 1, 1}, 0, 0}, Case{{0, 0, -1, 2}, 0, 0}}) {
        const Image out = image.cropped(c.region);
        EXPECT_EQ(out.width(), c.width);
        EXPECT_EQ(out.height(), c.height);
    }
    EXPECT_EQ(image.cropped({3, 2, 9, 9}).at(0, 0), BLUE);
    EXPECT_EQ(image.mirrored().at(0, 2), BLUE);
}

TEST(Image, a_picture_laid_half_outside_writes_only_what_fits) {
    Image under(3, 3, BLUE);
    // Columns 2 and 3 and rows -1 and 0 are meant, of which just (2, 0) exists. Pasting replaces,
    // so transparent pixels overwrite the blue.
    under.paste(Image(2, 2), 2, -1);
    EXPECT_EQ(under.at(2, 0), Pixel{});
    EXPECT_EQ(under.at(1, 0), BLUE);
    EXPECT_EQ(under.at(2, 1), BLUE);
    // The position is the largest int, so adding the width to it would overflow.
    under.paste(Image(2, 2), 2'147'483'647, 5);
    under.blend(Image(2, 2, {255, 0, 0, 128}), -1, 1);
    // An alpha of 128 keeps 127 parts in 255 of the blue.
    EXPECT_EQ(under.at(0, 1), (Pixel{128, 0, 127}));
    under.blend(Image(1, 1, {10, 20, 30, 40}), 2, 0);
    EXPECT_EQ(under.at(2, 0), (Pixel{10, 20, 30, 40})) << "nothing lay below to mix with";
}

TEST(Image, alpha_bounds_hold_all_that_is_seen) {
    Image image(20, 10);
    EXPECT_EQ(image.alpha_bounds(), PixelRect{});
    image.at(3, 8) = {0, 0, 0, 11};
    image.at(17, 2) = {0, 0, 0, 11};
    image.at(0, 0) = {0, 0, 0, 10};
    // Alpha has to exceed 10 to count, so the corner pixel stays out. Columns 3 to 17 and rows 2
    // to 8 make 15 by 7.
    EXPECT_EQ(image.alpha_bounds(10), (PixelRect{3, 2, 15, 7}));
}

TEST(Image, resampling_keeps_plain_colour_and_lets_nothing_bleed_in) {
    // The right half is invisible green: its colour must not show at any size.
    Image image(64, 40, RED);
    image.paste(Image(32, 40, {0, 255, 0, 0}), 32, 0);
    for (const Filter filter : {Filter::bilinear, Filter::lanczos}) {
        for (const int width : {2, 7, 33, 64, 200}) {
            const Image out = resized(image, width, 11, filter);
            ASSERT_EQ(out.width(), width);
            ASSERT_EQ(out.height(), 11);
            for (const Pixel p : out.pixels()) ASSERT_EQ(p.a > 0 ? p.g : 0, 0);
            EXPECT_EQ(out.at(0, 5).r, 255);
        }
    }
    EXPECT_EQ(halved(image), [] {
        Image half(32, 20, RED);
        half.paste(Image(16, 20), 16, 0);
        return half;
    }());
    // The odd fifth column adds no pixel, and a height of 1 does not shrink to 0.
    EXPECT_EQ(halved(Image(5, 1, BLUE)), Image(2, 1, BLUE));
}

TEST(Image, fitting_only_makes_smaller) {
    const Image tall = fitted(Image(2048, 1536, RED), 512);
    // A quarter of the width takes a quarter of the height: 1536 becomes 384. Below, a height of
    // 900 stays, as the limit is on the width.
    EXPECT_EQ(tall.bounds(), (PixelRect{0, 0, 512, 384}));
    EXPECT_EQ(fitted(Image(300, 900, RED), 512).bounds(), (PixelRect{0, 0, 300, 900}));
    EXPECT_EQ(fitted(Image(5000, 2, RED), 512).bounds(), (PixelRect{0, 0, 512, 1}));
}

} // namespace
} // namespace quorvane
