/*
 * Draws the founder's tab: a card with the portrait and standing, a row of chips, and below them
 * the section picked. refresh builds it all from the game's state and from section, and
 * begin_beside and begin_main switch the column that the following parts go to, so the order of
 * those calls sets the layout. The rooms, the shop, the story pages and the menu are screens of
 * their own, pushed from buttons here. build_side fills a separate box with the main figures.
 */
#include "ui/founder/founder_tab.h"

#include "base/text.h"
#include "catalogue/cars.h"
#include "simulation/business/goods.h"
#include "simulation/founder/photo.h"
#include "simulation/goals/fortune.h"
#include "simulation/goals/goals.h"
#include "simulation/goals/trophies.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"
#include "ui/collection/collection_rooms.h"
#include "ui/founder/rich_list.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <array>

namespace quorvane {

using namespace Ui;

Page* make_founder_tab(Shell& shell) { return make<FounderTab>(shell); }

namespace {

// Pairs the key the code goes by with the text the player reads. Both are views, so they have to
// point at text that outlives them, as the literals below do.
struct Door {
    std::string_view key;
    std::string_view label;
};
// refresh compares these keys one by one, and a key it does not know falls through to the story. A
// new section therefore needs a branch there as well as a Door here.
constexpr std::array SECTIONS = {Door{"profile", "Profile"}, Door{"money", "Fortune"}, Door{"collection", "Collection"},
                                 Door{"story", "Story"}};
// Each key does two jobs in show_story: it names the picture and tells make_story_screen which
// page to open.
constexpr std::array STORY = {Door{"timeline", "Timeline"},   Door{"trophies", "Trophies"},
                              Door{"fortune", "Fortune 100"}, Door{"covers", "Billboards"},
                              Door{"yearbook", "Yearbooks"},  Door{"news", "News"}};

} // namespace

void FounderTab::refresh() {
    const int offset = begin_rebuild();
    show_founder();
    add_choices(body->add(chips(2)), SECTIONS, section);
    if (section == "profile") {
        _add_attributes();
        begin_beside();
        RichList::add_to(*this);
        // Turns back to the main column. Without it the doors would follow the rich list to the
        // side.
        begin_main();
        _add_system_doors();
    } else if (section == "money") {
        build_wealth_hero(*this);
        begin_beside();
        begin_remedy();
        build_purse(*this, amounts);
    } else if (section == "collection") {
        show_collection();
    } else {
        show_story();
    }
    end_rebuild(offset);
}

void FounderTab::show_founder() {
    Column* card = add_card();
    PictureView* backdrop = IconView::cover("branding", "founder_estate", BANNER_H);
    // A second picture stands in if the first is missing, and with neither the card goes without.
    if (!backdrop) backdrop = IconView::cover("branding", "citymap", BANNER_H);
    if (backdrop) card->add(backdrop)->set_focus(1); // down to the feet and wheels

    Row* row = card->add(hbox(16));
    row->add(IconView::avatar(avatar_id(game), 128, upper(cut(game.player_name, 0, 1))))->fit_y(Fit::Centre);
    Column* who = row->add(vbox(6))->pack(Pack::Centre);
    who->add(wrap_title(game.player_name));
    who->add(label(creator_route(game) ? "Creator" : "Founder & CEO", FONT_S, MUTED));
    Flow* pills = who->add<Flow>()->wide();
    // Taken from a constant, so it stays put as the game's year moves on.
    pills->add(pill(fill("EST. %d", START_YEAR), GOLD));
    pills->add(pill(fill("#%d RICH LIST", rich_rank(game)), PLUM));

    card->add(separator());
    // The creator route is tested first, so it wins over an armed scenario. The figure below comes
    // from goal_metric, and this label has to name the same measure.
    const char* measure = creator_route(game) ? "Fans" : scenario_armed(game) ? "Objective" : "Net worth";
    card->add(stat_row(measure, goal_metric(game).text));
    card->add(stat_row("Company", game.company_name()));
    card->add(stat_row("Trophies", fill("%d of %d", game.trophies.size(), trophy_specs().size())));
}

// --- Profile ---

void FounderTab::_add_attributes() {
    const FounderAttributes is = founder_attributes(game);
    add_heading("Founder attributes");
    Column* card = add_card();
    // share is a fraction, so 0.5 fills half the meter and reads 50. The fixed widths for name and
    // number keep the four meters in line.
    const auto attribute = [card](const char* name, double share, Colour colour, const char* caption) {
        Column* lines = card->add(vbox(2));
        Row* row = lines->add(hbox(12));
        row->add(label(name, FONT_S))->set_min_width(160);
        row->add(meter(share, colour))->fit_y(Fit::Centre);
        row->add(label(fill("%d", whole_part(share * 100)), FONT_S, colour, TextAlign::Right))
            ->set_face(Face::Bold)
            ->set_min_width(52);
        lines->add(wrap_label(caption, FONT_XS, FAINT));
    };
    attribute("Influence", is.influence, PLUM, "Brand pieces and your rich-list rank");
    attribute("Reputation", is.reputation, GOLD, "The average stars across your businesses");
    attribute("Charisma", is.charisma, LINK, "Standing and deal access the collection buys");
    attribute("Intelligence", is.intelligence, ACCENT, "Research mastery from your labs");
}

void FounderTab::_add_system_doors() {
    add_heading("The game");
    Grid* doors = body->add(grid(2));
    doors->add(nav_button("Settings & guide", [this] { shell.push_screen(make_menu_screen(shell)); }))->wide();
    doors->add(nav_button("Fortune 100", [this] { shell.push_screen(make_story_screen(shell, "fortune")); }))->wide();
}

// --- Collection ---

void FounderTab::show_collection() {
    // The test is given the piece's id, not the whole entry. Each entry counts, so two of the same
    // car make 2.
    const auto owned = [this](auto belongs_there) {
        return static_cast<int>(std::ranges::count_if(game.luxuries, belongs_there, &LuxuryEntry::id));
    };
    Grid* tiles = grid(3);
    constexpr std::string_view GARAGE = "garage_bg";
    // The garage is not one of ROOMS, so its tile is added by hand, ahead of the others.
    _room_tile(tiles, "Garage", owned(Db::is_car), GARAGE, 0,
               [this] { shell.push_screen(make_garage_screen(shell, {})); });
    // The callback holds the picture by value and nothing of the tab, so it does not depend on the
    // tab when it runs later.
    after(0.3, [room = IconView::art_for("map", GARAGE)] { room.prepare(); }); // the page's largest picture
    // The counting test may borrow room because it runs at once. The tap comes after the loop has
    // ended, so that callback copies the id.
    for (const CollectionRoomSpec& room : ROOMS)
        _room_tile(tiles, room.title, owned([&room](std::string_view piece) { return belongs(room, piece); }),
                   room.backdrop, room.door,
                   [this, id = room.id] { shell.push_screen(make_collection_room(shell, id)); });
    if (tiles->child_count() > 0) body->add(tiles);
    body->add(primary_button("Go shopping", [this] { shell.push_screen(make_luxury_screen(shell, "all")); }));
    begin_beside();
    build_collection(*this);
}

// Its picture is the room itself: those of the shop's departments stand on the same page.
void FounderTab::_room_tile(Grid* tiles, std::string_view title, int count, std::string_view backdrop, double door,
                            const Callback& open) {
    // Drops the five characters of "Your ", so "Your yacht" with two pieces reads "Yacht  (2)".
    // Only the view moves, and the room's own title is untouched.
    if (title.starts_with("Your ")) title.remove_prefix(5);
    Column* card = Ui::card();
    tiles->add(card_root(card));
    // The picture may be missing. The button below has the same callback, so the room can be
    // opened either way.
    if (PictureView* picture = IconView::cover("map", backdrop, 74)) card->add(picture)->set_focus(door)->on_tap(open);
    card->add(small_button(fill("%s  (%d)", capitalised(title), count), open))
        ->set_size_of_text(FONT_XS)
        ->set_text_clipped(true);
}

// --- Story ---

void FounderTab::show_story() {
    begin_beside();
    add_heading("Your story");
    for (const Door& door : STORY) {
        Row* row = add_card()->add(hbox());
        if (PictureView* art = IconView::art_node("story_modern", door.key, 56)) row->add(art);
        row->add(title(std::string(door.label), FONT_M))->fit_y(Fit::Centre);
        // The key is copied because the callback runs long after the loop.
        row->add(nav_button(
                     "Browse  ›", [this, key = door.key] { shell.push_screen(make_story_screen(shell, key)); }, true))
            ->set_min_width(150);
    }
}

// --- Beside the page ---

bool FounderTab::build_side(Column* box) {
    // Returns before adding anything to the box, so false goes with an untouched box. The worth,
    // goal and ownership figures below are asked for only once the game is set up and has a
    // company.
    if (!game.configured || game.companies.empty()) return false;

    Column* standing = add_side_card(box, "Standing");
    const double worth = personal_worth(game);
    // A fraction, shown times 100: 0.256 reads "25.6%".
    const double progress = goal_metric(game).progress();
    standing->add(stat_row("Your worth", fmt_money_short(worth), money_color(worth)));
    standing->add(goal_row(true));
    standing->add(stat_row("You own", fill("%.0f%%", ownership(game) * 100)));
    standing->add(stat_row("Progress", fill("%.1f%%", progress * 100), cash_color(progress)));

    Column* life = add_side_card(box, "Your life");
    life->add(stat_row("Cash", fmt_money_short(game.personal_cash), cash_color(game.personal_cash)));
    life->add(stat_row("Collection", counted(std::ssize(game.luxuries), "piece")));
    life->add(stat_row("Year", std::to_string(game.year), MUTED));

    add_month_card(box);
    add_place_card(box);
    return true;
}

} // namespace quorvane
