// The creator's studio: what a piece costs, how many may be in the making at once, and the kit that makes both better.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

double content_cost(const Game& game, std::string_view format, std::string_view budget = "normal");
bool can_produce(const Game& game, std::string_view format, std::string_view budget = "normal");

int studio_slots(const Game& game);
int in_production(const Game& game);

// Planned pieces of a format made so far; after a few of them the studio tells what the format wants.
int format_notes(const Game& game, std::string_view format);
bool format_shape_known(const Game& game, std::string_view format);

bool owns_kit(const Game& game, std::string_view key);
bool can_buy_kit(const Game& game, std::string_view key);
bool buy_kit(Game& game, std::string_view key);
double kit_reach(const Game& game);    // multiplies every opening
double kit_discount(const Game& game); // the share taken off every bill
int kit_slots(const Game& game);

} // namespace quorvane
