/*
 * Shows the cars of a dealership in its hall, where they can be tapped and dragged. arrange() sets
 * the floor's rectangle for the window, and the screen draws the hall by that rectangle, while the
 * floor draws the cars and handles the pointer. A car's place is a share of the floor's width and
 * height and is written to the game during a drag. Spots, the floor's cars and `sel` use the same
 * index, so a tap sets `sel` and refresh() fills the foot card from it.
 */
#include "ui/collection/showroom_screen.h"

#include "base/text.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

Page* make_showroom_screen(Shell& shell, int unit_id) { return make<ShowroomScreen>(shell, unit_id); }

namespace {

constexpr double CAR_WIDTH = 0.34; // of the stage

// The floor's part with the display stands, from the tops of the farthest cars to the wheels of the nearest
constexpr double STANDS_TOP = 0.38;
constexpr double STANDS_BOTTOM = 0.93;
constexpr double BAR_HEIGHT = 70;
constexpr double CAPTION_HEIGHT = 165;
constexpr double FREE = 80;  // above and below where the cards stand aside
constexpr double UNDER = 80; // so much of the floor's end the caption may cover

// The light falls on the stands; beside them it fades.
void dim_beside(Canvas& canvas, const Rect& hall, Vec2 size) {
    constexpr double FADE = 480;
    constexpr float DARK = 0.5f;
    // A whole number of device pixels and at least one, so that neighbouring strips meet and the
    // loop moves on.
    const double strip = std::max(on_pixel(canvas, 6), 1 / canvas.scale());
    // Goes by the wider side; on the other one the surplus strips fall outside the page.
    const double free = std::max(hall.x, size.x - hall.right());
    for (double way = 0; way < free; way += strip) {
        // The dark sets in smoothly: 240 from the hall `far` is 0.5 and so is the shade, which
        // makes an opacity of 0.25. From 480 on it stays at 0.5.
        const double far = std::min(way / FADE, 1.0);
        const auto shade = static_cast<float>(far * far * (3 - 2 * far));
        for (const double x : {hall.x - way - strip, hall.right() + way})
            canvas.fill({x, 0, strip, size.y}, Colour(0.06f, 0.06f, 0.1f, DARK * shade));
    }
}

} // namespace

// --- The floor ---

ShowroomFloor::ShowroomFloor(ShowroomScreen& owner) : owner_(owner) {
    set_filter(PointerFilter::Stop);
    set_clips(true);
    one_finger_ = true;
}

void ShowroomFloor::show_cars(const std::vector<std::string_view>& cars) {
    cars_.clear();
    for (const std::string_view car : cars) cars_.emplace_back("cars_iso", car);
    redraw();
}

Rect ShowroomFloor::_room_rect() const {
    const Picture room = IconView::art_for("interiors", "dealer_showroom");
    if (!room) return {0, 0, width(), height()};
    // The larger ratio covers the floor in both directions. A picture of 1600 by 900 on a floor of
    // 800 by 600 is drawn about 1067 wide, with 133 beyond each side.
    const double scale = std::max(width() / room.width(), height() / room.height());
    const Vec2 drawn{room.width() * scale, room.height() * scale};
    return {(width() - drawn.x) / 2, (height() - drawn.y) * CROP_BIAS, drawn.x, drawn.y};
}

Rect ShowroomFloor::_spot_rect(int spot, const PieceArt& car) const {
    const Db::ShowroomSpot place = showroom_spot(owner_.game, owner_.unit_id, spot);
    // Cars are sized by the floor's height, unless the floor is narrower than its usual shape;
    // then its width decides.
    const double wide = std::min(width(), height() * ROOM_ASPECT) * CAR_WIDTH * place.k;
    const double high = wide * car.shape();
    const Rect area{place.x * width() - wide / 2, place.y * height() - high / 2, wide, high};
    if (!(owner_.height() > 0)) return area;
    // Moves the car up or down until its body lies within the visible part. The floor can begin
    // above the page, so the page's upper edge is at 120 here when the floor's own position is
    // -120. The outer limit keeps the range in order for a car higher than the open part.
    const double body = car.body(area).y, top = -rect().y;
    const double lowest = std::max(top, top + owner_.open_beside().bottom() - car.body(area).h);
    return area.moved({0, std::clamp(body, top, lowest) - body});
}

