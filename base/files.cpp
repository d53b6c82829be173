#include "base/files.h"

#include <algorithm>
#include <cerrno>
#include <cstdio>

#ifdef _WIN32
#include <io.h>
#else
#include <fcntl.h>
#include <unistd.h>
#endif

namespace quorvane {

namespace fs = std::filesystem;

namespace {

Path folder_of_data = "userdata";
std::function<bool(FileStep)> refuse_step;

bool refused(FileStep step) { return refuse_step && refuse_step(step); }

std::FILE* open_file(const Path& path, std::string_view mode) {
#ifdef _WIN32
    return _wfopen(path.c_str(), std::wstring(mode.begin(), mode.end()).c_str());
#else
    return std::fopen(path.c_str(), std::string(mode).c_str());
#endif
}

// Until the disk has the bytes, a power cut after the rename could leave an empty file under the good name.
bool flush_to_disk(std::FILE* file) {
    if (std::fflush(file) != 0) return false;
#ifdef _WIN32
    return _commit(_fileno(file)) == 0;
#else
    return fsync(fileno(file)) == 0;
#endif
}

// The same for the names in a folder, where the system keeps them apart from the files.
bool flush_folder([[maybe_unused]] const Path& folder) {
#ifdef _WIN32
    return true;
#else
    const int handle = ::open(folder.empty() ? "." : folder.c_str(), O_RDONLY);
    if (handle < 0) return false;
    const bool flushed = ::fsync(handle) == 0 || errno == EINVAL; // not every disk can, nor needs to
    ::close(handle);
    return flushed;
#endif
}

// A file left behind lends its room on the disk, once the disk knows that it is not the one in use.
std::FILE* open_for_writing(const Path& path, size_t size) {
    std::error_code error;
    const bool lends = file_exists(path) && flush_folder(path.parent_path());
    if (lends) fs::resize_file(path, size, error);
    if (lends && !error) return open_file(path, "r+b");
    remove_file(path);
    return open_file(path, "wb");
}

bool write_whole(const Path& path, std::string_view bytes, bool lasting) {
    if (refused(FileStep::open)) return false;
    std::FILE* file = open_for_writing(path, bytes.size());
    if (!file) return false;
    bool good = true;
    constexpr size_t PIECE = 1 << 20;
    for (size_t at = 0; good && at < bytes.size(); at += PIECE) {
        const std::string_view piece = bytes.substr(at, PIECE);
        good = !refused(FileStep::write) && std::fwrite(piece.data(), 1, piece.size(), file) == piece.size();
    }
    if (lasting) good = good && !refused(FileStep::flush) && flush_to_disk(file);
    const bool closed = std::fclose(file) == 0 && !refused(FileStep::close);
    return good && closed && !refused(FileStep::measure) && size_of_file(path) == bytes.size();
}

// The old file takes the name of the temporary one, where the system can do that.
bool change_places(const Path& temporary, const Path& path) {
#ifdef RENAME_EXCHANGE
    if (renameat2(AT_FDCWD, temporary.c_str(), AT_FDCWD, path.c_str(), RENAME_EXCHANGE) == 0) return true;
#endif
    return rename_file(temporary, path);
}

bool replace(const Path& path, std::string_view bytes, const Path& temporary, bool lasting,
             bool (*put_in_place)(const Path&, const Path&) = rename_file) {
    if (!write_whole(temporary, bytes, lasting) || refused(FileStep::rename) || !put_in_place(temporary, path)) {
        remove_file(temporary);
        return false;
    }
    return !lasting || flush_folder(path.parent_path());
}

Path beside(const Path& path) {
    Path temporary = path;
    temporary += ".tmp";
    return temporary;
}

} // namespace

void set_data_folder(const Path& folder) {
    folder_of_data = folder;
    make_folder(folder);
}

const Path& data_folder() { return folder_of_data; }

bool file_exists(const Path& path) {
    std::error_code error;
    return fs::is_regular_file(path, error);
}

std::optional<uint64_t> size_of_file(const Path& path) {
    std::error_code error;
    const auto size = fs::file_size(path, error);
    if (error) return std::nullopt;
    return size;
}

std::optional<std::string> read_file(const Path& path, uint64_t most) {
    std::FILE* file = file_exists(path) ? open_file(path, "rb") : nullptr;
    if (!file) return std::nullopt;
    std::string bytes;
    const auto expected = size_of_file(path);
    bool good = expected && *expected <= most;
    if (good) {
        bytes.resize(*expected);
        bytes.resize(std::fread(bytes.data(), 1, bytes.size(), file));
        good = bytes.size() == *expected && !std::ferror(file);
    }
    std::fclose(file);
    if (!good) return std::nullopt;
    return bytes;
}

bool remove_file(const Path& path) {
    std::error_code error;
    return fs::remove(path, error);
}

bool rename_file(const Path& from, const Path& to) {
    std::error_code error;
    fs::rename(from, to, error);
    return !error;
}

bool make_folder(const Path& path) {
    std::error_code error;
    fs::create_directories(path, error);
    return fs::is_directory(path, error);
}

std::vector<std::string> list_files(const Path& folder) {
    std::vector<std::string> names;
    std::error_code error;
    for (fs::directory_iterator it(folder, error), end; !error && it != end; it.increment(error)) {
        std::error_code kind_error;
        if (it->is_regular_file(kind_error)) names.push_back(path_text(it->path().filename()));
    }
    std::sort(names.begin(), names.end());
    return names;
}

bool replace_file(const Path& path, std::string_view bytes) { return replace(path, bytes, beside(path), true); }

bool replace_file(const Path& path, std::string_view bytes, const Path& temporary) {
    return replace(path, bytes, temporary, true, change_places);
}

bool replace_file_quickly(const Path& path, std::string_view bytes) {
    return replace(path, bytes, beside(path), false);
}

void refuse_file_steps(std::function<bool(FileStep)> refuse) { refuse_step = std::move(refuse); }

} // namespace quorvane
