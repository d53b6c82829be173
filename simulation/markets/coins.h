// The crypto market: coins that rise, fall and vanish, and those that the founder launches.
#pragma once

#include "simulation/state/game.h"

#include <optional>
#include <string>
#include <string_view>

namespace quorvane {

inline constexpr double LOWEST_COIN_PRICE = 1e-12;

void _spawn_coins(Game& game);
void _tick_crypto(Game& game);
// A fresh coin in the place of one that was rugged long ago.
void _relist_coin(Game& game, size_t index);
// Within a month; the coin's `last` stays the price at which that month began.
void move_coin(Coin& coin, double price);

// Null where there is none.
Coin* coin_by_id(Game& game, std::string_view id);
const Coin* coin_by_id(const Game& game, std::string_view id);

// Whether the player has seen how this month of the coin goes, or traded in it.
bool month_is_known(const Game& game, const Coin& coin);

void buy_coin(Game& game, std::string_view id, double spend);
void sell_coin(Game& game, std::string_view id, double fraction);

// How far a coin's log price moves in a month toward its fair value, for an anchor that has already grown.
double _coin_pull(const Game& game, const Coin& coin, double anchor);

// Launching a coin of one's own. A tier is a key of `LAUNCH_TIERS`; an unknown one is the first.
double _launch_m(std::string_view tier); // its size
double launch_chance(std::string_view tier);
double launch_pay_mult(std::string_view tier);
double launch_typical_raise(std::string_view tier);
bool launch_ready(const Game& game);
int launch_wait(const Game& game); // months
std::string_view coin_mark(int n); // the art of the founder's n-th coin

struct LaunchRecord {
    int count = 0;
    int hits = 0;
    double spent = 0;
    double raised = 0;
};
LaunchRecord launch_record(const Game& game);

struct LaunchResult {
    bool hit = false;
    double raise = 0;
    double spend = 0;
    std::string name;
    std::string sym;
    double price = 0; // of the listed coin
    double rug = 0;   // its chance each month of a rug pull
};
// Nothing when refused.
std::optional<LaunchResult> launch_coin(Game& game, std::string_view name, std::string_view ticker,
                                        std::string_view tier, std::string_view mark = {});

} // namespace quorvane
