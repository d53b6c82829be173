// The studio's way in: something new, something together, and the kit that makes both better.
#include "base/text.h"
#include "catalogue/content.h"
#include "catalogue/creator.h"
#include "simulation/creator/collaborations.h"
#include "simulation/creator/studio.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/studio/make_screen.h"
#include "ui/studio/studio_look.h"
#include "ui/studio/studio_screen.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

// This callback changes nothing in the game itself; it pushes a MakeScreen on the shell. That is
// why it is not wrapped in then_refresh like the buttons that act in place.
void StudioScreen::show_door() {
    add_heading("Make something");
    Column* card = add_card();
    card->add(bench_row(game));
    card->add(wrap_label("Everything you publish opens big and fades every month afterwards, so the channel only grows "
                         "while something new keeps landing on top of what is draining away."));
    card->add(wrap_label("What you make it about, how much is behind it and where the work goes are four separate "
                         "decisions, and the last one is the one you get better at.",
                         FONT_XS, FAINT));
    card->add(primary_button("Start something new", [this] { shell.push_screen(make<MakeScreen>(shell)); }));
}

namespace {
// Zero or less reads "this month", so the caller can pass a plain difference of months, even for a
// collaboration made in the current one.
std::string when_together(int months_ago) {
    return months_ago <= 0 ? "this month" : counted(months_ago, "month") + " ago";
}
} // namespace

void StudioScreen::show_partners() {
    add_heading("Who will work with you");
    Column* card = add_card();
    const std::vector<CollabPartner> partners = collab_partners(game);
    // With no partners, one sentence stands in for the list, and both the wait notice and the
    // begin_rows call are skipped.
    if (partners.empty()) {
        card->add(wrap_label(fill("Nobody at your size is taking the call yet. Every name on the chart is more than "
                                  "%.0f times your audience -- grow, and they start answering.",
                                  Db::COLLAB_OPEN_RATIO)));
        return;
    }
    // The wait is told once, above the list, and the partners are still drawn below it; can_collab
    // in show_partner decides whether each gets a working button. With months_elapsed at 14 and
    // last_collab at 12, when_together receives 2.
    if (const int wait = collab_wait(game); wait > 0)
        card->add(wrap_label(fill("You made something together %s. Another so soon and it stops being an "
                                  "event: %s to wait.",
                                  when_together(game.months_elapsed - game.last_collab), counted(wait, "month")),
                             FONT_S, WARN));
    else
        card->add(wrap_label("Make something with one of them and their audience is in the room for it. Someone on "
                             "your own beat converts best -- and is the one taking your reach the rest of the year."));
    begin_rows();
    for (const CollabPartner& partner : partners) {
        // In two columns each partner gets a card and the first card keeps just the text above.
        // Otherwise they all share that first card, and the separator before the first partner
        // divides it from the text.
        if (two_columns())
            card = add_card();
        else
            card->add(separator());
        show_partner(card, partner);
    }
}

void StudioScreen::show_partner(Column* card, const CollabPartner& partner) {
    Row* row = card->add(hbox());
    Column* who = row->add(vbox(2));
    who->add(wrap_title(partner.name, FONT_S));
    // A niche entry without a name falls back to the partner's own niche key, so something still
    // follows the dot.
    const std::string_view niche = Db::CREATOR_NICHES[partner.niche].name;
    who->add(wrap_label(fmt_fans(partner.followers) + "  ·  " + std::string(niche.empty() ? partner.niche : niche),
                        FONT_XS, FAINT));
    row->add(pill(fill("x%.2f REACH", partner.lift), partner.same ? GOOD : MUTED))->fit_y(Fit::Centre);
    if (partner.same) card->add(wrap_label("Same beat as yours, so their audience stays.", FONT_XS, GOOD));

    if (can_collab(game, partner.name)) {
        // The callback takes the name and not the partner, because partner refers into a vector
        // local to show_partners that is gone by the time the button is pressed. The toast waits
        // for start_collab to report success.
        const auto start = [this, name = partner.name] {
            if (start_collab(game, name)) shell.toast(fill("You and %s made something together.", name));
        };
        card->add(at_foot(buy_button("Make something with them  ·  " + fmt_money(partner.price), then_refresh(start),
                                     true)))
            ->set_deliberate()
            ->set_text_clipped(true);
        return;
    }
    // A full bench is the reason left when neither money nor the wait explains the refusal. Cash
    // is tested first: with 400 in hand, a price of 500 and two months to wait, the button names
    // the price.
    std::string reason = "The bench is full";
    if (game.personal_cash < partner.price)
        reason = "Needs " + fmt_money(partner.price);
    else if (!collab_ready(game))
        reason = counted(collab_wait(game), "month") + " to wait";
    card->add(at_foot(small_button(std::move(reason))))->set_text_clipped(true)->set_disabled(true);
}

