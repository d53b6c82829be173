/*
 * Builds the list of warnings and advice for the player's company, reading the game without
 * changing it. alerts() works out once whether there is an avoidable cost and whether net worth is
 * below zero, and hands both to the checks that need them. money_alerts() adds the gravest news
 * and answers whether the company is pressed; only a company that is not, and owns a business,
 * goes on to the advice on expanding. The helpers append to one shared list, and the stable sort
 * at the end goes by level alone, so the order of the calls decides among equals.
 */
#include "simulation/run/alerts.h"

#include "base/text.h"
#include "simulation/business/marketing.h"
#include "simulation/business/production.h"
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
// One bound for two helpers: next_step() still speaks at exactly this much cash, and
// idle_cash_alert() begins only above it.
constexpr double IDLE_CASH = 8'000'000;
constexpr std::string_view FIELD = "smallholding";

// Also with so much more, which then belongs to the company.
bool heavy_debt(const Game& game, double loan = 0) {
    const double debt = game.debt() + loan;
    // The loan counts on both sides. With a debt of 40 and assets of 100 the bound is 45; a loan
    // of 10 makes it 50 against 49.5, which is heavy. Without the test for debt above zero, a
    // company with no debt and negative assets would count as indebted.
    return debt > 0 && debt > HEAVY_DEBT * (assets_value(game) + loan);
}

