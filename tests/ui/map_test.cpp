/*
 * Tests the city map at two levels. Some tests use a bare CityView and check its arithmetic
 * between plots and screen points, its zoom and its camera limits. The others show a whole
 * MapScreen, send it touches or press its buttons, and read the cards, the game and the selected
 * plot. The game is the shared state: plots, cities and kept choices are often set directly, and
 * the page has to be shown or refreshed afterwards. A tap needs a map that was already laid out,
 * which is why map_page draws before it returns.
 */
#include "scene.h"

#include "simulation/business/building.h"
#include "simulation/founder/luxuries.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "ui/casino/casino_screen.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/pages.h"
#include "ui/kit/theme.h"
#include "ui/map/city_band.h"
#include "ui/map/map_screen.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numeric>
#include <set>

using namespace quorvane;

namespace {

// Corners, middles of the edges, and the centre
std::array<Vec2, 9> marked_cells(const CityView& view) {
    // The last column and row are one less than their count. Rounding down keeps the middle on a
    // whole cell: with 8 columns x is 7 and mx is 3, not 3.5.
    const double x = view.lattice().cols - 1, y = view.lattice().rows - 1;
    const double mx = std::floor(x / 2), my = std::floor(y / 2);
    return {Vec2{0, 0}, {x, 0}, {0, y}, {x, y}, {mx, 0}, {0, my}, {x, my}, {mx, y}, {mx, my}};
}

struct MapTest : PageTest {
    MapScreen* map_page() {
        auto* page = show<MapScreen>();
        draw();
        return page;
    }
    void draw() { picture_of(stage); }

    // Remembers where each finger was last, so that an event carries its movement as well as its
    // position. The memory is static and outlives a test, so a press may carry the way from an
    // earlier release. There is room for fingers 0 to 2.
    void touch(PointerEvent::Kind kind, Vec2 at, int finger = 0) {
        static std::array<Vec2, 3> last;
        stage.handle(
            PointerEvent{.kind = kind, .touch = true, .finger = finger, .position = at, .movement = at - last[finger]});
        last[finger] = at;
    }
    // Brings the plot into view first, then turns its number into a column and a row. With 8
    // columns and a first plot of 64, plot 83 is local 19, so column 3 in row 2. The plot must
    // belong to the city that the map shows.
    void tap(const MapScreen& page, int plot) {
        page.map->centre_on(plot);
        const int local = plot - page.map->lattice().first_plot, cols = page.map->lattice().cols;
        const Vec2 at = page.map->tile_to_screen(local % cols, local / cols);
        touch(PointerEvent::Press, at);
        touch(PointerEvent::Release, at);
        frames();
    }
    // Gives the index of the first plot that fits. Without a match it is the number of plots,
    // which is no valid index, so callers ask for something that is sure to exist.
    int plot_where(const std::function<bool(const Plot&)>& fits) {
        return static_cast<int>(std::ranges::find_if(game.plots, fits) - game.plots.begin());
    }
    // Searches anew at each call: once something is built on the plot, the next call gives
    // another.
    int free_plot() { return plot_where(&Plot::is_free); }
};

} // namespace

TEST_F(MapTest, a_full_city_tells_where_there_is_land) {
    // The distance from the start of the array is the plot's number. Giving the land to rival 0
    // fills the open cities only, so the others still have room to offer.
    for (Plot& plot : game.plots)
        if (city_open(game, city_of_plot(game, static_cast<int>(&plot - game.plots.data())))) plot.rival = 0;
    const MapScreen* page = map_page();
    EXPECT_TRUE(says("No free land is left in your cities. Close a business to make room, or open "));
    const std::vector<Button*> buttons = all_of<Button>(*shell.content);
    const auto go =
        std::ranges::find_if(buttons, [](const Button* each) { return each->text().starts_with("Go to "); });
    ASSERT_NE(go, buttons.end());
    (*go)->press();
    frames();
    EXPECT_FALSE(says("No free land"));
    EXPECT_TRUE(says("NOT YOUR CITY YET"));
    // The button must have led to a city with the cheapest license among the closed ones in
    // countries that are already open.
    for (int city = 0; city < std::ssize(game.cities); ++city)
        if (!city_open(game, city) && country_open(game, city_country(game, city))) {
            EXPECT_GE(city_licence_cost(game, city), city_licence_cost(game, page->map->city));
        }
}

