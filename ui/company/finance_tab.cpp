/*
 * Builds the money page and rebuilds it whole on every refresh, from the fortune and results down
 * to the bank, the games of chance and the rich list. The player's choices, the statement's period
 * and the loan amount, live in the tab and so survive a rebuild. A new period is handled without
 * one: only the table of businesses is exchanged in place.
 */
#include "ui/company/finance_tab.h"

#include "base/text.h"
#include "simulation/goals/goals.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"
#include "ui/company/finance_cards.h"
#include "ui/founder/rich_list.h"
#include "ui/kit/pages.h"
#include "ui/kit/sparkline.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

Page* make_finance_tab(Shell& shell) { return make<FinanceTab>(shell); }

// The tab is shown first, because the page on top of the stack is then taken to be it. If the top
// is another kind of page the cast gives null and the loan is dropped. The refresh is needed as
// the bank reads the amount only while being built, and it must come before the remedy is shown.
void FinanceTab::open_bank(Shell& shell, double loan) {
    shell.show_tab("finance");
    Page* page = shell.stack.back();
    if (auto* tab = dynamic_cast<FinanceTab*>(page); tab && loan > 0) {
        tab->loan_amount = loan;
        tab->refresh();
    }
    page->show_remedy();
}

void FinanceTab::refresh() {
    // The offset belongs to the matching end_rebuild, so everything the page shows is added
    // between the two.
    const int offset = begin_rebuild();
    add_way_back();
    add_crisis_banner();
    show_fortune();
    show_doors();
    show_results();
    begin_beside();
    tell_and_press(
        [this] {
            build_company_balance(*this);
            build_personal_balance(*this);
        },
        [this] {
            begin_remedy();
            // The callback only stores the amount and does not rebuild the page.
            build_bank(*this, loan_amount, [this](double amount) { loan_amount = amount; });
        });
    build_hustle(*this);
    build_lottery(*this);
    RichList::add_to(*this);
    end_rebuild(offset);
}

void FinanceTab::show_fortune() {
    const double worth = personal_worth(game);
    const GoalMetric goal = goal_metric(game);
    const double progress = std::clamp(goal.progress(), 0.0, 1.0);
    Column* card = add_card();
    // Chart and figures share one column until the wide layout below gives each its own, split 3
    // to 2. From then on card means the left column, not the whole card.
    Column* chart = card;
    std::vector<double> worths;
    // A month without a recorded net worth is drawn as 0.
    for (const MonthBook& month : recent_months(game, CHART_MONTHS)) worths.push_back(month.net_worth.value_or(0));
    if (wide_columns() && worths.size() >= 2) { // beside the figures, and the month's result is seen at once
        Row* halves = card->add(hbox(24));
        card = halves->add(vbox(9)->wide(3));
        chart = halves->add(vbox(9)->wide(2));
    }
    card->add(heading("Your net worth"));
    card->add(title(fmt_money_words(worth), FONT_XL, money_color(worth)));
    card->add(meter(progress));
    card->add(wrap_label(fill("Goal: %s  (%.1f%%)", goal.goal_text, progress * 100)));
    card->add(stat_row("Cash in your bank", fmt_money(game.personal_cash), GOLD));
    card->add(stat_row("Company net worth", fmt_money(net_worth(game)), LINK));
    card->add(stat_row("You own", fill("%.1f%% of it", ownership(game) * 100), LINK));

    if (worths.size() < 2) return;
    chart->add(label("Company net worth", FONT_XS, MUTED));
    chart->add<Sparkline>()->setup(worths)->tall();
}

void FinanceTab::show_doors() {
    Row* row = body->add(hbox());
    row->add(tinted_button("Wealth & holdings", LINK, [this] { open_wealth("company"); }))->wide();
    row->add(tinted_button("Personal assets", GOLD, [this] { shell.push_screen(make_luxury_screen(shell, "all")); }))
        ->wide();
}

void FinanceTab::show_results() {
    // Every period but a single month, including 0 for all, ranks the businesses by the trailing
    // year.
    const auto yearly = [this] { return period != 1; };
    build_income_statement(*this, period, [this, yearly](int months) {
        period = months;
        // Empty when there are no businesses, and then only the period changes.
        if (!site_table_) return;
        Control* table = site_table(game, yearly());
        site_table_->replace_with(table);
        // The new table must be remembered, or the next pick would look for the one just replaced.
        site_table_ = table;
    });
    site_table_ = build_site_pnl(*this, yearly());
}

} // namespace quorvane
