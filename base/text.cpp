/*
 * Counting, cutting, changing case and comparing share one decoder, next_char, which takes a
 * character off the front of a view, so they agree on what one character is even in broken text.
 * Trimming, splitting and replacing work on bytes instead. What comes back as a string_view points
 * into the caller's text and must not outlive it. fill walks a pattern once and hands each
 * directive with its value to Filling::append, which pads "%s" by characters and leaves the other
 * number formats to snprintf.
 */
#include "base/text.h"

#include <algorithm>
#include <cassert>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <utf8proc.h>

namespace quorvane {

namespace {

constexpr char32_t BROKEN = 0xFFFD;

bool is_blank(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }

template <class Number> Number parsed(std::string_view text, Number otherwise) {
    text = trimmed(text);
    // from_chars takes a minus but no plus, so "+5" would otherwise count as no number.
    if (text.starts_with('+')) text.remove_prefix(1);
    const char* end = text.data() + text.size();
    Number value = 0;
    const auto result = std::from_chars(text.data(), end, value);
    // Both tests are needed: "12 km" parses without an error but stops before the end. Empty and
    // overflowing texts fail with an error.
    return result.ec == std::errc() && result.ptr == end ? value : otherwise;
}

} // namespace

char32_t next_char(std::string_view& text) {
    // char may be signed, and the range tests below need values from 0 to 255.
    const auto byte = [&](size_t i) { return static_cast<uint8_t>(text[i]); };
    const uint8_t first = byte(0);
    if (first < 0x80) {
        text.remove_prefix(1);
        return first;
    }
    // C0 and C1 could only begin overlong forms, and F5 and up would pass U+10FFFF. They get 0, as
    // does a continuation byte without a lead.
    const int size = first >= 0xC2 && first < 0xE0   ? 2
                     : first >= 0xE0 && first < 0xF0 ? 3
                     : first >= 0xF0 && first < 0xF5 ? 4
                                                     : 0;
    // A broken character costs one byte, not its announced size, so a good character right behind
    // it is still read.
    if (size == 0 || text.size() < static_cast<size_t>(size)) {
        text.remove_prefix(1);
        return BROKEN;
    }
    // The shift leaves the lead byte's payload: 0x1F, 0x0F or 0x07 for 2, 3 or 4 bytes. "é" is C3
    // A9: 0x03, then 0x03 << 6 | 0x29 = 0xE9.
    char32_t c = first & (0x7F >> size);
    for (int i = 1; i < size; ++i) {
        if ((byte(i) & 0xC0) != 0x80) {
            text.remove_prefix(1);
            return BROKEN;
        }
        c = c << 6 | (byte(i) & 0x3F);
    }
    // Two-byte forms need no test here, because C0 and C1 are already refused. Surrogates and
    // values such as F4 90 80 80, which gives 0x110000, are refused below.
    const bool overlong = (size == 3 && c < 0x800) || (size == 4 && c < 0x10000);
    if (overlong || (c >= 0xD800 && c < 0xE000) || c > 0x10FFFF) {
        text.remove_prefix(1);
        return BROKEN;
    }
    text.remove_prefix(size);
    return c;
}

void append_char(std::string& text, char32_t c) {
    if (c < 0x80) {
        text += static_cast<char>(c);
    } else if (c < 0x800) {
        text += static_cast<char>(0xC0 | c >> 6);
        text += static_cast<char>(0x80 | (c & 0x3F));
    } else if (c < 0x10000) {
        // U+20AC becomes E2 82 AC: the top 4 bits, then twice 6 bits, each under its marker.
        text += static_cast<char>(0xE0 | c >> 12);
        text += static_cast<char>(0x80 | (c >> 6 & 0x3F));
        text += static_cast<char>(0x80 | (c & 0x3F));
    } else {
        text += static_cast<char>(0xF0 | c >> 18);
        text += static_cast<char>(0x80 | (c >> 12 & 0x3F));
        text += static_cast<char>(0x80 | (c >> 6 & 0x3F));
        text += static_cast<char>(0x80 | (c & 0x3F));
    }
}

int length(std::string_view text) {
    int count = 0;
    for (; !text.empty(); ++count) next_char(text);
    return count;
}

std::string_view cut(std::string_view text, int from, int count) {
    for (int i = 0; i < from && !text.empty(); ++i) next_char(text);
    std::string_view rest = text;
    for (int i = 0; i < count && !rest.empty(); ++i) next_char(rest);
    // What is kept is the text less the bytes still unread. cut("naïve", 1, 2) has "aïve", 5
    // bytes, less "ve", 2 bytes, which leaves "aï".
    return text.substr(0, text.size() - rest.size());
}

// "ß" stays within a word of capitals, and so do Georgian letters: headings there are not set in capitals, and no font
// of ours has them.
char32_t to_upper(char32_t c) {
    if (c < 0x80) return c >= 'a' && c <= 'z' ? c - 32 : c;
    const bool stays = c == U'ß' || (c >= 0x10D0 && c <= 0x10FF);
    return stays ? c : static_cast<char32_t>(utf8proc_toupper(static_cast<utf8proc_int32_t>(c)));
}

char32_t to_lower(char32_t c) {
    if (c < 0x80) return c >= 'A' && c <= 'Z' ? c + 32 : c;
    return static_cast<char32_t>(utf8proc_tolower(static_cast<utf8proc_int32_t>(c)));
}

std::string upper(std::string_view text) {
    std::string out;
    // Only a first guess at the size: the other case of a letter may take more bytes, and a broken
    // byte comes out as three.
    out.reserve(text.size());
    while (!text.empty()) append_char(out, to_upper(next_char(text)));
    return out;
}

std::string lower(std::string_view text) {
    std::string out;
    out.reserve(text.size());
    while (!text.empty()) append_char(out, to_lower(next_char(text)));
    return out;
}

bool starts_with_no_case(std::string_view text, std::string_view start) {
    while (!start.empty()) {
        if (text.empty() || to_lower(next_char(text)) != to_lower(next_char(start))) return false;
    }
    return true;
}

bool equal_no_case(std::string_view a, std::string_view b) {
    // Sizes in bytes are no shortcut here, since the two cases of a letter may differ in length.
    while (!a.empty() && !b.empty())
        if (to_lower(next_char(a)) != to_lower(next_char(b))) return false;
    return a.empty() && b.empty();
}

bool contains_no_case(std::string_view text, std::string_view part) {
    for (;; next_char(text)) {
        // The match is tried before the test for the end, so an empty part is found even in an
        // empty text, and next_char never gets an empty one.
        if (starts_with_no_case(text, part)) return true;
        if (text.empty()) return false;
    }
}

std::string capitalised(std::string_view text) {
    std::string out;
    bool start = true;
    while (!text.empty()) {
        const char32_t c = next_char(text);
        const bool gap = c == '_' || c == ' ';
        append_char(out, gap ? U' ' : start ? to_upper(c) : c);
        start = gap;
    }
    return out;
}

std::string_view trimmed(std::string_view text) {
    while (!text.empty() && is_blank(text.front())) text.remove_prefix(1);
    while (!text.empty() && is_blank(text.back())) text.remove_suffix(1);
    return text;
}

std::string_view without_article(std::string_view name) {
    constexpr std::string_view ARTICLE = "The ";
    return name.starts_with(ARTICLE) ? name.substr(ARTICLE.size()) : name;
}

std::vector<std::string_view> split(std::string_view text, char separator) {
    std::vector<std::string_view> parts;
    for (;;) {
        const size_t at = text.find(separator);
        parts.push_back(text.substr(0, at));
        // "a,,b" gives three parts, the middle one empty, and an empty text gives one empty part.
        // Returning here also keeps npos + 1 from wrapping to 0.
        if (at == std::string_view::npos) return parts;
        text.remove_prefix(at + 1);
    }
}

std::string joined(const std::vector<std::string>& parts, std::string_view separator) {
    std::string out;
    for (size_t i = 0; i < parts.size(); ++i) {
        if (i > 0) out += separator;
        out += parts[i];
    }
    return out;
}

std::string replaced(std::string_view text, std::string_view what, std::string_view by) {
    std::string out;
    // An empty text is found at every position without moving on, so the loop below would never
    // end.
    if (what.empty()) return std::string(text);
    for (size_t at = 0;;) {
        const size_t found = text.find(what, at);
        out += text.substr(at, found - at);
        if (found == std::string_view::npos) return out;
        out += by;
        // The search goes on behind the match in the source, so what was put in is not searched
        // again: "aa" to "b" turns "aaa" into "ba".
        at = found + what.size();
    }
}

void Filling::append(std::string& out, std::string_view directive) const {
    const char letter = directive.back();
    if (letter == 's') {
        const size_t start = out.size();
        if (kind_ == Kind::text)
            out += text_;
        else if (kind_ == Kind::whole)
            out += std::to_string(whole_);
        else
            out += number_text(real_);
        // The width lies between "%" and "s": "%-12s" gives -12. Anything that is no whole number
        // gives 0, hence no padding.
        const int64_t width = directive.size() > 2 ? to_whole(directive.substr(1, directive.size() - 2)) : 0;
        const int64_t room = std::abs(width) - (width ? length(std::string_view(out).substr(start)) : 0);
        // A negative width puts the spaces behind the text, a positive one in front. "Café" in
        // "%-12s" gets 8 spaces, though it has 5 bytes.
        if (room > 0) out.insert(width < 0 ? out.size() : start, static_cast<size_t>(room), ' ');
        return;
    }
    if (kind_ == Kind::text) {
        out += text_;
        return;
    }
    // A directive is known to hold only flags, digits and a point here, so it is safe as a printf format.
    std::string format(directive.substr(0, directive.size() - 1));
    char buffer[400];
    int written = 0;
    if (letter == 'X') {
        written = std::snprintf(buffer, sizeof buffer, (format + "llX").c_str(), static_cast<long long>(whole_));
    } else if (letter == 'd') {
        // Just below 2^63, about 9.22e18, because casting a larger double to int64_t is undefined.
        // Infinities and NaN become 0.
        const double limit = 9.2e18;
        const int64_t number = kind_ == Kind::whole   ? whole_
                               : std::isfinite(real_) ? static_cast<int64_t>(std::clamp(real_, -limit, limit))
                                                      : 0;
        format += "lld";
        written = std::snprintf(buffer, sizeof buffer, format.c_str(), static_cast<long long>(number));
    } else {
        format += letter;
        const double number = kind_ == Kind::real ? real_ : static_cast<double>(whole_);
        written = std::snprintf(buffer, sizeof buffer, format.c_str(), number);
        // -0.04 in "%.1f" prints as "-0.0". Without a digit from 1 to 9 in the result, it is
        // printed again from a plain zero.
        const bool all_zeros = std::string_view(buffer).find_first_of("123456789") == std::string_view::npos;
        if (std::signbit(number) && std::isfinite(number) && all_zeros)
            written = std::snprintf(buffer, sizeof buffer, format.c_str(), 0.0);
    }
    // snprintf returns the length it wanted, which may exceed the buffer, or a negative number on
    // failure. Both are brought into range.
    out.append(buffer, std::min<size_t>(std::max(written, 0), sizeof buffer - 1));
}

std::string fill(std::string_view pattern, std::initializer_list<Filling> values) {
    std::string out;
    out.reserve(pattern.size() + 16 * values.size());
    const Filling* value = values.begin();
    while (!pattern.empty()) {
        const size_t at = pattern.find('%');
        out += pattern.substr(0, at);
        if (at == std::string_view::npos) break;
        pattern.remove_prefix(at);
        if (pattern.size() > 1 && pattern[1] == '%') {
            out += '%';
            pattern.remove_prefix(2);
            continue;
        }
        const size_t end = pattern.find_first_not_of("+-# 0123456789.", 1);
        // At most six flags and digits may stand before the letter. A pattern that ends first, or
        // another letter, as in "50% of", makes no directive, and the "%" stays as it is.
        const bool known =
            end != std::string_view::npos && end < 8 && std::string_view("sdfgeX").find(pattern[end]) < 6;
        assert((!known || value != values.end()) && "A directive has no value.");
        // Where assert is compiled out, a directive without a value is printed as it stands.
        if (!known || value == values.end()) {
            out += '%';
            pattern.remove_prefix(1);
            continue;
        }
        (value++)->append(out, pattern.substr(0, end + 1));
        pattern.remove_prefix(end + 1);
    }
    return out;
}

std::string counted(int64_t count, std::string_view noun, std::string_view plural) {
    return fill("%d %s%s", count, noun, count == 1 ? "" : plural);
}

std::string number_text(double value) {
    char buffer[40];
    const double size = std::abs(value);
    // Infinities and NaN fail this test too and take the general form.
    const bool plain = value == 0 || (size >= 1e-6 && size < 1e15);
    const auto result = plain ? std::to_chars(buffer, buffer + sizeof buffer, value, std::chars_format::fixed)
                              : std::to_chars(buffer, buffer + sizeof buffer, value);
    // to_chars writes no terminating zero, so the end comes from result.ptr.
    return std::string(buffer, result.ptr);
}

double to_number(std::string_view text, double otherwise) { return parsed(text, otherwise); }
// Number follows the type of `otherwise`. Here "12.5" gives `otherwise`, because reading whole
// numbers stops at the point.
int64_t to_whole(std::string_view text, int64_t otherwise) { return parsed(text, otherwise); }

} // namespace quorvane
