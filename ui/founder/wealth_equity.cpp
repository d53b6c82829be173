// The wealth page's sections on the player's own companies: shares issued and bought back, and subsidiaries.
#include "ui/founder/wealth_tab.h"

#include "base/text.h"
#include "simulation/company/ruin.h"
#include "simulation/company/shares.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/goals/goals.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sparkline.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

// Borrows the short money format and strips the dollar sign, so a count that would print as
// "$1.5M" reads "1.5M".
std::string share_count(double count) { return replaced(fmt_money_short(count), "$", ""); }

void add_figure(Row* row, const char* caption, std::string value, Colour colour) {
    Column* column = row->add(vbox(2));
    column->add(title(caption, FONT_XS, FAINT, TextAlign::Centre))->set_face(Face::Regular);
    column->add(title(std::move(value), FONT_M, colour, TextAlign::Centre));
}

} // namespace

// Reserves the height of two lines whether the text fills one or two. The cards for issuing and
// buying back stand side by side, and without this their pictures and buttons would start at
// different heights.
void StocksTab::add_level_text(Column* card, std::string text) {
    card->add(vbox())->set_min_height(2 * LINE_HEIGHT * FONT_XS)->add(wrap_label(std::move(text), FONT_XS));
}

// --- The founder's company ---

void StocksTab::_add_own_equity() {
    const Company& co = game.player();
    Column* card = add_card();
    // The picture is optional: on a null pointer the card simply goes without it. The two cards
    // below treat their art the same way.
    if (PictureView* art = IconView::cover("exchange", "company", 150)) card->add(art)->set_focus(0.9);
    card->add(wrap_title(game.company_name()));
    card->add(label("Your stake", FONT_XS, FAINT));
    Row* row = card->add(hbox());
    const double equity = founder_equity(game);
    row->add(title(fmt_money(equity), FONT_XL, cash_color(equity)));
    row->add(pill(fill("%.1f%% OWNED", ownership(game) * 100), GOLD));
    Row* figures = card->add(hbox());
    add_figure(figures, "Share price", fmt_price(co.share_price), LINK);
    add_figure(figures, "Company value", fmt_money_short(net_worth(game)), TEXT);
    add_figure(figures, "Shares", share_count(co.shares_out), TEXT);
    add_share_history(card);
    const std::string_view scored = worth_is_goal(game) ? " The goal is scored on YOUR stake." : "";
    card->add(wrap_label(fill("Selling equity funds growth but reduces your share of future profits.%s", scored),
                         FONT_XS, FAINT));

    begin_beside(); // what is done with it stands level with the stake
    // One lot size is worked out here and given to both cards, so issuing and buying back are
    // offered in the same unit.
    const double lot = share_lot(game);
    Row* ways = body->add(hbox(12));
    add_issue(ways, lot);
    add_buy_back(ways, lot);
}

void StocksTab::add_share_history(Column* card) {
    std::vector<double> prices;
    // Months without a recorded share price are skipped, so the series holds real prices only and
    // may be shorter than the history.
    for (const MonthBook& month : game.player().history)
        if (month.share) prices.push_back(*month.share);
    // A change needs two prices. This also keeps front() and back() from being called on an empty
    // vector.
    if (prices.size() < 2) return;
    // The change is taken from the first recorded price: 20 to 25 gives +25%. The divisor is at
    // least 0.01, which avoids dividing by zero but mutes moves of tiny prices: 0.004 to 0.006
    // gives 20%, not 50%.
    const double move = (prices.back() - prices.front()) / std::max(std::abs(prices.front()), 0.01) * 100;
    // Only the plus sign is added by hand; a negative number prints its own minus. No change at
    // all counts as a gain and reads +0.0%.
    card->add(
        stat_row("Share price", fill("%s%.1f%% since you listed", move >= 0 ? "+" : "", move), move >= 0 ? GOOD : BAD));
    card->add<Sparkline>()->setup(prices, LINK, fmt_price);
}

