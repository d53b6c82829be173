// The lock-up: a grid of bays in its room, a car to a bay, to be moved, zoomed and tapped.
#pragma once

#include "ui/collection/piece_art.h"
#include "ui/kit/movable_view.h"

#include <string>
#include <vector>

namespace quorvane {

class GarageMap : public MovableView {
  public:
    static constexpr double TILE_W = 150; // of a bay at zoom 1; half as high
    static constexpr double MIN_ZOOM = 0.85;
    static constexpr double MAX_ZOOM = 2.4;
    static constexpr double FIT_MARGIN = 0.88;

    int cols = 2;
    int rows = 1;
    std::vector<std::string> contents; // a car for each bay, row by row; "" for an empty one
    std::string held;                  // the car that is being moved, "" for none
    bool placing = false;              // an empty bay would take it
    double zoom = 1;
    Vec2 cam; // how far the grid's centre is moved from the view's

    Signal<int> bay_pressed;
    Signal<> view_changed; // by zoom or pan

    // The player's view stays while the grid does.
    void show_floor(int columns, int lines, std::vector<std::string> cars);
    void set_zoom(double to);
    void fit(double margin = FIT_MARGIN);
    void fit_in(const Rect& open); // what cards leave open of the view
    bool fits() const { return fitted_; }
    Span zoom_range() const { return {_min_zoom(), MAX_ZOOM}; }

    Vec2 tile_to_screen(double gx, double gy) const;
    Vec2 screen_to_tile(Vec2 point) const;
    int bay_at(Vec2 point) const; // -1 off the grid

    double _fit_zoom(double margin = FIT_MARGIN) const;
    double _min_zoom(double margin = FIT_MARGIN) const;
    void _clamp_cam();
    Vec2 _room_px(const Picture& room) const; // how large the room is drawn

    void draw(Canvas& canvas) override;

  protected:
    void resized() override { fit(); }
    int place_at(Vec2 point) const override { return bay_at(point); }
    void place_tapped(int bay) override { bay_pressed.emit(bay); }
    void drag_by(Vec2 way) override;
    double zoom_now() const override { return zoom; }
    void zoom_to(double to, Vec2) override { set_zoom(to); }

  private:
    struct Car {
        PieceArt art;
        double scale = 1;
        double base = 1; // where it touches the ground
    };

    Vec2 step() const; // half a tile
    void change_view(double to, Vec2 centre, bool fitted = false);
    double floor_extent(double at_zoom) const;
    double room_zoom(const Picture& room) const; // below which the room would not fill the view
    void draw_room(Canvas& canvas) const;
    void draw_bay(Canvas& canvas, int column, int line) const;
    void draw_car(Canvas& canvas, const Car& car, Vec2 centre, bool lifted) const;

    std::vector<Car> cars_; // of `contents`
    bool fitted_ = false;
    Vec2 covered_; // by cards, at the top and at the bottom
};

} // namespace quorvane
