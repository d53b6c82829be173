/*
 * Owns the control tree and drives it frame by frame: pending calls, services and updates run
 * first and may change the tree, then removed controls are destroyed and layout settles the sizes.
 * The order matters, since updates hold plain pointers to controls that must outlive them. `rest`
 * walks the same tree by the same visibility rules as `update`, to tell how long the next frame
 * can wait.
 */
#include "scene/stage.h"

#include "base/log.h"
#include "base/text.h"
#include "scene/control_extras.h"
#include "scene/inspect.h"
#include "scene/program.h"

#include <cassert>

namespace quorvane {

namespace {
Stage* current_stage = nullptr;
} // namespace

Stage* Stage::current() { return current_stage; }

Stage::Stage(Vec2 size) : root_(make<Control>()), input(*root_) {
    assert(!current_stage);
    current_stage = this;
    root_->rect_ = {0, 0, size.x, size.y};
    root_->enter();
}

Stage::~Stage() {
    // Coroutines go while the controls still stand, and the tree is emptied while `current()`
    // still answers.
    tasks_.clear();
    root_->clear();
    current_stage = nullptr;
    root_ = {};
    destroy_loose_controls();
}

void Stage::set_size(Vec2 size) {
    if (size == this->size()) return;
    root_->rect_.w = size.x;
    root_->rect_.h = size.y;
    root_->relayout();
    size_changed_ = true;
}

void Stage::handle(InputEvent event) { input.handle(event); }

// Each task has its own allocation, since a coroutine may start another while it runs, and the
// growing vector then moves its entries.
void Stage::start(Task<> task) { tasks_.emplace_back(std::make_unique<Task<>>(std::move(task)))->resume(); }

void Stage::frame(double seconds) {
    if (size_changed_) {
        // Cleared before the signal, so that a size set by a listener is told in the next frame.
        size_changed_ = false;
        resized.emit();
    }
    time.advance(seconds);
    time.run_next_frame();
    if (!quitting()) services.emit(seconds);
    update(*root_, seconds, true);
    time.run_due();
    time.run_later();
    std::erase_if(tasks_, [](const auto& task) { return task->done(); });
    destroy_loose_controls();
    if (!quitting()) layout(); // it tells controls their new sizes
}

void Stage::update(Control& control, double seconds, bool visible) {
    if (control.updating_ == 0 || quitting()) return;
    visible = visible && control.visible_;
    if (control.updates_ == Updates::Always || (control.updates_ == Updates::WhileVisible && visible))
        control.update(seconds);
    // The control's own update may have ended the last reason to go further down.
    if (control.updating_ == 0) return;
    // A copy of those that may want an update: handlers change the tree.
    std::vector<Control*> children;
    for (Control* child = control.first_; child; child = child->next_)
        if (child->updating_ > 0) children.push_back(child);
    // An earlier sibling's update may have removed or moved this child.
    for (Control* child : children)
        if (child->in_tree_ && child->parent_ == &control) update(*child, seconds, visible);
}

double Stage::rest(bool seen) {
    if (seen && redraw_) return 0;
    // The local `rest` hides the methods of that name, hence the qualified call.
    double rest = std::min(time.rest(seen), Stage::rest(*root_, seen));
    services_rest.emit(rest);
    return std::max(rest, 0.0);
}

double Stage::rest(const Control& control, bool visible) {
    double rest = LONGEST_REST;
    if (control.updating_ == 0) return rest;
    visible = visible && control.visible_;
    if (control.updates_ == Updates::Always || (control.updates_ == Updates::WhileVisible && visible))
        rest = control.rest();
    for (const Control* child = control.first_; child; child = child->next_)
        rest = std::min(rest, Stage::rest(*child, visible));
    return rest;
}

void Stage::layout() {
    constexpr int MOST_PASSES = 4;
    std::string restless; // the first control that asks for another pass
    // Resize handlers may unsettle the layout again, so it repeats: four passes at most, then the
    // error is logged and the sizes stay as they are until the next call.
    for (int pass = 0; !root_->arranged_; ++pass) {
        if (pass == MOST_PASSES) {
            log_error(fill("The layout keeps changing when %s is resized.", restless));
            break;
        }
        laying_out_ = true;
        root_->lay(root_->rect_);
        laying_out_ = false;
        redraw_ = true;
        restless.clear();
        // Taken out before the handlers run, so that what they add waits for a later pass and does
        // not disturb this loop.
        const std::vector<Control*> resized_now = std::exchange(resized_controls_, {});
        for (Control* control : resized_now) {
            if (!control->in_tree_) continue;
            control->tell_resized();
            if (!root_->arranged_ && restless.empty()) restless = path(*control);
        }
        input.after_layout();
    }
}

} // namespace quorvane
