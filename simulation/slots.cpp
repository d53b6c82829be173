/*
 * Takes orders for slots, prices, budgets and trade and leaves the game untouched, since the
 * bodies are empty; the menu of assignable ids is empty for every unit.
 */
#include "simulation/slots.h"

namespace quorvane {

void assign_slot(Game&, int, int, std::string_view) {}
void set_price(Game&, int, int, double) {}
void set_lab_budget(Game&, int, int, double) {}
void set_ad_load(Game&, int, int, double) {}
void rename_unit(Game&, int, std::string_view) {}
void set_ad_budget(Game&, std::string_view, double) {}
void toggle_auto_buy(Game&, std::string_view) {}
void toggle_auto_sell(Game&, std::string_view) {}
void buy_now(Game&, std::string_view, double) {}
void sell_now(Game&, std::string_view, double) {}
std::vector<std::string> assignable_for(const Game&, const Unit&) { return {}; }

} // namespace quorvane
