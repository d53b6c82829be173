// The asset program: frames, fits, converts and checks the packaged pictures, outside the game.
#include "tools/assets/asset_tools.h"

#include <iostream>

namespace {

using namespace quorvane;

// Builds the list from the tool tables, so a new row in one of them appears here without a change.
void print_help() {
    std::cout << R"(assets_tool [--project FOLDER] [--scratch FOLDER] TOOL [SOURCE...]

Turns rendered pictures into the art that the game loads from assets/.

  --project FOLDER  the folder that holds assets/ (default: the current one)
  --scratch FOLDER  where sources lie that are not named (default: build/art in the project), each set in a folder
                    of its own: buildings, products, cars, luxuries, estates, events, thumbs, floors ...

Name a picture after the catalogue id that it shows, as in cafe.png. From new renders to the game:

  assets_tool frame_bake renders/shops buildings_modern     stands buildings on the ground line that the map expects
  assets_tool fit_bake renders/food products_modern 384     anything else: no wider than 384 pixels
  assets_tool contact_sheet renders/cars all.png            to look at a whole folder

Leave 8 pixels free along every edge of a render: what touches one is reported as clipped.
)";
    for (const ToolGroup& group : asset_tools()) {
        std::cout << '\n' << group.title << ":\n";
        for (const AssetTool& tool : group.tools) {
            std::string call = std::string(tool.name) + " " + std::string(tool.sources);
            // Pads the call to 38 characters so that the purposes line up. A longer call still
            // gets one space: 40 characters become 41.
            call.resize(std::max<std::size_t>(call.size() + 1, 38), ' ');
            std::cout << "  " << call << tool.purpose << '\n';
        }
    }
}

} // namespace

int main(int count, char** values) {
    std::vector<std::string> arguments(values + 1, values + count);
    Path project = ".";
    Path scratch;
    // Options count only before the tool's name, and a repeated one replaces the earlier value. An
    // option needs something after it; a lone --project leaves the loop and leads to the help.
    while (arguments.size() > 1 && (arguments[0] == "--project" || arguments[0] == "--scratch")) {
        (arguments[0] == "--project" ? project : scratch) = path_from(arguments[1]);
        arguments.erase(arguments.begin(), arguments.begin() + 2);
    }
    if (arguments.empty() || arguments[0].starts_with("-")) {
        print_help();
        // Help that was asked for, or a call without arguments, ends with 0; an unknown or
        // incomplete option ends with 2.
        return arguments.empty() || arguments[0] == "--help" ? 0 : 2;
    }
    // Set after the loop, when the project folder is final, whichever order the options came in.
    if (scratch.empty()) scratch = project / "build" / "art";
    const std::string tool = arguments[0];
    // With the tool's name removed, position 0 of the desk's given list is the tool's first
    // source.
    arguments.erase(arguments.begin());
    Desk desk(project, scratch, arguments, std::cout);
    return run_asset_tool(tool, desk);
}
