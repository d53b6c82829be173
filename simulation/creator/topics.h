// What a piece is about: which topics run hot, which formats suit them, and the title and length a piece is shown with.
#pragma once

#include "simulation/state/game.h"

#include <string>
#include <string_view>

namespace quorvane {

double topic_trend(const Game& game, std::string_view topic);
double topic_trend(const Game& game, std::string_view topic, int month); // counted from the run's first
std::string_view trend_word(const Game& game, std::string_view topic);
double topic_fit(std::string_view topic, std::string_view format);

// A creator learns how well topic and format go together by making such a piece.
bool fit_known(const Game& game, std::string_view topic, std::string_view format);
void learn_fit(Game& game, std::string_view topic, std::string_view format);

std::string content_title(const ContentPiece& piece);
std::string content_runtime(const ContentPiece& piece); // 14:07, 1:28:05

} // namespace quorvane
