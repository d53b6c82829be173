// A part of a page that tells a price or charges one. The page waits while the player types in a field; this part does
// not, so that no price grows old beside the cursor.
#pragma once

#include "scene/scene.h"

#include <functional>

namespace quorvane {

struct Game;

// Fills the part now, and again at the end of each month. It may hold no text field.
void keep_current(Game& game, Column* part, std::function<void(Column*)> fill);

} // namespace quorvane
