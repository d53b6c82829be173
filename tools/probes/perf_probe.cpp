// How long do a month and a rebuild of the main pages take a large company?
#include "base/clock.h"
#include "catalogue/buildings.h"
#include "scene/inspect.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/kit/pages.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr int TICKS = 60;
constexpr int REBUILDS = 8;

// Up to three sites of each of the 18 types, 54 at most, then two subsidiaries and three years of
// history.
void grow(Game& game) {
    constexpr std::array<std::string_view, 18> TYPES = {
        "store", "factory",    "farm",   "supermarket", "restaurant", "cafe", "casino",    "hotel", "bank",
        "spa",   "apartments", "office", "software",    "tv",         "lab",  "warehouse", "mall",  "cinema"};
    game.difficulty = "standard";
    new_game(game, 4242);
    for (const std::string_view type : TYPES)
        for (int copy = 0; copy < 3; ++copy) {
            // Every city is opened again before each search, so that plots run out as late as
            // possible.
            for (City& city : game.cities) city.open = true;
            const std::vector<int> free = open_plots(game);
            // Leaves the copies of this type only; the next type still searches.
            if (free.empty()) break;
            // Tops the cash up to twice the price, and leaves it alone if there is more, so money
            // does not decide how large the company becomes.
            game.player().cash = std::max(game.cash(), 2 * Db::BUILDINGS[type].cost);
            fill_slots_in_turn(game, build(game, type, free.front()));
        }
    // Covers the two foundings of 30 million each.
    game.player().cash += 100e6;
    for (const std::string_view focus : {"Casinos & leisure", "Finance"}) found_subsidiary(game, 30e6, focus);
    for (int month = 0; month < 36; ++month) advance_month(game);
}

// The stage times are cleared first, so they cover just the timed months. They add up in
// microseconds over all ticks: a stage at 120,000 is shown as 2.00 ms per tick.
void time_months(Game& game) {
    game.perf.clear();
    const int64_t start = monotonic_microseconds();
    for (int tick = 0; tick < TICKS; ++tick) advance_month(game);
    const double elapsed = double(monotonic_microseconds() - start) / 1000;
    say("advance_month: %.2f ms average over %d ticks", elapsed / TICKS, TICKS);
    std::vector<std::pair<std::string, int64_t>> stages(game.perf.begin(), game.perf.end());
    std::ranges::stable_sort(stages, std::greater(), &std::pair<std::string, int64_t>::second);
    for (const auto& [stage, time] : stages) say("  %-12s %7.2f ms/tick", stage, double(time) / 1000 / TICKS);
}

// Measures refresh on a page that hangs in the shell and has been laid out, and averages over 8
// rebuilds with the cold one left out. The page is removed afterwards, so the next one is timed
// without it. A null page is skipped.
void time_page(Main& shell, std::string_view name, Page* page) {
    if (!page) return;
    shell.content->add(page);
    stage().layout();
    page->refresh(); // the first one after the build is cold
    const int64_t start = monotonic_microseconds();
    for (int rebuild = 0; rebuild < REBUILDS; ++rebuild) page->refresh();
    const double elapsed = double(monotonic_microseconds() - start) / 1000;
    say("%-12s rebuild: %6.2f ms   (%d nodes)", name, elapsed / REBUILDS, all_controls(*page).size());
    page->remove();
}

} // namespace

void PerfProbe::run(Main& shell) {
    Game& game = shell.game;
    say("=== PERF PROBE ===");
    grow(game);
    say("footprint: %d sites, %d rivals, %d cities, month %d", game.player().units.size(), game.rivals.size(),
        game.cities.size(), game.months_elapsed);
    // Runs before the pages, so they are timed on a company with the timed 60 months of history on
    // top of those from grow.
    time_months(game);
    time_page(shell, "CityTab", make_city_tab(shell));
    time_page(shell, "OpsTab", make_ops_tab(shell));
    time_page(shell, "FinanceTab", make_finance_tab(shell));
    time_page(shell, "StocksTab", make_stocks_tab(shell, ""));
    time_page(shell, "MenuScreen", make_menu_screen(shell));
    say("=== PERF DONE ===");
    quit(0);
}

} // namespace quorvane
