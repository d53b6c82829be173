// How do the painted flags look, open and locked, large and small, on a panel and on a chosen chip?
#include "base/files.h"
#include "image/codec.h"
#include "scene/canvas.h"
#include "scene/inspect.h"
#include "scene/program.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"
#include "ui/kit/flags.h"

#include <array>

namespace quorvane {

namespace {

constexpr std::array<std::string_view, 5> IDS = {"usa", "de", "uk", "jp", "cn"};
constexpr Colour PANEL_BG("#e9eef6");
constexpr Colour CHIP_ON("#2f6df6");
constexpr Colour SHEET("#20242c");
constexpr int PAD = 10;
constexpr int GAP = 12;
constexpr int ROW = Flags::FLAG_H + GAP;
constexpr int SMALL_W = 34;
constexpr int SMALL_H = 23;
// Two large and two small pictures side by side, each with its gap, plus 40 spare. It must follow
// the loops in draw_sheet, or the last picture is cut off.
constexpr int SHEET_W = 2 * PAD + 2 * (Flags::FLAG_W + GAP) + 2 * (SMALL_W + GAP) + 40;
// Two rows for each flag, one on each background.
constexpr int SHEET_H = 2 * PAD + ROW * 2 * static_cast<int>(IDS.size());

// Each flag gets a row on the panel colour and then one on the chip colour. Along a row come large
// open, large locked, small open and small locked.
void draw_sheet(Canvas& canvas) {
    canvas.fill({0, 0, SHEET_W, SHEET_H}, SHEET);
    double y = PAD;
    for (const std::string_view id : IDS)
        for (const Colour background : {PANEL_BG, CHIP_ON}) {
            // The strip begins 3 above the flag and ends 6 below it, which leaves 3 of the dark
            // sheet showing before the next strip.
            canvas.fill({0, y - 3, SHEET_W, ROW - 3}, background);
            double x = PAD;
            for (const bool small : {false, true})
                for (const bool locked : {false, true}) {
                    const double width = small ? SMALL_W : Flags::FLAG_W;
                    const double height = small ? SMALL_H : Flags::FLAG_H;
                    // Lowers the small picture by half the difference in height, so it sits level
                    // with the middle of the large one.
                    const double down = small ? (Flags::FLAG_H - SMALL_H) / 2 : 0;
                    canvas.picture(Flags::icon(id, locked), {x, y + down, width, height});
                    x += width + GAP;
                }
            y += ROW;
        }
}

struct Whites {
    int above = 0;
    int below = 0; // the red of the arm
};
// Walks down one column from 9 above the centre to 9 below, kept within the picture. White before
// the first red counts as above, and every red pixel sets below back to 0, so only white after the
// last red remains. Four white, three red and two white give 4 and 2. Without any red both are 0.
Whites whites_around(const Image& flag, int column, double centre) {
    constexpr int REACH = 9;
    Whites whites;
    bool red_seen = false;
    const int end = std::min(flag.height(), static_cast<int>(centre) + REACH + 1);
    for (int y = std::max(0, static_cast<int>(centre) - REACH); y < end; ++y) {
        const Colour c = flag.at(column, y).colour();
        // The limits leave a gap between them, so a blended pixel at an arm's edge, such as a
        // middle grey, counts as neither red nor white.
        if (c.r > 0.43f && c.g < 0.43f && c.b < 0.43f) {
            red_seen = true;
            whites.below = 0;
        } else if (c.r > 0.59f && c.g > 0.59f && c.b > 0.59f) {
            ++(red_seen ? whites.below : whites.above);
        }
    }
    return red_seen ? whites : Whites{};
}

// The red of each arm lies off its white's middle, to the other side on the other half of the flag.
void check_union_flag() {
    const Image flag = drawn(Flags::FLAG_W, Flags::FLAG_H, [](Canvas& canvas) {
        canvas.picture(Flags::icon("uk", false), {0, 0, Flags::FLAG_W, Flags::FLAG_H});
    });
    int wrong = 0;
    for (const double part : {0.18, 0.82}) {
        const int column = static_cast<int>(flag.width() * part);
        // Where the diagonal from the top left crosses this column; the other diagonal crosses at
        // the height less this. On a flag 100 by 60, column 18 gives 10.8 and 49.2.
        const double down = double(column) * flag.height() / flag.width();
        for (const double centre : {down, flag.height() - down}) {
            const Whites whites = whites_around(flag, column, centre);
            const bool above = whites.above > whites.below;
            // In the left half the broader white must lie above the red on both arms, in the right
            // half below it on both.
            const bool good = above == (part < 0.5);
            wrong += !good;
            say("  uk x=%d arm y=%.1f  white above=%d below=%d  broad %s  %s", column, centre, whites.above,
                whites.below, above ? "ABOVE" : "BELOW", good ? "ok" : "WRONG");
        }
    }
    if (wrong == 0)
        say("=== UNION FLAG COUNTERCHANGE: ok (broad white to top-left and bottom-right) ===");
    else
        say("=== UNION FLAG COUNTERCHANGE: %d of 4 quarters WRONG ===", wrong);
}

} // namespace

void FlagProbe::run(Main&) {
    constexpr std::string_view OUT = "screenshots/flags.png";
    check_union_flag();
    const std::string sheet = encode_png(drawn(SHEET_W, SHEET_H, draw_sheet));
    const bool written = replace_file_quickly(path_from(project_folder() + std::string(OUT)), sheet);
    say("=== FLAG SHEET %s (%dx%d) err=%d ===", OUT, SHEET_W, SHEET_H, written ? 0 : 1);
    // The exit code is 0 whatever was found, so the result of the check and of the writing stands
    // only in the printed lines.
    quit(0);
}

} // namespace quorvane
