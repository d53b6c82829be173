/*
 * Builds the page of one business, for the player to run or, when a subsidiary owns it, only to
 * watch. Each refresh looks the business up by its id, bundles it with its company and the
 * question of ownership, and lays the whole page anew from the header down to the closing button.
 * What must outlast such a rebuild is therefore kept in the screen: the chosen period, the post
 * being filled, the typed name and the first tap on closing.
 */
#include "ui/business/unit_cards.h"

#include "base/text.h"
#include "catalogue/buildings.h"
#include "simulation/business/building.h"
#include "simulation/business/merits.h"
#include "simulation/business/production.h"
#include "simulation/business/shelves.h"
#include "simulation/business/works.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/art.h"
#include "ui/kit/kept_current.h"
#include "ui/kit/pages.h"
#include "ui/kit/periods.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace quorvane {

using namespace Ui;

Page* make_unit_screen(Shell& shell, int unit_id) { return make<UnitScreen>(shell, unit_id); }

UnitScreen::UnitScreen(Shell& shell, int unit_id) : Screen(shell), unit_id(unit_id), run_(game.run_serial) {}

void UnitScreen::refresh() {
    // Comes first, since the rebuilt field starts from unit->name: a name sent later would leave
    // the former one on show.
    send_name();
    const int offset = begin_rebuild();
    if (const Unit* unit = get_unit(game, unit_id)) {
        show({*this, *unit, *company_of_unit(game, unit_id), owns_unit(game, unit_id)});
    } else {
        Column* card = add_card();
        card->add(hbox())->add(back_button([this] { shell.pop_screen(); }));
        card->add(wrap_label("This business no longer exists."));
    }
    end_rebuild(offset);
}

// The order of the calls is the order on the page. Works have no period to choose, no tiles and no
// slots, so one card stands in for all of these.
void UnitScreen::show(const Business& business) {
    begin_head();
    add_header(business);
    _shut_card(business);
    begin_beside();
    if (business.unit.type.kind() == Db::Kind::WORKS) {
        add_heading("What it does");
        _utility_card(business);
    } else {
        add_choices(body->add(hbox(8)), PERIODS, period);
        add_tiles(business.unit);
        add_house_cards(business);
        add_slots(business);
    }
    begin_main();
    if (business.mine) add_close_button();
}

// --- Head ---

void UnitScreen::add_header(const Business& business) {
    const Unit& unit = business.unit;
    Column* card = add_card();
    // A long name needs a narrow card's whole width. In a wide one all stands beside the picture, so that a business
    // shows what to do next without a scroll.
    const bool narrow = !wide_columns();
    PictureView* art = IconView::art_node("buildings", unit.type, narrow ? 190 : 200); // as high as all figures
    Row* row = hbox(20);
    if (art && narrow) row->add(art);
    Column* facts = row->add(vbox(9))->pack(Pack::Centre);
    if (art && !narrow) row->add(art);

    Column* first = narrow ? card : facts;
    Row* top = first->add(hbox());
    top->add(back_button([this] { shell.pop_screen(); }));
    if (business.mine && !narrow) {
        add_name(business, top);
    } else {
        top->add(spacer());
        if (!business.mine) top->add(pill("SUBSIDIARY", PLUM));
        add_name(business, first);
    }
    // Only now, because in a narrow card the back button and the name went straight onto the card
    // and have to stand above this row. In a wide one they are within the facts, beside the
    // picture.
    card->add(row);
    const std::string place =
        fill("Plot %s  (traffic %.2fx)", place_label(game, unit.plot), plot_of(game, unit).traffic);
    facts->add(whole_row("Location", place, TEXT, narrow ? FONT_XS : FONT_S));
    if (business.mine && narrow) add_door(unit, facts);
    Row* merits = facts->add(hbox());
    merits->add(stars(unit_stars(unit), FONT_M));
    merits->add(spacer());
    if (business.mine && !narrow) add_door(unit, merits); // its own line would push the slots down
    merits->add(level_pill(unit_level(unit)));
    facts->add(meter(unit_level_progress(unit), LINK));
}

// The player's own business gets a field, another a title and a note. Typing only fills
// typed_name_; the business gets the name when the field is submitted or loses the focus, or from
// refresh() and left().
void UnitScreen::add_name(const Business& business, Control* into) {
    constexpr int LONGEST_NAME = 30;
    if (!business.mine) {
        into->add(wrap_title(business.unit.name));
        into->add(wrap_label(fill("Run by %s under its own CEO. You can watch it, but not steer it. merge the "
                                  "subsidiary back if you want direct control.",
                                  business.co.name.empty() ? "a subsidiary" : business.co.name),
                             FONT_XS, FAINT));
        return;
    }
    TextField* field = into->add(
        text_field(business.unit.name, [this](std::string text) { typed_name_ = std::move(text); }, LONGEST_NAME));
    FieldLook look = field->look();
    look.face = Face::Bold;
    field->set_look(look)->set_size_of_text(wide_columns() ? FONT_M : FONT_L); // there it shares a line
    const auto send = [this, field] {
        send_name();
        if (const Unit* unit = get_unit(game, unit_id)) field->set_text(unit->name); // a blank one is not taken
    };
    field->listen(field->submitted, [send](const std::string&) { send(); });
    field->listen(field->focus_lost, send);
}

