// Do the cars of a dealership stand on its floor, follow what it sells, and stay where they are put?
#include "catalogue/cars.h"
#include "catalogue/showroom.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/business/showroom.h"
#include "simulation/founder/luxuries.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/state/format.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/collection/showroom_screen.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Where the page shows them; its floor reaches beyond it.
void tell_spots(const ShowroomScreen& page) {
    // The page must have a floor; probe tests for it before calling.
    const ShowroomFloor& floor = *page._floor;
    int off = 0;
    const std::vector<std::string_view> cars = page.stock();
    for (size_t spot = 0; spot < cars.size(); ++spot) {
        // A car with neither a webp nor a png image is passed over and does not count as off
        // screen.
        if (!has_packaged(fill("cars_iso/%s.webp", cars[spot])) && !has_packaged(fill("cars_iso/%s.png", cars[spot])))
            continue;
        const PieceArt art("cars_iso", cars[spot]);
        // The body's rectangle is relative to the floor, so the floor's position is added to
        // compare it with the page.
        const Rect car = art.body(floor._spot_rect(static_cast<int>(spot), art)).moved(floor.rect().position());
        // The whole body has to be inside; touching the edge still counts as on screen.
        const bool on = car.x >= 0 && car.y >= 0 && car.right() <= page.width() && car.bottom() <= page.height();
        off += !on;
        say("  spot %d: %s  %s", spot, rect_text(car), on ? "ON SCREEN" : "OFF SCREEN");
    }
    say("cars off screen: %d", off);
}

void pull_up(Game& game, const ShowroomScreen& page) {
    say("--- every car pulled up as far as it goes ---");
    // Each car keeps its x and asks for y = 0, so only its depth in the room changes.
    for (int spot = 0; spot < std::ssize(page.stock()); ++spot)
        set_showroom_spot(game, page.unit_id, spot, showroom_spot(game, page.unit_id, spot).x, 0);
    tell_spots(page);
    // Drops all poses, so the checks that follow do not start from cars that were pulled up.
    game.showroom_pose.clear();
}

void check_lines(Game& game, int unit) {
    // Writes both slots each time, so nothing of the case before is left when the stock is read.
    const auto stock_of = [&](std::string_view first, std::string_view second) {
        assign_slot(game, unit, 0, first);
        assign_slot(game, unit, 1, second);
        return showroom_stock(game, unit);
    };
    say("--- the floor follows the slots ---");
    say("  no lines stocked      -> %d cars", stock_of("", "").size());
    const std::vector<std::string_view> exotic = stock_of("exotic", "");
    const auto& models = Db::CAR_LINES["exotic"].cars;
    say("  exotic only           -> %d cars", exotic.size());
    // An empty stock would also print yes here, so this answer means something only together with
    // the count above it.
    say("  all of them exotic?      %s",
        std::ranges::all_of(exotic, [&](std::string_view car) { return models.contains(car); }) ? "yes" : "NO");
    say("  exotic + luxury       -> %d cars", stock_of("exotic", "car_luxury").size());
    say("  vans, few models      -> %d cars", stock_of("van", "").size());
    // Leaves exotic cars on the floor for the prices and the parking check that come next.
    stock_of("exotic", "");
}

void tell_prices(const Game& game, const ShowroomScreen& page) {
    say("--- what the floor is marked at ---");
    for (const std::string_view car : page.stock()) {
        const Db::LuxurySpec& spec = luxury_spec(car);
        // A car without a name is listed under its id.
        say("  %-26s collection %12s   floor %10s", spec.name.empty() ? car : spec.name, fmt_money(spec.cost),
            fmt_money(showroom_price(game, page.unit_id, car)));
    }
    std::vector<double> prices;
    // Runs over all cars of the catalogue and not only those in stock, to show the full spread of
    // prices. The catalogue must not be empty, since minmax needs at least one value.
    for (const Db::LuxurySpec& car : Db::CARS) prices.push_back(showroom_price(game, page.unit_id, car.id));
    const auto [lowest, highest] = std::ranges::minmax(prices);
    say("floor prices across all %d cars: %s .. %s", prices.size(), fmt_money(lowest), fmt_money(highest));
}

