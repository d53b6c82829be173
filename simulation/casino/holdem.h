// What every hold'em game against rival founders shares: their temper at the table, the streets, the rake, and the rest
// they take between games.
#pragma once

#include "base/table.h"
#include "base/text.h"
#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

inline constexpr double HOLDEM_RAKE = 0.06; // of each pot
inline constexpr int HOLDEM_COOLDOWN = 1;   // months

struct PokerStyle {
    std::string_view key;
    double bluff = 0; // how often a weak hand is played as a strong one
    int calls_to = 0; // patience with a bet
    double raise = 1; // the size of bets
};
constexpr std::string_view row_id(const PokerStyle& style) { return style.key; }
extern const Table<PokerStyle> POKER_STYLES;
inline const PokerStyle& poker_style(std::string_view key) { return POKER_STYLES.row_or(key, "pragmatic"); }

struct HoldemStreet {
    std::string_view id;
    std::string_view told; // when its cards come
    size_t board = 0;      // cards on the table
    double slack = 1;      // how much more a founder pays to see the next card
};
extern const Table<HoldemStreet> HOLDEM_STREETS;
// Null after the river.
const HoldemStreet* _next_street(std::string_view street);
void _deal_board(std::vector<Card>& board, Deck& deck, std::string_view street);

// Whether a founder plays this hand as if it were a strong one. Draws once at every move, whatever the hand.
bool _holdem_bluffs(Game& game, const PokerStyle& style, double strength);
// The most that a founder of this style pays to stay in.
double _holdem_tolerance(const PokerStyle& style, double pot, double strength, std::string_view street);

// One more line of a hand's story.
template <class... Values>
void _tell(std::vector<std::string>& log, std::string_view pattern, const Values&... values) {
    log.push_back(fill(pattern, values...));
}

// Whether a rival, by its name, plays again, and the months until then.
bool table_ready(const Game& game, std::string_view name);
int table_wait(const Game& game, std::string_view name);
void _rest_from_table(Game& game, std::string_view name);

} // namespace quorvane
