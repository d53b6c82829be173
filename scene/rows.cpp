/*
 * Blends and stretches rows of premultiplied pixels in vectors of sixteen bytes: bytes are widened
 * to 16-bit words, multiplied, divided with rounding and narrowed again. `walk` cuts a row into
 * runs of four, two and one pixels, so nothing past its end is touched. `fill_row`, `lay_row` and
 * `shade_row` mix with what the row holds, while Stretch overwrites its output with samples of a
 * texture. Its constructor works out columns and weights once; `row` reuses them for each row and
 * keeps its scratch in `line_`, so one Stretch cannot serve two threads at once.
 */
#include "scene/rows.h"

#include <algorithm>
#include <cmath>
#include <cstring>

namespace quorvane {
namespace {

// Four pixels, and two of them with room for products. The compiler turns these into the processor's own vectors.
using Bytes = std::uint8_t __attribute__((vector_size(16)));
using Words = std::uint16_t __attribute__((vector_size(16)));
using Longs = std::uint64_t __attribute__((vector_size(16)));

constexpr Words HALF = {128, 128, 128, 128, 128, 128, 128, 128};
constexpr Bytes NONE = {};

// A zero byte after each byte makes a 16-bit word of the same value, provided the low byte comes
// first in memory.
Words lower(Bytes b) {
    return Words(__builtin_shufflevector(b, NONE, 0, 16, 1, 17, 2, 18, 3, 19, 4, 20, 5, 21, 6, 22, 7, 23));
}
Words upper(Bytes b) {
    return Words(__builtin_shufflevector(b, NONE, 8, 16, 9, 17, 10, 18, 11, 19, 12, 20, 13, 21, 14, 22, 15, 23));
}
// Keeps only the low byte of each word: a value above 255 would wrap around, so callers must stay
// in range.
Bytes joined(Words low, Words high) {
    return __builtin_shufflevector(Bytes(low), Bytes(high), 0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22, 24, 26, 28, 30);
}

template <int PIXELS> Bytes load(const Pixel* from) {
    if constexpr (PIXELS == 4) {
        Bytes b;
        std::memcpy(&b, from, sizeof b);
        return b;
    }
    // One or two pixels go through a zeroed integer, so the row is not read past its end and the
    // unused lanes are zero.
    std::uint64_t few = 0;
    std::memcpy(&few, from, std::min(PIXELS, 2) * sizeof(Pixel));
    return Bytes(Longs{few, 0});
}
template <int PIXELS> void store(Pixel* to, Bytes b) {
    std::memcpy(static_cast<void*>(to), &b, PIXELS * sizeof(Pixel));
}

// With 255 * 255 + 128 = 65153, the shift gives 254, and (65153 + 254) >> 8 is 255 again. The
// largest product still fits 16 bits.
Words whole(Words product) { return (product + (product >> 8)) >> 8; } // a 255th, if half of one was added
Words times(Words a, Words b) { return whole(a * b + HALF); }
// As no channel exceeds its own opacity, the sum stays within 255: 128 at opacity 128 over 255
// gives 128 + 127.
Words over(Words under, Words top) {
    const Words alpha = __builtin_shufflevector(top, top, 3, 3, 3, 3, 7, 7, 7, 7);
    return top + times(under, 255 - alpha);
}

Words words(const Pixel& p) {
    const std::uint16_t r = p.r, g = p.g, b = p.b, a = p.a;
    return Words{r, g, b, a, r, g, b, a};
}

// Calls `work` for four pixels at a time, then for two and one.
template <class Work> void walk(int count, Work work) {
    // Seven pixels become calls at 0, 4 and 6. `x` is even in each call, which `Stretch::row`
    // relies on. `count` must not be negative, since the last two tests look only at its low bits.
    int x = 0;
    for (; x + 4 <= count; x += 4) work.template operator()<4>(x);
    if (count & 2) work.template operator()<2>(x), x += 2;
    if (count & 1) work.template operator()<1>(x);
}

} // namespace

void fill_row(Pixel* row, int count, Pixel colour) {
    if (colour.a == 0) return;
    // An opaque colour replaces what is there, so the row need not be read.
    if (colour.a == 255) {
        const Bytes four = joined(words(colour), words(colour));
        walk(count, [=]<int N>(int x) { store<N>(row + x, four); });
        return;
    }
    const Words top = words(colour), rest = 255 - Words{} - colour.a;
    walk(count, [=]<int N>(int x) {
        const Bytes under = load<N>(row + x);
        // For one or two pixels the upper half is not computed; `low` merely fills its place, and
        // `store` drops it.
        const Words low = top + times(lower(under), rest);
        store<N>(row + x, joined(low, N > 2 ? top + times(upper(under), rest) : low));
    });
}

void lay_row(Pixel* row, const Pixel* from, int count, Ink ink) {
    const auto lay = [=](auto inked) {
        walk(count, [=]<int N>(int x) {
            const Bytes under = load<N>(row + x), top = load<N>(from + x);
            const Words low = over(lower(under), inked(lower(top)));
            store<N>(row + x, joined(low, N > 2 ? over(upper(under), inked(upper(top))) : low));
        });
    };
    const Words colour = words({ink.r, ink.g, ink.b, ink.a});
    // White ink would multiply by one. Choosing here, once for the row, keeps the test out of the
    // loop.
    if (ink == Ink{255, 255, 255, 255})
        lay([](Words top) { return top; });
    else
        lay([=](Words top) { return times(top, colour); });
}

void shade_row(Pixel* row, int count, Floats at, Floats step) {
    using Whole = std::int32_t __attribute__((vector_size(16)));
    using Signed = std::int16_t __attribute__((vector_size(16)));
    const auto colour = [](Floats one, Floats other) {
        // Truncates to 32-bit integers, of which the shuffle keeps the low 16 bits, so channels
        // must fit a signed 16-bit number. Negative ones become 0 before the opacity is read.
        const auto a = Signed(__builtin_convertvector(one, Whole)), b = Signed(__builtin_convertvector(other, Whole));
        Signed both = __builtin_shufflevector(a, b, 0, 2, 4, 6, 8, 10, 12, 14);
        both = both < 0 ? Signed{} : both;
        const Signed alpha = __builtin_shufflevector(both, both, 3, 3, 3, 3, 7, 7, 7, 7);
        const Signed most = alpha > 255 ? Signed{} + 255 : alpha;
        return Words(both > most ? most : both); // no channel may outgrow the opacity that it was multiplied with
    };
    // The conversion truncates, so half is added once to make it round: 10.6 becomes 11.1, then
    // 11.
    at += 0.5f;
    for (int x = 0; x + 2 <= count; x += 2) {
        const Words top = colour(at, at + step);
        const Words shaded = over(lower(load<2>(row + x)), top);
        store<2>(row + x, joined(shaded, shaded));
        at += step + step;
    }
    if (count & 1) {
        const Words shaded = over(lower(load<1>(row + count - 1)), colour(at, at));
        store<1>(row + count - 1, joined(shaded, shaded));
    }
}

// The texture is kept by reference and must outlive this object. It must be at least two pixels
// wide, or `last` falls below the clamp's lower bound.
Stretch::Stretch(const Image& texture, double x, double step, int count)
    : texture_(texture), places_(std::size_t(count)), line_(std::size_t(texture.width() + 3) / 2) {
    // Both neighbours must exist, so the last pixel is the right one of a pair.
    const int last = texture.width() - 2;
    constexpr double FINE = 1 << 24;
    // Fixed point with 24 bits of fraction, counted from the first pixel's centre. For `x` = 2.25
    // it holds 1.75: left neighbour 1, with parts 64 and 192 of 256. The shift rounds down for
    // negative places too.
    auto at = std::int64_t((x - 0.5) * FINE);
    for (Place& place : places_) {
        const auto left = int(at >> 24);
        // Beyond either end, the whole weight goes to the edge pixel: the left one of the first
        // pair or the right one of the last.
        const auto right = std::uint16_t(left < 0      ? 0
                                         : left > last ? 256
                                                       : at >> 16 & 255),
                   rest = std::uint16_t(256 - right);
        place = {Words{rest, rest, rest, rest, right, right, right, right}, std::clamp(left, 0, last)};
        at += std::int64_t(step * FINE);
    }
}

// Mixes two texture rows into `line_`, then picks and mixes columns from it. `out` receives pixel
// `from` at its first place.
void Stretch::row(double y, int from, int to, Pixel* out) {
    if (from >= to) return;
    const int fine = int(std::floor((y - 0.5) * 256 + 0.5)), line = fine >> 8, last = texture_.height() - 1;
    const Pixel* above = &texture_.at(0, std::clamp(line, 0, last));
    const Pixel* below = &texture_.at(0, std::clamp(line + 1, 0, last));
    const Words lower_part = Words{} + std::uint16_t(fine & 255), upper_part = 256 - lower_part;
    const auto mixed = [&](Words a, Words b) { return (a * upper_part + b * lower_part + HALF) >> 8; };

    // The columns that are needed, an even first one; pixels may run from right to left.
    const auto [first, end] = std::minmax(places_[std::size_t(from)].left, places_[std::size_t(to - 1)].left);
    // Each element of `line_` holds two columns, so an odd start would put them in the wrong
    // halves.
    const int start = first & ~1;
    walk(std::min(end + 2, texture_.width()) - start, [&]<int N>(int x) {
        const Bytes a = load<N>(above + start + x), b = load<N>(below + start + x);
        Words* columns = &line_[std::size_t(start + x) / 2];
        columns[0] = mixed(lower(a), lower(b));
        if (N > 2) columns[1] = mixed(upper(a), upper(b));
    });
    const auto* columns = reinterpret_cast<const std::uint16_t*>(line_.data());
    // `left` may be odd, and the pair then straddles two elements; hence the copy from an
    // unaligned place.
    const auto pair = [&](const Place& place) {
        Words both;
        std::memcpy(&both, columns + std::ptrdiff_t(place.left) * 4, sizeof both);
        return both * place.parts;
    };
    // Adds the left neighbours' shares to the right ones'. The weights sum to 256, so even 255 *
    // 256 + 128 fits 16 bits.
    const auto two = [&](const Place& one, const Place& other) {
        const Words a = pair(one), b = pair(other);
        return (__builtin_shufflevector(a, b, 0, 1, 2, 3, 8, 9, 10, 11) +
                __builtin_shufflevector(a, b, 4, 5, 6, 7, 12, 13, 14, 15) + HALF) >>
               8;
    };
    walk(to - from, [&]<int N>(int x) {
        const Place* at = &places_[std::size_t(from + x)];
        // A single pixel is mixed with itself, so that `places_` is not read past its end.
        const Words low = two(at[0], at[N > 1 ? 1 : 0]);
        store<N>(out + x, joined(low, N > 2 ? two(at[2], at[3]) : low));
    });
}

} // namespace quorvane
