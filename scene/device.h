// What the layer asks of the machine it runs on, and what the machine tells: its kind, the room on its screen, what
// happens to the program, and addresses and files to open.
#pragma once

#include "base/geometry.h"
#include "base/signal.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

// Kind
bool is_mobile();
std::string platform_name(); // "Linux", "Windows", "macOS", "Android", "iOS"
bool is_debug_build();
// Whether the system is in dark mode; none where it cannot tell.
std::optional<bool> dark_mode();

// Screen, in device pixels
Rect safe_area(const Rect& window); // the part that no cut-out or system bar covers
std::vector<Rect> screen_cutouts();
double screen_keyboard_height();

// What happens to the program. `paused` is told at once, because a phone may stop the program right after it.
struct AppEvents {
    Signal<> paused;
    Signal<> resumed;
    Signal<bool&> close_requested; // whoever sets the flag keeps the window open
    Signal<> back;                 // the back button or gesture of Android
};
AppEvents& app_events();

// Opens a web address in the system's browser; whether that worked.
bool open_address(const std::string& address);

// File dialog. The answer comes with a later frame: no paths when the player gave up.
struct FileFilter {
    std::string name;                  // "Pictures"
    std::vector<std::string> patterns; // "*.png"
};
bool has_file_dialog();
void choose_file(const std::string& title, const FileFilter& filter,
                 std::function<void(bool chosen, const std::vector<std::string>& paths)> answer);
void poll_file_dialog(); // once a frame
bool file_dialog_is_open();

// A plug-in of the phone's system by its name; none on desktops.
void* native_plugin(std::string_view name);

} // namespace quorvane
