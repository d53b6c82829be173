/*
 * Moves money between the founder, the player's company and its shareholders, and sets the price
 * of a share for each direction. Prices start from the listed price and are held up by a floor,
 * the highest of several reasons, which also gives the player the explanation. Prices depend on
 * net worth and on the number of shares, so each deal fixes its price or share count before it
 * changes either.
 */
#include "simulation/company/shares.h"

#include "base/clamp.h"
#include "base/text.h"
#include "catalogue/firms.h"
#include "simulation/founder/tax.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double MOST_SHARES = 1e15; // in one issue: above it a count is no longer exact

double books_per_share(const Game& game) {
    return game.companies.empty() ? 0 : net_worth(game) / std::max(game.player().shares_out, 1.0);
}

// The exchange prices the shares once a month; nobody sells below it what has grown in value since.
double listed_price(const Game& game) {
    return game.companies.empty() ? 0 : std::max(game.player().share_price, fair_share_price(game));
}

double best_month_end(const Game& game) {
    // A month's loss weighs on the price for twelve months; the one before them still knows what it was without.
    double best = 0;
    // A month without a recorded price counts as zero and so cannot raise the floor.
    for (const MonthBook& month : recent_months(game, 13)) best = std::max(best, month.share.value_or(0));
    return best;
}

// From month 12 on this is zero and no longer holds the price up.
double investors_paid(const Game& game) {
    return game.companies.empty() || game.months_elapsed >= 12 ? 0 : game.player().investors_paid;
}

// Neither the founder nor the company buys below it, whatever the exchange says: a loss made on purpose buys nobody out
// cheaply.
struct LeastPrice {
    double price = 0;
    std::string_view why;
};

// The highest reason wins, and a tie goes to the earlier one. With 4 in the books, 5 as the best
// month-end and 6 paid by investors, held shares cost at least 6 and new ones at least 5.
LeastPrice least_price(const Game& game, Shares shares) {
    const LeastPrice reasons[] = {
        {books_per_share(game), "what it stands for in the books"},
        {best_month_end(game), "the highest month-end price of the last 13 months"},
        {shares == Shares::HELD ? investors_paid(game) : 0, "what your investors paid for it"},
    };
    return *std::ranges::max_element(reasons, {}, &LeastPrice::price);
}

double shares_for(const Game& game, double paid) { return paid / std::max(own_share_price(game), 0.01); }

} // namespace

// Whole shares only: a purse of 1000 at a price of 300 buys 3. A negative purse buys none, and the
// least price of 0.01 avoids a division by zero.
double affordable(double purse, double price) { return std::floor(std::max(0.0, purse) / std::max(price, 0.01)); }
std::string percent_owned(double share) { return fill("%.1f%%", share * 100); }

void invest_personal(Game& game, double amount) {
    const double paid = spendable(amount, game.personal_cash);
    if (paid <= 0 || game.companies.empty()) return;
    Company& co = game.player();
    // Counted before cash and shares change, since both feed the price. The result may be a
    // fraction of a share.
    const double shares = shares_for(game, paid);
    co.shares_out += shares;
    co.owner_shares += shares;
    game.personal_cash -= paid;
    earn(co, paid, For::CAPITAL);
    push_news(game, fill("You invested %s of your own money. You now own %s.", fmt_money(paid),
                         percent_owned(ownership(game))));
    game.state_changed.emit();
}

double worth_of_investing(const Game& game, double amount) {
    if (game.companies.empty()) return 0;
    const Company& co = game.player();
    const double shares = shares_for(game, amount);
    // The same share count as invest_personal would give, without touching the game. A founder
    // with 600 of 1000 shares who gains 200 would own 800 of 1200, or two thirds.
    const double owned = std::clamp((co.owner_shares + shares) / std::max(co.shares_out + shares, 1.0), 0.0, 1.0);
    return founder_equity(game, net_worth(game) + amount, owned) - founder_equity(game);
}

double max_dividend(const Game& game) { return std::max(0.0, game.cash()); }

void pay_dividend(Game& game, double total) {
    const double paid = spendable(total, max_dividend(game));
    if (paid <= 0) return;
    const double mine = paid * ownership(game);
    // The whole dividend leaves the company, but only the founder's part reaches the pocket and
    // the tax base: of 1000 at 60% owned, 600.
    pay(game.player(), paid, For::CAPITAL);
    game.personal_cash += mine;
    game._taxable_personal += taxable_dividend(mine);
    push_news(game, fill("Paid a %s dividend; %s of it reached you.", fmt_money(paid), fmt_money(mine)));
    game.state_changed.emit();
}

double share_issue_value(const Game& game, double count) {
    if (game.companies.empty()) return 0;
    // The valuation is spread over the enlarged share count. At a valuation of 1,000,000 with
    // 900,000 shares, 100,000 new ones stand for 100,000 before the discount.
    return company_valuation(game) * count / std::max(game.player().shares_out + count, 1.0) * Db::SHARE_DISCOUNT;
}

double share_lot(const Game& game) {
    constexpr double BLOCK = 100'000;
    // Two per cent of 12,400,000 shares is 248,000, which rounds to 200,000. Small companies still
    // get one full block.
    return std::max(BLOCK, std::round(game.player().shares_out * 0.02 / BLOCK) * BLOCK);
}

void issue_shares(Game& game, double count) {
    const double issued = std::floor(count);
    // The tests are written as negations so that a count that is not a number fails them, too.
    if (!(issued > 0) || !(issued <= MOST_SHARES) || game.companies.empty()) return;
    Company& co = game.player();
    const double proceeds = share_issue_value(game, issued);
    // The founder's own shares stay as they are, so each issue lowers the part that the founder
    // owns.
    co.shares_out += issued;
    earn(co, proceeds, For::CAPITAL);
    push_news(game, fill("Issued %s shares, raising %s. You now own %s.", fmt_int(issued), fmt_money(proceeds),
                         percent_owned(ownership(game))));
    game.state_changed.emit();
}

double own_share_price(const Game& game) {
    return std::max(listed_price(game), least_price(game, Shares::ISSUED).price);
}

double buyback_price(const Game& game) {
    // The premium applies to the listed price alone; the floor is taken as it is.
    return std::max(listed_price(game) * Db::SHARE_PREMIUM, least_price(game, Shares::HELD).price);
}

std::string least_price_note(const Game& game, Shares shares) {
    if (game.companies.empty() || ownership(game) >= 1) return "";
    const LeastPrice least = least_price(game, shares);
    // Compared with the last month-end price, so the note appears only when the floor is above
    // what the exchange shows.
    if (least.price <= game.player().share_price) return "";
    return fill("Here a share costs at least %s, %s.", fmt_price(least.price), least.why);
}

double max_buyback(const Game& game) {
    if (game.companies.empty()) return 0;
    const Company& co = game.player();
    // The founder's shares are not for sale here: with 700 of 1000 in the founder's hands, at most
    // 300 can be bought, however much cash there is.
    return std::min(co.shares_out - co.owner_shares, affordable(co.cash, buyback_price(game)));
}

void buy_back_shares(Game& game, double count) {
    const double bought = spendable(std::floor(count), max_buyback(game));
    if (bought <= 0) return;
    Company& co = game.player();
    // Paid before the count drops, because fewer shares would raise the book value of each. Buying
    // 100 of 1000 lifts a founder with 700 from 70% to about 77.8%.
    pay(co, bought * buyback_price(game), For::CAPITAL);
    co.shares_out -= bought;
    push_news(game, fill("Bought back %s shares. You now own %s.", fmt_int(bought), percent_owned(ownership(game))));
    game.state_changed.emit();
}

} // namespace quorvane
