// The program itself: its arguments, its packaged files, and its end.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

// The layer's own options, which the program's arguments leave out.
struct LaunchOptions {
    bool offscreen = false; // --offscreen
    bool headless = false;  // --headless
};

// Gives /dev/null the place of each standard stream that is closed. What opens next would take it, and what is printed
// would go there: into the display's connection, say.
void fill_closed_streams();

// Sorts the command line, and sets the folder for the user's files: the system's own, or that of --data. Returns the
// exit code where nothing is to be started: after --help, and where --data names no folder.
std::optional<int> take_arguments(int count, char** values);
const LaunchOptions& launch_options();
const std::vector<std::string>& user_arguments();
bool has_argument(std::string_view argument);
// The arguments that follow this one, as often as it is given.
std::vector<std::string> values_of(std::string_view option);

// The nearest folder above the program that holds "assets", ending in "/".
const std::string& project_folder();
// A packaged file, as "products/bread.webp"; nothing when it is missing. `most` reads only the beginning.
std::optional<std::string> read_packaged(std::string_view path, std::size_t most = SIZE_MAX);
bool has_packaged(std::string_view path);

// Ends the program after the present handler. The first code wins, and no handler, update or coroutine follows.
void quit(int code = 0);
bool quitting();
int exit_code();

} // namespace quorvane
