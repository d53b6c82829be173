#include "scene/watchdog.h"

#include "base/log.h"

#include <chrono>
#include <cstdlib>
#include <thread>

namespace quorvane {

// A thread, because a timer of the frame loop never comes due while a harness computes.
void arm_watchdog(double seconds, std::string message) {
    std::thread([seconds, message = std::move(message)] {
        std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
        log_error(message);
        std::_Exit(2);
    }).detach();
}

} // namespace quorvane
