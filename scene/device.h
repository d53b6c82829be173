// What the layer asks of the machine it runs on, and what the machine tells: its kind, the room on its screen, addresses
// and files to open, the program's arguments and its end.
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
Rect safe_area(const Rect& window);  // the part that no cut-out or system bar covers
std::vector<Rect> screen_cutouts();
double screen_keyboard_height();

// What happens to the program. `paused` is told at once, because a phone may stop the program right after it.
struct AppEvents {
    Signal<> paused;
    Signal<> resumed;
    Signal<> close_requested;
    Signal<> back; // the back button or gesture of Android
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

// A plug-in of the phone's system by its name; none on desktops.
void* native_plugin(std::string_view name);

// Files
std::string project_folder(); // the nearest folder above the program that holds "assets", ending in "/"
// A packaged file as "products/bread.webp"; none when it is missing.
std::optional<std::string> read_packaged(std::string_view path);
bool has_packaged(std::string_view path);

// Start and end
struct LaunchOptions {
    std::string data_folder; // --data=<folder>, in place of the system's folder for the user's files
    bool offscreen = false;  // --offscreen
    bool headless = false;   // --headless
};
// Sorts the layer's own options from the arguments for the program, and sets the data folder.
void take_arguments(int count, char** values);
const LaunchOptions& launch_options();
const std::vector<std::string>& user_arguments();
bool has_argument(std::string_view argument);

// Ends the program after the present handler; the first code wins, and nothing else runs any more.
void quit(int code);
bool quitting();
int exit_code();

} // namespace quorvane
