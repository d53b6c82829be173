/*
 * A connection and its listener's slot share one flag. Disconnecting just clears the flag; the
 * slot itself is erased when the outermost call ends, so positions hold while signals are being
 * told.
 */
#include "base/signal.h"

namespace quorvane {

Connection::Connection(std::shared_ptr<bool> live) : live_(std::move(live)) {}
Connection::Connection(Connection&& other) noexcept = default;
Connection& Connection::operator=(Connection&& other) noexcept {
    if (this != &other) {
        disconnect();
        live_ = std::move(other.live_);
    }
    return *this;
}
Connection::~Connection() { disconnect(); }

void Connection::disconnect() {
    // The flag is shared, so this also works once the list is gone.
    if (live_) *live_ = false;
    live_.reset();
}

Listeners::Listeners() = default;
// A copy shares the flags, so ending a connection silences its listener in both lists.
Listeners::Listeners(const Listeners& other) = default;
Listeners::Listeners(Listeners&& other) noexcept = default;
Listeners& Listeners::operator=(const Listeners& other) = default;
Listeners& Listeners::operator=(Listeners&& other) noexcept = default;
Listeners::~Listeners() = default;

std::shared_ptr<bool> Listeners::add(std::shared_ptr<void> listener) {
    auto live = std::make_shared<bool>(true);
    slots_.push_back({live, std::move(listener)});
    return live;
}

size_t Listeners::begin_call() {
    ++depth_;
    return slots_.size();
}

// Shared with the list, for the listener may connect others, which moves the list.
std::shared_ptr<void> Listeners::take(size_t position) {
    const Slot& slot = slots_[position];
    return *slot.live ? slot.listener : nullptr;
}

void Listeners::end_call() {
    // A listener may emit the same signal again; erasing in the inner call would shift the
    // positions the outer one still walks.
    if (--depth_ == 0) std::erase_if(slots_, [](const Slot& slot) { return !*slot.live; });
}

} // namespace quorvane
