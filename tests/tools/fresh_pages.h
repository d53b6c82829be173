// Opens pages, each in a game that nobody has touched.
#pragma once

#include "../own_folder.h"
#include "scene/inspect.h"
#include "shell/main_scene.h"
#include "tools/known_games.h"
#include "tools/page_shots.h"
#include "ui/casino/table_screen.h"
#include "ui/kit/ads.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/screen.h"

#include <algorithm>
#include <memory>

namespace quorvane {

inline std::vector<std::string> texts_of(Control& part) {
    std::vector<std::string> texts;
    for (const Control* control : all_controls(part))
        if (std::string text = read(*control).text; !text.empty() && control->visible_in_tree())
            texts.push_back(std::move(text));
    return texts;
}
// Those that can be pressed.
inline std::vector<Button*> buttons_of(Control& part) {
    std::vector<Button*> found = all_of<Button>(part);
    std::erase_if(found, [](const Button* button) { return button->disabled() || !button->visible_in_tree(); });
    return found;
}
inline bool is_chip(const Button& button) { return button.look()[ButtonLook::Normal].box.radius == 999; }

class FreshPages {
  public:
    // `state` as tools/known_games.h has it.
    FreshPages(std::string_view state, Vec2 window) : window_(window) { found_known_game(start_, std::string(state)); }

    void open(const Shot& shot) {
        shell_.reset();
        stage_.reset();
        restore(start_);
        stage_ = std::make_unique<Stage>(window_);
        shell_ = std::make_unique<Main>(game_, ads_, std::vector<std::string>());
        shell_->start_playing();
        wait(0.1);
        shot.open(*shell_);
        wait(1);
    }
    // In a run of one's own, within the shell that is there and before its first frame: many times as quick.
    void reopen(const Shot& shot, const Run& run) {
        restore(run);
        shell_->start_playing();
        shot.open(*shell_);
    }
    void wait(double seconds) {
        for (; seconds > 0.01; seconds -= 0.05) stage_->frame(0.05);
    }

    // Scrolls a button into view; false when no finger reaches it.
    bool reach(Button& button) {
        if (Screen* shown = page(); shown && button.is_within(shown->body)) {
            shown->scroller->set_offset(
                static_cast<int>(std::max(0.0, button.place_in(shown->body).y - shown->scroller->height() / 2)));
            wait(0.05);
        }
        const Control* hit = stage_->input.hit(button.global_rect().centre());
        return hit && hit->is_within(&button);
    }

    Game& start() { return start_; } // what every page opens in
    std::vector<Shot> all() const { return all_shots(start_); }
    Stage& stage() { return *stage_; }
    Main& shell() { return *shell_; }
    Screen* page() { return dynamic_cast<Screen*>(shell_->stack.back()); } // that is open, if it is one of cards

  private:
    void restore(const Run& run) {
        for (const auto& file : std::filesystem::directory_iterator(data_.path)) std::filesystem::remove_all(file);
        TableScreen::small_blind = TableScreen::buyin = 0;
        TableScreen::seats = 5;
        static_cast<Run&>(game_) = run;
        kept_choices(game_) = {};
    }

    const OwnData data_;
    const Vec2 window_;
    Game start_;
    Game game_;
    Ads ads_;
    std::unique_ptr<Stage> stage_;
    std::unique_ptr<Main> shell_;
};

} // namespace quorvane
