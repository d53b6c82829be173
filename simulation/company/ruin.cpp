#include "simulation/company/ruin.h"

#include "base/text.h"
#include "catalogue/economy.h"
#include "simulation/business/building.h"
#include "simulation/business/goods.h"
#include "simulation/company/credit.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rescue.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/world/economy.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/valuation.h"

#include <algorithm>

namespace quorvane {

namespace {

// Sells goods at fire-sale prices, one product after the other, until a sum is paid; returns what is still owed.
double sell_goods(Game& game, Company& co, double owed) {
    for (const int product : game.products.all_ids()) {
        if (owed <= 0) break;
        const double held = co.stock[static_cast<size_t>(product)].qty;
        if (held <= 0) continue;
        const double price = fire_sale_price(game, product);
        const double needed = owed / std::max(price, 0.01);
        const double sold = std::min(held, needed);
        _withdraw(game, co, product, sold, false);
        _note_market(game, product, -sold);
        // Goods that suffice pay the whole sum: a fraction of a cent left over would cost a business.
        owed = needed <= held ? 0 : owed - sold * price;
    }
    return owed;
}

// The business that earned least in the past year goes; returns what it brings.
double sell_worst_unit(Game& game, Company& co) {
    const auto worst = std::ranges::min_element(co.units, {}, [](const Unit& unit) { return unit.fin12.net; });
    const double salvage = salvage_value(*worst);
    _vacate(game, *worst);
    co.units.erase(worst);
    return salvage;
}

// All that the founder could still put in, ventures aside: those cannot be sold.
double founders_pocket(const Game& game) {
    return game.personal_cash + chips_value(game) + crypto_value(game) + penny_value(game) + luxury_value(game) +
           forex_value(game) + prediction_value(game) + std::max(founder_equity(game), 0.0);
}

} // namespace

bool cash_crisis(const Game& game) { return game.configured && !game.finished && game.cash() < -1; }

double _raise_emergency_cash(Game& game, Company& co, double needed) {
    double owed = sell_goods(game, co, needed);
    if (owed > 0 && co.units.size() > 1) owed -= sell_worst_unit(game, co);
    if (owed < 0) earn(co, -owed, For::CAPITAL);
    return std::max(0.0, owed);
}

void end_run(Game& game, std::string_view verdict, std::string_view text, std::string_view kind) {
    game.verdict = verdict;
    game.finished = true;
    game.speed = 0;
    push_news(game, text, kind);
    game.run_finished.emit();
}

void _check_ruin(Game& game) {
    if (game.finished || game.companies.empty()) return;
    if (game.cash() > 0 || credit_limit(game) > 1) return;
    if (!game.player().units.empty() || inventory_value(game) > 100'000) return;
    if (founders_pocket(game) > 3 * monthly_upkeep(game)) return;
    end_run(game, "insolvent", "Ruined: no cash, no credit, and nothing left to sell.");
}

void _go_insolvent(Game& game, double shortfall) {
    if (game.finished) return;
    end_run(game, "insolvent", fill("Insolvent: %s owed with nothing left to sell.", fmt_money(shortfall)));
}

bool loses_control(const Game& game, double owned) {
    if (creator_route(game) || !game.configured || game.finished) return false;
    // Whoever played on after losing the company is not thrown out again.
    const bool ousted_before = game.deadline_off && game.verdict == "ousted";
    return !ousted_before && owned < Db::CONTROL_MIN;
}

void _lose_control(Game& game) {
    end_run(game, "ousted", fill("You no longer control %s. The board is not yours to sit on.", game.company_name()),
            "finance");
}

} // namespace quorvane
