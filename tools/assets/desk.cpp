/*
 * Reads and writes files for the tools and turns each failure into a line of the report. Both
 * picture formats go through write_art to write, and a failure on that path ends in refuse, which
 * sets a flag that nothing here clears. Failed reads are reported but leave the flag alone.
 */
#include "tools/assets/desk.h"

#include "image/codec.h"

namespace quorvane {

std::optional<Image> Desk::read(const Path& file, std::string_view name, std::size_t shortest, ArtReader reader) {
    const std::string bytes = read_file(file).value_or("");
    // An unreadable file has no bytes, so it counts as missing just as one that is too short does.
    if (bytes.size() < shortest) {
        say("MISSING: %s", name);
        return {};
    }
    auto image = decode_art(bytes, reader);
    if (!image) say("BROKEN: %s", name);
    return image;
}

bool Desk::write(const Path& file, std::string_view bytes) { return replace_file(file, bytes) || refuse(file); }

bool Desk::write_png(const Path& file, const Image& image) { return write_art(file, encode_png(image)); }

bool Desk::install_png(const Path& file, const Image& image) {
    if (!write_png(file, image)) return false;
    Path older = file;
    // Only after the new file is in place, so that a failed write leaves the older picture. The
    // path is copied because replace_extension changes it.
    remove_file(older.replace_extension(".webp"));
    return true;
}

bool Desk::write_webp(const Path& file, const Image& image, double quality) {
    return write_art(file, encode_webp(image, quality));
}

// A picture too large for its format encodes to nothing, which must not replace a good file.
bool Desk::write_art(const Path& file, std::string_view bytes) {
    return bytes.empty() ? refuse(file) : write(file, bytes);
}

bool Desk::refuse(const Path& file) {
    say("SKIP (write failed): %s/%s", path_text(file.parent_path().filename()), path_text(file.filename()));
    write_failed_ = true;
    return false;
}

std::optional<Image> decode_art(std::string_view bytes, ArtReader reader) {
    // WebP files begin with RIFF. Other bytes go to the PNG decoder, as does everything when the
    // reader is not any.
    const bool webp = reader == ArtReader::any && bytes.starts_with("RIFF");
    return decode_image(bytes, webp ? ImageFormat::webp : ImageFormat::png);
}

std::vector<std::string> files_ending(const Path& folder, std::string_view ending) {
    std::vector<std::string> names = list_files(folder);
    std::erase_if(names, [&](const std::string& name) { return !name.ends_with(ending); });
    return names;
}

// Cuts at the last dot, and a name without one stays whole. The result points into the name, which
// must outlive it.
std::string_view key_of(std::string_view name) { return name.substr(0, name.rfind('.')); }

} // namespace quorvane
