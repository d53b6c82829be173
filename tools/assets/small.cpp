// Writes the small versions of packaged pictures, which maps, rooms and lists read much sooner than the large ones.
#include "image/small.h"
#include "image/codec.h"
#include "tools/assets/asset_tools.h"

#include <algorithm>
#include <utility>

namespace quorvane {
namespace {

// Sets that are shown by the dozen or on the doors to them, and how often they can be halved for it
struct SmallSet {
    std::string folder;
    int halvings;
    std::string ending = ".webp"; // of the pictures that are
};
const SmallSet SETS[] = {
    {"buildings_modern", 2}, {"cars_iso", 1}, {"estates_modern", 2}, {"luxuries_modern", 2}, {"map", 2, "_bg.webp"}};

std::optional<Image> picture_in(const Path& file) {
    const auto bytes = read_file(file);
    return bytes ? decode_image(*bytes) : std::nullopt;
}

struct Stale {
    std::string picture;
    Image small; // as it shall be; empty when the picture is gone
};

std::vector<Stale> stale_versions(const Path& assets) {
    std::vector<Stale> stale;
    for (const SmallSet& set : SETS) {
        const std::vector<std::string> names = files_ending(assets / set.folder, set.ending);
        for (const std::string& name : names) {
            const std::string picture = set.folder + "/" + name;
            const auto large = picture_in(assets / path_from(picture));
            if (!large) continue;
            Image small = small_version(*large, set.halvings);
            if (picture_in(assets / path_from(small_path(picture))) != small)
                stale.push_back({picture, std::move(small)});
        }
        for (const std::string& name : files_ending(assets / set.folder / "small", ".webp"))
            if (std::ranges::find(names, name) == names.end()) stale.push_back({set.folder + "/" + name, {}});
    }
    return stale;
}

int small_versions(Desk& desk) {
    desk.say("small versions renewed: %d", renew_small_versions(desk));
    return 0;
}

constexpr AssetTool TOOLS[] = {
    {"small_versions", "", "renews the small versions of changed pictures", small_versions},
};

} // namespace

const std::span<const AssetTool> SMALL_TOOLS = TOOLS;

int renew_small_versions(Desk& desk) {
    const std::vector<Stale> stale = stale_versions(desk.project / "assets");
    for (const auto& [picture, small] : stale) {
        const Path file = desk.project / "assets" / path_from(small_path(picture));
        if (small.empty())
            remove_file(file);
        else
            desk.write(file, encode_webp_lossless(small));
    }
    return static_cast<int>(stale.size());
}

std::vector<std::string> stale_small_versions(const Path& assets) {
    std::vector<std::string> pictures;
    for (const Stale& stale : stale_versions(assets)) pictures.push_back(stale.picture);
    return pictures;
}

} // namespace quorvane
