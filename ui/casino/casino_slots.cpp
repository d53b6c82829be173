// The slot machine's panel of the casino's page.
#include "ui/casino/casino_screen.h"

#include "base/text.h"
#include "scene/tween.h"
#include "simulation/state/format.h"
#include "ui/casino/reels.h"
#include "ui/kit/art.h"

namespace quorvane {

using namespace Ui;

namespace {

// Each build of the panel redraws the machine from the spin kept in last, and the action handed to
// the Spin button is where a new one enters. That action stores the settled result and records it
// before a later build shows it. In the build that animates, the moment the reels stop is the
// clock: the verdict, the net sum and the count of the total win wait for it, and the paid lines
// are filled in once the outcome is known. The paytable depends on the stakes mode and the page's
// width, not on the spin.
constexpr size_t LINES_LISTED = 5;

std::string symbol_name(int symbol) { return std::string(SLOT_SYMBOLS.at(symbol).name); }

// The symbols from one up to another, and what a line of each pays.
void add_symbols(Column* column, std::string_view mode, int first, int end, double pay_width) {
    // The name takes the spare width, which pushes the pays to the right. The row is returned so
    // that the caller can append them; a symbol without a picture simply starts with its name.
    const auto add_row = [column](int symbol, std::string name, Colour ink) {
        Row* row = column->add(hbox(10));
        if (PictureView* art = IconView::art_node("slots", SLOT_SYMBOLS.at(symbol).id, 28)) row->add(art);
        row->add(make<Label>(std::move(name), FONT_S, ink, Face::Bold))->set_mode(Label::Ended)->wide();
        return row;
    };
    // One minimum width for the heads and the pays keeps each number under its 3, 4 or 5.
    const auto add_pay = [pay_width](Row* row, std::string pay, double size, Colour ink) {
        row->add(label(std::move(pay), size, ink, TextAlign::Right))->set_min_width(pay_width);
    };
    Row* head = column->add(hbox(10));
    head->add(label("SYMBOL", FONT_XS, FAINT))->wide();
    for (const char* run : {"3", "4", "5"}) add_pay(head, run, FONT_XS, FAINT);
    const SlotPays& pays = slot_pays(mode);
    // The wild symbol is kept out of the loop even when the range includes it, as it gets a row of
    // words instead of pays.
    for (int symbol = first; symbol < std::min(end, WILD_SYMBOL); ++symbol) {
        Row* row = add_row(symbol, symbol_name(symbol), symbol == JACKPOT_SYMBOL ? GOLD : TEXT);
        const std::array<int, 3>& runs = pays[static_cast<size_t>(symbol)];
        // Index 0 is a run of three, so index 2, the one set apart by colour, is a run of five.
        for (size_t run = 0; run < runs.size(); ++run)
            add_pay(row, fill("%dx", runs[run]), FONT_S, run == 2 ? LINK : MUTED);
    }
    if (end > WILD_SYMBOL) add_row(WILD_SYMBOL, "Stands in for any symbol", ACCENT);
}

} // namespace

// The words follow the paid lines, the colour follows the net: a spin can name a paid line and
// still be muted when it brought no gain.
void CasinoScreen::add_verdict(Column* column, const SpinResult& result, double stop) {
    const size_t lines = result.wins.size();
    const std::string verdict = result.kind == "jackpot" ? "JACKPOT"
                                : lines > 0              ? counted(static_cast<int64_t>(lines), "line") + " paid."
                                                         : "Nothing.";
    const Colour ink = result.net > 0 ? ACCENT : MUTED;
    _reveal_after(column->add(title(verdict, FONT_XS, ink, TextAlign::Centre)), stop);
    column->add(_payout_label(result.net, FONT_M, TextAlign::Centre, stop + 0.12));
}

void CasinoScreen::add_paid_lines(Column* column, const SpinResult& result) {
    const size_t count = result.wins.size();
    for (size_t i = 0; i < std::min(count, LINES_LISTED); ++i) {
        const SpinResult::Win& paid = result.wins[i];
        // Lines and symbols are numbered from zero in the result; only the line's number is shown
        // from one.
        Row* row = column->add(stat_row(fill("Line %d  ·  %d× %s", paid.line + 1, paid.count, symbol_name(paid.symbol)),
                                        fmt_money_short(paid.pay), GOOD, FONT_XS));
        // The delay counts from the fill, which already runs after the reels have stopped, so the
        // stop is not added here. The fifth row starts at 0.18 + 4 × 0.06 = 0.42 seconds.
        _reveal_after(row, 0.18 + 0.06 * static_cast<double>(i));
    }
    // With eight wins, five are listed and this says "and 3 more".
    if (count > LINES_LISTED) column->add(label(fill("and %d more", count - LINES_LISTED), FONT_XS, FAINT));
}

void CasinoScreen::_slots_ui() {
    // Null before the first spin, and also while last holds the result of another game.
    const auto* result = std::get_if<SpinResult>(&last);
    const double stop = result ? reels_stop(result->grid) : 0;
    const bool animate = animate_next_ && result;
    if (result) outcome_in(stop);
    Column* card = add_card();
    card->add(slot_machine(result, animate_next_));

    Row* totals = card->add(hbox(8));
    const auto add_total = [totals](std::string caption, double sum, Colour ink, TextAlign align) {
        Column* column = totals->add(vbox(0));
        column->add(label(std::move(caption), FONT_XS, FAINT, align))->wide();
        return column->add(title(fmt_money_short(sum), FONT_M, ink, align));
    };
    // What the last spin cost, also once the stake for the next one is smaller: the sums in this row belong together.
    // When another stake is chosen, all of them are the next spin's.
    const SpinResult* summed = next_spin_ ? nullptr : result;
    add_total("TOTAL BET", summed ? summed->bet : bet, TEXT, TextAlign::Left);
    if (summed) add_verdict(totals->add(vbox(0)), *summed, stop);
    const double won = summed ? summed->payout : 0;
    // The animated build starts at zero, or the total would give the win away while the reels
    // still turn.
    const double told = animate ? 0 : won;
    Label* win = add_total("TOTAL WIN", told, told > 0 ? GOOD : MUTED, TextAlign::Right);
    if (animate && won > 0) {
        // The text is aligned right, so it swells from its right edge and stays in line.
        win->set_pivot({1, 0.5});
        // The count and the bounce end 0.92 seconds after the stop, within the 1.02 that the net
        // sum in add_verdict keeps other builds away.
        tween(win)
            .wait(stop)
            .call([win] { win->set_colour(GOOD); })
            .number(
                0, won, 0.7, [win](double sum) { win->set_text(fmt_money_short(sum)); }, Curve::CubicOut)
            .call([win] { win->set_scale({1.18, 1.18}); })
            .scale({1, 1}, 0.22, Curve::Overshoot);
    }
    // Most wins fit into the same room, so that the machine rarely moves between two spins.
    Column* lines = card->add(vbox(2))->set_min_height(66);
    if (summed) once_seen(lines, [this, lines, spun = *summed] { add_paid_lines(lines, spun); });

    _bet_controls("Spin", [this] {
        // The spin is settled here, at the tap. Without a result nothing else may change: the last
        // spin and the visit stay as they were.
        const auto spun = spin(game, unit_id, stakes, bet, rival_index);
        if (!spun) return;
        last = *spun;
        next_spin_ = false;
        _record(spun->bet, spun->payout);
    });
    begin_main();
    add_paytable();
}

// In a wide window all of it is seen below the machine.
void CasinoScreen::add_paytable() {
    // A stated return of 0.95 reads as a house edge of 5.00%.
    const std::string edge = fill("%.2f%%", (1 - paytable(stakes).stated_return) * 100);
    Column* card = add_card();
    Row* top = card->add(hbox(10));
    top->add(heading("Paytable"))->wide();
    if (wide_columns()) top->add(label("House edge  " + edge, FONT_XS, WARN));
    card->add(
        wrap_label("Twenty lines, left to right. Pays are per line -- your stake is split across all twenty, so a "
                   "line bet is a twentieth of the total.",
                   FONT_XS));
    // One past the wild symbol, so that a range ending here includes its row. In two columns only
    // the second reaches it.
    constexpr int ALL = WILD_SYMBOL + 1;
    if (!wide_columns()) {
        add_symbols(card, stakes, 0, ALL, 104);
        card->add(stat_row("House edge", edge, WARN));
        return;
    }
    const Halves sides = halves(card);
    add_symbols(sides.first->set_spacing(0), stakes, 0, ALL / 2, 72);
    add_symbols(sides.second->set_spacing(0), stakes, ALL / 2, ALL, 72);
}

} // namespace quorvane
