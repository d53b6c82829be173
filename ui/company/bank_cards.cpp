// Where money comes from when the company has none: the bank, the risky investment and the lottery.
#include "ui/company/finance_cards.h"

#include "base/text.h"
#include "simulation/casino/hustle.h"
#include "simulation/company/credit.h"
#include "simulation/state/format.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/kit/sfx.h"
#include "ui/kit/wealth_cards.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

// --- The bank ---

namespace {

// The amount to borrow or repay, and the buttons that do it. A step is told to the page first; if the page does not
// rebuild itself then, the desk does.
class LoanDesk : public Column {
  public:
    LoanDesk(Game& game, double amount, std::function<void(double)> on_amount)
        : Column(9), game_(game), amount_(amount), on_amount_(std::move(on_amount)) {
        wide();
        show_amount();
    }

  private:
    void show_amount() {
        // The desk is rebuilt whole at each step, because the stepper's range, the sums in the
        // buttons and which of them are grey all follow from the credit, debt and cash read here.
        clear();
        const double credit = credit_limit(game_);
        const double debt = game_.debt();
        // An overdrawn account counts as no cash, which keeps the sum to repay from falling below
        // zero.
        const double cash = std::max(0.0, game_.cash());
        // The same stepper serves both directions. With a credit of 300,000 and a debt of 500,000
        // it runs to 500,000, so that the whole debt can be chosen, and "Borrow" turns grey above
        // 300,000.
        const double most = std::max(credit, debt); // that can be moved at once
        // Cut for this showing alone: amount_ keeps what was asked for. A chosen 400,000 shows as
        // 250,000 while no more can be moved, and comes back in full once the limit has risen
        // again.
        const double amount = std::min(amount_, most);
        add(heading("Amount"));
        add(stepper(amount, amount_step(most), [this](double chosen) { choose(chosen); },
                    {.formatter = fmt_money, .max = most}));

        // The row is added once, as the lambda is made, so that both buttons stand side by side in
        // it. The button is returned for the caller to set further, as the second one needs.
        const auto borrow = [row = add(hbox(8))](std::string text, bool possible, Callback pressed) {
            const Colour amber = WARN.darker(0.15f); // carries white text in dark themes too
            return row->add(solid_button(std::move(text), amber, std::move(pressed), true))
                ->set_disabled(!possible)
                ->wide();
        };
        // The amount is captured by value, so the press takes the sum that was on the stepper when
        // the button was made.
        borrow("Borrow", amount > 0 && amount <= credit, [this, amount] { take_loan(game_, amount); });
        // The sum that the button names, though what it brings lets the bank lend more. A double click would take that
        // too, unread.
        borrow(fill("Borrow %s", fmt_money_short(credit)), credit > 0, [this, credit] {
            take_loan(game_, credit);
        })->set_deliberate();

        const auto repay = [row = add(hbox(8))](std::string text, bool possible, Callback pressed) {
            row->add(buy_button(std::move(text), std::move(pressed), true))->set_disabled(!possible)->wide();
        };
        // "Repay all" names what the cash can cover: a debt of 500,000 with 120,000 in cash shows
        // 120,000.
        const double payable = std::min(debt, cash);
        repay("Repay", payable > 0 && amount > 0, [this, amount] { repay_loan(game_, amount); });
        // The debt is read again at the press and not captured, unlike the amounts of the other
        // buttons.
        repay(fill("Repay all (%s)", fmt_money_short(payable)), payable > 0,
              [this] { repay_loan(game_, game_.debt()); });
    }

    void choose(double amount) {
        // Stored before the page is told, since the page may rebuild itself in that call and put a
        // new desk in place of this one. in_tree() is asked afterwards, so the desk has to outlive
        // the call even when it was taken out.
        amount_ = amount;
        on_amount_(amount);
        if (in_tree()) show_amount();
    }

    Game& game_;
    double amount_;
    std::function<void(double)> on_amount_;
};

} // namespace

