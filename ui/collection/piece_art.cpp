/*
 * Draws pieces of the collection and tells which one a point belongs to. A PieceArt looks its
 * picture up once, when it is made, and then works on whatever area the caller passes, so it keeps
 * no position of its own. Nor does it know of turning: the functions for a PlacedPiece turn the
 * canvas before drawing, or turn the point back before they ask the art about it. The outline of a
 * boat above the water is worked out on demand and kept.
 */
#include "ui/collection/piece_art.h"

#include "catalogue/cars.h"
#include "image/image.h"
#include "scene/drawing.h"
#include "scene/text.h"
#include "simulation/founder/luxuries.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double PLATE_SHAPE = 0.6;

// The shadow's middle lies within the piece's foot, somewhat to the right: the light comes from the left.
constexpr double SHADOW_WIDTH = 1.1; // of the piece's
constexpr double SHADOW_SHAPE = 0.42;
constexpr double SHADOW_ASIDE = 0.03;
constexpr double SHADOW_BELOW = 0.07;
constexpr Colour SHADOW{0.04f, 0.05f, 0.1f, 0.5f};
// On water it is a dark edge along the hull: all boats head the same way.
constexpr Rect HULL{0.07, 0.28, 1.04, 0.23}; // from the lower edge up, for each unit of the piece's width
constexpr double HEADING = -0.34;

// A boat's draught, and how steeply its waterline can rise towards the stern; both for each unit of its width
constexpr double DRAUGHT = 0.03;
constexpr double STEEPEST = 0.8;

// Made once: a disc that fades out.
const Picture& soft_disc() {
    static const Picture disc = [] {
        constexpr int SIZE = 96;
        Image image(SIZE, SIZE);
        for (int y = 0; y < SIZE; ++y)
            for (int x = 0; x < SIZE; ++x) {
                // 0 in the middle and 1 at the rim. Up to 0.3 the disc is full, and from there it
                // fades along a smooth curve: at 0.65 `left` is 0.5, and so is the opacity.
                const double off = std::hypot(x + 0.5 - SIZE / 2.0, y + 0.5 - SIZE / 2.0) / (SIZE / 2.0);
                const double left = std::clamp((1 - off) / 0.7, 0.0, 1.0);
                // White, so that the tint given when it is drawn sets the colour.
                image.at(x, y) = Pixel(Colour(1, 1, 1, static_cast<float>(left * left * (3 - 2 * left))));
            }
        return Picture(std::move(image));
    }();
    return disc;
}

void draw_plate(Canvas& canvas, const Rect& area, std::string_view name, Colour tint) {
    const auto scope = canvas.tint(tint);
    const double size = std::clamp(area.w * 0.13, 12.0, Ui::FONT_XS);
    canvas.box(area, Ui::_box(Ui::PANEL, std::min(area.w, area.h) * 0.12, Ui::GOLD, 2));
    const std::vector<TextLine> lines = text_lines(name, size, area.w * 0.88);
    const double step = size * LINE_HEIGHT;
    // Centres the lines as a block: up by half their height to the block's top, then down by the
    // ascent to the first baseline.
    double baseline = area.centre().y - step * static_cast<double>(lines.size()) / 2 + size * ASCENT;
    for (const TextLine& line : lines) {
        canvas.text({area.x, baseline}, line.of(name), size, Ui::TEXT, {.width = area.w, .align = TextAlign::Centre});
        baseline += step;
    }
}

} // namespace

PieceArt::PieceArt(std::string_view folder, std::string_view piece)
    : picture_(IconView::art_for(folder, piece)), name_(piece_name(piece)) {
    const PixelRect trim = Db::CAR_TRIM[piece].rect;
    // The trim is in pixels and becomes shares of the picture here, so that body() works at every
    // size. Without a picture or a trim, or from another folder, the body stays the whole area.
    if (folder != "cars_iso" || !picture_ || trim.w <= 0) return;
    const double wide = picture_.width(), high = picture_.height();
    body_ = {trim.x / wide, trim.y / high, trim.w / wide, trim.h / high};
}

double PieceArt::shape() const {
    // The lower limit of 1 keeps a picture without width from causing a division by zero.
    return picture_ ? static_cast<double>(picture_.height()) / std::max(picture_.width(), 1) : PLATE_SHAPE;
}

