/*
 * Looks for a picture behind the names that the game's tables and screens use. Three functions
 * turn catalogue rows, and names written out here, into lists of folder, width and keys;
 * expect_pictures() asks IconView for each key and reports the absent ones together. A new row in
 * one of those tables therefore fails here until its picture exists. The last test needs no list:
 * it measures the cars' pictures and compares them with the trims in the catalogue.
 */
#include "base/text.h"
#include "catalogue/db.h"
#include "image/codec.h"
#include "scene/program.h"
#include "simulation/casino/slot_machine.h"
#include "simulation/goals/trophies.h"
#include "simulation/markets/coins.h"
#include "ui/kit/art.h"
#include "ui/map/building_looks.h"
#include "ui/run/guide.h"

#include <gtest/gtest.h>

#include <set>

using namespace quorvane;

namespace {

// What a folder must hold, and how wide its pictures are
struct ArtSet {
    std::string folder;
    // In pixels; 0 accepts any width.
    int width;
    std::vector<std::string> keys;
};

// Works for any table whose rows row_id() can name, so the keys follow the table without a list to
// keep up here.
template <class Rows> std::vector<std::string> ids(const Rows& rows) {
    std::vector<std::string> keys;
    for (const auto& row : rows) keys.emplace_back(row_id(row));
    return keys;
}

// Counts from 0, so "co%02d" and 20 give co00 to co19.
std::vector<std::string> numbered(std::string_view pattern, int count) {
    std::vector<std::string> keys;
    for (int i = 0; i < count; ++i) keys.push_back(fill(pattern, i));
    return keys;
}

// One folder may stand in several rows, because its pictures differ in width: in branding the
// title is 2560 wide, while the app icons may have any width.
std::vector<ArtSet> main_road() {
    std::vector<std::string> maps;
    for (const auto& map : Db::CITY_MAPS) maps.push_back("city_" + std::string(row_id(map)));
    std::vector<std::string> icons = {"medal", "star",     "handshake", "chart_bars", "coins",   "megaphone",
                                      "flask", "calendar", "chart_up",  "tag",        "package", "money_stack"};
    // Niches, platforms and categories share the icons folder with the plain names above, and
    // their prefixes keep them apart.
    for (const std::string_view niche : Db::NICHE_ORDER) icons.push_back("niche_" + std::string(niche));
    for (const std::string_view platform : Db::PLATFORM_ORDER) icons.push_back("plat_" + std::string(platform));
    // Many products may share a category. The set asks for each picture once, so a missing one is
    // not reported for every product.
    std::set<std::string> categories;
    for (const Db::ProductSpec& product : Db::PRODUCTS) categories.insert("cat_" + lower(product.cat));
    icons.insert(icons.end(), categories.begin(), categories.end());
    return {{"map", 0, maps},
            {"map", 0, {"countryside", "grass", "street", "plot_stone", "paving"}},
            {"buildings", 512, ids(Db::BUILDINGS)},
            {"buildings", 512, {LOCAL_TYPES.begin(), LOCAL_TYPES.end()}},
            {"products", 384, ids(Db::PRODUCTS)},
            {"cars_iso", 512, ids(Db::CARS)},
            {"map", 1280, {"garage_bg", "marina_bg", "hangar_bg"}},
            {"interiors", 1080, {"dealer_showroom"}},
            {"nav", 192, {"city", "ops", "market", "founder"}},
            {"avatars", 384, ids(Db::AVATARS)},
            {"logos", 256, numbered("co%02d", 20)},
            {"icons", 192, icons},
            {"branding", 1280, {"main_image", "name", "citymap_modern", "company_banner", "founder_estate"}},
            {"branding", 2560, {"title_city"}},
            {"branding", 0, {"app_icon_192", "app_icon_fg_432", "app_icon_bg_432"}},
            {"exchange", 640, {"company", "holdings", "penny", "predict", "vc", "bonds", "crypto", "fx"}},
            {"scenarios", 640, ids(Db::SCENARIOS)},
            {"covers",
             1024,
             {"route_boardroom", "route_spotlight", "recap_banner", "ending_won", "ending_expired", "ending_insolvent",
              "founders_life", "tax_bill", "tax_paid", "tax_audit", "cash_crisis"}}};
}

std::vector<ArtSet> told_scenes() {
    std::vector<std::string> events, guide;
    for (const Db::EventSpec& event : Db::EVENTS)
        if (!event.choices.empty()) events.emplace_back(event.id); // the others never show a page
    // Art with a colon in its name is not looked for in the guide folder.
    for (const Guide::Section& section : Guide::sections())
        if (section.art.find(':') == std::string_view::npos) guide.emplace_back(section.art);
    return {{"events", 1024, events},
            {"guide", 768, guide},
            {"staff", 384, ids(Db::STAFF)},
            {"story_modern", 512, {"timeline", "trophies", "fortune", "covers", "yearbook", "news"}},
            {"studio", 960, {"hero"}},
            {"studio", 320, ids(Db::STUDIO_KIT)},
            {"thumbs", 480, ids(Db::CONTENT_TOPICS)},
            {"branding", 1024, {"billboard"}}};
}

std::vector<ArtSet> what_a_founder_collects() {
    std::vector<std::string> homes, coins;
    // Homes are asked for twice, in luxuries like the other pieces and again in estates, so a new
    // home needs two pictures.
    for (const Db::LuxurySpec& piece : Db::LUXURIES)
        if (piece.category == "Homes") homes.emplace_back(piece.id);
    // Coins are made by the simulation and not read from a table here, so a fresh game is given
    // its coins and their ids are taken from it. The marks in COIN_MARKS lie in the same folder
    // and are added to them.
    Game game;
    _spawn_coins(game);
    for (const Coin& coin : game.coins) coins.push_back(coin.id);
    coins.insert(coins.end(), std::begin(Db::COIN_MARKS), std::end(Db::COIN_MARKS));
    return {{"luxuries", 0, ids(Db::LUXURIES)},
            {"estates", 0, homes},
            {"mansions", 0, {Db::MANSION_SHELL_SET.begin(), Db::MANSION_SHELL_SET.end()}},
            {"lux_covers", 640, {Db::LUXURY_CAT_ORDER.begin(), Db::LUXURY_CAT_ORDER.end()}},
            {"map", 0, {"gallery_bg", "watchcase_bg", "vitrine_bg"}},
            {"coins", 0, coins},
            {"trophies", 0, ids(trophy_specs())},
            {"casino", 0, {"hero", "slots", "roulette", "blackjack", "baccarat", "poker", "racing"}},
            {"slots", 0, ids(SLOT_SYMBOLS)},
            {"glyphs", 0, {"horse"}}};
}

// Goes through the whole list before it fails for want of pictures, so one run tells everything
// that is left to draw.
void expect_pictures(const std::vector<ArtSet>& sets) {
    std::string missing;
    for (const ArtSet& set : sets) {
        // A set without keys would pass without looking at a single picture, for example when a
        // table or a filter has come out empty.
        EXPECT_FALSE(set.keys.empty()) << set.folder;
        for (const std::string& key : set.keys) {
            const Picture picture = IconView::art_for(set.folder, key);
            if (!picture) missing += fill("\n  %s/%s", set.folder, key);
            // An absent picture passes here, since it is already in the list of missing ones; this
            // line is for pictures of the wrong width.
            EXPECT_TRUE(!picture || set.width == 0 || picture.width() == set.width) << set.folder << "/" << key;
        }
    }
    EXPECT_TRUE(missing.empty()) << "Without a picture, which CONTRIBUTING.md tells how to draw:" << missing;
}

} // namespace

