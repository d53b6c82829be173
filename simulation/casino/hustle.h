// Two games of chance with the founder's own cash: the risky investment and the lottery.
#pragma once

#include "simulation/state/game.h"

#include <optional>

namespace quorvane {

inline constexpr int HUSTLE_MONTHS = 3; // from one risky investment to the next
inline constexpr double HUSTLE_LEAST = 100'000;
inline constexpr double LOTTERY_TICKET = 50'000;
inline constexpr int LOTTERY_MAX_TICKETS = 20;
inline constexpr double LOTTERY_JACKPOT = 100'000'000;

bool hustle_ready(const Game& game);
double crash_max_stake(const Game& game);
// The multiplier then climbs from 1 until the player gets out or it reaches `crash_bust`.
bool crash_start(Game& game, double stake);
void crash_cashout(Game& game, double mult);
void crash_bust_now(Game& game);

bool lottery_ready(const Game& game);
std::optional<LotteryDraw> lottery_play(Game& game, int tickets);

} // namespace quorvane
