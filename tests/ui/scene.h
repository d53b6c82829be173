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

    void SetUp() override {
        game.no_autosave = true;
        new_game(game, 7);
        game.configured = true;
    }

    void frames(int count = 2) {
        for (int frame = 0; frame < count; ++frame) stage.frame(1.0 / 60);
    }
    template <class T, class... Args> T* show(Args&&... args) {
        T* page = make<T>(shell, std::forward<Args>(args)...);
        shell.push_screen(page);
        frames();
        return page;
    }

    Button* button(std::string_view text) {
        for (Button* candidate : all_of<Button>(*shell.content))
            if (candidate->visible_in_tree() && candidate->text() == text) return candidate;
        return nullptr;
    }
    // As a finger would, so what is disabled stays untouched.
    void press(std::string_view text) {
        Button* found = button(text);
        ASSERT_TRUE(found) << "No button says \"" << text << "\"";
        ASSERT_FALSE(found->disabled()) << text;
        found->press();
        frames();
    }
    // The first button that begins so and can be pressed, if there is one.
    bool press_first(std::string_view start) {
        for (Button* found : all_of<Button>(*shell.content))
            if (found->visible_in_tree() && !found->disabled() && found->text().starts_with(start)) {
                found->press();
                frames();
                return true;
            }
        return false;
    }
    // Whether a text stands anywhere on the visible page, as a whole or as a part.
    bool says(std::string_view part) {
        for (const Control* control : all_controls(*shell.content))
            if (control->visible_in_tree() && read(*control).text.find(part) != std::string::npos) return true;
        return false;
    }
};

} // namespace quorvane
