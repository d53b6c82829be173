#include "scene/raster.h"

#include "scene/texture.h"

#include <algorithm>
#include <array>
#include <atomic>
#include <bit>
#include <cmath>
#include <thread>

namespace quorvane {
namespace {

// Red, green, blue, alpha, and the place in the texture in its pixels, at one point.
enum { R, G, B, A, U, V, VALUES };
using Values = std::array<double, VALUES>;

struct Span {
    Pixel* row;
    int from, to;
};

// The channels of a pixel with room between them, so that one multiplication serves all four.
using Lanes = std::uint64_t;
constexpr Lanes BYTES = 0x00FF00FF00FF00FF, HALF = 0x0080008000800080;

Lanes lanes(const Pixel& p) {
    const auto bits = std::bit_cast<std::uint32_t>(p);
    return (bits | Lanes(bits) << 24) & BYTES;
}
Pixel pixel(Lanes l) { return std::bit_cast<Pixel>(std::uint32_t(l | l >> 24)); }

// Between two colours, by how many of 256 parts the second has.
Lanes mixed(Lanes a, Lanes b, unsigned part) { return (a * (256 - part) + b * part + HALF) >> 8 & BYTES; }

void blend(Pixel& under, const Pixel& over) {
    if (over.a == 255) {
        under = over;
        return;
    }
    const Lanes rest = lanes(under) * (255u - over.a) + HALF;
    under = pixel(lanes(over) + ((rest + (rest >> 8 & BYTES)) >> 8 & BYTES));
}

Pixel times(const Pixel& p, Ink ink) {
    const auto part = [](unsigned a, unsigned b) { return std::uint8_t((a * b + 127) / 255); };
    return {part(p.r, ink.r), part(p.g, ink.g), part(p.b, ink.b), part(p.a, ink.a)};
}

void fill(const Span& span, const Pixel& colour) {
    if (colour.a == 255)
        std::fill(span.row + span.from, span.row + span.to, colour);
    else if (colour.a > 0)
        for (int x = span.from; x < span.to; ++x) blend(span.row[x], colour);
}

// A walk over a texture in equal steps, in fractions of its pixels.
class Walk {
  public:
    Walk(const Image& image, double x, double y, double step_x, double step_y)
        : image_(image), x_(fine(x - 0.5, image.width())), y_(fine(y - 0.5, image.height())),
          step_x_(fine(step_x, image.width())), step_y_(fine(step_y, image.height())) {
        find_lines();
    }

    // Between the four nearest pixels; what lies beyond the edge repeats it.
    Pixel next() {
        const int last = image_.width() - 1, left = int(x_ >> 16);
        const int one = std::clamp(left, 0, last), other = std::clamp(left + 1, 0, last);
        const auto across = unsigned(x_ >> 8 & 255), down = unsigned(y_ >> 8 & 255);
        const Lanes above = mixed(lanes(upper_[one]), lanes(upper_[other]), across);
        const Lanes below = mixed(lanes(lower_[one]), lanes(lower_[other]), across);
        x_ += step_x_;
        if (step_y_ != 0) {
            y_ += step_y_;
            find_lines();
        }
        return pixel(mixed(above, below, down));
    }

  private:
    static std::int64_t fine(double v, int side) { return std::int64_t(std::clamp<double>(v, -side, side) * 65536); }
    void find_lines() {
        const int last = image_.height() - 1, line = int(y_ >> 16);
        upper_ = &image_.at(0, std::clamp(line, 0, last));
        lower_ = &image_.at(0, std::clamp(line + 1, 0, last));
    }

    const Image& image_;
    std::int64_t x_, y_, step_x_, step_y_;
    const Pixel *upper_, *lower_;
};

class Triangle {
  public:
    Triangle(const Vertex& a, const Vertex& b, const Vertex& c, const Image& texture)
        : corners_{&a, &b, &c}, texture_(texture) {
        std::ranges::sort(corners_,
                          [](const Vertex* p, const Vertex* q) { return p->y != q->y ? p->y < q->y : p->x < q->x; });
        flat_ = a.ink == b.ink && b.ink == c.ink;
        spot_ = a.u == b.u && b.u == c.u && a.v == b.v && b.v == c.v;

        const Values va = values(a), vb = values(b), vc = values(c);
        const double abx = double(b.x) - a.x, aby = double(b.y) - a.y, acx = double(c.x) - a.x, acy = double(c.y) - a.y;
        const double area = abx * acy - aby * acx;
        if (area == 0) return;
        empty_ = false;
        for (int i = 0; i < VALUES; ++i) {
            const double db = vb[i] - va[i], dc = vc[i] - va[i];
            across_[i] = (db * acy - dc * aby) / area;
            down_[i] = (dc * abx - db * acx) / area;
            origin_[i] = va[i] - across_[i] * a.x - down_[i] * a.y;
        }
        if (spot_) texel_ = Walk(texture, va[U], va[V], 0, 0).next();
        if (spot_ && flat_) colour_ = times(texel_, a.ink);
        // Letters and pictures at their own size need no mixing of neighbours.
        const auto near = [](double v, double to) { return std::abs(v - to) < 1e-4; };
        const auto whole = [](double v) { return std::abs(v - std::round(v)) < 0.01; };
        direct_ = near(across_[U], 1) && near(down_[V], 1) && near(across_[V], 0) && near(down_[U], 0) &&
                  whole(origin_[U]) && whole(origin_[V]);
    }

