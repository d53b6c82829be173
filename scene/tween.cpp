/*
 * Plays steps that change a control or call a function along a time line. add() fixes when each
 * step begins, run() brings the steps up to the current time once a frame, and rest() tells how
 * long nothing will change. A step's `start` runs when its turn comes and returns the setter,
 * which then takes the progress, 1 at the end. A tween without an owner has ended.
 */
#include "scene/tween.h"

#include "scene/program.h"
#include "scene/stage.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace quorvane {

double along(Curve curve, double t) {
    const double left = 1 - t;
    switch (curve) {
    case Curve::Linear:
        return t;
    case Curve::QuadraticOut:
        return 1 - left * left;
    case Curve::CubicOut:
        return 1 - left * left * left;
    case Curve::Sine:
        return (1 - std::cos(std::numbers::pi * t)) / 2;
    case Curve::Overshoot: {
        // Makes the curve pass its goal and come back: at t = 0.5 it is already about 1.088, yet
        // it gives exactly 0 and 1 at the ends.
        constexpr double BEYOND = 1.70158;
        return 1 - left * left * ((BEYOND + 1) * left - BEYOND);
    }
    }
    return t;
}

Tween& Tween::add(Step step) {
    // A fade of 0.3 s, together() and a growth of 0.5 s both begin at 0. The step after them
    // begins at 0.5, when the longer one is over.
    step.begin = together_ ? last_begin_ : next_begin_;
    last_begin_ = step.begin;
    next_begin_ = std::max(next_begin_, step.begin + step.seconds);
    together_ = false;
    steps_.push_back(std::move(step));
    return *this;
}

namespace {
// Sets out from where a value of the control stands by then.
template <class Value>
auto change(Control* control, Value (Control::*read)() const, Control* (Control::*set)(Value), Value to) {
    // Reading is put off until the step begins, so a second fade sets out from where the first one
    // ended.
    return [=] {
        const Value from = (control->*read)();
        return [=](double part) { (control->*set)(from + (to - from) * part); };
    };
}
} // namespace

Tween& Tween::opacity(double to, double seconds, Curve curve) {
    return add(
        {.seconds = seconds, .curve = curve, .start = change(owner_, &Control::opacity, &Control::set_opacity, to)});
}

Tween& Tween::scale(Vec2 to, double seconds, Curve curve) {
    return add({.seconds = seconds, .curve = curve, .start = change(owner_, &Control::scale, &Control::set_scale, to)});
}

Tween& Tween::turn(double to, double seconds, Curve curve) {
    return add({.seconds = seconds, .curve = curve, .start = change(owner_, &Control::turn, &Control::set_turn, to)});
}

Tween& Tween::number(double from, double to, double seconds, std::function<void(double)> set, Curve curve) {
    return add({.seconds = seconds, .curve = curve, .start = [=, set = std::move(set)]() -> Setter {
                    // The end value is passed as it is, since from + (to - from) may miss it by a
                    // rounding error.
                    return [=](double part) { set(part >= 1 ? to : from + (to - from) * part); };
                }});
}

Tween& Tween::wait(double seconds) { return add({.seconds = seconds}); }

Tween& Tween::call(std::function<void()> call) {
    return add({.start = [call = std::move(call)]() -> Setter { return [call](double) { call(); }; }});
}

Tween& Tween::together() {
    together_ = true;
    return *this;
}

Tween& Tween::repeat(int times) {
    times_ = times;
    return *this;
}

// Steps that ended since the last frame run in order, each to its end, so no value and no call is skipped.
bool Tween::run(double now) {
    if (!owner_ || quitting()) return false;
    // Time counts from the first run, not from when the tween was made.
    if (started_ < 0) started_ = now;
    while (true) {
        const double elapsed = now - started_;
        for (size_t i = 0; i < steps_.size(); ++i) {
            Step& step = steps_[i];
            if (step.state == Step::Done || elapsed < step.begin) continue;
            if (step.state == Step::Waiting && step.start) step.set = step.start();
            const bool ends = elapsed >= step.begin + step.seconds;
            step.state = ends ? Step::Done : Step::Running;
            // The division is reached only before the step's end, so its length is above 0 there.
            const double part = ends ? 1 : along(step.curve, (elapsed - step.begin) / step.seconds);
            if (step.set) step.set(part);
            // The setter may have stopped this tween or ended the program.
            if (!owner_ || quitting()) return false;
        }
        // A repeated tween without length would never let the frame end.
        if (elapsed < next_begin_ || next_begin_ <= 0 || times_ == 1) return elapsed < next_begin_;
        if (times_ > 1) --times_;
        // Moves on by the exact length instead of to `now`: after 0.6 s of a 0.5 s round, the next
        // one is already 0.1 s in and the rhythm does not drift.
        started_ += next_begin_;
        for (Step& step : steps_) step.state = Step::Waiting;
    }
}

double Tween::rest(double now) const {
    if (started_ < 0) return 0;
    double next = next_begin_;
    for (const Step& step : steps_) {
        // A running wait has no setter and needs no frames: 0.5 s into wait(2) the result is 1.5.
        if (step.state == Step::Running && step.set) return 0;
        if (step.state == Step::Waiting) next = std::min(next, step.begin);
    }
    return std::max(started_ + next - now, 0.0);
}

Tween& tween(Control* owner) { return stage().time.tween(owner); }

} // namespace quorvane
