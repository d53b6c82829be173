// Where the work goes in each stage of a production, and how the piece came out.
#include "base/text.h"
#include "simulation/creator/studio.h"
#include "simulation/creator/topics.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"
#include "ui/kit/sfx.h"
#include "ui/studio/make_screen.h"
#include "ui/studio/release_screen.h"
#include "ui/studio/studio_look.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

// --- The stages ---

namespace {

// The sides are compared by multiplying, so a pick with no pull or no craft needs no case of its
// own. With pull 4 and craft 2, 4 is above 3.2 and it reads as reach; with 3 and 2, neither clears
// 1.6 times the other and it reads as both.
std::string_view nature_of(const Db::MakePick& pick) {
    constexpr double CLEARLY = 1.6;
    if (pick.pull > CLEARLY * pick.craft) return "This is reach. It gets people there.";
    if (pick.craft > CLEARLY * pick.pull) return "This is craft. It keeps them there.";
    return "This is both, and neither especially.";
}

} // namespace

void MakeScreen::show_stage(int index) {
    const Db::MakeStage& stage = Db::MAKE_STAGES.at(static_cast<size_t>(index));
    // The stage counts as planned from here on, even if nothing is placed in it.
    const std::map<std::string, int>& placed = plan[std::string(stage.key)];
    const int pool = Db::make_taps(budget_key);
    // Only this stage's picks are taken off, so each stage has the whole pool to itself: with a
    // pool of 6 and picks of 3 and 1, 2 are left. If more were placed than the pool holds, this
    // goes below zero, which the buttons treat as none left.
    int left = pool;
    for (const auto& [pick, taps] : placed) left -= taps;

    add_heading(stage.name);
    begin_beside();
    Column* note = add_card();
    note->add(wrap_label(std::string(stage.ask)));
    note->add(stat_row("Attention left", fill("%d of %d", left, pool), left > 0 ? SPOT : GOOD));
    // Its room is kept, so that no button moves under the finger that places the last.
    note->add(wrap_label("Anything you do not place is attention nobody spent. You are never made to use it all. "
                         "You are only worse off for not.",
                         FONT_XS, FAINT))
        ->set_opacity(left > 0 ? 1 : 0);

    begin_rows();
    for (const Db::MakePick& pick : stage.picks) {
        const auto found = placed.find(std::string(pick.key));
        const int taps = found == placed.end() ? 0 : found->second;
        // A press comes after this loop is over, so the keys are captured and the count is looked
        // up in the plan again. The refresh is needed because what is left, the meters and the
        // disabled buttons are worked out only while the page is built.
        const auto place = [this, stage = stage.key, pick = pick.key](int by) {
            return then_refresh([this, stage, pick, by] {
                int& count = plan[std::string(stage)][std::string(pick)];
                count = std::max(count + by, 0);
            });
        };
        Column* card = add_card();
        frame_chosen(card, taps > 0);
        card->add(wrap_title(std::string(pick.name), FONT_M));
        card->add(wrap_label(std::string(pick.desc)));
        card->add(wrap_label(std::string(nature_of(pick)), FONT_XS, LINK));
        Column* work = card->add(at_foot(vbox(9)));
        // Measured against the whole pool, so that 3 taps of 6 fill half. The max keeps a pool of
        // 0 from dividing by zero.
        work->add(meter(static_cast<double>(taps) / std::max(pool, 1), SPOT));
        Row* row = work->add(hbox());
        row->add(sell_button("−", place(-1), true))
            ->set_size_of_text(FONT_M)
            ->set_disabled(taps == 0)
            ->set_min_width(96);
        row->add(title(std::to_string(taps), FONT_L, TEXT, TextAlign::Centre))->fit_y(Fit::Centre);
        row->add(buy_button("+", place(+1), true))
            ->set_size_of_text(FONT_M)
            ->set_disabled(left <= 0)
            ->set_min_width(96);
    }
    // STEP_STAGE is 3 and STEP_REVIEW is 6, so the last stage is step 5. The conditional below
    // then leaves the lookup of a following stage unevaluated.
    const bool last = step + 1 == STEP_REVIEW;
    body->add(primary_button(last ? "Look it over"
                                  : "Next  ·  " + lower(Db::MAKE_STAGES.at(static_cast<size_t>(index) + 1).name),
                             [this] { go_to(step + 1); }));
}

