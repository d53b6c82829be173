// The founder's own coins: a launch is paid first, and one roll of the month decides whether anybody comes.
#include "simulation/markets/coins.h"

#include "base/text.h"
#include "catalogue/markets.h"
#include "simulation/state/dice.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr int TICKER = 4; // characters

std::string ticker_for(std::string_view ticker, std::string_view name) {
    // A blank ticker falls back on the coin's name, and a blank name on "NEW", so the symbol is
    // never empty.
    if (trimmed(ticker).empty()) ticker = trimmed(name);
    if (ticker.empty()) ticker = "NEW";
    // The outer trim drops a space that the cut may leave at the end.
    return std::string(trimmed(left(upper(trimmed(ticker)), TICKER))); // "Sun Coin" is "SUN"
}

Coin listed_coin(const LaunchResult& launch, int number, std::string_view mark) {
    Coin coin;
    // The number counts the launches made before this one, misses included, so ids may have gaps
    // but do not repeat while that list only grows.
    coin.id = fill("mine%d", number);
    coin.name = launch.name;
    coin.sym = launch.sym;
    coin.price = coin.high = coin.last = coin.anchor = launch.price;
    coin.vol = Db::LAUNCH_HIT_VOL;
    coin.rug = launch.rug;
    coin.drift = Db::LAUNCH_HIT_DRIFT;
    coin.desc = "You listed this one, and investors turned up.";
    // A mark that is not in the catalogue is replaced by the one whose turn it is by number.
    coin.art = std::ranges::find(Db::COIN_MARKS, mark) != Db::COIN_MARKS.end() ? mark : coin_mark(number);
    coin.mine = true;
    return coin;
}

void announce(Game& game, const LaunchResult& launch) {
    if (launch.hit) {
        push_news(game,
                  fill("%s listed at %s and the book filled. You raised %s.", launch.name, fmt_price(launch.price),
                       fmt_money(launch.raise)),
                  "finance");
        log_event(game, "deal", fill("Listed %s and raised %s.", launch.name, fmt_money(launch.raise)));
    } else {
        push_news(game,
                  fill("%s never made the board. Nobody came, and %s is gone.", launch.name, fmt_money(launch.spend)),
                  "finance");
        log_event(game, "deal", fill("Tried to list %s. Nobody came.", launch.name));
    }
}

} // namespace

// The floor keeps the size above 0, which the negative power in `launch_pay_mult` would turn into
// infinity.
double _launch_m(std::string_view tier) { return std::max(Db::launch_tier(tier).cost / Db::LAUNCH_UNIT, 0.0001); }

double launch_chance(std::string_view tier) {
    return std::clamp(Db::LAUNCH_P_BASE * std::pow(_launch_m(tier), Db::LAUNCH_P_EXP), 0.0, Db::LAUNCH_P_CAP);
}

double launch_pay_mult(std::string_view tier) {
    return Db::LAUNCH_PAY_BASE * std::pow(_launch_m(tier), -Db::LAUNCH_PAY_EXP);
}

double launch_typical_raise(std::string_view tier) {
    // The average raise of a launch that hits, at the middle of the spread; the chance of a miss
    // is not in it.
    return Db::launch_tier(tier).cost * launch_pay_mult(tier) * (Db::LAUNCH_SPREAD_LO + Db::LAUNCH_SPREAD_HI) / 2;
}

bool launch_ready(const Game& game) { return launch_wait(game) == 0; }

// With a cooldown of 6, for example, a launch in month 10 leaves 4 months to wait in month 12, and
// 0 from month 16 on.
int launch_wait(const Game& game) { return std::max(0, game.last_launch + Db::LAUNCH_COOLDOWN - game.months_elapsed); }

std::string_view coin_mark(int n) {
    const int count = static_cast<int>(Db::COIN_MARKS.size());
    // The remainder of a negative number is negative in C++, so the count is added once more: with
    // 5 marks, -1 becomes 4.
    return Db::COIN_MARKS[static_cast<size_t>((n % count + count) % count)];
}

LaunchRecord launch_record(const Game& game) {
    LaunchRecord record;
    for (const CoinLaunch& launch : game.launches) {
        ++record.count;
        record.hits += launch.hit;
        record.spent += launch.spend;
        record.raised += launch.raise;
    }
    return record;
}

std::optional<LaunchResult> launch_coin(Game& game, std::string_view name, std::string_view ticker,
                                        std::string_view tier_key, std::string_view mark) {
    const Db::LaunchTier& tier = Db::launch_tier(tier_key);
    // All refusals happen here, before anything is paid or recorded. The negated comparison also
    // refuses a NaN.
    if (!(game.personal_cash >= tier.cost) || !launch_ready(game)) return std::nullopt;
    // Cost and cooldown are due whether the launch hits or misses.
    game.personal_cash -= tier.cost;
    game.last_launch = game.months_elapsed;

    LaunchResult launch;
    launch.name = trimmed(name).empty() ? "Your Token" : trimmed(name);
    launch.sym = ticker_for(ticker, name);
    launch.spend = tier.cost;
    // The key holds just the month, so another name, ticker or mark does not change the roll; a
    // different tier changes only the chance it is held against.
    launch.hit = _hash01(game, fill("launch:%d", game.months_elapsed)) < launch_chance(tier.key);
    if (launch.hit) {
        // A key of its own: a hit means that the first roll was low, and using it again would drag
        // the spread down.
        const double luck = _hash01(game, fill("spread:%d", game.months_elapsed));
        const double spread = Db::LAUNCH_SPREAD_LO + (Db::LAUNCH_SPREAD_HI - Db::LAUNCH_SPREAD_LO) * luck;
        launch.raise = tier.cost * launch_pay_mult(tier.key) * spread;
        // The opening price shows the luck and not the tier: a spread of 1 lists at 0.85 + 2.4 =
        // 3.25.
        launch.price = 0.85 + spread * 2.4;
        launch.rug = Db::LAUNCH_HIT_RUG;
        game.personal_cash += launch.raise;
        // The whole raise counts as taxable; the cost of the launch is not taken off.
        game._taxable_personal += launch.raise;
        // Has to come before the launch is recorded below, as the size of that list is the coin's
        // number.
        game.coins.push_back(listed_coin(launch, static_cast<int>(game.launches.size()), mark));
    }
    // Misses are recorded too, with a raise of 0, and count in `launch_record`.
    game.launches.push_back(
        {launch.name, launch.sym, std::string(tier.key), launch.spend, launch.hit, launch.raise, game.months_elapsed});
    announce(game, launch);
    game.state_changed.emit();
    return launch;
}

} // namespace quorvane
