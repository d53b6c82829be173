/*
 * Plays a bot through the chosen presets with several seeds each and prints a table of worths, a
 * table of alternative endings and a closing rule of thumb. The options come first, because growth
 * and banned cities are set on the one shared Game before the first play. For each preset
 * _median_run calls _play once per seed, one after the other on that same Game, and hands back the
 * middle result, so the tables work from copied Results and not from the game. An unknown preset
 * ends the program with code 1 before any play; otherwise the code is 0 whatever the tables say,
 * as the judgement is left to the reader.
 */
#include "tools/probes/balance_probe.h"

#include "base/memory.h"
#include "catalogue/rules.h"
#include "catalogue/scenarios.h"
#include "scene/inspect.h"
#include "scene/program.h"
#include "scene/stage.h"
#include "shell/main_scene.h"
#include "simulation/goals/goals.h"
#include "simulation/state/format.h"
#include "tools/probes/frame.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// The order matters: without --deep the first three are the ones played, so a change at the front
// shifts the quick results too. An odd count leaves a true middle run for the median.
constexpr std::array<int64_t, 9> SEEDS_DEEP = {4242, 90210, 1337, 777, 24601, 8675309, 31337, 60613, 111111};

// The numbers that follow an option; one that is missing or no number is told and left out.
std::vector<double> numbers_after(std::string_view option) {
    std::vector<double> numbers;
    const std::vector<std::string>& arguments = user_arguments();
    for (size_t i = 0; i < arguments.size(); ++i) {
        if (arguments[i] != option) continue;
        // NAN stands for both a missing value and an unreadable one, so a single test below covers
        // the two. The size check keeps an option at the very end from reading past the list.
        const double number = i + 1 < arguments.size() ? to_number(arguments[i + 1], NAN) : NAN;
        if (std::isnan(number))
            say("(%s needs a number and is ignored)", option);
        else
            numbers.push_back(number);
    }
    return numbers;
}

// A given --seed replaces the whole list, so the "median" is then that one run and both ends of
// the spread are equal. The cast drops a fraction: 7.9 plays seed 7.
std::vector<int64_t> _seeds() {
    if (const std::vector<double> given = numbers_after("--seed"); !given.empty())
        return {static_cast<int64_t>(given.front())};
    const size_t count = has_argument("--deep") ? SEEDS_DEEP.size() : 3;
    return {SEEDS_DEEP.begin(), SEEDS_DEEP.begin() + count};
}

// The presets, or the one that was asked for; nothing when there is none of that name.
std::vector<std::string_view> chosen_keys() {
    const std::vector<std::string> only = values_of("--only");
    if (user_arguments().back() == "--only") say("(--only needs a preset or a scenario and is ignored)");
    if (only.empty()) return {Db::DIFFICULTIES.ids().begin(), Db::DIFFICULTIES.ids().end()};
    // The last --only wins, and difficulties are searched before scenarios. The view that is
    // returned comes from the id table; one of only.back() would dangle, since that list dies with
    // this function.
    for (const auto ids : {Db::DIFFICULTIES.ids(), Db::SCENARIOS.ids()})
        if (const auto found = std::ranges::find(ids, only.back()); found != ids.end()) return {*found};
    say("There is no preset or scenario \"%s\".", only.back());
    return {};
}

// Sorts whole runs by worth and takes the one at size / 2: index 4 of nine, 1 of three, 0 of one.
// All fields of the row thus belong to one real run and none is an average. It needs at least one
// seed, which _seeds provides.
BalanceProbe::Result _median_run(Game& game, std::string_view key, const std::vector<int64_t>& seeds) {
    std::vector<BalanceProbe::Result> runs;
    for (const int64_t seed : seeds) {
        runs.push_back(BalanceProbe::_play(game, key, seed));
        // Printed after each run, so that a count of controls or an amount of memory that climbs
        // from seed to seed can be seen.
        say("    [%s seed %d done]  objects %7d  static %6.1f MB", key, seed, all_controls(stage().root()).size(),
            memory_in_use() / 1e6);
    }
    std::ranges::stable_sort(runs, {}, &BalanceProbe::Result::worth);
    BalanceProbe::Result median = runs[runs.size() / 2];
    // Filled in last, on the copy, because it is the one field that speaks of all the runs: the
    // list is sorted, so its ends are the lowest and the highest worth.
    median.spread = fill("%s .. %s", fmt_money(runs.front().worth), fmt_money(runs.back().worth));
    return median;
}

