// Making a piece: how well the work was placed, how many people the piece opens with, and its way onto the channel.
#pragma once

#include "simulation/state/game.h"

#include <map>
#include <string>
#include <string_view>

namespace quorvane {

// By production stage: how often each of its decisions was taken. A plan without any stage is none at all; one whose
// stages are empty is a plan in which no work was done.
using ProductionPlan = std::map<std::string, std::map<std::string, int>>;

PlanScore score_plan(std::string_view format, std::string_view budget, const ProductionPlan& plan);

// `lift` multiplies the opening; `seq` counts a sequel's generation.
bool produce_content(Game& game, std::string_view format, std::string_view budget = "normal",
                     std::string_view topic = "", const ProductionPlan& plan = {}, double lift = 1, int seq = 0);

// How the news tell a piece's luck: it "went off", "landed" or "did nothing".
std::string_view luck_word(double luck);

} // namespace quorvane
