// Motion over time. Steps follow one another unless together() joins the next one to the one before:
//
//     tween(card).opacity(1, 0.14).together().scale({1, 1}, 0.22, Curve::Overshoot).call([] { … });
//
// A value starts from where it stands when its step begins. A tween ends with its control, without the remaining calls.
#pragma once

#include "scene/control.h"

namespace quorvane {

enum class Curve : unsigned char { Linear, QuadraticOut, CubicOut, Sine, Overshoot };
// The part of the way at the part `t` of the time.
double along(Curve curve, double t);

class Tween {
  public:
    explicit Tween(Control* owner) : owner_(owner) {}

    Tween& opacity(double to, double seconds, Curve curve = Curve::Linear);
    Tween& scale(Vec2 to, double seconds, Curve curve = Curve::Linear);
    Tween& turn(double to, double seconds, Curve curve = Curve::Linear);
    // Hands each value from `from` to `to` to a callback.
    Tween& number(double from, double to, double seconds, std::function<void(double)> set, Curve curve = Curve::Linear);
    Tween& wait(double seconds);
    Tween& call(std::function<void()> call);
    // The next step starts with the one before.
    Tween& together();
    // How often all steps run; 0 without end.
    Tween& repeat(int times);

    void stop() { owner_ = nullptr; }

  private:
    friend class Timeline;

    using Setter = std::function<void(double part)>;
    struct Step {
        double begin = 0;
        double seconds = 0;
        Curve curve = Curve::Linear;
        std::function<Setter()> start; // reads the value from which the step sets out
        Setter set;
        enum : unsigned char { Waiting, Running, Done } state = Waiting;
    };

    Tween& add(Step step);
    // False once there is nothing left to do.
    bool run(double now);
    // Until the next change, in seconds
    double rest(double now) const;

    Control* owner_; // none once it is over
    std::vector<Step> steps_;
    double next_begin_ = 0;
    double last_begin_ = 0;
    bool together_ = false;
    int times_ = 1;
    double started_ = -1;
};

// A new tween of a control.
Tween& tween(Control* owner);

} // namespace quorvane
