// What the company earned: its income statement over a period, and its best and worst businesses.
#include "ui/company/finance_cards.h"

#include "base/text.h"
#include "simulation/business/production.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "ui/kit/screen.h"
#include "ui/kit/sparkline.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

using namespace Ui;

// --- The income statement ---

namespace {

// Used to leave out rows and to mute colours: training of 0.40 gets no row, while 0.60 does.
constexpr double CENTS = 0.5; // below this an amount reads as nothing
constexpr double FINE_PRINT = FONT_S - 2;

// Lays out figures that the statement has already summed. Only gross profit, the average debt and
// profit after tax are worked out here, so adding a row does not change the net profit shown.
// Expects sum.months to be above 0.
void add_results(Column* card, const Statement& sum) {
    // For amounts that may fall either side of zero: the sign stays in the number and picks the
    // colour.
    const auto earned = [card](const char* name, double amount, double size = FONT_S) {
        card->add(stat_row(name, fmt_money(amount), money_color(amount), size));
    };
    // Takes a cost as a positive amount, since the minus is put in front of the text here. A cost
    // that reads as nothing is muted.
    const auto spent = [card](const char* name, double amount) {
        card->add(stat_row(name, "-" + fmt_money(amount), std::abs(amount) > CENTS ? BAD : MUTED));
    };
    // For figures that explain another row or stand outside the totals, hence the neutral colour.
    const auto memo = [card](const char* name, double amount, double size) {
        card->add(stat_row(name, fmt_money(amount), MUTED, size));
    };

    card->add(stat_row("Period", counted(sum.months, "month"), MUTED, FONT_XS));
    card->add(stat_row("Revenue from customers", fmt_money(sum.revenue), GOOD, FONT_M));
    card->add(stat_row("Cost of goods sold", "-" + fmt_money(sum.cogs), BAD));
    earned("Gross profit", sum.revenue - sum.cogs);

    card->add(separator());
    spent("Business upkeep", sum.upkeep);
    // Claims and training are parts of the upkeep above, not further costs, so they are indented
    // and muted.
    if (sum.claims > CENTS) memo("  of which events and claims", sum.claims, FONT_XS);
    if (sum.training > CENTS) memo("  of which training", sum.training, FONT_XS);
    if (sum.salaries > CENTS) spent("Salaries", sum.salaries);
    spent("Marketing", sum.marketing);
    spent("R&D", sum.rnd);
    spent("Interest", sum.interest);
    // debt_charged adds up the debt of each month, so dividing by the months gives the average:
    // 300,000 over 3 months reads as 100,000. A missing value counts as no debt. The division
    // relies on fill_statement not coming here with 0 months.
    if (const double debt = sum.debt_charged.value_or(0); debt > CENTS)
        memo(sum.months > 1 ? "  on an average debt of" : "  on debt of", debt / sum.months, FONT_XS);
    spent("Depreciation", sum.depreciation);
    // Trading can lose money as well as make it, so its size is tested, not its sign. A plain >
    // CENTS would hide a loss.
    if (std::abs(sum.trading) > CENTS) earned("Surplus sold on the market", sum.trading);
    if (sum.goods_sold > CENTS) memo("  for goods that brought", sum.goods_sold, FONT_XS);
    if (std::abs(sum.share_sales) > CENTS) earned("  of which, gains on shares sold", sum.share_sales, FONT_XS);
    if (std::abs(sum.investments) > CENTS) earned("Dividends from holdings", sum.investments);
    if (sum.bond_loss > CENTS) spent("Losses on bonds", sum.bond_loss);

    card->add(separator());
    earned("NET PROFIT", sum.net, FONT_M);
    // net is the profit before tax, so a net of 1,000 with tax of 250 leaves 750. With no tax to
    // show, NET PROFIT is the last result.
    if (sum.tax > CENTS) {
        spent("Corporation tax", sum.tax);
        earned("Profit after tax", sum.net - sum.tax, FONT_M);
    }
    memo("Memo: production wages paid", sum.wages, FINE_PRINT);
    // Repaying a loan lowers what is owed and is not an expense, so it is listed below the profit
    // instead of among the costs.
    if (sum.principal > CENTS) memo("Memo: loan principal repaid", sum.principal, FINE_PRINT);
    card->add(wrap_label("Production costs are capitalized into inventory and charged to cost of goods sold in the "
                         "month the goods actually sell, so this memo sits outside the totals above.",
                         FINE_PRINT));
}

// Covers the last CHART_MONTHS whichever period is picked above it.
void add_profit_chart(Column* card, const Game& game) {
    std::vector<double> profits;
    for (const MonthBook& month : recent_months(game, CHART_MONTHS)) profits.push_back(month.net);
    // A single month makes no line, so the heading is left out along with the chart.
    if (profits.size() < 2) return;
    card->add(label("Monthly net profit", FONT_XS, MUTED));
    card->add<Sparkline>()->setup(profits, LINK);
}

struct Period {
    const char* label;
    int months;
};
// The months go to statement as they stand, and 0 asks for the whole history.
constexpr std::array PERIODS = {Period{"Month", 1}, Period{"Quarter", 3}, Period{"Year", 12}, Period{"All time", 0}};

// The section of a page that a chip fills again, unless the page rebuilt itself when it heard of the choice.
void fill_statement(Column* section, const Game& game, int months, const std::function<void(int)>& on_pick) {
    section->clear();
    Flow* chips = section->add<Flow>()->wide();
    for (const Period& period : PERIODS)
        chips->add(chip(period.label, period.months == months, [=, &game, chosen = period.months] {
            // The choice is reported first because that call may make the page rebuild itself.
            // Only afterwards can in_tree tell whether this section is still the one on show.
            on_pick(chosen);
            if (section->in_tree()) fill_statement(section, game, chosen, on_pick);
        }));

    Column* card = Ui::card();
    section->add(card_root(card));
    // The Period row shows sum.months, the count that the statement came back with, and not the
    // number asked for. That matters for "All time", which asks for 0.
    const Statement sum = statement(game, months);
    if (sum.months == 0)
        card->add(label("No months have elapsed yet.", FONT_S, MUTED));
    else
        add_results(card, sum);
    add_profit_chart(card, game);
}

} // namespace

