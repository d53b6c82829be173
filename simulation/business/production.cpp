/*
 * Runs the labs and the production lines for a month, and works out what makers really earn. Lines
 * work one after another on the company's shared stock and money, so the order of units and slots
 * decides who gets scarce inputs, and an earlier line's output can feed a later one. full_work
 * replays that same order on a copy of the stock to tell what full output would cost. Makers book
 * their output at the full market price; the results further down take off what was lost on the
 * part that went to the market.
 */
#include "simulation/business/production.h"

#include "base/text.h"
#include "catalogue/venues.h"
#include "simulation/business/building.h"
#include "simulation/business/effects.h"
#include "simulation/business/goods.h"
#include "simulation/business/services.h"
#include "simulation/state/find.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace quorvane {

namespace {

bool studies(const Unit& unit, int product) {
    const auto studied = [product](const UnitSlot& bench) { return bench.product.product() == product; };
    return unit.type.kind() == Db::Kind::LAB && std::ranges::any_of(unit.slots, studied);
}

// From now on these labs cost their upkeep for nothing.
void tell_idle_labs(Game& game, const Company& co, int product) {
    for (const Unit& unit : co.units) {
        if (!studies(unit, product)) continue;
        push_news(game, fill("%s has nothing left to learn about %s.", unit.name, Db::pname(game.products, product)),
                  "research");
    }
}

// Raises what the company knows of a product, and tells the player once it may be made, and once all is learnt.
void learn(Game& game, Company& co, int product, double points) {
    double& tech = co.tech[static_cast<size_t>(product)];
    // The old value is kept because both messages below are sent only in the month that crosses
    // the mark, not in each month after it.
    const double before = std::exchange(tech, std::min(100.0, tech + points));
    if (!co.is_player) return;
    if (before < 100 && tech >= 100) tell_idle_labs(game, co, product);
    const double unlock = game.products[product].unlock;
    // A product with no unlock mark has nothing to announce.
    if (unlock <= 0 || before >= unlock || tech < unlock) return;
    const std::string_view name = Db::pname(game.products, product);
    // Its bench would go on costing money.
    const bool at_bench = std::ranges::any_of(co.units, [=](const Unit& unit) { return studies(unit, product); });
    push_news(game,
              fill(at_bench ? "R&D BREAKTHROUGH: %s is ready for production. Put it on sale, and give its lab the next."
                            : "R&D BREAKTHROUGH: %s is ready for production.",
                   name),
              "research");
    log_event(game, "research", fill("Unlocked %s.", name));
}

void research(Game& game, Company& co, Unit& lab, UnitSlot& slot, double boost) {
    const double spend = std::min(research_budget(co, slot), std::max(0.0, co.cash));
    // Written this way round, the test also turns away a spend that is not a number.
    if (!(spend > 0)) return;
    pay(co, spend, For::RESEARCH, &lab);

    const int product = slot.product.product();
    const double headroom = std::max(0.0, 100 - co.tech[static_cast<size_t>(product)]);
    // Learning slows down towards the top. Spending just the reference with no boost gives 1.87
    // points at a knowledge of 40, and near 100 only about 0.55.
    const double gain = spend / Db::research_reference(game.products, product) * (0.25 + headroom / 100) * 2.2 * boost;
    // For a lab util holds the points gained, not a share of capacity.
    slot.util = std::min(gain, headroom); // nothing is learnt beyond the top
    learn(game, co, product, slot.util);
}

// The most units that the company can pay for when several inputs must be bought from the same money. What it holds
// costs nothing, so the bill for n units bends upwards at each input that runs out; from above, a few straight steps
// find where it meets the budget.
double affordable_together(const Game& game, const Company& co, std::span<const Db::Product::Input> inputs,
                           double units) {
    const double power = spending_power(co);
    // Each step can only lower the units, which may let an input drop out of the bill because the
    // stock now covers it. That can happen at most once for each input, so one step more than
    // there are inputs is enough.
    for (size_t step = 0; step <= inputs.size(); ++step) {
        int bought = 0;
        double each = 0;
        double saved = 0;
        for (const auto& input : inputs) {
            const auto i = static_cast<size_t>(input.product);
            // An input that the stock covers adds nothing to the bill at this number of units.
            if (units * input.quantity <= co.stock[i].qty) continue;
            const double price = buying_price(game, input.product);
            ++bought;
            each += price * input.quantity;
            saved += price * co.stock[i].qty;
        }
        // With fewer than two inputs to buy there is no shared bill to solve, as plan has already
        // held the units to what _sourceable gives for each input alone.
        if (bought < 2 || units * each - saved <= power) break;
        // Say 100 to spend, one of each input per unit, 10 of the first held at a price of 2, none
        // of the second at 3. From 33 units the bill is 145, so the units become (100 + 20) / 5 =
        // 24: 14 bought for 28 and 24 for 72.
        units = (power + saved) / each;
    }
    return units;
}

// Works one line at a time for one company. It keeps references to the game and the company, so
// both must outlive it.
class Factory {
  public:
    Factory(Game& game, Company& co) : game_(game), co_(co) {}

