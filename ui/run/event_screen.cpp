/*
 * Puts a pending event before the player and then shows what the answer changed, both on one page.
 * Each refresh redraws it, as the question while outcome is empty and as the result once it is
 * filled. The buttons of the question lead to answer, which resolves the event against the game,
 * stores the outcome and has the page shown again from the top. The texts come from the event's
 * spec, while the sums come from the running game.
 */
#include "ui/run/event_screen.h"

#include "base/text.h"
#include "simulation/founder/luxuries.h"
#include "simulation/markets/coins.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <cmath>

namespace quorvane {

using namespace Ui;

Page* make_event_screen(Shell& shell, std::string_view event) { return make<EventScreen>(shell, event); }

EventScreen::EventScreen(Shell& shell, std::string_view event)
    : Screen(shell, PageKind::Event), spec(event_spec(event)) {
    // Played here and not in refresh, so that redrawing the page does not repeat the sound.
    Sfx::play("notify");
}

void EventScreen::_build() { body->tall()->pack(Pack::Centre); }

void EventScreen::refresh() {
    const int offset = begin_rebuild();
    // The test asks whether an outcome exists, not what it holds, so an answer that changed
    // nothing still leads to the result. Early returns in either function are fine, because
    // end_rebuild is called here.
    outcome ? show_outcome() : show_question();
    end_rebuild(offset);
}

// --- The question ---

void EventScreen::show_question() {
    // Severity counts by itself: a crisis is drawn in BAD even when its nature is not negative.
    const bool bad = spec.nature == Db::Nature::NEGATIVE || spec.severity == "crisis";
    const Colour tint = bad ? BAD : ACCENT;
    Column* card = add_card();
    if (PictureView* art = IconView::banner("events", spec.id)) card->add(art);
    Row* top = card->add(hbox());
    top->add(pill(upper(spec.severity), tint));
    top->add(spacer());
    top->add(label(date_string(game), FONT_XS, FAINT));
    card->add(wrap_title(std::string(spec.title.empty() ? "Something happened" : spec.title)));
    if (const std::string name = target_name(); !name.empty()) card->add(wrap_label(name, FONT_S, tint));
    card->add(wrap_label(std::string(spec.body)));
    add_stakes(card, tint);

    begin_beside();
    if (spec.choices.empty()) {
        add_heading("Nothing to decide");
        Column* only = add_card();
        only->add(wrap_label("This one happens to you. There is no version of it you can talk your way out of."));
        only->add(primary_button("Get on with it", [this] { answer(0); }));
        return;
    }
    add_heading("What do you do?");
    // The position in spec.choices is the number that known_cost and answer work with, so it has
    // to advance once for every choice and the list may not be sorted or filtered here. Each
    // button captures its own copy, since the variable is gone by the time of the tap.
    int position = 0;
    for (const Db::EventChoice& choice : spec.choices) {
        Column* option = add_card();
        option->add(wrap_title(std::string(choice.label), FONT_M));
        option->add(wrap_label(std::string(choice.hint), FONT_XS, FAINT));
        const Funds cost = known_cost(game, position);
        // The two purses are tested apart. Costs of 500 and 0.4 give the company a row and the
        // player none.
        if (cost.company >= 1) option->add(stat_row("The company pays", fmt_money(cost.company), BAD));
        if (cost.personal >= 1) option->add(stat_row("You pay", fmt_money(cost.personal), BAD));
        // The page comes by itself, under a finger that may be busy elsewhere.
        option->add(nav_button("Do this", [this, position] { answer(position); }))->set_deliberate();
        ++position;
    }
}

void EventScreen::add_stakes(Column* card, Colour tint) {
    Row* row = card->add(hbox());
    switch (spec.purse) {
    case Db::Purse::COMPANY:
        row->add(pill("COMPANY CASH", LINK));
        break;
    case Db::Purse::PERSONAL:
        row->add(pill("YOUR OWN POCKET", WARN));
        break;
    case Db::Purse::BOTH:
        row->add(pill("COMPANY AND YOU", BAD));
        break;
    case Db::Purse::NEITHER:
        row->add(label("No money changes hands", FONT_S, FAINT));
        break;
    }
    const double at_risk = sum_at_risk(game);
    // Written as a negation so that a NaN leaves the row out too, along with zero and negative
    // sums.
    if (!(at_risk > 0)) return;
    card->add(separator());
    card->add(stat_row("At risk", fmt_money(at_risk), tint));
}

// Turns the target's id into a name by trying luxury, product and coin in that order. An id that
// fits none of them is shown as it stands, and without a pending event the name is empty, which
// drops its line from the card.
std::string EventScreen::target_name() const {
    if (!game.pending_event) return {};
    const std::string& target = game.pending_event->target;
    if (spec.needs == Db::Needs::LUXURY) return std::string(luxury_spec(target).name); // some are called like goods
    if (Db::is_product(game.products, target)) return std::string(Db::pname(game.products, game.products.find(target)));
    if (const Coin* coin = coin_by_id(game, target)) return coin->name;
    return target;
}

// Takes a position in spec.choices, or 0 where the event offers none. With no event pending there
// is nothing to resolve, so the page just closes.
void EventScreen::answer(int choice) {
    if (!game.pending_event) {
        shell.pop_screen();
        return;
    }
    // Has to be stored before the page is shown again, or refresh would draw the question once
    // more.
    outcome = resolve_event(game, choice);
    show_from_top();
}

// --- What came of it ---

void EventScreen::show_outcome() {
    constexpr double LEAST_SUM = 1000;
    // Compared with a strict "greater than", because exactly 0.5 would be printed as "+0 points";
    // 0.6 gets a row and reads "+1 points".
    constexpr double LEAST_REGARD = 0.5;
    const auto change = [](double by) { return (by > 0 ? "+" : "") + fmt_money(by); };
    const double worth = std::round(outcome->worth); // less than a dollar is no change
    const Colour tint = worth < 0 ? BAD : ACCENT;

    Column* head = add_card();
    head->add(hbox())->add(pill("WHAT HAPPENED", tint));
    head->add(wrap_title(std::string(spec.title)));
    for (const std::string& line : outcome->lines) head->add(wrap_label(line));

    begin_beside();
    Column* card = add_card();
    card->add(heading(worth > 0 ? "What it brought you" : "What it cost you"));
    // Counted after the heading, so an unchanged count further down means that no row was added.
    const int before = card->child_count();
    const std::pair<const char*, double> sums[] = {{"Company cash", outcome->cash},
                                                   {"Your own cash", outcome->personal},
                                                   {"Warehouse stock", outcome->stock},
                                                   {"Crypto holdings", outcome->crypto},
                                                   {"Shareholdings", outcome->holdings}};
    for (const auto& [name, by] : sums)
        if (std::abs(by) >= LEAST_SUM) card->add(stat_row(name, change(by), money_color(by)));
    if (std::abs(outcome->brand) > LEAST_REGARD)
        card->add(stat_row("Consumer regard", fill("%+.0f points", outcome->brand), money_color(outcome->brand)));
    // A sum too small for a row of its own still shows in the last one.
    const bool own_money = spec.purse == Db::Purse::PERSONAL || spec.purse == Db::Purse::BOTH;
    // Both tests are needed. A loss of 400 is too small for a row, but worth is then -400, and
    // saying that nothing moved would contradict the last row. Among the sentences the first match
    // wins: changed prices, then an empty purse of the player's own, then a lasting effect.
    if (card->child_count() == before && worth == 0)
        card->add(wrap_label(outcome->prices != 0
                                 ? "No money has moved yet. This one plays out over the months to come."
                             : own_money && game.personal_cash < 1 ? "No money has moved."
                             : outcome->lasting ? "Nothing has moved yet. This one plays out over the months to come."
                                                : "Nothing has moved."));
    card->add(separator());
    card->add(stat_row("Change in what you are worth", change(worth), tint, FONT_M));

    body->add(primary_button("Carry on", [this] { shell.pop_screen(); }));
}

} // namespace quorvane
