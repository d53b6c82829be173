#include "scene/shapes.h"

#include <algorithm>
#include <cmath>

namespace quorvane {
namespace {

constexpr double CLOSE = 1e-8; // points whose squared distance is smaller count as one

double cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }
double dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }

bool near(Vec2 a, Vec2 b) { return dot(b - a, b - a) < CLOSE; }

Vec2 unit(Vec2 v) {
    const double square = dot(v, v);
    return square > 0 ? v * (1 / std::sqrt(square)) : Vec2{};
}

// To the right of a direction, seen with y downwards: outwards for corners that run clockwise.
Vec2 normal(Vec2 from, Vec2 to) {
    const Vec2 d = unit(to - from);
    return {d.y, -d.x};
}

double doubled_area(std::span<const Vec2> corners) {
    double area = 0;
    for (size_t i = 0; i < corners.size(); ++i) area += cross(corners[i], corners[(i + 1) % corners.size()]);
    return area;
}

bool inside(Vec2 p, Vec2 a, Vec2 b, Vec2 c) {
    return cross(b - a, p - a) >= 0 && cross(c - b, p - b) >= 0 && cross(a - c, p - c) >= 0;
}

// Where a corner goes when the edge before it moves by `first` along its normal `a`, and the one after it by `second`
// along `b`. Very sharp corners are cut short.
Vec2 corner(Vec2 a, double first, Vec2 b, double second) {
    constexpr double MOST = 3;
    const double turn = cross(a, b);
    if (std::abs(turn) < 1e-3) return a * first;
    const Vec2 out{(first * b.y - second * a.y) / turn, (second * a.x - first * b.x) / turn};
    const double square = dot(out, out), most = MOST * std::max(std::abs(first), std::abs(second));
    return square > most * most ? out * (most / std::sqrt(square)) : out;
}

Ink faded(Ink ink, double by) {
    const auto part = [by](std::uint8_t v) { return std::uint8_t(v * by + 0.5); };
    return {part(ink.r), part(ink.g), part(ink.b), part(ink.a)};
}

// Kept between calls, so that drawing allocates nothing. The layer draws on one thread.
struct Scratch {
    std::vector<Vec2> points;
    std::vector<int> triangles;
    std::vector<int> ring;
};
Scratch& scratch() {
    static Scratch kept;
    return kept;
}

} // namespace

double rim(Vec2 normal) { return 0.5 * (std::abs(normal.x) + std::abs(normal.y)); }

void triangulate(std::span<const Vec2> corners, std::vector<int>& triangles) {
    const int count = int(corners.size());
    if (count < 3) return;
    const bool clockwise = doubled_area(corners) >= 0;
    std::vector<int>& ring = scratch().ring;
    ring.clear();
    bool convex = true;
    for (int i = 0; i < count; ++i) {
        ring.push_back(clockwise ? i : count - 1 - i);
        const Vec2 a = corners[size_t(i)], b = corners[size_t((i + 1) % count)], c = corners[size_t((i + 2) % count)];
        if (cross(b - a, c - b) * (clockwise ? 1 : -1) < -1e-9) convex = false;
    }
    if (convex) {
        for (int i = 1; i + 1 < count; ++i)
            triangles.insert(triangles.end(), {ring[0], ring[size_t(i)], ring[size_t(i + 1)]});
        return;
    }
    // Cuts off one ear after the other. A polygon that crosses itself may have none left; then any corner will do.
    size_t at = 0;
    size_t tried = 0;
    while (ring.size() > 3) {
        const size_t n = ring.size();
        const int ia = ring[(at + n - 1) % n], ib = ring[at % n], ic = ring[(at + 1) % n];
        const Vec2 a = corners[size_t(ia)], b = corners[size_t(ib)], c = corners[size_t(ic)];
        bool ear = cross(b - a, c - b) > 0;
        for (size_t i = 0; ear && i < n; ++i) {
            const Vec2 p = corners[size_t(ring[i])];
            if (ring[i] != ia && ring[i] != ib && ring[i] != ic && p != a && p != b && p != c && inside(p, a, b, c))
                ear = false;
        }
        if (ear || tried > n) {
            triangles.insert(triangles.end(), {ia, ib, ic});
            ring.erase(ring.begin() + std::ptrdiff_t(at % n));
            tried = 0;
            at = at % n == 0 ? 0 : at % n - 1;
        } else {
            ++tried;
            at = (at + 1) % n;
        }
    }
    triangles.insert(triangles.end(), ring.begin(), ring.end());
}

