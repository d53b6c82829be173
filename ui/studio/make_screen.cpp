/*
 * Leads the player through making a piece, one step at a time. The member step decides what
 * refresh() draws; a choice stores its key in format_key, topic or budget_key and calls go_to(),
 * which draws the page again from the top. A sequel takes over its parent's format and topic and
 * begins at the budget. Prices and refusals are worked out from the game at each drawing, so going
 * back shows them as they are now.
 */
#include "ui/studio/make_screen.h"

#include "base/text.h"
#include "simulation/creator/library.h"
#include "simulation/creator/studio.h"
#include "simulation/creator/topics.h"
#include "simulation/state/format.h"
#include "ui/studio/studio_look.h"

#include <cmath>

namespace quorvane {

using namespace Ui;

MakeScreen* MakeScreen::sequel_of(Shell& shell, int piece) {
    auto* screen = make<MakeScreen>(shell);
    const Game& game = shell.game;
    // An index outside the list gives an ordinary empty screen, not null. The negative case is
    // tested first because the cast would turn it into a huge number.
    if (piece < 0 || static_cast<size_t>(piece) >= game.contents.size()) return screen;
    const ContentPiece& parent = game.contents[static_cast<size_t>(piece)];
    screen->format_key = parent.format;
    screen->topic = parent.topic;
    // A parent without a budget leaves the screen's own preset in place.
    if (!parent.budget.empty()) screen->budget_key = parent.budget;
    screen->lift = sequel_lift(game, piece);
    // Anything above 0 marks the piece as a sequel, which is what refresh() tests.
    screen->seq = parent.seq + 1;
    screen->parent_line = fmt_count(parent.opening);
    // Format and topic are inherited, so the first open question is the budget.
    screen->step = STEP_BUDGET;
    return screen;
}

void MakeScreen::refresh() {
    const int offset = begin_rebuild();
    if (step < STEP_REVIEW) begin_head(); // the last look and the result are one column
    add_navigation();
    // The lift is a factor: 1.15 is shown as 15% ahead. It is rounded because (1.15 - 1) * 100
    // comes out a hair under 15.
    if (seq > 0)
        add_card()->add(wrap_label(fill("Going again on something that worked. It opened at %s, and this one starts "
                                        "%d%% ahead because of it.",
                                        parent_line, std::round((lift - 1) * 100)),
                                   FONT_S, GOOD));
    // The chain relies on the order of the step numbers: whatever lies after the budget and before
    // the review is a stage, passed on as an index from 0.
    if (step <= STEP_FORMAT)
        show_formats();
    else if (step == STEP_TOPIC)
        show_topics();
    else if (step == STEP_BUDGET)
        show_budgets();
    else if (step < STEP_REVIEW)
        show_stage(step - STEP_STAGE);
    else if (step == STEP_REVIEW)
        show_review();
    else
        show_result();
    end_rebuild(offset);
}

void MakeScreen::go_to(int next) {
    step = next;
    show_from_top();
}

// False means there is no earlier step to show, and the back button then closes the page. A
// finished piece cannot be stepped back into.
bool MakeScreen::step_back() {
    if (step <= first_step() || step >= STEP_DONE) return false;
    go_to(step - 1);
    return true;
}

void MakeScreen::add_navigation() {
    Row* row = body->add(hbox());
    row->add(back_button([this] {
        if (!step_back()) shell.pop_screen();
    }));
    row->add(spacer());
    // Counted from first_step(), so a path that starts later still begins at "Step 1". The result
    // page has no number.
    if (step < STEP_DONE)
        row->add(pill(fill("Step %d of %d", step + 1 - first_step(), STEP_REVIEW + 1 - first_step()), SPOT))
            ->fit_y(Fit::Centre);
}

// --- What are you making? ---

namespace {

// Why a piece cannot be made now; nothing when it can.
std::string refusal_of(const Game& game, const Db::ContentFormat& row, std::string_view budget) {
    // A format that takes no months never needs a place on the bench, so a full one does not stop
    // it. The bench is tested before the money, and only the first reason found is given.
    if (row.months > 0 && in_production(game) >= studio_slots(game))
        return "The bench is full. Something has to come out of production first, or work harder to widen it.";
    // Takes the first row of CONTENT_FORMATS as the shortest, so the table must keep it in front.
    // For that one there is no shorter format to recommend.
    const bool shortest = row.id == Db::CONTENT_FORMATS.begin()->id;
    if (game.personal_cash < content_cost(game, row.id, budget))
        return fill(shortest ? "You have %s, and that does not pay for one."
                             : "You have %s. Shorter formats are how you get there.",
                    fmt_money(game.personal_cash));
    return {};
}

// What the player has learned of a format by making it
Label* experience(const Game& game, const Db::ContentFormat& row) {
    // Three cases: never made, made often enough to know its shape, or still learning. The last
    // shows what is left: with a threshold of 5 and 2 made, another 3.
    const int made = format_notes(game, row.id);
    if (made == 0) return wrap_label("You have never made one.", FONT_XS, FAINT);
    if (format_shape_known(game, row.id))
        return wrap_label(fill("You have made %d. It wants %s.", made, mix_words(Db::FORMAT_SHAPE[row.id].pull)),
                          FONT_XS, GOOD);
    return wrap_label(
        fill("You have made %d. Another %d and you will know what it wants.", made, Db::MAKE_NOTES_REVEAL - made),
        FONT_XS, WARN);
}

} // namespace

// Judges the format chosen so far and adds nothing when the piece can be made.
void MakeScreen::add_refusal(Column* card, std::string_view budget) {
    if (std::string refusal = refusal_of(game, format(), budget); !refusal.empty())
        card->add(wrap_label(std::move(refusal), FONT_XS, WARN));
}

void MakeScreen::show_formats() {
    add_heading("What are you making?");
    begin_beside();
    Column* note = add_card();
    note->add(wrap_label("The format decides how far it reaches, how long it lasts and how long it takes. It also "
                         "decides what kind of work the piece wants, and that is the part you will spend a career "
                         "learning."));
    note->add(bench_row(game));
    begin_rows();
    for (const Db::ContentFormat& row : Db::CONTENT_FORMATS) show_format(row);
}

void MakeScreen::show_format(const Db::ContentFormat& row) {
    Column* card = add_card();
    frame_chosen(card, row.id == format_key);
    card->add(wrap_title(std::string(row.name), FONT_M));
    card->add(wrap_label(std::string(row.desc)));
    const std::string when = row.months == 0 ? "Out the same month" : counted(row.months, "month") + " in production";
    // The decay is the share that remains, not the share lost: 0.6 reads "keeps 60% a month".
    card->add(wrap_label(when + fill("  ·  keeps %d%% a month", row.decay * 100), FONT_XS, LINK));
    card->add(experience(game, row));

    // Price, refusal and button all go by the "cheap" budget, so they agree with each other.
    // Whether a dearer one can be paid is settled at the budget step.
    const double price = content_cost(game, row.id, "cheap");
    card->add(stat_row("From", fmt_money(price), game.personal_cash >= price ? GOOD : BAD));
    const std::string refusal = refusal_of(game, row, "cheap");
    if (!refusal.empty()) card->add(wrap_label(refusal, FONT_XS, WARN));
    card->add(at_foot(buy_button(
                  fill("Make a %s", lower(row.name)),
                  [this, key = row.id] {
                      // The key was copied into the button's function, which runs long after the
                      // loop over the rows has ended.
                      format_key = key;
                      go_to(STEP_TOPIC);
                  },
                  true)))
        ->set_disabled(!refusal.empty());
}

// --- What is it about? ---

void MakeScreen::show_topics() {
    add_heading("What is it about?");
    begin_beside();
    add_card()->add(wrap_label("Some subjects suit some formats and fight others, and the only way to find out which "
                               "is to make one. Your own beat reaches the audience you already have; anything else "
                               "starts from scratch."));
    // Without a self_creator there is no beat to compare the topics with.
    const std::string_view niche = game.self_creator ? std::string_view(game.self_creator->niche) : "";
    begin_rows();
    for (const Db::ContentTopic& row : Db::CONTENT_TOPICS) {
        Column* card = add_card();
        frame_chosen(card, row.id == topic);
        Row* line = card->add(hbox(14));
        if (PictureView* art = IconView::art_node("thumbs", row.id, 148, 84)) line->add(art);
        Column* about = line->add(vbox(4))->fit_y(Fit::Centre);
        about->add(wrap_title(std::string(row.name), FONT_M));
        // 1 is the neutral value: above it the line is GOOD, below it BAD, and exactly 1 stays
        // FAINT.
        const double trend = topic_trend(game, row.id);
        about->add(wrap_label(std::string(trend_word(game, row.id)) +
                                  (row.home == niche ? "  ·  your beat" : "  ·  off your beat"),
                              FONT_XS,
                              trend > 1   ? GOOD
                              : trend < 1 ? BAD
                                          : FAINT));
        // Depends on the format chosen before, so the same topic may read differently after going
        // back and taking another.
        about->add(pairing(game, row.id, format_key));
        line->add(buy_button(
                      "This one",
                      [this, key = row.id] {
                          topic = key;
                          go_to(STEP_BUDGET);
                      },
                      true))
            ->fit_y(Fit::Centre);
    }
}

// --- How much is behind it? ---

void MakeScreen::show_budgets() {
    add_heading("How much is behind it?");
    begin_beside();
    Column* note = add_card();
    note->add(wrap_label("The budget buys reach, and it buys ATTENTION: how many decisions you get to make in each of "
                         "the three stages coming up. A shoestring piece is not only smaller, it is a harder thing to "
                         "make well."));
    note->add(stat_row("In your pocket", fmt_money(game.personal_cash), money_color(game.personal_cash)));
    add_refusal(note, "cheap");
    begin_rows();
    for (const Db::ContentBudget& row : Db::CONTENT_BUDGETS) {
        Column* card = add_card();
        frame_chosen(card, row.id == budget_key);
        card->add(wrap_title(std::string(row.name), FONT_M));
        card->add(wrap_label(std::string(row.desc)));
        // Reach is a fraction, 0.5 being 50%. The number of decisions comes from make_taps() for
        // this budget.
        card->add(
            wrap_label(fill("Reaches %d%%  ·  %d decisions in each stage", row.reach * 100, Db::make_taps(row.id)),
                       FONT_XS, LINK));
        card->add(at_foot(buy_button(fmt_money(content_cost(game, format_key, row.id)),
                                     [this, key = row.id] {
                                         budget_key = key;
                                         // The budget sets how many decisions a stage has, so a
                                         // plan made under another one may not fit and is dropped.
                                         // Going back to change the format or topic leads through
                                         // here again, which clears the plan then too.
                                         plan.clear();
                                         go_to(STEP_STAGE);
                                     })))
            ->set_disabled(!can_produce(game, format_key, row.id));
    }
}

} // namespace quorvane
