// Writes the small versions of packaged pictures, which maps, rooms and lists read much sooner than the large ones.
#include "image/small.h"
#include "image/codec.h"
#include "tools/assets/asset_tools.h"

#include <algorithm>

namespace quorvane {
namespace {

// Sets that are shown by the dozen, a quarter as wide or less
constexpr const char* SETS[] = {"buildings_modern", "cars_iso", "estates_modern", "luxuries_modern"};

std::optional<Image> picture_in(const Path& file) {
    const auto bytes = read_file(file);
    return bytes ? decode_image(*bytes) : std::nullopt;
}

int small_versions(Desk& desk) {
    const std::vector<std::string> stale = stale_small_versions(desk.project / "assets");
    for (const std::string& picture : stale) {
        const Path small = desk.project / "assets" / path_from(small_path(picture));
        const auto large = picture_in(desk.project / "assets" / path_from(picture));
        if (large)
            desk.write(small, encode_webp_lossless(small_version(*large)));
        else
            remove_file(small);
    }
    desk.say("small versions renewed: %d", stale.size());
    return 0;
}

constexpr AssetTool TOOLS[] = {
    {"small_versions", "", "renews the small versions of changed pictures", small_versions},
};

} // namespace

const std::span<const AssetTool> SMALL_TOOLS = TOOLS;

std::vector<std::string> stale_small_versions(const Path& assets) {
    std::vector<std::string> stale;
    for (const std::string set : SETS) {
        const std::vector<std::string> names = files_ending(assets / set, ".webp");
        for (const std::string& name : names) {
            const std::string picture = set + "/" + name;
            const auto large = picture_in(assets / path_from(picture));
            if (large && picture_in(assets / path_from(small_path(picture))) != small_version(*large))
                stale.push_back(picture);
        }
        for (const std::string& name : files_ending(assets / set / "small", ".webp"))
            if (std::ranges::find(names, name) == names.end()) stale.push_back(set + "/" + name);
    }
    return stale;
}

} // namespace quorvane
