// The company's bonds, and the founder's venture rounds, prediction markets and video poker.
#pragma once

#include <array>

#include "base/table.h"

namespace quorvane::Db {

// The face amounts that the bond desk offers.
inline constexpr std::array<double, 2> BOND_LOTS = {5'000'000, 25'000'000};
// Share of the run's interest rate that the Treasury pays.
inline constexpr double TREASURY_SPREAD = 0.55;
// What a bond sold early brings of its mark.
inline constexpr double BOND_SELL_HAIRCUT = 0.97;
// What a failed issuer's bonds pay of their face.
inline constexpr double CORP_RECOVERY = 0.4;

struct VentureSector {
    std::string_view name;
    std::array<double, 7> mult{}; // exit multiples of the ticket, from the worst outcome to the best
};
constexpr std::string_view row_id(const VentureSector& sector) { return sector.name; }

extern const Table<VentureSector> VENTURE_SECTORS;

struct VentureStage {
    std::string_view id;
    std::string_view name;
    double ticket = 0;
    int skew = 0;               // added to the outcome step drawn for a stake
    std::array<int, 2> years{}; // least and most until the exit
    std::string_view desc;
};

extern const Table<VentureStage> VENTURE_STAGES;
extern const std::span<const std::string_view> VENTURE_STAGE_ORDER;

// Rounds on the table at once, and the fee on top of a ticket.
inline constexpr int VENTURE_OPEN = 4;
inline constexpr double VENTURE_FEE = 0.02;

struct PredictionKind {
    std::string_view id;
    std::string_view q; // "%s" the subject, if any, then "%s" the month; empty for a world question
    std::string_view desc;
};

extern const Table<PredictionKind> PREDICTION_KINDS;
extern const std::span<const std::string_view> WORLD_QUESTIONS;

// Chance that a new market is a world question.
inline constexpr double WORLD_SHARE = 0.55;
// Markets on the board at once, and the months they may run.
inline constexpr int PREDICTION_OPEN = 5;
inline constexpr std::array<int, 3> PREDICTION_TERMS = {3, 6, 12};
// Lost on each trade; no price of yes leaves the range from floor to ceiling.
inline constexpr double PREDICTION_SPREAD = 0.04;
inline constexpr double PREDICTION_FLOOR = 0.06;
inline constexpr double PREDICTION_CEIL = 0.94;

struct PokerPay {
    std::string_view key;
    std::string_view name;
    double pays = 0; // multiple of the stake that comes back
};
constexpr std::string_view row_id(const PokerPay& hand) { return hand.key; }

// The best hand first.
extern const Table<PokerPay> POKER_PAYS;
inline const PokerPay& poker_pay(std::string_view key) { return POKER_PAYS.row_or(key, "nothing"); }

} // namespace quorvane::Db
