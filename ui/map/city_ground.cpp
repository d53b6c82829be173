#include "simulation/state/game.h"
#include "simulation/world/world.h"
#include "ui/kit/art.h"
#include "ui/kit/theme.h"
#include "ui/map/city_painter.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace quorvane {

namespace {

constexpr Colour GRASS("#7fb069");
constexpr Colour HAZE(0, 0, 0, 0.15f); // over the fields, so that the town is the brightest thing
constexpr Colour ASPHALT("#4b4f55");
constexpr Colour PAVING("#c8cbcf");
constexpr Colour STREET_SHADE(0.46f, 0.47f, 0.5f);
constexpr Colour ROAD_LINE(0.93f, 0.76f, 0.22f, 0.85f);
constexpr Colour STREET_EDGE(0.9f, 0.89f, 0.85f, 0.42f);

constexpr Colour FREE("#fff3b8");
constexpr Colour FREE_RIM("#fffbe0");

constexpr double LOT = 0.78;        // of its cell
constexpr double GROUND_RIM = 0.62; // of a cell beyond the outermost centres

} // namespace

std::vector<CityPainter::Sign> CityPainter::draw(StreetTraffic& traffic) {
    if (l_.painting) {
        draw_surround();
        canvas_.picture(l_.painting, l_.area);
    } else {
        draw_countryside();
        draw_streets();
    }
    const std::vector<Spot> spots = spots_in_view();
    if (!l_.painting)
        for (const Spot& spot : spots) draw_lot(spot);
    const bool builds = city_open(game_, view_.city) && !game_.rules.no_building();
    for (const Spot& spot : spots) {
        if (spot.shown) draw_owned(spot);
        if (builds && spot.shown && spot.plot.is_free()) draw_free(spot.c);
        if (spot.index == view_.selected) draw_choice(spot.c);
    }

    const std::vector<StreetTraffic::Place> cars = traffic.places(view_);
    auto car = cars.begin();
    for (const Spot& spot : spots) {
        for (; car != cars.end() && car->tile.x + car->tile.y < spot.diagonal; ++car)
            StreetTraffic::draw(canvas_, view_, *car);
        draw_standing(spot);
    }
    for (; car != cars.end(); ++car) StreetTraffic::draw(canvas_, view_, *car);
    return std::move(signs_);
}

// From the back to the front.
std::vector<CityPainter::Spot> CityPainter::spots_in_view() const {
    const Vec2 view = view_.view_size();
    // Tall buildings reach in from below.
    const Rect near{-4 * l_.hw, -12 * l_.hh, view.x + 8 * l_.hw, view.y + 20 * l_.hh};
    std::vector<Spot> spots;
    spots.reserve(sites_.size());
    for (int diagonal = 0; diagonal <= l_.cols + l_.rows - 2; ++diagonal)
        for (int gx = std::max(0, diagonal - l_.rows + 1); gx <= std::min(diagonal, l_.cols - 1); ++gx) {
            const int gy = diagonal - gx, local = gy * l_.cols + gx, index = l_.first_plot + local;
            const Vec2 c = l_.at(gx, gy);
            if (index >= std::ssize(game_.plots) || !near.contains(c)) continue;
            const Plot& plot = game_.plots[index];
            const CityView::Site& site = sites_[local];
            spots.push_back({plot, index, diagonal, site, c, !view_.filtering() || view_.passes(plot, site)});
        }
    return spots;
}

// --- Around the city ---

// A picture beyond the city, larger than the view, that follows the camera at a distance.
void CityPainter::draw_far(const Picture& picture, double drift, Colour tint) {
    const Vec2 view = view_.view_size();
    const double scale = std::max(view.x * 1.3 / picture.width(), view.y * 1.3 / picture.height());
    const Vec2 size{picture.width() * scale, picture.height() * scale};
    const Vec2 spare = (size - view) / 2;
    const Vec2 shift{std::clamp(view_.cam.x * drift, -spare.x, spare.x),
                     std::clamp(view_.cam.y * drift, -spare.y, spare.y)};
    const Vec2 corner = shift - spare;
    canvas_.picture(picture, {corner.x, corner.y, size.x, size.y}, {.tint = tint});
}

// What shows beyond the painting, where it was moved out from under the page's controls: a corner of the same land from
// nearby, in the painting's shadow. Only what stays free is painted, as each frame of a drag pays for every pixel.
void CityPainter::draw_surround() {
    constexpr Colour SHADE(0.62f, 0.62f, 0.62f);
    constexpr double DRIFT = 0.2;
    const Vec2 view = view_.view_size();
    const Rect& land = l_.area; // never narrower than the view
    const Rect above{0, 0, view.x, land.y}, below{0, land.bottom(), view.x, view.y - land.bottom()};
    for (const Rect& free : {above, below}) {
        if (free.h <= 0.5) continue;
        const int w = l_.painting.width(), h = l_.painting.height();
        const auto clip = canvas_.clip(free.grown(1)); // the painting's edge stands on a whole pixel
        draw_far(l_.painting.region({w * 2 / 100, h * 2 / 100, w * 16 / 100, h * 22 / 100}), DRIFT, SHADE);
        for (int i = 0; i < 6; ++i)
            canvas_.outline(land.grown(i + 2), Colour(0, 0, 0, 0.16f - 0.026f * static_cast<float>(i)), 2);
    }
}

void CityPainter::draw_countryside() {
    const Rect view{0, 0, view_.view_size().x, view_.view_size().y};
    if (const Picture countryside = IconView::art_for("map", "countryside"))
        draw_far(countryside, 0.25);
    else if (const Picture grass = IconView::art_for("map", "grass"))
        canvas_.tiled(grass, view, {double(grass.width()), double(grass.height())});
    else
        canvas_.fill(view, GRASS);
    canvas_.fill(view, HAZE);
}

