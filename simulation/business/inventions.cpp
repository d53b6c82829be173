/*
 * Turns a base product and a set of design picks into a new product, and reports on its progress
 * and sales. score_brand works out multipliers and prices without changing the game, so a design
 * can be judged before it is paid for. invent_product scores it again, takes the fee, and enters
 * the product in the index, the market and the companies' books in that order. The product exists
 * from then on, and readiness is a matter of comparing months.
 */
#include "simulation/business/inventions.h"

#include "base/text.h"
#include "catalogue/design.h"
#include "catalogue/economy.h"
#include "simulation/state/format.h"
#include "simulation/state/founding.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <cmath>
#include <set>

namespace quorvane {

namespace {

// A budget with a cost of 2 makes materials 1.22 times as dear.
constexpr double BUDGET_ON_INPUTS = 0.22; // how strongly the budget's cost weighs on materials
constexpr double QUALITY_ON_PRICE = 0.3;
constexpr double WANT_ON_BRAND = 0.5;

// The picks that a plan pays attention to, summed.
struct Attention {
    // Quality and want are weighted by taps, so dividing them by this gives the average pick.
    double taps = 0;
    double quality = 0;
    double want = 0;

    explicit Attention(const DesignPlan& picks) {
        // Walks the table instead of the plan, so keys that the table doesn't know are ignored.
        for (const Db::BrandStage& stage : Db::BRAND_STAGES) {
            const auto chosen = picks.plan.find(std::string(stage.key));
            if (chosen == picks.plan.end()) continue;
            for (const Db::BrandPick& pick : stage.picks) {
                const auto found = chosen->second.find(std::string(pick.key));
                if (found == chosen->second.end() || found->second < 1) continue;
                taps += found->second;
                quality += pick.quality * found->second;
                want += pick.want * found->second;
            }
        }
    }
};

// A name of blanks counts as none and gets the company's name with that of the base product.
std::string name_for(const Game& game, std::string_view wanted, int base) {
    if (!trimmed(wanted).empty()) return std::string(trimmed(wanted));
    const std::string_view model = base == Db::NO_PRODUCT ? "Mark I" : Db::pname(game.products, base);
    return fill("%s %s", game.company_name(), model);
}

Invention designed(const Game& game, std::string_view name, const BrandScore& score, const DesignPlan& picks) {
    // The base may be missing from the index, hence the fallbacks for category, source and demand
    // below.
    const int base = game.products.find(score.base_pid);
    const Db::Product& model = game.products[base];
    Invention invention;
    invention.name = name_for(game, name, base);
    invention.cat = model.cat.empty() ? "Household" : model.cat;
    invention.src = model.src.empty() ? "factory" : model.src;
    invention.base = score.sell;
    for (const Db::Product::Input& input : model.inputs)
        invention.inputs[std::string(game.products[input.product].id)] = input.quantity * score.inputs;
    invention.demand = (base == Db::NO_PRODUCT ? 40'000 : model.demand) * score.demand;
    invention.craft = score.craft;
    invention.picks = picks;
    invention.ready = game.months_elapsed + Db::INVENT_MONTHS;
    invention.base_pid = score.base_pid;
    invention.ink = picks.ink;
    invention.paint = score.paint;
    invention.pivot = score.pivot;
    return invention;
}

} // namespace

double invention_cost(const Game& game) {
    // A share of the last 12 months' revenue, so the fee grows with the company but has a lower
    // bound.
    return std::max(statement(game, 12).revenue * Db::INVENT_COST_SHARE, Db::INVENT_COST_MIN);
}

bool can_invent(const Game& game) { return !game.companies.empty() && game.cash() >= invention_cost(game); }

int brand_taps(std::string_view budget) { return Db::BRAND_BUDGETS[budget].taps; }

std::vector<std::string_view> brandable_ids(const Game& game) {
    std::vector<std::string_view> ids;
    for (const int product : game.products.retail_ids())
        if (!game.products[product].own) ids.push_back(game.products[product].id);
    return ids;
}

BrandScore score_brand(const Game& game, std::string_view base, const DesignPlan& picks) {
    BrandScore score;
    score.base_pid = base;
    score.inputs = 1 + (Db::BRAND_BUDGETS[picks.budget].cost - 1) * BUDGET_ON_INPUTS;
    // Without a tap the multipliers stay at 1, and the averages below would divide by zero.
    if (const Attention paid(picks); paid.taps >= 1) {
        const double reach = paid.taps / std::max(brand_taps(picks.budget), 1);
        // An average of 0.5 is neutral, and spending part of the taps weakens the effect. 6 of 10
        // taps at an average quality of 0.8 give 0.3 * 0.6 = 0.18, which raises the price by 5.4
        // percent.
        const double quality = (paid.quality / paid.taps - 0.5) * reach;
        const double want = (paid.want / paid.taps - 0.5) * reach;
        score.craft = 1 + quality * Db::BRAND_QUALITY_BITE;
        score.demand = 1 + want * Db::BRAND_WANT_BITE;
        score.price = 1 + quality * QUALITY_ON_PRICE;
        score.brand = 1 + want * WANT_ON_BRAND;
    }
    const int product = game.products.find(base);
    for (const Db::Product::Input& input : game.products[product].inputs)
        score.unit_cost += input.quantity * Db::base_price(game.products, input.product) * score.inputs;
    // Uses base prices, not the market's, so the score doesn't swing with the month.
    score.sell = Db::base_price(game.products, product) * score.price;
    score.margin = 1 - score.unit_cost / std::max(score.sell, 0.01);
    // A craft and demand of 1 with a margin of 0.5 sum to 6.8, a verdict of 7. A negative margin
    // counts as 0 and takes nothing from the rest.
    const double sum = score.craft * 2.2 + score.demand * 1.6 + std::max(score.margin, 0.0) * 6;
    score.verdict = static_cast<int>(std::round(std::clamp(sum, 1.0, 10.0)));
    return score;
}

void register_invention(Game& game, const Invention& invention) {
    Db::InventedProduct row;
    row.id = invention.id;
    row.name = invention.name;
    row.cat = invention.cat;
    row.src = invention.src;
    row.base = std::max(invention.base, 0.01); // a damaged save names any sum
    // Inputs are handed over by text id, not by index.
    for (const auto& [product, quantity] : invention.inputs) row.inputs.push_back({product, quantity});
    row.demand = invention.demand;
    row.base_pid = invention.base_pid;
    Db::register_invented(game.products, row);
}

std::string invent_product(Game& game, std::string_view name, std::string_view base, const DesignPlan& picks) {
    if (!can_invent(game) || base.empty()) return {};
    // Scored before payment and registration, while the index holds just the products the player
    // chose from.
    const BrandScore score = score_brand(game, base, picks);
    const double cost = invention_cost(game);
    Company& co = game.player();
    pay(co, cost, For::RESEARCH);

    Invention invention = designed(game, name, score, picks);
    // Skips numbers whose id is already in the index: if own_3 is taken, the next try is own_4.
    do invention.id = fill("own_%d", game._next_invention++);
    while (Db::is_product(game.products, invention.id));
    // Registration has to come first, as the lookup below needs the index to know the id. Every
    // company then gets an entry for the product, not just the player's.
    register_invention(game, invention);
    const int product = game.products.find(invention.id);
    _open_market(game, product);
    for (Company& each : game.companies) _add_product(game, each, product);
    // back() is the new product because _add_product has just run for this company. Nothing that
    // adds another may come in between.
    co.tech.back() = Db::STARTING_TECH * score.craft;
    co.brand.back() = Db::BRAND_START * score.brand;
    // With this off, _withdraw leaves a shortfall of the product unfilled instead of buying it on
    // the market.
    co.auto_buy.back() = false;

    push_news(game, fill("%s goes into development. Six months, %s committed.", invention.name, fmt_money(cost)),
              "build");
    log_event(game, "launch", fill("Started work on %s.", invention.name));
    // The news above reads the name, so the move comes after it, and the id is returned from the
    // stored copy.
    game.inventions.push_back(std::move(invention));
    game.state_changed.emit();
    return game.inventions.back().id;
}

// The pointer leads into game.inventions, so don't hold it across a change to that list.
const Invention* invention_of(const Game& game, std::string_view product) {
    const auto found = std::ranges::find(game.inventions, product, &Invention::id);
    return found == game.inventions.end() ? nullptr : &*found;
}

bool invention_ready(const Game& game, const Invention& invention) { return game.months_elapsed >= invention.ready; }

void _tick_inventions(Game& game) {
    for (const Invention& invention : game.inventions)
        if (invention.ready == game.months_elapsed)
            push_news(game, fill("%s is ready for production.", invention.name), "research");
}

bool owns_maker(const Game& game, std::string_view source) {
    // A workshop makes what factories make, for a fraction of the price.
    return std::ranges::any_of(game.player().units,
                               [source](const Unit& unit) { return unit.type.spec().makes == source; });
}

std::string line_wanted(const Game& game, std::string_view source) {
    if (owns_maker(game, source)) return "Nothing is making it. You have what it takes: give it a line.";
    return fill("Nothing is making it. Build a %s and give it a line.", source);
}

ProductSales product_sales(const Game& game, std::string_view id) {
    ProductSales sales;
    const int product = game.products.find(id);
    // An unknown id has to stop here, or slots that hold no product could match it.
    if (game.companies.empty() || product == Db::NO_PRODUCT) return sales;
    std::set<int> cities;
    for (const Unit& unit : game.player().units)
        for (const UnitSlot& slot : unit.slots) {
            if (slot.product.product() != product) continue;
            if (unit.type.retail()) {
                ++sales.shelves;
                // A set counts a city once: three shelves spread over two cities give 2.
                cities.insert(city_of_plot(game, unit.plot));
                sales.units += slot.sold;
                sales.revenue += slot.revenue;
            } else {
                ++sales.lines;
                sales.made += slot.made;
            }
        }
    sales.cities = static_cast<int>(cities.size());
    return sales;
}

} // namespace quorvane
