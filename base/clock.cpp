/*
 * Reads the system clock for the time since 1970 and the local hour, and the steady clock for
 * measuring, which a change of the system time does not move.
 */
#include "base/clock.h"

#include <chrono>
#include <ctime>

namespace quorvane {

// The division drops the rest: 1999 milliseconds are 1 second.
int64_t wall_seconds() { return wall_milliseconds() / 1000; }

int64_t wall_milliseconds() {
    using namespace std::chrono;
    return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}

int64_t monotonic_microseconds() {
    using namespace std::chrono;
    return duration_cast<microseconds>(steady_clock::now().time_since_epoch()).count();
}

int local_hour() {
    const std::time_t now = std::time(nullptr);
    const std::tm* local = std::localtime(&now);
    return local ? local->tm_hour : 0;
}

} // namespace quorvane
