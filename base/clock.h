// The clocks of the real world. Motion on the screen has a clock of its own, the sum of the frame times.
#pragma once

#include <cstdint>

namespace quorvane {

// Seconds and milliseconds since 1970.
int64_t wall_seconds();
int64_t wall_milliseconds();
// For measuring; starts anywhere, never goes back.
int64_t monotonic_microseconds();
// The hour of the local clock, 0 to 23.
int local_hour();

} // namespace quorvane
