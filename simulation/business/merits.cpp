/*
 * Rates a business from its own books and slots, and changes nothing. Level and progress share one
 * curve, so LEVEL_REVENUE must serve both.
 */
#include "simulation/business/merits.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
constexpr double LEVEL_REVENUE = 200'000; // a year: level 2 takes this, level 3 four times as much, 4 nine times
}

int unit_level(const Unit& unit) {
    const double level = 1 + std::floor(std::sqrt(std::max(unit.fin12.revenue, 0.0) / LEVEL_REVENUE));
    return static_cast<int>(std::min(level, 99.0));
}

double unit_level_progress(const Unit& unit) {
    // The inverse of the root in unit_level. Sales of 500,000 are level 2, which runs from 200,000
    // to 800,000, so progress is 0.5.
    const auto start_of = [](double level) { return (level - 1) * (level - 1) * LEVEL_REVENUE; };
    const int level = unit_level(unit);
    return std::clamp((unit.fin12.revenue - start_of(level)) / (start_of(level + 1) - start_of(level)), 0.0, 1.0);
}

int unit_stars(const Unit& unit) {
    const bool skilled = unit.type.kind() == Db::Kind::WELLNESS;
    double sum = 0;
    int busy = 0;
    for (const UnitSlot& slot : unit.slots) {
        if (slot.product.empty()) continue;
        sum += skilled ? slot.skill : std::clamp(slot.util, 0.0, 1.0);
        ++busy;
    }
    // With no slot in use the merit of 0.3 gives 2 stars. A restaurant goes by its reputation
    // instead: 80 gives 4 stars.
    double merit = busy > 0 ? sum / busy : 0.3;
    if (unit.type.kind() == Db::Kind::RESTAURANT) merit = unit.rep / 100;
    return std::clamp(1 + static_cast<int>(std::round(merit * 4)), 1, 5);
}

} // namespace quorvane