void PieceArt::draw(Canvas& canvas, const Rect& area, const PictureLook& look) const {
    picture_ ? canvas.picture(picture_, area, look) : draw_plate(canvas, area, name_, look.tint);
}

Rect PieceArt::body(const Rect& area) const {
    return {area.x + body_.x * area.w, area.y + body_.y * area.h, body_.w * area.w, body_.h * area.h};
}

bool PieceArt::covers(const Rect& area, Vec2 point, bool mirrored) const {
    // An empty area has to be ruled out before the divisions by its width and height.
    if (area.empty() || !body(area).contains(point)) return false;
    const auto painted = picture_.painted((point.y - area.y) / area.h);
    const double x = (point.x - area.x) / area.w;
    const double place = mirrored ? 1 - x : x;
    // The row counts as painted from its first to its last painted place, gaps included. For a
    // mirrored piece the point is flipped instead of the row: 0.2 across is looked up at 0.8.
    // Where nothing is known of the row, lying within the body is enough.
    return !painted || (place >= painted->from && place <= painted->to);
}

void PieceArt::draw_shadow(Canvas& canvas, const Rect& area, bool afloat) const {
    const Rect foot = body(area);
    if (afloat) {
        // Everything is measured by the width, the height too. A foot 100 wide gets a shadow 104
        // wide and 23 high that begins 7 from the left and 28 above the lower edge.
        const Rect hull{foot.x + HULL.x * foot.w, foot.bottom() - HULL.y * foot.w, HULL.w * foot.w, HULL.h * foot.w};
        const auto turn = canvas.turn(hull.centre(), HEADING);
        return canvas.picture(soft_disc(), hull, {.tint = SHADOW});
    }
    // A foot 100 wide and 100 high gets a shadow 110 wide and 46.2 high, which reaches 7 below it.
    // For a flat piece the shadow is no higher than the piece.
    const double wide = foot.w * SHADOW_WIDTH;
    const double high = std::min(wide * SHADOW_SHAPE, foot.h);
    canvas.picture(
        soft_disc(),
        {foot.centre().x - wide / 2 + SHADOW_ASIDE * foot.w, foot.bottom() - high + SHADOW_BELOW * foot.w, wide, high},
        {.tint = SHADOW});
}

// --- Afloat ---

// The hull's lower edge is the picture's, from the foot of the bow, which is its lowest point, up to the stern. What
// hangs out beyond either end stays whole.
std::vector<Vec2> PieceArt::above_water() const {
    constexpr int COLUMNS = 24;
    constexpr int LINES = 120;
    // For each column edge, the lowest row that is painted there. Rows are read downwards, so
    // later ones overwrite earlier ones.
    std::vector<double> lowest(COLUMNS + 1, 0);
    for (int line = 0; line < LINES; ++line) {
        const double y = (line + 0.5) / LINES;
        const auto painted = picture_.painted(y);
        // One unknown row gives up the whole outline. draw_afloat() then draws the piece whole and
        // tries again the next time.
        if (!painted) return {};
        for (int column = 0; column <= COLUMNS; ++column) {
            // The two outermost columns are read slightly inside the picture's edges.
            const double x = std::clamp(static_cast<double>(column) / COLUMNS, 0.01, 0.99);
            if (x >= painted->from && x <= painted->to) lowest[static_cast<size_t>(column)] = y;
        }
    }
    const auto bow = std::ranges::max_element(lowest);
    // Left of the lowest point all columns are brought down to its depth, so that a bow hanging
    // over is not cut.
    std::fill(lowest.begin(), bow, *bow);
    for (auto column = bow + 1; column < lowest.end(); ++column)
        *column = std::max(*column, *(column - 1) - STEEPEST / COLUMNS / shape());
    // Along the top, then back from right to left along the waterline. The draught is a share of
    // the width, so it is divided by the shape: for a shape of 0.5 the line lies 0.06 of the
    // height above the hull's edge.
    std::vector<Vec2> corners = {{0, 0}, {1, 0}};
    for (int column = COLUMNS; column >= 0; --column)
        corners.push_back({static_cast<double>(column) / COLUMNS,
                           std::max(lowest[static_cast<size_t>(column)] - DRAUGHT / shape(), 0.0)});
    return corners;
}

