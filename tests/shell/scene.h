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

    ShellTest();
    ~ShellTest() override;
    void SetUp() override;
    void open(std::vector<std::string> arguments = {});

    void frames(int count = 2, double seconds = 1.0 / 60);
    Witness* push(PageKind kind = PageKind::Plain);

    void drag(Vec2 from, Vec2 to);
    void tap(Vec2 at) { drag(at, at); }

    // The texts that a part of the shell shows, one after the other.
    static std::string texts(Control& part);
    template <class T> T& only() { return *all_of<T>(stage.root()).front(); }
};

} // namespace quorvane
