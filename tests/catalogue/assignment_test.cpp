#include "catalogue/assignment.h"
#include "catalogue/buildings.h"
#include "catalogue/venues.h"

#include <gtest/gtest.h>

namespace quorvane::Db {
namespace {

TEST(Assignable, EachBuildingTakesItsOwnKind) {
    struct Case {
        std::string_view type;
        size_t count;
        std::string_view first;
    };
    const Case cases[] = {
        {"farm", 8, "cotton"},
        {"smallholding", 8, "cotton"},
        {"mine", 2, "iron_ore"},
        {"workshop", 73, "fabric"},
        {"mall", 64, "bread"},
        {"supermarket", 20, "bread"},
        {"pharmacy", 18, "medicine"},
        {"dealer", 12, "car"},
        {"lab", 83, "cotton"},
        {"hq", 6, "coo"},
        {"cafe", 3, "drip"},
        {"housing", 4, "let_starter"},
        {"warehouse", 0, ""},
        {"agency", 0, ""},
        {"cinema", 0, ""},
        {"castle", 0, ""},
        {"fusion_grid", 3, "fusion:baseload"},
    };
    const ProductIndex products;
    for (const Case& c : cases) {
        SCOPED_TRACE(c.type);
        const auto keys = assignable(products, c.type);
        ASSERT_EQ(keys.size(), c.count);
        EXPECT_EQ(keys.empty() ? "" : keys.front(), c.first);
    }
}

// Only agencies and cinemas are filled by what the run itself brings.
TEST(Assignable, NoBuildingOffersSlotsThatNothingFits) {
    const ProductIndex products;
    for (const BuildingSpec& row : BUILDINGS) {
        const bool by_catalogue = row.slots > 0 && row.id != "agency" && row.id != "cinema";
        EXPECT_EQ(!assignable(products, row.id).empty(), by_catalogue) << row.id;
    }
}

TEST(Assignable, AnInventionReachesTheShelvesOfItsCategory) {
    ProductIndex products;
    register_invented(products,
                      {.id = "own_1", .cat = "Household", .src = "factory", .demand = 100, .base_pid = "soap"});
    for (const auto* type : {"factory", "store", "supermarket", "pharmacy", "lab"})
        EXPECT_EQ(assignable(products, type).back(), "own_1") << type;
    EXPECT_NE(assignable(products, "dealer").back(), "own_1");
}

TEST(WellnessMenu, IsOfTrainedStaffOnly) {
    EXPECT_TRUE(wellness_menu("spa").has("thermal"));
    EXPECT_TRUE(wellness_menu("hospital").has("maternity"));
    EXPECT_EQ(wellness_menu("cafe").size(), 0u);
}

} // namespace
} // namespace quorvane::Db
