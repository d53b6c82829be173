/*
 * Names the largest running cost that could explain a company's losses. It averages the recent
 * losing months, compares advertising, executives and research by the month, and words the largest
 * if it weighs enough against that loss.
 */
#include "simulation/company/avoidable_cost.h"

#include "base/text.h"
#include "simulation/business/marketing.h"
#include "simulation/business/production.h"
#include "simulation/company/executives.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"

#include <algorithm>

namespace quorvane {

namespace {

// Of the last three months, those that lost money, on average; 0 where none did. What an accident cost is gone, and
// ending something else would not bring it back.
double usual_loss(const Game& game) {
    double lost = 0;
    int months = 0;
    for (const MonthBook& month : recent_months(game, 3)) {
        // A net of -300 that includes 100 in claims counts as a loss of 200.
        const double loss = -month.net - month.claims;
        if (loss <= 0) continue;
        lost += loss;
        ++months;
    }
    // Divided by the losing months alone: losses of 200 and 400 beside one good month average 300.
    return months > 0 ? lost / months : 0;
}

} // namespace

std::optional<AvoidableCost> avoidable_cost(const Game& game) {
    const double loss = usual_loss(game);
    if (loss <= 0) return {};
    struct Cost {
        std::string_view who;
        double month = 0;
        int unit = -1;
    };
    const Company& co = game.player();
    const Cost advertising{"Advertising is set to take", charged_advertising(game, co)};
    Cost executives{"Executives take", executive_pay(co)};
    Cost research{"Research is set to take"};
    // The amount adds up all labs, but the answer can point to only one: the lab with the largest
    // budget, the first on a tie.
    double dearest_lab = 0;
    for (const Unit& unit : co.units) {
        if (unit.type.kind() == Db::Kind::HEAD_OFFICE) executives.unit = unit.id;
        if (unit.type.kind() != Db::Kind::LAB) continue;
        const double budget = research_budget(co, unit);
        research.month += budget;
        if (budget <= dearest_lab) continue;
        dearest_lab = budget;
        research.unit = unit.id;
    }
    const Cost largest = std::ranges::max({advertising, executives, research}, {}, &Cost::month);
    // Exactly half is not enough.
    if (largest.month <= loss / 2) return {};
    return AvoidableCost{fill("%s %s a month", largest.who, fmt_money(largest.month)), largest.unit};
}

} // namespace quorvane
