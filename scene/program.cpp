/*
 * Keeps what the whole process shares: the sorted command line, the folder of packaged files, and
 * the exit code. `take_arguments` has to run before the options and arguments are asked for, as
 * they are empty until then; it also settles where the user's files lie. Packaged files are opened
 * through SDL under a path that depends on the platform. `quit` merely notes a code, which
 * `quitting` and `exit_code` report.
 */
#include "scene/program.h"

#include "base/files.h"
#include "base/log.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <memory>

#include <SDL.h>

#ifndef _WIN32
#include <fcntl.h>
#include <pwd.h>
#include <unistd.h>
#endif

namespace quorvane {
namespace {

constexpr const char* HELP = "--data FOLDER  plays with the saves and settings of another folder\n"
                             "--help         tells this, and ends\n"
                             "Switches for developers stand in CONTRIBUTING.md.\n";

LaunchOptions options;
std::vector<std::string> arguments;
std::optional<int> ending;

// On phones packaged files lie inside the package, where only SDL finds them.
std::string packaged_path(std::string_view path) {
#ifdef __ANDROID__
    return std::string(path);
#else
    return project_folder() + "assets/" + std::string(path);
#endif
}

// Not every launcher tells a program where its user is at home, but the system knows.
void find_home() {
#ifndef _WIN32
    // An empty HOME counts as missing. SDL may build its folder from this variable, so it has to
    // be set before `SDL_GetPrefPath` is called.
    const char* told = std::getenv("HOME");
    if (told && *told) return;
    if (const passwd* user = getpwuid(getuid())) setenv("HOME", user->pw_dir, 1);
#endif
}

Path folder_of_user() {
    find_home();
    if (char* system = SDL_GetPrefPath("", "Quorvane")) {
        const Path folder = path_from(system);
        SDL_free(system);
        return folder;
    }
    std::error_code error;
    // With an error code this does not throw; on failure the path is empty.
    const Path here = std::filesystem::current_path(error);
    log_warning("The system names no folder for your saves. They lie in " + path_text(here));
    return here;
}

struct Closer {
    void operator()(SDL_RWops* file) const { SDL_RWclose(file); }
};
using PackagedFile = std::unique_ptr<SDL_RWops, Closer>;

} // namespace

void fill_closed_streams() {
#ifndef _WIN32
    // Going upwards matters: when stream 1 is looked at, 0 is already taken, so `open` can only
    // return 1 if that is closed. The descriptors stay open on purpose, to hold their places.
    for (int stream = 0; stream <= 2; ++stream) // each takes the lowest number that is free
        if (fcntl(stream, F_GETFD) < 0) open("/dev/null", O_RDWR);
#endif
}

std::optional<int> take_arguments(int count, char** values) {
    constexpr std::string_view DATA = "--data";
    options = {};
    arguments.clear();
    // Skips the program's name, and copes with a count of zero, where there is none.
    const std::vector<std::string_view> words(values + std::min(count, 1), values + count);
    // Help wins wherever it stands, and ends before any folder is chosen.
    if (std::ranges::find(words, "--help") != words.end()) {
        std::fputs(HELP, stdout);
        return 0;
    }
    // Unset without --data, empty where its folder was forgotten. The last one given wins.
    std::optional<std::string_view> folder;
    for (size_t i = 0; i < words.size(); ++i) {
        const std::string_view word = words[i];
        if (word == DATA) {
            // Another option there means that the folder was forgotten.
            const bool named = i + 1 < words.size() && !words[i + 1].starts_with('-');
            // A folder whose name begins with a dash can still be given as `--data=-name`.
            folder = named ? words[++i] : "";
        } else if (word.starts_with(DATA) && word.substr(DATA.size()).starts_with('='))
            folder = word.substr(DATA.size() + 1);
        else if (word == "--offscreen")
            options.offscreen = true;
        else if (word == "--headless")
            options.headless = true;
        else
            arguments.emplace_back(word);
        // Whoever names a folder wants their own saves left alone.
        if (folder && folder->empty()) {
            log_error("--data needs a folder behind it, as in --data FOLDER.");
            return 2;
        }
    }
    // The system's folder is asked for only when it is needed, because `SDL_GetPrefPath` also
    // creates it.
    set_data_folder(folder ? path_from(*folder) : folder_of_user());
    return {};
}

const LaunchOptions& launch_options() { return options; }
const std::vector<std::string>& user_arguments() { return arguments; }
bool has_argument(std::string_view argument) { return std::ranges::find(arguments, argument) != arguments.end(); }

// From `--x 1 --x 2` come "1" and "2"; an option at the very end has no value and adds nothing.
std::vector<std::string> values_of(std::string_view option) {
    std::vector<std::string> values;
    for (size_t i = 0; i + 1 < arguments.size(); ++i)
        if (arguments[i] == option) values.push_back(arguments[i + 1]);
    return values;
}

const std::string& project_folder() {
    // Searched for on the first call and kept, so the reference stays valid.
    static const std::string found = [] {
        std::string start = "./";
        if (char* base = SDL_GetBasePath()) {
            start = base;
            SDL_free(base);
        }
        std::error_code error;
        for (Path folder = path_from(start).parent_path();; folder = folder.parent_path()) {
            if (std::filesystem::is_directory(folder / "assets", error)) return path_text(folder / "");
            // A root is its own parent, which ends the climb; the program's own folder serves
            // then.
            if (folder == folder.parent_path()) return start;
        }
    }();
    return found;
}

std::optional<std::string> read_packaged(std::string_view path, std::size_t most) {
    const PackagedFile file(SDL_RWFromFile(packaged_path(path).c_str(), "rb"));
    if (!file) return {};
    constexpr Sint64 LARGEST = Sint64(1) << 30; // folders open as well and claim to be larger
    const Sint64 size = SDL_RWsize(file.get());
    // The limit holds for the whole file, even if `most` asks for little of it.
    if (size < 0 || size > LARGEST) return {};
    std::string bytes(std::min(std::size_t(size), most), '\0');
    // Read as one item of the full size, so a short read counts as failure. An empty file skips
    // this and gives an empty string, not nothing.
    if (!bytes.empty() && SDL_RWread(file.get(), bytes.data(), bytes.size(), 1) != 1) return {};
    return bytes;
}

bool has_packaged(std::string_view path) {
    // Tells only that it opens; `read_packaged` may still refuse it. The temporary closes it again
    // at once.
    return PackagedFile(SDL_RWFromFile(packaged_path(path).c_str(), "rb")) != nullptr;
}

// This returns to its caller, so the code behind the call still runs.
void quit(int code) {
    if (!ending) ending = code;
    std::fflush(nullptr);
}
bool quitting() { return ending.has_value(); }
int exit_code() { return ending.value_or(0); }

} // namespace quorvane
