// Who sits in the chairs of a company's head office, and what that is worth to it.
#pragma once

#include "simulation/state/company.h"

#include <string_view>

namespace quorvane {

bool has_hq(const Company& co);
bool has_executives(const Company& co);
// The bonus that the post's holder gives; 0 while the post is empty.
double exec_effect(const Company& co, std::string_view role);

} // namespace quorvane
