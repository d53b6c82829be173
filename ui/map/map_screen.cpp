/*
 * Builds the map page and keeps what lies over the map in step with the page's size. _build makes
 * the map first, because the controls, the card and the insets all refer to it, then hands the
 * overlay to fit_overlay. The heights of the controls and the card flow back to the map as insets.
 * A first tap on a plot selects it, shows its card and has the map make room; a second tap opens
 * the plot's page.
 */
#include "ui/map/map_screen.h"

#include "base/text.h"
#include "simulation/state/game.h"
#include "simulation/world/world.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/kit/sfx.h"

#include <algorithm>

namespace quorvane {

void MapScreen::_build() {
    Sfx::play("city");
    map = add<IsoMap>(game);
    map->fit_margin = 1.32;
    map->listen(map->plot_pressed, [this](int plot) { plot_tapped(plot); });
    const auto& units = game.player().units;
    // Starts in the city last looked at if that is open, else where the last business in the
    // player's list stands, else in the map's default city 0.
    if (const int last = kept_choices(game).last_city; city_open(game, last))
        map->city = last;
    else if (!units.empty())
        map->city = city_of_plot(game, units.back().plot);

    overlay_ = add<Margin>(OVERLAY_PAD);
    chrome_ = overlay_->add(Ui::vbox(8));
    chrome_->fit_y(Fit::Begin);
    build_chrome(chrome_);
    map->controls = chrome_;
    card_ = Ui::card();
    plot_card = overlay_->add(Ui::card_root(card_));
    plot_card->set_filter(PointerFilter::Stop)->fit_y(Fit::End)->hide();
    fit_overlay();

    // The card's height changes with its content and the controls' with the city row. Visibility
    // is heard too, since a hidden card must give its room back.
    listen(chrome_->hooks().resized, [this] { update_insets(); });
    listen(plot_card->hooks().resized, [this] { update_insets(); });
    listen(plot_card->hooks().visibility_changed, [this] { update_insets(); });
}

void MapScreen::build_chrome(Column* chrome) {
    buttons_ = chrome->add(Ui::hbox(8));
    add_buttons();
    if (game.cities.size() > 1) _city_row = chrome->add(Ui::vbox(8));
    // The band has to exist before the city row is filled, because _rebuild_city_row shows or
    // hides it.
    band_ = chrome->add(Ui::vbox(0));
    if (_city_row) _rebuild_city_row();
}

void MapScreen::add_buttons() {
    buttons_->clear();
    buttons_->add(Ui::back_button([this] { shell.pop_screen(); }));
    // The two steps undo each other: from 1 to 1.25 and back to 1, unless a zoom limit cuts one
    // short.
    buttons_->add(Ui::small_button("−", [this] { map->set_zoom(map->zoom / 1.25); }, 64));
    buttons_->add(Ui::small_button("+", [this] { map->set_zoom(map->zoom * 1.25); }, 64));
    buttons_->add(Ui::small_button("HQ", [this] { open_head_office(); }, 64));
    filter_chip_ =
        buttons_->add(Ui::chip("Filter", false, [this] { shell.push_screen(make_map_filter_screen(shell, *this)); }));
    filter_chip_->set_min_width(150);
}

// On wide pages the corners hold what lies over the map, so that the city is seen whole. On others it is as wide as
// other pages' columns, in the middle.
void MapScreen::fit_overlay() {
    // The size may be set before _build has made the overlay.
    if (!overlay_) return;
    // The page itself is wider than its place while the last margins still are.
    const double room = parent() ? std::min(width(), parent()->width()) : width();
    const bool in_corners = room >= SIDES_MIN;
    const double side = in_corners ? OVERLAY_PAD : std::max(OVERLAY_PAD, std::floor((room - Screen::MAX_BODY_W) / 2));
    // Half the room less two pads for each side leaves at least two pads free between the controls
    // and the card, once the outer margins are taken off.
    const double corner = in_corners ? std::min(490.0, std::floor(room / 2 - 2 * OVERLAY_PAD)) : 0;
    chrome_->set_min_width(corner);
    plot_card->set_min_width(corner);
    // Runs only when the layout changes kind. The band then moves between the overlay and the
    // controls' column, and in_corners_ must be set beforehand, as both rebuilds read it.
    if (in_corners != in_corners_) {
        in_corners_ = in_corners;
        chrome_->fit_x(in_corners ? Fit::Begin : Fit::Fill);
        plot_card->fit_x(in_corners ? Fit::End : Fit::Fill);
        (in_corners ? static_cast<Control*>(overlay_) : chrome_)->add(band_);
        band_->set_min_width(in_corners ? 340 : 0)
            ->fit_x(in_corners ? Fit::End : Fit::Fill)
            ->fit_y(in_corners ? Fit::Begin : Fit::Fill);
        rebuild_band();
        if (_city_row) _rebuild_city_row(); // in a corner it is as wide as its words
    }
    // Margins are kept as float, so the double is narrowed before comparing; unchanged margins are
    // not set again.
    if (overlay_->margins().left != static_cast<float>(side))
        overlay_->set_margins(side, OVERLAY_PAD, side, OVERLAY_PAD);
}

void MapScreen::update_insets() {
    // In corners nothing counts as covered. Otherwise the top loses the controls with a pad on
    // either side, and the bottom loses the card and one pad while it is visible.
    if (in_corners_)
        map->set_insets(0, 0);
    else
        map->set_insets(chrome_->height() + 2 * OVERLAY_PAD,
                        plot_card->visible() ? plot_card->height() + OVERLAY_PAD : 0);
}

void MapScreen::restyle() {
    StyleBox box = Ui::card_box();
    // The new box would bring its own margin, so the card's present one is carried over.
    box.margin = plot_card->style().margin;
    plot_card->set_style(box);
    add_buttons();
    if (_city_row) _rebuild_city_row();
}

void MapScreen::refresh() {
    map->redraw();
    show_filter_count();
    rebuild_band();
    if (_cities_open) _rebuild_city_row();
    // The card is built anew because pages opened from here can change what stands on the plot.
    rebuild_card();
}

// --- Filters ---

void MapScreen::show_filter_count() {
    const size_t chosen = map->filter_types.size() + map->filter_owners.size();
    filter_chip_->set_text(chosen ? fill("Filter  ·  %d", chosen) : "Filter");
}

void MapScreen::_toggle_key(std::set<std::string, std::less<>>& keys, const std::string& key) {
    // erase returns how many keys it removed; 0 means the key was not there, and it is added
    // instead.
    if (!keys.erase(key)) keys.insert(key);
    map->redraw();
    show_filter_count();
}

void MapScreen::_clear_filters() {
    map->filter_types.clear();
    map->filter_owners.clear();
    map->redraw();
    show_filter_count();
}

// --- Plots ---

void MapScreen::open_head_office() {
    const auto& units = game.player().units;
    const auto office = std::ranges::find(units, "hq", [](const Unit& unit) { return std::string_view(unit.type); });
    if (office == units.end())
        shell.toast(game.rules.no_building() ? "This run builds nothing, not even a head office."
                                             : "No head office yet. Build one on any empty plot.");
    else
        shell.push_screen(make_unit_screen(shell, office->id));
}

void MapScreen::plot_tapped(int plot) {
    // The map also sends the selected plot again for a quick second tap at the old spot, and that
    // ends up here too.
    if (plot == _selected) {
        open_plot(plot);
        return;
    }
    _selected = plot;
    rebuild_card();
    stage().layout(); // the card's height tells whether it lies over the plot
    Rect over = plot_card->global_rect();
    const Control* guide = in_corners_ ? nullptr : shell.tutorial_overlay();
    if (const Control* strip = guide ? guide->first_child() : nullptr) { // it rises above the card
        const double height = strip->height() + GUIDE_GAP;
        // Top and height change by the same amount, so the area grows upwards and its lower edge
        // stays.
        over.y -= height;
        over.h += height;
    }
    map->make_room(over);
}

void MapScreen::open_plot(int plot) {
    const int unit = game.plots[plot].unit;
    shell.push_screen(unit == -1 ? make_build_screen(shell, plot) : make_unit_screen(shell, unit));
}

Page* make_map_screen(Shell& shell) { return make<MapScreen>(shell); }

} // namespace quorvane