    // Plans a number of units, takes the inputs for it, then pays wages only for what the inputs
    // allowed. If it gives up early, the slot's made and util stay as the caller left them.
    void run(Unit& unit, UnitSlot& slot) {
        const int product = slot.product.product();
        const auto inputs = Db::inputs_of(game_.products, product);
        const double capacity = Db::slot_capacity(game_.products, product, unit.type.slot_value());
        const double wage = Db::labour_cost(game_.products, product);
        const double planned = plan(inputs, capacity, wage);
        if (planned <= 0) return;

        const Batch batch = inputs.empty() ? Batch{planned, 0, 0, 0} : take_inputs(inputs, planned);
        if (batch.made <= 0) return;
        const double wages = batch.made * wage;
        pay(co_, wages, For::WAGES, &unit);

        const auto i = static_cast<size_t>(product);
        // Booked as if all were sold at the market price, though the goods only go into stock.
        // counted_book corrects this later through profit_if_sold.
        unit.fin.revenue += batch.made * game_.market_price[i];
        unit.fin.cogs += batch.cost;
        unit.fin.imputed = true;

        double quality = co_.tech[i];
        if (!inputs.empty()) {
            const double material = batch.weight > 0 ? batch.quality / batch.weight : Db::MARKET_QUALITY;
            // A knowledge of 80 with inputs of quality 50 gives 48 + 20 = 68. Raw goods depend on
            // knowledge alone.
            quality = 0.6 * quality + 0.4 * material;
        }
        // Wages go into the cost of the goods, so whoever withdraws them later carries the full
        // cost of making them.
        _deposit(co_, product, batch.made, batch.cost + wages, std::clamp(quality, 1.0, 100.0));
        slot.made = batch.made;
        slot.util = batch.made / std::max(capacity, 0.001);
    }

  private:
    struct Batch {
        double made = 0;
        double cost = 0;    // of the inputs
        double quality = 0; // of the inputs, weighted by use
        double weight = 0;
    };

    // Takes the least of capacity, what each input allows, what the money buys of several inputs
    // together, and the wages. The small lower limits under the divisions keep a quantity or wage
    // of zero from dividing by zero.
    double plan(std::span<const Db::Product::Input> inputs, double capacity, double wage) const {
        double possible = capacity;
        for (const auto& input : inputs)
            possible = std::min(possible, _sourceable(game_, co_, input.product) / std::max(input.quantity, 0.0001));
        if (inputs.size() > 1) possible = affordable_together(game_, co_, inputs, possible);
        possible = whole_part(possible);
        // Raw goods are never held back by the budget.
        if (inputs.empty()) return possible;
        // If 40 units are possible but 150 must pay a wage of 5 for each, 30 are planned.
        return whole_part(std::min(possible, spending_power(co_) / std::max(wage, 0.0001)));
    }

