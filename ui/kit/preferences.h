// The player's settings outside of any run, in "prefs.cfg": sound, theme and the like, each in a section of its own.
#pragma once

#include "base/settings.h"

namespace quorvane {

// As the file says now; empty when it is missing.
Settings preferences();
// Changes one setting and keeps all others. The file is replaced as a whole or not at all.
bool set_preference(std::string_view section, std::string_view key, const Settings::Value& value);

} // namespace quorvane
