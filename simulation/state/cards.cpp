/*
 * Converts cards between text and numbers and fills shuffled decks. A text is cut before its last
 * character, so "10S" gives "10" and "S"; the rank's place in its table plus 2 is the value.
 */
#include "simulation/state/cards.h"

#include "base/text.h"

#include <algorithm>
#include <utility>

namespace quorvane {

std::string Card::text() const {
    if (value < 2 || value > 14) return "?";
    return std::string(POKER_RANKS[value - 2u]) + POKER_SUITS[suit % POKER_SUITS.size()];
}

std::string_view poker_card_rank(std::string_view card) { return card.substr(0, card.empty() ? 0 : card.size() - 1); }

std::string_view poker_card_suit(std::string_view card) { return card.substr(poker_card_rank(card).size()); }

int poker_rank_value(std::string_view rank) {
    const auto found = std::ranges::find(POKER_RANKS, rank);
    return found == POKER_RANKS.end() ? 0 : static_cast<int>(found - POKER_RANKS.begin()) + 2;
}

Card to_card(std::string_view card) {
    const size_t suit = POKER_SUITS.find(poker_card_suit(card));
    const int value = poker_rank_value(poker_card_rank(card));
    // An empty text finds suit 0, so only the rank check turns it into no card.
    if (value == 0 || suit == std::string_view::npos) return {};
    return {static_cast<uint8_t>(value), static_cast<uint8_t>(suit)};
}

std::vector<Card> to_cards(std::string_view cards) {
    std::vector<Card> list;
    for (const std::string_view card : split(cards, ' ')) list.push_back(to_card(card));
    return list;
}

void shuffle_decks(Rng& rng, std::span<Card> cards) {
    // Card 37 gets value 37 / 4 + 2 = 11 and suit 1, the jack of hearts; card 52 starts the next
    // deck.
    for (size_t i = 0; i < cards.size(); ++i)
        cards[i] = {static_cast<uint8_t>(i % 52 / 4 + 2), static_cast<uint8_t>(i % 4)};
    for (size_t i = cards.size() - 1; i > 0; --i) {
        // The range includes `i`, so a card may stay in place.
        const int other = rng.whole(0, static_cast<int>(i));
        std::swap(cards[i], cards[static_cast<size_t>(other)]);
    }
}

} // namespace quorvane
