/*
 * Keeps the camera on one city, turns plots into places on the screen and back, and decides which
 * plots pass the filters. Places come from lattice(), which works out the grid from city, map,
 * view size, zoom and camera, and keeps it until one of them changes. Methods that move the camera
 * set zoom and cam first, then clamp, then call view_changed, so the limits already hold when the
 * change is announced. The filters judge a plot together with its unit and that unit's company.
 */
#include "ui/map/city_view.h"

#include "catalogue/world.h"
#include "simulation/state/find.h"
#include "simulation/state/game.h"
#include "simulation/world/world.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double FIRST_PAINTED_ZOOM = 1.35;
constexpr double CITY_OF_HEIGHT = 1.0; // how wide a painted city is in a wide view at zoom 1, where its country shows

bool same(double a, double b) { return std::abs(a - b) < 1e-5; }

} // namespace

// --- Places ---

const CityView::Lattice& CityView::lattice() const {
    // Callers get a reference to the one stored grid. After a change of zoom or camera, the next
    // call rewrites it under whoever still holds it.
    const std::string_view map = city_map(game_, city);
    // The column count is compared besides the keys, so a city that changes width on the same map
    // is worked out anew.
    if (asked_.city == city && asked_.map == map && asked_.size == size_ && asked_.zoom == zoom && asked_.cam == cam &&
        lattice_.cols == city_cols(game_, city))
        return lattice_;
    // The picture depends on the map alone, so panning and zooming reuse it. This has to run
    // before asked_ is overwritten, as it compares with the old map.
    if (asked_.city < 0 || asked_.map != map)
        lattice_.painting = map.empty() ? Picture() : IconView::art_for("map", "city_" + std::string(map));
    asked_ = {city, std::string(map), size_, zoom, cam};

    Lattice& l = lattice_;
    l.cols = city_cols(game_, city);
    l.rows = city_rows(game_, city);
    l.first_plot = city_plot_range(game_, city);
    const Db::CityMapSpec& spec = Db::CITY_MAPS[map];
    l.lot = spec.lot;
    l.least_zoom = MIN_ZOOM;
    l.area = {};
    if (l.painting) {
        const Vec2 picture{double(l.painting.width()), double(l.painting.height())};
        // The smallest scale at which the picture fills the view both ways.
        const double cover = std::max(size_.x / picture.x, size_.y / picture.y);
        const double city_width = (l.cols + l.rows) * spec.u.x * picture.x;
        // The scale at zoom 1. In a view of 1600 by 900, a picture of 2000 by 1000 has a cover of
        // 0.9; if its city is 600 wide, rest is 900 / 600 = 1.5 and the least zoom 0.9 / 1.5 =
        // 0.6.
        const double rest =
            city_width > 0 ? std::max(cover, std::min(size_.x, CITY_OF_HEIGHT * size_.y) / city_width) : cover;
        l.least_zoom = rest > 0 ? cover / rest : 1; // the land fills the view however far away the city is
        const Vec2 painted = picture * rest * zoom;
        const Vec2 corner = size_ / 2 - painted / 2 + cam;
        l.area = {corner.x, corner.y, painted.x, painted.y};
    }
    if (l.painting && !spec.id.empty()) {
        // The map's measures are fractions of the picture, so they grow and move with the painted
        // area.
        const auto scaled = [&](Vec2 part) { return Vec2{part.x * l.area.w, part.y * l.area.h}; };
        l.origin = l.area.position() + scaled(spec.origin);
        l.u = scaled(spec.u);
        l.v = scaled(spec.v);
    } else {
        l.u = Vec2{TILE_W / 2, TILE_W / 4} * zoom;
        l.v = {-l.u.x, l.u.y};
        // Steps back from the view's middle by half the grid, so that the city's centre, not its
        // first plot, sits there when cam is zero.
        l.origin = size_ / 2 + cam - l.u * ((l.cols - 1) / 2.0) - l.v * ((l.rows - 1) / 2.0);
    }
    l.hw = std::abs(l.u.x);
    l.hh = std::abs(l.u.y);
    return l;
}

// Solves point = origin + x * u + y * v for x and y by Cramer's rule. A grid squeezed flat has no
// solution and gives a default Vec2.
Vec2 CityView::screen_to_tile(Vec2 point) const {
    const Lattice& l = lattice();
    const double det = l.u.x * l.v.y - l.v.x * l.u.y;
    if (std::abs(det) < 0.0001) return {};
    const Vec2 q = point - l.origin;
    return {(q.x * l.v.y - l.v.x * q.y) / det, (l.u.x * q.y - q.x * l.u.y) / det};
}

