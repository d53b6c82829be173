/*
 * Runs the asset tools on small made-up pictures and checks their exit codes, their reports and
 * the files they leave. Fixture tests follow one path: put writes the sources, run calls a tool
 * and keeps its report in printed, then picture and has look at the results. Many reports are
 * compared word for word, so new wording in a tool needs new wording here. The Sprite tests call
 * the framing helpers directly on images in memory, and one Assets test reads the real assets
 * folder.
 */
#include "../own_folder.h"
#include "image/codec.h"
#include "tools/assets/asset_tools.h"
#include "tools/assets/sprite.h"

#include <sstream>

#include <gtest/gtest.h>

namespace quorvane {
namespace {

const Pixel RED{200, 30, 30};
const Pixel BLACK{0, 0, 0};
const Pixel WHITE{255, 255, 255};

// A project and a scratch folder of its own for each test.
class AssetTools : public ::testing::Test {
  protected:
    void put(const std::string& file, const std::string& bytes) {
        make_folder((root / file).parent_path());
        // ASSERT_TRUE needs a void function and leaves only put when it fails; the calling test
        // runs on.
        ASSERT_TRUE(replace_file(root / file, bytes));
    }
    void put(const std::string& file, const Image& image) { put(file, encode_png(image)); }
    Image picture(const std::string& file) {
        // A missing or unreadable file gives an empty Image, so a check of its size fails instead
        // of reading an empty optional.
        return decode_image(read_file(root / file).value_or("")).value_or(Image());
    }
    bool has(const std::string& file) { return file_exists(root / file); }

    // The tool's exit code; what it printed stands in `printed`.
    int run(const char* tool, std::vector<std::string> given = {}) {
        std::ostringstream out;
        Desk desk(root, root / "scratch", std::move(given), out);
        const int code = run_asset_tool(tool, desk);
        // Each run replaces the report of the one before, so check printed before running again.
        printed = out.str();
        return code;
    }

