/*
 * Sells surplus stock to the market and moves the brands by a month of advertising and fading.
 * lifted_brand decides whether a budget still does anything, and both the monthly charge in
 * _tick_marketing and the forecast in charged_advertising rest on it, so the two agree on which
 * campaigns cost money. The rest suggests campaigns to the player and estimates what rivals spend.
 */
#include "simulation/business/marketing.h"

#include "simulation/business/digital.h"
#include "simulation/business/effects.h"
#include "simulation/business/goods.h"
#include "simulation/business/inventions.h"
#include "simulation/business/shelves.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/world/economy.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace quorvane {

static constexpr double SURPLUS_COVER = 1.0; // months of use that stay in stock
static constexpr double HIGHEST_BRAND_FLOOR = 60;

void _tick_surplus(Game& game, Company& co) {
    for (const int product : game.products.all_ids()) {
        const auto i = static_cast<size_t>(product);
        // With 500 in stock and 120 used this month, 380 are for sale. The proceeds go by what was
        // really withdrawn.
        const double excess = co.stock[i].qty - co.used[i] * SURPLUS_COVER;
        if (!co.auto_sell[i] || excess <= 0) continue;
        const Withdrawal sold = _withdraw(game, co, product, excess, false);
        const double proceeds = sold.qty * game.market_price[i] * Db::SELL_DISCOUNT;
        sell_goods(co, proceeds, sold.cost);
        _note_market(game, product, -sold.qty);
    }
}

namespace {

double brand_floor(const CompanyEffects& effects) {
    return std::min(effects.gives(Db::Gift::BRAND), HIGHEST_BRAND_FLOOR);
}

double kept_brand(double brand, double floor) { return std::max(brand * 0.97, floor); }

// What the month's budget makes of a product's brand; nothing, and no charge, where it would no longer lift it.
std::optional<double> lifted_brand(const Game& game, const Company& co, int product, const CompanyEffects& effects) {
    const double brand = co.brand[static_cast<size_t>(product)];
    const double spend = co.ad_budget[static_cast<size_t>(product)];
    if (spend <= 0) return {};
    // The better of the two discounts counts; they do not add up.
    const double rate = std::max(effects.cmo, agency_house_rate(game, co, product));
    const double reference =
        Db::brand_reference(game.products, product) * (1 - rate) * (1 - effects.gives(Db::Gift::ADVERTISING));
    // A budget equal to the reference aims at 50, and each doubling brings less. From a brand of
    // 20 the month climbs 22% of the way, to 26.6, which the caller then lets fade to 25.8.
    const double ceiling = std::clamp(100 * spend / (spend + reference), 0.0, 100.0);
    const double climbed = brand + std::max(ceiling - brand, 0.0) * 0.22;
    const double floor = brand_floor(effects);
    // Both sides are compared after fading and the floor, since a climb that stays below the floor
    // would be paid for and change nothing.
    if (kept_brand(climbed, floor) <= kept_brand(brand, floor) + 0.01) return {};
    return climbed;
}

} // namespace

double house_account_worth(const Game& game, int product, bool held) {
    const Company& co = game.player();
    // A desk that holds the account already would show up in the rate and make its own saving look
    // like 0, so its rate is left out.
    const double without = std::max(effects_of(game, co).cmo, held ? 0 : agency_house_rate(game, co, product));
    return co.ad_budget[static_cast<size_t>(product)] * std::max(0.0, Db::AGENCY_HOUSE_DISCOUNT - without);
}

double charged_advertising(const Game& game, const Company& co) {
    const CompanyEffects& effects = effects_of(game, co);
    double sum = 0;
    for (const int product : game.products.all_ids())
        if (lifted_brand(game, co, product, effects)) sum += co.ad_budget[static_cast<size_t>(product)];
    return sum;
}

double best_campaign(const Game& game, int product) {
    constexpr double SHARE_OF_SALES = 0.05;
    const ProductSales sales = product_sales(game, game.products[product].id);
    if (sales.revenue < SALES_WORTH_ADVERTISING || sales.shelves < SHELVES_WORTH_ADVERTISING ||
        sales.cities < CITIES_WORTH_ADVERTISING)
        return 0;
    // Sales of 2,600,000 give 130,000, or 2.6 steps, which rounds to 150,000.
    return std::clamp(std::round(sales.revenue * SHARE_OF_SALES / CAMPAIGN_STEP) * CAMPAIGN_STEP, CAMPAIGN_STEP,
                      LARGEST_CAMPAIGN);
}

std::vector<int> unknown_brands(const Game& game) {
    constexpr double KNOWN = 15;
    const Company& co = game.player();
    std::vector<int> unknown = shelf_products(game);
    std::erase_if(unknown, [&](int product) {
        const auto at = static_cast<size_t>(product);
        return co.brand[at] >= KNOWN || co.ad_budget[at] > 0 || best_campaign(game, product) <= 0;
    });
    // All or none: three products need a profit of 300,000, and at 250,000 the list is empty
    // rather than cut to two.
    if (last_month(game).net < SMALLEST_CAMPAIGN * static_cast<double>(unknown.size())) unknown.clear();
    return unknown;
}

void _tick_marketing(Game& game, Company& co) {
    const CompanyEffects& effects = effects_of(game, co);
    const double floor = brand_floor(effects);
    for (const int product : game.products.all_ids()) {
        const auto i = static_cast<size_t>(product);
        double brand = co.brand[i];
        const double spend = co.ad_budget[i];
        // Cash is asked anew for each product, in the order of the ids. A campaign that cannot be
        // paid in full is not run at all, and its brand only fades.
        if (co.cash >= spend) {
            if (const auto lifted = lifted_brand(game, co, product, effects)) {
                pay(co, spend, For::MARKETING);
                brand = *lifted;
            }
        }
        co.brand[i] = std::clamp(kept_brand(brand, floor), 0.0, 100.0);
    }
}

double rival_ad_spend(const Rival& rival) {
    const double brand = std::clamp(rival.brand, 0.0, 97.0);
    // The curve of lifted_brand read backwards: holding a brand of 50 takes 1 times the reference
    // effort, 75 takes 3 times.
    const double effort = std::clamp(brand / std::max(100 - brand, 1.0), 0.0, Db::AGENCY_RIVAL_MULT_CAP);
    return rival.revenue * Db::BRAND_COST_RATE * effort;
}

} // namespace quorvane
