// One redraw of the city map on a phone's view of 720 × 940: up to the renderer, and what it takes to paint one without
// a graphics chip.
#include "scene/painter.h"
#include "scene/scene.h"
#include "simulation/state/game.h"
#include "tools/known_games.h"
#include "ui/map/iso_map.h"

#include <benchmark/benchmark.h>

#include <array>

namespace {

using namespace quorvane;

void redraw(benchmark::State& state, bool art) {
    Game game;
    found_known_game(game, "overfull");
    if (!art)
        for (int plot = 0; plot < game.cities[0].plot_count(); ++plot) {
            game.plots[plot].unit = -1;
            game.plots[plot].rival = 0;
            game.plots[plot].rival_kind = "no picture";
        }
    Stage stage({720, 940});
    auto* map = stage.root().add<IsoMap>(game);
    stage.frame(1.0 / 60);
    DrawList list;
    const auto draw = [&] {
        list.start(720, 940);
        Canvas canvas(list, 1);
        stage.draw(canvas);
    };
    draw(); // fits the map and reads its pictures
    map->set_zoom(state.range(0) / 100.0);
    draw();
    double step = 1;
    for (auto _ : state) {
        map->pan({step = -step, 0});
        draw();
        benchmark::DoNotOptimize(list.vertices.size());
    }
    state.counters["vertices"] = static_cast<double>(list.vertices.size());
}

void with_art(benchmark::State& state) { redraw(state, true); }
void without_art(benchmark::State& state) { redraw(state, false); }
BENCHMARK(with_art)->Name("map/redraw")->Arg(48)->Arg(100)->Arg(135)->Arg(185)->Unit(benchmark::kMillisecond);
BENCHMARK(without_art)->Name("map/redraw_blocks")->Arg(48)->Arg(100)->Arg(135)->Arg(185)->Unit(benchmark::kMillisecond);

// A city with so many buildings, all of them moved by a pixel, on the whole of a phone's screen.
void paint(benchmark::State& state) {
    constexpr std::array BUILDINGS{"agency", "bank", "cafe", "factory", "farm", "hotel", "lab", "store"};
    const Picture city = packaged_picture("map", "city_farmland");
    const double wide = 1280.0 * city.width() / city.height();
    DrawList list;
    Painter painter;
    int step = 0;
    for (auto _ : state) {
        step = 1 - step;
        list.start(720, 1280);
        Canvas canvas(list, 1);
        canvas.picture(city, {360 - wide / 2 - step, 0, wide, 1280});
        for (int i = 1; i < state.range(0); ++i) {
            const double size = 60 + i % 6 * 10;
            canvas.picture(packaged_picture("buildings_modern", BUILDINGS[size_t(i) % BUILDINGS.size()]),
                           {double(i % 10 * 68 - step), double(i / 10 * 62), size, size});
        }
        painter.paint(list);
    }
    state.counters["batches"] = double(list.batches.size());
}
BENCHMARK(paint)->Name("map/pixels")->Arg(190)->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);

} // namespace
