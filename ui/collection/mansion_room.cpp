/*
 * Shows a home's interior with its furniture and lets pieces be dragged and the view zoomed and
 * moved. The plan stores places as shares of the view; placed() turns them into rectangles that
 * drawing and hit testing share, so a press finds what is seen. A press begins either a drag,
 * which writes into the plan at each move, or a pan when zoomed in, and the release ends it and
 * announces a drag. Pointer positions become room points by position / zoom + cam, the reverse of
 * what draw() applies.
 */
#include "ui/collection/mansion_room.h"

#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "ui/collection/mansion_screen.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace quorvane {

namespace {

constexpr double ROOM_K = 0.62; // of a piece's catalogue width
constexpr double REACH = 6;     // around a piece, where a press still takes hold of it
constexpr double PAN_SLOP = 4;  // in one step
constexpr Colour BARE_ROOM("#1a1714");

// Rugs are painted before everything else and cast no shadow.
bool lies(const DecorEntry& piece) { return piece.id.starts_with("furn_rug_"); }
// Hanging pieces share the depth order of the standing ones but cast no shadow.
bool hangs(const DecorEntry& piece) {
    return piece.id.starts_with("furn_chandelier") || piece.id == "furn_pendants" || piece.id == "furn_projector";
}

} // namespace

MansionRoom::MansionRoom(MansionScreen& owner) : owner_screen(owner) {
    set_filter(PointerFilter::Stop);
    // The interior is scaled to cover the view and grows with the zoom, so it reaches past the
    // edges.
    set_clips(true);
    one_finger_ = true;
}

// --- Places ---

const PieceArt& MansionRoom::art_of(const std::string& piece) const {
    // Art is made at the first request and kept. PlacedPiece holds pointers to it, which stay good
    // because a std::map doesn't move its elements when others are added.
    return art_.try_emplace(piece, "luxuries", piece).first->second;
}

Picture MansionRoom::interior() const { return IconView::art_for("mansions", mansion_shell(owner_screen.home_id)); }

Rect MansionRoom::interior_rect(const Picture& interior) const {
    if (!interior) return {0, 0, width(), height()};
    // The larger scale covers the view and the excess is cut evenly on both sides: a 1000 by 500
    // picture in an 800 by 600 view is drawn 1200 by 600, starting at -200.
    const double scale = std::max(width() / interior.width(), height() / interior.height());
    const Vec2 drawn{interior.width() * scale, interior.height() * scale};
    const Vec2 corner = (size() - drawn) / 2;
    return {corner.x, corner.y, drawn.x, drawn.y};
}

// The nearer a piece stands, the larger it is. Sizes follow the view as places do, so that what stands together in one
// window does so in all.
Vec2 MansionRoom::size_of(const DecorEntry& piece) const {
    // Runs from 0.72 at y = 0 to 1.17 at y = 1. The height then follows from the width and the
    // art's shape, so a piece keeps its proportions.
    const double depth = 0.72 + 0.45 * piece.y;
    const double wide = width() * luxury_spec(piece.id).s * depth * ROOM_K * piece.k.value_or(1);
    return {wide, wide * art_of(piece.id).shape()};
}

void MansionRoom::set_open(const Rect& open) {
    // Kept as shares of the height, so that they hold when the view is resized. Before the view
    // has a height the old span stays.
    if (height() > 0) open_ = {open.y / height(), open.bottom() / height()};
    redraw();
}

Span MansionRoom::depth_of(const DecorEntry& piece) const {
    return standing_range(size_of(piece).y / std::max(height(), 1.0), {0.05, 0.98}, open_);
}

PlacedPiece MansionRoom::placed(const DecorEntry& piece) const {
    const Vec2 size = size_of(piece);
    const Span depth = depth_of(piece);
    // Clamped for showing alone; the plan keeps its own y.
    const double y = std::clamp(piece.y, depth.from, depth.to);
    // x is the piece's middle and y its lower edge: at x = 0.5 in a view 800 wide, a piece 100
    // wide starts at 350.
    return {.art = &art_of(piece.id),
            .area = {piece.x * width() - size.x / 2, y * height() - size.y, size.x, size.y},
            .turn = piece.r.value_or(0),
            .mirrored = piece.flip};
}

