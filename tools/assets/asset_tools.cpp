/*
 * Gathers the tool lists into titled groups and runs the first tool whose name matches, then
 * settles the exit code.
 */
#include "tools/assets/asset_tools.h"

#include <algorithm>

namespace quorvane {

std::span<const ToolGroup> asset_tools() {
    // Static, because the returned span only points at the array.
    static const ToolGroup GROUPS[] = {
        {"Sprites of the city map, framed to stand alike", FRAMING_TOOLS},
        {"Prepared sets of pictures into their art folders", SET_TOOLS},
        {"The ground of the city map", GROUND_TOOLS},
        {"The app's own pictures", BRANDING_TOOLS},
        {"Upkeep of the art folders", UPKEEP_TOOLS},
        {"Small versions of pictures that are mostly shown small", SMALL_TOOLS, false},
        {"Looks at art and changes nothing", AUDIT_TOOLS, false},
        {"Tells of the game's figures", DATA_TOOLS, false},
    };
    return GROUPS;
}

int run_asset_tool(std::string_view name, Desk& desk) {
    for (const ToolGroup& group : asset_tools()) {
        for (const AssetTool& tool : group.tools) {
            if (tool.name != name) continue;
            const int code = tool.run(desk);
            // Runs whatever code the tool gave, and before failed writes are asked about, so that
            // one during the renewal counts too.
            if (group.installs_art) renew_small_versions(desk);
            // After a failed write, 0 becomes 1 while 2 stays 2.
            return desk.write_failed() ? std::max(1, code) : code;
        }
    }
    desk.say("no tool is called %s", name);
    return 2;
}

} // namespace quorvane
