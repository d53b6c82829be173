// What a month costs, from a fresh run to an empire in every city. To stay below 0.15, 0.5 and 1.5 ms.
#include "empire.h"
#include "simulation/run/month.h"

#include <benchmark/benchmark.h>

namespace quorvane {

namespace {

void month_of(benchmark::State& state) {
    const auto companies = static_cast<size_t>(state.range(0));
    const auto units = static_cast<int>(state.range(1));
    Game game;
    found_empire(game, companies, units);
    for (auto _ : state) {
        game.pending_event.reset();
        advance_month(game);
    }
    size_t count = 0;
    for (const Company& co : game.companies) count += co.units.size();
    state.counters["units"] = static_cast<double>(count);
}
BENCHMARK(month_of)
    ->Name("month")
    ->ArgNames({"companies", "units"})
    ->Args({1, 0})
    ->Args({1, 300})
    ->Args({4, 1'000})
    ->Iterations(480)
    ->Unit(benchmark::kMillisecond);

} // namespace

} // namespace quorvane
