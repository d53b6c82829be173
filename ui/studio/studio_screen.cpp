/*
 * Draws the creator's page from the current game state, rebuilding it whole on each refresh. The
 * tab string is the state that picks the content: show_section sets it, refresh draws the frame
 * and the tab choices, and show_tab calls the sections for it. The begin_ calls steer where the
 * cards after them land, so their order is part of the layout. The sections dereference
 * game.self_creator without testing it and rely on refresh to stop early when there is no channel.
 */
#include "ui/studio/studio_screen.h"

#include "base/text.h"
#include "catalogue/creator.h"
#include "simulation/creator/creator.h"
#include "simulation/creator/sponsors.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/studio/studio_look.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

Page* make_studio_screen(Shell& shell) { return make<StudioScreen>(shell); }

namespace {

// The bands are tested from the top down and each includes its lower bound. The unrounded value
// decides, so 69.6 is shown as 70 on the page but gets the sentence of the 45 band.
std::string_view said_of(double regard) {
    if (regard >= 82) return "They would follow you to a different platform, and some of them have.";
    if (regard >= 70) return "A good crowd. They watch the sponsor read and do not resent it.";
    if (regard >= 45) return "The comments have started saying you have changed.";
    if (regard >= 25) return "The regulars are drifting. New ones arrive and do not stay.";
    return "Whatever this channel was about, it is not about that now.";
}

std::string name_or(std::string_view name) { return std::string(name.empty() ? "?" : name); }

} // namespace

// Before the page is built the key is just stored, and the first refresh picks it up.
void StudioScreen::show_section(std::string_view key) {
    tab = key;
    if (built) refresh();
}

void StudioScreen::refresh() {
    // Both ways out pass this offset to end_rebuild; a new early return has to do the same.
    const int offset = begin_rebuild();
    if (game.self_creator) begin_head();
    add_way_back();
    if (!game.self_creator) {
        Column* card = add_card();
        card->add(title("No channel"));
        card->add(wrap_label("The Studio belongs to the Creator route. This run is scored on money, not on fans."));
        return end_rebuild(offset);
    }
    // The panel is made only if there is a picture, so missing art leaves no empty frame.
    if (PictureView* hero = IconView::cover("studio", "hero", 168))
        body->add<Panel>(_box(BG, RADIUS, LINE, 1))->wide()->add(hero)->set_focus(0.35); // the faces
    begin_beside();
    add_choices(body->add<Flow>(), TABS, tab);
    begin_main();
    show_tab();
    end_rebuild(offset);
}

void StudioScreen::show_tab() {
    // Keys are compared as text, and the last branch takes "channel" along with any key not
    // matched above.
    if (tab == "make") {
        show_door();
        begin_beside();
        show_partners();
        show_kit();
    } else if (tab == "library") {
        show_library();
        begin_main();
        show_chart();
    } else if (tab == "money") {
        show_sponsor();
        begin_beside();
        show_merch();
        begin_rows();
        show_cadence();
        show_lean();
    } else {
        show_channel();
        begin_beside();
        show_chart();
    }
}

void StudioScreen::show_channel() {
    const Channel& channel = *game.self_creator;
    const double regard = regard_of(channel);
    Column* card = add_card();
    card->add(title("The Studio"));
    card->add(wrap_label(name_or(Db::CREATOR_NICHES[channel.niche].name) + "  ·  " +
                         name_or(Db::CREATOR_PLATFORMS[channel.platform].name)));
    card->add(stat_row("Your channel", fmt_fans(channel.followers) + " fans", SPOT));
    card->add(stat_row("Regard", fill("%.0f", regard), regard_colour(regard)));
    // Regard runs to 100 and the meter takes a fraction, so 62 fills 0.62 of it.
    card->add(meter(regard / 100, regard_colour(regard)));
    card->add(wrap_label(std::string(said_of(regard)), FONT_XS, FAINT));
    card->add(separator());

    // The retainer is added to this sum after the audience row is printed, so it counts towards
    // what is left over: 900 from the audience, 300 retainer and 500 burn leave 700.
    double income = creator_income(game);
    card->add(stat_row("The audience pays", fmt_money(income), GOOD));
    if (const auto deal = sponsor_deal(game)) {
        card->add(stat_row(fill("%s retainer", deal->brand), fmt_money(deal->monthly), GOOD));
        income += deal->monthly;
    }
    card->add(stat_row("Making it costs", fmt_money(-creator_burn(game)), BAD));
    const double left = income - creator_burn(game);
    card->add(stat_row("Left over", fmt_money(left), money_color(left)));
}

void StudioScreen::show_chart() {
    constexpr int NEIGHBOURS = 2; // on either side of the player
    const std::vector<ChartRow> chart = creator_chart(game);
    // A chart with fewer than two rows compares nothing, so not even the heading is drawn.
    if (chart.size() < 2) return;
    const int places = static_cast<int>(chart.size());
    const int rank = creator_rank(game);
    add_heading("The chart");
    Column* card = add_card();
    card->add(stat_row("You are", fill("#%d of %d", rank, places), SPOT));
    // Crowding is a fraction: 0.08 shows as -8%, muted up to 0.15 and a warning above it. At 0.01
    // or less the row is left out.
    if (const double crowding = niche_crowding(game); crowding > 0.01) {
        card->add(stat_row("Your niche is crowded", fill("-%.0f%% on every launch", crowding * 100),
                           crowding > 0.15 ? WARN : MUTED));
        card->add(wrap_label("Everyone on your beat is chasing the same attention. Getting bigger than them is what "
                             "loosens it.",
                             FONT_XS, FAINT));
    }
    if (tab == "library") begin_beside(); // below the pieces there is room on both sides
    Column* list = add_card();
    // Places count from 1, and the window is cut at the ends without being refilled: rank 10 of 40
    // shows 8 to 12, rank 1 shows 1 to 3.
    for (int place = std::max(1, rank - NEIGHBOURS); place <= std::min(places, rank + NEIGHBOURS); ++place) {
        // The row comes from creator_rank but the highlight from the row's own flag, so
        // creator_rank and creator_chart must agree on the order.
        const ChartRow& creator = chart[static_cast<size_t>(place - 1)];
        const Colour colour = creator.you ? SPOT : MUTED;
        Row* row = list->add(hbox());
        row->add(label(fill("#%d", place), FONT_S, colour))->set_min_width(56);
        Label* name = row->add(label(creator.name, FONT_S, creator.you ? SPOT : TEXT))->set_mode(Label::Ended)->wide();
        if (creator.you) name->set_face(Face::Bold);
        row->add(label(fmt_fans(creator.followers), FONT_S, colour));
    }
}

} // namespace quorvane
