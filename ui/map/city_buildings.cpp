/*
 * Draws what rises from a city's plots, one plot for each call of draw_standing, which chooses
 * between a company's unit, a rival's store, an estate and local houses. Each of these tries a
 * picture first and falls back to a block of polygons, which gains windows and a roof detail when
 * zoomed in. Badges and names follow once cells are wide enough, and those drawn are also recorded
 * in signs_. Later plots paint over earlier ones, so the calls must come from the back to the
 * front.
 */
#include "base/text.h"
#include "simulation/business/merits.h"
#include "simulation/founder/photo.h"
#include "simulation/state/find.h"
#include "simulation/state/game.h"
#include "ui/kit/art.h"
#include "ui/kit/theme.h"
#include "ui/map/building_looks.h"
#include "ui/map/city_painter.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

namespace quorvane {

namespace {

constexpr std::array<Colour, 6> RIVAL_COLOURS = {Colour("#c2555f"), Colour("#c98a3a"), Colour("#4d7fbf"),
                                                 Colour("#8a5fb0"), Colour("#3f8f78"), Colour("#a8863f")};
constexpr double BADGE_HW = 74;     // half a cell's width from which on badges and names can be read
constexpr double OWN_BADGE_HW = 24; // what is the player's is marked from farther away
constexpr double NAME_HW = 118;
constexpr double DETAIL_ZOOM = 0.7; // from which on blocks have windows
constexpr float FADED = 0.3f;
constexpr double BASELINE = 0.96; // of a picture's height, where its building stands

Vec2 between(Vec2 a, Vec2 b, double t) { return a + (b - a) * t; }

double height_of(std::string_view type, double otherwise) {
    const double own = HEIGHTS[type].units;
    return own > 0 ? own : otherwise;
}

} // namespace

// Company 0 is the player's. A plot without a matched unit is not the player's either.
bool CityPainter::is_mine(const Spot& spot) const { return spot.site.unit && spot.site.owner == &game_.companies[0]; }

// The order of the tests matters: a plot that names a unit never falls through to a rival or an
// estate, and stays bare if the unit was not matched. Local houses are left out while a filter is
// on.
void CityPainter::draw_standing(const Spot& spot) {
    const Plot& plot = spot.plot;
    if (plot.unit != -1) {
        if (spot.site.unit) draw_unit(spot);
    } else if (plot.rival >= 0 && plot.rival < std::ssize(game_.rivals)) {
        draw_rival(spot);
    } else if (plot.estate && !plot.estate->empty()) {
        draw_estate(spot);
    } else if (!view_.filtering()) {
        draw_local(spot);
    }
}

void CityPainter::draw_rival(const Spot& spot) {
    // Colours repeat after six rivals: rival 7 has the same one as rival 1.
    const Colour colour = RIVAL_COLOURS[spot.plot.rival % RIVAL_COLOURS.size()];
    const std::string kind = spot.plot.rival_kind.value_or("store");
    // A plot that fails the filter is still drawn, at 0.3 opacity, but loses its badge below.
    if (!draw_sprite("buildings", kind, spot.c, spot.shown ? 1 : FADED, colour))
        draw_block(spot, {kind, height_of(kind, 1.3), colour});
    if (!spot.shown || l_.hw <= BADGE_HW) return;
    const std::string mark = IconView::mark(rival_logo_index(game_.rivals[spot.plot.rival]));
    draw_badge(spot, IconView::art_for("logos", mark), 0.66, colour);
}

void CityPainter::draw_estate(const Spot& spot) {
    if (!draw_sprite("estates", *spot.plot.estate, spot.c, spot.shown ? 1 : FADED))
        draw_block(spot, {"store", 1.4, Ui::GOLD});
    if (spot.shown && l_.hw > BADGE_HW) draw_badge(spot, IconView::avatar_texture(avatar_id(game_)), 0.78, Ui::GOLD);
}

// The look follows from the plot's index alone, so a plot keeps its house from frame to frame
// without anything being stored.
void CityPainter::draw_local(const Spot& spot) {
    const int64_t index = spot.index;
    // Free land reads as background: its houses are a little smaller and paler than those of companies.
    constexpr float OPACITY = 0.92f;
    constexpr double SIZE = 0.95;
    // The product needs 64 bits. Modulo 21 the factor leaves 11, so each next plot steps 11
    // entries on, and all 21 entries come up before one repeats.
    const std::string_view type = LOCAL_TYPES[index * 2246822519 % std::ssize(LOCAL_TYPES)];
    if (draw_sprite("buildings", type, spot.c, OPACITY, {1, 1, 1}, SIZE)) return;
    // One number gives both shade and height. Plot 1 has s = 61, so its colour is mixed by 5 / 14
    // and its block is 0.45 + 1 * 0.12 = 0.57 high; heights run from 0.45 to 0.93.
    const int64_t s = index * 2654435761 % 100;
    const Colour colour = Colour("#c8b8a4").mixed(Colour("#a4988a"), static_cast<float>(s % 14) / 14);
    draw_block(spot, {"store", 0.45 + double(s % 5) * 0.12, colour, 0.72});
}

void CityPainter::draw_unit(const Spot& spot) {
    const Unit& unit = *spot.site.unit;
    const bool mine = is_mine(spot);
    // Units of other companies are washed in PLUM. The fallback block is handed the unit so that
    // draw_block can mark its troubles.
    if (!draw_sprite("buildings", unit.type, spot.c, spot.shown ? 1 : FADED, mine ? Colour(1, 1, 1) : Ui::PLUM))
        draw_block(spot, {unit.type, height_of(unit.type, 1.2), mine ? unit.type.spec().tint : Ui::PLUM, 1, &unit});
    if (!mine || !spot.shown) return;
    if (l_.hw > OWN_BADGE_HW) draw_badge(spot, IconView::art_for("logos", game_.company_logo), 0.66, Ui::LINK);
    if (l_.hw > NAME_HW) draw_name(spot);
}

// Scales the picture to the cell's width, keeps its proportions and sets its baseline on the plot.
// It returns false before anything is drawn, so the caller can put a block there instead.
bool CityPainter::draw_sprite(std::string_view folder, std::string_view key, Vec2 c, float opacity, Colour wash,
                              double size) {
    const Picture picture = IconView::art_for(folder, key);
    if (!picture) return false;
    // Width in half cells: on a painting it follows the map's own lot size, where a lot of 0.78
    // would give about 1.45.
    const double lot = l_.painting ? 2 * 0.93 * l_.lot : 1.38;
    const double w = l_.hw * lot * MODERN_SCALE[key].factor * size;
    const double h = w * picture.height() / std::max(picture.width(), 1);
    // The foot lies below the cell's middle, by 0.8 of half its height at full size and 0.76 at
    // size 0.95. A lift moves it up again.
    const double foot = c.y + l_.hh * (0.8 * size - MODERN_LIFT[key].by);
    const Colour tint = Colour(1, 1, 1).mixed(wash, 0.42f).with_alpha(opacity);
    canvas_.picture(picture, {c.x - w / 2, foot - h * BASELINE, w, h}, {.tint = tint});
    return true;
}

// --- Blocks, for buildings without a picture ---

void CityPainter::draw_block(const Spot& spot, const Block& asked) {
    // A copy, so that the colour can be greyed for the filter before all the shades are derived
    // from it.
    Block block = asked;
    if (!spot.shown) block.colour = block.colour.mixed(Ui::LINE, 0.72f);
    const Diamond base = diamond(spot.c, 0.74 * block.footprint);
    // Height is measured against the base from its top to its bottom corner. With hh at 20 the
    // base spans 2 * 20 * 0.74 = 29.6, and a height of 1.3 raises the roof by 38.48.
    const double h = (base[2].y - base[0].y) * block.height;
    Diamond roof = base;
    for (Vec2& corner : roof) corner.y -= h;
    // Corners run clockwise from the top, so this is the left front wall and the next one the
    // right. The back walls would be hidden and are not drawn.
    canvas_.polygon(Diamond{roof[3], roof[2], base[2], base[3]}, block.colour.darker(0.42f));
    canvas_.polygon(Diamond{roof[2], roof[1], base[1], base[2]}, block.colour.darker(0.6f));
    canvas_.polygon(roof, block.colour.lighter(0.18f));
    canvas_.polyline(roof, block.colour.lighter(0.45f), 1, true);
    if (view_.zoom > DETAIL_ZOOM) {
        draw_windows(roof, h, block);
        draw_roof(roof, block);
    }
    if (block.unit) draw_troubles(*block.unit, spot.c + Vec2{0.52 * l_.hw, -h - 0.55 * l_.hh});
}

// Puts two windows on each storey of the left front wall: it goes along the roof's edge from the
// left corner to the bottom one, then straight down.
void CityPainter::draw_windows(const Diamond& roof, double height, const Block& block) {
    // A height of 1.3 gives 2 storeys; 0.45 would give none and is raised to 1.
    const int storeys = std::clamp(int(block.height * 2), 1, 5);
    const Vec2 across = roof[2] - roof[3];
    const double width = std::hypot(across.x, across.y);
    // Half a window as a vector along the wall: the whole is 14% of the wall's length, but at
    // least 3.
    const Vec2 half = across * (std::max(3.0, 0.14 * width) / width / 2);
    const Colour light = block.colour.lighter(0.55f).with_alpha(0.55f);
    for (int storey = 0; storey < storeys; ++storey) {
        // With 2 storeys the rows lie at 0.55 / 2.4 = 23% and 1.55 / 2.4 = 65% of the way down,
        // clear of roof and ground.
        const double down = height * (storey + 0.55) / (storeys + 0.4);
        for (const double along : {0.30, 0.64}) {
            const Vec2 window = roof[3] + across * along + Vec2{0, down};
            canvas_.line(window - half, window + half, light, std::max(1.5, 2 * view_.zoom));
        }
    }
}

// Adds the one detail that the building's type asks for. Sizes follow the zoom, with a least
// thickness for lines; a kind without a branch leaves the roof plain.
void CityPainter::draw_roof(const Diamond& roof, const Block& block) {
    const double zoom = view_.zoom;
    const auto& [top, right, bottom, left] = roof;
    const Vec2 mid = between(top, bottom, 0.5);
    const Colour light = block.colour.lighter(0.5f);
    const double thin = std::max(1.5, 2 * zoom);
    const auto pole = [&](double rise, double ball) {
        canvas_.line(mid, mid - Vec2{0, rise}, light, thin);
        canvas_.disc(mid - Vec2{0, rise}, ball, light);
    };
    const Db::Roof kind = Db::BUILDINGS[block.type].looks.roof;
    if (kind == Db::Roof::CHIMNEY) {
        const Vec2 foot = between(mid, top, 0.45);
        canvas_.line(foot, foot - Vec2{0, 14 * zoom}, light, std::max(2.0, 4 * zoom));
    } else if (kind == Db::Roof::MAST) {
        pole(18 * zoom, std::max(2.0, 3 * zoom));
    } else if (kind == Db::Roof::FURROWS) {
        // Joins points at equal shares of two opposite edges, which keeps the three lines
        // parallel.
        for (const double along : {0.28, 0.5, 0.72})
            canvas_.line(between(left, top, along), between(bottom, right, along), block.colour.darker(0.2f), thin);
    } else if (kind == Db::Roof::DERRICK) {
        canvas_.line(mid, between(top, mid, 0.2) - Vec2{0, 12 * zoom}, light, std::max(2.0, 3 * zoom));
    } else if (kind == Db::Roof::RIDGE) {
        canvas_.line(between(left, bottom, 0.5), between(bottom, right, 0.5), light, thin);
    } else if (kind == Db::Roof::BEACON) {
        canvas_.line(mid, mid - Vec2{0, 16 * zoom}, light, thin);
        canvas_.disc(mid - Vec2{0, 19 * zoom}, std::max(2.5, 5 * zoom), light);
        // Must come after the light disc, which would cover it.
        canvas_.disc(mid - Vec2{0, 19 * zoom}, std::max(1.0, 2 * zoom), block.colour.darker(0.6f));
    }
}

// "!" for empty shelves, else how many slots stand idle
void CityPainter::draw_troubles(const Unit& unit, Vec2 at) {
    const auto idle = std::ranges::count_if(unit.slots, [](const UnitSlot& slot) { return slot.product.empty(); });
    // A slot without a product counts as idle only, even if its ran_short is set.
    const bool ran_short =
        std::ranges::any_of(unit.slots, [](const UnitSlot& slot) { return slot.ran_short && !slot.product.empty(); });
    if (!idle && !ran_short) return;
    const double radius = std::max(5.0, 9 * view_.zoom);
    // Running short outranks idle slots: two idle slots beside one that ran short show BAD and
    // "!", not 2.
    canvas_.disc(at, radius, ran_short ? Ui::BAD : Ui::WARN);
    if (view_.zoom <= 0.6) return;
    const int size = int(14 * view_.zoom);
    canvas_.text({at.x - radius, at.y + 0.36 * size}, ran_short ? "!" : std::to_string(idle), size, Ui::BG,
                 {.face = Face::Bold, .width = 2 * radius, .align = TextAlign::Centre});
}

// --- Above the buildings ---

void CityPainter::draw_badge(const Spot& spot, const Picture& picture, double share, Colour colour) {
    if (!picture) return;
    const Vec2 c = spot.c;
    const double d = std::clamp(l_.hw * 0.4, 20.0, 44.0);
    const Vec2 centre{c.x, c.y - l_.hw * 0.44 - d / 2};
    // Only the centre is tested, so a badge that merely reaches into the covered area is still
    // drawn. Leaving before the push keeps signs_ to what is on the canvas.
    if (covered_.contains(centre)) return;
    signs_.push_back({spot.index, Rect{centre.x - d / 2, centre.y - d / 2, d, d}.moved(Vec2() - c)});
    canvas_.disc(centre, d / 2, colour.with_alpha(0.94f));
    canvas_.ring(centre, d / 2 - 0.5 * view_.zoom, {1, 1, 1, 0.55f}, std::max(1.5 * view_.zoom, 1.0));
    const double side = d * share;
    canvas_.picture(picture, {centre.x - side / 2, centre.y - side / 2, side, side});
}

void CityPainter::draw_name(const Spot& spot) {
    const Unit& unit = *spot.site.unit;
    const Vec2 c = spot.c;
    const int size = std::clamp(int(l_.hw * 0.15), 12, 19);
    // A longer name is cut to 13 and an ellipsis, which makes 14 again; a name of exactly 14 stays
    // whole.
    const std::string name = length(unit.name) > 14 ? std::string(left(unit.name, 13)) + "…" : unit.name;
    const std::string tail = fill("  ·  Lv %d", unit_level(unit));
    // The last term is the chip's padding, half of it on each side, which is why the text starts
    // 0.55 * size in.
    const double name_width = text_width(name, size), width = name_width + text_width(tail, size) + 1.1 * size;
    const double bottom = c.y - 0.76 * l_.hw, x = c.x - width / 2;
    const Rect chip{x, bottom - size - 9, width, size + 9.0};
    if (covered_.contains(chip.centre())) return;
    signs_.push_back({spot.index, chip.moved(Vec2() - c)});
    canvas_.box(chip, Ui::_box(Ui::CHROME.with_alpha(0.85f), 999));
    const Vec2 baseline{x + 0.55 * size, bottom - 5};
    canvas_.text(baseline, name, size, {1, 1, 1});
    canvas_.text(baseline + Vec2{name_width, 0}, tail, size, Ui::GOLD);
}

} // namespace quorvane
