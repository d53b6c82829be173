// What the audience is worth, and how the channel is run for it.
#include "base/text.h"
#include "catalogue/creator.h"
#include "simulation/creator/creator.h"
#include "simulation/creator/sponsors.h"
#include "simulation/state/format.h"
#include "ui/studio/studio_screen.h"

namespace quorvane {

using namespace Ui;

// There are three states, tested in order: a running contract, no offer, an offer. The contract
// returns first, so sponsor_offer is not even asked while one runs.
void StudioScreen::show_sponsor() {
    if (const auto deal = sponsor_deal(game)) {
        add_heading("Under contract");
        Column* card = add_card();
        card->add(wrap_title(deal->brand));
        card->add(stat_row("Retainer", fmt_money(deal->monthly) + " / month", GOOD));
        card->add(stat_row("Costs you", fill("%.0f regard", deal->cost), WARN));
        card->add(stat_row("Runs for", counted(deal->months, "more month")));
        card->add(wrap_label("Signed is signed. It pays every month until it runs out, and it holds your regard down "
                             "for exactly that long.",
                             FONT_XS, FAINT));
        return;
    }
    const auto offer = sponsor_offer(game);
    add_heading(offer ? "On the table" : "Sponsorship");
    Column* card = add_card();
    if (!offer) {
        card->add(wrap_label("Nothing on the table this month. Brands come looking every few months, and they come "
                             "looking harder the bigger you get."));
        // The threshold is mentioned just to channels still below it; for a larger one it would
        // explain nothing. self_creator can be dereferenced here because refresh returns before
        // drawing any tab when there is no channel.
        if (game.self_creator->followers < SPONSORED_FOLLOWERS)
            card->add(wrap_label(fill("The first come at %s fans.", fmt_fans(SPONSORED_FOLLOWERS)), FONT_XS, FAINT));
        return;
    }
    card->add(wrap_title(offer->brand + " wants you"));
    card->add(stat_row("Signing fee", fmt_money(offer->signing), GOOD));
    card->add(stat_row("Then, monthly", fmt_money(offer->monthly), GOOD));
    card->add(stat_row("For", fill("%d months", offer->months)));
    card->add(stat_row("Regard while it runs", fill("-%.0f", offer->cost), WARN));
    card->add(wrap_label("The retainer is a share of what the channel already earns, so it grows as you do. So does "
                         "what it costs you.",
                         FONT_XS, FAINT));
    // The callback hands over the game and not the offer on the card, so the terms signed are
    // worked out from the state at the press. Code that changes what sponsor_offer returns must
    // keep it in step with accept_sponsor.
    card->add(buy_button("Sign it", then_refresh([this] { accept_sponsor(game); })))->set_deliberate();
    card->add(wrap_label("Or leave it. The offer is gone next month either way.", FONT_XS, FAINT));
}

void StudioScreen::show_merch() {
    add_heading("Merch");
    Column* card = add_card();
    const double take = drop_take(game);
    // drop_take doubles as the signal that there is nothing to sell: at zero or below, the figures
    // and the button are left out.
    if (take <= 0) {
        card->add(wrap_label("You dropped this month. Give them a reason to want the next one."));
        return;
    }
    card->add(stat_row("A drop would take", fmt_money(take), GOOD));
    // DROP_COST is a share of the take, negated for display. If the take were 1,000 and the share
    // 0.3, the row would show minus 300.
    card->add(stat_row("Making it costs", fmt_money(-take * Db::DROP_COST), BAD));
    card->add(stat_row("Regard", fill("-%.0f", Db::DROP_GOODWILL), WARN));
    // With months_elapsed at 14 and last_drop at 12, two months were waited. A wait shorter than
    // DROP_COOLDOWN changes the advice below but does not block the drop; the button depends on
    // can_drop alone.
    const int waited = game.months_elapsed - game.self_creator->last_drop;
    card->add(wrap_label(waited < Db::DROP_COOLDOWN
                             ? fill("Only %s since the last one, so it earns a fraction of what a fresh drop would. "
                                    "Waiting is worth money.",
                                    counted(waited, "month"))
                             : "They have not been sold anything in a while. This is as good as a drop gets.",
                         FONT_XS, FAINT));
    if (can_drop(game))
        card->add(buy_button("Put out a drop", then_refresh([this] { run_drop(game); })))->set_deliberate();
    else
        card->add(wrap_label("Not enough cash to make it", FONT_S, BAD));
}

namespace {

// One of the ways to run the channel; the others can be changed to.
void add_way(Column* card, std::string_view name, bool chosen, std::string effects, std::string_view desc,
             const char* change, Callback pick) {
    // Shared by the cadence and lean lists, which differ in the effects line, the button text and
    // the callback.
    frame_chosen(card, chosen);
    card->add(wrap_title(std::string(name), FONT_M));
    card->add(wrap_label(std::move(effects), FONT_XS, LINK));
    card->add(wrap_label(std::string(desc), FONT_XS));
    // The way in use gets no button, so it cannot be picked again, and its callback is dropped
    // unused.
    if (!chosen) card->add(at_foot(small_button(change, std::move(pick))))->fit_x(Fit::Begin);
}

} // namespace

void StudioScreen::show_cadence() {
    add_heading("How often you post");
    // The catalogue holds cost as a factor and CREATOR_BURN turns it into money: a factor of 1.5
    // on a burn of 200 would show 300. This is worked out per cadence, apart from the
    // creator_burn(game) figure on the channel tab.
    for (const Db::CreatorCadence& way : Db::CREATOR_CADENCE)
        add_way(add_card(), way.name, way.id == game.self_creator->cadence,
                fill("Growth %.2fx  ·  Churn %.2fx  ·  Costs %s", way.growth, way.churn,
                     fmt_money(Db::CREATOR_BURN * way.cost)),
                way.desc, "Post like this", then_refresh([this, key = way.id] { set_cadence(game, key); }));
}

void StudioScreen::show_lean() {
    add_heading("What it is for");
    // The pay figure is a multiplier, while goodwill is an amount of regard printed with its sign,
    // so 4 reads "+4" and -6 reads "-6".
    for (const Db::CreatorLean& way : Db::CREATOR_LEAN)
        add_way(add_card(), way.name, way.id == game.self_creator->lean,
                fill("Fans pay %.2fx  ·  Regard %+.0f", way.arpu, way.goodwill), way.desc, "Make it this",
                then_refresh([this, key = way.id] { set_lean(game, key); }));
}

} // namespace quorvane
