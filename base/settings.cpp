#include "base/settings.h"

#include "base/json.h"
#include "base/text.h"

namespace quorvane {

namespace {

// Values are written as JSON: a text is quoted, a list of texts stands in brackets.
std::optional<Settings::Value> parse_value(std::string_view text) {
    const auto json = parse_json(text, 2);
    if (!json) return std::nullopt;
    if (json->is_bool()) return json->boolean();
    if (json->is_number()) return to_whole(text, static_cast<int64_t>(std::min(std::max(json->number(), -9e18), 9e18)));
    if (json->is_text()) return json->text();
    if (!json->is_array()) return std::nullopt;
    std::vector<std::string> texts;
    for (const Json& item : json->items()) {
        if (!item.is_text()) return std::nullopt;
        texts.push_back(item.text());
    }
    return texts;
}

std::string value_text(const Settings::Value& value) {
    if (const bool* flag = std::get_if<bool>(&value)) return *flag ? "true" : "false";
    if (const int64_t* whole = std::get_if<int64_t>(&value)) return std::to_string(*whole);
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

    std::string section;
    for (std::string_view line : split(*bytes, '\n')) {
        line = trimmed(line);
        if (line.empty() || line.front() == ';') continue;
        if (line.front() == '[' && line.back() == ']') {
            section = line.substr(1, line.size() - 2);
            continue;
        }
        const size_t equals = line.find('=');
        const auto value = equals == std::string_view::npos ? std::nullopt : parse_value(line.substr(equals + 1));
        if (!value) {
            result = Found::broken;
            return Settings();
        }
        settings.set(section, trimmed(line.substr(0, equals)), *value);
    }
    return settings;
}

bool Settings::save(const Path& path) const {
    std::string out;
    for (const Section& section : sections_) {
        if (!out.empty()) out += '\n';
        out += '[' + section.name + "]\n";
        for (const Entry& entry : section.entries) out += entry.key + '=' + value_text(entry.value) + '\n';
    }
    return replace_file(path, out);
}

const Settings::Value* Settings::find(std::string_view section, std::string_view key) const {
    for (const Section& candidate : sections_) {
        if (candidate.name != section) continue;
        for (const Entry& entry : candidate.entries)
            if (entry.key == key) return &entry.value;
    }
    return nullptr;
}

bool Settings::flag(std::string_view section, std::string_view key, bool otherwise) const {
    const Value* value = find(section, key);
    return value && std::holds_alternative<bool>(*value) ? std::get<bool>(*value) : otherwise;
}

int64_t Settings::whole(std::string_view section, std::string_view key, int64_t otherwise) const {
    const Value* value = find(section, key);
    return value && std::holds_alternative<int64_t>(*value) ? std::get<int64_t>(*value) : otherwise;
}

std::string Settings::text(std::string_view section, std::string_view key, std::string_view otherwise) const {
    const Value* value = find(section, key);
    return std::string(value && std::holds_alternative<std::string>(*value) ? std::get<std::string>(*value)
                                                                            : otherwise);
}

std::vector<std::string> Settings::texts(std::string_view section, std::string_view key) const {
    const Value* value = find(section, key);
    using Texts = std::vector<std::string>;
    return value && std::holds_alternative<Texts>(*value) ? std::get<Texts>(*value) : Texts();
}

void Settings::set(std::string_view section, std::string_view key, Value value) {
    for (Section& candidate : sections_) {
        if (candidate.name != section) continue;
        for (Entry& entry : candidate.entries) {
            if (entry.key != key) continue;
            entry.value = std::move(value);
            return;
        }
        candidate.entries.push_back({std::string(key), std::move(value)});
        return;
    }
    sections_.push_back({std::string(section), {{std::string(key), std::move(value)}}});
}

} // namespace quorvane
