// The looks that controls take when they are made, so a new theme shows on whatever is built after it. Each control can
// override its own.
#pragma once

#include "scene/style.h"

namespace quorvane {

// What a button shows in each of its states.
struct ButtonLook {
    enum State : unsigned char { Normal, Hover, Pressed, Disabled };

    struct Part {
        StyleBox box;
        Colour text{0, 0, 0};
        Colour icon{1, 1, 1}; // multiplied into the icon
    };
    Part parts[4];

    Part& operator[](State state) { return parts[state]; }
    const Part& operator[](State state) const { return parts[state]; }
};

struct FieldLook {
    StyleBox normal;
    StyleBox focused;
    Colour text{0, 0, 0};
    Colour placeholder{0.5f, 0.5f, 0.5f};
    Colour caret{0, 0, 0};
    Colour selection{0.2f, 0.5f, 0.9f, 0.35f};
    Face face = Face::Regular;
};

struct Theme {
    Face face = Face::Regular;
    float text_size = 30;
    float spacing = 10; // of rows and columns
    Colour text{0, 0, 0};
    ButtonLook button;
    StyleBox panel;
    FieldLook field;

    static const Theme& current();
    // Controls keep pointing to the theme they were made with, so a replaced one stays in memory.
    static void install(const Theme& theme);
};

} // namespace quorvane
