/*
 * Plays one spin of the wheel for the founder. `roulette` checks the stake and the bet, draws a
 * pocket from the game's random stream, decides whether the bet won and leaves the money to
 * `_settle_bet`. The table of bets supplies the odds, so a new kind of bet needs a row there as
 * well as a test in `_roulette_wins`.
 */
#include "simulation/casino/roulette.h"

#include "base/clamp.h"
#include "simulation/casino/casino.h"

#include <algorithm>
#include <array>

namespace quorvane {

namespace {

constexpr std::array<int, 18> ROULETTE_RED = {1, 3, 5, 7, 9, 12, 14, 16, 18, 19, 21, 23, 25, 27, 30, 32, 34, 36};

// key, name, pays, chance
constexpr RouletteBet ROULETTE_BET_ROWS[] = {
    {"red", "Red", 1, "18 in 37"},      {"black", "Black", 1, "18 in 37"},
    {"odd", "Odd", 1, "18 in 37"},      {"even", "Even", 1, "18 in 37"},
    {"low", "1-18", 1, "18 in 37"},     {"high", "19-36", 1, "18 in 37"},
    {"dozen1", "1-12", 2, "12 in 37"},  {"dozen2", "13-24", 2, "12 in 37"},
    {"dozen3", "25-36", 2, "12 in 37"}, {"straight", "Single number", 35, "1 in 37"},
};

} // namespace

constinit const Table<RouletteBet> ROULETTE_BETS{ROULETTE_BET_ROWS};

bool roulette_is_red(int number) { return std::ranges::find(ROULETTE_RED, number) != ROULETTE_RED.end(); }

bool _roulette_wins(std::string_view bet_type, int number, int pick) {
    if (number == 0) return false;
    if (bet_type == "straight") return number == pick;
    if (bet_type == "red") return roulette_is_red(number);
    // Black is simply what is not red, which holds only because zero has already returned.
    if (bet_type == "black") return !roulette_is_red(number);
    if (bet_type == "odd") return number % 2 == 1;
    if (bet_type == "even") return number % 2 == 0;
    if (bet_type == "low") return number <= 18;
    if (bet_type == "high") return number > 18;
    if (bet_type == "dozen1") return number <= 12;
    if (bet_type == "dozen2") return number > 12 && number <= 24;
    if (bet_type == "dozen3") return number > 24;
    return false;
}

std::optional<RouletteResult> roulette(Game& game, int unit_id, std::string_view bet_type, double bet, int pick,
                                       int rival) {
    const double stake = spendable(bet, game.personal_cash);
    if (stake <= 0 || !ROULETTE_BETS.has(bet_type)) return {};
    const bool straight = bet_type == "straight";
    if (straight && (pick < 0 || pick >= ROULETTE_POCKETS)) return {};
    RouletteResult result;
    result.number = game._rng.whole(0, ROULETTE_POCKETS - 1);
    result.red = roulette_is_red(result.number);
    result.bet = stake;
    // A straight bet is compared here, since `_roulette_wins` turns down zero before it looks at
    // the pick.
    result.won = straight ? result.number == pick : _roulette_wins(bet_type, result.number, pick);
    // The return includes the stake: 100 on "dozen1", which pays 2 to 1, asks for 300. The net is
    // then taken from what `_settle_bet` hands back.
    const double won = result.won ? stake * (1 + ROULETTE_BETS[bet_type].pays) : 0;
    result.payout = _settle_bet(game, unit_id, stake, won, rival);
    result.net = result.payout - stake;
    return result;
}

} // namespace quorvane
