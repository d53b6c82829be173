/*
 * Builds the yearly tax page in one of three states, chosen anew by each refresh(). With an
 * outcome stored it shows the receipt; else, with game.tax_due set, the assessment and the answers
 * beside it; else a page saying nothing is due. Pressing an answer runs answer(), which settles
 * the bill, stores the outcome and draws the page again, so the receipt takes the place of the
 * bill. The figures come from the tax functions of the simulation; the code here decides which of
 * them are worth a row.
 */
#include "ui/run/tax_screen.h"

#include "base/text.h"
#include "catalogue/tax.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"

#include <array>
#include <cmath>

namespace quorvane {

using namespace Ui;

Page* make_tax_screen(Shell& shell) { return make<TaxScreen>(shell); }

namespace {

// The sum is rounded before its sign is tested, so 0.4 counts as zero and does not show up as a
// negative amount.
std::string minus(double sum) { return (std::round(sum) > 0 ? "-" : "") + fmt_money(sum); }
// The rate is a fraction: 0.25 is shown as 25%.
Row* tax_row(std::string_view what, const Levy& tax) {
    return stat_row(fill("%s  ·  %.0f%%", what, tax.rate * 100), fmt_money(tax.due), BAD);
}

// Each limit belongs to the band above it, and the tests must stay in rising order: 0.3 fails the
// first three and gives "Someone is reading it".
std::string_view heat_words(double heat) {
    if (heat < 0.05) return "Not at all";
    if (heat < 0.15) return "Barely";
    if (heat < 0.3) return "A file exists";
    if (heat < 0.5) return "Someone is reading it";
    if (heat < 0.75) return "Questions have been asked";
    return "They are coming";
}
// These limits are not those of heat_words(): at 0.47 the words are still "Someone is reading it",
// but the colour is already BAD.
Colour heat_colour(double heat) { return heat < 0.15 ? GOOD : heat < 0.45 ? WARN : BAD; }
Panel* heat_meter(double heat) { return meter(heat, heat_colour(heat), 12); }

// What earlier answers left open
void add_exposure(Column* card, const TaxExposure& open) {
    card->add(stat_row("Kept from past bills", fmt_money(open.owed), GOOD));
    card->add(stat_row("What an audit would take", minus(open.penalty), BAD));
    card->add(stat_row("How interested they are", std::string(heat_words(open.heat)), heat_colour(open.heat)));
    card->add(heat_meter(open.heat));
}

void add_centred(Column* card, Label* text) { card->add(text)->set_align(TextAlign::Centre); }

void add_figure(Column* card, std::string caption, std::string value, Colour colour, double size) {
    Column* figure = card->add(vbox(2));
    add_centred(figure, wrap_label(std::move(caption)));
    add_centred(figure, wrap_title(std::move(value), size, colour));
}

} // namespace

void TaxScreen::_build() { body->tall()->pack(Pack::Centre); }

// The outcome is tested first, so the receipt stays up whatever tax_due holds by then. The offset
// from begin_rebuild() has to reach end_rebuild() on each path, which is why no branch returns
// early.
void TaxScreen::refresh() {
    const int offset = begin_rebuild();
    if (outcome) {
        show_receipt();
    } else {
        add_way_back();
        if (game.tax_due) {
            show_assessment(*game.tax_due);
            show_answers(*game.tax_due);
        } else {
            show_quiet_year();
        }
    }
    end_rebuild(offset);
}

void TaxScreen::show_assessment(const TaxBill& bill) {
    Column* card = add_card();
    // There may be no picture to load; the card then simply starts with its title.
    if (PictureView* art = IconView::cover("covers", "tax_bill", 300)) card->add(art);
    card->add(title(fill("The %d assessment", bill.year)));
    const std::string_view traded = bill.year == START_YEAR ? "Three months" : "A year"; // a run begins in January
    card->add(wrap_label(fill("%s of trading, assessed. It comes out of the company for what the company made, and out "
                              "of your own pocket for what you took: salary, dividends, and anything you sold at a "
                              "profit.",
                              traded)));
    card->add(separator());
    card->add(stat_row("Company profit", fmt_money(bill.profit), MUTED));
    card->add(tax_row("Corporation tax", company_tax(bill)));
    // Corporation tax has a row even at zero, while the two personal taxes appear only when there
    // is something to tax.
    if (bill.drawn > 0) card->add(tax_row("What you drew", tax_on_income(bill.drawn)));
    if (bill.gains > 0) {
        card->add(tax_row("Cashed out of the markets", tax_on_gains(bill.gains)));
        card->add(wrap_label("Realized gains are taxed harder than income. Tokens, penny stocks, currencies, bets and "
                             "venture exits all count, and only when you actually sell. A position you have not closed "
                             "is not a gain yet.",
                             FONT_XS, FAINT));
    }
    // Stands in when neither personal row was added, so that both parts of the total below are
    // still on the card.
    if (!(bill.drawn > 0) && !(bill.gains > 0)) card->add(stat_row("Personal tax", fmt_money(bill.personal), BAD));
    card->add(separator());
    card->add(stat_row("Assessed", fmt_money(bill.corp + bill.personal), BAD, FONT_L));

    const TaxExposure open = tax_exposure(game);
    // Either money kept back or heat alone is enough to show the file.
    if (!(open.owed > 0) && !(open.heat > 0)) return;
    add_heading("What is already out there");
    Column* file = add_card();
    add_exposure(file, open);
    file->add(wrap_label("They look at the whole file at once, not one year at a time. A quiet couple of years "
                         "genuinely does put them off.",
                         FONT_XS, FAINT));
}

// The position in TAX_CHOICES is what identifies an answer: it goes to tax_answer(), to answer()
// and into colours. The table may therefore have no more rows than there are colours, and a change
// in its order changes what each button does.
void TaxScreen::show_answers(const TaxBill& bill) {
    const std::array colours{GOOD, WARN, BAD};
    begin_beside();
    add_heading("How you answer it");
    for (int position = 0; const Db::TaxChoice& choice : Db::TAX_CHOICES) {
        const std::string name(choice.name);
        const TaxAnswer answered = tax_answer(game, bill, position);
        Column* card = add_card();
        card->add(title(name, FONT_M, colours[static_cast<size_t>(position)]));
        card->add(stat_row("You pay", fmt_money(answered.pays), BAD, FONT_L));
        if (answered.keeps > 0) card->add(stat_row("You keep", fmt_money(answered.keeps), GOOD));
        // Sums of 1 or less are left out here and in the next two rows, so a remainder of small
        // change raises no warning.
        if (answered.missing > 1) card->add(stat_row("Missing in your own pocket", fmt_money(answered.missing), WARN));
        if (answered.overdrawn > 1) card->add(stat_row("Company overdrawn by", fmt_money(answered.overdrawn), BAD));
        if (answered.audited > 1) card->add(stat_row("If they ever look", minus(answered.audited), WARN));
        card->add(wrap_label(std::string(tax_offered(choice, answered.missing))));
        // The position is captured by value because the loop goes on counting after the button is
        // made.
        const auto give = [this, position] { answer(position); };
        card->add((position == 0 ? buy_button : sell_button)(name, give, false))
            ->set_deliberate(); // the bill comes by itself, as events do
        ++position;
    }
}

void TaxScreen::answer(int choice) {
    // The next month may have settled the bill while this page still showed it.
    if (!game.tax_due) return show_from_top();
    // Worked out before settle_tax() changes the game, while the bill is still there to read. The
    // exposure below is asked for afterwards, so the receipt shows what stands open with this
    // answer included.
    const TaxAnswer answered = tax_answer(game, *game.tax_due, choice);
    settle_tax(game, choice);
    const Db::TaxChoice& given = Db::TAX_CHOICES[static_cast<size_t>(choice)];
    // An Outcome holds only views of its two texts, so what they point to must outlive the screen.
    outcome = {given.name, tax_filed(given, answered.missing), answered, tax_exposure(game)};
    show_from_top();
}

void TaxScreen::show_quiet_year() {
    Column* card = add_card();
    add_centred(card, title("Nothing due"));
    add_centred(card, wrap_label("The assessment lands every April, on the company's profit for the year and on "
                                 "everything you personally took out of it."));
    const TaxExposure open = tax_exposure(game);
    // Heat without money owed is not shown here, unlike on the assessment.
    if (!(open.owed > 0)) return;
    card->add(separator());
    add_exposure(card, open);
}

// Reads the outcome without testing it, so it may be called only when there is one, as refresh()
// makes sure.
void TaxScreen::show_receipt() {
    constexpr double ART_HEIGHT = 150;
    Column* card = add_card();
    PictureView* art = IconView::banner("covers", "tax_paid", ART_HEIGHT);
    // Falls back on the picture of the bill, and on no picture if that is not there either.
    if (!art) art = IconView::banner("covers", "tax_bill", ART_HEIGHT);
    if (art) card->add(art);
    add_centred(card, title(std::string(outcome->name)));
    add_centred(card, wrap_label(std::string(outcome->after)));
    card->add(separator());
    add_figure(card, "Left your accounts", minus(outcome->answer.pays), BAD, FONT_XL);
    const TaxAnswer& answered = outcome->answer;
    if (answered.keeps > 0) add_figure(card, "Stayed in them", fmt_money(answered.keeps), GOOD, FONT_XL);
    if (answered.missing > 1)
        add_figure(card, "Missing in your own pocket", fmt_money(answered.missing), WARN, FONT_XL);
    const TaxExposure& open = outcome->exposure;
    // This is the exposure stored by answer(), not a new reading, so the receipt keeps its figures
    // if it is drawn again later.
    if (open.owed > 0) {
        card->add(separator());
        add_figure(card, "Carried on the whole file", fmt_money(open.owed), WARN, FONT_M);
        add_figure(card, "If the letter comes", minus(open.penalty), BAD, FONT_M);
        add_figure(card, "How interested they are", std::string(heat_words(open.heat)), heat_colour(open.heat), FONT_M);
        card->add(heat_meter(open.heat));
    }
    card->add(buy_button("Done", [this] { shell.pop_screen(); }));
}

} // namespace quorvane
