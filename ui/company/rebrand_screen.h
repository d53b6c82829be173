// Gives the company another mark and another name, for a price.
#pragma once

#include "ui/kit/screen.h"

#include <string>

namespace quorvane {

class RebrandScreen : public Screen {
  public:
    using Screen::Screen;

    void refresh() override;

    enum Step { STEP_MARK, STEP_NAME };
    int step = STEP_MARK;
    // Both begin as they are now.
    std::string picked_logo;
    std::string new_name; // as typed

  protected:
    void _build() override;

  private:
    void turn_to(int page);
    void show_marks();
    void show_naming(Column* verdict);
    void show_price(Column* card);
    void decide(Column* verdict);
};

} // namespace quorvane
