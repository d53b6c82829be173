// The system's file dialog. Linux desktops bring one as a program of their own, which is started with a list of
// arguments, never through a shell, and asked each frame whether it has ended.
#include "scene/device.h"

#include "base/log.h"
#include "base/text.h"

#include <cstdlib>
#include <filesystem>

#if defined(__linux__) && !defined(__ANDROID__)
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

// Handed to posix_spawn, so that the dialog inherits this program's environment.
extern char** environ;
#endif

namespace quorvane {

#if defined(__linux__) && !defined(__ANDROID__)

namespace {

// A dialog that was started: its process, which must be waited for, the reading end of its output
// pipe, which must be closed, and the text read so far.
struct Dialog {
    pid_t process = 0;
    int output = -1;
    std::string text;
    std::function<void(bool, const std::vector<std::string>&)> answer;
};
// Holds a value from a successful start until the poll that delivers the answer.
std::optional<Dialog> open_dialog;

// The full path of a program, or nothing.
std::string installed(const std::string& name) {
    const char* path = std::getenv("PATH");
    std::string_view rest = path ? path : "";
    while (!rest.empty()) {
        // With "/usr/bin:/bin", `end` is 8 and nine characters go, colon included. For "/bin" the
        // search finds no colon, so the minimum gives 4 and the rest becomes empty, which ends the
        // loop.
        const size_t end = std::min(rest.find(':'), rest.size());
        const std::string candidate = std::string(rest.substr(0, end)).append("/").append(name);
        // Directories can carry the execute permission too, so that check alone would accept one.
        if (access(candidate.c_str(), X_OK) == 0 && !std::filesystem::is_directory(candidate)) return candidate;
        rest.remove_prefix(std::min(end + 1, rest.size()));
    }
    return {};
}

std::vector<std::string> command(const std::string& title, const FileFilter& filter) {
    // Dialogs tell capitals apart, and cameras name their files in them.
    std::string patterns;
    // "*.png" and "*.jpg" become "*.png *.PNG *.jpg *.JPG".
    for (const std::string& pattern : filter.patterns)
        patterns += (patterns.empty() ? "" : " ") + pattern + " " + upper(pattern);
    if (const std::string zenity = installed("zenity"); !zenity.empty())
        return {zenity, "--file-selection", "--title=" + title, "--file-filter=" + filter.name + " | " + patterns};
    // Here the patterns come before the name, the reverse of zenity's filter.
    if (const std::string kdialog = installed("kdialog"); !kdialog.empty())
        return {kdialog, "--title", title, "--getopenfilename", ".", patterns + "|" + filter.name};
    return {};
}

} // namespace

bool has_file_dialog() { return !installed("zenity").empty() || !installed("kdialog").empty(); }

void choose_file(const std::string& title, const FileFilter& filter,
                 std::function<void(bool, const std::vector<std::string>&)> answer) {
    // Only one dialog runs at a time; a further request is dropped without calling its answer.
    if (open_dialog) return;
    std::vector<std::string> words = command(title, filter);
    int ends[2];
    if (words.empty() || pipe2(ends, O_CLOEXEC) != 0) return;
    // These point into `words`, which must stay unchanged until the spawn; the list has to end
    // with a null pointer.
    std::vector<char*> arguments;
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);

    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    // Both pipe ends close on exec, but the copy made here stays open as the dialog's standard
    // output.
    posix_spawn_file_actions_adddup2(&actions, ends[1], STDOUT_FILENO);
    pid_t process = 0;
    const int failed = posix_spawn(&process, arguments[0], &actions, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    // While this program kept its own writing end open, reading would never report the end of the
    // output.
    close(ends[1]);
    if (failed) {
        close(ends[0]);
        log_error("The file dialog cannot be started.");
        return;
    }
    // Polling happens within a frame, so an empty pipe must give -1 at once instead of waiting for
    // the player.
    fcntl(ends[0], F_SETFL, O_NONBLOCK);
    open_dialog = Dialog{process, ends[0], {}, std::move(answer)};
}

bool file_dialog_is_open() { return open_dialog.has_value(); }

void poll_file_dialog() {
    if (!open_dialog) return;
    char part[4096];
    ssize_t count;
    while ((count = read(open_dialog->output, part, sizeof part)) > 0) open_dialog->text.append(part, size_t(count));
    int status = 0;
    // It has ended once its output did; until then there is nothing to read.
    if (count < 0 || waitpid(open_dialog->process, &status, WNOHANG) == 0) return;
    // Taken out and cleared before the answer is called, so that the answer itself may open the
    // next dialog.
    Dialog dialog = std::move(*open_dialog);
    open_dialog.reset();
    close(dialog.output);
    while (dialog.text.ends_with('\n')) dialog.text.pop_back();
    // A dialog that was cancelled, killed or printed nothing counts as no choice.
    const bool chosen = WIFEXITED(status) && WEXITSTATUS(status) == 0 && !dialog.text.empty();
    dialog.answer(chosen, chosen ? std::vector{dialog.text} : std::vector<std::string>{});
}

#else

bool has_file_dialog() { return false; }
void choose_file(const std::string&, const FileFilter&, std::function<void(bool, const std::vector<std::string>&)>) {}
void poll_file_dialog() {}
bool file_dialog_is_open() { return false; }

#endif

} // namespace quorvane
