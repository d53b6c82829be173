// The company-wide effects that shelves, production lines and purchases all ask for, gathered in one pass.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

// As things stand now.
CompanyEffects company_effects(const Company& co);
// The month's record while the companies' steps run; as things stand now at any other time. Holds until the next call.
const CompanyEffects& effects_of(const Game& game, const Company& co);

} // namespace quorvane
