/*
 * Plans, pays for and plays out the launch of a product. launch_forecast turns the budget and its
 * three shares into a plan without touching the game. begin_launch checks can_launch, pays for
 * that plan, raises brand and tech, stocks the shops and leaves the launch open in `game.launch`.
 * run_launch_quarter then advances the months, adds up the product's takings, closes the launch
 * and reports them beside the plan.
 */
#include "simulation/run/product_launch.h"

#include "base/clamp.h"
#include "base/text.h"
#include "catalogue/economy.h"
#include "simulation/business/goods.h"
#include "simulation/business/retail.h"
#include "simulation/business/shelves.h"
#include "simulation/business/unlocks.h"
#include "simulation/company/credit.h"
#include "simulation/run/month.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace quorvane {

namespace {

constexpr double LAUNCH_COST_RATE = 2.2; // of a month's market
constexpr double LEAST_BUDGET = 500'000;
constexpr double LAUNCH_PRICE_SWING = 0.3; // the shelf discount that the whole budget buys
constexpr int RELAUNCH_MONTHS = 12;
constexpr int QUARTER = 3;
// The part of the monthly revenue that counts towards earning the budget back.
constexpr double PAYBACK_MARGIN = 0.35;

// A market of 1,000,000 a month asks for 2,200,000; one of 200,000 would ask for 440,000 and is
// raised to 500,000.
double budget_for(const Game& game, int product) {
    return std::max(LEAST_BUDGET, Db::market_value(game.products, product) * LAUNCH_COST_RATE);
}

// The first empty slot of a shop that sells such goods, or -1.
int free_slot(const Unit& unit, const Db::Product& product) {
    // An empty `sells` means that the shop takes goods of every category.
    const auto& sells = unit.type.spec().sells;
    if (!unit.type.retail() || !(sells.empty() || sells.contains(product.cat))) return -1;
    const auto free = std::ranges::find_if(unit.slots, [](const UnitSlot& slot) { return slot.product.empty(); });
    return free == unit.slots.end() ? -1 : static_cast<int>(free - unit.slots.begin());
}

// Whatever money there is. `shelved`: what the shops sell already, taken once for all the products that are asked
// about.
bool may_launch_beside(const Game& game, const std::vector<int>& shelved, int product) {
    if (game.finished) return false; // the launch would play on for three months
    const Db::Product& spec = game.products[product];
    if (!(spec.demand > 0) || std::ranges::find(shelved, product) != shelved.end()) return false;
    if (!product_ready(game, product)) return false;
    // The entry is the first month in which a launch is allowed again: launched in month 5, the
    // product is refused until month 16 and free from month 17.
    const auto cooldown = game.launch_cooldown.find(std::string(spec.id));
    if (cooldown != game.launch_cooldown.end() && game.months_elapsed < cooldown->second) return false;
    return _free_shelf_slots(game, product) > 0;
}

bool can_pay_launch(const Game& game, int product) { return game.cash() >= budget_for(game, product); }

// What the rivals draw in a category; buying nothing draws some as well.
double rival_field(const Game& game, std::string_view cat) {
    // Without rivals the field is 0.5 + 0.6 = 1.1, so the forecast's share never divides by zero
    // and a pull of 1.1 wins half the market.
    double field = 0;
    for (const Rival& rival : game.rivals) field += rival.size * rival.focus_on(cat);
    return std::max(field, 0.5) + 0.6;
}

// Puts the product on one free slot of every shop that sells such goods; returns how many took it.
int stock_shops(Game& game, int product, double price) {
    int placed = 0;
    for (Unit& unit : game.player().units) {
        const int slot = free_slot(unit, game.products[product]);
        if (slot < 0) continue;
        assign_slot(game, unit.id, slot, game.products[product].id);
        // Rounded to whole cents, so 12.3456 becomes 12.35.
        unit.slots[static_cast<size_t>(slot)].price = std::round(price * 100) / 100;
        ++placed;
    }
    return placed;
}

// Counts each slot that holds the product, whether or not the launch filled it. The slots are read
// as they stand, so run_launch_quarter has to ask after every month.
double takings(const Game& game, int product) {
    double revenue = 0;
    for (const Unit& unit : game.player().units)
        for (const UnitSlot& slot : unit.slots)
            if (slot.product.product() == product) revenue += slot.revenue;
    return revenue;
}

} // namespace

double launch_budget(const Game& game, std::string_view product) {
    return budget_for(game, game.products.find(product));
}

int _free_shelf_slots(const Game& game, int product) {
    if (game.companies.empty()) return 0;
    const Db::Product& spec = game.products[product];
    return static_cast<int>(
        std::ranges::count_if(game.player().units, [&](const Unit& unit) { return free_slot(unit, spec) >= 0; }));
}

bool can_launch(const Game& game, std::string_view product) {
    const int launched = game.products.find(product);
    return may_launch_beside(game, shelf_products(game), launched) && can_pay_launch(game, launched);
}

bool launch_lacks_goods(const Game& game, std::string_view product) {
    // No value means that nothing can be said about the lines, and the answer is then false. If
    // the two credit factors came to 0.5, a budget of 1,000,000 would need more than 1,500,000
    // left.
    const std::optional<double> left = left_by_lines(game, game.player());
    // The budget is gone then, and what could have been borrowed on it.
    return left && *left <= launch_budget(game, product) * (1 + CREDIT_RATIO * OPERATING_CREDIT_SHARE);
}