    void draw(Image& target, const PixelRect& clip) const {
        if (empty_) return;
        const auto [top, middle, bottom] = corners_;
        const double whole = slope(*top, *bottom), upper = slope(*top, *middle), lower = slope(*middle, *bottom);
        const int first = std::max(int(std::ceil(top->y - 0.5f)), clip.y);
        const int end = std::min(int(std::ceil(bottom->y - 0.5f)), clip.y + clip.h);
        for (int y = first; y < end; ++y) {
            const double centre = y + 0.5;
            const double one = top->x + (centre - top->y) * whole;
            const double other =
                centre < middle->y ? top->x + (centre - top->y) * upper : middle->x + (centre - middle->y) * lower;
            const int from = std::max(int(std::ceil(std::min(one, other) - 0.5)), clip.x);
            const int to = std::min(int(std::ceil(std::max(one, other) - 0.5)), clip.x + clip.w);
            if (from < to) draw({target.row(y).data(), from, to}, y);
        }
    }

  private:
    Values values(const Vertex& v) const {
        return {double(v.ink.r),
                double(v.ink.g),
                double(v.ink.b),
                double(v.ink.a),
                double(v.u) * texture_.width(),
                double(v.v) * texture_.height()};
    }
    // Neighbouring triangles find the same place on the edge they share, so no pixel is left out or drawn twice.
    static double slope(const Vertex& upper, const Vertex& lower) {
        return (double(lower.x) - upper.x) / (double(lower.y) - upper.y);
    }

    void draw(const Span& span, int y) const {
        if (flat_ && spot_) {
            fill(span, colour_);
            return;
        }
        Values v;
        for (int i = 0; i < VALUES; ++i) v[i] = origin_[i] + across_[i] * (span.from + 0.5) + down_[i] * (y + 0.5);
        Walk walk(texture_, v[U], v[V], across_[U], across_[V]);
        const Ink ink = corners_[0]->ink;
        if (!flat_) {
            shade(span, v, walk);
        } else if (direct_) {
            const int column = int(std::floor(v[U])) - span.from;
            const auto row = texture_.row(std::clamp(int(std::floor(v[V])), 0, texture_.height() - 1));
            for (int x = span.from; x < span.to; ++x) {
                const Pixel& texel = row[size_t(std::clamp(column + x, 0, texture_.width() - 1))];
                if (texel.a) blend(span.row[x], times(texel, ink));
            }
        } else {
            const bool plain = ink == Ink{255, 255, 255, 255};
            for (int x = span.from; x < span.to; ++x) {
                const Pixel texel = walk.next();
                if (texel.a) blend(span.row[x], plain ? texel : times(texel, ink));
            }
        }
    }

    // With an ink that changes on the way
    void shade(const Span& span, Values v, Walk walk) const {
        for (int x = span.from; x < span.to; ++x) {
            // No channel may outgrow the opacity that it was multiplied with.
            const double most = std::clamp(v[A], 0.0, 255.0);
            const auto part = [&](int i) { return std::uint8_t(std::clamp(v[i], 0.0, most) + 0.5); };
            blend(span.row[x], times(spot_ ? texel_ : walk.next(), {part(R), part(G), part(B), part(A)}));
            for (int i = 0; i < U; ++i) v[i] += across_[i];
        }
    }

    std::array<const Vertex*, 3> corners_;
    const Image& texture_;
    bool empty_ = true, flat_ = false, spot_ = false, direct_ = false;
    Values origin_{}, across_{}, down_{};
    Pixel texel_, colour_; // of one spot, and in the ink
};

// What of the list lies between two rows
void rasterise(const DrawList& list, Image& target, int top, int bottom) {
    for (const Batch& batch : list.batches) {
        const Image& texture = batch.texture->pixels();
        const PixelRect clip = batch.clip.common({0, top, target.width(), bottom - top});
        if (texture.empty() || clip.h == 0) continue;
        for (int i = batch.first; i < batch.first + batch.count; i += 3) {
            const auto corner = [&](int k) -> const Vertex& {
                return list.vertices[size_t(list.indices[size_t(i + k)])];
            };
            const Vertex &a = corner(0), &b = corner(1), &c = corner(2);
            if (std::max({a.y, b.y, c.y}) < float(clip.y) || std::min({a.y, b.y, c.y}) > float(clip.y + clip.h))
                continue;
            Triangle(a, b, c, texture).draw(target, clip);
        }
    }
}

} // namespace

void rasterise(const DrawList& list, Image& target) {
    // Textures that do not fit into memory together are made again and again, which only one thread may do.
    std::vector<const Image*> textures;
    for (const Batch& batch : list.batches) textures.push_back(&batch.texture->pixels());
    const bool settled = std::ranges::none_of(textures, &Image::empty);

    constexpr int STRIP = 64; // rows that one thread paints at a time
    const int strips = (target.height() + STRIP - 1) / STRIP;
    std::atomic<int> next = 0;
    const auto paint = [&] {
        for (int strip = next++; strip < strips; strip = next++)
            rasterise(list, target, strip * STRIP, (strip + 1) * STRIP);
    };
    std::vector<std::jthread> helpers;
    const int most = settled ? std::min(int(std::thread::hardware_concurrency()), strips) : 1;
    for (int i = 1; i < most; ++i) helpers.emplace_back(paint);
    paint();
}

} // namespace quorvane
