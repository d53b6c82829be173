// Known games for tests: a run founded from a seed, and businesses that stand at once.
#pragma once

#include "simulation/building.h"
#include "simulation/new_game.h"
#include "simulation/slots.h"
#include "simulation/stock.h"
#include "simulation/world.h"

#include <gtest/gtest.h>

#include <string>
#include <string_view>

namespace quorvane {

inline void found(Game& game, std::string_view difficulty = "standard", int64_t seed = 7) {
    game.difficulty = difficulty;
    new_game(game, seed);
    game.configured = true;
    game.no_autosave = true;
}

inline Game founded(std::string_view difficulty = "standard", int64_t seed = 7) {
    Game game;
    found(game, difficulty, seed);
    return game;
}

// Builds for the player on the first free plot of a city, the price given. Every slot takes `line`, if there is one.
// The reference holds until the next unit is built.
inline Unit& built(Game& game, std::string_view building_type, std::string_view line = {}, int city = 0) {
    int plot = city_plot_range(game, city);
    while (!game.plots.at(static_cast<size_t>(plot)).is_free()) ++plot;
    game.player().cash += build_cost(game, building_type, plot);
    const int id = build(game, building_type, plot);
    EXPECT_GE(id, 0) << building_type << ": " << build_block(game, building_type, plot);
    Unit& unit = *get_unit(game, id);
    if (!line.empty())
        for (size_t slot = 0; slot < unit.slots.size(); ++slot) assign_slot(game, id, static_cast<int>(slot), line);
    return unit;
}

// All that a run's outcome rests on, as text: two equal texts are two equal runs.
inline std::string state_of(const Game& game) {
    std::string text;
    const auto add = [&](const auto& value) { FieldWriter::write(text, value); };
    add(game.companies);
    for (const Company& co : game.companies) {
        add(co.stock);
        for (const auto* list : {&co.tech, &co.brand, &co.ad_budget, &co.used}) add(*list);
        for (const auto* list : {&co.ad_manual, &co.auto_buy, &co.auto_sell}) text.append(list->begin(), list->end());
    }
    add(game.rivals);
    add(game.cities);
    add(game.plots);
    add(game.countries_open);
    for (const auto* list : {&game.market_price, &game.share_of_market, &game._market_flow, &game._market_pressure})
        add(*list);
    for (const double number : {game.personal_cash, game.salary, game.economy, game._econ_drift, game.tax_heat,
                                game._taxable_personal, game._taxable_gains})
        add(number);
    add(game.bonds);
    add(game.films);
    add(game.headlines);
    add(game.timeline);
    add(game.inventions);
    add(game.luxuries);
    add(game.coins);
    add(game.pennies);
    add(game.forex);
    add(game._event_cooldown);
    add(game.predictions);
    add(game.vc_rounds);
    add(game.venture_book);
    add(game._magnates);
    add(game.trophies);
    add(game.yearbooks);
    for (const Rng* rng : {&game._rng, &game._film_rng, &game._penny_rng, &game._fx_rng, &game._slot_rng})
        text += std::to_string(rng->state()) + ' ';
    return text;
}

} // namespace quorvane
