#include "scene/watchdog.h"

#include "base/log.h"

#include <chrono>
#include <cstdlib>
#include <thread>

namespace quorvane {

// A thread, because a timer of the frame loop never comes due while a harness computes.
void arm_watchdog(double seconds, std::string message, std::function<void()> tidy_up) {
    std::thread([seconds, message = std::move(message), tidy_up = std::move(tidy_up)] {
        std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
        log_error(message);
        tidy_up();
        std::_Exit(2);
    }).detach();
}

} // namespace quorvane
