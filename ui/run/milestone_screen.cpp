// A trophy has been earned: the card that celebrates it, with its magazine cover if it made one.
#include "simulation/goals/trophies.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/kit/sfx.h"
#include "ui/kit/story_cards.h"

namespace quorvane {

using namespace Ui;

namespace {

class MilestoneScreen : public Screen {
  public:
    MilestoneScreen(Shell& shell, std::string_view trophy) : Screen(shell), spec(trophy_specs()[trophy]) {}

    void refresh() override {
        const int offset = begin_rebuild();
        Column* card = add_card();
        add_trophy(card);
        card->add(wrap_label("MILESTONE", FONT_XS, FAINT))->set_align(TextAlign::Centre);
        // A column of its own, for a button is known by the first words around it: the second half of a double tap
        // must not close the next trophy's card, whose first word is the same.
        Column* about = card->add(vbox());
        about->add(wrap_title(std::string(spec.title), FONT_HERO, GOLD))->set_align(TextAlign::Centre);
        about->add(wrap_label(std::string(spec.desc)))->set_align(TextAlign::Centre);
        about->add(separator());
        about->add(stat_row("Date", date_string(game)));
        if (creator_route(game)) about->add(stat_row("Your audience", fmt_fans(following(game)) + " fans", SPOT));
        const double worth = personal_worth(game);
        about->add(stat_row("Your worth", fmt_money(worth), cash_color(worth)));
        about->add(stat_row("Businesses", std::to_string(game.companies.empty() ? 0 : game.player().units.size())));
        about->add(gap(6));
        about->add(primary_button("Carry on", [this] { shell.pop_screen(); }));

        if (!game.covers.empty() && game.covers.back().trophy == spec.id) {
            begin_beside();
            body->add(gap(8));
            body->add(cover_card(game, game.covers.back()));
        }
        body->add(gap(8));
        body->add(nav_button("See the trophy shelf", [&shell = shell] {
            shell.pop_screen();
            shell.push_screen(make_story_screen(shell, "trophies"));
        }));
        end_rebuild(offset);
    }

  private:
    void _build() override {
        body->tall()->pack(Pack::Centre);
        Sfx::play("win");
    }

    void add_trophy(Column* card) {
        constexpr double SIZE = 220;
        if (PictureView* art = IconView::art_node("trophies", spec.id, SIZE))
            card->add(art)->fit_x(Fit::Centre);
        else
            card->add(title("★", 2 * FONT_HERO, GOLD, TextAlign::Centre));
    }

    const TrophySpec& spec;
};

} // namespace

Page* make_milestone_screen(Shell& shell, std::string_view trophy) { return make<MilestoneScreen>(shell, trophy); }

} // namespace quorvane
