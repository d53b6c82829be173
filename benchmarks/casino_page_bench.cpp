// The casino's page in play, in a window if there is a display. Each play rebuilds it, within 2 ms, and frames follow
// each other at once here; in the game one may take 16 ms.
#include "base/clock.h"
#include "scene/inspect.h"
#include "scene/run.h"
#include "scene/stage.h"
#include "scene/window.h"
#include "tools/known_games.h"
#include "ui/casino/casino_screen.h"
#include "ui/kit/plain_shell.h"

#include <benchmark/benchmark.h>

#include <algorithm>

namespace {

using namespace quorvane;

// Presses the first button on the page whose text begins with one of these names, then returns at
// once, so a call makes one play at most. Without such a button nothing happens.
void play(CasinoScreen& page) {
    for (Button* button : all_of<Button>(*page.body))
        for (const std::string_view name : {"Spin", "Deal", "Stand", "They're off!", "Fresh card"})
            if (button->text().starts_with(name)) return button->press();
}

void casino_page(benchmark::State& state, const char* floor_game) {
    constexpr int FRAMES_OF_A_PLAY = 100;
    Game game;
    found_known_game(game, "typical");
    game.personal_cash = 1e12;
    Window window({.developer = true});
    if (window.display() != Display::Window) state.SetLabel("without a display");
    window.set_pacing(false);
    Stage stage(window.size());
    PlainShell shell(game);
    // The known game must have a rival of this kind, since its index is what the page is built
    // with.
    const auto house = std::ranges::find(game.rivals, "casino", &Rival::kind);
    auto* page = make<CasinoScreen>(shell, -1, static_cast<int>(house - game.rivals.begin()));
    page->shown_game = floor_game;
    shell.push_screen(page);
    // One frame is run before the clock starts, which keeps the cost of the first one out of the
    // figures.
    run_frame(window, stage);

    std::vector<double> frames;
    double rebuild = 0;
    for (auto _ : state) {
        const auto start = monotonic_microseconds();
        // Frame 0 plays too, so 600 iterations hold 6 plays. rebuild_ms is the longest of these
        // with its layout, and the same time also counts in that frame's total.
        if (frames.size() % FRAMES_OF_A_PLAY == 0) {
            play(*page);
            stage.layout();
            rebuild = std::max(rebuild, double(monotonic_microseconds() - start) / 1000);
        }
        stage.ask_redraw();
        run_frame(window, stage);
        frames.push_back(double(monotonic_microseconds() - start) / 1000);
    }
    std::ranges::sort(frames);
    // In sorted order 600 frames give the median at index 300 and the 99th percentile at 594.
    state.counters["median_ms"] = frames[frames.size() / 2];
    state.counters["p99_ms"] = frames[frames.size() * 99 / 100];
    state.counters["longest_ms"] = frames.back();
    state.counters["rebuild_ms"] = rebuild;
}
// The bare word serves twice: as the name of the benchmark and, through #, as the text for
// shown_game. The fixed number of iterations keeps the percentiles comparable between games.
#define CASINO_PAGE(floor_game)                                                                                        \
    BENCHMARK_CAPTURE(casino_page, floor_game, #floor_game)                                                            \
        ->Iterations(600)                                                                                              \
        ->Unit(benchmark::kMillisecond)                                                                                \
        ->UseRealTime()
CASINO_PAGE(slots);
CASINO_PAGE(roulette);
CASINO_PAGE(blackjack);
CASINO_PAGE(baccarat);
CASINO_PAGE(racing);

} // namespace
