/*
 * Explains a drop in monthly profit in a sentence or two by comparing the last month's book with
 * the average of up to three before it. Each line of the book is turned into the harm it did to
 * the profit, and the greatest harm is named if it accounts for enough of the fall. When sales or
 * goods are to blame, a second step looks into the shop figures for the reason behind it. An empty
 * answer means that nothing stands out.
 */
#include "simulation/company/worse_month.h"

#include "base/text.h"
#include "catalogue/economy.h"
#include "simulation/business/retail.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/state/posts.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <optional>
#include <span>
#include <vector>

namespace quorvane {

namespace {

using Months = std::span<const MonthBook>;

constexpr int USUAL_MONTHS = 3;
constexpr double NOTABLE = 0.1;     // of the usual profit
constexpr double MOST = 0.4;        // of the fall, to be named as what it was
constexpr double NOTICEABLE = 0.03; // of the sales, to be named as what moved them

// The span must not be empty, as the sum is divided by its size; why_profit_fell makes sure of one
// earlier month. The amount may be a member pointer or a function, since std::invoke takes both.
double mean(Months months, auto amount) {
    double sum = 0;
    for (const MonthBook& month : months) sum += std::invoke(amount, month);
    return sum / static_cast<double>(months.size());
}

// How a month's trade compares with the usual one. Companies without shops have none, and neither have old books.
struct ShopChange {
    // Refers to the book's own trade record, so a ShopChange must not outlive the books.
    const ShopTrade& last;
    Months before;

