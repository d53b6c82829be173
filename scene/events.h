// What the platform tells the layer, in UI units: one pointer event for mouse and touch, keys, and typed text.
#pragma once

#include "base/geometry.h"

#include <string>
#include <variant>

namespace quorvane {

struct PointerEvent {
    enum Kind : unsigned char { Press, Release, Move, Wheel };
    enum Button : unsigned char { None, Left, Right, Middle };

    Kind kind = Move;
    bool touch = false;
    Button button = None; // mouse only: the button that went down or up, or is held during a move
    int finger = 0;       // touch only: 0 is the first finger down, 1 the next
    Vec2 position;        // on the canvas; a control's own handler gets its own coordinates
    Vec2 movement;        // since the last event of this pointer
    double wheel = 0;     // notches, positive towards the top of a page
    bool hasty = false;   // a press so soon after the last one that nobody can have read what that one brought
    bool unread = false;  // a press on what nobody can have seen under their finger yet, see scene/haste.h
    bool used = false;    // a handler sets it to keep the event from all that would follow
};

enum class Key : unsigned char {
    Other,
    Escape,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Tab,
    Space,
    PageUp,
    PageDown,
    A,
    C,
    V,
    X
};

struct KeyEvent {
    Key key = Key::Other;
    bool down = true;
    bool shift = false;
    bool command = false; // Ctrl, or the command key of a Mac
    bool word = false;    // Ctrl, or the option key of a Mac: arrows go by words
};

// Text from the keyboard or the input method. Unfinished text stands in the field until it is replaced or typed.
struct TextEvent {
    std::string text;
    bool unfinished = false;
};

using InputEvent = std::variant<PointerEvent, KeyEvent, TextEvent>;

} // namespace quorvane
