// A settings file: sections of keys with flags, whole numbers, texts and lists of texts. It is read whole and written
// whole, so sections, keys and values that this build does not know survive.
#pragma once

#include "base/files.h"

#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace quorvane {

class Settings {
  public:
    enum class Found { missing, read, unreadable, broken };

    // What cannot be read counts as missing, and `found` tells of it.
    static Settings load(const Path& path, Found* found = nullptr);
    bool save(const Path& path) const;

    bool flag(std::string_view section, std::string_view key, bool otherwise) const;
    int64_t whole(std::string_view section, std::string_view key, int64_t otherwise) const;
    std::string text(std::string_view section, std::string_view key, std::string_view otherwise) const;
    std::vector<std::string> texts(std::string_view section, std::string_view key) const;

    using Value = std::variant<bool, int64_t, std::string, std::vector<std::string>>;
    void set(std::string_view section, std::string_view key, const Value& value);

  private:
    struct Entry {
        std::string key;
        std::string value; // as it stands in the file
    };
    struct Section {
        std::string name;
        std::vector<Entry> entries;
    };
    template <class T> std::optional<T> find(std::string_view section, std::string_view key) const;
    Entry& entry(std::string_view section, std::string_view key);

    std::vector<Section> sections_;
};

} // namespace quorvane
