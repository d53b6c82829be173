// Units of an asset and what was paid for them: how every market of the founder's sells a part of a position.
#pragma once

#include "base/clamp.h"

namespace quorvane {

struct SoldPart {
    double units = 0; // 0 when there is nothing to sell
    double basis = 0; // what they had cost
};

// The part of a holding that a fraction stands for: nothing below 0, all of it above 1.
template <class Position> double part_of(const Position& position, double fraction) {
    return position.held * spendable(fraction, 1);
}

// Takes units out of whatever has a `held` and a `cost`, with their share of the cost.
template <class Position> SoldPart take_units(Position& position, double units) {
    if (!(units > 0) || !(position.held > 0)) return {};
    const double part = units / position.held;
    const double basis = position.cost * part;
    position.held -= units;
    position.cost *= 1 - part;
    return {units, basis};
}

} // namespace quorvane