    double usual(auto part) const {
        return mean(before, [part](const MonthBook& month) { return std::invoke(part, *month.shops); });
    }
    // What is left of the usual figure: 0.9 means a tenth less. The floor prevents a division by
    // zero.
    double left(auto part) const { return std::invoke(part, last) / std::max(usual(part), 1e-9); }
};
// The result exists only if the last month and all those before it have shop figures, because
// usual reads them without asking.
std::optional<ShopChange> shop_change(const MonthBook& last, Months before) {
    const auto traded = [](const MonthBook& month) { return month.shops.has_value(); };
    if (!traded(last) || !std::ranges::all_of(before, traded)) return {};
    return ShopChange{*last.shops, before};
}

// What most kept customers away, or made them pay less.
std::string why_sales_fell(const Game& game, const MonthBook& last, Months before) {
    constexpr double SLIGHT = 0.005; // so small a slump already costs a bank or a great works a good part of its income
    const double down = std::round((1 - game.economy) * 100);
    const std::string slump = down >= 1 ? fill(" The economy is down %.0f%%.", down) : " The boom is fading.";
    // The economy against its own recent average, not against normal: 1.05 after an average of
    // 1.10 counts as a decline of about 4.5%. Months without a figure count as 1.
    const double economy = game.economy / mean(before, [](const MonthBook& m) { return m.economy.value_or(1); });

    const double fall = mean(before, &MonthBook::revenue) - last.revenue;
    const auto shops = shop_change(last, before);
    // If the shops' takings explain less than half the fall in revenue, the cause lies elsewhere
    // and only the economy is considered. With revenue down 100,000 and takings down 40,000, no
    // shop cause is named.
    if (!shops || shops->usual(&ShopTrade::takings) - shops->last.takings < fall / 2)
        return economy < 1 - SLIGHT ? slump : "";

    struct Cause {
        double left; // of the usual sales
        std::string said;
    };
    // All inputs but the brand are held fixed, so the ratio shows what the brand alone did to the
    // pull on customers.
    const auto pull = [](const ShopTrade& trade) { return _attract(1, 1, Db::MARKET_QUALITY, trade.brand, 1); };
    const double asked = shops->left(&ShopTrade::asked);
    // The factors are meant to multiply up to what is left of the takings. The economy counts
    // twice, for volume and for price, so the company's own price change is taken net of it: with
    // both at 0.9, the price factor is 1 and the economy gets the blame.
    std::vector<Cause> causes = {{economy * economy, slump}, // prices follow demand
                                 {shops->left(&ShopTrade::season), " It is a quiet season for what you sell."},
                                 {asked / economy, fill(" Your prices are %.0f%% lower.", (1 - asked) * 100)},
                                 {shops->left(&ShopTrade::shelves), " More of your shelves were empty or shut."},
                                 {shops->left(pull), fill(" Your brands fell from %.0f to %.0f.",
                                                          shops->usual(&ShopTrade::brand), shops->last.brand)}};
    double rest = shops->left(&ShopTrade::takings);
    // Whatever the known factors do not explain goes to rivals. Takings at 0.60 with factors of
    // 0.90 and 0.85 leave 0.60 / 0.765, about 0.78, which is then the smallest factor and is
    // named.
    for (const Cause& cause : causes) rest /= std::max(cause.left, 1e-9);
    causes.push_back({rest, " More of them went to rivals."});
    const Cause& worst = *std::ranges::min_element(causes, {}, &Cause::left);
    return worst.left < 1 - NOTICEABLE ? worst.said : "";
}

std::string why_goods_cost_more(const MonthBook& last, Months before) {
    const auto shops = shop_change(last, before);
    const double dearer = shops ? shops->left(&ShopTrade::market) - 1 : 0;
    return dearer > NOTICEABLE ? fill(" The market's prices are up %.0f%%.", dearer * 100) : "";
}

} // namespace

// The fall is measured against the size of the usual result: from 200,000 to 150,000 gives 0.25.
// The absolute value lets it work for usual losses too, and the floor of 1 covers a usual result
// of zero. A better month, or fewer than two months of books, gives 0.
double profit_fall(const Game& game) {
    const Months months = recent_months(game, USUAL_MONTHS + 1);
    if (months.size() < 2) return 0;
    const double usual = mean(months.first(months.size() - 1), &MonthBook::net);
    return std::max(0.0, usual - months.back().net) / std::max(std::abs(usual), 1.0);
}

std::string why_profit_fell(const Game& game) {
    Months before = recent_months(game, USUAL_MONTHS + 1);
    if (before.size() < 2) return {};
    const MonthBook& last = before.back();
    before = before.first(before.size() - 1);
    const auto rise = [&](auto amount) { return std::invoke(amount, last) - mean(before, amount); };
    // Without a notable fall there is one thing left to say: that the company loses money while
    // its shops ask less than the market price.
    if (profit_fall(game) < NOTABLE) {
        if (last.net >= 0 || !last.shops || last.shops->asked >= last.shops->market) return {};
        const bool alone = exec_effect(game.player(), "retail") <= 0;
        return std::string("Your shops ask less than the goods cost on the market.") +
               (alone ? " A Head of Retail would put the prices right." : "");
    }

    constexpr std::string_view COST = "%s took %s more than usual.";
    constexpr std::string_view INCOME = "%s brought %s less than usual.";
    struct Cause {
        std::string_view pattern;
        const char* name;
        // Both figures are positive when the profit suffers. The text quotes moved, while harm
        // decides which cause wins, and the two may differ for sales and goods.
        double moved; // against the usual month
        double harm;  // to the profit
    };
    const auto cost = [&](const char* name, double MonthBook::*line) {
        return Cause{COST, name, rise(line), rise(line)};
    };
    const auto income = [&](const char* name, double MonthBook::*line) {
        return Cause{INCOME, name, -rise(line), -rise(line)};
    };
    // Who sells less also buys less, and the other way round.
    Cause sales = income("Customers", &MonthBook::revenue);
    Cause goods = cost("Goods, bad loans and insured losses", &MonthBook::cogs);
    // Lost sales are offset by the goods that no longer had to be bought: revenue down 100 and
    // goods down 70 leave a harm of 30. Likewise, goods up 80 with revenue up 50 are charged with
    // 30. Both lines read moved, which neither changes, so their order does not matter.
    sales.harm += std::min(goods.moved, 0.0);
    goods.harm += std::min(sales.moved, 0.0);
    // Claims and training have entries of their own below, so they are taken out here to avoid
    // blaming them twice.
    const double upkeep = rise([](const MonthBook& month) { return month.upkeep - month.claims - month.training; });
    const Cause causes[] = {sales, // these three first, for what is said of them below
                            goods,
                            cost("Events and claims", &MonthBook::claims),
                            {COST, "Upkeep", upkeep, upkeep},
                            cost("Training", &MonthBook::training),
                            cost("Salaries", &MonthBook::salaries),
                            cost("Marketing", &MonthBook::marketing),
                            cost("R&D", &MonthBook::rnd),
                            cost("Interest", &MonthBook::interest),
                            cost("Depreciation", &MonthBook::depreciation),
                            cost("Bonds", &MonthBook::bond_loss),
                            income("Goods and shares sold on the market", &MonthBook::trading),
                            income("Dividends", &MonthBook::investments)};
    const Cause& worst = *std::ranges::max_element(causes, {}, &Cause::harm);
    // The net change is negative here, so the limit is positive: after a fall of 100,000, a cause
    // must account for at least 40,000.
    if (worst.harm < -MOST * rise(&MonthBook::net)) return {};
    std::string reason = fill(worst.pattern, worst.name, fmt_money(worst.moved));
    // The comparison is by address, so these indices depend on the order of the array above.
    if (&worst == &causes[0]) reason += why_sales_fell(game, last, before);
    if (&worst == &causes[1]) reason += why_goods_cost_more(last, before);
    if (&worst == &causes[2] && last.largest_claim) reason += fill(" The largest: %s.", last.largest_claim->what);
    return reason;
}

} // namespace quorvane