std::vector<std::string_view> launchable(const Game& game, std::string_view chosen) {
    const std::vector<int> shelved = shelf_products(game);
    std::vector<std::string_view> ids;
    for (const int product : game.products.retail_ids()) {
        const std::string_view id = game.products[product].id;
        // Only the missing money is forgiven for `chosen`; the unlock, the cooldown and the free
        // shelf are still required of it.
        if (!can_pay_launch(game, product) && id != chosen) continue;
        if (product_unlocked(game, product) && may_launch_beside(game, shelved, product)) ids.push_back(id);
    }
    return ids;
}

LaunchForecast launch_forecast(const Game& game, std::string_view id, double brand_share, double tech_share,
                               double price_share) {
    LaunchForecast plan;
    const int product = game.products.find(id);
    // An unknown product or a game without a company gets the plan's default values.
    if (product == Db::NO_PRODUCT || game.companies.empty()) return plan;
    // Together they are one budget, whatever is asked for.
    brand_share = spendable(brand_share, 1);
    // Brand is served first, then tech, and price gets the rest: 0.6, 0.5 and 0.3 become 0.6, 0.4
    // and 0.
    tech_share = spendable(tech_share, 1 - brand_share);
    price_share = spendable(price_share, 1 - brand_share - tech_share);

    plan.budget = budget_for(game, product);
    const double monthly_ads = plan.budget * brand_share / QUARTER;
    // Returns diminish: ads equal to the reference give 50, three times as much gives 75, and 100
    // is never quite reached.
    plan.brand = 100 * monthly_ads / (monthly_ads + Db::brand_reference(game.products, product));
    const double research = plan.budget * tech_share;
    // The same curve on top of the starting level: research equal to its reference adds 30 points,
    // and no sum adds more than 60.
    plan.tech = std::clamp(
        Db::STARTING_TECH + 60 * research / (research + Db::research_reference(game.products, product)), 0.0, 100.0);

    // Half the budget spent on price takes off 15 percent, so a usual price of 20 becomes 17.
    const double discount = LAUNCH_PRICE_SWING * price_share;
    const double usual_price = expected_price(game, product);
    plan.price = usual_price * (1 - discount);
    // The shelf quality is the company's at the time of the forecast, which begin_launch makes
    // before it raises tech.
    const double pull = _attract(plan.price, usual_price, _shelf_quality(game.player(), product), plan.brand, 1);
    plan.share = std::clamp(pull / (pull + rival_field(game, game.products[product].cat)), 0.0, 1.0);
    // The market is valued at usual prices, so the discount lowers the revenue: 1,000,000 at a
    // share of 0.2 and a discount of 0.15 brings 170,000.
    plan.monthly = Db::market_value(game.products, product) * plan.share * (1 - discount);
    plan.quarter = plan.monthly * QUARTER;
    // In months: a budget of 2,200,000 against 35 percent of 170,000 takes about 37. The least
    // divisor of 1 covers a plan that sells nothing.
    plan.payback = plan.budget / std::max(plan.monthly * PAYBACK_MARGIN, 1.0);
    return plan;
}

// The pointer leads into `game.launch` and is good only until run_launch_quarter resets that.
const ProductLaunch* begin_launch(Game& game, std::string_view id, double brand_share, double tech_share,
                                  double price_share) {
    if (!can_launch(game, id)) return nullptr;
    const int product = game.products.find(id);
    const auto at = static_cast<size_t>(product);
    ProductLaunch launch;
    launch.pid = id;
    launch.plan = launch_forecast(game, id, brand_share, tech_share, price_share);
    launch.started = game.months_elapsed;

    Company& co = game.player();
    const double research = launch.plan.budget * spendable(tech_share, 1);
    pay(co, launch.plan.budget, For::CAPITAL); // booked in its two parts
    book(co, research, For::RESEARCH);
    // Marketing also carries the price share: 0.5, 0.3 and 0.2 of 1,000,000 book 300,000 as
    // research and 700,000 here.
    book(co, launch.plan.budget - research, For::MARKETING);
    // A launch never lowers a brand or tech level that the company already has.
    co.brand[at] = std::max(co.brand[at], launch.plan.brand);
    co.tech[at] = std::max(co.tech[at], launch.plan.tech);

    launch.placed = stock_shops(game, product, launch.plan.price);
    game.launch_cooldown[launch.pid] = game.months_elapsed + RELAUNCH_MONTHS;
    push_news(game, fill("Launched %s across %s.", Db::pname(game.products, product), counted(launch.placed, "store")));
    // Moved last, because the steps above still read `launch`.
    game.launch = std::move(launch);
    game.state_changed.emit();
    return &*game.launch;
}

std::optional<LaunchReport> run_launch_quarter(Game& game) {
    if (!game.launch) return std::nullopt;
    // A copy, since the report needs the plan after `game.launch` has been reset.
    const ProductLaunch launch = *game.launch;
    const int product = game.products.find(launch.pid);
    LaunchReport report;
    // A run that ends must not go on, let alone save over its last state.
    while (report.months < QUARTER && !game.finished) {
        advance_month(game);
        report.actual += takings(game, product);
        ++report.months;
    }
    game.launch.reset();
    report.pid = launch.pid;
    // Scaled to the months really played, so a run that ends after two is measured against two
    // months of forecast.
    report.forecast = launch.plan.monthly * report.months;
    report.expected_share = launch.plan.share;
    report.budget = launch.plan.budget;
    report.placed = launch.placed;
    report.share = game.share_of_market[static_cast<size_t>(product)];
    game.state_changed.emit();
    return report;
}

} // namespace quorvane
