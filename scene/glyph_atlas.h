// The texture pages that hold drawn glyphs at the device's size, each in four sideways positions so that letters stay
// evenly spaced. Every page also has a white spot, from which plain shapes are filled: text and shapes share their
// batches.
#pragma once

#include "base/geometry.h"
#include "scene/faces.h"
#include "scene/texture.h"

#include <array>
#include <memory>
#include <unordered_map>
#include <vector>

namespace quorvane {

class GlyphAtlas {
  public:
    static constexpr int SIDE = 1024;
    static constexpr Vec2 WHITE{2.0 / SIDE, 2.0 / SIDE};
    static constexpr int SHIFTS = 4;

    struct Glyph {
        Texture* page = nullptr; // none when there is nothing to see
        std::int16_t x = 0, y = 0, width = 0, height = 0;
        std::int16_t left = 0, top = 0; // from the pen to the upper left corner
    };

    // All glyphs of one face and size that were drawn so far.
    class Cut {
      public:
        const Glyph& glyph(char32_t c, const Sign& sign, int shift) {
            if (c < 128) {
                Glyph& known = latin_[c * SHIFTS + unsigned(shift)];
                if (known.left != UNKNOWN) return known;
                return known = atlas_->made(sign, size_, shift, bold_);
            }
            return other(c, sign, shift);
        }

      private:
        friend class GlyphAtlas;
        static constexpr std::int16_t UNKNOWN = INT16_MIN;
        Cut(GlyphAtlas* atlas, int size, bool bold) : atlas_(atlas), size_(size), bold_(bold) {
            latin_.fill({.left = UNKNOWN});
        }
        const Glyph& other(char32_t c, const Sign& sign, int shift);

        GlyphAtlas* atlas_;
        int size_;
        bool bold_;
        std::array<Glyph, 128 * SHIFTS> latin_;
        std::unordered_map<std::uint64_t, Glyph> others_;
    };

    static GlyphAtlas& get();

    // Before a frame: another scale needs other glyphs, and too many pages mean that most of them are of the past.
    void start(double scale);
    // `size` in 1/64 device pixels.
    Cut& cut(int size, bool bold);
    // Any page will do for a plain shape; the one in use saves a batch.
    Texture* white_page(Texture* in_use);

  private:
    class Page;
    GlyphAtlas() = default;
    Glyph made(const Sign& sign, int size, int shift, bool bold);

    double scale_ = 0;
    std::vector<std::unique_ptr<Page>> pages_;
    std::unordered_map<int, std::unique_ptr<Cut>> cuts_;
};

} // namespace quorvane
