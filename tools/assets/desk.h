// Where an asset tool works: the project whose assets it writes, the folders it reads from, and the lines it prints.
#pragma once

#include "base/files.h"
#include "base/text.h"
#include "image/image.h"

#include <optional>
#include <ostream>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

enum class ArtReader { any, png_only };

class Desk {
  public:
    // `given` are the files and folders named on the command line; what is not named lies in `scratch`.
    Desk(Path project, Path scratch, std::vector<std::string> given, std::ostream& out)
        : project(std::move(project)), scratch(std::move(scratch)), given(std::move(given)), out_(out) {}

    const Path project;
    const Path scratch;
    const std::vector<std::string> given;

    Path assets(std::string_view folder) const { return project / "assets" / path_from(folder); }
    Path source(std::size_t position, std::string_view otherwise) const {
        return position < given.size() ? path_from(given[position]) : scratch / path_from(otherwise);
    }

    template <class... Values> void say(std::string_view pattern, const Values&... values) {
        out_ << fill(pattern, {Filling(values)...}) << '\n';
    }

    // The picture, or nothing after "MISSING" for a file shorter than `shortest` bytes and "BROKEN" for one that does
    // not decode.
    std::optional<Image> read(const Path& file, std::string_view name, std::size_t shortest = 0,
                              ArtReader reader = ArtReader::any);

    // Each makes the folder where it is missing. A failed write has its line and makes the program end with 1.
    bool write(const Path& file, std::string_view bytes);
    bool write_png(const Path& file, const Image& image);
    // In the place of a picture of the same name that is a WebP, which the game would show first.
    bool install_png(const Path& file, const Image& image);
    bool write_webp(const Path& file, const Image& image, double quality = 0.85);
    bool write_failed() const { return write_failed_; }

  private:
    bool write_art(const Path& file, std::string_view bytes);
    bool refuse(const Path& file);

    std::ostream& out_;
    bool write_failed_ = false;
};

// A shorter file holds no picture.
inline constexpr std::size_t SHORTEST_ART = 12;

// WebP after its mark "RIFF", else PNG: art is often saved under a name of the other kind.
std::optional<Image> decode_art(std::string_view bytes, ArtReader reader = ArtReader::any);

// The folder's files with this ending, sorted by name.
std::vector<std::string> files_ending(const Path& folder, std::string_view ending);
// The file's name without its ending, which is the catalogue id of what it shows.
std::string_view key_of(std::string_view name);
inline std::string size_text(const Image& image) { return fill("%dx%d", image.width(), image.height()); }

// "<label> (<n>): <id>, <id>, ..." for the ids that have no picture "<id>.webp" in the folder.
template <class Rows>
void say_without_art(Desk& desk, std::string_view label, const Rows& rows, std::string_view folder) {
    std::vector<std::string> missing;
    for (const auto& row : rows)
        if (!file_exists(desk.assets(folder) / path_from(std::string(row_id(row)) + ".webp")))
            missing.emplace_back(row_id(row));
    desk.say("%s (%d): %s", label, missing.size(), joined(missing, ", "));
}

} // namespace quorvane
