// Baccarat from an endless shoe: the founder only picks a side, the cards follow fixed rules.
#pragma once

#include "simulation/state/game.h"

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

struct BaccaratResult {
    std::vector<int> player; // 1, the ace, to 13, the king, as dealt
    std::vector<int> banker;
    std::string p_suits; // a letter for each card
    std::string b_suits;
    int p_total = 0;
    int b_total = 0;
    std::string_view winner; // "player", "banker" or "tie"
    std::string_view side;
    double bet = 0;
    double payout = 0;
    double net = 0;
};

// What may be backed, and what it wins for each part of the stake: 19 to 20 for the banker.
struct BaccaratSide {
    std::string_view id;
    std::string_view name;
    int wins = 1;
    int of = 1;
};
inline constexpr std::array<BaccaratSide, 3> BACCARAT_SIDES{{
    {"player", "Player", 1, 1},
    {"banker", "Banker", 19, 20},
    {"tie", "Tie", 8, 1},
}};

int bacc_total(const std::vector<int>& cards);
std::string bacc_card_name(int card, char suit); // "10H"

// One coup on "player", "banker" or "tie". Nothing when refused.
std::optional<BaccaratResult> baccarat(Game& game, int unit_id, std::string_view side, double bet, int rival = -1);

} // namespace quorvane
