/*
 * Turns the constant product table and the player's inventions into one numbered list that the
 * rest of the game reads by position. The catalogue rows come first in table order and inventions
 * follow, so a catalogue product has the same number in PRODUCTS and in every ProductIndex.
 * Building an index converts the rows and then sorts their numbers into lists by source, category
 * and shop; registering an invention adds or replaces one entry and rebuilds those lists. Lookups
 * return references into the index or to a shared empty value, so a reference must not be kept
 * across a registration or a clearing.
 */
#include "catalogue/products.h"

#include "catalogue/buildings.h"
#include "catalogue/economy.h"

#include <algorithm>
#include <cmath>

namespace quorvane::Db {

// id, name, category, source, base price, {{input, units for each unit made}…}, demand, technology that unlocks it
constexpr ProductSpec PRODUCT_ROWS[] = {
    // clang-format off
    {"cotton", "Cotton", "Agriculture", "farm", 2, {}, 0},
    {"wheat", "Wheat", "Agriculture", "farm", 1.5, {}, 0},
    {"corn", "Corn", "Agriculture", "farm", 1.4, {}, 0},
    {"milk", "Milk", "Agriculture", "farm", 2.2, {}, 0},
    {"cocoa", "Cocoa", "Agriculture", "farm", 4, {}, 0},
    {"coffee_beans", "Coffee Beans", "Agriculture", "farm", 5, {}, 0},
    {"livestock", "Livestock", "Agriculture", "farm", 6, {}, 0},
    {"timber", "Timber", "Agriculture", "farm", 3, {}, 0},
    {"iron_ore", "Iron Ore", "Mining", "mine", 3.5, {}, 0},
    {"crude_oil", "Crude Oil", "Mining", "mine", 5, {}, 0},
    {"fabric", "Fabric", "Materials", "factory", 5, {{"cotton", 1.25}}, 0},
    {"leather", "Leather", "Materials", "factory", 8, {{"livestock", 0.67}}, 0},
    {"flour", "Flour", "Materials", "factory", 3, {{"wheat", 1}}, 0},
    {"steel", "Steel", "Materials", "factory", 9, {{"iron_ore", 1.3}}, 0},
    {"plastic", "Plastic", "Materials", "factory", 6.5, {{"crude_oil", 0.65}}, 0},
    {"chemicals", "Chemicals", "Materials", "factory", 9, {{"crude_oil", 0.9}}, 0},
    {"paper", "Paper", "Materials", "factory", 5.5, {{"timber", 0.9}}, 0},
    {"chips", "Electronic Parts", "Materials", "factory", 14,
     {{"plastic", 0.4}, {"steel", 0.2}, {"chemicals", 0.3}}, 0},
    {"engine", "Engine", "Materials", "factory", 3000, {{"steel", 100}, {"plastic", 25}, {"chips", 25}}, 0},
    {"bread", "Bread", "Food", "factory", 3.5, {{"flour", 0.58}}, 163'000},
    {"cheese", "Cheese", "Food", "factory", 7.5, {{"milk", 1.7}}, 57'000},
    {"chocolate", "Chocolate", "Food", "factory", 6, {{"cocoa", 0.55}, {"milk", 0.3}}, 59'500},
    {"soda", "Soft Drink", "Food", "factory", 2, {{"corn", 0.25}, {"chemicals", 0.04}, {"plastic", 0.04}}, 321'000},
    {"medicine", "Medicine", "Health", "factory", 14, {{"chemicals", 0.5}, {"plastic", 0.1}}, 41'000, 58},
    {"coffee", "Coffee", "Food", "factory", 9, {{"coffee_beans", 0.85}, {"paper", 0.05}}, 55'500},
    {"tshirt", "T-Shirt", "Apparel", "factory", 12, {{"fabric", 1.2}}, 35'700},
    {"jeans", "Jeans", "Apparel", "factory", 28, {{"fabric", 2.8}}, 17'900},
    {"shoes", "Shoes", "Apparel", "factory", 45, {{"leather", 2.5}, {"plastic", 0.4}}, 12'700},
    {"jacket", "Jacket", "Apparel", "factory", 90, {{"leather", 4.5}, {"fabric", 1.8}}, 4000},
    {"detergent", "Detergent", "Household", "factory", 9, {{"chemicals", 0.45}, {"plastic", 0.07}}, 39'700},
    {"paper_towel", "Paper Towels", "Household", "factory", 4, {{"paper", 0.36}}, 71'400},
    {"furniture", "Furniture", "Household", "factory", 220, {{"timber", 28}, {"fabric", 5}}, 2900},
    {"tv", "Television", "Electronics", "factory", 420, {{"chips", 10}, {"plastic", 8}, {"steel", 2}}, 1530},
    {"phone", "Mobile Phone", "Electronics", "factory", 520, {{"chips", 15}, {"plastic", 4}, {"steel", 2}}, 1920},
    {"laptop", "Laptop", "Electronics", "factory", 850, {{"chips", 25}, {"plastic", 8}, {"steel", 2.5}}, 1010, 60},
    {"smartwatch", "Smartwatch", "Electronics", "factory", 300,
     {{"chips", 9}, {"plastic", 4}, {"fabric", 0.5}}, 900, 62},
    {"console", "Games Console", "Electronics", "factory", 480, {{"chips", 15}, {"plastic", 8}, {"steel", 1}}, 700, 62},
    {"gaming_pc", "Gaming PC", "Electronics", "factory", 1450, {{"chips", 42}, {"plastic", 9}, {"steel", 4}}, 480, 66},
    {"handheld", "Handheld Console", "Electronics", "factory", 340,
     {{"chips", 11}, {"plastic", 5}, {"fabric", 0.2}}, 980, 68},
    {"car", "Car", "Auto", "factory", 12'000, {{"engine", 1}, {"steel", 200}, {"fabric", 40}, {"chips", 70}}, 90},
    {"suv", "SUV", "Auto", "factory", 32'000,
     {{"engine", 2.2}, {"steel", 550}, {"chips", 160}, {"plastic", 200}, {"fabric", 40}, {"leather", 25}}, 12, 60},
    {"van", "Delivery Van", "Auto", "factory", 18'000,
     {{"engine", 1.4}, {"steel", 380}, {"plastic", 120}, {"chips", 70}, {"fabric", 25}}, 18, 55},
    {"motorbike", "Motorbike", "Auto", "factory", 6500,
     {{"engine", 0.5}, {"steel", 100}, {"plastic", 60}, {"chips", 30}}, 40, 50},
    {"pickup", "Pickup Truck", "Auto", "factory", 21'000,
     {{"engine", 1.6}, {"steel", 350}, {"fabric", 20}, {"chips", 100}, {"plastic", 160}}, 20, 55},
    {"car_luxury", "Luxury Car", "Auto", "factory", 46'000,
     {{"engine", 4}, {"steel", 300}, {"leather", 60}, {"fabric", 40}, {"chips", 400}, {"plastic", 300}}, 8, 75},
    {"compact", "Compact Economy", "Auto", "factory", 8000,
     {{"engine", 0.7}, {"steel", 130}, {"plastic", 90}, {"chips", 40}}, 130},
    {"sedan", "Sedan", "Auto", "factory", 16'000,
     {{"engine", 1.1}, {"steel", 240}, {"fabric", 45}, {"chips", 90}, {"plastic", 110}}, 60, 45},
    {"coupe", "Coupe", "Auto", "factory", 26'000,
     {{"engine", 1.6}, {"steel", 260}, {"leather", 18}, {"chips", 140}, {"plastic", 130}}, 24, 58},
    {"sports", "Sports Car", "Auto", "factory", 60'000,
     {{"engine", 4}, {"steel", 350}, {"leather", 44}, {"chips", 400}, {"plastic", 275}}, 6, 68},
    {"exotic", "Exotic", "Auto", "factory", 140'000,
     {{"engine", 10}, {"steel", 510}, {"leather", 119}, {"chips", 1020}, {"plastic", 442}}, 2, 82},
    {"hyper", "Hypercar", "Auto", "factory", 420'000,
     {{"engine", 30}, {"steel", 1020}, {"leather", 360}, {"chips", 3600}, {"plastic", 900}}, 0.6, 92},
    {"vitamins", "Vitamins", "Health", "factory", 6, {{"chemicals", 0.2}, {"plastic", 0.06}}, 96'000},
    {"painkillers", "Painkillers", "Health", "factory", 8.5, {{"chemicals", 0.35}, {"paper", 0.05}}, 74'000},
    {"first_aid", "First Aid Kit", "Health", "factory", 12,
     {{"fabric", 0.5}, {"plastic", 0.25}, {"chemicals", 0.1}}, 33'000},
    {"supplements", "Supplements", "Health", "factory", 15,
     {{"chemicals", 0.4}, {"milk", 0.3}, {"plastic", 0.08}}, 41'000, 45},
    {"skincare", "Skincare", "Health", "factory", 18, {{"chemicals", 0.6}, {"plastic", 0.18}}, 46'000, 50},
    {"pasta", "Pasta", "Food", "factory", 2.8, {{"flour", 0.45}}, 118'000, 22},
    {"cereal", "Breakfast Cereal", "Food", "factory", 4.5, {{"corn", 1.2}, {"paper", 0.06}}, 87'000, 26},
    {"biscuits", "Biscuits", "Food", "factory", 3.2, {{"flour", 0.3}, {"cocoa", 0.06}}, 132'000, 24},
    {"icecream", "Ice Cream", "Food", "factory", 5.5, {{"milk", 1.1}, {"cocoa", 0.1}, {"plastic", 0.05}}, 64'000, 30},
    {"yoghurt", "Yoghurt", "Food", "factory", 4.2, {{"milk", 0.9}, {"plastic", 0.05}}, 96'000, 28},
    {"energy_drink", "Energy Drink", "Food", "factory", 3.5,
     {{"corn", 0.2}, {"chemicals", 0.12}, {"plastic", 0.05}}, 108'000, 48},
    {"petfood", "Pet Food", "Food", "factory", 6.5, {{"livestock", 0.4}, {"corn", 0.3}, {"paper", 0.05}}, 52'000, 34},
    {"dress", "Dress", "Apparel", "factory", 65, {{"fabric", 5.6}}, 8600, 42},
    {"suit", "Suit", "Apparel", "factory", 260, {{"fabric", 18}, {"leather", 1}}, 2400, 64},
    {"handbag", "Handbag", "Apparel", "factory", 380, {{"leather", 16}, {"fabric", 2}}, 1900, 72},
    {"trainers", "Trainers", "Apparel", "factory", 78,
     {{"fabric", 2.4}, {"plastic", 2.5}, {"leather", 2.2}}, 11'400, 46},
    {"watch_sport", "Sports Watch", "Apparel", "factory", 190,
     {{"steel", 4}, {"chips", 5}, {"leather", 0.3}}, 3100, 66},
    {"soap", "Soap", "Household", "factory", 3, {{"chemicals", 0.14}, {"paper", 0.03}}, 128'000, 20},
    {"shampoo", "Shampoo", "Household", "factory", 6.5, {{"chemicals", 0.3}, {"plastic", 0.12}}, 78'000, 32},
    {"mattress", "Mattress", "Household", "factory", 340, {{"fabric", 9}, {"plastic", 6}, {"steel", 3}}, 1700, 44},
    {"cookware", "Cookware", "Household", "factory", 95, {{"steel", 5.5}, {"plastic", 1}}, 5200, 38},
    {"toys", "Toys", "Household", "factory", 22, {{"plastic", 1.4}, {"paper", 0.2}}, 24'000, 36},
    {"headphones", "Headphones", "Electronics", "factory", 180,
     {{"chips", 4}, {"plastic", 2}, {"fabric", 0.3}}, 4100, 54},
    {"tablet", "Tablet", "Electronics", "factory", 610, {{"chips", 18}, {"plastic", 5}, {"steel", 1.5}}, 1150, 64},
    {"camera", "Camera", "Electronics", "factory", 740, {{"chips", 20}, {"plastic", 4}, {"steel", 3}}, 620, 70},
    {"drone", "Drone", "Electronics", "factory", 900, {{"chips", 26}, {"plastic", 9}, {"steel", 2}}, 430, 78},
    {"robot_vac", "Robot Vacuum", "Electronics", "factory", 430,
     {{"chips", 11}, {"plastic", 7}, {"steel", 1.5}}, 1320, 68},
    {"ev_battery", "EV Battery", "Electronics", "factory", 5200,
     {{"chemicals", 90}, {"steel", 40}, {"chips", 30}, {"plastic", 25}}, 210, 80},
    {"toothpaste", "Toothpaste", "Health", "factory", 4, {{"chemicals", 0.18}, {"plastic", 0.08}}, 112'000, 24},
    {"sunscreen", "Sunscreen", "Health", "factory", 11, {{"chemicals", 0.42}, {"plastic", 0.14}}, 39'000, 44},
    {"antibiotics", "Antibiotics", "Health", "factory", 32, {{"chemicals", 1.1}, {"paper", 0.08}}, 21'000, 72},
    {"vaccine", "Vaccine", "Health", "factory", 74, {{"chemicals", 2.4}, {"plastic", 0.3}}, 9800, 86},
    // clang-format on
};
// A row's position is its product number, so inserting a row shifts the numbers of the rows after
// it and of the inventions behind the table. Anything that has to outlast such a change should
// hold the id.
constinit const Table<ProductSpec> PRODUCTS{PRODUCT_ROWS};

// Checked while compiling, and for catalogue rows only; the base price of an invention arrives at
// run time and does not pass through here.
static_assert(std::ranges::all_of(PRODUCT_ROWS, [](const auto& row) { return row.base > 0; }),
              "A product needs a base price.");

namespace {

// Rich cities want more of dear goods, while cheap goods barely feel wealth.
double wealth_exponent(double base) {
    // The tier is the logarithm of the price to base 1000: 0 at a price of 1, 1 at 1000, and 1.6
    // from about 63'000 upwards. Bread at 3.5 gets 0.18, so its exponent is 0.48 * WEALTH_SKEW,
    // while exotic and hyper both end at 1.9 * WEALTH_SKEW. Raising the price to at least 1 keeps
    // the logarithm defined for zero or negative input.
    const double price_tier = std::clamp(std::log(std::max(base, 1.0)) / std::log(1000.0), 0.0, 1.6);
    return WEALTH_SKEW * (0.3 + price_tier);
}

// Resolves the row's texts once, so that later code can follow a recipe by number without
// searching for ids.
Product from_catalogue(const ProductSpec& row) {
    Product product;
    product.id = row.id;
    product.name = row.name;
    product.cat = row.cat;
    product.src = row.src;
    product.base = row.base;
    // Numbers come from PRODUCTS and not from the index under construction, so a row may name an
    // ingredient that stands further down. Bread's {"flour", 0.58} becomes {12, 0.58}. An
    // ingredient has to be the id of a row, as the result of the lookup is stored without a test.
    for (const Ingredient& input : row.inputs)
        product.inputs.push_back({PRODUCTS.index(input.product), input.quantity});
    // A demand of 0 marks goods that only feed production; fill_lists keeps them out of every
    // retail list.
    product.demand = row.demand;
    product.unlock = row.unlock;
    product.wealth_exponent = wealth_exponent(row.base);
    return product;
}

// A saved recipe comes in any order; production buys the first input first, so the base product's order holds.
std::vector<Product::Input> in_recipe_order(const InventedProduct& spec) {
    std::vector<Product::Input> inputs;
    // Inputs whose id is not in the catalogue are dropped. That includes other inventions, because
    // only PRODUCTS is searched.
    for (const auto& input : spec.inputs)
        if (const int product = PRODUCTS.index(input.product); product >= 0)
            inputs.push_back({product, input.quantity});
    const auto& recipe = PRODUCTS[spec.base_pid].inputs;
    // The sort key is the ingredient's place in the base recipe. One that the recipe lacks gets
    // the recipe's length and so goes behind all that it has.
    const auto place = [&](const Product::Input& input) {
        const std::string_view id = PRODUCTS.at(static_cast<size_t>(input.product)).id;
        return std::ranges::find(recipe, id, &Ingredient::product) - recipe.begin();
    };
    // Stability keeps added ingredients in their saved order, since they share one key. For the
    // base chips, with plastic, steel, chemicals, a saved chemicals, fabric, plastic has the keys
    // 2, 3, 0 and comes out as plastic, chemicals, fabric.
    std::ranges::stable_sort(inputs, {}, place);
    return inputs;
}

// Builds an entry of the same shape as a catalogue row's, so readers need not tell the two apart.
// The unlock level is not set and keeps the default of Product.
Product from_invention(const InventedProduct& spec) {
    Product product;
    // The product shares ownership of its own copy of the spec. Everything below reads from that
    // copy, so a view into its text outlives the caller's spec and stays valid when the product is
    // copied or moved.
    product.invention = std::make_shared<const InventedProduct>(spec);
    const InventedProduct& text = *product.invention;
    product.id = text.id;
    // An unnamed invention keeps the default name of Product.
    if (!text.name.empty()) product.name = text.name;
    product.cat = text.cat;
    product.src = text.src;
    product.base = text.base;
    product.inputs = in_recipe_order(text);
    product.demand = text.demand;
    product.wealth_exponent = wealth_exponent(text.base);
    product.base_pid = PRODUCTS.index(text.base_pid);
    // This flag makes fill_lists enter the id in the invented map, without which find would never
    // see the product.
    product.own = true;
    return product;
}

// Searches with find because the map is const and a question must not add a key. An unknown key
// yields an empty list, so callers can loop over the result without a test.
const ProductList& list_of(const std::map<std::string_view, ProductList>& lists, std::string_view key) {
    // Static because a reference to it is returned; a local list would be gone by then.
    static const ProductList none;
    const auto found = lists.find(key);
    return found == lists.end() ? none : found->second;
}

} // namespace

// The rows have to be in place before the lists are filled, since fill_lists reads nothing but
// products_ and the buildings.
ProductIndex::ProductIndex() {
    for (const ProductSpec& row : PRODUCTS) products_.push_back(from_catalogue(row));
    fill_lists();
}

// The catalogue is asked first, and its position is also the position in products_. The two
// sources cannot compete for an id, as register_invented refuses one that the catalogue holds.
int ProductIndex::find(std::string_view id) const {
    if (const int product = PRODUCTS.index(id); product >= 0) return product;
    const auto found = lists_.invented.find(id);
    return found == lists_.invented.end() ? NO_PRODUCT : found->second;
}

// A number below zero or past the end gives a default product, so the result of a failed find can
// be passed in directly.
const Product& ProductIndex::operator[](int product) const {
    static const Product nothing;
    return product >= 0 && product < size() ? products_[static_cast<size_t>(product)] : nothing;
}

const ProductList& ProductIndex::by_source(std::string_view src) const { return list_of(lists_.by_source, src); }
const ProductList& ProductIndex::by_cat(std::string_view cat) const { return list_of(lists_.by_cat, cat); }

// A building type that names no categories gets every product with demand. One that does name
// some, but finds no match, gets an empty list.
const ProductList& ProductIndex::sold_by(std::string_view shop_type) const {
    return BUILDINGS[shop_type].sells.empty() ? lists_.retail : list_of(lists_.sold_by, shop_type);
}

// Walks the products in ascending number, so every list keeps catalogue order with inventions at
// the end. Rebuilding all of it is simpler than removing a replaced invention from its old source,
// category and shops.
void ProductIndex::fill_lists() {
    // Without this reset a second call would enter each product again, and keys could still point
    // at the text of a replaced invention.
    lists_ = {};
    for (int i = 0; i < size(); ++i) {
        const Product& product = products_[static_cast<size_t>(i)];
        const auto cat = product.cat;
        if (product.own) lists_.invented.emplace(product.id, i);
        lists_.all.add(i, product.id);
        // An empty source counts as "factory", so such an invention can still be found by source.
        lists_.by_source[product.src.empty() ? "factory" : product.src].add(i, product.id);
        lists_.by_cat[cat.empty() ? "Consumer Goods" : cat].add(i, product.id);
        // Written as a negation so that a demand that is not a number is turned away together with
        // zero and negative ones.
        if (!(product.demand > 0)) continue;
        lists_.retail.add(i, product.id);
        // A category may be sold by several shops, so one product can land in several lists. Shops
        // without a match get no key, which list_of answers with its empty list.
        for (const BuildingSpec& shop : BUILDINGS)
            if (shop.sells.contains(cat)) lists_.sold_by[shop.id].add(i, product.id);
    }
}

const Product& spec_of(const ProductIndex& products, int product) { return products[product]; }
std::string_view pname(const ProductIndex& products, int product) { return products[product].name; }
bool is_product(const ProductIndex& products, std::string_view id) { return products.find(id) != NO_PRODUCT; }
std::string_view cat_of(const ProductIndex& products, int product) { return products[product].cat; }
double base_price(const ProductIndex& products, int product) { return products[product].base; }
// The span looks into the product's own storage, so it ends with the next registration or
// clearing.
std::span<const Product::Input> inputs_of(const ProductIndex& products, int product) {
    return products[product].inputs;
}

// Registering an id twice replaces the invention under its old number, so numbers held elsewhere
// stay right after a redesign. A new id goes to the end. An empty id or one from the catalogue is
// ignored without a report.
void register_invented(ProductIndex& products, const InventedProduct& spec) {
    if (spec.id.empty() || PRODUCTS.has(spec.id)) return;
    const int known = products.find(spec.id);
    if (known == NO_PRODUCT)
        products.products_.push_back(from_invention(spec));
    else
        products.products_[static_cast<size_t>(known)] = from_invention(spec);
    // Needed after a replacement too, since category, source or demand may differ and the lists
    // have to follow.
    products.fill_lists();
}

// Catalogue numbers survive this, but those of inventions do not: the next one registered takes
// the first number after the catalogue, whichever invention had it before.
void clear_invented(ProductIndex& products) { products = ProductIndex(); }

} // namespace quorvane::Db