TEST_F(MapTest, after_a_load_it_opens_where_the_newest_business_stands) {
    EXPECT_EQ(map_page()->map->city, 0);
    const int plot = plot_where([&](const Plot& each) { return each.is_free() && each.city > 0; });
    game.player().cash = 1e9;
    // Opened directly, since the business is to stand outside city 0, where the map opens by
    // default.
    game.cities[game.plots[plot].city].open = true;
    ASSERT_GT(build(game, "shop", plot), 0);
    EXPECT_EQ(map_page()->map->city, game.plots[plot].city);
    kept_choices(game).last_city = 0;
    EXPECT_EQ(map_page()->map->city, 0) << "unless another was looked at since";
}

TEST_F(MapTest, where_a_painting_ends_its_land_goes_on_in_the_shade) {
    auto* map = stage.root().add<IsoMap>(game);
    draw();
    // Only a painted city has an edge where the picture ends, so there is nothing to compare
    // without one.
    if (!map->lattice().painting) return;
    map->set_insets(300, 300);
    for (const double way : {1, -1}) {
        // Much farther than the map can go: the camera stops at its limit, with the edge of the
        // land in view. The area is read afterwards because it moves with the camera.
        map->pan({0, way * 5000});
        const Rect land = map->lattice().area;
        const Image seen = picture_of(stage);
        const auto greens = [&](double y) {
            std::vector<int> row;
            for (const Pixel& pixel : seen.row(int(y))) row.push_back(pixel.g);
            return row;
        };
        // A positive way shows the top edge and a negative one the bottom edge. Multiplying by way
        // then puts beyond outside the land and within inside it in both cases.
        const double edge = way > 0 ? land.y : land.bottom();
        const std::vector<int> beyond = greens(edge - 100 * way), within = greens(edge + 100 * way);
        EXPECT_GT(std::set(beyond.begin(), beyond.end()).size(), 10u) << "one flat colour";
        // Both rows have the same length, so their sums compare brightness: the land outside must
        // be at least a fifth darker.
        EXPECT_LT(std::reduce(beyond.begin(), beyond.end()), 0.8 * std::reduce(within.begin(), within.end()));
    }
}

TEST_F(MapTest, every_plot_is_found_where_it_is_drawn) {
    CityView view(game);
    view.set_view_size({720, 940});
    // The loop counts in view.city itself, so each round looks at another city.
    for (view.city = 0; view.city < std::ssize(game.cities); ++view.city)
        for (const double zoom : {0.6, 1.0, 1.6})
            for (const Vec2 cam : {Vec2{}, Vec2{-260, 180}}) {
                view.zoom = zoom;
                view.cam = cam;
                for (const Vec2 cell : marked_cells(view)) {
                    const Vec2 point = view.tile_to_screen(cell.x, cell.y), back = view.screen_to_tile(point);
                    EXPECT_NEAR(back.x, cell.x, 0.02);
                    EXPECT_NEAR(back.y, cell.y, 0.02);
                    // Plots are numbered row by row: with 8 columns the cell in column 7 of row 7
                    // is 63 past the first plot.
                    EXPECT_EQ(view.tile_at(point), view.lattice().first_plot + cell.y * view.lattice().cols + cell.x);
                }
            }
    EXPECT_EQ(view.tile_at(view.tile_to_screen(-1, 0)), -1);
}

TEST_F(MapTest, every_plot_can_be_brought_into_the_open_part) {
    CityView view(game);
    view.set_view_size({720, 940});
    view.set_insets(330, 200);
    for (view.city = 0; view.city < std::ssize(game.cities); ++view.city)
        for (const double zoom : {1.0, 1.35, 1.9}) {
            view.set_zoom(zoom);
            for (const Vec2 cell : marked_cells(view)) {
                // Corner plots are the hard case: the camera limits must reach far enough to bring
                // even these out from under the insets.
                view.centre_on(view.lattice().first_plot + int(cell.y) * view.lattice().cols + int(cell.x));
                EXPECT_TRUE(view.view_rect().contains(view.tile_to_screen(cell.x, cell.y))) << view.city;
            }
        }
}

