// JSON as it is written, piece after piece, each put straight into its place in the text.
#pragma once

#include <cstring>
#include <string>
#include <string_view>
#include <utility>

namespace quorvane {

class Json;

// Every value is followed by a comma, and a closing bracket takes the place of the last one.
class JsonWriter {
  public:
    explicit JsonWriter(size_t expected = 256) : text_(expected, '\0'), at_(text_.data()), end_(at_ + text_.size()) {}
    JsonWriter(const JsonWriter&) = delete;
    JsonWriter& operator=(const JsonWriter&) = delete;

    void open(char bracket) {
        char* to = room(1);
        *to++ = bracket;
        at_ = to;
    }
    void close(char bracket) {
        char* to = room(2);
        if (to[-1] == ',') --to;
        *to++ = bracket;
        *to++ = ',';
        at_ = to;
    }
    // The name of the next value. A field's name comes from the code and has nothing in it that JSON would escape.
    void field(std::string_view name) {
        char* to = room(name.size() + 3);
        *to++ = '"';
        to = put(to, name);
        *to++ = '"';
        *to++ = ':';
        at_ = to;
    }
    void key(std::string_view name) {
        text(name);
        at_[-1] = ':';
    }

    void number(double value); // one that is not finite becomes null, with an error in the log
    void text(std::string_view value);
    void flag(bool value) { word(value ? "true" : "false"); }
    void null() { word("null"); }
    void value(const Json& value);

    // The whole text, once everything is closed. Nothing can be written after it.
    std::string finish() {
        text_.resize(static_cast<size_t>(at_ - text_.data()) - 1);
        return std::move(text_);
    }

  private:
    static char* put(char* to, std::string_view piece) {
        std::memcpy(to, piece.data(), piece.size());
        return to + piece.size();
    }
    void word(std::string_view word) {
        char* to = put(room(word.size() + 1), word);
        *to++ = ',';
        at_ = to;
    }
    // Where the text goes on, with room for that many characters.
    char* room(size_t characters) {
        if (static_cast<size_t>(end_ - at_) < characters) grow(characters);
        return at_;
    }
    void grow(size_t characters);

    std::string text_; // up to `at_`; what follows is room
    char* at_;
    char* end_;
};

} // namespace quorvane
