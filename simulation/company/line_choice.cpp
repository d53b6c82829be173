/*
 * Counts how often the company already carries each product, then keeps the option that scores
 * best after a discount for repeats.
 */
#include "simulation/company/line_choice.h"

#include "simulation/business/unlocks.h"

#include <cmath>

namespace quorvane {

int choose_line(const Game& game, const Company& co, std::span<const int> options,
                const std::function<double(int product)>& score) {
    std::vector<int> carried(static_cast<size_t>(game.products.size()));
    for (const Unit& unit : co.units)
        for (const UnitSlot& slot : unit.slots)
            if (slot.product.product() >= 0) ++carried[static_cast<size_t>(slot.product.product())];

    int best = Db::NO_PRODUCT;
    double best_score = 0;
    for (const int product : options) {
        if (product < 0 || !product_unlocked(game, product) || !product_ready(game, product)) continue;
        // Two slots that already carry the product leave 0.35 * 0.35 = 0.1225 of its score, so
        // 1000 counts as 122.5.
        const double value = score(product) * std::pow(0.35, carried[static_cast<size_t>(product)]);
        // The first eligible option is taken even at a score of zero or less; a tie keeps the
        // earlier one.
        if (best != Db::NO_PRODUCT && value <= best_score) continue;
        best = product;
        best_score = value;
    }
    return best;
}

} // namespace quorvane
