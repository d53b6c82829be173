#include "scene/raster.h"

#include "scene/texture.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {
namespace {

// Red, green, blue, alpha, and the place in the texture, at one point.
enum { R, G, B, A, U, V, VALUES };
using Values = std::array<float, VALUES>;

struct Span {
    Pixel* row;
    int from, to;
};

std::uint8_t byte(float v) { return std::uint8_t(std::clamp(v, 0.0f, 255.0f) + 0.5f); }

void blend(Pixel& under, float r, float g, float b, float a) {
    const float rest = 1 - a / 255;
    under = {byte(r + under.r * rest), byte(g + under.g * rest), byte(b + under.b * rest), byte(a + under.a * rest)};
}

void blend(Pixel& under, const Pixel& over) {
    const unsigned rest = 255u - over.a;
    const auto mix = [rest](unsigned o, unsigned u) { return std::uint8_t(o + (u * rest + 127) / 255); };
    under = {mix(over.r, under.r), mix(over.g, under.g), mix(over.b, under.b), mix(over.a, under.a)};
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

// Between the four nearest pixels; what lies beyond the edge repeats it.
Values sampled(const Image& image, float u, float v) {
    const float x = u * float(image.width()) - 0.5f, y = v * float(image.height()) - 0.5f;
    const float fx = std::floor(x), fy = std::floor(y);
    const auto column = [&](int i) { return std::clamp(i, 0, image.width() - 1); };
    const auto line = [&](int i) { return std::clamp(i, 0, image.height() - 1); };
    const int x0 = column(int(fx)), x1 = column(int(fx) + 1), y0 = line(int(fy)), y1 = line(int(fy) + 1);
    const float right = x - fx, low = y - fy;
    const Pixel &a = image.at(x0, y0), &b = image.at(x1, y0), &c = image.at(x0, y1), &d = image.at(x1, y1);
    const auto mix = [&](std::uint8_t p, std::uint8_t q, std::uint8_t r, std::uint8_t s) {
        const float upper = p + (q - p) * right, lower = r + (s - r) * right;
        return upper + (lower - upper) * low;
    };
    return {mix(a.r, b.r, c.r, d.r), mix(a.g, b.g, c.g, d.g), mix(a.b, b.b, c.b, d.b), mix(a.a, b.a, c.a, d.a), 0, 0};
}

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
            const double db = double(vb[i]) - va[i], dc = double(vc[i]) - va[i];
            across_[i] = float((db * acy - dc * aby) / area);
            down_[i] = float((dc * abx - db * acx) / area);
            origin_[i] = va[i] - across_[i] * a.x - down_[i] * a.y;
        }
        // Letters and pictures at their own size need no mixing of neighbours.
        const auto w = float(texture.width()), h = float(texture.height());
        const auto whole = [](float v) { return std::abs(v - std::round(v)) < 0.01f; };
        direct_ = flat_ && !spot_ && std::abs(across_[U] * w - 1) < 1e-4f && std::abs(down_[V] * h - 1) < 1e-4f &&
                  std::abs(across_[V] * h) < 1e-4f && std::abs(down_[U] * w) < 1e-4f && whole(origin_[U] * w) &&
                  whole(origin_[V] * h);
    }

    void draw(Image& target, const PixelRect& clip) const {
        if (empty_) return;
        const auto [top, middle, bottom] = corners_;
        const int first = std::max(int(std::ceil(top->y - 0.5f)), clip.y);
        const int end = std::min(int(std::ceil(bottom->y - 0.5f)), clip.y + clip.h);
        for (int y = first; y < end; ++y) {
            const double centre = y + 0.5;
            const double one = edge(*top, *bottom, centre);
            const double other = centre < middle->y ? edge(*top, *middle, centre) : edge(*middle, *bottom, centre);
            const int from = std::max(int(std::ceil(std::min(one, other) - 0.5)), clip.x);
            const int to = std::min(int(std::ceil(std::max(one, other) - 0.5)), clip.x + clip.w);
            if (from < to) draw({target.row(y).data(), from, to}, y);
        }
    }

  private:
    static Values values(const Vertex& v) {
        return {float(v.ink.r), float(v.ink.g), float(v.ink.b), float(v.ink.a), v.u, v.v};
    }
    // Neighbouring triangles find the same place on the edge they share, so no pixel is left out or drawn twice.
    static double edge(const Vertex& upper, const Vertex& lower, double y) {
        return upper.x + (y - upper.y) * (double(lower.x) - upper.x) / (double(lower.y) - upper.y);
    }

    void draw(const Span& span, int y) const {
        const Ink ink = corners_[0]->ink;
        if (spot_ && flat_) {
            fill(span, times(spot(), ink));
            return;
        }
        Values v;
        for (int i = 0; i < VALUES; ++i)
            v[i] = origin_[i] + across_[i] * (float(span.from) + 0.5f) + down_[i] * (float(y) + 0.5f);
        if (direct_) {
            const int column = int(std::floor(v[U] * float(texture_.width()))) - span.from;
            const int line = std::clamp(int(std::floor(v[V] * float(texture_.height()))), 0, texture_.height() - 1);
            const auto row = texture_.row(line);
            for (int x = span.from; x < span.to; ++x) {
                const Pixel& texel = row[size_t(std::clamp(column + x, 0, texture_.width() - 1))];
                if (texel.a) blend(span.row[x], times(texel, ink));
            }
            return;
        }
        const Values one_spot = spot_ ? sampled(texture_, corners_[0]->u, corners_[0]->v) : Values{};
        for (int x = span.from; x < span.to; ++x) {
            const Values texel = spot_ ? one_spot : sampled(texture_, v[U], v[V]);
            blend(span.row[x], texel[R] * v[R] / 255, texel[G] * v[G] / 255, texel[B] * v[B] / 255,
                  texel[A] * v[A] / 255);
            for (int i = 0; i < VALUES; ++i) v[i] += across_[i];
        }
    }

    Pixel spot() const {
        const Values v = sampled(texture_, corners_[0]->u, corners_[0]->v);
        return {byte(v[R]), byte(v[G]), byte(v[B]), byte(v[A])};
    }

    std::array<const Vertex*, 3> corners_;
    const Image& texture_;
    bool empty_ = true, flat_ = false, spot_ = false, direct_ = false;
    Values origin_{}, across_{}, down_{};
};

} // namespace

void rasterise(const DrawList& list, Image& target) {
    for (const Batch& batch : list.batches) {
        const Image& texture = batch.texture->pixels();
        if (texture.empty()) continue;
        for (int i = batch.first; i < batch.first + batch.count; i += 3) {
            const auto corner = [&](int k) -> const Vertex& {
                return list.vertices[size_t(list.indices[size_t(i + k)])];
            };
            Triangle(corner(0), corner(1), corner(2), texture).draw(target, batch.clip);
        }
    }
}

} // namespace quorvane
