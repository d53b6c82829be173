// The pieces that are out: what they earn, whom they win, how they fade, and which of them deserve a sequel. Pieces are
// named by their position in `contents`, which holds until a piece is made or a month ends.
#pragma once

#include "simulation/state/game.h"

#include <vector>

namespace quorvane {

std::vector<int> channel_reel(const Game& game);                    // the newest first
int months_to_release(const Game& game, const ContentPiece& piece); // until the month in which it can be seen
int months_out(const Game& game, const ContentPiece& piece);        // since it could first be seen
bool ever_published(const Game& game);                              // or at least begun
double content_income(const Game& game);                            // a month, as the pieces are watched now

double median_opening(const Game& game); // of the pieces that are out
double content_ratio(const Game& game, int piece);
int sequel_left(const Game& game, int piece); // months
bool can_sequel(const Game& game, int piece);
// What a sequel's opening is multiplied by.
double sequel_lift(const Game& game, int piece);
// The same for whoever asks about many pieces: the median does not change between them.
double sequel_lift(const Game& game, int piece, double median);

// Returns what the pieces earned.
double _tick_content(Game& game);

} // namespace quorvane
