// A JSON value as a tree: objects keep the order of their keys, numbers read back to the same double.
// Values are made, copied and dropped in json.cpp alone: nearly every file sees this header, and each would build the
// code for it anew.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace quorvane {

class Json {
  public:
    struct Member;
    using Array = std::vector<Json>;
    using Object = std::vector<Member>;

    Json();
    Json(std::nullptr_t);
    Json(bool value);
    Json(double value);
    Json(int value);
    Json(std::string value);
    Json(std::string_view value);
    Json(const char* value);
    Json(Array value);
    Json(Object value);
    Json(const Json& other);
    Json(Json&& other) noexcept;
    Json& operator=(const Json& other);
    Json& operator=(Json&& other) noexcept;
    ~Json();

    bool is_null() const { return std::holds_alternative<std::monostate>(value_); }
    bool is_bool() const { return std::holds_alternative<bool>(value_); }
    bool is_number() const { return std::holds_alternative<double>(value_); }
    bool is_text() const { return std::holds_alternative<std::string>(value_); }
    bool is_array() const { return std::holds_alternative<Array>(value_); }
    bool is_object() const { return std::holds_alternative<Object>(value_); }

    bool boolean(bool otherwise = false) const { return is_bool() ? std::get<bool>(value_) : otherwise; }
    double number(double otherwise = 0) const { return is_number() ? std::get<double>(value_) : otherwise; }
    // Empty when it is no text.
    const std::string& text() const;
    // Empty when it is no array or no object.
    const Array& items() const;
    const Object& members() const;

    // Null when there is no such key.
    const Json& operator[](std::string_view key) const;
    const Json* find(std::string_view key) const;
    // Null beyond the end.
    const Json& item(size_t position) const;
    bool has(std::string_view key) const { return find(key) != nullptr; }

    // Make this value an object or an array first if it is none.
    Json& set(std::string_view key, Json value);
    Json& member(std::string_view key);
    Json& add(Json value);
    bool erase(std::string_view key);
    Array& array();
    Object& object();

    bool operator==(const Json&) const;

  private:
    std::variant<std::monostate, bool, double, std::string, Array, Object> value_;
};

struct Json::Member {
    std::string key;
    Json value;
    bool operator==(const Member&) const = default;
};

// Nothing when the text is not one whole JSON value, is nested deeper than `depth` or holds more than `most_values`: a
// value can take many times the room of its text. A number too large for a double reads as null, so that it counts as
// missing.
std::optional<Json> parse_json(std::string_view text, int depth = 64, size_t most_values = SIZE_MAX);

// Without indentation; a number that is not finite is written as null, with an error in the log.
std::string json_text(const Json& value);
// The same for people and for comparing: a line for each value, indented by two spaces, and sorted keys.
std::string readable_json(const Json& value, int depth = 0);

} // namespace quorvane
