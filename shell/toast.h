// One short notice above the bars at the window's foot; a new one takes the place of the last.
#pragma once

#include "scene/scene.h"

#include <string_view>

namespace quorvane {

class Toast : public Margin {
  public:
    Toast();

    // For `reading` seconds only another such notice takes its place.
    void show_text(std::string_view text, double reading = 0);
    // Unless it is still being read.
    void drop();
    // Clear of the navigation and the bars, and over no button of the pages that can be pressed. It keeps its place
    // while they scroll below it, and makes way once they have come to rest.
    void seat(double left, double foot, const Control& pages, double seconds = 0);
    void update(double seconds) override;
    double rest() const override;

  private:
    double free_foot(double foot, const Control& pages, bool stays) const;
    void watch(const Control& pages);

    // What it was seated for. When that changes, it moves at once.
    struct Asked {
        double left = 0;
        double foot = 0;
        double height = 0;
        bool operator==(const Asked&) const = default;
    };

    Panel* panel_;
    Label* text_;
    double left_for_ = 0; // seconds until it goes
    double reading_ = 0;  // seconds until another may take its place
    Asked asked_;
    int settling_ = 0;                      // frames, until the page that it came with is laid out
    const Control* first_button_ = nullptr; // of the page below: another one after each rebuild, never read
    int rebuilt_ = 0;                       // frames, until a page that changed below it is laid out
    double wanted_ = 0;                     // its next place, which has been free for `rested_` seconds
    double rested_ = 0;
};

} // namespace quorvane
