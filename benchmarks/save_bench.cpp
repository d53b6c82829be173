// What it costs to write and to load a run of fifty years. To stay below 10 and 25 ms with 300 units, and in proportion
// with 1,000.
#include "base/files.h"
#include "empire.h"
#include "simulation/business/building.h"
#include "simulation/run/month.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"

#include <benchmark/benchmark.h>

namespace quorvane {

namespace {

constexpr int MONTHS = 600;
constexpr size_t COMPANIES = 4;

// The chief executives of the subsidiaries build too, so what is too much is closed in the end.
void play_late_run(Game& game, int units) {
    found_empire(game, COMPANIES, units);
    for (int month = 0; month < MONTHS; ++month) {
        game.pending_event.reset();
        game.player().cash = PLENTY;
        advance_month(game);
    }
    for (Company& co : game.companies)
        while (co.units.size() > static_cast<size_t>(units) / COMPANIES) demolish(game, co.units.back().id);
}

struct LateRun {
    explicit LateRun(benchmark::State& state) {
        play_late_run(game, static_cast<int>(state.range(0)));
        save_game(game, 0);
        state.counters["MB"] = static_cast<double>(size_of_file(slot_path(0)).value_or(0)) / 1e6;
    }

    Game game;
};

void save_text_of(benchmark::State& state) {
    LateRun run(state);
    for (auto _ : state) benchmark::DoNotOptimize(save_text(run.game));
}
void save_to_disk(benchmark::State& state) {
    LateRun run(state);
    for (auto _ : state)
        if (!save_game(run.game, 0)) state.SkipWithError("not saved");
}
void load_from_disk(benchmark::State& state) {
    LateRun run(state);
    for (auto _ : state)
        if (!load_game(run.game, 0)) state.SkipWithError("not loaded");
}
BENCHMARK(save_text_of)->Name("save/text")->ArgName("units")->Arg(300)->Arg(1'000)->Unit(benchmark::kMillisecond);
BENCHMARK(save_to_disk)->Name("save/disk")->ArgName("units")->Arg(300)->Arg(1'000)->Unit(benchmark::kMillisecond);
BENCHMARK(load_from_disk)->Name("load")->ArgName("units")->Arg(300)->Arg(1'000)->Unit(benchmark::kMillisecond);

} // namespace

} // namespace quorvane
