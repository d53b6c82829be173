// Reads JPEG files through libjpeg, whose errors arrive by longjmp: functions that call it hold no C++ objects.
#include "image/jpeg.h"

#include <algorithm>
#include <csetjmp>
#include <cstdio>

#include <jpeglib.h>

#include <jerror.h>

namespace quorvane {
namespace {

constexpr int EXIF = JPEG_APP0 + 1;
// A file of a few bytes can ask for any number of passes over a huge picture.
constexpr int MOST_SCANS = 200;

// The state of one decoding. open() stores pointers to the object's own members in `info`, so it
// must stay where it is and can't be copied. It belongs to the caller of open() and read(),
// outside the frames that longjmp leaves, so that its destructor still runs.
struct Jpeg {
    jpeg_decompress_struct info{};
    jpeg_error_mgr errors{};
    jpeg_progress_mgr progress{};
    std::jmp_buf failed;

    Jpeg() = default;
    Jpeg(const Jpeg&) = delete;
    Jpeg& operator=(const Jpeg&) = delete;
    ~Jpeg() { jpeg_destroy_decompress(&info); }
};

// libjpeg does not expect this handler to return. It lands at the setjmp made last, in open() or
// read(), which must still be running.
[[noreturn]] void fail(j_common_ptr info) { std::longjmp(static_cast<Jpeg*>(info->client_data)->failed, 1); }

// Other warnings are passed over, and decoding goes on.
void heed(j_common_ptr info, int level) {
    // The data ended early; libjpeg would fill the missing part with grey.
    if (level < 0 && info->err->msg_code == JWRN_HIT_MARKER) fail(info);
}

void count_scans(j_common_ptr info) {
    if (reinterpret_cast<j_decompress_ptr>(info)->input_scan_number > MOST_SCANS) fail(info);
}

bool open(Jpeg& jpeg, std::string_view bytes) {
    jpeg.info.err = jpeg_std_error(&jpeg.errors);
    jpeg.errors.error_exit = fail;
    jpeg.errors.emit_message = heed;
    jpeg.progress.progress_monitor = count_scans;
    jpeg.info.client_data = &jpeg;
    // Must come before the first library call that can fail, and after the handlers are in place.
    if (setjmp(jpeg.failed)) return false;
    jpeg_create_decompress(&jpeg.info);
    // Set only now, because creating the decompressor clears `info` except for `err` and
    // `client_data`.
    jpeg.info.progress = &jpeg.progress;
    // Has to be asked for before the header is read, else orientation() finds no markers. The
    // limit is the largest length a marker can state.
    jpeg_save_markers(&jpeg.info, EXIF, 0xFFFF);
    // The bytes are not copied: they must outlive the decoding.
    jpeg_mem_src(&jpeg.info, reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size());
    return jpeg_read_header(&jpeg.info, TRUE) == JPEG_HEADER_OK;
}

// Print files hold four inks; those of the usual program hold them inverted.
void inks_to_colours(std::span<Pixel> row, bool inverted) {
    for (Pixel& p : row) {
        // The light that an ink lets through. Plain inks of 55 with a black of 127 let through 200
        // and 128, which gives 200 * 128 / 255 = 100.
        const auto lit = [inverted](int ink) { return inverted ? ink : 255 - ink; };
        const int key = lit(p.a);
        const auto mix = [&](int ink) { return static_cast<std::uint8_t>(lit(ink) * key / 255); };
        // Until here the four bytes of the pixel were inks, with black in the place of alpha. The
        // new pixel is opaque.
        p = {mix(p.r), mix(p.g), mix(p.b)};
    }
}

// `out` must already have the output size that libjpeg reckoned, since rows are written straight
// into its pixels.
bool read(Jpeg& jpeg, Image& out) {
    // Set anew, since the frame that open() marked is gone.
    if (setjmp(jpeg.failed)) return false;
    const bool inks = jpeg.info.jpeg_color_space == JCS_CMYK || jpeg.info.jpeg_color_space == JCS_YCCK;
    // libjpeg turns YCCK into CMYK but not into RGB, so the last step is done row by row below.
    jpeg.info.out_color_space = inks ? JCS_CMYK : JCS_EXT_RGBA;
    jpeg_start_decompress(&jpeg.info);
    while (jpeg.info.output_scanline < jpeg.info.output_height) {
        // Taken before the read, which moves the counter on.
        const int y = static_cast<int>(jpeg.info.output_scanline);
        JSAMPROW row = reinterpret_cast<JSAMPROW>(out.row(y).data());
        jpeg_read_scanlines(&jpeg.info, &row, 1);
        if (inks) inks_to_colours(out.row(y), jpeg.info.saw_Adobe_marker);
    }
    return jpeg_finish_decompress(&jpeg.info);
}

// How the stored picture lies, as cameras number it: 1 is upright, 5 to 8 lie on a side.
int orientation(const Jpeg& jpeg) {
    for (auto marker = jpeg.info.marker_list; marker; marker = marker->next) {
        const std::string_view all(reinterpret_cast<const char*>(marker->data), marker->data_length);
        // Other data can come under the same marker. The length is given because the literal holds
        // zeros.
        if (marker->marker != EXIF || !all.starts_with(std::string_view("Exif\0\0", 6))) continue;
        // Offsets within the tags count from here, not from the start of the marker.
        const std::string_view tags = all.substr(6);
        const bool little = tags.starts_with("II");
        // Beyond the end everything reads as 0.
        const auto number = [&](std::size_t at, std::size_t length) {
            std::size_t value = 0;
            // The first test keeps the subtraction from wrapping below 0.
            if (at > tags.size() || tags.size() - at < length) return value;
            for (std::size_t i = 0; i < length; ++i)
                value = value << 8 | static_cast<std::uint8_t>(tags[at + (little ? length - 1 - i : i)]);
            return value;
        };
        const std::size_t table = number(4, 4);
        for (std::size_t i = 0; i < number(table, 2); ++i) {
            // The table starts with a count of two bytes, then come entries of 12 bytes each.
            const std::size_t entry = table + 2 + i * 12;
            if (number(entry, 2) != 0x0112) continue;
            const std::size_t value = number(entry + 8, 2);
            // A value out of range, such as the 0 of a cut-off table, counts as upright.
            return value >= 1 && value <= 8 ? static_cast<int>(value) : 1;
        }
    }
    return 1;
}

Image upright(Image stored, int lies) {
    if (lies == 1) return stored;
    const int w = stored.width();
    const int h = stored.height();
    Image out(lies >= 5 ? h : w, lies >= 5 ? w : h);
    for (int y = 0; y < out.height(); ++y) {
        for (int x = 0; x < out.width(); ++x) {
            // `along` runs over the stored width and `across` over the stored height. For 6, a
            // stored picture of 4 by 3 becomes 3 by 4, and its left lower corner (0, 2) comes to
            // (0, 0).
            const int along = lies >= 5 ? y : x;
            const int across = lies >= 5 ? x : y;
            const bool from_right = lies == 2 || lies == 3 || lies == 7 || lies == 8;
            const bool from_below = lies == 3 || lies == 4 || lies == 6 || lies == 7;
            out.at(x, y) = stored.at(from_right ? w - 1 - along : along, from_below ? h - 1 - across : across);
        }
    }
    return out;
}

} // namespace

std::optional<ImageSize> jpeg_size(std::string_view bytes) {
    Jpeg jpeg;
    if (!open(jpeg, bytes)) return {};
    const ImageSize stored{static_cast<int>(jpeg.info.image_width), static_cast<int>(jpeg.info.image_height)};
    if (orientation(jpeg) >= 5) return ImageSize{stored.height, stored.width};
    return stored;
}

std::optional<Image> decode_jpeg(std::string_view bytes, int enough) {
    Jpeg jpeg;
    if (!open(jpeg, bytes)) return {};
    // Asked first: the tags go when the last row has been read.
    const int lies = orientation(jpeg);
    const unsigned shorter = std::min(jpeg.info.image_width, jpeg.info.image_height);
    // A shorter side of 3000 with `enough` at 700 goes to 1500 and 750, and stops before 375: a
    // quarter. Without the first test, 0 would lead to an eighth.
    while (enough > 0 && jpeg.info.scale_denom < 8 && shorter / (jpeg.info.scale_denom * 2) >= unsigned(enough))
        jpeg.info.scale_denom *= 2;
    // Applies the scale to the output size, which is needed for the buffer before decompression
    // starts.
    jpeg_calc_output_dimensions(&jpeg.info);
    Image stored(static_cast<int>(jpeg.info.output_width), static_cast<int>(jpeg.info.output_height));
    if (!read(jpeg, stored)) return {};
    return upright(std::move(stored), lies);
}

} // namespace quorvane
