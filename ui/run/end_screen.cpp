// How a run ended: the last position, the road there, the totals of a lifetime, and the two ways on.
#include "base/text.h"
#include "simulation/goals/career.h"
#include "simulation/goals/goals.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/kit/sfx.h"
#include "ui/kit/sparkline.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

namespace {

// Far more than any page is long, so the bottom is reached without measuring it.
constexpr int BEYOND_END = 1'000'000; // of the page; the layout cuts it

// Tells the end of a run from values that `look_back` reads once per refresh, so that all cards
// agree on the outcome. The verdict card comes first, then the honours, the position, the journey,
// the totals and the ways on. Two flags outlast a refresh: one for the sound already played, one
// for the first tap on starting anew.
class EndScreen : public Screen {
  public:
    explicit EndScreen(Shell& shell) : Screen(shell, PageKind::End) {}
    void refresh() override;
    bool build_side(Column* side) override {
        add_place_card(side);
        return true;
    }

  private:
    void _build() override { body->tall()->pack(Pack::Centre); }
    void look_back();
    std::string _time_phrase() const;

    void show_verdict();
    void tell(std::string title, std::string text, std::string advice = {});
    void tell_result();
    void show_honours();
    void show_position();
    void show_journey();
    void show_totals();
    void show_ways_on();

    // What the game says of the run, read at each refresh
    GoalMetric goal_;
    // Whether the run is measured in followers; this switches the honours, the position and the
    // journey from money to audience.
    bool creator_ = false;
    bool won_ = false;
    bool broke_ = false;
    bool ousted_ = false;
    bool too_late_ = false; // met a scenario's objective, but did not hold it for long enough
    double worth_ = 0;      // the founder's: what is left to one who lost the company
    // One colour for the outcome, shared by the title, the meter and the main figures.
    Colour tint_;
    double percent_ = 0;

