/*
 * Turns live controls into plain values, paths and pictures. read() tells what one control shows,
 * path() where it stands, and all_controls() lists a subtree to apply them to. drawn() records
 * what a callback draws and rasterises it into an image; picture_of() does this with a whole
 * stage.
 */
#include "scene/inspect.h"

#include "scene/raster.h"
#include "scene/scene.h"

#include <cxxabi.h>
#include <typeinfo>

namespace quorvane {

std::string class_name(const Control& control) {
    int status = 0;
    char* readable = abi::__cxa_demangle(typeid(control).name(), nullptr, nullptr, &status);
    // Falls back on the raw type name when it cannot be made readable.
    std::string name = readable ? readable : typeid(control).name();
    // The buffer comes from malloc and belongs to the caller; freeing null does nothing.
    std::free(readable);
    // Cuts the namespace off: "quorvane::Label" becomes "Label".
    const size_t scope = name.rfind("::");
    return scope == std::string::npos ? name : name.substr(scope + 2);
}

std::string path(const Control& control) {
    std::string own = control.name();
    // An unnamed Label with index 2 under a root named "page" gives "page/Label2". Such a path
    // changes when the control's index does.
    if (own.empty()) own = class_name(control) + std::to_string(control.index());
    return control.parent() ? path(*control.parent()) + "/" + own : own;
}

Reading read(const Control& control) {
    Reading reading;
    reading.class_name = class_name(control);
    // The first cast that fits decides. A class derived from one of these reads as its base's
    // kind, while class_name keeps its own name.
    if (const auto* label = dynamic_cast<const Label*>(&control)) {
        reading.kind = Kind::Label;
        reading.text = label->text();
        reading.clips_text = label->mode() == Label::Clipped;
        reading.wraps = label->mode() == Label::Wrapped;
        reading.text_size = label->text_size();
    } else if (const auto* button = dynamic_cast<const Button*>(&control)) {
        // Taken from the normal look even while the button is disabled or pressed, so the margins
        // do not depend on its state.
        const Insets& margin = button->look()[ButtonLook::Normal].box.margin;
        reading.kind = Kind::Button;
        reading.text = button->text();
        reading.disabled = button->disabled();
        reading.press_handlers = button->press_handlers();
        reading.clips_text = button->text_clipped();
        reading.picture = button->icon();
        reading.text_size = button->text_size();
        reading.margin_left = margin.left;
        reading.margin_right = margin.right;
        reading.most_icon_width = button->most_icon_width();
    } else if (const auto* field = dynamic_cast<const TextField*>(&control)) {
        reading.kind = Kind::TextField;
        reading.text = field->text();
        reading.text_size = field->text_size();
        reading.margin_left = field->look().normal.margin.left;
        reading.margin_right = field->look().normal.margin.right;
    } else if (const auto* picture = dynamic_cast<const PictureView*>(&control)) {
        reading.kind = Kind::Picture;
        reading.picture = picture->picture();
    } else if (const auto* panel = dynamic_cast<const Panel*>(&control)) {
        reading.kind = Kind::Panel;
        reading.margin_left = panel->style().margin.left;
        reading.margin_right = panel->style().margin.right;
    } else if (dynamic_cast<const Slider*>(&control)) {
        reading.kind = Kind::Slider;
    } else if (dynamic_cast<const ScrollArea*>(&control)) {
        reading.kind = Kind::ScrollArea;
    } else if (dynamic_cast<const Row*>(&control)) {
        reading.kind = Kind::Row;
    } else if (dynamic_cast<const Column*>(&control)) {
        reading.kind = Kind::Column;
    }
    return reading;
}

// Hidden controls are listed too. The pointers are plain ones and last only as long as the
// controls do.
std::vector<Control*> all_controls(Control& root) {
    std::vector<Control*> list;
    const auto add = [&](const auto& self, Control& control) -> void {
        list.push_back(&control);
        for (Control* child = control.first_child(); child; child = child->next()) self(self, *child);
    };
    add(add, root);
    return list;
}

Image drawn(int width, int height, const std::function<void(Canvas&)>& draw, double scale) {
    // Starts out black, which remains wherever nothing is drawn.
    Image image(width, height, Pixel(0, 0, 0));
    DrawList list;
    list.start(width, height);
    Canvas canvas(list, scale);
    draw(canvas);
    // Must follow draw(), which has filled the list through the canvas; until here the image holds
    // no drawing.
    rasterise(list, image);
    return image;
}

Image picture_of(Stage& stage, double scale) {
    // Fractions of a pixel are cut off: a stage 801 units wide at scale 0.5 gives 400 pixels.
    return drawn(
        static_cast<int>(stage.size().x * scale), static_cast<int>(stage.size().y * scale),
        [&](Canvas& canvas) { stage.draw(canvas); }, scale);
}

} // namespace quorvane
