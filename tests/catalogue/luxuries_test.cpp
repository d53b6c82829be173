/*
 * The luxuries and cars are checked for ids, names and descriptions that repeat, for room in the
 * garages, and for picture frames that stay within their sprites. A category is derived from the
 * id alone, and an id that fits nowhere falls under Prestige.
 */
#include "catalogue/buildings.h"
#include "catalogue/cars.h"
#include "catalogue/homes.h"
#include "catalogue/products.h"
#include "catalogue/showroom.h"

#include <gtest/gtest.h>

#include <set>
#include <string>

using namespace quorvane;

TEST(Luxuries, every_id_has_a_category) {
    // The start of an id does not settle it: car_hatch is among the Cars, car_luxury is not. Of
    // these categories only Homes can be placed on the map.
    struct {
        const char* id;
        const char* category;
        bool placeable;
    } const cases[] = {
        {"townhouse", "Homes", true},      {"home_keep", "Homes", true},
        {"yacht", "Sea & Air", false},     {"furn_side_table", "Furniture", false},
        {"car_hatch", "Cars", false},      {"rocket", "Prestige", false},
        {"car_luxury", "Prestige", false}, {"no_such_id", "Prestige", false},
        {"", "Prestige", false},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(Db::luxury_cat(c.id), c.category) << c.id;
        EXPECT_EQ(Db::placeable_on_map(c.id), c.placeable) << c.id;
    }
}

TEST(Luxuries, every_piece_and_car_stands_apart) {
    // Shared by both tables, so a car may not repeat the id or name of a luxury either.
    std::set<std::string_view> ids, names, lines;
    for (const auto* table : {&Db::LUXURIES, &Db::CARS})
        for (const auto& piece : *table) {
            EXPECT_TRUE(ids.insert(piece.id).second) << piece.id;
            EXPECT_TRUE(names.insert(piece.name).second) << piece.name;
            EXPECT_FALSE(Db::BUILDINGS.has(piece.id)) << piece.id;
            // Cars are left out here; their descriptions may repeat.
            if (table == &Db::LUXURIES) {
                EXPECT_TRUE(lines.insert(piece.desc).second) << piece.desc;
            }
        }
}

TEST(Luxuries, the_garages_hold_more_cars_than_there_are) {
    int bays = Db::DRIVEWAY_BAYS;
    for (const auto& piece : Db::LUXURIES)
        if (piece.category == "Homes") {
            // Needed because a home missing from the table would quietly count with the 2 bays of
            // the fallback.
            EXPECT_TRUE(Db::HOME_BAYS.has(piece.id)) << piece.id;
            bays += Db::HOME_BAYS[piece.id].bays;
        }
    // Strictly more: as many bays as cars would already fail.
    EXPECT_GT(bays, std::ssize(Db::CARS)) << "A founder who owns every car needs more bays in HOME_BAYS.";
    EXPECT_EQ(Db::HOME_BAYS["no_such_home"].bays, 2);
}

TEST(Cars, every_car_has_one_line_and_a_frame_within_its_sprite) {
    // A multiset keeps repeats, so a car listed in two lines counts 2; a set would hide it.
    std::multiset<std::string_view> in_lines;
    for (const auto& line : Db::CAR_LINES) {
        EXPECT_EQ(Db::PRODUCTS[line.id].cat, "Auto") << line.id;
        in_lines.insert(line.cars.begin(), line.cars.end());
    }
    for (const auto& car : Db::CARS) {
        EXPECT_EQ(in_lines.count(car.id), 1) << car.id;
        const PixelRect frame = Db::CAR_TRIM[car.id].rect;
        EXPECT_GT(frame.w, 8) << car.id;
        // The right edge counts, not the width alone: x 100 with w 412 just fits, w 413 does not.
        EXPECT_LE(frame.x + frame.w, 512) << car.id;
        EXPECT_LE(frame.y + frame.h, 512) << car.id;
    }
    // Every car was found exactly once, so an equal total means that no line names a car that does
    // not exist.
    EXPECT_EQ(in_lines.size(), Db::CARS.size());
    EXPECT_EQ(Db::car_costs().cheapest, Db::CARS["car_vanguard"].cost);
    EXPECT_EQ(Db::car_costs().dearest, Db::CARS["car_rossellini"].cost);
}
