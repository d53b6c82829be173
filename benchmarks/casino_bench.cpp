// The casino's engines. One hand at the ring table stays below 50 µs, one spin of the reels below 2.
#include "simulation/casino/ring_table.h"
#include "simulation/casino/slot_machine.h"
#include "simulation/run/new_game.h"

#include <benchmark/benchmark.h>

namespace quorvane {

namespace {

Game with_pocket() {
    Game game;
    new_game(game, 7);
    game.personal_cash = 1e13;
    return game;
}

void ring_hand(benchmark::State& state) {
    Game game = with_pocket();
    for (auto _ : state) {
        if (!game.table || game.table->phase == "closed") {
            table_leave(game);
            game.table_cooldown.clear();
            table_start(game, 1e6, 5'000, 5);
        }
        table_deal(game);
        while (table_your_turn(game)) table_act(game, "call");
    }
}
BENCHMARK(ring_hand)->Name("casino/ring_hand")->Unit(benchmark::kMicrosecond);

void one_spin(benchmark::State& state) {
    Game game = with_pocket();
    for (auto _ : state) benchmark::DoNotOptimize(spin(game, -1, "slots", 50'000));
}
BENCHMARK(one_spin)->Name("casino/spin")->Unit(benchmark::kMicrosecond);

} // namespace

} // namespace quorvane
