// The tools that fit prepared sets of pictures to their caps and file them under the catalogue ids that they show.
#include "catalogue/luxuries.h"
#include "catalogue/products.h"
#include "tools/assets/asset_tools.h"
#include "tools/assets/sprite.h"

#include <functional>

namespace quorvane {
namespace {

// Where one picture goes and how large it may be. Filled by position in several places, so the
// order of the fields matters.
struct Target {
    std::string folder; // under assets/
    std::string key;
    int cap = SIZE;
};

// What sets one bake apart from another while install_all does the work. The tools fill it by
// position, often only the first field or two, so a new field belongs at the end and needs a
// default.
struct Rules {
    // Called by install_all with the file name without its ending. It has no default, and calling
    // an empty std::function throws, so it may stay empty only where install is used directly.
    std::function<Target(std::string_view key)> target;
    double quality = 0.85;
    ArtReader reader = ArtReader::any;
    // Gets the full file name, before the file is read. It is called without a test, so it must
    // not be empty.
    std::function<bool(std::string_view name)> takes = [](std::string_view) { return true; };
    // Sees the picture as it was read, before it is fitted. Left empty, it is skipped.
    std::function<void(std::string_view name, const Image& source)> inspect = {};
    // Sees the fitted picture, and only after its file was written. Left empty, it is skipped.
    std::function<void(const Target& target, const Image& written)> written = {};
};

// Captures copies of the folder and the cap, so the function may outlive the arguments it was made
// from.
std::function<Target(std::string_view)> into(const std::string& folder, int cap) {
    return [=](std::string_view key) { return Target{folder, std::string(key), cap}; };
}

// The mark counts anywhere in the name: shop_raw.png and shop_raw2.png are both left out.
bool is_finished(std::string_view name) { return name.find("_raw") == std::string_view::npos; }

// The step that both the folder tools and the single jobs end in: fit, encode, then tell the hook.
// On a failed write the hook is not called and the picture is not counted.
bool install(Desk& desk, const Target& target, const Image& image, const Rules& rules) {
    const Image fit = fitted(image, target.cap);
    if (!desk.write_webp(desk.assets(target.folder) / path_from(target.key + ".webp"), fit, rules.quality))
        return false;
    if (rules.written) rules.written(target, fit);
    return true;
}

// Installs every picture of the folder and gives their number.
int install_all(Desk& desk, const Path& source, const Rules& rules) {
    int installed = 0;
    for (const std::string& name : files_ending(source, ".png")) {
        // Asked before reading, so a picture that is left out costs no decoding and prints no
        // MISSING or BROKEN line.
        if (!rules.takes(name)) continue;
        const auto image = desk.read(source / path_from(name), name, 0, rules.reader);
        if (!image) continue;
        // Comes before fitting, because the edge check is about the render itself and not its
        // smaller copy.
        if (rules.inspect) rules.inspect(name, *image);
        // The key is a view into name; the targets made here copy it into a string of their own.
        installed += install(desk, rules.target(key_of(name)), *image, rules);
    }
    return installed;
}

int apex_bake(Desk& desk) {
    const int n = install_all(desk, desk.source(0, "luxuries"), {into("luxuries_modern", 512)});
    desk.say("apex: %d installed", n);
    // Goes by the catalogue and the files on disk, not by the pictures just read, so it names what
    // is still lacking after this run.
    say_without_art(desk, "collection pieces without art", Db::LUXURIES, "luxuries_modern");
    return 0;
}

int products_bake(Desk& desk) {
    const int n = install_all(desk, desk.source(0, "products"), {into("products_modern", 384)});
    desk.say("products: %d installed", n);
    say_without_art(desk, "still without art", Db::PRODUCTS, "products_modern");
    return 0;
}

// Shared by the bakes that report clipped pictures, which are installed all the same. The hook
// refers to this call's desk and is used only while the call lasts.
int install_watching_edges(Desk& desk, const char* label, const Path& source, const char* folder) {
    Rules rules{into(folder, 512)};
    rules.inspect = [&](std::string_view name, const Image& image) { say_clipped(desk, image, name); };
    desk.say("%s: %d installed", label, install_all(desk, source, rules));
    return 0;
}

int corporate_bake(Desk& desk) {
    return install_watching_edges(desk, "corporate", desk.source(0, "buildings"), "buildings_modern");
}

int estates_bake(Desk& desk) {
    return install_watching_edges(desk, "estates", desk.source(0, "estates"), "estates_modern");
}

int floors_bake(Desk& desk) {
    // The second value in the braces is the quality, in place of the default 0.85.
    desk.say("floors: %d installed", install_all(desk, desk.source(0, "floors"), {into("exchange", 640), 0.86}));
    return 0;
}

int thumbs_bake(Desk& desk) {
    desk.say("thumbnails installed: %d", install_all(desk, desk.source(0, "thumbs"), {into("thumbs", 480), 0.82}));
    return 0;
}

int own_products_bake(Desk& desk) {
    Rules rules{into("products_own", 384)};
    // Leaves out names that begin with contact, such as contact.png, which would otherwise be
    // installed as a product.
    rules.takes = [](std::string_view name) { return !name.starts_with("contact"); };
    rules.written = [&](const Target& target, const Image&) { desk.say("wrote %s", target.key); };
    desk.say("own products installed: %d", install_all(desk, desk.source(0, "own_products"), rules));
    return 0;
}

int studio_bake(Desk& desk) {
    // Only the exact key hero gets 960; a picture named hero2.png would be held to 320.
    Rules rules{[](std::string_view key) { return Target{"studio", std::string(key), key == "hero" ? 960 : 320}; }};
    rules.written = [&](const Target& target, const Image& image) {
        desk.say("  %s %s", target.key, size_text(image));
    };
    desk.say("studio art installed: %d", install_all(desk, desk.source(0, "studio"), rules));
    return 0;
}

// Has its own loop in place of install_all, so that the names of broken files are gathered into
// one line at the end. It accepts PNG data only.
int sea_air_bake(Desk& desk) {
    const Path source = desk.source(0, "sea_air");
    const Rules rules{into("luxuries_modern", 512)};
    std::vector<std::string> broken;
    int installed = 0;
    for (const std::string& name : files_ending(source, ".png")) {
        const auto image = decode_art(read_file(source / path_from(name)).value_or(""), ArtReader::png_only);
        if (image)
            installed += install(desk, rules.target(key_of(name)), *image, rules);
        else
            broken.push_back(name);
    }
    // Makes the default project "." show as a full path. Normalizing works on the text alone and
    // does not follow links on disk.
    const Path folder = std::filesystem::absolute(desk.assets("luxuries_modern")).lexically_normal();
    desk.say("sea_air: %d installed into %s", installed, path_text(folder));
    if (!broken.empty()) desk.say("BROKEN: %s", joined(broken, ", "));
    return 0;
}

// Sets of the scratch folder, which also holds unfinished pictures.
struct ScratchSet {
    // Both the folder below scratch and the label in the printed line.
    const char* name;
    const char* folder;
    int cap;
};

// Reads below the scratch folder whatever sources the command line names; only --scratch or
// --project moves it. The result is always 0, so that a tool can return it directly.
int install_sets(Desk& desk, std::initializer_list<ScratchSet> sets, ArtReader reader = ArtReader::any) {
    for (const ScratchSet& set : sets) {
        // In order: target, quality, reader and takes. The filter is what keeps unfinished
        // pictures of a set from being installed.
        const Rules rules{into(set.folder, set.cap), 0.85, reader, is_finished};
        desk.say("%s: %d installed", set.name, install_all(desk, desk.scratch / set.name, rules));
    }
    return 0;
}

int modern_art_bake(Desk& desk) {
    return install_sets(desk,
                        {{"modern_buildings", "buildings_modern", 512}, {"modern_products", "products_modern", 384}},
                        ArtReader::png_only);
}

int round12_bake(Desk& desk) {
    return install_sets(desk, {{"buildings_v3", "buildings_modern", 512},
                               {"lux_v2", "luxuries_modern", 512},
                               {"lux_covers", "lux_covers", 640},
                               {"floors_v2", "exchange", 640}});
}

// Shares luxuries_modern and buildings_modern with round12_bake. Where both have a picture of the
// same key, the tool that runs last leaves its own.
int round13_bake(Desk& desk) {
    return install_sets(desk, {{"lux_v2", "luxuries_modern", 512},
                               {"estates_v2", "estates_modern", 512},
                               {"buildings_v4", "buildings_modern", 512}});
}

// The key is given apart from the source, so a file can be installed under another name:
// timeline_raw.png becomes timeline.webp. The _raw filter of the sets does not apply to these
// jobs.
struct SingleJob {
    const char* source; // in the scratch folder
    const char* folder;
    const char* key;
    int cap;
};

int install_singles(Desk& desk, std::initializer_list<SingleJob> jobs, double quality) {
    for (const SingleJob& job : jobs) {
        const Path source = desk.scratch / job.source;
        // Files under 12 bytes are reported as MISSING. The line shows the whole path, since the
        // jobs lie in different folders.
        const auto image = desk.read(source, path_text(source), SHORTEST_ART);
        if (!image) continue;
        // The target function is left empty because install gets a finished target and never calls
        // it.
        if (install(desk, {job.folder, job.key, job.cap}, *image, {{}, quality}))
            desk.say("%s.webp installed", job.key);
    }
    return 0;
}

int round11_bake(Desk& desk) {
    return install_singles(desk,
                           {{"story_tiles/covers.png", "story_modern", "covers", 512},
                            {"story_tiles/fortune.png", "story_modern", "fortune", 512},
                            {"story_tiles/news.png", "story_modern", "news", 512},
                            {"story_tiles/timeline_raw.png", "story_modern", "timeline", 512},
                            {"story_tiles/trophies.png", "story_modern", "trophies", 512},
                            {"story_tiles/yearbook.png", "story_modern", "yearbook", 512},
                            {"exchange_tiles/company.png", "exchange", "company", 512},
                            {"exchange_tiles/holdings.png", "exchange", "holdings", 512},
                            {"exchange_tiles/bonds.png", "exchange", "bonds", 512},
                            {"exchange_tiles/crypto.png", "exchange", "crypto", 512},
                            {"citymap_modern.png", "branding", "citymap_modern", 1280}},
                           0.85);
}

int round14_bake(Desk& desk) {
    // The result can be dropped, as install_sets returns 0 in every case. The banners follow even
    // if a whole set could not be installed.
    install_sets(desk, {{"buildings_v4", "buildings_modern", 512},
                        {"locals_v2", "locals_modern", 512},
                        {"estates_v2", "estates_modern", 512}});
    return install_singles(desk,
                           {{"founder_estate.png", "branding", "founder_estate", 1280},
                            {"company_banner.png", "branding", "company_banner", 1280}},
                           0.88);
}

// "cov_watches" is the cover of a category; every other picture shows a piece.
Target cover_or_piece(std::string_view key) {
    // The 4 is the length of "cov_", so only the mark is cut off. A cover and a piece may share
    // the remaining name, because they go to different folders.
    if (key.starts_with("cov_")) return {"lux_covers", std::string(key.substr(4)), 640};
    return {"luxuries_modern", std::string(key), 512};
}

// The two sources are named by position: a single folder on the command line replaces the events,
// while the pieces still come from collect_v3 in scratch.
int round15_bake(Desk& desk) {
    Rules events{into("events", 1024)};
    events.written = [&](const Target& target, const Image&) { desk.say("event %s installed", target.key); };
    // The count is not used, since the hook already prints a line for each event.
    install_all(desk, desk.source(0, "events"), events);
    desk.say("collect_v3: %d installed", install_all(desk, desk.source(1, "collect_v3"), {cover_or_piece}));
    return 0;
}

int round18_bake(Desk& desk) {
    desk.say("lux_v3: %d installed", install_all(desk, desk.source(0, "lux_v3"), {cover_or_piece}));
    return 0;
}

int endings_bake(Desk& desk) {
    // Pairs of the installed key and the chosen picture. Another pick needs only a new file name
    // here; the key stays the same.
    constexpr const char* PICKS[][2] = {{"ending_insolvent", "bankrupt_i.png"},
                                        {"ending_won", "win_d.png"},
                                        {"ending_expired", "timeup_d.png"},
                                        {"founders_life", "life_a.png"}};
    for (const auto& [key, source] : PICKS) {
        // Read from the project folder and not from scratch, so --scratch has no effect on this
        // tool.
        const auto image = desk.read(desk.project / "app icons" / "endings src" / source, source, SHORTEST_ART);
        if (!image) continue;
        const Image fit = fitted(*image, 1024);
        const std::string name = std::string(key) + ".png";
        // These stay PNG. install_png is used and not write_png, because a WebP of the same name
        // left in covers would be shown first.
        if (desk.install_png(desk.assets("covers") / name, fit)) desk.say("%s  %s", name, size_text(fit));
    }
    return 0;
}

int fit_bake(Desk& desk) {
    // A missing cap becomes 0 and fails the check below. That check therefore also ensures that
    // the first two arguments exist before they are used.
    const int64_t cap = desk.given.size() > 2 ? to_whole(desk.given[2]) : 0;
    const double quality = desk.given.size() > 3 ? to_number(desk.given[3]) : 0.85;
    // WebP allows at most 16383 pixels on a side. The quality test is written as a negation so
    // that a value that is not a number is refused too.
    if (cap < 1 || cap > 16'383 || !(quality > 0 && quality <= 1)) {
        desk.say("usage: fit_bake PICTURES ART_FOLDER CAP [QUALITY from 0 to 1]");
        return 1;
    }
    const std::string& folder = desk.given[1];
    Rules rules{into(folder, static_cast<int>(cap)), quality};
    Path source = path_from(desk.given[0]);
    if (file_exists(source)) {
        // One picture is handled as its folder with a filter for that one name. The name is copied
        // into the filter before source is changed to the folder. As install_all lists only .png
        // files, the picture needs that ending to be found.
        rules.takes = [only = path_text(source.filename())](std::string_view name) { return name == only; };
        source = source.parent_path();
    }
    desk.say("%s: %d installed", folder, install_all(desk, source, rules));
    return 0;
}

// The second column is only text for the help; how many sources a tool really takes is decided by
// its calls to source and its use of given.
constexpr AssetTool TOOLS[] = {
    {"fit_bake", "PICTURES ART_FOLDER CAP [QUALITY]",
     "a folder or one picture into any art folder, no wider than the cap", fit_bake},
    {"products_bake", "[FOLDER]", "products, 384 wide; lists those still without art", products_bake},
    {"corporate_bake", "[FOLDER]", "buildings, 512 wide; names clipped ones", corporate_bake},
    {"estates_bake", "[FOLDER]", "estates, 512 wide; names clipped ones", estates_bake},
    {"apex_bake", "[FOLDER]", "luxuries, 512 wide; lists those still without art", apex_bake},
    {"sea_air_bake", "[FOLDER]", "boats and aircraft among the luxuries", sea_air_bake},
    {"floors_bake", "[FOLDER]", "trading floors, 640 wide", floors_bake},
    {"own_products_bake", "[FOLDER]", "pictures for products that players invent", own_products_bake},
    {"studio_bake", "[FOLDER]", "the creator's studio: hero 960 wide, the rest 320", studio_bake},
    {"thumbs_bake", "[FOLDER]", "thumbnails, 480 wide", thumbs_bake},
    {"modern_art_bake", "", "sets modern_buildings and modern_products", modern_art_bake},
    {"round11_bake", "", "story tiles, exchange tiles and the city map's picture", round11_bake},
    {"round12_bake", "", "sets buildings_v3, lux_v2, lux_covers and floors_v2", round12_bake},
    {"round13_bake", "", "sets lux_v2, estates_v2 and buildings_v4", round13_bake},
    {"round14_bake", "", "sets buildings_v4, locals_v2 and estates_v2, and two banners", round14_bake},
    {"round15_bake", "[EVENTS [PIECES]]", "events, 1024 wide, and the set collect_v3 of covers and pieces",
     round15_bake},
    {"round18_bake", "[FOLDER]", "the set lux_v3 of covers (cov_*) and pieces", round18_bake},
    {"endings_bake", "", "pictures of a run's end, from \"app icons/endings src\"", endings_bake},
};

} // namespace

// The table itself is local to this file, so other files reach these tools through this span.
const std::span<const AssetTool> SET_TOOLS = TOOLS;

} // namespace quorvane
