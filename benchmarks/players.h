// What players wait for, and the memory that the game holds. Each figure is taken in a process of its own, where no
// picture was drawn before: `benchmarks --figure NAME` prints one.
#pragma once

#include <string_view>

namespace quorvane {

int print_figure(std::string_view name);

} // namespace quorvane