// Proceeds decide the shape of the card: above zero it ends with a live button, otherwise the
// button is disabled and an explanation follows. Ownership is asked for as it would be after the
// lot is issued.
void StocksTab::add_issue(Row* row, double lot) {
    const double proceeds = share_issue_value(game, lot);
    const double left = ownership(game, lot);
    Column* card = Ui::card();
    row->add(card_root(card));
    card->add(title("Raise capital", FONT_M));
    add_level_text(card, "Issue new shares to fund growth.");
    if (PictureView* art = IconView::art_node("buildings", "construction", 120)) card->add(art)->fit_x(Fit::Centre);
    card->add(stat_row("You will raise", fmt_money_short(proceeds), proceeds > 0 ? GOOD : MUTED, FONT_XS));
    card->add(stat_row("Ownership", fill("%.1f%% ▼", left * 100), WARN, FONT_XS));
    // The test uses the stake after the issue, so the warning comes before the player presses and
    // not once control is gone.
    if (loses_control(game, left))
        card->add(wrap_label("Below half, the board votes you out at the month's end.", FONT_XS, BAD));
    card->add(buy_button(
                  fill("Issue %s shares", share_count(lot)), [this, lot] { issue_shares(game, lot); }, true))
        ->set_deliberate()
        ->set_disabled(proceeds <= 0);
    if (proceeds > 0) return;
    // The cause is picked from the net result of the last twelve months. A loss is named with its
    // sign turned, so -2 million is written as a 2 million loss; with a profit or a zero result
    // the debts are blamed.
    const double year = statement(game, 12).net;
    const std::string reason = year < 0 ? fill("a %s loss over the last year wipes that out", fmt_money_short(-year))
                                        : std::string("what the company owes is more than the lot of it");
    card->add(wrap_label(fill("Nobody buys equity in a company worth less than its debts. A placing is priced on what "
                              "the company owns plus eight years of its earnings, and %s. Close a loss-making site or "
                              "sell stock instead: cutting the monthly bill raises cash today and is the only thing "
                              "that makes a placing worth anything again.",
                              reason),
                         FONT_XS, WARN));
}

void StocksTab::add_buy_back(Row* row, double lot) {
    const Company& co = game.player();
    // The usual lot, cut to what max_buyback allows. The spending, the new ownership, the button's
    // text and the purchase all use this one count, so they agree with each other.
    const double count = std::min(lot, max_buyback(game));
    // The player's shares stay the same while the total shrinks: 60% of 1,000,000 shares with
    // 100,000 bought back is 600,000 / 900,000, or 66.7%. The divisor is kept at 1 or more in case
    // the count reaches the whole total.
    const double after = ownership(game) * co.shares_out / std::max(co.shares_out - count, 1.0);
    Column* card = Ui::card();
    row->add(card_root(card));
    card->add(title("Buy back stock", FONT_M));
    add_level_text(card, "Repurchase shares to raise your ownership.");
    if (PictureView* art = IconView::art_node("icons", "money_stack", 120)) card->add(art)->fit_x(Fit::Centre);
    card->add(stat_row("You will spend", fmt_money_short(count * buyback_price(game)), BAD, FONT_XS));
    card->add(stat_row("Ownership", fill("%.1f%% ▲", std::min(after, 1.0) * 100), GOOD, FONT_XS));
    card->add(nav_button(
                  fill("Buy %s shares", share_count(count)), [this, count] { buy_back_shares(game, count); }, true))
        ->set_deliberate()
        ->set_disabled(count <= 0);
    if (const std::string note = least_price_note(game, Shares::HELD); !note.empty())
        card->add(wrap_label(note, FONT_XS));
    // A count of zero can have other causes than an empty purse, so the text about cash also
    // requires that there is none.
    if (count <= 0 && co.cash <= 0)
        card->add(wrap_label("Buying shares back spends company cash, and there is none left.", FONT_XS, WARN));
}

// --- Subsidiaries ---

void StocksTab::_add_subsidiaries() {
    // Both founding buttons below use this handler. It only opens the founding screen; nothing is
    // paid here.
    const auto found = [this] { shell.push_screen(make_found_sub_screen(shell)); };
    const size_t count = subsidiaries(game).size();
    const bool offered = !game.rules.no_building(); // else it would never open a business
    if (count == 0 && !offered) return;
    add_heading("Subsidiaries");
    // Existing subsidiaries are listed even when the rules allow no building, but then without the
    // button to found another. The return keeps the introduction for players who have none yet.
    if (count > 0) {
        for (const Company& sub : subsidiaries(game)) _sub_card(sub);
        if (offered)
            body
                ->add(buy_button(
                    count < MOST_SUBSIDIARIES ? "Found another subsidiary" : "Three subsidiaries are the most", found))
                ->set_disabled(!can_found_subsidiary(game));
        return;
    }
    Column* card = add_card();
    card->add(wrap_label("A subsidiary is a separate company with its own balance sheet, run by an AI CEO who builds "
                         "and trades on its own. Float it on the exchange to raise capital without diluting yourself, "
                         "or merge it back to run its businesses yourself."));
    const std::string capital = fmt_money(SUB_MIN_CAPITAL);
    // The same answer disables the button and brings up the line that tells what is needed.
    const bool possible = can_found_subsidiary(game);
    card->add(primary_button(fill("Found a subsidiary  (%s)", capital), found))->set_disabled(!possible);
    if (!possible) card->add(wrap_label(fill("Needs %s in cash and two free plots.", capital), FONT_XS, FAINT));
}