    // The verdict's card, made anew at each refresh; `tell` writes into it, so it must be set
    // before.
    Column* head_ = nullptr;
    bool confirm_new_ = false; // the first of two taps
    bool sounded_ = false;
};

// Must run before any card is built, as the cards read these fields and not the verdict itself.
void EndScreen::look_back() {
    goal_ = goal_metric(game);
    creator_ = creator_route(game);
    // The three flags compare one and the same verdict, so at most one of them is true. With none
    // true the run simply ran out of time.
    won_ = game.verdict == "won";
    broke_ = game.verdict == "insolvent";
    ousted_ = game.verdict == "ousted";
    // The goal is met and yet the verdict is not a win. Without this flag such a run would be
    // shown as having 100% or more of its goal and still as failed, with no reason given.
    too_late_ = game.verdict == "expired" && game.scenario_hold > 0 && goal_.value >= goal_.goal;
    worth_ = personal_worth(game);
    tint_ = broke_ || ousted_ ? BAD : won_ ? ACCENT : WARN;
    // A goal below 1 is taken as 1, so that a goal of zero cannot divide. 750,000 of 1,000,000
    // gives 75.
    percent_ = goal_.value / std::max(goal_.goal, 1.0) * 100;
}

void EndScreen::refresh() {
    look_back();
    // The page refreshes again while it is open, for one when a new run is first tapped, so the
    // sound is held to a single time.
    if (won_ && !broke_ && !ousted_ && !sounded_) {
        Sfx::play("win");
        sounded_ = true;
    }
    const int offset = begin_rebuild();
    // The calls change between the main column and the one beside it; the honours and the journey
    // stay in the main one, the position, the totals and the buttons go beside.
    show_verdict();
    show_honours();
    begin_beside();
    show_position();
    begin_main();
    show_journey();
    begin_beside();
    show_totals();
    show_ways_on();
    end_rebuild(offset);
}

// --- The verdict ---

std::string EndScreen::_time_phrase() const {
    // Below zero means there is no deadline, which is not the same as zero, where it has been
    // reached.
    const int months = months_left(game);
    if (months < 0) return "no deadline to beat";
    if (months == 0) return "no time left";
    // Whole years are counted from 12 months on and the rest is dropped: 11 gives "11 months
    // left", 30 gives "2 years left".
    return (months < 12 ? counted(months, "month") : counted(months / 12, "year")) + " left";
}

void EndScreen::show_verdict() {
    // Both ways of losing the company share a picture.
    const std::string_view art = broke_ || ousted_ ? "ending_insolvent" : won_ ? "ending_won" : "ending_expired";
    head_ = add_card();
    if (PictureView* picture = IconView::banner("covers", art, 270)) head_->add(picture);
    head_->add(heading(fill("%s  ·  %s", date_string(game), game.rules.name)));
    // The two losses carry fixed texts with advice; wins and runs out of time go on to
    // `tell_result`, which words them by the goal.
    if (ousted_)
        tell("Voted out",
             fill("You sold your way below half of %s and the company stopped being yours. It is still trading, still "
                  "hiring, still opening sites -- somebody else decides all of that now. Your own money is untouched: "
                  "you walk away with %s.",
                  game.company_name(), fmt_money(worth_)),
             "Issuing shares funds growth you could not otherwise afford, and it is a real strategy right up to the "
             "line. Half is the line.");
    else if (broke_)
        tell("Bankrupt",
             fill("The company ran out of money. The balance went under, the credit line was exhausted, and there was "
                  "nothing left to sell or refloat it with, so the doors closed. Personal money survives a "
                  "bankruptcy: you walk away with %s.",
                  fmt_money(worth_)),
             "Next time, act at the first losses: end what costs more than it brings. Once the red CASH CRISIS banner "
             "stays, the bank lends no more.");
    else
        tell_result();
}

// Adds a title in the colour of the outcome and up to two paragraphs; empty ones are left out, so
// they leave no gap.
void EndScreen::tell(std::string title, std::string text, std::string advice) {
    head_->add(wrap_title(std::move(title), FONT_HERO, tint_));
    if (!text.empty()) head_->add(wrap_label(std::move(text)));
    if (!advice.empty()) head_->add(wrap_label(std::move(advice), FONT_XS, FAINT));
}

void EndScreen::tell_result() {
    // At least one year, so a run that ends in the year it began does not read as "0 years".
    const std::string years = counted(std::max(1, game.year - START_YEAR), "year");
    // A scenario's win is left out here, so its title stands without this line above it.
    if (won_ && game.win_reason != "scenario") head_->add(label("The title you have earned", FONT_XS, FAINT));
    // A win with a reason has its own text. One without is told by the figures against the target,
    // and "to spare" is added only if there was a deadline to spare time from.
    if (won_ && !game.win_reason.empty())
        tell(win_title(game), win_blurb(game));
    else if (won_)
        tell(win_title(game), fill("You reached %s against a target of %s, with %s%s.", goal_.text, goal_.goal_text,
                                   _time_phrase(), deadline_year(game) > 0 ? " to spare" : ""));
    else if (scenario_armed(game))
        tell("Time's up",
             fill("%s on, the scenario asked: %s You finished at %s%s.", years, goal_.goal_text, goal_.text,
                  too_late_ ? ", held for " + counted(game.scenario_hold, "month") : fill(" (%.0f%%)", percent_)));
    else
        tell("Time's up", fill("%s on you are at %s. The target was %s. You finished %.0f%% of the way there.", years,
                               goal_.text, goal_.goal_text, percent_));
}

// --- What was reached ---

void EndScreen::show_honours() {
    // Three chips for three columns, so they fill one row.
    Grid* chips = body->add(grid(3));
    const auto chip = [chips](std::string_view art, std::string text, Colour colour) {
        Column* card = Ui::card();
        chips->add(card_root(card));
        if (PictureView* icon = IconView::art_node("icons", art, 64)) card->add(icon)->fit_x(Fit::Centre);
        card->add(wrap_label(std::move(text), FONT_XS, colour))->set_align(TextAlign::Centre);
    };
    // Only used for a plain win, where it is the margin over the goal.
    const double excess = goal_.value - goal_.goal;
    std::string objective = "Objective complete";
    // Has to be asked first: such a run may stand at 104% of its goal, and the percentage would
    // read like a success.
    if (too_late_)
        objective = "Not held for long enough";
    else if (!won_)
        objective = fill("%.0f%% of goal", percent_);
    else if (game.win_reason.empty() && excess >= 0)
        objective = "Goal surpassed  +" + (creator_ ? fmt_fans(excess) + " fans" : fmt_money_short(excess));
    chip("medal", std::move(objective), won_ ? GOOD : WARN);
    chip("star", fill("Rank #%d of %d", rich_rank(game), rich_list(game).size()), GOLD);
    chip("handshake", counted(game.absorbed_count, "rival") + " acquired", LINK);
}

void EndScreen::show_position() {
    Column* card = add_card();
    card->add(heading("Final position"));
    // The meter takes a share and not a percentage, with the same guard against a goal of zero as
    // `percent_`.
    card->add(meter(goal_.value / std::max(goal_.goal, 1.0), tint_, 12));
    if (creator_) card->add(stat_row("Your audience", fmt_fans(following(game)) + " fans", tint_));
    // A debt is marked as bad even under a win, in place of the winning colour.
    const Colour worth_tint = won_ && worth_ < 0 ? BAD : tint_; // an objective can be won in debt
    // On the creator's route the audience above is the main figure, so the worth steps back into a
    // muted colour.
    card->add(stat_row(broke_ || ousted_ ? "You walk away with" : "Your net worth", fmt_money(worth_),
                       creator_ ? MUTED : worth_tint));
    card->add(stat_row("Cash in your bank", fmt_money(game.personal_cash)));
    card->add(stat_row("Company value", fmt_money(net_worth(game))));
    card->add(stat_row("You owned", fill("%.1f%%", ownership(game) * 100)));
    card->add(stat_row("Share price", fmt_price(game.share_price())));
    card->add(separator());
    const int rank = rich_rank(game);
    // The first three places are set off by colour.
    card->add(
        stat_row("Rank on the rich list", fill("#%d of %d", rank, rich_list(game).size()), rank <= 3 ? ACCENT : MUTED));
    card->add(stat_row("Businesses owned", std::to_string(game.player().units.size())));
    card->add(stat_row("Competitors absorbed", std::to_string(game.absorbed_count)));
}

// Never ends inside a word: half an amount reads like another one.
std::string beginning(std::string_view text) {
    constexpr int MOST = 28;
    std::string_view kept = left(text, MOST);
    // A text that fits is returned as it is, without the dots.
    if (kept.size() == text.size()) return std::string(text);
    // A space right after the cut means that the last word is whole. Otherwise the cut fell inside
    // a word, and going back to the last space drops it: of "1,250,000" cut after "1,25" nothing
    // is kept, rather than a smaller sum.
    if (text[kept.size()] != ' ') kept = kept.substr(0, kept.rfind(' '));
    return std::string(trimmed(kept)) + "…";
}

void EndScreen::show_journey() {
    constexpr size_t WAYPOINTS = 5;
    const std::vector<MonthBook>& months = game.player().history;
    // One month makes a point and not a line, so the card is left out.
    if (months.size() < 2) return;
    std::vector<double> series;
    // A month without the figure counts as zero, which keeps one value for each month and so the
    // spacing of the line.
    for (const MonthBook& month : months) series.push_back((creator_ ? month.fans : month.net_worth).value_or(0));

    Column* card = add_card();
    card->add(heading(creator_ ? "Your audience, year by year" : "Your journey"));
    card->add<Sparkline>()->setup(series, creator_ ? SPOT : tint_, creator_ ? fmt_count : nullptr);

    Row* road = hbox(8);
    // Takes the first five founding, milestone and deal entries in the order the timeline holds
    // them; other kinds are passed over and do not use up a place.
    for (const StoryEntry& entry : game.timeline) {
        if (entry.kind != "founding" && entry.kind != "milestone" && entry.kind != "deal") continue;
        Column* point = road->add(vbox(2));
        point->add(title("●", FONT_S, GOLD, TextAlign::Centre));
        point->add(wrap_label(beginning(entry.text), FONT_XS))->set_align(TextAlign::Centre);
        point->add(wrap_label(std::to_string(entry.year), FONT_XS, FAINT))->set_align(TextAlign::Centre);
        if (road->child_count() == WAYPOINTS) break;
    }
    // Without a matching entry there is no row at all, and the chart ends the card.
    if (road->child_count() > 0) card->add(road);
}

void EndScreen::show_totals() {
    // Zero asks for the whole life of the company, where other callers give a number of months.
    const Statement life = statement(game, 0);
    Column* card = add_card();
    card->add(heading("Lifetime totals"));
    const auto total = [card](std::string_view art, const char* name, std::string value, Colour colour = TEXT) {
        Row* row = card->add(hbox(8));
        // The picture is optional: without it the row still shows its name and value.
        if (PictureView* icon = IconView::art_node("icons", art, 34)) row->add(icon);
        row->add(stat_row(name, std::move(value), colour));
    };
    total("chart_bars", "Revenue", fmt_money(takings(life)), GOOD);
    total("coins", "Net profit", fmt_money(life.net), money_color(life.net));
    total("megaphone", "Marketing", fmt_money(life.marketing));
    total("flask", "R&D", fmt_money(life.rnd));
    total("calendar", "Months traded", std::to_string(life.months));
}

// --- And now? ---

void EndScreen::show_ways_on() {
    // A bankrupt run cannot be carried on, so a new one is the only way offered.
    if (!broke_)
        body->add(primary_button("Keep playing (clock off)", [this] {
            continue_playing(game);
            shell.pop_screen();
        }));
    if (!confirm_new_) {
        body->add(danger_button("Start a new run", [this] {
            // The flag must be set before the refresh, which reads it to put the confirming button
            // in place of this one. Scrolling comes last, as the new bottom of the page exists
            // only once it is rebuilt.
            confirm_new_ = true;
            refresh();
            shell.consumed_redraw();
            scroller->set_offset(BEYOND_END); // what would be lost is told below the button
        }));
        return;
    }
    // Reached after the first tap. The flag is not taken back, so later refreshes of this page
    // keep the confirming button.
    body->add(confirm_button("Really discard this company and start over?", [this] { shell.show_setup(); }));
    // The warning below would be untrue for a run kept in a slot, so it is given only to one
    // without.
    if (game.active_slot >= 0) return; // the run can be loaded again
    body->add(
        wrap_label(fill("Your %s company, %s and %s of personal money will be gone.", fmt_money(net_worth(game)),
                        counted(std::ssize(game.player().units), "business", "es"), fmt_money(game.personal_cash)),
                   FONT_XS, BAD));
}

} // namespace

Page* make_end_screen(Shell& shell) { return make<EndScreen>(shell); }

} // namespace quorvane
