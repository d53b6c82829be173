// The risky investment: a multiplier climbs until the player gets out, or until it collapses.
#pragma once

#include "simulation/casino/hustle.h"
#include "ui/kit/screen.h"

#include <vector>

namespace quorvane {

class HustleScreen : public Screen {
  public:
    using Screen::Screen;

    void refresh() override;
    void update(double seconds) override;
    // Nothing that comes by itself covers the way out while the stake rides.
    bool revealing() const override { return running; }
    bool at_play() const override { return running; }

    double stake = HUSTLE_LEAST;
    double mult = 1;
    bool running = false;
    bool done = false;
    bool busted = false;

  protected:
    void _build() override;
    void left() override;

  private:
    // A save returns the stake while the page still climbs; there is nothing left to win or lose then.
    bool stake_returned();
    void start();
    void cash_out();
    void end(bool collapsed);

    void show_stake(Column* card);
    void show_figures();

    Weak<Label> mult_, value_;
    Weak<Button> out_;
    Weak<Control> climb_;
    std::vector<double> heights_; // of the multiplier, for its curve
};

} // namespace quorvane
