// How do ten boats and ten aircraft look in the dock and the hangar?
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/run/new_game.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/collection/collection_room.h"

namespace quorvane {

namespace {

// Waits for frames and for time: eight frames alone pass faster on a quick machine, and a time
// alone does not promise a number of frames.
Task<> settle_shot() {
    co_await frames(8);
    co_await seconds(0.35);
}

Task<> probe(Main& shell) {
    Game& game = shell.game;
    new_game(game, 4242);
    game.configured = true;
    co_await settle_shot();
    // Ten pieces for the dock, then ten for the hangar. All are bought before either room opens,
    // so both pages look at the same collection. An unknown piece is reported and the walk goes
    // on.
    for (const std::string_view piece :
         {"sea_jet_blue",  "sea_jet_red",      "sea_wake",          "sea_bowrider",   "sea_rib",
          "sea_dayboat",   "sea_runabout_red", "sea_runabout_wood", "sea_pontoon",    "sea_speed_black",
          "air_glider",    "air_single",       "air_twin",          "air_heli_light", "air_heli_navy",
          "air_turboprop", "air_jet_mid",      "air_tilt",          "air_regional",   "air_sst"})
        if (!buy_piece(game, piece)) say("MISSING SPEC: %s", piece);
    co_await settle_shot();
    say("owned after buying: %d", game.luxuries.size());
    for (const std::string_view room : {"dock", "hangar"}) {
        auto* page = make<CollectionRoom>(shell, room);
        shell.push_screen(page);
        co_await settle_shot();
        // Printed while the page is still open, as it is popped below. The line tells how many of
        // the room's pieces fit on the page in the picture.
        say("%s: %d owned, %d on this page, %d pages", room, page->_kept().size(), page->_shown().size(),
            page->_pages());
        save_shot(fill("seaair/%s", room));
        shell.pop_screen();
        co_await settle_shot();
    }
    say("=== SEA/AIR SHOTS in %sscreenshots/seaair ===", project_folder());
    quit(0);
}

} // namespace

void SeaAirShots::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
