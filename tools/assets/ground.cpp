// The tools that make the city map's ground: grass, paving and plot textures, and single tiles cut from a sheet.
#include "tools/assets/asset_tools.h"
#include "tools/assets/sprite.h"

#include <algorithm>

namespace quorvane {
namespace {

// For the paving and plot pictures; grass_bake passes its own 0.88.
constexpr double TEXTURE_QUALITY = 0.92;
// Side of the square paving and plot textures. The plot tile keeps the size of its cell, and the
// grass has a size of its own.
constexpr int OUT_PX = 128;

// The one source of a tool, without which it does nothing.
std::optional<Image> read_source(Desk& desk, const Path& file, std::string_view complaint,
                                 ArtReader reader = ArtReader::any) {
    // Goes past Desk::read, so that a failure prints the tool's own complaint and not the usual
    // MISSING or BROKEN line with a name. The callers then return 1.
    auto image = decode_art(read_file(file).value_or(""), reader);
    if (!image) desk.say("%s", complaint);
    return image;
}

// The region at its full size; what lies outside the picture is transparent.
Image patch_of(const Image& image, PixelRect region) {
    Image out(region.w, region.h);
    // Shifting the picture by the negated corner brings the region to the origin: with region.x at
    // 70, column 70 of the picture lands in column 0 of the patch.
    out.paste(image, -region.x, -region.y);
    return out;
}

// Lit means an alpha of 128 or more. The bakes compare this count with the patch's area to tell
// whether it lies wholly on the drawn surface.
int count_lit(const Image& image) {
    return static_cast<int>(std::ranges::count_if(image.pixels(), [](Pixel p) { return p.a > 127; }));
}

// Covers first up to, but not including, first + length: {3, 4} stands for 3, 4, 5 and 6.
struct Run {
    int first = 0;
    int length = 0;
};

// Runs of neighbours from 0 to `count` that hold ink.
template <class Inked> std::vector<Run> runs(int count, Inked inked) {
    std::vector<Run> out;
    bool open = false;
    for (int i = 0; i < count; ++i) {
        const bool ink = inked(i);
        // A run starts with length 0 and the next line counts its first element, so back() has
        // something to refer to whenever there is ink. With ink at 0, 1 and 4 the result is {0, 2}
        // and {4, 1}. A run that reaches the end needs no closing step.
        if (ink && !open) out.push_back({i, 0});
        if (ink) ++out.back().length;
        open = ink;
    }
    return out;
}

// Tests each row as a strip one pixel high over the full width, so two drawings that share a row
// fall into the same band.
std::vector<Run> bands_of(const Image& image) {
    return runs(image.height(), [&](int y) { return _band_opaque(image, {0, y, image.width(), 1}); });
}

int tile_slice(Desk& desk) {
    constexpr int COLS = 6, ROWS = 5, SHOWN = 200;
    const Path out = desk.source(1, "tiles");
    const auto sheet = read_source(desk, desk.source(0, "tiles.png"), "BROKEN source");
    if (!sheet) return 1;
    desk.say("sheet is %s", size_text(*sheet));
    const int width = sheet->width() / COLS;
    // Only the upper 74 percent of the sheet is divided into rows: a height of 1000 gives 740, and
    // so cells 148 high. Multiplying before dividing keeps the rounding small. Pixels left over by
    // the division are not cut.
    const int height = sheet->height() * 74 / 100 / ROWS;
    // An overview picture of 1200 by 1000 with an opaque pale ground. Cells are blended onto it,
    // not pasted, so their transparent parts show this ground.
    Image grid(COLS * SHOWN, ROWS * SHOWN, Pixel(Colour(0.9f, 0.9f, 0.92f)));
    int cut = 0;
    for (int r = 0; r < ROWS; ++r) {
        for (int c = 0; c < COLS; ++c) {
            const Image cell = sheet->cropped({c * width, r * height, width, height});
            // Adds 1 for each file written. Rows and columns count from 0 in the name, and
            // plot_tile_bake relies on that when it asks for r2_c4.
            cut += desk.write_png(out / fill("r%d_c%d.png", r, c), cell);
            grid.blend(resized(cell, SHOWN, SHOWN), c * SHOWN, r * SHOWN);
        }
    }
    desk.write_png(out / "grid.png", grid);
    desk.say("cut %d cells of %dx%d", cut, width, height);
    return 0;
}

// Cuts in two passes: first into bands of rows, then each band into runs of columns. Cells may
// therefore differ in size, unlike those of tile_slice.
int tile_slice2(Desk& desk) {
    constexpr int LEAST_WIDTH = 40, LEAST_HEIGHT = 30;
    const Path out = desk.source(1, "tiles2");
    const auto sheet = read_source(desk, desk.source(0, "tiles.png"), "BROKEN");
    if (!sheet) return 1;
    const std::vector<Run> bands = bands_of(*sheet);
    int written = 0;
    for (std::size_t b = 0; b < bands.size(); ++b) {
        const auto [top, height] = bands[b];
        // Looks only at the rows of this band, so a gap counts even where another band has ink in
        // the same columns.
        const auto cells =
            runs(sheet->width(), [&, y = top, h = height](int x) { return _band_opaque(*sheet, {x, y, 1, h}); });
        for (std::size_t c = 0; c < cells.size(); ++c) {
            // Pieces that are too small are skipped but keep their numbers, so b and c in the file
            // names may have gaps. Renumbering them would change which strip paving_bake finds as
            // b2_c0.
            if (height < LEAST_HEIGHT || cells[c].length < LEAST_WIDTH) continue;
            const Image cell = sheet->cropped({cells[c].first, top, cells[c].length, height});
            written += desk.write_png(out / fill("b%d_c%d.png", b, c), cell);
        }
    }
    desk.say("bands: %d  cells written: %d", bands.size(), written);
    return 0;
}

// Needs tile_slice to have run first, as its default output folder is the one read here. The cell
// is installed at its own size.
int plot_tile_bake(Desk& desk) {
    const auto tile = read_source(desk, desk.source(0, "tiles") / "r2_c4.png", "BROKEN", ArtReader::png_only);
    if (!tile) return 1;
    if (desk.write_webp(desk.assets("map") / "plot.webp", *tile, TEXTURE_QUALITY))
        desk.say("plot tile installed %s", size_text(*tile));
    return 0;
}

int paving_bake(Desk& desk) {
    constexpr int TILES_IN_ROW = 6, PAVING_INDEX = 4;
    const auto strip = read_source(desk, desk.source(0, "tiles2") / "b2_c0.png", "BROKEN", ArtReader::png_only);
    if (!strip) return 1;
    const int tile = strip->width() / TILES_IN_ROW;
    // A strip 1200 wide gives tiles of 200 and a half of 25, so the box starts at 800 + 100 - 25 =
    // 875 and measures 50 by 25, around the middle of the fifth tile. The lower limit of 6 keeps
    // the box at least 12 by 6 on narrow strips.
    const int half = std::max(6, tile / 8);
    // Twice as wide as high, like the diamond that it is cut from.
    const PixelRect box{tile * PAVING_INDEX + tile / 2 - half, strip->height() / 2 - half / 2, 2 * half, half};
    // Where the box reaches past the strip the patch stays transparent, which lowers the lit count
    // and so counts against it.
    const Image patch = patch_of(*strip, box);
    const int lit = count_lit(patch);
    const int pixels = box.w * box.h;
    double sum = 0;
    for (const Pixel p : patch.pixels())
        if (p.a > 127) sum += (p.r + p.g + p.b) / 765.0;
    // Mean of the lit pixels from 0 to 1, as 765 is three channels of 255. The max avoids dividing
    // by zero when nothing is lit; the result is then 0.
    const double brightness = sum / std::max(1, lit);
    desk.say("crop %d, %d, %dx%d", box.x, box.y, box.w, box.h);
    desk.say("  opaque %d/%d  brightness %.2f", lit, pixels, brightness);
    // A box of 50 by 25 has 1250 pixels and needs at least 1188 lit ones. The check stands before
    // the write, so a rejected strip leaves the installed paving as it was.
    if (lit < 0.95 * pixels || brightness < 0.35) {
        desk.say("REJECTED: not solid pale surface -- nothing written");
        return 1;
    }
    // Resizing stretches the patch, twice as wide as high, into a square.
    if (desk.write_webp(desk.assets("map") / "paving.webp", resized(patch, OUT_PX, OUT_PX), TEXTURE_QUALITY))
        desk.say("paving written");
    return 0;
}

int plot_texture_bake(Desk& desk) {
    constexpr const char* NAMES[] = {"plot_dirt", "plot_stone", "plot_grass"};
    const auto sheet = read_source(desk, desk.source(0, "plot_textures.png"), "BROKEN");
    if (!sheet) return 1;
    const std::vector<Run> bands = bands_of(*sheet);
    desk.say("bands found: %d", bands.size());
    // Bands take the names from top to bottom, so the order on the sheet decides which texture is
    // which. With fewer than three bands the last names are not written; further bands are
    // ignored.
    for (std::size_t i = 0; i < std::min(bands.size(), std::size(NAMES)); ++i) {
        const auto [top, height] = bands[i];
        // A little less than the largest upright square inside the diamond that the band shows.
        const double side = 0.86 / (1.0 / sheet->width() + 1.0 / height);
        // An upright square in a diamond w wide and h high has a side of at most 1 / (1/w + 1/h).
        // For 1024 by 512 that is about 341, 86 percent of it is about 293, and half becomes 146.
        const int half = std::max(8, static_cast<int>(side * 0.5));
        // Centred on the middle column of the sheet and the middle row of the band, so each
        // diamond has to stand in the middle of the sheet's width.
        Image patch = patch_of(*sheet, {sheet->width() / 2 - half, top + height / 2 - half, 2 * half, 2 * half});
        const int lit = count_lit(patch);
        const int pixels = 4 * half * half;
        if (lit < 0.98 * pixels) {
            desk.say("REJECTED %s: only %d/%d opaque", NAMES[i], lit, pixels);
            // One rejected texture does not stop the others, and the tool still returns 0.
            continue;
        }
        // Only after the check: up to 2 percent of the pixels may still be see-through, and this
        // closes them so that the ground has no holes.
        for (Pixel& p : patch.pixels()) p.a = 255;
        const Path file = desk.assets("map") / (std::string(NAMES[i]) + ".webp");
        if (desk.write_webp(file, resized(patch, OUT_PX, OUT_PX), TEXTURE_QUALITY)) desk.say("wrote %s", NAMES[i]);
    }
    return 0;
}

int grass_bake(Desk& desk) {
    constexpr int GRASS_SIZE = 512;
    const auto source = read_source(desk, desk.source(0, "grass.png"), "BROKEN source");
    if (!source) return 1;
    const int side = std::min(source->width(), source->height());
    // The largest centred square, so that resizing does not distort the grass: from 1000 by 700 it
    // takes 700 by 700, starting at x 150.
    const Image square = source->cropped({(source->width() - side) / 2, (source->height() - side) / 2, side, side});
    if (desk.write_webp(desk.assets("map") / "grass.webp", resized(square, GRASS_SIZE, GRASS_SIZE), 0.88))
        desk.say("grass installed at %d from a %s source", GRASS_SIZE, size_text(*source));
    return 0;
}

constexpr AssetTool TOOLS[] = {
    {"grass_bake", "[PICTURE]", "the grass that fills the view", grass_bake},
    {"plot_texture_bake", "[PICTURE]", "dirt, stone and grass of the lots, from three diamonds one below the other",
     plot_texture_bake},
    {"tile_slice", "[SHEET [OUT]]", "cuts a sheet into six columns and five rows", tile_slice},
    {"tile_slice2", "[SHEET [OUT]]", "cuts a sheet at its transparent gaps", tile_slice2},
    {"plot_tile_bake", "[CELLS]", "installs the cell r2_c4 of tile_slice", plot_tile_bake},
    {"paving_bake", "[CELLS]", "paving from the strip b2_c0 of tile_slice2", paving_bake},
};

} // namespace

const std::span<const AssetTool> GROUND_TOOLS = TOOLS;

} // namespace quorvane
