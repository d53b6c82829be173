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
    std::function<Page*(Main& shell)> open; // may change the game first; null for a page that this build lacks
};
// In the order in which they are looked at: what one of them changes, later ones see.
std::vector<LayoutPage> layout_pages();

// A famous and immensely rich creator, whose figures fill every page.
void become_famous(Game& game);

} // namespace quorvane
