// Roulette with a single zero: every bet returns 36/37 of its stake on average.
#pragma once

#include "base/table.h"
#include "simulation/state/game.h"

#include <optional>
#include <string_view>

namespace quorvane {

inline constexpr int ROULETTE_POCKETS = 37; // 0 to 36

struct RouletteBet {
    std::string_view key;
    std::string_view name;
    int pays = 0; // to 1
    std::string_view chance;
};
constexpr std::string_view row_id(const RouletteBet& bet) { return bet.key; }
extern const Table<RouletteBet> ROULETTE_BETS;

struct RouletteResult {
    int number = 0;
    bool red = false;
    double bet = 0;
    double payout = 0;
    double net = 0;
    bool won = false;
};

bool roulette_is_red(int number);
// Never on zero: only `roulette` itself knows the straight bet that wins there.
bool _roulette_wins(std::string_view bet_type, int number, int pick);
// Only the "straight" bet reads the pick. Nothing when refused.
std::optional<RouletteResult> roulette(Game& game, int unit_id, std::string_view bet_type, double bet, int pick = 0,
                                       int rival = -1);

} // namespace quorvane
