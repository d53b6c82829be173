/*
 * Fills the card that belongs to the selected plot. rebuild_card picks the content by what stands
 * there, and with nothing selected it offers a way to free land, a hint for a home that waits for
 * a place, or no card at all. Buttons either push another page or change the game and call
 * rebuild_card again. The kept choice place_pending carries a home from the plot where a move was
 * started to the empty plot where it is set down.
 */
#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/production.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/game.h"
#include "simulation/world/world.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"
#include "ui/map/map_screen.h"

#include <algorithm>

namespace quorvane {

namespace {

std::string_view street_word(double traffic) {
    // Tested from the top, and each limit belongs to the better word: 1.0 is a "Busy street", 0.99
    // a "Quiet street", and anything below 0.7 a "Back lot".
    return traffic >= 1.3   ? "Prime corner"
           : traffic >= 1.0 ? "Busy street"
           : traffic >= 0.7 ? "Quiet street"
                            : "Back lot";
}

std::string_view home_name(std::string_view home, std::string_view otherwise) {
    const std::string_view name = luxury_spec(home).name;
    return name.empty() ? otherwise : name;
}

} // namespace

void MapScreen::rebuild_card() {
    card_->clear();
    // The two hints exclude each other: the first needs a city without free plots, the second one
    // that has some. When neither adds anything, the card is hidden.
    if (_selected == -1) {
        plot_card->set_visible(add_full_card() || add_waiting_home());
        return;
    }
    const Plot& plot = game.plots[_selected];
    if (plot.unit != -1) {
        add_unit_card(plot.unit);
    } else {
        add_plot_header(_selected);
        // The index is checked against the list here, and add_rival_card relies on that. A plot
        // whose number is out of range is treated as if no rival held it.
        if (plot.rival >= 0 && plot.rival < std::ssize(game.rivals))
            add_rival_card(_selected);
        else if (plot.estate && !plot.estate->empty())
            add_home_card(*plot.estate);
        else
            add_empty_card(_selected);
    }
    plot_card->show();
}

// A home that was bought and stands nowhere yet; "" without one.
std::string MapScreen::waiting_home() const {
    const std::string& home = kept_choices(game).place_pending;
    // The kept choice can outlast the home, so ownership is checked as well. A home that is being
    // moved still stands on its old plot and therefore does not count as waiting.
    if (!owns_luxury(game, home) || estate_plot(game, home) >= 0) return "";
    return std::string(without_article(home_name(home, "home")));
}

// Where there is land to build on, once the city shown has none left.
bool MapScreen::add_full_card() {
    // Speaks up only where the player could otherwise build: building is allowed, the city is open
    // and its last free plot is gone.
    if (game.rules.no_building() || !city_open(game, map->city) || !free_plots(game, game.cities[map->city]).empty())
        return false;
    if (const std::string home = waiting_home(); !home.empty())
        card_->add(Ui::wrap_label(fill("Your %s needs no land.", home)));
    // Always returns true, so that callers can add the text and report a filled card in one
    // statement. A negative city means there is nowhere to go, and no button is added.
    const auto offer = [this](std::string text, int city) {
        card_->add(Ui::wrap_label(std::move(text)));
        if (city >= 0)
            card_->add(
                Ui::nav_button(fill("Go to %s  ›", game.cities[city].name), [this, city] { show_city(city); }, true));
        return true;
    };
    const std::string& here = game.cities[map->city].name;
    // Free land in a city that is already open comes before paying for a new license.
    if (const std::vector<int> open = open_plots(game); !open.empty()) {
        const int city = city_of_plot(game, open.front());
        return offer(fill("No free land is left in %s. %s has some.", here, game.cities[city].name), city);
    }
    // With no closed city left the sentence ends after the advice to close a business; otherwise
    // the license and its short price are added to it.
    const int city = cheapest_closed_city(game);
    const std::string room = "No free land is left in your cities. Close a business to make room";
    if (city < 0) return offer(room + ".", city);
    return offer(
        fill("%s, or open %s for %s.", room, game.cities[city].name, fmt_money_short(city_licence_cost(game, city))),
        city);
}

bool MapScreen::add_waiting_home() {
    const std::string home = waiting_home();
    if (home.empty() || !city_open(game, map->city) || free_plots(game, game.cities[map->city]).empty()) return false;
    card_->add(Ui::wrap_label(fill("Tap free land, and your %s can stand there.", home)));
    return true;
}

void MapScreen::add_plot_header(int plot) {
    const double traffic = game.plots[plot].traffic;
    Row* row = card_->add(Ui::hbox(8));
    row->add(Ui::title(fill("Plot %s", plot_label(game, plot)), Ui::FONT_M));
    // The colour has its own limit: traffic of 1.25 reads "Busy street" and is already accented.
    row->add(Ui::pill(std::string(street_word(traffic)), traffic >= 1.2 ? Ui::ACCENT : Ui::MUTED));
}

void MapScreen::add_rival_card(int plot) {
    using namespace Ui;
    const std::string& rival = game.rivals[game.plots[plot].rival].name;
    if (game.plots[plot].rival_kind == "casino") {
        card_->add(title(fill("%s Casino", split(rival, ' ')[0]), FONT_M, Db::BUILDINGS["casino"].tint));
        card_->add(wrap_label("Someone else's house. Anything you lose here is genuinely gone, and anything you win "
                              "comes straight out of their earnings.",
                              FONT_XS, FAINT));
        card_->add(primary_button("Walk in and play", [this, plot] {
            // The list of rivals closes up when one leaves.
            const int house = game.plots[plot].rival;
            if (house != -1) shell.push_screen(make_casino_screen(shell, -1, house));
        }));
        return;
    }
    card_->add(wrap_title(fill("%s trades here", rival), FONT_M, PLUM));
    card_->add(
        wrap_label("Not for sale. The only way onto this corner is to buy the company that holds it.", FONT_XS, FAINT));
    // Captures the shell and not this page, because pop_screen takes the page away before
    // open_wealth is called.
    card_->add(nav_button("View on the exchange  ›", [&shell = shell] {
        shell.pop_screen();
        shell.open_wealth("holdings");
    }));
}

void MapScreen::add_home_card(const std::string& home) {
    using namespace Ui;
    card_->add(title(std::string(home_name(home, "Your home")), FONT_M, GOLD));
    card_->add(wrap_label("Yours. It earns nothing standing here, which is rather the point.", FONT_XS, FAINT));
    card_->add(
        solid_button("Step inside", GOLD, [this, home] { shell.push_screen(make_mansion_screen(shell, home)); }));
    card_->add(button(fill("Open the garage  ·  %d parked", cars_in_home(game, home).size()),
                      [this, home] { shell.push_screen(make_garage_screen(shell, home)); }));
    card_->add(button("Move it to another plot", [this, home] {
        // Only marks the home. It stays on this plot until place_luxury succeeds on another, and
        // the rebuild adds the hint below.
        kept_choices(game).place_pending = home;
        rebuild_card();
    }));
    if (kept_choices(game).place_pending == home)
        card_->add(wrap_label("Now tap any empty plot and place it there.", FONT_XS, ACCENT));
    // A home missing from the list of luxuries is priced at 0 instead of reading past the end.
    const auto owned = std::ranges::find(game.luxuries, home, &LuxuryEntry::id);
    const double price = owned == game.luxuries.end() ? 0 : resale_value(*owned);
    const auto sell = [this, home] {
        Sfx::play("sale");
        sell_luxury(game, home);
        rebuild_card();
    };
    // It lies where other plots have "Manage".
    card_->add(sell_button(fill("Sell it for %s", fmt_money(price)), sell, true))->set_deliberate();
}

void MapScreen::add_empty_card(int plot) {
    card_->add(Ui::label("Empty land", Ui::FONT_S, Ui::MUTED));
    const std::string& pending = kept_choices(game).place_pending;
    // Unlike waiting_home, this does not ask whether the home already stands somewhere, so it
    // serves a move as well as a first placing.
    const bool places_home = city_open(game, map->city) && !pending.empty() && owns_luxury(game, pending);
    if (places_home)
        card_->add(
            Ui::primary_button(fill("Place your %s here", without_article(home_name(pending, "home"))), [this, plot] {
                // Read again when pressed, since the choice may have changed since the card was
                // built. It is a reference, so clear() empties the kept choice itself, and only
                // after success: a refused home stays pending.
                std::string& home = kept_choices(game).place_pending;
                if (place_luxury(game, home, plot)) home.clear();
                rebuild_card();
            }));
    const auto build = [this, plot] { open_plot(plot); };
    card_->add(places_home ? Ui::button("Build here instead", build) : Ui::primary_button("Build here", build));
}

void MapScreen::add_unit_card(int unit_id) {
    using namespace Ui;
    const Unit* unit = get_unit(game, unit_id);
    if (!unit) return;
    const bool mine = owns_unit(game, unit_id);
    Row* row = card_->add(hbox(8));
    row->add(wrap_title(unit->name, FONT_M, mine ? unit->type.spec().tint : PLUM));
    if (!mine) row->add(pill("SUBSIDIARY", PLUM));
    // The player's own businesses take the figure from business_book, others straight from the
    // unit's own record.
    const double profit = (mine ? business_book(game, *unit, 1) : unit->fin).net; // as the company's page names it
    card_->add(stat_row("Profit & loss last month", fmt_money(profit), money_color(profit)));
    const int working = slots_working(*unit);
    // A shut business shows the months left in place of its slots. Otherwise anything short of all
    // slots, such as 3 / 4, is shown as a warning.
    if (const int months = months_shut(game, *unit); months > 0)
        card_->add(stat_row("Shut, opens again in", counted(months, "month"), BAD));
    else
        card_->add(stat_row("Slots working", fill("%d / %d", working, unit->slots.size()),
                            working == std::ssize(unit->slots) ? GOOD : WARN));
    // The plot is copied now, as _selected may differ by the time of the press.
    card_->add(primary_button("Manage", [this, plot = _selected] { open_plot(plot); }));
}

} // namespace quorvane
