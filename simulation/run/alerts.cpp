#include "simulation/run/alerts.h"

#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/digital.h"
#include "simulation/business/goods.h"
#include "simulation/business/marketing.h"
#include "simulation/business/works.h"
#include "simulation/company/credit.h"
#include "simulation/company/month_end.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <utility>

namespace quorvane {

namespace {

constexpr double HEAVY_DEBT = 0.45; // of everything owned
constexpr double BUSY_ENOUGH = 0.6; // of what a line could make
constexpr double IDLE_CASH = 8'000'000;

void money_alerts(const Game& game, std::vector<Alert>& list) {
    const double earned = last_month(game).net;
    if (net_worth(game) < 0)
        list.push_back({0, "Insolvent: liabilities exceed everything you own.", -1, "finance"});
    else if (game.cash() <= 0 && credit_limit(game) < monthly_upkeep(game))
        list.push_back({0, "Out of cash and nearly out of credit. Sell stock or close a business.", -1, "finance"});
    else if (earned < 0)
        list.push_back({1, fill("Lost %s last month.", fmt_money(-earned)), -1, "finance"});
    if (game.debt() > 0 && game.debt() > HEAVY_DEBT * assets_value(game))
        list.push_back({1,
                        fill("Debt is %s, and interest takes %s a month.", fmt_money(game.debt()),
                             fmt_money(monthly_interest(game, game.player(), game.debt()))),
                        -1, "finance"});
}

// A line that was chosen this month has done nothing yet, and lacks nothing.
bool held_up(const UnitSlot& slot) { return slot.util < BUSY_ENOUGH && (!slot.fresh || slot.util > 0); }

// An agency's desk keeps the name of a client that is gone, and earns nothing.
bool is_idle(const Game& game, const UnitSlot& slot) {
    const std::string_view client = account_of(CLIENT_ACCOUNT, slot.product.id());
    return slot.product.empty() || (!client.empty() && !rival_by_name(game, client));
}

void unit_alerts(const Game& game, const Unit& unit, std::vector<Alert>& list) {
    const int shut = months_shut(game, unit);
    if (shut > 0)
        list.push_back({1, fill("%s is shut. It opens again in %s.", unit.name, counted(shut, "month")), unit.id, ""});
    const bool watched = unit.type.spec().alerts && shut == 0;
    size_t idle = 0;
    for (const UnitSlot& slot : unit.slots) {
        const std::string_view product = Db::pname(game.products, slot.product.product());
        if (is_idle(game, slot))
            ++idle;
        else if (watched && unit.type.retail() && still_short(game.player(), slot))
            list.push_back({0, fill("%s ran out of %s.", unit.name, product), unit.id, ""});
        else if (watched && unit.type.producing() && held_up(slot))
            list.push_back({1,
                            fill("%s is only %.0f%% busy making %s. It can't get enough inputs.", unit.name,
                                 slot.util * 100, product),
                            unit.id, ""});
    }
    // A chief or a researcher costs most companies more than the empty post does.
    if (idle > 0 && !unit.type.is({Db::Kind::LAB, Db::Kind::HEAD_OFFICE}))
        list.push_back({idle == unit.slots.size() ? 0 : 1,
                        fill("%s has %s but still pays %s a month.", unit.name, counted(idle, "idle slot"),
                             fmt_money(charged_upkeep(game, unit))),
                        unit.id, ""});
}

void brand_alert(const Game& game, std::vector<Alert>& list) {
    std::vector<std::string> weak;
    for (const int product : unknown_brands(game)) weak.emplace_back(game.products[product].name);
    if (weak.empty()) return;
    if (weak.size() == 1) {
        list.push_back({2, fill("%s is an unknown brand. Advertising would win share.", weak[0]), -1, "lab"});
        return;
    }
    const size_t count = weak.size();
    weak.resize(std::min<size_t>(count, 3));
    list.push_back({2,
                    fill("%d products you sell are unknown brands (%s%s). Advertising would win share.", count,
                         joined(weak, ", "), count > 3 ? "..." : ""),
                    -1, "lab"});
}

} // namespace

std::vector<Alert> alerts(const Game& game) {
    std::vector<Alert> list;
    if (game.companies.empty()) return list;
    money_alerts(game, list);
    std::vector<const Unit*> worst_first;
    for (const Unit& unit : game.player().units) worst_first.push_back(&unit);
    std::ranges::stable_sort(worst_first, {}, [](const Unit* unit) { return unit->fin.net; });
    for (const Unit* unit : worst_first) unit_alerts(game, *unit, list);
    brand_alert(game, list);
    if (game.player().units.empty()) {
        if (!game.rules.no_building())
            list.push_back({2, "Tap a plot on the map to build your first business.", -1, ""});
    } else if (game.cash() > IDLE_CASH) {
        list.push_back({2,
                        fill("%s is sitting idle. Cash earns nothing. Expand, buy a rival's shares, or spin off a "
                             "subsidiary.",
                             fmt_money(game.cash())),
                        -1, ""});
    }
    std::ranges::stable_sort(list, {}, [](const Alert& alert) { return std::pair(alert.level, alert.unit != -1); });
    return list;
}

} // namespace quorvane
