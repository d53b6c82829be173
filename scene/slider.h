// A value between two bounds, set by dragging a knob.
#pragma once

#include "scene/chained.h"

namespace quorvane {

class Slider : public Chained<Slider> {
  public:
    Slider(double low, double high, double step = 0, double value = 0);

    // What code sets, no signal tells.
    Slider* set_value(double value);

    Signal<double> changed;  // while it is dragged
    Signal<double> released; // once at the end

    void draw(Canvas& canvas) override;
    void pointer(PointerEvent& event) override;
    void pointer_lost() override { held_ = false; }

  private:
    double rounded(double value) const;

    double low_;
    double high_;
    double step_;
    double value_;
    Colour track_;
    Colour knob_;
    bool held_ = false;
};

} // namespace quorvane
