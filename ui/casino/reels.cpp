/*
 * Builds the slot machine's window and times its animation by one number, the end of the last
 * reel. slot_machine() gives each cell its final symbol, and spin_in() hides that behind passing
 * ones and returns to it. The light, the pulse and the traced lines wait for reels_stop(), so that
 * no win shows too early. Cells and reels_stop() both take their pace from passing_times() and
 * seconds_longer(); a second source for it would pull them apart.
 */
#include "ui/casino/reels.h"

#include "scene/tween.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <numeric>

namespace quorvane {

using namespace Ui;

namespace {

constexpr double CELL = 84;
constexpr double ART = 68;
constexpr double SETTLE = 0.26; // a reel springs back

// Reels 0 to 4 pass 8, 12, 16, 20 and 24 symbols, so they come to rest from left to right.
size_t steps_of(int reel) { return 8 + 4 * static_cast<size_t>(reel); }

// How long a reel shows each symbol that passes. One that takes longer turns like any other until the third reel
// stands: before that, its pace would tell what the first three will show.
std::vector<double> passing_times(int reel, double longer) {
    std::vector<double> times;
    // Each wait is 0.006 s longer than the last, so the reel slows down: the 8 of reel 0 add up to
    // 0.424 s, the 24 of reel 4 to 2.424 s.
    for (size_t step = 0; step < steps_of(reel); ++step) times.push_back(0.032 + 0.006 * static_cast<double>(step));
    const auto more = static_cast<size_t>(longer / 0.12);
    // The extra steps go in behind the 16 that reel 2 needs. 1.5 s more, for instance, makes 12
    // steps of 0.125 s. The insert needs at least 16 entries, which holds because seconds_longer()
    // gives reels 0 to 2 nothing.
    if (more > 0) times.insert(times.begin() + steps_of(2), more, longer / static_cast<double>(more));
    return times;
}

bool shows(const std::array<int, 3>& reel, int symbol) {
    return std::ranges::any_of(reel, [=](int cell) { return cell == symbol || cell == WILD_SYMBOL; });
}

// The last two reels turn on while the first three could still make a line.
double seconds_longer(const SlotGrid& grid, int reel) {
    if (reel < 3) return 0;
    // Whole columns are compared, not paylines, so the longer wait is no proof of a win.
    for (int symbol = 0; symbol < WILD_SYMBOL; ++symbol)
        if (shows(grid[0], symbol) && shows(grid[1], symbol) && shows(grid[2], symbol)) return reel == 3 ? 1.5 : 2.64;
    return 0;
}

int row_on(int line, int reel) { return PAYLINES[static_cast<size_t>(line)][static_cast<size_t>(reel)]; }

bool pays(const SpinResult& result, int reel, int row) {
    // A win runs from the left: a count of 3 lights reels 0, 1 and 2 on its line.
    return std::ranges::any_of(
        result.wins, [=](const SpinResult::Win& win) { return reel < win.count && row_on(win.line, reel) == row; });
}

} // namespace

double reels_stop(const SlotGrid& grid) {
    // Reel 4 stops last, with the most steps and the longest extra wait. The sum begins with
    // SETTLE for the spring back: 2.684 s as a rule, 5.324 s with the extra 2.64 s.
    const std::vector<double> times = passing_times(4, seconds_longer(grid, 4));
    return std::accumulate(times.begin(), times.end(), SETTLE);
}

// --- A cell ---

ReelCell::ReelCell(int symbol) { show(symbol); }

void ReelCell::show(int symbol) {
    symbol_ = symbol;
    art_ = IconView::art_for("slots", SLOT_SYMBOLS.at(symbol).id);
    redraw();
}

void ReelCell::light() {
    lit_ = true;
    redraw();
}

void ReelCell::spin_in(int reel, int row, double longer) {
    if (!art_) return;
    // Kept now, because show() overwrites symbol_ with whatever passes.
    const int stops_at = symbol_;
    // What one row shows, the next one shows a step later: the reel runs down.
    int passing = 7 * (reel + row) % SLOT_SYMBOLS.size();
    show(passing);
    set_opacity(0.62)->set_scale({0.94, 1.18});
    Tween& turning = tween(this);
    for (const double seconds : passing_times(reel, longer)) {
        // Each call holds its own copy of passing, which has moved on by the time the tween gets
        // there.
        turning.call([this, passing] { show(passing); }).wait(seconds);
        passing = (passing + 5) % SLOT_SYMBOLS.size();
    }
    turning
        .call([this, stops_at] {
            show(stops_at);
            set_opacity(1)->set_scale({1.16, 0.7});
        })
        .scale({1, 1}, SETTLE, Curve::Overshoot);
}

void ReelCell::pulse() {
    tween(this).wait(0.05).scale({1.14, 1.14}, 0.22, Curve::Sine).scale({1, 1}, 0.22, Curve::Sine).repeat(3);
}

void ReelCell::draw(Canvas& canvas) {
    const Vec2 centre = size() / 2;
    if (lit_)
        canvas.box(Rect{0, 0, width(), height()}.grown(-3), _box(CHIP_GOLD.with_alpha(0.32f), RADIUS_S, CHIP_GOLD, 2));
    // A symbol without art is written out by name below, and spin_in() leaves such a cell still.
    if (art_) return canvas.picture_within(art_, {centre.x - ART / 2, centre.y - ART / 2, ART, ART});
    const Colour ink = symbol_ == JACKPOT_SYMBOL ? CHIP_RED : CHIP_BLACK;
    canvas.text({0, centre.y + 9}, SLOT_SYMBOLS.at(symbol_).name, FONT_XS, ink,
                {.face = Face::Bold, .width = width(), .align = TextAlign::Centre});
}

// --- The lines ---

void PaylineTrace::draw(Canvas& canvas) {
    constexpr std::array<Colour, 4> THREADS = {Colour("#ffd166"), Colour("#f6a94a"), Colour("#ffe9a8"),
                                               Colour("#e8873c")};
    constexpr Colour SHADE{0.12f, 0.07f, 0.02f, 0.55f};
    // Cells know their place on the screen, the canvas draws from this control's corner.
    const Vec2 origin = global_rect().position();
    for (size_t i = 0; i < wins.size(); ++i) {
        std::vector<Vec2> points;
        for (int reel = 0; reel < wins[i].count; ++reel)
            if (const Control* cell = seats[static_cast<size_t>(reel)][static_cast<size_t>(row_on(wins[i].line, reel))])
                points.push_back(cell->global_rect().centre() - origin);
        if (points.size() < 2) continue;
        const Colour thread = THREADS[i % THREADS.size()];
        canvas.polyline(points, SHADE, 8);
        canvas.polyline(points, thread, 3.5);
        for (const Vec2 point : points) {
            canvas.disc(point, 5.5, SHADE);
            canvas.disc(point, 3.5, thread);
        }
    }
}

// --- The machine ---

Control* slot_machine(const SpinResult* result, bool animate) {
    constexpr Colour GLASS("#f6efe0");
    constexpr Colour CABINET("#3a1216");
    Panel* cabinet = make<Panel>(_pad(_box(CABINET, 18, CHIP_GOLD, 3), 10, 10))->wide();
    Row* reels = cabinet->add<Row>(6);
    PaylineTrace* trace = make<PaylineTrace>();
    const double stop = result ? reels_stop(result->grid) : 0;
    for (int reel = 0; reel < 5; ++reel) {
        const auto at = static_cast<size_t>(reel);
        StyleBox window = _pad(_box(GLASS, 10, CABINET.darker(0.4f), 2), 2, 4);
        Column* column = reels->add<Panel>(window)->wide()->add<Column>(0);
        for (int row = 0; row < 3; ++row) {
            ReelCell* cell =
                column->add<ReelCell>(result ? result->grid[at][static_cast<size_t>(row)] : JACKPOT_SYMBOL);
            cell->wide()->set_min_height(CELL);
            trace->seats[at][static_cast<size_t>(row)] = cell;
            if (animate && result) cell->spin_in(reel, row, seconds_longer(result->grid, reel));
            if (!result || !pays(*result, reel, row)) continue;
            if (!animate) {
                cell->light();
                continue;
            }
            // Lit only when all five reels stand, even if this cell's own reel stopped long
            // before.
            tween(cell).wait(stop).call([cell] {
                cell->light();
                cell->pulse();
            });
        }
    }
    if (!result || result->wins.empty()) return cabinet;
    cabinet->add(trace);
    trace->wins = result->wins;
    if (animate) {
        trace->set_opacity(0);
        tween(trace).wait(stop).opacity(1, 0.28);
    }
    return cabinet;
}

} // namespace quorvane
