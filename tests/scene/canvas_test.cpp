// What a canvas draws, looked at pixel by pixel.
#include "scene/canvas.h"

#include "scene/raster.h"

#include <gtest/gtest.h>

#include <cmath>
#include <limits>

using namespace quorvane;

namespace {

// Black on white lets one colour channel tell how much ink a pixel got.
const Colour INK(0, 0, 0), PAPER(1, 1, 1);

// A white sheet with a canvas that records into a draw list. Drawing goes first, then done() turns
// the list into pixels, and only after that do at() and sum() tell anything.
struct Sheet {
    explicit Sheet(double scale = 1, int side = 64) : pixels(side, side, Pixel(PAPER)) {
        // The list is started before the canvas is made on it.
        list.start(side, side);
        canvas.emplace(list, scale);
    }
    const Image& done() {
        rasterise(list, pixels);
        return pixels;
    }
    // How much ink a pixel got, 0 to 1.
    double at(int x, int y) const { return 1 - pixels.at(x, y).r / 255.0; }
    // All of the ink, in pixels.
    double sum() const {
        // Pixels that are partly covered count by their share, so the sum comes close to the area
        // of a shape in opaque ink, wherever its edges fall.
        double all = 0;
        for (int y = 0; y < pixels.height(); ++y)
            for (int x = 0; x < pixels.width(); ++x) all += at(x, y);
        return all;
    }

    // Declared before the canvas, so that it is destroyed after the canvas that was made on it.
    DrawList list;
    std::optional<Canvas> canvas;
    Image pixels;
};

} // namespace

TEST(Canvas, upright_edges_are_sharp_at_every_scale) {
    for (const double scale : {1.0, 0.5, 1.3, 2.7}) {
        Sheet sheet(scale);
        sheet.canvas->box({5, 5, 12, 10}, {.fill = INK, .radius = 3});
        sheet.canvas->line({2, 2}, {20, 2}, INK);
        sheet.done();
        // The first row crosses the box at half its height, clear of the rounded corners. The
        // second is the upper row of the line: at a scale of 2.7 it is 5.4 less half of 3 pixels,
        // 3.9, so row 4.
        const int middle = int(10 * scale), row = int(std::round(2 * scale - 0.5 * std::max(1.0, std::round(scale))));
        for (int x = 0; x < 64; ++x) {
            const double ink = sheet.at(x, middle);
            EXPECT_TRUE(ink == 0 || ink == 1) << "scale " << scale << ", pixel " << x << ": " << ink;
        }
        EXPECT_EQ(sheet.at(int(10 * scale), row), 1) << "a line of one unit is never thinner than a pixel";
    }
}

TEST(Canvas, slopes_cover_what_they_should) {
    // A shape and the ink it should leave, in pixels. At the default scale of 1 a unit is a pixel.
    struct Case {
        const char* name;
        std::function<void(Canvas&)> draw;
        double area;
    };
    const double pi = 3.14159265;
    // Areas follow from plain geometry. The slanted line is 50 long, from sides of 40 and 30, and
    // 3 wide, which makes 150. The border lies inside its box, so its upright sides count 16 and
    // not 20.
    const Case cases[] = {
        {"disc", [](Canvas& c) { c.disc({30, 31}, 20, INK); }, pi * 400},
        {"small disc", [](Canvas& c) { c.disc({30.3, 31.4}, 3, INK); }, pi * 9},
        {"ring", [](Canvas& c) { c.ring({30, 30}, 20, INK, 4); }, 2 * pi * 20 * 4},
        {"half ring", [=](Canvas& c) { c.arc({30, 30}, 20, 0, pi, INK, 4); }, pi * 20 * 4},
        {"slanted line", [](Canvas& c) { c.line({5, 5}, {45, 35}, INK, 3); }, 150},
        {"thin slanted line", [](Canvas& c) { c.line({5, 5}, {45, 35}, INK, 1); }, 50},
        {"round box", [](Canvas& c) { c.box({4, 4, 40, 30}, {.fill = INK, .radius = 10}); }, 1200 - 100 * (4 - pi)},
        {"capsule", [](Canvas& c) { c.box({4, 4, 40, 20}, {.fill = INK, .radius = 999}); }, 400 + pi * 100},
        {"border", [](Canvas& c) { c.outline({4, 4, 40, 20}, INK, 2); }, 2 * 40 * 2 + 2 * 16 * 2},
        {"arrow, concave",
         [](Canvas& c) {
             // A triangle of 800 with a notch of 300 cut into its base leaves 500.
             const Vec2 corners[] = {{10, 10}, {50, 30}, {10, 50}, {25, 30}};
             c.polygon(corners, INK);
         },
         500},
        {"the same, the other way round",
         [](Canvas& c) {
             // The direction of the corners must not change what is filled.
             const Vec2 corners[] = {{25, 30}, {10, 50}, {50, 30}, {10, 10}};
             c.polygon(corners, INK);
         },
         500},
        {"area across its base",
         [](Canvas& c) {
             // The curve crosses the base at 30, which leaves two triangles of 200 each, one on
             // either side.
             const Vec2 curve[] = {{10, 10}, {50, 50}};
             const Colour inks[] = {INK, INK};
             c.area(curve, inks, 30, INK);
         },
         400},
        {"turned box",
         [](Canvas& c) {
             // The turn lasts as long as this object, so it needs a name to hold until the fill.
             // Turning leaves the area at 400.
             const auto turned = c.turn({30, 30}, 0.6);
             c.fill({20, 20, 20, 20}, INK);
         },
         400},
    };
    for (const Case& c : cases) {
        Sheet sheet;
        c.draw(*sheet.canvas);
        sheet.done();
        // One pixel plus two percent is allowed for soft edges: 2 for the thin line of 50.
        EXPECT_NEAR(sheet.sum(), c.area, 1 + c.area * 0.02) << c.name;
    }
}

