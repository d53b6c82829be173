/*
 * Shows pieces on the places of a backdrop that can be moved and zoomed. The view is held in
 * `zoom` and `cam`, which picture_rect() turns into the picture's rectangle; the drawing, the
 * pieces' sizes and the search for a tapped place all follow from it. The methods here alter the
 * two through change_view(), which limits them, redraws and tells listeners. Places and pieces are
 * matched by index, so an empty id still takes up its place.
 */
#include "ui/collection/room_case.h"

#include "base/table.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

namespace quorvane {

namespace {

constexpr Colour SURROUND("#12161c");
constexpr double MOST_COVERED = 0.35; // of the view's height, by cards at either end
constexpr double REACH = 0.75;        // around a place, in widths of a piece

// Jewellery is told apart by size: a ring is no crown.
struct PieceScale {
    std::string_view id;
    double scale = 1;
};
constexpr PieceScale PIECE_SCALE_ROWS[] = {
    {"jewel_crown", 1},
    {"jewel_coronet", 0.96},
    {"tiara", 0.96},
    {"necklace_royal", 0.94},
    {"jewel_riviere", 0.92},
    {"jewel_ruby_necklace", 0.92},
    {"jewels", 0.92},
    {"jewel_pearls", 0.9},
    {"jewel_chain_gold", 0.84},
    {"jewel_sapphire_drop", 0.74},
    {"jewel_cuban", 0.72},
    {"jewel_bangles", 0.72},
    {"jewel_emerald_pendant", 0.7},
    {"jewel_cuban_bracelet", 0.7},
    {"jewel_butterfly", 0.66},
    {"jewel_dogtag", 0.62},
    {"jewel_pave_dome", 0.48},
    {"jewel_lion", 0.46},
    {"jewel_onyx_lion", 0.46},
    {"jewel_lionhead", 0.46},
    {"jewel_trilogy", 0.46},
    {"jewel_eternity", 0.46},
    {"jewel_ruby_ring", 0.46},
    {"jewel_sapphire_ring", 0.46},
    {"diamond_pink", 0.46},
    {"jewel_tiebar", 0.46},
    {"jewel_solitaire", 0.44},
    {"jewel_diamond_links", 0.42},
    {"jewel_sapphire_links", 0.42},
};
constinit const Table<PieceScale> PIECE_SCALE{PIECE_SCALE_ROWS};

Vec2 size_of(const Picture& picture) {
    return {static_cast<double>(picture.width()), static_cast<double>(picture.height())};
}

// A picture shows little of the wall behind it. What lies at its edges goes on to those of the view, and the shadow at
// its left edge fades on the way. All parts begin where the canvas sets the picture, on whole device pixels, so that no
// seam shows.
void draw_wall(Canvas& canvas, const Picture& shown, const Rect& area, const Rect& view) {
    constexpr int STEPS = 32;
    constexpr double SHADOW = 0.4; // of the picture's width
    // Positions are rounded together with the view's own place on the screen, widths by
    // themselves. The right and lower edges are sums of both and so lie on whole pixels too.
    const double left = on_pixel(canvas, area.x, view.x), right = left + on_pixel(canvas, area.w);
    const double top = on_pixel(canvas, area.y, view.y), bottom = top + on_pixel(canvas, area.h);
    const int last_column = shown.width() - 1, last_row = shown.height() - 1;
    // What one column of the picture, or all of them, show above, beside and below it
    const auto strip = [&](int column, int columns, double from, double to, double opacity = 1) {
        // Skips a part that is empty or reversed, such as the one above a picture that begins
        // beyond the view's upper edge.
        const auto part = [&](int row, int rows, double begin, double end) {
            if (end > begin && to > from)
                canvas.picture(shown.region({column, row, columns, rows}), {from, begin, to - from, end - begin},
                               {.tint = {1, 1, 1, static_cast<float>(opacity)}});
        };
        part(0, 1, 0, top);
        part(0, shown.height(), top, bottom);
        part(last_row, 1, bottom, view.h);
    };
    // The picture's right column fills both sides. Its left column, which has the shadow, is laid
    // over the left side further down.
    strip(last_column, 1, 0, left);
    strip(0, shown.width(), left, right);
    strip(last_column, 1, right, view.w);
    // The strips run outwards from the picture's left edge, for 0.4 of its width or as far as the
    // view goes. Their opacity falls along half a cosine, from nearly 1 to nearly 0.
    const double step = std::min(SHADOW * area.w, left) / STEPS;
    for (int i = 0; i < STEPS; ++i)
        strip(0, 1, on_pixel(canvas, left - (i + 1) * step, view.x), on_pixel(canvas, left - i * step, view.x),
              0.5 + 0.5 * std::cos(std::numbers::pi * (i + 0.5) / STEPS));
}

} // namespace

void RoomCase::show_case(std::vector<Vec2> places, std::vector<std::string> pieces) {
    // Compared before the move, because only other places fit the view anew. Other pieces on the
    // same places leave zoom and position as they are.
    if (places != anchors_) {
        anchors_ = std::move(places);
        fit();
    }
    pieces_.clear();
    for (const std::string& piece : pieces)
        pieces_.push_back(piece.empty() ? Piece() : Piece{{"luxuries", piece}, PIECE_SCALE[piece].scale});
    redraw();
}

// --- The view ---

Picture RoomCase::picture() const { return IconView::art_for("map", backdrop); }

double RoomCase::contain_scale(const Picture& picture) const {
    // Without a picture or a width the scale is 1, which keeps whole_zoom() from dividing by a
    // width of 0.
    if (!picture || width() <= 0) return 1;
    return std::min(width() / picture.width(), height() / picture.height());
}

Rect RoomCase::band() const {
    if (!(open_.w > 0)) return {0, 0, width(), height()};
    // In a view 1000 high that is open from 500 to 900, the band runs from 350 to 900: the upper
    // card counts for no more than 350, the lower one for its full 100.
    const double most = MOST_COVERED * height();
    const double top = std::clamp(open_.y, 0.0, most);
    const double below = std::clamp(height() - open_.bottom(), 0.0, most);
    return {open_.x, top, open_.w, std::max(height() - top - below, 1.0)};
}

Rect RoomCase::picture_rect(const Picture& picture) const {
    // Zoom is relative to the size at which the picture just fits the view. At zoom 1 and no
    // offset it is whole and centred.
    const Vec2 drawn = size_of(picture) * contain_scale(picture) * zoom;
    const Vec2 corner = (size() - drawn) / 2 + cam;
    return {corner.x, corner.y, drawn.x, drawn.y};
}

void RoomCase::set_open(const Rect& open) {
    // The same area may be reported again and again; going on to fit() would throw away the
    // player's zoom and position.
    if (open == open_) return;
    open_ = open;
    fit();
}

// The smallest: all of the picture lies between the cards.
double RoomCase::whole_zoom() const {
    const Picture shown = picture();
    if (!shown) return 1;
    const Vec2 whole = size_of(shown) * contain_scale(shown);
    // A picture that would be 800 by 600 in a band of 800 by 450 gets 0.75. The limit of 1 keeps
    // it within the view as well.
    return std::min({band().w / whole.x, band().h / whole.y, 1.0});
}

// A high view is filled between the cards, a wide one shows all of the picture.
void RoomCase::fit() {
    const Picture shown = picture();
    const Rect open = band();
    double to = whole_zoom();
    // Covers the view's width and the band's height. A view of 400 by 800 with a band 600 high and
    // a picture of 1000 by 1000 needs the larger of 0.4 and 0.6; divided by the fitting scale of
    // 0.4 that is a zoom of 1.5.
    if (shown && width() > 0 && height() >= width())
        to = std::max(width() / shown.width(), open.h / shown.height()) / std::max(contain_scale(shown), 0.0001);
    const double high = shown.height() * contain_scale(shown) * to;
    const Vec2 middle = open.centre() - size() / 2;
    // A picture higher than the band begins at the band's upper edge, which this offset works out
    // to; otherwise it is centred in the band.
    change_view(to, {middle.x, high > open.h ? open.y + (high - height()) / 2 : middle.y}, true);
}

// whole_zoom() is at most 1 and so below MAX_ZOOM, as std::clamp requires.
void RoomCase::set_zoom(double to) { change_view(std::clamp(to, whole_zoom(), MAX_ZOOM), cam); }

void RoomCase::change_view(double to, Vec2 centre, bool fitted) {
    // Both new values have to be in place before clamp_cam(), which measures the picture by them.
    const double old_zoom = std::exchange(zoom, to);
    const Vec2 old_cam = std::exchange(cam, centre);
    clamp_cam();
    // A fitted view stays fitted when nothing has moved once the limits are applied, as with a
    // drag against the edge.
    fitted_ = fitted || (fitted_ && zoom == old_zoom && cam == old_cam);
    redraw();
    view_changed.emit();
}

void RoomCase::clamp_cam() {
    const Rect open = band();
    const Rect drawn = picture_rect(picture());
    // Half of what overhangs the band. A picture 900 wide over a band of 600 can move 150 either
    // way; one that is smaller than the band is held in its middle.
    const Vec2 spare{std::max((drawn.w - open.w) / 2, 0.0), std::max((drawn.h - open.h) / 2, 0.0)};
    const Vec2 middle = open.centre() - size() / 2;
    cam = {std::clamp(cam.x, middle.x - spare.x, middle.x + spare.x),
           std::clamp(cam.y, middle.y - spare.y, middle.y + spare.y)};
}

void RoomCase::drag_by(Vec2 way) { change_view(zoom, cam + way); }

Rect RoomCase::piece_rect(size_t place) const { return piece_rect(place, picture_rect(picture())); }

Rect RoomCase::piece_rect(size_t place, const Rect& area) const {
    const Vec2 at = area.position() + Vec2{anchors_[place].x * area.w, anchors_[place].y * area.h};
    // `place` must be an index into anchors_, while pieces_ may be shorter. An empty place keeps
    // its position, so that slot_at() can still find it.
    if (place >= pieces_.size() || pieces_[place].scale <= 0) return {at.x, at.y, 0, 0};
    const Piece& piece = pieces_[place];
    const double wide = area.w * slot_w * piece.scale;
    const double high = wide * piece.art.shape();
    // The chosen piece is raised by 6% of its height. Its outline and the point it is tapped by go
    // with it, since both use this rectangle.
    const double lift = static_cast<int>(place) == chosen ? 0.06 * high : 0;
    return {at.x - wide / 2, at.y - (sit_on_line ? high : high / 2) - lift, wide, high};
}

int RoomCase::slot_at(Vec2 point) const {
    const Picture shown = picture();
    if (!shown) return -1;
    const Rect area = picture_rect(shown);
    int nearest = -1;
    // Starting from the reach rules out places further away: 90 for a picture 1000 wide with slots
    // of 0.12.
    double least = REACH * slot_w * area.w;
    for (size_t i = 0; i < anchors_.size(); ++i) {
        const Vec2 way = piece_rect(i, area).centre() - point;
        const double distance = std::hypot(way.x, way.y);
        // A place exactly at the limit counts while none is found. Of two equally near, the first
        // stays.
        if (distance < least || (nearest < 0 && distance <= least)) {
            least = distance;
            nearest = static_cast<int>(i);
        }
    }
    return nearest;
}

// --- Drawing ---

void RoomCase::draw(Canvas& canvas) {
    canvas.fill({0, 0, width(), height()}, SURROUND);
    const Picture shown = picture();
    if (!shown) return;
    const Rect area = picture_rect(shown);
    // The wall is needed only where the picture leaves part of the view bare.
    if (area.x > 0 || area.y > 0 || area.right() < width() || area.bottom() < height())
        draw_wall(canvas, shown, area, global_rect());
    canvas.picture(shown, area);

    // The lists can differ in length, so only indices found in both are drawn.
    for (size_t i = 0; i < std::min(pieces_.size(), anchors_.size()); ++i) {
        if (pieces_[i].scale <= 0) continue;
        const Rect box = piece_rect(i, area);
        pieces_[i].art.draw(canvas, box);
        if (static_cast<int>(i) == chosen) canvas.outline(box.grown(4), Ui::GOLD, 2);
    }
}

} // namespace quorvane