// A field that goes with its page tells nobody, so the page keeps what was typed. After a load the id may be another
// business's.
void UnitScreen::send_name() {
    // Taking the text out leaves nothing behind, so a submit followed by the loss of focus renames
    // once, and a later refresh() or left() has nothing to send. A name from another run is
    // dropped here as well, not kept for later.
    const auto name = std::exchange(typed_name_, std::nullopt);
    if (name && run_ == game.run_serial) rename_unit(game, unit_id, *name);
}

void UnitScreen::add_door(const Unit& unit, Control* into) {
    const Db::Door& door = unit.type.spec().door;
    const std::string text = fill("%s  ›", door.text);
    if (door.what == Db::Behind::SHOWROOM)
        into->add(nav_button(text, [this] { shell.push_screen(make_showroom_screen(shell, unit_id)); }, two_columns()));
    if (door.what == Db::Behind::CASINO)
        into->add(
            nav_button(text, [this] { shell.push_screen(make_casino_screen(shell, unit_id, -1)); }, two_columns()));
}

// Called by add_house_cards() in one column and by add_slots() in two, so a page has it once.
void UnitScreen::add_floor_door(const Business& business, Control* into) {
    const Db::Door& door = business.unit.type.spec().door;
    if (business.mine && door.what == Db::Behind::CASINO)
        into->add(nav_button(
            std::string(door.text), [this] { shell.push_screen(make_casino_screen(shell, unit_id, -1)); },
            two_columns()));
}

// --- Figures ---

void UnitScreen::add_tiles(const Unit& unit) {
    constexpr double WORTH_COMPARING = 1000;
    const int months = period_months(period);
    const UnitBook window = unit_window(unit, months);
    // The months that the figures really cover, at least 1. With 12 months chosen and 30 in the
    // log it is 12, so an average of 500 a month is compared as 6000. With only 5 in the log it is
    // 5, the whole log, and add_tile() leaves the comparison out.
    const int span = std::max(std::min(months, static_cast<int>(unit.log.size())), 1);
    const UnitBook usual = average_month(unit);

    const bool wide = wide_columns();
    Control* tiles = wide ? static_cast<Control*>(make<Row>(8)) : make<Grid>(2, 12);
    body->add(tiles)->wide();
    // Hands the tile back so that the profit can get its note below. Without a monthly average, as
    // for upkeep and book value, no pill is shown.
    const auto add_tile = [&](std::string_view caption, double amount, Colour colour, double a_month = 0) {
        Column* tile = card();
        tiles->add(card_root(tile))->wide();
        tile->add(heading(caption));
        tile->add(title(fmt_money_short(amount), FONT_L, colour));
        // With all months together there is nothing to compare them with.
        const double average = months > 0 && span < std::ssize(unit.log) ? a_month * span : 0;
        if (std::abs(average) > WORTH_COMPARING)
            tile->add(change_pill("%s%.0f%% vs avg", amount, average))->fit_x(Fit::Begin);
        return tile;
    };
    add_tile("Revenue", window.revenue, LINK, usual.revenue);
    Column* profit = add_tile("Profit", window.net, money_color(window.net), usual.net);
    add_tile("Upkeep (mo)", charged_upkeep(game, unit), WARN);
    add_tile("Book value", unit.book, TEXT);
    const double counted = business_book(game, unit, months).net; // as the company's page names it
    const std::string sum = fmt_money_short(counted);
    // The texts are compared, not the amounts: a difference that the short form rounds away would
    // give a note repeating the figure above it.
    if (sum == fmt_money_short(window.net)) return;
    Label* note = wrap_label(fill("Less the market's cut, that is %s.", sum), FONT_XS, counted < 0 ? BAD : FAINT);
    if (!wide) {
        profit->add(note);
        return;
    }
    Row* below = body->add(hbox(24)); // the profit, which is the second of four
    below->add(spacer());
    below->add(note)->wide(3);
}

// --- Above the slots ---

