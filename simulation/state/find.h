// Who is who: the companies and units of a game by id, the rivals by name, and who owns how much of them.
#pragma once

#include "simulation/state/game.h"

#include <span>
#include <string_view>

namespace quorvane {

// Null where there is none.
Company* company_by_id(Game& game, int id);
const Company* company_by_id(const Game& game, int id);
Company* company_of_unit(Game& game, int unit_id);
const Company* company_of_unit(const Game& game, int unit_id);
Unit* get_unit(Game& game, int unit_id);
const Unit* get_unit(const Game& game, int unit_id);
// Whether the player's own company has it; a subsidiary's does not count.
bool owns_unit(const Game& game, int unit_id);
int own_count(const Company& co, std::string_view building_type);
// What all buildings of the company together give it.
double owning_gives(const Company& co, Db::Gift what);

std::span<Company> subsidiaries(Game& game);
std::span<const Company> subsidiaries(const Game& game);
double sub_ownership(const Company& sub);
// The founder's share of the player's company, also after so many new shares are issued.
double ownership(const Game& game, double issued = 0);

// Null where there is none.
Rival* rival_by_name(Game& game, std::string_view name);
const Rival* rival_by_name(const Game& game, std::string_view name);
int rival_position(const Game& game, std::string_view name); // -1 where there is none
// Whether this position in the list of rivals is taken.
bool is_rival(const Game& game, int index);
double rival_stake(const Rival& rival); // the player's
int rival_logo_index(const Rival& rival);
double rival_market_cap(const Rival& rival);

} // namespace quorvane
