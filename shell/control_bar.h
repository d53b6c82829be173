// The way to the menu, the date, the clock's speed, and how the economy goes.
#pragma once

#include "scene/scene.h"

#include <functional>
#include <vector>

namespace quorvane {

struct Game;

class ControlBar : public Panel {
  public:
    ControlBar(std::function<void()> open_menu, const std::function<void(int)>& pick_speed);

    void update_from(const Game& game);
    void set_wide(bool wide);
    void restyle();

  private:
    void show_economy(double economy);
    void show_speed(int speed);

    Row* row_;
    Button* menu_;
    Control* space_;
    Control* second_space_;
    Label* date_;
    Panel* speeds_;
    Label* economy_;
    std::vector<Button*> segments_;
};

} // namespace quorvane
