// The wealth page's section on listed competitors: their shares, the way to control, and where each of them is strong.
#include "ui/founder/wealth_tab.h"

#include "base/text.h"
#include "catalogue/firms.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/markets/trading.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/worth/rival_worth.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"

namespace quorvane {

using namespace Ui;

void StocksTab::_add_rivals() {
    begin_main();
    add_heading("Listed competitors");
    // The true asks for another purse bar than the markets for personal money, which pass false in
    // add_total. It fits the orders below, which are checked against game.cash() and not
    // personal_cash.
    body->add(purse_bar(game, true));
    // The spread is explained just to a player who pays it. Both constants are factors on the
    // price: a premium of 1.02 reads as 2% over, a discount of 0.97 as 3% less.
    if (game.rivals.empty())
        add_card()->add(wrap_label("You have acquired every listed competitor in the city."));
    else if (pays_spread(game.player()))
        body->add(wrap_label(fill("Buying costs %.0f%% over the price, and selling brings %.0f%% less than it.",
                                  (Db::SHARE_PREMIUM - 1) * 100, (1 - Db::SHARE_DISCOUNT) * 100),
                             FONT_XS));
    begin_head(); // what follows begins below both columns
    begin_main();
    // `left` flips after a card, so the first, third and fifth rivals stand on the left and those
    // between them on the right.
    for (bool left = true; const Rival& rival : game.rivals) {
        if (!left) begin_beside(); // two abreast: their orders need more width than rows have
        _rival_card(rival);
        begin_main();
        left = !left;
    }
}

void StocksTab::_rival_card(const Rival& rival) {
    // The stake is a fraction of the company: 0.25 is shown as 25.0% and fills a quarter of the
    // meter.
    const double stake = rival_stake(rival);
    const bool controlled = controls(rival);
    Column* card = add_card();
    Row* row = card->add(hbox(12));
    if (PictureView* logo = IconView::art_node("logos", IconView::mark(rival_logo_index(rival)), 58)) row->add(logo);
    Column* who = row->add(vbox(2));
    who->add(wrap_title(rival.name, FONT_M));
    who->add(label(capitalised(rival.kind), FONT_XS, FAINT));
    // This is the quoted value of a share. Orders reckon with order_price instead, so dividing a
    // sum by the figure shown here need not give the count bought.
    row->add(label(fmt_price(share_value(rival)), FONT_M, LINK))->fit_y(Fit::Centre);
    _price_chart(card, rival.hist, share_value(rival), LINK);

    // A month already traded by hand leaves a line of text in place of the button. The ordinary
    // orders further down do not depend on this.
    if (!can_trade_stock(game, rival.name))
        card->add(label("Already traded this month", FONT_XS, FAINT));
    else
        card->add(nav_button(
            "Trade the month by hand",
            [this, name = rival.name] { shell.push_screen(make_trading_screen(shell, name, "stock")); }, true));
    card->add(stat_row("Market cap", fmt_money(rival_market_cap(rival))));
    card->add(stat_row("Monthly earnings", fmt_money(rival.earnings), money_color(rival.earnings)));
    card->add(stat_row("Your stake", fill("%.1f%%  (%s shares)", stake * 100, fmt_int(rival.held)),
                       stake > 0 ? ACCENT : MUTED));
    card->add(meter(stake, controlled ? ACCENT : LINK, 8));
    add_rival_orders(card, rival);
    if (stake > 0) { // below the orders, which a purchase shall not move away
        card->add(stat_row("Holding worth", fmt_money(rival.held * share_value(rival)), ACCENT));
        card->add(stat_row("Dividend at this stake", fmt_money(monthly_dividend(rival)), GOOD));
    }
    // The offer to merge appears once the founder has control, not merely a stake.
    if (controlled) add_buy_out(card, rival);
}

void StocksTab::add_rival_orders(Column* card, const Rival& rival) {
    // Orders meet the rival as it is at the tap: the page may be weeks old.
    const auto order = [this, name = rival.name](auto act) {
        // The handler keeps the name and looks the rival up at the tap. If the company has gone
        // from the market by then, the tap does nothing. `act` is copied in because the button
        // outlives this function.
        return [this, name, act] {
            if (const Rival* now = rival_by_name(game, name)) act(*now);
        };
    };
    // The count is in shares, not money, so callers divide by a price first.
    const auto buy = [this](const Rival& now, double count) { buy_rival_shares(game, now.name, count); };

    Row* sums = card->add(hbox(8));
    // The sum becomes shares at the price of the tap: $1,000,000 at an order price of $50 buys
    // 20,000. The buttons are also disabled when no shares are left to buy.
    for (const double sum : {1e6, 5e6, 25e6})
        sums->add(buy_button(fill("Buy %s", fmt_money_short(sum)), order([this, buy, sum](const Rival& now) {
                                 buy(now, sum / order_price(game.player(), now));
                             }),
                             true))
            ->set_disabled(game.cash() < sum || rival.held >= rival.shares)
            ->wide();

    Row* whole = card->add(hbox(8));
    if (controls(rival)) { // in the place of the button that made it so: "Sell all" stays where it was
        whole->add(hbox())->pack(Pack::Centre)->wide()->add(pill("CONTROLLED", ACCENT))->fit_y(Fit::Centre);
    } else {
        // The cost on the button belongs to the moment of the build. The tap works out the missing
        // shares afresh, so a page left open may buy another number than this cost was based on.
        const double cost = shares_to_control(rival) * order_price(game.player(), rival);
        whole
            ->add(buy_button(fill("Take control (%s)", fmt_money(cost)),
                             order([buy](const Rival& now) { buy(now, shares_to_control(now)); }), true))
            ->set_disabled(game.cash() < cost)
            ->wide();
    }
    // The holding is read at the tap, so shares bought since the build are sold with the rest.
    whole
        ->add(sell_button("Sell all", order([this](const Rival& now) { sell_rival_shares(game, now.name, now.held); }),
                          true))
        ->set_disabled(rival.held <= 0)
        ->wide();
}

void StocksTab::add_buy_out(Column* card, const Rival& rival) {
    // Months still to wait: blocked until month 40 in month 37 gives 3. Zero or less means that no
    // block is in force.
    const int blocked = talks_blocked_until(game, rival.name) - game.months_elapsed;
    // This alone decides whether the button works. `blocked` merely picks the reason shown when it
    // does not: a wait if one is running, otherwise the lack of a free plot.
    const bool open = can_negotiate(game, &rival);
    card->add(primary_button(open          ? "Open talks to buy them out"
                             : blocked > 0 ? fill("They will not talk for %d more months", blocked)
                                           : "Needs a free plot to absorb them into",
                             [this, name = rival.name] { shell.push_screen(make_negotiation_screen(shell, name)); }))
        ->set_disabled(!open);
    card->add(
        wrap_label(fill("Their minority is worth %s at today's price.", fmt_money(fair_value(rival))), FONT_XS, FAINT));
    // Both endings complete the sentence below, so they begin in the middle of it and bring their
    // own full stop.
    const std::string_view stores = game.rules.no_building()
                                        ? "ends it: this run builds nothing, so none of its stores come to you."
                                        : "hands you its stores in the cities open to you.";
    card->add(wrap_label(
        fill("Merging buys out the minority holders, removes the company from the market, and %s", stores), FONT_XS));
}

void StocksTab::_add_competitive_position() {
    // Leaves before the heading, which would otherwise stand over nothing.
    if (game.rivals.empty()) return;
    begin_rows();
    add_heading("Competitive position");
    for (const Rival& rival : game.rivals) {
        std::vector<std::string> strong;
        // The two lists are matched by position, so `focus` must follow the order of FOCUS_CATS. A
        // category counts as strong from exactly 1 upwards.
        for (size_t i = 0; i < FOCUS_CATS.size(); ++i)
            if (rival.focus[i] >= 1) strong.emplace_back(FOCUS_CATS[i]);
        Column* card = add_card();
        card->add(wrap_title(rival.name, FONT_M));
        // A size of 1.3 stays muted, and anything larger is marked as a threat.
        card->add(stat_row("Relative size", fill("%.2fx", rival.size), rival.size > 1.3 ? BAD : MUTED));
        card->add(stat_row("Price index", fill("%.0f%% of market", rival.price_idx * 100)));
        card->add(stat_row("Quality / brand", fill("%.0f / %.0f", rival.quality, rival.brand)));
        card->add(wrap_label("Strong in: " + joined(strong, ", "), FONT_XS));
    }
}

} // namespace quorvane
