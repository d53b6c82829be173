// The wealth page's sections on what settles later: bets on the future, and stakes in young firms.
#include "ui/founder/wealth_tab.h"

#include "base/text.h"
#include "catalogue/ventures.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/ventures.h"
#include "simulation/state/format.h"
#include "simulation/worth/holdings_value.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

// --- Predictions ---

void StocksTab::_add_predictions() {
    add_total("Predictions", "open bets", prediction_value(game));
    begin_beside();
    Column* board_note = add_card();
    board_note->add(wrap_label("A share costs what the market thinks the odds are and pays a dollar if it comes in. "
                               "Some questions are about something this game already tells you somewhere: the trade "
                               "cycle, a rival's earnings, a token's chart. The edge is in having read it.",
                               FONT_XS));
    // PREDICTION_SPREAD is a fraction of the price, so it is multiplied by 100 for display: 0.04
    // would read 4%. The same value serves both directions, buying and closing out.
    board_note->add(wrap_label(fill("You buy %.0f%% above that price and close out %.0f%% below it.",
                                    Db::PREDICTION_SPREAD * 100, Db::PREDICTION_SPREAD * 100),
                               FONT_XS));
    begin_rows();
    if (game.predictions.empty()) add_card()->add(wrap_label("The board is empty this month."));
    for (const Prediction& question : game.predictions) prediction_card(question);
}

// The price is the chance of yes as a fraction, and the sign of held gives the side: above zero
// YES, below zero NO, zero no bet. The handlers keep a copy of the question's id instead of the
// reference, which points into game.predictions and may be stale by the time a button is pressed.
void StocksTab::prediction_card(const Prediction& question) {
    Column* card = add_card();
    card->add(wrap_title(question.question, FONT_M));
    const std::string_view about = Db::PREDICTION_KINDS[question.kind].desc;
    if (!about.empty()) card->add(wrap_label(std::string(about), FONT_XS));
    card->add(stat_row("The market says", fill("%.0f%% yes", question.price * 100), LINK, FONT_L));
    // ends is an absolute month, like months_elapsed: 14 against 12 leaves 2. A question past its
    // month reads 0 instead of a negative count.
    const int left = std::max(0, question.ends - game.months_elapsed);
    card->add(stat_row("Settles in", counted(left, "month"), MUTED));
    card->add(meter(question.price, LINK, 10));
    // Worked out once for the card, because it disables the stakes as well as the close-out
    // further down.
    const bool closed = answer_is_known(game, question);

    // Makes the press handler for one button; side is +1 for yes and -1 for no. The id and the
    // stake are copied in, so the handler does not depend on this call's locals.
    const auto bet = [this, id = question.id](int side, double stake) {
        return then_refresh([this, id, side, stake] { bet_prediction(game, id, side, stake); });
    };
    if (closed) card->add(wrap_label("Nobody trades this any more: the answer is known.", FONT_XS, WARN));
    Grid* stakes = card->add(grid(2));
    // Each pass adds two buttons to a grid of two columns, so YES and NO for the same stake share
    // a row. The stake is checked against personal_cash, not against the game.cash() that the bond
    // desk checks.
    for (const double stake : {10e3, 50e3, 250e3, 1e6}) {
        const bool off = closed || game.personal_cash < stake;
        const std::string sum = fmt_money_short(stake);
        stakes->add(buy_button("YES " + sum, bet(+1, stake), true))->set_disabled(off)->wide();
        stakes->add(sell_button("NO " + sum, bet(-1, stake), true))->set_disabled(off)->wide();
    }

    // Below the stakes, which a bet shall not move away
    if (question.held == 0) return;
    const bool yes = question.held > 0;
    const double shares = std::abs(question.held);
    // A NO share is worth what the YES price lacks to a dollar: held at -200 with a price of 0.30
    // gives 200 x 0.70 = 140. This is the board's price, before the closing spread.
    const double worth = shares * (yes ? question.price : 1 - question.price);
    card->add(separator());
    card->add(
        stat_row("You hold", fill(yes ? "YES  ·  %s shares" : "NO  ·  %s shares", fmt_count(shares)), GOLD, FONT_M));
    card->add(stat_row("Worth now", fmt_money(worth), money_color(worth - question.cost), FONT_M));
    // A winning share pays one dollar, so the number of shares is also the sum paid: 200 shares
    // show as 200 dollars.
    card->add(stat_row(yes ? "Pays if it comes in" : "Pays if it does not", fmt_money(shares), GOOD, FONT_M));
    card->add(sell_button("Close out", then_refresh([this, id = question.id] { close_prediction(game, id); }), true))
        ->set_disabled(closed);
}

