/*
 * Works out what stands on a dealer's floor, at what price and where. The slots of the unit give
 * its lines, the lines give a pool of models, and a stable hash picks cars from that pool, one for
 * each spot. The stock is not stored but computed again on every call, so it stays the same as
 * long as the unit's lines, the lot number and the game's seed do. Only the places to which cars
 * were dragged are kept, in game.showroom_pose.
 */
#include "simulation/business/showroom.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/cars.h"
#include "simulation/business/goods.h"
#include "simulation/state/find.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr int SPOTS = static_cast<int>(Db::SHOWROOM_SPOTS.size());
constexpr int MOST_BORROWED_LINES = 3;
constexpr double PRICE_STEP = 500;
// The product whose price sets the level for the whole floor.
constexpr std::string_view PRICE_ANCHOR = "car_luxury";

void add_new(std::vector<std::string_view>& list, std::string_view id) {
    if (std::ranges::find(list, id) == list.end()) list.push_back(id);
}

// The line that a slot's product belongs to: its own, or that of the car it was designed from.
std::string_view line_of(const Game& game, const Line& sold) {
    // Gives back the id held by the catalogue and not the slot's own text, so the view does not
    // depend on the slot. It is empty when neither the product nor its base has a line, and
    // showroom_lines drops those.
    if (Db::CAR_LINES.has(sold.id())) return Db::CAR_LINES[sold.id()].id;
    return Db::CAR_LINES[game.products[game.products[sold.product()].base_pid].id].id;
}

// The shop's own price for the anchor product counts if it is above zero, otherwise the expected
// price. A dealer who reprices that shelf therefore moves the price of every car on the floor.
double anchor_price(const Game& game, int unit_id) {
    if (const Unit* unit = get_unit(game, unit_id)) {
        const auto shelf =
            std::ranges::find_if(unit->slots, [](const UnitSlot& slot) { return slot.product == PRICE_ANCHOR; });
        if (shelf != unit->slots.end() && shelf->price > 0) return shelf->price;
    }
    return expected_price(game, game.products.find(PRICE_ANCHOR));
}

} // namespace

std::vector<std::string_view> showroom_lines(const Game& game, int unit_id) {
    std::vector<std::string_view> lines;
    if (const Unit* unit = get_unit(game, unit_id))
        for (const UnitSlot& slot : unit->slots)
            if (const std::string_view line = line_of(game, slot.product); !line.empty()) add_new(lines, line);
    return lines;
}

std::vector<std::string_view> showroom_models(std::string_view line) {
    std::vector<std::string_view> models;
    // The first pass takes the line itself and later ones its neighbours, so at most four lines
    // are read. It ends sooner once there are enough models or a line has no neighbour. Neighbours
    // may lead back to a line already read, which add_new makes harmless.
    for (int borrowed = 0; borrowed <= MOST_BORROWED_LINES && !line.empty(); ++borrowed) {
        for (const std::string_view car : Db::CAR_LINES[line].cars) add_new(models, car);
        if (static_cast<int>(models.size()) >= Db::CAR_LINE_MIN) break;
        line = Db::CAR_LINE_NEAR[line].line;
    }
    return models;
}

std::vector<std::string_view> showroom_stock(const Game& game, int unit_id) {
    const std::vector<std::string_view> lines = showroom_lines(game, unit_id);
    std::vector<std::string_view> pool;
    for (const std::string_view line : lines)
        for (const std::string_view car : showroom_models(line)) add_new(pool, car);

    const int count = static_cast<int>(lines.size());
    // Division rounded up, so even one line gets a spot: if there were 10 spots and 4 lines filled
    // them, one line would get (10 + 3) / 4 = 3. No lines give 0 and an empty floor.
    const int room = std::min((SPOTS * count + Db::SHOWROOM_LINES_FULL - 1) / Db::SHOWROOM_LINES_FULL, SPOTS);
    const int lot = game.months_elapsed / Db::SHOWROOM_MONTHS;
    std::vector<std::string_view> stock;
    // Stopping when the pool is used up matters twice: an empty pool never reaches the remainder
    // below, and the search for a free car always finds one.
    for (int spot = 0; spot < room && stock.size() < pool.size(); ++spot) {
        const uint32_t dice = stable_hash(fill("showroom:%d:%d:%d:%d", unit_id, lot, spot, game._rng.signed_seed()));
        // A car already on the floor gives way to the next in the pool, going round at the end:
        // with 7 cars, a roll of 20 picks number 6, and if that is taken, number 0.
        size_t pick = dice % pool.size();
        while (std::ranges::find(stock, pool[pick]) != stock.end()) pick = (pick + 1) % pool.size();
        stock.push_back(pool[pick]);
    }
    return stock;
}

double showroom_price(const Game& game, int unit_id, std::string_view car) {
    // A car without a spec keeps this middle value.
    double dearness = 0.5; // 0 for the cheapest car, 1 for the dearest
    if (const Db::LuxurySpec& spec = Db::car_spec(car); !spec.id.empty()) {
        const auto [cheapest, dearest] = Db::car_costs();
        // Measured on a logarithmic scale, as costs lie far apart: between 50,000 and 5,000,000, a
        // car of 500,000 sits at 0.5.
        dearness = std::clamp(std::log(std::max(spec.cost, 1.0) / cheapest) / std::log(dearest / cheapest), 0.0, 1.0);
    }
    // Equal steps in dearness multiply the price by equal factors: between 2 and 8 times the
    // anchor, 0.5 gives 4 times.
    const double times = Db::SHOWROOM_PRICE_MIN * std::pow(Db::SHOWROOM_PRICE_MAX / Db::SHOWROOM_PRICE_MIN, dearness);
    return std::round(anchor_price(game, unit_id) * times / PRICE_STEP) * PRICE_STEP;
}

Db::ShowroomSpot showroom_spot(const Game& game, int unit_id, int spot) {
    Db::ShowroomSpot place = Db::SHOWROOM_SPOTS[static_cast<size_t>(std::clamp(spot, 0, SPOTS - 1))];
    const auto floor = game.showroom_pose.find(std::to_string(unit_id));
    if (floor == game.showroom_pose.end()) return place;
    const auto dragged = floor->second.find(std::to_string(spot));
    if (dragged == floor->second.end()) return place;
    // Only x and y come from the drag; k stays that of the original spot.
    return {dragged->second.x, dragged->second.y, place.k};
}

void set_showroom_spot(Game& game, int unit_id, int spot, double x, double y) {
    // NaN must be refused here because a clamp would let it through, while infinite values end at
    // the edges. A spot out of range is refused too, where showroom_spot takes the nearest one.
    if (!get_unit(game, unit_id) || spot < 0 || spot >= SPOTS || std::isnan(x) || std::isnan(y)) return;
    game.showroom_pose[std::to_string(unit_id)][std::to_string(spot)] = {std::clamp(x, 0.1, 0.9),
                                                                         std::clamp(y, 0.24, 0.94)};
}

} // namespace quorvane
