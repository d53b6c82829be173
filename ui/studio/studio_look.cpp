/*
 * Turns the state of pieces and the studio into the rows, pictures and wording that the creator's
 * pages share. Nothing is kept between calls, so the pages have to call again whenever they are
 * rebuilt.
 */
#include "ui/studio/studio_look.h"

#include "base/text.h"
#include "simulation/creator/library.h"
#include "simulation/creator/studio.h"
#include "simulation/creator/topics.h"

namespace quorvane {

using namespace Ui;

Row* bench_row(const Game& game) {
    const int taken = in_production(game);
    const int slots = studio_slots(game);
    return stat_row("On the bench", fill("%d of %d", taken, slots), taken >= slots ? WARN : GOOD);
}

PictureView* thumbnail(std::string_view topic, double height, bool making) {
    PictureView* art =
        topic.empty() ? IconView::cover("studio", "hero", height) : IconView::cover("thumbs", topic, height);
    // Callers have to check for null, as they do before adding the picture to a card.
    if (!art) return nullptr;
    art->set_focus(0.2)->show_at_least(0.45); // the faces
    if (making) art->set_opacity(0.42);
    return art;
}

std::string release_text(const Game& game, const ContentPiece& piece) {
    const int months = months_to_release(game, piece);
    return months <= 1 ? "out next month" : fill("%d months to go", months);
}

Label* pairing(const Game& game, std::string_view topic, std::string_view format) {
    // Asked before the fit is looked at, so that the label gives away nothing the player has not
    // tried.
    if (!fit_known(game, topic, format)) return wrap_label("You have never paired these", FONT_XS, FAINT);
    const double fit = topic_fit(topic, format);
    if (fit > 1) return wrap_label("You know this pairing works", FONT_XS, GOOD);
    if (fit < 1) return wrap_label("You have tried this pairing; it does not", FONT_XS, BAD);
    return wrap_label("You have tried this pairing; it was ordinary", FONT_XS);
}

// The bands mirror each other around 0.5: 0.60 is mostly reach and 0.40 mostly craft. The edges
// belong to the outer bands, so 0.44 is already mostly craft and 0.32 almost all craft.
std::string_view mix_words(double share) {
    if (share >= 0.68) return "almost all reach";
    if (share >= 0.56) return "mostly reach";
    if (share > 0.44) return "an even split";
    return share > 0.32 ? "mostly craft" : "almost all craft";
}

void add_decisions(Column* card, const PlanScore& score) {
    if (!score.best.empty()) card->add(stat_row("Best decision", score.best, GOOD));
    // When both name the same decision it is told only as the best.
    if (!score.worst.empty() && score.worst != score.best) card->add(stat_row("Least use", score.worst, BAD));
}

} // namespace quorvane