std::vector<int> MansionRoom::by_depth() const {
    const std::vector<DecorEntry>& plan = owner_screen.plan();
    std::vector<int> order(plan.size());
    std::iota(order.begin(), order.end(), 0);
    std::ranges::stable_sort(order, {}, [&plan](int at) {
        const DecorEntry& piece = plan[static_cast<size_t>(at)];
        // false sorts before true, so rugs come first, and within each group a smaller y is
        // farther away and painted earlier.
        return std::pair(!lies(piece), piece.y); // a rug lies beneath all that stands on it
    });
    return order;
}

std::vector<PlacedPiece> MansionRoom::placed(const std::vector<int>& order) const {
    std::vector<PlacedPiece> pieces;
    for (const int at : order) pieces.push_back(placed(owner_screen.plan()[static_cast<size_t>(at)]));
    return pieces;
}

int MansionRoom::hit(Vec2 point) const {
    const std::vector<int> order = by_depth();
    const int at = piece_at(placed(order), point, REACH);
    // piece_at() answers with a place in the depth order, which is turned back into a place in the
    // plan.
    return at < 0 ? -1 : order[static_cast<size_t>(at)];
}

// --- The view ---

void MansionRoom::set_zoom(double to) {
    // The middle has to be taken with the old zoom, before it changes. In a view 800 wide, going
    // from 1 to 2 with cam.x at 0 keeps 400 in the middle and moves cam.x to 200.
    const Vec2 centre = cam + size() / 2 / std::max(zoom, 0.001);
    zoom = std::clamp(to, 1.0, MAX_ZOOM);
    cam = centre - size() / 2 / zoom;
    clamp_cam();
    redraw();
    view_changed.emit();
}

// From near, the room's ends can be pulled out from under the cards, and what was dropped there with them.
void MansionRoom::clamp_cam() {
    // The farthest the corner can go with the room still filling the view: 400 for a width of 800
    // at zoom 2, and 0 at zoom 1.
    const Vec2 most = size() * (1 - 1 / zoom);
    const Rect open = zoom > 1.001 ? owner_screen.open_area() : Rect{0, 0, width(), height()};
    // Sideways the room keeps filling the view. Up and down it may go farther by what the cards
    // cover: 100 covered at the top allows cam.y down to -50 at zoom 2.
    cam = {std::clamp(cam.x, 0.0, most.x),
           std::clamp(cam.y, -open.y / zoom, most.y + (height() - open.bottom()) / zoom)};
}

void MansionRoom::draw(Canvas& canvas) {
    // The size or the open area may have changed since the last move, so the corner is checked
    // again before it is used.
    clamp_cam();
    canvas.fill({0, 0, width(), height()}, BARE_ROOM);
    const auto view = canvas.turn({}, 0, {zoom, zoom});
    const auto moved = canvas.move(Vec2() - cam);
    if (const Picture room = interior()) canvas.picture(room, interior_rect(room));
    const std::vector<int> order = by_depth();
    const std::vector<PlacedPiece> pieces = placed(order);
    // Goes through the chosen pieces from far to near, each turned about its own centre. order and
    // pieces run in step, so one index serves both.
    const auto each = [&](auto chosen, auto show) {
        for (size_t i = 0; i < order.size(); ++i) {
            if (!chosen(owner_screen.plan()[static_cast<size_t>(order[i])])) continue;
            const auto turn = canvas.turn(pieces[i].area.centre(), pieces[i].turn);
            show(pieces[i]);
        }
    };
    const auto show = [&](const PlacedPiece& piece) {
        piece.art->draw(canvas, piece.area, {.mirrored = piece.mirrored});
    };
    const auto stands = [](const DecorEntry& piece) { return !lies(piece) && !hangs(piece); };
    // Rugs first, then all shadows, then everything else. A shadow thus falls on the rugs but not
    // across a neighbouring piece.
    each(lies, show);
    each(stands, [&](const PlacedPiece& piece) { piece.art->draw_shadow(canvas, piece.area); });
    each([](const DecorEntry& piece) { return !lies(piece); }, show);
    // With nothing selected sel is -1, which is not in the order, so no frame is drawn.
    const auto selected = std::ranges::find(order, owner_screen.sel);
    if (selected != order.end()) draw_frame(canvas, pieces[static_cast<size_t>(selected - order.begin())]);
}

