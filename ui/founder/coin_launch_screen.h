// Lists a coin of the founder's own, step by step: its name, its mark, how hard it is pushed, and a last look.
#pragma once

#include "simulation/markets/coins.h"
#include "ui/kit/screen.h"

#include <optional>
#include <string>

namespace quorvane {

class CoinLaunchScreen : public Screen {
  public:
    using Screen::Screen;

    void refresh() override;

    enum Step { STEP_NAME, STEP_MARK, STEP_PUSH, STEP_REVIEW, STEP_DONE };
    int step = STEP_NAME;
    std::string coin_name; // as typed
    std::string ticker;
    std::string tier_key = "garage";
    std::string mark; // "" for the one that comes with the coin
    std::optional<LaunchResult> result;

  private:
    void add_navigation();
    void add_next(std::string text, int to);
    void show_naming();
    void show_marks();
    void show_tiers();
    void show_review();
    void show_result(const LaunchResult& launch);
    void launch();
};

} // namespace quorvane
