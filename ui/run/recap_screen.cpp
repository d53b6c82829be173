// A closed year on one card.
#include "base/text.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/kit/story_cards.h"

namespace quorvane {

using namespace Ui;

namespace {

// Most rows come from the yearbook handed in, but the audience row and the choice to show it read
// the running game. Drawn again later, the card can show a different audience beside the same
// closed year.
class RecapScreen : public Screen {
  public:
    RecapScreen(Shell& shell, const Yearbook& recap) : Screen(shell), recap(recap) {}

    void refresh() override {
        constexpr double ART_HEIGHT = 340;
        // What begin_rebuild returns goes back into end_rebuild, so the card and its rows have to
        // be added between the two calls.
        const int offset = begin_rebuild();
        Column* card = add_card();
        // The banner may come back null. The card then simply begins with the caption.
        if (PictureView* art = IconView::banner("covers", "recap_banner", ART_HEIGHT)) card->add(art);
        card->add(wrap_label("YEAR IN REVIEW", FONT_XS, FAINT))->set_align(TextAlign::Centre);
        card->add(title(std::to_string(recap.year), FONT_XL, LINK, TextAlign::Centre));
        card->add(separator());
        if (creator_route(game)) card->add(stat_row("Your audience", fmt_fans(following(game)) + " fans", SPOT));
        card->add(stat_row("Revenue", fmt_money(recap.revenue), GOOD));
        card->add(stat_row("Net result", fmt_money(recap.net), money_color(recap.net)));
        card->add(stat_row("Your worth", worth_and_change(recap), money_color(recap.worth_delta)));
        card->add(stat_row("Businesses", fill("%d  (%d opened this year)", recap.sites, recap.built)));
        card->add(stat_row("Rich list", fill("#%d", recap.rank), ACCENT));
        card->add(stat_row("Fortune 100", fill("#%d", recap.fortune), LINK));
        card->add(gap(6));
        card->add(primary_button("Onward", [this] { shell.pop_screen(); }));
        end_rebuild(offset);
    }

  private:
    void _build() override { body->tall()->pack(Pack::Centre); }

    // A copy, because refresh reads it each time the page is built, which can be long after the
    // caller's yearbook has gone.
    const Yearbook recap;
};

} // namespace

Page* make_recap_screen(Shell& shell, const Yearbook& recap) { return make<RecapScreen>(shell, recap); }

} // namespace quorvane