void UnitScreen::add_house_cards(const Business& business) {
    const Unit& unit = business.unit;
    const Db::Kind kind = unit.type.kind();
    if (kind == Db::Kind::RESTAURANT) {
        // Good from 60, bad below 30. The number is cut, not rounded: 59.9 shows as 59 and is
        // still muted.
        const Colour colour = unit.rep >= 60 ? GOOD : unit.rep < 30 ? BAD : MUTED;
        add_card()->add(stat_row("Reputation", fill("%d / 100", static_cast<int>(unit.rep)), colour));
    }
    // What is more than a line begins below both columns and goes on in the second.
    if (kind == Db::Kind::BANK || kind == Db::Kind::HEAD_OFFICE || kind == Db::Kind::CORPORATE) begin_main();
    if (kind == Db::Kind::BANK) {
        add_heading("The book");
        _bank_overview(business);
    }
    if (!two_columns()) add_floor_door(business, body); // a wide window has room for it beside the slots' heading
    if (business.mine && kind == Db::Kind::HEAD_OFFICE) _salary_card(business);
    if (kind == Db::Kind::CORPORATE) {
        add_heading("What it does for the rest of the company");
        Column* card = add_card();
        card->add(wrap_label(std::string(Db::UTILITIES[unit.type].bonus), FONT_S, ACCENT));
        if (!unit.type.spec().bonus.empty())
            card->add(wrap_label("This applies from the day the doors open, whatever its streams below are doing.",
                                 FONT_XS, FAINT));
    }
    begin_beside();
    _book_bottom_line(business);
}

// --- Slots ---

namespace {

// Picks the function that fills one slot's card; kinds without their own get the menu's.
// add_slots() also compares the result with _store_slot to choose the columns, so a second kind
// returning it would be laid out as shelves too.
SlotCard* slot_card_of(Db::Kind kind) {
    switch (kind) {
    case Db::Kind::SHOP:
        return _store_slot;
    case Db::Kind::MAKER:
        return _prod_slot;
    case Db::Kind::LAB:
        return _lab_slot;
    case Db::Kind::HEAD_OFFICE:
        return _exec_slot;
    case Db::Kind::AI_LAB:
        return _ai_slot;
    case Db::Kind::SOCIAL:
        return _social_slot;
    case Db::Kind::AGENCY:
        return _agency_slot;
    default:
        return _menu_slot;
    }
}

std::string_view slots_heading(const BuildingType& type) {
    if (!type.spec().words.heading.empty()) return type.spec().words.heading;
    return type.kind() == Db::Kind::CORPORATE ? "Revenue streams" : "Slots";
}

} // namespace

void UnitScreen::add_slots(const Business& business) {
    SlotCard* slot_card = slot_card_of(business.unit.type.kind());
    begin_rows();
    // In two columns the heading shares a row with the casino's button. In one column head is body
    // itself, and add_house_cards() has already put that button above.
    Control* head = two_columns() ? static_cast<Control*>(body->add(hbox(18))) : body;
    head->add(heading(slots_heading(business.unit.type)))->fit_y(Fit::Centre);
    if (head != body) add_floor_door(business, head);
    // While a post is being filled, the appointment takes the place of the slot cards; in one
    // column the cards are still laid.
    if (two_columns() && business.mine && _exec_open >= 0) return _appointment(business);
    if (business.unit.slots.size() == 1) begin_main(); // a single one is as wide as a column
    Control* into = body;
    if (business.many_slots()) {
        // Shelves ask for two columns however many there are, other slots for one column each: 6
        // shelves get 2, 4 other slots get 4.
        const bool shelves = slot_card == _store_slot;
        if (business.mine && business.unit.type.kind() == Db::Kind::WELLNESS) body->add(training_note());
        into = body->add(grid(shelves ? 2 : static_cast<int>(business.unit.slots.size()), Cards::DOWN));
    }
    for (int slot = 0; slot < std::ssize(business.unit.slots); ++slot) {
        // Qualified, as the variable of the same name hides the function from here on.
        Column* card = Ui::card();
        into->add(card_root(card));
        slot_card(business, slot, card);
    }
}

// --- Closing ---

void UnitScreen::add_close_button() {
    if (!two_columns()) body->add(gap(12)); // a wide window shows a whole business, down to this button
    if (!_confirm_demolish) {
        body->add(danger_button("Close this business", then_refresh([this] { _confirm_demolish = true; })))
            ->set_min_height(TAP_S)
            ->set_size_of_text(FONT_S)
            ->fit_x(two_columns() ? Fit::Begin : Fit::Centre);
        return;
    }
    // The price can move while the question stands, so this part is kept current on its own. The
    // unit is looked up anew each time, and without one the part stays empty.
    keep_current(game, body->add(vbox()), [this](Column* part) {
        if (const Unit* unit = get_unit(game, unit_id))
            part->add(confirm_button(fill("Confirm: close and sell for %s", fmt_money(salvage_value(*unit))),
                                     [this] { close(); }));
    });
}

void UnitScreen::close() {
    Sfx::play("heavy");
    demolish(game, unit_id);
    shell.pop_screen();
}

} // namespace quorvane