void ShowroomFloor::draw(Canvas& canvas) {
    // The screen draws the hall; the floor paints a ground only while there is no picture.
    if (!IconView::art_for("interiors", "dealer_showroom")) canvas.fill({0, 0, width(), height()}, PANEL);
    const std::vector<PlacedPiece> cars = placed();
    // All shadows come before the first car, so that none falls across a neighbour.
    for (const PlacedPiece& car : cars) car.art->draw_shadow(canvas, car.area);
    for (const PlacedPiece& car : cars) car.art->draw(canvas, car.area);
    if (owner_.sel >= 0 && owner_.sel < std::ssize(cars)) draw_frame(canvas, cars[static_cast<size_t>(owner_.sel)]);
}

std::vector<PlacedPiece> ShowroomFloor::placed() const {
    std::vector<PlacedPiece> cars;
    for (int spot = 0; spot < std::ssize(cars_); ++spot) {
        const PieceArt& car = cars_[static_cast<size_t>(spot)];
        // The entry points into cars_ and holds only until show_cars() fills that anew.
        cars.push_back({.art = &car, .area = _spot_rect(spot, car)});
    }
    return cars;
}

void ShowroomFloor::move_to(Vec2 centre) {
    // Needs a pressed car, since `pressed_` says whose place is written. The lower limits avoid a
    // division by zero while the floor has no size.
    set_showroom_spot(owner_.game, owner_.unit_id, pressed_, centre.x / std::max(width(), 1.0),
                      centre.y / std::max(height(), 1.0));
}

void ShowroomFloor::pointer(PointerEvent& event) {
    if (!is_main_pointer(event) || (event.kind == PointerEvent::Press && event.unread)) return;
    if (event.kind == PointerEvent::Press) {
        // A reach of 0 asks for a press on the car, or at least within its body.
        pressed_ = piece_at(placed(), event.position, 0);
        if (pressed_ < 0) return;
        press_ = event.position;
        // Where the car is held, measured from its middle. Without it the car's middle would jump
        // to the finger when the drag begins.
        grip_ = event.position - _spot_rect(pressed_, cars_[static_cast<size_t>(pressed_)]).centre();
        moved_ = false;
        event.used = true;
    } else if (event.kind == PointerEvent::Move && pressed_ >= 0) {
        const Vec2 way = event.position - press_;
        // Once the pointer has gone far enough this remains a drag, even if it comes back to where
        // it started.
        moved_ = moved_ || std::hypot(way.x, way.y) >= TAP_SLOP;
        if (!moved_) return;
        move_to(event.position - grip_);
        redraw();
    } else if (event.kind == PointerEvent::Release) {
        // Lets go of the car in every case. A drag has already written its places, so only a tap
        // has something left to do.
        const int spot = std::exchange(pressed_, -1);
        if (spot < 0 || moved_) return;
        owner_.sel = spot;
        owner_.refresh();
    }
}

// --- The page ---

void ShowroomScreen::_build() {
    _floor = add<ShowroomFloor>(*this);
    add_cards();
    card_root(head)->hide();
}

