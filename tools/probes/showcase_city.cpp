/*
 * Leads the game through its tabs, city map, building pages and list of countries, and has the
 * gallery take a picture at each stop. show_city runs the tabs, the map and the building pages in
 * that order on one shared Gallery; show_world is a walk of its own that stages buildings on city
 * plots, checks the country list and times map redraws. Pages which a step pushes itself are
 * popped by that same step. Changes to the game mostly stay; only the plots borrowed in
 * show_world, and the units built on them, are put back.
 */
#include "tools/probes/showcase.h"

#include "base/clock.h"
#include "catalogue/buildings.h"
#include "scene/window.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/goals/trophies.h"
#include "simulation/world/world.h"
#include "tools/smoke/smoke.h"
#include "ui/business/build_screen.h"
#include "ui/founder/founder_tab.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/pages.h"
#include "ui/map/map_screen.h"

#include <algorithm>
#include <array>

namespace quorvane {

namespace {

Task<> show_tabs(Gallery& gallery) {
    for (const char* tab : {"city", "ops", "market", "finance", "stocks", "lab", "founder"}) {
        gallery.shell.show_tab(tab);
        co_await gallery.shoot(tab);
    }
    auto* collection = make<FounderTab>(gallery.shell);
    collection->section = "collection";
    co_await gallery.show(collection, "founder_collection");
    // A game without covers gets one here, so the page pictured next has an entry; covers that
    // exist already are left alone.
    if (gallery.game.covers.empty())
        _issue_cover(gallery.game, "", "The quiet retailer who ended up owning half the high street");
    co_await gallery.show(make_story_screen(gallery.shell, "covers"), "story_covers");
}

// Each on the first plots of the city that are free.
int place_homes(Game& game, const City& city) {
    constexpr std::array<std::string_view, 10> HOMES = {"home_arcology", "home_crystal", "mansion_beverly", "penthouse",
                                                        "castle",        "chalet",       "island",          "manor",
                                                        "ranch",         "townhouse"};
    // Stays -1 when the city has no free plot at all.
    int first = -1;
    size_t home = 0;
    // Ends at the last plot of the city or once all ten homes stand, whichever comes first, so a
    // crowded city gets fewer of them.
    for (int i = 0; i < city.plot_count() && home < HOMES.size(); ++i) {
        const int plot = city.first_plot + i;
        if (game.plots[plot].unit != -1 || game.plots[plot].rival >= 0 || game.plots[plot].estate) continue;
        // The index moves on only when a plot takes a home, so a skipped plot costs none. With
        // plot 0 occupied and plots 1 and 2 free, plot 1 gets home_arcology and plot 2
        // home_crystal.
        game.plots[plot].estate = HOMES[home++];
        if (first < 0) first = plot;
    }
    return first;
}

Task<> show_map(Gallery& gallery) {
    Game& game = gallery.game;
    // Relies on the player owning at least one unit; the plot of the first one decides which city
    // is shown.
    const int store = game.player().units.front().plot;
    const int city = city_of_plot(game, store);
    kept_choices(game).last_city = city;
    gallery.shell.show_tab("city");
    auto* page = make<MapScreen>(gallery.shell);
    gallery.shell.push_screen(page);
    co_await gallery.shoot("map_iso");
    page->map->set_zoom(0.8);
    page->map->selected = store;
    page->refresh();
    co_await gallery.shoot("map_zoom");
    // Nothing is chosen any more: its card would cover what is shown.
    page->map->selected = -1;
    page->refresh();
    // Zoom comes first and centring second, so the plot is centred at the scale the picture is
    // taken with.
    const auto look_at = [page](int plot, double zoom) {
        page->map->set_zoom(zoom);
        page->map->centre_on(plot);
    };
    look_at(store, 2);
    co_await gallery.shoot("map_badges");
    // The homes are written straight onto the plots without being bought, and stay there after
    // this step.
    const int home = place_homes(game, game.cities[city]);
    look_at(home, 1.5);
    co_await gallery.shoot("map_estates");
    look_at(home, 2.4);
    co_await gallery.shoot("map_home_badge");
    gallery.shell.pop_screen();
}

Task<> show_building(Gallery& gallery) {
    Main& shell = gallery.shell;
    shell.push_screen(make_unit_screen(shell, gallery.store));
    co_await gallery.shoot("unit_store");
    co_await gallery.show(make_product_picker(shell, gallery.store, 2), "product_picker");
    shell.pop_screen();

    // The second plot in the order of traffic, so at least two must be open. Both build pages
    // below use it, and nothing is built on it.
    const int plot = open_plots(gallery.game, Traffic::BUSIEST_FIRST)[1];
    auto* all = make<BuildScreen>(shell, plot);
    shell.push_screen(all);
    co_await gallery.shoot("build");
    all->cat_filter = "Prestige";
    co_await gallery.shoot_at(all, 6400, "build_prestige");
    shell.pop_screen();
    auto* retail = make<BuildScreen>(shell, plot);
    // Set before the push, so the first picture is already filtered; the page above had to be shot
    // unfiltered before its filter was set.
    retail->cat_filter = "Retail";
    shell.push_screen(retail);
    co_await gallery.shoot("build_retail");
    co_await gallery.shoot_at(retail, 900, "build_retail_down");
    shell.pop_screen();
    auto* fortune = make<FounderTab>(shell);
    fortune->section = "money";
    co_await gallery.show(fortune, "founder_fortune");
}

// Plots as they were before somebody built on them for a picture.
class BorrowedPlots {
  public:
    // Keeps a reference only, so the game must outlive this object.
    explicit BorrowedPlots(Game& game) : game_(game) {}
    // Puts plots and the player's units back, but not the cash spent on building. The id of a new
    // unit is read from the plot before the plot is overwritten, for nothing else here remembers
    // it. Plots are restored in the order they were taken, so each may be taken only once: a
    // second note would hold the blanked plot and win.
    ~BorrowedPlots() {
        for (const auto& [plot, before] : noted_) {
            // A building that stood here before keeps its unit in the player's list all the while;
            // only the id that the plot carries now is erased, and only if it differs from the old
            // one.
            const int built = game_.plots[plot].unit;
            if (built != before.unit)
                std::erase_if(game_.player().units, [=](const Unit& unit) { return unit.id == built; });
            game_.plots[plot] = before;
        }
    }
    // Notes a copy first and then blanks the plot except for traffic and city, so build finds no
    // earlier owner on it. The reference returned lets the caller write to the blank plot.
    Plot& take(int plot) {
        noted_.emplace_back(plot, game_.plots[plot]);
        game_.plots[plot] = Plot{.traffic = game_.plots[plot].traffic, .city = game_.plots[plot].city};
        return game_.plots[plot];
    }

