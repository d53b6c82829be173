// The monthly books of a company, and the close that charges upkeep and interest, repays debt and covers a shortfall.
#pragma once

#include "simulation/game.h"

namespace quorvane {

inline constexpr size_t MONTHS_KEPT = 600;

MonthBook _blank_rec(const Game& game);
double _rec_net(const MonthBook& rec);
// After each booking between two months.
void _rebook(Company& co);

void _tick_overheads(Game& game, Company& co);
void _tick_finance(Game& game, Company& co);

// Adds the time since `t0` to a stage's stopwatch; returns now.
int64_t _pt(Game& game, const char* stage, int64_t t0);

} // namespace quorvane
