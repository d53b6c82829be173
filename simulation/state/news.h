// What the simulation tells the player: the news wire and the chronicle of the run.
#pragma once

#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

// A dated headline, an entry of the feed, and a toast.
void push_news(Game& game, std::string_view text, std::string_view kind = "news");
// One line of the founder's story.
void log_event(Game& game, std::string_view kind, std::string_view text);

} // namespace quorvane
