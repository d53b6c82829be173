// What the founder owns, on cards that the founder's pages share: the fortune and where it sits, the purse, and the
// collection.
#pragma once

#include <optional>

namespace quorvane {

class Screen;

void build_wealth_hero(Screen& page);

// The amounts that the player has set but not spent; the page keeps them. The purse chooses the first ones.
struct PurseAmounts {
    std::optional<double> invest;
    std::optional<double> dividend;
};
void build_purse(Screen& page, PurseAmounts& amounts);
// What a stepper of money adds: a tenth of all there is, in half millions, or a round sum where there is less.
double amount_step(double sum);

void build_collection(Screen& page);

} // namespace quorvane
