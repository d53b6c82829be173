/*
 * Pairs each harness switch with the function that it starts, and checks a command line for
 * unknown words. The table and the two lists of wishes are constants; a word is unknown when
 * neither list holds it and both of the shell's lookups turn it down. A new option that a harness
 * reads therefore belongs in one of the lists, chosen by whether a value follows it.
 */
#include "tools/harnesses.h"

#include "tools/art_gaps.h"
#include "tools/probes/balance_probe.h"
#include "tools/probes/probes.h"
#include "tools/smoke/smoke.h"

#include <algorithm>
#include <array>

namespace quorvane {

namespace {
// The length follows from the rows, so a harness is added with a single line. Two switches may
// lead to one class, as --rivals and --spread do.
constexpr std::array TABLE = {
    Harness{"--smoke", SmokeTest::run},
    Harness{"--shot", Screenshots::run},
    Harness{"--themeshot", Screenshots::run_themes},
    Harness{"--art", ArtManifest::run},
    Harness{"--eventsheet", EventSheet::run},
    Harness{"--glyphs", GlyphCheck::run},
    Harness{"--balance", BalanceProbe::run},
    Harness{"--spiral", SpiralProbe::run},
    Harness{"--migrate", MigrateProbe::run},
    Harness{"--perf", PerfProbe::run},
    Harness{"--layout", LayoutProbe::run},
    Harness{"--creator", CreatorProbe::run},
    Harness{"--corp", CorpProbe::run},
    Harness{"--rivals", RivalProbe::run},
    Harness{"--spread", RivalProbe::spread},
    Harness{"--facts", FactSheet::run},
    Harness{"--artgaps", ArtGaps::run},
    Harness{"--events", EventProbe::run},
    Harness{"--equiv", RetailEquiv::run},
    Harness{"--world", WorldProbe::run},
    Harness{"--journey", JourneyProbe::run},
    Harness{"--table", TableProbe::run},
    Harness{"--smallholding", SmallholdingProbe::run},
    Harness{"--daytrade", DayTradeProbe::run},
    Harness{"--stocklock", StockLockProbe::run},
    Harness{"--tick", TickProbe::run},
    Harness{"--load", LoadProbe::run},
    Harness{"--flags", FlagProbe::run},
    Harness{"--showroom", ShowroomProbe::run},
    Harness{"--pump", CasinoPump::run},
    Harness{"--slots", SlotProbe::run},
    Harness{"--moneyshot", MoneyShot::run},
    Harness{"--roomsize", RoomSizeProbe::run},
    Harness{"--drag", DragProbe::run},
    Harness{"--seaair", SeaAirShots::run},
    Harness{"--play", Playthrough::run},
    Harness{"--tutorial", TutorialProbe::run},
};

// What harnesses and pictures of pages read besides: alone, and with a value after it.
constexpr std::array<std::string_view, 9> WISHES = {"--cabinet",       "--cardshot",  "--deep",
                                                    "--no-megacities", "--roulette",  "--spin",
                                                    "--sweep",         "--telemetry", "--trace"};
// The length has to match the list: a larger one would fill up with empty words, and an empty
// argument would then pass as known and swallow the next.
constexpr std::array<std::string_view, 11> WISHES_WITH_VALUE = {"--growth", "--height", "--only", "--press",
                                                                "--saves",  "--scale",  "--seed", "--shot-page",
                                                                "--state",  "--theme",  "--width"};
} // namespace

// The header declares it extern; without that, a const at namespace scope would be local to this
// file.
const std::span<const Harness> HARNESSES = TABLE;

std::vector<std::string> unknown_arguments(std::span<const std::string> arguments) {
    std::vector<std::string> unknown;
    for (size_t i = 0; i < arguments.size(); ++i) {
        // The lookups take a span, so each word is handed over as a span of one and judged alone.
        const std::span<const std::string> word = arguments.subspan(i, 1);
        // The word after such a wish is its value and is skipped unseen: in "--seed 7 --deep" the
        // 7 is not judged. As the last word the wish moves i past the end, which just ends the
        // loop.
        if (std::ranges::find(WISHES_WITH_VALUE, word[0]) != WISHES_WITH_VALUE.end())
            ++i;
        else if (!find_switch(word) && !under_harness(word) && std::ranges::find(WISHES, word[0]) == WISHES.end())
            unknown.push_back(word[0]);
    }
    return unknown;
}

} // namespace quorvane
