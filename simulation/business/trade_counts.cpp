#include "simulation/business/trade_counts.h"

#include "catalogue/digital.h"
#include "catalogue/property.h"
#include "catalogue/venues.h"
#include "simulation/world/world.h"

namespace quorvane {

namespace {

// What a building counts as in its city.
struct Role {
    int venue = -1; // position in `VENUE_CROWDING`
    double attraction = 0;
};

Role role_of(std::string_view building_type) {
    return {Db::VENUE_CROWDING.index(building_type), Db::HOTEL_ATTRACTORS[building_type].value};
}

// By the building type's position in the catalogue, so that a month asks no tables for its units.
const std::vector<Role>& roles() {
    static const std::vector<Role> all = [] {
        std::vector<Role> made;
        for (const Db::BuildingSpec& type : Db::BUILDINGS) made.push_back(role_of(type.id));
        return made;
    }();
    return all;
}

void add(TradeCounts::InCity& city, const Role& role, double weight) {
    if (role.venue >= 0) ++city.venues[static_cast<size_t>(role.venue)];
    city.attraction += weight * role.attraction;
}

void count(const Game& game, TradeCounts& counts) {
    for (const Company& co : game.companies) {
        for (const Unit& unit : co.units) {
            TradeCounts::InCity& city = counts.cities[static_cast<size_t>(plot_of(game, unit).city)];
            if (unit.type.position() >= 0) add(city, roles()[static_cast<size_t>(unit.type.position())], 1);
            if (unit.type == "hotel")
                for (const UnitSlot& slot : unit.slots) city.room_blocks += Db::HOTEL_ROOMS.has(slot.product.id());
            if (unit.type == "social")
                for (const UnitSlot& slot : unit.slots) {
                    const int feed = Db::SOCIAL_FEEDS.index(slot.product.id());
                    if (feed >= 0) ++counts.feeds[static_cast<size_t>(feed)];
                }
        }
    }
    for (const Plot& plot : game.plots)
        if (plot.rival != -1 && plot.rival_kind)
            add(counts.cities[static_cast<size_t>(plot.city)], role_of(*plot.rival_kind), 0.6);
}

} // namespace

const TradeCounts& trade_counts(const Game& game) {
    TradeCounts& counts = game._trade_counts;
    if (counts.month != game.months_elapsed) {
        counts.month = game.months_elapsed;
        counts.cities.assign(game.cities.size(), {});
        counts.feeds.assign(Db::SOCIAL_FEEDS.size(), 0);
        count(game, counts);
    }
    return counts;
}

} // namespace quorvane
