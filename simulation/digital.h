// Businesses that build an audience or a machine before they earn: software, television, AI labs, social platforms and
// advertising agencies.
#pragma once

#include "simulation/game.h"

#include <set>
#include <string>
#include <string_view>

namespace quorvane {

void _tick_software(Game& game, Company& co, Unit& unit);
void _tick_tv(Game& game, Company& co, Unit& unit);
void _tick_ai(Game& game, Company& co, Unit& unit);
void _tick_social(Game& game, Company& co, Unit& unit);
void _tick_agency(Game& game, Company& co, Unit& unit);

// The strongest trained model of a kind: "buying", "attract" or "research"; 0 without one.
double ai_effect(const Company& co, std::string_view kind);
// What other platforms on the same feed leave of a feed's audience, at most 1.
double feed_crowding(const Game& game, std::string_view feed);
// What the company saves on a product's advertising because an agency of its own handles it; 0 when none does.
double agency_house_rate(const Game& game, const Company& co, int product);
// Names of the rivals whose advertising the player's agencies handle.
std::set<std::string, std::less<>> _agency_clients(const Game& game);

} // namespace quorvane
