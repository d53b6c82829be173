// The founder's possessions and household staff: bought and paid from the pocket, worth more or less each month, and
// useful to the company.
#pragma once

#include "catalogue/luxuries.h"
#include "simulation/state/game.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

// The row of a piece or a car; an empty one for an unknown id.
const Db::LuxurySpec& luxury_spec(std::string_view id);
bool catalogue_knows(std::string_view id);
// What the shop sells: every piece, then every car, but for the retired ones.
std::vector<const Db::LuxurySpec*> luxury_catalogue();

bool owns_luxury(const Game& game, std::string_view id);
double luxury_value(const Game& game);
// What a sale brings today.
double resale_value(const LuxuryEntry& luxury);
double hurried_value(const LuxuryEntry& luxury); // of a sale that cannot wait
// What possessions and household staff add to one side of the business. Most readers cap it.
double luxury_effect(const Game& game, Db::Perk perk);
// The same up to the most that it ever does for the company.
double felt_effect(const Game& game, Db::Perk perk);

void buy_luxury(Game& game, std::string_view id);
// Sells into the founder's pocket; a sale in a hurry pays less. Returns what it paid.
double sell_luxury(Game& game, std::string_view id, bool distressed = false);
// Takes a possession that was sold or stolen out of every home, garage and plot.
void _release_luxury(Game& game, std::string_view id);
void _tick_luxuries(Game& game);

double staff_cost(const Game& game); // a month
// Who fills a role of the household; "" while nobody does.
std::string staff_name(const Game& game, std::string_view role);
void hire_staff(Game& game, std::string_view role);
void fire_staff(Game& game, std::string_view role);
// Pays the wages. Whom the pocket cannot pay leaves, the dearest first.
void _tick_staff(Game& game);

// The plot on which a home of the founder's stands, or -1.
int estate_plot(const Game& game, std::string_view id);
bool place_luxury(Game& game, std::string_view id, int plot);

} // namespace quorvane
