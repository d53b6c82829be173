// How the game writes amounts, counts, dates and places. Pages never format money themselves.
#pragma once

#include "simulation/state/game.h"

#include <string>

namespace quorvane {

std::string fmt_money(double v);       // $2.50B, $1,234,567
std::string fmt_money_short(double v); // $1.25M, $12K
std::string fmt_money_full(double v);  // never abbreviated
std::string fmt_money_words(double v); // $2.50 Million
std::string fmt_int(double v);
std::string fmt_price(double v); // cents below a thousand
std::string fmt_count(double n); // 1.3M, 12K
std::string fmt_fans(double n);
std::string date_text(int year, int month); // Jan 2026
std::string date_string(const Game& game);  // today's
// A plot's name in its own city: C4, AB12.
std::string plot_label(const Game& game, int index);
// With its city, as several have a C4: C4, Detroit.
std::string place_label(const Game& game, int index);

} // namespace quorvane
