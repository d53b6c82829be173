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
    explicit Connection(std::shared_ptr<bool> live);
    Connection(Connection&& other) noexcept;
    Connection& operator=(Connection&& other) noexcept;
    ~Connection();

    void disconnect();

  private:
    std::shared_ptr<bool> live_;
};

// What signals of every kind share: who listens, in the order of connecting.
class Listeners {
  public:
    Listeners();
    Listeners(const Listeners& other);
    Listeners(Listeners&& other) noexcept;
    Listeners& operator=(const Listeners& other);
    Listeners& operator=(Listeners&& other) noexcept;
    ~Listeners();

  protected:
    std::shared_ptr<bool> add(std::shared_ptr<void> listener);

    // A call tells the first `begin_call()` listeners, as `take` gives them: null for one that has ended.
    size_t begin_call();
    std::shared_ptr<void> take(size_t position);
    void end_call();

  private:
    struct Slot {
        std::shared_ptr<bool> live;
        std::shared_ptr<void> listener;
    };

    std::vector<Slot> slots_;
    int depth_ = 0;
};

template <class... Args> class Signal : Listeners {
  public:
    using Listener = std::function<void(Args...)>;

    [[nodiscard]] Connection connect(Listener listener) { return Connection(add(std::move(listener))); }
    // For listeners that live as long as the signal.
    void connect_forever(Listener listener) { add(std::move(listener)); }

    void emit(Args... args) {
        const size_t count = begin_call();
        for (size_t i = 0; i < count; ++i)
            if (const std::shared_ptr<void> listener = take(i)) (*static_cast<Listener*>(listener.get()))(args...);
        end_call();
    }

  private:
    std::shared_ptr<bool> add(Listener listener) {
        return Listeners::add(std::make_shared<Listener>(std::move(listener)));
    }
};

} // namespace quorvane