void tell_worths(const std::vector<BalanceProbe::Result>& rows) {
    say("\n%-11s %10s %10s %8s %7s  %s", "PRESET", "REACHED", "GOAL", "YEARS", "SITES", "VERDICT");
    for (const BalanceProbe::Result& row : rows)
        say("%-11s %10s %10s %8d %7d  %s", row.name, fmt_money(row.worth), fmt_money(row.goal), row.years, row.sites,
            row.verdict);
}

void tell_endings(const std::vector<BalanceProbe::Result>& rows) {
    say("\nALTERNATIVE ENDINGS -- lead three trades, own a product, top the rich");
    say("list, each held %d months. The bar is that a FLOOR bot never reaches", ALT_HOLD_MONTHS);
    say("one: these are meant to reward playing well, not simply playing long.");
    say("%-11s %10s  %s", "PRESET", "FIRED", "PEAK MONTHS HELD");
    for (const BalanceProbe::Result& row : rows) {
        std::vector<std::string> peaks;
        for (const auto& [key, months] : row.alt_peak) peaks.push_back(fill("%s %d", key, months));
        say("%-11s  best: %.0f%% of a product, %d trades led, rank #%d", row.name, row.peak_share * 100, row.peak_led,
            row.best_rank);
        say("%-11s %10s  %s", row.name, row.alt_at > 0 ? fill("month %d (%s)", row.alt_at, row.alt_key) : "no",
            peaks.empty() ? "never held one" : joined(peaks, "  "));
    }
    // Counts median runs, so an ending that fired under another seed alone does not show here.
    // Months start at 1, which leaves 0 free to mean none.
    const auto fired = std::ranges::count_if(rows, [](const auto& row) { return row.alt_at > 0; });
    if (fired > 0) {
        say("\n%d of %d presets ended on an alternative. That is too easy -- raise", fired, rows.size());
        say("ALT_HOLD_MONTHS or the thresholds until a floor bot cannot get there.");
    } else {
        say("\nNone fired. A floor bot cannot reach them, which is the intent.");
    }
}

} // namespace

void BalanceProbe::run(Main& shell) {
    Game& game = shell.game;
    telemetry = has_argument("--telemetry");
    trace = has_argument("--trace");
    // When the option is repeated the last number counts, while _seeds takes the first.
    if (const std::vector<double> growth = numbers_after("--growth"); !growth.empty()) {
        game.cost_growth = growth.back();
        if (game.cost_growth > 0)
            say("(EXPERIMENT: each repeat building costs %.2fx the last, no cap)", game.cost_growth);
    }
    if (has_argument("--no-megacities")) {
        game.banned_cities = {"New York", "Los Angeles"};
        say("(city pool without New York and Los Angeles)");
    }
    const std::vector<std::string_view> keys = chosen_keys();
    // An empty list means that --only named nothing known; chosen_keys has already said so.
    if (keys.empty()) return quit(1);
    const std::vector<int64_t> seeds = _seeds();
    say("=== BALANCE PROBE ===");
    say("Strategy: build, fill every slot, advertise what you sell, reinvest cash.");
    say("Seeds per preset: %d%s\n", seeds.size(),
        has_argument("--deep") ? "  (deep)" : "  (pass --deep before changing goals)");

    std::vector<Result> rows;
    for (const std::string_view key : keys) {
        // The reference is good for this round only: the next emplace_back may move the rows to
        // new memory.
        const Result& row = rows.emplace_back(_median_run(game, key, seeds));
        say("  %-11s median %s   across seeds: %s", row.name, fmt_money(row.worth), row.spread);
    }
    tell_worths(rows);
    tell_endings(rows);
    say("\nA floor-strategy bot should MISS on standard and above. If it clears");
    say("brutal, the economy is too generous; if it misses forgiving, too harsh.");
    quit(0);
}

} // namespace quorvane