// The whole town
CityPainter::Diamond CityPainter::ground() const {
    const double right = l_.cols - 1 + GROUND_RIM, bottom = l_.rows - 1 + GROUND_RIM;
    return {l_.at(-GROUND_RIM, -GROUND_RIM), l_.at(right, -GROUND_RIM), l_.at(right, bottom),
            l_.at(-GROUND_RIM, bottom)};
}

void CityPainter::draw_streets() {
    const Diamond ground = this->ground();
    const Picture street = IconView::art_for("map", "street");
    if (!street) {
        canvas_.polygon(ground, ASPHALT);
        return;
    }
    // Once for each cell's width, and anchored to the map.
    const double across = 2 * l_.hw, down = across * street.height() / std::max(street.width(), 1);
    Diamond places;
    for (size_t i = 0; i < ground.size(); ++i)
        places[i] = {(ground[i].x - l_.origin.x) / across, (ground[i].y - l_.origin.y) / down};
    canvas_.polygon(ground, street, places, STREET_SHADE);
}

// --- One plot ---

CityPainter::Diamond CityPainter::diamond(Vec2 c, double scale) const {
    const double w = l_.hw * scale, h = l_.hh * scale;
    return {Vec2{c.x, c.y - h}, {c.x + w, c.y}, {c.x, c.y + h}, {c.x - w, c.y}};
}

double CityPainter::to_side() const { return l_.hw * l_.hh / std::hypot(l_.hw, l_.hh); }

void CityPainter::draw_lot(const Spot& spot) {
    const Diamond lot = diamond(spot.c, LOT);
    const auto heat = static_cast<float>(std::clamp((spot.plot.traffic - 0.45) / (1.75 - 0.45), 0.0, 1.0));
    Colour colour = PAVING.mixed(PAVING.lighter(0.3f), heat).with_alpha(0.72f);
    if (spot.plot.unit != -1) colour = colour.darker(0.12f);
    if (spot.index == pressed_) colour = colour.lighter(0.18f);
    Picture stone = IconView::art_for("map", "plot_stone");
    if (!stone) stone = IconView::art_for("map", "paving");
    if (stone) {
        Diamond places;
        for (size_t i = 0; i < lot.size(); ++i) places[i] = (lot[i] - l_.origin) / (0.85 * l_.hw);
        canvas_.polygon(lot, stone, places, Colour(1, 1, 1).mixed(colour.with_alpha(1), 0.55f));
    } else {
        canvas_.polygon(lot, colour);
    }
    const double street = half_street();
    canvas_.polyline(diamond(spot.c, 1), ASPHALT, 2 * street + 1, true);
    if (spot.index != view_.selected && street >= 3) draw_lanes(spot.c);
}

void CityPainter::draw_choice(Vec2 c) {
    const Diamond lot = diamond(c, LOT);
    canvas_.polygon(lot, Ui::ACCENT.with_alpha(0.3f));
    canvas_.polyline(lot, Ui::ACCENT, 5, true);
}

// What may be built on is a quiet part of the town, and shows at a glance where a filter leaves its land bare.
void CityPainter::draw_free(Vec2 c) {
    const bool bare = view_.filtering();
    const Diamond lot = diamond(c, LOT);
    canvas_.polygon(lot, FREE.with_alpha(bare ? 0.45f : 0.12f));
    canvas_.polyline(lot, FREE_RIM.with_alpha(bare ? 1 : 0.45f), std::max(1.5, (bare ? 0.04 : 0.025) * l_.hw), true);
}

// The player's lots are seen from as far away as the city is.
void CityPainter::draw_owned(const Spot& spot) {
    const bool home = spot.plot.estate && !spot.plot.estate->empty();
    if (!home && !is_mine(spot)) return;
    const Diamond lot = diamond(spot.c, LOT);
    const Colour colour = home ? Ui::GOLD : Ui::LINK;
    canvas_.polygon(lot, colour.with_alpha(0.55f));
    canvas_.polyline(lot, colour.lighter(0.35f), std::max(2.0, 0.05 * l_.hw), true);
}

// The paint on the streets around a plot: one line in the middle, two on wider streets, and then edge lines too.
void CityPainter::draw_lanes(Vec2 c) {
    const double side = to_side();
    const double street = half_street();
    const double width = std::clamp(street * 0.16, 1.0, 2.4);
    const double trim = street * 1.15; // leaves the crossings free
    if (street < 5.5) {
        draw_side_lines(diamond(c, 1), trim, ROAD_LINE, width);
        return;
    }
    const double middle = std::max(width / 2 + 1.1, street * 0.16) / side;
    draw_side_lines(diamond(c, 1 - middle), trim, ROAD_LINE, width);
    draw_side_lines(diamond(c, 1 + middle), trim, ROAD_LINE, width);
    if (street < 7) return;
    const double edge = 0.76 * street / side;
    draw_side_lines(diamond(c, 1 - edge), trim * 0.72, STREET_EDGE, std::max(1.0, width * 0.6));
    draw_side_lines(diamond(c, 1 + edge), trim * 0.72, STREET_EDGE, std::max(1.0, width * 0.6));
}

void CityPainter::draw_side_lines(const Diamond& diamond, double trim, Colour colour, double width) {
    for (size_t i = 0; i < diamond.size(); ++i) {
        const Vec2 from = diamond[i], to = diamond[(i + 1) % diamond.size()];
        const double length = std::hypot(to.x - from.x, to.y - from.y);
        if (length < 2 * trim + 1.5) continue;
        const Vec2 end = (to - from) * (trim / length);
        canvas_.line(from + end, to - end, colour, width);
    }
}

} // namespace quorvane
