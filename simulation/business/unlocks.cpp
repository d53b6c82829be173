/*
 * Answers two separate questions about a product: whether the player's tech has reached its
 * threshold, and whether the invention behind an own product is finished. Passing one test says
 * nothing about the other.
 */
#include "simulation/business/unlocks.h"

#include "simulation/business/inventions.h"

namespace quorvane {

bool product_unlocked(const Game& game, int product) {
    const double needs = game.products[product].unlock;
    if (needs <= 0) return true;
    return !game.companies.empty() && game.player().tech[static_cast<size_t>(product)] >= needs;
}

bool product_ready(const Game& game, int product) {
    const Db::Product& spec = game.products[product];
    if (!spec.own) return true;
    const Invention* invention = invention_of(game, spec.id);
    // An own product for which no invention is found counts as ready.
    return !invention || invention_ready(game, *invention);
}

} // namespace quorvane
