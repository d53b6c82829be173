// The cars that drive through a painted city. They are for the eye only: the same city always has the same ones.
#pragma once

#include "base/geometry.h"

#include <string_view>
#include <vector>

namespace quorvane {

class Canvas;
class CityView;

class StreetTraffic {
  public:
    static constexpr int TRAFFIC_CARS = 16;
    static constexpr double TRAFFIC_HZ = 15;

    struct Car {
        int axis = 0;    // 0 drives along a row of plots, 1 along a column
        double line = 0; // the street, between two rows or columns
        double t = 0;    // how far along it, 0 to 1
        double speed = 0;
        std::string_view sprite;
    };
    struct Place {
        const Car* car;
        Vec2 tile;
        Vec2 point;
    };

    // Where cars can be seen at all: on a painting, and not from afar.
    static bool shows_on(const CityView& view);
    // True when the cars have moved.
    bool step(const CityView& view, double seconds);
    double rest(const CityView& view) const; // seconds until they move again
    // Those in view, the farthest first.
    std::vector<Place> places(const CityView& view);
    static void draw(Canvas& canvas, const CityView& view, const Place& place);

    const std::vector<Car>& cars() const { return cars_; }

  private:
    void seed(int city, int cols, int rows);

    std::vector<Car> cars_;
    int city_ = -1;
    double gathered_ = 0;
};

} // namespace quorvane
