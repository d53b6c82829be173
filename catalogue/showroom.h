// The floor of a car dealership: where cars stand, which cars stand for which line, and what they are marked at.
#pragma once

#include "base/short_list.h"
#include "base/table.h"

#include <array>
#include <string_view>

namespace quorvane::Db {

// The centre of a car's picture as fractions of the floor, and the car's size; spots fill in this order.
struct ShowroomSpot {
    double x = 0;
    double y = 0;
    double k = 0;
};
inline constexpr std::array<ShowroomSpot, 8> SHOWROOM_SPOTS{{
    {0.31, 0.42, 0.8},
    {0.69, 0.42, 0.8},
    {0.5, 0.51, 0.88},
    {0.27, 0.6, 0.95},
    {0.73, 0.6, 0.95},
    {0.5, 0.7, 1.02},
    {0.3, 0.8, 1.1},
    {0.7, 0.8, 1.1},
}};

// The collectible cars that stand for a vehicle product; `id` is the product's.
struct CarLine {
    std::string_view id;
    ShortList<std::string_view, 23> cars;
};
extern const Table<CarLine> CAR_LINES;

// The line whose models a line borrows when it has fewer than CAR_LINE_MIN; empty for a line that never borrows.
struct CarLineNear {
    std::string_view id;
    std::string_view line;
};
extern const Table<CarLineNear> CAR_LINE_NEAR;

inline constexpr int CAR_LINE_MIN = 3;
// Floor prices of the cheapest and the dearest car, as multiples of the dealer's price for a luxury car.
inline constexpr double SHOWROOM_PRICE_MIN = 0.7;
inline constexpr double SHOWROOM_PRICE_MAX = 4.0;
// How many lines fill every spot, and how many months a stock stands.
inline constexpr int SHOWROOM_LINES_FULL = 2;
inline constexpr int SHOWROOM_MONTHS = 1;

} // namespace quorvane::Db
