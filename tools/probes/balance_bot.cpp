// The bot behind the balance probe: it builds, fills every slot, advertises what it sells and puts its money to work.
#include "tools/probes/balance_probe.h"

#include "base/memory.h"
#include "catalogue/buildings.h"
#include "catalogue/economy.h"
#include "catalogue/scenarios.h"
#include "simulation/business/building.h"
#include "simulation/business/goods.h"
#include "simulation/business/shelves.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rescue.h"
#include "simulation/goals/goals.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/world/world.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"
#include "tools/probes/frame.h"

#include <algorithm>
#include <set>

namespace quorvane {

namespace {

// Used by _play when the rules set no deadline above zero; 20 years make 240 simulated months.
constexpr int HORIZON_IF_ENDLESS = 20; // years

// The catalogue's price, without regard to a plot. It serves for rough thresholds; expand() asks
// build_cost() for the price on an actual plot.
double cost_of(std::string_view type) { return Db::BUILDINGS[type].cost; }

int count_of(const Game& game, std::initializer_list<std::string_view> types) {
    return static_cast<int>(std::ranges::count_if(game.player().units, [&](const Unit& unit) {
        return std::ranges::find(types, unit.type.id()) != types.end();
    }));
}

// The more slots carry a product already, the less it is worth one more.
double line_score(const Game& game, const Unit& unit, int product) {
    const double price = Db::base_price(game.products, product);
    double score = unit.type.retail() ? Db::spec_of(game.products, product).demand * price
                                      : Db::slot_capacity(game.products, product) * price * 0.4;
    // Slots in every unit count, whether they make the product or sell it. A score of 100 drops to
    // 30 with one such slot and to 9 with two, which spreads the company over more products.
    for (const Unit& other : game.player().units)
        for (const UnitSlot& slot : other.slots)
            if (slot.product.product() == product) score *= 0.3;
    return score;
}

// Greedy, one slot at a time, and slots already in use are left alone. Scores are worked out
// afresh for each slot, so earlier picks count: with two empty slots and products scoring 100 and
// 50, the first slot takes the 100, which then scores 30, and the second takes the 50.
void fill_slots(Game& game) {
    for (size_t at = 0; at < game.player().units.size(); ++at) {
        const Unit& unit = game.player().units[at];
        for (size_t slot = 0; slot < unit.slots.size(); ++slot) {
            if (!unit.slots[slot].product.empty()) continue;
            std::string best;
            double best_score = 0;
            for (const std::string& id : assignable_for(game, unit)) {
                const int product = game.products.find(id);
                if (product == Db::NO_PRODUCT) continue;
                const double score = line_score(game, unit, product);
                // The first candidate is accepted even with a score of 0, so a slot stays empty
                // only when nothing can be assigned. On a tie the earlier candidate stays.
                if (!best.empty() && score <= best_score) continue;
                best = id;
                best_score = score;
            }
            if (!best.empty()) assign_slot(game, unit.id, static_cast<int>(slot), best);
        }
    }
}

// Takes the first plot in the given order and does nothing when none is open. The price is not
// checked here; open_business() picks the type by cash beforehand.
void build_first(Game& game, std::string_view type, Traffic order) {
    if (const std::vector<int> plots = open_plots(game, order); !plots.empty()) build(game, type, plots.front());
}

void open_business(Game& game) {
    // Read once, before anything is built, so all three choices rest on the opening cash and not
    // on what the previous building left over.
    const double cash = game.cash();
    build_first(game, cash >= 2 * cost_of("store") ? "store" : "shop", Traffic::BUSIEST_FIRST);
    build_first(game, cash >= 2.5 * cost_of("factory") ? "factory" : "workshop", Traffic::QUIETEST_FIRST);
    build_first(game, cash >= 4 * cost_of("farm") ? "farm" : "smallholding", Traffic::QUIETEST_FIRST);
    fill_slots(game);
}

// One more of what the company has too few of, as large as its money allows.
std::string_view wanted_type(const Game& game) {
    const double cash = game.cash();
    // Aims at about two outlets for each producer: 2 outlets and 1 producer ask for another
    // outlet, 3 and 1 for a producer. Farms and smallholdings count on neither side.
    std::string_view type =
        count_of(game, {"store", "shop"}) <= 2 * count_of(game, {"factory", "workshop"}) ? "store" : "factory";
    // The order of these tests matters: a store that is too dear becomes a shop, which the last
    // test may turn into a smallholding. A workshop has no smaller substitute.
    if (type == "store" && cash < 3 * cost_of("store")) type = "shop";
    if (type == "factory" && cash < 3 * cost_of("factory")) type = "workshop";
    if (type == "shop" && cash < 1.5 * cost_of("shop")) type = "smallholding";
    return type;
}

// Puts up one building at most per call, and _play calls it once a month.
void expand(Game& game) {
    const std::string_view type = wanted_type(game);
    const MonthBook& last = last_month(game);
    const size_t units = game.player().units.size();
    // With revenue of 100, upkeep of 46 stops growth. A month without revenue does not count as
    // overextended, or a company yet to sell anything could not grow.
    const bool overextended = last.revenue > 0 && monthly_upkeep(game) > 0.45 * last.revenue;
    // A loss is forgiven while the company has three units or fewer and no debt, which covers the
    // start-up made by open_business().
    const bool profitable = last.net >= 0 || (units <= 3 && game.debt() <= 0);
    if (!profitable || overextended || game.debt() >= 0.25 * assets_value(game)) return;
    // A plot costing 100 needs more than 220 in cash, so a reserve remains. With no units left the
    // margin shrinks to 1.05, since starting again matters more than a reserve.
    const double cover = units == 0 ? 1.05 : 2.2;
    for (const int plot : open_plots(game, type == "store" ? Traffic::BUSIEST_FIRST : Traffic::QUIETEST_FIRST)) {
        // The cost depends on the plot, so one that is too dear is passed over and the search goes
        // on.
        if (build_cost(game, type, plot) * cover >= game.cash()) continue;
        build(game, type, plot);
        fill_slots(game);
        return;
    }
}

void advertise(Game& game) {
    // A set, so a product on several shelves gets its budget set once.
    std::set<int> on_shelves;
    for (const Unit& unit : game.player().units)
        if (unit.type == "store")
            for (const UnitSlot& slot : unit.slots)
                if (slot.product.product() != Db::NO_PRODUCT) on_shelves.insert(slot.product.product());
    for (const int product : on_shelves)
        set_ad_budget(game, game.products[product].id, Db::brand_reference(game.products, product));
}

void set_prices(Game& game) {
    for (const Unit& unit : game.player().units)
        for (size_t slot = 0; unit.type.retail() && slot < unit.slots.size(); ++slot)
            if (const int product = unit.slots[slot].product.product(); product != Db::NO_PRODUCT)
                set_price(game, unit.id, static_cast<int>(slot), expected_price(game, product));
}

// Goods first, then the weakest business, then the founder's own money.
void rescue(Game& game) {
    // Cash is read again before each step, so a later and harsher step runs only if the earlier
    // ones left it below zero. The last remaining unit is never demolished.
    if (game.cash() < 0) dump_inventory(game);
    const std::vector<Unit>& units = game.player().units;
    if (game.cash() < 0 && units.size() > 1)
        demolish(game, std::ranges::min_element(units, {}, [](const Unit& unit) { return unit.fin12.net; })->id);
    if (game.cash() < 0 && game.personal_cash > 0) {
        // Moves no more than the gap: with cash at -500, a founder holding 800 pays 500, and one
        // holding 300 pays it all and leaves -200.
        const double moved = std::min(game.personal_cash, -game.cash());
        game.personal_cash -= moved;
        game.player().cash += moved;
    }
}

// Called after every month to keep the best values seen so far, so a lead that is lost again
// before the end still shows in the result.
void note_endings(const Game& game, int month, BalanceProbe::Result& result) {
    for (const auto& [key, held] : game.alt_hold) {
        if (held < 1) continue;
        const auto peak = std::ranges::find(result.alt_peak, key, &std::pair<std::string, int>::first);
        if (peak == result.alt_peak.end())
            result.alt_peak.emplace_back(key, held);
        else
            peak->second = std::max(peak->second, held);
    }
    result.peak_share = std::max(result.peak_share, top_product_share(game));
    result.peak_led = std::max(result.peak_led, trades_led(game));
    // Rank 1 is the top, so the best is the smallest.
    result.best_rank = std::min(result.best_rank, rich_rank(game));
    // Records the first win only. An alt_at of 0 means none so far, which is why _play counts
    // months from 1 when it calls this.
    if (const std::string_view key = alt_won(game); result.alt_at == 0 && !key.empty()) {
        result.alt_at = month;
        result.alt_key = key;
    }
}

// The ratio is final worth over goal, and "forgiving" is judged the other way round: there the bot
// has to reach the goal, elsewhere reaching it means too easy. A ratio of 1.25 reads "clears by
// 25%" on forgiving and "REACHED" on other keys; 0.6 is "close (60%)" and 0.59 "miss (59%)".
std::string verdict_of(std::string_view key, double ratio) {
    const double percent = ratio * 100;
    if (key == "forgiving")
        return ratio >= 1 ? fill("clears by %.0f%% - as designed", percent - 100)
                          : fill("TOO HARSH - the floor bot must clear Forgiving (%.0f%%)", percent);
    if (ratio >= 1) return "REACHED - too easy for a floor bot";
    return fill(ratio >= 0.6 ? "close (%.0f%%)" : "miss (%.0f%%)", percent);
}

// Prints memory beside the lengths of the containers, so growth in one can be matched with growth
// in the other over the years.
void tell_sizes(const Game& game, int year) {
    say("      y%02d  static %6.1f MB | hist %d news %d line %d ev %d cov %d films %d inv %d cont %d units %d plots %d",
        year, memory_in_use() / 1e6, game.player().history.size(), game.headlines.size(), game.timeline.size(),
        game._event_log ? game._event_log->size() : 0, game.covers.size(), game.films.size(), game.inventions.size(),
        game.contents.size(), game.player().units.size(), game.plots.size());
}

void tell_progress(const Game& game, int month) {
    double size = 0;
    double largest = 0;
    double revenue = 0;
    for (const Rival& rival : game.rivals) {
        size += rival.size;
        largest = std::max(largest, rival.size);
        revenue += rival.revenue;
    }
    const MonthBook& last = last_month(game);
    say("      y%02d  sites %3d  rev/mo %-9s net/mo %-10s cash %-9s | rivals sum %5.1f max %.1f rev/mo %-9s | soda "
        "%.1f%%",
        month / 12, game.player().units.size(), fmt_money_short(last.revenue), fmt_money_short(last.net),
        fmt_money_short(game.cash()), size, largest, fmt_money_short(revenue),
        100 * game.share_of_market[game.products.find("soda")]);
}

} // namespace

bool BalanceProbe::plays(std::string_view key) { return Db::DIFFICULTIES.has(key) || Db::SCENARIOS.has(key); }

// Plays one whole game without a player: set up, open the first businesses, run month by month,
// then sum up. A key found among the scenarios is played as one, even if a difficulty shares its
// name.
BalanceProbe::Result BalanceProbe::_play(Game& game, std::string_view key, int64_t seed) {
    const bool scenario = Db::SCENARIOS.has(key);
    // Set before new_game(), because the call for a plain difficulty passes only the seed.
    game.difficulty = scenario ? "custom" : key;
    if (scenario)
        new_game(game, seed, -1, "Mogul Industries", Db::scenario_rules(Db::SCENARIOS[key]));
    else
        new_game(game, seed);
    if (telemetry) {
        std::vector<std::string> cities;
        for (const City& city : game.cities) cities.push_back(city.name);
        say("    %s seed %d: %s", key, seed, joined(cities, ", "));
    }

    Result result;
    const int deadline = game.rules.deadline_years();
    result.years = deadline > 0 ? deadline : HORIZON_IF_ENDLESS;
    open_business(game);
    // Building comes before pricing, so new shelves are priced at once in a quarter's first month
    // and otherwise wait for the next quarter. The rescue follows advance_month(), which can push
    // cash below zero, and note_endings() sees the company as the rescue left it.
    for (int month = 0; month < result.years * 12; ++month) {
        if (trace && month % 12 == 0) tell_sizes(game, month / 12);
        answer_event(game);
        expand(game);
        if (month % 12 == 0) advertise(game);
        if (month % 3 == 0) set_prices(game);
        advance_month(game);
        rescue(game);
        note_endings(game, month + 1, result);
        if (telemetry && (month + 1) % 60 == 0) tell_progress(game, month + 1);
    }

    result.name = game.rules.name.empty() ? std::string(key) : game.rules.name;
    result.worth = personal_worth(game);
    result.goal = goal_amount(game);
    result.sites = static_cast<int>(game.player().units.size());
    // The floor of 1.0 avoids dividing by zero when the goal is 0.
    result.verdict = verdict_of(key, result.worth / std::max(result.goal, 1.0));
    return result;
}

} // namespace quorvane
