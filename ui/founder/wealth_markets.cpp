// The wealth page's sections on penny stocks and coins, traded with the founder's own money.
#include "ui/founder/wealth_tab.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/markets.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/pennies.h"
#include "simulation/markets/trading.h"
#include "simulation/state/format.h"
#include "simulation/worth/holdings_value.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

// The head of a listing, with its change since last month
void add_listing(Column* card, Control* art, const std::string& sym, bool gone, const std::string& name,
                 std::string price, double change) {
    Row* row = card->add(hbox(12));
    if (art) row->add(art);
    row->add(pill(sym, gone ? BAD : WARN));
    Column* who = row->add(vbox(2));
    who->add(wrap_title(name, FONT_M));
    who->add(label(std::move(price), FONT_XS, MUTED));
    row->add(label(fill("%+.1f%%", change), FONT_S, money_color(change)))->fit_y(Fit::Centre);
}

// The result is a percentage: 2.5 after 2 gives 25. The floor `tiny` stands in for a last price of
// zero and keeps the division finite, so a listing at zero both months reads as -100.
double change_since(double last, double price, double tiny) { return (price / std::max(last, tiny) - 1) * 100; }

} // namespace

// `places` picks one of two formats and is not an exact count: above 4 gives eight decimals,
// anything else four. With 4, 0.05 becomes "$0.05" and 0.00001 rounds away to "$0", so very cheap
// things need the 8.
std::string small_price(double price, int places) {
    return "$" + without_zeros(places > 4 ? fill("%.8f", price) : fill("%.4f", price));
}

// Coins that turn up in play have no picture of their own.
PictureView* coin_emblem(const Coin& coin, double size) {
    // Without an `art` name the coin's id serves as the picture's name. If no such picture is
    // found, the hash of the id picks a shared mark, so a coin keeps the same one between
    // rebuilds. COIN_MARKS must not be empty because of the modulo, and the result can still be
    // null.
    PictureView* own = IconView::art_node("coins", coin.art.empty() ? coin.id : coin.art, size);
    return own ? own : IconView::art_node("coins", Db::COIN_MARKS[stable_hash(coin.id) % Db::COIN_MARKS.size()], size);
}

// The switch to eight places comes below one cent, where whole cents would show nothing.
std::string token_price(double price) { return price >= 0.01 ? fmt_price(price) : small_price(price, 8); }

// The text must contain a decimal point, or zeros of the whole number go too: "100" would become
// "1". "0.0500" gives "0.05", while "2.0000" is first cut to "2." and then loses the point.
std::string without_zeros(std::string decimals) {
    decimals.erase(decimals.find_last_not_of('0') + 1);
    if (decimals.ends_with('.')) decimals.pop_back();
    return decimals;
}

// --- Penny stocks ---

void StocksTab::_add_pennies() {
    add_total("Penny stocks", "holdings", penny_value(game));
    begin_beside();
    Column* note = add_card();
    note->add(title("The bottom of the board", FONT_M));
    // The percentage in the text is worked out from PENNY_SPREAD and so follows the constant.
    // Rounding to a whole number is what lets it go with %d.
    note->add(wrap_label(fill("Shares in companies with a story and no earnings. They swing several times harder than "
                              "a real listing, the spread is %d%% each way, and any of them can be struck off at zero "
                              "without warning. On average they lose money. Occasionally one of them does not.",
                              std::lround(Db::PENNY_SPREAD * 100)),
                         FONT_XS));
    begin_rows();
    for (const PennyStock& stock : game.pennies) _penny_card(stock);
}

