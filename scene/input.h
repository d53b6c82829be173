// Who gets the pointer, the keys and the focus. A press goes to the frontmost control that does not ignore it, and from
// there up the ancestors as long as each lets it pass; whoever took the press gets its moves and its release.
#pragma once

#include "scene/haste.h"

namespace quorvane {

class Input {
  public:
    explicit Input(Control& root) : root_(root) {}

    // Every pointer event, before any control; nobody can use it up here.
    Signal<const PointerEvent&> pointers;
    // Escape, when no control used it.
    Signal<> cancelled;

    void handle(InputEvent& event);

    // Before a page changes that nobody has touched, and before a card comes by itself: see Haste.
    void page_changes() { haste_.page_changes(root_); }
    void card_comes(double unread) { haste_.card_comes(root_, unread); }

    // Keyboard focus; only text fields take it.
    Control* focus() const { return focus_.get(); }
    bool text_field_focused() const { return static_cast<bool>(focus_); }
    void set_focus(Control* field);
    void drop_focus() { set_focus(nullptr); }
    // Whether it went elsewhere since the last call.
    bool take_focus_moved() { return std::exchange(focus_moved_, false); }

    // Ends a press for everyone but `taker`: a scroll began.
    void take_press(const PointerEvent& event, Control* taker);

    // The frontmost control at a point that does not ignore the pointer.
    Control* hit(Vec2 point) const;

    // Called by controls: one went out of the tree or out of sight, one wants to see all pointer events.
    void forget(Control* subtree);
    void watch(Control* control);
    // What lies under the mouse may have changed.
    void after_layout();

  private:
    struct Press {
        int pointer; // finger, or MOUSE
        PointerEvent::Button button;
        Vec2 start;
        bool tap = true; // neither moved far nor scrolled
        std::vector<Weak<Control>> holders;
    };

    void pointer(PointerEvent& event);
    void key(const KeyEvent& event);
    void focus_next(bool back);
    bool watched(const PointerEvent& event);
    std::vector<Weak<Control>> takers(Vec2 point) const;
    std::vector<Weak<Control>> takers_of_press(const PointerEvent& event) const;
    // How many of the controls got the event before one used it up.
    size_t tell(const std::vector<Weak<Control>>& controls, PointerEvent& event) const;
    void hover(Control* control);
    void press(PointerEvent& event);
    void release(PointerEvent& event);
    void end_press(const PointerEvent& event);
    void take_fingers(); // as if none had pressed anything
    Press* press_of(const PointerEvent& event);

    Control& root_;
    Haste haste_;
    std::vector<Press> presses_;
    double last_press_ = -1; // on the stage's clock
    std::vector<Weak<Control>> watchers_;
    Weak<Control> focus_;
    bool focus_moved_ = false;
    Weak<Control> hovered_;
    Vec2 mouse_;
    bool has_mouse_ = false; // until a finger touches
};

// The left button or the first finger: what buttons, fields and scroll areas answer.
inline bool is_main_pointer(const PointerEvent& event) {
    return event.touch ? event.finger == 0 : event.button == PointerEvent::Left;
}

// Follows a press on a control until it is released inside.
class Tap {
  public:
    // True once, when the tap is complete. `size` is the control's.
    bool follow(const PointerEvent& event, Vec2 size);
    void lose() { held_ = false; }
    // Whether the control should look pressed.
    bool down() const { return held_ && inside_; }

  private:
    bool held_ = false;
    bool inside_ = false;
};

} // namespace quorvane
