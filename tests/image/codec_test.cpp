/*
 * Writes pictures as PNG, WebP and JPEG and checks what the decoder and the size reader make of
 * them. The pictures are drawn in memory, and the JPEGs come from a small writer here that can add
 * an orientation tag. Whole files must come back alike, shortened or altered ones must give
 * nothing or a picture of the size that the header states.
 */
#include "image/codec.h"

#include <cstdio>
#include <cstdlib>
#include <random>

#include <gtest/gtest.h>

#include <jpeglib.h>

namespace quorvane {
namespace {

// Red grows to the right and green downwards, so a shifted or flipped result shows. The left half
// is opaque and the right half has an alpha of 128.
Image picture(int width, int height) {
    Image out(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            out.at(x, y) = {static_cast<std::uint8_t>(x * 255 / width), static_cast<std::uint8_t>(y * 255 / height), 90,
                            static_cast<std::uint8_t>(x < width / 2 ? 255 : 128)};
    return out;
}

// A photo as a camera writes it: the stored rows, and a tag that says how to turn them.
std::string photo(const Image& image, char orientation = 1) {
    jpeg_compress_struct info{};
    jpeg_error_mgr errors;
    info.err = jpeg_std_error(&errors);
    jpeg_create_compress(&info);
    unsigned char* bytes = nullptr;
    unsigned long size = 0;
    // With a null pointer and a size of 0 the library allocates the buffer itself and lets it
    // grow. It belongs to the caller afterwards, hence the free below.
    jpeg_mem_dest(&info, &bytes, &size);
    info.image_width = static_cast<JDIMENSION>(image.width());
    info.image_height = static_cast<JDIMENSION>(image.height());
    info.input_components = 4;
    // Four bytes a pixel are read and the fourth is ignored, so a photo loses its alpha.
    info.in_color_space = JCS_EXT_RGBX;
    jpeg_set_defaults(&info);
    jpeg_set_quality(&info, 95, TRUE);
    jpeg_start_compress(&info, TRUE);
    const unsigned char tag[] = {
        'E', 'x', 'i', 'f', 0,    0, 'M', 'M', 0, 42, 0, 0, 0,
        8,   0,   1,   1,   0x12, 0, 3,   0,   0, 0,  1, 0, static_cast<unsigned char>(orientation),
        0,   0,   0,   0,   0,    0};
    // The library takes markers after the start of compression and before the first row of pixels.
    jpeg_write_marker(&info, JPEG_APP0 + 1, tag, sizeof tag);
    for (int y = 0; y < image.height(); ++y) {
        // The library's row type is not const, though compressing only reads the row.
        auto row = reinterpret_cast<JSAMPROW>(const_cast<Pixel*>(image.row(y).data()));
        jpeg_write_scanlines(&info, &row, 1);
    }
    jpeg_finish_compress(&info);
    jpeg_destroy_compress(&info);
    std::string out(reinterpret_cast<char*>(bytes), size);
    std::free(bytes);
    return out;
}

// The largest gap in any one channel. The bytes are widened to int before the subtraction, so a
// negative gap is no trouble to abs.
int difference(Pixel a, Pixel b) {
    return std::max({std::abs(a.r - b.r), std::abs(a.g - b.g), std::abs(a.b - b.b), std::abs(a.a - b.a)});
}

TEST(Codec, what_is_written_reads_back) {
    const Image image = picture(70, 41);
    EXPECT_EQ(decode_image(encode_png(image)), image);
    EXPECT_EQ(decode_image(encode_webp_lossless(image)), image);
    for (const std::string& bytes : {encode_png(image), encode_webp(image, 0.9), photo(image)}) {
        EXPECT_EQ(image_size(bytes), (ImageSize{70, 41}));
        const auto back = decode_image(bytes);
        ASSERT_TRUE(back);
        // Lossy formats may stray a little. The point lies in the opaque left half, where a photo
        // without alpha can still match.
        EXPECT_LT(difference(back->at(10, 30), image.at(10, 30)), 12);
    }
    EXPECT_LT(encode_webp(image, 0.2).size(), encode_webp(image, 0.95).size());
    EXPECT_EQ(encode_png(Image()), "");
    EXPECT_EQ(encode_webp(Image(20'000, 1)), "") << "wider than the format allows";
}

TEST(Codec, the_header_alone_gives_the_size) {
    const Image image = picture(300, 200);
    for (const std::string& bytes : {encode_png(image), encode_webp(image), encode_webp_lossless(image)})
        EXPECT_EQ(image_size(bytes.substr(0, 64)), (ImageSize{300, 200}));
}

TEST(Codec, photos_stand_upright) {
    // Red at the left upper corner as seen, for each way in which a camera may have stored it.
    struct Case {
        // The tag's value, and the corner of the 16 by 16 red square in the 48 by 32 picture as
        // stored. For 6 the square lies at the lower left, and a quarter turn clockwise brings it
        // to the upper left.
        char orientation;
        int x, y;
    };
    for (const Case& c : {Case{1, 0, 0}, Case{2, 32, 0}, Case{3, 32, 16}, Case{4, 0, 16}, Case{5, 0, 0}, Case{6, 0, 16},
                          Case{7, 32, 16}, Case{8, 32, 0}}) {
        Image stored(48, 32, {0, 0, 255});
        stored.paste(Image(16, 16, {255, 0, 0}), c.x, c.y);
        const std::string bytes = photo(stored, c.orientation);
        const auto seen = decode_image(bytes);
        ASSERT_TRUE(seen);
        // From 5 on the turn swaps the sides, so 48 by 32 is seen as 32 by 48. The size read from
        // the header has to allow for that as well.
        const bool turned = c.orientation >= 5;
        EXPECT_EQ(seen->width(), turned ? 32 : 48);
        EXPECT_EQ(image_size(bytes), (ImageSize{seen->width(), seen->height()}));
        EXPECT_GT(seen->at(8, 8).r, 200) << int{c.orientation};
        EXPECT_LT(seen->at(24, 24).r, 50) << int{c.orientation};
    }
}

TEST(Codec, a_huge_picture_is_refused_by_its_header) {
    std::string png = encode_png(picture(8, 8));
    // Overwrites width and height, four bytes each with the highest first; 0x2710 is 10,000. The
    // length 8 is needed because the string holds zero bytes.
    png.replace(16, 8, std::string("\x00\x00\x27\x10\x00\x00\x27\x10", 8));
    EXPECT_EQ(image_size(png), (ImageSize{10'000, 10'000}));
    // The lowest byte of the height goes from 0x10 to 0x11, which makes 10,001 rows: one more than
    // the size just accepted.
    png[23] = '\x11';
    EXPECT_EQ(image_size(png), std::nullopt);
    EXPECT_EQ(decode_image(png), std::nullopt);
}

TEST(Codec, broken_files_are_read_as_nothing_or_as_a_picture_of_their_size) {
    std::mt19937 random(7);
    const Image image = picture(60, 40);
    for (const std::string& whole :
         {encode_png(image), encode_webp(image), encode_webp_lossless(image), photo(image, 6)}) {
        // The step keeps it to about 200 cuts a file: 1,000 bytes are cut at every sixth.
        for (std::size_t length = 0; length < whole.size(); length += 1 + whole.size() / 200) {
            // A copy of its own, so that the sanitizer sees a read past the end.
            const std::string cut(whole, 0, length);
            image_size(cut);
            const auto decoded = decode_image(cut);
            // The last bytes may hold no pixels.
            EXPECT_FALSE(decoded && length < whole.size() * 9 / 10) << length << " of " << whole.size();
        }
        // Each round flips one to four bits. Odd rounds stay within the first 80 bytes, so that
        // headers are hit often, and even rounds reach the whole file.
        for (int round = 0; round < 600; ++round) {
            std::string bytes = whole;
            for (int flips = 0; flips < 1 + round % 4; ++flips)
                bytes[random() % std::min<std::size_t>(bytes.size(), round % 2 ? 80 : bytes.size())] ^=
                    static_cast<char>(1 << random() % 8);
            const auto size = image_size(bytes);
            const auto decoded = decode_image(bytes);
            if (!decoded) continue;
            // Whatever decodes must have had a readable size, and the same one, since callers may
            // rely on the header before decoding.
            ASSERT_TRUE(size);
            EXPECT_EQ(decoded->width(), size->width);
            EXPECT_EQ(decoded->height(), size->height);
        }
    }
    EXPECT_EQ(decode_image(""), std::nullopt);
    EXPECT_EQ(decode_image("<svg xmlns='http://www.w3.org/2000/svg'/>"), std::nullopt);
}

} // namespace
} // namespace quorvane
