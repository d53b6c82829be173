// What the probes share: how they print, and how they live in a world that nobody looks at.
#pragma once

#include "base/text.h"
#include "simulation/state/game.h"
#include "simulation/world/world.h"

#include <cstdio>
#include <string_view>
#include <vector>

namespace quorvane {

template <class... Values> void say(std::string_view pattern, const Values&... values) {
    std::puts(quorvane::fill(pattern, values...).c_str());
}
inline std::string_view verdict(bool good) { return good ? "PASS" : "FAIL"; }

inline std::string_view true_false(bool value) { return value ? "true" : "false"; }

// Gives the pending event, if any, its first answer.
void answer_event(Game& game);
// The same until none is pending, at most four; how many there were.
int answer_events(Game& game);
// Months with an answer before each.
void play_months(Game& game, int months);

enum class Traffic : unsigned char { BUSIEST_FIRST, QUIETEST_FIRST };
std::vector<int> open_plots(const Game& game, Traffic order);

// With twice its price in the founder's pocket; false when the shop has no such piece.
bool buy_piece(Game& game, std::string_view piece);

// Every slot takes the line at its own position among those that fit, over again when they run out.
void fill_slots_in_turn(Game& game, int unit_id);

} // namespace quorvane
