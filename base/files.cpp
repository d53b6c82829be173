/*
 * Reads, replaces, lists and locks files on Windows and POSIX systems, and tells of failure mostly
 * by return values. A replacement runs from replace() through write_whole() to rename_file(), so
 * the good name is touched only once the new bytes are complete. On the way each step asks
 * refused(), through which a test can make it fail. The data folder and the refusing function are
 * globals without a lock, so set both before other threads work with files.
 */
#include "base/files.h"

#include "base/log.h"
#include "base/text.h"

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <chrono>
#include <cstdio>
#include <cstdlib>

#ifdef _WIN32
#include <fcntl.h>
#include <io.h>
#include <process.h>
#include <share.h>
#include <sys/stat.h>
#else
#include <fcntl.h>
#include <sys/file.h>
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
    // Paths are wide here, so the mode must be wide too; widening it character by character works
    // because modes are plain ASCII.
    return _wfopen(path.c_str(), std::wstring(mode.begin(), mode.end()).c_str());
#else
    return std::fopen(path.c_str(), std::string(mode).c_str());
#endif
}

int process_id() {
#ifdef _WIN32
    return _getpid();
#else
    return ::getpid();
#endif
}

// Until the disk has the bytes, a power cut after the rename could leave an empty file under the good name.
bool flush_to_disk(std::FILE* file) {
    // First from the C library's buffer to the system, then from the system to the disk; the other
    // way round, the buffered bytes would miss the flush.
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
    // A bare file name has an empty parent path, which open() would refuse; "." names the same
    // folder.
    const int handle = ::open(folder.empty() ? "." : folder.c_str(), O_RDONLY);
    if (handle < 0) return false;
    const bool flushed = ::fsync(handle) == 0 || errno == EINVAL; // not every disk can, nor needs to
    ::close(handle);
    return flushed;
#endif
}

bool write_whole(const Path& path, std::string_view bytes, bool lasting) {
    if (refused(FileStep::open)) return false;
    std::FILE* file = open_file(path, "wb");
    if (!file) return false;
    bool good = true;
    // Written in pieces of 1 MiB, so that a refusal can also strike halfway: 2,500,000 bytes go
    // out as two full pieces and one of 402,848. Empty input skips the loop and makes an empty
    // file.
    constexpr size_t PIECE = 1 << 20;
    for (size_t at = 0; good && at < bytes.size(); at += PIECE) {
        const std::string_view piece = bytes.substr(at, PIECE);
        good = !refused(FileStep::write) && std::fwrite(piece.data(), 1, piece.size(), file) == piece.size();
    }
    if (lasting) good = good && !refused(FileStep::flush) && flush_to_disk(file);
    // fclose() comes first in the condition, so the file is closed even after a failed write or a
    // refusal. It can also be the first to report that buffered bytes did not get out.
    const bool closed = std::fclose(file) == 0 && !refused(FileStep::close);
    // A size that cannot be read is an empty optional, which equals no number, so it counts as a
    // failure too.
    return good && closed && !refused(FileStep::measure) && size_of_file(path) == bytes.size();
}

constexpr std::string_view LEFTOVER = ".tmp";

// Beside the file, under a name that no other program or thread uses.
Path temporary_for(const Path& path) {
    static std::atomic<int> count = 0;
    Path temporary = path;
    // For "run.json", process 412 and its first write this gives "run.json.412-1.tmp". The count
    // keeps threads apart, the process number programs.
    temporary += fill(".%d-%d%s", process_id(), ++count, LEFTOVER);
    return temporary;
}

bool replace(const Path& path, std::string_view bytes, bool lasting) {
    // A file that is there proves its folder, so the folder is only made when the file is missing.
    if (path.has_parent_path() && !file_exists(path)) make_folder(path.parent_path());
    const Path temporary = temporary_for(path);
    if (!write_whole(temporary, bytes, lasting) || refused(FileStep::rename) || !rename_file(temporary, path)) {
        remove_file(temporary);
        return false;
    }
    // The new name can only be flushed after the rename has put it into the folder.
    return !lasting || flush_folder(path.parent_path());
}

