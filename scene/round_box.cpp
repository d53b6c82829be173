#include "scene/round_box.h"

#include "scene/glyph_atlas.h"
#include "scene/shapes.h"

#include <cmath>
#include <numbers>
#include <span>

namespace quorvane {
namespace {

// Directions over a quarter circle, from the right to below, for each number of steps.
std::span<const Vec2> quarter(int steps) {
    constexpr int MOST = 32;
    static std::vector<Vec2> tables[MOST + 1];
    steps = std::clamp(steps, 1, MOST);
    std::vector<Vec2>& table = tables[steps];
    if (table.empty())
        for (int i = 0; i <= steps; ++i) {
            const double angle = std::numbers::pi / 2 * i / steps;
            table.push_back(i == steps ? Vec2{0, 1} : Vec2{std::cos(angle), std::sin(angle)});
        }
    return table;
}

int quarter_steps(double radius) { return radius > 0 ? int(std::ceil(std::numbers::pi / 2 / round_step(radius))) : 1; }

Ink mixed(Ink a, Ink b, double t) {
    const auto part = [t](int from, int to) { return std::uint8_t(from + (to - from) * t + 0.5); };
    return {part(a.r, b.r), part(a.g, b.g), part(a.b, b.b), part(a.a, b.a)};
}

// Rings around a round box: each has the same number of points, whatever its distance from the edge.
class Rings {
  public:
    Rings(DrawList& list, const Rect& area, double radius)
        : list_(list), area_(area), radius_(radius), turns_(quarter(quarter_steps(radius))),
          count_(int(turns_.size()) * 4) {}

    // Adds a ring, clockwise from the right side's lower corner. `inset` and `ink` follow the direction outwards: rims
    // are wider on slopes.
    template <class Inset, class InkOf> int add(Inset inset, InkOf ink) {
        const int first = int(list_.vertices.size());
        Vertex* vertex = list_.vertices.add(std::size_t(count_));
        for (int corner = 0; corner < 4; ++corner)
            for (const Vec2 turn : turns_) {
                const Vec2 out = corner == 0   ? turn
                                 : corner == 1 ? Vec2{-turn.y, turn.x}
                                 : corner == 2 ? Vec2{-turn.x, -turn.y}
                                               : Vec2{turn.y, -turn.x};
                const double in = inset(out), centre = std::max(radius_, in), rest = std::max(radius_ - in, 0.0);
                const double x = corner == 0 || corner == 3 ? area_.right() - centre : area_.x + centre;
                const double y = corner < 2 ? area_.bottom() - centre : area_.y + centre;
                *vertex++ = {float(x + out.x * rest), float(y + out.y * rest), ink(out), float(GlyphAtlas::WHITE.x),
                             float(GlyphAtlas::WHITE.y)};
            }
        return first;
    }
    void join(int outer, int inner) {
        for (int i = 0; i < count_; ++i) {
            const int next = i + 1 < count_ ? i + 1 : 0;
            list_.quad(outer + i, outer + next, inner + next, inner + i);
        }
    }
    // In level slabs, which are painted faster than slanted triangles: each joins two points of the right side to those
    // across from them.
    void fill(int ring) {
        const int half = count_ / 2;
        const auto slab = [&](int i, int next) {
            const auto across = [&](int point) { return point < half ? half - 1 - point : count_ + half - 1 - point; };
            list_.quad(ring + i, ring + next, ring + across(next), ring + across(i));
        };
        slab(count_ - 1, 0);
        for (int i = 0; i + 1 < half / 2; ++i) {
            slab(i, i + 1);
            slab(count_ - 2 - i, count_ - 1 - i);
        }
    }

  private:
    DrawList& list_;
    Rect area_;
    double radius_;
    std::span<const Vec2> turns_;
    int count_;
};

constexpr auto same(Ink ink) {
    return [ink](Vec2) { return ink; };
}

} // namespace

void fill_round_box(DrawList& list, const RoundBox& box) {
    Rings rings(list, box.area, box.radius);
    const double border = box.border;
    const auto edge = [&](Vec2 out) {
        // A border thinner than its rims would come out too bold.
        const double reach = rim(out);
        return border < 2 * reach ? mixed(box.fill, box.edge, border / (reach + border / 2)) : box.edge;
    };
    const int outside = rings.add([](Vec2 out) { return -rim(out); }, same({}));
    if (border <= 0) {
        const int inside = rings.add(rim, same(box.fill));
        rings.join(outside, inside);
        rings.fill(inside);
        return;
    }
    const int begin = rings.add(rim, edge);
    rings.join(outside, begin);
    int end = begin;
    if (border > 1) {
        end = rings.add([&](Vec2 out) { return std::max(border - rim(out), rim(out)); }, edge);
        rings.join(begin, end);
    }
    // The border turns into the fill across one more rim, so that nothing shows through between them.
    const int inside = rings.add([&](Vec2 out) { return border + rim(out); }, same(box.fill));
    rings.join(end, inside);
    if (box.fill.a > 0) rings.fill(inside);
}

void fill_shadow(DrawList& list, const Rect& area, double radius, double size, Ink ink, double covered) {
    Rings rings(list, area, radius);
    const int outside = rings.add([size](Vec2) { return -size; }, same({}));
    const int inside = rings.add([](Vec2) { return 0.0; }, same(ink));
    rings.join(outside, inside);
    if (covered < std::min(area.w, area.h) / 2)
        rings.join(inside, rings.add([covered](Vec2) { return covered; }, same(ink)));
    else
        rings.fill(inside);
}

} // namespace quorvane
