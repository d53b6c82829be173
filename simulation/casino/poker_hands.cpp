/*
 * Ranks poker cards by grouping them by value and packing the result into one integer that plain
 * comparison can order. read() is the shared base: it sorts up to five cards into groups and finds
 * their rank, and the pay row, the number and the words are all drawn from that. For more than
 * five cards best_choice tries each five and keeps the highest number, which holdem_best turns
 * into a named hand and _holdem_strength into a figure from 0 to 1. Only dealing a deck touches
 * the game, through its random generator.
 */
#include "simulation/casino/poker_hands.h"

#include "base/text.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <string_view>

namespace quorvane {

namespace {

// The order matters: a rank leads the number from poker_value and is the index into the pay keys
// and the strength ladder, so a changed entry must be matched in both.
enum Rank { HIGH_CARD, PAIR, TWO_PAIR, TRIPS, STRAIGHT, FLUSH, FULL_HOUSE, QUADS, STRAIGHT_FLUSH };

constexpr int ACE = 14;
constexpr int JACK = 11;
constexpr int BASE = 15; // one digit of a hand's value holds any card
// 15 to the fifth, 759375, leaves room for five card digits below the rank, so no side card can
// lift a hand into the next rank.
constexpr int RANK_UNIT = BASE * BASE * BASE * BASE * BASE;

struct Group {
    int count = 0;
    int value = 0;
};

// What up to five cards have in common.
struct Reading {
    Rank rank = HIGH_CARD;
    std::array<Group, 5> groups{}; // the most of a kind first, then the highest
    int top = 0;                   // the highest card; the five where the ace plays low
};

// The high card of five in a row, or 0.
int straight_to(const std::array<Group, 5>& groups) {
    const int high = groups[0].value;
    // A fifth group exists only when five cards all differ, so a pair or a missing card ends it
    // here.
    if (groups[4].count != 1) return 0;
    if (high - groups[4].value == 4) return high;
    // The low straight sorts as 14, 5, 4, 3, 2. With five different values, a 5 in second place
    // leaves only 4, 3 and 2 for the rest.
    return high == ACE && groups[1].value == 5 ? 5 : 0;
}

// Tests the better ranks first, since one hand can meet several: a full house also holds three of
// a kind, and a straight flush is both of its parts.
Rank rank_of(const std::array<Group, 5>& groups, bool flush, bool straight) {
    if (flush && straight) return STRAIGHT_FLUSH;
    if (groups[0].count == 4) return QUADS;
    if (groups[0].count == 3 && groups[1].count == 2) return FULL_HOUSE;
    if (flush) return FLUSH;
    if (straight) return STRAIGHT;
    if (groups[0].count == 3) return TRIPS;
    if (groups[0].count == 2) return groups[1].count == 2 ? TWO_PAIR : PAIR;
    return HIGH_CARD;
}

// Takes at most five cards, as there is no slot for a sixth value. Each card joins its group or
// the first empty slot, and the grown group then moves up past those it now beats. King, 9, 9
// first gives one 13 and one 9; the second 9 puts the pair ahead of the king.
Reading read(std::span<const Card> cards) {
    Reading reading;
    auto& groups = reading.groups;
    bool one_suit = true;
    for (const Card card : cards) {
        one_suit &= card.suit == cards.front().suit;
        reading.top = std::max<int>(reading.top, card.value);
        size_t at = 0;
        while (groups[at].count > 0 && groups[at].value != card.value) ++at;
        Group grown{groups[at].count + 1, card.value};
        for (; at > 0 && (groups[at - 1].count < grown.count ||
                          (groups[at - 1].count == grown.count && groups[at - 1].value < grown.value));
             --at)
            groups[at] = groups[at - 1];
        groups[at] = grown;
    }
    const int straight = straight_to(groups);
    // Lowers the top from 14 to 5 when the ace plays low, so that this straight loses to one that
    // is six high.
    if (straight) reading.top = straight;
    // Fewer than five cards of one suit make no flush.
    reading.rank = rank_of(groups, cards.size() == 5 && one_suit, straight > 0);
    return reading;
}

struct Choice {
    int value = -1;
    std::array<Card, 5> five{};
};

// Tries every five of up to seven cards, 21 choices at most, and ignores cards beyond the seventh.
// With fewer than five cards no loop body runs and the value stays -1. On a tie the first five
// found stays; hole cards lead the array, so they are preferred to equal cards on the board.
Choice best_choice(std::span<const Card> hole, std::span<const Card> board) {
    std::array<Card, 7> cards{};
    size_t n = 0;
    for (const auto& part : {hole, board})
        for (const Card card : part)
            if (n < cards.size()) cards[n++] = card;
    Choice best;
    for (size_t a = 0; a + 4 < n; ++a)
        for (size_t b = a + 1; b + 3 < n; ++b)
            for (size_t c = b + 1; c + 2 < n; ++c)
                for (size_t d = c + 1; d + 1 < n; ++d)
                    for (size_t e = d + 1; e < n; ++e) {
                        const std::array five = {cards[a], cards[b], cards[c], cards[d], cards[e]};
                        const int value = poker_value(five);
                        if (value > best.value) best = {value, five};
                    }
    return best;
}

std::string_view one(int value) {
    static constexpr std::array<std::string_view, 13> WORDS = {
        "Two", "Three", "Four", "Five", "Six", "Seven", "Eight", "Nine", "Ten", "Jack", "Queen", "King", "Ace"};
    return value < 2 || value > ACE ? "?" : WORDS[static_cast<size_t>(value - 2)];
}

std::string several(int value) {
    return value < 2 || value > ACE ? "?" : std::string(one(value)) + (value == 6 ? "es" : "s");
}

// Before the flop.
double strength_of(Card first, Card second) {
    const auto share = [](int value) { return (value - 2) / 12.0; };
    // A pair of aces makes 0.45 + 0.35 + 0.2 = 1, a pair of twos 0.35, and a suited ace and king
    // 0.45 + 0.08 + 0.06 = 0.59. The ace counts high only, so ace and two gain nothing for being
    // close.
    double strength = share(std::max(first.value, second.value)) * 0.45;
    const int apart = std::abs(first.value - second.value);
    if (apart == 0) strength += 0.35 + share(first.value) * 0.2;
    if (first.suit == second.suit) strength += 0.08;
    if (apart == 1 || apart == 2) strength += 0.06;
    return std::clamp(strength, 0.0, 1.0);
}

} // namespace

Deck _poker_deck(Game& game) {
    Deck deck;
    shuffle_decks(game._rng, deck.cards);
    return deck;
}

const Db::PokerPay& poker_score(std::span<const Card> five) {
    static constexpr std::array<std::string_view, 9> KEYS = {
        "nothing", "jacks", "two_pair", "trips", "straight", "flush", "full_house", "quads", "straight_flush"};
    const Reading reading = read(five);
    // A pair of tens pays as nothing; jacks are the lowest pair with a row of its own.
    if (reading.rank == PAIR && reading.groups[0].value < JACK) return Db::poker_pay("nothing");
    if (reading.rank == STRAIGHT_FLUSH && reading.top == ACE) return Db::poker_pay("royal");
    return Db::poker_pay(KEYS[reading.rank]);
}

// Needs exactly five cards, or the rank would not land above the fifth digit. A pair of kings with
// ace, 9 and 4 becomes rank 1 followed by the digits 13, 13, 14, 9, 4 in base 15, the pair before
// the side cards.
int poker_value(std::span<const Card> five) {
    const Reading reading = read(five);
    // Only the top card tells straights apart. Spelled out card by card, the ace-low one would
    // lead with 14 and beat a king-high straight.
    if (reading.rank == STRAIGHT || reading.rank == STRAIGHT_FLUSH)
        return reading.rank * RANK_UNIT + reading.top * (RANK_UNIT / BASE);
    int value = reading.rank;
    for (const Group group : reading.groups)
        for (int card = 0; card < group.count; ++card) value = value * BASE + group.value;
    return value;
}

BestHand holdem_best(std::span<const Card> hole, std::span<const Card> board) {
    const Choice best = best_choice(hole, board);
    // Fewer than five cards yield an empty hand without a name.
    if (best.value < 0) return {};
    return {best.value, {best.five.begin(), best.five.end()}, holdem_hand_name(best.five)};
}

std::string holdem_hand_name(std::span<const Card> cards) {
    const Reading reading = read(cards);
    const int first = reading.groups[0].value;
    const int second = reading.groups[1].value;
    switch (reading.rank) {
    case STRAIGHT_FLUSH:
        return reading.top == ACE ? "Royal flush" : fill("Straight flush, %s high", one(reading.top));
    case QUADS:
        return fill("Four of a kind, %s", several(first));
    case FULL_HOUSE:
        return fill("Full house, %s over %s", several(first), several(second));
    case FLUSH:
        return fill("Flush, %s high", one(reading.top));
    case STRAIGHT:
        return fill("Straight, %s high", one(reading.top));
    case TRIPS:
        return fill("Three of a kind, %s", several(first));
    case TWO_PAIR:
        return fill("Two pair, %s and %s", several(first), several(second));
    case PAIR:
        return fill("Pair of %s", several(first));
    case HIGH_CARD:
        break;
    }
    return fill("%s high", one(reading.top));
}

std::string deciding_card(const BestHand& better, const BestHand& other) {
    if (better.name != other.name) return "";
    // Compares the five card digits from the left; the rank above them is equal because the names
    // are. Kings with ace, 9, 4 against kings with ace, 7, 4 first differ in the fourth digit,
    // which gives "Nine".
    for (int unit = RANK_UNIT / BASE; unit > 0; unit /= BASE) {
        const int card = better.value / unit % BASE;
        if (card > other.value / unit % BASE) return std::string(one(card));
    }
    return "";
}

double _holdem_strength(std::span<const Card> hole, std::span<const Card> board) {
    // With fewer than five cards in all, the board is ignored and the first two hole cards decide.
    if (hole.size() + board.size() < 5) return hole.size() < 2 ? 0 : strength_of(hole[0], hole[1]);
    static constexpr std::array<double, 9> LADDER = {0.16, 0.46, 0.64, 0.78, 0.86, 0.91, 0.95, 0.98, 1.0};
    // Dividing drops the card digits and leaves the rank, so a pair of twos and a pair of aces
    // both give 0.46, even when the pair lies on the board.
    return LADDER[static_cast<size_t>(best_choice(hole, board).value / RANK_UNIT)];
}

} // namespace quorvane
