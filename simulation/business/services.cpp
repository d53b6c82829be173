/*
 * Runs the month of the service trades in three separate passes over a company's units: commerce,
 * casinos and ventures. Commerce hands each unit to the rule for its kind, then adds the leisure
 * lift to the revenue that the rule left behind. A unit that an event has shut is cleared instead
 * of served. Losses worth telling are gathered during the commerce and casino passes and told once
 * at the end of each.
 */
#include "simulation/business/services.h"

#include "base/text.h"
#include "catalogue/venues.h"
#include "simulation/business/building.h"
#include "simulation/business/digital.h"
#include "simulation/business/effects.h"
#include "simulation/business/films.h"
#include "simulation/business/finance_houses.h"
#include "simulation/business/kitchens.h"
#include "simulation/business/loss_news.h"
#include "simulation/business/property.h"
#include "simulation/business/trade_counts.h"
#include "simulation/business/works.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// The month of a service business; producers, shops, offices, casinos and ventures earn in other steps.
void serve(Game& game, Company& co, Unit& unit, LossNews& losses) {
    const Db::BuildingSpec& type = unit.type.spec();
    switch (type.kind) {
    case Db::Kind::CAFE:
    case Db::Kind::RESTAURANT:
        return _tick_kitchen(game, co, unit, Db::menu_of<Db::Dish>(type));
    case Db::Kind::WELLNESS:
        return _tick_wellness(game, co, unit, Db::menu_of<Db::WellnessRoom>(type));
    case Db::Kind::CINEMA:
        return _tick_cinema_unit(game, co, unit);
    case Db::Kind::BANK:
        return _tick_bank(game, co, unit, losses);
    case Db::Kind::INSURER:
        return _tick_insurance(game, co, unit, losses);
    case Db::Kind::FUND:
        return _tick_fund(game, co, unit);
    case Db::Kind::LETTINGS:
        return _tick_property(game, co, unit, Db::menu_of<Db::Lease>(type));
    case Db::Kind::HOUSING:
        return _tick_housing(game, co, unit, losses);
    case Db::Kind::HOTEL:
        return _tick_hotel(game, co, unit);
    case Db::Kind::SOFTWARE:
        return _tick_software(game, co, unit);
    case Db::Kind::TV:
        return _tick_tv(game, co, unit);
    case Db::Kind::WORKS:
        return _tick_utility(game, co, unit);
    case Db::Kind::CORPORATE:
        return _tick_corporate(game, co, unit);
    // The remaining kinds are named rather than left to a default, so that a compiler can warn
    // when a new kind is missing here.
    case Db::Kind::NONE:
    case Db::Kind::SHOP:
    case Db::Kind::MAKER:
    case Db::Kind::LAB:
    case Db::Kind::HEAD_OFFICE:
    case Db::Kind::AI_LAB:
    case Db::Kind::SOCIAL:
    case Db::Kind::AGENCY:
    case Db::Kind::CASINO:
        return;
    }
}

// Nothing trades in a unit that an event has shut.
bool shut(const Game& game, Unit& unit) {
    // This does more than answer: a shut unit loses its month's figures on the way.
    if (months_shut(game, unit) == 0) return false;
    _go_dark(unit);
    return true;
}

void play_floor(Game& game, Company& co, Unit& unit, UnitSlot& slot, double pull, LossNews& losses) {
    clear_month(slot);
    // An empty slot leaves here before the draw below, so it uses up no random number.
    const Db::CasinoFloor& floor = Db::CASINO_FLOORS[slot.product.id()];
    if (floor.id.empty()) return;
    const double handle = Db::CASINO_BASE_HANDLE * floor.draw * pull * game.economy * game.rules.demand_mult();
    const double expected = handle * floor.edge;
    const double luck = game._rng.normal(1, floor.variance);
    // A handle of 1,000,000 at an edge of 0.05 expects 50,000. Luck of 1.2 brings in 60,000; luck
    // of -0.6 makes the house pay out 30,000, which is over half the expected sum and so makes the
    // news for the player.
    const double take = expected * luck;
    if (take >= 0)
        earn(co, take, For::SALES, &unit);
    else
        pay(co, -take, For::SOLD, &unit);
    unit.revenue += take;
    slot.sold = handle;
    slot.made = expected;
    slot.revenue = take;
    // Ordinary luck of 1 shows as half full, luck of 2 or more as full, and a losing month as 0.
    slot.util = std::clamp(luck * 0.5, 0.0, 1.0);
    if (co.is_player && expected > 0 && take < -expected * 0.5)
        losses.add(
            unit, -take,
            fill("%s lost %s on the %s. Someone got very lucky.", unit.name, fmt_money(-take), lower(floor.name)));
}

} // namespace

void _go_dark(Unit& unit) {
    unit.revenue = 0;
    // `occ` is not cleared, so let space takes up its former occupancy when the unit opens again.
    for (UnitSlot& slot : unit.slots) clear_month(slot);
}

void _book_service(Company& co, Unit& unit, UnitSlot& slot, double take, double cost) {
    // A take of 100 with a cost of 30 earns the full 100, while slot and unit show 70. The unit's
    // revenue is added to, so callers set it to zero before the first slot.
    earn(co, take, For::SALES, &unit);
    book(co, cost, For::SOLD, &unit);
    slot.revenue = take - cost;
    unit.revenue += take - cost;
}

double venue_crowding(const Game& game, const Unit& unit) {
    const double crowding = unit.type.spec().crowding;
    if (crowding <= 0) return 1;
    const auto city = static_cast<size_t>(plot_of(game, unit).city);
    const auto type = static_cast<size_t>(unit.type.position());
    // The unit itself is in the count, hence the 1 taken off. With a crowding of 0.25, two peers
    // leave 1 / 1.5, about 0.67.
    const int peers = std::max(0, trade_counts(game).cities[city].buildings[type] - 1);
    return 1 / (1 + crowding * peers);
}

void _tick_casino(Game& game, Company& co) {
    LossNews losses;
    for (Unit& unit : co.units) {
        // The kind is tested first, so `shut` clears no unit of another trade in this pass.
        if (unit.type.kind() != Db::Kind::CASINO || shut(game, unit)) continue;
        unit.revenue = 0;
        const double pull = std::pow(plot_of(game, unit).traffic, Db::CASINO_TRAFFIC_POWER) *
                            venue_crowding(game, unit) * city_of(game, unit).wealth;
        for (UnitSlot& slot : unit.slots) play_floor(game, co, unit, slot, pull, losses);
    }
    losses.tell(game);
}

void _tick_commerce(Game& game, Company& co) {
    const double lift = effects_of(game, co).gives(Db::Gift::LEISURE);
    LossNews losses;
    for (Unit& unit : co.units) {
        if (shut(game, unit)) continue;
        serve(game, co, unit, losses);
        if (lift <= 0 || !unit.type.spec().leisure) continue;
        // Has to follow `serve`, which sets this month's revenue. A revenue of 200 with a lift of
        // 0.1 earns 20 more, which shows on the unit but on none of its slots.
        const double more = unit.revenue * lift;
        earn(co, more, For::SALES, &unit);
        unit.revenue += more;
    }
    losses.tell(game);
}

void _tick_ventures(Game& game, Company& co) {
    for (Unit& unit : co.units) {
        if (shut(game, unit)) continue;
        if (unit.type.kind() == Db::Kind::AI_LAB) _tick_ai(game, co, unit);
        if (unit.type.kind() == Db::Kind::SOCIAL) _tick_social(game, co, unit);
        if (unit.type.kind() == Db::Kind::AGENCY) _tick_agency(game, co, unit);
    }
}

} // namespace quorvane
