/*
 * Gives the founder a rich life and pictures it: bought luxuries in their rooms, two furnished
 * homes, a creator's studio with a back catalogue, and the pages for a new product. show_founder
 * runs the four steps in that order on one game, and none of them undoes its changes, so
 * purchases, extra personal cash and the influencer mode are still there for later steps. furnish
 * and library prepare the state, and the tasks then set up pages on top of it.
 */
#include "tools/known_games.h"
#include "tools/probes/showcase.h"

#include "shell/main_scene.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/worth/rich_list.h"
#include "ui/collection/collection_room.h"
#include "ui/collection/luxury_screen.h"
#include "ui/collection/mansion_screen.h"
#include "ui/company/invent_screen.h"
#include "ui/kit/pages.h"
#include "ui/studio/release_screen.h"
#include "ui/studio/studio_screen.h"

#include <algorithm>
#include <array>

namespace quorvane {

namespace {

Task<> show_collection(Gallery& gallery) {
    Game& game = gallery.game;
    // Added before the purchases below, which draw on it.
    game.personal_cash += 900e9;
    // Pieces owned already are skipped, so a game that starts with some of them does not buy them
    // twice.
    for (const std::string_view piece : {"watch_grand",      "watch_cathedral", "watch_record", "watch_commission",
                                         "watch_dynasty",    "watch_singular",  "watch_diver",  "watch_moon",
                                         "watch_tourbillon", "jewels",          "tiara",        "art",
                                         "art_modern",       "art_oldmaster",   "sculpture",    "yacht",
                                         "megayacht",        "speedboat",       "jet",          "helicopter",
                                         "car_hatch",        "car_ferretti",    "car_borgatti"})
        if (!owns_luxury(game, piece)) buy_luxury(game, piece);
    for (const std::string_view room : {"watches", "jewelry", "gallery", "dock", "hangar"}) {
        // The room's id becomes the picture's name: watches gives room_watches.
        const std::string label = fill("room_%s", room);
        co_await gallery.show(make<CollectionRoom>(gallery.shell, room), label);
    }
    auto* shop = make<LuxuryScreen>(gallery.shell, "Cars");
    gallery.shell.push_screen(shop);
    co_await gallery.shoot_at(shop, 1150, "shop_cars");
    gallery.shell.pop_screen();
    // A page made without a category, switched to what is owned; tab and order are set before it
    // is shown.
    auto* owned = make<LuxuryScreen>(gallery.shell);
    owned->tab = "owned";
    owned->owned_sort = "value";
    co_await gallery.show(owned, "shop_owned");
}

// One piece of furniture and where it goes. Both coordinates are copied unchanged into the
// DecorEntry, and in the two plans below they lie between 0 and 1.
struct Piece {
    std::string_view id;
    double x;
    double y;
};
// The order matters: show_homes flips and selects index 5, which is furn_sofa_curve as long as the
// home was empty and keeps its pieces in the order they are placed. The size is written out, so a
// piece taken away without lowering it would leave a blank entry at the end.
constexpr std::array<Piece, 19> PENTHOUSE = {{
    {"furn_bed_ivory", 0.3, 0.33},     {"furn_nightstand", 0.4, 0.31},  {"furn_wardrobe", 0.2, 0.36},
    {"furn_vanity", 0.48, 0.29},       {"furn_mirror", 0.56, 0.32},     {"furn_sofa_curve", 0.63, 0.53},
    {"furn_table_coffee", 0.52, 0.57}, {"furn_media_wall", 0.78, 0.47}, {"furn_piano", 0.27, 0.55},
    {"furn_palm", 0.16, 0.51},         {"furn_fireplace", 0.41, 0.5},   {"furn_chandelier_spiral", 0.5, 0.4},
    {"furn_billiards", 0.34, 0.76},    {"furn_poker", 0.6, 0.75},       {"furn_aquarium", 0.81, 0.68},
    {"furn_sauna", 0.19, 0.79},        {"furn_fountain", 0.72, 0.85},   {"furn_garden", 0.13, 0.68},
    {"furn_recliners", 0.47, 0.86},
}};
constexpr std::array<Piece, 12> BEACH = {{
    {"furn_dining_eight", 0.36, 0.44},
    {"furn_island", 0.58, 0.36},
    {"furn_pendants", 0.47, 0.3},
    {"furn_coffee_bar", 0.72, 0.42},
    {"furn_sectional", 0.32, 0.66},
    {"furn_screen_curve", 0.15, 0.58},
    {"furn_table_ebony", 0.44, 0.7},
    {"furn_daybed", 0.66, 0.62},
    {"furn_bonsai", 0.8, 0.55},
    {"furn_chess", 0.57, 0.78},
    {"furn_globe", 0.24, 0.78},
    {"furn_rug_ebony", 0.47, 0.86},
}};

// Buys the home before its furniture, and each piece before it is placed. place_furniture is given
// no position, so a second pass moves the pieces to where the plan wants them: furn_piano ends up
// at 0.27, 0.55.
void furnish(Game& game, std::string_view home, std::span<const Piece> plan) {
    buy_luxury(game, home);
    for (const Piece& piece : plan) {
        buy_luxury(game, piece.id);
        place_furniture(game, home, piece.id);
    }
    for (DecorEntry& standing : game.home_decor[std::string(home)]) {
        // Matched by id and not by index, since the home may hold pieces from before; those that
        // are not in the plan stay where they are.
        const auto place = std::ranges::find(plan, standing.id, &Piece::id);
        if (place == plan.end()) continue;
        standing.x = place->x;
        standing.y = place->y;
    }
}

Task<> show_homes(Gallery& gallery) {
    Game& game = gallery.game;
    game.personal_cash += 200e6;
    furnish(game, "penthouse", PENTHOUSE);
    // The reference reaches into the game, so the flip is made on the real entry. The size is
    // tested because index 5 exists only if at least six pieces were placed.
    if (std::vector<DecorEntry>& plan = game.home_decor["penthouse"]; plan.size() > 5) plan[5].flip = true;
    auto* penthouse = make<MansionScreen>(gallery.shell, "penthouse");
    penthouse->sel = 5;
    co_await gallery.show(penthouse, "mansion");
    // The plan for the beach belongs to the home called island, which must match the id given to
    // the page below.
    furnish(game, "island", BEACH);
    co_await gallery.show(make<MansionScreen>(gallery.shell, "island"), "mansion_beach");
    co_await gallery.show(make_story_screen(gallery.shell, "trophies"), "trophy_shelf");
}

// Builds a back catalogue that ends in the pieces of known_pieces. The four before them run from
// oldest to newest, three months apart: with now = 40 they were made in months 25, 28, 31 and 34.
// The oldest, at k = 3, is a podcast with 240,000 / 4 = 60,000 views, the newest a short with the
// full 240,000. A now below 15 gives negative months.
std::vector<ContentPiece> library(int now) {
    constexpr std::array<std::string_view, 4> FORMATS = {"short", "video", "stream", "podcast"};
    constexpr std::array<std::string_view, 4> TOPICS = {"fitness", "markets", "citybreak", "food"};
    std::vector<ContentPiece> pieces;
    for (int k = 3; k >= 0; --k)
        pieces.push_back({.format = std::string(FORMATS[k]),
                          .made = now - 6 - 3 * k,
                          .views = 240'000.0 / (k + 1),
                          .opening = 900'000.0 / (k + 1),
                          .earned = 9000,
                          .topic = std::string(TOPICS[k]),
                          .plan = PlanScore{.reception = 6},
                          .hist = {90'000, 60'000, 40'000},
                          .fans = 900});
    for (ContentPiece& piece : known_pieces(now)) pieces.push_back(std::move(piece));
    return pieces;
}

Task<> show_studio(Gallery& gallery) {
    Game& game = gallery.game;
    // Mode, channel and contents are all set before the tab is shown, because the city tab is what
    // gets pictured as the creator's channel.
    game.mode = "influencer";
    game.self_creator = Channel{.niche = "gaming", .platform = "streaming", .followers = 96'000, .deal_tier = 2};
    game.contents = library(game.months_elapsed);
    gallery.shell.show_tab("city");
    co_await gallery.shoot("creator_channel");

    auto* kit = make<StudioScreen>(gallery.shell);
    gallery.shell.push_screen(kit);
    // The place to shoot is given as a caption here, so the page gets time to lay itself out
    // before the text is looked for.
    co_await settle();
    co_await gallery.shoot_at(kit, "The studio itself", "studio_kit");
    gallery.shell.pop_screen();
    auto* watched = make<StudioScreen>(gallery.shell);
    watched->tab = "library";
    gallery.shell.push_screen(watched);
    co_await settle();
    co_await gallery.shoot_at(watched, "Still being watched", "studio_library");
    gallery.shell.pop_screen();

    // Made for the release page alone; it is not added to the game's contents.
    const ContentPiece piece{.format = "video",
                             .made = game.months_elapsed,
                             .opening = 180'000,
                             .luck = 1.42,
                             .topic = "playthrough",
                             .plan = PlanScore{.reception = 9, .best = "The research", .worst = "The packaging"}};
    // The last argument is a following 12,400 smaller than today's, so the page has a gain to
    // show: 96,000 now would make it 83,600.
    gallery.shell.push_screen(make<ReleaseScreen>(gallery.shell, piece, following(game) - 12'400));
    // One page is pictured twice, 40 frames in and again at least 200 frames later, to catch it on
    // its way and at its end.
    co_await frames(40);
    co_await gallery.shoot("creator_release");
    co_await frames(200);
    co_await gallery.shoot("creator_release_done");
    gallery.shell.pop_screen();
}

Task<> show_brand(Gallery& gallery) {
    for (const std::string_view ink : {"violet", "green"}) {
        auto* page = make<InventScreen>(gallery.shell);
        page->base_pid = "phone";
        page->picks.budget = "everything";
        page->picks.ink = ink;
        page->picks.plan = {
            {"design", {{"ergonomics", 2}}}, {"engineering", {{"reliability", 3}}}, {"launch", {{"reviews", 2}}}};
        // Jumps over the steps that would ask for budget, ink and plan, which is why the picks are
        // filled in by hand above.
        page->step = InventScreen::review_step();
        const std::string label = fill("brand_review_%s", ink);
        co_await gallery.show(page, label);
    }
    // A new page, so none of the picks from the reviews above carry over.
    auto* tuning = make<InventScreen>(gallery.shell);
    tuning->base_pid = "phone";
    tuning->step = 0;
    co_await gallery.show(tuning, "brand_tune");
}

} // namespace

Task<> show_founder(Gallery& gallery) {
    co_await show_collection(gallery);
    co_await show_homes(gallery);
    co_await show_studio(gallery);
    co_await show_brand(gallery);
}

} // namespace quorvane
