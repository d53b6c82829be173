// What the creator's pages share in their looks.
#pragma once

#include "simulation/state/game.h"
#include "ui/kit/art.h"
#include "ui/kit/kit.h"

#include <algorithm>
#include <string>
#include <string_view>

namespace quorvane {

inline double regard_of(const Channel& channel) { return std::clamp(channel.goodwill, 0.0, 100.0); }
inline Colour regard_colour(double regard) { return regard >= 70 ? Ui::GOOD : regard >= 45 ? Ui::WARN : Ui::BAD; }

// How much of the studio's bench is taken.
Row* bench_row(const Game& game);
// The picture of what a piece is about, or of the studio when it is about nothing; none where there is no art. That of
// a piece in the making is dimmed.
PictureView* thumbnail(std::string_view topic, double height, bool making = false);

// When a piece in production can first be seen: out next month, 3 months to go.
std::string release_text(const Game& game, const ContentPiece& piece);

// What luck a piece had in the month of its release.
enum class Luck : unsigned char { Good, Plain, Bad };
inline Luck luck_of(const ContentPiece& piece) {
    return piece.luck > 1.3 ? Luck::Good : piece.luck < 0.8 ? Luck::Bad : Luck::Plain;
}

// What the player has learned about a subject in a format.
Label* pairing(const Game& game, std::string_view topic, std::string_view format);

// How much of a piece, or of what its format wants, is reach rather than craft.
std::string_view mix_words(double share);
// The decisions that helped a piece most and least.
void add_decisions(Column* card, const PlanScore& score);

} // namespace quorvane
