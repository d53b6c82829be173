/*
 * Moves the coins once a month and lets the founder trade them in between. In the monthly tick a
 * coin goes one of four ways: it bleeds on after a collapse, collapses now, keeps the price that a
 * session has already settled, or moves to a new one. The founder's own coins roll from hashes of
 * their id and the month, while the others draw from the run's shared generator, where the number
 * and order of draws shape all that follows. A coin in an open session can be neither bought nor
 * sold here.
 */
#include "simulation/markets/coins.h"

#include "base/text.h"
#include "catalogue/markets.h"
#include "simulation/founder/tax.h"
#include "simulation/markets/trading.h"
#include "simulation/state/dice.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"
#include "simulation/state/position.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>
#include <vector>

namespace quorvane {

namespace {

constexpr double RUGGED_KEEPS = 0.03; // of the price, in the month of the rug pull
constexpr double RUGGED_BLEEDS = 0.55;

constexpr std::array<std::string_view, 16> RELISTED_NAMES = {
    "NovaCoin",   "ZenithX",   "HydraFi",   "OrbitPay",      "TitanSwap", "EchoChain", "VertexAI",   "LumenDAO",
    "QuantumBit", "SolarPunk", "NebulaPay", "DriftProtocol", "EmberCash", "GlacierFi", "PulseToken", "MosaicDAO"};

bool rugs_now(Game& game, const Coin& coin) {
    // The hash leaves the shared generator alone, so a launched coin does not shift the draws of
    // the other coins.
    const double roll = coin.mine ? _hash01(game, fill("rug:%s:%d", coin.id, game.months_elapsed)) //
                                  : game._rng.uniform();
    return roll < coin.rug;
}

void pull_the_rug(Game& game, Coin& coin) {
    // An open session would write the old price over the collapsed one.
    if (in_session(game, coin.id)) end_session(game);
    // Taken before the price falls, because the news tells what the position was worth.
    const double held = coin.held * coin.price;
    coin.rugged = true;
    coin.rug_month = 0;
    // A coin at 10 drops to 0.30 now and to 0.165 a month later, when `RUGGED_BLEEDS` applies.
    coin.price = std::max(coin.price * RUGGED_KEEPS, LOWEST_COIN_PRICE);
    _push_price(coin);
    // The 97 is what `RUGGED_KEEPS` leaves off, written out by hand; the two have to change
    // together.
    push_news(game, fill("RUG PULL: %s collapsed %d%% overnight. %s", coin.name, 97,
                         coin.mine ? "Nobody wants it any more." : "The team is gone."));
    if (held > 0) push_news(game, fill("Your %s position in %s is worth almost nothing.", fmt_money(held), coin.name));
}

bool settled_this_month(const Game& game, const Coin& coin) {
    const auto settled = game._session_settled.find(coin.id);
    // An entry from an earlier month does not count, so old ones need no clearing for this test.
    return settled != game._session_settled.end() && settled->second == game.months_elapsed;
}

double drawn_price(Game& game, const Coin& coin) {
    const double shock = coin.mine ? _hash_normal(game, fill("mv:%s:%d", coin.id, game.months_elapsed)) * coin.vol
                                   : game._rng.normal(0, coin.vol);
    // Pull and shock add up in the logarithm, so the price cannot turn negative, and a pull of 0.1
    // with a shock of -0.1 leaves it where it was.
    return coin.price * std::exp(_coin_pull(game, coin, coin.anchor) + shock);
}

void move_price(Game& game, Coin& coin) {
    // The anchor grows first, since `_coin_pull` expects one that has already grown.
    coin.anchor = std::max(coin.anchor * std::exp(coin.drift), LOWEST_COIN_PRICE);
    const std::optional<double> watched = watched_close(game, coin);
    // A watched close is taken as it is, and then nothing is drawn for this coin.
    move_coin(coin, watched ? *watched : drawn_price(game, coin));
    _push_price(coin);
}

// The latest price in the history is the close of the month before; a coin without history opens
// at its `last`.
double month_opening(const Coin& coin) { return coin.hist.empty() ? coin.last : coin.hist.back(); }

std::vector<std::string_view> unlisted_names(const Game& game) {
    std::vector<std::string_view> names;
    for (const std::string_view name : RELISTED_NAMES)
        if (std::ranges::find(game.coins, name, &Coin::name) == game.coins.end()) names.push_back(name);
    // With all the names taken, they are used again, so the random pick in `_relist_coin` has at
    // least one to choose from.
    if (names.empty()) names.assign(RELISTED_NAMES.begin(), RELISTED_NAMES.end());
    return names;
}

} // namespace

void _spawn_coins(Game& game) {
    // Whatever the founder held in the old coins goes with them.
    game.coins.clear();
    for (const Db::CryptoCoin& row : Db::CRYPTOS) {
        Coin coin;
        coin.id = row.id;
        coin.name = row.name;
        coin.sym = row.sym;
        coin.desc = row.desc;
        coin.vol = row.vol;
        coin.rug = row.rug;
        coin.drift = row.drift;
        coin.price = coin.high = coin.last = coin.anchor = row.price;
        game.coins.push_back(std::move(coin));
    }
}

void _tick_crypto(Game& game) {
    for (size_t i = 0; i < game.coins.size(); ++i) {
        Coin& coin = game.coins[i];
        // Read before this month's price is pushed, which would otherwise become the opening
        // itself.
        coin.last = month_opening(coin);
        if (coin.rugged) {
            coin.price = std::max(coin.price * RUGGED_BLEEDS, LOWEST_COIN_PRICE);
            _push_price(coin);
            ++coin.rug_month;
            // A coin of the founder's is not replaced and bleeds on down to the lowest price.
            // Relisting swaps the coin within its slot, so the loop's size and the positions after
            // it hold.
            if (coin.rug_month >= Db::CRYPTO_RELIST_MONTHS && !coin.mine) _relist_coin(game, i);
        } else if (rugs_now(game, coin)) {
            pull_the_rug(game, coin);
        } else if (settled_this_month(game, coin)) {
            // The price is already this month's; only the history still lacks it.
            _push_price(coin);
        } else {
            move_price(game, coin);
        }
    }
    // `month_is_known` reads these paths, so they have to go when the month is over, or the next
    // one would count as seen.
    game.month_paths.clear();
}

void _relist_coin(Game& game, size_t index) {
    if (index >= game.coins.size()) return;
    // Collected while the old coin is still listed, so its name does not come straight back unless
    // all are taken.
    const std::vector<std::string_view> names = unlisted_names(game);
    Coin fresh;
    fresh.name = names[static_cast<size_t>(game._rng.whole(0, static_cast<int>(names.size()) - 1))];
    // The draws from here on come from one generator in this order; swapping two of them changes
    // the values that a run gets.
    fresh.price = fresh.high = fresh.last = fresh.anchor = game._rng.uniform(0.4, 12.0);
    fresh.vol = game._rng.uniform(0.55, 1.05);
    fresh.rug = game._rng.uniform(0.004, 0.016);
    fresh.drift = game._rng.uniform(0.002, 0.0075);
    // Slot and month together make the id: slot 3 in month 40 gives "coin_3_40".
    fresh.id = fill("coin_%d_%d", index, game.months_elapsed);
    fresh.sym = upper(left(fresh.name, 3));
    fresh.desc = "Freshly listed. Nobody knows anything yet.";

    // The new coin takes the slot at once, with nothing held; the old one is kept aside to pay out
    // its holding and to be named in the news.
    const Coin old = std::exchange(game.coins[index], fresh);
    if (old.held > 0) {
        const double dust = old.held * old.price;
        game.personal_cash += dust;
        push_news(game, fill("%s was wound up. %s of dust came back.", old.name, fmt_money(dust)), "finance");
    }
    push_news(game, fill("%s has been delisted. %s listed in its place.", old.name, fresh.name));
}

void move_coin(Coin& coin, double price) {
    coin.last = month_opening(coin);
    // The floor keeps the price above 0, as it is divided by and its logarithm is taken elsewhere.
    coin.price = std::max(price, LOWEST_COIN_PRICE);
    coin.high = std::max(coin.high, coin.price);
}

// `std::as_const` picks the other overload; without it this one would call itself forever. Casting
// `const` away is allowed because the game came in as non-const.
Coin* coin_by_id(Game& game, std::string_view id) { return const_cast<Coin*>(coin_by_id(std::as_const(game), id)); }

const Coin* coin_by_id(const Game& game, std::string_view id) {
    const auto found = std::ranges::find(game.coins, id, &Coin::id);
    return found == game.coins.end() ? nullptr : &*found;
}

bool month_is_known(const Game& game, const Coin& coin) {
    return game.month_paths.contains(coin.id) || settled_this_month(game, coin);
}

void buy_coin(Game& game, std::string_view id, double spend) {
    Coin* coin = coin_by_id(game, id);
    const double paid = spendable(spend, game.personal_cash);
    // A collapsed coin cannot be bought, though `sell_coin` still takes it.
    if (!coin || coin->rugged || in_session(game, coin->id) || paid <= 0) return;
    game.personal_cash -= paid;
    // The fee is taken in units: at a fee of 1%, for example, 100 spent at a price of 2 buys 49.5.
    // The cost still rises by the full 100, so the fee lowers a later gain.
    coin->held += paid * (1 - Db::CRYPTO_FEE) / std::max(coin->price, LOWEST_COIN_PRICE);
    coin->cost += paid;
    game.state_changed.emit();
}

void sell_coin(Game& game, std::string_view id, double fraction) {
    Coin* coin = coin_by_id(game, id);
    if (!coin || in_session(game, coin->id)) return;
    // Takes the units out of the holding and also gives their share of the cost, against which the
    // gain is booked.
    const SoldPart sold = take_units(*coin, part_of(*coin, fraction));
    if (sold.units <= 0) return;
    const double proceeds = sold.units * coin->price * (1 - Db::CRYPTO_FEE);
    game.personal_cash += proceeds;
    _book_gain(game, proceeds, sold.basis, coin->name.empty() ? "a token" : coin->name);
    game.state_changed.emit();
}

double _coin_pull(const Game& game, const Coin& coin, double anchor) {
    const double mood = std::max(game.economy, 0.35);
    // The mood counts squared: an anchor of 10 in an economy of 0.8 is worth 6.4. With the floor
    // of 0.35, a slump cannot push it below about 12% of the anchor.
    const double fair = std::max(anchor * mood * mood, LOWEST_COIN_PRICE);
    // Limited to 5 either way, so that a price near the lowest one does not leap back in a single
    // month.
    const double gap = std::clamp(std::log(fair / std::max(coin.price, LOWEST_COIN_PRICE)), -5.0, 5.0);
    // Wilder coins are pulled harder: a volatility of 0.8 gives 0.64 / 8 = 0.08, if that is above
    // `CRYPTO_REVERSION`. At half its fair value the gap is 0.69, and the log price then moves by
    // about 0.055.
    return std::max(Db::CRYPTO_REVERSION, coin.vol * coin.vol / 8) * gap;
}

} // namespace quorvane
