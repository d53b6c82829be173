/*
 * Both loaders answer false and leave the running game untouched.
 */
#include "simulation/load.h"

namespace quorvane {

bool load_game(Game&, int) { return false; }
bool load_text(Game&, std::string_view) { return false; }

} // namespace quorvane
