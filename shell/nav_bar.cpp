/*
 * Divides its length into five equal slots and uses the same slot rectangles for drawing and for
 * hit testing, so a press lands on what is seen there. A press stores its target in `pressed_`,
 * and a release on the same target emits a signal. A tap leaves `active_` alone: the highlight
 * moves only when the owner answers with set_active().
 */
#include "shell/nav_bar.h"

#include "simulation/state/game.h"
#include "ui/kit/art.h"
#include "ui/kit/glyphs.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr double BLOCK_H = 124; // of an item on the rail
constexpr double ICON = 76;
constexpr Colour WHITE{1, 1, 1};

} // namespace

// The game is held by reference and must outlive the bar; its mode is read at each drawing to
// choose the labels.
NavBar::NavBar(const Game& game) : game_(game) {
    set_filter(PointerFilter::Stop);
    shape();
}

std::string_view NavBar::tab_label(const Game& game, const Tab& tab) {
    return game.mode == "influencer" ? tab.label_inf : tab.label;
}

// The result lets draw_tab() go on to its other sources of art.
bool NavBar::_draw_glyph(Canvas& canvas, std::string_view icon, const Rect& area, Colour tint) {
    const Picture glyph = IconView::art_for("glyphs", icon);
    canvas.picture_within(glyph, area, {.tint = tint});
    return static_cast<bool>(glyph);
}

// `vertical_` has to change before shape(), which reads it.
void NavBar::set_vertical(bool vertical) {
    if (vertical == vertical_) return;
    vertical_ = vertical;
    shape();
    redraw();
}

// Only the thickness is fixed, 124 wide or 132 high. The length has a minimum of 0 and is left to
// Fit::Fill.
void NavBar::shape() {
    set_min_size(vertical_ ? RAIL_W : 0, vertical_ ? 0 : HEIGHT);
    wide(vertical_ ? 0 : 1);
    tall(0);
    fit_x(vertical_ ? Fit::Begin : Fit::Fill);
    fit_y(vertical_ ? Fit::Fill : Fit::End);
}

void NavBar::set_active(std::string_view key) {
    if (key == active_) return;
    active_ = key;
    redraw();
}

// --- Input ---

Rect NavBar::slot(int index) const {
    // A shelf 1000 wide gives slots of 200, so Build has 400 to 600.
    const double part = (vertical_ ? height() : width()) / SLOTS;
    return vertical_ ? Rect{0, index * part, width(), part} : Rect{index * part, 0, part, HEIGHT};
}

// On a rail slot 200 high the block of 124 starts 38 below the slot's top.
double NavBar::block_top(const Rect& slot) const { return vertical_ ? slot.y + (slot.h - BLOCK_H) / 2 : slot.y; }

// Gives the position in TABS, not the slot: Markets stands in slot 3 but yields 2.
int NavBar::hit(Vec2 point) const {
    if (slot(BUILD_SLOT).contains(point)) return BUILD;
    const auto tab = std::ranges::find_if(TABS, [&](const Tab& t) { return slot(t.slot).contains(point); });
    return tab == TABS.end() ? NONE : static_cast<int>(tab - TABS.begin());
}

void NavBar::press(int what) {
    pressed_ = what;
    redraw();
}

void NavBar::pointer(PointerEvent& event) {
    if (!is_main_pointer(event)) return;
    // An unread press counts as one on nothing, so its release emits nothing wherever it lands.
    if (event.kind == PointerEvent::Press) press(event.unread ? NONE : hit(event.position));
    if (event.kind != PointerEvent::Release) return;
    const int released = hit(event.position);
    // Pressing Markets and releasing on Founder compares 3 with 2 and selects neither. Two NONEs
    // match, but pass both tests below.
    const bool same = released == pressed_;
    press(NONE);
    if (!same) return;
    if (released == BUILD) build_pressed.emit();
    if (released >= 0) tab_selected.emit(std::string(TABS[static_cast<size_t>(released)].key));
}

// --- Drawing ---

void NavBar::draw(Canvas& canvas) {
    canvas.fill({0, 0, width(), height()}, Ui::PANEL);
    canvas.fill(vertical_ ? Rect{width() - 1, 0, 1, height()} : Rect{0, 0, width(), 1}, Ui::LINE);
    for (int i = 0; i < static_cast<int>(TABS.size()); ++i) draw_tab(canvas, i);
    draw_build(canvas);
}

void NavBar::draw_tab(Canvas& canvas, int index) const {
    const Tab& tab = TABS[static_cast<size_t>(index)];
    const Rect place = slot(tab.slot);
    const double top = block_top(place);
    const bool on = tab.key == active_;
    if (on) {
        const Rect box = vertical_ ? Rect{place.x + 8, top - 10, place.w - 16, BLOCK_H + 20} : place.grown(-8);
        canvas.box(box, {.fill = Ui::LINK, .radius = 14});
    }
    const Rect icon{place.centre().x - ICON / 2, top + 12, ICON, ICON};
    // The packaged glyph comes first, then a picture from "nav", then the drawn icon, which alone
    // takes the tab's own tint.
    if (!_draw_glyph(canvas, tab.icon, icon, on ? WHITE : Ui::MUTED)) {
        if (const Picture art = IconView::art_for("nav", tab.icon)) {
            canvas.picture_within(art, icon);
        } else if (on) {
            Icons::draw_icon(canvas, tab.icon, icon, WHITE, WHITE.with_alpha(0.75f));
        } else {
            const bool held = pressed_ == index;
            Icons::draw_icon(canvas, tab.icon, icon, held ? tab.tint.darker(0.3f) : tab.tint,
                             held ? tab.tint : tab.tint.lighter(0.25f));
        }
    }
    // The active label lies on the filled box, so its ink is chosen against that colour.
    draw_label(canvas, place, tab_label(game_, tab), on ? Ui::ink_on(Ui::LINK) : Ui::TEXT);
}

void NavBar::draw_build(Canvas& canvas) const {
    constexpr double RADIUS = 44;
    constexpr double LENGTH = 2 * 0.46 * RADIUS;
    constexpr double THICKNESS = 0.2 * RADIUS;
    const Rect place = slot(BUILD_SLOT);
    // The shelf's larger label needs a little more room below.
    const Vec2 centre{place.centre().x, block_top(place) + (vertical_ ? 52 : 49)};
    // The halo's radius is 48, so a centre 49 down keeps it one unit inside the shelf.
    canvas.disc(centre, RADIUS + 4, Ui::LINK.with_alpha(0.16f));
    canvas.disc(centre, RADIUS, pressed_ == BUILD ? Ui::LINK.darker(0.18f) : Ui::LINK);
    canvas.fill({centre.x - LENGTH / 2, centre.y - THICKNESS / 2, LENGTH, THICKNESS}, WHITE);
    canvas.fill({centre.x - THICKNESS / 2, centre.y - LENGTH / 2, THICKNESS, LENGTH}, WHITE);
    draw_label(canvas, place, "Build", Ui::readable(Ui::LINK));
}

void NavBar::draw_label(Canvas& canvas, const Rect& slot, std::string_view text, Colour colour) const {
    canvas.text({slot.x, block_top(slot) + 116}, text, vertical_ ? 22 : 26, colour,
                {.width = slot.w, .align = TextAlign::Centre});
}

} // namespace quorvane
