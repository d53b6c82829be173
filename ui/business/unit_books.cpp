// What a building earned as a whole: a bank's book, a building that works by itself, and one whose desks must pay for
// it.

#include "base/text.h"
#include "catalogue/buildings.h"
#include "catalogue/corporate.h"
#include "catalogue/property.h"
#include "simulation/business/building.h"
#include "simulation/business/finance_houses.h"
#include "simulation/business/works.h"
#include "simulation/state/format.h"
#include "simulation/worth/valuation.h"
#include "ui/business/unit_cards.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

void _shut_card(const Business& business) {
    const Game& game = business.page.game;
    const int reopened = business.unit.idle_until; // in that month
    if (const int months = months_shut(game, business.unit); months > 0)
        business.page.add_card()->add(wrap_label(
            fill("! Shut after an event. It opens again in %s; until then it earns nothing and still pays its upkeep.",
                 counted(months, "month")),
            FONT_S, BAD));
    else if (reopened > 0 && reopened == game.months_elapsed)
        business.page.add_card()->add(wrap_label("It was shut last month after an event, and is open again."));
}

void _bank_overview(const Business& bank) {
    UnitScreen& page = bank.page;
    const Unit& unit = bank.unit;
    const double ratio = unit.capital / std::max(unit.loans, 1.0);
    Column* card = page.add_card();
    // What a bank without capital is told takes the room of two rows, so that its desks stay in sight.
    const auto [book, equity] = unit.frozen ? page.halves(card, 16) : Screen::Halves{card, card};
    book->add(stat_row("Deposits", fmt_money(unit.deposits)));
    book->add(stat_row("Loans out", fmt_money(unit.loans), LINK));
    equity->add(stat_row("Equity capital", fmt_money(unit.capital), GOLD));
    equity->add(stat_row("Capital ratio", fill("%.1f%%  (%.0f%% required)", ratio * 100, Db::BANK_CAPITAL_RATIO * 100),
                         unit.frozen ? BAD : GOOD));
    if (unit.frozen)
        card->add(wrap_label("Capital-constrained: the book cannot grow past what the equity stands behind. New "
                             "capital seldom comes back: close it.",
                             FONT_S, BAD));
    if (!bank.mine) return;

    const bool beside = page.two_columns();
    if (beside) {
        page.begin_beside();
        page.add_heading("Deposit rate");
        card = page.add_card();
    } else {
        card->add(separator());
        card->add(label("Deposit rate", FONT_S, MUTED));
    }
    const Db::BankRate& current = Db::bank_rate(unit.rate);
    Grid* rates = card->add(grid(3));
    for (const std::string_view id : Db::BANK_RATE_ORDER) {
        const auto choose = [&page, id] { set_bank_rate(page.game, page.unit_id, id); };
        rates->add(chip(std::string(Db::bank_rate(id).name), id == current.id, page.then_refresh(choose)));
    }
    const double interest = savers_interest(unit);
    card->add(wrap_label(interest > 0 ? fill("%s Savers get %s a month.", current.desc, fmt_money(interest))
                                      : std::string(current.desc),
                         FONT_XS, FAINT));

    if (!beside) card->add(separator());
    Row* injections = card->add(hbox(8));
    for (const int millions : {2, 10}) {
        const auto inject = [&page, millions] { inject_bank_capital(page.game, page.unit_id, millions * 1e6); };
        injections->add(buy_button(fill("Inject $%dM", millions), page.then_refresh(inject), beside))
            ->set_deliberate()
            ->wide();
    }
}

namespace {

// What a month left after the upkeep. Depreciation takes no money, and no advice rests on it.
double kept(const UnitBook& month) { return month.revenue - month.cogs - month.upkeep; }

// From what came in to what was kept, and on to the profit that the page shows above. In a wide window both stand side
// by side, so that the desks begin further up.
void add_costs(UnitScreen& page, Column* card, Row* income, const UnitBook& month, double size) {
    const auto [first, last] = page.halves(card);
    first->add(income);
    first->add(stat_row("Upkeep", fmt_money(-month.upkeep), BAD));
    if (first == last) card->add(separator());
    first->add(stat_row("Kept", fmt_money(kept(month)), money_color(kept(month)), size));
    if (first != last) last->pack(Pack::End);
    last->add(stat_row("Depreciation", fmt_money(-month.depreciation), BAD));
    const double level = first == last ? FONT_S : size; // with what was kept, where they share a line
    last->add(stat_row("Profit", fmt_money(month.net), money_color(month.net), level));
}

} // namespace

