// The slot machine pays exactly what its tables state: every combination is walked, none is sampled.
#include "scene.h"
#include "simulation/casino/slot_machine.h"

#include <array>
#include <cmath>
#include <cstdint>

namespace quorvane {
namespace {

// The symbol's weight as a share of all weights on that reel: 2 out of 50 would be 0.04. The same
// symbol can have another chance on another reel.
double chance(int symbol, size_t reel) {
    double total = 0;
    for (const SlotSymbol& row : SLOT_SYMBOLS) total += row.weights[reel];
    return SLOT_SYMBOLS.at(static_cast<size_t>(symbol)).weights[reel] / total;
}

// Calls `visit(symbols, chance)` for every line that the reels can show.
template <class Visit> void walk_lines(Visit visit) {
    SlotLine line{};
    // A lambda cannot name itself, so it is handed to itself as `self`. Each level sets one reel
    // and multiplies its chance in. All levels share one `line`, which works because every deeper
    // cell is set anew before a line is visited.
    const auto turn = [&](const auto& self, size_t reel, double so_far) -> void {
        if (reel == line.size()) return visit(line, so_far);
        for (line[reel] = 0; line[reel] <= WILD_SYMBOL; ++line[reel])
            self(self, reel + 1, so_far * chance(line[reel], reel));
    };
    turn(turn, 0, 1.0);
}

TEST(SlotMachine, returns_what_it_states) {
    for (const Paytable& machine : PAYTABLES) {
        double returned = 0;
        double jackpot = 0;
        walk_lines([&](const SlotLine& line, double chance) {
            const LineWin win = line_win(line, machine.pays);
            // The mean pay of one line per unit staked on it is also the mean return of the
            // machine: averages add up, even though the lines of a grid share cells.
            returned += chance * win.pay;
            // Four jackpot symbols also win, but only the full five are the jackpot. The expected
            // 3.7e-7 is about one line in 2.7 million.
            if (win.symbol == JACKPOT_SYMBOL && win.count == 5) jackpot += chance;
        });
        EXPECT_NEAR(returned, machine.stated_return, 5e-5) << machine.id;
        EXPECT_NEAR(jackpot, 3.7e-7, 5e-9) << machine.id;
    }
}

// A line pays from its first three cells on. For every first and second reel, the cells of the third are free of each
// other, so the walk is exact without visiting all grids.
TEST(SlotMachine, pays_on_more_than_a_quarter_of_spins) {
    constexpr int SYMBOLS = WILD_SYMBOL + 1;
    // The symbols of the third cell that complete a line, as bits.
    std::array<std::array<uint32_t, SYMBOLS>, SYMBOLS> completes{};
    // The last two cells are -1, which matches no symbol, so any pay found here comes from the
    // first three cells alone.
    for (int a = 0; a < SYMBOLS; ++a)
        for (int b = 0; b < SYMBOLS; ++b)
            for (int c = 0; c < SYMBOLS; ++c)
                if (line_win({a, b, c, -1, -1}, slot_pays("slots")).pay > 0)
                    completes[static_cast<size_t>(a)][static_cast<size_t>(b)] |= 1u << c;
    // Indexed by a set of symbols. The empty set is always missed, so its entry is 1, and the set
    // of all symbols can't be missed, so its entry stays 0.
    std::array<double, 1 << SYMBOLS> missed{}; // the chance that the third cell shows none of the bits
    for (uint32_t bits = 0; bits < missed.size(); ++bits)
        for (int c = 0; c < SYMBOLS; ++c)
            if (!(bits >> c & 1)) missed[bits] += chance(c, 2);

    // The three cells that one reel shows, and the chance of seeing just these. They are drawn
    // independently, so their chances multiply.
    struct Reel {
        std::array<size_t, 3> cells{};
        double chance = 1;
    };
    const auto reels = [](size_t reel) {
        std::vector<Reel> all;
        // Reads `i` as a number of three digits in base SYMBOLS, one digit for each cell, so each
        // combination comes up exactly once.
        for (int i = 0; i < SYMBOLS * SYMBOLS * SYMBOLS; ++i) {
            Reel shown{{static_cast<size_t>(i % SYMBOLS), static_cast<size_t>(i / SYMBOLS % SYMBOLS),
                        static_cast<size_t>(i / SYMBOLS / SYMBOLS)}};
            for (const size_t cell : shown.cells) shown.chance *= chance(static_cast<int>(cell), reel);
            all.push_back(shown);
        }
        return all;
    };
    const std::vector<Reel> second_reels = reels(1);
    double nothing = 0;
    for (const Reel& first : reels(0))
        for (const Reel& second : second_reels) {
            // For each row of the third reel, the symbols that would complete some line there.
            // Lines that meet in the same cell are joined by OR, since it is enough to complete
            // one of them.
            std::array<uint32_t, 3> paying{};
            for (const SlotLine& rows : PAYLINES)
                paying[static_cast<size_t>(rows[2])] |=
                    completes[first.cells[static_cast<size_t>(rows[0])]][second.cells[static_cast<size_t>(rows[1])]];
            // With the first two reels fixed, a spin pays nothing only if all three cells miss
            // their sets.
            nothing += first.chance * second.chance * missed[paying[0]] * missed[paying[1]] * missed[paying[2]];
        }
    EXPECT_NEAR(1 - nothing, 0.285, 0.001);
}

TEST(SlotMachine, prices_a_line_by_its_best_run) {
    constexpr int SEVEN = JACKPOT_SYMBOL;
    constexpr int HEART = 8;
    constexpr int CLUB = 9;
    constexpr int CHIP = 10;
    constexpr int WILD = WILD_SYMBOL;
    struct Case {
        SlotLine line;
        LineWin win;
    };
    // A wild stands for whatever pays best. Four wilds and a club could be five clubs for 170, but
    // four sevens pay 550. A run has to start on the first reel and ends at the first break, so a
    // heart after the chip adds nothing, and a chip in front leaves no win at all.
    const Case cases[] = {
        {{WILD, WILD, WILD, WILD, WILD}, {2775, SEVEN, 5}}, {{WILD, SEVEN, WILD, SEVEN, WILD}, {2775, SEVEN, 5}},
        {{WILD, WILD, CLUB, CLUB, CLUB}, {170, CLUB, 5}},   {{WILD, WILD, WILD, CLUB, CLUB}, {170, CLUB, 5}},
        {{WILD, WILD, WILD, WILD, CLUB}, {550, SEVEN, 4}},  {{HEART, HEART, HEART, CHIP, HEART}, {22, HEART, 3}},
        {{CHIP, HEART, HEART, HEART, HEART}, {0, -1, 0}},
    };
    for (const Case& c : cases) {
        const LineWin win = line_win(c.line, slot_pays("slots"));
        EXPECT_EQ(win.pay, c.win.pay);
        EXPECT_EQ(win.symbol, c.win.symbol);
        EXPECT_EQ(win.count, c.win.count);
    }
}

TEST(SlotMachine, settles_a_grid_to_the_cent) {
    // Hearts along the top, clubs along the bottom, and nothing that joins them.
    const SlotGrid grid = {{{8, 1, 9}, {8, 2, 9}, {8, 3, 9}, {4, 4, 9}, {5, 5, 5}}};
    // The odd stake puts 50,001 / 20 = 2,500.05 on each line, so rounding to whole dollars would
    // show. The payout is 77 * 2,500.05 = 192,503.85, and the net 142,502.85.
    const SpinResult result = _price_grid(grid, "slots", 50'001);
    ASSERT_EQ(result.wins.size(), 2u);
    EXPECT_EQ(result.wins[0].line, 1);
    EXPECT_NEAR(result.wins[0].pay, 22 * 2500.05, 0.005);
    EXPECT_EQ(result.wins[1].line, 2);
    EXPECT_NEAR(result.payout, (22 + 55) * 2500.05, 0.005);
    EXPECT_NEAR(result.net, result.payout - 50'001, 0.005);
    EXPECT_EQ(result.kind, "win");
}

TEST(SlotMachine, each_pays_by_its_own_table) {
    Game game = founded();
    // Enough that no spin is refused for lack of money, as the result is read without asking
    // whether there is one.
    game.personal_cash = 1e12;
    for (const Paytable& machine : PAYTABLES)
        for (int spins = 0; spins < 200; ++spins) {
            const auto result = spin(game, -1, machine.id, 1e6);
            int pays = 0;
            for (const SlotLine& rows : PAYLINES) {
                SlotLine line{};
                for (size_t reel = 0; reel < line.size(); ++reel)
                    line[reel] = result->grid[reel][static_cast<size_t>(rows[reel])];
                // Priced again from the grid shown, with this machine's own table. Using another
                // machine's table would break the sum below.
                pays += line_win(line, machine.pays).pay;
            }
            ASSERT_NEAR(result->payout, pays * 1e6 / 20, 0.005) << machine.id;
        }
}

TEST(SlotMachine, takes_stakes_from_the_least_to_the_whole_pocket) {
    Game game = founded();
    struct Case {
        const char* mode;
        double bet;
        double pocket;
        double stake; // 0 when refused
    };
    // A bet above the pocket is cut down to it, while one below the machine's least is refused, as
    // is a pocket that can't cover the least. An unknown mode takes the stakes of the plain slots.
    const Case cases[] = {
        {"slots", 50'000, 1e6, 50'000}, {"slots", 49'999, 1e6, 0},    {"highroller", 1'000, 1e9, 0},
        {"slots", 1e9, 75'000, 75'000}, {"slots", 50'000, 49'999, 0}, {"nothing known", 50'000, 1e6, 50'000},
        {"slots", 50'000, -1e6, 0},     {"slots", -1e9, -1e6, 0},     {"slots", std::nan(""), 1e6, 0}};
    for (const Case& c : cases) {
        game.personal_cash = c.pocket;
        const uint64_t reels = game._slot_rng.state();
        const auto result = spin(game, -1, c.mode, c.bet);
        ASSERT_EQ(result.has_value(), c.stake > 0) << c.mode << " " << c.bet << " of " << c.pocket;
        if (result) {
            EXPECT_EQ(result->bet, c.stake);
            EXPECT_NEAR(game.personal_cash, c.pocket + result->net, 0.005);
        } else {
            EXPECT_EQ(game.personal_cash, c.pocket);
            // A refused spin must not draw either, or it would change the results of the spins
            // after it.
            EXPECT_EQ(game._slot_rng.state(), reels);
        }
    }
}

TEST(SlotMachine, a_jackpot_is_news) {
    Game game = founded();
    game.personal_cash = 1e12;
    // Even a single line would hit about 1.1 times in so many spins, and each spin plays all the
    // paylines. The stakes add up to at most 150 billion, so the pocket can't run dry.
    for (int tries = 0; tries < 3'000'000; ++tries) {
        const auto result = spin(game, -1, "slots", 50'000);
        if (result->kind != "jackpot") continue;
        // At least, not exactly: other lines of the same grid may pay as well. The jackpot line
        // alone brings 2,775 * 2,500 = 6,937,500.
        EXPECT_GE(result->payout, 2775 * 2500);
        EXPECT_NE(game.headlines.front().find("You hit the jackpot: $"), std::string::npos);
        return;
    }
    FAIL() << "no jackpot in three million spins";
}

} // namespace
} // namespace quorvane
