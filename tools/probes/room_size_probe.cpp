// How crowded do the dock and the hangar become as a collection grows?
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/collection/collection_room.h"
#include "ui/kit/ads.h"

#include <algorithm>
#include <array>

namespace quorvane {

namespace {

constexpr double MAX_OVERLAP = 0.34; // of the smaller of two pictures
// No count may exceed ten, the length of a scene's list of pieces, which measure indexes without a
// check.
constexpr std::array<size_t, 3> NS = {4, 6, 10};

struct Sizes {
    std::string_view room;
    double shipped; // the room's own picture width
    // The shipped width is among the tried ones, so each sweep also holds a row at the scale the
    // page was built with.
    std::array<double, 6> tried;
};
// Each room named in SCEN needs an entry here: measure uses the result of its search without
// testing it.
constexpr std::array<Sizes, 2> ITEM_W = {
    {{"dock", 0.3, {0.24, 0.27, 0.3, 0.33, 0.36, 0.4}}, {"hangar", 0.34, {0.28, 0.31, 0.34, 0.37, 0.4, 0.44}}}};

struct Scene {
    std::string_view room;
    std::string_view tag;
    // The order matters, because a run with four pieces takes the first four, and the runs with
    // six and ten add to those same pieces.
    std::array<std::string_view, 10> pieces;
};
constexpr std::array<Scene, 7> SCEN = {{
    {"dock",
     "sail",
     {"sea_schooner", "sea_sail_dark", "sea_cat", "sea_sportfish", "sea_racer_white", "sea_racer_red",
      "sea_console_off", "sea_console_azure", "sea_console_night", "sea_rib"}},
    {"dock",
     "flat",
     {"sea_rib", "sea_dayboat", "sea_runabout_wood", "sea_runabout_red", "sea_bowrider", "sea_bowrider_gold",
      "sea_pontoon", "sea_wake", "sea_speed_black", "sea_console_night"}},
    {"dock",
     "yachts",
     {"sea_yacht_110", "sea_yacht_100", "sea_yacht_95", "sea_yacht_90", "sea_yacht_85", "sea_yacht_80", "sea_yacht_70",
      "sea_submarine", "sea_schooner", "sea_sail_dark"}},
    {"dock",
     "mixed",
     {"sea_jet_blue", "sea_wake", "sea_bowrider", "sea_rib", "sea_dayboat", "sea_runabout_red", "sea_runabout_wood",
      "sea_pontoon", "sea_speed_black", "sea_jet_red"}},
    {"hangar",
     "heli",
     {"air_heli_blue", "air_heli_white", "air_heli_gold", "air_heli_black", "air_heli_navy", "air_heli_red",
      "air_heli_twin", "air_twin", "air_float", "air_heli_light"}},
    {"hangar",
     "jets",
     {"air_jet_silver", "air_jet_black", "air_jet_top", "air_sst_biz", "air_heavy", "air_jet_navy", "air_jet_super",
      "air_jet_gold", "air_jet_white", "air_turboprop"}},
    {"hangar",
     "mixed",
     {"air_glider", "air_single", "air_twin", "air_heli_light", "air_turboprop", "air_jet_mid", "air_tilt",
      "air_regional", "air_sst", "air_heli_navy"}},
}};

// What crowd_on measures: the box around all pictures, the widest picture, the summed area, in
// which shared parts count more than once, and the worst overlap of any pair.
struct Crowd {
    Rect cluster;
    double widest = 0;
    double ink = 0; // area of all pictures
    double overlap = 0;
};
Crowd crowd_on(const FreeFloor& floor) {
    std::vector<Rect> boxes;
    // Pieces whose box has no width are left out of every figure.
    for (const std::string& id : floor.ids)
        if (const Rect box = floor.rect_of(id); box.w > 0) boxes.push_back(box);
    Crowd crowd;
    if (boxes.empty()) return crowd;
    // The bounds start from the first picture, not from zero, which would stretch the cluster to
    // the floor's corner.
    Vec2 from = boxes[0].position();
    Vec2 to{boxes[0].right(), boxes[0].bottom()};
    for (size_t i = 0; i < boxes.size(); ++i) {
        const Rect& box = boxes[i];
        from = {std::min(from.x, box.x), std::min(from.y, box.y)};
        to = {std::max(to.x, box.right()), std::max(to.y, box.bottom())};
        crowd.widest = std::max(crowd.widest, box.w);
        crowd.ink += box.w * box.h;
        // Looking only at earlier boxes meets each pair once. A picture of 100 by 100 and one of
        // 50 by 40 that share 50 by 20 overlap by 1000 / 2000, or 0.5, since the smaller one is
        // the measure.
        for (size_t j = 0; j < i; ++j) {
            const Rect both = box.common(boxes[j]);
            const double smaller = std::min(box.w * box.h, boxes[j].w * boxes[j].h);
            if (!both.empty() && smaller > 0) crowd.overlap = std::max(crowd.overlap, both.w * both.h / smaller);
        }
    }
    crowd.cluster = {from.x, from.y, to.x - from.x, to.y - from.y};
    return crowd;
}

// Whether the floor is too crowded.
bool report(const Scene& scene, size_t count, const std::string& note, const FreeFloor& floor) {
    // Pixels by which the cluster may pass an edge of the floor before it counts as spilling.
    constexpr double SLACK = 2;
    const Crowd crowd = crowd_on(floor);
    const Rect& cluster = crowd.cluster;
    // Without any picture on the floor no row is printed, and the page does not count as crowded.
    if (cluster.empty()) return false;
    const double width = std::max(floor.width(), 1.0);
    const double height = std::max(floor.height(), 1.0);
    const bool spills = cluster.x < -SLACK || cluster.y < -SLACK || cluster.right() > floor.width() + SLACK ||
                        cluster.bottom() > floor.height() + SLACK;
    // Either reason is enough: a cluster that leaves the floor is over even when no two pictures
    // touch. An overlap of exactly 0.34 still passes.
    const bool over = crowd.overlap > MAX_OVERLAP || spills;
    say("%-6s %-6s n=%2d %-18s %s | zoom %.2f | widest %4.0fpx (%2.0f%%) | cluster %4.0fx%4.0f in %4.0fx%4.0f (%2.0f%% "
        "x "
        "%2.0f%%) | ink %2.0f%% | overlap %2.0f%%%s",
        scene.room, scene.tag, count, note, over ? "OVER" : "ok  ", 1.0, crowd.widest, 100 * crowd.widest / width,
        cluster.w, cluster.h, floor.width(), floor.height(), 100 * cluster.w / width, 100 * cluster.h / height,
        100 * crowd.ink / (width * height), 100 * crowd.overlap, spills ? " SPILL" : "");
    return over;
}

// Whether the page is too crowded at the size it is built with.
Task<bool> measure(Main& shell, Scene scene, size_t count, bool sweep) {
    Game& game = shell.game;
    // The collection starts empty for each measurement, or the pieces of the previous scene would
    // share the floor with these.
    game.luxuries.clear();
    game.car_pose.clear();
    for (size_t i = 0; i < count; ++i)
        if (!buy_piece(game, scene.pieces[i])) say("MISSING: %s", scene.pieces[i]);
    co_await frames(8);
    auto* page = make<CollectionRoom>(shell, scene.room);
    shell.push_screen(page);
    co_await frames(8);
    bool over = false;
    // Only this branch sets the result. In a sweep the rows are there to be compared, and measure
    // gives back false whatever they say.
    if (FreeFloor* floor = page->floor_view; floor && !sweep) {
        over = report(scene, count, "shipped", *floor);
    } else if (floor) {
        // Read once before the loop, which overwrites item_w; scaling the current value instead
        // would pile one width on another. It stands for the shipped width, so 0.36 in the dock,
        // shipped at 0.3, makes the pictures 1.2 times as wide.
        const double base = floor->item_w;
        const Sizes& sizes = *std::ranges::find(ITEM_W, scene.room, &Sizes::room);
        for (const double width : sizes.tried) {
            floor->item_w = base * width / sizes.shipped;
            // The redraw and one frame come before the report, so that it reads the boxes at the
            // new width.
            floor->redraw();
            co_await frames(1);
            report(scene, count, fill("w %.2f", width), *floor);
        }
    }
    shell.pop_screen();
    co_await frames(8);
    co_return over;
}

Task<> probe(Main& shell) {
    Game& game = shell.game;
    new_game(game, 31337);
    const Ads ads;
    say("starting purse: personal %s  company %s", fmt_money(game.personal_cash), fmt_money(game.player().budget));
    say("premium build: %s | banner height: %d", true_false(ads.premium_build()), ads.banner_height());
    game.configured = true;
    co_await frames(8);
    const bool sweep = has_argument("--sweep");
    // Counts pages, not pairs of pictures: seven scenes with three counts each make 21
    // measurements.
    int over = 0;
    for (const Scene& scene : SCEN)
        for (const size_t count : NS) {
            const bool crowded = co_await measure(shell, scene, count, sweep);
            over += crowded;
        }
    if (sweep)
        say("=== SWEEP DONE ===");
    else if (over > 0)
        say("=== ROOMSIZE: %d page(s) over %.0f%% overlap ===", over, MAX_OVERLAP * 100);
    else
        say("=== ROOMSIZE OK (every page under %.0f%% overlap) ===", MAX_OVERLAP * 100);
    // The code is 0 with crowded pages too; the verdict is in the printed line.
    quit(0);
}

} // namespace

// The probe is a coroutine that waits for frames, so it is handed to the stage to be carried on,
// and ends the program itself.
void RoomSizeProbe::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
