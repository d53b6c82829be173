// A piece that has just come out: its views and new fans count up, and then a verdict on how far it travelled.
#pragma once

#include "simulation/state/game.h"
#include "ui/kit/screen.h"

namespace quorvane {

class ReleaseScreen : public Screen {
  public:
    static constexpr double RUN = 2.2; // seconds that the counting takes

    ReleaseScreen(Shell& shell, ContentPiece piece, double fans_before)
        : Screen(shell), piece_(std::move(piece)), fans_before_(fans_before) {}
    static bool went_well(const ContentPiece& piece, double fans_before);

    void refresh() override;
    bool revealing() const override { return !done_; }
    bool step_back() override; // the first ends the counting

  private:
    void _build() override;
    void count_to(double part);
    void add_verdict(); // unseen
    void _reveal();

    const ContentPiece piece_;
    const double fans_before_;
    double fans_gained_ = 0;
    double counted_ = 0; // the part of the figures shown, from 0 to 1
    bool done_ = false;
    // Of the latest build, changed in place as they count.
    Weak<Label> views_, fans_;
    Weak<Panel> meter_, verdict_;
};

} // namespace quorvane
