/*
 * Runs the month of places that serve guests: kitchens, which turn ingredients into covers, and
 * wellness rooms, which turn training into skill. A kitchen estimates its guests, cooks what stock
 * and money allow, and books the takings against the ingredients' cost. Slots are served in order,
 * so earlier ones have first call on stock and cash. A restaurant's reputation is adjusted at the
 * end and affects the guests of the following month.
 */
#include "simulation/business/kitchens.h"

#include "base/clamp.h"
#include "base/text.h"
#include "simulation/business/effects.h"
#include "simulation/business/goods.h"
#include "simulation/business/services.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

struct Service {
    double covers = 0;
    double cost = 0; // of the ingredients
};

// Covers of an ingredient's quantity.
double covers_of(double quantity, const Db::Ingredient& input) { return quantity / std::max(input.quantity, 0.0001); }

// Cooks as many of the wanted covers as the ingredients allow. What was taken for covers that a later ingredient does
// not support is spoilt.
Service cook(Game& game, Company& co, const Db::Dish& dish, double want) {
    // The scarcest ingredient sets the limit: with 6 units at 0.2 per cover, 50 wanted covers
    // become 30.
    double possible = want;
    for (const Db::Ingredient& input : dish.inputs)
        possible = std::min(possible, covers_of(_sourceable(game, co, game.products.find(input.product)), input));
    const double planned = whole_part(possible);

    Service service{planned, 0};
    for (const Db::Ingredient& input : dish.inputs) {
        const int product = game.products.find(input.product);
        // The plan can still fail here. _sourceable counts the full spending power for each
        // ingredient, but they are all bought from the same money, so a later one may come up
        // short.
        const Withdrawal taken = _withdraw(game, co, product, planned * input.quantity, true);
        _note_use(co, product, taken.qty);
        service.cost += taken.cost;
        service.covers = std::min(service.covers, covers_of(taken.qty, input));
    }
    service.covers = whole_part(service.covers);
    return service;
}

void judge(Unit& restaurant, double supplied) {
    // Between 0.5 and 0.9 the reputation stays as it is.
    if (supplied >= 0.9) restaurant.rep += Db::RESTAURANT_REP_GAIN;
    if (supplied < 0.5) restaurant.rep -= Db::RESTAURANT_REP_LOSS;
    restaurant.rep = std::clamp(restaurant.rep, 5.0, 95.0);
}

} // namespace

bool kitchen_out_of_money(const Game& game, const Company& co, const Unit& kitchen, const UnitSlot& station) {
    // _tick_kitchen stores the covers wanted in made and those served in sold.
    const double missed = station.made - station.sold;
    double cost = 0;
    for (const Db::Ingredient& input : Db::menu_of<Db::Dish>(kitchen.type.spec())[station.product.id()].inputs) {
        const int product = game.products.find(input.product);
        const auto i = static_cast<size_t>(product);
        // 20 missed covers at 0.3 each need 6 units; with 2 in stock, 4 are lacking. If the
        // company doesn't buy that ingredient, money isn't the reason and the answer is false.
        const double lacking = std::max(0.0, missed * input.quantity - co.stock[i].qty);
        if (lacking > 0 && !co.auto_buy[i]) return false;
        cost += lacking * buying_price(game, product);
    }
    return spending_power(co) < cost;
}

void _tick_kitchen(Game& game, Company& co, Unit& unit, const Table<Db::Dish>& menu) {
    const bool restaurant = unit.type.kind() == Db::Kind::RESTAURANT;
    double guests = plot_of(game, unit).traffic * venue_crowding(game, unit) * game.economy * game.rules.demand_mult();
    // A reputation of 55 is neutral; the range from 5 to 95 gives factors from 0.5 to 1.4. The
    // small exponent softens the effect of wealth.
    if (restaurant) guests *= (0.45 + unit.rep / 100) * std::pow(city_of(game, unit).wealth, 0.35);

    unit.revenue = 0;
    int dishes = 0;
    double supplied = 0;
    for (UnitSlot& slot : unit.slots) {
        clear_month(slot);
        const Db::Dish& dish = menu[slot.product.id()];
        if (dish.id.empty()) continue;
        const double want = std::floor(dish.covers * guests);
        const Service service = cook(game, co, dish, want);
        _book_service(co, unit, slot, service.covers * dish.ticket, service.cost);
        slot.sold = service.covers;
        slot.made = want;
        slot.util = service.covers / std::max(want, 1.0);
        ++dishes;
        supplied += slot.util;
        if (co.is_player && want > 0 && service.covers < want * 0.5)
            push_news(game, fill("%s ran short of ingredients for the %s.", unit.name, lower(dish.name)));
    }
    if (restaurant && dishes > 0) judge(unit, supplied / dishes);
}

void _tick_wellness(Game& game, Company& co, Unit& unit, const Table<Db::WellnessRoom>& menu) {
    const double learning = 0.1 * (1 + effects_of(game, co).gives(Db::Gift::TRAINING));
    const double wealth = city_of(game, unit).wealth;
    const double crowding = venue_crowding(game, unit);
    unit.revenue = 0;
    for (UnitSlot& slot : unit.slots) {
        clear_month(slot);
        const Db::WellnessRoom& room = menu[slot.product.id()];
        if (room.id.empty()) continue;
        // Paid before the room earns anything, and limited by the cash left after earlier rooms.
        const double training = spendable(slot.budget, co.cash);
        pay(co, training, For::TRAINING, &unit);

        // Spending SPA_TRAINING_REF gives a target of 0.5, and more brings it ever closer to 1
        // with less gain. At a learning rate of 0.1, a skill of 0.2 then rises to 0.23. Without
        // training the target is 0 and skill fades.
        const double target = training / (training + Db::SPA_TRAINING_REF);
        slot.skill = std::clamp(slot.skill + (target - slot.skill) * learning, 0.0, 1.0);
        const double take =
            room.rate * std::pow(wealth, room.pull) * (0.25 + 0.9 * slot.skill) * game.economy * crowding;
        _book_service(co, unit, slot, take, 0);
        // Holds money here, not a number of guests.
        slot.sold = take;
        slot.util = slot.skill;
    }
}

} // namespace quorvane
