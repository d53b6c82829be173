/*
 * Draws one city and turns pointer input into plots. Each draw keeps the signs it made, and
 * place_at searches those before it asks for the ground, so a tap is judged by the last picture.
 * When make_room has to shift the map it notes the time, and window_pointer then lets a quick
 * second tap at the old spot still mean the selected plot.
 */
#include "ui/map/iso_map.h"

#include "base/clamp.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double SECOND_TAP = 2; // seconds within which a tap at the same place goes with the first

double distance(Vec2 a, Vec2 b) { return std::hypot(a.x - b.x, a.y - b.y); }

// Badges and names end in half circles; beside those the ground shows.
bool on_sign(const Rect& sign, Vec2 point) {
    // With a sign at (0, 0), 100 wide and 20 high, end is 10 and x is held to 10..90. The corner
    // point (2, 2) is then 11.3 from (10, 10) and misses, while (3, 3) is 9.9 away and hits.
    const double end = sign.h / 2;
    return distance(point, {clamp_lower(point.x, sign.x + end, sign.right() - end), sign.y + end}) < end;
}

} // namespace

IsoMap::IsoMap(const Game& game) : CityView(game) {
    set_updates(Updates::WhileVisible);
    set_sees_window_pointers(true);
}

void IsoMap::draw(Canvas& canvas) {
    // The first fit waits for a real width; fitted_ keeps later draws from undoing the player's
    // own camera.
    if (!fitted_ && width() > 10) {
        fitted_ = true;
        fit(fit_margin);
    }
    const Rect covered = controls ? controls->global_rect().moved(Vec2() - global_rect().position()) : Rect();
    signs_ = CityPainter(canvas, game_, *this, pressed_place(), covered).draw(traffic_);
}

void IsoMap::update(double seconds) {
    if (traffic_.step(*this, seconds)) redraw();
}

// --- Pointer ---

int IsoMap::place_at(Vec2 point) const {
    // Searched from the back, so where signs overlap the later entry wins. Areas are relative to
    // their plot's place and so stay right after a pan.
    const auto meant = std::find_if(signs_.rbegin(), signs_.rend(), [&](const CityPainter::Sign& sign) {
        return on_sign(sign.area, point - place_of(sign.plot));
    });
    return meant == signs_.rend() ? tile_at(point) : meant->plot;
}

void IsoMap::place_tapped(int plot) {
    selected = plot;
    plot_pressed.emit(plot);
}

void IsoMap::make_room(const Rect& for_what) {
    if (uncover_chosen(for_what.moved(Vec2() - global_rect().position()))) moved_away_ = stage().time.seconds();
}

void IsoMap::window_pointer(PointerEvent& event) {
    // The press alone decides whether this is a second tap; the release acts on it. Both are
    // marked as used.
    if (event.kind == PointerEvent::Press)
        second_tap_ = stage().time.seconds() - moved_away_ < SECOND_TAP &&
                      distance(event.position - global_rect().position(), last_press()) <= TAP_SLOP;
    if (!second_tap_ || (event.kind != PointerEvent::Press && event.kind != PointerEvent::Release)) return;
    event.used = true;
    if (event.kind == PointerEvent::Press) return;
    second_tap_ = false;
    moved_away_ = -SECOND_TAP;
    plot_pressed.emit(selected);
}

} // namespace quorvane
