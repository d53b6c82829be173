// The tools that look at art without changing it: how objects sit on their canvas, and contact sheets.
#include "image/codec.h"
#include "tools/assets/asset_tools.h"
#include "tools/assets/sprite.h"

#include <algorithm>

namespace quorvane {
namespace {

// The set is only a label in the printed rows. A missing folder ends this set alone, and a bad
// file costs only its own row.
void probe(Desk& desk, const char* set, const char* folder, const char* ending) {
    const Path path = desk.assets(folder);
    if (!std::filesystem::is_directory(path)) return desk.say("PROBE_ERR,cannot open %s", path_text(path));
    for (const std::string& name : files_ending(path, ending)) {
        const std::string file = path_text(path / path_from(name));
        const auto bytes = read_file(path / path_from(name));
        const auto image = bytes ? decode_image(*bytes) : std::nullopt;
        if (!image) {
            desk.say("PROBE_ERR,%s,load error %d", file, bytes ? 2 : 1); // 1: unreadable file, 2: not a picture
            continue;
        }
        const PixelRect box = image->alpha_bounds(THRESHOLD - 1);
        // Without a visible pixel there is no box to measure, so the file gets an error row
        // instead of percentages.
        if (box.w == 0) {
            desk.say("PROBE_ERR,%s,fully transparent", file);
            continue;
        }
        const int w = image->width(), h = image->height();
        // Width, left and right are shares of the canvas width, so they add up to 100 before
        // rounding: on a canvas 200 wide, a box of 150 starting at 20 gives 75.0, 10.0 and 15.0.
        // Height, top and bottom do the same with the canvas height.
        desk.say("PROBE,%s,%s,%d,%d,%.1f,%.1f,%.1f,%.1f,%.1f,%.1f", set, name, w, h, 100.0 * box.w / w,
                 100.0 * box.h / h, 100.0 * box.x / w, 100.0 * (w - box.x - box.w) / w, 100.0 * box.y / h,
                 100.0 * (h - box.y - box.h) / h);
    }
}

int alpha_probe(Desk& desk) {
    desk.say("PROBE_HEAD,set,file,canvas_w,canvas_h,bbox_w_pct,bbox_h_pct,left_pct,right_pct,top_pct,bottom_pct");
    probe(desk, "modern", "buildings_modern", ".webp");
    probe(desk, "old", "buildings", ".png");
    return 0;
}

// The sides on which the object ends in a long straight line, as in "left 55%, top 61%". It may stand on its lower
// side.
std::string cut_sides(const Image& image) {
    constexpr double CUT_SHARE = 0.42;
    // The sides measured below are those of the object's own box, not of the canvas, so a straight
    // side is found even with clear space beside it.
    const PixelRect box = _alpha_bounds(image);
    if (box.w == 0) return "empty";
    // Cuts out a strip one pixel thick and counts the pixels in it that are more opaque than the
    // threshold.
    const auto count = [&](PixelRect line) {
        const Image pixels = image.cropped(line);
        return std::ranges::count_if(pixels.pixels(), [](Pixel p) { return p.a > THRESHOLD; });
    };
    struct Side {
        const char* name;
        PixelRect line;
        int length;
    };
    const Side sides[] = {{"left", {box.x, box.y, 1, box.h}, box.h},
                          {"right", {box.x + box.w - 1, box.y, 1, box.h}, box.h},
                          {"top", {box.x, box.y, box.w, 1}, box.w}};
    std::vector<std::string> cut;
    for (const Side& side : sides) {
        // The length is not zero here, as an empty box has returned above. The cast keeps the
        // division from being a whole one: 100 solid pixels on a side of 200 give 0.5, which is
        // above the limit and is reported, while 60 give 0.3 and are not.
        const double share = static_cast<double>(count(side.line)) / side.length;
        if (share > CUT_SHARE) cut.push_back(fill("%s %d%%", side.name, share * 100));
    }
    // With no cut side this is an empty text, which clip_audit takes as nothing to list.
    return joined(cut, ", ");
}

int clip_audit(Desk& desk) {
    for (const std::string folder : {"estates_modern", "buildings_modern", "cars_iso"}) {
        const Path path = desk.assets(folder);
        if (!std::filesystem::is_directory(path)) continue;
        std::vector<std::string> listed;
        for (const std::string& name : files_ending(path, ".webp")) {
            const auto image = decode_image(read_file(path / path_from(name)).value_or(""), ImageFormat::webp);
            // A fully transparent picture has the verdict "empty" and so is listed and counted
            // with the cut ones.
            const std::string verdict = image ? cut_sides(*image) : "";
            if (!verdict.empty()) listed.push_back(fill("%s (%s)", key_of(name), verdict));
        }
        desk.say("%s cut: %d  %s", folder, listed.size(), joined(listed, ", "));
    }
    return 0;
}

int clip_report(Desk& desk) {
    std::vector<std::string> clipped;
    for (const char* folder : {"buildings_v4", "estates_v2"}) {
        const Path path = desk.scratch / folder;
        for (const std::string& name : files_ending(path, ".png")) {
            const auto image = decode_art(read_file(path / path_from(name)).value_or(""));
            // A picture that does not decode goes on the list together with those that touch an
            // edge.
            if (!image || _touches_edge(*image)) clipped.emplace_back(key_of(name));
        }
    }
    // Written even when nothing is clipped, so that the list of an earlier run does not stay
    // behind. If this fails, the desk remembers it and run_asset_tool raises the exit code.
    desk.write(desk.scratch / "clipped.txt", joined(clipped, "\n"));
    desk.say("clipped: %d", clipped.size());
    return 0;
}

// All pictures in rows of equal cells; one that does not decode leaves its cell empty.
template <class Broken> Image sheet_of(const Path& folder, const std::vector<std::string>& names, int columns, int cell,
                                       Colour ground, Broken broken) {
    const int count = static_cast<int>(names.size());
    // The row count is rounded up: 7 pictures in 6 columns give (7 + 5) / 6 = 2 rows. Without
    // names the sheet would have no height, so both callers check for that first.
    Image sheet(columns * cell, (count + columns - 1) / columns * cell, Pixel(ground));
    for (int i = 0; i < count; ++i) {
        const auto image = decode_art(read_file(folder / path_from(names[i])).value_or(""));
        // The remainder picks the column and the quotient the row: with 6 columns and cells of
        // 160, picture 7 (counted from 0) lands at 160, 160. The division must come before the
        // multiplication, or the rows would not fall on the grid.
        if (image)
            sheet.blend(resized(*image, cell, cell), i % columns * cell, i / columns * cell);
        else
            broken(names[i]);
    }
    return sheet;
}

int contact_sheet(Desk& desk) {
    constexpr int COLUMNS = 6, LARGEST_CELL = 2048;
    if (desk.given.size() < 2) {
        desk.say("usage: -- <dir> <out.png>");
        return 1;
    }
    const int64_t asked = desk.given.size() > 2 ? to_whole(desk.given[2], 160) : 160;
    // Clamped while still 64 bits wide, so that a huge number cannot wrap when narrowed: 0 becomes
    // 1, and 5000 becomes 2048.
    const int cell = static_cast<int>(std::clamp<int64_t>(asked, 1, LARGEST_CELL));
    const Path folder = path_from(desk.given[0]);
    std::vector<std::string> names = files_ending(folder, ".png");
    std::erase_if(names, [](const std::string& name) { return name.find("_raw") != std::string::npos; });
    // Without pictures no sheet is written, and a file already at that place stays as it is.
    if (!names.empty()) {
        const Image sheet = sheet_of(folder, names, COLUMNS, cell, Colour(0.16f, 0.18f, 0.24f),
                                     [&](const std::string& name) { desk.say("BROKEN: %s", name); });
        desk.write_png(path_from(desk.given[1]), sheet);
    }
    desk.say("cells (row-major): %s", joined(names, ", "));
    return 0;
}

int peek2(Desk& desk) {
    constexpr int COLUMNS = 5, CELL = 200;
    const Path folder = desk.assets("estates_modern");
    const std::vector<std::string> names = files_ending(folder, ".webp");
    if (!names.empty()) {
        // Broken pictures are not reported here; the empty cell is the only sign of them.
        const Image sheet =
            sheet_of(folder, names, COLUMNS, CELL, Colour(0.85f, 0.85f, 0.88f), [](const std::string&) {});
        desk.write_png(desk.scratch / "peek" / "estates_installed.png", sheet);
    }
    desk.say("cells: %s", joined(names, ", "));
    return 0;
}

constexpr AssetTool TOOLS[] = {
    {"alpha_probe", "", "the bounds of every building, in percent of its canvas", alpha_probe},
    {"clip_audit", "", "estates, buildings and cars that their canvas cuts off", clip_audit},
    {"clip_report", "", "pictures of buildings_v4 and estates_v2 that touch an edge, into clipped.txt", clip_report},
    {"contact_sheet", "FOLDER OUT.png [CELL]", "all pictures of a folder on one sheet", contact_sheet},
    {"peek2", "", "all installed estates on one sheet, peek/estates_installed.png", peek2},
};

} // namespace

// The header's extern declaration is what lets other files see this, since a const at namespace
// scope is otherwise private to its own file.
const std::span<const AssetTool> AUDIT_TOOLS = TOOLS;

} // namespace quorvane
