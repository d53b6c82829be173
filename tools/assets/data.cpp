// The tools that tell of the game's figures from outside the game.
#include "base/json.h"
#include "catalogue/buildings.h"
#include "catalogue/economy.h"
#include "catalogue/luxuries.h"
#include "catalogue/products.h"
#include "tools/assets/asset_tools.h"
#include "tools/probes/balance_probe.h"

#include <algorithm>
#include <array>

namespace quorvane {
namespace {

// How rich the plain bot gets on one difficulty, over more runs than the game's own probe plays.
int brutal_probe(Desk& desk) {
    constexpr std::array<int64_t, 9> SEEDS = {4242, 90210, 1337, 7, 55555, 8080, 31337, 271828, 161803};
    const std::string key = desk.given.empty() ? "brutal" : desk.given[0];
    // An unknown key ends the tool before any game is set up.
    if (!BalanceProbe::plays(key)) {
        desk.say("There is no preset or scenario \"%s\".", key);
        return 1;
    }
    Game game;
    // One game object serves all the runs in turn, so this is set once, before the first of them.
    game.no_autosave = true;
    std::vector<double> worths;
    // In billions, to suit the B in the report: 2,500,000,000 becomes 2.5.
    for (const int64_t seed : SEEDS) worths.push_back(BalanceProbe::_play(game, key, seed).worth / 1e9);
    std::ranges::sort(worths);
    // Relies on the sorting above for all three figures. With nine runs index 4 is the true
    // middle; an even number of seeds would give the upper of the two middle values.
    desk.say("%s over %d seeds: median %.2fB  low %.3fB  high %.2fB", key, worths.size(), worths[worths.size() / 2],
             worths.front(), worths.back());
    return 0;
}

int catalog_dump(Desk& desk) {
    Json::Array buildings;
    Json::Array products;
    Json::Array luxuries;
    for (const std::string_view type : Db::BUILD_ORDER)
        buildings.push_back(
            Json::Object{{"id", type}, {"name", Db::BUILDINGS[type].name}, {"desc", Db::BUILDINGS[type].desc}});
    // A product without a name of its own is listed under its id.
    for (const Db::ProductSpec& product : Db::PRODUCTS)
        products.push_back(Json::Object{
            {"id", product.id}, {"name", product.name.empty() ? product.id : product.name}, {"cat", product.cat}});
    for (const Db::LuxurySpec& piece : Db::LUXURIES)
        luxuries.push_back(Json::Object{
            {"id", piece.id}, {"name", piece.name}, {"cat", Db::luxury_cat(piece.id)}, {"desc", piece.desc}});
    // Must be put together before the arrays are moved into the catalogue below, as their sizes
    // mean nothing afterwards.
    const std::string told =
        fill("catalog: %d buildings, %d products, %d luxuries", buildings.size(), products.size(), luxuries.size());
    const Json catalogue = Json::Object{
        {"buildings", std::move(buildings)}, {"products", std::move(products)}, {"luxuries", std::move(luxuries)}};
    if (!desk.write(desk.project / "catalog.json", readable_json(catalogue))) {
        desk.say("Cannot write catalog.json");
        return 1;
    }
    desk.say("%s", told);
    return 0;
}

// What is left of a product's price after its ingredients and wages, the least first.
int margins(Desk& desk) {
    struct Margin {
        std::string_view product;
        double share = 0;
    };
    const Db::ProductIndex products;
    std::vector<Margin> rows;
    for (const Db::ProductSpec& spec : Db::PRODUCTS) {
        // Without ingredients there is nothing to make the product from, so it has no row.
        if (spec.inputs.empty()) continue;
        // Wages come first, then each ingredient at its base price. With wages of 2 and 3 units of
        // an ingredient priced 1.5, the cost is 6.5; at a price of 10 that leaves 0.35, shown as
        // 35.0%. A product that costs more than its price gets a negative share.
        double cost = Db::labour_cost(products, products.find(spec.id));
        for (const Db::Ingredient& input : spec.inputs) cost += input.quantity * Db::PRODUCTS[input.product].base;
        // The lower bound keeps a price of zero from dividing by zero.
        rows.push_back({spec.id, 1 - cost / std::max(spec.base, 0.01)});
    }
    // Stable, so that products with equal shares stay in catalogue order.
    std::ranges::stable_sort(rows, {}, &Margin::share);
    for (const Margin& row : rows) desk.say("%6.1f%%  %s", row.share * 100, row.product);
    return 0;
}

constexpr AssetTool TOOLS[] = {
    {"brutal_probe", "[DIFFICULTY]", "how rich a plain bot gets in nine runs", brutal_probe},
    {"catalog_dump", "", "names and texts of buildings, products and luxuries, into catalog.json", catalog_dump},
    {"margins", "", "what is left of each made product's price, the least first", margins},
};

} // namespace

const std::span<const AssetTool> DATA_TOOLS = TOOLS;

} // namespace quorvane
