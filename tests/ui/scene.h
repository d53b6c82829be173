// A page in a plain shell without a window, and hands to press what it shows.
#pragma once

#include "../own_folder.h"
#include "scene/inspect.h"
#include "simulation/run/new_game.h"
#include "ui/kit/plain_shell.h"
#include "ui/kit/screen.h"

#include <gtest/gtest.h>

#include <string>
#include <string_view>

namespace quorvane {

class PageTest : public testing::Test {
  protected:
    // In members' order: the game outlives the pages, the stage the shell.
    OwnData data;
    Game game;
    Stage stage{{720, 1280}};
    PlainShell shell{game};

    PageTest();
    ~PageTest() override;
    void SetUp() override;

    void frames(int count = 2);
    template <class T, class... Args> T* show(Args&&... args) {
        T* page = make<T>(shell, std::forward<Args>(args)...);
        shell.push_screen(page);
        frames();
        return page;
    }

    Button* button(std::string_view text);
    // Calls what the button does. A missing or disabled one fails the test.
    void press(std::string_view text);
    void double_click(const Control& on);
    // The first button that begins so and can be pressed, if there is one.
    bool press_first(std::string_view start);
    // And the last one: in a game with two of everything it shows whether a button acts on its own card.
    bool press_last(std::string_view start);
    // Whether a text stands anywhere on the visible page, as a whole or as a part.
    bool says(std::string_view part);

  private:
    bool press_one(std::string_view start, bool last);
};

} // namespace quorvane