std::vector<std::string> list(const Path& folder, fs::file_type type) {
    std::vector<std::string> names;
    std::error_code error;
    for (fs::directory_iterator it(folder, error), end; !error && it != end; it.increment(error)) {
        std::error_code kind_error;
        // status() follows links, so a link to a file is listed as a file. An entry whose kind
        // cannot be read matches neither kind and is left out.
        if (it->status(kind_error).type() == type) names.push_back(path_text(it->path().filename()));
    }
    std::sort(names.begin(), names.end());
    return names;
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
    // On POSIX systems fopen() can open a folder for reading, so the kind is checked first.
    std::FILE* file = file_exists(path) ? open_file(path, "rb") : nullptr;
    if (!file) return std::nullopt;
    std::string bytes;
    const auto expected = size_of_file(path);
    bool good = expected && *expected <= most;
    if (good) {
        // The limit has been checked by now, so a file that is too large never costs its memory. A
        // short read shrinks the text and fails the comparison below; an empty file gives an empty
        // text, not nothing.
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
    // create_directories() also returns false when the folder was there already, so the answer
    // comes from looking at the result.
    return fs::is_directory(path, error);
}

std::vector<std::string> list_files(const Path& folder) { return list(folder, fs::file_type::regular); }
std::vector<std::string> list_folders(const Path& folder) { return list(folder, fs::file_type::directory); }

bool replace_file(const Path& path, std::string_view bytes) { return replace(path, bytes, true); }
bool replace_file_quickly(const Path& path, std::string_view bytes) { return replace(path, bytes, false); }

Path make_passing_folder() {
    std::error_code error;
    const Path place = fs::temp_directory_path(error);
#ifdef _WIN32 // where each user has a place of their own
    const Path folder = place / path_from(fill("quorvane-%d", process_id()));
    remove_folder(folder); // of an earlier program with this number
    make_folder(folder);
    return folder;
#else
    // mkdtemp() writes the name it has chosen over the six X, so this text must be changeable and
    // is the folder's path afterwards.
    std::string name = place / "quorvane-XXXXXX";
    if (!::mkdtemp(name.data())) log_error("No folder can be made in " + path_text(place) + ".");
    return name;
#endif
}

bool remove_folder(const Path& path) {
    std::error_code error;
    fs::remove_all(path, error);
    return !error;
}

void clear_leftovers(const Path& folder) {
    constexpr auto LONG_AGO = std::chrono::hours(1); // nobody writes for so long
    for (const std::string& name : list_files(folder)) {
        std::error_code error;
        const Path path = folder / path_from(name);
        // Other names get the latest time there is and so never count as old. The error must be
        // checked below, because a failed last_write_time() returns the earliest time, which would
        // look old enough to remove.
        const auto written = name.ends_with(LEFTOVER) ? fs::last_write_time(path, error) : fs::file_time_type::max();
        if (!error && written < fs::file_time_type::clock::now() - LONG_AGO) remove_file(path);
    }
}

#ifdef _WIN32
FileLock::FileLock(const Path& path) {
    // The open handle is the lock: _SH_DENYRW makes other opens fail with EACCES until it is
    // closed. Other errors leave ours_ true.
    if (_wsopen_s(&handle_, path.c_str(), _O_CREAT | _O_RDWR, _SH_DENYRW, _S_IREAD | _S_IWRITE) == 0) return;
    handle_ = -1;
    ours_ = errno != EACCES;
}
FileLock::~FileLock() {
    if (handle_ >= 0) _close(handle_);
}
bool FileLock::held(const Path& path) {
    int handle = -1;
    if (_wsopen_s(&handle, path.c_str(), _O_RDWR, _SH_DENYRW, _S_IREAD | _S_IWRITE) != 0) return errno == EACCES;
    _close(handle);
    return false;
}
#else
FileLock::FileLock(const Path& path) {
    // Without O_CLOEXEC a program started from this one would inherit the handle, and with it the
    // lock, even after this one has closed its own.
    const auto open = [&] { return ::open(path.c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0600); };
    handle_ = open();
    // Left by root, say: whoever cannot open it would never hear that it is held.
    if (handle_ < 0 && errno == EACCES && remove_file(path)) handle_ = open();
    // LOCK_NB makes flock() answer at once instead of waiting. Only EWOULDBLOCK means another
    // holder; with no handle, or on a disk without locks, ours_ stays true.
    ours_ = handle_ < 0 || ::flock(handle_, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}
FileLock::~FileLock() {
    if (handle_ >= 0) ::close(handle_);
}
bool FileLock::held(const Path& path) {
    // Opened without O_CREAT, so that asking makes no file; one that is missing or cannot be
    // opened counts as not held.
    const int handle = ::open(path.c_str(), O_RDWR | O_CLOEXEC);
    if (handle < 0) return false;
    // Shared, so that two who look at once do not see each other.
    const bool held = ::flock(handle, LOCK_SH | LOCK_NB) != 0 && errno == EWOULDBLOCK;
    ::close(handle);
    return held;
}
#endif

void refuse_file_steps(std::function<bool(FileStep)> refuse) { refuse_step = std::move(refuse); }

} // namespace quorvane