// --- Young firms ---

void StocksTab::_add_venture() {
    add_total("Venture", "at cost", venture_at_cost(game));
    begin_beside();
    add_card()->add(wrap_label("Money goes in and comes back years later, or not at all. Most of these are worth "
                               "nothing, and none can be sold early. The book is carried at what you paid because "
                               "there is no honest mark until it exits.",
                               FONT_XS));
    begin_main();
    if (!game.venture_book.empty()) add_venture_book();
    begin_rows();
    // The heading is registered as the offer "table", the key that round_card passes to stay_at.
    // Change one and the other must follow.
    Control* table = body->add(heading("On the table"));
    add_offer("table", table);
    if (game.vc_rounds.empty()) add_card()->add(wrap_label("Nothing is raising this month."));
    for (const VentureRound& round : game.vc_rounds) round_card(round);
}

void StocksTab::add_venture_book() {
    add_heading(fill("Your book  ·  %d", game.venture_book.size()));
    Column* card = add_card();
    for (const VentureStake& stake : game.venture_book) {
        // The card is still empty at the first stake, so separators fall between stakes and not
        // above the first.
        if (card->child_count() > 0) card->add(separator());
        Row* row = card->add(hbox());
        Column* firm = row->add(vbox(2));
        firm->add(wrap_title(stake.name, FONT_S));
        firm->add(
            wrap_label(fill("%s  ·  %s in", Db::VENTURE_STAGES[stake.stage].name, fmt_money(stake.invested)), FONT_XS));
        // exits is an absolute month. Whole years come from integer division: 30 months read 2 yr,
        // while 7 give 0 and are raised to 1. At zero or below the text is "exiting".
        const int wait = stake.exits - game.months_elapsed;
        row->add(label(wait > 0 ? fill("exits in %d yr", std::max(1, wait / 12)) : "exiting", FONT_XS, MUTED))
            ->fit_y(Fit::Centre);
    }
}

void StocksTab::round_card(const VentureRound& round) {
    const Db::VentureStage& stage = Db::VENTURE_STAGES[round.stage];
    const int left = round.closes - game.months_elapsed;
    Column* card = add_card();
    card->add(wrap_title(round.name, FONT_M));
    card->add(label(std::string(stage.name), FONT_S, LINK));
    card->add(wrap_label(std::string(stage.desc), FONT_XS));
    card->add(stat_row("Your check", fmt_money(round.ticket), BAD, FONT_L));
    card->add(stat_row("Fee", fill("%.0f%%", Db::VENTURE_FEE * 100), MUTED, FONT_XS));
    card->add(stat_row("Locked up", fill("%d to %d years", stage.years[0], stage.years[1]), WARN));
    card->add(
        label(left <= 0 ? "closes this month" : fill("open for %s", counted(left, "more month")), FONT_XS, FAINT));
    // The handler carries the round's id, not the round, and calls stay_at before the purchase and
    // the refresh. can_back decides whether the button can be pressed at all.
    at_foot(card->add(buy_button("Write the check", then_refresh([this, id = round.id] {
                                     stay_at("table");
                                     back_venture(game, id);
                                 }))))
        ->set_deliberate() // the next round moves up under the finger
        ->set_disabled(!can_back(game, round.id));
}

} // namespace quorvane