    // Withdraws for the whole plan first, since only then is the scarcest input known. Planning 10
    // units at 2 of A and 1 of B, and getting 20 and 7, makes 7 units: 14 of A are used and 6 go
    // back.
    Batch take_inputs(std::span<const Db::Product::Input> inputs, double planned) {
        got_.clear();
        Batch batch;
        batch.made = planned;
        for (const auto& input : inputs) {
            got_.push_back(_withdraw(game_, co_, input.product, planned * input.quantity, true));
            batch.made = std::min(batch.made, got_.back().qty / std::max(input.quantity, 0.0001));
        }
        batch.made = whole_part(batch.made);
        for (size_t i = 0; i < inputs.size(); ++i) {
            const Withdrawal& got = got_[i];
            const double used = std::min(got.qty, batch.made * inputs[i].quantity);
            const double unit_cost = got.qty > 0 ? got.cost / got.qty : 0;
            // What is left returns at the unit cost it was taken at, so the stock keeps its value.
            // If nothing can be made, everything goes back this way, and run then stops before
            // paying wages.
            _deposit(co_, inputs[i].product, got.qty - used, (got.qty - used) * unit_cost, got.quality);
            // Only what went into the goods counts as use; _tick_surplus keeps stock by that
            // figure.
            _note_use(co_, inputs[i].product, used);
            batch.cost += used * unit_cost;
            batch.quality += used * got.quality;
            batch.weight += used;
        }
        return batch;
    }

    Game& game_;
    Company& co_;
    // The withdrawals of the current line, in the same order as its inputs; take_inputs matches
    // the two by index.
    std::vector<Withdrawal> got_;
};

// What a line takes at full work; it uses up the stock given and adds what it makes.
double work(const Game& game, const Company& co, const Unit& unit, int product, std::vector<double>& stock) {
    // Only an input that is not bought automatically limits the line; for the others the missing
    // part is priced. With 100 needed, 30 held and a price of 2, that adds 140 to the wages. The
    // money at hand plays no part.
    const auto inputs = Db::inputs_of(game.products, product);
    double units = Db::slot_capacity(game.products, product, unit.type.slot_value());
    for (const auto& input : inputs)
        if (const auto i = static_cast<size_t>(input.product); !co.auto_buy[i])
            units = std::min(units, stock[i] / std::max(input.quantity, 0.0001));
    units = whole_part(units);
    double cost = units * Db::labour_cost(game.products, product);
    for (const auto& input : inputs) {
        double& held = stock[static_cast<size_t>(input.product)];
        const double used = units * input.quantity;
        cost += std::max(0.0, used - held) * buying_price(game, input.product);
        held = std::max(0.0, held - used);
    }
    stock[static_cast<size_t>(product)] += units;
    return cost;
}

// By product: the part of last month's output that neither a shelf nor a line of the company's own took. The slots tell
// it, which a save keeps.
std::vector<double> left_for_market(const Game& game, const Company& co) {
    std::vector<double> left(co.stock.size()), made = left, taken = left;
    for (const Unit& unit : co.units) {
        const Table<Db::Dish>& menu = Db::menu_of<Db::Dish>(unit.type.spec());
        for (const UnitSlot& slot : unit.slots) {
            // Ingredients are counted before the check below, which skips slots whose product is
            // not one of the goods.
            for (const Db::Ingredient& input : menu[slot.product.id()].inputs)
                taken[static_cast<size_t>(game.products.find(input.product))] += slot.sold * input.quantity;
            const int product = slot.product.product();
            if (product < 0) continue;
            const auto i = static_cast<size_t>(product);
            if (unit.type.retail()) taken[i] += slot.sold;
            if (!unit.type.producing()) continue;
            made[i] += slot.made;
            for (const auto& input : Db::inputs_of(game.products, product))
                taken[static_cast<size_t>(input.product)] += slot.made * input.quantity;
        }
    }
    for (size_t i = 0; i < left.size(); ++i)
        left[i] = taken[i] <= 0 ? 1 : taken[i] >= made[i] ? 0 : 1 - taken[i] / made[i];
    return left;
}

// The part of a maker's goods, by their worth, that went to the market.
double market_part(const Game& game, const Unit& maker, std::span<const double> left) {
    double worth = 0;
    double sold = 0;
    for (const UnitSlot& slot : maker.slots) {
        const int product = slot.product.product();
        if (product < 0) continue;
        const auto i = static_cast<size_t>(product);
        // Weighing by worth lets a line of dear goods count for more: 90 that all went to the
        // market beside 10 that did not give 0.9.
        const double goods = std::max(1.0, slot.made * game.market_price[i]); // lines that all stood still count alike
        worth += goods;
        sold += goods * left[i];
    }
    return worth > 0 ? sold / worth : 1;
}

UnitBook counted_book(const Game& game, const Unit& unit, int months, std::span<const double> left) {
    UnitBook book = unit_window(unit, months);
    // The part is last month's and is applied to the whole window, however many months that spans.
    if (unit.type.producing()) book.net = profit_if_sold(book, market_part(game, unit, left));
    return book;
}

} // namespace

