/*
 * For a building type, assignable lists the keys that may be put to work there, be they products,
 * menu items or lines. The tests check one fitting and one foreign key per type, then that an
 * invented product reaches the buildings of its category, and last which buildings have a wellness
 * menu.
 */
#include "catalogue/assignment.h"
#include "catalogue/venues.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace quorvane::Db {
namespace {

TEST(Assignable, each_building_takes_its_own_kind) {
    struct Case {
        std::string_view type;
        std::string_view own;
        std::string_view foreign;
    };
    // An empty own key means that the building takes nothing at all, so its whole list must be
    // empty.
    const Case cases[] = {
        {"farm", "cotton", "iron_ore"},
        {"smallholding", "cotton", "iron_ore"},
        {"mine", "iron_ore", "cotton"},
        {"workshop", "fabric", "cotton"},
        {"mall", "bread", "cotton"},
        {"supermarket", "bread", "car"},
        {"pharmacy", "medicine", "bread"},
        {"dealer", "car", "bread"},
        {"lab", "cotton", "drip"},
        {"hq", "coo", "bread"},
        {"cafe", "drip", "bread"},
        {"housing", "let_starter", "bread"},
        {"warehouse", ""},
        {"agency", ""},
        {"cinema", ""},
        {"castle", ""},
        {"fusion_grid", "fusion:baseload", "bread"},
    };
    const ProductIndex products;
    for (const Case& c : cases) {
        SCOPED_TRACE(c.type);
        const auto keys = assignable(products, c.type);
        EXPECT_EQ(keys.empty(), c.own.empty());
        // Exactly once, so a key gathered from two sources would show as a double.
        EXPECT_EQ(std::ranges::count(keys, c.own), c.own.empty() ? 0 : 1);
        EXPECT_EQ(std::ranges::count(keys, c.foreign), 0);
    }
}

TEST(Assignable, an_invention_reaches_the_shelves_of_its_category) {
    ProductIndex products;
    register_invented(products,
                      {.id = "own_1", .cat = "Household", .src = "factory", .demand = 100, .base_pid = "soap"});
    // Inventions are appended, so the last key is the one to look at.
    for (const auto* type : {"factory", "store", "supermarket", "pharmacy", "lab"})
        EXPECT_EQ(assignable(products, type).back(), "own_1") << type;
    EXPECT_NE(assignable(products, "dealer").back(), "own_1");
}

TEST(WellnessMenu, is_of_trained_staff_only) {
    EXPECT_TRUE(wellness_menu("spa").has("thermal"));
    EXPECT_TRUE(wellness_menu("hospital").has("maternity"));
    // A building without such a menu gets an empty one, which callers can walk without asking
    // first.
    EXPECT_EQ(wellness_menu("cafe").size(), 0u);
}

} // namespace
} // namespace quorvane::Db