// --- Pointer ---

void MansionRoom::pointer(PointerEvent& event) {
    // Being unread turns away presses alone; moves and releases still come through, so a gesture
    // under way can end.
    if (!is_main_pointer(event) || (event.kind == PointerEvent::Press && event.unread)) return;
    if (event.kind == PointerEvent::Press)
        press(event.position);
    else if (event.kind == PointerEvent::Move && _dragging)
        drag_to(event.position / zoom + cam);
    else if (event.kind == PointerEvent::Move && panning_)
        pan_to(event.position);
    else if (event.kind == PointerEvent::Release)
        release();
}

void MansionRoom::press(Vec2 position) {
    const Vec2 point = position / zoom + cam;
    const int taken = hit(point);
    panning_ = panned_ = false;
    if (taken >= 0) {
        const Rect area = placed(owner_screen.plan()[static_cast<size_t>(taken)]).area;
        // The distance from the piece's standing point to the press. drag_to() takes it off again,
        // so the piece doesn't jump under the pointer.
        grip_ = point - Vec2{area.centre().x, area.bottom()};
        _dragging = true;
        owner_screen.select(taken);
    } else if (zoom > 1.001) {
        // When zoomed in, a press on empty floor may be the start of a pan, so clearing the
        // selection waits for release().
        panning_ = true;
        pan_from_ = position;
    } else {
        owner_screen.select(-1);
    }
}

void MansionRoom::drag_to(Vec2 point) {
    // The selection can be gone in the middle of a drag; the drag then stops without touching the
    // plan.
    DecorEntry* piece = owner_screen.selected();
    if (!piece) {
        _dragging = false;
        return;
    }
    // True from the first move on, so see_through() is called once per drag, and not at all for a
    // mere press.
    if (!std::exchange(moved_, true)) owner_screen.see_through(true);
    const Vec2 stand = point - grip_;
    piece->x = std::clamp(stand.x / std::max(width(), 1.0), 0.02, 0.98);
    const Span depth = depth_of(*piece);
    piece->y = std::clamp(stand.y / std::max(height(), 1.0), depth.from, depth.to);
    redraw();
}

void MansionRoom::pan_to(Vec2 position) {
    const Vec2 way = position - pan_from_;
    if (std::hypot(way.x, way.y) > PAN_SLOP) panned_ = true;
    pan_from_ = position;
    // Divided by the zoom so that the room keeps up with the finger: 10 across the view at zoom 2
    // moves the corner by 5.
    cam = cam - way / zoom;
    clamp_cam();
    redraw();
}

// Ends the gesture without the signal or the change of selection that release() can bring.
void MansionRoom::pointer_lost() {
    if (std::exchange(moved_, false)) owner_screen.see_through(false);
    _dragging = panning_ = false;
}

void MansionRoom::release() {
    if (std::exchange(moved_, false)) owner_screen.see_through(false);
    // The flags are cleared before calling out, so that whatever answers finds the gesture over.
    // The signal follows any press on a piece, moved or not.
    if (std::exchange(_dragging, false)) owner_screen.game.state_changed.emit();
    // A press on empty floor that did not become a pan counts as a tap and clears the selection.
    if (std::exchange(panning_, false) && !panned_) owner_screen.select(-1);
}

} // namespace quorvane
