// Cards that several pages show: the ways out of a cash crisis, the other ways to win, and those beside wide pages.
#include "ui/kit/screen.h"

#include "base/text.h"
#include "simulation/company/credit.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rescue.h"
#include "simulation/company/ruin.h"
#include "simulation/company/shares.h"
#include "simulation/creator/creator.h"
#include "simulation/goals/goals.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"

#include <algorithm>

namespace quorvane {

// Adds nothing unless the crisis holds, so a page may call it on each rebuild. Every way out below
// has its own test and shows only where it brings something; the closing line of advice stands in
// each crisis.
void Screen::add_crisis_banner() {
    if (!cash_crisis(game)) return;
    Column* card = add_card();
    card->add(Ui::label("CASH CRISIS", Ui::FONT_M, Ui::BAD));
    // The sign is turned because the sentence already says "overdrawn": cash of -5000 is written
    // as 5000.
    card->add(Ui::wrap_label(
        fill("The company balance is %s overdrawn. When the credit and everything saleable run out, the company is "
             "bankrupt and the run ends.",
             fmt_money(-game.cash())),
        Ui::FONT_XS));
    offer_loan(card);
    // This opens a page on top of the current one, whereas the "you" button below drops all pages
    // for the founder tab. Both handlers may therefore end this page and do nothing after the
    // call.
    if (share_issue_value(game, share_lot(game)) > 0)
        card->add(Ui::nav_button("Raise capital: sell new shares", [this] { open_wealth("company"); }, true));
    if (helps(game, game.personal_cash))
        card->add(Ui::nav_button(
            fill("Put in your own money (%s available)", fmt_money_short(game.personal_cash)),
            [this] { open_wealth("you"); }, true));
    card->add(Ui::wrap_label("Closing loss-making sites and selling stock also raises cash.", Ui::FONT_XS, Ui::FAINT));
}

// Adds no button where the whole credit would not help, so a caller needs no test of its own.
void Screen::offer_loan(Column* card) {
    const double credit = credit_limit(game);
    if (!helps(game, credit)) return;
    // Cash is below zero in an overdraft, so subtracting it adds the debt. With an upkeep of 2000
    // and cash of -5000 the wish is 6000 + 5000 = 11000; a credit of 8000 cuts it to 8000.
    const double loan = std::min(credit, 3 * monthly_upkeep(game) - game.cash());
    // The amount is captured by value, so a press borrows the sum worked out for this label. The
    // refresh afterwards works out a new one.
    card->add(Ui::buy_button(fill("Borrow %s from the bank", fmt_money_short(loan)),
                             then_refresh([this, loan] { take_loan(game, loan); }), true));
}

namespace {

void add_objective(const Game& game, Column* card) {
    const ScenarioProgress progress = scenario_progress(game);
    card->add(Ui::wrap_label(progress.line, Ui::FONT_S, Ui::TEXT));
    Row* row = card->add(Ui::hbox());
    // Colour here tells whether the condition is true now; the pill further down is coloured by
    // the streak, which can lag behind it.
    row->add(Ui::wrap_label(progress.text, Ui::FONT_S, progress.have >= progress.need ? Ui::GOOD : Ui::MUTED));
    // A condition that needs a single month or none has no streak to count, so the pill and the
    // note are left out.
    if (progress.hold_needed <= 1) return;
    row->add(Ui::pill(fill("%d / %d", progress.hold, progress.hold_needed), progress.hold > 0 ? Ui::GOOD : Ui::MUTED));
    card->add(
        Ui::wrap_label(fill("Held %d of %d months in a row. The streak breaks any month the condition is not true.",
                            progress.hold, progress.hold_needed),
                       Ui::FONT_XS, Ui::FAINT));
}

void add_goal(const Game& game, Column* card, const AltGoal& goal) {
    const Colour colour = goal.met ? Ui::GOOD : Ui::MUTED;
    card->add(Ui::separator());
    Row* row = card->add(Ui::hbox());
    row->add(Ui::wrap_label(goal.label, Ui::FONT_S, Ui::TEXT));
    row->add(Ui::pill(fill("%d / %d", goal.held, ALT_HOLD_MONTHS), colour));
    card->add(Ui::wrap_label(goal.text, Ui::FONT_XS, colour));
    const int left = ALT_HOLD_MONTHS - goal.held;
    // Three cases: a goal not met explains itself, one with a running streak says how long is
    // left, and any other adds nothing. The promise is made only if the streak can end in time:
    // with 4 months to hold and 3 left in the run it is withheld. A deadline year of 0 means there
    // is none.
    if (!goal.met)
        card->add(Ui::wrap_label(goal.desc, Ui::FONT_XS, Ui::FAINT));
    else if (goal.held > 0 && left > 0 && (deadline_year(game) == 0 || left <= months_left(game)))
        card->add(Ui::wrap_label(fill("Holding. %s at this and the run is yours.", counted(left, "more month")),
                                 Ui::FONT_XS, Ui::GOOD));
}

} // namespace

// The order of the tests matters: an ended run shows nothing, an armed scenario shows its
// objective alone, and a scenario that is not armed shows nothing either. Only a run without a
// scenario reaches the list of goals.
void Screen::add_other_endings() {
    if (game.goal_announced) return; // the run has ended, and goes on without a goal
    if (scenario_armed(game)) {
        add_heading("The objective");
        add_objective(game, add_card());
        return;
    }
    if (!game.rules.scenario_id.empty()) return; // there the target alone wins
    add_heading("Other ways to win");
    Column* card = add_card();
    card->add(Ui::wrap_label(fill("The target on your run is a number. These are not, and any one of them ends it just "
                                  "as well -- held for %d months in a row.",
                                  ALT_HOLD_MONTHS),
                             Ui::FONT_XS, Ui::FAINT));
    const std::vector<AltGoal> goals = alt_goals(game);
    for (const AltGoal& goal : goals) add_goal(game, card, goal);
    // This advice goes as soon as one goal is met or has a month behind it, because that goal's
    // own lines then speak of the streak.
    if (std::ranges::none_of(goals, [](const AltGoal& goal) { return goal.met || goal.held > 0; }))
        card->add(Ui::wrap_label("A streak breaks the month it is not true, so these want a position you can defend "
                                 "rather than one good quarter.",
                                 Ui::FONT_XS, Ui::FAINT));
}

void Screen::add_month_card(Column* side) {
    Column* month = add_side_card(side, "This month");
    month->add(Ui::stat_row("Bills", fmt_money_short(monthly_out(game).bills), Ui::BAD));
    // Upkeep is a part of the bills above, not a further cost, hence the smaller, muted row.
    month->add(Ui::stat_row("of which upkeep", fmt_money_short(monthly_upkeep(game)), Ui::MUTED, Ui::FONT_XS));
    if (game.self_creator) month->add(Ui::stat_row("Channel", fmt_money_short(creator_burn(game)), Ui::BAD));
}

void Screen::add_place_card(Column* side, std::string balance) {
    Column* place = add_side_card(side, "Where you are");
    place->add(Ui::stat_row("Year", std::to_string(game.year)));
    place->add(Ui::stat_row("Collection", std::to_string(game.luxuries.size())));
    add_balance(place, std::move(balance));
}

// The row is only built here; the caller has to add it to a card. The switch counts for an armed
// scenario alone, where it leaves out the percentage: a progress of 0.456 would be written as
// "46%".
Row* Screen::goal_row(bool progress_apart) {
    if (scenario_armed(game)) {
        const GoalMetric goal = goal_metric(game);
        Row* row = Ui::hbox(8); // longer than this column is wide
        row->add(Ui::wrap_label(goal.text));
        if (!progress_apart) row->add<Label>(fill("%.0f%%", goal.progress() * 100), Ui::FONT_S, Ui::GOLD, Face::Bold);
        return row;
    }
    return Ui::stat_row(
        "Goal", creator_route(game) ? fmt_count(follower_goal(game)) + " fans" : fmt_money_short(goal_amount(game)),
        Ui::GOLD);
}

void Screen::add_balance(Column* card, std::string name) {
    if (game.finished) return; // a bankrupt company is in no crisis any more
    const bool broke = net_worth(game) < 0 || (creator_route(game) && game.personal_cash < 0);
    // An empty till that the bank fills up month by month
    const bool drained = (creator_route(game) ? game.personal_cash : game.cash()) < 1 && last_month(game).net < 0;
    // One of the three signs is enough for "tight"; "healthy" needs all of them to be absent.
    card->add(cash_crisis(game) || broke || drained ? Ui::stat_row(std::move(name), "tight", Ui::BAD)
                                                    : Ui::stat_row(std::move(name), "healthy", Ui::GOOD));
}

} // namespace quorvane
