// The asset tools by name: each does all its work at once, prints its report and gives the program's exit code.
#pragma once

#include "tools/assets/desk.h"

#include <span>

namespace quorvane {

struct AssetTool {
    std::string_view name;
    std::string_view sources; // what may be named on the command line
    std::string_view purpose;
    int (*run)(Desk& desk);
};

struct ToolGroup {
    std::string_view title;
    std::span<const AssetTool> tools;
    bool installs_art = true; // so the small versions of its pictures are renewed after it
};

extern const std::span<const AssetTool> FRAMING_TOOLS;
extern const std::span<const AssetTool> SET_TOOLS;
extern const std::span<const AssetTool> GROUND_TOOLS;
extern const std::span<const AssetTool> BRANDING_TOOLS;
extern const std::span<const AssetTool> UPKEEP_TOOLS;
extern const std::span<const AssetTool> SMALL_TOOLS;
extern const std::span<const AssetTool> AUDIT_TOOLS;
extern const std::span<const AssetTool> DATA_TOOLS;

// All groups in the order of the help text.
std::span<const ToolGroup> asset_tools();

// Runs the tool of this name; 2 when there is none, and at least 1 when a picture could not be written.
int run_asset_tool(std::string_view name, Desk& desk);

// How many were made again or taken away.
int renew_small_versions(Desk& desk);
// Pictures, as "cars_iso/car_ev.webp", whose small version is missing, shows an older picture, or is all that is left.
std::vector<std::string> stale_small_versions(const Path& assets);

} // namespace quorvane
