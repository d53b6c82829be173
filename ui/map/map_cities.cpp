/*
 * Moves the map between cities and sells access to closed countries and cities. The city row is a
 * handful of chips, a short summary or an unfolded list by country, and its buttons go through
 * show_city or unfold, which build the row anew. The band shows either the open city's figures or
 * the offer of its license. Locks, prices and buttons are worked out when they are built, so each
 * purchase has to rebuild whatever depends on it.
 */
#include "base/text.h"
#include "catalogue/world.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "ui/kit/flags.h"
#include "ui/kit/glyphs.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/sfx.h"
#include "ui/map/city_band.h"
#include "ui/map/map_screen.h"

#include <algorithm>

namespace quorvane {

namespace {

// Offers something that the company can buy, or says how much is missing.
void add_offer(const Game& game, Column* card, std::string_view name, double price, Ui::Callback buy) {
    // Cash equal to the price is enough. With 400 in cash and a price of 1000, the button is
    // disabled and asks for 600 more.
    if (game.cash() >= price)
        card->add(Ui::buy_button(fill("Open %s", name), std::move(buy), true))->set_deliberate();
    else
        card->add(Ui::small_button(fill("Needs %s more", fmt_money(price - game.cash()))))->set_disabled(true);
}

std::string_view named(std::string_view name, std::string_view otherwise) { return name.empty() ? otherwise : name; }

} // namespace

void MapScreen::show_city(int city) {
    _cities_open = false;
    // Choosing the city already shown only folds the list and keeps camera, selection and filters.
    // For another city, map->city must be set before the fit, which measures that city, and the
    // selection must be dropped before rebuild_card, which reads it. The zoom is passed as not
    // made by the player.
    if (city != map->city) {
        kept_choices(game).last_city = city;
        map->city = city;
        map->fit(map->fit_margin);
        map->set_zoom(START_ZOOM, false);
        map->selected = _selected = -1;
        rebuild_card();
        rebuild_band();
        _clear_filters();
    }
    _rebuild_city_row();
}

// --- The way to other cities ---

void MapScreen::_rebuild_city_row() {
    // Needs _city_row, which build_chrome makes only for a game with more than one city.
    _city_row->clear();
    // A phone has room for one offer above a plot's card.
    band_->set_visible(!_cities_open || country_open(game, _country_tab) || city_open(game, map->city));
    // Up to three cities all fit as chips, so this form comes first and _cities_open plays no part
    // in it.
    if (game.cities.size() <= 3) {
        Row* row = _city_row->add(Ui::hbox(8));
        for (int city = 0; city < std::ssize(game.cities); ++city)
            row->add(Ui::chip(game.cities[city].name, city == map->city, [this, city] { show_city(city); }));
        return;
    }
    if (_cities_open) {
        add_country_chips(_city_row);
        if (country_open(game, _country_tab))
            add_cities(_city_row->add(Ui::grid(3)), _country_tab);
        else
            add_closed_country(_city_row);
        return;
    }
    const std::string here(city_country(game, map->city));
    const auto is_open = [this](const Db::CountrySpec& country) { return country_open(game, country.id); };
    Row* row = _city_row->add(Ui::hbox(8));
    row->add(Ui::chip(
                 fill("Markets %d/%d", std::ranges::count_if(Db::COUNTRIES, is_open), Db::COUNTRIES.size()), false,
                 [this, here, is_open] {
                     // Leads to the first country that is still closed, or to the shown city's own
                     // country once all are open.
                     const auto closed = std::ranges::find_if_not(Db::COUNTRIES, is_open);
                     unfold(closed == Db::COUNTRIES.end() ? here : std::string(closed->id));
                 },
                 Flags::icon(here, false), false))
        ->set_text_clipped(!in_corners_);
    row->add(Ui::small_button(fill("%s   ▼  switch city (%d)", game.cities[map->city].name, game.cities.size()),
                              [this, here] { unfold(_country_tab.empty() ? here : _country_tab); }))
        ->set_size_of_text(Ui::FONT_XS)
        ->set_text_clipped(!in_corners_)
        ->wide(2);
}

// The country is taken by value, because the rebuild clears the row holding the button whose
// callback passed it in.
void MapScreen::unfold(std::string country) {
    _cities_open = true;
    _country_tab = std::move(country);
    _rebuild_city_row();
}

void MapScreen::add_country_chips(Column* list) {
    Row* row = list->add(Ui::hbox(6));
    for (const Db::CountrySpec& country : Db::COUNTRIES)
        row->add(Ui::chip(
                     std::string(country.short_name), country.id == _country_tab,
                     [this, id = std::string(country.id)] { unfold(id); },
                     Flags::icon(country.id, !country_open(game, country.id)), false))
            ->set_text_clipped(!in_corners_);
    row->add(Ui::chip("X", false,
                      [this] {
                          // _country_tab is left as it is, so the "switch city" button unfolds the
                          // same country next time.
                          _cities_open = false;
                          _rebuild_city_row();
                      }))
        ->set_text_clipped(!in_corners_)
        ->wide(0.5);
}

void MapScreen::add_cities(Control* list, std::string_view country) {
    // Closed cities get a lock but can still be chosen: show_city then brings up the band with the
    // offer of their license.
    for (int city = 0; city < std::ssize(game.cities); ++city)
        if (city_country(game, city) == country)
            list->add(Ui::chip(
                          game.cities[city].name, city == map->city, [this, city] { show_city(city); },
                          city_open(game, city) ? Picture() : Ui::lock_icon()))
                ->set_text_clipped(!in_corners_);
}

void MapScreen::add_closed_country(Column* list) {
    using namespace Ui;
    Column* card = Ui::card();
    list->add(card_root(card))->set_filter(PointerFilter::Stop);
    // Without building there is nothing to buy, so the card ends here with no price or button.
    if (game.rules.no_building()) {
        card->add(wrap_label("This scenario does not expand abroad.", FONT_XS, FAINT));
        return;
    }
    const Db::CountrySpec& country = Db::COUNTRIES[_country_tab];
    Row* head = card->add(hbox(10));
    head->add<PictureView>(Flags::icon(country.id, false))->set_min_size(42, 28)->fit_y(Fit::Centre);
    head->add(heading(country.name));
    card->add(label("NOT YOUR MARKET YET", FONT_XS, GOLD));
    card->add(wrap_label(std::string(country.desc)));
    const double price = country_entry_cost(game, country.id);
    card->add(stat_row("Entry", fmt_money(price), GOLD));
    card->add(wrap_label("Opening the market lets you license its cities one at a time, at the usual price. Your "
                         "measured market share re-bases against the larger world when it opens. Entry is worth "
                         "nothing on your books, and seldom comes back within ten years.",
                         FONT_XS, FAINT));
    // The id is copied into the callback. After the purchase the row is rebuilt first, which puts
    // the country's cities in place of this card and makes the band visible again; the band is
    // then filled anew.
    add_offer(game, card, named(country.name, "it"), price, [this, id = std::string(country.id)] {
        Sfx::play("cash");
        open_country(game, id);
        _rebuild_city_row();
        rebuild_band();
    });
}

// --- The city shown ---

void MapScreen::rebuild_band() {
    using namespace Ui;
    band_->clear();
    const int city = map->city;
    // An open city gets its figures and a closed one the offer. In a run without building a closed
    // city leaves the band empty.
    if (city_open(game, city)) {
        build_city_band(band_, game, city, in_corners_ ? 2 : 4);
    } else if (!game.rules.no_building()) {
        // A city number past the end gives an empty name, which named turns into "This city" or
        // "it".
        const std::string_view name = city < std::ssize(game.cities) ? game.cities[city].name : std::string_view();
        Column* card = Ui::card();
        band_->add(card_root(card));
        card->add(heading("Not your city yet"));
        card->add(wrap_label(fill("%s trades without you. Buying in opens every plot here, and is worth nothing on "
                                  "your books.",
                                  named(name, "This city"))));
        const double price = city_licence_cost(game, city);
        card->add(stat_row("License", fmt_money(price), GOLD));
        add_offer(game, card, named(name, "it"), price, [this, city] {
            Sfx::play("cash");
            open_city(game, city);
            rebuild_band();
            // The row is missing in a game with a single city, while the band is always there.
            if (_city_row) _rebuild_city_row();
        });
    }
    // Done last, so that it reaches the cards of either branch: a touch on them must not go on to
    // the map below.
    for (Control* card : band_->children()) card->set_filter(PointerFilter::Stop);
}

} // namespace quorvane