namespace {

// Reach and cheaper are fractions, so 0.08 prints as 8%, while slots is a whole count. A gain of
// zero is left out, separator included.
std::string gains_of(const Db::StudioKit& kit) {
    std::vector<std::string> gains;
    if (kit.reach > 0) gains.push_back(fill("+%.0f%% reach", kit.reach * 100));
    if (kit.cheaper > 0) gains.push_back(fill("-%.0f%% on every bill", kit.cheaper * 100));
    if (kit.slots > 0) gains.push_back(fill("+%d on the bench", kit.slots));
    return joined(gains, "  ·  ");
}

} // namespace

void StudioScreen::show_kit() {
    begin_rows();
    add_heading("The studio itself");
    Column* sum = add_card();
    // kit_reach is a multiplier where 1 means no gain: 1.12 becomes "+12% better", and 1 becomes a
    // muted "+0% better". The discount below is already a fraction and gets no row at zero.
    const double better = (kit_reach(game) - 1) * 100;
    sum->add(stat_row("Everything opens", fill("%+.0f%% better", better), better > 0 ? GOOD : MUTED));
    if (const double discount = kit_discount(game); discount > 0)
        sum->add(stat_row("Every bill", fill("-%.0f%%", discount * 100), GOOD));
    sum->add(wrap_label("Content opens and fades. Kit does not: it is bought once and every piece you make afterwards "
                        "is better for it.",
                        FONT_XS, FAINT));

    for (const Db::StudioKit& kit : Db::STUDIO_KIT) {
        const bool owned = owns_kit(game, kit.id);
        Column* card = add_card();
        Row* row = card->add(hbox(14));
        // Without art the text column simply starts the row. Kit not yet owned is drawn slightly
        // faded.
        if (PictureView* art = IconView::art_node("studio", kit.id, 104)) row->add(art)->set_opacity(owned ? 1 : 0.72);
        Column* about = row->add(vbox(4));
        about->add(wrap_title(std::string(kit.name), FONT_M, owned ? GOLD : TEXT));
        about->add(wrap_label(gains_of(kit), FONT_XS, GOOD));
        // bought_ is a member, so it outlasts the rebuild after each purchase and starts empty
        // with a new screen.
        const bool just_bought = std::ranges::find(bought_, kit.id) != bought_.end();
        // Kit bought on this visit says "Yours" on its disabled button instead, so the word
        // appears once per card.
        if (owned && !just_bought) about->add(label("Yours", FONT_XS, GOLD));
        about->add(wrap_label(std::string(kit.desc), FONT_XS));
        // What was bought on this visit keeps its button's room, so that the next one does not move.
        if (owned && just_bought) card->add(at_foot(buy_button("Yours", nullptr, true)))->set_disabled(true);
        if (owned) continue;
        card->add(at_foot(buy_button("Buy  ·  " + fmt_money(kit.cost), then_refresh([this, key = kit.id] {
                                         // Remembered only when buy_kit succeeds, so a refused
                                         // purchase leaves no mark.
                                         if (buy_kit(game, key)) bought_.push_back(key);
                                     }),
                                     true)))
            ->set_disabled(!can_buy_kit(game, kit.id));
    }
}

} // namespace quorvane
