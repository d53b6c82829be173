#include "simulation/fortune.h"

#include <algorithm>

namespace quorvane {

std::vector<int> _shelf_products(const Game& game) {
    std::vector<int> shelved;
    if (game.companies.empty()) return shelved;
    for (const Unit& unit : game.player().units) {
        if (!unit.type.retail()) continue;
        for (const UnitSlot& slot : unit.slots)
            if (slot.product.product() != Db::NO_PRODUCT &&
                std::ranges::find(shelved, slot.product.product()) == shelved.end())
                shelved.push_back(slot.product.product());
    }
    return shelved;
}

} // namespace quorvane
