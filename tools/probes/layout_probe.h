// The pages that the layout probe looks at, each in a state that stretches it.
#pragma once

#include <functional>
#include <string>
#include <vector>

namespace quorvane {

class Main;
class Page;
struct Game;

struct LayoutPage {
    std::string key;
    std::function<Page*(Main& shell)> open; // may change the game first
};
// In the order in which they are looked at: what one of them changes, later ones see.
std::vector<LayoutPage> layout_pages();

// The player's company under the longest name there can be, and immensely rich.
void lead_a_company(Game& game);
// A famous creator instead. Pages of the studio see to it themselves.
void become_famous(Game& game);
void be_very_rich(Game& game);

} // namespace quorvane
