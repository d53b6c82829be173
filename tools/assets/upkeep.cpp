// The tools that keep installed art small and clean. A file goes only once its replacement has been written.
#include "tools/assets/asset_tools.h"
#include "tools/assets/svg.h"

#include <algorithm>

namespace quorvane {
namespace {

constexpr int FAINT = 5; // an alpha of at most 0.02 of 255 counts as nothing

int shrink_assets(Desk& desk) {
    constexpr double QUALITY = 0.86, MEGABYTE = 1'048'576;
    constexpr const char* DIRS[] = {"events",  "buildings", "luxuries", "avatars",  "covers", "guide",
                                    "estates", "products",  "coins",    "logos",    "cards",  "icons",
                                    "nav",     "glyphs",    "slots",    "exchange", "locals", "story_modern"};
    int converted = 0;
    double before = 0, after = 0;
    for (const std::string folder : DIRS) {
        const Path path = desk.assets(folder);
        for (const std::string& name : files_ending(path, ".png")) {
            const Path png = path / path_from(name);
            const std::string bytes = read_file(png).value_or("");
            const auto image = decode_art(bytes);
            if (!image) {
                desk.say("SKIP (unreadable): %s/%s", folder, name);
                continue;
            }
            const Path webp = path / path_from(std::string(key_of(name)) + ".webp");
            // A failed write leaves the PNG where it is and out of the totals.
            if (!desk.write_webp(webp, *image, QUALITY)) continue;
            before += static_cast<double>(bytes.size());
            // Both sums take only converted files, so the two figures compare the same pictures.
            after += static_cast<double>(size_of_file(webp).value_or(0));
            remove_file(png);
            remove_file(path / path_from(name + ".import"));
            ++converted;
        }
    }
    desk.say("converted %d files: %.1f MB -> %.1f MB", converted, before / MEGABYTE, after / MEGABYTE);
    return 0;
}

// Whether the file already is what the sweeps make: a true PNG that is not too wide.
bool is_done(std::string_view name, std::string_view bytes, const Image& image, int cap) {
    // A WebP file can bear the ending .png; its RIFF header gives it away, and it is written anew
    // even when it is narrow enough. A .raw file is never done.
    return name.ends_with(".png") && !bytes.starts_with("RIFF") && image.width() <= cap;
}

// Brings one folder to PNG files within the cap. What is_done accepts is left untouched, so
// repeated runs do not encode it again.
void convert_covers(Desk& desk, const std::string& folder, int cap) {
    const Path path = desk.assets(folder);
    if (!std::filesystem::is_directory(path)) return desk.say("NO DIR: %s", folder);
    for (const std::string& name : list_files(path)) {
        const bool raw = name.ends_with(".raw");
        if (!raw && !name.ends_with(".png")) continue;
        const std::string bytes = read_file(path / path_from(name)).value_or("");
        // Too short to be art, and passed over without a message, unlike a file that does not
        // decode.
        if (bytes.size() < SHORTEST_ART) continue;
        const auto image = decode_art(bytes);
        if (!image) {
            desk.say("BROKEN: %s/%s", folder, name);
            continue;
        }
        if (is_done(name, bytes, *image, cap)) continue;
        const Image fit = fitted(*image, cap);
        const std::string written = std::string(key_of(name)) + ".png";
        if (!desk.write_png(path / path_from(written), fit)) continue;
        // A .png is overwritten under its own name, so removing it here would delete the result.
        if (raw) remove_file(path / path_from(name));
        desk.say("%s/%s  %s", folder, written, size_text(fit));
    }
}

int covers_convert(Desk& desk) {
    convert_covers(desk, "covers", 768);
    convert_covers(desk, "events", 768);
    convert_covers(desk, "trophies", 256);
    convert_covers(desk, "icons", 192);
    convert_covers(desk, "guide", 768);
    return 0;
}

// The same sweep as convert_covers for a single folder, but only over names in .png, and an absent
// folder makes the tool end with 1.
int product_resize(Desk& desk) {
    constexpr int CAP = 256;
    const Path path = desk.assets("products");
    if (!std::filesystem::is_directory(path)) {
        desk.say("NO DIR");
        return 1;
    }
    for (const std::string& name : files_ending(path, ".png")) {
        const std::string bytes = read_file(path / path_from(name)).value_or("");
        if (bytes.size() < SHORTEST_ART) continue;
        const auto image = decode_art(bytes);
        if (!image) {
            desk.say("BROKEN: %s", name);
            continue;
        }
        if (is_done(name, bytes, *image, CAP)) continue;
        const Image fit = fitted(*image, CAP);
        if (desk.write_png(path / path_from(name), fit))
            desk.say("%s: %s%s", name, size_text(fit), bytes.starts_with("RIFF") ? "  (was webp)" : "");
    }
    return 0;
}

// There is no is_done test here, so each run writes every readable sample again, even one that
// already fits.
int sample_convert(Desk& desk) {
    const Path path = desk.source(0, "samples");
    for (const std::string& name : files_ending(path, ".png")) {
        const std::string bytes = read_file(path / path_from(name)).value_or("");
        if (bytes.size() < SHORTEST_ART) continue;
        // A file named .png may hold SVG text; it is drawn at its own size and then fitted like
        // the rest.
        const auto image = is_svg(bytes) ? draw_svg(bytes, 1) : decode_art(bytes);
        if (!image)
            desk.say("BROKEN: %s", name);
        else if (desk.write_png(path / path_from(name), fitted(*image, 768)))
            desk.say("%s ok", name);
    }
    return 0;
}

// An icon wider than the cap becomes a square of 192 by 192, and a narrower one is only encoded
// again. Where nothing can be decoded the icon is empty and no file is written.
int nav_icon_fix(Desk& desk) {
    constexpr int CAP = 192;
    const Path file = desk.assets("nav") / "rnd.png";
    Image icon = decode_art(read_file(file).value_or("")).value_or(Image());
    if (icon.width() > CAP) icon = resized(icon, CAP, CAP);
    if (!icon.empty()) desk.write_png(file, icon);
    desk.say("nav icon %d", icon.width());
    return 0;
}

// Clears dark pixels that reach the border through dark or transparent ones, and gives their number.
int clear_matte(Image& image) {
    constexpr int DARK = 51; // a fifth of full light
    const int w = image.width(), h = image.height();
    // Pixels go by one number, y * w + x: with a width of 10, (3, 2) is 23, and 23 % 10 and 23 /
    // 10 lead back to 3 and 2.
    std::vector<bool> seen(image.pixels().size());
    std::vector<int> stack;
    const auto visit = [&](int x, int y) {
        if (x < 0 || y < 0 || x >= w || y >= h || seen[y * w + x]) return;
        // Marked when pushed, not when popped, so no pixel gets onto the stack twice and the fill
        // ends.
        seen[y * w + x] = true;
        stack.push_back(y * w + x);
    };
    // The fill starts from the whole border. The corners come up twice, and seen drops the second
    // visit.
    for (int x = 0; x < w; ++x) visit(x, 0), visit(x, h - 1);
    for (int y = 0; y < h; ++y) visit(0, y), visit(w - 1, y);
    int cleared = 0;
    while (!stack.empty()) {
        const int x = stack.back() % w, y = stack.back() / w;
        stack.pop_back();
        Pixel& p = image.at(x, y);
        // The brightest channel decides: (40, 45, 50) is dark, (10, 10, 60) is not. Fully
        // transparent pixels are left out, so they do not count as cleared.
        const bool dark = p.a > 0 && std::max({p.r, p.g, p.b}) < DARK;
        // A visible lighter pixel stops the fill, which keeps dark parts that the drawing
        // encloses. A faint one is passed through unchanged.
        if (!dark && p.a > FAINT) continue;
        if (dark) {
            p = {};
            ++cleared;
        }
        // Four neighbours only, so the fill does not slip diagonally through a thin outline.
        visit(x - 1, y), visit(x + 1, y), visit(x, y - 1), visit(x, y + 1);
    }
    return cleared;
}

// Reads and writes the same file; the number of cleared pixels is told only when the write
// succeeded.
int logo_fix(Desk& desk) {
    const Path file = desk.assets("logos") / "co00.png";
    auto logo = decode_art(read_file(file).value_or(""));
    if (!logo) {
        desk.say("could not load co00");
        return 1;
    }
    const int cleared = clear_matte(*logo);
    if (desk.write_png(file, *logo)) desk.say("co00: cleared %d matte pixels", cleared);
    return 0;
}

// Clears every blob but the largest (of equal ones the first from the top), and gives the number of cleared pixels.
int clear_debris(Image& image) {
    const int w = image.width(), h = image.height();
    // The blob number of each pixel; 0 means not reached yet or too faint to belong to one.
    std::vector<std::int32_t> blob_of(image.pixels().size());
    std::vector<int> sizes{0}; // by blob number; 0 is no blob
    std::vector<int> stack;
    const auto visit = [&](int x, int y) {
        if (x < 0 || y < 0 || x >= w || y >= h || blob_of[y * w + x] || image.at(x, y).a <= FAINT) return;
        // The number is that of the newest entry in sizes, so a blob's entry must be pushed before
        // its first visit.
        blob_of[y * w + x] = static_cast<std::int32_t>(sizes.size()) - 1;
        ++sizes.back();
        stack.push_back(y * w + x);
    };
    // Goes row by row, so blob numbers rise from the top.
    for (int start = 0; start < w * h; ++start) {
        if (blob_of[start] || image.pixels()[start].a <= FAINT) continue;
        sizes.push_back(0);
        visit(start % w, start / w);
        while (!stack.empty()) {
            const int x = stack.back() % w, y = stack.back() / w;
            stack.pop_back();
            // Eight neighbours, so parts that meet at a corner are one blob. The pixel itself is
            // among the nine and is refused because it has its number already.
            for (int dy = -1; dy <= 1; ++dy)
                for (int dx = -1; dx <= 1; ++dx) visit(x + dx, y + dy);
        }
    }
    // max_element takes the first of equal sizes, hence the lowest number. In a picture without
    // blobs it gives 0, and the loop below clears nothing.
    const auto largest = static_cast<std::int32_t>(std::ranges::max_element(sizes) - sizes.begin());
    int erased = 0;
    for (int i = 0; i < w * h; ++i) {
        // Faint pixels still have the number 0 and stay as they are.
        if (!blob_of[i] || blob_of[i] == largest) continue;
        image.pixels()[i] = {};
        ++erased;
    }
    return erased;
}

// Fits before clearing, so blobs are judged at the size that is installed. Every estate that can
// be read is written again on each run, with or without debris.
int estate_sweep(Desk& desk) {
    const Path path = desk.assets("estates");
    if (!std::filesystem::is_directory(path)) {
        desk.say("NO ESTATES DIR");
        return 1;
    }
    for (const std::string& name : files_ending(path, ".png")) {
        const auto image = desk.read(path / path_from(name), name);
        if (!image) continue;
        Image fit = fitted(*image, 512);
        const int erased = clear_debris(fit);
        if (desk.write_png(path / path_from(name), fit))
            desk.say("%s: %s  debris erased: %d", name, size_text(fit), erased);
    }
    return 0;
}

// The 18 in the first row is the length of DIRS and has to change with it; the widths named here
// repeat the caps in the functions above.
constexpr AssetTool TOOLS[] = {
    {"shrink_assets", "", "turns the PNG pictures of 18 art folders into WebP", shrink_assets},
    {"covers_convert", "", "covers, events, trophies, icons and guide: true PNG, no wider than the cap",
     covers_convert},
    {"product_resize", "", "products: true PNG, no wider than 256", product_resize},
    {"sample_convert", "[FOLDER]", "samples: true PNG, no wider than 768, in place", sample_convert},
    {"nav_icon_fix", "", "the research icon of the navigation bar, 192 wide", nav_icon_fix},
    {"logo_fix", "", "clears the dark matte around the company logo co00", logo_fix},
    {"estate_sweep", "", "clears stray specks around the estates", estate_sweep},
};

} // namespace

// Lets other files reach the table, which is itself local to this one. The span only views it and
// copies nothing.
const std::span<const AssetTool> UPKEEP_TOOLS = TOOLS;

} // namespace quorvane