int CityView::tile_at(Vec2 point) const {
    const Vec2 tile = screen_to_tile(point);
    // Plots are centred on whole coordinates, so 2.4 still belongs to column 2. The bounds are
    // tested before the casts, which keeps values too large for an int away from them.
    const double gx = std::round(tile.x), gy = std::round(tile.y);
    const Lattice& l = lattice();
    if (!(gx >= 0 && gy >= 0 && gx < l.cols && gy < l.rows)) return -1;
    return l.first_plot + int(gy) * l.cols + int(gx);
}

// --- Camera ---

void CityView::set_view_size(Vec2 size) {
    // The size goes first, as the least zoom depends on it, and the camera is clamped last, as its
    // limits depend on both.
    size_ = size;
    zoom = std::clamp(zoom, lattice().least_zoom, MAX_ZOOM); // a painting may not shrink to an island in the middle
    clamp_cam();
    view_changed();
}

void CityView::set_insets(double top, double bottom) {
    top = std::max(top, 0.0);
    bottom = std::max(bottom, 0.0);
    if (same(top, inset_top_) && same(bottom, inset_bottom_)) return;
    inset_top_ = top;
    inset_bottom_ = bottom;
    // Recentres in the part left free, but only if the player has not moved the camera and the
    // chosen plot is not in view.
    if (!moved_by_player_ && !shows_chosen()) cam = view_rect().centre() - size_ / 2;
    clamp_cam();
    view_changed();
}

Rect CityView::view_rect() const {
    // At least 1 high, even when the insets take up more than the view.
    return {0, inset_top_, size_.x, std::max(size_.y - inset_top_ - inset_bottom_, 1.0)};
}

Rect CityView::cam_limits() const {
    const Lattice& l = lattice();
    // A painting ends at the view's edge; a drawn city may leave the view altogether.
    const double sx = l.painting ? std::max((l.area.w - size_.x) / 2, 0.0) : (l.cols + l.rows) * l.hw;
    const double sy = l.painting ? std::max((l.area.h - size_.y) / 2, 0.0) : (l.cols + l.rows) * l.hh;
    // The insets widen the range, so that land under the controls can be pulled into the free
    // part. With sy 50, top 20 and bottom 100, cam.y runs from -150 to 70.
    return {-sx, -sy - inset_bottom_, 2 * sx, 2 * sy + inset_bottom_ + inset_top_};
}

void CityView::clamp_cam() {
    const Rect limits = cam_limits();
    cam = {std::clamp(cam.x, limits.x, limits.right()), std::clamp(cam.y, limits.y, limits.bottom())};
}

void CityView::fit(double margin) {
    if (!(size_.x > 0)) return;
    const Lattice& l = lattice();
    if (l.painting) {
        // On a painting the margin does not scale anything; it only picks the close view or the
        // farthest one.
        zoom = margin >= 1 ? FIRST_PAINTED_ZOOM : l.least_zoom;
    } else {
        const double across = (l.cols + l.rows) * TILE_W / 2;
        const double down = (l.cols + l.rows) * TILE_W / 4 + 1.6 * TILE_W;
        zoom = std::clamp(std::min(size_.x / across, size_.y / down) * margin, MIN_ZOOM, MAX_ZOOM);
    }
    cam = view_rect().centre() - size_ / 2;
    clamp_cam();
    // A fitted view counts as untouched, so set_insets may recentre it until the next pan or zoom
    // by the player.
    moved_by_player_ = false;
    view_changed();
}

Vec2 CityView::place_of(int plot) const {
    const Lattice& l = lattice();
    // Undoes the numbering of tile_at: with 10 columns, local plot 23 is column 3 of row 2.
    const int local = plot - l.first_plot;
    return l.at(local % l.cols, local / l.cols);
}

bool CityView::shows_chosen() const {
    const Lattice& l = lattice();
    return selected >= l.first_plot && selected < l.first_plot + l.cols * l.rows &&
           Rect{0, 0, size_.x, size_.y}.contains(place_of(selected));
}

void CityView::centre_on(int plot) {
    // The grid moves by as much as cam does, so one step is enough unless the limits stop it.
    cam += view_rect().centre() - place_of(plot);
    clamp_cam();
    view_changed();
}

