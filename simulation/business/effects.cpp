/*
 * Collects what a company's units, executives and AI models add up to in one record. effects_of()
 * hands out the month's stored record when there is one and works out a fresh one otherwise.
 */
#include "simulation/business/effects.h"

#include "simulation/business/digital.h"
#include "simulation/business/works.h"
#include "simulation/state/posts.h"

namespace quorvane {

CompanyEffects company_effects(const Company& co) {
    CompanyEffects effects;
    for (const Unit& unit : co.units) {
        // A type without a place in the catalogue has a negative position and must not be used as
        // an index.
        if (unit.type.position() >= 0) ++effects.owned[static_cast<size_t>(unit.type.position())];
        effects.has_agency |= unit.type.kind() == Db::Kind::AGENCY;
    }
    effects.cto = exec_effect(co, "cto");
    effects.buyer = exec_effect(co, "buyer");
    effects.retail = exec_effect(co, "retail");
    effects.cmo = exec_effect(co, "cmo");
    effects.market_discount = market_discount(co);
    effects.ai_research = ai_effect(co, "research");
    effects.ai_buying = ai_effect(co, "buying");
    effects.ai_attract = ai_effect(co, "attract");
    return effects;
}

const CompanyEffects& effects_of(const Game& game, const Company& co) {
    // The place comes from the address, so `co` must be the element in game.companies itself, not
    // a copy.
    const auto position = static_cast<size_t>(&co - game.companies.data());
    if (position < game._month_effects.size()) return game._month_effects[position];
    return game._fresh_effects = company_effects(co);
}

} // namespace quorvane