TEST(Art, shows_everything_that_a_first_evening_meets) { expect_pictures(main_road()); }
TEST(Art, shows_every_scene_that_a_run_tells) { expect_pictures(told_scenes()); }

TEST(Art, shows_all_that_a_founder_can_own_and_win) { expect_pictures(what_a_founder_collects()); }

// The trim is written down in the catalogue and does not follow the picture, so whoever redraws a
// car must change both. The failure prints the measured rectangle in braces, ready to be copied
// into the table.
TEST(Art, trims_each_car_to_its_body) {
    for (const std::string& key : ids(Db::CARS)) {
        const auto car = decode_image(read_packaged(fill("cars_iso/%s.webp", key)).value_or(""));
        ASSERT_TRUE(car) << key;
        const PixelRect body = car->alpha_bounds(10), trim = Db::CAR_TRIM[key].rect;
        // One pixel of difference is allowed on each number: a body that begins at 12 agrees with
        // 11 to 13, but not with 14.
        const auto near = [](int a, int b) { return std::abs(a - b) <= 1; };
        EXPECT_TRUE(near(trim.x, body.x) && near(trim.y, body.y) && near(trim.w, body.w) && near(trim.h, body.h))
            << fill("%s: {%d, %d, %d, %d}", key, body.x, body.y, body.w, body.h);
    }
}
