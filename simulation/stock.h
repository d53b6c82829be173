// A company's stock of goods at average cost and quality, and the look-ups of companies and units by id.
#pragma once

#include "catalogue/economy.h"
#include "simulation/game.h"

#include <algorithm>
#include <cmath>
#include <string_view>

namespace quorvane {

void _deposit(Company& co, int product, double quantity, double total_cost, double quality);

struct Withdrawal {
    double qty = 0;
    double cost = 0; // of all units together
    double quality = Db::MARKET_QUALITY;
};
// Takes goods from stock; a shortfall may be bought on the market where the company allows it.
Withdrawal _withdraw(Game& game, Company& co, int product, double quantity, bool allow_buy);
// Units that the company could get hold of now.
double _sourceable(const Game& game, const Company& co, int product);
void _note_use(Company& co, int product, double quantity);
// Whole units out of a division by a recipe's quantity, which may fall a hair short of the number meant.
inline double whole_part(double units) { return std::floor(std::max(0.0, units) + 1e-9); }

// Null where there is none.
Company* company_by_id(Game& game, int id);
const Company* company_by_id(const Game& game, int id);
Company* company_of_unit(Game& game, int unit_id);
const Company* company_of_unit(const Game& game, int unit_id);
Unit* get_unit(Game& game, int unit_id);
const Unit* get_unit(const Game& game, int unit_id);

// Whether the player's own company has it; a subsidiary's does not count.
bool owns_unit(const Game& game, int unit_id);
int _count_of_type(const Company& co, std::string_view building_type);

} // namespace quorvane
