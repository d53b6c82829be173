/*
 * Pins down the exact text that the formatters give for amounts, prices and counts, and the labels
 * of plots. The rows sit mostly at edges: where the unit changes, where rounding carries into a
 * further digit, and at negative or undefined numbers.
 */
#include "simulation/state/format.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace quorvane;

TEST(Format, writes_amounts_the_same_way_everywhere) {
    struct {
        // A plain function pointer lets formatters with different rules share one table.
        std::string (*format)(double);
        double value;
        const char* text;
    } const cases[] = {
        {fmt_money, 1234567, "$1,234,567"},
        {fmt_money, -2.5e9, "-$2.50B"},
        {fmt_money, -1234.5, "-$1,235"},
        {fmt_money, -0.4, "-$0"},
        {fmt_money, 0, "$0"},
        {fmt_money, 999'999'999'999, "$1000.00B"},
        {fmt_money, 1.5e15, "$1500.00T"},
        {fmt_money, std::nan(""), "$0"},
        {fmt_money_short, 9999.5, "$10,000"},
        {fmt_money_short, 10000, "$10K"},
        {fmt_money_short, 12500, "$12K"},
        {fmt_money_short, -12500, "-$12K"},
        {fmt_money_short, 999'999, "$1000K"},
        {fmt_money_short, 999'999'999, "$1000.00M"},
        {fmt_money_short, 1.5e15, "$1.50Q"},
        {fmt_money_full, -1e20, "-$100,000,000,000,000,000,000"},
        {fmt_money_words, 2'500'000, "$2.50 Million"},
        {fmt_money_words, 999'999, "$999,999"},
        {fmt_int, -0.2, "-0"},
        {fmt_int, 100'000, "100,000"},
        {fmt_price, 999.994, "$999.99"},
        {fmt_price, 999.999, "$1000.00"},
        {fmt_price, 1000, "$1,000"},
        {fmt_price, -5, "$-5.00"},
        {fmt_count, 999.9, "999"},
        {fmt_count, 999'999, "1000K"},
        {fmt_count, 1'260'000, "1.3M"},
        {fmt_count, -7, "0"},
        {fmt_fans, 1'234'567.9, "1,234,567"},
    };
    // The unit is picked before rounding, so 999,999 reads $1000K and does not move up to
    // millions. Counts and fans cut the fraction off where money rounds it.
    for (const auto& c : cases) EXPECT_EQ(c.format(c.value), c.text) << c.value;
}

// The second city starts at plot 225 and has 60 columns. Plot 225 + 86 is therefore row 2, column
// 27, and after Z the letters go on with AA.
TEST(Format, names_plots_inside_their_own_city) {
    Game game;
    game.cities.resize(2);
    game.cities[1].first_plot = 225;
    game.cities[1].cols = 60;
    game.plots.resize(225 + 600);
    for (size_t i = 225; i < game.plots.size(); ++i) game.plots[i].city = 1;
    EXPECT_EQ(plot_label(game, 0), "A1");
    EXPECT_EQ(plot_label(game, 15), "A2");
    EXPECT_EQ(plot_label(game, 225), "A1");
    EXPECT_EQ(plot_label(game, 225 + 26 + 60), "AA2");
    EXPECT_EQ(plot_label(game, 225 + 52), "BA1");
    EXPECT_EQ(plot_label(game, -1), "A1");
}
