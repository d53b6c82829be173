/*
 * Chooses a harness from the program's arguments and runs it in the shell. HarnessData first moves
 * the data folder away from the player's. Then start_harness() looks up the same switch, prepares
 * the game, arms the watchdog and hands over control. Both the destructor and the watchdog clear
 * the passing folder through tidy_up(), which is why its path is shared by the whole file.
 */
#include "shell/switches.h"

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "scene/device.h"
#include "scene/program.h"
#include "scene/watchdog.h"
#include "shell/main_scene.h"
#include "simulation/run/new_game.h"

#include <algorithm>
#include <array>
#include <cstdio>

namespace quorvane {

namespace {

// flag, configures, watchdog
constexpr std::array<Switch, 38> TABLE = {{
    {"--smoke", true, 240},      {"--shot", true, 600},      {"--themeshot", true, 240}, {"--art", false, 0},
    {"--eventsheet", true, 600}, {"--names", false, 0},      {"--glyphs", false, 120},   {"--balance", true, 600},
    {"--spiral", true, 300},     {"--migrate", true, 0},     {"--perf", true, 600},      {"--layout", true, 120},
    {"--creator", true, 180},    {"--corp", true, 300},      {"--rivals", true, 300},    {"--spread", true, 600},
    {"--facts", true, 60},       {"--artgaps", true, 120},   {"--events", true, 600},    {"--equiv", true, 600},
    {"--world", true, 300},      {"--journey", true, 180},   {"--table", true, 300},     {"--smallholding", true, 180},
    {"--daytrade", true, 180},   {"--stocklock", true, 180}, {"--tick", true, 600},      {"--load", true, 120},
    {"--flags", true, 60},       {"--showroom", true, 120},  {"--pump", true, 300},      {"--slots", true, 600},
    {"--moneyshot", true, 240},  {"--roomsize", true, 180},  {"--drag", true, 120},      {"--seaair", true, 180},
    {"--play", true, 900},       {"--tutorial", true, 120},
}};

Path passing_folder; // of the harness; empty for the game itself
// Takes no arguments, so that it can be handed to the watchdog as it is. Without a switch the path
// is empty and nothing is removed.
void tidy_up() {
    if (!passing_folder.empty()) remove_folder(passing_folder);
}

// Who lives in a fresh world.
void list_names(Main& shell) {
    Game& game = shell.game;
    new_game(game, 4242);
    std::puts("--- rivals ---");
    for (const Rival& rival : game.rivals)
        std::printf("  %-34s  %-10s  %s\n", rival.name.c_str(), rival.kind.empty() ? "?" : rival.kind.c_str(),
                    rival.ceo.c_str());
    std::puts("--- rich list ---");
    // The list may hold fewer than eight.
    for (size_t i = 0; i < std::min<size_t>(8, game._magnates.size()); ++i)
        std::printf("  %-26s  %s\n", game._magnates[i].name.c_str(), game._magnates[i].company.c_str());
    quit(0);
}

} // namespace

const std::span<const Switch> SWITCHES = TABLE;

// The table's order decides, not that of the arguments: `--perf --shot` finds --shot. An argument
// must equal the flag in full, so `--shot=1` finds nothing. The pointer leads into the static
// table and stays valid.
const Switch* find_switch(std::span<const std::string> arguments) {
    const auto given = [&](const Switch& s) { return std::ranges::find(arguments, s.flag) != arguments.end(); };
    const auto found = std::ranges::find_if(TABLE, given);
    return found == TABLE.end() ? nullptr : &*found;
}

// This list is kept apart from the table, and a new switch that needs it must be entered in both.
// --import stands only here, so it gives true without starting a harness.
bool under_harness(std::span<const std::string> arguments) {
    static constexpr std::array<std::string_view, 19> HARNESS_FLAGS = {
        "--smoke",  "--balance", "--layout",   "--shot",    "--perf",   "--migrate", "--names",
        "--rivals", "--spread",  "--tutorial", "--play",    "--seaair", "--drag",    "--roomsize",
        "--spiral", "--events",  "--corp",     "--creator", "--import"};
    return std::ranges::any_of(arguments, [](const std::string& argument) {
        return std::ranges::find(HARNESS_FLAGS, argument) != HARNESS_FLAGS.end();
    });
}

HarnessData::HarnessData(std::span<const std::string> arguments) {
    const Switch* given = find_switch(arguments);
    if (!given) return;
    // Must be read before set_data_folder() below, as --load copies from it. Files that can't be
    // read are left out of the copy.
    const Path players = data_folder();
    passing_folder = make_passing_folder();
    if (given->flag == "--load")
        for (const std::string& name : list_files(players))
            if (const auto bytes = read_file(players / path_from(name)))
                replace_file_quickly(passing_folder / path_from(name), *bytes);
    set_data_folder(passing_folder);
}
HarnessData::~HarnessData() { tidy_up(); }

bool start_harness(Main& shell, std::span<const Harness> harnesses) {
    const Switch* given = find_switch(shell.arguments);
    if (!given) return false;
    shell.content->listen(app_events().close_requested, [](bool&) {
        log_error("Interrupted before its verdict.");
        quit(2); // the first code holds
    });
    std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ); // what the watchdog ends has told all it found
    // Only --smoke keeps autosaving.
    shell.game.no_autosave = given->flag != "--smoke";
    shell.show_tab("city");
    if (given->configures) shell.game.configured = true;
    // Armed before the harness runs, so that one which hangs inside run() is covered too.
    if (given->watchdog > 0)
        arm_watchdog(given->watchdog,
                     fill("Watchdog fired: harness did not finish within %d seconds.", given->watchdog), tidy_up);

    const auto harness = std::ranges::find(harnesses, given->flag, &Harness::flag);
    // Handled in this file, so --names works without an entry in `harnesses`.
    if (given->flag == "--names") {
        list_names(shell);
    } else if (harness == harnesses.end()) {
        log_error(fill("This build has no harness for %s.", given->flag));
        quit(1);
    } else {
        harness->run(shell);
    }
    // Also true when no harness was found: it tells that a switch was given, not that its harness
    // succeeded.
    return true;
}

} // namespace quorvane
