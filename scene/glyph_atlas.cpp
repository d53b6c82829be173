/*
 * A glyph is drawn when a Cut is first asked for it, copied into a page and remembered, so later
 * requests end at the Cut. made() fetches the pixels and tries the last page, opening a new one
 * when that is full. start() may drop cuts and pages together, so it must run before a frame takes
 * any of them: references from before such a clearing are dead.
 */
#include "scene/glyph_atlas.h"

#include <algorithm>

namespace quorvane {
namespace {

constexpr size_t MOST_PAGES = 16;
constexpr int GAP = 1; // turned and scaled glyphs are sampled a little beyond their edge

} // namespace

// Filled in shelves from the top.
class GlyphAtlas::Page : public Texture {
  public:
    Page() : image_(SIDE, SIDE) {
        for (int y = 0; y < 4; ++y)
            for (int x = 0; x < 4; ++x) image_.at(x, y) = {255, 255, 255, 255};
    }

    const Image& pixels() override { return image_; }
    PixelRect used() override { return {0, 0, SIDE, std::min(y_ + shelf_, SIDE)}; }

    bool place(const GlyphPixels& pixels, Glyph& glyph) {
        const int width = pixels.width + GAP, height = pixels.height + GAP;
        // The shelf is full, so the next begins below its highest glyph. On a new page a 10 by 12
        // glyph goes to (5, 0) and leaves x_ at 16 and shelf_ at 13; the second shelf would then
        // start at y 13.
        if (x_ + width > SIDE) {
            y_ += shelf_;
            x_ = GAP;
            shelf_ = 0;
        }
        if (y_ + height > SIDE || x_ + width > SIDE) return false;
        for (int y = 0; y < pixels.height; ++y) {
            const std::uint8_t* from = pixels.coverage.data() + std::ptrdiff_t(y) * pixels.width;
            Pixel* to = &image_.at(x_, y_ + y);
            for (int x = 0; x < pixels.width; ++x) to[x] = {from[x], from[x], from[x], from[x]};
        }
        glyph.page = this;
        glyph.x = std::int16_t(x_);
        glyph.y = std::int16_t(y_);
        note_change({x_ - GAP, std::max(y_ - GAP, 0), width + GAP, height + GAP});
        x_ += width;
        shelf_ = std::max(shelf_, height);
        return true;
    }

  private:
    void note_change(PixelRect part) {
        // No width means that nothing is noted yet; joining with that empty rectangle would
        // stretch the change to its corner.
        if (changed.w == 0) {
            changed = part;
            return;
        }
        const int right = std::max(changed.x + changed.w, part.x + part.w);
        const int bottom = std::max(changed.y + changed.h, part.y + part.h);
        changed.x = std::min(changed.x, part.x);
        changed.y = std::min(changed.y, part.y);
        changed.w = right - changed.x;
        changed.h = bottom - changed.y;
    }

    Image image_;
    int x_ = 4 + GAP;
    int y_ = 0;
    // As high as the white spot and its gap, so that the second shelf starts below them even if
    // the first holds lower glyphs.
    int shelf_ = 4 + GAP;
};

GlyphAtlas& GlyphAtlas::get() {
    static GlyphAtlas atlas;
    return atlas;
}

void GlyphAtlas::start(double scale) {
    if (scale == scale_ && pages_.size() <= MOST_PAGES) return;
    scale_ = scale;
    cuts_.clear();
    pages_.clear();
}

GlyphAtlas::Cut& GlyphAtlas::cut(int size, bool bold) {
    auto& cut = cuts_[size * 2 + bold];
    if (!cut) cut.reset(new Cut(this, size, bold));
    return *cut;
}

Texture* GlyphAtlas::white_page(Texture* in_use) {
    if (pages_.empty()) pages_.push_back(std::make_unique<Page>());
    for (const auto& page : pages_)
        if (page.get() == in_use) return in_use;
    return pages_.back().get();
}

const GlyphAtlas::Glyph& GlyphAtlas::Cut::other(char32_t c, const Sign& sign, int shift) {
    // U+00E9 at shift 2 has the key 233 * 4 + 2 = 934. A shift outside 0 to 3 would meet another
    // character's keys.
    const auto [place, added] = others_.try_emplace(std::uint64_t(c) * SHIFTS + unsigned(shift));
    if (added) place->second = atlas_->made(sign, size_, shift, bold_);
    return place->second;
}

GlyphAtlas::Glyph GlyphAtlas::made(const Sign& sign, int size, int shift, bool bold) {
    const GlyphPixels pixels = Faces::get().pixels(sign, size, shift, bold);
    Glyph glyph{nullptr,
                0,
                0,
                std::int16_t(pixels.width),
                std::int16_t(pixels.height),
                std::int16_t(pixels.left),
                std::int16_t(pixels.top)};
    // A glyph larger than a page is left out.
    if (pixels.coverage.empty() || pixels.width >= SIDE - 8 || pixels.height >= SIDE - 8) return glyph;
    if (pages_.empty() || !pages_.back()->place(pixels, glyph)) {
        pages_.push_back(std::make_unique<Page>());
        // This fits: at most 1015 pixels and the gap make 1016, which from x 5 reach 1021 of 1024.
        pages_.back()->place(pixels, glyph);
    }
    return glyph;
}

} // namespace quorvane
