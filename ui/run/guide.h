// The how-to-play texts: twelve subjects of short paragraphs, as cards for the menu and the title.
#pragma once

#include "scene/containers.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane::Guide {

struct Section {
    std::string_view title;
    std::string_view art; // in the folder "guide", or "folder:name"
    std::vector<std::string> lines;
};
std::vector<Section> sections();

// Adds a card for each section.
void add_sections(Column& page);

} // namespace quorvane::Guide