TEST_F(MapTest, a_view_without_a_size_keeps_its_numbers) {
    CityView view(game);
    // There is no size yet to derive limits from, and the zoom must not be bent by that.
    view.set_zoom(1.2);
    EXPECT_EQ(view.zoom, 1.2);
    view.set_view_size({720, 940});
    // Runs into the camera limits of the larger view, so that the change of size has something to
    // correct.
    view.pan({5000, 5000});
    view.set_view_size({400, 300}); // turned: the camera follows its narrower limits
    EXPECT_LE(view.cam.x, view.cam_limits().right());
    EXPECT_LE(view.cam.y, view.cam_limits().bottom());

    view.set_view_size({720, 940});
    view.set_zoom(0);
    view.set_view_size({2000, 900}); // filled only by a larger painting
    EXPECT_GE(view.zoom, view.lattice().least_zoom);
}

TEST_F(MapTest, a_painted_city_always_has_the_same_traffic) {
    CityView view(game);
    view.set_view_size({720, 940});
    StreetTraffic first, second;
    if (!view.lattice().painting) {
        EXPECT_FALSE(first.step(view, 1)); // a drawn city has no cars, and so nothing to redraw
        return;
    }
    // Two fresh objects are asked for the same view and must place their cars alike, without
    // either having seen the other.
    EXPECT_FALSE(first.places(view).empty());
    second.places(view);
    for (int i = 0; i < StreetTraffic::TRAFFIC_CARS; ++i) EXPECT_EQ(first.cars()[i].t, second.cars()[i].t);
    // Time adds up between calls: the first 0.05 is too short to ask for a redraw, and the second
    // completes what is needed.
    EXPECT_FALSE(first.step(view, 0.05));
    EXPECT_TRUE(first.step(view, 0.05));
    EXPECT_NE(first.cars()[0].t, second.cars()[0].t);
    view.zoom = 0.5; // too far away to see them
    // Even a whole unit of time asks for no redraw while the cars can't be seen.
    EXPECT_FALSE(first.step(view, 1));
    EXPECT_TRUE(first.places(view).empty());
}

TEST_F(MapTest, only_a_press_and_release_on_one_plot_is_a_tap) {
    MapScreen* page = map_page();
    int pressed = -1;
    page->map->listen(page->map->plot_pressed, [&](int plot) { pressed = plot; });
    const Vec2 here = page->map->tile_to_screen(3, 3), there = page->map->tile_to_screen(5, 3);

    touch(PointerEvent::Press, here); // across the slop and back
    // Once the finger has gone 40 away the touch counts as a drag, and coming back to the start
    // doesn't turn it into a tap again.
    touch(PointerEvent::Move, here + Vec2{40, 0});
    touch(PointerEvent::Move, here);
    touch(PointerEvent::Release, here);
    touch(PointerEvent::Press, here); // two fingers
    touch(PointerEvent::Press, there, 1);
    const double zoom = page->map->zoom;
    // The second finger goes as far again from the first, so the distance and with it the zoom
    // double, up to the largest zoom allowed.
    touch(PointerEvent::Move, there + (there - here), 1);
    EXPECT_NEAR(page->map->zoom, std::min(zoom * 2, CityView::MAX_ZOOM), 1e-6);
    touch(PointerEvent::Release, here);
    touch(PointerEvent::Release, there + (there - here), 1);
    EXPECT_EQ(pressed, -1);

    page->map->set_zoom(1);
    touch(PointerEvent::Press, here); // two fingers on one spot
    touch(PointerEvent::Press, here + Vec2{0.1, 0}, 1);
    touch(PointerEvent::Move, here + Vec2{1.2, 0}, 1);
    // The fingers start 0.1 apart and end 1.2 apart. Taken literally that would be a zoom of 12,
    // so a start this close counts as a distance of 1.
    EXPECT_NEAR(page->map->zoom, 1.2, 1e-6);
    touch(PointerEvent::Release, here);
    touch(PointerEvent::Release, here + Vec2{1.2, 0}, 1);

    // Three fingers go down and are never lifted. The next press of finger 0 must still begin a
    // fresh tap and not join them as a pinch.
    for (const int finger : {0, 1, 2}) touch(PointerEvent::Press, here + Vec2{50.0 * finger, 0}, finger);
    tap(*page, free_plot()); // some desktops never tell that those were lifted
    EXPECT_EQ(pressed, free_plot());
    EXPECT_EQ(page->map->selected, pressed);
}

