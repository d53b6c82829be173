/*
 * Holds the tables of playing styles and streets, and the rules that read them: when a rival
 * bluffs, how much it pays to stay in, and which cards come next. It also keeps the months of
 * rest, stored in the game under each rival's name.
 */
#include "simulation/casino/holdem.h"

#include <string>

namespace quorvane {

namespace {

// key, bluff, calls_to, raise
constexpr PokerStyle POKER_STYLE_ROWS[] = {
    {"eager", 0.34, 1, 1.0},
    {"pragmatic", 0.18, 2, 1.3},
    {"proud", 0.28, 2, 1.6},
    {"ruthless", 0.42, 3, 2.0},
};

// id, told, cards, slack
constexpr HoldemStreet HOLDEM_STREET_ROWS[] = {
    {"preflop", "", 0, 1.3},
    {"flop", "The flop.", 3, 1.3},
    {"turn", "The turn.", 4, 1.12},
    {"river", "The river.", 5, 1.0},
};

constexpr double WEAK = 0.35; // a hand that only a bluff can play

} // namespace

constinit const Table<PokerStyle> POKER_STYLES{POKER_STYLE_ROWS};
constinit const Table<HoldemStreet> HOLDEM_STREETS{HOLDEM_STREET_ROWS};

const HoldemStreet* _next_street(std::string_view street) {
    const int at = HOLDEM_STREETS.index(street);
    // Rows must stay in playing order, as the next street is simply the next row. The river is
    // caught before the step would run off the table.
    return at < 0 || street == "river" ? nullptr : &HOLDEM_STREETS.at(static_cast<size_t>(at) + 1);
}

void _deal_board(std::vector<Card>& board, Deck& deck, std::string_view street) {
    while (board.size() < HOLDEM_STREETS[street].board) board.push_back(deck.deal());
}

bool _holdem_bluffs(Game& game, const PokerStyle& style, double strength) {
    // The draw stands first so that it also happens for strong hands; swapped, the sequence of
    // random numbers would depend on the cards.
    return game._rng.uniform() < style.bluff && strength < WEAK;
}

double _holdem_tolerance(const PokerStyle& style, double pot, double strength, std::string_view street) {
    // A pot of 1000, calls_to 2 and strength 0.4 on the turn give 1000 * 0.65 * 0.86 * 1.12, about
    // 626.
    return pot * (0.35 + 0.15 * style.calls_to) * (0.3 + 1.4 * strength) * HOLDEM_STREETS[street].slack;
}

bool table_ready(const Game& game, std::string_view name) { return table_wait(game, name) == 0; }

int table_wait(const Game& game, std::string_view name) {
    const auto again = game.table_cooldown.find(std::string(name));
    if (again == game.table_cooldown.end() || again->second <= game.months_elapsed) return 0;
    return again->second - game.months_elapsed;
}

void _rest_from_table(Game& game, std::string_view name) {
    // Stores the first month of play, not a countdown: a game in month 10 stores 11.
    game.table_cooldown[std::string(name)] = game.months_elapsed + HOLDEM_COOLDOWN;
}

} // namespace quorvane
