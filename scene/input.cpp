/*
 * Pointer events pass the watchers first, then go to the holders of their press or, without one,
 * to what lies under the point. Keys go to the focused field, then Tab moves the focus and Escape
 * is offered through the tree. Any control may change the page while it answers, so controls are
 * held weakly, lists are copied before they are told, and a Press is looked up again afterwards.
 */
#include "scene/input.h"

#include "scene/program.h"
#include "scene/stage.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr int MOUSE = -1;
constexpr double TAP_SLOP = 26;

int pointer_of(const PointerEvent& event) { return event.touch ? event.finger : MOUSE; }
bool is_finger(int pointer) { return pointer != MOUSE; }

} // namespace

void Input::handle(InputEvent& event) {
    if (quitting()) return;
    if (auto* pointed = std::get_if<PointerEvent>(&event))
        pointer(*pointed);
    else if (auto* pressed = std::get_if<KeyEvent>(&event))
        key(*pressed);
    else if (focus_)
        focus_->typed(std::get<TextEvent>(event));
}

// --- Pointer ---

Control* Input::hit(Vec2 point) const {
    // Children are searched from the last to the first, and before their parent, so the frontmost
    // and deepest control wins.
    const auto search = [](const auto& self, Control& control, Vec2 at) -> Control* {
        if (!control.visible_) return nullptr;
        const bool inside = control.rect_.contains(at);
        // A point outside can still hit a child that sticks out, unless this control clips its
        // children.
        if (!inside && (control.clips_ || !control.sticks_out_)) return nullptr;
        // Child rectangles are relative to their parent: (120, 50) in a control at (100, 40)
        // becomes (20, 10).
        const Vec2 within = at - control.rect_.position();
        for (Control* child = control.last_; child; child = child->previous_)
            if (Control* found = self(self, *child, within)) return found;
        return inside && control.filter_ != PointerFilter::Ignore ? &control : nullptr;
    };
    return search(search, root_, point);
}

// Goes from the hit control up through its ancestors, leaving out those that ignore the pointer
// and ending with the first that stops it.
std::vector<Weak<Control>> Input::takers(Vec2 point) const {
    std::vector<Weak<Control>> list;
    for (Control* control = hit(point); control; control = control->parent()) {
        if (control->filter() == PointerFilter::Ignore) continue;
        list.emplace_back(control);
        if (control->filter() == PointerFilter::Stop) break;
    }
    return list;
}

// While a finger is held by a control that takes several, a further finger goes to that control
// alone, wherever it lands.
std::vector<Weak<Control>> Input::takers_of_press(const PointerEvent& event) const {
    if (event.touch)
        for (const Press& press : presses_)
            for (const Weak<Control>& holder : press.holders)
                if (press.pointer != MOUSE && holder && !holder->one_finger_) return {holder};
    return takers(event.position);
}

size_t Input::tell(const std::vector<Weak<Control>>& controls, PointerEvent& event) const {
    size_t told = 0;
    for (const Weak<Control>& control : controls) {
        // Counts controls that are gone or hidden too, so that the result can serve as a length of
        // the list.
        ++told;
        if (!control || !control->visible_in_tree() || quitting()) continue;
        // The control gets a copy with the position relative to itself; of what it changes there,
        // `used` alone is carried back.
        PointerEvent own = event;
        own.position = event.position - control->place_in(nullptr);
        own.unread = event.kind == PointerEvent::Press && !haste_.meant(*control, event.position);
        control->pointer(own);
        if (own.used) {
            event.used = true;
            break;
        }
    }
    return told;
}

// The result points into presses_ and is dead once a press is added or removed.
Input::Press* Input::press_of(const PointerEvent& event) {
    for (Press& press : presses_)
        if (press.pointer == pointer_of(event)) return &press;
    return nullptr;
}

void Input::end_press(const PointerEvent& event) {
    std::erase_if(presses_, [&](const Press& press) { return press.pointer == pointer_of(event); });
}

