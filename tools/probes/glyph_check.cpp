// Can every theme's font show every character that the sources write?
#include "base/files.h"
#include "scene/faces.h"
#include "scene/program.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"
#include "ui/kit/theme.h"

#include <map>

namespace quorvane {

namespace {

constexpr char32_t PLAIN = 160; // and below: every font has them
constexpr char32_t BYTE_ORDER_MARK = 0xFEFF;

struct Use {
    std::string first; // "file:line"
    int count = 0;
};
using Uses = std::map<char32_t, Use>;

// Counts each character above PLAIN and remembers where it was first met. A file that cannot be
// read counts as empty and adds nothing.
void add_file(const Path& file, const std::string& name, Uses& uses) {
    const std::string text = read_file(file).value_or("");
    int line = 1;
    for (std::string_view rest = text; !rest.empty();) {
        // Takes the character off the front of rest, which is what moves the loop on.
        const char32_t c = next_char(rest);
        line += c == U'\n';
        if (c <= PLAIN) continue;
        Use& use = uses[c];
        // The count is tested before it grows, so only the first use writes the place. Which use
        // is first follows from the order in which add_folder visits the files.
        if (use.count++ == 0) use.first = fill("%s:%d", name, line);
    }
}

// Subfolders first, then the folder's own files, each by name.
void add_folder(const Path& folder, const std::string& within, Uses& uses) {
    // Folders starting with a dot are passed over at every depth, but "build" only at the top,
    // where within is still empty.
    for (const std::string& name : list_folders(folder))
        if (!name.starts_with('.') && !(within.empty() && name == "build"))
            add_folder(folder / path_from(name), within + name + "/", uses);
    for (const std::string& name : list_files(folder))
        if (name.ends_with(".cpp") || name.ends_with(".h")) add_file(folder / path_from(name), within + name, uses);
}

} // namespace

void GlyphCheck::run(Main&) {
    // All themes write in the same faces.
    for (const Ui::ThemeName& theme : Ui::THEME_ORDER) say("  font for %-14s %s", theme.id, "Inter, then DejaVu Sans");
    Uses uses;
    add_folder(path_from(project_folder()), "", uses);
    int missing = 0;
    for (const auto& [c, use] : uses) {
        // A byte order mark marks the encoding and is not drawn, so no font needs a sign for it.
        if (c == BYTE_ORDER_MARK) continue;
        const bool covered = !Faces::get().sign(c).missing;
        missing += !covered;
        const std::string code = fill("U+%04X", static_cast<int>(c));
        if (covered)
            say("%s  ok       x%-4d  %s", code, use.count, use.first);
        else
            say("%s  MISSING in every theme  x%-4d  %s", code, use.count, use.first);
    }
    if (uses.empty()) say("no sources found in %s", project_folder());
    // Finding no characters at all is a failure too; otherwise a wrong folder would pass with
    // nothing missing.
    const bool good = missing == 0 && !uses.empty();
    say("=== GLYPHS %s (%d characters, %d missing) ===", verdict(good), uses.size(), missing);
    quit(good ? 0 : 1);
}

} // namespace quorvane
