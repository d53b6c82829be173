// Five places to save a run in, a hotel group's book, and maps on which a tap finds what was drawn.
#include "catalogue/buildings.h"
#include "catalogue/corporate.h"
#include "catalogue/world.h"
#include "simulation/business/shelves.h"
#include "simulation/business/works.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "tools/smoke/smoke.h"
#include "ui/map/iso_map.h"

#include <algorithm>
#include <cmath>
#include <memory>
#include <set>

namespace quorvane {

namespace {

// Drives the slot, hotel and map code through the one game the smoke test holds, reporting each
// expectation with t.check. The slot checks run first: they save the current run, start another
// over it and load the first one back, so what follows plays on in that reloaded run. The hotel
// checks then spend cash and play months, while the city and map checks only read the game, the
// latter through IsoMap objects of their own. The last part flips one flag and puts it back.
void save_slots(SmokeTest& t) {
    Game& game = t.game;
    game.no_autosave = true;
    // Saves left from before would fail the first check, which names no slot, so all of them are
    // emptied here.
    for (int slot = 0; slot < SAVE_SLOTS; ++slot) delete_slot(game, slot);
    t.check(!has_save(), "no slots to begin with");
    game.active_slot = 0;
    const std::string company = game.company_name();
    t.check(save_game(game, 0), "a run saves into slot 1");
    t.check(has_save(0), "and the slot reports itself used");
    t.check(!has_save(1), "without touching the next one");
    // A header that cannot be read becomes a blank SlotInfo, so the checks below can still run and
    // report instead of reading an empty optional.
    const SlotInfo info = slot_info(0).value_or(SlotInfo());
    t.check(info.company == company, "and says what is in it without being loaded (%s)", info.company);
    t.check(info.year > 0, "including the year");
    t.check(save_game(game, 2), "a second run saves into another slot");
    t.check(has_save(0) && has_save(2), "and both survive");
    // Slots 0 and 2 are taken by now. Starting the new run from slot 0 puts it in the one place
    // where it could overwrite the earlier run.
    game.active_slot = 0;
    new_game(game, 4242);
    t.check(game.active_slot != 0, "a new run takes a free slot instead of the one you are in (%d)",
            game.active_slot + 1);
    t.check(has_save(0), "so the earlier run is still there");
    // This also brings back the run the later checks play on, in place of the one started with
    // 4242.
    t.check(load_game(game, 0), "an older slot loads");
    t.check(game.active_slot == 0, "and becomes the slot being played");
    t.check(delete_slot(game, 2), "a slot deletes");
    t.check(!has_save(2), "and is gone");
    t.check(!slot_info(2), "header and all");
}

// A poor city would decide whether the book pays.
int best_plot_for(const SmokeTest& t, std::string_view building_type) {
    const std::vector<int> free = t._free_plots();
    // The outlook is read without a test, so building_type must be one that has an outlook on each
    // open plot.
    const auto keeps = [&](int plot) { return corp_outlook(t.game, building_type, plot)->keeps; };
    // Plots are compared by their keeps value. The first wins a tie, and an empty list gives
    // end(), which becomes -1.
    const auto best = std::ranges::max_element(free, {}, keeps);
    return best == free.end() ? -1 : *best;
}

// Measures three months of one building against each other: a mixed book, the same stream at each
// desk, and the mixed book again in a weak economy. The first result, good, is the yardstick for
// the other two, so it has to be taken first.
void hotel_group(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash += 4 * Db::BUILDINGS["hotel_group"].cost;
    const int plot = best_plot_for(t, "hotel_group");
    const int id = plot < 0 ? -1 : t.build_on("hotel_group", plot);
    if (!t.check(id > 0, "a hotel group can be built for the book checks")) return;
    // Looked up again at each use, so nothing here depends on the unit staying at one address
    // while months are played.
    const auto slots = [&]() -> std::vector<UnitSlot>& { return get_unit(game, id)->slots; };
    if (!t.check(slots().size() == 3, "a hotel group has three slots")) return;
    const auto open = std::ranges::count_if(slots(), [](const UnitSlot& slot) { return !slot.product.empty(); });
    t.check(open == 0, "it arrives with an empty book (%d of 3 open)", open);
    const auto& order = Db::CORP_LINE_ORDER["hotel_group"].lines;
    const auto book_all = [&](const std::vector<std::string>& lines) {
        // The remainder lets a short list go round: three lines fill desks 0, 1 and 2 in turn, a
        // single line fills all three. An empty list would divide by zero.
        for (size_t i = 0; i < 3; ++i) assign_slot(game, id, static_cast<int>(i), lines[i % lines.size()]);
    };
    const std::vector<std::string> one_of_each(order.begin(), order.end());
    book_all(one_of_each);
    std::set<std::string> lines;
    for (const UnitSlot& slot : slots()) lines.insert(slot.product.id());
    t.check(lines.size() == 3, "and the player can open one of each (%d)", lines.size());
    // The economy is set before each month, so a measurement starts from the stated level whatever
    // the last month did to it.
    const auto month_at = [&](double economy) {
        game.economy = economy;
        t.months(1);
        return get_unit(game, id)->revenue;
    };
    const double good = month_at(1);
    const double upkeep = unit_upkeep(game, *get_unit(game, id));
    t.check(good > 0, "a full book earns real money (%s)", fmt_money(good));
    t.check(good > upkeep, "and clears its own upkeep in a good year (%s vs %s)", fmt_money(good), fmt_money(upkeep));
    // The one-element list holds its own copy of the id, which stays valid while the first desk is
    // being rewritten.
    book_all({slots()[0].product.id()});
    t.check(std::ranges::all_of(slots(), [&](const UnitSlot& s) { return s.product == slots()[0].product.id(); }),
            "the same stream can be booked at every desk");
    const double stacked = month_at(1);
    t.check(stacked > 0, "a repeat is a real option, not a dead desk (%s)", fmt_money(stacked));
    t.check(stacked < good, "and stacking one stream earns less than one of each (%s vs %s)", fmt_money(stacked),
            fmt_money(good));
    // Back to the mixed book, so that bad differs from good by the economy and not by the booking.
    book_all(one_of_each);
    const double bad = month_at(0.8);
    // With 100,000 in the good month, the bad one has to stay under 60,000.
    t.check(bad < 0.6 * good, "and a downturn takes it apart (%s -> %s)", fmt_money(good), fmt_money(bad));
    game.economy = 1;
}

// Walks each city's block of plots and asks city_of_plot for the way back, so the two mappings are
// tested against each other.
void cities(SmokeTest& t) {
    const Game& game = t.game;
    size_t drawn = 0, walked = 0;
    for (int city = 0; city < static_cast<int>(game.cities.size()); ++city) {
        const int cols = city_cols(game, city);
        const int rows = city_rows(game, city);
        t.check(cols * rows > 0, "city %d has a size (%dx%d)", city, cols, rows);
        const std::string_view key = city_map(game, city);
        if (Db::CITY_MAPS.has(key)) {
            ++drawn;
            const Db::CityMapSpec& map = Db::CITY_MAPS[key];
            t.check(map.cols == cols && map.rows == rows, "and it matches the picture it is drawn on (%s)", key);
        }
        int wrong = 0;
        for (int k = 0; k < cols * rows; ++k) {
            // A city's plots are consecutive: 12 by 8 tiles starting at 200 would cover 200 to
            // 295.
            const int plot = city_plot_range(game, city) + k;
            // Keeps city_of_plot from being asked about an index past the last plot.
            if (plot >= static_cast<int>(game.plots.size())) break;
            ++walked;
            wrong += city_of_plot(game, plot) != city;
        }
        t.check(wrong == 0, "and all %d of its plots answer to it", cols * rows);
    }
    t.check(drawn == game.cities.size(), "every city is drawn on a real map (%d of %d)", drawn, game.cities.size());
    // If no plot answered to the wrong city, none was counted twice, and an equal total then means
    // that none was left out.
    t.check(walked == game.plots.size(), "the cities account for every plot (%d of %d)", walked, game.plots.size());
}

// The corners, the sides and the middle.
template <class Visit> void for_sample_tiles(const Game& game, int city, const Visit& visit) {
    const int cols = city_cols(game, city);
    const int rows = city_rows(game, city);
    // Ten columns give 0, 5 and 9. A city one tile wide gives 0 three times, so there are nine
    // visits whatever the size.
    for (const int x : {0, cols / 2, cols - 1})
        for (const int y : {0, rows / 2, rows - 1}) visit(x, y);
}

// Sends sample tiles to the screen and back at several zooms and camera positions, 54 trips for
// each city. The error is measured in tiles, and 0.02 leaves room for rounding but not for landing
// on a neighbour.
void map_taps(SmokeTest& t) {
    const auto map = std::make_unique<IsoMap>(t.game);
    map->set_view_size({720, 940});
    int trips = 0, bad = 0;
    for (int city = 0; city < static_cast<int>(t.game.cities.size()); ++city) {
        map->city = city;
        for (const double zoom : {1.0, 0.6, 1.6})
            for (const Vec2 cam : {Vec2{0, 0}, Vec2{-260, 180}}) {
                map->zoom = zoom;
                map->cam = cam;
                for_sample_tiles(t.game, city, [&](int x, int y) {
                    const Vec2 back = map->screen_to_tile(map->tile_to_screen(x, y));
                    ++trips;
                    bad += std::abs(back.x - x) > 0.02 || std::abs(back.y - y) > 0.02;
                });
            }
    }
    t.check(bad == 0, "a tap lands on the tile it was drawn on (%d of %d round trips)", trips - bad, trips);
}

void map_reach(SmokeTest& t) {
    const auto map = std::make_unique<IsoMap>(t.game);
    map->set_view_size({720, 940});
    map->set_insets(330, 200);
    int looked = 0, out_of_reach = 0;
    for (int city = 0; city < static_cast<int>(t.game.cities.size()); ++city) {
        map->city = city;
        for (const double zoom : {1.0, 1.35, 1.9}) {
            // Zoom and city are set before the limits are asked for, so pan and band belong to
            // this combination.
            map->zoom = zoom;
            const Rect pan = map->cam_limits();
            const Rect band = map->view_rect();
            for_sample_tiles(t.game, city, [&](int x, int y) {
                // With the camera at zero, p is the tile's unshifted place, and the pan limits can
                // be treated as offsets to add to it.
                map->cam = {0, 0};
                const Vec2 p = map->tile_to_screen(x, y);
                // Asks whether some camera offset within from..to brings the tile between start
                // and end. For a band of 200 to 600 and a tile at 900, offsets of -700 to -300
                // would do; limits of -500 to 500 overlap that range, limits of -200 to 200 do
                // not.
                const auto reaches = [](double from, double to, double start, double end, double at) {
                    return std::max(from, start - at) <= std::min(to, end - at);
                };
                ++looked;
                out_of_reach += !reaches(pan.x, pan.right(), band.x, band.right(), p.x) ||
                                !reaches(pan.y, pan.bottom(), band.y, band.bottom(), p.y);
            });
        }
    }
    t.check(out_of_reach == 0, "every plot can be panned into the open under a full lid (%d of %d)",
            looked - out_of_reach, looked);
}

void live_slot(SmokeTest& t) {
    Game& game = t.game;
    // The old value is kept and put back at the end, so the flag leaves this function as it came.
    const bool configured = std::exchange(game.configured, false);
    t.check(!slot_is_live(game, game.active_slot), "no slot is being played before anything is loaded");
    game.configured = true;
    t.check(slot_is_live(game, game.active_slot), "and the loaded one is, once there is a run");
    t.check(!slot_is_live(game, game.active_slot + 1), "but only that one");
    game.configured = configured;
}

} // namespace

Task<> smoke_slots_and_maps(SmokeTest& t) {
    save_slots(t);
    // Set before the hotel months, whose earnings are compared with one another. It is not put
    // back here.
    t.game.rules.fields.event_mult = 0;
    hotel_group(t);
    cities(t);
    map_taps(t);
    map_reach(t);
    // City 1 is asked for below, so there must be two.
    if (t.game.cities.size() >= 2) {
        const std::string one = plot_label(t.game, city_plot_range(t.game, 0));
        const std::string other = plot_label(t.game, city_plot_range(t.game, 1));
        t.check(one == other, "the first plot of every city is A1 (%s / %s)", one, other);
    }
    live_slot(t);
    // Nothing here waits, but this makes the function a coroutine, which is how it yields its
    // Task.
    co_return;
}

} // namespace quorvane
