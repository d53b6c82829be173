/*
 * Returns false for each save without writing, and an empty JSON object as text.
 */
#include "simulation/save.h"

namespace quorvane {

bool save_game(Game&, int) { return false; }
std::string save_text(const Game&) { return "{}"; }

} // namespace quorvane
