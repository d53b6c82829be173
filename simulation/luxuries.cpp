#include "simulation/luxuries.h"

namespace quorvane {

double luxury_value(const Game&) { return 0; }
double luxury_effect(const Game&, std::string_view) { return 0; }

} // namespace quorvane