// The handlers on this card carry the subsidiary's id instead of the reference, since a merger can
// change the list that the reference points into.
void StocksTab::_sub_card(const Company& sub) {
    const double owned = sub_ownership(sub);
    const double worth = co_net_worth(game, sub);
    const double merger = merge_cost_subsidiary(game, sub);
    Column* card = add_card();
    Row* row = card->add(hbox());
    row->add(wrap_title(sub.name, FONT_M));
    row->add(pill(sub.focus.empty() ? "General" : sub.focus, PLUM));
    card->add(stat_row("You own", fill("%.0f%%", owned * 100), PLUM, FONT_M));
    card->add(meter(owned, PLUM, 8));
    card->add(stat_row("Net worth", fmt_money(worth)));
    // The player's part of the net worth: 75% of 4 million is 3 million. The share cannot turn the
    // sign, so the colour can be taken from the whole worth.
    card->add(stat_row("Your share of it", fmt_money(owned * worth), cash_color(worth)));
    Row* holds = card->add(hbox(20));
    holds->add(stat_row("Cash", fmt_money(sub.cash)))->wide();
    holds->add(stat_row("Businesses", std::to_string(sub.units.size())))->wide();
    // Either half may stay empty: the left one until a first month is on the books, the right one
    // when a float is not allowed.
    const auto [first, second] = halves(card, 20);
    if (!sub.history.empty()) {
        const double profit = sub.history.back().net;
        first->add(stat_row("Profit last month", fmt_money(profit), money_color(profit)));
    }
    // The estimate and the sale both use this constant, so the sum shown is for the fraction that
    // is floated. The button's text spells out 25% and must be changed with it.
    constexpr double FLOATED = 0.25;
    // The limit is strict: at exactly 55% the button is disabled and the estimate is left out.
    const bool may_float = owned > 0.55;
    if (may_float) second->add(stat_row("A float would raise", fmt_money_short(float_proceeds(sub, FLOATED))));
    if (sub.debt > 0) card->add(stat_row("Debts, yours once merged", fmt_money(sub.debt), BAD));
    Row* ways = card->add(hbox(8));
    ways->add(sell_button(
                  "Float 25% (IPO)", [this, id = sub.id] { ipo_subsidiary(game, id, FLOATED); }, true))
        ->set_deliberate()
        ->set_disabled(!may_float)
        ->wide();
    // The cost is compared with the parent company's cash, not the subsidiary's own; having
    // exactly the cost is enough.
    ways
        ->add(buy_button(
            fill("Merge back (%s)", fmt_money(merger)), [this, id = sub.id] { merge_subsidiary(game, id); }, true))
        ->set_deliberate() // the next one moves up under the finger
        ->set_disabled(game.cash() < merger)
        ->wide();
}

// --- In the stock market ---

void StocksTab::_add_own_listing() {
    add_heading("Your holdings");
    // Builds one row of the list and returns its card, so the caller can add to it. The player's
    // own company gets a button that way, and the subsidiaries do not.
    const auto listing = [this](const std::string& name, std::string text, double stake, Colour colour) {
        Column* card = add_card();
        Row* row = card->add(hbox());
        Column* who = row->add(vbox(2));
        who->add(wrap_title(name, FONT_S));
        who->add(wrap_label(std::move(text), FONT_XS));
        row->add(label(fmt_money_short(stake), FONT_M, colour))->fit_y(Fit::Centre);
        return card;
    };
    const double equity = founder_equity(game);
    listing(game.company_name(), fill("your own company  ·  you own %.0f%%", ownership(game) * 100), equity,
            cash_color(equity))
        ->add(nav_button("Manage your equity", then_refresh([this] { tab = "company"; }), true));
    for (const Company& sub : subsidiaries(game)) {
        // Here the stake is the share times the net worth, so a subsidiary that is under water
        // shows a negative sum.
        const double stake = sub_ownership(sub) * co_net_worth(game, sub);
        listing(sub.name,
                fill("subsidiary  ·  you own %.0f%%  ·  %s", sub_ownership(sub) * 100,
                     counted(std::ssize(sub.units), "site")),
                stake, money_color(stake));
    }
}

} // namespace quorvane