void fill_polygon(DrawList& list, std::span<const Vec2> corners, std::span<const Ink> inks,
                  std::span<const Vec2> places) {
    const size_t count = corners.size();
    if (count < 3) return;
    std::vector<int>& triangles = scratch().triangles;
    triangles.clear();
    triangulate(corners, triangles);

    const double side = doubled_area(corners) >= 0 ? 1 : -1;
    const int first = int(list.vertices.size());
    Vec2 before;
    for (size_t i = count; i-- > 0 && before == Vec2{};) before = normal(corners[i], corners[(i + 1) % count]) * side;
    for (size_t i = 0; i < count; ++i) {
        const Vec2 here = corners[i];
        const Vec2 next = corners[(i + 1) % count];
        // Two corners at one place share the normal of the edge before them.
        const bool same = near(here, next);
        const Vec2 after = same ? before : normal(here, next) * side;
        const Vec2 out = corner(before, rim(before), after, rim(after));
        const Ink ink = inks[inks.size() > 1 ? i : 0];
        const Vec2 place = places[places.size() > 1 ? i : 0];
        list.vertex(here - out, ink, place);
        list.vertex(here + out, {}, place);
        before = after;
    }
    for (size_t i = 0; i + 2 < triangles.size(); i += 3)
        list.triangle(first + 2 * triangles[i], first + 2 * triangles[i + 1], first + 2 * triangles[i + 2]);
    for (int i = 0; i < int(count); ++i) {
        const int a = first + 2 * i, b = first + 2 * ((i + 1) % int(count));
        list.quad(a, a + 1, b + 1, b);
    }
}

void stroke(DrawList& list, std::span<const Vec2> given, bool closed, double width, Ink ink, Vec2 place) {
    std::vector<Vec2>& points = scratch().points;
    points.clear();
    for (const Vec2 p : given)
        if (points.empty() || !near(p, points.back())) points.push_back(p);
    if (closed && points.size() > 1 && near(points.front(), points.back())) points.pop_back();
    const size_t count = points.size();
    if (count < 2) return;
    if (count < 3) closed = false;
    const double half = std::max(width, 1.0) / 2;

    // A section across the line, where edges with the normals `a` and `b` meet: four corners from one faded side to the
    // other. Each section is joined to the one before it.
    int last = -1;
    int first = -1;
    const auto section = [&](Vec2 at, Vec2 a, Vec2 b, Ink colour) {
        const double ra = rim(a), rb = rim(b), reach = std::max(ra, rb);
        // A line thinner than its rims would come out too bold.
        if (reach > half) colour = faded(colour, 2 * half / (half + reach));
        const Vec2 outer = corner(a, half + ra, b, half + rb);
        const Vec2 inner = corner(a, std::max(half - ra, 0.0), b, std::max(half - rb, 0.0));
        const int here = list.vertex(at + outer, {}, place);
        list.vertex(at + inner, colour, place);
        list.vertex(at - inner, colour, place);
        list.vertex(at - outer, {}, place);
        if (last >= 0)
            for (int i = 0; i < 3; ++i) list.quad(last + i, here + i, here + i + 1, last + i + 1);
        else
            first = here;
        last = here;
    };

    for (size_t i = 0; i < count; ++i) {
        const Vec2 here = points[i];
        const bool begins = !closed && i == 0, ends = !closed && i + 1 == count;
        const Vec2 before = begins ? normal(here, points[1]) : normal(points[(i + count - 1) % count], here);
        const Vec2 after = ends ? before : normal(here, points[(i + 1) % count]);
        if (begins || ends) {
            // The ends fade along the line.
            const Vec2 along = Vec2{-after.y, after.x} * (begins ? -1 : 1);
            const double reach = rim(along);
            if (begins) section(here + along * reach, after, after, {});
            section(here - along * reach, after, after, ink);
            if (ends) section(here + along * reach, after, after, {});
        } else if (dot(before, after) > -0.2) {
            section(here, before, after, ink);
        } else {
            section(here, before, before, ink);
            section(here, after, after, ink);
        }
    }
    if (closed)
        for (int i = 0; i < 3; ++i) list.quad(last + i, first + i, first + i + 1, last + i + 1);
}

double round_step(double radius) { return 2 * std::acos(1 - std::min(0.1 / std::max(radius, 0.1), 0.25)); }

void arc_points(Vec2 centre, double radius, double start, double end, std::vector<Vec2>& points) {
    const int steps = std::clamp(int(std::ceil(std::abs(end - start) / round_step(radius))), 2, 256);
    for (int i = 0; i <= steps; ++i) {
        const double angle = start + (end - start) * i / steps;
        points.push_back(centre + Vec2{std::cos(angle), std::sin(angle)} * radius);
    }
}

} // namespace quorvane
