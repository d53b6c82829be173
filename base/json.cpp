/*
 * Turns JSON text into a tree of values, lets callers search and change the tree, and writes it
 * out again. parse_json() runs one Parser over the text: value() chooses by the first character
 * and descends through object() and array(), which fill each new value in place. The steps share
 * the cursor at_, which only moves forward; the first false ends the parse and the half-built tree
 * is dropped. Lookups that only read answer a missing member or wrong kind with an empty or null
 * value, while array() and object() turn the value into the kind they need.
 */
#include "base/json.h"

#include "base/json_writer.h"
#include "base/text.h"

#include <algorithm>
#include <charconv>

namespace quorvane {

Json::Json() = default;
Json::Json(std::nullptr_t) {}
Json::Json(bool value) : value_(value) {}
Json::Json(double value) : value_(value) {}
// Whole numbers are kept as doubles, so Json(3) equals Json(3.0). Without this overload an int
// would fit bool and double equally well and not compile.
Json::Json(int value) : value_(static_cast<double>(value)) {}
Json::Json(std::string value) : value_(std::move(value)) {}
Json::Json(std::string_view value) : value_(std::string(value)) {}
// Without this overload a literal would become a bool, since C++ prefers that conversion of a
// pointer to one through a class. The pointer must not be null.
Json::Json(const char* value) : value_(std::string(value)) {}
Json::Json(Array value) : value_(std::move(value)) {}
Json::Json(Object value) : value_(std::move(value)) {}
Json::Json(const Json& other) = default;
Json::Json(Json&& other) noexcept = default;
Json& Json::operator=(const Json& other) = default;
Json& Json::operator=(Json&& other) noexcept = default;
Json::~Json() = default;

namespace {

// Shared by operator[] and item() for whatever is not there, so lookups can be chained through
// missing members without a check at each step.
const Json NOTHING;

class Parser {
  public:
    Parser(std::string_view text, int depth, size_t most_values)
        : at_(text.data()), end_(text.data() + text.size()), room_(most_values),
          usual_(static_cast<size_t>(std::max(depth, 0))) {}

    bool document(Json& out) {
        if (!value(out, static_cast<int>(usual_.size()))) return false;
        skip_blanks();
        // Anything but blanks after the value makes the text invalid.
        return at_ == end_;
    }

  private:
    void skip_blanks() {
        while (at_ < end_ && (*at_ == ' ' || *at_ == '\n' || *at_ == '\t' || *at_ == '\r')) ++at_;
    }
    bool take(char c) {
        skip_blanks();
        if (at_ == end_ || *at_ != c) return false;
        ++at_;
        return true;
    }
    bool word(std::string_view expected) {
        if (static_cast<size_t>(end_ - at_) < expected.size() || std::string_view(at_, expected.size()) != expected)
            return false;
        at_ += expected.size();
        return true;
    }

    bool value(Json& out, int depth) {
        skip_blanks();
        // Containers count as values as well: "[1, 2]" needs room for three. Once the room is used
        // up, the count wraps round, which does no harm because this false ends the parse.
        if (at_ == end_ || room_-- == 0) return false;
        switch (*at_) {
        case '{':
            // Checked before descending, which bounds the recursion and keeps the index into
            // usual_ in range. With a depth of 1, "[1]" is read and "[[1]]" is refused.
            return depth > 0 && object(out.object(), depth - 1);
        case '[':
            return depth > 0 && array(out.array(), depth - 1);
        case '"': {
            std::string read;
            if (!text(read)) return false;
            out = Json(std::move(read));
            return true;
        }
        case 't':
            out = Json(true);
            return word("true");
        case 'f':
            out = Json(false);
            return word("false");
        case 'n':
            // Nothing is stored, so `out` must come in as null; document() and the containers pass
            // freshly made values.
            return word("null");
        default:
            return number(out);
        }
    }

