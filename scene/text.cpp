/*
 * Measures, cuts and wraps text, and translates between byte offsets and horizontal positions.
 * Sums and comparisons of glyph widths are mostly in whole font units and become pixels at the
 * end. Text that may run right to left takes a separate path through `LineWalk`, where glyphs come
 * in the order they stand on the line, while plain text uses `GlyphWalk`. Offsets handed in or out
 * count bytes, not letters.
 */
#include "scene/text.h"

#include "base/text.h"
#include "scene/faces.h"
#include "scene/reading_order.h"

#include <cmath>
#include <limits>

namespace quorvane {
namespace {

// Widths are whole font units inside, so that a text measured whole and one measured line by line agree exactly. A
// width that was itself measured must hold its text again, hence the small allowance.
std::int64_t units(double length, double size) {
    // With 1000 units to the em, 10 pixels at size 20 give 500.05, which is floored to 500.
    const double wide = (length + 0.001) / size * Faces::get().per_em();
    // A length too large for the integer, or one that is no number, counts as unlimited room.
    return wide < 1e15 ? static_cast<std::int64_t>(std::floor(wide)) : std::numeric_limits<std::int64_t>::max();
}

double length(std::int64_t units, double size) { return static_cast<double>(units) * size / Faces::get().per_em(); }

} // namespace

double text_width(std::string_view text, double size) {
    GlyphWalk walk(text);
    std::int64_t end = 0;
    while (walk.next()) end = walk.after();
    return length(end, size);
}

// Gives the bytes before the first glyph that passes the width, or the whole length if none does.
size_t text_fitting(std::string_view text, double size, double width) {
    const std::int64_t room = units(width, size);
    GlyphWalk walk(text);
    while (walk.next()) {
        if (walk.after() <= room) continue;
        std::string_view fits = text.substr(0, walk.at());
        // An Arabic letter gets wider where it ends the text.
        while (may_turn(fits) && text_width(fits, size) > width + 0.001) fits = left(fits, quorvane::length(fits) - 1);
        return fits.size();
    }
    return text.size();
}

std::string text_ended(std::string_view text, double size, double width) {
    constexpr std::string_view MORE = "…";
    if (text_width(text, size) <= width + 0.001) return std::string(text);
    // The room for the dots is taken off first. If that leaves less than nothing, no letter fits
    // and the dots stand alone, even where they are wider than `width`.
    std::string_view kept = text.substr(0, text_fitting(text, size, width - text_width(MORE, size)));
    while (!kept.empty() && kept.back() == ' ') kept.remove_suffix(1);
    return std::string(kept).append(MORE);
}

size_t text_place(std::string_view text, double size, double x) {
    if (may_turn(text)) {
        for (LineWalk walk(text); walk.next();) {
            if (x >= length(walk.right(), size)) continue;
            const bool on_left = x < length(walk.left() + walk.right(), size) / 2;
            // The half of the glyph that was hit decides between its two ends. On a leftwards
            // glyph from 10 to 20, an x of 12 lies in the left half, which is where the glyph
            // ends, so the place is behind it.
            return on_left == walk.leftwards() ? walk.end() : walk.at();
        }
        return text.size();
    }
    GlyphWalk walk(text);
    while (walk.next())
        if (x < length(walk.x() + walk.after(), size) / 2) return walk.at();
    return text.size();
}

double text_caret(std::string_view text, double size, size_t place) {
    if (!may_turn(text)) return text_width(text.substr(0, place), size);
    for (LineWalk walk(text); walk.next();) {
        // Place 0 has no glyph before it, so it takes the edge where the first glyph begins. Other
        // places take the far edge of the glyph before them, which settles the side where two
        // directions meet.
        if (place == 0 && walk.at() == 0) return length(walk.leftwards() ? walk.right() : walk.left(), size);
        if (walk.at() < place && place <= walk.end())
            return length(walk.leftwards() ? walk.left() : walk.right(), size);
    }
    return 0;
}

std::vector<TextStretch> text_stretches(std::string_view text, double size, size_t from, size_t to) {
    if (!may_turn(text)) {
        const double x = text_caret(text, size, from);
        return {{x, text_caret(text, size, to) - x}};
    }
    // A range of bytes may fall apart on the line where directions mix. Neighbouring glyphs within
    // it share one stretch, and a glyph outside it ends the stretch.
    std::vector<TextStretch> stretches;
    bool goes_on = false;
    for (LineWalk walk(text); walk.next();) {
        const bool within = walk.at() < to && walk.end() > from;
        if (within && !goes_on) stretches.push_back({length(walk.left(), size), 0});
        if (within) stretches.back().width = length(walk.right(), size) - stretches.back().x;
        goes_on = within;
    }
    return stretches;
}

namespace {

// A number alone on the last line reads as if it stood for nothing: the word before comes along.
void keep_last_words_together(std::vector<TextLine>& lines, std::string_view text, double size, double width) {
    constexpr size_t LONELY = 3; // letters
    if (lines.size() < 2) return;
    TextLine& last = lines.back();
    TextLine& before = lines[lines.size() - 2];
    // Only a line that began after a blank is joined, not one after a line break or a hyphen. The
    // length counts bytes.
    if (last.begin == last.end || last.end - last.begin > LONELY || text[last.begin - 1] != ' ') return;

    const std::string_view words = before.of(text);
    const size_t blank = words.rfind(' ');
    if (blank == std::string_view::npos) return;
    // In "costs about" before "50", the blank is at 5 and `kept` is 5, so the lines become "costs"
    // and "about 50". With nothing but blanks before the word, `kept` is 0 and the lines stay, as
    // the upper one would be left empty.
    const size_t kept = words.find_last_not_of(' ', blank) + 1;
    const auto line = [&](size_t begin, size_t end) {
        return TextLine{begin, end, text_width(text.substr(begin, end - begin), size)};
    };
    const TextLine moved = line(before.begin + blank + 1, last.end);
    if (kept == 0 || moved.width > width) return;
    before = line(before.begin, before.begin + kept);
    last = moved;
}

} // namespace

// Fills each line as far as it goes, then starts a new walk behind the break. A width of zero or
// less means no limit, so only line breaks divide the text. Empty text gives one empty line, and a
// line break at the very end adds one.
std::vector<TextLine> text_lines(std::string_view text, double size, double width) {
    const std::int64_t room = width > 0 ? units(width, size) : std::numeric_limits<std::int64_t>::max();
    std::vector<TextLine> lines;
    size_t begin = 0;
    for (;;) {
        GlyphWalk walk(text.substr(begin));
        size_t end = text.size(); // of the line that is being filled
        size_t next = text.size();
        bool more = false;
        // Leaves out blanks until a glyph follows them, so trailing blanks do not count towards a
        // line's width.
        std::int64_t wide = 0;
        // The last blank where the line may end.
        bool blank = false;
        size_t blank_at = 0, blank_end = 0;
        std::int64_t blank_x = 0;
        bool in_blanks = false;
        // Behind the last hyphen, where a word may end that is wider than a line.
        size_t hyphen_end = 0;
        std::int64_t hyphen_x = 0;

        while (walk.next()) {
            const size_t at = begin + walk.at();
            if (walk.character() == U'\n') {
                end = in_blanks ? blank_at : at;
                next = begin + walk.end();
                more = true;
                break;
            }
            if (walk.character() == U' ') {
                if (!in_blanks) {
                    blank_at = at;
                    blank_x = wide;
                }
                in_blanks = blank = true;
                blank_end = begin + walk.end();
                continue;
            }
            in_blanks = false;
            if (walk.after() > room) {
                // Leading blanks are no place to end: the line would be empty.
                if (blank && blank_at > begin) {
                    // With room for four equal glyphs, "ab cd" overflows at "d" and ends at the
                    // blank: "ab" stays and the next line starts at "cd". The whole run of blanks
                    // between them is skipped.
                    end = blank_at;
                    next = blank_end;
                    wide = blank_x;
                    more = true;
                    break;
                }
                // A first glyph wider than the line is kept all the same, or the next line would
                // start at the same place for ever.
                if (at > begin) {
                    // Only a word without a usable blank before it is split. With room for seven
                    // equal glyphs, "well-known" breaks behind its hyphen; without a hyphen it
                    // would break before the glyph that overflows.
                    end = next = hyphen_end > 0 ? hyphen_end : at;
                    if (hyphen_end > 0) wide = hyphen_x;
                    more = true;
                    break;
                }
            }
            wide = walk.after();
            // A hyphen that opens the line is no place to break, as it would stand there alone.
            if (walk.character() == U'-' && at > begin) {
                hyphen_end = begin + walk.end();
                hyphen_x = wide;
            }
        }
        if (!more && in_blanks) end = blank_at; // blanks at the very end take no room
        lines.push_back({begin, end, length(wide, size)});
        if (!more) break;
        begin = next;
    }
    keep_last_words_together(lines, text, size, width);
    return lines;
}

bool has_glyph(char32_t character) { return !Faces::get().sign(character).missing; }

} // namespace quorvane
