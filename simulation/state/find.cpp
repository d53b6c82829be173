/*
 * Companies and rivals are found by walking the game's lists, units through a remembered place
 * that is checked on each use. The writable lookups run the const ones and cast the result back.
 * Returned pointers and spans point into the game's own lists, so they hold only until those lists
 * are resized or reordered. Shares of ownership are held between 0 and 1.
 */
#include "simulation/state/find.h"

#include <algorithm>
#include <utility>

namespace quorvane {

namespace {

// The remembered place may be out of date once units or companies have moved, so it counts only if
// both positions still exist and the unit there has this id. Otherwise a full scan finds the unit
// and overwrites the entry. This writes to the game's cache even through a const game.
MonthState::UnitPlace find_unit(const Game& game, int id) {
    const auto holds = [&](MonthState::UnitPlace place) {
        if (place.company < 0 || place.company >= static_cast<int>(game.companies.size())) return false;
        const auto& units = game.companies[static_cast<size_t>(place.company)].units;
        return place.position < static_cast<int>(units.size()) && units[static_cast<size_t>(place.position)].id == id;
    };
    if (const auto found = game._unit_places.find(id); found != game._unit_places.end() && holds(found->second))
        return found->second;
    // The scan raises the company before using it, so it relies on a new place starting at -1.
    MonthState::UnitPlace place;
    for (const Company& co : game.companies) {
        ++place.company;
        place.position = -1;
        for (const Unit& unit : co.units) {
            ++place.position;
            if (unit.id != id) continue;
            game._unit_places[id] = place;
            return place;
        }
    }
    // A new place rather than `place`, which by now points at the last company; callers read a
    // negative company as not found.
    return {};
}

} // namespace

const Company* company_by_id(const Game& game, int id) {
    for (const Company& co : game.companies)
        if (co.id == id) return &co;
    return nullptr;
}

const Company* company_of_unit(const Game& game, int unit_id) {
    const int at = find_unit(game, unit_id).company;
    return at < 0 ? nullptr : &game.companies[static_cast<size_t>(at)];
}

const Unit* get_unit(const Game& game, int unit_id) {
    const MonthState::UnitPlace place = find_unit(game, unit_id);
    if (place.company < 0) return nullptr;
    return &game.companies[static_cast<size_t>(place.company)].units[static_cast<size_t>(place.position)];
}

// The cast only takes off the const that `as_const` put on, as the game came in writable.
Company* company_by_id(Game& game, int id) { return const_cast<Company*>(company_by_id(std::as_const(game), id)); }

Company* company_of_unit(Game& game, int unit_id) {
    return const_cast<Company*>(company_of_unit(std::as_const(game), unit_id));
}

Unit* get_unit(Game& game, int unit_id) { return const_cast<Unit*>(get_unit(std::as_const(game), unit_id)); }

// The player's company stands first in the list. An unknown unit gives -1 and so false.
bool owns_unit(const Game& game, int unit_id) { return find_unit(game, unit_id).company == 0; }

int own_count(const Company& co, std::string_view building_type) {
    return static_cast<int>(
        std::count_if(co.units.begin(), co.units.end(), [&](const Unit& unit) { return unit.type == building_type; }));
}

double owning_gives(const Company& co, Db::Gift what) {
    double sum = 0;
    // Each type is asked once with the number of its buildings, so `of` decides what a second or
    // third one adds.
    for (const Db::BuildingSpec* type : Db::givers(what)) sum += type->gives.of(own_count(co, type->id));
    return sum;
}

std::span<Company> subsidiaries(Game& game) {
    // Skips the player's company at the front. With no companies at all the offset drops to 0,
    // since a span can't begin past its end.
    return std::span(game.companies).subspan(std::min<size_t>(1, game.companies.size()));
}

std::span<const Company> subsidiaries(const Game& game) {
    return std::span(game.companies).subspan(std::min<size_t>(1, game.companies.size()));
}

double sub_ownership(const Company& sub) {
    // The floor of one share avoids a division by zero.
    return std::clamp(sub.owner_shares / std::max(sub.shares_out, 1.0), 0.0, 1.0);
}

double ownership(const Game& game, double issued) {
    if (game.companies.empty()) return 0;
    const Company& co = game.player();
    // New shares widen the total but not the founder's holding: 600 of 1,000 shares is 0.6, and
    // after 200 more are issued 0.5.
    return std::clamp(co.owner_shares / std::max(co.shares_out + issued, 1.0), 0.0, 1.0);
}

const Rival* rival_by_name(const Game& game, std::string_view name) {
    const int at = rival_position(game, name);
    return at < 0 ? nullptr : &game.rivals[static_cast<size_t>(at)];
}

Rival* rival_by_name(Game& game, std::string_view name) {
    return const_cast<Rival*>(rival_by_name(std::as_const(game), name));
}

int rival_position(const Game& game, std::string_view name) {
    // If two rivals share a name, the first one is found.
    const auto found = std::ranges::find(game.rivals, name, &Rival::name);
    return found == game.rivals.end() ? -1 : static_cast<int>(found - game.rivals.begin());
}

// The sign is tested before the cast, which would turn -1 into a huge position.
bool is_rival(const Game& game, int index) { return index >= 0 && static_cast<size_t>(index) < game.rivals.size(); }

double rival_stake(const Rival& rival) { return std::clamp(rival.held / std::max(rival.shares, 1.0), 0.0, 1.0); }

int rival_logo_index(const Rival& rival) { return rival.logo; }

double rival_market_cap(const Rival& rival) { return rival.price * rival.shares; }

} // namespace quorvane
