/*
 * Releases films, ages them and books what they earn on cinema screens. _tick_film_slate() moves
 * the shared list on by a month, and _tick_cinema_unit() looks up each screen's film there by id.
 * A film whose run is over stays listed for a while but is marked gone, and a screen still showing
 * it is emptied.
 */
#include "simulation/business/films.h"

#include "base/text.h"
#include "catalogue/digital.h"
#include "simulation/business/services.h"
#include "simulation/state/business_state.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

namespace {

constexpr std::array<std::string_view, 16> FILM_ADJ = {"Midnight", "Crimson", "Last",   "Golden", "Silent", "Electric",
                                                       "Broken",   "Paper",   "Iron",   "Neon",   "Hollow", "Second",
                                                       "Northern", "Velvet",  "Stolen", "Distant"};
constexpr std::array<std::string_view, 16> FILM_NOUN = {
    "Harbor",  "Empire",    "Getaway", "Summer",   "Verdict", "Signal",   "Orchard",  "Detective",
    "Cavalry", "Satellite", "Waltz",   "Frontier", "Alibi",   "Meridian", "Carnival", "Reckoning"};

constexpr int FILMS_A_SEASON = 3;
constexpr double TICKET = 14;

} // namespace

void _release_film(Game& game, int age) {
    Film film;
    film.id = fill("film:%d", game._next_film_id++);
    film.hype = game._film_rng.uniform(0.55, 1.75);
    // Quality centres a little below the promise: a hype of 1.2 aims at 1.02. The order of the
    // draws matters, since another order gives other films from the same random state.
    film.quality = std::clamp(game._film_rng.normal(film.hype * 0.85, 0.35), 0.25, 1.85);
    const int adjective = game._film_rng.whole(0, FILM_ADJ.size() - 1);
    const int noun = game._film_rng.whole(0, FILM_NOUN.size() - 1);
    film.name = fill("%s %s", FILM_ADJ[static_cast<size_t>(adjective)], FILM_NOUN[static_cast<size_t>(noun)]);
    film.age = age;
    game.films.push_back(std::move(film));
}

void _tick_film_slate(Game& game) {
    for (Film& film : game.films) {
        ++film.age;
        // With a run of 6 months a film would be gone at age 7 and erased below at age 9.
        if (film.age > Db::CINEMA_RUN_MONTHS) film.gone = true;
    }
    // New films reach the screens next month.
    if (game.months_elapsed % 3 == 0)
        for (int i = 0; i < FILMS_A_SEASON; ++i) _release_film(game, -1);
    std::erase_if(game.films, [](const Film& film) { return film.age > Db::CINEMA_RUN_MONTHS + 2; });
}

// The pointer goes into game.films and may dangle once films are released or erased; keep the id
// instead. The same holds for live_films().
const Film* film_by_id(const Game& game, std::string_view id) {
    const auto film = std::ranges::find(game.films, id, &Film::id);
    return film == game.films.end() ? nullptr : &*film;
}

std::vector<const Film*> live_films(const Game& game) {
    std::vector<const Film*> live;
    for (const Film& film : game.films)
        if (!film.gone) live.push_back(&film);
    return live;
}

// Appeal slides from hype to quality by age: hype 1.6 and quality 0.8 give 1.6, 1.2 and 0.8 at
// ages 0, 1 and 2, before the fade.
void _tick_cinema_unit(Game& game, Company& co, Unit& unit) {
    const double guests =
        plot_of(game, unit).traffic * venue_crowding(game, unit) * game.economy * game.rules.demand_mult();
    unit.revenue = 0;
    for (UnitSlot& slot : unit.slots) {
        clear_month(slot);
        if (slot.product.empty()) continue;
        const Film* film = film_by_id(game, slot.product.id());
        if (!film || film->gone) {
            slot.product.clear();
            continue;
        }
        // Word of mouth replaces the hype within two months.
        const double appeal = film->hype + (film->quality - film->hype) * std::min(film->age, 2) / 2;
        // The decay applies once per month of age, so an opening month at age 0 is not reduced.
        const double fade = std::pow(Db::CINEMA_DECAY, film->age);
        const double gross = Db::CINEMA_DRAW * guests * appeal * fade;
        // The cut comes off ticket money only, and its rate changes after age 1; the margin on
        // concessions stays whole with the cinema.
        const double cut = film->age <= 1 ? Db::CINEMA_CUT_NEW : Db::CINEMA_CUT_OLD;
        const double concessions = gross * Db::CINEMA_CONCESSIONS * Db::CINEMA_CONCESSION_MARGIN;
        _book_service(co, unit, slot, gross * (1 - cut) + concessions, 0);
        // Holds the full box office, while the booked revenue is the cinema's share. A gross of
        // 1,400 makes 100 tickets.
        slot.made = gross;
        slot.sold = gross / TICKET;
        slot.util = std::clamp(appeal * fade, 0.0, 1.0);
    }
}

} // namespace quorvane
