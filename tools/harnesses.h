// The harnesses of this build, for the shell to start by their switches.
#pragma once

#include "shell/switches.h"

#include <span>
#include <string>
#include <vector>

namespace quorvane {

extern const std::span<const Harness> HARNESSES;

// Those that neither start anything nor are read by anybody.
std::vector<std::string> unknown_arguments(std::span<const std::string> arguments);

} // namespace quorvane
