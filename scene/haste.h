// Which presses can have been meant. Nobody reads what has only just come under their finger: a press counts where the
// same thing stood before, or half a second after the last change and the last press that counted. A finger that taps
// on at one spot waits for a whole second, and on a card that came by itself until it has rested.
#pragma once

#include "scene/control.h"

#include <string>
#include <vector>

namespace quorvane {

class Haste {
  public:
    static constexpr double MOMENT = 0.5; // seconds in which nobody has read what has changed

    // Before a press is told to the controls there, of which this is the frontmost: what it does may change the page.
    void press(Control& root, const Control* front, Vec2 at);
    // Before a page changes that nobody has touched.
    void page_changes(Control& root);
    // Before a card comes by itself, which takes so many seconds to read.
    void card_comes(Control& root, double unread);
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
    void look(Control& root);
    void wait_until(double time);

    std::vector<Place> before_; // what took taps as it stood when somebody could last read them
    double unread_until_ = 0;   // on the stage's clock
    bool read_ = true;          // nothing has changed since
    bool must_rest_ = false;    // a card has come by itself since
    double heard_ = 0;          // when a press last counted, and where
    Vec2 heard_at_;
};

} // namespace quorvane
