#include "simulation/new_game.h"

namespace quorvane {

void take_funding(Game&, double, double, std::string_view) {}
Company _make_company(Game&, std::string_view, double, bool) { return {}; }

} // namespace quorvane