// Tells whether one more unit failed for want of money alone. The cost must come from full_work
// for this very line, as its goods are the stock that the line found before it.
bool stopped_by_money(const Game& game, const Company& co, const Unit& unit, const UnitSlot& slot,
                      const FullWork& cost) {
    const int product = slot.product.product();
    if (product < 0 || !unit.type.producing() || slot.fresh) return false;
    const auto inputs = Db::inputs_of(game.products, product);
    const double capacity = Db::slot_capacity(game.products, product, unit.type.slot_value());
    // Raw goods are not held back by money, and a line within one unit of its capacity is already
    // full.
    if (inputs.empty() || slot.made + 1 > capacity) return false;
    double one_more = Db::labour_cost(game.products, product);
    for (const auto& input : inputs) {
        const auto i = static_cast<size_t>(input.product);
        // What earlier lines bring and this one leaves is sold by the month's end.
        const double left = std::max(co.stock[i].qty, cost.goods[i] - slot.made * input.quantity);
        const double lacking = std::max(0.0, input.quantity - left);
        // Here the goods are missing, not the money, since nobody buys them automatically.
        if (lacking > 0 && !co.auto_buy[i]) return false;
        one_more += lacking * buying_price(game, input.product);
    }
    // One more unit that needs 2 of an input at a price of 3, with 1 left and a wage of 4, costs
    // 7; less than that to spend means money stopped it.
    return spending_power(co) < one_more;
}

// Adds up the lines before the given one, then the line itself. The line is found by its address,
// so it must be the slot inside the company and not a copy; with none found, the first figure
// covers all the lines counted.
FullWork full_work(const Game& game, const Company& co, const UnitSlot* line, bool all_open) {
    std::vector<double> stock;
    for (const StockEntry& entry : co.stock) stock.push_back(entry.qty);
    double before = 0;
    for (const Unit& unit : co.units) {
        if (!unit.type.producing()) continue;
        const bool shut = !all_open && months_shut(game, unit) > 0;
        for (const UnitSlot& slot : unit.slots) {
            const int product = slot.product.product();
            // Lines of a shut business are left out, except the one asked about.
            if (product < 0 || (shut && &slot != line)) continue;
            if (&slot == line) {
                // Copied before work, which changes the stock it is given.
                std::vector<double> goods = stock;
                return {before, work(game, co, unit, product, stock), std::move(goods)};
            }
            before += work(game, co, unit, product, stock);
        }
    }
    return {before, 0, std::move(stock)};
}

double research_budget(const Company& co, const UnitSlot& slot) {
    const int product = slot.product.product();
    // At full knowledge the budget counts as 0, so the slot may keep its setting without being
    // charged.
    return product >= 0 && co.tech[static_cast<size_t>(product)] < 100 ? slot.budget : 0;
}

double research_budget(const Company& co, const Unit& lab) {
    double budget = 0;
    for (const UnitSlot& slot : lab.slots) budget += research_budget(co, slot);
    return budget;
}

