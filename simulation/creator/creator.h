// The founder's own channel: what it earns and costs, how it is run, and where it stands among the others.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

double creator_income(const Game& game); // a month, from the audience
double creator_burn(const Game& game);   // a month, to keep posting
void set_cadence(Game& game, std::string_view key);
void set_lean(Game& game, std::string_view key);
// What the audience thinks of the channel, from 0 to 1.
double creator_regard(const Channel& channel);

// The share of every opening that goes to others of the same niche.
double niche_crowding(const Game& game);
int creator_rank(const Game& game); // from 1

struct ChartRow {
    std::string name;
    std::string niche;
    double followers = 0;
    bool you = false;
};
// The most followed first.
std::vector<ChartRow> creator_chart(const Game& game);

} // namespace quorvane
