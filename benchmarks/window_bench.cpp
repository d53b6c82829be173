// What a window costs that nobody touches, while the game is paused: its share of a processor core, and how often a
// second it wakes. A map has cars that drive on.
#include "base/clock.h"
#include "scene/run.h"
#include "scene/stage.h"
#include "scene/window.h"
#include "shell/main_scene.h"
#include "tools/known_games.h"
#include "ui/kit/ads.h"
#include "ui/kit/pages.h"

#include <benchmark/benchmark.h>

#include <ctime>

#include <SDL.h>

namespace {

using namespace quorvane;

void wait(benchmark::State& state, bool map, bool hidden) {
    constexpr double SETTLING = 1.5, WATCHED = 4; // seconds
    Game game;
    found_known_game(game, "typical");
    Window window({.developer = true});
    if (window.display() != Display::Window) {
        state.SkipWithError("There is no display");
        return;
    }
    Ads ads;
    Stage stage(window.size());
    Main shell(game, ads, {});
    shell.start_playing();
    if (map)
        shell.push_screen(make_map_screen(shell));
    else
        shell.show_tab("finance");
    // Shows frames for the given time and returns how many there were; each return of run_frame
    // counts as one wake.
    const auto run_for = [&](double seconds) {
        int frames = 0;
        for (const int64_t end = monotonic_microseconds() + int64_t(seconds * 1e6); monotonic_microseconds() < end;
             ++frames)
            run_frame(window, stage);
        return frames;
    };
    // The first wait lets the page finish opening, the second lets the window get over being
    // hidden. Neither falls into the watched time.
    run_for(SETTLING);
    if (hidden) SDL_HideWindow(SDL_GetWindowFromID(1));
    run_for(SETTLING);
    for (auto _ : state) {
        const std::clock_t start = std::clock();
        const int frames = run_for(WATCHED);
        // std::clock counts the processor time of the whole process, over all its threads. 0.2
        // seconds of it within the 4 watched ones are 5 percent of one core, and several busy
        // threads together can exceed 100.
        state.counters["core_%"] = 100 * double(std::clock() - start) / CLOCKS_PER_SEC / WATCHED;
        state.counters["wakes_a_second"] = frames / WATCHED;
    }
}
BENCHMARK_CAPTURE(wait, map, true, false)->Name("window/map")->Iterations(1)->UseRealTime();
BENCHMARK_CAPTURE(wait, hidden_map, true, true)->Name("window/hidden_map")->Iterations(1)->UseRealTime();
BENCHMARK_CAPTURE(wait, still_page, false, false)->Name("window/still_page")->Iterations(1)->UseRealTime();

} // namespace
