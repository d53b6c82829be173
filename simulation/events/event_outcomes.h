// What events do: the charges and gains, the effects on goods, brands, sites and markets, and the outcome of each card.
#pragma once

#include "catalogue/event_effects.h"
#include "simulation/state/game.h"

#include <string>
#include <string_view>

namespace quorvane {

// One event with an answer; -1 for a card without choices.
void _apply_event(Game& game, std::string_view id, int choice, double scale, std::string_view target);
void _apply_effect_spec(Game& game, const Db::EventEffect& effect, double scale, std::string_view target,
                        std::string_view title);

// Charges take no more than a share of what was there when the card was drawn; the rest is never owed.
void _company_cash_hit(Game& game, double amount, std::string_view label);
void _personal_hit(Game& game, double amount, std::string_view line);
void _personal_gain(Game& game, double amount, std::string_view line);
// Sells the founder's possessions in a hurry, the first of the list first, until a sum is paid; returns what was.
double _sell_collection(Game& game, double due);
// The sum that personal charges are a multiple of.
double _personal_base(const Game& game);

// Closures count from now on, or from next month on while the month itself applies a card.
void _shut_type(Game& game, std::string_view building_type, int months);
void _shut_site(Game& game, std::string_view site_name, int months);
void _shut_company(Game& game, int months);
void _holdings_shock(Game& game, double share);
void _crypto_shock(Game& game, double share);
void _scale_stock(Game& game, double factor);
void _scale_brand(Game& game, double factor);
void _scale_shelf_prices(Company& co, double factor);

// Lifts the brands of what the player sells by a share of themselves.
void _bump_brand(Game& game, double share);
double _average_brand(const Game& game);
// How the founder's own followers think of them.
void _creator_regard(Game& game, double delta);

// The rival behind this month's clash, more likely one that bears a grudge; null without rivals.
Rival* _pick_foe(Game& game);
void _add_grudge(Game& game, Rival* rival, double mult = 1);

// A raw material, one that the player holds where there is any.
int _shock_target(Game& game);
int _unit_id_named(const Game& game, std::string_view site_name);
int _site_city(const Game& game, std::string_view site_name);

} // namespace quorvane