    bool object(Json::Object& out, int depth) {
        ++at_;
        if (take('}')) return true;
        // Objects nested deeper use lower slots, so this reference stays that of the current level
        // while the members are read.
        size_t& usual = usual_[static_cast<size_t>(depth)];
        out.reserve(usual);
        do {
            skip_blanks();
            if (at_ == end_ || *at_ != '"') return false;
            // Members are appended without looking for the same key, so duplicates stay in the
            // object, in the order of the text.
            Json::Member& member = out.emplace_back();
            if (!text(member.key) || !take(':') || !value(member.value, depth)) return false;
        } while (take(','));
        usual = out.size();
        return take('}');
    }

    bool array(Json::Array& out, int depth) {
        ++at_;
        if (take(']')) return true;
        do {
            if (!value(out.emplace_back(), depth)) return false;
        } while (take(','));
        return take(']');
    }

    // Most numbers of a save: whole, and short enough to be exact.
    bool short_whole(const char* digits, Json& out) {
        // Whole numbers of up to 15 digits lie below 2^53, about 9.007 * 10^15, so a double holds
        // them exactly. The loop takes a sixteenth digit only to notice that the number is too
        // long for this path.
        constexpr ptrdiff_t EXACT = 15;
        const char* end = digits;
        int64_t whole = 0;
        while (end < end_ && end - digits <= EXACT && *end >= '0' && *end <= '9') whole = whole * 10 + (*end++ - '0');
        const bool goes_on = end < end_ && (*end == '.' || *end == 'e' || *end == 'E');
        if (end - digits > EXACT || goes_on) return false;
        const auto value = static_cast<double>(whole);
        // The sign is applied after the conversion to double, so "-0" keeps its minus, which a
        // whole number would lose.
        out = Json(*at_ == '-' ? -value : value);
        at_ = end;
        return true;
    }

    bool number(Json& out) {
        const char* start = at_;
        if (*start == '-') ++start;
        const bool leading_zero = start + 1 < end_ && *start == '0' && start[1] >= '0' && start[1] <= '9';
        // from_chars() would also accept "inf" and "nan", so a digit must follow the sign. "01" is
        // refused, while "0" and "0.5" pass.
        if (start == end_ || *start < '0' || *start > '9' || leading_zero) return false;
        if (short_whole(start, out)) return true;
        double read = 0;
        const auto result = std::from_chars(at_, end_, read);
        // from_chars() takes "1." as a whole number with its point, which JSON does not allow.
        if (result.ec == std::errc::invalid_argument || result.ptr[-1] == '.') return false;
        // Out of range, too small a number is 0 and too large a one is no number.
        const std::string_view digits(start, result.ptr - start);
        const bool tiny =
            digits.find("e-") != digits.npos || digits.find("E-") != digits.npos || digits.starts_with("0.");
        // The cursor moves on even when the number is out of range: "1e400" leaves `out` null and
        // the parse continues.
        at_ = result.ptr;
        if (result.ec == std::errc())
            out = Json(read);
        else if (tiny)
            out = Json(0.0);
        return true;
    }

    bool hex(char32_t& out) {
        if (end_ - at_ < 4) return false;
        uint32_t read = 0;
        const auto result = std::from_chars(at_, at_ + 4, read, 16);
        // The end is compared too, because from_chars() stops quietly at the first character that
        // is no hex digit, as in "12g4".
        if (result.ec != std::errc() || result.ptr != at_ + 4) return false;
        at_ += 4;
        out = read;
        return true;
    }

    bool text(std::string& out) {
        ++at_;
        for (;;) {
            const char* start = at_;
            while (at_ < end_ && *at_ != '"' && *at_ != '\\' && static_cast<uint8_t>(*at_) >= 0x20) ++at_;
            // Plain characters are copied a whole run at a time, up to the next quote, backslash
            // or control character; the last of these is refused.
            out.append(start, at_);
            if (at_ == end_ || static_cast<uint8_t>(*at_) < 0x20) return false;
            if (*at_++ == '"') return true;
            if (at_ == end_) return false;
            switch (const char escape = *at_++) {
            case '"':
            case '\\':
            case '/':
                out += escape;
                break;
            case 'b':
                out += '\b';
                break;
            case 'f':
                out += '\f';
                break;
            case 'n':
                out += '\n';
                break;
            case 'r':
                out += '\r';
                break;
            case 't':
                out += '\t';
                break;
            case 'u': {
                char32_t c = 0;
                if (!hex(c)) return false;
                if (c >= 0xD800 && c < 0xDC00) {
                    char32_t low = 0;
                    if (!word("\\u") || !hex(low) || low < 0xDC00 || low > 0xDFFF) return false;
                    // Characters above 0xFFFF come as two escapes with ten bits each: D83D and
                    // DE00 give 0x10000 + 0xF400 + 0x200 = 0x1F600.
                    c = 0x10000 + ((c - 0xD800) << 10) + (low - 0xDC00);
                }
                append_char(out, c);
                break;
            }
            default:
                return false;
            }
        }
    }

