#include "tools/harnesses.h"

#include "tools/art_gaps.h"
#include "tools/probes/balance_probe.h"
#include "tools/probes/probes.h"
#include "tools/smoke/smoke.h"

#include <array>

namespace quorvane {

namespace {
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
} // namespace

const std::span<const Harness> HARNESSES = TABLE;

} // namespace quorvane