void _utility_card(const Business& business) {
    const Unit& unit = business.unit;
    const UnitBook month = unit_window(unit, 1);
    const std::string_view bonus = Db::UTILITIES[unit.type].bonus;
    Column* card = business.page.add_card();
    add_costs(business.page, card, stat_row("Took last month", fmt_money(month.revenue), MUTED), month, FONT_L);
    if (kept(month) < 0) card->add(wrap_label("It is costing more to stand here than it collects.", FONT_S, BAD));
    if (!bonus.empty()) card->add(wrap_label(std::string(bonus), FONT_S, ACCENT));
    card->add(wrap_label("Runs itself: no slots, no decisions. The effect applies from the day the doors open for as "
                         "long as you own it.",
                         FONT_XS, FAINT));
}

namespace {

bool claims_outgrow(const Unit& insurer) {
    return std::ranges::any_of(insurer.slots, [](const UnitSlot& line) { return line.revenue < 0; });
}

// Why a building whose desks are at work does not earn its upkeep.
std::string reason_of_loss(const Game& game, const Unit& unit, const UnitBook& month) {
    const bool endless_slump = game.rules.econ_bias() < 0;
    if (unit.type.kind() == Db::Kind::INSURER && (endless_slump || claims_outgrow(unit)))
        return "In a downturn claims outgrow the premiums, and good years seldom make up for it. Sell the site.";
    const auto outlook = corp_outlook(game, unit.type, unit.plot);
    if (!outlook) return "The money that they work with takes a year or two to come in, and earns less in a downturn.";
    if (endless_slump)
        return fill(
            "That is the slump, and this run has no boom to wait for. Selling the site costs as much as %s like "
            "this one.",
            counted(std::llround((unit.book - salvage_value(unit)) / -kept(month) + 0.5), "month"));
    if (unit.type.spec().scale == Db::Scale::UNITS)
        return "It earns more with each business that the company runs, and less in a downturn.";
    if (outlook->earns < month.upkeep)
        return "It would in a normal year, too: the land is too dear for what it earns here. Cheaper land would "
               "pay off in six years.";
    return "That is the cycle, not the building: the streams that pay best in a boom are the ones a downturn takes "
           "most from. Wait it out.";
}

// What there is to do about a month like that; nothing where all is well.
Label* advice(const Game& game, const Unit& unit, const UnitBook& month) {
    const auto idle = std::ranges::count_if(unit.slots, [](const UnitSlot& slot) { return slot.product.empty(); });
    if (idle > 0 && unit.type.kind() == Db::Kind::INSURER && !insurance_pays(game, unit))
        return kept(month) < 0 && claims_outgrow(unit) ? wrap_label(reason_of_loss(game, unit, month), FONT_XS, FAINT)
                                                       : nullptr;
    if (idle > 0)
        return wrap_label(fill("%d of these %d desks %s empty. Upkeep is charged in full either way, and opening a "
                               "stream costs nothing and starts the same month.",
                               idle, unit.slots.size(), idle == 1 ? "is" : "are"),
                          FONT_S, WARN);
    if (repeats_stream(unit))
        return wrap_label(fill("The same stream draws only %.0f%% as much at each further desk. Open a different one "
                               "there.",
                               Db::CORP_DUP_FALLOFF * 100),
                          FONT_S, WARN);
    // A stream opened today has drawn nothing yet.
    if (kept(month) < 0 && std::ranges::all_of(unit.slots, [](const UnitSlot& slot) { return slot.sold > 0; }))
        return wrap_label(
            fill("Every desk is running and it still costs more than it makes. %s", reason_of_loss(game, unit, month)),
            FONT_XS, FAINT);
    return nullptr;
}

} // namespace

void _book_bottom_line(const Business& business) {
    const Unit& unit = business.unit;
    if (!unit.type.is({Db::Kind::CORPORATE, Db::Kind::INSURER, Db::Kind::FUND})) return;
    const bool beside = unit.type.kind() == Db::Kind::CORPORATE; // what it does for the company
    if (!beside) business.page.begin_main();
    const UnitBook month = unit_window(unit, 1);
    Column* card = business.page.add_card();
    card->add(heading("This building, last month"));
    add_costs(business.page, card, stat_row("Streams earned", fmt_money(month.revenue - month.cogs)), month, FONT_S);
    Label* note = advice(business.page.game, unit, month);
    // The desks stand below in a wide window and must not move as the last one is staffed: the note keeps its room, or
    // has a card of its own that is lower than this one.
    constexpr double NOTE_ROOM = 2 * LINE_HEIGHT * FONT_S;
    if (!beside && note)
        card = business.page.go_on_beside(card);
    else if (business.page.two_columns() && note)
        card = card->add(vbox())->set_min_height(NOTE_ROOM);
    else if (business.page.two_columns() && beside)
        business.page.body->add<Control>()->set_min_height(NOTE_ROOM + card->spacing() - Cards::DOWN);
    if (note) card->add(note);
}

} // namespace quorvane
