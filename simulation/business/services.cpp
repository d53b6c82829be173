#include "simulation/business/services.h"

#include "base/text.h"
#include "catalogue/assignment.h"
#include "catalogue/corporate.h"
#include "catalogue/venues.h"
#include "simulation/business/digital.h"
#include "simulation/business/effects.h"
#include "simulation/business/films.h"
#include "simulation/business/finance_houses.h"
#include "simulation/business/kitchens.h"
#include "simulation/business/property.h"
#include "simulation/business/trade_counts.h"
#include "simulation/business/works.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

namespace {

constexpr std::array<std::string_view, 7> LEISURE_TYPES = {"hotel", "casino", "cinema", "restaurant",
                                                           "cafe",  "spa",    "gym"};

using MemberTick = void (*)(Game&, Company&, Unit&);

void tick_rooms(Game& game, Company& co, Unit& unit) { _tick_wellness(game, co, unit, Db::wellness_menu(unit.type)); }

struct Member {
    std::string_view type;
    MemberTick tick;
};
constexpr Member MEMBERS[] = {
    {"bank", _tick_bank},
    {"cafe", [](Game& game, Company& co, Unit& unit) { _tick_kitchen(game, co, unit, Db::CAFE_MENU); }},
    {"restaurant", [](Game& game, Company& co, Unit& unit) { _tick_kitchen(game, co, unit, Db::RESTAURANT_MENU); }},
    {"spa", tick_rooms},
    {"gym", tick_rooms},
    {"hospital", tick_rooms},
    {"cinema", _tick_cinema_unit},
    {"insurance", _tick_insurance},
    {"fund", _tick_fund},
    {"apartments", [](Game& game, Company& co, Unit& unit) { _tick_property(game, co, unit, Db::APARTMENT_LEASES); }},
    {"office", [](Game& game, Company& co, Unit& unit) { _tick_property(game, co, unit, Db::OFFICE_LEASES); }},
    {"housing", _tick_housing},
    {"hotel", _tick_hotel},
    {"software", _tick_software},
    {"tv", _tick_tv},
    {"warehouse", _tick_utility},
    {"logistics", _tick_utility},
    {"power", _tick_utility},
    {"construction", _tick_utility},
    {"airport", _tick_utility},
    {"seaport", _tick_utility},
    {"university", _tick_utility},
};

struct Trade {
    MemberTick tick = nullptr; // producers, shops and offices earn in other steps of the month
    bool leisure = false;
};

// By the building type's position in the catalogue.
const std::vector<Trade>& trades() {
    static const std::vector<Trade> all = [] {
        std::vector<Trade> made;
        for (const Db::BuildingSpec& type : Db::BUILDINGS) {
            const auto member = std::ranges::find(MEMBERS, type.id, &Member::type);
            Trade trade;
            if (member != std::end(MEMBERS))
                trade.tick = member->tick;
            else if (Db::CORP_LINES.has(type.id))
                trade.tick = _tick_corporate;
            trade.leisure = std::ranges::find(LEISURE_TYPES, type.id) != LEISURE_TYPES.end();
            made.push_back(trade);
        }
        return made;
    }();
    return all;
}

// Nothing trades in a unit that an event has shut.
bool shut(const Game& game, Unit& unit) {
    if (unit.idle_until <= game.months_elapsed) return false;
    _go_dark(unit);
    return true;
}

void play_floor(Game& game, Company& co, Unit& unit, UnitSlot& slot, double pull) {
    clear_month(slot);
    const Db::CasinoFloor& floor = Db::CASINO_FLOORS[slot.product.id()];
    if (floor.id.empty()) return;
    const double handle = Db::CASINO_BASE_HANDLE * floor.draw * pull * game.economy * game.rules.demand_mult();
    const double expected = handle * floor.edge;
    const double luck = game._rng.normal(1, floor.variance);
    const double take = expected * luck;
    if (take >= 0)
        earn(co, take, For::SALES, &unit);
    else
        pay(co, -take, For::LOSSES, &unit);
    unit.revenue += take;
    slot.sold = handle;
    slot.made = expected;
    slot.revenue = take;
    slot.util = std::clamp(luck * 0.5, 0.0, 1.0);
    if (co.is_player && expected > 0 && take < -expected * 0.5)
        push_news(game, fill("%s lost %s on the %s. Someone got very lucky.", unit.name, fmt_money(-take),
                             lower(floor.name)));
}

} // namespace

void _go_dark(Unit& unit) {
    unit.revenue = 0;
    for (UnitSlot& slot : unit.slots) clear_month(slot);
}

void _book_service(Company& co, Unit& unit, UnitSlot& slot, double take, double cost) {
    earn(co, take, For::SALES, &unit);
    co.rec.cogs += cost;
    slot.revenue = take - cost;
    unit.revenue += take - cost;
    unit.fin.cogs += cost;
}

double venue_crowding(const Game& game, const Unit& unit) {
    const int venue = Db::VENUE_CROWDING.index(unit.type);
    if (venue < 0) return 1;
    const auto city = static_cast<size_t>(plot_of(game, unit).city);
    const int peers = std::max(0, trade_counts(game).cities[city].venues[static_cast<size_t>(venue)] - 1);
    return 1 / (1 + Db::VENUE_CROWDING.at(static_cast<size_t>(venue)).value * peers);
}

void _tick_casino(Game& game, Company& co) {
    for (Unit& unit : co.units) {
        if (unit.type != "casino" || shut(game, unit)) continue;
        unit.revenue = 0;
        const double pull = std::pow(plot_of(game, unit).traffic, Db::CASINO_TRAFFIC_POWER) *
                            venue_crowding(game, unit) * city_of(game, unit).wealth;
        for (UnitSlot& slot : unit.slots) play_floor(game, co, unit, slot, pull);
    }
}

void _tick_commerce(Game& game, Company& co) {
    const CompanyEffects& owned = effects_of(game, co);
    const double lift = std::min(0.08 * owned.count("hotel_group"), 0.16) +
                        std::min(0.04 * owned.count("theater"), 0.08) + std::min(0.06 * owned.count("arena"), 0.12);
    for (Unit& unit : co.units) {
        if (shut(game, unit) || unit.type.position() < 0) continue;
        const Trade& trade = trades()[static_cast<size_t>(unit.type.position())];
        if (trade.tick) trade.tick(game, co, unit);
        if (lift <= 0 || !trade.leisure) continue;
        const double more = unit.revenue * lift;
        earn(co, more, For::SALES, &unit);
        unit.revenue += more;
    }
}

void _tick_ventures(Game& game, Company& co) {
    for (Unit& unit : co.units) {
        if (shut(game, unit)) continue;
        if (unit.type == "ai_lab") _tick_ai(game, co, unit);
        if (unit.type == "social") _tick_social(game, co, unit);
        if (unit.type == "agency") _tick_agency(game, co, unit);
    }
}

} // namespace quorvane
