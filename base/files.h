// Files of the user: the data folder, whole reads, and the one safe way to replace a file.
#pragma once

#include <cstdint>
#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace quorvane {

using Path = std::filesystem::path;

// Texts are UTF-8 everywhere, also where the system thinks otherwise.
inline Path path_from(std::string_view text) { return Path(std::u8string(text.begin(), text.end())); }
inline std::string path_text(const Path& path) {
    const std::u8string text = path.u8string();
    return std::string(text.begin(), text.end());
}

// Where saves, settings and the founder's photo lie. Set once at the start, and made if it is missing.
void set_data_folder(const Path& folder);
const Path& data_folder();
inline Path data_file(std::string_view name) { return data_folder() / path_from(name); }

bool file_exists(const Path& path);
std::optional<uint64_t> size_of_file(const Path& path);
// Nothing when the file cannot be read to its end, or is larger than `most` bytes.
std::optional<std::string> read_file(const Path& path, uint64_t most = UINT64_MAX);
bool remove_file(const Path& path);
bool rename_file(const Path& from, const Path& to);
bool make_folder(const Path& path);
// Names of the files of a folder, sorted.
std::vector<std::string> list_files(const Path& folder);
std::vector<std::string> list_folders(const Path& folder); // the same of the folders in it

// Puts `bytes` in the place of a file, or leaves the old file whole: a temporary file beside it is written, flushed
// down to the disk, closed and measured, and only then renamed.
// No two programs share a temporary file, and a folder that has vanished is made again.
bool replace_file(const Path& path, std::string_view bytes);
// The same without waiting for the disk, for what one can do without: a power cut right after may leave it empty.
bool replace_file_quickly(const Path& path, std::string_view bytes);

// Empty and this program's own, among what the system keeps for a while.
Path make_passing_folder();
bool remove_folder(const Path& path);

// Removes the temporary files that programs killed while writing have left in a folder.
void clear_leftovers(const Path& folder);

// Keeps a file to one program, as long as this lives: everybody else who asks for it hears that it is held.
class FileLock {
  public:
    FileLock() = default;
    explicit FileLock(const Path& path);
    FileLock(FileLock&& other) noexcept : handle_(std::exchange(other.handle_, -1)), ours_(other.ours_) {}
    FileLock& operator=(FileLock&& other) noexcept {
        std::swap(handle_, other.handle_);
        std::swap(ours_, other.ours_);
        return *this;
    }
    ~FileLock();

    // False when somebody else holds it. Where locks cannot be had at all, everybody has one.
    bool ours() const { return ours_; }

    // By somebody else
    static bool held(const Path& path);

  private:
    int handle_ = -1;
    bool ours_ = true;
};

enum class FileStep { open, write, flush, close, measure, rename };
// Tests let each step fail in turn; returns true to refuse the step.
void refuse_file_steps(std::function<bool(FileStep)> refuse);

} // namespace quorvane
