/*
 * Turns let space into a month's takings. For leases and homes, a slot's occupancy carries over in
 * `occ`, moves a step toward `Db::LEASE_FULL` and scales a rent that rests on the city; hotel
 * rooms work theirs out anew from the city's attraction and room blocks. The takings go through
 * `_book_service`, which adds to the unit's revenue, so each tick sets that to zero before it
 * visits the slots.
 */
#include "simulation/business/property.h"

#include "base/text.h"
#include "simulation/business/services.h"
#include "simulation/business/trade_counts.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double MONTHS_LOST = 12; // of payments, when a home buyer stops paying

// Begins the month of a slot: a space fills up little by little.
double lease_up(UnitSlot& slot) {
    // Read before `clear_month`, which zeroes `util` but leaves `occ` alone. A slot without `occ`
    // starts from its last `util`.
    const double before = slot.occ.value_or(slot.util);
    clear_month(slot);
    return std::clamp(before + (Db::LEASE_FULL - before) * Db::LEASE_UP_RATE, 0.0, Db::LEASE_FULL);
}

void occupy(UnitSlot& slot, double occupancy) {
    slot.occ = occupancy;
    slot.util = occupancy;
    slot.sold = occupancy;
}

// A month's payments if every home or floor were taken, in a neutral economy.
double full_rent(const City& city, const Db::Lease& lease) {
    return lease.rate * std::pow(lease.driver == "demand" ? city.demand : city.wealth, lease.pull);
}

// Buyers who stop paying: their homes are sold at a loss and stand empty.
void foreclose(const Game& game, Company& co, Unit& unit, UnitSlot& slot, double rent, double occupancy, double gone,
               LossNews& losses) {
    // `gone` is a share of all homes. With a rent of 1000 and 0.05 gone, 600 was lent: the
    // recovered part joins the take and the rest is booked as cost. The month's rent still counts
    // the full occupancy, as the caller lowers it only afterwards.
    const double lent = rent * gone * MONTHS_LOST;
    const double written_off = lent * (1 - Db::MORTGAGE_RECOVERY);
    const double take = rent * occupancy * game.economy + lent * Db::MORTGAGE_RECOVERY;
    _book_service(co, unit, slot, std::max(0.0, take), written_off);
    if (co.is_player && gone > 0.02)
        losses.add(unit, written_off,
                   fill("%s: %.0f%% of the mortgage book stopped paying. %s written off.", unit.name, gone * 100,
                        fmt_money(written_off)));
}

void _tick_hotel_rooms(Game& game, Company& co, Unit& hotel, double attraction, int blocks) {
    // The first four blocks in the city cost nothing. An attraction of 2 with 6 blocks gives 0.22
    // + 0.22 - 0.06 = 0.38.
    const double base = std::clamp(0.22 + 0.11 * attraction - 0.03 * std::max(0, blocks - 4), 0.1, 0.92);
    for (UnitSlot& slot : hotel.slots) {
        clear_month(slot);
        const Db::HotelBlock& block = Db::HOTEL_ROOMS[slot.product.id()];
        if (block.id.empty()) continue;
        const double occupancy =
            std::clamp(base * block.occ_mult * (1 + (game.economy - 1) * block.cyclical), 0.05, 0.96);
        const double nights = Db::HOTEL_ROOMS_PER_BLOCK * 30 * occupancy;
        _book_service(co, hotel, slot, block.rate * nights * game.rules.demand_mult(), 0);
        slot.sold = nights;
        slot.util = occupancy;
    }
}

} // namespace

void _tick_property(Game& game, Company& co, Unit& unit, const Table<Db::Lease>& leases) {
    unit.revenue = 0;
    for (UnitSlot& slot : unit.slots) {
        const Db::Lease& lease = leases[slot.product.id()];
        if (lease.id.empty()) {
            clear_month(slot);
            continue;
        }
        const double occupancy = lease_up(slot);
        _book_service(co, unit, slot, full_rent(city_of(game, unit), lease) * occupancy * game.economy, 0);
        occupy(slot, occupancy);
    }
}

void _tick_housing(Game& game, Company& co, Unit& unit, LossNews& losses) {
    // Zero from an economy of 1.02 upwards; at 0.92 it is 0.1, which raises the defaults of
    // mortgages only.
    const double stress = std::max(0.0, 1.02 - game.economy);
    unit.revenue = 0;
    for (UnitSlot& slot : unit.slots) {
        const Db::Lease& line = Db::HOUSING_LINES[slot.product.id()];
        if (line.id.empty()) {
            clear_month(slot);
            continue;
        }
        const double occupancy = lease_up(slot);
        const double rent = full_rent(city_of(game, unit), line);
        const double defaults = line.kind == "mortgage" ? line.default_rate * (1 + stress * Db::MORTGAGE_STRESS) : 0;
        const double gone = std::clamp(occupancy * defaults, 0.0, occupancy);
        if (gone > 0)
            foreclose(game, co, unit, slot, rent, occupancy, gone, losses);
        else
            _book_service(co, unit, slot, rent * occupancy * game.economy, 0);
        // Next month's `lease_up` starts from what is left, so the emptied homes fill again little
        // by little.
        occupy(slot, occupancy - gone);
    }
}

void _tick_hotel(Game& game, Company& co, Unit& unit) {
    const TradeCounts::InCity& city = trade_counts(game).cities[static_cast<size_t>(plot_of(game, unit).city)];
    unit.revenue = 0;
    _tick_hotel_rooms(game, co, unit, city.attraction, city.room_blocks);
}

} // namespace quorvane
