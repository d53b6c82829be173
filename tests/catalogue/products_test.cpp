/*
 * A ProductIndex starts as the catalogue and takes in the inventions of a run behind it, and these
 * tests follow one through registering, replacing, copying and clearing. Products are addressed by
 * their position, with catalogue rows first, so an invention never moves them. Records from a save
 * may be damaged, doubled or in another order, and positions that name no product must still give
 * values to calculate with.
 */
#include "catalogue/buildings.h"
#include "catalogue/economy.h"
#include "catalogue/products.h"

#include <gtest/gtest.h>

namespace quorvane::Db {
namespace {

// A phone of one's own, its recipe in the order in which a save may give it back.
InventedProduct slab(std::string id = "own_1") {
    // The amounts are those of no other test product, so that a reordered recipe can be told by
    // its first figure.
    return {.id = std::move(id),
            .name = "Slab",
            .cat = "Electronics",
            .src = "factory",
            .base = 610,
            .inputs = {{"steel", 2.2}, {"plastic", 4.4}, {"chips", 16.5}},
            .demand = 2100,
            .base_pid = "phone"};
}

TEST(ProductIndex, holds_the_catalogue_in_its_order) {
    const ProductIndex products;
    EXPECT_EQ(products.size(), std::ssize(PRODUCTS));
    // Positions in the index and rows in the catalogue have to agree one by one, not just in
    // number.
    EXPECT_TRUE(std::ranges::equal(products.all_ids().ids(), PRODUCTS.ids()));
    EXPECT_TRUE(products.by_cat("Furs").empty());
    for (const ProductSpec& row : PRODUCTS) {
        EXPECT_NE(std::ranges::find(ALL_CATS, row.cat), ALL_CATS.end()) << row.id << ": no page lists " << row.cat;
        // Compares the source of the product with what each building makes; without a match nobody
        // could produce it.
        EXPECT_NE(std::ranges::find(BUILDINGS, row.src, &BuildingSpec::makes), BUILDINGS.end())
            << row.id << ": no building makes what comes from a " << row.src;
    }
}

TEST(ProductIndex, every_recipe_is_made_of_catalogue_products) {
    for (const ProductSpec& row : PRODUCTS)
        for (const Ingredient& input : row.inputs) EXPECT_TRUE(PRODUCTS.has(input.product)) << row.id;
}

TEST(ProductIndex, an_invention_joins_every_list_it_belongs_to) {
    ProductIndex products;
    register_invented(products, slab());
    const int mine = products.find("own_1");
    // Positions count from 0, so the first invention gets the number of catalogue rows as its own.
    ASSERT_EQ(mine, std::ssize(PRODUCTS));
    EXPECT_EQ(pname(products, mine), "Slab");
    EXPECT_EQ(base_price(products, mine), 610);
    for (const ProductList* list :
         {&products.all_ids(), &products.retail_ids(), &products.by_source("factory"), &products.by_cat("Electronics")})
        EXPECT_EQ(list->ids().back(), "own_1");

    // Production buys the first input first, whatever order the save kept.
    const auto inputs = inputs_of(products, mine);
    // The phone named by base_pid sets the order. The record gives steel, plastic, chips; the
    // index puts the 16.5 chips first.
    const auto recipe = inputs_of(products, products.find("phone"));
    ASSERT_EQ(inputs.size(), recipe.size());
    for (size_t i = 0; i < recipe.size(); ++i) EXPECT_EQ(inputs[i].product, recipe[i].product);
    EXPECT_EQ(inputs[0].quantity, 16.5);
}

TEST(ProductIndex, a_record_registered_twice_stays_one_product) {
    ProductIndex products;
    register_invented(products, slab("own_1"));
    register_invented(products, slab("own_2"));
    InventedProduct again = slab("own_1");
    again.name = "Slab II";
    // Without demand it has to leave the retail list, where the first registration put it.
    again.demand = 0;
    register_invented(products, again);
    // Three registrations but two ids, so the third replaces the first in its place.
    EXPECT_EQ(products.size(), std::ssize(PRODUCTS) + 2);
    EXPECT_EQ(pname(products, products.find("own_1")), "Slab II");
    EXPECT_EQ(products.retail_ids().ids().back(), "own_2");
    EXPECT_EQ(products.retail_ids().size(), ProductIndex().retail_ids().size() + 1)
        << "nobody wants the first any more";
}

TEST(ProductIndex, a_damaged_or_foreign_record_changes_nothing) {
    ProductIndex products;
    // An empty id and the id of a catalogue product are both passed over, so a save cannot
    // overwrite the phone.
    register_invented(products, slab(""));
    register_invented(products, slab("phone"));
    EXPECT_EQ(products.size(), std::ssize(PRODUCTS));
    EXPECT_EQ(pname(products, products.find("phone")), "Mobile Phone");

    register_invented(products, {.id = "own_1"});
    EXPECT_EQ(products.by_cat("Consumer Goods").ids().back(), "own_1");
    EXPECT_EQ(products.by_source("factory").ids().back(), "own_1");
    EXPECT_EQ(cat_of(products, products.find("own_1")), "");
    EXPECT_EQ(products.retail_ids().size(), ProductIndex().retail_ids().size());
}

TEST(ProductIndex, a_copy_outlives_the_run_it_was_taken_from) {
    ProductIndex kept;
    {
        ProductIndex products;
        InventedProduct named = slab();
        // Short text lies inside the string object, long text in memory of its own. A copy that
        // merely pointed at the old text would be left dangling here.
        named.name = "A name too long to be stored in the text object itself";
        register_invented(products, named);
        // Taken before the clearing, and read again only after the block has destroyed the index
        // it came from.
        kept = products;
        clear_invented(products);
        EXPECT_EQ(products.size(), std::ssize(PRODUCTS));
        EXPECT_FALSE(is_product(products, "own_1"));
    }
    EXPECT_EQ(pname(kept, kept.find("own_1")), "A name too long to be stored in the text object itself");
}

TEST(ProductIndex, an_unknown_product_reads_as_neutral_values) {
    const ProductIndex products;
    // One position below the range and the first one beyond it, as this index has no inventions.
    for (const int product : {NO_PRODUCT, static_cast<int>(PRODUCTS.size())}) {
        EXPECT_EQ(pname(products, product), "?");
        EXPECT_EQ(cat_of(products, product), "");
        // A price of 1 and not 0, because capacities divide by it: the value of a slot over 1 is
        // the value itself, which the checks below expect.
        EXPECT_EQ(base_price(products, product), 1);
        EXPECT_TRUE(inputs_of(products, product).empty());
        EXPECT_EQ(slot_capacity(products, product), PROD_VALUE_PER_SLOT);
        EXPECT_EQ(labour_cost(products, product), RAW_COST_RATE);
        EXPECT_EQ(market_value(products, product), PROD_VALUE_PER_SLOT);
    }
}

} // namespace
} // namespace quorvane::Db
