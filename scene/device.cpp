/*
 * Passes on what SDL knows about the machine and answers the rest with fixed values: the whole
 * window is safe, nothing is cut out, and dark mode is unknown.
 */
#include "scene/device.h"

#include <SDL.h>

namespace quorvane {

std::string platform_name() {
    const std::string name = SDL_GetPlatform();
    // SDL 2 uses the system's former name, which callers would not find among those in the header.
    return name == "Mac OS X" ? "macOS" : name;
}
bool is_mobile() {
    const std::string name = platform_name();
    return name == "Android" || name == "iOS";
}
bool is_debug_build() {
#ifdef QUORVANE_DEBUG
    return true;
#else
    return false;
#endif
}
std::optional<bool> dark_mode() { return {}; }

Rect safe_area(const Rect& window) { return window; }
std::vector<Rect> screen_cutouts() { return {}; }
double screen_keyboard_height() { return 0; }

AppEvents& app_events() {
    static AppEvents events;
    return events;
}

bool open_address(const std::string& address) { return SDL_OpenURL(address.c_str()) == 0; }

void* native_plugin(std::string_view) { return nullptr; }

} // namespace quorvane
