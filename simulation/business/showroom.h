// The floor of a car dealership that the player owns: a new lot of collectible cars each month, marked but not for
// sale.
#pragma once

#include "catalogue/showroom.h"
#include "simulation/state/game.h"

#include <string_view>
#include <vector>

namespace quorvane {

// The car products that a dealer sells, and the models that stand for one of them.
std::vector<std::string_view> showroom_lines(const Game& game, int unit_id);
std::vector<std::string_view> showroom_models(std::string_view line);

// This month's cars, in the order of the spots.
std::vector<std::string_view> showroom_stock(const Game& game, int unit_id);
double showroom_price(const Game& game, int unit_id, std::string_view car);

// Where a car stands: at its spot, or where the player dragged it.
Db::ShowroomSpot showroom_spot(const Game& game, int unit_id, int spot);
void set_showroom_spot(Game& game, int unit_id, int spot, double x, double y);

} // namespace quorvane
