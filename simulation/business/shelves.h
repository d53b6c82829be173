// The player's controls over what each unit does and over the company's goods: lines, prices, budgets, market orders.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

// Puts a product, line or post into a slot, or empties it with ""; the slot's month starts again.
void assign_slot(Game& game, int unit_id, int slot, std::string_view id);
void set_price(Game& game, int unit_id, int slot, double price);
void set_lab_budget(Game& game, int unit_id, int slot, double amount);
void set_ad_load(Game& game, int unit_id, int slot, double value);
void rename_unit(Game& game, int unit_id, std::string_view new_name);

// For the player's company.
void set_ad_budget(Game& game, std::string_view product, double amount);
void toggle_auto_buy(Game& game, std::string_view product);
void toggle_auto_sell(Game& game, std::string_view product);
void buy_now(Game& game, std::string_view product, double quantity);
void sell_now(Game& game, std::string_view product, double quantity);

// What a unit's slots may hold, in menu order.
std::vector<std::string> assignable_for(const Game& game, const Unit& unit);
// The products that they will hold once the player's technology allows.
std::vector<int> locked_for(const Game& game, const Unit& unit);
// Which of the goods that a slot may take now earns most there: on a line the one with the highest margin, on a shelf
// the one that shoppers spend most on and no other shelf of the shop has. NO_PRODUCT where there is none, as in a lab.
int best_goods(const Game& game, const Unit& unit, int slot);
// What a line of a building's own menu is; empty for anything else.
struct LineText {
    std::string_view name;
    std::string_view desc;
};
LineText line_text(std::string_view building_type, std::string_view id);
// How a slot's line is called on screen. Some ids stand in several tables: the unit's type says which is meant.
std::string slot_label(const Game& game, std::string_view id, std::string_view building_type = {});

// Every product on the shelves of the player's company, once.
std::vector<int> shelf_products(const Game& game);

} // namespace quorvane