// --- The last look ---

void MakeScreen::show_review() {
    const PlanScore score = score_plan(format_key, budget_key, plan);
    const std::string_view about = Db::CONTENT_TOPICS[topic].name;
    add_heading("Before you commit");
    Column* card = add_card();
    card->add(wrap_title(fill("%s  ·  %s", format().name, about.empty() ? "no subject" : about)));
    card->add(stat_row("Budget", std::string(Db::content_budget(budget_key).name)));
    card->add(stat_row("It costs", fmt_money(content_cost(game, format_key, budget_key)), BAD));
    card->add(stat_row("Attention placed", fill("%d of %d", score.spent, score.capacity),
                       score.spent >= score.capacity ? GOOD : WARN));
    card->add(separator());
    if (score.spent > 0) card->add(stat_row("How you made it", std::string(mix_words(score.share))));
    if (format_shape_known(game, format_key)) {
        card->add(stat_row(fill("What a %s wants", lower(format().name)), std::string(mix_words(score.want))));
        const double gap = std::abs(score.share - score.want);
        // Asked before the gap, because a plan with no work in it could still have a share near
        // the wanted one and be praised for it. The gap has no sign: 0.60 against a want of 0.30
        // is as far off as 0.30 against 0.60.
        if (score.spent == 0)
            card->add(wrap_label("No work has gone into it, and it will show.", FONT_S, WARN));
        else if (gap <= Db::MAKE_BALANCE_SLACK)
            card->add(wrap_label("That is close.", FONT_S, GOOD));
        else if (gap < 0.22)
            card->add(wrap_label("A little off, and it will cost you some of it.", FONT_S, WARN));
        else
            card->add(wrap_label("That is the wrong kind of work for this format, and it will show.", FONT_S, WARN));
    } else {
        card->add(wrap_label(fill("You have not made enough of these to know what they want. Make %d and the studio "
                                  "will start telling you.",
                                  Db::MAKE_NOTES_REVEAL - format_notes(game, format_key)),
                             FONT_XS, FAINT));
    }
    add_refusal(card, budget_key);
    body->add(primary_button("Make it", [this] { publish(); }))
        ->set_deliberate() // the way here stood in its place
        ->set_disabled(!can_produce(game, format_key, budget_key));
}

// The following is read before the piece is made, since the opening is measured against the fans
// there were before it. While produce_content() runs, revealing() answers true, but only for a
// format that takes no months. If the piece is refused, the page is drawn again and no verdict is
// written.
void MakeScreen::publish() {
    const PlanScore score = score_plan(format_key, budget_key, plan);
    const double fans_before = following(game);
    publishing_ = format().months == 0;
    const bool made = produce_content(game, format_key, budget_key, topic, plan, lift, seq);
    publishing_ = false;
    if (!made) return refresh();
    verdict = score;
    const ContentPiece piece = game.contents.back();
    // The new piece is the last in the list, so the range stops one short of it, or it would match
    // itself. Pieces without a plan are passed over, and an equal reception counts as a match: a 9
    // beside an older 9 is one of the best, not the best.
    unmatched_ = std::ranges::none_of(game.contents.begin(), game.contents.end() - 1, [&](const ContentPiece& other) {
        return other.plan && other.plan->reception >= score.reception;
    });
    awaited_ = in_making(piece) ? std::optional(piece) : std::nullopt;
    travels_ = awaited_ || ReleaseScreen::went_well(piece, fans_before);
    // The result page is set up first, so that it is what shows when the release page on top of it
    // is closed. A piece still in production gets no release page, only the sound.
    go_to(STEP_DONE);
    if (in_making(piece))
        Sfx::play("cash");
    else
        shell.push_screen(make<ReleaseScreen>(shell, piece, fans_before));
}

