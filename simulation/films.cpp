/*
 * Keeps the game without films: lookups give null or an empty list, and the other calls change
 * nothing.
 */
#include "simulation/films.h"

namespace quorvane {

void _release_film(Game&, int) {}
void _tick_film_slate(Game&) {}
const Film* film_by_id(const Game&, std::string_view) { return nullptr; }
std::vector<const Film*> live_films(const Game&) { return {}; }
void _tick_cinema_unit(Game&, Company&, Unit&) {}

} // namespace quorvane
