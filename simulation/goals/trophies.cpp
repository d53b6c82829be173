/*
 * Tests a table of conditions against the state of the run and records each trophy the first time
 * its condition holds, with the month as its value. The check skips ids that are already recorded,
 * so a trophy stays earned when its condition later fails. Some trophies also bring a magazine
 * cover, looked up by the same id. Seeding records what already holds as month 0, without news or
 * signal, so it has to come before a run's first check, which would otherwise announce the
 * starting state.
 */
#include "simulation/goals/trophies.h"

#include "base/text.h"
#include "catalogue/economy.h"
#include "simulation/business/shelves.h"
#include "simulation/goals/fortune.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <vector>

namespace quorvane {

namespace {

// The numbers are template arguments because a row of the table holds a plain function pointer,
// and a lambda that captured its number could not become one.
template <size_t N> bool sites(const Game& game) { return game.player().units.size() >= N; }
template <long long DOLLARS> bool worth(const Game& game) {
    // The braces make the compiler refuse an amount that a double cannot hold exactly. The
    // argument is `long long` since ten billion does not fit into 32 bits.
    return personal_worth(game) >= double{DOLLARS} && !rid_of_debts(game);
}
template <int PLACE> bool among_the_rich(const Game& game) { return rich_rank(game) <= PLACE && !rid_of_debts(game); }
template <int PLACE> bool among_the_largest(const Game& game) { return fortune_rank(game) <= PLACE; }

bool makes_goods(const Game& game) {
    return std::ranges::any_of(game.player().units, [](const Unit& unit) { return unit.type.producing(); });
}

// Sells in a store of its own what its own production makes.
bool sells_own_make(const Game& game) {
    // One flag per product, indexed by product number: the producing units set theirs first, then
    // the shelves are searched for a product whose flag is set.
    std::vector<char> made(static_cast<size_t>(game.products.size()));
    for (const Unit& unit : game.player().units) {
        if (!unit.type.producing()) continue;
        // A negative product number must not become an index, as the cast would turn it into a
        // huge one.
        for (const UnitSlot& slot : unit.slots)
            if (slot.product.product() >= 0) made[static_cast<size_t>(slot.product.product())] = true;
    }
    return std::ranges::any_of(shelf_products(game),
                               [&](int product) { return made[static_cast<size_t>(product)] != 0; });
}

// Before month 13 the statement is not even asked for, however good the figures are.
bool profitable_year(const Game& game) { return game.months_elapsed >= 13 && statement(game, 12).net > 0; }

bool corners_a_market(const Game& game) {
    // One product has to reach the half by itself: shares of 0.3 and 0.4 in two products do not
    // add up.
    return std::ranges::any_of(game.share_of_market, [](double share) { return share >= 0.5; });
}

// What everybody knows how to make from the start is no breakthrough.
bool broke_through(const Game& game) {
    return std::ranges::any_of(game.products.all_ids(), [&](int product) {
        const double needs = game.products[product].unlock;
        return needs > Db::STARTING_TECH && game.player().tech[static_cast<size_t>(product)] >= needs;
    });
}

// The ids are also the keys under which a run records what it has earned. Under a new id, a trophy
// could be earned a second time in a run that holds the old one.
constexpr TrophySpec TROPHIES[] = {
    {"first_site", "Open for Business", "Your first business opened its doors.", sites<1>},
    {"maker", "Maker, Not Buyer", "Own production: goods you make instead of buy.", makes_goods},
    {"vertical", "Soup to Nuts", "Sell a product in your own store that your own production makes.", sells_own_make},
    {"sites_5", "Chain Reaction", "Five businesses under one name.", sites<5>},
    {"sites_10", "Empire Rising", "Ten businesses.", sites<10>},
    {"sites_25", "Skyline Regular", "Twenty-five businesses.", sites<25>},
    {"sites_50", "City Shaper", "Fifty businesses.", sites<50>},
    {"black_year", "In the Black", "A full year of trading at a profit.", profitable_year},
    {"worth_10m", "Making Millions", "Personally worth $10 million.", worth<10'000'000>},
    {"worth_100m", "Nine Figures", "Personally worth $100 million.", worth<100'000'000>},
    {"worth_500m", "Halfway There", "Personally worth $500 million.", worth<500'000'000>},
    {"worth_1b", "The Billionaires' Club", "Personally worth one billion dollars.", worth<1'000'000'000>},
    {"worth_10b", "Decabillionaire", "Personally worth ten billion dollars.", worth<10'000'000'000>},
    {"monopoly", "Cornered Market", "Hold more than half of a product's national market.", corners_a_market},
    {"breakthrough", "Breakthrough", "Unlock an advanced product through your own research.", broke_through},
    {"parent_co", "Parent Company", "Found your first subsidiary.",
     [](const Game& game) { return game.companies.size() > 1; }},
    {"acquirer", "The Acquirer", "Absorb a competitor whole.",
     [](const Game& game) { return game.absorbed_count > 0; }},
    {"rich_10", "Top Ten", "Crack the top ten on the rich list.", among_the_rich<10>},
    {"rich_1", "Richest Alive", "Sit at the very top of the rich list.", among_the_rich<1>},
    {"fortune_10", "Blue Chip", "A top-ten company in the Fortune 100.", among_the_largest<10>},
    {"fortune_1", "Market Leader", "The biggest company in the world, by revenue.", among_the_largest<1>},
};

struct CoverHeadline {
    std::string_view id; // of the trophy
    std::string_view headline;
};
// Each id has to match one of `TROPHIES`; a row with any other id would never bring a cover.
constexpr CoverHeadline HEADLINES[] = {
    {"worth_1b", "The Billion-Dollar Founder"},
    {"worth_10b", "Richer Than Nations"},
    {"rich_1", "The Wealthiest Person Alive"},
    {"fortune_1", "The Biggest Company on Earth"},
    {"monopoly", "The Monopolist"},
    {"acquirer", "The Dealmaker"},
};
// `constinit` has the compiler refuse a table that needs work at start-up, so no other code can
// meet it half built.
constinit const Table<CoverHeadline> COVER_HEADLINES{HEADLINES};

bool earned_now(const Game& game, const TrophySpec& trophy) {
    // The look-up comes first, so the condition of an earned trophy is not worked out again.
    return !game.trophies.contains(std::string(trophy.id)) && trophy.earned(game);
}

} // namespace

const Table<TrophySpec>& trophy_specs() {
    static constinit const Table<TrophySpec> specs{TROPHIES};
    return specs;
}

void _check_trophies(Game& game) {
    if (!game.configured || game.companies.empty()) return;
    for (const TrophySpec& trophy : trophy_specs()) {
        if (!earned_now(game, trophy)) continue;
        const std::string id(trophy.id);
        // Recorded before the news, the cover and the signal, so a listener that checks again
        // finds the trophy already earned.
        game.trophies[id] = game.months_elapsed;
        log_event(game, "milestone", trophy.title);
        push_news(game, fill("MILESTONE: %s", trophy.title), "milestone");
        if (COVER_HEADLINES.has(id)) _issue_cover(game, id, COVER_HEADLINES[id].headline);
        game.trophy_earned.emit(id);
    }
}

void _seed_trophies(Game& game) {
    game.trophies.clear();
    // The old record is cleared even when there is no company yet whose state could be tested.
    if (game.companies.empty()) return;
    for (const TrophySpec& trophy : trophy_specs())
        if (earned_now(game, trophy)) game.trophies[std::string(trophy.id)] = 0;
}

void _issue_cover(Game& game, std::string_view trophy, std::string_view headline) {
    // The designs take turns by the number of covers so far: the first four get 0 to 3, and the
    // fifth gets 0 again. The count is read before the new cover is added.
    const int design = static_cast<int>(game.covers.size() % 4);
    game.covers.push_back(
        {game.months_elapsed, game.year, std::string(headline), std::string(trophy), design, game.company_name()});
    log_event(game, "milestone", fill("On the cover: \"%s\".", headline));
}

} // namespace quorvane
