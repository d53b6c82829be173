// What a month costs, from a fresh run to an empire in every city. To stay below 0.15, 0.5 and 1.5 ms.
#include "simulation/building.h"
#include "simulation/month.h"
#include "simulation/new_game.h"
#include "simulation/slots.h"
#include "simulation/stock.h"
#include "simulation/subsidiaries.h"
#include "simulation/world.h"

#include <benchmark/benchmark.h>

namespace quorvane {

namespace {

constexpr double PLENTY = 1e13;

// Half of the units are shops; the rest are one of every kind of business in turn. Every slot is in use.
void fill_company(Game& game, size_t company, int units) {
    size_t plot = 0;
    size_t next = company;
    for (int i = 0; i < units; ++i) {
        while (plot < game.plots.size() && !game.plots[plot].is_free()) ++plot;
        if (plot >= game.plots.size()) break;
        const std::string_view type =
            i % 2 ? Db::RETAIL_TYPES[next % Db::RETAIL_TYPES.size()] : Db::BUILD_ORDER[next % Db::BUILD_ORDER.size()];
        ++next;
        game.companies[company].cash = PLENTY;
        const int id = _build_for(game, game.companies[company], type, static_cast<int>(plot));
        const Unit* unit = get_unit(game, id);
        if (!unit) continue;
        const auto menu = assignable_for(game, *unit);
        for (size_t slot = 0; slot < unit->slots.size() && !menu.empty(); ++slot)
            assign_slot(game, id, static_cast<int>(slot), menu[(next + slot) % menu.size()]);
    }
}

void month_of(benchmark::State& state) {
    const auto companies = static_cast<size_t>(state.range(0));
    const auto units = static_cast<int>(state.range(1));
    Game game;
    new_game(game, 7);
    game.configured = true;
    game.no_autosave = true;
    if (units > 0) {
        game.player().cash = PLENTY;
        for (const Db::CountrySpec& country : Db::COUNTRIES) open_country(game, country.id);
        for (size_t city = 0; city < game.cities.size(); ++city) {
            game.player().cash = PLENTY;
            open_city(game, static_cast<int>(city));
        }
        while (game.companies.size() < companies) game.companies.push_back(_make_company(game, "Sub", PLENTY, false));
    }
    for (size_t company = 0; company < companies; ++company)
        fill_company(game, company, units / static_cast<int>(companies));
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
