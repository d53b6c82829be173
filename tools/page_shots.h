// Pictures of pages, to look at: `quorvane --shot-page unit_screen --state typical` writes them to screenshots/pages/.
#pragma once

#include <functional>
#include <string_view>
#include <vector>

namespace quorvane {

class Main;
struct Game;

// How a page is opened in a known game.
struct Shot {
    std::string_view page;
    std::function<void(Main&)> open;
};
std::vector<Shot> all_shots(const Game& game); // every page, and each tab

// Reads its wishes from the program's arguments, each with a value after it; several values take a switch each:
//     --shot-page  a page's maker without "make_", or "all"; what it is about may follow: "unit_screen_bank",
//                  "event_screen_fire", "milestone_screen_worth_1b", "end_screen_ousted"
//     --state      of the game, see tools/known_games.h (typical)
//     --width      in UI units (720, 1153 and 2048)
//     --height     (as much as the page needs)
//     --scale      pixels for each UI unit (1); an ordinary window has about 0.6
//     --theme      (modern_light and modern_dark)
//     --press      the text of a button to press first, or "@360,700" for a tap there; may come several times
// Returns the program's exit code.
int shoot_pages();

} // namespace quorvane
