/*
 * Brings the cities of a loaded run in line with the catalogue and with its list of rivals.
 * Missing foreign cities are appended first, then an early world has its rivals abroad cleared
 * once, and last the plots are checked and cities without trade are stocked. The passes meet in
 * `city.seeded`: clearing it in one makes the next treat that city as new.
 */
#include "simulation/saves/old_worlds.h"

#include "base/log.h"
#include "base/text.h"
#include "simulation/rivals/rivals.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <span>

namespace quorvane {

namespace {

// Cut short where a damaged save holds fewer plots than the map.
std::span<Plot> plots_of(Game& game, const City& city) {
    const size_t first = std::min(game.plots.size(), static_cast<size_t>(std::max(0, city.first_plot)));
    // With 100 plots, a city that starts at 90 and claims 20 gets 10, and one that starts at 120
    // gets an empty span.
    const size_t count = std::min(game.plots.size() - first, static_cast<size_t>(std::max(0, city.plot_count())));
    return {game.plots.data() + first, count};
}

bool holds_player(const Plot& plot) { return plot.unit != -1 || (plot.estate && !plot.estate->empty()); }

} // namespace

int _migrate_world(Game& game) {
    int added = 0;
    for (int i = 0; i < static_cast<int>(Db::CITIES.size()); ++i) {
        const Db::CitySpec& spec = Db::CITIES.at(static_cast<size_t>(i));
        const auto known = [&](const City& city) { return city.name == spec.name; };
        if (!is_foreign(spec) || std::any_of(game.cities.begin(), game.cities.end(), known)) continue;
        _append_foreign_city(game, i);
        ++added;
    }
    if (added > 0) log_note(fill("save migration: added %d cities the save predates", added));
    if (game.world_repair_rev < 2) {
        // Early worlds held stores abroad that nobody had placed there for a reason.
        for (City& city : game.cities) {
            const std::span<Plot> plots = plots_of(game, city);
            if (city.country == "usa" || std::any_of(plots.begin(), plots.end(), holds_player)) continue;
            for (Plot& plot : plots) {
                plot.rival = -1;
                plot.rival_kind.reset();
            }
            // Without this the repair below would take the emptied city for one already served and
            // leave it bare.
            city.seeded.reset();
        }
        game.world_repair_rev = 2;
    }
    _repair_empty_cities(game);
    return added;
}

int _repair_empty_cities(Game& game) {
    const int rivals = static_cast<int>(game.rivals.size());
    int cleared = 0;
    for (Plot& plot : game.plots) {
        // -1 marks a plot without a rival; any other value is an index, so with 3 rivals both 3
        // and -2 are cleared.
        if (plot.rival >= -1 && plot.rival < rivals) continue;
        plot.rival = -1;
        plot.rival_kind.reset();
        ++cleared;
    }
    if (cleared > 0) log_note(fill("save repair: cleared %d plots held by a firm that does not exist", cleared));
    // Leaves before any city is marked, so a later call can still seed them.
    if (rivals == 0) return 0;

    int seeded = 0;
    for (size_t i = 0; i < game.cities.size(); ++i) {
        City& city = game.cities[i];
        const std::span<const Plot> plots = plots_of(game, city);
        const bool traded = std::any_of(plots.begin(), plots.end(), [](const Plot& plot) { return plot.rival >= 0; });
        // Seeded once and empty now: it stays empty.
        if (!traded && city.seeded.value_or(false)) continue;
        city.seeded = true;
        if (traded || std::any_of(plots.begin(), plots.end(), holds_player)) continue;
        for (int rival = 0; rival < rivals; ++rival) _place_rival_stores(game, rival, static_cast<int>(i));
        ++seeded;
    }
    if (seeded > 0) log_note(fill("save repair: %d cities had nobody trading in them; seeded", seeded));
    return seeded;
}

} // namespace quorvane
