// Hebrew and Arabic are read from right to left, numbers and Latin words among them from left to right. A text is kept
// and measured in the order in which it is read; here its line learns where each glyph stands.
#pragma once

#include "scene/faces.h"

#include <algorithm>
#include <string_view>
#include <vector>

namespace quorvane {

// Whether a text may hold letters that are read from right to left. All others stand as they are written.
inline bool may_turn(std::string_view text) {
    // What begins a character from U+0580 to U+07FF.
    return std::ranges::any_of(text, [](char c) { return c >= '\xD6' && c <= '\xDF'; });
}

// Whether the line as a whole begins at its right end, as a Hebrew or an Arabic name does. A line with other letters is
// one of the page's own, with such a name in it.
bool reads_leftwards(std::string_view line);

// Walks a line from its left end to its right one, as it is drawn.
class LineWalk {
  public:
    LineWalk(std::string_view line, bool leftwards);
    explicit LineWalk(std::string_view line) : LineWalk(line, reads_leftwards(line)) {}

    bool next() { return ++place_ <= order_.size(); }

    const Sign& sign() const { return *glyph().sign; }
    char32_t character() const { return glyph().character; }
    std::int64_t x() const { return glyph().x; } // of the glyph's pen, in the units of `GlyphWalk`
    std::int64_t left() const { return glyph().left; }
    std::int64_t right() const { return glyph().left + glyph().width; }
    bool leftwards() const { return glyph().leftwards; }
    std::size_t at() const { return glyph().at; }   // its first byte
    std::size_t end() const { return glyph().end; } // the byte behind it

  private:
    struct Glyph {
        char32_t character = 0;
        const Sign* sign = nullptr;
        std::int64_t x = 0, left = 0, width = 0;
        std::size_t at = 0, end = 0;
        bool leftwards = false;
    };
    const Glyph& glyph() const { return glyphs_[order_[place_ - 1]]; }

    std::vector<Glyph> glyphs_; // as they are read
    std::vector<std::size_t> order_;
    std::size_t place_ = 0;
};

} // namespace quorvane
