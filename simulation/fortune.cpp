/*
 * Gathers the products in the retail units of the player's company, in the order in which units
 * and slots first show them. Without a company the list is empty.
 */
#include "simulation/fortune.h"

namespace quorvane {

std::vector<int> _shelf_products(const Game& game) {
    std::vector<int> shelved;
    if (game.companies.empty()) return shelved;
    // One flag for each product, so a repeat is caught without searching the list.
    std::vector<char> seen(static_cast<size_t>(game.products.size()));
    for (const Unit& unit : game.player().units) {
        if (!unit.type.retail()) continue;
        for (const UnitSlot& slot : unit.slots) {
            const int product = slot.product.product();
            if (product == Db::NO_PRODUCT || seen[static_cast<size_t>(product)]) continue;
            seen[static_cast<size_t>(product)] = true;
            shelved.push_back(product);
        }
    }
    return shelved;
}

} // namespace quorvane
