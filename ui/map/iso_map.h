// The map of one city, to be moved, zoomed and tapped. Its page sets the city and hears which plot was tapped.
#pragma once

#include "scene/scene.h"
#include "ui/map/city_view.h"
#include "ui/map/street_traffic.h"

#include <vector>

namespace quorvane {

class IsoMap : public Control, public CityView {
  public:
    static constexpr double TAP_SLOP = 14;

    explicit IsoMap(const Game& game);

    Signal<int> plot_pressed;          // after the map has selected the plot
    const Control* controls = nullptr; // lie over the map, which writes no names under them

    // Something lies over the map now. When the chosen plot has to move for it, a second tap where the first one fell
    // still means that plot, whatever has come to lie there.
    void make_room(const Control& for_what);

    void entered() override { set_view_size(size()); }
    void draw(Canvas& canvas) override;
    void pointer(PointerEvent& event) override;
    void pointer_lost() override;
    void window_pointer(PointerEvent& event) override;
    void resized() override { set_view_size(size()); }
    void update(double seconds) override;
    double rest() const override { return traffic_.rest(*this); }

  protected:
    void view_changed() const override { redraw(); }

  private:
    struct Touch {
        int finger;
        Vec2 position;
    };

    void follow_touch(const PointerEvent& event);
    void pinch();
    void end_press(Vec2 position);

    StreetTraffic traffic_;
    bool fitted_ = false;

    std::vector<Touch> touches_; // in the order in which they went down
    double pinch_from_ = 0;      // the fingers' distance as the pinch began; 0 without one
    double pinch_zoom_ = 1;
    Vec2 pinch_at_; // between the fingers
    Vec2 press_;
    int pressed_plot_ = -1;
    bool pressing_ = false;
    bool dragging_ = false;
    double moved_away_ = -10; // when the chosen plot left the finger, on the stage's clock
    bool second_tap_ = false;
};

} // namespace quorvane
