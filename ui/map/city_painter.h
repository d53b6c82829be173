// Draws one city as its view shows it: first the ground with its lots and streets, then what stands on them, from the
// back to the front. city_ground.cpp draws what lies flat, city_buildings.cpp what rises from it.
#pragma once

#include "scene/canvas.h"
#include "ui/map/city_view.h"
#include "ui/map/street_traffic.h"

#include <algorithm>
#include <array>
#include <vector>

namespace quorvane {

class CityPainter {
  public:
    // `pressed` is the plot under the finger, or -1. Names and badges that lie in `covered` are left out: scraps of
    // them would show between the controls there.
    CityPainter(Canvas& canvas, const Game& game, const CityView& view, int pressed, const Rect& covered)
        : canvas_(canvas), game_(game), view_(view), l_(view.lattice()), pressed_(pressed), covered_(covered),
          sites_(view.sites()) {}

    // A badge or a name that floats above a plot: where it lies, from the plot's middle.
    struct Sign {
        int plot;
        Rect area;
    };
    // The signs, in the order in which they were drawn.
    std::vector<Sign> draw(StreetTraffic& traffic);

  private:
    using Diamond = std::array<Vec2, 4>; // from the top clockwise

    // One plot on its way to the canvas
    struct Spot {
        const Plot& plot;
        int index;
        int diagonal; // its depth
        CityView::Site site;
        Vec2 c;
        bool shown; // passes the filters
    };
    struct Block {
        std::string_view type;
        double height; // in units of its footprint
        Colour colour;
        double footprint = 1;
        const Unit* unit = nullptr; // whose troubles it shows
    };

    std::vector<Spot> spots_in_view() const;

    // --- Flat ---

    void draw_countryside();
    void draw_streets();
    void draw_lot(const Spot& spot);
    void draw_choice(Vec2 c);
    void draw_free(Vec2 c);
    void draw_owned(const Spot& spot);
    bool is_mine(const Spot& spot) const;
    void draw_lanes(Vec2 c);
    void draw_side_lines(const Diamond& diamond, double trim, Colour colour, double width);
    void draw_far(const Picture& picture, double drift, Colour tint = {1, 1, 1});
    void draw_surround();
    Diamond diamond(Vec2 c, double scale) const;
    Diamond ground() const;
    double to_side() const; // from a cell's centre to its diamond's side
    double half_street() const { return std::max(2.0, to_side() * 0.22); }

    // --- Rising ---

    void draw_standing(const Spot& spot);
    void draw_rival(const Spot& spot);
    void draw_estate(const Spot& spot);
    void draw_local(const Spot& spot);
    void draw_unit(const Spot& spot);
    // False without a picture.
    bool draw_sprite(std::string_view folder, std::string_view key, Vec2 c, float opacity, Colour wash = {1, 1, 1},
                     double size = 1);
    void draw_block(const Spot& spot, const Block& block);
    void draw_windows(const Diamond& roof, double height, const Block& block);
    void draw_roof(const Diamond& roof, const Block& block);
    void draw_troubles(const Unit& unit, Vec2 at);
    void draw_badge(const Spot& spot, const Picture& picture, double share, Colour fill);
    void draw_name(const Spot& spot);

    Canvas& canvas_;
    const Game& game_;
    const CityView& view_;
    const CityView::Lattice& l_;
    int pressed_;
    Rect covered_;
    std::vector<CityView::Site> sites_;
    std::vector<Sign> signs_;
};

} // namespace quorvane
