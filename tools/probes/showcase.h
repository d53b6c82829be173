// The showcase: one fixed world, walked through page by page, with a picture of each. Every part of the walk leaves the
// next one a world in which the company has grown.
#pragma once

#include "simulation/state/game.h"
#include "tools/probes/pages.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

class Main;
class Page;

class Gallery {
  public:
    explicit Gallery(Main& shell);

    Main& shell;
    Game& game;
    int written = 0;

    // The page as it stands, once it has been drawn.
    Task<> shoot(std::string_view label);
    Task<> shoot_at(Screen* page, int offset, std::string_view label);               // scrolled to there
    Task<> shoot_at(Screen* page, std::string_view caption, std::string_view label); // scrolled to these words
    // Opens a page, shoots it and closes it again.
    Task<> show(Page* page, std::string_view label);

    void fault(std::string text);
    // Ends the program where the showcase cannot go on.
    void need(bool holds, std::string_view otherwise);
    int close(); // prints the verdict and gives the exit code

    int store = -1; // units
    int casino = -1;

  private:
    std::vector<std::string> faults_;
};

// How many of some thousand pixels changed while so many seconds went by.
struct Motion {
    int changed = 0;
    int sampled = 0;
    std::string_view word() const { return changed > 40 ? "(LIVE)" : "(DEAD)"; }
};

Task<> show_city(Gallery& gallery);    // the tabs, the map, building
Task<> show_venues(Gallery& gallery);  // cars, the casino and its tables
Task<> show_world(Gallery& gallery);   // the ways into other countries, on the map
Task<> show_floor(Gallery& gallery);   // what moves in the casino
Task<> show_company(Gallery& gallery); // a new name, events, taxes, the way in
Task<> show_founder(Gallery& gallery); // the collection, homes, the studio, a brand

} // namespace quorvane
