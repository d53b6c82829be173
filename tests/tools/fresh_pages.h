// Opens pages, each in a game that nobody has touched.
#pragma once

#include "../own_folder.h"
#include "shell/main_scene.h"
#include "tools/known_games.h"
#include "tools/page_shots.h"
#include "ui/casino/table_screen.h"
#include "ui/kit/ads.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/screen.h"

#include <memory>

namespace quorvane {

class FreshPages {
  public:
    // `state` as tools/known_games.h has it.
    FreshPages(std::string_view state, Vec2 window) : window_(window) { found_known_game(start_, std::string(state)); }

    void open(const Shot& shot) {
        shell_.reset();
        stage_.reset();
        std::filesystem::remove_all(data_.path);
        make_folder(data_.path);
        TableScreen::small_blind = TableScreen::buyin = 0;
        TableScreen::seats = 5;
        static_cast<Run&>(game_) = start_;
        kept_choices(game_) = {};
        stage_ = std::make_unique<Stage>(window_);
        shell_ = std::make_unique<Main>(game_, ads_, std::vector<std::string>());
        shell_->start_playing();
        wait(0.1);
        shot.open(*shell_);
        wait(1);
    }
    void wait(double seconds) {
        for (; seconds > 0.01; seconds -= 0.05) stage_->frame(0.05);
    }

    std::vector<Shot> all() const { return all_shots(start_); }
    Stage& stage() { return *stage_; }
    Screen* page() { return dynamic_cast<Screen*>(shell_->stack.back()); } // that is open, if it is one of cards

  private:
    const OwnData data_;
    const Vec2 window_;
    Game start_;
    Game game_;
    Ads ads_;
    std::unique_ptr<Stage> stage_;
    std::unique_ptr<Main> shell_;
};

} // namespace quorvane
