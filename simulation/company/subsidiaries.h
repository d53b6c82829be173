// Subsidiaries: companies of the group that a chief executive runs without instructions.
#pragma once

#include "simulation/state/game.h"

#include <span>
#include <string_view>
#include <vector>

namespace quorvane {

inline constexpr double SUB_MIN_CAPITAL = 5'000'000;
inline constexpr size_t MOST_SUBSIDIARIES = 3;

bool can_found_subsidiary(const Game& game);
// What a subsidiary needs to open its first business where that is cheapest.
double first_business_cost(const Game& game, std::string_view focus);
void found_subsidiary(Game& game, double capital, std::string_view focus, std::string_view name = {});
// What investors pay the subsidiary for new shares that are such a part of all.
double float_proceeds(const Company& sub, double fraction);
void ipo_subsidiary(Game& game, int company_id, double fraction);
// Its investors get no less than their part of what it owns.
double merge_cost_subsidiary(const Game& game, const Company& sub);
void merge_subsidiary(Game& game, int company_id);

// What the subsidiaries pay their owners of the month's profit.
void _tick_sub_dividends(Game& game);
// Creditors close a subsidiary that has been overdrawn and owed more than it had for a year.
void _close_failed_subsidiaries(Game& game);
// A chief executive's month.
void _tick_ceo(Game& game, Company& sub);
// What a kind of business should work on next, or NO_PRODUCT.
int _ceo_pick(const Game& game, const Company& sub, std::string_view building_type, std::span<const int> sellable);

} // namespace quorvane
