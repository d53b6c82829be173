/*
 * Keeps a tally of buildings, hotel room blocks, feeds and agency clients in game._trade_counts. A
 * call in the month already tallied returns it as it stands; otherwise the tables are emptied and
 * filled again from the companies' units and then from the rivals' plots. Callers get a reference
 * to the shared tally, so a later recount changes what they hold.
 */
#include "simulation/business/trade_counts.h"

#include "catalogue/digital.h"
#include "catalogue/property.h"
#include "simulation/business/digital.h"
#include "simulation/world/world.h"

namespace quorvane {

namespace {

// What a building of a type, by its position in the catalogue, counts as in its city.
void add(TradeCounts::InCity& city, int type, double weight) {
    // A type that is not in the catalogue has a negative position and adds nothing.
    if (type < 0) return;
    ++city.buildings[static_cast<size_t>(type)];
    // The weight touches only the attraction: a building with 10 guests at 0.6 adds 6 here, yet
    // counts as one whole building above.
    city.attraction += weight * Db::BUILDINGS.at(static_cast<size_t>(type)).guests;
}

void count(const Game& game, TradeCounts& counts) {
    for (const Company& co : game.companies) {
        for (const Unit& unit : co.units) {
            TradeCounts::InCity& city = counts.cities[static_cast<size_t>(plot_of(game, unit).city)];
            add(city, unit.type.position(), 1);
            if (unit.type.kind() == Db::Kind::HOTEL)
                for (const UnitSlot& slot : unit.slots) city.room_blocks += Db::HOTEL_ROOMS.has(slot.product.id());
            if (unit.type.kind() == Db::Kind::SOCIAL)
                for (const UnitSlot& slot : unit.slots) {
                    // Negative for an empty slot or anything that is not a feed.
                    const int feed = Db::SOCIAL_FEEDS.index(slot.product.id());
                    if (feed >= 0) ++counts.feeds[static_cast<size_t>(feed)];
                }
            if (unit.type.kind() == Db::Kind::AGENCY)
                for (const UnitSlot& slot : unit.slots)
                    if (const auto client = account_of(CLIENT_ACCOUNT, slot.product.id()); !client.empty())
                        ++counts.clients[std::string(client)];
        }
    }
    // Rivals' buildings stand on plots and not in a company's units, so they need a pass of their
    // own. They draw guests at 0.6 of the full weight.
    for (const Plot& plot : game.plots)
        if (plot.rival != -1 && plot.rival_kind)
            add(counts.cities[static_cast<size_t>(plot.city)], Db::BUILDINGS.index(*plot.rival_kind), 0.6);
}

} // namespace

const TradeCounts& trade_counts(const Game& game) {
    TradeCounts& counts = game._trade_counts;
    if (counts.month != game.months_elapsed) {
        counts.month = game.months_elapsed;
        // The tables get their full size before the count, which writes to them by index.
        counts.cities.assign(game.cities.size(), {});
        counts.feeds.assign(Db::SOCIAL_FEEDS.size(), 0);
        counts.clients.clear();
        count(game, counts);
    }
    return counts;
}

} // namespace quorvane
