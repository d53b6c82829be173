// Are all countries and cities sound, closed until they are entered, and cheap enough to simulate?
#include "base/clock.h"
#include "catalogue/rules.h"
#include "catalogue/world.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

#include <algorithm>

namespace quorvane {

namespace {

std::string_view yes_no(bool value) { return value ? "yes" : "no"; }

// Expects a game in which no country has been entered by the probe yet, or the last column would
// not show the state at the start.
void tell_countries(const Game& game) {
    for (const Db::CountrySpec& country : Db::COUNTRIES) {
        const auto cities = std::ranges::count(game.cities, country.id, &City::country);
        say("  %-16s %2d cities   entry %-12s open at start: %s", country.name, cities,
            fmt_money(country_entry_cost(game, country.id)), yes_no(country_open(game, country.id)));
    }
}

// country_entry_cost takes its rules from the game, so each preset is tried by putting its rules
// there. own has to be a copy, not a reference, because game.rules is overwritten on each turn and
// restored at the end.
void _entry_table(Game& game) {
    const Db::RunRules own = game.rules;
    say("  entry prices by preset (share of that preset's goal):");
    for (const Db::DifficultySpec& preset : Db::DIFFICULTIES) {
        game.rules = Db::preset_rules(preset.id);
        std::string prices;
        double total = 0;
        for (const Db::CountrySpec& country : Db::COUNTRIES) {
            const double price = country_entry_cost(game, country.id);
            // Countries that cost nothing to enter are left out of both the line and the total.
            if (price <= 0) continue;
            prices += fill("%s %-14s", country.short_name, fmt_money(price));
            total += price;
        }
        // Entry prices of 50 million in all against a goal of 200 million print as 25%. The
        // divisor below is at least 1, so a goal of 0 does not divide by zero.
        const double goal = game.rules.goal();
        say("    %-11s goal %-9s %s  all four %-9s (%.0f%% of goal)", preset.name, fmt_money(goal), prices,
            fmt_money(total), 100 * total / std::max(goal, 1.0));
    }
    game.rules = own;
}

void tell_bad_cities(const Game& game) {
    int bad = 0;
    for (int i = 0; i < static_cast<int>(game.cities.size()); ++i) {
        const City& city = game.cities[i];
        const auto plots = std::ranges::count(game.plots, i, &Plot::city);
        // The plots > 0 test is not covered by the comparison after it: a city that expects 0
        // plots and has 0 would otherwise match and pass.
        if (Db::CITY_MAPS.has(city_map(game, i)) && plots > 0 && plots == city.plot_count()) continue;
        ++bad;
        say("  BAD CITY %s map=%s plots=%d", city.name, city_map(game, i), plots);
    }
    say("  cities with a bad map or grid: %d", bad);
}

void tell_entry(Game& game) {
    const auto found = std::ranges::find(game.cities, "jp", &City::country);
    if (found == game.cities.end()) return say("  no city in Japan");
    const int city = static_cast<int>(found - game.cities.begin());
    // Set before the first attempt, so that a refusal cannot be put down to a lack of money.
    game.player().cash = 100e9;
    const bool open = city_open(game, city);
    // open_city is really attempted here, not just asked about. It has to run before open_country
    // to show that a closed country keeps its cities shut.
    say("  japan closed -> city_open(%d) = %s, open_city refused = %s", city, true_false(open),
        true_false(!open_city(game, city)));
    open_country(game, "jp");
    const bool bought = open_city(game, city);
    say("  after entry   -> licence bought = %s, city_open = %s", true_false(bought),
        true_false(city_open(game, city)));
}

// Gives the average over twelve months: 60,000 microseconds in all become 5 ms. It also moves the
// game a year ahead, so a second measurement needs a new game.
double month_in_milliseconds(Game& game) {
    constexpr int MONTHS = 12;
    const int64_t start = monotonic_microseconds();
    for (int month = 0; month < MONTHS; ++month) advance_month(game);
    return double(monotonic_microseconds() - start) / 1000 / MONTHS;
}

} // namespace

void WorldProbe::run(Main& shell) {
    Game& game = shell.game;
    new_game(game, 4242);
    say("=== WORLD ===");
    tell_countries(game);
    _entry_table(game);
    tell_bad_cities(game);
    tell_entry(game);
    // Comes after tell_entry, which needs Japan still closed and leaves the player the cash for
    // the entries.
    for (const Db::CountrySpec& country : Db::COUNTRIES) open_country(game, country.id);
    const double whole = month_in_milliseconds(game);
    // Starts over with the same argument, so the second timing runs without the countries opened
    // above and covers the first twelve months again.
    new_game(game, 4242);
    const double home = month_in_milliseconds(game);
    say("  month tick: home only %.1f ms   whole world open %.1f ms  (x%.2f)", home, whole,
        whole / std::max(home, 0.01));
    say("=== WORLD DONE ===");
    quit(0);
}

} // namespace quorvane
