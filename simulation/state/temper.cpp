/*
 * Gives each rival a temper without storing it: the hash of the name plus the run's seed picks a
 * row. The same name and seed therefore give the same row at each call.
 */
#include "simulation/state/temper.h"

#include "base/hash.h"

namespace quorvane {

namespace {

// The number and order of the rows decide who gets which, so adding or moving one changes tempers
// in runs already saved. Down the rows grip rises while patience and concession fall.
constexpr CeoStyle CEO_STYLE_ROWS[] = {
    {"eager", "Eager to sell", 0.88, 6, 0.38, "They opened the conversation. That rarely means a hard floor."},
    {"pragmatic", "Pragmatic", 1.0, 4, 0.25, "Businesslike. They will meet a fair number and not much below it."},
    {"proud", "Proud", 1.14, 3, 0.14, "They built this and they know what it is worth. Low offers insult."},
    {"ruthless", "Ruthless", 1.22, 2, 0.08, "They will take your money and enjoy it. Do not expect movement."},
};

} // namespace

constinit const Table<CeoStyle> CEO_STYLES{CEO_STYLE_ROWS};

const CeoStyle& ceo_style(const Game& game, std::string_view rival) {
    return CEO_STYLES.at((stable_hash(rival) + game._rng.seed()) % CEO_STYLES.size());
}

} // namespace quorvane
