/*
 * Spins the reels and prices what they show. `spin` checks the stake, fills the grid cell by cell
 * with `_draw_symbol`, has `_price_grid` read the paylines through `line_win`, and then settles
 * the total as one bet. Symbols travel as positions in the symbol table, and the pay rows follow
 * the same order.
 */
#include "simulation/casino/slot_machine.h"

#include "base/clamp.h"
#include "base/text.h"
#include "simulation/casino/casino.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"

namespace quorvane {

namespace {

// id, name, weight on each reel
constexpr SlotSymbol SLOT_SYMBOL_ROWS[] = {
    {"seven", "7", {2, 2, 2, 2, 2}},
    {"diamond", "GEM", {3, 3, 3, 3, 3}},
    {"bell", "BELL", {4, 4, 4, 4, 4}},
    {"bar", "BAR", {6, 6, 6, 6, 6}},
    {"crown", "CROWN", {7, 7, 7, 7, 7}},
    {"dice", "DICE", {8, 8, 8, 8, 8}},
    {"cherry", "CHERRY", {10, 10, 10, 10, 10}},
    {"spade", "SPADE", {11, 11, 11, 11, 11}},
    {"heart", "HEART", {11, 11, 11, 11, 11}},
    {"club", "CLUB", {12, 12, 12, 12, 12}},
    {"chip", "CHIP", {12, 12, 12, 12, 12}},
    {"wild", "WILD", {2, 3, 3, 3, 2}},
};

// mode, least stake, stated return, pays by symbol
constexpr Paytable PAYTABLE_ROWS[] = {
    {"slots",
     50'000,
     0.9211,
     {{{140, 550, 2775},
       {110, 420, 1675},
       {85, 280, 1100},
       {55, 170, 650},
       {45, 140, 480},
       {30, 110, 370},
       {30, 85, 280},
       {22, 65, 220},
       {22, 65, 220},
       {19, 55, 170},
       {19, 55, 170}}}},
    {"highroller",
     1'000'000,
     0.9791,
     {{{150, 600, 2950},
       {120, 440, 1775},
       {90, 290, 1175},
       {60, 180, 675},
       {50, 150, 500},
       {35, 120, 390},
       {34, 90, 290},
       {22, 70, 240},
       {22, 70, 240},
       {19, 60, 180},
       {19, 60, 180}}}},
};

// Added up from the rows, so that a changed weight cannot leave a draw out of range. The first and
// last reel come to 88, the three between them to 89.
constexpr std::array<int, 5> REEL_TOTALS = [] {
    std::array<int, 5> totals{};
    for (const SlotSymbol& symbol : SLOT_SYMBOL_ROWS)
        for (size_t reel = 0; reel < totals.size(); ++reel) totals[reel] += symbol.weights[reel];
    return totals;
}();

} // namespace

// The order of the rows matters: `JACKPOT_SYMBOL` and `WILD_SYMBOL` are positions in it, and the
// wild has no pay row of its own.
constinit const Table<SlotSymbol> SLOT_SYMBOLS{SLOT_SYMBOL_ROWS};
constinit const Table<Paytable> PAYTABLES{PAYTABLE_ROWS};

// Each entry names the row to read on each reel, 0 being the top: {0, 1, 2, 1, 0} runs down to the
// bottom of the middle reel and up again.
constinit const std::array<SlotLine, 20> PAYLINES = {{
    {1, 1, 1, 1, 1}, {0, 0, 0, 0, 0}, {2, 2, 2, 2, 2}, {0, 1, 2, 1, 0}, {2, 1, 0, 1, 2},
    {0, 0, 1, 0, 0}, {2, 2, 1, 2, 2}, {1, 2, 2, 2, 1}, {1, 0, 0, 0, 1}, {0, 1, 1, 1, 0},
    {2, 1, 1, 1, 2}, {1, 2, 1, 0, 1}, {1, 0, 1, 2, 1}, {0, 1, 0, 1, 0}, {2, 1, 2, 1, 2},
    {1, 1, 0, 1, 1}, {1, 1, 2, 1, 1}, {0, 2, 0, 2, 0}, {2, 0, 2, 0, 2}, {0, 2, 2, 2, 0},
}};

const Paytable& paytable(std::string_view mode) { return PAYTABLES.row_or(mode, "slots"); }

// Tries each ordinary symbol as the one that the wilds stand for and keeps the dearest run,
// counted from the first reel. In "slots", three wilds, a cherry and a club are four cherries for
// 85 but also three sevens for 140, so the sevens win.
LineWin line_win(const SlotLine& symbols, const SlotPays& pays) {
    LineWin best;
    for (int symbol = 0; symbol < WILD_SYMBOL; ++symbol) {
        size_t run = 0;
        while (run < symbols.size() && (symbols[run] == symbol || symbols[run] == WILD_SYMBOL)) ++run;
        // Also keeps the column below from going negative: runs of 3, 4 and 5 use columns 0, 1 and
        // 2.
        if (run < 3) continue;
        const int pay = pays[static_cast<size_t>(symbol)][run - 3];
        if (pay > best.pay) best = {pay, symbol, static_cast<int>(run)};
    }
    return best;
}

// Takes weights off a number between 1 and the reel's total until nothing is left. On the first
// reel a 6 becomes 4, 1 and then -3, which stops at the bell. The total bounds the draw, so the
// walk ends at the wild at the latest.
int _draw_symbol(Game& game, int reel) {
    const auto at = static_cast<size_t>(reel);
    int left = game._slot_rng.whole(1, REEL_TOTALS[at]);
    int symbol = 0;
    while ((left -= SLOT_SYMBOL_ROWS[symbol].weights[at]) > 0) ++symbol;
    return symbol;
}

SpinResult _price_grid(const SlotGrid& grid, std::string_view mode, double stake) {
    const SlotPays& pays = slot_pays(mode);
    const double line_bet = stake / static_cast<double>(PAYLINES.size());
    SpinResult result{.grid = grid, .bet = stake};
    int multiplier = 0;
    bool jackpot = false;
    for (size_t line = 0; line < PAYLINES.size(); ++line) {
        SlotLine symbols;
        for (size_t reel = 0; reel < symbols.size(); ++reel)
            symbols[reel] = grid[reel][static_cast<size_t>(PAYLINES[line][reel])];
        const LineWin win = line_win(symbols, pays);
        if (win.pay == 0) continue;
        multiplier += win.pay;
        // Wilds count towards it: five of them on a line are priced as five sevens.
        jackpot |= win.symbol == JACKPOT_SYMBOL && win.count == 5;
        result.wins.push_back({static_cast<int>(line), win.symbol, win.count, win.pay * line_bet});
    }
    result.payout = line_bet * multiplier;
    result.net = result.payout - stake;
    // Any paying line makes a "win", even one below the stake: three chips in "slots" bring 19
    // line bets where 20 were staked.
    result.kind = jackpot ? "jackpot" : multiplier > 0 ? "win" : "nothing";
    return result;
}

std::optional<SpinResult> spin(Game& game, int unit_id, std::string_view mode, double bet, int rival) {
    const double stake = spendable(bet, game.personal_cash);
    if (stake <= 0 || stake < paytable(mode).min_bet) return {};
    SlotGrid grid;
    for (size_t reel = 0; reel < grid.size(); ++reel)
        for (int& cell : grid[reel]) cell = _draw_symbol(game, static_cast<int>(reel));
    SpinResult result = _price_grid(grid, mode, stake);
    // The settled amount replaces the priced one, while the wins of the single lines keep what the
    // pay table gave.
    result.payout = _settle_bet(game, unit_id, stake, result.payout, rival);
    result.net = result.payout - stake;
    if (result.kind == "jackpot") push_news(game, fill("You hit the jackpot: %s.", fmt_money(result.payout)));
    game.state_changed.emit();
    return result;
}

} // namespace quorvane
