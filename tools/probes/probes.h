// The developer switches' harnesses. Each runs once, prints what it found and ends the program; the question that it
// answers stands at the top of its own file.
#pragma once

namespace quorvane {

class Main;

// clang-format off
// They play worlds alone.
struct CorpProbe { static void run(Main& shell); };
struct EventProbe { static void run(Main& shell); };
struct EventSheet { static void run(Main& shell); };
struct RivalProbe { static void run(Main& shell); static void spread(Main& shell); };
struct WorldProbe { static void run(Main& shell); };
struct SpiralProbe { static void run(Main& shell); };
struct SmallholdingProbe { static void run(Main& shell); };
struct RetailEquiv { static void run(Main& shell); };
struct FactSheet { static void run(Main& shell); };
struct CasinoPump { static void run(Main& shell); };
struct TableProbe { static void run(Main& shell); };
struct LoadProbe { static void run(Main& shell); };
struct MigrateProbe { static void run(Main& shell); };
struct TickProbe { static void run(Main& shell); };
struct StockLockProbe { static void run(Main& shell); };

// They look at pages, and go on over many frames.
struct PerfProbe { static void run(Main& shell); };
struct SlotProbe { static void run(Main& shell); };
struct DayTradeProbe { static void run(Main& shell); };
struct JourneyProbe { static void run(Main& shell); };
struct MoneyShot { static void run(Main& shell); };
struct Playthrough { static void run(Main& shell); };
struct TutorialProbe { static void run(Main& shell); };
struct CreatorProbe { static void run(Main& shell); };
struct LayoutProbe { static void run(Main& shell); };
struct DragProbe { static void run(Main& shell); };
struct RoomSizeProbe { static void run(Main& shell); };
struct ShowroomProbe { static void run(Main& shell); };
struct SeaAirShots { static void run(Main& shell); };
struct Screenshots { static void run(Main& shell); static void run_themes(Main& shell); };

// They look at what pages draw with.
struct ArtManifest { static void run(Main& shell); };
struct FlagProbe { static void run(Main& shell); };
struct GlyphCheck { static void run(Main& shell); };
// clang-format on

} // namespace quorvane
