// The films in circulation, which every cinema may show, and the cinemas.
#pragma once

#include "simulation/state/business_state.h"
#include "simulation/state/game.h"

#include <string_view>
#include <vector>

namespace quorvane {

void _release_film(Game& game, int age = 0);
void _tick_film_slate(Game& game);
// Null where there is none.
const Film* film_by_id(const Game& game, std::string_view id);
// Those that cinemas can still book, the oldest first.
std::vector<const Film*> live_films(const Game& game);

void _tick_cinema_unit(Game& game, Company& co, Unit& unit);

} // namespace quorvane
