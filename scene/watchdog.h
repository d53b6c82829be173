// Ends a developer harness that hangs.
#pragma once

#include <functional>
#include <string>

namespace quorvane {

// After so many seconds the program logs the message, tidies up and ends with code 2, whatever it is doing. Nothing
// calls this off.
void arm_watchdog(double seconds, std::string message, std::function<void()> tidy_up);

} // namespace quorvane