void Input::pointer(PointerEvent& event) {
    pointers.emit(event);
    has_mouse_ = !event.touch;
    if (event.touch)
        hover(nullptr);
    else
        mouse_ = event.position;
    if (watched(event)) {
        // The press must end even when a watcher used the release, or it would go on counting as a
        // finger that is down.
        if (event.kind == PointerEvent::Release) end_press(event);
        return;
    }
    switch (event.kind) {
    case PointerEvent::Press:
        press(event);
        break;
    case PointerEvent::Release:
        release(event);
        break;
    case PointerEvent::Wheel:
        tell(takers(event.position), event);
        break;
    case PointerEvent::Move:
        if (Press* held = press_of(event)) {
            const Vec2 way = event.position - held->start;
            // Measured from the start and not undone by coming back. A way of (10, 24) is exactly
            // 26 long and still a tap.
            if (std::hypot(way.x, way.y) > TAP_SLOP) held->tap = false;
            tell(std::vector(held->holders), event);
        } else if (!event.touch) {
            hover(hit(event.position));
            tell(takers(event.position), event);
        }
        break;
    }
}

void Input::press(PointerEvent& event) {
    Press* held = press_of(event);
    if (held && !event.touch) { // another button of the mouse
        tell(std::vector(held->holders), event);
        return;
    }
    if (held) { // it was never lifted: the desktop took all fingers away
        take_fingers();
        std::erase_if(presses_, [](const Press& press) { return is_finger(press.pointer); });
    }
    // Three fingers mean the desktop or the phone, which may lift each of them where it stood, as after a tap.
    if (event.touch && std::ranges::count_if(presses_, is_finger, &Press::pointer) >= 2) {
        // The two earlier presses stay listed without a living holder, so their moves and releases
        // reach nobody. The third is not listed at all.
        take_fingers();
        PointerEvent lifted = event;
        lifted.kind = PointerEvent::Release;
        pointers.emit(lifted); // or never tell, so nobody waits for it
        return;
    }
    const double now = Stage::current()->time.seconds();
    // Counts from the last press of any pointer: after one at 2.0 seconds, one at 2.3 is hasty and
    // one at 2.6 is not.
    event.hasty = last_press_ >= 0 && now - last_press_ < Haste::MOMENT;
    last_press_ = now;
    const std::vector<Weak<Control>> controls = takers_of_press(event);
    // Must come before tell(), which asks haste_ whether the press can have been meant.
    haste_.press(root_, controls.empty() ? nullptr : controls.front().get(), event.position);
    // Listed before anyone is told, so that a control can already call take_press() in its answer.
    presses_.push_back({pointer_of(event), event.button, event.position, true, controls});
    const size_t told = tell(controls, event);
    // Nobody behind the one who used the press up hears of it again.
    held = press_of(event);
    // If the second of three controls used the press, told is 2 and the third is dropped. The list
    // may have become shorter meanwhile through take_press() or forget(), and resizing must not
    // lengthen it.
    if (held && told < controls.size() && held->holders.size() > told) held->holders.resize(told);
}

void Input::release(PointerEvent& event) {
    Press* held = press_of(event);
    if (!held) return;
    // Another mouse button came up; the press lasts until the button that began it does.
    if (!event.touch && event.button != held->button) {
        tell(std::vector(held->holders), event);
        return;
    }
    // Moved out and ended first, so the controls that answer find this pointer free, and
    // after_layout() can hover again.
    const Press ended = std::move(*held);
    end_press(event);
    // A tap elsewhere takes the focus before the control under the finger answers.
    const bool on_field = std::any_of(ended.holders.begin(), ended.holders.end(),
                                      [&](const Weak<Control>& holder) { return holder == focus_.get(); });
    // A press that moved too far or became a scroll leaves the focus where it is.
    if (focus_ && ended.tap && is_main_pointer(event) && !on_field) drop_focus();
    tell(ended.holders, event);
    after_layout();
}

void Input::take_press(const PointerEvent& event, Control* taker) {
    Press* held = press_of(event);
    if (!held) return;
    held->tap = false;
    // The new holder stands before the others hear of their loss, so a call back from
    // pointer_lost() finds the press already handed over. With no taker the press stays listed but
    // reaches nobody.
    const std::vector<Weak<Control>> holders = std::exchange(held->holders, {Weak<Control>(taker)});
    for (const Weak<Control>& holder : holders)
        if (holder && holder.get() != taker) holder->pointer_lost();
}

void Input::take_fingers() {
    for (const Press& press : std::vector(presses_))
        if (is_finger(press.pointer)) take_press({.touch = true, .finger = press.pointer}, nullptr);
}

void Input::hover(Control* control) {
    if (hovered_.get() == control) return;
    if (Control* before = std::exchange(hovered_, Weak<Control>(control)).get()) before->hovered(false);
    if (control) control->hovered(true);
}

