// Playing cards: two small numbers in play, a short text like "10S" wherever a page or a test names one.
#pragma once

#include "base/rng.h"

#include <array>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

inline constexpr std::array<std::string_view, 13> POKER_RANKS = {"2", "3",  "4", "5", "6", "7", "8",
                                                                 "9", "10", "J", "Q", "K", "A"};
inline constexpr std::string_view POKER_SUITS = "SHDC"; // spades, hearts, diamonds, clubs

struct Card {
    uint8_t value = 0; // 2 to 14, the ace; 0 is no card
    uint8_t suit = 0;  // in `POKER_SUITS`

    std::string text() const;
    bool operator==(const Card&) const = default;
};

// The parts of a card's text.
std::string_view poker_card_rank(std::string_view card);
std::string_view poker_card_suit(std::string_view card);
int poker_rank_value(std::string_view rank); // 0 for no rank
Card to_card(std::string_view card);
std::vector<Card> to_cards(std::string_view cards); // "10S AH"

// Whole decks, each rank by rank and within a rank suit by suit, then shuffled.
void shuffle_decks(Rng& rng, std::span<Card> cards);

// One shuffled deck, dealt from the front.
struct Deck {
    std::array<Card, 52> cards{};
    size_t dealt = 0;

    Card deal() { return dealt < cards.size() ? cards[dealt++] : Card(); }
};

// The best five of a player's cards.
struct BestHand {
    int value = -1; // the higher the better; -1 with fewer than five cards
    std::vector<Card> five;
    std::string name;
};

} // namespace quorvane
