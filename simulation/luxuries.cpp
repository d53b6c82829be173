/*
 * Adds up the stored values of the founder's pieces and finds a row by id, among the luxuries
 * first and then the cars; effects and sales give 0, and a release changes nothing.
 */
#include "simulation/luxuries.h"

#include "catalogue/cars.h"

namespace quorvane {

double luxury_value(const Game& game) {
    double value = 0;
    for (const LuxuryEntry& piece : game.luxuries) value += piece.value;
    return value;
}
double luxury_effect(const Game&, std::string_view) { return 0; }
const Db::LuxurySpec& luxury_spec(std::string_view id) {
    return Db::LUXURIES.has(id) ? Db::LUXURIES[id] : Db::car_spec(id);
}
double sell_luxury(Game&, std::string_view, bool) { return 0; }
void _release_luxury(Game&, std::string_view) {}

} // namespace quorvane