// The floor keeps its shape, so that the cars stand on their stands in every window, clear of the bar and the caption.
void ShowroomScreen::arrange() {
    ViewPage::arrange();
    if (!_floor) return;
    const double above = wide_view() ? FREE : BAR_HEIGHT, caption = wide_view() ? FREE : CAPTION_HEIGHT;
    // The height at which the stands, 0.55 of the floor, fill what the cards leave: in a view 800
    // high with 80 kept free at both ends, 640 / 0.55 is about 1164.
    const double fitting = (height() - above - caption) / (STANDS_BOTTOM - STANDS_TOP);
    const double filling = width() / ShowroomFloor::ROOM_ASPECT;
    // `filling` makes the floor as wide as the window. For a `fitting` of 1000 it is taken at 1050
    // but not at 1100, where hall shows at the sides instead. The floor is at least as high as the
    // view.
    const double high = std::max(filling < fitting * 1.07 ? filling : fitting, height()); // no narrow strips beside it
    const double wide = std::min(width(), high * ShowroomFloor::ROOM_ASPECT);
    // Puts the lower end of the stands at the caption's upper edge. The limits keep the floor from
    // beginning below the page's top or ending more than 80 above its bottom. They are in order
    // because the floor is at least as high as the page.
    const double top = std::clamp(height() - caption - STANDS_BOTTOM * high, height() - high - UNDER, 0.0);
    // Centred, or further right to begin where the cards leave off, but not beyond the window's
    // right edge.
    const double left = std::max((width() - wide) / 2, std::min(open_beside().x, width() - wide));
    _floor->set_rect({left, top, wide, high});
}

// In a wide window the hall goes on at both sides, and below the stands its floor goes on to the edge. All halls stand
// on whole device pixels, so that no seam shows between them.
void ShowroomScreen::draw(Canvas& canvas) {
    const Picture room = IconView::art_for("interiors", "dealer_showroom");
    if (!room || !_floor) return;
    const Rect area = _floor->_room_rect().moved(_floor->rect().position());
    const Vec2 origin = global_rect().position();
    const Rect hall{on_pixel(canvas, area.x, origin.x), on_pixel(canvas, area.y, origin.y), on_pixel(canvas, area.w),
                    on_pixel(canvas, area.h)};
    // A second hall whose lower edge lies on the page's. It is drawn first, so that only what
    // reaches below the true hall remains to be seen.
    const Rect foot = hall.moved({0, on_pixel(canvas, height(), origin.y) - hall.bottom()});
    const auto draw_hall = [&](double aside, bool mirrored) {
        for (const Rect& part : {foot, hall}) canvas.picture(room, part.moved({aside, 0}), {.mirrored = mirrored});
    };
    draw_hall(0, false);
    bool mirrored = true;
    // Every other copy is mirrored, so that each edge meets its own reflection. A hall without
    // width would never get past the window's edge, hence the check.
    for (double way = hall.w; hall.w > 0 && way < width(); way += hall.w) {
        draw_hall(way, mirrored);
        draw_hall(-way, mirrored);
        mirrored = !mirrored;
    }
    dim_beside(canvas, hall, {width(), height()});
}

void ShowroomScreen::refresh() {
    if (!_floor) return;
    foot->clear();
    const Unit* unit = get_unit(game, unit_id);
    if (!unit) {
        foot->add(wrap_label("This showroom is not yours any more."));
        return;
    }
    const std::vector<std::string_view> cars = stock();
    _floor->show_cars(cars);
    // The stock may have changed since the tap, so the index is checked against the new list. Out
    // of range, the card shows the dealership.
    if (sel < 0 || sel >= std::ssize(cars)) return show_dealer(unit->name);
    const std::string_view car = cars[static_cast<size_t>(sel)];
    foot->add(title(piece_name(car), FONT_M));
    foot->add(wrap_label(std::string(luxury_spec(car).desc), FONT_XS));
    foot->add(stat_row("On the floor at", fmt_money(showroom_price(game, unit_id, car)), GOLD));
}

void ShowroomScreen::show_dealer(std::string_view name) {
    foot->add(title(std::string(name), FONT_M));
    std::vector<std::string> lines;
    for (const std::string_view line : showroom_lines(game, unit_id)) {
        const std::string_view product = game.products[game.products.find(line)].name;
        // A line whose product has no name is listed by its id.
        lines.emplace_back(product.empty() ? line : product);
    }
    if (lines.empty())
        foot->add(wrap_label("Nothing on the floor. Put a line of cars on this dealership's slots and they will be "
                             "standing here.",
                             FONT_XS, WARN));
    else
        foot->add(wrap_label(fill("%s on the floor -- tap one. The transporter comes when the month turns and brings "
                                  "the next lot.",
                                  joined(lines, ", ")),
                             FONT_XS));
}

} // namespace quorvane