  private:
    Game& game_;
    std::vector<std::pair<int, Plot>> noted_;
};

Task<> time_map(IsoMap& map, int plots) {
    constexpr int FRAMES = 60;
    // With pacing on, the waiting between frames would be measured too. It is not switched on
    // again here.
    if (Window* window = Window::current()) window->set_pacing(false);
    const int64_t start = monotonic_microseconds();
    for (int frame = 0; frame < FRAMES; ++frame) {
        map.redraw();
        co_await next_frame();
    }
    const double elapsed = double(monotonic_microseconds() - start) / 1000;
    say("=== MAP FRAME: %.2f ms/frame over %d frames (%d plots) ===", elapsed / FRAMES, FRAMES, plots);
}

} // namespace

Task<> show_city(Gallery& gallery) {
    co_await show_tabs(gallery);
    co_await show_map(gallery);
    co_await show_building(gallery);
}

Task<> show_world(Gallery& gallery) {
    constexpr std::array<std::string_view, 6> SEATS = {"skyscraper", "colony", "shop", "resort", "vault", "hq"};
    Game& game = gallery.game;
    gallery.shell.show_tab("city");
    auto* page = make<MapScreen>(gallery.shell);
    gallery.shell.push_screen(page);
    co_await settle();
    co_await gallery.shoot("city_map");

    {
        // Lives only inside these braces, so the staged buildings are gone before the map is timed
        // below.
        BorrowedPlots borrowed(game);
        const City& city = game.cities[page->map->city];
        // Plots are numbered row by row: with first_plot 100 and 12 columns, column 3 of row 5 is
        // 100 + 60 + 3 = 163.
        const auto plot_at = [&city](int column, int row) { return city.first_plot + row * city.cols + column; };
        const int row = city.rows / 2;
        for (int i = 0; i < static_cast<int>(SEATS.size()); ++i) {
            // Six seats fill two rows of three: i = 4 gives column 4 of the second row.
            const int plot = plot_at(3 + i % 3, row + i / 3);
            borrowed.take(plot);
            // Raised to twice the price where it is lower, never reduced, and done anew before
            // each building because the last one may have used it up.
            game.player().cash = std::max(game.cash(), 2 * Db::BUILDINGS[SEATS[i]].cost);
            build(game, SEATS[i], plot);
        }
        // An estate is a mark on the plot and not a unit, so putting the plot back is enough to
        // remove it.
        borrowed.take(plot_at(6, row + 1)).estate = "townhouse";
        page->map->centre_on(plot_at(4, row));
        page->map->set_zoom(1.5);
        page->refresh();

        Button* markets = page->_city_row ? SmokeTest::_find_button(page->_city_row, "Markets") : nullptr;
        gallery.need(markets, "the map has no way into other countries");
        if (markets) markets->press();
        gallery.need(page->_cities_open, "the list of countries did not open");
        // The entry picture is meant to show a country that can still be bought, which an open one
        // would not.
        gallery.need(!country_open(game, page->_country_tab), "the country shown first is open already");
        say("    entry pill -> %s (shut, buyable)", page->_country_tab);
        co_await gallery.shoot("world_entry");
        for (const auto& [country, label] : {std::pair("jp", "world_switch"), std::pair("usa", "world_cities")}) {
            page->_country_tab = country;
            // The country is set directly instead of by a press, so the row has to be rebuilt by
            // hand.
            page->_rebuild_city_row();
            co_await gallery.shoot(label);
        }
        page->_cities_open = false;
        page->_rebuild_city_row();
        co_await gallery.shoot("city_seats");
    }
    page->map->fit();
    co_await time_map(*page->map, game.cities[page->map->city].plot_count());
    gallery.shell.pop_screen();
}

} // namespace quorvane
