// A piece made together with another creator, whose audience is there for it.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

bool collab_ready(const Game& game);
int collab_wait(const Game& game); // months
double collab_fee(const RivalCreator& creator);
double collab_lift(const Game& game, const RivalCreator& creator);

struct CollabPartner {
    std::string name;
    std::string niche;
    double followers = 0;
    double fee = 0;
    double price = 0; // the fee, and the video that is made together
    double lift = 1;
    bool same = false; // of the player's niche
};
// Who takes the call, the most followed first.
std::vector<CollabPartner> collab_partners(const Game& game);
bool can_collab(const Game& game, std::string_view name, std::string_view format = "video");
bool start_collab(Game& game, std::string_view name, std::string_view format = "video", std::string_view topic = "");

} // namespace quorvane
