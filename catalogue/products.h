// Every tradeable good, from cotton to the hypercar, and the index of the products that one run knows: the catalogue's
// own and those the player invents. Inside a run a product is its position in that index; texts are for saves and
// slots.
#pragma once

#include "base/short_list.h"
#include "base/table.h"

#include <map>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace quorvane::Db {

struct Ingredient {
    std::string_view product;
    double quantity = 0; // units of input for each unit made
};

struct ProductSpec {
    std::string_view id;
    std::string_view name;
    std::string_view cat;
    std::string_view src; // the kind of building that makes it: "farm", "mine" or "factory"
    double base = 0;      // price of a unit: the first market price and the anchor of its walk
    ShortList<Ingredient, 6> inputs;
    double demand = 0; // units a month in a city of demand and wealth 1; 0 for what no consumer buys
    double unlock = 0; // technology a company needs to make it; 0 is open from the start
};
extern const Table<ProductSpec> PRODUCTS;

// What the index needs to know of a product that the player invented. None of it changes after registration.
struct InventedProduct {
    struct Input {
        std::string product;
        double quantity = 0;
    };

    std::string id;
    std::string name;
    std::string cat;
    std::string src;
    double base = 1;
    std::vector<Input> inputs;
    double demand = 0;
    std::string base_pid; // the catalogue product it was designed from
};

// No product: what a look-up of an unknown id gives, and every look-up accepts.
inline constexpr int NO_PRODUCT = -1;

// A product as a run sees it, whoever thought of it.
struct Product {
    struct Input {
        int product = NO_PRODUCT;
        double quantity = 0;
    };

    std::string_view id;
    std::string_view name = "?";
    std::string_view cat;
    std::string_view src;
    double base = 1;
    std::vector<Input> inputs; // in recipe order: production buys the first one first
    double demand = 0;
    double unlock = 0;
    double wealth_exponent = 0; // how strongly a city's wealth tilts its demand
    int base_pid = NO_PRODUCT;  // what an invention was designed from
    bool own = false;           // invented by the player
    // Owns the texts of an invention, also for copies of the index.
    std::shared_ptr<const InventedProduct> invention;
};

// Some products in catalogue order: their positions to walk over, and the same as text ids for slots.
class ProductList {
  public:
    void add(int product, std::string_view id) {
        products_.push_back(product);
        ids_.push_back(id);
    }
    auto begin() const { return products_.begin(); }
    auto end() const { return products_.end(); }
    size_t size() const { return products_.size(); }
    bool empty() const { return products_.empty(); }
    int operator[](size_t i) const { return products_[i]; }
    std::span<const std::string_view> ids() const { return ids_; }

  private:
    std::vector<int> products_;
    std::vector<std::string_view> ids_;
};

// The products of one run. Lists grow when an invention is registered, so hold none of them over that call.
class ProductIndex {
  public:
    ProductIndex();

    int size() const { return static_cast<int>(products_.size()); }
    // The position of a text id, or NO_PRODUCT.
    int find(std::string_view id) const;
    // An unknown position gives an empty product.
    const Product& operator[](int product) const;

    const ProductList& all_ids() const { return lists_.all; }
    const ProductList& retail_ids() const { return lists_.retail; } // what consumers buy
    const ProductList& by_source(std::string_view src) const;
    const ProductList& by_cat(std::string_view cat) const;
    const ProductList& sold_by(std::string_view shop_type) const;

  private:
    friend void register_invented(ProductIndex& products, const InventedProduct& spec);
    friend void clear_invented(ProductIndex& products);
    void fill_lists();

    struct Lists {
        std::unordered_map<std::string_view, int> invented;
        ProductList all;
        ProductList retail;
        std::map<std::string_view, ProductList> sold_by; // for the shops that choose their categories
        std::map<std::string_view, ProductList> by_source;
        std::map<std::string_view, ProductList> by_cat;
    };

    std::vector<Product> products_;
    Lists lists_;
};

const Product& spec_of(const ProductIndex& products, int product);
std::string_view pname(const ProductIndex& products, int product);
bool is_product(const ProductIndex& products, std::string_view id);
std::string_view cat_of(const ProductIndex& products, int product);
double base_price(const ProductIndex& products, int product);
std::span<const Product::Input> inputs_of(const ProductIndex& products, int product);

// Adds an invention at the end of the index; one that is known already is replaced where it stands. One without an id,
// or with the id of a catalogue product, is ignored.
void register_invented(ProductIndex& products, const InventedProduct& spec);
// Back to the catalogue's own products.
void clear_invented(ProductIndex& products);

} // namespace quorvane::Db
