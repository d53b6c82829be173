// The page of a business of the player's, with a page below to go back to.
#pragma once

#include "scene.h"
#include "simulation/business/building.h"
#include "simulation/state/find.h"
#include "simulation/world/world.h"
#include "ui/kit/pages.h"

namespace quorvane {

class BusinessTest : public PageTest {
  protected:
    void SetUp() override {
        PageTest::SetUp();
        game.player().cash = 1e13;
        shell.push_screen(make<Page>(shell));
    }
    Unit& add_unit(std::string_view type) { return *get_unit(game, build(game, type, free_plots(game).front())); }
    void open(const Unit& unit) {
        shell.push_screen(make_unit_screen(shell, unit.id));
        frames();
    }
    void redraw() {
        shell.stack.back()->refresh();
        frames();
    }
    // Gives all businesses to a subsidiary.
    void spin_off() {
        Company sub = game.player();
        sub.id = 9;
        sub.name = "Daughter Ltd";
        sub.is_player = false;
        game.player().units.clear();
        game.companies.push_back(sub);
    }
};

} // namespace quorvane
