// Shows a part of a column that is taller than its place, or of a row that is wider. No bar is drawn: the player drags
// the content, or turns the wheel.
#pragma once

#include "scene/chained.h"

namespace quorvane {

class ScrollArea : public Chained<ScrollArea> {
  public:
    enum Axis : unsigned char { Down, Sideways };

    explicit ScrollArea(Axis axis = Down);

    // In whole units. Only the layout cuts it to the content, so an offset set right after a rebuild survives.
    int offset() const { return offset_; }
    ScrollArea* set_offset(int offset);
    // The largest offset that the present layout allows.
    int farthest() const;
    // Tells the offset whenever it changes, also from within a layout.
    Signal<int> scrolled;

    void pointer(PointerEvent& event) override;
    void pointer_lost() override { held_ = dragging_ = false; }
    void update(double seconds) override;

  protected:
    // Of the content it passes no minimum along its axis, and none for a column's width either: what is too wide is
    // cut.
    double measure_width() const override { return 0; }
    double measure_height(double width) const override;
    void arrange() override;
    Rect clip_area() const override;

  private:
    struct Sample {
        double time;
        double place;
    };

    double along(Vec2 v) const { return axis_ == Down ? v.y : v.x; }
    void move_content(int offset);
    void coast();

    Axis axis_;
    int offset_ = 0;
    bool held_ = false;
    bool dragging_ = false;
    double grip_ = 0; // pointer place plus offset, constant while dragging
    std::vector<Sample> samples_;
    double speed_ = 0; // at the start of coasting
    double coasted_ = 0;
    double coast_from_ = 0;
};

} // namespace quorvane
