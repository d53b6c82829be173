/*
 * Cars are placed on a painted city's streets by arithmetic on the city's number, moved in small
 * steps and drawn from back to front. `places` seeds the cars when there are none or the view
 * shows another city, then hands out those in view, and `draw` paints one of them. `step` gathers
 * time between frames and moves the cars once a fifteenth of a second has built up; `rest` tells
 * how long until then. Each Place points into the list of cars, so it must not be kept past a
 * later seeding.
 */
#include "ui/map/street_traffic.h"

#include "scene/canvas.h"
#include "scene/time.h"
#include "ui/kit/art.h"
#include "ui/map/city_view.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>

namespace quorvane {

namespace {

constexpr double LEAST_HW = 26; // of a cell, for cars large enough to see
constexpr double MARGIN = 20;   // beyond the view

constexpr std::array<std::string_view, 12> TRAFFIC_SPRITES = {
    "car_hatch",   "car_ev",        "car_gemini",    "car_kestrel",   "car_argent",    "car_citrona",
    "car_azzurro", "car_crimsonne", "car_amberline", "car_greenwold", "car_cobaltine", "car_burgunder"};

} // namespace

bool StreetTraffic::shows_on(const CityView& view) { return view.lattice().painting && view.lattice().hw >= LEAST_HW; }

void StreetTraffic::seed(int city, int cols, int rows) {
    cars_.clear();
    city_ = city;
    for (int64_t i = 0; i < TRAFFIC_CARS; ++i) {
        const int64_t h = std::abs((int64_t(city) * 73856093) ^ (i * 19349663));
        const int axis = int(h % 2);
        // Streets lie between neighbours: 10 rows have 9 of them, at 0.5 to 8.5.
        const int lanes = (axis == 0 ? rows : cols) - 1;
        if (lanes < 1) return;
        cars_.push_back({.axis = axis,
                         .line = double(h / 7 % lanes) + 0.5,
                         .t = double(h / 11 % 1000) / 1000,
                         .speed = 0.018 + double(h / 13 % 100) / 100 * 0.03,
                         .sprite = TRAFFIC_SPRITES[h / 19 % TRAFFIC_SPRITES.size()]});
    }
}

bool StreetTraffic::step(const CityView& view, double seconds) {
    // Time is not gathered while the cars are hidden, so they go on from where they were.
    if (!shows_on(view)) return false;
    gathered_ += seconds;
    if (gathered_ < 1 / TRAFFIC_HZ) return false;
    // The whole gathered time is used, so a late frame moves the cars farther; fmod puts one that
    // passes the end back at the start.
    for (Car& car : cars_) car.t = std::fmod(car.t + car.speed * gathered_, 1.0);
    gathered_ = 0;
    return true;
}

double StreetTraffic::rest(const CityView& view) const {
    return shows_on(view) ? 1 / TRAFFIC_HZ - gathered_ : LONGEST_REST;
}

std::vector<StreetTraffic::Place> StreetTraffic::places(const CityView& view) {
    std::vector<Place> places;
    if (!shows_on(view)) return places;
    const CityView::Lattice& l = view.lattice();
    if (cars_.empty() || city_ != view.city) seed(view.city, l.cols, l.rows);
    const Rect seen = Rect{0, 0, view.view_size().x, view.view_size().y}.grown(MARGIN);
    for (const Car& car : cars_) {
        // Plots are centred on whole numbers: with 10 columns, t = 0 gives -0.5, the outer edge of
        // the first plot, and t = 0.5 gives 4.5.
        const double along = car.t * (car.axis == 0 ? l.cols : l.rows) - 0.5;
        const Vec2 tile = car.axis == 0 ? Vec2{along, car.line} : Vec2{car.line, along};
        const Vec2 point = l.at(tile.x, tile.y);
        if (seen.contains(point)) places.push_back({&car, tile, point});
    }
    // Nearer cars must be painted over farther ones. The stable sort keeps cars at equal depth in
    // one order, so they don't swap from frame to frame.
    std::ranges::stable_sort(places, {}, [](const Place& place) { return place.tile.x + place.tile.y; });
    return places;
}

void StreetTraffic::draw(Canvas& canvas, const CityView& view, const Place& place) {
    const CityView::Lattice& l = view.lattice();
    const Vec2 step = place.car->axis == 0 ? l.u : l.v;
    // The floor on the length avoids dividing by zero.
    const Vec2 way = step / std::max(std::hypot(step.x, step.y), 1e-9);
    const double d = std::max(l.hw * 0.05, 2.0);
    const auto stroke = [&](Vec2 centre, Colour colour, double width) {
        canvas.line(centre - way * (0.8 * d), centre + way * (0.8 * d), colour, width);
    };
    const Vec2 p = place.point;
    stroke(p + Vec2{0, 1}, {0, 0, 0, 0.25f}, std::max(d * 0.5, 1.5));
    if (const Picture car = IconView::art_for("cars_iso", place.car->sprite)) {
        const double w = l.hw * 0.15;
        // The picture stands with four fifths of its height above the point on the street, and is
        // flipped for cars heading right.
        canvas.picture(car, {p.x - w / 2, p.y - 0.8 * w, w, w}, {.mirrored = way.x > 0});
    } else {
        stroke(p, Colour("#c53a3a"), std::max(d * 0.45, 1.4));
    }
}

} // namespace quorvane
