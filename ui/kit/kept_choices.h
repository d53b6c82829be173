// What the player chose on pages that are gone, kept for the pages to come in the same run. Nothing of it is saved.
#pragma once

#include <string>

namespace quorvane {

struct Game;

struct KeptChoices {
    std::string place_pending; // the home that waits for its plot on the map
    int last_city = -1;        // the one last looked at on the map
    std::string research_cat;  // the lab's category
};

// Blank again once another run is founded or loaded.
KeptChoices& kept_choices(const Game& game);

} // namespace quorvane
