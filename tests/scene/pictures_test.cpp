// Packaged pictures are found by folder and key, whatever a save file holds as the key.
#include "scene/pictures.h"

#include "base/files.h"
#include "base/log.h"
#include "image/codec.h"
#include "scene/canvas.h"
#include "scene/picture_source.h"
#include "scene/program.h"
#include "scene/raster.h"

#include <gtest/gtest.h>

#include <thread>

#include <unistd.h>

using namespace quorvane;

// Looks packaged pictures up by folder and key, then asks picture sources for textures at several
// scales. The first test writes its files below the assets folder, since lookups start there, and
// removes them at the end. The others hand their image straight to a PictureSource. Decoding's
// flags outlast a test: with awaited off a texture may be missing or of another size for a while,
// so the test that turns it off turns it on again.
TEST(Pictures, are_found_once_and_never_outside_their_folder) {
    const std::string own = "test_pictures_" + std::to_string(getpid()); // another run may test this checkout, too
    const Path folder = path_from(project_folder() + "assets/" + own);
    const std::string wide = encode_png(Image(30, 20, Pixel(0, 0, 255)));
    ASSERT_TRUE(make_folder(folder));
    ASSERT_TRUE(replace_file(folder / "Sea & Air.png", wide));
    ASSERT_TRUE(replace_file(folder / "both.png", wide));
    ASSERT_TRUE(replace_file(folder / "both.webp", encode_webp_lossless(Image(8, 9, Pixel(255, 0, 0)))));
    // A PNG's signature and header chunk take the first 33 bytes, so 60 bytes still tell the size
    // while the file ends too early.
    ASSERT_TRUE(replace_file(folder / "cut_off.png", wide.substr(0, 60)));

    EXPECT_EQ(packaged_picture(own, "Sea & Air").width(), 30);
    EXPECT_EQ(packaged_picture(own, "both").height(), 9) << "WebP comes before PNG";
    // The last key is an ordinary miss; it is asked for again below, once its file exists.
    for (const std::string& key : {std::string(), "../" + own + "/both", "..\\" + own + "\\both", std::string("both\n"),
                                   std::string("C:both"), std::string("none")})
        EXPECT_FALSE(packaged_picture(own, key)) << key;

    // Its size can be read; that its pixels cannot is said once.
    const Picture broken = packaged_picture(own, "cut_off");
    EXPECT_EQ(broken.width(), 30);
    LogCapture log;
    for (int i = 0; i < 2; ++i) {
        DrawList list;
        list.start(40, 40);
        Image pixels(40, 40);
        Canvas(list, 1).picture(broken, {0, 0, 30, 20});
        rasterise(list, pixels);
        EXPECT_EQ(pixels.at(5, 5), Pixel());
    }
    EXPECT_EQ(log.text, "The picture " + own + "/cut_off.png is broken.\n");

    ASSERT_TRUE(replace_file(folder / "none.png", wide));
    EXPECT_FALSE(packaged_picture(own, "none")) << "a miss is remembered";
    std::filesystem::remove_all(folder);
}

TEST(Pictures, stay_on_screen_while_another_size_is_decoded) {
    PictureSource source(Image(600, 600, Pixel(200, 100, 50)));
    Decoding::awaited = false;
    while (!source.texture(1)) std::this_thread::yield();
    // The full size has arrived by now, so a texture must be at hand at once for these scales, be
    // it the right one or not.
    for (const double scale : {0.5, 0.2, 0.05, 1.0}) EXPECT_TRUE(source.texture(scale)) << scale;
    Decoding::awaited = true;
    // A scale of 0.2 needs 600 × 0.2 = 120 pixels. A quarter of the width, 150, is enough; another
    // halving to 75 would not be.
    EXPECT_EQ(source.texture(0.2)->pixels().width(), 150) << "pictures of pages wait for the right one";
    Decoding::resized = Decoding::left_out = false;
}

TEST(Pictures, look_the_same_in_a_small_window_whether_they_were_prepared_or_not) {
    for (const int alpha : {255, 90}) {
        Image image(64, 64, Pixel(200, 100, 50));
        // The diagonal of another colour makes scaling mix pixels, once opaque and once
        // translucent, so a difference in how the two sources blend would show.
        for (int x = 0; x < 64; ++x) image.at(x, x) = Pixel(0, 0, 255, std::uint8_t(alpha));
        PictureSource prepared(image), plain(image);
        prepared.prepare();
        EXPECT_EQ(prepared.texture(0.3)->pixels(), plain.texture(0.3)->pixels()) << alpha;
        EXPECT_EQ(prepared.texture(1)->pixels(), plain.texture(1)->pixels()) << "the full size comes again";
    }
}