// Moves the chosen lot out from under a rectangle, and returns true only if the camera really
// moved after clamping.
bool CityView::uncover_chosen(const Rect& under) {
    if (!shows_chosen()) return false;
    const Lattice& l = lattice();
    const Vec2 at = place_of(selected);
    const Rect lot{at.x - l.hw, at.y - 2 * l.hh, 2 * l.hw, 3 * l.hh}; // and what stands on it
    if (!lot.overlaps(under)) return false;
    const double aside = lot.right() - under.x, up = lot.bottom() - under.y;
    const Vec2 before = cam;
    // Goes left only if that is the shorter way and the lot's left edge stays in view: with lot.x
    // 200, aside 60 and up 90, it moves 60 left. Otherwise it goes up.
    cam -= aside < up && lot.x > aside ? Vec2{aside, 0} : Vec2{0, up};
    clamp_cam();
    view_changed();
    return cam != before;
}

void CityView::set_zoom(double to, bool by_player) {
    zoom_at(shows_chosen() ? place_of(selected) : view_rect().centre(), to, by_player);
}

void CityView::zoom_at(Vec2 held, double to, bool by_player) {
    if (by_player) moved_by_player_ = true;
    const double before = zoom;
    zoom = std::clamp(to, lattice().least_zoom, MAX_ZOOM);
    const Vec2 from_middle = held - size_ / 2;
    // Keeps the held point in place. If it is 100 right of the middle, cam.x is 20 and the zoom
    // doubles, cam.x becomes 100 + (20 - 100) * 2 = -60.
    cam = from_middle + (cam - from_middle) * (zoom / before);
    clamp_cam();
    view_changed();
}

void CityView::pan(Vec2 by) {
    cam += by;
    moved_by_player_ = true;
    clamp_cam();
    view_changed();
}

// --- Filters ---

std::vector<CityView::Site> CityView::sites() const {
    const Lattice& l = lattice();
    std::vector<Site> sites(static_cast<size_t>(l.cols) * l.rows);
    for (const Company& company : game_.companies)
        for (const Unit& unit : company.units) {
            // A unit is taken only if its plot names it in return; other plots keep an empty Site.
            const int local = unit.plot - l.first_plot;
            if (local >= 0 && local < std::ssize(sites) && unit.plot < std::ssize(game_.plots) &&
                game_.plots[unit.plot].unit == unit.id)
                sites[local] = {&unit, &company};
        }
    return sites;
}

CityView::Site CityView::site_of(int plot) const {
    const int unit = game_.plots[plot].unit;
    return {get_unit(game_, unit), company_of_unit(game_, unit)};
}

// The result refers to a name that the company or rival holds; owner_key makes a copy.
std::string_view CityView::owner_of(const Plot& plot, const Site& site) const {
    if (plot.unit != -1 && site.owner && site.owner != &game_.companies[0]) return site.owner->name;
    if (plot.unit != -1) return "you";
    if (plot.rival >= 0 && plot.rival < std::ssize(game_.rivals)) return game_.rivals[plot.rival].name;
    return "empty";
}

// Both filters must agree, and an empty one lets everything through. Under a type filter, land
// with neither unit nor rival fails, and a rival without a kind counts as "store".
bool CityView::passes(const Plot& plot, const Site& site) const {
    if (!filter_owners.empty() && !filter_owners.contains(owner_of(plot, site))) return false;
    if (filter_types.empty()) return true;
    if (plot.unit != -1) return site.unit && filter_types.contains(site.unit->type.id());
    return plot.rival >= 0 && plot.rival < std::ssize(game_.rivals) &&
           filter_types.contains(plot.rival_kind.value_or("store"));
}

std::string CityView::owner_key(int plot) const { return std::string(owner_of(game_.plots[plot], site_of(plot))); }

bool CityView::passes_filter(int plot) const { return !filtering() || passes(game_.plots[plot], site_of(plot)); }

std::pair<int, int> CityView::filter_counts() const {
    const std::vector<Site> all = sites();
    int shown = 0, total = 0;
    for (size_t local = 0; local < all.size(); ++local) {
        // lattice_ can be read directly, because sites() has just brought it up to date.
        const size_t index = lattice_.first_plot + local;
        if (index >= game_.plots.size()) break;
        const Plot& plot = game_.plots[index];
        // Plots without a unit or a rival count in neither number.
        if (plot.unit == -1 && (plot.rival < 0 || plot.rival >= std::ssize(game_.rivals))) continue;
        ++total;
        shown += passes(plot, all[local]);
    }
    return {shown, total};
}

} // namespace quorvane
