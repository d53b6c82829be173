// Reads the control tree back: what a page says, where it stands and what can be pressed, without looking at pixels.
#pragma once

#include "image/image.h"
#include "scene/control.h"
#include "scene/pictures.h"

#include <functional>
#include <string>
#include <vector>

namespace quorvane {

class Canvas;
class Stage;

enum class Kind : unsigned char { Other, Label, Button, TextField, Slider, ScrollArea, Panel, Picture, Row, Column };

// What a control shows; members that its kind does not have keep these defaults.
struct Reading {
    Kind kind = Kind::Other;
    std::string class_name;
    std::string text;
    bool disabled = false;
    int press_handlers = 0;
    bool clips_text = false; // a label's text ended by "…" does not count as cut
    bool wraps = false;
    Picture picture; // of a picture view or a button
    double text_size = 0;
    double margin_left = 0; // of the normal style
    double margin_right = 0;
    double most_icon_width = 0;
};
Reading read(const Control& control);

std::string class_name(const Control& control);
// Names from the root on, "/"-separated; a control without a name goes by its class and index.
std::string path(const Control& control);

// The subtree depth first, its root first.
std::vector<Control*> all_controls(Control& root);
template <class T> std::vector<T*> all_of(Control& root) {
    std::vector<T*> found;
    for (Control* control : all_controls(root))
        if (T* match = dynamic_cast<T*>(control)) found.push_back(match);
    return found;
}

// What `draw` draws on a canvas of this many pixels, at `scale` of them for each UI unit.
Image drawn(int width, int height, const std::function<void(Canvas&)>& draw, double scale = 1);
// What the stage shows, at `scale` pixels for each UI unit and without a window.
Image picture_of(Stage& stage, double scale = 1);

} // namespace quorvane
