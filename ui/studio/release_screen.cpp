/*
 * Counts up the views and new fans of a piece that has just come out, then uncovers a verdict on
 * how far it travelled for the size of the channel. A tween drives count_to() and ends in
 * _reveal(); going back or pressing the button early reaches the same _reveal(), and done_ makes
 * sure that it acts only once. The page can be rebuilt at any moment, so how far the count has
 * come and whether it is done are kept outside the widgets and applied to the new ones.
 */
#include "ui/studio/release_screen.h"

#include "base/text.h"
#include "catalogue/content.h"
#include "scene/tween.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"
#include "ui/kit/sfx.h"
#include "ui/studio/studio_look.h"

#include <algorithm>
#include <iterator>
#include <utility>

namespace quorvane {

using namespace Ui;

namespace {

struct Verdict {
    double reach; // views for each fan there was before, at least
    std::string_view text;
    bool went_well;
};
// Sorted from the highest reach down, because verdict_on() takes the first row that is met. The 0
// at the end catches the rest.
constexpr Verdict VERDICTS[] = {
    {1.5, "It got out. People who have never heard of you watched this.", true},
    {0.8, "A good one. Most of the channel turned up and some of them brought somebody.", true},
    {0.4, "Steady. The people who always watch watched, and that is the job most months.", false},
    {0, "It did not travel. Not every one does, and the library still earns from it.", false},
};

// Whether the work on it was at least fine
bool well_made(const ContentPiece& piece) { return !piece.plan || piece.plan->reception >= 5; }

// How well it was made matters only when bad luck met a poor showing: then the week is either one
// more cause or the only one. Plain luck gives an empty text, for which no label is made.
std::string_view remark_on(Luck luck, bool went_well, bool well_made) {
    if (luck == Luck::Good)
        return went_well ? "The algorithm picked it up. That is luck, and it is not repeatable."
                         : "The luck was with it, too. Without that it would have been worse.";
    if (luck == Luck::Bad && !went_well && !well_made) return "It landed on a bad week, too.";
    if (luck == Luck::Bad)
        return went_well ? "And it did that on a bad week." : "Nothing wrong with it. It landed on a bad week.";
    return "";
}

// An opening of 900 for 1000 fans is a reach of 0.9, which misses 1.5 and takes the 0.8 row. With
// no fans the divisor is 1, so 50 views are a reach of 50. The result refers to a row of the table
// itself, and add_verdict() relies on that when it compares addresses.
const Verdict& verdict_on(const ContentPiece& piece, double fans_before) {
    const double reach = piece.opening / std::max(fans_before, 1.0);
    for (const Verdict& verdict : VERDICTS)
        if (reach >= verdict.reach) return verdict;
    return std::end(VERDICTS)[-1];
}

Colour colour_of(const Verdict& verdict) { return verdict.went_well ? GOOD : verdict.reach > 0 ? TEXT : BAD; }

} // namespace

bool ReleaseScreen::went_well(const ContentPiece& piece, double fans_before) {
    return verdict_on(piece, fans_before).went_well;
}

void ReleaseScreen::_build() {
    tween(this)
        .number(
            0, 1, RUN,
            [this](double part) {
                // The tween runs on after an early reveal, and without this check it would pull
                // the full figures back to where the count had been.
                if (!done_) count_to(part);
            },
            Curve::CubicOut)
        .call([this] { _reveal(); });
}

// Whoever wants to go on before the counting ends is told first how it went.
bool ReleaseScreen::step_back() {
    if (done_) return false;
    _reveal();
    return true;
}

void ReleaseScreen::_reveal() {
    if (std::exchange(done_, true)) return;
    count_to(1);
    if (verdict_) verdict_->set_opacity(1);
    // This is the threshold of the row, not the reach of the piece, so the sound belongs to the
    // top verdict alone and has to change along with the table.
    if (verdict_on(piece_, fans_before_).reach >= 1.5) Sfx::play("cash");
}

void ReleaseScreen::refresh() {
    const int offset = begin_rebuild();
    // A following that has shrunk since shows as no gain rather than a loss. It has to be set
    // before count_to() below, which reads it.
    fans_gained_ = std::max(0.0, following(game) - fans_before_);
    const std::string_view format = Db::CONTENT_FORMATS[piece_.format].name;
    const std::string_view about = Db::CONTENT_TOPICS[piece_.topic].name;
    add_heading("It is out");
    Column* card = add_card();
    if (PictureView* art = thumbnail(piece_.topic, 150)) card->add(art);
    card->add(wrap_title(fill("%s  ·  %s", format.empty() ? "A piece" : format, about.empty() ? "no subject" : about),
                         FONT_M));
    card->add(separator());
    card->add(heading("Views in the first month"));
    views_ = card->add(title("0", FONT_HERO, SPOT));
    meter_ = card->add(meter(0, SPOT, 12));
    fans_ = card->add(label("+0 fans", FONT_M, MUTED));
    add_verdict();
    body->add(nav_button("How it came out  ›", [this] {
        if (!step_back()) shell.pop_screen();
    }));
    // The new labels start at zero; this puts them back to where the count stood before the
    // rebuild.
    count_to(counted_);
    end_rebuild(offset);
}

void ReleaseScreen::count_to(double part) {
    counted_ = part;
    if (views_) views_->set_text(fmt_count(piece_.opening * part));
    if (fans_) fans_->set_text(fill("+%s fans", fmt_fans(fans_gained_ * part)));
    set_meter(meter_, part);
}

// All that could be said lies there unseen, so that the room is the same whatever comes.
void ReleaseScreen::add_verdict() {
    Column* card = add_card();
    verdict_ = card_root(card)->set_opacity(done_ ? 1 : 0);
    Margin* room = card->add<Margin>();
    const auto say = [&](const Verdict& verdict, Luck luck, bool well) {
        // Four verdicts, three kinds of luck and two grades of work make 24 texts laid over each
        // other, of which one is visible. The row is known by its address, so the loop below has
        // to go through the table by reference.
        const bool told =
            &verdict == &verdict_on(piece_, fans_before_) && luck == luck_of(piece_) && well == well_made(piece_);
        Column* words = room->add(vbox(9))->fit_y(Fit::Centre)->set_opacity(told ? 1 : 0);
        words->add(wrap_title(std::string(verdict.text), FONT_M, colour_of(verdict)));
        if (const std::string_view remark = remark_on(luck, verdict.went_well, well); !remark.empty())
            words->add(wrap_label(std::string(remark), FONT_S, FAINT));
    };
    for (const Verdict& verdict : VERDICTS)
        for (const Luck luck : {Luck::Good, Luck::Plain, Luck::Bad})
            for (const bool well : {true, false}) say(verdict, luck, well);
    if (!piece_.plan) return;
    const int reception = piece_.plan->reception;
    card->add(separator());
    // The distance from 5 picks the colour, the same line that well_made() draws.
    card->add(stat_row("How it was made", fill("%d out of 10", reception), money_color(reception - 5)));
    add_decisions(card, *piece_.plan);
}

} // namespace quorvane
