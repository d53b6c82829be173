#include "catalogue/assignment.h"
#include "catalogue/venues.h"

#include <gtest/gtest.h>

namespace quorvane::Db {
namespace {

TEST(Assignable, EachBuildingTakesItsOwnKind) {
    struct Case {
        std::string_view type;
        std::string_view first;
    };
    const Case cases[] = {
        {"farm", "cotton"},
        {"smallholding", "cotton"},
        {"mine", "iron_ore"},
        {"workshop", "fabric"},
        {"mall", "bread"},
        {"supermarket", "bread"},
        {"pharmacy", "medicine"},
        {"dealer", "car"},
        {"lab", "cotton"},
        {"hq", "coo"},
        {"cafe", "drip"},
        {"housing", "let_starter"},
        {"warehouse", ""},
        {"agency", ""},
        {"cinema", ""},
        {"castle", ""},
        {"fusion_grid", "fusion:baseload"},
    };
    const ProductIndex products;
    for (const Case& c : cases) {
        SCOPED_TRACE(c.type);
        const auto keys = assignable(products, c.type);
        EXPECT_EQ(keys.empty() ? "" : keys.front(), c.first);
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