TEST_F(MapTest, a_badge_and_a_name_mean_the_building_that_they_float_above) {
    // Plot 26 is column 2 of row 3. The search goes on from there to the first plot where a shop
    // may stand.
    int plot = 26; // in the middle
    while (!can_build(game, "shop", plot)) ++plot;
    build(game, "shop", plot);
    for (const double zoom : {1.0, 1.35, 1.85, 2.6})
        for (const bool name : {false, true}) {
            IsoMap& map = *map_page()->map;
            map.set_zoom(zoom);
            map.centre_on(plot);
            draw();
            const double hw = map.lattice().hw;
            if (name && hw <= 118) continue; // none is written so small
            stage.frame(1);                  // the player looks at it
            // How far above the plot's own point the name or the middle of the badge floats. A
            // badge is 0.4 of hw wide, kept between 20 and 44: at an hw of 100 it is 40 wide and
            // its middle 44 + 20 = 64 up.
            const double above = name ? 0.76 * hw + 8 : 0.44 * hw + std::clamp(0.4 * hw, 20.0, 44.0) / 2;
            const Vec2 at = map.tile_to_screen(plot % 8, plot / 8) - Vec2{0, above};
            // The point must lie over another plot's ground. Otherwise the ground alone would
            // select the right plot, and the test would prove nothing about the badge.
            ASSERT_NE(map.tile_at(at), plot) << "the ground behind it";
            for (const auto kind : {PointerEvent::Press, PointerEvent::Release})
                touch(kind, at + map.global_rect().position());
            EXPECT_EQ(map.selected, plot) << (name ? "name" : "badge") << " at zoom " << zoom;
            if (name) continue;
            // Lies inside the square around the badge but outside its circle: at a width of 40 it
            // is 18 across and 18 down, about 25 from the middle, while the radius is 20. Such a
            // tap belongs to the ground.
            const double corner = 0.45 * std::clamp(0.4 * hw, 20.0, 44.0);
            const Vec2 beside = at + Vec2{corner, corner};
            for (const auto kind : {PointerEvent::Press, PointerEvent::Release})
                touch(kind, beside + map.global_rect().position());
            EXPECT_EQ(map.selected, map.tile_at(beside)) << "beside the round badge at zoom " << zoom;
        }
}

TEST_F(MapTest, a_second_tap_on_the_same_spot_opens_the_chosen_plot) {
    for (const double width : {720.0, 1153.0, 2048.0}) {
        stage.set_size({width, 1000});
        int tapped = 0;
        for (int gy = 0; gy < 8; ++gy)
            for (int gx = 0; gx < 8; ++gx) {
                MapScreen* page = map_page();
                stage.frame(1); // the player looks at it
                frames(60);     // whoever taps has seen the page
                const Vec2 at = page->map->tile_to_screen(gx, gy);
                // Skips the cells that lie under a card or button or out of view, since a touch
                // there wouldn't reach the map.
                if (stage.input.hit(at) == page->map) {
                    // Noted before the first tap, as the map may move once a plot is chosen.
                    const int plot = page->map->tile_at(at);
                    for (int tap = 0; tap < 2; ++tap) {
                        touch(PointerEvent::Press, at);
                        touch(PointerEvent::Release, at);
                        frames();
                    }
                    ++tapped;
                    EXPECT_NE(shell.stack.back(), page) << width << ": " << gx << ", " << gy;
                    EXPECT_EQ(page->map->selected, plot);
                }
                while (shell.pop_screen()) frames(1);
            }
        // Guards the check above: if most cells were covered, it would pass without having tested
        // much.
        EXPECT_GT(tapped, 40) << width;
    }
}

