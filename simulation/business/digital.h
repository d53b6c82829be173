// Businesses that build an audience or a machine before they earn: software, television, AI labs, social platforms and
// advertising agencies.
#pragma once

#include "catalogue/digital.h"
#include "simulation/state/game.h"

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
// How many fully paid months a model still trains. Ten tenths fall a hair short of the whole, so some take one more.
int months_to_train(const Db::AiModel& model, double progress = 0);
// What a trained model earns a month in a neutral economy.
double licence_income(const Game& game, const Db::AiModel& model);
// What other platforms on the same feed leave of a feed's audience, at most 1.
double feed_crowding(const Game& game, std::string_view feed);

// What an agency's slot works on begins so: then follows the id of a product of its own company, or a rival's name.
inline constexpr std::string_view HOUSE_ACCOUNT = "house:";
inline constexpr std::string_view CLIENT_ACCOUNT = "acct:";
// What follows; "" for an account of the other kind.
std::string_view account_of(std::string_view kind, std::string_view line);
double agency_fee(const Rival& client); // a month, for all accounts together: a client pays its commission once
double account_fee(const Game& game, const Rival& client, int more = 0); // a month, for each if `more` come
// What the company saves on a product's advertising because an agency of its own handles it; 0 when none does.
double agency_house_rate(const Game& game, const Company& co, int product);
// Names of the rivals whose advertising the player's agencies handle.
std::set<std::string, std::less<>> _agency_clients(const Game& game);

} // namespace quorvane
