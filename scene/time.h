// The layer's clock, the sum of all frame times, and what waits for it: calls for the end of the frame, the next frame,
// the end of drawing or a time; restartable timers; tweens. What a control owns ends when the control leaves the tree.
#pragma once

#include "scene/control.h"
#include "scene/tween.h"

#include <cstdint>

namespace quorvane {

// The program looks around once a second, also when nothing is due.
inline constexpr double LONGEST_REST = 1;

class Timeline {
  public:
    double seconds() const { return seconds_; }
    int64_t milliseconds() const { return static_cast<int64_t>(seconds_ * 1000); }

    using Call = std::function<void()>;
    using Id = uint64_t;
    void later(Call call, Control* owner = nullptr); // in the end-of-frame queue, first in, first out
    void next_frame(Call call, Control* owner = nullptr);
    void after_drawing(Call call, Control* owner = nullptr);
    Id after(double seconds, Call call, Control* owner = nullptr);
    bool waits(Id timer) const;
    void stop(Id timer);

    Tween& tween(Control* owner);

    // Whether something in a part of the tree moves towards an end.
    bool moves(const Control& part) const;

    // Forgets what waits for a control.
    void drop(const Control* owner);

    // The frame's steps, called by the stage.
    void advance(double seconds) { seconds_ += seconds; }
    void run_next_frame() { run(next_frame_, false); }
    void run_due();
    void run_later() { run(later_, true); }
    void run_after_drawing() { run(after_drawing_, false); }
    // How many seconds there are until something is due. Motion that nobody sees may wait.
    double rest(bool seen) const;

  private:
    struct Entry {
        Control* owner;
        Call call; // empty once dropped
        Id id = 0;
        double due = 0;
    };
    static Entry entry(Control* owner, Call call);
    // With `added`, entries that are added meanwhile run too.
    static void run(std::vector<Entry>& entries, bool added);
    static void call(const Entry& entry);

    double seconds_ = 0;
    Id last_id_ = 0;
    std::vector<Entry> later_, next_frame_, after_drawing_, timers_;
    std::vector<std::unique_ptr<Tween>> tweens_;
};

// A timer that a page keeps: it can be started again, stopped, and asked whether it runs.
class Timer {
  public:
    Timer(Control* owner, Timeline::Call call) : owner_(owner), call_(std::move(call)) {}

    void start(double seconds);
    void stop();
    bool running() const;

  private:
    Control* owner_;
    Timeline::Call call_;
    Timeline::Id id_ = 0;
};

} // namespace quorvane
