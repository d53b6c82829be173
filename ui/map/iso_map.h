// The map of one city, to be moved, zoomed and tapped. Its page sets the city and hears which plot was tapped.
#pragma once

#include "ui/kit/movable_view.h"
#include "ui/map/city_painter.h"
#include "ui/map/city_view.h"
#include "ui/map/street_traffic.h"

#include <vector>

namespace quorvane {

class IsoMap : public MovableView, public CityView {
  public:
    explicit IsoMap(const Game& game);

    Signal<int> plot_pressed;          // after the map has selected the plot
    const Control* controls = nullptr; // lie over the map, which writes no names under them

    // Something lies over the map now. When the chosen plot has to move for it, a second tap where the first one fell
    // still means that plot, whatever has come to lie there.
    void make_room(const Rect& for_what);

    void entered() override { set_view_size(size()); }
    void draw(Canvas& canvas) override;
    void window_pointer(PointerEvent& event) override;
    void resized() override { set_view_size(size()); }
    void update(double seconds) override;
    double rest() const override { return traffic_.rest(*this); }

  protected:
    void view_changed() const override { redraw(); }

    int place_at(Vec2 point) const override; // a sign means its own plot, and not the ground behind it
    void place_tapped(int plot) override;
    void drag_by(Vec2 way) override { pan(way); }
    double zoom_now() const override { return zoom; }
    void zoom_to(double to, Vec2 held) override { zoom_at(held, to); }
    bool drags_anywhere() const override { return true; }

  private:
    StreetTraffic traffic_;
    std::vector<CityPainter::Sign> signs_; // as they were last drawn
    bool fitted_ = false;
    double moved_away_ = -10; // when the chosen plot left the finger, on the stage's clock
    bool second_tap_ = false;
};

} // namespace quorvane
