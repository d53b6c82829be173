// An empire to measure: a group of companies with businesses of every kind in every city, all slots in use.
#pragma once

#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "simulation/state/founding.h"
#include "simulation/world/world.h"

namespace quorvane {

inline constexpr double PLENTY = 1e13;

// Half of the units are shops; the rest are one of every kind of business in turn. Every slot is in use.
inline void fill_company(Game& game, size_t company, int units) {
    size_t plot = 0;
    size_t next = company;
    for (int i = 0; i < units; ++i) {
        while (plot < game.plots.size() && !game.plots[plot].is_free()) ++plot;
        if (plot >= game.plots.size()) break;
        const std::string_view type =
            i % 2 ? Db::RETAIL_TYPES[next % Db::RETAIL_TYPES.size()] : Db::BUILD_ORDER[next % Db::BUILD_ORDER.size()];
        ++next;
        game.companies[company].cash = PLENTY;
        const int id = _build_for(game, game.companies[company], type, static_cast<int>(plot));
        const Unit* unit = get_unit(game, id);
        if (!unit) continue;
        const auto menu = assignable_for(game, *unit);
        for (size_t slot = 0; slot < unit->slots.size() && !menu.empty(); ++slot)
            assign_slot(game, id, static_cast<int>(slot), menu[(next + slot) % menu.size()]);
    }
}

// Founds a run with that many companies, which share the units.
inline void found_empire(Game& game, size_t companies, int units) {
    new_game(game, 7);
    game.configured = true;
    game.no_autosave = true;
    if (units > 0) {
        game.player().cash = PLENTY;
        for (const Db::CountrySpec& country : Db::COUNTRIES) open_country(game, country.id);
        for (size_t city = 0; city < game.cities.size(); ++city) {
            game.player().cash = PLENTY;
            open_city(game, static_cast<int>(city));
        }
        while (game.companies.size() < companies) game.companies.push_back(_make_company(game, "Sub", PLENTY, false));
    }
    for (size_t company = 0; company < companies; ++company)
        fill_company(game, company, units / static_cast<int>(companies));
}

} // namespace quorvane
