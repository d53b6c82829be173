// The roulette wheel: its pockets in order, their colours, and the wheel itself with its ball.
#pragma once

#include "scene/scene.h"

namespace quorvane {

inline constexpr int WHEEL_STEPS = 14;
constexpr double wheel_step_seconds(int step) { return 0.045 + 0.016 * step; }
// From the croupier's hand to the pocket.
inline constexpr double WHEEL_SECONDS = [] {
    double sum = 0;
    for (int step = 0; step < WHEEL_STEPS; ++step) sum += wheel_step_seconds(step);
    return sum;
}();

// The number at a place on the wheel, clockwise from zero; further places go round again.
int pocket_at(int place);
Colour pocket_colour(int number);

class RouletteWheel : public Chained<RouletteWheel> {
  public:
    // Where the ball lies, -1 without one, and how the wheel stood before and stands now, in turns.
    explicit RouletteWheel(int number, double from = 0, double to = 0) : number_(number), from_(from), to_(to) {}

    void spin(); // the ball flies there
    void draw(Canvas& canvas) override;

  private:
    int number_;
    double from_;
    double to_;
    double flown_ = 1; // part of the flight
};

} // namespace quorvane
