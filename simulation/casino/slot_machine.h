// The slot machine: five reels, three rows, twenty paylines, and pay tables whose return is exactly what they state.
#pragma once

#include "base/table.h"
#include "simulation/state/game.h"

#include <array>
#include <optional>
#include <string_view>
#include <vector>

namespace quorvane {

// Symbols are positions in this table; the wild, the last one, stands in for any other.
struct SlotSymbol {
    std::string_view id;
    std::string_view name;
    std::array<int, 5> weights{}; // its share of each reel
};
extern const Table<SlotSymbol> SLOT_SYMBOLS;
inline constexpr int JACKPOT_SYMBOL = 0;
inline constexpr int WILD_SYMBOL = 11;

// By symbol, for runs of 3, 4 and 5, in line bets.
using SlotPays = std::array<std::array<int, 3>, WILD_SYMBOL>;
struct Paytable {
    std::string_view id; // "slots" or "highroller"
    double min_bet = 0;
    double stated_return = 0; // of all stakes
    SlotPays pays{};
};
extern const Table<Paytable> PAYTABLES;
// An unknown mode plays as "slots".
const Paytable& paytable(std::string_view mode);
inline const SlotPays& slot_pays(std::string_view mode) { return paytable(mode).pays; }

using SlotLine = std::array<int, 5>; // a row or a symbol on each reel
using SlotGrid = std::array<std::array<int, 3>, 5>;
extern const std::array<SlotLine, 20> PAYLINES; // rows

struct LineWin {
    int pay = 0; // in line bets
    int symbol = -1;
    int count = 0;
};
LineWin line_win(const SlotLine& symbols, const SlotPays& pays);

struct SpinResult {
    struct Win {
        int line = 0;
        int symbol = 0;
        int count = 0;
        double pay = 0; // dollars
    };

    SlotGrid grid{}; // by reel, the top row first
    std::vector<Win> wins;
    double bet = 0;
    double payout = 0;
    double net = 0;
    std::string_view kind = "nothing"; // or "win" or "jackpot"
};

int _draw_symbol(Game& game, int reel);
// What a grid pays on this stake.
SpinResult _price_grid(const SlotGrid& grid, std::string_view mode, double stake);
// Nothing when refused: a stake below the mode's least, or a pocket that cannot pay it.
std::optional<SpinResult> spin(Game& game, int unit_id, std::string_view mode, double bet, int rival = -1);

} // namespace quorvane
