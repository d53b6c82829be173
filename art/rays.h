// The scene that light.py writes, and what a ray meets in it.
#pragma once

#include <algorithm>
#include <array>
#include <atomic>
#include <cmath>
#include <cstdint>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <thread>
#include <vector>

namespace {

constexpr float PI = 3.14159265f;
constexpr float FAR = 1e30f;

// Three floats side by side: operator[] counts on that, and so do the readers of the scene and the
// film, which fill whole arrays from raw bytes.
struct Vec {
    float x = 0, y = 0, z = 0;
    float operator[](int i) const { return (&x)[i]; }
};
Vec operator+(Vec a, Vec b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
Vec operator-(Vec a, Vec b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
Vec operator*(Vec a, Vec b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
Vec operator*(Vec a, float by) { return {a.x * by, a.y * by, a.z * by}; }
void operator+=(Vec& a, Vec b) { a = a + b; }
float dot(Vec a, Vec b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
Vec cross(Vec a, Vec b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }
// The floor under the root turns a vector of length 0 into 0 rather than into no number.
Vec unit(Vec a) { return a * (1 / std::sqrt(std::max(dot(a, a), 1e-30f))); }
Vec mix(Vec a, Vec b, float t) { return a * (1 - t) + b * t; }
Vec least(Vec a, Vec b) { return {std::min(a.x, b.x), std::min(a.y, b.y), std::min(a.z, b.z)}; }
Vec most(Vec a, Vec b) { return {std::max(a.x, b.x), std::max(a.y, b.y), std::max(a.z, b.z)}; }
float clamp(float a, float low = 0, float high = 1) { return std::min(std::max(a, low), high); }

// --- The scene, as light.py writes it ---

struct Head {
    // Read as raw bytes, like the structs below, so the order and size of the fields must match
    // what light.py writes.
    int32_t width, height, points, faces, paints, stops, lamps, sky, parallel, clear, threads, fine;
};
struct Camera {
    Vec eye, right, up, ahead;
    float zoom; // half the picture's longer side, seen from one unit away or measured on a parallel view
};
struct Backdrop {
    Vec low, high;
    float from, to; // in shares of the picture's height, from its foot
};
struct Paint {
    Vec colour;
    float rough, metal, coat, glow;
    // With `stops` 0 the plain colour holds; otherwise the paint owns that many entries of the
    // global list, from `first` on.
    int32_t stops, first; // colours by height
};
struct Stop {
    float at;
    Vec colour;
};
struct Lamp {
    Vec towards, colour;
    float radius; // of the lamp's disc, seen from one unit away
};

Head head;
Camera camera;
Backdrop backdrop;
Vec sky_axis;
std::vector<Vec> points;
std::vector<int32_t> sizes, corners, paint_of;
std::vector<uint8_t> smooth;
std::vector<Paint> paints;
std::vector<Stop> stops, sky_bands;
std::vector<Lamp> lamps;

void read_scene(const char* path) {
    std::FILE* file = std::fopen(path, "rb");
    const auto read = [file](void* to, size_t size) {
        if (!file || std::fread(to, 1, size, file) != size) std::exit(2);
    };
    const auto list = [&read](auto& to, size_t count) {
        to.resize(count);
        read(to.data(), count * sizeof(to[0]));
    };
    read(&head, sizeof head);
    read(&camera, sizeof camera);
    read(&backdrop, sizeof backdrop);
    read(&sky_axis, sizeof sky_axis);
    list(points, head.points);
    list(sizes, head.faces);
    size_t count = 0;
    // The number of corners is not in the head: faces of 3 and 4 corners make 7 to read.
    for (const int size : sizes) count += size;
    list(corners, count);
    list(paint_of, head.faces);
    list(paints, head.paints);
    list(stops, head.stops);
    list(lamps, head.lamps);
    list(sky_bands, head.sky);
    list(smooth, head.faces);
    std::fclose(file);
}

// Threads draw eight rows at a time: 20 rows go as 0 to 7, 8 to 15 and 16 to 19. Several rows run
// at once, so `work` must not write what another row uses. Returns when all are done.
template <class Work> void each_row(int count, Work work) {
    std::atomic<int> next = 0;
    std::vector<std::thread> crew;
    for (int i = 0; i < head.threads; ++i)
        crew.emplace_back([&] {
            for (int first; (first = next.fetch_add(8)) < count;)
                for (int row = first; row < std::min(first + 8, count); ++row) work(row);
        });
    for (std::thread& one : crew) one.join();
}

// Needs at least one stop, in rising order. Outside them the end colours hold; 0.25 between stops
// at 0 and 1 takes a quarter of the upper colour. Two stops at one place make a hard edge without
// a division by 0.
Vec blend(const Stop* first, int count, float at) {
    if (at <= first->at) return first->colour;
    for (const Stop* s = first + 1; s < first + count; ++s)
        if (at < s->at) return mix(s[-1].colour, s->colour, (at - s[-1].at) / (s->at - s[-1].at));
    return first[count - 1].colour;
}

Vec sky(Vec way) { return blend(sky_bands.data(), head.sky, (dot(way, sky_axis) + 1) / 2); }
Vec colour_of(const Paint& paint, Vec at) {
    return paint.stops ? blend(&stops[paint.first], paint.stops, at.z) : paint.colour;
}

// --- Faces to triangles ---

struct Triangle {
    int a, b, c, face;
};
std::vector<Triangle> triangles;
std::vector<std::array<Vec, 3>> normals; // at each triangle's corners
std::vector<Vec> facing;                 // of each face

// Cuts off one ear after another, so that stars and hearts keep their shape.
template <class Add> void cut(std::vector<int> way, Vec normal, Add add) {
    const auto turn = [&](int a, int b, int c) {
        return dot(cross(points[b] - points[a], points[c] - points[b]), normal);
    };
    size_t at = 0;
    // A full round without an ear ends the loop, as crossing sides could cause, and what is left
    // is cut as a fan from its first corner.
    for (size_t tries = 0; way.size() > 3 && tries <= way.size();) {
        const size_t count = way.size();
        const int a = way[(at + count - 1) % count], b = way[at % count], c = way[(at + 1) % count];
        // An ear is a corner that turns outward and whose triangle holds no other corner, not even
        // on its rim, so cutting it off leaves the remaining outline whole.
        const bool ear =
            turn(a, b, c) > 0 && std::none_of(way.begin(), way.end(), [&](int p) {
                return p != a && p != b && p != c && turn(a, b, p) >= 0 && turn(b, c, p) >= 0 && turn(c, a, p) >= 0;
            });
        ++tries;
        if (ear) {
            add(a, b, c);
            way.erase(way.begin() + static_cast<long>(at % count));
            tries = 0;
        } else {
            at = (at + 1) % count;
        }
    }
    for (size_t i = 1; i + 1 < way.size(); ++i) add(way[0], way[i], way[i + 1]);
}

void cut_faces() {
    constexpr float SMOOTH = 0.643f; // faces that meet at 50 degrees or less shade as one surface
    std::vector<int> start(head.faces + 1), around(head.points + 1), faces(corners.size());
    facing.resize(head.faces);
    for (int i = 0; i < head.faces; ++i) {
        start[i + 1] = start[i] + sizes[i];
        const int* c = &corners[start[i]];
        Vec normal;
        // Where the outline is hollow, parts of the fan count negative, so the sum gives the right
        // facing for stars too. Its direction follows the order of the corners.
        for (int k = 1; k + 1 < sizes[i]; ++k)
            normal += cross(points[c[k]] - points[c[0]], points[c[k + 1]] - points[c[0]]);
        facing[i] = unit(normal);
    }
    // Counts the faces at each point and sums the counts, so that those at point p stand in
    // `faces` from around[p] up to around[p + 1]. Counts of 2 and 3 give 0, 2, 5. `next` is a copy
    // because filling moves it on.
    for (const int point : corners) ++around[point + 1];
    for (int i = 0; i < head.points; ++i) around[i + 1] += around[i];
    std::vector<int> next(around.begin(), around.end() - 1);
    for (int i = 0; i < head.faces; ++i)
        for (int k = start[i]; k < start[i + 1]; ++k) faces[next[corners[k]]++] = i;

    const auto normal_at = [&](int face, int point) {
        // A flat face keeps its own direction. A smooth one adds up those of the smooth faces at
        // the point, itself among them, with equal weight whatever their size.
        Vec sum = smooth[face] ? Vec() : facing[face];
        for (int k = around[point]; smooth[face] && k < around[point + 1]; ++k)
            if (smooth[faces[k]] && dot(facing[faces[k]], facing[face]) > SMOOTH) sum += facing[faces[k]];
        return unit(sum);
    };
    for (int i = 0; i < head.faces; ++i)
        cut({corners.begin() + start[i], corners.begin() + start[i + 1]}, facing[i], [&](int a, int b, int c) {
            triangles.push_back({a, b, c, i});
            normals.push_back({normal_at(i, a), normal_at(i, b), normal_at(i, c)});
        });
}

// --- What a ray meets ---

struct Ray {
    Vec from, way;
};
struct Hit {
    // `far` counts in lengths of the ray's `way`, and `triangle` -1 means nothing was met. `u` and
    // `v` are the shares of the second and third corner.
    float far = FAR;
    int triangle = -1;
    float u = 0, v = 0;
};
using Four = float __attribute__((vector_size(16))); // worked on at once
Four four(Vec a) { return Four{a.x, a.y, a.z, 0}; }
struct Node {
    Four low, high;
    int first = 0, count = 0; // triangles, or with none the first of two further nodes
};
std::vector<Node> nodes;
std::vector<int> order;
struct Corner { // a triangle's first, with the sides that leave it
    Vec a, ab, ac;
};
std::vector<Corner> sides; // in the order of the nodes

// Finds where the ray crosses the triangle's plane, in shares of the two sides, and gives up once
// a share falls outside. `hit` changes for a nearer meeting alone, so repeated calls leave the
// nearest.
bool meet(const Ray& ray, const Corner& t, int index, Hit& hit) {
    const Vec p = cross(ray.way, t.ac);
    const float size = dot(t.ab, p);
    // Near 0 the ray runs along the plane. The sign is not looked at, so a triangle can be met
    // from both sides.
    if (std::abs(size) < 1e-14f) return false;
    const float by = 1 / size;
    const Vec s = ray.from - t.a;
    const float u = dot(s, p) * by;
    if (u < 0 || u > 1) return false;
    const Vec q = cross(s, t.ab);
    const float v = dot(ray.way, q) * by, far = dot(t.ac, q) * by;
    if (v < 0 || u + v > 1 || far < 1e-5f || far >= hit.far) return false;
    hit = {far, index, u, v};
    return true;
}
Corner corner(const Triangle& t) { return {points[t.a], points[t.b] - points[t.a], points[t.c] - points[t.a]}; }

// Splits the triangles again and again where two small boxes cost less than a large one.
void sort_triangles() {
    constexpr int BINS = 12;
    struct Bin {
        Vec low{FAR, FAR, FAR}, high{-FAR, -FAR, -FAR};
        int count = 0;
        void add(const Bin& other) { low = least(low, other.low), high = most(high, other.high), count += other.count; }
        // Half the box's surface times its triangles, a measure of the work for rays that meet it.
        // An empty box is still inside out and must give 0.
        float cost() const {
            const Vec d = high - low;
            return count ? static_cast<float>(count) * (d.x * d.y + d.y * d.z + d.z * d.x) : 0;
        }
    };
    const int all = static_cast<int>(triangles.size());
    std::vector<Bin> boxes(all);
    order.resize(all);
    for (int i = 0; i < all; ++i) {
        const Vec a = points[triangles[i].a], b = points[triangles[i].b], c = points[triangles[i].c];
        boxes[i] = {least(least(a, b), c), most(most(a, b), c), 1};
        order[i] = i;
    }
    nodes.push_back({Four{}, Four{}, 0, all});
    std::vector<int> open{0};
    while (!open.empty()) {
        const int at = open.back(), first = nodes[at].first, count = nodes[at].count;
        open.pop_back();
        const auto middle = [&](int i) { return (boxes[i].low + boxes[i].high) * 0.5f; };
        Bin whole, middles;
        for (int i = first; i < first + count; ++i) {
            whole.add(boxes[order[i]]);
            middles.add({middle(order[i]), middle(order[i]), 1});
        }
        nodes[at].low = four(whole.low), nodes[at].high = four(whole.high);
        if (count <= 4) continue;
        const Vec span = middles.high - middles.low;
        const int axis = span.x >= span.y && span.x >= span.z ? 0 : span.y >= span.z ? 1 : 2;
        // Serves when the bins offer no division, as when all middles coincide; neither half is
        // empty then.
        int half = first + count / 2;
        if (span[axis] > 1e-9f) {
            const auto bin = [&](int i) {
                return std::min(BINS - 1, int(BINS * (middle(i)[axis] - middles.low[axis]) / span[axis]));
            };
            std::array<Bin, BINS> bins;
            for (int i = first; i < first + count; ++i) bins[bin(order[i])].add(boxes[order[i]]);
            std::array<float, BINS> below{};
            Bin left, right;
            // below[i] is the cost of bins 0 to i - 1. The second loop adds the others from the
            // far end, so two sweeps price all eleven cuts; `best` is the first bin of the right
            // side.
            for (int i = 0; i + 1 < BINS; ++i) left.add(bins[i]), below[i + 1] = left.cost();
            int best = 0;
            float cheapest = FAR;
            for (int i = BINS - 1; i > 0; --i) {
                right.add(bins[i]);
                if (below[i] + right.cost() < cheapest) cheapest = below[i] + right.cost(), best = i;
            }
            const auto cut = std::partition(order.begin() + first, order.begin() + first + count,
                                            [&](int i) { return bin(i) < best; });
            const int place = static_cast<int>(cut - order.begin());
            if (place > first && place < first + count) half = place;
        }
        const int kids = static_cast<int>(nodes.size());
        // The two nodes stand side by side, so one number finds both. push_back may move the list,
        // so nodes are reached by number and no reference is kept.
        nodes.push_back({Four{}, Four{}, first, half - first});
        nodes.push_back({Four{}, Four{}, half, first + count - half});
        nodes[at].first = kids, nodes[at].count = 0;
        open.push_back(kids), open.push_back(kids + 1);
    }
    sides.reserve(order.size());
    for (const int i : order) sides.push_back(corner(triangles[i]));
}

// The nearest thing; with `any` whatever is found first, which is enough for a shadow.
Hit trace(const Ray& ray, bool any = false) {
    // A direction of 0 would give an infinite inverse, and 0 times that is no number in the box
    // test.
    const auto inverse = [](float a) { return 1 / (std::abs(a) < 1e-12f ? 1e-12f : a); };
    const Four from = four(ray.from), by = {inverse(ray.way.x), inverse(ray.way.y), inverse(ray.way.z), 0};
    Hit hit;
    // The ray crosses the box if it has entered between all three pairs of sides before it leaves
    // any. A start inside counts as 0, and a box beyond the hit so far gives FAR.
    const auto reach = [&](const Node& node) {
        const Four a = (node.low - from) * by, b = (node.high - from) * by;
        const Four in = a < b ? a : b, out = a < b ? b : a;
        const float near = std::max(std::max(in[0], in[1]), std::max(in[2], 0.0f));
        return near <= std::min(std::min(out[0], out[1]), std::min(out[2], hit.far)) ? near : FAR;
    };
    std::array<int, 96> waiting;
    int count = 0, at = 0;
    while (true) {
        const Node& node = nodes[at];
        if (node.count) {
            for (int i = node.first; i < node.first + node.count; ++i)
                if (meet(ray, sides[i], order[i], hit) && any) return hit;
        } else {
            // The nearer box goes first, since an early hit shortens the ray and rules out more
            // boxes; the other one waits.
            float near = reach(nodes[node.first]), far = reach(nodes[node.first + 1]);
            int first = node.first, second = node.first + 1;
            if (far < near) std::swap(near, far), std::swap(first, second);
            if (near < FAR) {
                if (far < FAR) waiting[count++] = second;
                at = first;
                continue;
            }
        }
        if (!count) return hit;
        at = waiting[--count];
    }
}

struct Surface {
    Vec at, normal, facing; // `facing` is the flat face's own, towards the viewer
    int paint;
};
Surface surface(const Ray& ray, const Hit& hit) {
    const std::array<Vec, 3>& n = normals[hit.triangle];
    const int face = triangles[hit.triangle].face;
    Surface s{ray.from + ray.way * hit.far, unit(n[0] * (1 - hit.u - hit.v) + n[1] * hit.u + n[2] * hit.v),
              facing[face], paint_of[face]};
    // Back sides are turned round together with their normal, so that rays leave on the side that
    // is seen.
    if (dot(s.facing, ray.way) > 0) s.facing = s.facing * -1, s.normal = s.normal * -1;
    const float away = dot(s.normal, ray.way); // a smooth rim must not look away from the viewer
    // Takes off slightly more than the part along the ray: `away` 0.1 becomes -0.002, which just
    // faces the viewer.
    if (away > 0) s.normal = unit(s.normal - ray.way * (1.02f * away));
    return s;
}

} // namespace
