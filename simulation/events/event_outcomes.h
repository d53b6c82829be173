// What events do: the charges and gains, the effects on goods, brands, sites and markets, and the outcome of each card.
#pragma once

#include "simulation/events/events.h"
#include "simulation/state/game.h"

#include <string>
#include <string_view>

namespace quorvane {

// One event with an answer; -1 for a card without choices. Returns what was left as dice were thrown, if they were.
std::optional<Funds> _apply_event(Game& game, const PendingEvent& card, int choice);

// Sells the founder's possessions in a hurry, the first of the list first, until a sum is paid; returns what was.
double _sell_collection(Game& game, double due);
// The sum that personal charges are a multiple of.
double _personal_base(const Game& game);

void _holdings_shock(Game& game, double share);
void _crypto_shock(Game& game, double share);
void _scale_stock(Game& game, double factor);
void _scale_brand(Game& game, double factor);
void _scale_shelf_prices(Company& co, double factor);
double _shelf_prices(const Company& co); // all of them together

// Lifts the brands of what the player sells by a share of themselves.
void _bump_brand(Game& game, double share);
double _average_brand(const Game& game);
// How the founder's own followers think of them.
void _creator_regard(Game& game, double delta);

// The rival behind this month's clash, more likely one that bears a grudge; null where the player controls them all.
Rival* _pick_foe(Game& game);
void _add_grudge(Game& game, Rival* rival, double mult = 1);

// A raw material, one that the player holds where there is any.
int _shock_target(Game& game);

} // namespace quorvane
