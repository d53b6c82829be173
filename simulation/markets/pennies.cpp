/*
 * Runs a board of penny stocks that drift, fail and get replaced month by month, and lets the
 * founder trade them from personal cash. A stock struck off stays in its slot, dead and at the
 * lowest price, until enough ticks have passed for a new listing to take the slot over. Buying and
 * selling both lose the spread, and a sale books its gain against the cost of the units sold.
 * _spawn_pennies seeds the generator that the ticks and new listings draw from, so it comes first.
 */
#include "simulation/markets/pennies.h"

#include "base/text.h"
#include "catalogue/markets.h"
#include "simulation/founder/tax.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"
#include "simulation/state/position.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double LOWEST_PRICE = 0.0001;
constexpr int TICKER = 4; // characters

// The cast is allowed because the game handed in is not const; it spares a second lookup.
PennyStock* listing(Game& game, std::string_view id) { return const_cast<PennyStock*>(penny_by_id(game, id)); }

void strike_off(Game& game, PennyStock& stock) {
    // Has to be worked out before the price and the holding are reset below, or the news would
    // tell of no loss.
    const double lost = stock.held * stock.price;
    stock.dead = true;
    stock.dead_month = 0;
    stock.price = LOWEST_PRICE;
    stock.held = 0;
    stock.cost = 0;
    _push_price(stock);
    push_news(game, fill("%s has been struck off the exchange. The shares are worthless.", stock.name));
    if (lost > 0) push_news(game, fill("Your %s position went with it.", fmt_money(lost)));
}

} // namespace

void _spawn_pennies(Game& game) {
    game._penny_rng.set_seed(game._rng.seed() ^ PENNY_DICE);
    game.pennies.clear();
    for (const Db::PennyStock& row : Db::PENNY_STOCKS) {
        PennyStock stock;
        stock.id = row.id;
        stock.name = row.name;
        stock.sym = row.sym;
        stock.desc = row.desc;
        stock.fail = row.fail;
        stock.price = stock.last = row.price;
        game.pennies.push_back(std::move(stock));
    }
}

void _tick_pennies(Game& game) {
    // Goes by index because _relist_penny overwrites the slot. The board keeps its size, so the
    // loop neither skips a stock nor meets one twice.
    for (size_t i = 0; i < game.pennies.size(); ++i) {
        PennyStock& stock = game.pennies[i];
        stock.last = stock.price;
        if (stock.dead) {
            ++stock.dead_month;
            _push_price(stock);
            if (stock.dead_month >= Db::PENNY_DELIST_MONTHS) _relist_penny(game, i);
            continue;
        }
        // The chance of failing in one month: 0.02 means one month in fifty on average.
        if (game._penny_rng.uniform() < stock.fail) {
            strike_off(game, stock);
            continue;
        }
        const double move = Db::PENNY_DRIFT + game._penny_rng.normal(0, Db::PENNY_VOL);
        // The move is an exponent, so the price stays positive: -0.69 about halves it and 0.69
        // about doubles it.
        stock.price = std::max(stock.price * std::exp(move), LOWEST_PRICE);
        _push_price(stock);
    }
}

void _relist_penny(Game& game, size_t index) {
    if (index >= game.pennies.size()) return;
    // The struck-off stock is still in its slot at this point, so its own name counts as taken.
    const auto taken = [&game](std::string_view name) {
        return std::ranges::find(game.pennies, name, &PennyStock::name) != game.pennies.end();
    };
    PennyStock fresh;
    // An edited save may have them all on the board; then two share one.
    const size_t first = game._penny_rng.bits() % Db::PENNY_RELIST.size();
    // Goes round the list once from a random start. A taken name is tried again with the suffix
    // before the next one has its turn; the ticker is cut before that, so the suffix does not
    // change it.
    for (size_t tried = 0; tried < Db::PENNY_RELIST.size(); ++tried) {
        fresh.name = Db::PENNY_RELIST[(first + tried) % Db::PENNY_RELIST.size()];
        fresh.sym = upper(left(fresh.name, TICKER));
        if (taken(fresh.name)) fresh.name += " Holdings";
        if (!taken(fresh.name)) break;
    }
    // Price comes before failure chance; swapping the draws would change what a given seed
    // produces.
    fresh.price = fresh.last = game._penny_rng.uniform(0.05, 3.2);
    fresh.fail = game._penny_rng.uniform(0.018, 0.03);
    // Slot 3 in month 14 gives penny3_14.
    fresh.id = fill("penny%d_%d", index, game.months_elapsed);
    fresh.desc = "Newly listed, thinly traded, and short on detail.";
    push_news(game, fill("%s has listed on the junior board.", fresh.name));
    game.pennies[index] = std::move(fresh);
}

// The pointer goes into the board itself: a relisting puts another stock behind it, and a new
// spawn ends it.
const PennyStock* penny_by_id(const Game& game, std::string_view id) {
    const auto found = std::ranges::find(game.pennies, id, &PennyStock::id);
    return found == game.pennies.end() ? nullptr : &*found;
}

void buy_penny(Game& game, std::string_view id, double spend) {
    PennyStock* stock = listing(game, id);
    const double paid = spendable(spend, game.personal_cash);
    if (!stock || stock->dead || paid <= 0) return;
    game.personal_cash -= paid;
    // The spread comes off the units while the full sum goes into the cost. With a spread of 0.02,
    // 100 spent at a price of 0.50 brings 196 units that cost 100.
    stock->held += paid * (1 - Db::PENNY_SPREAD) / std::max(stock->price, 0.000001);
    stock->cost += paid;
    game.state_changed.emit();
}

void sell_penny(Game& game, std::string_view id, double fraction) {
    PennyStock* stock = listing(game, id);
    if (!stock) return;
    const SoldPart sold = take_units(*stock, part_of(*stock, fraction));
    if (sold.units <= 0) return;
    const double proceeds = sold.units * stock->price * (1 - Db::PENNY_SPREAD);
    game.personal_cash += proceeds;
    _book_gain(game, proceeds, sold.basis, fill("%s shares", stock->name.empty() ? "penny" : stock->name));
    game.state_changed.emit();
}

} // namespace quorvane
