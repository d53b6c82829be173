// What a creator's audience is worth to others: sponsors and merchandise; and the other creators of the charts.
#pragma once

#include "simulation/state/game.h"

#include <optional>
#include <string>

namespace quorvane {

bool _sponsor_running(const Game& game);

constexpr double SPONSORED_FOLLOWERS = 5'000; // that no brand looks below

struct SponsorDeal {
    std::string brand;
    int tier = 0;
    double rate = 0; // of the creator's income
    double cost = 0; // goodwill
    int months = 0;  // left of a running deal, the whole term of an offer
    double monthly = 0;
    double signing = 0; // paid at once when an offer is accepted
};
std::optional<SponsorDeal> sponsor_deal(const Game& game);  // the running one
std::optional<SponsorDeal> sponsor_offer(const Game& game); // this month's
bool accept_sponsor(Game& game);

double drop_take(const Game& game);
bool can_drop(const Game& game);
// Sells a merchandise drop; returns what it brought after costs.
double run_drop(Game& game);

void _spawn_creators(Game& game);

} // namespace quorvane