void Input::after_layout() {
    if (has_mouse_ && !press_of({})) hover(hit(mouse_));
}

bool Input::watched(const PointerEvent& event) {
    // Copied because a watcher may call watch() while it answers.
    const std::vector<Weak<Control>> watchers = watchers_;
    for (const Weak<Control>& watcher : watchers) {
        if (!watcher || !watcher->visible_in_tree() || !watcher->sees_window_pointers_ || quitting()) continue;
        PointerEvent seen = event;
        watcher->window_pointer(seen);
        if (seen.used) return true;
    }
    return false;
}

void Input::watch(Control* control) {
    // Taking the control out first keeps it from being listed twice, and removes it for good when
    // it no longer wants to see these events.
    std::erase_if(watchers_, [&](const Weak<Control>& watcher) { return !watcher || watcher == control; });
    if (control->sees_window_pointers_) watchers_.emplace_back(control);
}

void Input::forget(Control* subtree) {
    if (focus_ && focus_->is_within(subtree)) {
        Control* field = std::exchange(focus_, {}).get();
        focus_moved_ = true;
        if (field->in_tree()) field->focused(false); // a page that covers it takes nothing away that was typed
    }
    if (hovered_ && hovered_->is_within(subtree)) std::exchange(hovered_, {})->hovered(false);
    // Gathered first and told afterwards, since pointer_lost() may change presses_ during the
    // loop. The presses themselves stay until their release.
    std::vector<Weak<Control>> lost;
    for (Press& press : presses_)
        std::erase_if(press.holders, [&](const Weak<Control>& holder) {
            if (!holder || !holder->is_within(subtree)) return false;
            lost.push_back(holder);
            return true;
        });
    if (subtree->in_tree())
        for (const Weak<Control>& holder : lost) holder->pointer_lost();
}

bool Tap::follow(const PointerEvent& event, Vec2 size) {
    if (!is_main_pointer(event) || event.kind == PointerEvent::Wheel) return false;
    inside_ = Rect{0, 0, size.x, size.y}.contains(event.position);
    // A press that nobody can have meant is not held, so its release completes no tap.
    if (event.kind == PointerEvent::Press) held_ = !event.unread;
    // held_ is cleared before inside_ is looked at, so a release outside ends the press as well.
    return event.kind == PointerEvent::Release && std::exchange(held_, false) && inside_;
}

// --- Keys and focus ---

void Input::set_focus(Control* field) {
    if (focus_.get() == field) return;
    focus_moved_ = true;
    // Weak, because the field that loses the focus may remove the next one in its answer.
    const Weak<Control> next = field;
    if (Control* before = std::exchange(focus_, {}).get()) before->focused(false);
    // Taking over unfinished text may have changed the page.
    if (!next || !next->visible_in_tree()) return;
    focus_ = next;
    next->focused(true);
}

// The next or the last field of the page, in the order in which they stand.
void Input::focus_next(bool back) {
    std::vector<Control*> fields;
    const auto gather = [&](const auto& self, Control& control) -> void {
        if (!control.visible()) return;
        if (control.takes_focus()) fields.push_back(&control);
        for (Control* child = control.first_child(); child; child = child->next()) self(self, *child);
    };
    gather(gather, root_);
    const auto here = std::ranges::find(fields, focus_.get());
    if (here == fields.end()) return;
    const auto count = std::ssize(fields);
    // Wraps around at both ends: with four fields, going back from index 0 gives (0 + 3) % 4 = 3.
    set_focus(fields[static_cast<size_t>((here - fields.begin() + (back ? count - 1 : 1)) % count)]);
}

void Input::key(const KeyEvent& event) {
    if (focus_ && focus_->key(event)) return;
    if (focus_ && event.down && event.key == Key::Tab) return focus_next(event.shift);
    if (event.key != Key::Escape || !event.down) return;
    // Offers Escape from the front to the back, children before their parent, until one uses it.
    // The list of children is a copy, as a handler may change the tree.
    const auto offer = [&](const auto& self, Control& control) -> bool {
        if (!control.visible()) return false;
        const std::vector<Control*> children = control.children();
        for (auto child = children.rbegin(); child != children.rend(); ++child)
            if (self(self, **child)) return true;
        return control.key(event);
    };
    if (!offer(offer, root_)) cancelled.emit();
}

} // namespace quorvane
