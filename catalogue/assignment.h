// What the slots of a building may hold: products, roles, dishes, leases or business lines, as the text ids that slots
// keep.
#pragma once

#include "catalogue/products.h"

namespace quorvane::Db {

struct WellnessRoom;

// In the order in which they are offered and filled. Empty for buildings without slots, and for agencies and cinemas,
// whose accounts and films only a run knows. Product lists grow when an invention is registered.
std::span<const std::string_view> assignable(const ProductIndex& products, std::string_view type);

// The menu of a spa, gym or hospital; empty for any other type.
const Table<WellnessRoom>& wellness_menu(std::string_view type);

} // namespace quorvane::Db
