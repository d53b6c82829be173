// The harnesses of this build, for the shell to start by their switches.
#pragma once

#include "shell/switches.h"

#include <span>

namespace quorvane {

extern const std::span<const Harness> HARNESSES;

} // namespace quorvane
