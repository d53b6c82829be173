/*
 * Takes the player through a rebrand in two steps, first the mark and then the name with its
 * price. refresh draws the page from step, picked_logo and new_name, which live on the screen, so
 * a choice survives the move from one step to the other. The game itself is left alone until the
 * confirm button calls rebrand with both drafts. If that succeeds the screen closes, and if not it
 * stays as it was.
 */
#include "ui/company/rebrand_screen.h"

#include "base/text.h"
#include "catalogue/design.h"
#include "simulation/company/rebrand.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/kept_current.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

Page* make_rebrand_screen(Shell& shell) { return make<RebrandScreen>(shell); }

void RebrandScreen::_build() {
    // An empty draft means nothing has been chosen yet, so only then is the present value copied
    // in.
    if (picked_logo.empty()) picked_logo = game.company_logo;
    if (new_name.empty()) new_name = game.company_name();
}

void RebrandScreen::refresh() {
    const int offset = begin_rebuild();
    Row* row = body->add(hbox());
    // Going back from the second step keeps the typed name, since turn_to changes step and leaves
    // the drafts alone.
    row->add(back_button([this] {
        if (step == STEP_MARK)
            shell.pop_screen();
        else
            turn_to(STEP_MARK);
    }));
    row->add(spacer());
    // Steps count from 0, so STEP_MARK reads "STEP 1 OF 2".
    row->add(pill(fill("STEP %d OF 2", step + 1), LINK));
    if (step == STEP_MARK) {
        show_marks();
    } else {
        // The column is made before show_naming because the text field's callback has to capture
        // it, but it joins the body after the price card, which puts the button at the foot of the
        // page.
        Column* verdict = vbox(12);
        show_naming(verdict);
        keep_current(game, add_card(), [this](Column* card) { show_price(card); });
        body->add(verdict);
        keep_current(game, verdict, [this](Column* part) { decide(part); });
    }
    end_rebuild(offset);
}

void RebrandScreen::turn_to(int page) {
    // step has to change before the page is shown again, because refresh chooses what to draw by
    // it.
    step = page;
    show_from_top();
}

void RebrandScreen::show_marks() {
    Column* head = add_card();
    head->add(title("A new mark"));
    head->add(wrap_label("It goes on every product you make, and next to your name in the Fortune 100."));
    Grid* cells = body->add(tiles(4, 160, 10));
    for (int mark = 0; mark < IconView::MARKS; ++mark) {
        const std::string key = IconView::mark(mark);
        PictureView* art = IconView::art_node("logos", key, 62);
        // Rivals hold a mark by index, so the index is turned into its key before comparing. A
        // mark that one rival or several use is taken.
        const bool taken = std::ranges::any_of(
            game.rivals, [&](const Rival& rival) { return IconView::mark(rival_logo_index(rival)) == key; });
        if (!taken) {
            // The key is copied into the callback, as the loop's own string is gone by the time of
            // a tap. Redrawing afterwards moves the frame to the new choice.
            const auto pick = then_refresh([this, key] { picked_logo = key; });
            cells->add(card_root(picture_choice(art, picked_logo == key, pick)));
            continue;
        }
        // A taken mark keeps its place in the grid but gets a plain card, faded and with nothing
        // to tap.
        Column* cell = Ui::card();
        cells->add(card_root(cell));
        if (art) cell->add(art)->fit_x(Fit::Centre)->set_opacity(0.3);
        cell->add(label("taken", FONT_XS, FAINT, TextAlign::Centre))->set_min_height(TAP_S); // as a button
    }
    body->add(nav_button("Next  ·  The name and the bill", [this] { turn_to(STEP_NAME); }));
}

void RebrandScreen::show_naming(Column* verdict) {
    Column* card = add_card();
    Row* row = card->add(hbox(16));
    // This is the mark just picked, shown beside the name still in use, and it is left out if
    // there is no picture for it.
    if (PictureView* art = IconView::art_node("logos", picked_logo, 64)) row->add(art);
    Column* names = row->add(vbox(4))->pack(Pack::Centre);
    names->add(label("Trading as", FONT_XS, FAINT));
    names->add(wrap_title(game.company_name(), FONT_M));
    card->add(separator());
    card->add(label("The new name", FONT_S, MUTED));
    // Only what the name decides is made anew at each letter.
    const auto typed = [this, verdict](std::string text) {
        // The text is stored first because decide reads new_name and is not handed the text.
        new_name = std::move(text);
        decide(verdict);
    };
    card->add(text_field(new_name, typed, Db::COMPANY_NAME_MAX, fill("Up to %d characters", Db::COMPANY_NAME_MAX)));
}

void RebrandScreen::show_price(Column* card) {
    const double cost = rebrand_cost(game);
    card->add(heading("What it costs"));
    card->add(stat_row("New signage", fmt_money(cost), BAD, FONT_L));
    card->add(stat_row("Paid by", "the company", MUTED));
    // The row shows the cash held now, but its colour goes by what would be left: with 5 million
    // in hand and a cost of 8 million it reads 5 million in the colour for -3 million.
    card->add(stat_row("Company has", fmt_money(game.cash()), money_color(game.cash() - cost)));
    card->add(separator());
    // The constant is the share of regard that is kept, so a value of 0.7 would give (1 - 0.7) *
    // 100, a drop of 30%. Rounding removes the tiny error that the subtraction leaves.
    card->add(wrap_label(fill("Consumer regard drops %d%% the month it happens. Everyone knew the old name; nobody "
                              "knows this one yet. At full advertising it takes about eight months to win back, and it "
                              "does not come back at all if you are not advertising.",
                              std::round((1 - Db::REBRAND_BRAND_KEEP) * 100)),
                         FONT_XS, FAINT));
    card->add(wrap_label("Products already on the shelf keep the names they were launched under, and so does "
                         "everything the news feed has already said.",
                         FONT_XS, FAINT));
}

// The button, or why there is none.
void RebrandScreen::decide(Column* verdict) {
    // This runs on the same column again at each letter, so the last verdict has to go before a
    // new one is added.
    verdict->clear();
    // An empty reason means that the rebrand may go ahead. Otherwise the reason takes the button's
    // place, so there is nothing to press.
    if (std::string reason = rebrand_block(game, new_name); !reason.empty()) {
        Column* card = Ui::card();
        verdict->add(card_root(card));
        card->add(wrap_label(std::move(reason), FONT_S, WARN));
        return;
    }
    // The name and mark are read when the button is pressed, not when it is drawn. A refusal by
    // rebrand leaves the screen open and plays no sound.
    const auto confirm = [this] {
        if (!rebrand(game, new_name, picked_logo)) return;
        Sfx::play("heavy");
        shell.pop_screen();
    };
    verdict
        ->add(confirm_button(fill("Spend %s and become %s", fmt_money(rebrand_cost(game)), trimmed(new_name)), confirm))
        ->set_text_wrapped(); // any name may be part of it
}

} // namespace quorvane