TEST(Canvas, large_pictures_have_no_seams) {
    Sheet sheet(1, 500);
    const Vec2 kite[] = {{250, 2}, {490, 250}, {250, 498}, {10, 250}};
    // Half transparent ink shows a seam either way: parts that overlap get darker, and a gap stays
    // lighter.
    sheet.canvas->polygon(kite, INK.with_alpha(0.5f));
    sheet.done();
    for (int y = 10; y < 490; ++y) EXPECT_EQ(sheet.at(250, y), sheet.at(250, 10)) << y;
}

TEST(Canvas, leaves_out_what_is_no_number) {
    const double nan = std::numeric_limits<double>::quiet_NaN(), inf = std::numeric_limits<double>::infinity();
    Sheet sheet;
    Canvas& c = *sheet.canvas;
    // 1e300 is a number, but far beyond any sheet, and has to be left out like the others.
    for (const double bad : {nan, inf, -inf, 1e300}) {
        // One bad corner among good ones must drop the whole shape, since the sheet has to stay
        // blank.
        const Vec2 corners[] = {{1, 1}, {bad, 5}, {9, 30}};
        const Colour inks[] = {INK, INK, INK};
        c.fill({bad, 1, 5, 5}, INK);
        c.box({1, bad, 5, 5}, {.fill = INK, .radius = 2});
        c.line({1, 1}, {bad, 20}, INK);
        c.polyline(corners, INK, 2);
        c.polygon(corners, INK);
        c.area(corners, inks, 3, INK);
        c.disc({bad, 3}, 3, INK);
        c.disc({3, 3}, bad, INK);
        c.arc({3, 3}, 5, 0, bad, INK);
        c.text({bad, 20}, "text", 20, INK);
        c.text({5, 20}, "text", bad, INK);
    }
    sheet.done();
    EXPECT_EQ(sheet.sum(), 0);
}

TEST(Canvas, scopes_nest_and_end) {
    Sheet sheet;
    Canvas& c = *sheet.canvas;
    {
        // The three scopes last to the end of this block. Moved and cut, the fill covers 10 by 10
        // pixels from (10, 10), and the half tint makes that 50 of ink.
        const auto moved = c.move({10, 10});
        const auto cut = c.clip({0, 0, 10, 10});
        const auto faded = c.tint({1, 1, 1, 0.5f});
        c.fill({-5, -5, 30, 30}, INK);
        // Asked in moved coordinates, in which the clip ends at 10, so a box from 11 on is out of
        // sight.
        EXPECT_FALSE(c.sees({11, 0, 5, 5}));
    }
    // Clip and tint have ended here. Were the clip still in force, these 4 pixels would be missing
    // from the sum.
    c.fill({40, 40, 2, 2}, INK);
    sheet.done();
    EXPECT_NEAR(sheet.sum(), 50 + 4, 0.3);
    EXPECT_NEAR(sheet.at(15, 15), 0.5, 0.01);
}

