// One redraw of the city map up to the renderer, on a phone's view of 720 × 940.
#include "scene/scene.h"
#include "simulation/state/game.h"
#include "tools/known_games.h"
#include "ui/map/iso_map.h"

#include <benchmark/benchmark.h>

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

} // namespace
