// The garage and the rooms of a home under a finger: floors that fit their pane, and furniture that follows the
// pointer.
#include "scene/events.h"
#include "shell/main_scene.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "tools/smoke/smoke.h"
#include "ui/collection/garage_map.h"
#include "ui/collection/mansion_room.h"
#include "ui/collection/mansion_screen.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"

#include <cmath>
#include <numbers>

namespace quorvane {

namespace {

// Checks the geometry of the garage map and drives a mansion room with made-up pointer events. The
// garage groups build bare maps of a given pane and floor size and compare zoom limits and room
// edges with the pane, without opening a screen. The furniture group needs a strict order: buy the
// home and the piece, place it, show the screen, drag, close the screen, then save and load.
// smoke_home_views waits for that group to finish before it renders the collection screen.
struct Floor {
    int cols = 0;
    int rows = 0;
};

// Sets only the pane and the grid; zoom and camera are left for the caller to set. The map isn't
// added to the shell, so the returned Keep is what holds it during a check.
Keep<GarageMap> garage(Vec2 pane, Floor floor) {
    Keep<GarageMap> map(make<GarageMap>());
    map->set_size(pane.x, pane.y);
    map->cols = floor.cols;
    map->rows = floor.rows;
    return map;
}

void garage_fits(SmokeTest& t) {
    for (const Vec2 pane : {Vec2{1080, 1400}, Vec2{720, 1000}, Vec2{640, 880}})
        for (const Floor floor : {Floor{2, 1}, Floor{3, 1}, Floor{4, 3}, Floor{5, 4}}) {
            const auto map = garage(pane, floor);
            map->fit();
            // If the smallest allowed zoom were above the fitting zoom, no permitted zoom could
            // show the whole floor.
            t.check(map->_min_zoom() <= map->_fit_zoom() + 0.0001,
                    "the zoom cap still shows the whole %dx%d floor on a %dx%d pane", floor.cols, floor.rows, pane.x,
                    pane.y);
            t.check(map->zoom >= map->_min_zoom() - 0.0001, "and fit lands inside the cap (%dx%d on %d wide)",
                    floor.cols, floor.rows, pane.x);
        }
}

void room_covers_the_pane(SmokeTest& t) {
    constexpr Vec2 PANE{1080, 1400};
    const Picture room = IconView::art_for("map", "garage_bg");
    for (const Floor floor : {Floor{2, 1}, Floor{4, 3}, Floor{6, 4}})
        for (const double zoom : {GarageMap::MIN_ZOOM, 1.0, GarageMap::MAX_ZOOM}) {
            const auto map = garage(PANE, floor);
            map->set_zoom(zoom);
            for (const Vec2 pan : {Vec2{1, 1}, Vec2{-1, 1}, Vec2{1, -1}, Vec2{-1, -1}}) {
                // The camera is thrown far out towards each corner in turn, so that the clamp
                // alone decides where it ends.
                map->cam = pan * 99'999;
                map->_clamp_cam();
                const Vec2 size = map->_room_px(room);
                // A room picture without a size has no edges to compare, so this corner is
                // skipped.
                if (size.x <= 0) continue;
                // The room is centred on the pane and shifted by the camera. With a room 2000 wide
                // on the 1080 pane, cam.x of 0 puts its edges at -460 and 1540, and at 460 the
                // left edge just meets the pane's.
                const Vec2 from = PANE * 0.5 + map->cam - size * 0.5;
                const Vec2 to = from + size;
                t.check(from.x <= 0.5 && from.y <= 0.5 && to.x >= PANE.x - 0.5 && to.y >= PANE.y - 0.5,
                        "garage room covers the pane: %dx%d zoom %.2f pan (%d, %d)", floor.cols, floor.rows, zoom,
                        pan.x, pan.y);
            }
        }
}

Task<> furniture_under_a_finger(SmokeTest& t) {
    Game& game = t.game;
    Main& shell = t.shell;
    buy_luxury(game, "penthouse");
    buy_luxury(game, "furn_piano");
    place_furniture(game, "penthouse", "furn_piano");
    auto* page = make<MansionScreen>(shell, "penthouse");
    co_await t.show(page, "mansion screen renders");
    // The stack is tested first, so page is read only while it is still the top screen.
    if (shell.stack.back() != page || !t.check(page->_room, "and it has a room")) co_return;
    MansionRoom& room = *page->_room;
    room.set_size(720, 1200);
    // The entry is looked up on every call, because load_game refills the game and a stored
    // reference could point at the old decor.
    const auto piece = [&]() -> DecorEntry& { return game.home_decor["penthouse"].front(); };
    const auto feed = [&](PointerEvent::Kind kind, Vec2 at) {
        PointerEvent event{.kind = kind, .button = PointerEvent::Left, .position = at};
        room.pointer(event);
    };
    feed(PointerEvent::Press, {360, 660});
    if (!t.check(page->sel == 0, "a press on the piece picks it up")) co_return;
    feed(PointerEvent::Move, {600, 900});
    // Positions are stored as fractions of the room, so (600, 900) in 720 by 1200 should give
    // about 0.83 and 0.75. The tolerance of 0.02 is some 14 pixels across.
    t.check(std::abs(piece().x - 600.0 / 720) < 0.02 && std::abs(piece().y - 900.0 / 1200) < 0.02,
            "the piece follows the finger");
    feed(PointerEvent::Move, {5000, 5000});
    t.check(piece().x <= 0.981 && piece().y <= 0.981, "and stops at the wall rather than leaving the house");
    feed(PointerEvent::Release, {5000, 5000});
    t.check(!room._dragging, "letting go puts it down");

    constexpr double TURN = 35 * std::numbers::pi / 180;
    piece().k = 1.4;
    piece().flip = true;
    piece().r = TURN;
    // The screen is closed before the load changes the game under it, and neither page nor room is
    // used after this.
    shell.pop_screen();
    save_game(game, SAVE_SLOTS - 1);
    load_game(game, SAVE_SLOTS - 1);
    // If the load lost the piece, a default entry stands in, because front() on an empty list is
    // undefined.
    const DecorEntry loaded = game.home_decor["penthouse"].empty() ? DecorEntry() : piece();
    t.check(std::abs(loaded.k.value_or(0) - 1.4) < 0.001 && loaded.flip &&
                std::abs(loaded.r.value_or(0) - TURN) < 0.001,
            "size, mirror and angle all survive a save and a load");
    sell_luxury(game, "furn_piano");
    sell_luxury(game, "penthouse");
}

} // namespace

Task<> smoke_home_views(SmokeTest& t) {
    garage_fits(t);
    room_covers_the_pane(t);
    co_await furniture_under_a_finger(t);
    co_await t.renders(make_luxury_screen(t.shell, "all"), "collection screen renders");
}

} // namespace quorvane
