// Which presses can have been meant. Nobody reads what has only just come under their finger: the second half of a
// double tap, and a tap on a page that changes by itself, count only where the same button stood before.
#pragma once

#include "scene/control.h"

#include <string>
#include <vector>

namespace quorvane {

class Haste {
  public:
    // Something may change now: a press has begun, or a page changes that nobody has touched.
    void brace(Control& root);
    // Whether a press can have been meant for this button.
    bool meant(const Control& button, Vec2 at) const;

    // What a button stands for: its own words and those around it. Buttons are known again by it after their page was
    // rebuilt; amounts do not count, for they change under a quick finger.
    static std::string meaning(const Control& button);

  private:
    struct Place {
        Rect rect;
        std::string meaning;
    };
    std::vector<Place> before_; // the buttons as they stood when somebody could last read them
    double changed_ = -10;      // on the stage's clock
    bool read_ = true;          // nothing has changed since
};

} // namespace quorvane