// Parks a car, saves, starts a new game over it and loads again. The new game in between matters:
// without it the pose would still be in memory and the check would pass even if saving lost it.
// Whatever slot 4 held before is overwritten.
void check_moving(Game& game, int unit) {
    constexpr int SLOT = 4;
    set_showroom_spot(game, unit, 0, 0.44, 0.55);
    const Db::ShowroomSpot parked = showroom_spot(game, unit, 0);
    save_game(game, SLOT);
    new_game(game, 4242);
    load_game(game, SLOT);
    const Db::ShowroomSpot after = showroom_spot(game, unit, 0);
    // A small tolerance, so that rounding on the way through the save is not taken for a loss.
    const bool kept = std::abs(parked.x - after.x) < 1e-5 && std::abs(parked.y - after.y) < 1e-5;
    say("parked at %.2f,%.2f -> after load %.2f,%.2f  %s", parked.x, parked.y, after.x, after.y,
        kept ? "KEPT" : "LOST");
    // A spot far outside the floor on both axes; the result is only printed for reading, not
    // judged.
    set_showroom_spot(game, unit, 1, 5, -3);
    const Db::ShowroomSpot clamped = showroom_spot(game, unit, 1);
    say("off-floor drag clamped to %.2f,%.2f", clamped.x, clamped.y);
}

Task<> probe(Main& shell) {
    Game& game = shell.game;
    new_game(game, 4242);
    game.player().cash += 500e6;
    const std::vector<int> plots = open_plots(game);
    const auto found = std::ranges::find_if(plots, [&](int plot) { return can_build(game, "dealer", plot); });
    // No plot gives -1, which is carried on as unit -1, and the checks further down are then left
    // out.
    const int plot = found == plots.end() ? -1 : *found;
    const int unit = plot < 0 ? -1 : build(game, "dealer", plot);
    say("plot: %d", plot);
    say("unit: %d", unit);

    auto* page = make<ShowroomScreen>(shell, unit);
    shell.push_screen(page);
    // Sizes and rectangles are read next, so the page first gets some frames to lay itself out.
    co_await frames(8);
    say("stock: %d", page->stock().size());
    say("screen size: %.0fx%.0f", page->width(), page->height());
    say("floor size:  %.0fx%.0f", page->_floor ? page->_floor->width() : 0, page->_floor ? page->_floor->height() : 0);
    say("room rect:   %s", rect_text(page->_floor ? page->_floor->_room_rect() : Rect{}));
    // The order counts: the spots are told with both lines in stock, check_lines then changes the
    // slots, and check_moving comes last because it replaces the whole game by a loaded one.
    if (unit > 0) {
        assign_slot(game, unit, 0, "exotic");
        assign_slot(game, unit, 1, "car_luxury");
        if (page->_floor) {
            tell_spots(*page);
            pull_up(game, *page);
        }
        check_lines(game, unit);
        tell_prices(game, *page);
        check_moving(game, unit);
    }
    shell.pop_screen();
    // Made from the unit's id after the load, so this page shows the loaded game.
    Page* business = make_unit_screen(shell, unit);
    shell.push_screen(business);
    co_await frames(6);
    // A button that is hidden counts as found as well.
    say("door on the dealership page: %s", find_button(*business, "showroom", Seen::ALSO_HIDDEN) ? "FOUND" : "MISSING");
    say("=== SHOWROOM PROBE DONE ===");
    // Ends with 0 whatever was found, so the outcome has to be read from the printed lines.
    quit(0);
}

} // namespace

// Hands the task to the stage and returns without waiting for it; the shell is held by reference
// and must live until the task has ended.
void ShowroomProbe::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
