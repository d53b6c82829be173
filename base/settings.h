// A settings file: sections of keys with flags, whole numbers, texts and lists of texts. It is read whole and written
// whole, so sections and keys that this build does not know survive.
#pragma once

#include "base/files.h"

#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

namespace quorvane {

class Settings {
  public:
    enum class Found { missing, read, unreadable, broken };

    // What could not be read leaves the settings empty; `found` tells why.
    static Settings load(const Path& path, Found* found = nullptr);
    bool save(const Path& path) const;

    bool flag(std::string_view section, std::string_view key, bool otherwise) const;
    int64_t whole(std::string_view section, std::string_view key, int64_t otherwise) const;
    std::string text(std::string_view section, std::string_view key, std::string_view otherwise) const;
    std::vector<std::string> texts(std::string_view section, std::string_view key) const;

    using Value = std::variant<bool, int64_t, std::string, std::vector<std::string>>;
    void set(std::string_view section, std::string_view key, Value value);

  private:
    struct Entry {
        std::string key;
        Value value;
    };
    struct Section {
        std::string name;
        std::vector<Entry> entries;
    };
    const Value* find(std::string_view section, std::string_view key) const;

    std::vector<Section> sections_;
};

} // namespace quorvane