// --- How it came out ---

namespace {

// The bands are tested from the top, so each needs only its lower bound: 8 fails 9 and stops at 7.
// The two flags change the words only from 9 up.
std::string said_of(int reception, bool unmatched, bool travels) {
    if (reception >= 9)
        return std::string(unmatched ? "The best thing you have made." : "One of the best things you have made.") +
               (travels ? " It is going to be shown to people who have never heard of you." : "");
    if (reception >= 7) return "Properly good. It will do the work you wanted it to do.";
    if (reception >= 5) return "Fine. It exists, it is not embarrassing, and it will be forgotten on schedule.";
    if (reception >= 3) return "It did not come together. Somewhere in there is the piece you meant to make.";
    return "A mess. The wrong work went into the wrong places and there is no edit that saves that.";
}

// "1 documentary", "3 documentaries"
std::string made_of(const Db::ContentFormat& format, int count) {
    std::string name = format.name.empty() ? "piece" : lower(format.name);
    if (!name.ends_with('y')) return counted(count, name);
    name.pop_back();
    return fill("%d %s", count, name + (count == 1 ? "y" : "ies"));
}

} // namespace

void MakeScreen::show_result() {
    // Without a verdict the page stands on a score with an even share. Such a page is not idle,
    // since that needs a verdict in which nothing was spent.
    const PlanScore score = verdict.value_or(PlanScore{.share = 0.5});
    const bool idle = verdict && verdict->spent == 0;
    const Colour colour = score.reception >= 7 ? GOOD : score.reception <= 3 ? BAD : WARN;
    add_heading("How it came out");
    Column* card = add_card();
    card->add(title(fill("%d out of 10", score.reception), FONT_HERO, colour));
    card->add(wrap_label(idle ? "No work went into it, and no edit saves that."
                              : said_of(score.reception, unmatched_, travels_),
                         FONT_S, TEXT));
    card->add(separator());
    add_decisions(card, score);
    if (!idle) card->add(stat_row("You made it", std::string(mix_words(score.share))));
    if (format_shape_known(game, format_key))
        card->add(stat_row("It wanted", std::string(mix_words(Db::FORMAT_SHAPE[format_key].pull))));
    if (verdict && score.spent < score.capacity)
        card->add(stat_row("Attention placed", fill("%d of %d", score.spent, score.capacity), WARN));
    // The page can stay open while months pass; this row goes once the current month is later than
    // the one the piece is ready in.
    if (awaited_ && game.months_elapsed <= awaited_->ready)
        card->add(stat_row("In production", release_text(game, *awaited_), WARN));
    if (!topic.empty()) {
        card->add(pairing(game, topic, format_key));
        if (const double trend = topic_trend(game, topic); trend != 1)
            card->add(wrap_label(trend > 1 ? "It is a hot subject right now" : "It is a tired subject right now",
                                 FONT_XS, trend > 1 ? GOOD : BAD));
    }
    card->add(wrap_label(fill("That is %s you have made.", made_of(format(), format_notes(game, format_key))), FONT_XS,
                         FAINT));
    body->add(primary_button("Make another", [this] { start_over(); }));
    body->add(nav_button("Back to the studio", [this] { shell.pop_screen(); }));
}

// The generation has to be 0 again before first_step() is next asked, as it answers STEP_BUDGET
// for a sequel and would pass over format and topic. The budget is left alone, so the next piece
// starts with the last one chosen.
void MakeScreen::start_over() {
    topic.clear();
    plan.clear();
    verdict.reset();
    lift = 1;
    seq = 0;
    parent_line.clear();
    go_to(STEP_FORMAT);
}

} // namespace quorvane
