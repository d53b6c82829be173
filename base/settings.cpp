/*
 * Loads a settings file into sections of entries whose values stay as raw text, and writes that
 * text back on saving. A value is parsed when it is asked for, on each call, and one that is
 * absent, malformed or of another type gives the caller's default. Setting a value turns it into
 * JSON text first, so that loaded and newly set entries are alike.
 */
#include "base/settings.h"

#include "base/json.h"
#include "base/text.h"

#include <algorithm>
#include <optional>
#include <span>

namespace quorvane {

namespace {

// Values are written as JSON: a text is quoted, a list of texts stands in brackets.
std::optional<Settings::Value> parse_value(std::string_view text) {
    const auto json = parse_json(text, 2);
    if (!json) return std::nullopt;
    if (json->is_bool()) return json->boolean();
    // The clamp keeps the cast defined: 9e18 still fits into 64 bits, whose limit is about
    // 9.22e18.
    if (json->is_number()) return to_whole(text, static_cast<int64_t>(std::clamp(json->number(), -9e18, 9e18)));
    if (json->is_text()) return json->text();
    if (!json->is_array()) return std::nullopt;
    std::vector<std::string> texts;
    for (const Json& item : json->items()) {
        // One item that is no text spoils the whole list; an empty list is fine.
        if (!item.is_text()) return std::nullopt;
        texts.push_back(item.text());
    }
    return texts;
}

std::string value_text(const Settings::Value& value) {
    if (const bool* flag = std::get_if<bool>(&value)) return *flag ? "true" : "false";
    if (const int64_t* whole = std::get_if<int64_t>(&value)) return std::to_string(*whole);
    // JSON writes a line break within a text as \n, so the entry stays on one line of the file.
    if (const std::string* text = std::get_if<std::string>(&value)) return json_text(Json(*text));
    Json list{Json::Array()};
    for (const std::string& text : std::get<std::vector<std::string>>(value)) list.add(text);
    return json_text(list);
}

} // namespace

Settings Settings::load(const Path& path, Found* found) {
    Found ignored;
    Found& result = found ? *found : ignored;
    Settings settings;
    if (!file_exists(path)) {
        result = Found::missing;
        return settings;
    }
    const auto bytes = read_file(path, 1 << 20);
    result = bytes ? Found::read : Found::unreadable;
    if (!bytes) return settings;

    // No settings have so many lines, and each is looked up among those before it.
    constexpr size_t MOST_LINES = 5000;
    // Keys before the first heading go into a section with an empty name, which is saved as "[]"
    // and reads back the same.
    std::string section;
    const auto lines = split(*bytes, '\n');
    // The lines up to the limit are still loaded; those beyond it are left out.
    if (lines.size() > MOST_LINES) result = Found::broken;
    for (std::string_view line : std::span(lines).first(std::min(lines.size(), MOST_LINES))) {
        line = trimmed(line);
        // Blank lines and comments are not stored, so a later save writes the file without them.
        if (line.empty() || line.front() == ';') continue;
        // A lone "[" does not end in "]", so the line has at least two characters and the
        // subtraction cannot wrap.
        if (line.front() == '[' && line.back() == ']') {
            section = line.substr(1, line.size() - 2);
            continue;
        }
        // The first equals sign divides the line, so a value may hold more of them: a="b=c" has
        // the key a.
        const size_t equals = line.find('=');
        if (equals == std::string_view::npos) {
            result = Found::broken;
            continue;
        }
        const std::string_view value = trimmed(line.substr(equals + 1));
        if (!parse_json(value, 2)) result = Found::broken;
        // Stored even if it does not parse, so that saving keeps it. A repeated key overwrites the
        // earlier value but keeps its place.
        settings.entry(section, trimmed(line.substr(0, equals))).value = value;
    }
    return settings;
}

bool Settings::save(const Path& path) const {
    std::string out;
    for (const Section& section : sections_) {
        if (!out.empty()) out += '\n';
        out += '[' + section.name + "]\n";
        for (const Entry& entry : section.entries) out += entry.key + '=' + entry.value + '\n';
    }
    return replace_file(path, out);
}

template <class T> std::optional<T> Settings::find(std::string_view section, std::string_view key) const {
    for (const Section& candidate : sections_) {
        if (candidate.name != section) continue;
        for (const Entry& entry : candidate.entries) {
            if (entry.key != key) continue;
            const std::optional<Value> value = parse_value(entry.value);
            // A value of another type is passed over, as if the key were missing.
            if (value && std::holds_alternative<T>(*value)) return std::get<T>(*value);
        }
    }
    return std::nullopt;
}

bool Settings::flag(std::string_view section, std::string_view key, bool otherwise) const {
    return find<bool>(section, key).value_or(otherwise);
}

int64_t Settings::whole(std::string_view section, std::string_view key, int64_t otherwise) const {
    return find<int64_t>(section, key).value_or(otherwise);
}

std::string Settings::text(std::string_view section, std::string_view key, std::string_view otherwise) const {
    return find<std::string>(section, key).value_or(std::string(otherwise));
}

std::vector<std::string> Settings::texts(std::string_view section, std::string_view key) const {
    return find<std::vector<std::string>>(section, key).value_or(std::vector<std::string>());
}

// Finds the entry or appends it, with its section if need be, so order is kept and keys stay
// unique within a section. The reference holds only until the next insertion.
Settings::Entry& Settings::entry(std::string_view section, std::string_view key) {
    auto place = std::ranges::find(sections_, section, &Section::name);
    if (place == sections_.end()) place = sections_.insert(place, {std::string(section), {}});
    auto found = std::ranges::find(place->entries, key, &Entry::key);
    if (found == place->entries.end()) found = place->entries.insert(found, {std::string(key), {}});
    return *found;
}

void Settings::set(std::string_view section, std::string_view key, const Value& value) {
    entry(section, key).value = value_text(value);
}

} // namespace quorvane
