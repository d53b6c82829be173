// Every hand of five, the order of hands, their names, and how strong two cards look.
#include "scene.h"
#include "simulation/casino/poker_hands.h"

#include <algorithm>
#include <array>

namespace quorvane {
namespace {

// Scores poker hands over the whole deck and then checks chosen ones for order, names, tie-breaks
// and strength. A hand's value is its category, 0 for a high card to 8 for a straight flush, times
// this constant, plus up to five ranks as digits in base 15; the constant is 15 to the fifth.
// Comparing two hands is therefore comparing two integers. The text cases go through to_cards
// before they are scored.
constexpr int CATEGORY = 759'375; // of a hand's value

TEST(PokerHands, every_hand_of_the_deck_is_scored) {
    std::array<Card, 52> deck;
    // Ranks run from 2 to 14, the ace being high, with four suits to each.
    for (size_t i = 0; i < deck.size(); ++i) deck[i] = {static_cast<uint8_t>(i / 4 + 2), static_cast<uint8_t>(i % 4)};
    std::array<int, 10> rows{};
    std::array<int, 9> categories{};
    // One flag for each possible value; a category above 8 would fall outside.
    std::vector<bool> seen(9 * CATEGORY);
    // Rising indices visit each of the 2,598,960 hands once.
    for (size_t a = 0; a < 52; ++a)
        for (size_t b = a + 1; b < 52; ++b)
            for (size_t c = b + 1; c < 52; ++c)
                for (size_t d = c + 1; d < 52; ++d)
                    for (size_t e = d + 1; e < 52; ++e) {
                        const std::array hand = {deck[a], deck[b], deck[c], deck[d], deck[e]};
                        // poker_score returns a reference into the pay table, so the distance from
                        // its first row is the row's number. A returned copy would make this
                        // subtraction meaningless.
                        ++rows[static_cast<size_t>(&poker_score(hand) - &Db::POKER_PAYS.at(0))];
                        const auto value = static_cast<size_t>(poker_value(hand));
                        ++categories[value / CATEGORY];
                        seen[value] = true;
                    }
    // From the royal flush down; pairs of jacks or better are 4 of 13.
    const std::array<int, 10> paid = {4, 36, 624, 3'744, 5'108, 10'200, 54'912, 123'552, 337'920, 2'062'860};
    EXPECT_EQ(rows, paid);
    // From the high card up.
    const std::array<int, 9> counted = {1'302'540, 1'098'240, 123'552, 54'912, 10'200, 5'108, 3'744, 624, 40};
    EXPECT_EQ(categories, counted);
    EXPECT_EQ(std::ranges::count(seen, true), 7'462) << "hands that differ in more than suits";
}

TEST(PokerHands, have_an_order_and_names) {
    // From the best to the worst.
    struct Case {
        const char* hand;
        int value; // 0 where only the order matters
        const char* name;
    };
    const Case cases[] = {
        {"10S JS QS KS AS", 6'783'750, "Royal flush"},
        {"5H 6H 7H 8H 9H", 6'530'625, "Straight flush, Nine high"},
        {"AH 2H 3H 4H 5H", 0, "Straight flush, Five high"},
        {"7S 7H 7D 7C 2S", 0, "Four of a kind, Sevens"},
        {"9S 9H 9D 5C 5S", 5'044'355, "Full house, Nines over Fives"},
        {"2D 5D 9D JD KD", 0, "Flush, King high"},
        {"2S 3H 4D 5C 6S", 3'341'250, "Straight, Six high"},
        {"AS 2H 3D 4C 5S", 3'290'625, "Straight, Five high"},
        {"6S 6H 6D 3C 8S", 0, "Three of a kind, Sixes"},
        {"KS KH 4D 4C 8S", 0, "Two pair, Kings and Fours"},
        {"AS AH KD 4C 8S", 0, "Pair of Aces"},
        {"AS AH QD JC 10S", 0, "Pair of Aces"},
        {"KS KH 7D 4C 3S", 1'463'013, "Pair of Kings"},
        {"3S 3H 7D 4C KS", 0, "Pair of Threes"},
        {"AS JH 8D 6C 3S", 747'768, "Ace high"},
    };
    // Starts above the greatest possible value, so the first case passes; each later one must be
    // strictly lower.
    int last = 9 * CATEGORY;
    for (const Case& c : cases) {
        const auto hand = to_cards(c.hand);
        const int value = poker_value(hand);
        EXPECT_LT(value, last) << c.hand;
        // Kings with 7, 4 and 3 give 759,375 + 13 * 50,625 + 13 * 3,375 + 7 * 225 + 4 * 15 + 3 =
        // 1,463,013. A straight adds its high card alone, so with an ace below the two it counts
        // 5: 4 * 759,375 + 5 * 50,625 = 3,290,625.
        EXPECT_TRUE(c.value == 0 || value == c.value) << c.hand << " is " << value;
        EXPECT_EQ(holdem_hand_name(hand), c.name);
        last = value;
    }
    // Two cards have a name as well, before there is any board.
    EXPECT_EQ(holdem_hand_name(to_cards("9S 9H")), "Pair of Nines");
    EXPECT_EQ(holdem_hand_name(to_cards("AS KS")), "Ace high");
}

TEST(PokerHands, the_best_five_of_seven_count) {
    const BestHand best = holdem_best(to_cards("AS AH KD KC AD 2S 7H"));
    EXPECT_EQ(best.name, "Full house, Aces over Kings");
    EXPECT_EQ(best.five, to_cards("AS AH KD KC AD"));
    EXPECT_EQ(best.value, holdem_best(to_cards("AC AH KS KH AD QS JH")).value) << "the other cards break no tie";
    // Fewer than five cards make no hand: -1 ranks below every real value.
    EXPECT_EQ(holdem_best(to_cards("AS AH AD AC")).value, -1);
    EXPECT_EQ(holdem_best(to_cards("AS AH AD AC")).name, "");
}

TEST(PokerHands, the_card_beside_them_decides_between_hands_of_one_name) {
    struct Case {
        const char* better;
        const char* other;
        const char* card;
    };
    for (const Case& c :
         {Case{"AS AH KD 7C 2S", "AD AC QD JC 9S", "King"}, Case{"AS AH KD 7C 3S", "AD AC KC 7D 2S", "Three"},
          Case{"AS QS 9S 4S 2S", "AH JH 9H 4H 2H", "Queen"}, Case{"AS AH KD 7C 2S", "KS KC QD JC 9S", ""},
          Case{"AS AH KD 7C 2S", "AD AC KC 7D 2H", ""}})
        EXPECT_EQ(deciding_card(holdem_best(to_cards(c.better)), holdem_best(to_cards(c.other))), c.card) << c.better;
}

TEST(PokerHands, look_as_strong_as_they_are) {
    struct Case {
        const char* hole;
        const char* board;
        double strength;
    };
    for (const Case& c : {Case{"AS AH", "", 1.0},
                          {"KS KH", "", 0.9458},
                          {"2S 2H", "", 0.35},
                          {"AS KS", "", 0.59},
                          {"AS KH", "", 0.51},
                          {"QS JS", "", 0.515},
                          {"7S 2H", "", 0.1875},
                          {"7S 2H", "9D JC KS", 0.16},
                          {"7S 2H", "7D JC KS", 0.46},
                          {"7S 2H", "7D 2C KS QD", 0.64},
                          {"2S 3S", "4S 5S 6S KD KH", 1.0}})
        EXPECT_NEAR(_holdem_strength(to_cards(c.hole), to_cards(c.board)), c.strength, 5e-5)
            << c.hole << ", " << c.board;
}

} // namespace
} // namespace quorvane