    const char* at_;
    const char* end_;
    size_t room_;               // for values
    std::vector<size_t> usual_; // members of the last object at each depth: records of one kind follow each other
};

} // namespace

bool Json::operator==(const Json& other) const { return value_ == other.value_; }

const std::string& Json::text() const {
    // Static, because the caller gets a reference that must outlive this call.
    static const std::string empty;
    return is_text() ? std::get<std::string>(value_) : empty;
}

const Json::Array& Json::items() const {
    static const Array empty;
    return is_array() ? std::get<Array>(value_) : empty;
}

const Json::Object& Json::members() const {
    static const Object empty;
    return is_object() ? std::get<Object>(value_) : empty;
}

const Json* Json::find(std::string_view key) const {
    // A walk from the front, so of duplicate keys the first one wins.
    for (const Member& member : members())
        if (member.key == key) return &member.value;
    return nullptr;
}

const Json& Json::operator[](std::string_view key) const {
    const Json* found = find(key);
    return found ? *found : NOTHING;
}

const Json& Json::item(size_t position) const { return position < items().size() ? items()[position] : NOTHING; }

Json::Array& Json::array() {
    // A value of another kind is thrown away here, not converted.
    if (!is_array()) value_ = Array();
    return std::get<Array>(value_);
}

Json::Object& Json::object() {
    if (!is_object()) value_ = Object();
    return std::get<Object>(value_);
}

Json& Json::member(std::string_view key) {
    for (Member& member : object())
        if (member.key == key) return member.value;
    // A missing member is added as null. The reference lasts only until the object grows again, as
    // that may move its members.
    return object().emplace_back(Member{std::string(key), Json()}).value;
}

// `value` arrives as an object of its own, so it may be a copy of something in this very tree,
// even if member() then moves things about.
Json& Json::set(std::string_view key, Json value) { return member(key) = std::move(value); }

Json& Json::add(Json value) { return array().emplace_back(std::move(value)); }

bool Json::erase(std::string_view key) {
    // Removes all members with this key, not just the first that find() would see.
    return std::erase_if(object(), [&](const Member& member) { return member.key == key; }) > 0;
}

std::optional<Json> parse_json(std::string_view text, int depth, size_t most_values) {
    // Starts as null, which the parser relies on when it meets the word null.
    std::optional<Json> out(std::in_place);
    if (!Parser(text, depth, most_values).document(*out)) out.reset();
    return out;
}

std::string json_text(const Json& value) {
    JsonWriter out;
    out.value(value);
    return out.finish();
}

std::string readable_json(const Json& value, int depth) {
    const std::string line = "\n" + std::string(static_cast<size_t>(2 * depth), ' ');
    std::vector<std::string> parts;
    // Only one of the two loops finds anything, since items() is empty for all but arrays and
    // members() for all but objects.
    for (const Json& item : value.items()) parts.push_back(readable_json(item, depth + 1));
    for (const Json::Member& member : value.members())
        parts.push_back(json_text(member.key) + ": " + readable_json(member.value, depth + 1));
    // Plain values and empty containers stay on one line.
    if (parts.empty()) return json_text(value);
    const bool object = value.is_object();
    // The finished "key: value" texts are sorted, so the order in which members were added does
    // not show. Arrays keep theirs, as there the order carries meaning.
    if (object) std::ranges::sort(parts);
    return (object ? "{" : "[") + line + "  " + joined(parts, "," + line + "  ") + line + (object ? "}" : "]");
}

} // namespace quorvane
