/*
 * Turns a rival's size, stores and trailing earnings into a price per share, and limits what it
 * can lose at the tables. Store counts from premises_of_all feed dormant_book, then
 * worth_per_share and rival_fair_price. Table results in house_pnl stay out of the fair price;
 * share_value and table_limit add them to the current price instead.
 */
#include "simulation/worth/rival_worth.h"

#include "catalogue/firms.h"
#include "simulation/state/find.h"
#include "simulation/world/world.h"
#include "simulation/worth/holdings_value.h"

#include <algorithm>

namespace quorvane {

namespace {

Premises premises_of(const Game& game, int rival) {
    // Counts the stores of all rivals to answer for one, so a loop over rivals does better to call
    // premises_of_all once.
    const std::vector<Premises> all = premises_of_all(game);
    return rival < 0 || static_cast<size_t>(rival) >= all.size() ? Premises{} : all[static_cast<size_t>(rival)];
}

double dormant_book(const Rival& rival, const Premises& stores, double ttm) {
    if (stores.dormant == 0) return 0;
    const double each = Db::EARNINGS_MULTIPLE * std::max(ttm, 0.0) / std::max(stores.open, 1);
    // If multiple times earnings is 1000, with 10 stores open and 2 dormant, the result is 1000 /
    // 10 * 2 * 0.85 = 170. The cap is three times the worth by size.
    return std::min(each * stores.dormant * 0.85, std::max(rival.size * Db::RIVAL_VALUE_PER_SIZE, 1.0) * 3);
}

} // namespace

std::vector<Premises> premises_of_all(const Game& game) {
    std::vector<Premises> all(game.rivals.size());
    for (const City& city : game.cities) {
        const bool open = country_open(game, city.country);
        for (int i = 0; i < city.plot_count(); ++i) {
            // A city's plots lie in one unbroken run from first_plot.
            const int rival = game.plots[static_cast<size_t>(city.first_plot + i)].rival;
            if (rival < 0 || static_cast<size_t>(rival) >= all.size()) continue;
            ++(open ? all[static_cast<size_t>(rival)].open : all[static_cast<size_t>(rival)].dormant);
        }
    }
    return all;
}

double worth_per_share(const Rival& rival, const Premises& stores, double ttm) {
    const double book = rival.size * Db::RIVAL_VALUE_PER_SIZE + rival.house_book + dormant_book(rival, stores, ttm);
    // Losses count in full and can push this below zero; rival_fair_price sets the floor.
    return (book + Db::EARNINGS_MULTIPLE * ttm) / std::max(rival.shares, 1.0);
}

double takings_per_share(const Rival& rival) { return rival.house_pnl / std::max(rival.shares, 1.0); }

double share_value(const Rival& rival) {
    return std::max(rival.price + takings_per_share(rival), Db::LOWEST_SHARE_PRICE);
}

double held_shares_value(const Game& game, const Rival& rival) {
    const bool open = game.session && game.session->stock == rival.name;
    return open ? game.session->held * session_price(game) : rival.held * share_value(rival);
}

// Its shares are priced once a month, so what the tables brought or cost since then counts beside them.
double table_limit(const Rival& rival, double unseen) {
    // A market cap of 1000 after table losses of 200, with a quarter owned by the player, leaves
    // 800 * 0.75 = 600.
    return std::max(0.0, rival_market_cap(rival) + rival.house_pnl + unseen) * (1 - rival_stake(rival));
}

double _rival_dormant_book(const Game& game, const Rival& rival, int index) {
    return dormant_book(rival, premises_of(game, index), rival.ttm);
}

// Trailing 100 with 10 earned gives 92 + 10 = 102. Steady earnings of 10 settle at 10 / 0.08 =
// 125.
double next_trailing(const Rival& rival) { return rival.ttm * (1 - TRAILING_FADES) + rival.earnings; }

double rival_fair_price(const Game& game, const Rival& rival, int index, double ttm) {
    return std::max(Db::LOWEST_SHARE_PRICE, worth_per_share(rival, premises_of(game, index), ttm));
}

} // namespace quorvane
