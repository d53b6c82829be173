// The fonts behind all text: which glyph shows a character, how far it advances, what stands between two characters,
// and its pixels at a device size. Inter comes first, DejaVu Sans has the signs that Inter lacks, and the padlock is
// our own. Only text measuring and the glyph atlas use this; pages need no more than `text.h`.
#pragma once

#include "scene/style.h"

#include <array>
#include <cstdint>
#include <memory>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace quorvane {

// A character as it is drawn. Advances are in units of the first font, `Faces::per_em` for a size of 1.
struct Sign {
    enum Font : std::uint8_t { Unseen, Inter, DejaVu, Padlock }; // unseen: line feeds, variation marks and their like

    std::uint32_t glyph = 0;
    std::int32_t advance = 0;
    Font font = Unseen;
    bool missing = false; // no font has the character, so this is the sign "�" in its place
};

// Coverage of one glyph, 0 to 255, and where its upper left corner lies from the pen, in device pixels.
struct GlyphPixels {
    int width = 0;
    int height = 0;
    int left = 0;
    int top = 0; // downwards from the baseline, so mostly negative
    std::vector<std::uint8_t> coverage;
};

class Faces {
  public:
    static Faces& get();

    double per_em() const { return per_em_; }
    const Sign& sign(char32_t c) { return c < 128 ? latin_[c] : other_sign(c); }
    // What a pair of neighbours adds to or takes from the advance of the first.
    int kerning(char32_t before, char32_t after) {
        if (before < 128 && after < 128) {
            const std::int16_t known = latin_kerning_[before * 128 + after];
            if (known != UNKNOWN) return known;
        }
        return other_kerning(before, after);
    }
    // A letter and an accent that follows it as one character, or 0.
    char32_t composed(char32_t letter, char32_t accent) const;

    // `size` in 1/64 device pixels; `shift` moves the glyph right by as many quarters of a pixel.
    GlyphPixels pixels(const Sign& sign, int size, int shift, bool bold) const;

    ~Faces();

  private:
    struct Font;
    static constexpr std::int16_t UNKNOWN = INT16_MIN;

    Faces();
    Sign look_up(char32_t c) const;
    const Sign& other_sign(char32_t c);
    int other_kerning(char32_t before, char32_t after);

    std::unique_ptr<Font> inter_;
    std::unique_ptr<Font> inter_bold_;
    std::unique_ptr<Font> dejavu_;
    double per_em_ = 1;
    std::array<Sign, 128> latin_;
    std::vector<std::int16_t> latin_kerning_;
    std::unordered_map<char32_t, Sign> signs_;
    std::unordered_map<std::uint64_t, int> kernings_;
};

// Walks a text glyph by glyph, for measuring and for drawing alike.
class GlyphWalk {
  public:
    explicit GlyphWalk(std::string_view text) : faces_(Faces::get()), begin_(text.data()), rest_(text) {}

    // Steps onto the next character; false at the end.
    bool next();

    const Sign& sign() const { return *sign_; }
    char32_t character() const { return character_; }
    std::int64_t x() const { return x_; }                                  // of the glyph's pen, in units
    std::int64_t after() const { return x_ + sign_->advance; }             // its end, without what the next one changes
    std::size_t at() const { return at_; }                                 // its first byte
    std::size_t end() const { return std::size_t(rest_.data() - begin_); } // the byte behind it

  private:
    void join(); // gives an Arabic letter the shape it takes between its neighbours

    Faces& faces_;
    const char* begin_;
    std::string_view rest_;
    const Sign* sign_ = nullptr;
    char32_t character_ = 0;
    std::int64_t x_ = 0;
    std::size_t at_ = 0;
};

} // namespace quorvane
