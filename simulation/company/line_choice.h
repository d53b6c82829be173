// Which product a business should take up next: the most valuable one, and rather one that its company lacks.
#pragma once

#include "simulation/state/game.h"

#include <functional>
#include <span>

namespace quorvane {

// Of those that may be made at present, the one with the highest score; NO_PRODUCT when there is none. Every slot of
// the company that already carries a product makes it less attractive.
int choose_line(const Game& game, const Company& co, std::span<const int> options,
                const std::function<double(int product)>& score);

} // namespace quorvane