// The page keeps the amount between rebuilds: it hands it in here as the desk's start, and learns
// of each change through on_amount.
void build_bank(Screen& page, double amount, std::function<void(double)> on_amount) {
    Game& game = page.game;
    const double rate = effective_interest_rate(game);
    page.add_heading("Bank");
    Column* card = page.add_card();
    card->add(stat_row("Interest rate", fill("%.1f%% per year", rate * 100)));
    card->add(stat_row("Available credit", fmt_money(credit_limit(game)), GOOD));
    // What is owed stands below the desk: a loan does not move the button that took it.
    card->add<LoanDesk>(game, amount, std::move(on_amount));
    // Without a debt the card ends at the desk.
    if (const double debt = game.debt(); debt > 0) {
        const double interest = monthly_interest(game, game.player(), debt);
        const double principal = monthly_principal(debt);
        card->add(separator());
        card->add(stat_row("Outstanding debt", fmt_money(debt), BAD, FONT_M));
        card->add(stat_row("Interest each month", fmt_money(interest)));
        card->add(stat_row("Principal each month", fmt_money(principal)));
        card->add(stat_row("Total payment", fmt_money(interest + principal), WARN, FONT_M));
        card->add(wrap_label("Each month repays a sixtieth of what is left. Clearing it early stops the interest.",
                             FONT_XS, FAINT));
    }
}

// --- Games of chance ---

void build_hustle(Screen& page) {
    const Game& game = page.game;
    page.add_heading("Risky investment");
    Column* card = page.add_card();
    card->add(wrap_label("Stake your own money and watch the multiplier climb: 1.1x, 2x, 5x, until it collapses "
                         "without warning. Cash out first or lose the lot. Once a quarter.",
                         FONT_XS, FAINT));
    if (hustle_ready(game)) {
        // The page may be captured by reference because the button is a part of it.
        card->add(
            primary_button("Take the meeting", [&page] { page.shell.push_screen(make_hustle_screen(page.shell)); }));
    } else {
        // The full wait less the months since the last time. With a wait of 3 and a last meeting
        // in month 10, month 11 leaves 2.
        const int wait = HUSTLE_MONTHS - (game.months_elapsed - game.hustle_month);
        card->add(button(fill("Back in %s", counted(wait, "month"))))->set_disabled(true);
    }
}

void build_lottery(Screen& page) {
    Game& game = page.game;
    page.add_heading("The lottery");
    Column* card = page.add_card();
    card->add(
        wrap_label(fill("%s a ticket, up to %d a month, and the odds are exactly as bad as real ones. The jackpot "
                        "is %s. Someone has to win it.",
                        fmt_money(LOTTERY_TICKET), LOTTERY_MAX_TICKETS, fmt_money(LOTTERY_JACKPOT)),
                   FONT_XS, FAINT));
    // Empty until there has been a draw. The colour follows the balance and not the prize: 20 won
    // on tickets for 100 is coloured as a loss of 80.
    if (const auto& draw = game.last_lottery)
        card->add(stat_row("Last draw", fill("%s back on %s", fmt_money(draw->won), fmt_money(draw->cost)),
                           money_color(draw->won - draw->cost)));
    // Once the month's draw is used, a grey button stands in for the tickets, and the last result
    // stays above it.
    if (!lottery_ready(game)) {
        card->add(button("The next draw is next month"))->set_disabled(true);
        return;
    }
    Row* row = card->add(hbox(8));
    // Tickets are paid from the founder's own cash, and each button is weighed by itself: at 10 a
    // ticket, someone with 45 can press the first but not the one for five.
    for (const int tickets : {1, 5, LOTTERY_MAX_TICKETS})
        row->add(buy_button(
                     counted(tickets, "ticket"),
                     [&game, tickets] {
                         Sfx::play("sale");
                         lottery_play(game, tickets);
                     },
                     true))
            ->set_disabled(game.personal_cash < tickets * LOTTERY_TICKET)
            ->wide();
}

} // namespace quorvane