TEST_F(MapTest, zoom_holds_the_point_under_the_fingers_the_wheel_or_the_choice) {
    MapScreen* page = map_page();
    IsoMap& map = *page->map;
    // Notes which cell lies under the point, zooms, and expects the same cell there again. The
    // zoom must also have changed, or a button that did nothing would pass.
    const auto expect_held = [&](Vec2 point, const std::function<void()>& zoom) {
        const Vec2 before = map.screen_to_tile(point);
        const double from = map.zoom;
        zoom();
        EXPECT_NE(map.zoom, from);
        EXPECT_NEAR(map.screen_to_tile(point).x, before.x, 1e-6);
        EXPECT_NEAR(map.screen_to_tile(point).y, before.y, 1e-6);
    };
    const Vec2 here = map.tile_to_screen(2, 4);
    expect_held(here, [&] { stage.handle(PointerEvent{.kind = PointerEvent::Wheel, .position = here, .wheel = 2}); });
    expect_held(map.view_rect().centre(), [&] { press("+"); });
    tap(*page, free_plot());
    const int local = map.selected - map.lattice().first_plot;
    // With a plot chosen, the button holds that plot in place and no longer the middle of the
    // view.
    expect_held(map.tile_to_screen(local % 8, local / 8), [&] { press("+"); });

    touch(PointerEvent::Press, here - Vec2{50, 0});
    touch(PointerEvent::Press, here + Vec2{50, 0}, 1);
    // The distance shrinks from 100 to 60 while the midpoint ends where it began. Between the two
    // moves it is off by 10, so only the end is compared.
    expect_held(here, [&] {
        touch(PointerEvent::Move, here - Vec2{30, 0});
        touch(PointerEvent::Move, here + Vec2{30, 0}, 1);
    });
}

