// The wealth page's currency desk: what is open, and the board of pairs with one stake and one leverage for all.
#include "ui/founder/wealth_tab.h"

#include "base/text.h"
#include "catalogue/markets.h"
#include "simulation/markets/forex.h"
#include "simulation/state/format.h"
#include "simulation/worth/holdings_value.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

// The sign is put in front of the formatted sum, and the absolute value keeps a second minus from
// appearing. Zero gets a plus.
std::string signed_sum(double sum) { return (sum >= 0 ? "+" : "-") + fmt_money(std::abs(sum)); }

} // namespace

void StocksTab::_add_forex() {
    add_total("Forex", "open", forex_value(game));
    Column* note = add_card();
    note->add(wrap_title("Borrowed money, other people's currencies", FONT_M));
    note->add(wrap_label("Every rate is dollars per unit, so a rate going up means that currency is getting stronger "
                         "and being long it pays. You can be short as easily as long.",
                         FONT_XS));
    // From here on note points to the card that go_on_beside returns, so the remaining paragraphs
    // go there and not on the first card.
    note = go_on_beside(note);
    note->add(wrap_label(
        fill(
            "Leverage is the whole market. At 20x you put up a dollar and control twenty, so a 5%% move against you "
            "is the entire stake, and the broker closes you out at %d%% of margin without asking, and with less, often "
            "nothing, when the rate jumps past that level. You pay interest every month on the part you borrowed, "
            "which is why a leveraged position is a bet on the next few months and never a place to leave money.",
            std::lround(Db::FOREX_MAINTENANCE * 100)),
        FONT_XS));
    note->add(wrap_label("Currencies that pay far more than the dollar do it for a reason. Holding one earns the "
                         "difference every month and the rate tends to fall by most of what it pays. Most, not all, "
                         "which is the only free lunch on this page and it is a small one.",
                         FONT_XS));
    begin_rows();
    // The heading appears only with at least one open position; the board below is shown either
    // way.
    if (!game.fx_book.empty()) {
        add_heading("Your positions");
        for (const ForexPosition& position : game.fx_book) _fx_position_card(position);
    }
    add_heading("The board");
    for (const ForexPair& pair : game.forex) _fx_card(pair);
}

void StocksTab::_fx_position_card(const ForexPosition& position) {
    // A position holds only the currency's id, and the present rate is on the pair. If no pair has
    // that id, the position gets no card.
    const ForexPair* pair = fx_by_id(game, position.cur);
    if (!pair) return;
    const double notional = fx_notional(position);
    const double worth = fx_payout(game, position);
    // Profit is what closing would pay less the margin put up: 1,300 on a margin of 1,000 is +300,
    // and 400 is -600.
    const double profit = worth - position.margin;
    const double room = fx_room(game, position);
    const bool bull = position.side > 0;
    // Above 1x part of the position is borrowed, so the sums that grow with leverage are shown in
    // the warning colour.
    const Colour borrowed = position.lev > 1 ? WARN : MUTED;

    Column* card = add_card();
    Row* row = card->add(hbox(12));
    row->add(pill(fill("%s %dx", bull ? "LONG" : "SHORT", position.lev), bull ? GOOD : BAD));
    Column* what = row->add(vbox(2));
    what->add(wrap_title(pair->name, FONT_M));
    what->add(wrap_label(fill("in at %s  ·  now %s", fmt_rate(position.entry), fmt_rate(pair->rate)), FONT_XS));
    card->add(stat_row("Your stake", fmt_money(position.margin), MUTED));
    card->add(stat_row("Controlling", fmt_money(notional), borrowed));
    card->add(stat_row("Worth now", fmt_money(worth), money_color(profit), FONT_M));
    card->add(stat_row("Open profit", signed_sum(profit), money_color(profit), FONT_M));
    // The fee is negated so that it reads as money going out.
    card->add(stat_row("Cost to close", fmt_money(-fx_closing_fee(position)), borrowed));
    // Room is a fraction of the rate: 0.025 shows as 2.50% and, being under 3, in red.
    card->add(stat_row("Closed out if it moves", fill("%.2f%% against you", room * 100), room * 100 < 3 ? BAD : MUTED));
    card->add(stat_row("Carry less financing", signed_sum(position.book), money_color(position.book)));
    // The id is copied because the position's reference points into game.fx_book, which changes
    // when a position is closed.
    const auto close = [this, id = position.id] {
        Sfx::play("sale");
        close_forex(game, id);
    };
    // Another position in the same currency may come up in this one's place.
    card->add(sell_button(fill("Close  ·  take %s", fmt_money(worth)), then_refresh(close)))->set_deliberate();
}