bool only_fields(const Company& co) {
    // Holds for a company without units too, so better_crop() has to rule that out before it takes
    // the first one.
    return std::ranges::all_of(co.units, [](const Unit& unit) { return unit.type == FIELD; });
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

// The crop that brings fields the most at present, if another one lost money in a company of nothing but fields. What
// stood still is no fault of its crop.
std::string better_crop(const Game& game) {
    const Company& co = game.player();
    if (co.units.empty() || !only_fields(co)) return "";
    // The first field stands for all of them: the best crop is asked for once, then compared with
    // what each field grew.
    const int best = best_goods(game, co.units.front(), 0);
    const auto grew_worse = [best](const BusinessResult& field) {
        const UnitSlot& slot = field.unit->slots.front();
        return slot.made > 0 && slot.product.product() != best && field.book.net < 0;
    };
    return std::ranges::any_of(business_results(game, 1), grew_worse) ? std::string(game.products[best].name) : "";
}

// Returns whether the company has to get out of something before it plans anything.
bool money_alerts(const Game& game, bool insolvent, const std::optional<AvoidableCost>& cost,
                  std::vector<Alert>& list) {
    // To where the cost ends, or else to a page of the company's.
    const auto warn = [&](int level, std::string text, std::string_view otherwise) {
        // With a cost the page passed in is ignored: a unit of 0 or more leads straight to that
        // business, and a negative one to the lab tab. Only without a cost does `otherwise` count.
        const std::string tab(!cost ? otherwise : cost->unit < 0 ? "lab" : "");
        list.push_back({level, std::move(text), cost ? cost->unit : -1, tab});
    };
    const double earned = last_month(game).net;
    // An empty till alone is not enough. With no cash and an upkeep of 60,000, a credit limit of
    // 50,000 raises this warning and one of 60,000 does not.
    const bool out_of_credit = game.cash() <= 0 && credit_limit(game) < monthly_upkeep(game);
    const bool indebted = heavy_debt(game);
    // At most one of these three is told: insolvency hides the empty till, and that hides last
    // month's loss.
    if (insolvent)
        warn(0, insolvency(game, cost), game.player().units.empty() ? "finance" : "businesses");
    else if (out_of_credit)
        warn(0,
             fill("Out of cash and nearly out of credit. %s",
                  cost ? cost->text + ": end that first." : "Close the businesses that lose money."),
             "businesses");
    else if (earned < 0) {
        // A crop is looked for only if no cost can be ended, so the loss comes with one piece of
        // advice at most.
        const std::string crop = cost ? "" : better_crop(game);
        const std::string advice = cost           ? fill(" %s.", cost->text)
                                   : crop.empty() ? ""
                                                  : fill(" Fields earn most with %s now.", crop);
        warn(1, fill("Lost %s last month.%s", fmt_money(-earned), advice), crop.empty() ? "finance" : "businesses");
    }
    const bool crisis = cash_crisis(game);
    // Whoever paid it back without cash would have nothing left to begin with, and an overdraft's banner offers a loan.
    if (indebted && !insolvent && !out_of_credit && !crisis)
        list.push_back({1,
                        fill("Debt is %s, and interest takes %s a month. Borrow no more.", fmt_money(game.debt()),
                             fmt_money(monthly_interest(game, game.player(), game.debt()))),
                        -1, "bank"});
    // Wider than what was told: heavy debt that a graver warning kept silent, and a crisis, which
    // gets no line here, still hold back the advice to expand. A mere loss does not.
    return insolvent || out_of_credit || indebted || crisis;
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
        list.push_back({1, fill("You still advertise %s, and no shop of yours sells any.", game.products[product].name),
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
    // Counted before the list is cut, since the text gives the full number: five brands read as 5
    // with three names and dots, three as 3 with all their names.
    const size_t count = weak.size();
    weak.resize(std::min<size_t>(count, 3));
    list.push_back({2,
                    fill("%d products you sell are unknown brands (%s%s). Advertising would win share.", count,
                         joined(weak, ", "), count > 3 ? "..." : ""),
                    -1, "lab"});
}

// --- What to do next ---

// The road from the first field to the first factory.
void next_step(const Game& game, std::vector<Alert>& list) {
    constexpr int MANY = 10; // then the next kind of business takes a company further
    const Company& co = game.player();
    const int plot = cheapest_plot(game);
    // A negative plot has to be turned away before its city is looked up below.
    if (plot < 0 || co.cash > IDLE_CASH || own_count(co, "factory") > 0) return;
    const std::string& city = game.cities[city_of_plot(game, plot)].name;

    // In a slump most crops bring less than their wages, and more fields are the end.
    if (only_fields(co) && std::ssize(co.units) < MANY && co.cash < Db::BUILDINGS["workshop"].cost &&
        game.economy >= 1) {
        if (co.cash >= build_cost(game, FIELD, plot))
            list.push_back(
                {2, fill("Put the next money into a Smallholding in %s. Each pays for the next.", city), -1, ""});
        // Returns even when the cash falls short of a field, so such a company hears nothing of
        // workshops until it has ten fields, the price of a workshop, or a slump.
        return;
    }

    const int workshops = own_count(co, "workshop");
    // The tenth workshop turns the goal to a factory; with nine it is still the next workshop.
    const bool grown = workshops >= MANY;
    const std::string_view step = grown ? "factory" : "workshop";
    // Zero or less to save means that the cash is enough already. Where left_by_lines() has no
    // answer, the plain month budget takes its place.
    const auto [to_save, to_borrow] = missing_to_build(co, step, build_cost(game, step, plot),
                                                       left_by_lines(game, co).value_or(month_budget(game, co)));
    const std::string building = fill(grown ? "a Factory in %s" : "a Workshop in %s", city);
    // Also ends the sentence, so the texts that finish with it add no full stop of their own.
    const std::string_view end = workshops == 0 ? ", the biggest jump in the game." : ".";
    if (to_save <= 0) {
        list.push_back({2, fill("Put the next money into %s%s", building, grown ? ", under Industry." : end), -1, ""});
        return;
    }
    const std::string goods = fill("%s and the month's goods%s", building, end);
    const Statement quarter = statement(game, 3);
    // A loan is advised only after three booked months with a gain, within the credit limit, and
    // if the loan itself would not make the debt heavy. A company two months old is told to save.
    if (quarter.months == 3 && quarter.net > 0 && to_borrow <= credit_limit(game) && !heavy_debt(game, to_borrow))
        list.push_back({2, fill("A loan of %s pays for %s", fmt_money(to_borrow), goods), -1, "bank", to_borrow});
    else
        list.push_back({2, fill("Save up %s more for %s", fmt_money(to_save), goods), -1, ""});
}

// Of all large businesses it pays for itself soonest.
constexpr std::string_view LARGEST_STEP = "esports";

void full_land_alert(const Game& game, const std::string& idle, std::vector<Alert>& list) {
    constexpr double SMALL_PART = 0.3; // of the till
    const int city = cheapest_closed_city(game);
    // The till holds more than 8 million here, so a licence of 2.4 million always passes, while
    // one of 3 million needs more than 10 million in cash.
    if (city >= 0 && city_licence_cost(game, city) < SMALL_PART * game.cash()) {
        const std::string price = fmt_money(city_licence_cost(game, city));
        list.push_back({2, fill("%sNo land is left: open %s for %s.", idle, game.cities[city].name, price), -1, ""});
        return;
    }
    const Unit* small = nullptr; // where a large one costs least
    for (const Unit& unit : game.player().units) {
        if (unit.type.spec().cost >= Db::BUILDINGS[LARGEST_STEP].cost) continue;
        // On equal rent the earlier business stays the choice.
        if (!small || plot_rent(game, unit.plot) < plot_rent(game, small->plot)) small = &unit;
    }
    // Every business is already at least as costly as the large one, so closing any of them is not
    // advised.
    if (!small) return;
    // The opening about idle cash is left out while the price is not met, as it would contradict
    // the advice to save.
    list.push_back({2,
                    game.cash() >= build_cost(game, LARGEST_STEP, small->plot)
                        ? fill("%sNo land is left: close a small business in %s for an Esports Organization.", idle,
                               city_of(game, *small).name)
                        : "No land is left. Save up for an Esports Organization, then close a small business for it.",
                    -1, "businesses"});
}

void idle_cash_alert(const Game& game, std::vector<Alert>& list) {
    constexpr double SPARE_FOR_A_SUBSIDIARY = 40'000'000; // a smaller company needs its money itself
    constexpr double SPARE_FOR_THE_LARGEST = 1e9;
    const double cash = game.cash();
    if (cash <= IDLE_CASH) return;
    // Ends in a space because the advice is joined straight on.
    const std::string idle = fill("%s is sitting idle. Cash earns nothing. ", fmt_money(cash));
    if (open_plots(game).empty()) return full_land_alert(game, idle, list);
    std::string_view advice = "Expand with factories, under Industry.";
    // The larger sum has to be tested first, as two billion would pass the second test as well.
    // From 40 million up to a billion, a company that can't found a subsidiary keeps the plain
    // advice.
    if (cash > SPARE_FOR_THE_LARGEST)
        advice = "Expand with factories, or an Esports Organization, under Sport.";
    else if (cash >= SPARE_FOR_A_SUBSIDIARY && can_found_subsidiary(game))
        advice = "Expand with factories, or found a subsidiary under Markets, Your equity.";
    list.push_back({2, idle + std::string(advice), -1, ""});
}

} // namespace

std::vector<Alert> alerts(const Game& game) {
    constexpr double WORTH_PUTTING_IN = 1'000'000;
    std::vector<Alert> list;
    // What follows asks for the player's company, so there has to be one.
    if (game.companies.empty()) return list;
    const std::optional<AvoidableCost> cost = avoidable_cost(game);
    const bool insolvent = net_worth(game) < 0;
    const bool pressed = money_alerts(game, insolvent, cost, list);
    campaign_alert(game, list);
    // Any of the three makes `poor` true, and then the warning about unfilled shelves no longer
    // tells the player to put in money.
    _business_alerts(game, game.personal_cash < WORTH_PUTTING_IN || insolvent || cost, list);
    brand_alert(game, list);
    // Without a business the hint to build comes even to a pressed company, unless the rules
    // forbid building.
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
