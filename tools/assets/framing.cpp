// The tools that stand buildings, estates and cars on one canvas, so that the city map can place them all alike.
#include "catalogue/cars.h"
#include "image/codec.h"
#include "tools/assets/asset_tools.h"
#include "tools/assets/sprite.h"

namespace quorvane {
namespace {

// Decodes and frames the picture once, then writes that same canvas into each of the folders, so
// the classic and modern copies cannot differ. The 1 passed to read makes an empty file count as
// MISSING. A picture that cannot be read or framed ends this call only, and the next one in
// housing_bake still runs.
void _building(Desk& desk, std::string_view source, std::string_view key, std::initializer_list<const char*> folders) {
    const auto image = desk.read(desk.source(0, "housing") / path_from(source), source, 1);
    if (!image) return;
    const auto sprite = framed(*image, BUILDING_FRAME);
    if (!sprite) return desk.say("EMPTY: %s", source);
    for (const char* folder : folders)
        if (desk.write_webp(desk.assets(folder) / path_from(std::string(key) + ".webp"), sprite->canvas))
            desk.say("wrote %s/%s.webp  (%dx%d on %d)", folder, key, sprite->width, sprite->height, SIZE);
}

// Unlike _building this goes through fitted and not framed, so the tile keeps the size that the
// cap leaves it and gets no common canvas.
void _tile(Desk& desk, std::string_view source, std::string_view key, int cap) {
    const auto image = desk.read(desk.source(0, "housing") / path_from(source), source, 1);
    if (!image) return;
    const Image tile = fitted(*image, cap);
    if (desk.write_webp(desk.assets("exchange") / path_from(std::string(key) + ".webp"), tile))
        desk.say("wrote exchange/%s.webp  (%s)", key, size_text(tile));
}

// The result is 0 even when a picture was missing or empty, which shows only in the printed lines.
// A failed write is remembered by the desk.
int housing_bake(Desk& desk) {
    _building(desk, "house_try2_clean.png", "housing", {"buildings", "buildings_modern"});
    _building(desk, "home_atoll_clean.png", "home_atoll", {"estates", "estates_modern"});
    _building(desk, "home_arcology_clean.png", "home_arcology", {"estates", "estates_modern"});
    _tile(desk, "fx.webp", "fx", 640);
    return 0;
}

// Frames one picture and files it under its own key.
bool install_framed(Desk& desk, const Image& image, std::string_view name, Frame frame, std::string_view folder) {
    const auto sprite = framed(image, frame);
    if (!sprite) {
        desk.say("EMPTY: %s", name);
        return false;
    }
    // The ending is cut before the new one is added, so cafe.png becomes cafe.webp. The result is
    // true only after a successful write, and callers add it to their counts as 1 or 0.
    return desk.write_webp(desk.assets(folder) / path_from(std::string(key_of(name)) + ".webp"), sprite->canvas);
}

// Reads from and writes to the same folder. The names are collected before the loop begins, so the
// files it rewrites do not change what it goes through. Each run decodes and encodes the pictures
// anew.
void _normalize(Desk& desk, std::string_view folder) {
    const std::string shown = "assets/" + std::string(folder);
    const Path path = desk.assets(folder);
    // A folder that is not there is passed over with a line, and the other folders still get their
    // turn.
    if (!std::filesystem::is_directory(path)) return desk.say("skip: %s", shown);
    int done = 0;
    for (const std::string& name : files_ending(path, ".webp")) {
        const auto image = decode_image(read_file(path / path_from(name)).value_or(""), ImageFormat::webp);
        if (image)
            done += install_framed(desk, *image, name, BUILDING_FRAME, folder);
        else
            desk.say("BROKEN: %s", name);
    }
    desk.say("%s: normalized %d", shown, done);
}

int normalize_modern_buildings(Desk& desk) {
    for (const char* folder : {"buildings_modern", "estates_modern", "locals_modern"}) _normalize(desk, folder);
    return 0;
}

int cars_bake(Desk& desk) {
    const Path source = desk.source(0, "cars");
    std::vector<std::string> clipped;
    int installed = 0;
    for (const std::string& name : files_ending(source, ".png")) {
        // Not const, because a mirrored copy may take its place before it is checked and framed.
        auto image = desk.read(source / path_from(name), name);
        if (!image) continue;
        if (_faces_right(*image)) image = image->mirrored();
        // A clipped car is still installed; its key is only kept for the one line at the end.
        if (_touches_edge(*image)) clipped.emplace_back(key_of(name));
        installed += install_framed(desk, *image, name, CAR_FRAME, "cars_iso");
    }
    desk.say("cars: %d installed", installed);
    desk.say("clipped at source (%d): %s", clipped.size(), joined(clipped, ", "));
    // Has to come after the loop: it looks at the files on disk, so cars written just now no
    // longer count as lacking a sprite.
    say_without_art(desk, "cars without a sprite", Db::CARS, "cars_iso");
    return 0;
}

// Both arguments are needed because the second is the folder under assets/ and has no default. It
// is also the label of the closing line.
int frame_bake(Desk& desk) {
    if (desk.given.size() < 2) {
        desk.say("usage: frame_bake FOLDER ART_FOLDER");
        return 1;
    }
    const Path source = path_from(desk.given[0]);
    const std::string& folder = desk.given[1];
    int installed = 0;
    for (const std::string& name : files_ending(source, ".png")) {
        const auto image = desk.read(source / path_from(name), name);
        if (!image) continue;
        say_clipped(desk, *image, name);
        installed += install_framed(desk, *image, name, BUILDING_FRAME, folder);
    }
    desk.say("%s: %d installed", folder, installed);
    return 0;
}

// The columns are name, sources, purpose and function; print_help shows the first three.
constexpr AssetTool TOOLS[] = {
    {"frame_bake", "FOLDER ART_FOLDER", "any set of buildings, estates or locals into its art folder", frame_bake},
    {"housing_bake", "[FOLDER]", "housing, two estates and the currency tile", housing_bake},
    {"normalize_modern_buildings", "", "frames the modern buildings, estates and locals again, in place",
     normalize_modern_buildings},
    {"cars_bake", "[FOLDER]", "cars of the city map, each with its fuller half on the left", cars_bake},
};

} // namespace

// A const at namespace scope can be reached from other files only if an earlier declaration makes
// it extern. The span does not own the table, which is static and so lasts as long as the program.
const std::span<const AssetTool> FRAMING_TOOLS = TOOLS;

} // namespace quorvane
