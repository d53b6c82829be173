// A hand on the city map of a late run: from its movement to the shown frame, in a window if there is a display. Frames
// follow each other at once here; in the game one may take 16 ms.
#include "base/clock.h"
#include "scene/run.h"
#include "scene/stage.h"
#include "scene/window.h"
#include "tools/known_games.h"
#include "ui/kit/plain_shell.h"
#include "ui/map/map_screen.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <cmath>

namespace {

using namespace quorvane;

constexpr int FRAMES = 300;
constexpr Vec2 MIDDLE{360, 640};

// Gives the pointer event for one frame of the drag. The two sines have different periods, so the
// hand does not retrace a single line, and it stays within 140 of MIDDLE on each axis. At frame 0
// both sines are 0, which puts the hand at MIDDLE, where follow presses the button, so the
// movement of frame 1 starts from the press.
PointerEvent moved(int frame) {
    const auto place = [](int i) { return MIDDLE + Vec2{std::sin(i * 0.06), std::sin(i * 0.043)} * 140; };
    return {.button = PointerEvent::Left, .position = place(frame), .movement = place(frame) - place(frame - 1)};
}
PointerEvent wheeled(int frame) {
    // The direction turns every eight frames, so the zoom keeps swinging to and fro: frames 1 to 7
    // give 1, 8 to 15 give -1, 16 to 23 give 1 again.
    return {.kind = PointerEvent::Wheel, .position = MIDDLE, .wheel = frame / 8 % 2 ? -1.0 : 1.0};
}

void follow(benchmark::State& state, PointerEvent (*event)(int frame)) {
    Game game;
    found_known_game(game, "overfull");
    Window window({.developer = true});
    if (window.display() != Display::Window) state.SetLabel("without a display");
    window.set_pacing(false);
    Stage stage(window.size());
    PlainShell shell(game);
    auto* page = make<MapScreen>(shell);
    shell.push_screen(page);
    run_frame(window, stage);
    page->map->set_zoom(MapScreen::START_ZOOM);
    // The button is not released again, so the moves of the loop arrive as a drag.
    stage.handle(PointerEvent{.kind = PointerEvent::Press, .button = PointerEvent::Left, .position = MIDDLE});

    std::vector<double> milliseconds;
    int frame = 0;
    for (auto _ : state) {
        const auto start = monotonic_microseconds();
        stage.handle(event(++frame));
        run_frame(window, stage);
        milliseconds.push_back(double(monotonic_microseconds() - start) / 1000);
    }
    std::ranges::sort(milliseconds);
    // With 300 sorted samples the median is entry 150 and the 99th percentile is entry 297, which
    // leaves two slower frames above it.
    state.counters["median_ms"] = milliseconds[milliseconds.size() / 2];
    state.counters["p99_ms"] = milliseconds[milliseconds.size() * 99 / 100];
    state.counters["longest_ms"] = milliseconds.back();
}
BENCHMARK_CAPTURE(follow, drag, moved)
    ->Name("map/drag")
    ->Iterations(FRAMES)
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime();
BENCHMARK_CAPTURE(follow, zoom, wheeled)
    ->Name("map/zoom")
    ->Iterations(FRAMES)
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime();

} // namespace