void StocksTab::_penny_card(const PennyStock& stock) {
    Column* card = add_card();
    // Penny stocks have no picture, hence the null, which add_listing skips. The floor of 1e-9
    // lies below the smallest price that even eight decimals can show.
    add_listing(card, nullptr, stock.sym, stock.dead, stock.name, small_price(stock.price, 4) + " a share",
                change_since(stock.last, stock.price, 1e-9));
    _price_chart(card, stock.hist, stock.price, stock.dead ? BAD : WARN);
    // The early return leaves a struck-off company without orders or holding rows, even if `held`
    // is still above zero.
    if (stock.dead) {
        card->add(wrap_label("STRUCK OFF. The listing is void and the shares are gone. A new company will take the "
                             "slot shortly.",
                             FONT_XS, BAD));
        return;
    }
    add_level_text(card, stock.desc);
    Row* sums = card->add(hbox(8));
    // Having exactly the sum is enough to buy. Cash is compared when the card is built, so the
    // buttons show the state of the last rebuild. The handler keeps copies of the id and the sum,
    // since the reference to the stock may no longer be good at the tap.
    for (const double sum : {1e4, 1e5, 1e6})
        sums->add(buy_button(
                      fmt_money_short(sum),
                      [this, id = stock.id, sum] {
                          Sfx::play("cash");
                          buy_penny(game, id, sum);
                      },
                      true))
            ->set_disabled(game.personal_cash < sum)
            ->wide();
    // Written as a negation so that a NaN holding ends here too, along with zero.
    if (!(stock.held > 0)) return; // below the orders, which a purchase shall not move away
    Row* sales = card->add(hbox(8));
    // The share is the part of the holding to sell, from 0 to 1. The pairs deduce to the same type
    // although the names differ in length, which the braced list needs.
    for (const auto& [name, share] : {std::pair{"Sell half", 0.5}, std::pair{"Sell all", 1.0}})
        sales
            ->add(sell_button(
                name,
                [this, id = stock.id, part = share] {
                    Sfx::play("sale");
                    sell_penny(game, id, part);
                },
                true))
            ->wide();
    // Valued at the listed price, with no spread taken off. 1,000 shares at $0.05 that cost $40
    // are worth $50, a gain of $10 or +25.0%.
    const double worth = stock.held * stock.price;
    const double gain = worth - stock.cost;
    card->add(stat_row("You hold", fmt_int(stock.held) + " shares"));
    card->add(stat_row("Worth now", fmt_money(worth), money_color(gain)));
    // A holding without a cost has no percentage to show, and dividing by zero is avoided.
    if (stock.cost > 0) {
        card->add(stat_row("Cost", fmt_money_short(stock.cost), MUTED));
        // The plus is put in by hand, while a loss gets its minus from the number format.
        card->add(stat_row("P&L", fill("%s%.1f%%", gain >= 0 ? "+" : "", gain / stock.cost * 100), money_color(gain)));
    }
}

// --- Coins ---

void StocksTab::_add_crypto() {
    add_total("Crypto", "holdings", crypto_value(game));
    add_own_token();
    begin_beside();
    Column* note = add_card();
    note->add(title("Trade a token by hand", FONT_M));
    note->add(wrap_label("Open a month of one token's price and trade it yourself, minute by minute. The month ends "
                         "where it was always going to end. What you choose is when you are holding.",
                         FONT_XS));
    note->add(wrap_label(fill("That has no fee. The Buy and Sell buttons below take %.1f%%.", Db::CRYPTO_FEE * 100),
                         FONT_XS));
    begin_head(); // what follows begins below both columns
    begin_main();
    // Two passes over the same coins put the founder's own first. `left` is declared outside both
    // passes and carries over: after three own coins, the first of the others takes the right-hand
    // place.
    for (bool left = true; const bool own : {true, false})
        for (const Coin& coin : game.coins) {
            // Either the flag or an id that begins with "mine" makes a coin the founder's own. The
            // comparison with `own` lets a coin through in exactly one of the two passes.
            if ((coin.mine || coin.id.starts_with("mine")) != own) continue;
            if (!left) begin_beside(); // two abreast: their orders need more width than rows have
            _coin_card(coin);
            // Going back to the main column after a card means that begin_beside has to be called
            // just for the right-hand ones.
            begin_main();
            left = !left;
        }
}

