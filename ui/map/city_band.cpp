/*
 * Sums up one city in a card of four captioned figures. Worth and population are worked out here
 * from the game's companies, rivals and plots, while economy and mood both come from a single
 * local economy factor. The figures are turned into text while the card is built, so they show the
 * state of the game at that moment.
 */
#include "ui/map/city_band.h"

#include "base/text.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "ui/kit/kit.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double RIVAL_SHARE = 0.4; // of a rival's worth that its stores stand for
constexpr double PEOPLE = 52;       // for each unit of traffic

// Adds the book value of the companies' units in the city, then a part of each rival's market cap
// by the share of its plots that lie here. A rival worth 1000 with 2 of its 8 plots here adds 1000
// * 0.4 * 2 / 8 = 100.
double city_value(const Game& game, int city) {
    double value = 0;
    for (const Company& company : game.companies)
        for (const Unit& unit : company.units)
            if (city_of_plot(game, unit.plot) == city) value += unit.book;
    std::vector<int> here(game.rivals.size()), everywhere(game.rivals.size());
    for (const Plot& plot : game.plots) {
        if (plot.rival < 0 || plot.rival >= std::ssize(game.rivals)) continue;
        ++everywhere[plot.rival];
        here[plot.rival] += plot.city == city;
    }
    // A rival with a plot here has at least one in `everywhere`, so this test also keeps the
    // division from meeting zero.
    for (size_t i = 0; i < game.rivals.size(); ++i)
        if (here[i]) value += rival_market_cap(game.rivals[i]) * RIVAL_SHARE * here[i] / everywhere[i];
    return value;
}

double population(const Game& game, const City& city) {
    double traffic = 0;
    // Cut at the end of the game's plots, in case the city's range reaches past it.
    const int end = std::min<int>(city.first_plot + city.plot_count(), static_cast<int>(game.plots.size()));
    for (int plot = city.first_plot; plot < end; ++plot) traffic += game.plots[plot].traffic;
    return std::trunc(traffic * PEOPLE * city.demand);
}

} // namespace

void build_city_band(Control* into, const Game& game, int city, int columns) {
    if (city < 0 || city >= std::ssize(game.cities)) return;
    using namespace Ui;
    Column* card = Ui::card();
    into->add(card_root(card));
    Grid* figures = card->add(grid(columns, 20)); // wider than between words: "City value", "Population"
    const auto figure = [&](std::string_view caption, std::string value, Colour colour) {
        Column* column = figures->add(vbox(2));
        column->add(title(upper(caption), FONT_XS));
        column->add(title(std::move(value), FONT_S, colour));
    };
    figure("City value", fmt_money_short(city_value(game, city)), ACCENT);
    figure("Population", fmt_count(population(game, game.cities[city])), LINK);
    const double local = city_economy(game, city);
    figure("Economy", std::string(city_economy_label(game, city)), local >= 1.012 ? GOOD : local < 0.988 ? BAD : MUTED);
    // Stretches 0.94 to 1.06 onto 0 to 1, so a factor of 1 lands at about 0.5 and takes the dot
    // and WARN.
    const double mood = std::clamp((local - 0.94) / (1.06 - 0.94), 0.0, 1.0);
    const char* glyph = mood < 0.34 ? "▼" : mood < 0.6 ? "·" : "▲";
    figure("Mood", fill("%d%% %s", mood * 100, glyph), mood >= 0.6 ? GOOD : mood < 0.34 ? BAD : WARN);
}

} // namespace quorvane
