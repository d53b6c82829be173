#include "base/json_writer.h"

#include "base/json.h"
#include "base/log.h"

#include <algorithm>
#include <bit>
#include <charconv>
#include <cmath>
#include <cstdint>

namespace quorvane {

namespace {

constexpr size_t LONGEST_NUMBER = 32;
constexpr size_t LONGEST_ESCAPE = 6;
constexpr double EXACT_BELOW = 1e15; // whole numbers and amounts; larger ones are written with an exponent
constexpr double SMALLEST_AMOUNT = 0x1p-7;

// A number with a part behind the point, in the fewest digits that read back as the same double. The general way does
// that for any number and takes twice as long; here every step is exact in 64 bits, as ten times the part behind the
// point fits into them.
char* put_amount(char* to, double value) {
    constexpr int MANTISSA_BITS = 52;
    const auto bits = std::bit_cast<uint64_t>(std::abs(value));
    const uint64_t mantissa = (bits & ((1ull << MANTISSA_BITS) - 1)) | 1ull << MANTISSA_BITS;
    const int behind_point = 1023 + MANTISSA_BITS - static_cast<int>(bits >> MANTISSA_BITS); // bits of the mantissa

    if (value < 0) *to++ = '-';
    to = std::to_chars(to, to + LONGEST_NUMBER, mantissa >> behind_point).ptr;
    *to++ = '.';

    // Counted in halves of the last bit: whatever lies less than one of them away reads back as this double, and an
    // even mantissa also wins what lies exactly one away.
    const int halves = behind_point + 1;
    const uint64_t one = 1ull << halves;
    const uint64_t even = ~mantissa & 1;
    uint64_t rest = 2 * mantissa & (one - 1);
    for (uint64_t reach = 10;; reach *= 10) {
        rest *= 10;
        char digit = static_cast<char>('0' + (rest >> halves));
        rest &= one - 1;
        const bool near_below = rest < reach + even;
        const bool near_above = one - rest < reach + even;
        if (near_above && (!near_below || 2 * rest + (digit & 1) > one)) ++digit;
        *to++ = digit;
        if (near_below || near_above) return to;
    }
}

} // namespace

void JsonWriter::grow(size_t characters) {
    const auto used = static_cast<size_t>(at_ - text_.data());
    text_.resize(std::max(2 * text_.size(), used + characters));
    at_ = text_.data() + used;
    end_ = text_.data() + text_.size();
}

void JsonWriter::number(double value) {
    if (!std::isfinite(value)) {
        log_error("A number that is not finite was written as null.");
        return null();
    }
    char* to = room(LONGEST_NUMBER);
    const double size = std::abs(value);
    const auto whole = size < EXACT_BELOW ? static_cast<int64_t>(value) : 0;
    if (value == static_cast<double>(whole) && !(whole == 0 && std::signbit(value)))
        to = std::to_chars(to, end_, whole).ptr;
    else if (size >= SMALLEST_AMOUNT && size < EXACT_BELOW)
        to = put_amount(to, value);
    else
        to = std::to_chars(to, end_, value).ptr;
    *to++ = ',';
    at_ = to;
}

void JsonWriter::text(std::string_view value) {
    char* to = room(LONGEST_ESCAPE * value.size() + 3);
    *to++ = '"';
    for (const char c : value) {
        if (static_cast<uint8_t>(c) >= 0x20 && c != '"' && c != '\\') {
            *to++ = c;
            continue;
        }
        *to++ = '\\';
        if (c == '"' || c == '\\')
            *to++ = c;
        else if (c == '\n')
            *to++ = 'n';
        else if (c == '\t')
            *to++ = 't';
        else {
            constexpr char DIGITS[] = "0123456789abcdef";
            to = put(to, "u00");
            *to++ = DIGITS[c >> 4];
            *to++ = DIGITS[c & 15];
        }
    }
    *to++ = '"';
    *to++ = ',';
    at_ = to;
}

void JsonWriter::value(const Json& value) {
    if (value.is_null())
        null();
    else if (value.is_bool())
        flag(value.boolean());
    else if (value.is_number())
        number(value.number());
    else if (value.is_text())
        text(value.text());
    else if (value.is_array()) {
        open('[');
        for (const Json& item : value.items()) this->value(item);
        close(']');
    } else {
        open('{');
        for (const Json::Member& member : value.members()) {
            key(member.key);
            this->value(member.value);
        }
        close('}');
    }
}

} // namespace quorvane
