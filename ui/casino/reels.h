// The slot machine's window: five reels that flicker to a stop, and the threads of the lines that pay.
#pragma once

#include "simulation/casino/slot_machine.h"
#include "ui/casino/felt.h"

#include <array>
#include <vector>

namespace quorvane {

// When the last of the five reels stands still. It takes its time where the first three promise a win.
double reels_stop(const SlotGrid& grid);

// One symbol behind the glass.
class ReelCell : public Chained<ReelCell> {
  public:
    explicit ReelCell(int symbol);

    // Flickers through other symbols first, for so many seconds longer than this reel needs.
    void spin_in(int reel, int row, double longer);
    void light();
    void pulse();

    void draw(Canvas& canvas) override;

  private:
    void show(int symbol);

    int symbol_;
    bool lit_ = false;
    Picture art_;
};

// Draws each paying line from cell to cell, over the reels.
class PaylineTrace : public Control {
  public:
    std::array<std::array<const Control*, 3>, 5> seats{}; // the cells by reel, the top one first
    std::vector<SpinResult::Win> wins;

    void draw(Canvas& canvas) override;
};

// The machine with its reels. Without a result it shows the jackpot symbol everywhere.
Control* slot_machine(const SpinResult* result, bool animate);

} // namespace quorvane
