#include "simulation/run/alerts.h"

#include "base/text.h"
#include "simulation/business/marketing.h"
#include "simulation/business/shelves.h"
#include "simulation/company/avoidable_cost.h"
#include "simulation/company/credit.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rescue.h"
#include "simulation/company/ruin.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr double HEAVY_DEBT = 0.45; // of everything owned
constexpr double IDLE_CASH = 8'000'000;

// Also with so much more, which then belongs to the company.
bool heavy_debt(const Game& game, double loan = 0) {
    const double debt = game.debt() + loan;
    return debt > 0 && debt > HEAVY_DEBT * (assets_value(game) + loan);
}

// --- Money ---

std::string insolvency(const Game& game, const std::optional<AvoidableCost>& cost) {
    const bool own_money = helps(game, game.personal_cash);
    std::string advice;
    if (cost)
        advice = cost->text + (own_money ? ": end that, then put in your own money." : ": end that first.");
    else if (!game.player().units.empty())
        advice = own_money ? "Close what loses money, put in your own, and begin small again."
                           : "Close what loses money, and begin small again.";
    else
        advice = own_money ? "Put in your own money, and begin small again." : "Begin small again.";
    return "Insolvent: the company owes more than it owns. " + advice;
}

// Returns whether the company has to get out of something before it plans anything.
bool money_alerts(const Game& game, bool insolvent, const std::optional<AvoidableCost>& cost,
                  std::vector<Alert>& list) {
    // To where the cost ends, or else to a page of the company's.
    const auto warn = [&](int level, std::string text, std::string_view otherwise) {
        const std::string tab(!cost ? otherwise : cost->unit < 0 ? "lab" : "");
        list.push_back({level, std::move(text), cost ? cost->unit : -1, tab});
    };
    const double earned = last_month(game).net;
    const bool out_of_credit = game.cash() <= 0 && credit_limit(game) < monthly_upkeep(game);
    const bool indebted = heavy_debt(game);
    if (insolvent)
        warn(0, insolvency(game, cost), game.player().units.empty() ? "finance" : "businesses");
    else if (out_of_credit)
        warn(0,
             fill("Out of cash and nearly out of credit. %s",
                  cost ? cost->text + ": end that first." : "Close the businesses that lose money."),
             "businesses");
    else if (earned < 0)
        warn(1, fill("Lost %s last month.%s", fmt_money(-earned), cost ? fill(" %s.", cost->text) : ""), "finance");
    if (indebted)
        list.push_back({1,
                        fill("Debt is %s, and interest takes %s a month.", fmt_money(game.debt()),
                             fmt_money(monthly_interest(game, game.player(), game.debt()))),
                        -1, "finance"});
    return insolvent || out_of_credit || indebted || cash_crisis(game);
}

// --- Advertising ---

// Only the first: the next one follows when that has ended.
void campaign_alert(const Game& game, std::vector<Alert>& list) {
    const Company& co = game.player();
    const std::vector<int> shelved = shelf_products(game);
    for (const int product : game.products.all_ids()) {
        const auto at = static_cast<size_t>(product);
        if (!co.ad_manual[at] || co.ad_budget[at] <= 0 || std::ranges::find(shelved, product) != shelved.end())
            continue;
        list.push_back({1, fill("%s is still advertised, and no shop of yours sells it.", game.products[product].name),
                        -1, "lab"});
        return;
    }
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

// --- What to do next ---

// Fields and corner shops alone take a company nowhere; a Workshop does.
void next_step(const Game& game, std::vector<Alert>& list) {
    constexpr std::string_view STEP = "workshop";
    constexpr size_t MANY = 10;
    const Company& co = game.player();
    if (!std::ranges::all_of(co.units, [](const Unit& unit) { return unit.type.spec().cat == "Starter"; })) return;
    if (co.units.size() < MANY && co.cash < Db::BUILDINGS[STEP].cost &&
        std::ranges::none_of(co.units, [](const Unit& unit) { return unit.type.retail(); }))
        return;
    if (co.cash > IDLE_CASH && own_count(co, STEP) > 0) return; // other kinds of business pay more by then
    const int plot = cheapest_plot(game);
    if (plot < 0) return;

    const auto [to_save, to_borrow] = missing_to_build(co, STEP, build_cost(game, STEP, plot),
                                                       left_by_lines(game, co).value_or(month_budget(game, co)));
    const Statement quarter = statement(game, 3);
    const bool may_borrow =
        quarter.months == 3 && quarter.net > 0 && to_borrow <= credit_limit(game) && !heavy_debt(game, to_borrow);
    if (to_save <= 0) {
        list.push_back({2, "Put the next money into a Workshop, the biggest jump in the game.", -1, ""});
        return;
    }
    const std::string way =
        may_borrow ? fill("A loan of %s pays", fmt_money(to_borrow)) : fill("Save up %s more", fmt_money(to_save));
    list.push_back({2, way + " for a Workshop and its goods on the cheapest land, the biggest jump in the game.", -1,
                    may_borrow ? "finance" : ""});
}

void idle_cash_alert(const Game& game, std::vector<Alert>& list) {
    constexpr double SPARE_FOR_A_SUBSIDIARY = 40'000'000; // a smaller company needs its money itself
    if (game.cash() <= IDLE_CASH) return;
    // Where there are factories, further ones earn more than anything else.
    const std::string expand =
        own_count(game.player(), "factory") > 0 ? "Expand" : "Expand into other kinds of business";
    std::string advice = expand + ".";
    std::string_view tab;
    if (open_plots(game).empty()) {
        const bool all_open = cheapest_closed_city(game) < 0;
        advice = all_open ? "No land is left: see Markets for bonds and a large rival's shares."
                          : "No land is left: open another city, or see Markets for bonds and a large rival's shares.";
        if (all_open) tab = "market";
    } else if (game.cash() >= SPARE_FOR_A_SUBSIDIARY && can_found_subsidiary(game)) {
        advice = expand + ", or spin off a subsidiary under Markets, Your equity.";
    }
    list.push_back(
        {2, fill("%s is sitting idle. Cash earns nothing. %s", fmt_money(game.cash()), advice), -1, std::string(tab)});
}

} // namespace

std::vector<Alert> alerts(const Game& game) {
    constexpr double WORTH_PUTTING_IN = 1'000'000;
    std::vector<Alert> list;
    if (game.companies.empty()) return list;
    const std::optional<AvoidableCost> cost = avoidable_cost(game);
    const bool insolvent = net_worth(game) < 0;
    const bool pressed = money_alerts(game, insolvent, cost, list);
    campaign_alert(game, list);
    _business_alerts(game, game.personal_cash < WORTH_PUTTING_IN || insolvent || cost, list);
    brand_alert(game, list);
    if (game.player().units.empty()) {
        if (!game.rules.no_building())
            list.push_back({2, "Tap a plot on the map to build your first business.", -1, ""});
    } else if (!pressed) {
        next_step(game, list); // whoever was just saved would lose all once more
        idle_cash_alert(game, list);
    }
    std::ranges::stable_sort(list, {}, &Alert::level);
    return list;
}

} // namespace quorvane
