// The race as it is run: six lanes, whose horses reach the wire in the order that the book has already settled.
#pragma once

#include "simulation/state/play_state.h"
#include "ui/casino/felt.h"

namespace quorvane {

class CasinoScreen;

// A runner's colours: its lane's, or gold for the founder's own.
Colour silks(const RaceHorse& horse, int lane);

class RaceStrip : public Chained<RaceStrip> {
  public:
    // The race began on the page's clock; the page is told when it is over.
    RaceStrip(CasinoScreen& page, const RaceCard& card);

    void update(double seconds) override;
    void draw(Canvas& canvas) override;
    void pointer(PointerEvent& event) override; // a tap jumps to the wire
    void pointer_lost() override { tap_.lose(); }
    double way(int horse, double seconds) const; // from the start, at 0, to the wire, at 1

  private:
    double elapsed() const;
    void cross_the_wire();

    CasinoScreen& page_;
    RaceCard card_;
    std::array<double, 6> finish_{}; // seconds, by horse
    std::array<double, 6> early_{};  // how it likes to run: ahead, or from behind
    Picture horse_;
    Tap tap_;
    bool done_ = false;
};

} // namespace quorvane
