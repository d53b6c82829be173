// Resampling. Colours are weighted by their alpha, so that nothing bleeds in from invisible pixels.
#include "image/image.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace quorvane {
namespace {

// What one target pixel takes from a line of source pixels.
struct Taps {
    int first = 0;
    // The weight at k belongs to source pixel `first` + k. Together they make 1.
    std::vector<float> weights;
};

double triangle(double x) { return std::max(0.0, 1 - std::abs(x)); }

// Falls below 0 between 1 and 2, about -0.14 at 1.5, which sharpens edges but can push sums beyond
// the range of a byte.
double lanczos3(double x) {
    // The formula below would divide 0 by 0.
    if (x == 0) return 1;
    if (std::abs(x) >= 3) return 0;
    const double t = x * std::numbers::pi;
    return 3 * std::sin(t) * std::sin(t / 3) / (t * t);
}

std::vector<Taps> taps(int from, int to, Filter filter) {
    const auto kernel = filter == Filter::bilinear ? triangle : lanczos3;
    const double step = static_cast<double>(from) / to;
    // A smaller picture needs a wider kernel, which then averages all that a target pixel covers.
    const double spread = std::max(1.0, step);
    const double reach = (filter == Filter::bilinear ? 1 : 3) * spread;
    std::vector<Taps> out(to);
    for (int i = 0; i < to; ++i) {
        // Pixels are measured at their middles. From 4 to 2 with the bilinear filter, the first
        // target has its centre at 1 and a reach of 2: pixels 0, 1 and 2 get 0.75, 0.75 and 0.25,
        // which become about 0.43, 0.43 and 0.14.
        const double centre = (i + 0.5) * step;
        const int first = std::max(0, static_cast<int>(std::floor(centre - reach)));
        const int last = std::min(from, static_cast<int>(std::ceil(centre + reach)));
        std::vector<double> raw;
        double sum = 0;
        for (int s = first; s < last; ++s) sum += raw.emplace_back(kernel((s + 0.5 - centre) / spread));
        out[i].first = first;
        // Dividing by the sum makes up for taps cut off at the border; without it edges would
        // darken or fade.
        for (const double w : raw) out[i].weights.push_back(static_cast<float>(w / sum));
    }
    return out;
}

// Clamped first, as lanczos sums can leave the range; a cast from there would be undefined.
std::uint8_t byte(float v) { return static_cast<std::uint8_t>(std::clamp(v, 0.0f, 255.0f) + 0.5f); }

} // namespace

Image resized(const Image& image, int width, int height, Filter filter) {
    width = std::max(1, width);
    height = std::max(1, height);
    if (image.empty()) return {};
    if (width == image.width() && height == image.height()) return image;

    // Worked out once for all columns and rows, as the weights depend only on the position along
    // one side.
    const std::vector<Taps> across = taps(image.width(), width, filter);
    const std::vector<Taps> down = taps(image.height(), height, filter);
    Image out(width, height);
    // One target row at a time: its source rows are summed up at full width, then that line is resampled.
    std::vector<float> line(static_cast<std::size_t>(image.width()) * 4);
    for (int y = 0; y < height; ++y) {
        std::ranges::fill(line, 0.0f);
        for (std::size_t k = 0; k < down[y].weights.size(); ++k) {
            const float weight = down[y].weights[k];
            float* sum = line.data();
            for (const Pixel p : image.row(down[y].first + static_cast<int>(k))) {
                // The line holds colour times alpha, and alpha itself as the fourth sum. Half of
                // an opaque 200 and half of an invisible pixel give 25500 and 127.5, which divide
                // back to 200.
                const float alpha = weight * static_cast<float>(p.a);
                sum[0] += alpha * static_cast<float>(p.r);
                sum[1] += alpha * static_cast<float>(p.g);
                sum[2] += alpha * static_cast<float>(p.b);
                sum[3] += alpha;
                sum += 4;
            }
        }
        const auto target = out.row(y);
        for (int x = 0; x < width; ++x) {
            float r = 0, g = 0, b = 0, a = 0;
            // Four floats to a source pixel.
            const float* sum = line.data() + static_cast<std::size_t>(across[x].first) * 4;
            for (const float weight : across[x].weights) {
                r += weight * sum[0];
                g += weight * sum[1];
                b += weight * sum[2];
                a += weight * sum[3];
                sum += 4;
            }
            // Less would round to an alpha of 0. Such a pixel stays transparent as `out` was made,
            // and the division never meets 0 or a negative alpha.
            if (a >= 0.5f) target[x] = {byte(r / a), byte(g / a), byte(b / a), byte(a)};
        }
    }
    return out;
}

Image halved(const Image& image) {
    const int width = std::max(1, image.width() / 2);
    const int height = std::max(1, image.height() / 2);
    // The loop below needs whole blocks of two by two. A side of 1 is odd as well and goes this
    // way, so no row or column beyond the picture is read.
    if (image.width() % 2 || image.height() % 2) return resized(image, width, height, Filter::bilinear);
    Image out(width, height);
    for (int y = 0; y < out.height(); ++y) {
        const auto upper = image.row(y * 2);
        const auto lower = image.row(y * 2 + 1);
        const auto target = out.row(y);
        for (int x = 0; x < width; ++x) {
            const Pixel four[] = {upper[x * 2], upper[x * 2 + 1], lower[x * 2], lower[x * 2 + 1]};
            const int a = four[0].a + four[1].a + four[2].a + four[3].a;
            // The mean alpha would round to 0, and an `a` of 0 can't be divided by.
            if (a < 2) continue;
            int r = 0, g = 0, b = 0;
            if (a == 4 * 255) { // most pixels, and they need no divisions
                for (const Pixel p : four) {
                    r += p.r;
                    g += p.g;
                    b += p.b;
                }
                // Adding 2 rounds to the nearest: a sum of 43 gives 11. The general way below
                // would give the same for opaque pixels.
                const auto quarter = [](int sum) { return static_cast<std::uint8_t>((sum + 2) / 4); };
                target[x] = {quarter(r), quarter(g), quarter(b)};
                continue;
            }
            for (const Pixel p : four) {
                r += p.r * p.a;
                g += p.g * p.a;
                b += p.b * p.a;
            }
            // One opaque pixel of 200 among three invisible ones keeps its 200, and only alpha
            // drops, to 64.
            const auto mean = [a](int sum) { return static_cast<std::uint8_t>((sum + a / 2) / a); };
            target[x] = {mean(r), mean(g), mean(b), static_cast<std::uint8_t>((a + 2) / 4)};
        }
    }
    return out;
}

Image fitted(const Image& image, int width) {
    if (image.width() <= width) return image;
    // Multiplied before dividing, in 64 bits so that large sides don't overflow. 1000 by 500
    // fitted to 300 gives 150. A very flat picture can come to 0 here, which resized() raises to
    // 1.
    const long long height = static_cast<long long>(width) * image.height() / image.width();
    return resized(image, width, static_cast<int>(height));
}

} // namespace quorvane
