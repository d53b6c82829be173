#include "ui/kit/preferences.h"

namespace quorvane {

namespace {
Path file() { return data_file("prefs.cfg"); }
} // namespace

Settings preferences() { return Settings::load(file()); }

bool set_preference(std::string_view section, std::string_view key, const Settings::Value& value) {
    Settings::Found found;
    Settings settings = Settings::load(file(), &found);
    // A file that cannot be read now may be whole all the same.
    if (found == Settings::Found::unreadable) return false;
    settings.set(section, key, value);
    return settings.save(file());
}

} // namespace quorvane
