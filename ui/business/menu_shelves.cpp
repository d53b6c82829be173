// The slots of all buildings that pick from a fixed menu: gaming floors, loan desks, kitchens, rooms, screens, books,
// leases, software and programmes. One card serves them all; a table says how each trade speaks, and what it tells of
// its last month.

#include "base/text.h"
#include "catalogue/digital.h"
#include "catalogue/property.h"
#include "catalogue/venues.h"
#include "simulation/business/films.h"
#include "simulation/business/kitchens.h"
#include "simulation/business/shelves.h"
#include "simulation/state/business_state.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "ui/business/unit_cards.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

// Fills the card of one slot in a building that picks its use from a fixed menu. _menu_slot asks
// trade_of for the functions and words of the building's kind, prints the name and description,
// and lets the trade's add_figures function add the numbers of last month. In the player's own
// buildings add_choices follows with a chip for each assignable id, and a press on one goes
// through assign_slot and then_refresh. The figure functions look the product up by its id, so
// they run only for a slot whose line has a name.
Label* training_note() {
    return wrap_label("Skill climbs toward what the budget buys and rots without one. An untrained room still opens "
                      "its doors, for a fraction of the rate. A new use starts untrained.",
                      FONT_XS, FAINT);
}

namespace {

// The whole part of a percentage; sums of shares may lie a hair below it.
std::string percent(double share) { return fill("%d%%", share * 100 + 1e-6); }

// The caption is left to the caller, because revenue holds a take, a net result or plain takings
// depending on the trade, and it may be negative.
void add_result(Column* card, const char* caption, const UnitSlot& slot) {
    card->add(stat_row(caption, fmt_money(slot.revenue), money_color(slot.revenue)));
}

// --- What a line tells of its last month ---

void casino_floor(const Business& casino, int slot, Column* card) {
    const UnitSlot& line = casino.slot(slot);
    const Db::CasinoFloor& floor = Db::CASINO_FLOORS[line.product.id()];
    card->add(stat_row("House edge", fill("%.1f%%", floor.edge * 100)));
    // Variance is a fraction: 0.8 prints as ±80% and stays a warning, and anything above that
    // turns to the bad colour.
    card->add(stat_row("Swing", fill("±%.0f%% a month", floor.variance * 100), floor.variance > 0.8 ? BAD : WARN));
    card->add(separator());
    // At a casino these fields hold money and not units: sold is the sum wagered, made the take to
    // be expected from it, and revenue what really came in.
    card->add(stat_row("Wagered last month", fmt_money(line.sold)));
    card->add(stat_row("Expected take", fmt_money(line.made), MUTED));
    add_result(card, "Actual take", line);
}

void loan_desk(const Business& bank, int slot, Column* card) {
    const UnitSlot& line = bank.slot(slot);
    const Db::BankDesk& desk = Db::BANK_DESKS[line.product.id()];
    card->add(stat_row("Interest earned", fill("%.2f%% a month", desk.yield * 100)));
    card->add(stat_row("Defaults, good times", fill("%.2f%% a month", desk.default_rate * 100), MUTED));
    // Here sold is the money lent out through this desk, so it is formatted as money and not as a
    // count.
    card->add(stat_row("Allocated", fmt_money(line.sold)));
    add_result(card, "Net last month", line);
}

void kitchen_station(const Business& kitchen, int slot, Column* card) {
    const UnitSlot& line = kitchen.slot(slot);
    // Cafés and restaurants share this function, so the menu is taken from the building's own spec
    // before the dish is looked up in it.
    const Db::Dish& dish = Db::menu_of<Db::Dish>(kitchen.unit.type.spec())[line.product.id()];
    const Game& game = kitchen.page.game;
    if (kitchen_out_of_money(game, kitchen.co, kitchen.unit, line)) add_spent_money(kitchen, "ingredients", card);
    std::vector<std::string> inputs;
    for (const Db::Ingredient& input : dish.inputs)
        inputs.emplace_back(Db::pname(game.products, game.products.find(input.product)));
    card->add(stat_row("Uses", joined(inputs, ", ")));
    card->add(stat_row("Ticket", fmt_price(dish.ticket)));
    // In a kitchen sold counts the covers served and made those that guests wanted. The row turns
    // bad when util is under 0.6, but a month in which nobody came (made is 0) stays muted.
    card->add(whole_row("Covers last month", fill("%s of %s wanted", fmt_int(line.sold), fmt_int(line.made)),
                        line.util < 0.6 && line.made > 0 ? BAD : MUTED));
    const double takings = line.sold * dish.ticket;
    card->add(stat_row("Paid by guests", fmt_money(takings), takings > 0 ? GOOD : MUTED));
    // Revenue is already net of ingredients, so their cost is worked back from the takings: 100
    // covers at a ticket of 12 take 1,200, and with a revenue of 800 the row shows 400 spent, as a
    // negative.
    card->add(stat_row("Ingredients", fmt_money(-(takings - line.revenue)), takings > 0 ? BAD : MUTED));
    add_result(card, "Left after ingredients", line);
}

void wellness_room(const Business& house, int slot, Column* card) {
    const UnitSlot& room = house.slot(slot);
    // The format keeps only the whole part, and the tiny addend stops a skill of 0.29, which times
    // 100 lies just below 29, from showing as 28.
    card->add(stat_row("Therapist skill", fill("%d / 100", room.skill * 100 + 1e-6), LINK));
    card->add(meter(room.skill, LINK));
    add_result(card, "Takings last month", room);
    if (!house.mine) return;
    card->add(separator());
    card->add(label("Monthly training budget", FONT_S, MUTED));
    // The callback runs long after this function has returned, so it holds the page and the slot
    // number, never the house or the room, and set_lab_budget finds the slot again by unit id. The
    // budget moves in steps of 10,000 up to 300,000.
    card->add(stepper(room.budget, 10'000, house.page.then_refresh([&page = house.page, slot](double amount) {
        set_lab_budget(page.game, page.unit_id, slot, amount);
    }),
                      {.formatter = fmt_money, .max = 300'000}));
    if (!house.many_slots()) card->add(training_note()); // else it stands once above all of them
}

// Scales an appeal to between one and five whole stars: 1.0 becomes 2.7 and so 3 stars, 0.1 rounds
// to 0 and is lifted to 1, and 2.0 becomes 5.4 and is held at 5.
std::string _stars(double appeal) { return star_text(std::clamp(static_cast<int>(std::round(appeal * 2.7)), 1, 5)); }

void cinema_screen(const Business& cinema, int slot, Column* card) {
    const UnitSlot& screen = cinema.slot(slot);
    const Film& film = *film_by_id(cinema.page.game, screen.product.id());
    // Ages 0 and 1 both count as the opening month, and the same flag picks the distributor's cut,
    // so the words and the rate change together at age 2.
    const bool opening = film.age <= 1;
    card->add(stat_row("On release", opening ? "opening month" : fill("%d months", film.age)));
    const auto add_rating = [card](std::string_view name, double appeal, Colour colour) {
        Row* row = card->add(hbox(8));
        row->add(label(std::string(name), FONT_S, MUTED))->wide();
        row->add<Label>(_stars(appeal), FONT_S, colour); // not bold: that fills the empty stars
    };
    add_rating("Hype", film.hype, TEXT);
    // A film of age 0 has been seen by nobody, so only its hype is shown. Later the audience's
    // verdict is good if it at least matches the hype.
    if (film.age >= 1) add_rating("Audiences say", film.quality, film.quality >= film.hype ? GOOD : BAD);
    card->add(stat_row("Distributor's cut", percent(opening ? Db::CINEMA_CUT_NEW : Db::CINEMA_CUT_OLD)));
    add_result(card, "Take last month", screen);
}

// Serves insurers, funds and, as the default of Trade, every kind that trade_of doesn't list. Only
// the caption of the money in sold differs.
void book_line(const Business& house, int slot, Column* card) {
    const UnitSlot& line = house.slot(slot);
    card->add(stat_row(house.unit.type.kind() == Db::Kind::INSURER ? "Float allocated"
                       : house.unit.type.kind() == Db::Kind::FUND  ? "Under management"
                                                                   : "Turnover",
                       fmt_money(line.sold)));
    add_result(card, "Net last month", line);
}

void lease(const Business& building, int slot, Column* card) {
    const UnitSlot& floor = building.slot(slot);
    card->add(stat_row("Occupancy", percent(floor.util), floor.util >= 0.6 ? GOOD : WARN));
    card->add(meter(floor.util, LINK));
    add_result(card, "Takings last month", floor);
}

void software_product(const Business& studio, int slot, Column* card) {
    const UnitSlot& line = studio.slot(slot);
    // Below 1 the product is still being built. The early return leaves out adoption and billing,
    // which belong to a finished one.
    if (line.progress < 1) {
        const double burn = Db::SOFTWARE_PRODUCTS[line.product.id()].burn;
        // Ten tenths may add up to a hair less than the whole, and the product is not ready yet.
        const std::string done = percent(std::min(line.progress, 0.99));
        card->add(stat_row("In development", fill("%s  (%s/mo burn)", done, fmt_money(burn)), WARN));
        card->add(meter(line.progress, WARN));
        return;
    }
    card->add(stat_row("Adoption", percent(line.adopt) + " of full run-rate", LINK));
    card->add(meter(line.adopt, LINK));
    card->add(stat_row("Billed last month", fmt_money(line.revenue), GOOD));
}

void programme(const Business& network, int slot, Column* card) {
    // For a network audience is a share from 0 to 1 that can go straight into percent and meter,
    // unlike on a social feed, where the same field counts users.
    const UnitSlot& show = network.slot(slot);
    card->add(stat_row("Audience", percent(show.audience) + " of its ceiling", LINK));
    card->add(meter(show.audience, LINK));
    add_result(card, "Net last month", show);
}

// --- What each kind of business adds to the words of its row ---

struct Trade {
    SlotCard* add_figures = book_line;
    const char* hint = nullptr;   // on an empty slot
    const char* note = nullptr;   // on a filled one, below the chips
    const char* advice = nullptr; // on the first empty one
};

// The fields are filled by position, so a trade that has only advice must pass nullptr for hint
// and note first, as the cinema does. A null text is skipped when the card is drawn.
Trade trade_of(Db::Kind kind) {
    switch (kind) {
    case Db::Kind::CASINO:
        return {casino_floor};
    case Db::Kind::BANK:
        return {loan_desk};
    case Db::Kind::CAFE:
    case Db::Kind::RESTAURANT:
        return {kitchen_station, "Pick a cuisine to open this station."};
    case Db::Kind::WELLNESS:
        return {wellness_room};
    case Db::Kind::CINEMA:
        return {cinema_screen, nullptr, nullptr, "Films fade: book the newest each month."};
    case Db::Kind::FUND:
        return {book_line, nullptr, "Another mandate starts with no money under management."};
    case Db::Kind::LETTINGS:
    case Db::Kind::HOTEL:
        return {lease, nullptr, nullptr, "The dearer ones bring more, in a modest city, too."};
    case Db::Kind::HOUSING:
        return {lease};
    case Db::Kind::SOFTWARE:
        return {software_product, nullptr, "Changing product abandons the codebase and its customers."};
    case Db::Kind::TV:
        return {programme, nullptr, "A new schedule starts from zero viewers."};
    default:
        return {};
    }
}

// Falls back to general words when a building's spec names no slot. CORPORATE is static because a
// reference to it leaves the function.
const Db::SlotWords& words_of(const BuildingType& type) {
    static constexpr Db::SlotWords CORPORATE = {"", "Stream", "Unstaffed", "Open a stream", 2};
    return type.spec().words.slot.empty() ? CORPORATE : type.spec().words;
}

// Films are looked up in the game, everything else through line_text. A film of age 0 gets its
// stars alone, one of age 3 also "out 3 mo".
std::string chip_text(const Game& game, const BuildingType& type, std::string_view id) {
    const Film* film = type.kind() == Db::Kind::CINEMA ? film_by_id(game, id) : nullptr;
    if (!film) return std::string(line_text(type, id).name);
    return fill("%s   ·   hype %s%s", film->name, _stars(film->hype),
                film->age > 0 ? fill("   ·   out %d mo", film->age) : "");
}

void add_choices(const Business& business, int slot, Column* card, const Trade& trade) {
    UnitScreen& page = business.page;
    const Line& current = business.slot(slot).product;
    const Db::SlotWords& words = words_of(business.unit.type);
    // Among cards side by side short names share a line as their widths allow.
    const bool flows = page.two_columns() && business.unit.slots.size() > 1 && words.columns > 1;
    // Three layouts: chips as wide as their text that flow on, at most two columns in a wide
    // window, or on a narrow one the number of columns the trade asks for. In a flow the text
    // isn't clipped, since each chip has the width it needs.
    Control* chips = flows                ? static_cast<Control*>(make<Flow>(4, 8))
                     : page.two_columns() ? Ui::chips(std::min(2, words.columns))
                                          : grid(words.columns);
    card->add(chips)->wide();
    for (const std::string& id : assignable_for(page.game, business.unit)) {
        // The id is copied and the unit fetched anew at the press, so nothing here relies on the
        // state from when the card was drawn. If the unit is gone, the press does nothing.
        const auto choose = [&page, slot, id] {
            // Beginning anew what already runs would lose its progress.
            const Unit* unit = get_unit(page.game, page.unit_id);
            if (unit && !(unit->slots[static_cast<size_t>(slot)].product == id))
                assign_slot(page.game, page.unit_id, slot, id);
        };
        const std::string name = chip_text(page.game, business.unit.type, id);
        chips->add(chip(name, current == id, page.then_refresh(choose)))->set_text_clipped(!flows);
    }
    if (!current.empty() && trade.note) card->add(wrap_label(trade.note, FONT_XS, FAINT));
}

} // namespace

void _menu_slot(const Business& business, int slot, Column* card) {
    const BuildingType& type = business.unit.type;
    const std::string& id = business.slot(slot).product.id();
    const Trade trade = trade_of(type.kind());
    const Db::SlotWords& words = words_of(type);
    const Film* film = type.kind() == Db::Kind::CINEMA ? film_by_id(business.page.game, id) : nullptr;
    const LineText line = film ? LineText{film->name, {}} : line_text(type, id);

    // In a wide window both share a line, so that every desk is seen down to its last figure.
    Control* top = business.page.two_columns() ? static_cast<Control*>(card->add(hbox(18))) : card;
    top->add(label(fill("%s %d", words.slot, slot + 1), FONT_S, MUTED));
    const auto tell = [&] {
        // This replaces the captured card itself, so what follows here, and the choices added once
        // this has run, go into the new column.
        if (business.mine && business.unit.slots.size() == 1) card = business.page.go_on_beside(card);
        if (line.name.empty()) {
            card->add(label(std::string(words.empty), FONT_M, MUTED));
            const auto empty = [](const UnitSlot& each) { return each.product.empty(); };
            // Only the first empty slot gives the advice: with slot 0 filled and slots 1 and 2
            // empty, it stands on slot 1 alone.
            const bool first = std::ranges::find_if(business.unit.slots, empty) == business.unit.slots.begin() + slot;
            if (trade.hint && business.mine) card->add(wrap_label(trade.hint, FONT_XS, FAINT));
            if (trade.advice && business.mine && first) card->add(wrap_label(trade.advice, FONT_XS, FAINT));
            return;
        }
        card->add(wrap_title(std::string(line.name)));
        if (!line.desc.empty()) card->add(wrap_label(std::string(line.desc), FONT_XS, FAINT));
        trade.add_figures(business, slot, card);
    };
    // Both lambdas capture locals by reference, so they must be called before this function
    // returns and must not be stored.
    business.page.tell_and_press(tell, [&] {
        if (!business.mine) return;
        top->add(heading(words.choose))->fit_y(Fit::Centre);
        add_choices(business, slot, card, trade);
    });
}

} // namespace quorvane
