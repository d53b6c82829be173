// What the player chose on pages that are gone, kept for the pages to come in the same run. Nothing of it is saved.
#pragma once

#include "ui/kit/list_tools.h"

#include <string>

namespace quorvane {

struct Game;

struct KeptChoices {
    std::string place_pending; // the home that waits for its plot on the map
    int last_city = -1;        // the one last looked at on the map
    std::string research_cat;  // the lab's category
    // What the page of buildings lists, and in which order.
    std::string build_cat = "All";
    ListState build_order{.sort = "cost", .desc = false};
    bool build_affordable = false;
};

// Blank again once another run is founded or loaded.
KeptChoices& kept_choices(const Game& game);

} // namespace quorvane
