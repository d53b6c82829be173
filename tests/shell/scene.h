// The whole shell without a window, and a page that notes what the shell does to it.
#pragma once

#include "../own_folder.h"
#include "scene/inspect.h"
#include "shell/main_scene.h"
#include "shell/nav_bar.h"
#include "simulation/run/new_game.h"
#include "ui/kit/ads.h"

#include <gtest/gtest.h>

#include <memory>
#include <string>
#include <vector>

namespace quorvane {

struct Witness : Page {
    explicit Witness(Shell& shell, PageKind kind = PageKind::Plain) : Page(shell, kind) {}
    void refresh() override { ++refreshed; }
    bool build_side(Column* box) override {
        if (beside.empty()) return false;
        box->add<Label>(beside);
        return true;
    }

    int refreshed = 0;
    std::string beside; // what it puts into the side panel
};

class ShellTest : public testing::Test {
  protected:
    // In members' order: the game outlives the pages.
    OwnData data;
    Game game;
    Ads ads{{.platform = "Linux"}};
    Stage stage{{720, 1280}};
    std::unique_ptr<Main> shell;

    void SetUp() override {
        game.no_autosave = true;
        new_game(game, 7);
        game.configured = true;
        open();
    }
    void open(std::vector<std::string> arguments = {}) {
        shell.reset();
        shell = std::make_unique<Main>(game, ads, std::move(arguments));
        shell->show_tab("city");
        frames();
    }

    void frames(int count = 2, double seconds = 1.0 / 60) {
        for (int frame = 0; frame < count; ++frame) stage.frame(seconds);
    }
    Witness* push(PageKind kind = PageKind::Plain) {
        auto* page = make<Witness>(*shell, kind);
        shell->push_screen(page);
        return page;
    }

    void drag(Vec2 from, Vec2 to) {
        stage.handle(PointerEvent{.kind = PointerEvent::Press, .button = PointerEvent::Left, .position = from});
        stage.handle(PointerEvent{.kind = PointerEvent::Release, .button = PointerEvent::Left, .position = to});
    }
    void tap(Vec2 at) { drag(at, at); }

    // The texts that a part of the shell shows, one after the other.
    static std::string texts(Control& part) {
        std::string all;
        for (const Control* control : all_controls(part))
            if (const std::string text = read(*control).text; control->visible_in_tree() && !text.empty())
                all += (all.empty() ? "" : " | ") + text;
        return all;
    }
    template <class T> T& only() { return *all_of<T>(stage.root()).front(); }
};

} // namespace quorvane
