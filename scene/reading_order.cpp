#include "scene/reading_order.h"

#include "base/text.h"

#include <fribidi.h>
#include <numeric>

namespace quorvane {
namespace {

// Pages put two blanks between things that do not belong together, such as a name and its price.
constexpr std::string_view GAP = "  ";

} // namespace

bool reads_leftwards(std::string_view line) {
    if (!may_turn(line) || line.find(GAP) != std::string_view::npos) return false;
    if (!FRIBIDI_IS_RTL(fribidi_get_bidi_type(next_char(line)))) return false;
    while (!line.empty())
        if (fribidi_get_bidi_type(next_char(line)) == FRIBIDI_TYPE_LTR) return false;
    return true;
}

LineWalk::LineWalk(std::string_view line, bool leftwards) {
    std::vector<FriBidiChar> characters;
    for (GlyphWalk walk(line); walk.next();) {
        // What a pair of neighbours adds belongs to the first.
        if (!glyphs_.empty()) glyphs_.back().width = walk.x() - glyphs_.back().left;
        glyphs_.push_back(
            {walk.character(), &walk.sign(), walk.x(), walk.x(), walk.sign().advance, walk.at(), walk.end()});
        const bool in_gap =
            line.substr(walk.at()).starts_with(GAP) || (walk.at() > 0 && line.substr(walk.at() - 1).starts_with(GAP));
        // Nothing is turned across a tab.
        characters.push_back(in_gap ? U'\t' : walk.character());
    }
    const auto count = static_cast<FriBidiStrIndex>(glyphs_.size());
    std::vector<FriBidiStrIndex> places(glyphs_.size());
    std::vector<FriBidiLevel> levels(glyphs_.size());
    FriBidiParType whole = leftwards ? FRIBIDI_PAR_RTL : FRIBIDI_PAR_LTR;
    if (!fribidi_log2vis(characters.data(), count, &whole, nullptr, nullptr, places.data(), levels.data()))
        std::iota(places.begin(), places.end(), 0); // no memory
    order_.assign(places.begin(), places.end());

    std::int64_t left = 0;
    for (const std::size_t i : order_) {
        Glyph& glyph = glyphs_[i];
        glyph.leftwards = FRIBIDI_LEVEL_IS_RTL(levels[i]);
        glyph.left = left;
        left += glyph.width;
        glyph.x = glyph.leftwards ? left - glyph.sign->advance : glyph.left;
        FriBidiChar mirrored = 0;
        if (!glyph.leftwards || !fribidi_get_mirror_char(glyph.character, &mirrored)) continue;
        glyph.character = mirrored;
        glyph.sign = &Faces::get().sign(mirrored);
    }
    // Vowel signs stand on the letter that they follow.
    for (std::size_t i = 1; i < glyphs_.size(); ++i)
        if (glyphs_[i].leftwards && glyphs_[i].sign->advance == 0) glyphs_[i].x = glyphs_[i].left = glyphs_[i - 1].x;
}

} // namespace quorvane
