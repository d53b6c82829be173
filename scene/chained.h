// Gives a class of controls the common setters with its own type, so that a new control can be set up in one
// expression:
//
//     auto* row = card->add<Row>(8)->wide()->set_min_height(72);
#pragma once

#include "scene/control.h"

namespace quorvane {

// Self must be the class that derives from Chained<Self>. The setters here hide those of Control,
// so a chain keeps its own type; called through a Control pointer, they give back a Control
// pointer again.
template <class Self> class Chained : public Control {
  public:
    // The call has to name Control, here and in the setters below: without it the setter would
    // find itself and recurse without end.
    Self* set_name(std::string name) { return self(Control::set_name(std::move(name))); }
    Self* set_min_size(double width, double height) { return self(Control::set_min_size(width, height)); }
    Self* set_min_width(double width) { return self(Control::set_min_width(width)); }
    Self* set_min_height(double height) { return self(Control::set_min_height(height)); }
    Self* wide(double share = 1) { return self(Control::wide(share)); }
    Self* tall(double share = 1) { return self(Control::tall(share)); }
    Self* fit_x(Fit fit) { return self(Control::fit_x(fit)); }
    Self* fit_y(Fit fit) { return self(Control::fit_y(fit)); }
    Self* set_free(const FreePlace& place) { return self(Control::set_free(place)); }
    Self* set_clips(bool clips, bool passes_minimum = true) { return self(Control::set_clips(clips, passes_minimum)); }
    Self* set_visible(bool visible) { return self(Control::set_visible(visible)); }
    Self* set_opacity(double opacity) { return self(Control::set_opacity(opacity)); }
    Self* set_tint(Colour tint) { return self(Control::set_tint(tint)); }
    Self* set_filter(PointerFilter filter) { return self(Control::set_filter(filter)); }
    Self* set_updates(Updates updates) { return self(Control::set_updates(updates)); }

  private:
    // The cast is unchecked. It holds because the pointer comes from a setter called on this
    // object, which is a Self.
    static Self* self(Control* control) { return static_cast<Self*>(control); }
};

} // namespace quorvane
