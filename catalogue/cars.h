// The collectible cars, and how pictures of cars, boats and aircraft are sized and framed.
#pragma once

#include "base/geometry.h"
#include "catalogue/luxuries.h"

namespace quorvane::Db {

extern const Table<LuxurySpec> CARS;

// The car's row, or an empty one.
const LuxurySpec& car_spec(std::string_view id);
bool is_car(std::string_view id);

// What the cheapest and the dearest car cost, retired ones included.
struct CarCosts {
    double cheapest = 0;
    double dearest = 0;
};
CarCosts car_costs();

// Drawn width of a piece in the garages, the dock and the hangar, against the standard width.
struct LuxScale {
    std::string_view id;
    double scale = 1.0;
};
extern const Table<LuxScale> LUX_SCALE;

// The row of a picture that touches the ground, as a fraction of its height.
struct LuxBase {
    std::string_view id;
    double base = 0.96;
};
extern const Table<LuxBase> LUX_BASE;

// The part of a car's 512 by 512 sprite that holds its body; an empty rectangle means the whole sprite.
struct CarTrim {
    std::string_view id;
    PixelRect rect;
};
extern const Table<CarTrim> CAR_TRIM;

} // namespace quorvane::Db