// The statement gets a column of its own, so a chip can refill it without touching the rest of the
// page. on_pick receives the chosen months, with 0 for all time.
void build_income_statement(Screen& page, int months, std::function<void(int)> on_pick) {
    page.add_heading("Income statement");
    fill_statement(page.body->add(vbox(12)), page.game, months, on_pick);
}

// --- Each business ---

Control* site_table(const Game& game, bool yearly) {
    constexpr size_t ENDS = 5; // rows kept at each end of a long table
    const int months = yearly ? 12 : 1;
    std::vector<BusinessResult> sites = business_results(game, months);
    // Best first. The sort is stable, so businesses with equal profit stay in the order
    // business_results gave them.
    std::ranges::stable_sort(sites, std::greater(), [](const BusinessResult& site) { return site.book.net; });
    // Up to 12 businesses are listed in full, since a line saying that one or two are hidden would
    // save next to nothing. With 13, the first 5 and last 5 are shown and 3 are hidden.
    const size_t hidden = sites.size() > ENDS * 2 + 2 ? sites.size() - ENDS * 2 : 0;

    Column* card = Ui::card();
    card->add(label(fill("Best and worst performers, %s", yearly ? "rolling year" : "last month"), FONT_XS, FAINT));
    for (size_t i = 0; i < sites.size(); ++i) {
        if (hidden > 0 && i == ENDS) {
            card->add(wrap_label(fill("· %d more in between ·", hidden), FONT_XS, FAINT))->set_align(TextAlign::Centre);
            // Jumps to the last ENDS rows: with 13 businesses i goes from 5 to 8, and rows 8 to 12
            // follow. i stays in range because 5 + (size - 10) is size - 5.
            i += hidden;
        }
        Row* row = card->add(hbox(8));
        const auto& [unit, book] = sites[i];
        row->add(label("●", FONT_S, unit->type.spec().tint));
        row->add(label(unit->name, FONT_S))->set_mode(Label::Ended)->wide();
        row->add(label(fmt_money(book.net), FONT_S, money_color(book.net), TextAlign::Right));
    }
    if (sold_to_market_only(game, months)) return card_root(card); // then nothing is counted twice
    card->add(separator());
    card->add(wrap_label("Factories, farms and mines never meet a customer, so they are credited with the market value "
                         "of what they produce, less the market's cut where no shelf or line of yours takes it. That "
                         "makes each business's margin readable on its own, but it double-counts against the company "
                         "total above, so treat these as each business's own result, not a slice of company profit.",
                         FONT_XS, FAINT));
    return card_root(card);
}

// Returns null and adds no heading when the player has no businesses, so a caller has to check
// before using the table.
Control* build_site_pnl(Screen& page, bool yearly) {
    if (page.game.player().units.empty()) return nullptr;
    page.add_heading("Profit and loss by business");
    return page.body->add(site_table(page.game, yearly));
}

} // namespace quorvane
