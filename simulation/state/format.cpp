/*
 * Money goes through one path: a table gives the largest scale that the amount reaches, amounts
 * below all scales are written out in groups, and the sign goes before the currency mark. An
 * amount that isn't finite comes out as zero. Plot labels turn a position in the game's one list
 * of plots into column letters and a row number within the plot's city.
 */
#include "simulation/state/format.h"

#include "base/text.h"
#include "catalogue/title.h"
#include "catalogue/world.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

struct Scale {
    double from;
    const char* unit;
};

// Digits in groups of three. Rounded as a double, for an amount may be beyond any whole-number type.
std::string grouped(double magnitude) {
    if (!std::isfinite(magnitude)) return "0";
    std::string digits = fill("%.0f", std::round(std::abs(magnitude)));
    // Works from the right, so that a comma put in doesn't shift the places still to come: 1234567
    // becomes 1234,567 and then 1,234,567. Stopping above 0 avoids a leading comma. The sign was
    // dropped before, so callers add it.
    for (int at = static_cast<int>(digits.size()) - 3; at > 0; at -= 3) digits.insert(at, ",");
    return digits;
}

const char* sign_of(double v) { return std::isfinite(v) && v < 0 ? "-" : ""; }

std::string signed_money(double v, const std::string& magnitude) {
    std::string text(sign_of(v));
    text += Db::CURRENCY;
    return text += magnitude;
}

// The first scale that the magnitude reaches; none for what is written out.
template <size_t N> const Scale* scale_of(const Scale (&scales)[N], double v) {
    if (!std::isfinite(v)) return nullptr;
    // The first match wins, so each table must run from the largest scale down; with billions
    // first, a trillion would read as 1000.00B.
    const auto reached =
        std::find_if(std::begin(scales), std::end(scales), [&](const Scale& s) { return std::abs(v) >= s.from; });
    return reached == std::end(scales) ? nullptr : reached;
}

// With LONG, -2.5e9 gives -$2.50B, while 999,999,999 reaches no scale and is written out.
template <size_t N> std::string scaled_money(const Scale (&scales)[N], double v) {
    const Scale* scale = scale_of(scales, v);
    return signed_money(v, scale ? fill("%.2f", std::abs(v) / scale->from) + scale->unit : grouped(v));
}

constexpr Scale LONG[] = {{1e12, "T"}, {1e9, "B"}};
constexpr Scale SHORT[] = {{1e15, "Q"}, {1e12, "T"}, {1e9, "B"}, {1e6, "M"}};
constexpr Scale WORDS[] = {{1e12, " Trillion"}, {1e9, " Billion"}, {1e6, " Million"}};

} // namespace

std::string fmt_money(double v) { return scaled_money(LONG, v); }

std::string fmt_money_short(double v) {
    const double a = std::abs(v);
    // SHORT has no entry for thousands, so they are handled here, without decimals. 12,345 becomes
    // $12K, but 9,999 stays $9,999.
    if (a >= 10'000 && a < 1e6) return signed_money(v, fill("%.0fK", a / 1000));
    return scaled_money(SHORT, v);
}

std::string fmt_money_full(double v) { return signed_money(v, grouped(v)); }

std::string fmt_money_words(double v) { return scaled_money(WORDS, v); }

std::string fmt_int(double v) { return sign_of(v) + grouped(v); }

std::string fmt_price(double v) {
    if (!std::isfinite(v)) v = 0;
    return std::string(Db::CURRENCY) + (v >= 1000 ? grouped(v) : fill("%.2f", v));
}

std::string fmt_count(double n) {
    // Negative counts become 0, and so does NaN, which fails the comparison.
    n = n > 0 && std::isfinite(n) ? n : 0;
    if (n >= 1e9) return fill("%.1fB", n / 1e9);
    if (n >= 1e6) return fill("%.1fM", n / 1e6);
    if (n >= 1000) return fill("%.0fK", n / 1000);
    return fill("%d", n);
}

// Rounds down first, because `grouped` rounds to nearest: 999.7 fans read 999, not 1,000.
std::string fmt_fans(double n) { return grouped(n > 0 && std::isfinite(n) ? std::floor(n) : 0); }

std::string date_text(int year, int month) {
    static constexpr const char* MONTHS[] = {"Jan", "Feb", "Mar", "Apr", "May", "Jun",
                                             "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"};
    // A month outside 1 to 12 takes the nearest end instead of reading past the table.
    return fill("%s %d", MONTHS[std::clamp(month, 1, 12) - 1], year);
}

std::string date_string(const Game& game) { return date_text(game.year, game.month); }

// An unknown plot is counted as if in the first city, and without a valid city the default grid
// width serves. In a city 30 columns wide, the plot 357 places after its first has column 27 and
// row 11, both from zero, which gives AB12. Two letters last for 702 columns.
std::string plot_label(const Game& game, int index) {
    const bool known = index >= 0 && index < static_cast<int>(game.plots.size());
    const int city_index = known ? game.plots[index].city : 0;
    const bool placed = city_index >= 0 && city_index < static_cast<int>(game.cities.size());
    const int cols = std::max(placed ? game.cities[city_index].cols : Db::GRID_W, 1);
    const int local = std::max(index - (placed ? game.cities[city_index].first_plot : 0), 0);
    const int col = local % cols;
    std::string letters;
    if (col >= 26) letters += static_cast<char>('A' + col / 26 - 1);
    letters += static_cast<char>('A' + col % 26);
    return fill("%s%d", letters, local / cols + 1);
}

std::string place_label(const Game& game, int index) {
    const bool known = index >= 0 && index < static_cast<int>(game.plots.size());
    // A negative city becomes a huge number here, so the one size test below rejects it too.
    const auto city = static_cast<size_t>(known ? game.plots[static_cast<size_t>(index)].city : 0);
    const bool named = city < game.cities.size() && !game.cities[city].name.empty();
    return plot_label(game, index) + (named ? ", " + game.cities[city].name : "");
}

} // namespace quorvane
