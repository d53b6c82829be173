/*
 * Both lookups return value-initialised effects, whatever the game or company.
 */
#include "simulation/effects.h"

namespace quorvane {

CompanyEffects company_effects(const Game&, const Company&) { return {}; }
CompanyEffects effects_of(const Game&, const Company&) { return {}; }

} // namespace quorvane
