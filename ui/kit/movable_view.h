// A view that the pointer moves, zooms and taps: a drag moves it, two fingers or the wheel zoom it, and a tap tells
// which of its places was meant.
#pragma once

#include "scene/scene.h"

#include <vector>

namespace quorvane {

class MovableView : public Control {
  public:
    static constexpr double TAP_SLOP = 14;

    void pointer(PointerEvent& event) override;
    void pointer_lost() override;

  protected:
    MovableView();

    virtual int place_at(Vec2 point) const = 0; // -1 where there is none
    virtual void place_tapped(int place) = 0;
    virtual void drag_by(Vec2 way) = 0;
    virtual double zoom_now() const = 0;
    virtual void zoom_to(double zoom, Vec2 held) = 0; // the point under the mouse, or between the fingers
    // Whether a drag may begin where there is no place.
    virtual bool drags_anywhere() const { return false; }

    // The place under a press that is no drag yet, or -1.
    int pressed_place() const { return pressing_ && !dragging_ ? pressed_place_ : -1; }
    Vec2 last_press() const { return press_; }

  private:
    struct Touch {
        int finger;
        Vec2 position;
    };

    void follow_touch(const PointerEvent& event);
    void pinch();
    void end_press(Vec2 position);

    std::vector<Touch> touches_; // in the order in which they went down
    double pinch_from_ = 0;      // the fingers' distance as the pinch began; 0 without one
    double pinch_zoom_ = 1;
    Vec2 pinch_at_; // between the fingers
    Vec2 press_;
    int pressed_place_ = -1;
    bool pressing_ = false;
    bool dragging_ = false;
};

} // namespace quorvane
