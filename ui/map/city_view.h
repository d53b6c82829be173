// What the city map shows and where: the camera over one city, the places of its plots, picking and filtering. It needs
// neither a window nor a page.
#pragma once

#include "base/geometry.h"
#include "scene/pictures.h"

#include <functional>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace quorvane {

struct Company;
struct Game;
struct Plot;
struct Unit;

class CityView {
  public:
    static constexpr double TILE_W = 132; // of a drawn map's cell at zoom 1
    static constexpr double MIN_ZOOM = 0.22;
    static constexpr double MAX_ZOOM = 2.6;

    explicit CityView(const Game& game) : game_(game) {}
    virtual ~CityView() = default;

    int city = 0;
    double zoom = 1;
    Vec2 cam; // how far the city is moved from the view's centre
    int selected = -1;
    double fit_margin = 1; // for the fit before the first picture

    // --- Places ---

    // The city's cells on the view: cell (x, y) is centred at origin + x u + y v.
    struct Lattice {
        int cols = 0;
        int rows = 0;
        int first_plot = 0;
        Picture painting; // none for a city that is drawn from diamonds
        double lot = 0;   // size of a painted lot within its cell
        double least_zoom = MIN_ZOOM;
        Rect area; // of the painting
        Vec2 origin;
        Vec2 u;
        Vec2 v;
        double hw = 0; // half a cell's width and height
        double hh = 0;

        Vec2 at(double gx, double gy) const { return origin + u * gx + v * gy; }
    };
    const Lattice& lattice() const;

    Vec2 tile_to_screen(double gx, double gy) const { return lattice().at(gx, gy); }
    Vec2 screen_to_tile(Vec2 point) const;
    int tile_at(Vec2 point) const; // a plot, or -1

    // --- Camera ---

    void set_view_size(Vec2 size);
    Vec2 view_size() const { return size_; }
    // What the page's controls cover at the top and at the bottom.
    void set_insets(double top, double bottom);
    Rect view_rect() const; // the part that they leave open
    Rect cam_limits() const;

    void fit(double margin = 0.94);
    void centre_on(int plot);
    // Holds the chosen plot where it is, or the middle of what is seen.
    void set_zoom(double to, bool by_player = true);
    // Holds what lies under a point: the fingers, or the mouse.
    void zoom_at(Vec2 held, double to, bool by_player = true);
    void pan(Vec2 by);
    // Brings the chosen plot out from under something that has come to lie over the map. True when the map moved.
    bool uncover_chosen(const Rect& under);

    // --- Filters; an empty set lets everything pass ---

    std::set<std::string, std::less<>> filter_types;  // building types
    std::set<std::string, std::less<>> filter_owners; // "you", "empty", and names of companies

    bool filtering() const { return !filter_types.empty() || !filter_owners.empty(); }
    std::string owner_key(int plot) const;
    bool passes_filter(int plot) const;
    std::pair<int, int> filter_counts() const; // shown, and all that hold a business

    // The player's businesses on each plot of the city, found in one walk.
    struct Site {
        const Unit* unit = nullptr;
        const Company* owner = nullptr;
    };
    std::vector<Site> sites() const;
    std::string_view owner_of(const Plot& plot, const Site& site) const;
    bool passes(const Plot& plot, const Site& site) const;

  protected:
    // The picture is out of date.
    virtual void view_changed() const {}
    Vec2 place_of(int plot) const; // its middle on the view

    const Game& game_;

  private:
    void clamp_cam();
    bool shows_chosen() const;
    Site site_of(int plot) const;

    Vec2 size_;
    double inset_top_ = 0;
    double inset_bottom_ = 0;
    bool moved_by_player_ = false; // since the last fit

    // The last answer of `lattice` with what it was made for.
    struct Asked {
        int city = -1;
        std::string map;
        Vec2 size;
        double zoom = 0;
        Vec2 cam;
    };
    mutable Asked asked_;
    mutable Lattice lattice_;
};

} // namespace quorvane