void PieceArt::draw_afloat(Canvas& canvas, const Rect& area) const {
    if (picture_ && above_water_.empty()) above_water_ = above_water();
    if (above_water_.empty()) return draw(canvas, area);
    std::vector<Vec2> corners;
    for (const Vec2& place : above_water_) corners.push_back({area.x + place.x * area.w, area.y + place.y * area.h});
    // The same shares give the corners on the canvas and in the picture, so the picture is cut and
    // not distorted.
    canvas.polygon(corners, picture_, above_water_);
}

// --- Where they stand ---

namespace {

// The point as it lies to a piece that is not turned
Vec2 turned_back(const PlacedPiece& piece, Vec2 point) {
    // With a quarter turn, a point 10 to the right of the middle becomes one 10 above it.
    const Vec2 pivot = piece.area.centre(), way = point - pivot;
    const double c = std::cos(piece.turn), s = std::sin(piece.turn);
    return pivot + Vec2{way.x * c + way.y * s, way.y * c - way.x * s};
}

} // namespace

int piece_at(std::span<const PlacedPiece> pieces, Vec2 point, double reach) {
    const auto nearest = [&](auto meant) {
        // What is drawn last lies on top, so the search runs backwards. It ends at -1 when nothing
        // fits, also for an empty list.
        int at = static_cast<int>(pieces.size()) - 1;
        while (at >= 0 && !meant(pieces[static_cast<size_t>(at)])) --at;
        return at;
    };
    const int shown = nearest([&](const PlacedPiece& piece) {
        return piece.art->covers(piece.area, turned_back(piece, point), piece.mirrored);
    });
    // A piece that shows at the point comes before one further in front that merely has it within
    // reach.
    if (shown >= 0) return shown;
    return nearest([&](const PlacedPiece& piece) {
        return piece.art->body(piece.area).grown(reach).contains(turned_back(piece, point));
    });
}

Span standing_range(double piece_height, const Span& range, const Span& open) {
    const double half = piece_height / 2;
    // A lower edge half a piece below the open part's top leaves half of the piece visible. A
    // height of 0.2 in a range of 0 to 1, open from 0.15 to 0.8, may stand from 0.25 to 0.9. The
    // last limit keeps the range in order when there is too little room.
    const double highest = std::max(range.from, open.from > 0 ? open.from + half : 0);
    return {highest, std::max(std::min(range.to, open.to + half), highest)};
}

double on_pixel(const Canvas& canvas, double at, double origin) {
    // At scale 2 a pixel is 0.5: place 10.3 in a control at 0.1 lies at 10.4 on the device, goes
    // to 10.5 and comes back as 10.4.
    const double pixel = 1 / canvas.scale();
    return std::round((origin + at) / pixel) * pixel - origin;
}

void draw_frame(Canvas& canvas, const PlacedPiece& piece) {
    const auto turn = canvas.turn(piece.area.centre(), piece.turn);
    canvas.outline(piece.art->body(piece.area).grown(4), Ui::GOLD, 3);
}

std::string piece_name(std::string_view piece) {
    const std::string_view name = luxury_spec(piece).name;
    return std::string(name.empty() ? piece : name);
}

Control* piece_view(std::string_view piece, double width, double height) {
    const auto draw = [art = PieceArt("luxuries", piece)](Canvas& canvas, Vec2 size) {
        // The largest width at which the height fits too: 300 by 150 with a shape of 0.6 gives 250
        // by 150.
        const double wide = std::min(size.x, size.y / art.shape());
        const Vec2 shown{wide, wide * art.shape()};
        const Vec2 corner = (size - shown) / 2;
        art.draw(canvas, {corner.x, corner.y, shown.x, shown.y});
    };
    return make<Drawing>(draw)->set_min_size(width, height)->fit_y(Fit::Centre);
}

Control* piece_view(std::string_view piece) {
    const bool long_one = piece.starts_with("sea_") || piece.starts_with("air_");
    return long_one ? piece_view(piece, 300, 150) : piece_view(piece, 220, 170);
}

} // namespace quorvane