    // Must stay declared before root: members are initialised in this order, and root refers into
    // it.
    OwnFolder own;
    const Path& root = own.path;
    std::string printed;
};

// An object of this size somewhere on a larger canvas.
Image object(int width, int height, Pixel colour = RED) {
    Image image(width + 60, height + 40);
    // Leaves 25 free on the left, 35 on the right, 15 above and 25 below. The object is off
    // centre, so framing has to go by its own bounds and not by the canvas.
    image.paste(Image(width, height, colour), 25, 15);
    return image;
}

TEST(Sprite, every_object_stands_on_the_same_line) {
    struct Case {
        Frame frame;
        int width, height;
        PixelRect stands;
    };
    // In each case top and height add up to 492, such as 6 + 486 or 256 + 236: that is the common
    // line. The narrow building is limited by its height and comes out 49 wide, and a single pixel
    // is enlarged as far as a big square.
    for (const Case& c :
         {Case{BUILDING_FRAME, 1000, 1000, {13, 6, 486, 486}}, Case{BUILDING_FRAME, 100, 1000, {231, 0, 49, 492}},
          Case{BUILDING_FRAME, 1, 1, {13, 6, 486, 486}}, Case{CAR_FRAME, 1000, 500, {20, 256, 471, 236}},
          Case{CAR_FRAME, 400, 400, {77, 134, 358, 358}}}) {
        const auto sprite = framed(object(c.width, c.height), c.frame);
        ASSERT_TRUE(sprite);
        EXPECT_EQ(sprite->canvas.bounds(), (PixelRect{0, 0, 512, 512}));
        EXPECT_EQ(_alpha_bounds(sprite->canvas), c.stands);
    }
    // Alpha 10 throughout is too faint to count as an object, so there is nothing to frame.
    EXPECT_FALSE(framed(Image(50, 50, {0, 0, 0, 10}), CAR_FRAME));
}

TEST(Sprite, edges_and_facing) {
    Image image(100, 60);
    // The margin on the left is eight pixels wide here: column 8 is still free, column 7 touches.
    image.at(8, 30) = RED;
    EXPECT_EQ(_edges_touched(image), "");
    image.at(7, 30) = RED;
    EXPECT_EQ(_edges_touched(image), "left");
    image.at(50, 59) = RED;
    // The sides are named in a fixed order, not in the order in which they were drawn on.
    EXPECT_EQ(_edges_touched(image), "bottom, left");
    EXPECT_EQ(_edges_touched(Image(3, 3, RED)), "top, bottom, left, right");

    EXPECT_FALSE(_faces_right(object(40, 10))) << "both halves alike";
    Image car = object(40, 10);
    // Pasting clear pixels replaces the red ones, which cuts away the upper left quarter and makes
    // the halves differ.
    car.paste(Image(10, 5), 25, 15);
    EXPECT_TRUE(_faces_right(car));
    EXPECT_FALSE(_faces_right(car.mirrored()));
}

TEST_F(AssetTools, cars_are_framed_facing_left_and_the_bad_ones_named) {
    Image right = object(200, 100);
    // The notch at the upper left makes this car face right, so the bake has to mirror it.
    right.paste(Image(80, 50), 25, 15);
    put("scratch/cars/a.png", right);
    put("scratch/cars/b.png", Image(20, 20));
    put("scratch/cars/c.png", std::string("no picture at all"));
    // WebP bytes under a .png name are still read. The red fills the picture to its edges, so the
    // car is reported as clipped but installed all the same: a and d make the two.
    put("scratch/cars/d.png", encode_webp(Image(30, 30, RED)));
    EXPECT_EQ(run("cars_bake"), 0);
    EXPECT_TRUE(printed.starts_with("EMPTY: b.png\nBROKEN: c.png\ncars: 2 installed\nclipped at source (1): d\n"
                                    "cars without a sprite ("))
        << printed;
    EXPECT_FALSE(_faces_right(picture("assets/cars_iso/a.webp")));
    EXPECT_FALSE(has("assets/cars_iso/b.webp"));
    EXPECT_TRUE(has("assets/cars_iso/small/a.webp")) << "which the map shows";
}

TEST_F(AssetTools, sets_are_fitted_and_filed_under_their_keys) {
    // The cov_ prefix sends a picture to the covers and is dropped from its name. 1000x500 shrinks
    // by 0.64 to 640x320, while the 300x900 watch keeps its size.
    put("scratch/lux_v3/cov_watches.png", Image(1000, 500, RED));
    put("scratch/lux_v3/watch_moon.png", Image(300, 900, RED));
    EXPECT_EQ(run("round18_bake"), 0);
    EXPECT_EQ(printed, "lux_v3: 2 installed\n");
    EXPECT_EQ(picture("assets/lux_covers/watches.webp").bounds(), (PixelRect{0, 0, 640, 320}));
    EXPECT_EQ(picture("assets/luxuries_modern/watch_moon.webp").bounds(), (PixelRect{0, 0, 300, 900}));

    put("scratch/buildings_v3/tower_raw.png", Image(20, 20, RED));
    EXPECT_EQ(run("round12_bake"), 0);
    EXPECT_TRUE(printed.starts_with("buildings_v3: 0 installed\n")) << printed;

    put("mine/tower.png", Image(100, 100, RED));
    // Clipping is a warning only: the picture is installed and the exit code stays 0.
    EXPECT_EQ(run("corporate_bake", {path_text(root / "mine")}), 0);
    EXPECT_EQ(printed, "CLIPPED at source (top, bottom, left, right): tower.png\ncorporate: 1 installed\n");
}

TEST_F(AssetTools, any_set_can_be_fitted_or_framed_into_any_art_folder) {
    // The canvas is 460x440 with the object inside. Fitting scales to a width of 384, while
    // framing finds the object and places it as any square building.
    put("mine/cafe.png", object(400, 400));
    const std::string mine = path_text(root / "mine");
    EXPECT_EQ(run("fit_bake", {mine, "avatars", "384"}), 0);
    EXPECT_EQ(printed, "avatars: 1 installed\n");
    EXPECT_EQ(picture("assets/avatars/cafe.webp").width(), 384);
    EXPECT_EQ(run("frame_bake", {mine, "buildings_modern"}), 0);
    EXPECT_EQ(_alpha_bounds(picture("assets/buildings_modern/cafe.webp")), (PixelRect{13, 6, 486, 486}));
    // A size that is no number is refused.
    EXPECT_EQ(run("fit_bake", {mine, "avatars", "wide"}), 1);

    put("mine/bar.png", object(40, 40));
    // A single file is accepted in place of a folder; the count of 1 shows that cafe.png beside it
    // was not taken along.
    EXPECT_EQ(run("fit_bake", {mine + "/bar.png", "avatars", "384"}), 0);
    EXPECT_EQ(printed, "avatars: 1 installed\n");
    EXPECT_TRUE(has("assets/avatars/bar.webp"));
}

TEST_F(AssetTools, a_picture_that_cannot_be_written_is_no_success) {
    put("scratch/floors/bonds.png", Image(20, 20, RED));
    // A plain file of this name keeps the folder from being made, so the write must fail.
    put("assets/exchange", std::string("a file where the folder should be"));
    EXPECT_EQ(run("floors_bake"), 1);
    EXPECT_EQ(printed, "SKIP (write failed): exchange/bonds.webp\nfloors: 0 installed\n");
}

TEST_F(AssetTools, the_ground_is_cut_from_the_middle_of_its_sources) {
    Image sheet(1024, 400);
    // The red rows 50 to 349 stand between clear ones and form the one band found.
    sheet.paste(Image(1024, 300, RED), 0, 50);
    put("scratch/plot_textures.png", sheet);
    EXPECT_EQ(run("plot_texture_bake"), 0);
    EXPECT_EQ(printed, "bands found: 1\nwrote plot_dirt\n");
    EXPECT_EQ(picture("assets/map/plot_dirt.webp").bounds(), (PixelRect{0, 0, 128, 128}));

    // About 88 of 255 is a brightness near 0.35, which is refused; 180 of 255 gives the 0.71
    // reported below.
    put("scratch/tiles2/b2_c0.png", Image(1536, 200, {90, 88, 86}));
    EXPECT_EQ(run("paving_bake"), 1) << "too dark";
    EXPECT_FALSE(has("assets/map/paving.webp"));
    put("scratch/tiles2/b2_c0.png", Image(1536, 200, {180, 180, 180}));
    EXPECT_EQ(run("paving_bake"), 0);
    // The crop of 64x32 has 2048 pixels. Its top is (200 - 32) / 2 = 84, and its middle is at 1120
    // + 32 = 1152, three quarters of the way across.
    EXPECT_TRUE(printed.starts_with("crop 1120, 84, 64x32\n  opaque 2048/2048  brightness 0.71\n")) << printed;

    Image tiles(300, 100);
    // Rows 10 to 69 make the first band and rows 75 to 94 the second. The cell 39 wide and the one
    // 20 high are left out. The one written is still called b0_c1, because the cell skipped before
    // it keeps its number.
    tiles.paste(Image(39, 60, RED), 10, 10);
    tiles.paste(Image(50, 60, RED), 100, 10);
    tiles.paste(Image(50, 20, RED), 100, 75);
    put("scratch/tiles.png", tiles);
    EXPECT_EQ(run("tile_slice2"), 0);
    EXPECT_EQ(printed, "bands: 2  cells written: 1\n");
    EXPECT_EQ(picture("scratch/tiles2/b0_c1.png"), Image(50, 60, RED));
    EXPECT_EQ(run("tile_slice"), 0);
    EXPECT_EQ(printed, "sheet is 300x100\ncut 30 cells of 50x14\n");
}

TEST_F(AssetTools, branding_needs_all_its_sources) {
    put("scratch/branding/icon.png", Image(1024, 1024, WHITE));
    put("scratch/branding/logo.png", Image(4000, 2000, RED));
    // With one source missing nothing is written, though the two others are there and are listed.
    EXPECT_EQ(run("branding_bake"), 1);
    EXPECT_EQ(printed, "icon.png: 1024x1024\nlogo.png: 4000x2000\nMISSING: splash.png\n");
    EXPECT_FALSE(has("assets/branding/main_image.png"));

    put("scratch/branding/splash.png", Image(100, 100, RED));
    EXPECT_EQ(run("branding_bake"), 0);
    EXPECT_EQ(picture("assets/branding/main_image.png").bounds(), (PixelRect{0, 0, 1280, 640}));
    EXPECT_EQ(picture("assets/branding/app_icon_bg_432.png").at(0, 0), (Pixel{166, 166, 166}));
    // 72 + 288 + 72 = 432, so the drawing keeps 72 pixels free on each side.
    EXPECT_EQ(picture("assets/branding/app_icon_fg_432.png").alpha_bounds(), (PixelRect{72, 72, 288, 288}));
}

TEST_F(AssetTools, glyphs_keep_the_ink_alone) {
    // Opaque black turns into white ink, while clear pixels stay clear even where their colour is
    // white.
    put("scratch/glyphs/city.png", Image(40, 40, BLACK));
    put("scratch/glyphs/ops.png", Image(40, 40, {255, 255, 255, 0}));
    put("scratch/glyphs/market.png",
        std::string("<svg xmlns='http://www.w3.org/2000/svg' width='24' height='24'><rect width='24' height='24' "
                    "fill='#fff'/><rect width='12' height='24'/></svg>"));
    put("scratch/glyphs/founder.png", std::string("<svg broken, but long enough"));
    // A missing or broken glyph is named in the report but does not fail the run.
    EXPECT_EQ(run("glyph_bake"), 0);
    EXPECT_EQ(printed, "city converted\nops converted\nmarket converted\nMISSING: stocks\nBROKEN: founder\n");
    EXPECT_EQ(picture("assets/glyphs/city.png").at(90, 90), WHITE);
    EXPECT_EQ(picture("assets/glyphs/ops.png").at(90, 90).a, 0);
    // In the drawing a white ground lies under a black left half. The left half becomes ink at x
    // 40, and the ground is gone at x 150.
    EXPECT_EQ(picture("assets/glyphs/market.png").at(40, 90), WHITE);
    EXPECT_EQ(picture("assets/glyphs/market.png").at(150, 90).a, 0);
}

TEST_F(AssetTools, a_png_goes_only_once_its_webp_stands) {
    put("assets/coins/gold.png", Image(64, 64, RED));
    put("assets/coins/gold.png.import", std::string("sidecar"));
    // WebP allows at most 16,383 pixels a side, so this one cannot be encoded and its PNG has to
    // stay.
    put("assets/coins/wide.png", Image(17'000, 1, RED));
    EXPECT_EQ(run("shrink_assets"), 1);
    EXPECT_TRUE(printed.starts_with("SKIP (write failed): coins/wide.webp\nconverted 1 files: 0.0 MB -> 0.0 MB"))
        << printed;
    // The .import file goes together with its PNG.
    EXPECT_FALSE(has("assets/coins/gold.png") || has("assets/coins/gold.png.import"));
    EXPECT_TRUE(has("assets/coins/gold.webp") && has("assets/coins/wide.png"));
    EXPECT_FALSE(has("assets/coins/wide.webp"));
}

TEST_F(AssetTools, covers_become_true_png_within_their_cap) {
    // The cap is 768 on the longer side: 1024x512 shrinks by 0.75 to 768x384.
    put("assets/covers/big.png", Image(1024, 512, RED));
    // Already a PNG and within the cap, so it does not appear in the report.
    put("assets/covers/fine.png", Image(700, 20, RED));
    // Holds WebP bytes under a .png name. Its size is fine, but it must be written again, as the
    // check of its first bytes shows.
    put("assets/covers/disguised.png", encode_webp_lossless(Image(700, 20, RED)));
    put("assets/events/banner.raw", encode_webp_lossless(Image(50, 20, RED)));
    // Folders that do not exist are listed as NO DIR and leave the exit code at 0.
    EXPECT_EQ(run("covers_convert"), 0);
    EXPECT_EQ(printed, "covers/big.png  768x384\ncovers/disguised.png  700x20\nevents/banner.png  50x20\n"
                       "NO DIR: trophies\nNO DIR: icons\nNO DIR: guide\n");
    EXPECT_TRUE(read_file(root / "assets/covers/disguised.png")->starts_with("\x89PNG"));
    EXPECT_FALSE(has("assets/events/banner.raw"));
}

TEST_F(AssetTools, small_versions_follow_their_pictures) {
    put("assets/cars_iso/kept.webp", encode_webp(Image(64, 32, RED)));
    put("assets/cars_iso/redrawn.webp", encode_webp(Image(64, 32, RED)));
    run("small_versions");
    EXPECT_EQ(picture("assets/cars_iso/small/kept.webp").width(), 32);
    put("assets/cars_iso/redrawn.webp", encode_webp(Image(64, 32, WHITE)));
    std::filesystem::remove(root / "assets/cars_iso/kept.webp");
    // Two are stale for different reasons: one picture has changed since, the other is gone. The
    // next run renews the first and deletes the second.
    EXPECT_EQ(stale_small_versions(root / "assets").size(), 2u);
    run("small_versions");
    EXPECT_EQ(picture("assets/cars_iso/small/redrawn.webp").at(5, 5), WHITE);
    EXPECT_FALSE(has("assets/cars_iso/small/kept.webp"));
    EXPECT_TRUE(stale_small_versions(root / "assets").empty());
}

TEST(Assets, small_versions_show_the_pictures_of_today) {
    // The path is relative, so the test depends on being started where the assets folder lies. A
    // failure lists the stale files.
    EXPECT_EQ(joined(stale_small_versions("assets"), "\n"), "") << "renew them with: art/render small";
}

TEST_F(AssetTools, matte_and_debris_go_and_the_drawing_stays) {
    Image logo(60, 60, BLACK);
    // The canvas has 3600 pixels and the white square 1600, so 2000 are matte. The small black
    // square is enclosed by white and stays, though it has the colour of the matte.
    logo.paste(Image(40, 40, WHITE), 10, 10);
    logo.paste(Image(5, 5, BLACK), 30, 30);
    put("assets/logos/co00.png", logo);
    EXPECT_EQ(run("logo_fix"), 0);
    EXPECT_EQ(printed, "co00: cleared 2000 matte pixels\n");
    EXPECT_EQ(picture("assets/logos/co00.png").at(32, 32), BLACK);

    Image estate(200, 120);
    // A loose speck of 5 * 8 = 40 pixels, the number reported as erased.
    estate.paste(Image(5, 8, RED), 0, 0);
    estate.paste(Image(100, 50, RED), 50, 50);
    estate.at(49, 49) = RED; // touches the house at its corner
    put("assets/estates/villa.png", estate);
    EXPECT_EQ(run("estate_sweep"), 0);
    EXPECT_EQ(printed, "villa.png: 200x120  debris erased: 40\n");
    // The corner pixel stays because touching diagonally counts as joined, so the bounds start at
    // 49 and are one larger than the house each way.
    EXPECT_EQ(picture("assets/estates/villa.png").alpha_bounds(), (PixelRect{49, 49, 101, 51}));
}

TEST_F(AssetTools, audits_measure_how_art_sits_on_its_canvas) {
    Image tower(100, 100);
    tower.paste(Image(43, 80, RED), 0, 0); // 43 of 100 along the top
    // This fills the bottom edge and 20 of 100 rows on the right, yet the report names neither; it
    // names the left, covered by 80 + 20 rows, and the top.
    tower.paste(Image(100, 20, RED), 0, 80);
    put("assets/buildings_modern/tower.webp", encode_webp_lossless(tower));
    EXPECT_EQ(run("clip_audit"), 0);
    EXPECT_EQ(printed, "buildings_modern cut: 1  tower (left 100%, top 43%)\n");

    EXPECT_EQ(run("alpha_probe"), 0);
    // Searched for within the report and not compared whole, since lines for other art follow.
    EXPECT_NE(printed.find("\nPROBE,modern,tower.webp,100,100,100.0,100.0,0.0,0.0,0.0,0.0\nPROBE_ERR,cannot open"),
              std::string::npos)
        << printed;

    put("scratch/estates_v2/edge.png", Image(30, 30, RED));
    put("scratch/estates_v2/free.png", object(20, 20));
    put("scratch/buildings_v4/bad.png", std::string("not a picture"));
    EXPECT_EQ(run("clip_report"), 0);
    // A picture that cannot be read counts as clipped too, so bad joins edge, while free has room
    // on all sides.
    EXPECT_EQ(printed, "clipped: 2\n");
    EXPECT_EQ(read_file(root / "scratch/clipped.txt"), "bad\nedge");
}

TEST_F(AssetTools, a_contact_sheet_shows_a_folder_in_rows_of_six) {
    for (int i = 0; i < 7; ++i) put(fill("art/p%d.png", i), Image(10, 20, RED));
    put("art/p0_raw.png", Image(10, 10, RED));
    // Without a file to write to, the tool refuses.
    EXPECT_EQ(run("contact_sheet", {path_text(root / "art")}), 1);
    EXPECT_EQ(run("contact_sheet", {path_text(root / "art"), path_text(root / "sheet.png"), "32"}), 0);
    EXPECT_EQ(printed, "cells (row-major): p0.png, p1.png, p2.png, p3.png, p4.png, p5.png, p6.png\n");
    const Image sheet = picture("sheet.png");
    // Seven pictures need two rows: 6 * 32 = 192 wide and 2 * 32 = 64 high. The _raw picture takes
    // no cell.
    EXPECT_EQ(sheet.bounds(), (PixelRect{0, 0, 192, 64}));
    // The seventh picture stands in the first cell of the second row; the cell beside it is empty
    // and shows the background.
    EXPECT_EQ(sheet.at(16, 48), RED);
    EXPECT_EQ(sheet.at(48, 48), (Pixel{41, 46, 61}));
}

} // namespace
} // namespace quorvane
