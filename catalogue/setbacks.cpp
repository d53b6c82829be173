#include "catalogue/setbacks.h"

namespace quorvane::Db {
namespace {

// id, name, chance, scale, text, brand left, stock left. A fire, a fine, a strike and a scandal also come as cards: see
// events.cpp.
constexpr SetbackSpec SETBACK_ROWS[] = {
    {"lawsuit", "Lawsuit", 0.01, 0.9, "A supplier is suing over a terminated contract."},
    {"recall", "Product Recall", 0.009, 1.1, "A batch has been recalled. The cost lands this month."},
    {"fine", "Regulatory Fine", 0.008, 0.7, "The regulator has fined you over shelf-pricing practices."},
    {"fire", "Warehouse Fire", 0.006, 1.0, "Fire has destroyed part of your warehouse stock.", 1, 0.85},
    {"strike", "Industrial Action", 0.007, 0.6, "Staff have walked out. Production suffers and the settlement costs."},
    {"scandal", "Press Scandal", 0.006, 0.5, "An unflattering story is running everywhere. Brands are taking damage.",
     0.82},
};

} // namespace

constinit const Table<SetbackSpec> SETBACKS{SETBACK_ROWS};

} // namespace quorvane::Db
