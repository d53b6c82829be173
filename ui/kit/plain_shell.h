// A shell of nothing but the page stack, for pages that are shown by themselves: in tests and benchmarks.
#pragma once

#include "ui/kit/page.h"
#include "ui/kit/shell.h"

#include <string>
#include <vector>

namespace quorvane {

class PlainShell : public Shell {
  public:
    // Stands in the root of the present stage.
    explicit PlainShell(Game& game);
    ~PlainShell() override { content->clear(); } // pages may still ask for something as they leave

    void push_screen(Page* page) override;
    bool pop_screen() override;
    void show_tab(std::string_view key) override;
    void show_setup() override { called.emplace_back("show_setup"); }
    void start_playing() override { called.emplace_back("start_playing"); }
    void show_end_if_finished() override { called.emplace_back("show_end_if_finished"); }
    void toast(std::string_view text) override { called.push_back("toast: " + std::string(text)); }
    void apply_ui_theme(std::string_view choice) override { called.push_back("theme: " + std::string(choice)); }
    void start_tutorial(bool replay) override { called.emplace_back(replay ? "replay_tutorial" : "start_tutorial"); }
    Control* tutorial_overlay() override { return guide; }
    void consumed_redraw() override {}
    bool pointer_down() const override { return false; }

    Control* guide = nullptr;        // that lies over the pages
    std::vector<std::string> called; // what pages asked for beyond other pages, oldest first
};

} // namespace quorvane
