// Text as players see it: characters, never bytes. Broken UTF-8 counts each bad byte as one replacement character.
#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace quorvane {

// Takes the first character off the text; U+FFFD for a broken one. The text must not be empty.
char32_t next_char(std::string_view& text);
void append_char(std::string& text, char32_t c);

int length(std::string_view text);
// At most `count` characters from character `from` on.
std::string_view cut(std::string_view text, int from, int count = INT32_MAX);
inline std::string_view left(std::string_view text, int count) { return cut(text, 0, count); }

// Letters of every alphabet, whatever the system's language.
char32_t to_upper(char32_t c);
char32_t to_lower(char32_t c);
std::string upper(std::string_view text);
std::string lower(std::string_view text);
bool equal_no_case(std::string_view a, std::string_view b);
// "snake_case words" to "Snake Case Words".
std::string capitalised(std::string_view text);

std::string_view trimmed(std::string_view text);
// A name as it stands after "your": "The Hanging Terraces" to "Hanging Terraces".
std::string_view without_article(std::string_view name);
std::vector<std::string_view> split(std::string_view text, char separator);
std::string joined(const std::vector<std::string>& parts, std::string_view separator);
std::string replaced(std::string_view text, std::string_view what, std::string_view by);
bool starts_with_no_case(std::string_view text, std::string_view start);
bool contains_no_case(std::string_view text, std::string_view part);

// One value for a template: a text or a number.
class Filling {
  public:
    Filling(const char* text) : text_(text), kind_(Kind::text) {}
    Filling(std::string_view text) : text_(text), kind_(Kind::text) {}
    Filling(const std::string& text) : text_(text), kind_(Kind::text) {}
    template <class N>
        requires std::is_arithmetic_v<N>
    Filling(N number) {
        if constexpr (std::is_floating_point_v<N>) {
            real_ = number;
            kind_ = Kind::real;
        } else {
            whole_ = static_cast<int64_t>(number);
            kind_ = Kind::whole;
        }
    }
    void append(std::string& out, std::string_view directive) const;

  private:
    enum class Kind { text, whole, real };
    std::string_view text_;
    int64_t whole_ = 0;
    double real_ = 0;
    Kind kind_;
};

// Fills "%s", "%d", "%.1f", "%+d", "%02d", "%04X" and "%%" in one pass, so that what a player typed is never read as a
// template. "%d" cuts a real number towards zero, and what rounds to nothing has no minus. Each directive needs a
// value. A width, as in "%-12s", counts characters.
std::string fill(std::string_view pattern, std::initializer_list<Filling> values);
template <class... Values> std::string fill(std::string_view pattern, const Values&... values) {
    return fill(pattern, {Filling(values)...});
}

// "1 month", "2 months"
std::string counted(int64_t count, std::string_view noun, std::string_view plural = "s");

// The shortest text that reads back as the same double, with a point whatever the system's language. Only what is
// immensely large or small has an exponent.
std::string number_text(double value);
// The whole text as a number; `otherwise` when it is none.
double to_number(std::string_view text, double otherwise = 0);
int64_t to_whole(std::string_view text, int64_t otherwise = 0);

} // namespace quorvane
