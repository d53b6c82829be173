#include "simulation/run/alerts.h"

#include "base/text.h"
#include "catalogue/firms.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/business/works.h"
#include "simulation/company/credit.h"
#include "simulation/company/month_end.h"
#include "simulation/company/worse_month.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <span>

namespace quorvane {

namespace {

constexpr double HEAVY_DEBT = 0.45; // of everything owned
constexpr double BUSY_ENOUGH = 0.6; // of what a line could make
constexpr double UNKNOWN_BRAND = 15;
constexpr double IDLE_CASH = 8'000'000;
constexpr double DEEP_FALL = 0.2;  // of the usual profit
constexpr double FADED = 10;       // points of brand
constexpr double IDLE_SHARE = 0.6; // of what a run begins with, where that is less: enough for a second field

void money_alerts(const Game& game, std::vector<Alert>& list) {
    const double earned = last_month(game).net;
    const std::string reason = why_profit_fell(game);
    if (net_worth(game) < 0)
        list.push_back({0, "Insolvent: liabilities exceed everything you own.", -1, "finance"});
    else if (game.cash() <= 0 && credit_limit(game) < monthly_upkeep(game))
        list.push_back({0, "Out of cash and nearly out of credit. Sell stock or close a business.", -1, "finance"});
    else if (earned < 0 || (profit_fall(game) > DEEP_FALL && !reason.empty()))
        list.push_back({1,
                        fill(earned < 0 ? "The company lost %s last month." : "Profit fell to %s last month.",
                             fmt_money(std::abs(earned))) +
                            (reason.empty() ? "" : " ") + reason,
                        -1, "finance"});
    if (game.debt() > 0 && game.debt() > HEAVY_DEBT * assets_value(game))
        list.push_back(
            {1, fill("Debt is %s, and interest is eating the profits.", fmt_money(game.debt())), -1, "finance"});
}

void founder_alert(const Game& game, std::vector<Alert>& list) {
    constexpr double FELT = 0.03; // of the founder's fortune
    const std::optional<Claim>& loss = last_month(game).own_loss;
    if (!loss || loss->amount < FELT * personal_worth(game)) return;
    list.push_back(
        {1, fill("%s: it cost you %s of your own fortune.", loss->what, fmt_money(loss->amount)), -1, "founder"});
}

// A young company is still building; one that loses money later costs its owner.
void subsidiary_alerts(const Game& game, std::vector<Alert>& list) {
    constexpr int SEASON = 3;
    constexpr size_t GROWN = 6; // months
    for (const Company& sub : subsidiaries(game)) {
        double net = 0;
        for (const MonthBook& month : recent_months(sub, SEASON)) net += month.net;
        if (sub.history.size() >= GROWN && net < 0)
            list.push_back(
                {1, fill("%s, your subsidiary, lost %s in three months.", sub.name, fmt_money(-net)), -1, "stocks"});
    }
}

// A line that was chosen this month has done nothing yet, and lacks nothing.
bool held_up(const UnitSlot& slot) { return slot.util < BUSY_ENOUGH && (!slot.fresh || slot.util > 0); }

// The most urgent of what a business lacks: its page shows the rest.
void unit_alert(const Game& game, const Unit& unit, std::vector<Alert>& all) {
    if (const int months = months_shut(game, unit); months > 0) {
        all.push_back({1, fill("%s is shut. It opens again in %s.", unit.name, counted(months, "month")), unit.id, ""});
        return;
    }
    std::vector<Alert> list;
    const bool watched = unit.type.spec().alerts;
    size_t idle = 0;
    for (const UnitSlot& slot : unit.slots) {
        const std::string_view product = Db::pname(game.products, slot.product.product());
        if (slot.product.empty())
            ++idle;
        else if (watched && unit.type.retail() && slot.ran_short)
            list.push_back({0, fill("%s ran out of %s.", unit.name, product), unit.id, ""});
        else if (watched && unit.type.producing() && held_up(slot))
            list.push_back({1,
                            fill("%s is only %.0f%% busy making %s. It can't get enough inputs.", unit.name,
                                 slot.util * 100, product),
                            unit.id, ""});
    }
    if (idle > 0)
        list.push_back({idle == unit.slots.size() ? 0 : 1,
                        fill("%s has %s but still pays %s a month.", unit.name, counted(idle, "idle slot"),
                             fmt_money(charged_upkeep(game, unit))),
                        unit.id, ""});
    const auto worst = std::ranges::min_element(list, {}, &Alert::level);
    if (worst != list.end()) all.push_back(std::move(*worst));
}

// Month by month a brand fades too slowly to be noticed. One that newly stocked goods bring down still sells more.
void fading_alert(const Game& game, std::vector<Alert>& list) {
    const std::span<const MonthBook> year = recent_months(game, 12);
    if (year.empty() || !year.front().shops || !year.back().shops) return;
    const ShopTrade& then = *year.front().shops;
    const ShopTrade& now = *year.back().shops;
    if (then.brand - now.brand < FADED || now.takings > then.takings) return;
    list.push_back({1,
                    fill("Your brands have faded from %.0f to %.0f within a year. Advertising would win shoppers back.",
                         then.brand, now.brand),
                    -1, "lab"});
}

void brand_alert(const Game& game, std::vector<Alert>& list) {
    const Company& co = game.player();
    std::vector<std::string> weak;
    for (const int product : shelf_products(game)) {
        const auto i = static_cast<size_t>(product);
        if (co.brand[i] < UNKNOWN_BRAND && co.ad_budget[i] <= 0) weak.emplace_back(game.products[product].name);
    }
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
    founder_alert(game, list);
    subsidiary_alerts(game, list);
    for (const Unit& unit : game.player().units) unit_alert(game, unit, list);
    fading_alert(game, list);
    brand_alert(game, list);
    for (const Rival& rival : game.rivals)
        if (rival_stake(rival) >= Db::CONTROL && can_merge_rival(game, rival))
            list.push_back({2, fill("You control %s. Merge it to take over its stores.", rival.name), -1, "stocks"});
    if (game.player().units.empty()) {
        if (!game.rules.no_building() && !creator_route(game))
            list.push_back({2, "Tap a plot on the map to build your first business.", -1, ""});
    } else if (game.cash() > std::min(IDLE_CASH, IDLE_SHARE * game.rules.capital())) {
        list.push_back({2,
                        fill("%s is sitting idle. Cash earns nothing. Expand, buy a rival, or spin off a subsidiary.",
                             fmt_money(game.cash())),
                        -1, ""});
    }
    std::ranges::stable_sort(list, {}, &Alert::level);
    return list;
}

} // namespace quorvane
