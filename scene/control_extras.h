// What only few controls have, kept apart so that the many stay small.
#pragma once

#include "scene/control.h"

#include <optional>

namespace quorvane {

struct Control::Extras {
    std::string name;
    std::optional<FreePlace> free;
    std::unique_ptr<Hooks> hooks;
    std::vector<Connection> connections;

    Colour tint{1, 1, 1, 1};
    float opacity = 1;
    double turn = 0;
    Vec2 scale{1, 1};
    Vec2 pivot{0.5, 0.5};

    bool stands_in_place() const { return turn == 0 && scale == Vec2{1, 1}; }
    bool plain_look() const { return opacity == 1 && tint == Colour{1, 1, 1, 1} && stands_in_place(); }
};

} // namespace quorvane
