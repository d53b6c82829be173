// Which presses can have been meant. Nobody reads what has only just come under their finger: the second half of a
// double tap, and a tap on a page that changes by itself, count only where the same thing stood before.
#pragma once

#include "scene/control.h"

#include <string>
#include <vector>

namespace quorvane {

class Haste {
  public:
    static constexpr double MOMENT = 0.5; // seconds in which nobody has read what has changed

    // Something may change now: a press has begun, or a page changes that nobody has touched. What comes is not read
    // before `unread` seconds are over, whatever else changes meanwhile.
    void brace(Control& root, double unread = MOMENT);
    // Whether a press can have been meant for this control.
    bool meant(const Control& control, Vec2 at) const;

    // What a control stands for: its own words and those around it. Buttons are known again by it after their page was
    // rebuilt; amounts do not count, for they change under a quick finger.
    static std::string meaning(const Control& control);

  private:
    struct Place {
        Rect rect;
        std::string meaning;
    };
    std::vector<Place> before_; // what took taps as it stood when somebody could last read them
    double unread_until_ = 0;   // on the stage's clock
    bool read_ = true;          // nothing has changed since
};

} // namespace quorvane
