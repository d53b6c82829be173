/*
 * Keeps a picture between frames and repaints only the tiles drawn from something else than last
 * time. paint() has the draw list sorted into strips, and compare() folds the pieces over each
 * tile into a sum, sets it beside the last one and joins changed tiles into areas. Only then are
 * those areas painted, on several threads if they are large enough together.
 */
#include "scene/painter.h"

#include "scene/raster.h"
#include "scene/rows.h"
#include "scene/texture.h"

#include <algorithm>
#include <bit>
#include <cstring>

namespace quorvane {
namespace {

// Two sums differ if what they were made of does, but for one case in billions of billions.
class Sum {
  public:
    explicit Sum(std::uint64_t start) : value_(start) {}
    // Order counts: the same pieces drawn in another order give another sum, as they must where
    // they overlap.
    void add(std::uint64_t more) { value_ = (std::rotl(value_, 23) ^ more) * 0x9E3779B97F4A7C15; }
    void add(const Vertex& v) {
        std::uint64_t halves[2];
        // Takes the first 16 bytes as they lie. A field beyond them counts only if it is added by
        // name, as v is.
        std::memcpy(halves, &v, sizeof halves);
        add(halves[0]);
        add(halves[1] ^ std::uint64_t(std::bit_cast<std::uint32_t>(v.v)) << 17);
    }
    std::uint64_t value() const { return value_; }

  private:
    std::uint64_t value_;
};

std::uint64_t sum_of(const DrawList& list, const Piece& piece) {
    const Corners at = corners(list, piece);
    Sum sum(list.batches[std::size_t(piece.batch)].texture->id);
    sum.add(std::uint64_t(piece.area.x) << 32 | std::uint32_t(piece.area.w));
    sum.add(std::uint64_t(piece.area.y) << 32 | std::uint32_t(piece.area.h));
    sum.add(at.a);
    sum.add(at.b);
    sum.add(at.c);
    if (piece.kind != Piece::Triangle) sum.add(at.d);
    return sum.value();
}

} // namespace

void Painter::compare(const DrawList& list, const Strip& strip, Row& row) const {
    // Rounded up: a width of 130 has three tiles. Sums start at 1 while resize() below fills new
    // ones with 0, so in a new row even a tile without pieces counts as changed and gets painted.
    row.next.assign(std::size_t((strip.area.w + TILE - 1) / TILE), 1);
    for (const Piece& piece : strip.pieces) {
        const std::uint64_t sum = sum_of(list, piece);
        // A piece at 60 that is 10 wide ends at pixel 69, so it counts for tiles 0 and 1. Pieces
        // must lie within the strip, or the index leaves the row.
        const int last = (piece.area.x + piece.area.w - 1) / TILE;
        for (int tile = piece.area.x / TILE; tile <= last; ++tile) {
            std::uint64_t& all = row.next[std::size_t(tile)];
            Sum joined(all);
            joined.add(sum);
            all = joined.value();
        }
    }
    row.sums.resize(row.next.size());
    row.changed.clear();
    for (int tile = 0; tile < int(row.next.size()); ++tile) {
        if (row.next[std::size_t(tile)] == row.sums[std::size_t(tile)]) continue;
        const PixelRect area = PixelRect{tile * TILE, strip.area.y, TILE, strip.area.h}.common(strip.area);
        if (!row.changed.empty() && row.changed.back().x + row.changed.back().w == area.x)
            row.changed.back().w += area.w;
        else
            row.changed.push_back(area);
    }
    row.sums.swap(row.next);
}

std::span<const PixelRect> Painter::paint(const DrawList& list) {
    if (picture_.width() != list.width || picture_.height() != list.height) {
        picture_ = Image(list.width, list.height);
        // Without old sums every tile differs, so the new picture is painted whole.
        rows_.clear();
    }
    sort_pieces(list, strips_);
    rows_.resize(strips_.size());
    changed_.clear();
    int pixels = 0;
    for (std::size_t i = 0; i < strips_.size(); ++i) {
        compare(list, strips_[i], rows_[i]);
        for (const PixelRect& area : rows_[i].changed) {
            changed_.push_back(area);
            pixels += area.w * area.h;
        }
    }
    constexpr int WORTH_WAKING = 200'000; // pixels that take longer than other threads need to begin
    paint_strips(list, strips_, pixels > WORTH_WAKING, [&](const Strip& strip) {
        // The strip's address gives its index, so paint_strips() must hand over the elements of
        // strips_ themselves, not copies.
        for (const PixelRect& area : rows_[std::size_t(&strip - strips_.data())].changed) {
            if (!strip.covered)
                for (int y = area.y; y < area.y + area.h; ++y) fill_row(&picture_.at(area.x, y), area.w, {0, 0, 0});
            quorvane::paint(list, strip, area, picture_);
        }
    });
    return changed_;
}

} // namespace quorvane
