/*
 * Answers for rebranding with constants: not ready, no cost, a wait of -1 and no blocking reason;
 * `rebrand` returns false and changes nothing.
 */
#include "simulation/rebrand.h"

namespace quorvane {

double rebrand_cost(const Game&) { return 0; }
bool rebrand_ready(const Game&) { return false; }
int rebrand_wait(const Game&) { return -1; }
bool name_taken(const Game&, std::string_view) { return false; }
std::string rebrand_block(const Game&, std::string_view) { return {}; }
bool rebrand(Game&, std::string_view, std::string_view) { return false; }

} // namespace quorvane
