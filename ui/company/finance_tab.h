// All of the money on one page: the founder's fortune against the goal, the company's results, both balance sheets, the
// bank and the games of chance.
#pragma once

#include "ui/kit/screen.h"

namespace quorvane {

class FinanceTab : public Screen {
  public:
    using Screen::Screen;
    void refresh() override;

    // Shows the tab at its bank. A loan above 0 is chosen there.
    static void open_bank(Shell& shell, double loan);

    int period = 1; // months of the income statement; 0 for all
    double loan_amount = 1'000'000;

  private:
    void show_fortune();
    void show_doors();
    void show_results();

    Weak<Control> site_table_;
};

} // namespace quorvane