TEST(Canvas, pictures_keep_their_colours_at_every_size) {
    // The invisible half is black. Red and the white paper both have 255 in the red channel, so
    // any black that bleeds into the rim lowers it, which the last check looks for.
    Image image(64, 64, Pixel(0, 0, 0, 0));
    for (int y = 0; y < 64; ++y)
        for (int x = 0; x < 32; ++x) image.at(x, y) = Pixel(255, 0, 0);
    const Picture picture(image);
    // A region that starts at the right edge holds nothing and tests as false. The next one is cut
    // at 64 and keeps 4 columns.
    EXPECT_FALSE(picture.region({64, 0, 5, 5}));
    EXPECT_EQ(picture.region({60, -5, 50, 20}).width(), 4);

    Sheet sheet;
    sheet.canvas->picture(picture, {0, 0, 8, 8});
    // Mirrored, the red half lies on the right, from 40 to 60.
    sheet.canvas->picture(picture, {20, 0, 40, 40}, {.mirrored = true});
    sheet.canvas->picture(picture.region({0, 0, 32, 64}), {0, 20, 10, 20});
    sheet.done();
    EXPECT_EQ(sheet.pixels.at(2, 4), Pixel(255, 0, 0));
    EXPECT_EQ(sheet.pixels.at(6, 4), Pixel(PAPER));
    EXPECT_EQ(sheet.pixels.at(25, 20), Pixel(PAPER));
    EXPECT_EQ(sheet.pixels.at(55, 20), Pixel(255, 0, 0));
    EXPECT_EQ(sheet.pixels.at(5, 30), Pixel(255, 0, 0));
    // The soft rim between red and nothing never gets dark.
    for (int x = 0; x < 64; ++x) EXPECT_EQ(sheet.pixels.at(x, 4).r, 255) << x;
}

TEST(Canvas, pictures_beyond_the_budget_go_and_come_back) {
    // Twelve pictures hold 120,000 pixels, so they go beyond this budget even at one unit a pixel.
    set_picture_budget(100'000);
    std::vector<Picture> pictures;
    for (int i = 0; i < 12; ++i) pictures.emplace_back(Image(100, 100, Pixel(std::uint8_t(20 * i), 0, 0)));
    // The second round draws the same pictures again, so those dropped in the first have to come
    // back. The red value, 20 for each step, tells which picture stands in which place.
    for (int round = 0; round < 2; ++round) {
        Sheet sheet(1, 400);
        for (int i = 0; i < 12; ++i)
            sheet.canvas->picture(pictures[size_t(i)], {i % 4 * 100.0, i / 4 * 100.0, 100, 100});
        sheet.done();
        for (int i = 0; i < 12; ++i) EXPECT_EQ(sheet.pixels.at(i % 4 * 100 + 50, i / 4 * 100 + 50).r, 20 * i);
    }
    // The budget outlives this test, so it is made large again for the ones that follow.
    set_picture_budget(std::size_t(256) << 20);
}

TEST(Canvas, repeats_a_picture_without_gaps) {
    Sheet sheet;
    sheet.canvas->tiled(Picture(Image(8, 8, Pixel(INK))), {3, 3, 50, 41}, {7, 9}, {1, 2});
    for (const Vertex& v : sheet.list.vertices) {
        EXPECT_TRUE(v.u >= 0 && v.u <= 1 && v.v >= 0 && v.v <= 1) << "renderers refuse what lies outside";
    }
    sheet.done();
    // Less ink than the rectangle holds would mean a gap, and more would mean a tile running over
    // its edge.
    EXPECT_NEAR(sheet.sum(), 50 * 41, 1);
}

TEST(Canvas, mirrored_pictures_stay_within_their_texture_wherever_they_are_cut) {
    const Picture car(Image(8, 8, Pixel(INK)));
    // The picture starts left of the sheet by the hidden part, and at least one column stays in
    // view: a width of 3 is tried with 1 and 2 hidden.
    for (int width = 3; width < 40; ++width)
        for (int hidden = 1; hidden < width; ++hidden) {
            Sheet sheet;
            sheet.canvas->picture(car, {double(-hidden), 0, double(width), 9}, {.mirrored = true});
            // Looks at the recorded vertices and draws nothing, as the pixels might not show a
            // coordinate slightly outside.
            for (const Vertex& v : sheet.list.vertices)
                ASSERT_TRUE(v.u >= 0 && v.u <= 1) << width << ", " << hidden << ": " << v.u;
        }
}

TEST(Canvas, text_stands_on_its_baseline_wherever_it_is_cut) {
    Sheet whole(1, 128), cut(1, 128);
    whole.canvas->text({4, 40}, "HHH", 30, INK);
    whole.done();
    // The text starts at 4 and may be 50 wide, so it has to end before column 54.
    cut.canvas->text({4, 40}, "HHHHHHHHH", 30, INK, {.width = 50});
    cut.done();
    // Without this, a sheet on which no text was drawn would pass the checks for empty pixels.
    EXPECT_GT(whole.sum(), 100);
    for (int x = 0; x < 128; ++x) {
        EXPECT_EQ(whole.at(x, 40), 0) << "nothing hangs below";
        if (x >= 54) {
            EXPECT_EQ(cut.at(x, 30), 0) << "nothing beyond the width";
        }
    }
    EXPECT_GT(whole.at(7, 39), 0.5) << "stems reach the last row above";
}