bool buys_goods(const Game& game, std::string_view building_type) {
    const Db::BuildingSpec& spec = Db::BUILDINGS[building_type];
    if (spec.kind == Db::Kind::MAKER)
        return std::ranges::any_of(game.products.by_source(spec.makes),
                                   [&](int product) { return !Db::inputs_of(game.products, product).empty(); });
    return spec.kind == Db::Kind::SHOP || spec.kind == Db::Kind::CAFE || spec.kind == Db::Kind::RESTAURANT;
}

double wages_of_lines(const Game& game, const Company& co) {
    double wages = 0;
    for (const Unit& unit : co.units) {
        if (!unit.type.producing()) continue;
        for (const UnitSlot& slot : unit.slots)
            if (const int product = slot.product.product(); product >= 0)
                wages += slot.made * Db::labour_cost(game.products, product);
    }
    return wages;
}

double profit_if_sold(const UnitBook& book, double share) {
    // SELL_DISCOUNT is the part of the price that the market pays, so only the rest is lost, and
    // only on the share that went there.
    return book.net - book.revenue * share * (1 - Db::SELL_DISCOUNT);
}

bool sold_to_market_only(const Game& game, int months) {
    const Statement books = statement(game, months);
    // Some goods must have been sold while the revenue stayed below 1; the makers are then checked
    // one by one.
    if (books.goods_sold <= 0 || books.revenue >= 1) return false;
    const std::vector<double> left = left_for_market(game, game.player());
    return std::ranges::all_of(game.player().units, [&](const Unit& unit) {
        return !unit.type.producing() || market_part(game, unit, left) >= 1;
    });
}

UnitBook business_book(const Game& game, const Unit& unit, int months) {
    const Company* co = company_of_unit(game, unit.id);
    // The shares are worked out for the whole company on each call; business_results does it once
    // for all units.
    return co ? counted_book(game, unit, months, left_for_market(game, *co)) : unit_window(unit, months);
}

std::vector<BusinessResult> business_results(const Game& game, int months) {
    const std::vector<double> left = left_for_market(game, game.player());
    std::vector<BusinessResult> all;
    // The results point into the player's units and must not be kept once units are added or
    // removed.
    for (const Unit& unit : game.player().units) all.push_back({&unit, counted_book(game, unit, months, left)});
    return all;
}

int slots_working(const Unit& unit) {
    const bool goods = unit.type.producing() || unit.type.retail();
    return static_cast<int>(std::ranges::count_if(unit.slots, [goods](const UnitSlot& slot) {
        // A line or shelf must have done something, or be too new to judge; elsewhere a chosen
        // product is enough.
        return !slot.product.empty() && (!goods || slot.fresh || slot.util > 0);
    }));
}

void _tick_research(Game& game, Company& co) {
    const CompanyEffects& effects = effects_of(game, co);
    // This comes before the labs, so their headroom already reflects it, and it also raises
    // products that no lab studies.
    if (effects.ai_research > 0)
        for (int product = 0; product < std::ssize(co.tech); ++product) learn(game, co, product, effects.ai_research);
    const double boost = (1 + effects.cto) * (1 + effects.gives(Db::Gift::RESEARCH));
    for (Unit& unit : co.units) {
        if (unit.type.kind() != Db::Kind::LAB) continue;
        // Cleared before the check for a shut lab, which would otherwise go on showing its last
        // gain.
        for (UnitSlot& slot : unit.slots) slot.util = 0;
        if (months_shut(game, unit) > 0) continue;
        for (UnitSlot& slot : unit.slots)
            if (slot.product.product() >= 0) research(game, co, unit, slot, boost);
    }
}

void _tick_production(Game& game, Company& co) {
    Factory factory(game, co);
    for (Unit& unit : co.units) {
        if (!unit.type.producing()) continue;
        // Must come before run, which writes made and util only for a line that made something.
        _go_dark(unit);
        const bool shut = months_shut(game, unit) > 0;
        for (UnitSlot& slot : unit.slots) {
            slot.fresh = shut; // its next month is like a first one
            if (!shut && slot.product.product() >= 0) factory.run(unit, slot);
        }
    }
}

} // namespace quorvane
