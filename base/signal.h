// Signals tell their listeners at once, in the order of connecting. A listener ends with its connection; connecting and
// disconnecting during a call are safe, and a listener added during a call is first told the next time.
#pragma once

#include <functional>
#include <memory>
#include <utility>
#include <vector>

namespace quorvane {

// Keeps one listener connected for as long as it lives.
class Connection {
  public:
    Connection() = default;
    explicit Connection(std::shared_ptr<bool> live) : live_(std::move(live)) {}
    Connection(Connection&&) noexcept = default;
    Connection& operator=(Connection&& other) noexcept {
        if (this != &other) {
            disconnect();
            live_ = std::move(other.live_);
        }
        return *this;
    }
    ~Connection() { disconnect(); }

    void disconnect() {
        if (live_) *live_ = false;
        live_.reset();
    }

  private:
    std::shared_ptr<bool> live_;
};

template <class... Args> class Signal {
  public:
    using Listener = std::function<void(Args...)>;

    [[nodiscard]] Connection connect(Listener listener) { return Connection(add(std::move(listener), false)); }
    // Told once, then forgotten.
    [[nodiscard]] Connection connect_once(Listener listener) { return Connection(add(std::move(listener), true)); }
    // For listeners that live as long as the signal.
    void connect_forever(Listener listener) { add(std::move(listener), false); }

    void emit(Args... args) {
        ++depth_;
        const size_t count = slots_.size();
        for (size_t i = 0; i < count; ++i) {
            if (!*slots_[i].live) continue;
            if (slots_[i].once) *slots_[i].live = false;
            // A copy: the listener may connect others, which moves the list.
            const auto listener = slots_[i].listener;
            (*listener)(args...);
        }
        if (--depth_ == 0) std::erase_if(slots_, [](const Slot& slot) { return !*slot.live; });
    }

  private:
    struct Slot {
        std::shared_ptr<bool> live;
        std::shared_ptr<Listener> listener;
        bool once;
    };

    std::shared_ptr<bool> add(Listener listener, bool once) {
        auto live = std::make_shared<bool>(true);
        slots_.push_back({live, std::make_shared<Listener>(std::move(listener)), once});
        return live;
    }

    std::vector<Slot> slots_;
    int depth_ = 0;
};

} // namespace quorvane
