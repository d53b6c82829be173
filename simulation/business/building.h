// Building, closing and keeping the books of units: the businesses that stand on plots.
#pragma once

#include "simulation/state/game.h"

#include <optional>
#include <string>
#include <string_view>

namespace quorvane {

// Why the player may not build there; "" when they may.
std::string build_block(const Game& game, std::string_view building_type, int plot);
bool can_build(const Game& game, std::string_view building_type, int plot);
// The new unit's id, or -1.
int build(Game& game, std::string_view building_type, int plot);
int _build_for(Game& game, Company& co, std::string_view building_type, int plot);
// Without a charge, but for a bank's capital. The books hold the unit at what was paid for it otherwise, or at what it
// would have cost.
int _build_free(Game& game, Company& co, std::string_view building_type, int plot, std::optional<double> paid = {},
                std::string name = {});
void demolish(Game& game, int unit_id);
// For how many more months an event keeps its doors shut.
int months_shut(const Game& game, const Unit& unit);
// Takes a unit off the map before it leaves its company.
void _vacate(Game& game, const Unit& unit);

UnitSlot _blank_slot(std::string_view building_type);
inline UnitBook _blank_fin() { return {}; }
void _fin_add(UnitBook& to, const UnitBook& from);
// A unit's books over its last months; 0 or less is its whole life.
UnitBook unit_window(const Unit& unit, int months);
// What an average month of the last year brought, or of as many months as a younger unit has closed.
UnitBook average_month(const Unit& unit);
void _fin_close(Unit& unit);

// The same for a product that the player invented.
ProductMonth product_window(const Game& game, std::string_view product, int months);
int product_months(const Game& game, std::string_view product);
void _close_products(Game& game);

// Insurers and funds run each line once at most.
bool _books_are_unique(const Unit& unit);

} // namespace quorvane