TEST_F(MapTest, a_plot_tells_what_stands_there_and_opens_at_the_second_tap) {
    const int shop_plot = free_plot();
    const int shop = build(game, "shop", shop_plot);
    ASSERT_GT(shop, 0);
    MapScreen* page = map_page();
    EXPECT_FALSE(page->plot_card->visible());

    tap(*page, shop_plot);
    EXPECT_TRUE(page->plot_card->visible());
    EXPECT_TRUE(says("0 / 2"));
    const int field = free_plot();
    // Of the 10,000 earned, 9,200 was sold as goods, so 800 went to the market alone. Taking that
    // from the net of 500 leaves -300.
    get_unit(game, build(game, "smallholding", field))->fin = {.revenue = 10'000, .net = 500};
    game.player().history = {{.goods_sold = 9200}};
    tap(*page, field);
    EXPECT_TRUE(says("-$300")) << "goods that only the market took";
    tap(*page, plot_where([](const Plot& plot) { return plot.rival >= 0; }));
    EXPECT_TRUE(says("trades here"));
    const int casino = plot_where([](const Plot& plot) { return plot.rival_kind == "casino"; });
    tap(*page, casino);
    press("Walk in and play");
    // The cast to a reference throws if another screen lies on top, so this also checks which one
    // was opened.
    EXPECT_EQ(dynamic_cast<CasinoScreen&>(*shell.stack.back()).rival_index, game.plots[casino].rival);
    shell.pop_screen();
    frames();

    const int empty = free_plot();
    game.plots[empty].traffic = 1.25;
    tap(*page, empty);
    EXPECT_TRUE(says("Plot " + plot_label(game, empty)));
    EXPECT_TRUE(says("Busy street"));
    tap(*page, empty);
    EXPECT_TRUE(says("Available cash"));
}

TEST_F(MapTest, a_home_waits_until_it_has_its_plot) {
    // Put into the collection without being bought. The value is needed for the price on the sell
    // button below.
    game.luxuries.push_back({.id = "townhouse", .value = 1e6});
    kept_choices(game).place_pending = "townhouse";
    MapScreen* page = map_page();
    const int plot = free_plot();
    tap(*page, plot);
    press("Place your " + std::string(luxury_spec("townhouse").name) + " here");
    EXPECT_EQ(game.plots[plot].estate, "townhouse");
    EXPECT_EQ(kept_choices(game).place_pending, "");
    press("Move it to another plot");
    EXPECT_TRUE(says("Now tap any empty plot"));
    press("Sell it for " + fmt_money(resale_value(game.luxuries[0])));
    EXPECT_TRUE(says("Empty land"));

    kept_choices(game).last_city = 3;
    // A new game forgets the choices of the last one. A last_city of -1 means that no city was
    // looked at yet.
    new_game(game, 8);
    EXPECT_EQ(kept_choices(game).place_pending, "");
    EXPECT_EQ(kept_choices(game).last_city, -1);
}

TEST_F(MapTest, of_two_homes_the_one_on_the_plot_is_entered) {
    int plot = -1;
    for (const char* home : {"townhouse", "home_hanging"}) {
        game.luxuries.push_back({.id = home, .value = 1e6});
        // Asked for again for each home, so in the end plot is where the second one stands.
        // Entering the first of the collection would be the mistake to catch.
        plot = free_plot();
        ASSERT_TRUE(place_luxury(game, home, plot));
    }
    tap(*map_page(), plot);
    press("Step inside");
    EXPECT_TRUE(says("Inside The Hanging Terraces"));
    shell.pop_screen();
    press("Open the garage  ·  0 parked");
    EXPECT_TRUE(says("The Hanging Terraces  ·  0 of"));
}

TEST_F(MapTest, a_home_without_a_plot_is_offered_land_where_there_is_some) {
    game.luxuries.push_back({.id = "home_hanging", .value = 1e6});
    kept_choices(game).place_pending = "home_hanging";
    map_page();
    EXPECT_TRUE(says("Tap free land, and your Hanging Terraces can stand there."));

    shell.pop_screen();
    const int plot = free_plot();
    // The home is still pending, but it has a plot now, and that alone must silence the offer of
    // land.
    ASSERT_TRUE(place_luxury(game, "home_hanging", plot)); // and is to move, which its own card says
    map_page();
    EXPECT_FALSE(says("Tap free land"));

    shell.pop_screen();
    game.plots[plot].estate.reset();
    // Fills what is left of city 0, so the pending home has no land there either.
    for (Plot& full : game.plots)
        if (full.city == 0 && full.is_free()) full.rival = 0;
    map_page();
    EXPECT_FALSE(says("Tap free land"));
    EXPECT_TRUE(says("No free land is left"));
    EXPECT_TRUE(says("Your Hanging Terraces needs no land.")) << "no license is bought for it";
}

TEST_F(MapTest, a_home_is_placed_in_open_cities_only) {
    game.luxuries.push_back({.id = "townhouse", .value = 1e6});
    kept_choices(game).place_pending = "townhouse";
    MapScreen* page = map_page();
    for (const bool open : {true, false}) {
        const int plot =
            plot_where([&](const Plot& each) { return each.is_free() && city_open(game, each.city) == open; });
        // Set directly rather than through a button, so the page must be refreshed and drawn
        // before its plots can be tapped.
        page->map->city = game.plots[plot].city;
        page->refresh();
        draw();
        tap(*page, plot);
        EXPECT_TRUE(says("Empty land"));
        // Both plots are free and get the same card. Only the offer to build the home depends on
        // the city being open.
        EXPECT_EQ(says("Place your"), open);
    }
}

// It stays below a table while a hand is played there.
TEST_F(MapTest, comes_up_in_the_theme_that_was_chosen_above_it) {
    const auto wear = [](const char* theme) {
        Ui::set_ui_theme(theme);
        Theme::install(Ui::make_theme());
    };
    for (const Vec2 size : {Vec2{720, 1280}, Vec2{1600, 1000}}) {
        stage.set_size(size);
        wear("modern_light");
        MapScreen* page = map_page();
        wear("modern_dark");
        // The old page changes its theme in place, while the next one is built in it from the
        // start. Any colour that restyling missed shows as a differing pixel.
        page->restyle();
        page->refresh();
        frames();
        const Image kept = picture_of(stage);
        map_page();
        frames();
        const Image fresh = picture_of(stage);
        EXPECT_TRUE(std::ranges::equal(kept.pixels(), fresh.pixels())) << size.x;
    }
    // The theme is shared by all pages, so later tests would otherwise start in the dark one.
    wear("modern_light");
}

TEST_F(MapTest, a_hasty_tap_sells_no_home) {
    game.luxuries.push_back({.id = "townhouse", .value = 1e6});
    const int plot = free_plot();
    ASSERT_TRUE(place_luxury(game, "townhouse", plot));
    tap(*map_page(), plot);
    // Sends real touches to the middle of the button, and looks it up each time because it may
    // have moved or been rebuilt. Only 6 frames follow, so the next tap comes in haste.
    const auto tap_on = [&](const std::string& text) {
        const Vec2 at = button(text)->global_rect().centre();
        touch(PointerEvent::Press, at);
        touch(PointerEvent::Release, at);
        frames(6);
    };
    const std::string sell = "Sell it for " + fmt_money(resale_value(game.luxuries[0]));
    frames(60); // the card was read
    tap_on("−");
    // Comes 6 frames after the tap before it and must be ignored. The same tap after 60 frames
    // sells the home.
    tap_on(sell);
    EXPECT_TRUE(owns_luxury(game, "townhouse"));
    frames(60);
    tap_on(sell);
    EXPECT_FALSE(owns_luxury(game, "townhouse"));
}

TEST_F(MapTest, cities_and_countries_are_bought_from_the_map) {
    MapScreen* page = map_page();
    press("Markets 1/5");
    EXPECT_TRUE(says("GERMANY"));
    EXPECT_TRUE(says("Needs "));
    game.player().cash = 1e12;
    page->refresh();
    frames();
    press("Open Germany");
    EXPECT_TRUE(country_open(game, "de"));
    const int leipzig = static_cast<int>(std::ranges::find(game.cities, "Leipzig", &City::name) - game.cities.begin());
    // Set so that going to another city has a filter to clear.
    page->map->filter_types.insert("shop");
    press("Leipzig");
    EXPECT_EQ(page->map->city, leipzig);
    EXPECT_FALSE(page->_cities_open);
    EXPECT_FALSE(page->map->filtering());
    press("Open Leipzig");
    EXPECT_TRUE(city_open(game, leipzig));
    EXPECT_TRUE(says("CITY VALUE"));
    EXPECT_EQ(kept_choices(game).last_city, leipzig);
}

TEST_F(MapTest, a_plots_card_stays_on_a_phone_below_the_offers) {
    constexpr double BETWEEN_THE_BARS = 1000;
    stage.set_size({720, BETWEEN_THE_BARS});
    MapScreen* page = map_page();
    // The first closed city in the list. Its name is what the button below is found by.
    const auto closed = std::ranges::find_if(game.cities, [](const City& city) { return !city.open; });
    press("Markets 1/5");
    press("USA");
    press(closed->name);
    tap(*page, plot_where([&](const Plot& plot) { return plot.city == page->map->city && plot.rival >= 0; }));
    EXPECT_TRUE(says("NOT YOUR CITY YET"));
    // Opens the offers while the card is showing. The two together must still leave the card's
    // lower edge within the stage.
    press("Markets 1/5");
    EXPECT_TRUE(says("NOT YOUR MARKET YET"));
    EXPECT_LE(page->plot_card->global_rect().bottom(), BETWEEN_THE_BARS);
}

TEST_F(MapTest, filters_spotlight_types_and_owners) {
    const int plot = free_plot();
    ASSERT_GT(build(game, "shop", plot), 0);
    MapScreen* page = map_page();
    // The second count is of the occupied plots, which is the total that the page shows.
    const int occupied = page->map->filter_counts().second;
    press("Filter");
    EXPECT_TRUE(says(std::to_string(occupied) + " of " + std::to_string(occupied) + " shown"));
    EXPECT_LT(button("Empty land")->global_rect().bottom(), stage.size().y) << "the guide sends newcomers there";
    press("Empty land");
    // The count leaves empty plots out, so choosing those alone gives 0. Adding "You" brings in
    // the one shop.
    EXPECT_TRUE(says("0 of " + std::to_string(occupied) + " shown"));
    press("You");
    EXPECT_TRUE(says("1 of "));
    press(Db::BUILDINGS["shop"].short_name);
    EXPECT_TRUE(page->map->passes_filter(plot));
    press("Show the map");
    // Three choices are active: empty land, the owner and the type. Closing the filter keeps them.
    EXPECT_TRUE(button("Filter  ·  3"));
    EXPECT_EQ(page->map->owner_key(plot), "you");
}

TEST_F(MapTest, a_city_of_nobody_is_worth_nothing) {
    // Clears the land and sets traffic and demand to 1, so that the numbers expected below follow
    // from the count of plots alone.
    for (Plot& plot : game.plots) plot.rival = -1, plot.traffic = 1;
    game.cities[0].demand = 1;
    Column* box = shell.content->add(Ui::vbox());
    build_city_band(box, game, 0);
    // There is no city 99: the call must add nothing, which leaves the band of city 0 as the only
    // child.
    build_city_band(box, game, 99);
    frames();
    EXPECT_EQ(box->child_count(), 1);
    EXPECT_TRUE(says("$0"));
    // The city has 64 plots, each counting 52 when traffic and demand are 1, so 3,328 in all.
    EXPECT_TRUE(says(fmt_count(64 * 52)));
}
