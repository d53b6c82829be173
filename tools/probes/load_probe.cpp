// Do the saves on this machine still load, and what world comes back?
#include "base/files.h"
#include "catalogue/world.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/format.h"
#include "simulation/worth/valuation.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"
#include "tools/probes/worlds.h"

#include <algorithm>

namespace quorvane {

namespace {

bool load(Game& game, int slot) {
    constexpr std::string_view REFUSED = "         refused by the loader";
    // A file that cannot be read is passed on as empty text, so parse_save alone decides about
    // refusal.
    const std::optional<Json> save = parse_save(read_file(slot_path(slot)).value_or(""));
    if (!save) return say(REFUSED), false;
    // These counts come from the stored text, before load_game runs, so they are reported even if
    // the loader then refuses the save. A city is tagged when it has a country key.
    const Json::Array& cities = (*save)["cities"].items();
    say("  slot %d: %d keys, %d cities (%d tagged), %d plots -- loading", slot, save->members().size(), cities.size(),
        std::ranges::count_if(cities, [](const Json& city) { return city.has("country"); }),
        (*save)["plots"].items().size());
    if (!load_game(game, slot)) return say(REFUSED), false;

    // From here on the figures describe the loaded game, to be compared with the stored counts
    // above.
    std::vector<std::string> stores;
    for (const Db::CountrySpec& country : Db::COUNTRIES)
        stores.push_back(fill("%s=%d", country.short_name, rival_stores_in(game, country.id)));
    say("         rival plots: %s", joined(stores, " "));
    const std::vector<std::string> empty = countries_without_cities(game);
    say("         ok: %d cities, %d plots, worth %s%s", game.cities.size(), game.plots.size(),
        fmt_money(net_worth(game)), empty.empty() ? "" : "  EMPTY MARKETS: " + joined(empty, ", "));
    return true;
}

} // namespace

void LoadProbe::run(Main& shell) {
    say("=== LOAD (real saves on this machine) ===");
    int loaded = 0;
    int refused = 0;
    // Slots without a save count neither way. Each save is loaded into the same game, and the
    // conditional picks which of the two counters goes up.
    for (int slot = 0; slot < SAVE_SLOTS; ++slot)
        if (has_save(slot)) ++(load(shell.game, slot) ? loaded : refused);
    say("=== LOAD DONE: %d loaded, %d refused ===", loaded, refused);
    // Refused saves do not change the exit code; they show only in the report.
    quit(0);
}

} // namespace quorvane
