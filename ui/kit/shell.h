// What pages ask of the shell around them. Every call that changes the stack may destroy the page that asked, so a
// handler touches nothing of its page afterwards.
#pragma once

#include "scene/control.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

struct Game;
class Page;

class Shell {
  public:
    explicit Shell(Game& game) : game(game) {}
    Shell(const Shell&) = delete;
    Shell& operator=(const Shell&) = delete;
    virtual ~Shell() = default;

    Game& game;

    // --- Pages ---

    std::vector<Page*> stack; // the tab's own page first, the visible one last
    std::string current_tab = "city";
    Control* content = nullptr; // where the pages stand

    // Shows a page on top of the others, which stay as they are. A null page is ignored.
    virtual void push_screen(Page* page) = 0;
    // Goes back to the page below and refreshes it; false on the last one, which stays.
    virtual bool pop_screen() = 0;
    // Drops all pages for a new one: "city", "ops", "market", "founder", "finance", "stocks" or "lab".
    virtual void show_tab(std::string_view key) = 0;
    static bool has_tab(std::string_view key); // beside the home tab, which shows for any other key
    // Where money is raised or invested: "you", "company", "holdings", "bonds", "crypto", "penny", "predict", "vc",
    // "fx".
    void open_wealth(std::string_view section);
    void open_businesses(); // the list of the player's, each with a door to where it is closed

    // --- The run ---

    virtual void show_setup() = 0;
    virtual void start_playing() = 0;
    virtual void show_end_if_finished() = 0;
    void return_to_run(); // or to how it ended

    // --- Around the pages ---

    virtual void toast(std::string_view text) = 0;
    virtual void apply_ui_theme(std::string_view choice) = 0;
    virtual void start_tutorial(bool replay = false) = 0;
    virtual Control* tutorial_overlay() = 0; // none while no tutorial runs
    // The height of the bars below the pages. Notices and the tutorial's card stand above it.
    virtual double foot_height() const { return 0; }
    // A page that has just rebuilt itself says so, and is spared the redraw that waits.
    virtual void consumed_redraw() = 0;
    virtual bool pointer_down() const = 0;

    Control* _topbar = nullptr;
    Control* _controlbar = nullptr;
    double pixels_per_unit = 1; // device pixels for one UI unit
};

} // namespace quorvane
