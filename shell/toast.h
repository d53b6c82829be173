// One short notice above the bars at the window's foot; a new one takes the place of the last.
#pragma once

#include "scene/scene.h"

#include <string_view>

namespace quorvane {

class Toast : public Margin {
  public:
    Toast();

    void show_text(std::string_view text);
    // Clear of the navigation and the bars.
    void seat(double left, double bottom);
    Rect panel_rect() const { return panel_->global_rect(); }
    void update(double seconds) override;
    double rest() const override { return left_for_; }

  private:
    Panel* panel_;
    Label* text_;
    double left_for_ = 0; // seconds until it goes
};

} // namespace quorvane
