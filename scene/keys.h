// What SDL tells of the keyboard, in the layer's own words.
#pragma once

#include "scene/events.h"

#include <SDL.h>

namespace quorvane {

KeyEvent key_event(const SDL_KeyboardEvent& event);
// A shortcut on a letter that is not Latin: right after it, SDL may also tell of the letter as text.
bool types_nothing(const SDL_KeyboardEvent& event);

} // namespace quorvane
