// The ring table: a visit of at most twelve hands of no-limit hold'em against up to five rival founders, each with the
// same buy-in. Only the rake leaves the table.
#pragma once

#include "simulation/state/game.h"

#include <optional>
#include <string_view>
#include <vector>

namespace quorvane {

inline constexpr int TABLE_MAX_SEATS = 6;
inline constexpr int TABLE_HANDS = 12;
inline constexpr double TABLE_MIN_BB = 20; // the least buy-in, in big blinds
inline constexpr int TABLE_MAX_RAISES = 3; // a street; the founder may go on
inline constexpr std::string_view TABLE_KEY = "__table__";

bool table_can_sit(const Game& game);
int table_wait_months(const Game& game);

// The rivals who can take a seat, by their position: a founder whose whole firm is the player's has nothing to lose.
std::vector<int> table_founders(const Game& game);
// Null when refused. It replaces an open table unsettled: leave that one first.
const RingTable* table_start(Game& game, double buyin, double sb, int rivals);
// The next hand, or the end of the visit.
void table_deal(Game& game);

double table_pot(const Game& game);
bool table_your_turn(const Game& game);
double table_to_call(const Game& game);
double table_min_raise_to(const Game& game);
// "fold", "check", "call", "allin", or "raise" to a total. What is not legal now changes nothing.
void table_act(Game& game, std::string_view action, double amount = 0);
// While `table_paced` is set, the rivals move only here, one at a time. Whether one moved.
bool table_step_rival(Game& game);

struct TableVisit {
    double net = 0;
    int hands = 0;
    double rake = 0;
};
// Stands the founder up, also in the middle of a hand, whose chips then stay in its pot. Nothing without a table.
std::optional<TableVisit> table_leave(Game& game);
void forfeit_table(Game& game);

} // namespace quorvane
