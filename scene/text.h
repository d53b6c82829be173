// Text as measures: widths, caret places, lines that fit. Lengths are UI units, positions in a text are bytes and never
// split a character. Widths grow evenly with the size and are the same in both faces, so neither a bold choice nor the
// window's scale moves a layout. Broken UTF-8 measures and shows as "�".
#pragma once

#include "scene/style.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

// A line stands `LINE_HEIGHT` × size below the one before; its baseline lies `ASCENT` × size below its top.
constexpr double LINE_HEIGHT = 1.21;
constexpr double ASCENT = 0.969;

double text_width(std::string_view text, double size);

// The longest beginning of `text` that is at most `width` wide, in bytes.
size_t text_fitting(std::string_view text, double size, double width);

// `text`, or as much of it as fits before an "…".
std::string text_ended(std::string_view text, double size, double width);

// The place between two characters that is nearest to `x` from the text's left edge.
size_t text_place(std::string_view text, double size, double x);

// How far from the text's left edge the caret stands at a place. Within what is read from right to left, it stands to
// the left of the character before it.
double text_caret(std::string_view text, double size, size_t place);

// Where the characters between two places stand: side by side, unless only some of them are read from right to left.
struct TextStretch {
    double x = 0;
    double width = 0;
};
std::vector<TextStretch> text_stretches(std::string_view text, double size, size_t from, size_t to);

// One line of a wrapped text: the bytes from `begin` to `end`, without the blank or line feed that ended it.
struct TextLine {
    size_t begin = 0;
    size_t end = 0;
    double width = 0;

    std::string_view of(std::string_view text) const { return text.substr(begin, end - begin); }
};

// Breaks at blanks and line feeds, inside a word only when it alone is too wide. A last word of up to three letters is
// not left alone on its line. There is always at least one line.
std::vector<TextLine> text_lines(std::string_view text, double size, double width);

// Whether the faces or one of their fallbacks can show a character.
bool has_glyph(char32_t character);

} // namespace quorvane