void StocksTab::add_own_token() {
    Column* card = add_card();
    card->add(title("List a token of your own", FONT_M));
    card->add(wrap_label("Name it, spend your own money telling the world it exists, and find out whether anyone "
                         "comes. Most of the time nobody does.",
                         FONT_XS));
    // The row stays away until a first launch, so nobody reads "0  ·  0 landed".
    if (const LaunchRecord launched = launch_record(game); launched.count > 0)
        card->add(stat_row("You have listed", fill("%d  ·  %d landed", launched.count, launched.hits)));
    if (launch_ready(game)) {
        card->add(tinted_button("Launch a token", PLUM, [this] { shell.push_screen(make_coin_launch_screen(shell)); }));
        return;
    }
    // Reached when no launch is ready. The disabled button tells the remaining wait in the place
    // where the launch button would be.
    const int wait = launch_wait(game);
    card->add(button(fill("Next launch in %s", counted(wait, "month"))))->set_disabled(true);
}

void StocksTab::_coin_card(const Coin& coin) {
    Column* card = add_card();
    PictureView* emblem = coin_emblem(coin, 64);
    // A rugged coin's picture is darkened and made partly transparent. The emblem can be null, so
    // it is tested before the tint.
    if (emblem && coin.rugged) emblem->set_tint({0.45f, 0.45f, 0.45f})->set_opacity(0.7);
    add_listing(card, emblem, coin.sym, coin.rugged, coin.name, token_price(coin.price),
                change_since(coin.last, coin.price, LOWEST_COIN_PRICE));
    _price_chart(card, coin.hist, coin.price, coin.rugged ? BAD : WARN);

    if (coin.rugged) {
        card->add(wrap_label(coin.mine ? "RUGGED. Nobody wants it any more."
                                       : "RUGGED. The team walked off with the treasury. Delisting shortly.",
                             FONT_XS, BAD));
    } else {
        // One answer decides both the wording and whether the button works, so the two cannot
        // disagree within a build.
        const bool open = can_trade(game, coin.id);
        card->add(tinted_button(open ? "Trade this month by hand" : "Already traded this month", WARN,
                                [this, id = coin.id] { shell.push_screen(make_trading_screen(shell, id, "coin")); }))
            ->set_disabled(!open);
        card->add(wrap_label(coin.desc, FONT_XS));
        // `vol` is a fraction: 0.45 reads as ±45%. Exactly 0.6 still has the milder colour.
        card->add(stat_row("Monthly swing", fill("±%.0f%%", coin.vol * 100), coin.vol > 0.6 ? BAD : WARN));
        // `rug` is a monthly fraction. 0.004 reads "0.4% a month" as a warning, above 0.005 it
        // turns bad, and zero is shown as "none known".
        card->add(stat_row("Rug risk", coin.rug > 0 ? fill("%.1f%% a month", coin.rug * 100) : "none known",
                           coin.rug > 0.005 ? BAD
                           : coin.rug > 0   ? WARN
                                            : GOOD));
    }
    if (!coin.rugged) {
        Row* sums = card->add(hbox(8));
        // The lowest sum here equals the highest one for penny stocks. As there, the button is
        // disabled when personal cash falls short of it.
        for (const double sum : {1e6, 5e6, 25e6})
            sums
                ->add(buy_button(
                    fill("Buy %s", fmt_money_short(sum)), [this, id = coin.id, sum] { buy_coin(game, id, sum); }, true))
                ->set_disabled(game.personal_cash < sum)
                ->wide();
    }
    // This stands outside the test for rugged coins, so what is left of a rugged holding can still
    // be put up for sale, unlike a struck-off penny stock.
    if (!(coin.held > 0)) return;
    Row* sales = card->add(hbox(8));
    for (const auto& [name, share] : {std::pair{"Sell half", 0.5}, std::pair{"Sell all", 1.0}})
        sales->add(sell_button(name, [this, id = coin.id, part = share] { sell_coin(game, id, part); }, true))->wide();
    const double worth = coin.held * coin.price;
    // The holding is given as money and not as a count of coins. It turns muted when the coins are
    // still held but worth nothing.
    card->add(stat_row("You hold", fmt_money(worth) + " worth", worth > 0 ? ACCENT : MUTED, FONT_M));
}

} // namespace quorvane
