/*
 * Draws a grid of bays as flat diamonds seen at an angle, with a car in each taken bay, and turns
 * points on the screen back into bay numbers. show_floor() fills `contents` and `cars_`, two lists
 * that share one index, line * cols + column. Zooming, panning and fitting all end in
 * change_view(), which sets zoom and camera together, limits the camera and emits view_changed.
 * The room picture grows with the floor and sets limits on both, so that its edges do not come
 * into view.
 */
#include "ui/collection/garage_map.h"

#include "base/clamp.h"
#include "catalogue/cars.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

namespace quorvane {

namespace {

constexpr double PITCH = 1.45;     // from one bay's centre to the next, in tiles
constexpr double BAY_INSET = 0.86; // of a tile: the drawn bay
constexpr double CAR_WIDTH = 1.18; // in half tiles
constexpr double ROOM_SPAN = 2.6;  // the room's shorter side, in extents of the floor
constexpr double LIFT = 22;        // of the car that is being moved

constexpr Colour WALL("#3c4046");
constexpr Colour FLOOR("#5a5f66");
constexpr Colour BAY_LINE{0.28f, 0.31f, 0.35f, 0.92f};
constexpr Colour LIFTED{1, 0.97f, 0.85f};

Picture room_picture() { return IconView::art_for("map", "garage_bg"); }

double cover(Vec2 view, const Picture& room) {
    return std::max(view.x / std::max(room.width(), 1), view.y / std::max(room.height(), 1));
}
double shorter_side(const Picture& room) { return std::max(std::min(room.width(), room.height()), 1); }

std::array<Vec2, 4> diamond(Vec2 centre, Vec2 half) {
    return {centre - Vec2{0, half.y}, centre + Vec2{half.x, 0}, centre + Vec2{0, half.y}, centre - Vec2{half.x, 0}};
}

} // namespace

// --- The grid ---

void GarageMap::show_floor(int columns, int lines, std::vector<std::string> cars) {
    // At least one bay each way, as the room's limits divide by the floor's extent. The view is
    // fitted anew only when the grid changes its shape; new cars in the same grid leave zoom and
    // pan alone.
    columns = std::max(columns, 1);
    lines = std::max(lines, 1);
    if (columns != cols || lines != rows) {
        cols = columns;
        rows = lines;
        fit();
    }
    contents = std::move(cars);
    cars_.clear();
    // An empty bay gets a blank Car, so that both lists keep the same index.
    for (const std::string& car : contents)
        cars_.push_back(car.empty() ? Car() : Car{{"cars_iso", car}, Db::LUX_SCALE[car].scale, Db::LUX_BASE[car].base});
    redraw();
}

Vec2 GarageMap::step() const { return Vec2{TILE_W / 2, TILE_W / 4} * zoom; }

// Bay indices count from the grid's middle: of two columns the first lies at -0.5 and the second
// at 0.5. One column on goes right and down, one line on goes left and down. In a 2 by 1 grid at
// zoom 1 the first bay is 54.4 left of the centre and 27.2 above it.
Vec2 GarageMap::tile_to_screen(double gx, double gy) const {
    const double x = gx - (cols - 1) / 2.0;
    const double y = gy - (rows - 1) / 2.0;
    return size() / 2 + cam + Vec2{(x - y) * step().x, (x + y) * step().y} * PITCH;
}

// Undoes tile_to_screen(). Measuring from bay (0, 0) cancels view size, camera and centring; what
// is left are x - y and x + y, and half their sum and half their difference give the two indices.
Vec2 GarageMap::screen_to_tile(Vec2 point) const {
    const Vec2 way = (point - tile_to_screen(0, 0)) / PITCH;
    const double across = way.x / step().x;
    const double down = way.y / step().y;
    return {(across + down) / 2, (down - across) / 2};
}

// Rounds to the nearest bay, so the gaps between the drawn diamonds count too. The test is negated
// as a whole because a NaN fails every comparison: it gives -1 and never reaches the casts.
int GarageMap::bay_at(Vec2 point) const {
    const Vec2 tile = screen_to_tile(point);
    const double column = std::round(tile.x);
    const double line = std::round(tile.y);
    if (!(column >= 0 && column < cols && line >= 0 && line < rows)) return -1;
    return static_cast<int>(line) * cols + static_cast<int>(column);
}

// --- The view ---

double GarageMap::_fit_zoom(double margin) const {
    // At zoom 1 a 2 by 1 grid is 3 * 75 * 1.45 = 326 wide and half as high, plus 1.1 tiles of
    // headroom. The tighter of the two directions decides, and the height counts without the
    // cards.
    if (width() <= 0) return 1;
    const double side = (cols + rows) * TILE_W / 2 * PITCH;
    return std::min(width() * margin / side, (height() - covered_.x - covered_.y) * margin / (side / 2 + 1.1 * TILE_W));
}

// The first term wins once one side is more than three times the other: 4 by 1 gives 3 * 108.75 =
// 326 against 272.
double GarageMap::floor_extent(double at_zoom) const {
    const double side = TILE_W / 2 * PITCH * at_zoom;
    return std::max(std::abs(cols - rows) * side, (cols + rows) * side / 2);
}

Vec2 GarageMap::_room_px(const Picture& room) const {
    if (!room) return {};
    const double scale = std::max(ROOM_SPAN * floor_extent(zoom) / shorter_side(room), cover(size(), room));
    return Vec2{static_cast<double>(room.width()), static_cast<double>(room.height())} * scale;
}

// The zoom at which both scales in _room_px() are equal, found by dividing since floor_extent()
// grows evenly with zoom. Without a picture or a width, 0 sets no limit.
double GarageMap::room_zoom(const Picture& room) const {
    if (!room || zoom <= 0 || width() <= 0) return 0;
    return cover(size(), room) * shorter_side(room) / (ROOM_SPAN * floor_extent(1));
}

// A large grid that fits only at 0.6 may be zoomed out that far, below MIN_ZOOM. The room can
// raise the limit again.
double GarageMap::_min_zoom(double margin) const {
    return std::max(std::min(MIN_ZOOM, _fit_zoom(margin)), room_zoom(room_picture()));
}

// Uses the current zoom, so that must be set first. A room drawn 1000 wide in a view of 400 leaves
// 300 to either side. Spare room below 0 counts as 0, or the bounds given to std::clamp would
// cross.
void GarageMap::_clamp_cam() {
    Vec2 most = step() * (cols + rows);
    if (const Picture room = room_picture()) {
        const Vec2 spare = (_room_px(room) - size()) / 2;
        most = {std::min(most.x, std::max(spare.x, 0.0)), std::min(most.y, std::max(spare.y, 0.0))};
    }
    cam = {std::clamp(cam.x, -most.x, most.x), std::clamp(cam.y, -most.y, most.y)};
}

// A small grid's room asks for more than the most; it must fill the view first.
void GarageMap::set_zoom(double to) { change_view(clamp_lower(to, _min_zoom(), MAX_ZOOM), cam); }

void GarageMap::fit(double margin) {
    if (width() <= 0) return;
    // The camera aims at the middle of the open part: cards covering 100 above and 300 below move
    // the grid up by 100.
    change_view(clamp_lower(_fit_zoom(margin), _min_zoom(margin), MAX_ZOOM), {0, (covered_.x - covered_.y) / 2}, true);
}

void GarageMap::change_view(double to, Vec2 centre, bool fitted) {
    const double old_zoom = std::exchange(zoom, to);
    const Vec2 old_cam = std::exchange(cam, centre);
    // Limited before the comparison, so a drag that the limits undo altogether still counts as
    // fitted.
    _clamp_cam();
    fitted_ = fitted || (fitted_ && zoom == old_zoom && cam == old_cam);
    redraw();
    view_changed.emit();
}

void GarageMap::fit_in(const Rect& open) {
    const Vec2 covered{open.y, height() - open.bottom()};
    // Refreshes that report the same open area must not throw away the player's zoom and pan.
    if (covered == covered_) return;
    covered_ = covered;
    fit();
}

void GarageMap::drag_by(Vec2 way) { change_view(zoom, cam + way); }

// --- Drawing ---

void GarageMap::draw(Canvas& canvas) {
    // The room lies under everything. Bays with the same column + line are equally high on the
    // screen, and a larger sum is nearer: in a 3 by 2 grid, diagonal 2 takes (1, 1), then (2, 0).
    draw_room(canvas);
    // From the back to the front
    for (int diagonal = 0; diagonal <= cols + rows - 2; ++diagonal)
        for (int column = std::max(0, diagonal - rows + 1); column <= std::min(diagonal, cols - 1); ++column)
            draw_bay(canvas, column, diagonal - column);
}

void GarageMap::draw_room(Canvas& canvas) const {
    if (const Picture room = room_picture()) {
        const Vec2 drawn = _room_px(room);
        const Vec2 corner = (size() - drawn) / 2 + cam;
        canvas.picture(room, {corner.x, corner.y, drawn.x, drawn.y});
        return;
    }
    canvas.fill({0, 0, width(), height()}, WALL);
    // The floor ends 0.66 past the outer bays' centres. A drawn bay reaches only 0.86 / 1.45 / 2,
    // about 0.3, so a border stays around them.
    const std::array corners = {tile_to_screen(-0.66, -0.66), tile_to_screen(cols - 0.34, -0.66),
                                tile_to_screen(cols - 0.34, rows - 0.34), tile_to_screen(-0.66, rows - 0.34)};
    canvas.polygon(corners, FLOOR);
    canvas.polyline(corners, WALL.lighter(0.15f), std::max(2 * zoom, 1.5), true);
}

void GarageMap::draw_bay(Canvas& canvas, int column, int line) const {
    const int bay = line * cols + column;
    const auto at = static_cast<size_t>(bay);
    const bool taken = at < contents.size() && !contents[at].empty();
    // Needs a taken bay, or every empty one would match an empty `held`.
    const bool lifted = taken && contents[at] == held;
    Colour colour = BAY_LINE;
    double wide = std::max(2 * zoom, 1.0);
    if (placing && !taken) {
        colour = Ui::LINK;
        wide = std::max(3.5 * zoom, 2.0);
    } else if (lifted) {
        colour = Ui::GOLD;
        wide = std::max(3 * zoom, 1.5);
    }
    // Comes last, to brighten whichever colour was chosen above.
    if (bay == pressed_place()) {
        colour = colour.lighter(0.35f);
        wide = std::max({wide, 3 * zoom, 1.5});
    }
    const Vec2 centre = tile_to_screen(column, line);
    canvas.polyline(diamond(centre, step() * BAY_INSET), colour, wide, true);
    if (taken && at < cars_.size()) draw_car(canvas, cars_[at], centre, lifted);
}

void GarageMap::draw_car(Canvas& canvas, const Car& car, Vec2 centre, bool lifted) const {
    const double wide = step().x * CAR_WIDTH * car.scale;
    const double high = wide * car.art.shape();
    // Puts the car's ground line, `base` of its height from the top, a little in front of the
    // bay's centre. At zoom 1, a car 88.5 wide and 44.25 high with base 0.9 starts 14.5 - 39.8 =
    // -25.3 from the centre.
    Rect area{centre.x - wide / 2, centre.y + 0.45 * step().y * BAY_INSET - high * car.base, wide, high};
    // Drawn before the lift is taken off, so the shadow stays on the ground.
    car.art.draw_shadow(canvas, area);
    if (lifted) area.y -= LIFT * zoom;
    car.art.draw(canvas, area, {.tint = lifted ? LIFTED : Colour(1, 1, 1)});
}

} // namespace quorvane
