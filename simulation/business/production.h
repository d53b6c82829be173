// Labs that raise a company's technology, and the farms, mines and factories that fill its stock.
#pragma once

#include "simulation/state/game.h"

#include <string_view>
#include <vector>

namespace quorvane {

// What lines take in a month at full work: wages, and materials that neither the stock nor an earlier line provides.
struct FullWork {
    double before = 0; // all lines that are paid before this one
    double line = 0;
    std::vector<double> goods; // that this one finds, by product: in stock, and from earlier lines
};
// Of all lines together, as shelves find them, where none is given. What an event keeps shut takes and brings nothing,
// unless all shall count as open.
FullWork full_work(const Game& game, const Company& co, const UnitSlot* line = nullptr, bool all_open = false);
// Whether a line made less than it could because the month's money was spent.
bool stopped_by_money(const Game& game, const Company& co, const Unit& unit, const UnitSlot& slot,
                      const FullWork& cost);
// What a lab's slot asks for in a month: nothing where there is nothing left to learn.
double research_budget(const Company& co, const UnitSlot& slot);
double research_budget(const Company& co, const Unit& lab); // all its slots
// Whether a business of that type takes goods or wages from the month's money, once its lines are paid.
bool buys_goods(const Game& game, std::string_view building_type);
// Last month's wages of all lines that still hold what they made.
double wages_of_lines(const Game& game, const Company& co);
// A maker's profit counts its goods at the market's price, where they, or a share of them, would bring a little less.
double profit_if_sold(const UnitBook& book, double share = 1);
// Whether the market took all goods of the last months, and no shelf or line of the company's own; 0 is all months.
bool sold_to_market_only(const Game& game, int months);
// The books of a business over these months. A maker counts its goods as the market pays for them, but for the part
// that its company's shelves and lines took last month.
UnitBook business_book(const Game& game, const Unit& unit, int months);
struct BusinessResult {
    const Unit* unit;
    UnitBook book;
};
std::vector<BusinessResult> business_results(const Game& game, int months); // of all the player's
// The slots that did something last month or whose first is to come; in trades without goods, those that hold
// something.
int slots_working(const Unit& unit);

void _tick_research(Game& game, Company& co);
void _tick_production(Game& game, Company& co);

} // namespace quorvane