void StocksTab::_fx_card(const ForexPair& pair) {
    // The change since the last rate, in percent: 1.10 to 1.122 is +2%. The tiny floor keeps a
    // last rate of zero from dividing by zero.
    const double change = (pair.rate / std::max(pair.last, 1e-9) - 1) * 100;
    const double carry = fx_carry(pair);
    Column* card = add_card();
    // The pair's id is the offer's key, and the handler for opening a position passes the same id
    // to stay_at.
    add_offer(pair.id, card_root(card));
    Row* row = card->add(hbox(12));
    row->add(pill(pair.code, LINK));
    Column* what = row->add(vbox(2));
    what->add(wrap_title(pair.name, FONT_M));
    what->add(label(fill("$%s per unit", fmt_rate(pair.rate)), FONT_XS, MUTED));
    row->add(label(fill("%+.2f%%", change), FONT_S, money_color(change)))->fit_y(Fit::Centre);
    _price_chart(card, pair.hist, pair.rate, LINK);
    card->add(wrap_label(pair.desc, FONT_XS));
    card->add(stat_row("Pays you, a year", fill("%+.1f%% over the dollar", carry * 100), carry > 0 ? GOOD : BAD));

    card->add(separator());
    card->add(label("STAKE", FONT_XS, FAINT));
    Row* stakes = card->add(hbox(8));
    // fx_stake belongs to the page, not to the card, so a choice made on one pair applies to the
    // whole board. The refresh is needed to redraw the chips, the sums and the buttons of the
    // other pairs.
    for (const double stake : {5e3, 25e3, 100e3})
        stakes->add(chip(fmt_money_short(stake), fx_stake == stake, then_refresh([this, stake] { fx_stake = stake; })));
    card->add(label("LEVERAGE", FONT_XS, FAINT));
    Row* leverages = card->add(hbox(8));
    for (const int leverage : Db::FOREX_LEVERAGE)
        leverages->add(
            chip(fill("%dx", leverage), fx_lev == leverage, then_refresh([this, leverage] { fx_lev = leverage; })));
    // Stake times leverage: 25,000 at 20x controls 500,000. The room depends on the leverage
    // alone, so a larger stake does not bring the close-out nearer.
    card->add(wrap_label(fill("Controlling %s  ·  closed out on a %.2f%% move against you",
                              fmt_money_short(fx_stake * fx_lev), fx_opening_room(fx_lev) * 100),
                         FONT_XS, WARN));

    // Makes the handler for one direction, +1 long and -1 short. The id is copied, but stake and
    // leverage are read from the page when the button is pressed.
    const auto open = [this, id = pair.id](int side) {
        return then_refresh([this, id, side] {
            Sfx::play("cash");
            stay_at(id);
            open_forex(game, id, side, fx_stake, fx_lev);
        });
    };
    // The check takes no side, so one answer serves both buttons.
    const bool possible = can_open_forex(game, pair.id, fx_stake, fx_lev);
    Row* sides = card->add(hbox(8));
    sides->add(buy_button("Long", open(+1), true))->set_disabled(!possible)->wide();
    sides->add(sell_button("Short", open(-1), true))->set_disabled(!possible)->wide();
}

} // namespace quorvane
