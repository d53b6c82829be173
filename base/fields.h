// Saved records. A record names its fields once, in a function beside its struct,
//
//     template <class Fields> void fields(Fields& f, Unit& u) { f("id", u.id); f("type", u.type); … }
//
// and the writer, the reader and the tests all walk that one list. An optional field without a value is left out of the
// file; a field that the file lacks keeps the value of a new record.
#pragma once

#include "base/json.h"
#include "base/json_writer.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <concepts>
#include <cstdint>
#include <limits>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace quorvane {

class FieldWriter {
  public:
    explicit FieldWriter(JsonWriter& out) : out_(out) { out_.open('{'); }
    void finish() { out_.close('}'); }

    template <class T> void operator()(std::string_view key, const T& value) {
        if constexpr (requires { value.has_value(); }) {
            if (value.has_value()) (*this)(key, *value);
        } else {
            out_.field(key);
            write(out_, value);
        }
    }

    static void write(JsonWriter& out, bool value) { out.flag(value); }
    template <class N>
        requires std::is_arithmetic_v<N>
    static void write(JsonWriter& out, N value) {
        out.number(static_cast<double>(value));
    }
    static void write(JsonWriter& out, const std::string& value) { out.text(value); }
    static void write(JsonWriter& out, const Json& value) { out.value(value); }
    // A type that brings its own way into the file and back.
    template <class T>
        requires requires(JsonWriter& out, const T& value) { T::write(out, value); }
    static void write(JsonWriter& out, const T& value) {
        T::write(out, value);
    }
    template <class T> static void write(JsonWriter& out, const std::vector<T>& list) { write_list(out, list); }
    template <class T, size_t N> static void write(JsonWriter& out, const std::array<T, N>& list) {
        write_list(out, list);
    }
    template <class T> static void write(JsonWriter& out, const std::map<std::string, T>& map) {
        out.open('{');
        for (const auto& [key, value] : map) {
            out.key(key);
            write(out, value);
        }
        out.close('}');
    }
    template <class T>
        requires requires(FieldWriter& f, T& record) { fields(f, record); }
    static void write(JsonWriter& out, const T& record) {
        FieldWriter f(out);
        // The list of fields serves the reader too, so it takes the record as changeable; a writer never changes it.
        fields(f, const_cast<T&>(record));
        f.finish();
    }

    // Anything that can be walked.
    template <class List> static void write_list(JsonWriter& out, const List& list) {
        out.open('[');
        for (const auto& item : list) write(out, item);
        out.close(']');
    }

  private:
    JsonWriter& out_;
};

// How reading a file goes. It stops being good at the first value of the wrong kind, and when the records take up more
// room than there is: a short text can name millions of them.
struct ReadState {
    bool good = true;
    size_t room = SIZE_MAX; // bytes

    void expect(bool right) { good = good && right; }
    void take(size_t bytes) {
        expect(bytes <= room);
        if (good) room -= bytes;
    }
};

// A null counts as a missing value everywhere.
class FieldReader {
  public:
    FieldReader(const Json& object, ReadState& state) : members_(object.members()), state_(state) {
        state_.expect(object.is_object());
    }

    template <class T> void operator()(std::string_view key, T& value) {
        const Json* found = find(key);
        if (found && !found->is_null()) read(*found, value, state_);
    }

    static void read(const Json& from, bool& value, ReadState& state) {
        state.expect(from.is_bool());
        value = from.boolean(value);
    }
    template <std::floating_point N> static void read(const Json& from, N& value, ReadState& state) {
        state.expect(from.is_number());
        value = static_cast<N>(from.number(value));
    }
    // Held at half of what the type holds, so that nobody who adds or subtracts two numbers of a file can overflow.
    static void read(const Json& from, int& value, ReadState& state) {
        using Limits = std::numeric_limits<int>;
        const double number = from.number();
        state.expect(from.is_number() && number == std::floor(number) && number >= Limits::min() &&
                     number <= Limits::max());
        if (state.good) value = std::clamp(static_cast<int>(number), Limits::min() / 2, Limits::max() / 2);
    }
    static void read(const Json& from, std::string& value, ReadState& state) {
        state.expect(from.is_text());
        value = from.text();
    }
    static void read(const Json& from, Json& value, ReadState&) { value = from; }
    template <class T>
        requires requires(const Json& json, T& value, ReadState& state) { T::read(json, value, state); }
    static void read(const Json& from, T& value, ReadState& state) {
        T::read(from, value, state);
    }
    template <class T> static void read(const Json& from, std::optional<T>& value, ReadState& state) {
        read(from, value.emplace(), state);
    }
    template <class T> static void read(const Json& from, std::vector<T>& list, ReadState& state) {
        state.expect(from.is_array());
        state.take(from.items().size() * sizeof(T));
        list.clear();
        if (!state.good) return;
        list.resize(from.items().size());
        for (size_t i = 0; i < list.size() && state.good; ++i)
            if (!from.items()[i].is_null()) read(from.items()[i], list[i], state);
    }
    template <class T, size_t N> static void read(const Json& from, std::array<T, N>& list, ReadState& state) {
        state.expect(from.is_array());
        for (size_t i = 0; i < N && i < from.items().size(); ++i)
            if (!from.items()[i].is_null()) read(from.items()[i], list[i], state);
    }
    template <class T> static void read(const Json& from, std::map<std::string, T>& map, ReadState& state) {
        constexpr size_t NODE = 64; // what a map spends on an entry, its key included
        state.expect(from.is_object());
        state.take(from.members().size() * (sizeof(T) + NODE));
        map.clear();
        for (const Json::Member& member : from.members()) {
            if (!state.good) return;
            if (!member.value.is_null()) read(member.value, map[member.key], state);
        }
    }
    template <class T>
        requires requires(FieldReader& f, T& record) { fields(f, record); }
    static void read(const Json& from, T& record, ReadState& state) {
        FieldReader f(from, state);
        fields(f, record);
    }

  private:
    // Fields mostly stand in the order in which they are asked for, so the search goes on where the last one ended.
    const Json* find(std::string_view key) {
        for (size_t tried = 0; tried < members_.size(); ++tried) {
            const Json::Member& member = members_[next_];
            next_ = next_ + 1 < members_.size() ? next_ + 1 : 0;
            if (member.key == key) return &member.value;
        }
        return nullptr;
    }

    const Json::Object& members_;
    ReadState& state_;
    size_t next_ = 0;
};

// A record as JSON text, and back; false when a value is of the wrong kind.
template <class T> std::string record_text(const T& record) {
    JsonWriter out;
    FieldWriter::write(out, record);
    return out.finish();
}
template <class T> bool read_record(const Json& from, T& record) {
    ReadState state;
    FieldReader::read(from, record, state);
    return state.good;
}

} // namespace quorvane
