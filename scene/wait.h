// Coroutines that go on in a later frame, for what takes several: developer harnesses, and pages that wait.
//
//     Task<> tour(Weak<Page> page) {
//         co_await next_frame();
//         co_await seconds(0.35);
//         if (page) page->close();
//     }
//     stage().start(tour(page));
//
// They belong to no control, so they hold weak handles and look again after each wait. Nothing goes on after quit().
#pragma once

#include <coroutine>
#include <exception>
#include <optional>
#include <utility>

namespace quorvane {

template <class T = void> class Task;

struct TaskPromiseBase {
    std::coroutine_handle<> waiting; // the task that awaits this one

    struct End {
        bool await_ready() noexcept { return false; }
        template <class P> std::coroutine_handle<> await_suspend(std::coroutine_handle<P> ended) noexcept {
            const std::coroutine_handle<> next = ended.promise().waiting;
            return next ? next : std::noop_coroutine();
        }
        void await_resume() noexcept {}
    };
    std::suspend_always initial_suspend() noexcept { return {}; }
    End final_suspend() noexcept { return {}; }
    void unhandled_exception() { std::terminate(); }
};

template <class T> struct TaskPromise : TaskPromiseBase {
    std::optional<T> result;
    Task<T> get_return_object();
    void return_value(T value) { result = std::move(value); }
    T take() { return std::move(*result); }
};

template <> struct TaskPromise<void> : TaskPromiseBase {
    Task<void> get_return_object();
    void return_void() {}
    void take() {}
};

// Begins when it is awaited or started.
template <class T> class [[nodiscard]] Task {
  public:
    using promise_type = TaskPromise<T>;
    using Handle = std::coroutine_handle<promise_type>;

    explicit Task(Handle handle) : handle_(handle) {}
    Task(Task&& other) noexcept : handle_(std::exchange(other.handle_, nullptr)) {}
    Task& operator=(Task&& other) noexcept {
        std::swap(handle_, other.handle_);
        return *this;
    }
    ~Task() {
        if (handle_) handle_.destroy();
    }

    bool await_ready() const { return false; }
    std::coroutine_handle<> await_suspend(std::coroutine_handle<> waiting) {
        handle_.promise().waiting = waiting;
        return handle_;
    }
    T await_resume() { return handle_.promise().take(); }

    void resume() { handle_.resume(); }
    bool done() const { return handle_.done(); }

  private:
    Handle handle_;
};

template <class T> Task<T> TaskPromise<T>::get_return_object() {
    return Task<T>(std::coroutine_handle<TaskPromise>::from_promise(*this));
}
inline Task<void> TaskPromise<void>::get_return_object() {
    return Task<void>(std::coroutine_handle<TaskPromise>::from_promise(*this));
}

struct Wait {
    enum Kind : unsigned char { NextFrame, Drawn, Seconds } kind;
    double time = 0;

    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<> waiting) const;
    void await_resume() const {}
};

inline Wait next_frame() { return {Wait::NextFrame}; }
inline Wait frame_drawn() { return {Wait::Drawn}; } // the end of this frame's drawing
inline Wait seconds(double time) { return {Wait::Seconds, time}; }

} // namespace quorvane
