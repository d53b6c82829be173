// The stage holds the root of the control tree and takes it through each frame:
//   1. events, as they arrive (`handle`)        6. calls for the end of the frame
//   2. what waited for this frame               7. removed controls are destroyed
//   3. services: the running game               8. layout
//   4. the shell, then all other controls       9. drawing, then what waited for its end
//   5. tweens and timers that are due
// There is one stage at a time, as there is one window; it works without a window too.
#pragma once

#include "scene/control.h"
#include "scene/input.h"
#include "scene/time.h"
#include "scene/wait.h"

namespace quorvane {

class Stage {
  public:
    explicit Stage(Vec2 size = {720, 1280});
    ~Stage();
    Stage(const Stage&) = delete;
    Stage& operator=(const Stage&) = delete;
    static Stage* current();

  private:
    Keep<Control> root_; // made first, destroyed last

  public:
    Timeline time;
    Input input;

    Control& root() { return *root_; }
    Vec2 size() const { return root_->size(); }
    // Listeners of `resized` hear of it once, before the next updates.
    void set_size(Vec2 size);

    Signal<> resized;
    // Frame updates of the services, in the order of connecting, before those of all controls.
    Signal<double> services;
    // Asks the services for how many seconds they have nothing to do; each may lower the number.
    Signal<double&> services_rest;

    void handle(InputEvent event);
    void frame(double seconds); // steps 2 to 8
    void draw(Canvas& canvas) { root_->draw_tree(canvas); }
    // Step 8 alone, for those who need sizes at once.
    void layout();

    // Runs a coroutine up to its first wait, and the rest in later frames.
    void start(Task<> task);

    // A still page costs no drawing: the loop draws only what was asked for.
    void ask_redraw() { redraw_ = true; }
    bool redraw_asked() const { return redraw_; }
    bool take_redraw() { return std::exchange(redraw_, false); }
    // For how many seconds no frame is needed unless something happens. What nobody sees needs none for itself.
    double rest(bool seen);
    bool laying_out() const { return laying_out_; }
    std::vector<Control*>& resized_controls() { return resized_controls_; }

  private:
    void update(Control& control, double seconds, bool visible);
    static double rest(const Control& control, bool visible);

    std::vector<std::unique_ptr<Task<>>> tasks_;
    std::vector<Control*> resized_controls_;
    bool size_changed_ = false;
    bool redraw_ = true;
    bool laying_out_ = false;
};

// The stage of this program.
inline Stage& stage() { return *Stage::current(); }

} // namespace quorvane
